#include "screens/equipment/dragons/UI_DragonPopup.layout.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "records/sums/Dragon.h"
#include "screens/equipment/dragons/OwnDragon.h"
#include "screens/equipment/dragons/UI_DragonItem.layout.h"
#include "screens/shared/LevelUpButton.h"
#include "screens/shared/PriceText.h"
#include "screens/shared/UI_NeedCountPanel.h"
#include "screens/shared/UI_StatChange.h"
#include "server/data/ConstValue.h"

using Define::DragonType;

static Sprite PictureOf(DragonType type, int step) { return {Text("Dragon_{0}_{1}", ToText(type), step)}; }
static string ChanceText(const OwnDragon& dragon) { return Text("진화 확률 : {0}%", dragon.EvolutionChance()); }

// Within its step; empty for an egg.
static string LevelText(const OwnDragon& dragon) {
    auto state = dragon.State();
    if (state.NowStep == 1) return "";
    if (state.NowStep == OwnDragon::LastStep && !dragon.CanLevelUp()) return "LV.MAX";
    return Text("LV.{0}", state.NowLevel - Chart::Dragon->GetBaseLevel(state.DragonType, state.NowStep));
}

class UI_DragonItem : public layout::UI_DragonItem {
public:
    void SetUI(DragonType type) {
        OwnDragon dragon(type);
        int step = dragon.State().NowStep;
        _picture->sprite = PictureOf(type, step);
        _elementText->text = Define::ElementType[type] + "속성";
        _levelText->text = step == 1 ? "알" : LevelText(dragon);
    }
};
COMPONENT(UI_DragonItem);

// The five dragons: the chosen one is fed up to the top of its step, and then tries to evolve.
class UI_DragonPopup : public layout::UI_DragonPopup {
public:
    void RefreshUI() override;
    Routine OnUpgrade();

private:
    void Init() override;
    DragonType Type() const { return DragonType(std::max(_tabs->GetNowToggleIndex(), 0)); }
    void ShowStats(const OwnDragon& dragon);
    void ShowGrowth(const OwnDragon& dragon);
    void LevelUp();
    void Celebrate();
};
COMPONENT(UI_DragonPopup);

void UI_DragonPopup::Init() {
    _enchantButton->EnchantEndAction = {this, &UI_DragonPopup::LevelUp};
    _enchantButton->HoldEndAction = {this, [] { Above::RefreshStatAndCombat(); }};
    _tabs->HandleToggle(0);
}

void UI_DragonPopup::RefreshUI() {
    for (int index = 0; auto& item : _dragonItems) item->SetUI(DragonType(index++));
    OwnDragon dragon(Type());
    int step = dragon.State().NowStep;
    _nameText->text = step == 1 ? dragon.Row().Name : Text("{0} {1}", dragon.Row().Name, LevelText(dragon));
    _picture->sprite = PictureOf(Type(), step);
    _eggShine->SetActive(step == 1);

    for (int each = 1; auto& card : _steps) {
        Image& picture = *card->GetBelow<Image>();
        picture.sprite = PictureOf(Type(), each);
        picture.color = each <= step ? White : Color{0, 0, 0, 0.7f};
        card->box.frame.name = each++ == step ? "Frame_A" : "card";
    }
    ShowStats(dragon);
    ShowGrowth(dragon);
}

void UI_DragonPopup::ShowStats(const OwnDragon& dragon) {
    for (int index = 0; auto& line : _statTextLists) {
        auto& row = dragon.Row(2 + index / 2);  // each step brings two
        auto stat = index % 2 ? row.AbilType02 : row.AbilType01;
        std::optional<float> next;
        if (dragon.CanLevelUp()) next = Chart::Dragon::GetStatNextValue(Type(), stat);
        line->SetStat(stat, Chart::Dragon::GetStatValue(Type(), stat), next);
        if (index++ >= dragon.Row().UnlockAbilCount) line->Lock(row.Name + " 진화 시 해금");
    }
}

void UI_DragonPopup::ShowGrowth(const OwnDragon& dragon) {
    auto state = dragon.State();
    auto& row = dragon.Row();
    bool evolves = dragon.CanEvolve(), levels = !evolves && dragon.CanLevelUp();
    _needCountPanel->SetNeedPanel(evolves ? Goods::EvolutionStone : Goods::GrowPotion);
    _upgradeButton->SetActive(evolves);
    _enchantButton->SetActive(levels);
    _levelSlider->SetActive(evolves || levels);

    if (evolves) {
        _upgradePerText->text = ChanceText(dragon);
        _levelSlider->text = Text("{0}회 실패 시 진화 확률 100% ({1}/{0})", row.MaxUpgradeCount, state.NowTryEnchant);
        _levelSlider->value = float(state.NowTryEnchant) / float(std::max(row.MaxUpgradeCount, 1));
        _upgradeButton->isOff = !UserServerData->IsOkDragonUpgrade(Type());
        _upgradeButton->text = PriceText("진화 도전", Goods::EvolutionStone, row.UpgradeNeedCount);
    } else if (levels) {
        int base = Chart::Dragon->GetBaseLevel(Type(), state.NowStep);
        _upgradePerText->text =
            Text("{0}까지 {1} 레벨 남음", state.NowStep == OwnDragon::LastStep ? "최고 레벨" : "진화 도전",
                 row.MaxLevel - state.NowLevel);
        _levelSlider->text = Text("{0} / {1}", state.NowLevel - base, row.MaxLevel - base);
        _levelSlider->value = float(state.NowLevel - base) / float(row.MaxLevel - base);
        _enchantButton->SetDoubleCount(dragon.GetNeedCount());
    } else {
        _upgradePerText->text = "최고 레벨에 도달했습니다.";
    }
}

void UI_DragonPopup::LevelUp() {
    if (OwnDragon(Type()).LevelUp()) Celebrate();
    RefreshUI();
}

Routine UI_DragonPopup::OnUpgrade() {
    OwnDragon dragon(Type());
    if (!UserServerData->IsOkDragonUpgrade(Type())) co_return Announce("진화의 돌이 부족합니다.");
    if (!co_await UI->Confirm(Text(
            "진화의 돌 <#1D7A62>{0}</color>개를 소모해 <#BC3A28>진화에 도전</color>하겠습니까?\n<#99591A>({1})</color>",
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
    RefreshUI();
}

void UI_DragonPopup::Celebrate() {
    SoundManager::instance->PlaySound("LevelUpSound");
    if (Chart::ConstValue->GetValue(Const::CONST_ELEMENT_EFFECT) == 0) return;
    _levelupParticle->Play();
    Tween::Stop(_picture->object);
    _picture->object.scale = {1.08f, 1.08f, 1};
    Tween::Scale(_picture->object, 1, 0.25f, {.ease = Ease::OutBack});
}
