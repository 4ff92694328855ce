#include "core/defs/Items.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "screens/costume/Wardrobe.h"
#include "screens/equipment/Forge.h"
#include "screens/equipment/dragons/OwnDragon.h"
#include "screens/lord/book/BookBox.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/partner/fusion/PartnerFusion.h"
#include "screens/quests/tobal/Tobal.h"
#include "screens/shop/Products.h"
#include "screens/shop/deals/HotTime.h"
#include "server/Hooks.h"
#include "tests/app/Started.h"

static bool Fuse() {
    PartnerFusion fusion;
    fusion.gradeIndex = 1;
    fusion.AddAll();
    return !fusion.Fuse().empty();
}

// A kill would undo what was paid for, or repeat what was drawn until it pleases.
TEST_F(Playing, WhatIsPaidForOrDrawnIsSavedAtOnce) {
    int saves = 0;
    Above::OnSaveStamped += {this, [&] { ++saves; }};
    for (int good :
         {Goods::Diamond, Goods::AdminPoint, Goods::Feather, Goods::EvolutionStone, Goods::TobalTicket, HotTime::Lamp})
        Goods::Add(good, 1e6);
    constexpr int lastCombined = 235, unique = 36, officer = 1006;
    UserEquipment->AddItem(lastCombined, 10);
    UserEquipment->AddItem(unique, 3);
    UserPartner->AddPartner(officer, 9);
    auto gear = [](int id) -> auto& { return *Chart::Equipment->GetItem(id); };
    const std::pair<string_view, std::function<bool()>> deeds[] = {
        {"dragon", [] { return OwnDragon(Define::DragonType::Fire).Evolve().has_value(); }},
        {"affairs", [] { return Affairs::Draw(); }},
        {"costume", [] { return Wardrobe::Buy(*Chart::Costume->GetItem(30101)); }},
        {"subjugation", [] { return Tobal::Go(Tobal::Payment::Ticket); }},
        {"shop", [] { return Products::Buy(*Chart::Shop->GetItem(201), 1); }},
        {"lamp", [] { return HotTime::UseLamp(); }},
        {"books", [] { return BookBox::Open(); }},
        {"unique gear", [&] { return !Forge::CombineLast(gear(lastCombined), 1).empty(); }},
        {"exchange", [&] { return Forge::Exchange(gear(unique)) != 0; }},
        {"fusion", Fuse},
    };
    for (auto& [name, deed] : deeds) {
        saves = 0;
        EXPECT_TRUE(deed()) << name;
        EXPECT_GE(saves, 1) << name;
    }
}
