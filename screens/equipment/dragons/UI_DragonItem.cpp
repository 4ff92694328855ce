#include "screens/equipment/dragons/UI_DragonItem.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "records/sums/Dragon.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shared/LevelUpButton.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/UI_StatChange.h"
#include "server/data/ConstValue.h"

COMPONENT(UI_DragonItem);

using Define::DragonType;

static string ChanceText(const OwnDragon& dragon) { return Text("진화 확률 : {0:g}%", dragon.EvolutionChance()); }

Sprite UI_DragonItem::PictureOf(DragonType type, int step) { return {Text("Dragon_{0}_{1}", ToText(type), step)}; }

string UI_DragonItem::LevelText(const OwnDragon& dragon) {
    auto state = dragon.State();
    if (state.NowStep == 1) return "";
    if (state.NowStep == OwnDragon::LastStep && !dragon.IsCheckOkLevelUp()) return "LV.MAX";
    return Text("LV.{0}", state.NowLevel - Chart::Dragon->GetBaseLevel(state.DragonType, state.NowStep));
}

void UI_DragonItem::Created() { _enchantButton->EnchantEndAction = {this, &UI_DragonItem::PushLevelUpButton}; }

void UI_DragonItem::SetUI() {
    OwnDragon dragon(_dragonType);
    int step = dragon.State().NowStep;
    _nameText->text = step == 1 ? dragon.Row().Name : Text("{0} {1}", dragon.Row().Name, LevelText(dragon));
    _picture->sprite = PictureOf(_dragonType, step);
    _eggShine->SetActive(step == 1);

    for (int each = 1; auto& card : _steps) {
        Image& picture = *card->GetBelow<Image>();
        picture.sprite = PictureOf(_dragonType, each);
        picture.color = each <= step ? White : Color{0, 0, 0, 0.7f};
        card->box.frame.name = each++ == step ? "Frame_A" : "card";
    }
    ShowStats(dragon);
    ShowGrowth(dragon);
}

void UI_DragonItem::ShowStats(const OwnDragon& dragon) {
    for (int index = 0; auto& line : _statTextLists) {
        auto& row = dragon.Row(2 + index / 2);  // each step brings two
        auto stat = index % 2 ? row.AbilType02 : row.AbilType01;
        line->SetStat(stat, Chart::Dragon::GetStatValue(_dragonType, stat));
        if (index++ >= dragon.Row().UnlockAbilCount) line->Lock(row.Name + " 진화 시 해금");
    }
}

void UI_DragonItem::ShowGrowth(const OwnDragon& dragon) {
    auto state = dragon.State();
    auto& row = dragon.Row();
    bool evolves = dragon.CanEvolve(), levels = !evolves && dragon.IsCheckOkLevelUp();
    _upgradeButton->SetActive(evolves);
    _enchantButton->SetActive(levels);
    _levelSlider->SetActive(evolves || levels);
    _upgradePerText->SetActive(!levels);
    for (auto& gleam : {_levelGleam, _evolutionGleam}) gleam->Show(dragon.IsDue());

    if (evolves) {
        _upgradePerText->text = ChanceText(dragon);
        _levelSlider->text = Text("{0}회 실패 시 진화 확률 100% ({1}/{0})", row.MaxUpgradeCount, state.NowTryEnchant);
        _levelSlider->value = float(state.NowTryEnchant) / float(std::max(row.MaxUpgradeCount, 1));
        _upgradeButton->isOff = !UserServerData->IsOkDragonUpgrade(_dragonType);
        _upgradeButton->text = PriceText("진화 도전", Goods::EvolutionStone, row.UpgradeNeedCount);
    } else if (levels) {
        int base = Chart::Dragon->GetBaseLevel(_dragonType, state.NowStep);
        _levelSlider->text =
            Text("{0}까지 {1} 레벨 남음", state.NowStep == OwnDragon::LastStep ? "최고 레벨" : "진화 도전",
                 row.MaxLevel - state.NowLevel);
        _levelSlider->value = float(state.NowLevel - base) / float(row.MaxLevel - base);
        _enchantButton->SetDoubleCount(GetNeedCount());
    } else {
        _upgradePerText->text = "최고 레벨에 도달했습니다.";
    }
}

void UI_DragonItem::PushLevelUpButton() {
    if (OwnDragon(_dragonType).LevelUp()) Celebrate();
    Changed();
}

Routine UI_DragonItem::OnUpgrade() {
    OwnDragon dragon(_dragonType);
    if (!UserServerData->IsOkDragonUpgrade(_dragonType)) co_return Announce("진화의 돌이 부족합니다.");
    if (!co_await UI->Confirm(Text(
            "진화의 돌 <#00ff00>{0:g}</color>개를 소모해 <#ff0000>진화에 도전</color>하겠습니까?\n<#ffff00>({1})</color>",
            dragon.Row().UpgradeNeedCount, ChanceText(dragon))))
        co_return;
    auto hasEvolved = dragon.Evolve();
    if (!hasEvolved) co_return;
    if (*hasEvolved) {
        Announce("진화에 성공했습니다.", AnnounceType::Reward);
        Celebrate();
    } else {
        Announce("진화에 실패했습니다.", AnnounceType::Warning);
    }
    Changed();
}

void UI_DragonItem::Celebrate() {
    SoundManager::instance->PlaySound("LevelUpSound");
    if (Chart::ConstValue->GetValue(Const::CONST_ELEMENT_EFFECT) == 0) return;
    _levelupParticle->Play();
    Tween::Stop(_picture->object);
    _picture->object.scale = {1.08f, 1.08f, 1};
    Tween::Scale(_picture->object, 1, 0.25f, {.ease = Ease::OutBack});
}
