#include "devtools/content/Design.h"

namespace Content {

// What the service holds beside the tables, and must agree with them and with the windows.
void CheckWorld(Design& design) {
    design["leaderboards"].Unique("uuid title").Where("table", "UserData").Has("title", "Stage DG02 DG02_WEEK");
    design["rules"]
        .Only("guildCapacity", design.Constants("CONST_MAX_GUILD_MEMBER").Of("Value"))
        .Above("channelCapacity")
        .Within("resetHourInKorea", 0, 23);
    design["seasons"].Only("event", design["BlossomEvent"].Of("EventNum"));
    design["welcomeMail"].Above("days");

    Rows gifts = design["gifts"];
    gifts.Only("item", design.Items()).Above("count");

    // The window of DG02's prizes prints these counts itself, beside enchant stones.
    gifts.Where("from", "DG02 DG02_WEEK").Only("item", "5005");
    gifts.Where("from", "DG02").Are("count", "{50,40,30,20,15,10,5}000");
    gifts.Where("from", "DG02_WEEK").Are("count", "{300,200,150,100,80,60,30}000");
}

}
