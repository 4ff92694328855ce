/*
 * Shows the covered prizes and asks the player before a ticket is spent on a cell or a new board.
 * Puzzle carries out the action, and the panel redraws when the record reports a change or a new
 * board has come. Whether the best prize is won decides the wording of the questions and which
 * light is on.
 */
#include "screens/events/games/UI_PuzzleEventPanel.layout.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "records/Goods.h"
#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "screens/events/games/DailyTickets.h"
#include "screens/events/games/Puzzle.h"
#include "screens/quests/guide/Gleam.h"
#include "tables/events/PuzzleEvent.h"

class UI_PuzzleItem : public layout::UI_PuzzleItem {};
COMPONENT(UI_PuzzleItem);

class UI_PuzzleEventPanel : public layout::UI_PuzzleEventPanel {
public:
    void OpenDetailBoard() { Events::OpenOdds(); }
    void RefreshMissionID(int) override {}

    Routine OpenPuzzle(int cell) {
        if (!Puzzle::HasTicket()) co_return Events::Tell("퍼즐 조각이 부족합니다.");
        if (UserFamiliyEvent->IsOpenPuzzleIndex(cell)) co_return;
        // Warns once the best prize is won, since a new board would then be the better use of a
        // ticket. ResetPuzzlePanel warns in the opposite case, when the best prize would be given
        // up.
        string question = UserFamiliyEvent->IsGetBestPuzzleReward()
                              ? "<#ff0000>경고 : 이미 최고 보상을 획득하였습니다.\n"
                                "정말 퍼즐 조각 1개를 사용해 보상을 획득하겠습니까?</color>"
                              : "퍼즐 조각 1개를 사용해 보상을 획득하겠습니까?";
        // Uncover checks the ticket and the cell again, as the record may have changed while the
        // question was open.
        if (co_await UI->Confirm(question) && Puzzle::Uncover(cell)) Cheer();
    }

    Routine ResetPuzzlePanel() {
        if (!Puzzle::HasTicket()) co_return;
        string question = UserFamiliyEvent->IsGetBestPuzzleReward()
                              ? "퍼즐 조각 1개를 사용해 퍼즐을 초기화하겠습니까?"
                              : "<#ff0000>경고 : 최고 보상을 획득하지 못했습니다.\n"
                                "정말 퍼즐 조각 1개를 사용해 퍼즐을 초기화하겠습니까?</color>";
        if (!co_await UI->Confirm(question) || !Puzzle::Reset()) co_return;
        Announce("퍼즐이 초기화 되었습니다.", AnnounceType::Reward);
        RefreshUI();
    }

private:
    void Init() override {
        UserFamiliyEvent->OnChangeAllMission += {this, [this] {
            // The record can change while another page is shown, so a hidden panel skips the
            // redraw.
            if (IsActive()) RefreshContentUI();
        }};
        constexpr float pitch = 144;
        for (int cell = 0; cell < int(_cells.size()); ++cell)
            _cells[cell]->picture->object.position = {float(2 - cell % 5) * pitch, float(cell / 5 - 2) * pitch};
        // A board is fetched only when the record holds none, and the page is redrawn only if one
        // came.
        if (UserFamiliyEvent->PuzzleEventRewards.empty() && UserFamiliyEvent->GetPuzzlePan()) RefreshUI();
    }

    void RefreshContentUI() override {
        bool isWon = UserFamiliyEvent->IsGetBestPuzzleReward();
        bool mayOpen = Puzzle::HasTicket() && !isWon;  // the light shows one cell, and then a new board
        for (int cell = 0; cell < int(_cells.size()); ++cell) {
            auto prize = Chart::PuzzleEvent->GetItem(UserFamiliyEvent->GetPuzzleIndex(cell));
            // A cell without a prize row counts as closed, which also protects the use of prize
            // below.
            bool isOpen = prize && UserFamiliyEvent->IsOpenPuzzleIndex(cell);
            _cells[cell]->lid->SetActive(!isOpen);
            _cells[cell]->gleam->Show(!isOpen && mayOpen);
            // Turns false at the first closed cell and stays so: with cells 0 and 1 open, the
            // light falls on cell 2 and on none after it.
            mayOpen &= isOpen;
            _cells[cell]->prize->SetActive(isOpen);
            if (isOpen) _cells[cell]->prize->SetItem(prize->RewardItemNum, prize->RewardCount);
            // Outside the isOpen test, so the best prize is announced while its cell is still
            // covered.
            if (prize && prize->TopReward) _best->SetItem(prize->RewardItemNum, prize->RewardCount);
        }
        _bestText->text = isWon ? "<#00ff00>최고 보상 획득!</color>" : "최고 보상 미획득";
        _tickets->Show(Goods::PuzzleTicket);
        _resetPuzzleButton->text =
            Text("퍼즐 초기화\n<sprite={0}> <#{1}>{2} / 1", Goods::PuzzleTicket,
                 Puzzle::HasTicket() ? "FFFFFF" : "FF0000", Truncate<int>(UserFamiliyEvent->PuzzleTicketCount));
        _resetPuzzleButton->isOff = !Puzzle::HasTicket();
        _resetGleam->Show(Puzzle::HasTicket() && isWon);
    }
};
COMPONENT(UI_PuzzleEventPanel);
