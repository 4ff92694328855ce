#include "tests/support/Running.h"

using Devices = Running;

TEST_F(Devices, KeepOptionsAndTheirIdentity) {
    string id = Device::Id();
    Prefs::SetInt("frames", 30);
    Prefs::SetFloat("volume", 0.1f);
    Prefs::SetString("name", "조운");

    Device::Open(folder + "/another");
    EXPECT_FALSE(Prefs::HasKey("frames"));
    EXPECT_NE(Device::Id(), id);

    Device::Open(folder + "/device");
    EXPECT_EQ(Device::Id(), id);
    EXPECT_EQ(Prefs::GetInt("frames"), 30);
    EXPECT_EQ(Prefs::GetFloat("volume"), 0.1f);
    EXPECT_EQ(Prefs::GetString("name"), "조운");
    EXPECT_EQ(Prefs::GetInt("name", 7), 7);
}

TEST_F(Devices, SetUnreadableOptionsAside) {
    Files::Write(Device::folder + "/prefs.json", "{\"frames\": 3");
    Device::Open(Device::folder);
    Prefs::SetInt("frames", 60);
    EXPECT_EQ(Files::Read(Device::folder + "/prefs.json.unreadable"), "{\"frames\": 3");
}

TEST(Content, CannotBeLeft) {
    for (string_view path : {"../README.md", "a/../../README.md", "/etc/passwd", "a\\..\\b", "c:/a"})
        EXPECT_FALSE(Files::IsInside(path)) << path;
    EXPECT_TRUE(Files::IsInside("sounds/a..b.ogg"));
    EXPECT_EQ(Files::FindContent("../CMakeLists.txt"), "");
}
