#pragma once
#include <memory>

#include "core/Above.h"
#include "core/defs/Items.h"
#include "core/defs/Stages.h"
#include "tables/stages/Stage.h"
#include "tables/stages/StageInfo.h"

class Battlefield;
class CameraManager;
class Control;
class PlayerControl;
class StageRules;

// The stage loop. Every stage comes the same way: the field stops, black falls, the next one is set up, its title
// shows, and the fight begins. What differs between the kinds is in their StageRules.
class StageManager : public Singleton<StageManager> {
public:
    static constexpr float titleSeconds = 2;  // one in, one out

    ::StageType StageType = ::StageType::Normal;
    ::StageState StageState = ::StageState::WAIT;  // PLAYING from the title's end until a change begins
    bool IsAutoBoss = false;                       // after a win, the next boss comes at once
    // None outside the stage scene.
    Ref<Battlefield> field;
    Ref<::PlayerControl> PlayerControl;
    Ref<CameraManager> cameraManager;

    // In the order of a stage.
    Event<> OnFieldCleared;            // in the black: whatever was put on the field must go
    Event<> OnStageSet;                // still in the black: kind, rules, lord and partners are the new ones
    Event<string_view> OnChapterName;  // for the banner, when a run is restarted on the spot
    Event<string_view> OnStageTitle;   // to be shown for titleSeconds
    Event<> OnFightStart;
    Event<float, float> OnTimer;       // what has passed and the limit: when a timed stage is set, then in every frame
    Event<string_view> OnFoeName;      // of the one whom the lord fights
    Event<double> OnFoeHp;             // his share of health; not in a race for damage
    Event<double, int> OnFoeStep;      // in that race: the share that is left of a step, and its number
    Event<float, float> OnBonusTimer;  // like OnTimer, of a dungeon's bonus window; it has closed at its limit
    Event<bool /*isByPlayer*/, double /*damage*/> OnDuelDamage;

    StageManager();
    ~StageManager() override;

    void StageStart();                            // the first stage of the scene
    void WaitChangeStage(::StageType stageType);  // Normal or Boss, at UserData->NowStage
    void WaitForRestart();                        // farming, as at the scene's start: without a timer
    void WaitChangeDG(::StageType stageType, double level);
    void RestartNormalStage();  // as after the lord's death: farming begins anew, a dungeon run ends
    void StartBoss();           // the first one not yet beaten; refuses unless a fight runs
    Routine ShowExitPopup();
    void StopFight();  // everybody stands, and so does the timer
    void AddTime(float seconds) { _timeLimit += seconds; }

    bool IsFighting() const { return _isFighting; }  // PLAYING, and not yet won, lost or stopped
    StageRules& Rules() const { return *_rules; }
    double GetDGStageLevel() const;
    Found<const Chart::Stage::Item> GetNowStageData() const;  // of the stage that was set last
    Found<const Chart::StageInfo::Item> GetNowStageInfoData() const { return Chart::StageInfo->GetItem(StageType); }
    Control* FindNearPlayer(const Control& from) const;  // whom a monster goes for: always the lord

    // For windows that may not be used in every stage. Those that refuse tell the player why.
    bool CheckIsStageState() const { return StageType == ::StageType::Normal; }
    void ShowStageStateAlarm() const;
    bool RefuseInDungeon() const;
    bool RefuseUnlessNormal() const;
    bool RefuseUnlessFarming() const;  // also while a stage changes

    void SetSpeed01() const { Time::scale = 1; }

    // Nothing in the game calls these yet.
    void UpdateAllStat() const;                                // at once
    void RefreshStatAndCombat() const { Above::Grown(true); }  // at the frame's end, as after all growth
    void RefreshStatAndCombatNoAlarm() const { Above::Grown(false); }
    void RestartDGStage(::StageType stageType);  // at once and on the spot; it keeps its level, but no damage dealt
    Define::PartnerCountryType GetNowStageCountryType() const;
    void SetSpeed02() const { Time::scale = 2; }

private:
    friend class Battlefield;
    void Enter(Battlefield& battlefield);
    void Leave();
    void Update() override;
    void LeadTo(::StageType stageType, double level, bool isTimed);
    Routine WaitForStageChange(::StageType stageType, double level, bool isTimed);
    void ChangeStage(::StageType stageType, double level, bool isTimed, bool isRestart = false);
    Routine Open();
    void StopBattle();

    std::unique_ptr<StageRules> _rules;
    int64_t _stage = 0;
    float _time = 0, _timeLimit = 0;
    bool _isFighting = false;
    Routine _closing, _opening;
};
