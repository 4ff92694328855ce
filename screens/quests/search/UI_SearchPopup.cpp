#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/TimeText.h"
#include "engine/ui/screen.h"
#include "records/quest/UserQuest.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/quests/search/UI_SearchConfirmPopup.h"
#include "screens/quests/search/UI_SearchPopup.layout.h"

using Type = SearchQuestManager::Type;

constexpr string_view limitReached = "오늘의 파견 횟수를 모두 사용했습니다. 내일 받을 수 있습니다.";

// One need of a quest: who meets it, or a shadow of what is asked for.
class SearchNeed : public layout::SearchNeed {
public:
    void Show(string_view kind, string_view grade, int itemNum, bool isAway) {
        struct Look {
            string_view name, sprite;
        };
        static const Lookup<string_view, Look> looks = {{"Weapon", {"무기", "1"}},
                                                        {"Amullet", {"목걸이", "201"}},
                                                        {"Ring", {"반지", "401"}},
                                                        {"Bracelet", {"팔찌", "601"}},
                                                        {"Partner", {"장수", "sign-officer"}}};
        card->SetActive(itemNum != 0);
        missing->SetActive(itemNum == 0);
        if (itemNum != 0 && itemNum != _shown) card->SetItem(itemNum);  // again would restart a partner's picture
        _shown = itemNum;
        sign->sprite = {string(isAway ? "sign-check" : looks[kind].sprite)};
        sign->object.alpha = isAway ? 1 : 0.35f;
        auto row = catalog->FindItem(itemNum);
        caption->text = Text("{0}{1} {2}", itemNum || isAway ? "" : "<#BC3A28>",
                             Define::GradeNameDict[row ? string_view(row->Grade) : grade], looks[kind].name);
    }

private:
    int _shown = 0;
};
COMPONENT(SearchNeed);

class UI_SearchItem : public layout::UI_SearchItem {
public:
    void Show(SearchQuestManager board, int slot) {
        _board = board;
        _slot = slot;
        auto quest = board.Quest(slot);
        bool isRunning = board.IsRunning(slot), isFinished = board.IsFinished(slot);
        _gradeText->text = Define::GradeNameDict[quest->QuestGrade] + " 의뢰";
        _gradeText->color = Define::UIGradeNameColorDict[quest->QuestGrade];
        _nameText->text = quest->QuestName;
        _needText->text = isRunning ? "파견 중" : "파견 조건";
        vector<int> batch = board.EquipmentBatch(slot);
        _needs.FillSome(int(batch.size()), [&](SearchNeed& need, int i) {
            need.Show(quest->NeedEquipTypes.at(i), quest->NeedGrades[i], batch[i], isRunning);
        });
        _reward->SetItem(quest->RewardItemNum, double(quest->RewardItemCount));

        double whole = quest->SpendMinTime * 60, left = isRunning ? std::max(board.SecondsLeft(slot), 0.0) : whole;
        _time->value = float(1 - left / whole);
        _time->text = isFinished ? "완료" : Define::Util::GetTimeToString(std::ceil(left));
        startButton->SetActive(!isRunning);
        startButton->isOff = !board.StartRefusal(slot).empty();
        _startPointer->SetActive(!startButton->isOff);  // where none can start, the hand asks for other quests
        finishButton->text = RewardedAdManager::Sign() + "바로 완료";
        finishButton->SetActive(board.CanFinishEarly(slot));
        claimButton->SetActive(isRunning && !board.CanFinishEarly(slot));
        _claimDot->SetActive(isFinished);
        claimButton->isOff = !isFinished || board.CompletionsLeft() == 0;
    }

    void OnStart() {
        if (!_board.StartBatch(_slot)) Refuse(_board.StartRefusal(_slot), AnnounceType::Normal);
        Screen::Settle();  // another button takes this one's place
        Redraw();
    }

    void OnFinish() { UI->ShowPopupUI<UI_SearchConfirmPopup>()->Show(_board, _slot); }

    void OnClaim() {
        if (_board.IsFinished(_slot) && !_board.Claim(_slot)) Announce(limitReached);
        Redraw();
    }

private:
    void Redraw() { object.GetAbove<UI_Popup>()->RefreshUI(); }

    SearchQuestManager _board{Type::Equipment};
    int _slot = 0;
};
COMPONENT(UI_SearchItem);

// The two boards of dispatch quests.
class UI_SearchPopup : public layout::UI_SearchPopup {
public:
    void OnRefresh() {
        Refuse(Board().Refresh(), AnnounceType::Normal);
        Screen::Settle();  // or a second tap would pay for others before these are read
        RefreshUI();
    }

    void OnStartAll() {
        if (Board().StartAll() == 0) Announce("파견할 수 있는 의뢰가 없습니다.");
        RefreshUI();
    }

    void OnClaimAll() {
        if (!Board().ClaimAll())
            Announce(UserQuest->GetIsRewardQuest(BoardType()) ? limitReached : "받을 수 있는 보상이 없습니다.");
        RefreshUI();
    }

    void RefreshUI() override {
        SearchQuestManager board = Board();
        _slots.FillSome(board.SlotCount(), [&](UI_SearchItem& item, int slot) { item.Show(board, slot); });
        _leftText->text = Text("{0}회", board.CompletionsLeft());
        _resetText->text = TimeToReset();
        _hintText->text = BoardType() == Type::Equipment ? "여분의 장비를 보냅니다.\n보낸 장비는 돌아오지 않습니다."
                                                         : "파견 중인 장수도\n전투에는 그대로 참여합니다.";
        refreshButton->text = Text("의뢰 갱신\n<sprite=5002> {0}", SearchQuestManager::RefreshPrice);
        refreshButton->isOff = board.CompletionsLeft() == 0;
        _startGleam->Show(BoardType() == Type::Partner && board.CanStart());
        startAllButton->isOff = All(_slots.InUse(), [](auto* item) { return item->startButton->isOff; });
        claimAllButton->isOff = !HasClaim(BoardType());
        _equipmentDot->OnOffPointImage(HasClaim(Type::Equipment));
        _partnerDot->OnOffPointImage(HasClaim(Type::Partner));
    }

private:
    void Opened() override {
        for (Type type : {Type::Equipment, Type::Partner}) SearchQuestManager(type).Fill();
        _tabs->Choose(!HasClaim(Type::Equipment) && HasClaim(Type::Partner) ? Type::Partner : Type::Equipment);
    }

    Type BoardType() const { return _tabs->Value<Type>(); }
    SearchQuestManager Board() const { return SearchQuestManager(BoardType()); }
    static bool HasClaim(Type type) { return SearchQuestManager(type).HasClaim(); }
};
COMPONENT(UI_SearchPopup);
