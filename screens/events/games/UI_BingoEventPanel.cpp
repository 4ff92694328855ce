/*
 * Shows the bingo board and turns touches into calls of the Bingo rules. Each successful action
 * goes through UpdateData, which saves and then redraws everything from the records. Init numbers
 * the cells and lays out the line marks once, and RefreshContentUI afterwards only switches them
 * on and off.
 */
#include "screens/events/games/UI_BingoEventPanel.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/items/ItemCard.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "records/event/UserFamiliyEvent.h"
#include "screens/events/games/Bingo.h"
#include "screens/events/games/DailyTickets.h"
#include "screens/events/parts/RewardTile.h"
#include "screens/quests/guide/Gleam.h"
#include "server/BackendManager.h"
#include "tables/events/BingoEvent.h"

class UI_BingoItem : public layout::UI_BingoItem {};
COMPONENT(UI_BingoItem);

// An officer steps into each cell that opens: a country to a row.
class UI_BingoEventPanel : public layout::UI_BingoEventPanel {
public:
    void OpenBingoCell() {
        if (int cell = Bingo::OpenCell()) Reveal(cell);
    }

    Routine GetReward(int lines) {
        if (!Bingo::Claim(lines)) co_return;
        co_await UpdateData();
        Cheer();
    }

    void ChangeBingo() {
        if (Bingo::Reset()) UpdateData();
    }

private:
    // The board is redrawn however the save ends: the ticket is spent either way.
    Later<bool> UpdateData() {
        // A local, so it lasts until the routine returns and covers the whole wait for the save.
        LoadingIcon icon;
        bool isSaved = (co_await Backend->UpdateAllGameData()).IsSuccess();
        RefreshContentUI();
        co_return isSaved;
    }

    Routine Reveal(int cell) {
        // The flash is played only for a saved result; the redraw has already happened in
        // UpdateData.
        if (!co_await UpdateData()) co_return;
        LogDebug(Text("{0}번 뽑음", cell));
        _cells[cell - 1]->flash->Play();
        Tween::Punch(_cells[cell - 1]->object, 0.2f, 0.3f);
    }

    void Init() override {
        constexpr float pitch = 180;
        for (int place = 0; place < Bingo::CellCount; ++place) {
            _cells[place]->number->text = std::to_string(place + 1);
            // The row gives the thousands and the column the last digit: place 6 is in the second
            // row, third column, so 2000 + 22 + 2 = 2024.
            _cells[place]->officer->SetItem((place / 4 + 1) * 1000 + 22 + place % 4);
        }
        // Marks 0 to 3 are the rows at heights 270, 90, -90 and -270. Marks 4 to 7 are the columns
        // at -270 to 270, turned upright.
        for (int i = 0; i < 4; ++i) {
            _lines[i]->object.position.y = (1.5f - float(i)) * pitch;
            _lines[4 + i]->object.position.x = (float(i) - 1.5f) * pitch;
            _lines[4 + i]->object.rotation = 90;
        }
        // Marks 8 and 9 are the falling and the rising diagonal, lengthened because a diagonal is
        // longer than a side. The size is multiplied in place, so a second run would stretch them
        // again.
        for (auto [line, angle] : {std::pair{8, -45.f}, {9, 45.f}}) {
            _lines[line]->object.rotation = angle;
            _lines[line]->object.box.axes[0].size.value *= 1.35f;
        }
    }

    void RefreshContentUI() override {
        for (int place = 0; place < Bingo::CellCount; ++place)
            _cells[place]->officer->SetActive(Bingo::IsOpen(place + 1));
        for (int line = 0; line < Bingo::LineCount; ++line) _lines[line]->SetActive(Bingo::IsComplete(line));
        int complete = Bingo::GetBingoCount();
        for (int lines = 1; lines <= Bingo::LinesToWin; ++lines) {
            auto row = Chart::BingoEvent->GetItem(lines);
            // With 2 lines complete and 1 reward taken, the first tile is taken, the second can be
            // claimed and the third is Locked.
            _rewards[lines - 1]->Show(Text("{0}줄 보상", lines), row->RewardItemNum, row->RewardCount,
                                      RewardTile::StateOf(lines <= UserFamiliyEvent->GetBingoRewardCount,
                                                          lines <= complete, RewardTile::Locked));
            _rewards[lines - 1]->SetCountText(Text("x {0}", row->RewardCount));
        }
        int tickets = Truncate<int>(UserFamiliyEvent->BingoTicketCount);
        _tickets->Show(Goods::BingoTicket);
        bingoOpenButton->text = Text("칸 열기\n<sprite={0}> {1} / 1", Goods::BingoTicket, tickets);
        bingoOpenButton->isOff = tickets < 1;
        // Exactly one of the two buttons is visible: at three lines, opening a cell gives way to
        // changing the board.
        bingoOpenButton->SetActive(complete < Bingo::LinesToWin);
        changeBingoButton->SetActive(complete >= Bingo::LinesToWin);
        _openGleam->Show(tickets >= 1);
        _resetGleam->Show(tickets >= 1 && UserFamiliyEvent->GetBingoRewardCount >= Bingo::LinesToWin);
    }
};
COMPONENT(UI_BingoEventPanel);
