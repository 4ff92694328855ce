#include "social/guild/windows/GuildLooks.h"

#include "core/defs/Display.h"
#include "core/util/TimeText.h"
#include "server/Fault.h"
#include "tables/growth/Rank.h"

using namespace BackendData::Guild;

void GuildLooks::ShowPrice(Button& button, string_view deed, string_view sprite, double count, bool isShort) {
    button.text = Text("{0}\n<sprite={1}> {2}x {3}", deed, sprite, isShort ? "<#ff0000>" : "", count);
    button.isOff = isShort;
    button.object.box.tint = isShort ? Define::ButtonDisableColor : White;
}

string_view GuildLooks::TypeName(int playType) {
    constexpr string_view names[] = {"친목형", "자유형", "성장형"};
    return size_t(playType) < std::size(names) ? names[playType] : "-";
}

string_view GuildLooks::PositionName(Position position) {
    return position == Position::master ? "대장" : position == Position::viceMaster ? "부대장" : "길드원";
}

Sprite GuildLooks::SignOf(Position position) {
    return {position == Position::master       ? "sign-lord"
            : position == Position::viceMaster ? "sign-officer"
                                               : "sign-shield"};
}

string GuildLooks::NameAndTitle(const GuildMemberItem& member) {
    if (member.position == Position::member) return member.nickname;
    return Text("{0} <size=28>({1})</size>", member.nickname, PositionName(member.position));
}

string GuildLooks::LastSeen(string_view lastLogin) {
    int minutes = std::max(Truncate<int>((Clock::UtcNow() - Util::ToDateTime(lastLogin)) / 60), 0);
    int days = minutes / (24 * 60);
    return Text("마지막 로그인 시간 : {0}{1}시간 {2}분 전", days ? Text("{0}일 ", days) : "", minutes / 60 % 24,
                minutes % 60);
}

string GuildLooks::NameAndStanding(const GuildApplicantsItem& applicant) {
    constexpr size_t officeField = 3;
    if (applicant.rank == 0) return applicant.nickname + " (순위없음)";
    if (applicant.extraData.empty()) return Text("{0} ({1}등)", applicant.nickname, applicant.rank);
    auto fields = Split(applicant.extraData, '|');
    if (int rankID; FaultOf([&] { Parse(fields.at(officeField), rankID); }).empty())
        if (auto office = Chart::Rank->GetItem(rankID))
            return Text("{0} ({1} | {2}등)", applicant.nickname, office->RankName, applicant.rank);
    return applicant.nickname;
}
