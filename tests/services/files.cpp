/*
 * Tests what is read from and written to files without a service: CSV tables, the save files of a
 * device and its settings. The CSV cases are pairs of a text and the expected rows or error. The
 * save file tests look at the folder itself as well, since where a file lies and how it is
 * replaced matter as much as the values.
 */
#include <filesystem>

#include "services/Csv.h"
#include "services/SaveFile.h"
#include "services/Settings.h"
#include "tests/support/Running.h"

namespace fs = std::filesystem;

TEST(Csv, ReadsWhatSpreadsheetsWrite) {
    // Covers a byte order mark, both kinds of line ends, a blank line, a last line without an end
    // and quoted commas, quotes and line breaks. The mark is a literal of its own because the A
    // behind it would count as a further hex digit.
    const std::pair<const char*, const char*> cases[] = {
        {"A,B\n1,관우\n", R"([{"A":"1","B":"관우"}])"},
        {"\xEF\xBB\xBF"
         "A,B\r\n1,\r\n\r\n,2",
         R"([{"A":"1","B":""},{"A":"","B":"2"}])"},
        {"B,A\n\"1,2\",\"say \"\"hi\"\"\nagain\"\n", R"([{"B":"1,2","A":"say \"hi\"\nagain"}])"},
        {"A\n", "[]"},
    };
    for (auto [text, rows] : cases) EXPECT_EQ(Csv::Parse(text).Text(), rows);
}

TEST(Csv, NamesTheLineOfAFault) {
    const std::pair<const char*, const char*> cases[] = {
        {"", "line 1: there is no header"},
        {"A,A\n", "line 1: two columns are named 'A'"},
        {"A,B\n\"x\ny\",2\n3\n", "line 4: 1 cells under 2 columns"},
        {"A\n\"open\n", "line 2: a quote is never closed"},
        {"A\n\"x\"y\n", "line 2: a cell goes on behind its closing quote"},
    };
    for (auto [text, error] : cases) EXPECT_EQ(ErrorOf([&] { Csv::Parse(text); }), error);
}

using OnDevice = Running;
ROW(Slot, int Number; int64_t Count = 0;);

static vector<fs::path> FilesBelow(const string& folder) {
    vector<fs::path> files;
    for (auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) files.push_back(entry.path());
    return files;
}

TEST_F(OnDevice, ASaveFileKeepsTypedValues) {
    EXPECT_FALSE(SaveFile("관우", "Presets").Exists());
    // The count is 2 to the power of 53 plus 1, which a double would round to 9007199254740992.
    SaveFile("관우", "Presets").Set("Now", 2).Set("Slots", Map<int, Slot>{{3, {3, 9007199254740993}}}).Save();

    SaveFile file("관우", "Presets");
    Map<int, Slot> slots;
    int now = 7;
    EXPECT_TRUE(file.Exists() && file.Load("Slots", slots));
    EXPECT_EQ(slots[3].Count, 9007199254740993);
    // A missing name returns false and a wrong type throws, and neither may touch the variable,
    // which keeps its 7.
    EXPECT_FALSE(file.Load("Other", now));
    EXPECT_TRUE(Contains(ErrorOf([&] { file.Load("Slots", now); }), ".json: Slots: "));
    EXPECT_EQ(now, 7);

    // Who is killed while he saves still has the old one.
    fs::path path = FilesBelow(Device::folder + "/saves").at(0);
    string old = Files::Read(path).value();
    // The second link holds on to the old file. Had Save written into that file, the link would
    // show the new text; so Save must put another file in its place.
    fs::create_hard_link(path, folder + "/old");
    file.Set("Now", 3).Save();
    EXPECT_EQ(Files::Read(folder + "/old"), old);
}

TEST_F(OnDevice, NoNicknameLeadsOutOfTheFolderOrIntoAnothers) {
    // Each must get a file of its own below the folder: "a" and "A" must not meet, nor may "%41"
    // turn into "A". Seven names, seven files.
    const char* nicknames[] = {"../../x", "/tmp/x", "", ".", "a", "A", "%41"};
    for (auto nickname : nicknames) SaveFile(nickname, "../f").Save();
    EXPECT_EQ(FilesBelow(Device::folder + "/saves").size(), std::size(nicknames));
}

TEST_F(OnDevice, UnreadableSaveFilesAreSetAside) {
    // The first damaged file is still there when the second is set aside, so that one gets a
    // number behind its name.
    for (auto damaged : {"{\"Now\":", "[]"}) {
        SaveFile("a", "f").Save();
        Files::Write(Device::folder + "/saves/_a/_f.json", damaged);
        EXPECT_FALSE(SaveFile("a", "f").Exists());
    }
    EXPECT_EQ(Files::Read(Device::folder + "/saves/_a/_f.json.unreadable"), "{\"Now\":");
    EXPECT_EQ(Files::Read(Device::folder + "/saves/_a/_f.json.unreadable2"), "[]");
}

TEST_F(OnDevice, ItsSettingsGoBeforeThoseOfTheGame) {
    Files::Write(Device::folder + "/settings.json", R"({"adUnit": "mine"})");
    EXPECT_EQ(Settings::GetString("adUnit"), "mine");
    // What the device's file does not have comes from the game's settings, and only a name in
    // neither is an error.
    EXPECT_EQ(Settings::GetInt("maintenanceBoard"), 3);
    EXPECT_EQ(ErrorOf([] { Settings::GetInt("nothing"); }), "settings.json has no nothing");
}
