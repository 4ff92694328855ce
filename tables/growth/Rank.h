#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Rank {

ROW(Item,
    int RankID;
    string RankName;
    int AbilCount;  // lines of the promotion's presentation
    float AbiliValue;  // added share of attack and health
    int64_t CommandAbil;
    int64_t StrengthAbil;
    int64_t IntelligentAbil;
    int64_t PoliticsAbil;
    int64_t AttractAbil;
    int PartnerBatch;  // partners who may be deployed
    int64_t UnlockLevel;  // of every rank stat, for the promotion to this rank
    string ImagePath;
    string ArmorPath;
    string HelmetPath;
    string FootPath;
    Define::StatType AdditionStatType01;
    double AdditionStatValue01;
    Define::StatType AdditionStatType02;
    double AdditionStatValue02;
    Define::StatType AdditionStatType03 = Define::StatType::None;
    double AdditionStatValue03 = 0;
    Sprite ItemSprite COLUMN(ImagePath);
    Sprite ArmorSprite COLUMN(ArmorPath);
    Sprite HelmetSprite COLUMN(HelmetPath);
    Sprite FootsSprite COLUMN(FootPath);
);

// The office ranks.
class Manager : public Base::UniqueTable<Item, &Item::RankID> {
public:
    int GetLastItem() const { return std::max(HighestKey(), 0); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Rank::Manager> Rank;
}
