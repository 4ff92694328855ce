#include "records/account/UserServerData.h"
#include "tables/draws/CostumeOption.h"
#include "tables/equipment/Costume.h"

namespace BackendData::GameData {

// None for an empty socket's 0, and on a page that does not exist.
template <class Page> static auto SocketHolding(Page* page, int costumeID) -> decltype(page->data()) {
    if (page && costumeID > 0)
        for (auto& socket : *page)
            if (socket.CostumeNum == costumeID) return &socket;
    return nullptr;
}

void UserServerData::SetNowCostumeSocketNum(int page) {
    MarkChanged();
    NowCostumeSlotNum = page;
}

bool UserServerData::EquipCostumeOption(int costumeID, int socket) {
    auto& page = CostumeOptionDict[NowCostumeSlotNum];
    if (auto* before = SocketHolding(&page, costumeID)) {
        if (before->SlotNum == socket) return false;
        before->CostumeNum = 0;
    }
    MarkChanged();
    if (auto known = FindRow(page, socket)) known->CostumeNum = costumeID;
    else page.push_back({socket, costumeID});
    return true;
}

bool UserServerData::ReleaseCostumeOption(int costumeID) {
    auto* socket = SocketHolding(CostumeOptionDict.Find(NowCostumeSlotNum), costumeID);
    if (!socket) return false;
    MarkChanged();
    socket->CostumeNum = 0;
    return true;
}

bool UserServerData::IsEquipCostumeOption(int costumeID) const {
    return SocketHolding(CostumeOptionDict.Find(NowCostumeSlotNum), costumeID);
}

void UserServerData::SetCostumeOption(int costumeID, const ItemOptionData& option) {
    MarkChanged();
    SetOptionLine(CostumeOptions, costumeID, option);
}

vector<ItemOptionData*> UserServerData::GetCostumeOptions(int costumeID) {
    return OptionLinesOf(CostumeOptions, costumeID);
}

float UserServerData::GetCostumeOptionStat(Define::StatType type) const {
    float sum = 0;
    for (auto& line : CostumeOptions) {
        if (!IsEquipCostumeOption(line.ItemNum)) continue;
        if (auto row = Chart::CostumeOption->GetDiceItem(line.OptionID); row && row->StatType == type)
            sum += line.OptionValue;
    }
    return sum;
}

}
