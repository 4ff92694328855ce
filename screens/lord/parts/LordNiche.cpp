/*
 * Dresses the lord's model and its effect from the player's data, and writes an office rank's name
 * into whatever label it is handed.
 */
#include "screens/lord/parts/LordNiche.h"

#include "battle/models/InteligentFX.h"
#include "battle/models/PlayerModel.h"
#include "core/defs/Display.h"
#include "engine/motion/particles.h"
#include "records/profile/UserData.h"
#include "tables/growth/Rank.h"

COMPONENT(LordNiche);

void LordNiche::Dress() {
    _playerModel->InitModel();
    _inteligentFX->SetParticleFX(UserData->BookRank);
}

void LordNiche::StartLevelUpParticle() { _particleSystem->Play(); }

// Ranks below 8 take a flat colour from the dictionary. From 8 on the label is white and a
// gradient is named instead: 8 MenuText, 9 ZGrade, above that ZZGrade. A rank without a row gets
// an empty text.
void ShowRankName(Label& label, int rank) {
    constexpr int firstWithGradient = 8;
    auto row = Chart::Rank->GetItem(rank);
    label.text = row ? Text("( {0} )", row->RankName) : "";
    label.color = rank < firstWithGradient ? Define::GradeTypeColorDict[rank] : White;
    label.gradient = rank < firstWithGradient ? "" : rank == 8 ? "MenuText" : rank == 9 ? "ZGrade" : "ZZGrade";
}
