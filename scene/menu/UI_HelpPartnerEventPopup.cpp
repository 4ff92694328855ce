/*
 * Offers a helping officer for an hour and shows how long a present one still stays. Opening the
 * window picks an officer to show; the button adds the time to the record, closes the window and
 * has PartnerManager spawn the helper.
 */
#include "scene/menu/UI_HelpPartnerEventPopup.layout.h"

#include "battle/actors/PartnerManager.h"
#include "core/ui/AlarmManager.h"
#include "engine/motion/figure/figure.h"
#include "records/partner/UserPartner.h"
#include "tables/partners/Partner.h"

// Lends an officer for an hour.
class UI_HelpPartnerEventPopup : public layout::UI_HelpPartnerEventPopup {
public:
    void GetReward() {
        // Hours do not add up: a new one is refused while the old one runs.
        if (UserPartner->IsRemainHelper()) return Announce("이미 지원군과 함께하고 있습니다.");
        UserPartner->AddHelperTime(3600);
        ClosePopupUI();
        // No id is handed over; HelperID serves only the picture and the names here.
        PartnerManager::instance->StartSpawnHelperParnter();
    }

private:
    static int HelperID() {  // the last officer of the table who holds no slot
        int helper = 0;
        // An officer the player does not own counts as free too. Later rows overwrite earlier
        // ones.
        for (auto& row : Chart::Partner->List())
            if (auto owned = UserPartner->GetItem(row.PartnerID); !owned || owned->PartnerBatchNum <= 0)
                helper = row.PartnerID;
        return helper;
    }

    void Shown() override {
        auto helper = Chart::Partner->GetItem(HelperID());
        _nameText->text = helper->PartnerName;
        _subNameText->text = helper->PartnerSubName;
        _figure->SetLook(Text("{0}/{0}", helper->PartnerID));
        _getButton->isOff = UserPartner->IsRemainHelper();
        _getButton->text =
            _getButton->isOff ? Text("{0}분 남음", int(std::ceil(UserPartner->RemainHelperTime / 60))) : "지원 받기";
    }
};
COMPONENT(UI_HelpPartnerEventPopup);
