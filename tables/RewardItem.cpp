#include "tables/RewardItem.h"

namespace BackendData::Chart {

void Read(const Json& cell, vector<RewardItemClass>& to) {
    string text = cell.Text();
    if (text.empty()) return;
    try {
        Json list = Json::Parse(text);
        if (!list.IsList()) throw std::invalid_argument("it is no list");
        for (const Json& each : list.Items()) ::Read(each, to.emplace_back());
    } catch (const std::exception& error) {
        throw std::runtime_error(Text("'{0}': {1}", text, error.what()));
    }
}

}
