#include "core/PlayerOptionManager.h"
#include "core/ui/AlarmManager.h"
#include "engine/draw/lettering.h"
#include "records/guild/MyGuild.h"
#include "services/Guilds.h"
#include "social/chat/EventLines.h"
#include "social/chat/UIChatManager.h"
#include "social/chat/UIChatPopup.h"
#include "tests/app/Started.h"

using enum EnumMenuType;

class Chatting : public Playing {
protected:
    static string Lines(EnumMenuType menu) {
        string lines;
        for (auto& item : ChatUI->_chatPopup->List(menu)) lines += item._messageInfo->text + ";";
        return lines;
    }
    static void Type(string_view text) {
        ChatUI->_chatPopup->ChatInput->text = text;
        ChatUI->SendChatMessage();
        Run(1);
    }
    static string Texts(const Object& part) {
        string texts;
        for (Label* label : part.GetAllBelow<Label>(false)) texts += label->PlainText() + ";";
        return texts;
    }
    static string Bar() { return Texts(*Find("openChatButton")); }
    static string Toasts() { return Texts(AlarmManager::instance->object); }
    static string Kept(string_view group) { return ChatUI->ChannelList.Find(group)->messages.back()->text; }
    static void Ban(int seconds) {
        Knobs::Operate("BanFromChat", Json::Record({{"nickname", "시험군주"}, {"seconds", seconds}}));
    }
};

TEST_F(Chatting, OnlyLinesThatAGameWritesBecomeSentences) {
    std::pair<string_view, string_view> deeds[] = {
        {"#GET_ITEM#36", "의천검(유일)을 획득하였습니다."},
        {"#GET_ITEM#38", "고정도(유일)를 획득하였습니다."},
        {"#GET_CHANGE#1023", "교환을 통해 하후연(전설)을 획득하였습니다."},
        {"#GET_USER_RANKUP#5", "승상으로 승급했습니다."},
        {"#GET_USER_RANKUP#7", "황제로 승급했습니다."},
        {"#GET_SSSS_CHOWAL#36|5", "의천검(유일) 5단계 각성에 성공하였습니다."},
    };
    for (auto [line, deed] : deeds)
        EXPECT_EQ(WithoutTags(EventLines::Sentence("관우", line, "승급")), Text("[시스템] 관우님이 {0}", deed));
    for (auto forged : {"", "#GET_ITEM#", "#GET_ITEM#36 <size=900>", "보세요 #GET_ITEM#36", "#GET_ITEM#036",
                        "#GET_ITEM#1", "#GET_ITEM#5002", "#GET_ITEM#99999999999999", "#GET_PARTNER#1001",
                        "#GET_PARTNER#-1", "#GET_USER_RANKUP#11", "#GET_SSSS_CHOWAL#36", "#GET_SSSS_CHOWAL#36|",
                        "#GET_SSSS_CHOWAL#36|99", "#GET_SSSS#36", "#GET_UPGRADE_PARTNER#1023|2"})
        EXPECT_EQ(EventLines::Sentence("관우", forged, "승급"), "") << forged;

    Type(" #GET_ITEM#36");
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

    Type("😀 👍");
    Type("풀렸다");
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

    ChatUI->OnChannelSelected("guild");
    EXPECT_EQ(Lines(Guild), "길드에만;어제의 말;");

    ChatUI->LeaveGuildChannel();
    Run(1);
    Type("아무도 못 듣는 말");
    EXPECT_EQ(sent["Chat.Send"].size(), 1);
    EXPECT_EQ(ChatUI->_chatPopup->ChatInput->text, "");

    ChatUI->JoinGuildChannel();
    Press("guildTab");
    Device::OnPause(true);
    Knobs::As("동남풍", Service::ExpelMember(Service::PlayerId()));
    MoveClock(2 * 86400);  // the service's news of it has gone
    Device::OnPause(false);
    Run(1);
    EXPECT_HAS(Toasts(), "길드에서 나오게 되었습니다.");
    EXPECT_FALSE(Find("guildTab"));
    EXPECT_EQ(ChatUI->_chatPopup->NowMenu(), Total);
    EXPECT_EQ(ChatUI->_chatPopup->_chatDropdownType->options.size(), 1);

    Service::ApplyToGuild(guildId).Blocking();
    ASSERT_TRUE(Knobs::As("동남풍", Service::ApproveApplicant(Service::PlayerId())).IsSuccess());
    Run(1);
    ChatUI->OnChannelSelected("guild");
    Type("돌아왔소");
    EXPECT_TRUE(Lines(Guild).starts_with("돌아왔소;"));
}

TEST_F(Chatting, EachKindOfLineGoesToItsPlaces) {
    Knobs::Say("관우", "global", "<size=90>안녕");
    Knobs::Say("장비", "whisper", "비밀");
    Run(1);
    EXPECT_HAS(Bar(), "관우 (20");
    EXPECT_HAS(Bar(), ";<size=90>안녕;");
    EXPECT_EQ(Lines(Total), "<size=90>안녕;");
    EXPECT_EQ(Kept("global"), "[귓속말] 비밀");

    Knobs::Operate("Announce", Json::Record({{"text", "<size=90>점검"}}));
    Run(1);
    for (string shown : {Bar(), Toasts()}) EXPECT_HAS(shown, "공지사항 - <size=90>점검");
    EXPECT_EQ(Lines(System), "<size=90>점검;");

    ChatUI->GetChatClient()->JoinOpenChannel("guild", "남의 것");
    Run(1);
    EXPECT_EQ(Kept("global"), "InvalidChannel : guild / 남의 것 / 0");
    EXPECT_EQ(Lines(Total), "<size=90>점검;<size=90>안녕;");
}

TEST_F(Chatting, EveryGainGetsItsToastButANoticeDoesNotWaitForThem) {
    for (auto name : {"관우", "장비", "조운"}) Knobs::Say(name, "global", "#GET_ITEM#36");
    Knobs::Operate("Announce", Json::Record({{"text", "점검"}}));
    Pass(4);
    for (auto toast : {"관우님이", "점검", "장비님이", "조운님이"}) {
        EXPECT_HAS(Toasts(), toast);
        Pass(8);
    }
}

TEST_F(Chatting, ARoomIsForThoseWhoKnowItsPasswordAndHearsWhatIsTypedForIt) {
    Json key = Json::Record({{"group", "도원"}, {"name", "default"}, {"number", 0}});
    Json values = Json::Record({{"channel", key}, {"capacity", 3}, {"password", "복숭아"}, {"text", "왔는가"}});
    ASSERT_TRUE(Knobs::As("관우", Service::Query("Chat.CreatePrivateChannel", values)).IsSuccess());
    Press("openChatButton");
    auto enter = [](string_view password) {
        Press("JoinChannelButton");
        Find("ChannelGroupInput")->Get<Input>()->text = "도원";
        Find("ChannelPasswordInput")->Get<Input>()->text = password;
        Press("JoinButton");
        Run(1);
        return Toasts();
    };
    for (auto wrong : {"", "자두"}) EXPECT_HAS(enter(wrong), "비밀번호가 올바르지 않습니다.");
    EXPECT_FALSE(ChatUI->ChannelList.Contains("도원"));
    enter("복숭아");
    EXPECT_EQ(TextOf("ChannelUserCount"), "2 / 3");

    Knobs::As("관우", Service::Query("Chat.Send", values));
    Knobs::As("관우", Service::Query("Chat.Leave", key));
    Run(1);
    EXPECT_EQ(TextOf("ChannelUserCount"), "1 / 3");
    Knobs::As("관우", Service::Query("Chat.JoinPrivateChannel", values));
    Run(1);
    EXPECT_EQ(TextOf("ChannelUserCount"), "2 / 3");

    Type("우리끼리");
    EXPECT_EQ(Kept("도원"), "우리끼리");
    EXPECT_HAS(Bar(), "[도원] 시험군주");
    EXPECT_NE(Kept("global"), "우리끼리");
    ChatUI->OnChannelSelected("global");
    Type("세상에");
    EXPECT_EQ(Kept("global"), "세상에");
    EXPECT_EQ(Lines(Normal), "세상에;우리끼리;왔는가;");

    ChatUI->OnChannelSelected("도원");
    ChatUI->_chatPopup->ChatInput->text = "아직 우리끼리";
    ChatUI->GetChatClient()->Leave("도원");
    Run(1);
    ChatUI->SendChatMessage();
    Run(1);
    EXPECT_EQ(sent["Chat.Send"].size(), 2u);
}

TEST_F(Chatting, ListsKeepTheNewestAndFollowTheOperators) {
    for (int number = 1; number <= 202; ++number) Knobs::Say("관우", "global", std::to_string(number));
    Run(1);
    auto& all = ChatUI->_chatPopup->List(Total);
    EXPECT_EQ(ChatUI->ChannelList.Find("global")->messages.front()->text, "4");
    EXPECT_EQ(all.back()._messageInfo->text, "103");
    EXPECT_EQ(ChatUI->_chatPopup->List(Normal).back()._messageInfo->text, "153");

    Knobs::Operate("DeleteMessage", Json::Record({{"index", all[0]._messageInfo->index}}));
    Knobs::Operate("HideMessage", Json::Record({{"index", all[1]._messageInfo->index}}));
    Run(1);
    for (auto menu : {Total, Normal})
        EXPECT_TRUE(Lines(menu).starts_with("운영 정책에 따라 가려진 메시지입니다.;200;"));
}
