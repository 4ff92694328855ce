#pragma once

// Chart::Training->GetItem(id) asks a table, and Chart::Training::Item is its row: inside BackendData as well.
namespace BackendData::Chart {}
namespace Chart {
using namespace BackendData::Chart;
}
namespace BackendData::Chart {
namespace Chart = ::Chart;
}
namespace BackendData::GameData {
namespace Chart = ::Chart;
}

namespace BackendData::Base {

// What lives on the service.
class Normal : public Owner {
public:
    string name;  // of its table on the service

    virtual Later<string> BackendLoad() { co_return ""; }  // answers with its fault, or with an empty text
};

}
