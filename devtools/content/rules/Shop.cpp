#include "devtools/content/Design.h"

namespace Content {

static void CheckProducts(Design& design) {
    Rows shop = design["ShopData"];
    auto menu = [&](const Values& types) { return shop.Where("MenuType", types); };
    shop.Unique("ShopID").Has("MenuType", "Special Normal Dia Mileage Today Week Month Step Newbie");
    shop.Except("ProductID", "None").Unique("ProductID");  // the store's receipt finds its goods by it
    shop.Where("PriceUnit", "Money").Above("Price").Where("ProductID", "None").Size(0, 0);
    shop.Except("BuyLimited", "Unlimited").Above("BuyCount");
    shop.Only("Components",
              design["Item"].Where("listing", [](auto& item) { return item.Is("IsGetReward"); }).Of("ItemID"));
    shop.Holds("ComponentsCount", "whole", [](auto& row) { return row["ComponentsCount"].find('.') == string::npos; });
    shop.Where("ConditionType", "Purchase").Only("Condition", shop.Of("ShopID"));
    shop.Where("ConditionType", "Stage").Only("Condition", design["Stage"].Of("StageLevel"));

    shop.Has("ShopID", "701 702 801").Has("Components", "9500");
    shop.Where("ShopID", "701").Only("MenuType", "Month").Has("Components", "9502");
    shop.Where("ShopID", "702").Only("MenuType", "Month").Has("Components", "9503");
    shop.Where("ShopID", "801").Only("MenuType", "Event");

    menu("Special Week Newbie Month Event Pass HotDeal").Only("PriceUnit", "Money");
    menu("Normal Dia Mileage Today").Above("Price");
    for (auto& cell : menu("Special Week Newbie").By("ProductArrayID")) cell.Same("MenuType");

    int number = 0;
    menu("Step").Holds("ShopID", "ending in its step's number",
                       [&](auto& step) { return int(step.Number("ShopID")) % 1000 == ++number; });
    menu("Step")
        .Except("ShopID", menu("Step").First().Of("ShopID"))
        .Only("ConditionType", "Purchase")
        .Holds("Condition", "the step before",
               [](auto& step) { return step.Number("Condition") == step.Number("ShopID") - 1; });
    menu("Step").Same("BuyLimited");  // or a free step would come back without the paid one before it
    menu("Step").Where("Price", "0").Only("BuyLimited", "Account Month").Only("BuyCount", "1");
}

static void CheckDeals(Design& design) {
    Rows deals = design["Hotdeal"], products = design["ShopData"].Where("MenuType", "HotDeal");
    deals.Unique("HotDealID ShopID").Above("ExpireSecond").Only("Condition", "Rank Quest EquipSpawnLevel Stage");
    deals.Agrees("Cost", "ShopID", products, "ShopID", "Price");
    for (auto goods : {"Components", "ComponentsCount"}) deals.Agrees(goods, "ShopID", products, "ShopID", goods);
    deals.Where("Condition", "Rank").Unique("RankNum").Only("RankNum", design["Rank"].Of("RankID"));
    deals.Where("Condition", "Quest").Unique("ConditionNum").Only("ConditionNum", design["Quest"].Of("QuestID"));
    deals.Where("Condition", "Stage").Unique("ConditionNum").Only("ConditionNum", design["Stage"].Of("StageLevel"));
    deals.Where("Condition", "EquipSpawnLevel").Size(0, 1).Within("ConditionNum", 2, 7);
}

static void CheckExchange(Design& design) {
    Rows offers = design["MakeItem"];
    offers.Unique("MakeItemID").Only("GetItemNum", design.Items()).Above("GetItemCount NeedItemCount");
    offers.Only("BuyLimited", "Day Week Unlimited").Where("BuyLimited", "Unlimited").Only("BuyCount", "0");
    offers.Except("BuyLimited", "Unlimited").Above("BuyCount");
    for (auto [tab, paid] : {std::pair{"LuckyLeaves", "5008"}, {"GuildShop", "5029"}, {"Partner", "10026"}})
        offers.Where("MenuType", tab).Size(1).Only("NeedItemNum", paid).Unique("GetItemNum");
}

static void CheckTracks(Design& design) {
    Rows tracks = design["RewardChart"], passes = tracks.Where("MenuType", "Pass");
    tracks.Unique("Reward_Step").Has("Reward_Step", "Daily_Reward New_Reward Week_Event_Reward02");
    for (auto [name, days] : {std::pair{"Daily_Reward", "28"}, {"New_Reward", "7"}, {"Week_Event_Reward02", "14"}})
        tracks.Where("Reward_Step", name).Only("ItemCount", days);
    tracks.Except("MenuType", "Pass").Only("MainType", "None");  // pages are picked by MainType alone

    Values items = design.Items();
    for (auto& track : tracks) {
        for (auto& step : Words(Text("1-{0}", track["ItemCount"])))
            for (auto& column : track["PremiumConditionType"] == "None" ? vector{step} : vector{step, 'P' + step})
                if (auto reward = track.List(column); !items.Has(reward[0]) || std::stod(reward[1]) <= 0)
                    track.Fault(column, Text("'{0}' is not an item of Item.csv and a count above 0", track[column]));
    }

    passes.Unique("Product_ID").Only("Product_ID", design["ShopData"].Where("MenuType", "Pass").Of("ProductID"));
    passes.Above("ItemCount ConditionNum").Only("Condition", "Attendance Level Stage DG0{1-8} StartTime");
    passes.Where("PremiumConditionType", "None").Size(0, 0);
    passes.Where("Condition", "StartTime").Dates("StartTime");
    Rows season = design["BlossomEvent"].Where("EventNum", "5");  // which begins such a page anew
    passes.Except("StartTime", "None").Only("StartTime", season.Of("StartDate"));
    passes.Except("StartTime", "None").Only("EndTime", season.Of("ExchangeEndData"));
    passes.Where("Condition", "Stage").Holds("ItemCount", "within the stages that can be won", [&](auto& page) {
        return page.Number("StartConditionNum") + page.Number("ItemCount") * page.Number("ConditionNum") <
               double(design["Stage"].size());
    });
    for (auto& menu : passes.By("MainType"))
        menu.Same("UI_Name").Unique("SubTitleName SubType").First().Only("UnLockConditionNum", "0");
    for (auto& title : passes.By("UI_Name")) title.Same("MainType");
}

void CheckShop(Design& design) {
    for (auto table : {"ShopData", "Hotdeal", "EventPost"})
        design[table]
            .Only("Components", design.Items())
            .Distinct("Components")
            .Paired("Components ComponentsCount")
            .Above("ComponentsCount");
    design["EventPost"].Are("EventPostID", "100001-100005");
    CheckProducts(design);
    CheckDeals(design);
    CheckExchange(design);
    CheckTracks(design);
}

}
