#pragma once
#include <gtest/gtest.h>

// A running engine with an empty scene, a device of its own and a fixed clock and seed.
// An error or missing content that the game reports fails the test, unless the test takes it out of errors.
class Running : public testing::Test, public Owner {
protected:
    Running();
    ~Running() override;

    static void Run(float seconds);
    static Object* Find(string_view name);  // the topmost visible one
    static string TextOf(string_view name);
    static string PlaceOf(const Object& part);    // "x y width height"
    static void Tap(string_view name);            // with a finger: fails when something else lies on top
    Object& MakeFrom(string_view layouts) const;  // the layout t of this text; the game's own are forgotten
    void ExpectMissing(string_view name) { EXPECT_PRED2(Contains, std::exchange(errors, ""), name); }

    const string folder;  // temporary
    string errors;
};

// What the call throws; empty when it does not.
string ErrorOf(auto call) {
    try {
        call();
    } catch (const std::exception& error) {
        return error.what();
    }
    return {};
}
