#include "devtools/starter/ProcessManager.h"

#include "battle/backdrop/BackgroundScrolling.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/FadeUI.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Shooter.h"
#include "devtools/starter/field/Things.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "tables/stages/Stage.h"

COMPONENT(ProcessManager);

using Buff = Starter::BuffManager;

constexpr float edge = 11, attackSpot = -4, enemySpot = 4;  // out of sight beyond the edge
constexpr float tapAttack = 5, tapSpeed = 8;

const Chart::Stage::Item& ProcessManager::Stage() const { return Chart::Stage->List()[_currentStageNum]; }

EnemyObject* ProcessManager::GetEnemy() const {
    return _enemyItem && _enemyItem->CurrentEnemyState == EnemyObject::EnemyState::Normal ? &*_enemyItem : nullptr;
}

void ProcessManager::Started() {
    auto& stages = Chart::Stage->List();
    while (_currentStageNum + 1 < stages.size() && stages[_currentStageNum + 1].StageLevel < UserData->Level)
        ++_currentStageNum;
    sky->down += {this, &ProcessManager::AttackEnemy};
    Play();
}

Routine ProcessManager::Play() {
    for (;;) {
        ShowStage();
        _player->object.position.x = -edge;
        co_await _player->WalkTo(attackSpot);
        do {
            CreateEnemy();
            co_await Until([this] { return _enemyItem->CurrentEnemyState == EnemyObject::EnemyState::Dead; });
            DieAdditionalStep();
        } while (_currentStageNum + 1 == Chart::Stage->List().size() || Stage().StageLevel >= UserData->Level);

        ++_currentStageNum;
        _enemyPanel->SetActive(false);
        co_await _player->WalkTo(edge);
        co_await UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToBlack);
        UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToTransparent);
    }
}

void ProcessManager::ShowStage() {
    backdrop->Init(Text("Stage_{0:02}", (Stage().StageLevel - 1) / 10 % 6 + 1));
    _titleText->text = Chart::Stage->GetFullStageName(Stage().StageLevel);
    Tween::Fade(*_title, 1, 0.5f);
    Tween::Fade(*_title, 0, 0.5f, {.delay = 2});
}

void ProcessManager::CreateEnemy() {
    auto& kinds = Stage().EnemyInfoList;
    auto& row = *Chart::Enemy->GetItem(kinds[Random::Range(0, int(kinds.size()))].EnemyID);
    _enemyItem = Make<EnemyObject>(things);
    _enemyItem->object.position = {edge, _player->object.position.y};
    _enemyItem->Init(row, float(Stage().StageLevel), enemySpot);
    _enemyItem->OnHit += {this, &ProcessManager::UpdateEnemyStatus};
    _enemyPanel->SetActive(true);
    _enemyNameText->text = row.EnemyName;
    _enemyHpSlider->value = 1;
    UpdateEnemyStatus();
}

void ProcessManager::UpdateEnemyStatus() {
    _enemyHpSlider->MoveTo(_enemyItem->Hp / _enemyItem->MaxHp);
    _enemyHpSlider->text = Text("{0} / {1}", std::round(_enemyItem->Hp * 100) / 100, std::round(_enemyItem->MaxHp));
}

void ProcessManager::DieAdditionalStep() {
    constexpr int gold = 5001;
    UserData->UpdateUserData(float(buffs.GetBuffedStat(Buff::Gold, _enemyItem->Money)),
                             float(buffs.GetBuffedStat(Buff::Exp, _enemyItem->Exp)));
    DropItem(gold);
    for (auto& drop : Stage().DropItemList)
        if (Random::Range(0.f, 100.f) < drop.Percent) {
            Rewards::Give({{drop.ItemID, drop.Count}}, false);
            DropItem(drop.ItemID);
        }
}

void ProcessManager::DropItem(int itemID) { Make<DropItemObject>(things)->Drop(itemID, _enemyItem->Center()); }

void ProcessManager::Shoot(Vec2 from, const Sprite& sprite, float speed, double atk) {
    if (EnemyObject* enemy = GetEnemy())
        Make<BulletObject>(things)->Shoot(sprite, from, enemy->Center(), speed,
                                          float(buffs.GetBuffedStat(Buff::Atk, atk)));
}

void ProcessManager::AttackEnemy() {
    Shoot({-5, 5}, {Random::Range(0, 2) ? "fx-orb" : "fx-arrow"}, tapSpeed, tapAttack);
}
