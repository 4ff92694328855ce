#pragma once
#include "services/embedded/Call.h"

// The areas of the service, one to a source file: the calls that each answers, and what the others need of it.
namespace Embedded {

Handlers GeneralCalls();

Handlers AccountCalls();
string NewPlayer(const Call& call);
void GiveNickname(const Call& call, string_view player, string_view name);
void RefuseIfBlocked(const Call& call, string_view player);

Handlers ModerationCalls();

Handlers RowCalls();
int64_t NewRow(const Call& call, string_view table, const Json& columns);  // its number
int64_t UpdateRow(const Call& call);                                       // of the call's table, rowId and columns
Json CellOf(const Call& call, int64_t row, string_view column);            // null when there is none

Handlers MailCalls();
void SendLetter(const Call& call, string_view player, const Letter& letter);
void DeleteOldMail(const Call& call);

Handlers RankCalls();
const Leaderboard& BoardOf(const Call& call, Leaderboard::Kind kind);  // of the call's uuid
DateTime SettleBoards(const Call& call);                               // when the next period ends

Handlers GuildCalls();
struct Member {
    enum Position { Master, ViceMaster, Plain };
    string guild;
    Position position;
};
std::optional<Member> MembershipOf(const Call& call, string_view player);
Member OwnMembership(const Call& call, Member::Position lowest = Member::Plain);  // or a refusal
string FoundGuild(const Call& call, string_view name, int goodsCount, const Json& columns);
void RefuseUnlessFreeToJoin(const Call& call, int statusInGuild);

Handlers MemberCalls();
void AddMember(const Call& call, string_view guild, string_view player, string_view position);
void RemoveFromGuilds(const Call& call, string_view player);  // a master's guild passes on, or ends with him

Handlers GoodsCalls();
void AddGoods(const Call& call, string_view guild, int counter, int64_t amount);

Handlers ChannelCalls();
Handlers MessageCalls();
void LeaveChannel(const Call& call, string_view player, string_view group);
void DeleteGuildChannel(const Call& call, string_view guild);
void RemoveFromChat(const Call& call);  // the caller, and all that he has said or been whispered

void MakeSampleWorld(const Call& call);

}
