/*
 * Decides what may be done in the domestic affairs and does it: draws for points, officers' posts
 * and the countries' schools. The actions check their own conditions, change the player's records
 * and answer whether it worked, so a window need not check first. The questions about work serve
 * the marks and change nothing.
 */
#include "screens/partner/affairs/Affairs.h"

#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/rewards/RewardManager.h"
#include "server/data/ConstValue.h"
#include "tables/draws/AppointmentRandom.h"
#include "tables/partners/Appointment.h"

bool Affairs::CanDraw() { return Goods::Owned(Goods::AdminPoint) >= pointsPerDraw; }

bool Affairs::Draw() {
    if (!CanDraw()) return false;
    // The entry is looked up before the charge, so a draw without one can still stop at no cost.
    auto reward = Chart::AppointmentRandom->GetItem(RandomManager::instance->GetAppointmentNum());
    if (!reward) return false;
    Goods::Charge(Goods::AdminPoint, pointsPerDraw);
    RewardManager::instance->GetRewardItem(reward->ItemNum, reward->RewardCount, true);
    // Saved once, after both the price and the reward are booked.
    Backend->UpdateAllGameData();
    return true;
}

// The needed rank itself is enough. The post must have a row in the table.
bool Affairs::IsPostLocked(int post) { return UserData->Rank < Chart::Appointment->GetItem(post)->NeedRank; }

bool Affairs::HasPostWork(int post) {
    // A taken post is work only when its task is done, and its lock is not asked, so a finished
    // task still shows.
    if (UserPartner->IsBatchAppointment(post)) return UserPartner->IsCompleteAppointment(post);
    return !IsPostLocked(post) && UserPartner->IsHaveAppointPartnerItem(post);
}

int Affairs::School::Level() const { return UserQuest->TrainingSchoolLevel.Get(country); }

bool Affairs::School::IsMax() const {
    return Level() >= Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_TRANING_UP_VALUE));
}

bool Affairs::School::IsLocked() const {
    // A level without a row counts as locked. Whoever has passed this check can therefore read
    // Row() without asking again.
    return !Row() || UserPartner->GetPartnerLevelSumPoint(country) < Row()->NeedLevelSumPoint;
}

bool Affairs::School::HasWork() const {
    return UserQuest->IsStartTrainingSchool(country) ? UserQuest->IsCompleteTrainingSchool(country) : !IsLocked();
}

bool Affairs::School::Train() const {
    // A training that is already running is not started anew.
    if (IsLocked() || UserQuest->IsStartTrainingSchool(country)) return false;
    UserQuest->StartTrainingSchool(country);
    Backend->UpdateAllGameData();
    return true;
}

bool Affairs::School::Complete() const {
    // The lock is not asked here, so the row has to be checked by itself before its points are
    // read.
    if (!Row() || !UserQuest->IsCompleteTrainingSchool(country)) return false;
    UserQuest->CompleteTrainingSchool(country);
    // The row is looked up now, so the points go by the school's level at completion and not at
    // the start.
    RewardManager::instance->GetRewardItem(Goods::AdminPoint, float(Row()->GetPoint), true);
    Backend->UpdateAllGameData();
    return true;
}

bool Affairs::School::LevelUp() const {
    // Payment comes last: the chain stops at the first hit, so a locked or full school is charged
    // nothing, and Row() is read only after the lock has shown that it exists.
    if (IsLocked() || IsMax() || !Goods::Pay(PartnerScreens::PotionOf(country), Row()->NeedPoint)) return false;
    UserQuest->LevelUpTrainingSchool(country, Level() + 1);
    return true;
}
