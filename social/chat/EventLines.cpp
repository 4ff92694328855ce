#include "social/chat/EventLines.h"

#include <charconv>

#include "core/defs/Display.h"
#include "core/util/KoreanParticles.h"
#include "core/util/StatText.h"
#include "records/partner/UserPartner.h"
#include "server/data/Item.h"
#include "social/chat/ChatItem.h"
#include "tables/equipment/Equipment.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/growth/Rank.h"
#include "tables/partners/Partner.h"

namespace EventLines {

using Define::Util::ChooseEulReul, Define::Util::ChooseEuroRo;
using Type = EnumChatType;

static const Map<Type, string_view> ChatTypeString = {
    {Type::GetItem, "#GET_ITEM#"},
    {Type::GetPartner, "#GET_PARTNER#"},
    {Type::GetChangePartner, "#GET_CHANGE#"},
    {Type::UserRankUp, "#GET_USER_RANKUP#"},
    {Type::UpgradePartner, "#GET_UPGRADE_PARTNER#"},
    {Type::GetSSSSEquipment, "#GET_SSSS#"},
    {Type::ChowalSSSSEquipment, "#GET_SSSS_CHOWAL#"},
};

bool HasNumbers(Type type) { return ChatTypeString.Contains(type) && type != Type::GetSSSSEquipment; }

string Write(Type type, int number, int subNumber) {
    if (!HasNumbers(type)) return {};
    string_view tag = ChatTypeString.Get(type);
    bool hasTwo = type == Type::UpgradePartner || type == Type::ChowalSSSSEquipment;
    return hasTwo ? Text("{0}{1}|{2}", tag, number, subNumber) : Text("{0}{1}", tag, number);
}

Type TypeOf(string_view text) {
    for (auto [type, tag] : ChatTypeString)
        if (text.starts_with(tag)) return type;
    return Type::Normal;
}

static string Colored(Color color, string_view text) {
    return Text("<color=#{0}>{1}</color>", Define::Util::RGBAtoHex(color), text);
}

static string Graded(Color color, string_view name, const string& grade) {
    return Colored(color, Text("{0}({1})", name, Define::GradeNameDict[grade]));
}

static string ItemDeed(int itemID, std::optional<int> awakening) {
    auto item = Chart::Item->GetItem(itemID);
    auto equipment = Chart::Equipment->GetItem(itemID);
    if (!item || !equipment || Define::GradeByInt[item->Grade] < Define::GradeByInt["SSSS"]) return {};
    string name = Graded(Define::GradeTypeColorDict[item->Grade == "Z" ? 9 : 8], item->ItemName, item->Grade);
    if (!awakening) return Text("{0}{1} 획득하였습니다.", name, ChooseEulReul(item->ItemName));
    auto steps = Chart::EquipmentChowal->GetItemOf(equipment->EquipmentType, itemID);
    if (!steps || *awakening < 1 || *awakening > steps->ChowalMaxLevel) return {};
    return Text("{0} {1}단계 각성에 성공하였습니다.", name, *awakening);
}

static string PartnerDeed(int partnerID, string_view how) {
    auto partner = Chart::Partner->GetItem(partnerID);
    if (!partner || !BackendData::GameData::IsLegendPartner(partnerID)) return {};
    string name = Graded(Define::GradeNameColorDict[partner->Grade], partner->PartnerName, partner->Grade);
    return Text("{0}{1}{2} 획득하였습니다.", how, name, ChooseEulReul(partner->PartnerName));
}

static string RankDeed(int rankID, string_view verb) {
    constexpr int firstAnnounced = 3;
    auto rank = Chart::Rank->GetItem(rankID);
    if (!rank || rankID < firstAnnounced) return {};
    return Text("{0}{1} {2}했습니다.", Colored(Define::GradeTypeColorDict[rankID], rank->RankName),
                ChooseEuroRo(rank->RankName), verb);
}

static string Deed(string_view text, string_view rankUpVerb) {
    Type type = TypeOf(text);
    int number = 0, subNumber = 0;
    const char* end = text.data() + text.size();
    const char* next = std::from_chars(text.data() + ChatTypeString.Get(type).size(), end, number).ptr;
    if (next != end) std::from_chars(next + 1, end, subNumber);
    if (text != Write(type, number, subNumber)) return {};
    switch (type) {
        case Type::GetItem: return ItemDeed(number, {});
        case Type::ChowalSSSSEquipment: return ItemDeed(number, subNumber);
        case Type::GetPartner: return PartnerDeed(number, "");
        case Type::GetChangePartner: return PartnerDeed(number, "교환을 통해 ");
        case Type::UserRankUp: return RankDeed(number, rankUpVerb);
        default: return {};
    }
}

string Sentence(string_view sender, string_view text, string_view rankUpVerb) {
    string deed = Deed(text, rankUpVerb);
    if (deed.empty()) return {};
    return Text("<#FFE400>[시스템]</color> <#FFE581>{0}</color>님이 {1}", ChatText::Literal(string(sender)), deed);
}

}
