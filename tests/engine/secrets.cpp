/*
 * Holds HideSecrets and the log to exact outputs, so both what must be masked and what must stay
 * readable are fixed.
 */
#include "engine/base/secrets.h"

#include <gtest/gtest.h>

TEST(Secrets, AreHidden) {
    std::pair<string_view, string_view> cases[] = {
        {R"({"id":"liu","Password" : "a\"b,c","level":3})", R"({"id":"liu","Password" : "***","level":3})"},
        {"GET /rows?access_token=abc&page=2&secret_key=x", "GET /rows?access_token=***&page=2&secret_key=***"},
        {"Authorization: Bearer abc\nHost: x", "Authorization: ***\nHost: x"},
        {"token:\"cut off\\", "token:\"***"},
        {R"({"body":"{\"token\":\"abc\"}"})", R"({"body":"{\"token\":***}"})"},
        {"bad token, wrong password", "bad token, wrong password"},
    };
    // Words like "bad token" without a value after them have to come out unchanged.
    for (auto [text, shown] : cases) EXPECT_EQ(HideSecrets(text), shown);
}

TEST(Secrets, StayOutOfTheLog) {
    // The capture must begin before the first log call; GetCapturedStderr ends it.
    testing::internal::CaptureStderr();
    LogError("refused: token=abc&page=2");
    LogOnce("refused: password=peach");
    EXPECT_EQ(testing::internal::GetCapturedStderr(),
              "[error] refused: token=***&page=2\n[warning] refused: password=***\n");
}
