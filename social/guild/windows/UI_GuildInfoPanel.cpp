#include "social/guild/windows/UI_GuildInfoPanel.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/Emblem.h"
#include "core/util/TimeText.h"
#include "records/guild/MyGuild.h"
#include "social/guild/GuildLists.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"

using BackendData::Guild::GuildMemberItem;

class UI_GuildPointDetailPopup : public layout::UI_GuildPointDetailPopup {
public:
    void SetGuildMember(const GuildMemberItem& member) {
        auto& goods = GuildLists->goods.value;
        _nameText->text = GuildLooks::NameAndTitle(member);
        _attendText->text = Text("출석체크 : {0}P", goods.GetTodayAttendPoint(member.gamerInDate));
        _giftText->text = Text("길드봉헌 : {0}P", goods.GetTodayPrayPoint(member.gamerInDate));
        _tobalText->text = Text("길드토벌 : {0}P", member.totalGoodsAmount.Get(BackendData::Guild::Counter::Raid));
    }
};
COMPONENT(UI_GuildPointDetailPopup);

class UI_GuildMemberItem : public layout::UI_GuildMemberItem {
public:
    void SetGuildMemberItem(const GuildMemberItem& member) {
        _member = member;
        _positionImage->sprite = GuildLooks::SignOf(member.position);
        nameText->text = GuildLooks::NameAndTitle(member);
        enterText->text = GuildLooks::LastSeen(member.lastLogin);
        _pointButton->text = Text("{0} P", member.GetPoints());
    }
    void OnPointButton() { UI->ShowPopupNewUI<UI_GuildPointDetailPopup>()->SetGuildMember(_member); }

private:
    GuildMemberItem _member;
};
COMPONENT(UI_GuildMemberItem);

// The player's guild at a glance, with attendance and the way out. The master edits greeting and notice here.
class UI_GuildInfoPanel : public layout::UI_GuildInfoPanel {
public:
    void LoadLargeData() override {
        GuildLists->LoadMembers();
        GuildLists->GetMyGuildGoods();
    }

    void RefreshUI() override {
        SetGuildInfoUI();
        scroller->Refresh(GuildLists->members.value.size());
    }

    void SetGuildInfoUI() {
        auto& guild = *MyGuild->GetGuildItem();
        _guildNameText->text = guild.guildName;
        _emblem->ShowGuild(guild.flag, guild.mark);
        _guildLeaderText->text = guild.masterNickname;
        _guildTypeText->text = GuildLooks::TypeName(guild.playType);
        _memberCountText->text = Text("{0} / {1}", guild.memberCount, BackendData::Guild::GetMemberCap());
        DateTime founded = Util::ToDateTime(guild.inDate).AddHours(Clock::koreaHours);
        _guildJoinTypeText->text = Text("{0}-{1}-{2}", founded.Year(), founded.Month(), founded.Day());
        SetUIGuildGoods(guild.level);
        SetNoticeUI(guild);
        SetOneLineUI(guild);
        SetAttendanceUI();
        _exitButton->SetActive(!MyGuild->IsMaster());
    }

    void StartEditNotice() {
        _isNowEditNotice = true;
        _noticeInputField->text = MyGuild->GetGuildItem()->_noticeString;
        RefreshUI();
    }
    void CancleEditNotice() {
        _isNowEditNotice = false;
        RefreshUI();
    }
    Routine EditNotice() {
        if (co_await GuildManager::instance->EditNotice(_noticeInputField->text)) CancleEditNotice();
    }
    void EditOneLineNotice() { GuildManager::instance->EditOneLineNotice(_oneLineInputField->text); }
    void OnAttendent() { GuildManager::instance->Attend(); }
    void ExitGuild() { GuildManager::instance->ExitGuild(); }

private:
    void Created() override {
        scroller->Show(_items, 0, [](UI_GuildMemberItem& item, int index) {
            item.SetGuildMemberItem(GuildLists->members.value.at(index));
        });
    }
    void Disabled() override {
        _isNowEditNotice = false;
        _shownGreeting.reset();
    }

    void SetUIGuildGoods(int storedLevel) {
        bool isKnown = !GuildLists->goods.value.counters.empty();
        auto [level, exp, need] = GuildLists->goods.value.GetLevel();
        _guildLevelText->text = Text("LV.{0}", isKnown ? level : storedLevel);
        _expSlider->value = need > 0 ? float(exp) / float(need) : 0;
        _expSlider->text = isKnown ? Text("{0}/{1}", exp, need) : "";
    }

    void SetOneLineUI(const BackendData::Guild::GuildItem& guild) {
        if (_shownGreeting != guild._oneLineString) _shownGreeting = _oneLineInputField->text = guild._oneLineString;
        _oneLineInputField->isReadOnly = !MyGuild->IsMaster();
        _oneLineInputButton->SetActive(MyGuild->IsMaster());
    }

    void SetNoticeUI(const BackendData::Guild::GuildItem& guild) {
        bool isMaster = MyGuild->IsMaster(), isEditing = isMaster && _isNowEditNotice;
        _noticeNormalText->text = guild._noticeString;
        _noticeNormalText->SetActive(!isEditing);
        _noticeEditButton->SetActive(isMaster && !isEditing);
        _noticeInputField->SetActive(isEditing);
        _editButtons->SetActive(isEditing);
    }

    void SetAttendanceUI() {
        constexpr auto attend = GuildManager::Content::Attend;
        _attendText->text = Text("출석 시 길드 경험치 + {0}", Chart::GuildContent->GetItem(attend)->GoodsCount);
        _attendentButton->isOff = GuildManager::IsUsedUp(attend);
        _attendentButton->text = _attendentButton->isOff ? "출석 완료" : "출석체크";
    }

    bool _isNowEditNotice = false;
    std::optional<string> _shownGreeting;  // so that a redraw leaves alone what the master has typed
};
COMPONENT(UI_GuildInfoPanel);
