#include "core/PlayerOptionManager.h"
#include "engine/draw/lettering.h"
#include "records/guild/MyGuild.h"
#include "services/Guilds.h"
#include "social/chat/EventLines.h"
#include "social/chat/UIChatManager.h"
#include "tests/app/Started.h"

using enum EnumMenuType;

class Chatting : public Playing {
protected:
    static string Lines(EnumMenuType menu) {
        string lines;
        for (auto& item : UIChatManager::current->log.List(menu)) lines += item._messageInfo.text + ";";
        return lines;
    }
    static void Ban(int seconds) {
        Knobs::Operate("BanFromChat", Json::Record({{"nickname", "시험군주"}, {"seconds", seconds}}));
    }
};

TEST_F(Chatting, OnlyLinesThatAGameWritesBecomeSentences) {
    std::pair<string_view, string_view> deeds[] = {
        {"#GET_ITEM#36", "의천검(유일)을 획득하였습니다."},
        {"#GET_ITEM#38", "고정도(유일)를 획득하였습니다."},
        {"#GET_CHANGE#1023", "교환을 통해 하후연(전설)을 획득하였습니다."},
        {"#GET_USER_RANKUP#7", "황제(으)로 승급했습니다."},
        {"#GET_SSSS_CHOWAL#36|5", "의천검(유일) 5단계 각성에 성공하였습니다."},
    };
    for (auto [line, deed] : deeds)
        EXPECT_EQ(WithoutTags(EventLines::Sentence("관우", line, "승급")), Text("[시스템] 관우님이 {0}", deed));
    for (auto forged : {"", "#GET_ITEM#", "#GET_ITEM#36 <size=900>", "보세요 #GET_ITEM#36", "#GET_ITEM#036",
                        "#GET_ITEM#1", "#GET_ITEM#5002", "#GET_ITEM#99999999999999", "#GET_PARTNER#1001",
                        "#GET_PARTNER#-1", "#GET_USER_RANKUP#11", "#GET_SSSS_CHOWAL#36", "#GET_SSSS_CHOWAL#36|",
                        "#GET_SSSS_CHOWAL#36|99", "#GET_SSSS#36", "#GET_UPGRADE_PARTNER#1023|2"})
        EXPECT_EQ(EventLines::Sentence("관우", forged, "승급"), "") << forged;

    EXPECT_FALSE(UIChatManager::current->SendChatMessage("global", " #GET_ITEM#36"));
    Knobs::Say("관우", "global", "#GET_ITEM#1");
    Knobs::Say("관우", "whisper", "#GET_ITEM#36");
    Run(1);
    PlayerOptionManager::instance->SetGetItemAlarmOption(false);
    Knobs::Say("관우", "global", "#GET_ITEM#36");
    Run(1);
    EXPECT_EQ(Lines(System), "");
}

TEST_F(Chatting, EventLinesLeaveFiveSecondsApartAndNotDuringABan) {
    for (int itemID : {36, 37, 38, 39}) Above::ChatContents(EnumChatType::GetItem, itemID, 0);
    Pass(5);
    EXPECT_EQ(Lines(System), "#GET_ITEM#36;");
    Ban(60);
    Pass(5);
    Ban(0);
    Above::ChatContents(EnumChatType::UserRankUp, 3, 0);
    Pass(5);
    EXPECT_EQ(sent["Chat.Send"].size(), 2);

    UIChatManager::current->SendChatMessage("global", "풀렸다");
    Run(1);
    Above::ChatContents(EnumChatType::ChowalSSSSEquipment, 36, 2);
    Pass(6);
    EXPECT_EQ(Lines(Total), "#GET_SSSS_CHOWAL#36|2;풀렸다;#GET_ITEM#36;");
}

TEST_F(Chatting, TheGuildsChannelFollowsTheGuild) {
    string guildId = Service::FindGuild("적벽의 불꽃").Blocking().body["guildInDate"].Text();
    Knobs::Say("동남풍", "guild", "어제의 말");
    Service::ApplyToGuild(guildId).Blocking();
    ASSERT_TRUE(Knobs::As("동남풍", Service::ApproveApplicant(Service::PlayerId())).IsSuccess());
    Run(1);
    Press("openChatButton");
    Press("guildTab");
    Find("ChatInput")->Get<Input>()->text = "길드에만";
    Press("SendButton");
    Run(1);
    EXPECT_EQ(Lines(Guild), "길드에만;어제의 말;");
    EXPECT_EQ(Lines(Normal), "");
    EXPECT_EQ(Lines(System), "길드 가입 요청이 승인됐습니다.;");

    Service::LeaveGuild().Blocking();
    MyGuild->SetGuildItem({});
    Run(1);
    EXPECT_FALSE(Find("guildTab"));
    EXPECT_EQ(Lines(Total), Lines(System));
}

TEST_F(Chatting, WhoTypesWhatItsMakerTypedTalksInHisChannel) {
    Press("openChatButton");
    auto join = [](string group, string password) {
        Press("JoinChannelButton");
        Find("ChannelGroupInput")->Get<Input>()->text = group;
        Find("ChannelPasswordInput")->Get<Input>()->text = password;
        Press("JoinButton");
        Run(0.6f);
    };
    Knobs::Say("관우", "global", "모이자");
    for (auto [group, password] : {std::pair{"도원", ""}, {"밀실", "복숭아"}}) {
        Json key = Json::Record({{"group", group}, {"name", "default"}, {"number", 0}});
        Json values = Json::Record({{"channel", key}, {"capacity", 2}, {"password", password}, {"text", "왔는가"}});
        ASSERT_TRUE(Knobs::As("관우", Service::Query("Chat.CreatePrivateChannel", values)).IsSuccess());
        join(group, "틀린 말");
        join(group, password);
        Knobs::As("관우", Service::Query("Chat.Send", values));
        Find("ChatInput")->Get<Input>()->text = "왔소";
        Press("SendButton");
        Run(0.6f);
        ASSERT_TRUE(Lines(Normal).starts_with("왔소;왔는가;")) << group;
        EXPECT_EQ(UIChatManager::current->log.List(Normal).front()._messageInfo.channel.group, group);
    }
}

TEST_F(Chatting, ListsKeepTheNewestAndFollowTheOperators) {
    for (int number = 1; number <= 102; ++number) Knobs::Say("관우", "global", std::to_string(number));
    Run(1);
    auto& log = UIChatManager::current->log;
    EXPECT_EQ(log.List(Total).back()._messageInfo.text, "3");
    EXPECT_EQ(log.List(Normal).back()._messageInfo.text, "53");

    Knobs::Operate("DeleteMessage", Json::Record({{"index", log.List(Total)[0]._messageInfo.index}}));
    Knobs::Operate("HideMessage", Json::Record({{"index", log.List(Total)[1]._messageInfo.index}}));
    Run(1);
    for (auto menu : {Total, Normal})
        EXPECT_TRUE(Lines(menu).starts_with("운영 정책에 따라 가려진 메시지입니다.;100;"));
}
