#include "social/guild/windows/UI_GuildDotaionPanel.layout.h"

#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "screens/shared/GoodChip.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"

struct Donation {
    GuildManager::Content kind;
    string_view name;
};

class UI_GuildDonationItem : public layout::UI_GuildDonationItem {
public:
    void SetUI(const Donation& donation) {
        _prayType = donation.kind;
        auto row = Chart::GuildContent->GetItem(_prayType);
        bool isUsedUp = GuildManager::IsUsedUp(_prayType);
        _nameText->text = donation.name;
        _needItemImage->sprite = {std::to_string(row->NeedItem)};
        _prayCountText->text = Text("{0}금일 봉헌 가능 횟수 ({1} / {2})", isUsedUp ? "<#ff0000>" : "",
                                    UserServerData->GetGuildContentsCount(_prayType), row->DoCount);
        _getExpText->text = Text("봉헌 시 길드 경험치 + {0}", row->GoodsCount);
        _getItemText->text = Text("봉헌 시 <sprite={0}> + {1}", row->GetItem, row->GetCount);
        bool isShort = Goods::Owned(row->NeedItem) < row->NeedCount;
        _holding->SetGood(row->NeedItem);
        GuildLooks::ShowPrice(*_prayButton, "봉헌", _needItemImage->sprite.name, row->NeedCount, isShort);
        _prayButton->isOff |= isUsedUp;
    }
    void OnPray() { GuildManager::instance->Donate(_prayType); }

private:
    GuildManager::Content _prayType{};
};
COMPONENT(UI_GuildDonationItem);

class UI_GuildDotaionPanel : public layout::UI_GuildDotaionPanel {
public:
    void RefreshUI() override {
        using enum GuildManager::Content;
        constexpr Donation donations[] = {
            {Dona01, "소박한 봉헌"}, {Dona02, "정성스러운 봉헌"}, {Dona03, "성대한 봉헌"}};
        _guildDonationItems.Fill(donations, [](auto& item, auto& donation) { item.SetUI(donation); });
    }
};
COMPONENT(UI_GuildDotaionPanel);
