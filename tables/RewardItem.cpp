/*
 * Turns a cell's JSON list into rewards, appended to the given vector.
 */
#include "tables/RewardItem.h"

#include "tables/Cell.h"

namespace BackendData::Chart {

void Read(const Json& cell, vector<RewardItemClass>& to) {
    string text = cell.Text();
    if (text.empty()) return;
    try {
        Json list = Json::Parse(text);
        if (!list.IsList()) throw std::invalid_argument("it is no list");
        // Entries read before a faulty one remain in the vector when this throws.
        for (const Json& each : list.Items()) {
            // An entry without a Type passes this check and goes on to the row reader.
            if (each.Has("Type") && !NamesMember<Define::RewardItemType>(each["Type"]))
                throw std::invalid_argument("Type: 지정되지 않은 RewardItemType 입니다.");
            ::Read(each, to.emplace_back());
        }
    } catch (const std::exception& error) {
        throw std::runtime_error(Text("'{0}': {1}", text, error.what()));
    }
}

}
