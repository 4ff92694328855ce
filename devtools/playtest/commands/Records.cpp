// The player's records in the running game, and what play would do to them.
#include <cstdio>

#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/playtest/Commands.h"
#include "records/Rewards.h"
#include "server/BackendManager.h"
#include "server/data/GameData.h"

namespace Playtest {

static BackendData::Base::GameData& RecordOf(const string& name) {
    for (auto& [title, table] : GameDataList)
        if (table->name == name && table->CanSave()) return *table;
    Fail(Text("no record {0} is loaded", name));
}

// ShopPurchaseDict/12: the record that holds the value, and its name there.
static std::pair<Json, string> PlaceOf(Json row, string_view path) {
    auto names = Split(path, '/');
    for (size_t i = 0; i + 1 < names.size(); ++i) row = row[names[i]];
    return {row, string(names.back())};
}

static void Expect(const Words& words) {
    auto [holder, name] = PlaceOf(RecordOf(words[0]).GetParam(), words[1]);
    string value = holder[name].Text();
    if (words.size() == 2) puts(value.c_str());
    else if (words[2] != "=" || words.size() == 3) Fail("what is expected stands behind a =");
    else if (value != words.TextFrom(3)) Fail("it is " + value);
}

static void Change(const Words& words) {
    auto& record = RecordOf(words[0]);
    Json row = record.GetParam();
    auto [holder, name] = PlaceOf(row, words[1]);
    string value = words.TextFrom(2);
    holder.Set(name, value.starts_with('[') ? Json::Parse(value) : Json(value));
    record.Load(row.Set("inDate", record.GetInDate()).Set("updatedAt", record.updatedAt));
    record.MarkChanged();
    ContentLockManager::instance->CheckContentObjects();
}

static void Give(const Words& words) {
    Rewards::Give({{Truncate<int>(words.NumberAt(0)), float(words.NumberAt(1))}}, false);
}

static Commands added{
    {"record TABLE COLUMN [= VALUE...]", "prints or expects what the game holds now; also COLUMN/KEY", Expect},
    {"set TABLE COLUMN VALUE...", "changes it, and tells only the locks; a list is [JSON]", Change},
    {"give ITEM COUNT", "grants an item as a reward", Give},
    {"save", "asks for a save, and does not wait for it",
     [](auto&) {
    Backend->UpdateAllGameData();
    Backend->SendDueSaves();
}},
    {"error TEXT...", "opens the error window, which leads back to the title",
     [](auto& words) { UI->AlertUI().OpenErrorUIWithText("에러 발생!", words.TextFrom(0)); }},
};

}
