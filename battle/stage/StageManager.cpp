#include "battle/stage/StageManager.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PartnerManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/backdrop/BackgroundScrolling.h"
#include "battle/drops/MonsterKillTrackerManager.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/AppendDamageManager.h"
#include "battle/stats/DamageManager.h"
#include "battle/stats/Stat.h"
#include "core/PlayerOptionManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/FadeUI.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/data/ConstValue.h"

COMPONENT(StageManager);

StageManager::StageManager() : _rules(StageRules::Of(StageType::Normal, 0)) {}
StageManager::~StageManager() = default;

void StageManager::Enter(Battlefield& battlefield) {
    field = &battlefield;
    PlayerControl = field->lord;
    cameraManager = field->cameraManager;
    Above::RestartNormalStage += {field, [this] { RestartNormalStage(); }};
    Above::StopBattle += {field, [this] { StopBattle(); }};
    Above::RemovePartners += {field, [] { PartnerManager::instance->ResetManager(); }};
}

// The next player in this scene begins as the first did.
void StageManager::Leave() {
    StopRoutines();
    EnemyManager::instance->ResetManager();
    PartnerManager::instance->ResetManager();
    SoundManager::instance->StopLoopSound();
    _rules = StageRules::Of(StageType = StageType::Normal, 0);
    StageState = StageState::WAIT;
    IsAutoBoss = _isFighting = false;
    SetSpeed01();
}

void StageManager::StageStart() { ChangeStage(StageType::Normal, 0, false); }
void StageManager::WaitForRestart() { LeadTo(StageType::Normal, 0, false); }
void StageManager::WaitChangeStage(::StageType stageType) { LeadTo(stageType, 0, true); }
void StageManager::WaitChangeDG(::StageType stageType, double level) { LeadTo(stageType, level, true); }

void StageManager::LeadTo(::StageType stageType, double level, bool isTimed) {
    if (!field || Backend->IsErrorOccured()) return;
    if (stageType > StageType::Boss) SoundManager::instance->PlaySound("ChangeSceneSound");
    _opening.Stop();
    _closing.Stop();  // the later wish counts
    _closing = WaitForStageChange(stageType, level, isTimed);
}

void StageManager::RestartDGStage(::StageType stageType) {
    if (!field || Backend->IsErrorOccured()) return;
    _opening.Stop();
    _closing.Stop();
    StopFight();
    ChangeStage(stageType, GetDGStageLevel(), true, true);
    OnChapterName("보스 전투");
}

void StageManager::RestartNormalStage() {
    if (field && !_closing.IsRunning())
        _rules->HandlePlayerDie();  // a stage that is yet to be set up will be fresh anyway
}

void StageManager::StartBoss() {
    if (!_isFighting) return Announce("잠시 후 이동할 수 있습니다.");
    SoundManager::instance->PlaySound("ChangeSceneSound");
    UserData->MoveNowStage(std::min(UserData->ClearStage + 1, Chart::Stage->MaxStageNum()));
    WaitChangeStage(StageType::Boss);
}

Routine StageManager::ShowExitPopup() {
    Ref<UI_ConfirmPopup> question = UI->ShowPopupNewUI<UI_ConfirmPopup>();
    question->SetTitleText("전투 포기");
    question->SetContentText("전투를 포기하겠습니까?");
    question->SetBackButtonText("닫기");
    question->SetConfirmButtonText("확인");
    Later<bool> answer = question->Answer;
    if (co_await answer) WaitChangeStage(StageType::Normal);
}

void StageManager::StopFight() {
    _isFighting = false;
    PlayerControl->Halt();
    PartnerManager::instance->StopAllPartner();
    EnemyManager::instance->StopSpawnMonster();
    EnemyManager::instance->OffActiveAllMonster();
    _rules->OnStop();
}

void StageManager::StopBattle() {
    if (_closing.IsRunning()) UI->FadeUI().FadeStage(FadeUI::FadeType::ChangeToTransparent);  // not to stay dark
    StopRoutines();
    _rules->StopRoutines();
    StopFight();
    EnemyManager::instance->ResetManager();
}

Routine StageManager::WaitForStageChange(::StageType stageType, double level, bool isTimed) {
    StageState = StageState::WAIT;
    if (_isFighting) StopFight();
    _rules->StopRoutines();
    co_await UI->FadeUI().FadeStage(FadeUI::FadeType::ChangeToBlack);
    ChangeStage(stageType, level, isTimed);
}

void StageManager::ChangeStage(::StageType stageType, double level, bool isTimed, bool isRestart) {
    _isFighting = false;
    StageState = StageState::WAIT;
    EnemyManager::instance->ResetManager();
    PartnerManager::instance->ResetManager();
    OnFieldCleared();
    field->RemoveProjectilesAndSkills();
    DamageManager::instance->OffAllDamageText();
    AppendDamageManager::instance->ClearDamage();
    if (stageType == StageType::Normal) MyGuild->GetMyGuildItem();

    StageType = stageType;
    _stage = UserData->NowStage;
    _rules = StageRules::Of(stageType, level);
    _rules->isRestart = isRestart;
    SetSpeed01();
    Above::CheckChoboPanel();
    UserSkill->SetCheckPagiSlotSkill();
    if (stageType != StageType::Normal) MonsterKillTrackerManager::instance->OffTracker();
    else MonsterKillTrackerManager::instance->ResetKillCountOnNewStage();
    field->backdrop->Init(_rules->Place());
    cameraManager->followObj = &PlayerControl->object;
    cameraManager->mostLead = _rules->MostLead();
    if (!isRestart) PlayerControl->object.position = Vec3(Battlefield::lordsPlace);
    PlayerControl->StartStage();
    _rules->SetUp();
    _time = 0;
    _timeLimit = isTimed ? _rules->TimeLimit() : 0;
    OnStageSet();
    if (_timeLimit > 0) OnTimer(_time, _timeLimit);
    _opening = Open();
}

Routine StageManager::Open() {
    co_await UI->FadeUI().FadeStage(FadeUI::FadeType::ChangeToTransparent);
    OnStageTitle(_rules->Title());
    co_await Seconds(titleSeconds);

    StageState = StageState::PLAYING;
    _isFighting = PlayerControl->isEnableControl = true;
    PartnerManager::instance->StartAllPartner();
    EnemyManager::instance->StartSpawnMonster();
    _rules->Begin();
    OnFightStart();
}

void StageManager::Update() {
    if (!_isFighting || _time >= _timeLimit) return;
    _time = std::min(_time + Time::delta, _timeLimit);
    OnTimer(_time, _timeLimit);
    if (_time >= _timeLimit) _rules->EndStage();
}

double StageManager::GetDGStageLevel() const { return _rules->_nowDGStageLevel; }

Found<const Chart::Stage::Item> StageManager::GetNowStageData() const { return Chart::Stage->GetItem(_stage); }

Define::PartnerCountryType StageManager::GetNowStageCountryType() const {
    auto row = GetNowStageData();
    return row ? row->CountryType : Define::PartnerCountryType::None;
}

Control* StageManager::FindNearPlayer(const Control&) const { return PlayerControl; }

void StageManager::UpdateAllStat() const {
    if (PlayerControl) PlayerControl->stat->UpdateStat();
}

void StageManager::ShowStageStateAlarm() const {
    if (StageType == StageType::Normal || StageType == StageType::PVP) return;
    string_view what = StageType == StageType::Boss         ? "보스"
                       : StageType == StageType::GUILD_DG01 ? "길드 토벌"
                                                            : "던전";
    Announce(Text("{0} 도전 중에는 불가능합니다.", what));
}

bool StageManager::RefuseInDungeon() const { return StageType != StageType::Boss && RefuseUnlessNormal(); }

bool StageManager::RefuseUnlessNormal() const {
    ShowStageStateAlarm();
    return !CheckIsStageState();
}

bool StageManager::RefuseUnlessFarming() const {
    if (RefuseUnlessNormal()) return true;
    if (StageState == StageState::PLAYING) return false;
    Announce("잠시 후 이용할 수 있습니다.");
    return true;
}
