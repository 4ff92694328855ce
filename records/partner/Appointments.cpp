/*
 * Runs the posts to which partners are appointed for a time. An entry stores the partner, the post
 * and the start; the end is worked out from the design row each time it is asked for.
 * StartBatchAppointment fills an entry, CompleteAppointment pays and frees it, and
 * CancleBatchAppointment frees it without pay.
 */
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/partner/UserPartner.h"
#include "records/reward/UserReward.h"
#include "tables/partners/Appointment.h"

namespace BackendData::GameData {

static auto* EntryOf(auto& entries, int post) {
    auto entry = std::ranges::find(entries, post, &AppointPartnerData::AppointID);
    return entry == entries.end() ? nullptr : &*entry;
}

// None without a design row. An unreadable start is the first moment there is: such a post is complete.
static std::optional<DateTime> EndOf(const AppointPartnerData* entry) {
    if (!entry) return {};
    auto row = Chart::Appointment->GetItem(entry->AppointID);
    if (!row) return {};
    return Util::ToPastTime(entry->StartTime).AddSeconds(row->CompTime);
}

bool UserPartner::IsHaveAppointPartnerItem(int post) const { return !GetAppointPartnerItem(post).empty(); }

vector<const Chart::Item::Item*> UserPartner::GetAppointPartnerItem(int post) const {
    auto row = Chart::Appointment->GetItem(post);
    if (!row) return {};
    auto isOffered = [&](auto& partner) {
        int id = partner.PartnerID;
        // Numbers above 25 pass at any rank: 26 with no rank-ups is offered, while 25 needs the
        // NeedRannge of the post.
        return IsLegendPartner(id) && (PartnerNumber(id) > 25 || partner.PartnerRankUpNum >= row->NeedRannge) &&
               IsPossibleBatch(id);
    };
    vector<const Chart::Item::Item*> items;
    for (int partnerID : IDsFromHighest(PartnerList, isOffered))
        if (auto item = Chart::Item->GetItem(partnerID)) items.push_back(item);
    return items;
}

int UserPartner::GetBatchAppointNum(int post) const {
    auto* entry = EntryOf(AppointPartnerList, post);
    return entry ? entry->PartnerID : 0;
}

// A freed entry holds partner 0, so it keeps nobody from being appointed again.
bool UserPartner::IsPossibleBatch(int partnerID) const {
    return !Any(AppointPartnerList, [=](auto& entry) { return entry.PartnerID == partnerID; });
}

// Reuses the entry of the post if there is one, so a post keeps a single entry. It makes no checks
// of its own: a partner still at the post is replaced, and whether the new one is free is for
// IsPossibleBatch to tell beforehand.
void UserPartner::StartBatchAppointment(int post, int partnerID) {
    MarkChanged();
    auto* entry = EntryOf(AppointPartnerList, post);
    if (!entry) entry = &AppointPartnerList.Add();
    *entry = {partnerID, post, Clock::KoreaNow().ToString()};
}

bool UserPartner::IsCompleteAppointment(int post) const {
    auto end = EndOf(EntryOf(AppointPartnerList, post));
    return end && Clock::KoreaNow() > *end;
}

string UserPartner::GetStartAppointmentTime(int post) const {
    auto* entry = EntryOf(AppointPartnerList, post);
    return IsBatchAppointment(post) && EndOf(entry) ? entry->StartTime : "";
}

string UserPartner::GetCompleteAppointmentTime(int post) const {
    auto end = EndOf(EntryOf(AppointPartnerList, post));
    return IsBatchAppointment(post) && end ? end->ToString() : "";
}

bool UserPartner::CompleteAppointment(int post) {
    auto end = EndOf(EntryOf(AppointPartnerList, post));
    // An end exists only if the design row does, which is why the row can be read below without a
    // null check.
    if (!IsBatchAppointment(post) || !end || Clock::KoreaNow() < *end) return false;
    CancleBatchAppointment(post);  // first: the reward may save, and must not be saved beside a post that pays again
    int points = Chart::Appointment->GetItem(post)->GetPoint;
    Rewards::Give({{Goods::AdminPoint, float(points)}}, true);
    ::UserReward->GetTotalAdminCount(points);
    return true;
}

// Only the partner is cleared. The entry stays in the list with its old start until the next
// appointment overwrites it.
void UserPartner::CancleBatchAppointment(int post) {
    if (!IsBatchAppointment(post)) return;
    MarkChanged();
    EntryOf(AppointPartnerList, post)->PartnerID = 0;
}

}
