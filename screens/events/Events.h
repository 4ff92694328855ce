#pragma once
#include "core/defs/Define.h"

// When the timed events run, and what their pages have in common.
namespace Events {

// Their rows of BlossomEvent.
constexpr int Mission = 1, EquipSpawn = 2, PartnerSpawn = 4, Season = 5, Newbie = 6, Quiz = 7, Week = 8, Puzzle = 9,
              Bingo = 10, Roulette = 11;

DateTime AccountCreated();
bool IsForThisAccount(int eventNum);  // it was made on the event's first day, or later

string PeriodText(int eventNum);
string SeasonOverText();  // for a game that was left running: only a start reads the next season
string SeasonItemText();  // its icon, and how many the player has

// Goods that a claim has been recorded for: grants them with the reward band, and saves.
void Pay(const Map<int, float>& rewards);
void Tell(string_view text);  // a toast
void OpenOdds();

}
