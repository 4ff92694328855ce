/*
 * Runs playtest scripts against a small made-up screen and checks what they do to it or what they
 * complain of. Play writes the script to a file, reads it back and carries out its lines until one
 * fails, so errors of reading and of doing come back the same way.
 */
#include "devtools/playtest/Commands.h"
#include "engine/ui/controls.h"
#include "tests/support/Running.h"

class Driver : public Running {
protected:
    Driver() {
        Object& screen = MakeFrom(R"(
t: Canvas
  Object list flow=down
    Button cell[3] "칸" width=300 height=100
    Input name width=300 height=100
    Button covered "아래" width=300 height=100
  Canvas dialog order=1 left=0 top=0 width=300 height=300
    Button ok "확인 #1/2" width=300 height=100
  Button lid width=300 height=100 y=-200
)");
        int number = 0;
        // The input is passed over, so the cells become 1 to 3 and the covered button 4. The
        // capture copies the number, or all buttons would show the last one.
        for (Object* part : screen.FindBelow("list")->Children())
            if (auto* button = part->Get<Button>())
                button->click += {this, [=, number = ++number] { button->text = Text("눌림{0}", number); }};
    }

    // What the script's first failing line says.
    string Play(string_view script) {
        Files::Write(folder + "/a.play", script);
        return ErrorOf([&] {
            for (auto& line : Playtest::ReadScript(folder + "/a.play")) Playtest::Do(line);
        });
    }
};

TEST_F(Driver, PlaysAsAFingerWould) {
    EXPECT_EQ(Play(R"(tap list/cell#2  # the second row
                      see cell#2 눌림2
                      unseen 눌림1
                      tap "칸"
                      see "눌림1"
                      tap dialog/"확인 #1/2"
                      type name 상산 조운
                      type name "자룡"
                      see name 자룡
                      unseen 조운)"),
              "");
}

TEST_F(Driver, SaysWhatWasThereInstead) {
    std::pair<const char*, const char*> cases[] = {
        {"tap covered", "t/lid lies on top of it"},
        {"tap cell#4", "it is not among [칸 | 칸 | 칸 | 아래 | 확인 #1/2]"},
        {"tap dialog/cell", "it is not among"},
        {"see ok 칸", "t/dialog/ok shows [확인 #1/2]"},
        {"see nobody \"칸\"", "the screen shows"},
        {"unseen 아래", "the screen shows"},
        {"gone ok 0.5", "t/dialog/ok is still there"},
        {"scene 03_StageScene 1", "the scene is"},
        {"type ok 글", "it takes no typing"},
        {"run soon", "'soon' is no number"},
        {"hold ok", "it is written hold NAME SECONDS"},
        {"clock +3w", "a span ends in s, m, h or d"},
        {"dance", "there is no such command"},
        {"\nsee \"open", "a.play:2: an open \""},
        {"include a.play", "includes itself"},
    };
    for (auto [script, complaint] : cases) EXPECT_PRED2(Contains, Play(script), complaint) << script;
}

TEST_F(Driver, MovesTheClocks) {
    // Script times are Korean: midnight on the 4th plus three days and 60 seconds is 00:01 on the
    // 7th, or 15:01 UTC on the 6th. The device shift of 90 minutes moves KoreaNow back to 22:31
    // and leaves TrueUtcNow alone.
    EXPECT_EQ(Play("clock 2027-01-04T00:00:00\nclock +3d\ndevice-clock -90m\nrun 60"), "");
    EXPECT_EQ(Clock::TrueUtcNow().ToString(), "2027-01-06 15:01:00");
    EXPECT_EQ(Clock::KoreaNow().ToString(), "2027-01-06 22:31:00");
}
