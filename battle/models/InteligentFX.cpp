#include "battle/models/InteligentFX.h"

#include "engine/motion/particles.h"
#include "tables/growth/BookRank.h"

COMPONENT(InteligentFX);

// From rank 1 on; each particle's lies between the two.
constexpr std::pair<unsigned, unsigned> colors[] = {{0x3AC33A, 0x3AC33A}, {0x40D3FF, 0x40D3FF}, {0xFFE336, 0xFFE336},
                                                    {0xFF0519, 0xFF7D51}, {0xFF28CD, 0xFF6F34}, {0xFF9655, 0xFF795C}};
constexpr int topRank = std::size(colors);

static void Apply(Object& aura, const Chart::BookRank::Item& row) {
    auto [from, to] = colors[std::min(row.RankID, topRank) - 1];
    auto set = [&](string_view part, int rate, float smallest, float largest) {
        Particles& particles = *aura.FindBelow(part)->Get<Particles>();
        particles.SetColor(Color::Hex(from), Color::Hex(to));
        particles.SetRate(float(rate));
        particles.SetSize(smallest, largest);
    };
    set("_spark", row.SparkNum, row.MainStartSize, row.MainEndSize);
    set("_sparkSquare", row.SparkSquareNum, row.SubStartSize, row.SubEndSize);
}

void InteligentFX::SetParticleFX(int rankID) {
    if (std::exchange(nowParticleNum, rankID) == rankID) return;
    auto row = Chart::BookRank->GetItem(rankID);
    bool isShown = rankID > 0 && row;
    if (isShown)
        for (Object* aura : {&*_aura, &*_inteligentFXTop}) Apply(*aura, *row);
    _aura->SetActive(isShown);
    _inteligentFXTop->SetActive(isShown && rankID == topRank);
}
