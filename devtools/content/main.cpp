// check-content [FOLDER]: loads the design tables as the game does, and lists what would crash or stall it.
#include <cstdio>

#include "devtools/content/Design.h"
#include "server/data/ChartRegistry.h"

int main(int count, char** arguments) {
    LoadLayouts(Files::GameLayouts());
    auto faults = Content::Design(count > 1 ? arguments[1] : Files::DataFolder() + "/content/tables").Check();
    for (auto& fault : faults) std::puts(fault.c_str());
    std::puts(Text("{0} tables, {1} faults", Chart::Fetched().size(), faults.size()).c_str());
    Chart::DestroyAll();
    return faults.empty() ? 0 : 1;
}
