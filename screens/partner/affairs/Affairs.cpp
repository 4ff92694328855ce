#include "screens/partner/affairs/Affairs.h"

#include "records/Goods.h"
#include "records/partner/UserPartner.h"
#include "records/quest/UserQuest.h"
#include "tables/partners/Appointment.h"

bool Affairs::CanDraw() { return Goods::Owned(Goods::AdminPoint) >= pointsPerDraw; }

bool Affairs::IsAnyPostOver() {
    return Any(Chart::Appointment->List(), [](auto& post) {
        return UserPartner->IsBatchAppointment(post.ItemID) && UserPartner->IsCompleteAppointment(post.ItemID);
    });
}

bool Affairs::IsAnyTrainingOver() {
    using enum Define::PartnerCountryType;
    return Any(vector{Wee, Chok, Oh, Gun}, [](auto each) { return UserQuest->IsCompleteTrainingSchool(each); });
}
