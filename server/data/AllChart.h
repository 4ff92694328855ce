#pragma once
#include "server/data/Normal.h"

namespace BackendData::Chart {

// The list of the design tables on the service: for each name, the id of the file that is selected.
class AllChart : public Base::Normal {
public:
    Later<string> BackendLoad() override;
    const Map<string, string>& Dictionary() const { return _chartDictionary; }

private:
    Map<string, string> _chartDictionary;
};

}
namespace Chart {
inline Ref<BackendData::Chart::AllChart> ChartInfo;
}
