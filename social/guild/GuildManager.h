#pragma once
#include "core/defs/Kinds.h"
#include "core/ui/toasts/Toast.h"
#include "services/Call.h"
#include "social/guild/GuildRows.h"
#include "tables/guild/GuildContent.h"

// What a player does about guilds. Each deed checks, asks where it must, tells how it went, and takes or counts
// something only when the service has agreed.
class GuildManager : public Singleton<GuildManager> {
public:
    using Content = Chart::GuildContent::Item::EnumGuildContent;
    using Member = BackendData::Guild::GuildMemberItem;
    struct Charter {
        string name;
        Define::GuildType type;
        int flag, mark;
        bool isAutoEnter;
    };

    // Membership.cpp
    static float GetCreateCost();
    static int64_t GetCreateStage();
    Routine SetMyGuildInfo();                                // reads the player's guild anew
    bool IsReading() const { return _reading.IsRunning(); }  // the guild that he has just founded
    Later<bool> CreateGuild(Charter charter);
    Routine Apply(BackendData::Guild::GuildItem guild);
    Routine ExitGuild();  // the master dissolves it

    // Officers.cpp
    Later<bool> EditNotice(string notice);
    Routine EditOneLineNotice(string greeting);
    Routine Approve(string playerId);
    Routine Reject(string playerId);
    Routine Appoint(Member member);
    Routine Release(Member member);
    Routine Expel(Member member);
    Routine Withdraw(Member member);  // expels him, in the words of a dissolution and beyond the day's limit
    Routine RaiseSkill(int skillID);
    Routine ResetSkills();

    // Duties.cpp
    Routine Attend();
    Routine Donate(Content kind);
    Later<bool> MayEnterRaid();

    // GuildManager.cpp
    static bool IsUsedUp(Content content);  // for its day or week

private:
    struct Words {
        string_view success, failure;
        Map<int, string_view> refusals = {};  // by status, in place of the failure
        AnnounceType failureType = AnnounceType::Normal;
        std::optional<AnnounceType> refusalType = {};  // where it is another
    };

    void Created() override;
    static void Say(string_view text, AnnounceType type = AnnounceType::Normal);
    Later<Reply> Send(Service::Change call, Words words);
    Later<bool> Modify(string column, Json value, Words words);
    Later<bool> Contribute(Content kind, Words words);
    Routine ReloadMembers();
    Routine SendExpel(string playerId, string whileMembersRemain);

    Routine _reading;
};
