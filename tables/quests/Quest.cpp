/*
 * Reads a quest row and, when one of three columns fails, throws the error anew with the quest's
 * id and a Korean explanation before the original text.
 */
#include "tables/quests/Quest.h"

namespace BackendData::Chart::Quest {

void Read(const Json& from, Item& to) {
    try {
        ::Read<Item>(from, to);
    } catch (const std::exception& error) {
        string_view fault = error.what();
        auto refuse = [&](string_view column, string_view text) {
            if (fault.starts_with(column)) throw std::runtime_error(Text("Q{0} - {1}\n{2}", to.QuestID, text, fault));
        };
        refuse("QuestType:", "지정되지 않은 QuestType 입니다.");
        refuse("QuestRepeatType:", "지정되지 않은 QuestRepeatTypeEnum 입니다.");
        refuse("RewardItem:", "RewardItem 파싱 도중 에러가 발생했습니다.");
        // Reached when no prefix matched, so a fault in another column goes on unchanged.
        throw;
    }
}

}
