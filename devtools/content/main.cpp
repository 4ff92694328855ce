// check-content [FOLDER]: loads the design tables as the game does, and lists what would crash or stall it.
#include <cstdio>

#include "core/util/TimeText.h"
#include "devtools/content/Design.h"
#include "server/data/ChartRegistry.h"
#include "tables/events/BlossomEvent.h"

// No fault, but the game loses these events unless somebody gives them a new season.
static void RemindOfEndingEvents() {
    for (auto& event : Chart::BlossomEvent->List())
        if (event.EndDate != "None" && Util::ToDateTime(event.EndDate) < Clock::KoreaNow().AddDays(60))
            std::puts(
                Text("note: event {0} of BlossomEvent.csv is over after {1}", event.EventNum, event.EndDate).c_str());
}

int main(int count, char** arguments) {
    auto faults = Content::Design(count > 1 ? arguments[1] : Files::DataFolder() + "/content/tables").Check();
    for (auto& fault : faults) std::puts(fault.c_str());
    RemindOfEndingEvents();
    std::puts(Text("{0} tables, {1} faults", Chart::Fetched().size(), faults.size()).c_str());
    Chart::DestroyAll();
    return faults.empty() ? 0 : 1;
}
