#include "records/Build.h"
#include "records/account/UserServerData.h"
#include "tables/equipment/Costume.h"

namespace BackendData::GameData {

// None for an empty socket's 0, and on a page that does not exist.
static CostumeOptionData* SocketHolding(Build::Sockets* page, int costumeID) {
    if (page && costumeID > 0)
        for (auto& socket : *page)
            if (socket.CostumeNum == costumeID) return &socket;
    return nullptr;
}

void UserServerData::SetNowCostumeSocketNum(int page) {
    MarkGrown();
    NowCostumeSlotNum = page;
}

bool UserServerData::EquipCostumeOption(int costumeID, int socket) {
    auto& page = CostumeOptionDict[NowCostumeSlotNum];
    if (auto* before = SocketHolding(&page, costumeID)) {
        if (before->SlotNum == socket) return false;
        before->CostumeNum = 0;
    }
    MarkGrown();
    if (auto known = FindRow(page, socket)) known->CostumeNum = costumeID;
    else page.push_back({socket, costumeID});
    return true;
}

bool UserServerData::ReleaseCostumeOption(int costumeID) {
    auto* socket = SocketHolding(CostumeOptionDict.Find(NowCostumeSlotNum), costumeID);
    if (!socket) return false;
    MarkGrown();
    socket->CostumeNum = 0;
    return true;
}

bool UserServerData::IsEquipCostumeOption(int costumeID) const {
    return Build::IsInSocket(CostumeOptionDict.Find(NowCostumeSlotNum), costumeID);
}

void UserServerData::SetCostumeOption(int costumeID, const ItemOptionData& option) {
    MarkGrown();
    SetOptionLine(CostumeOptions, costumeID, option);
}

vector<ItemOptionData*> UserServerData::GetCostumeOptions(int costumeID) {
    return OptionLinesOf(CostumeOptions, costumeID);
}

int UserServerData::GetNowEmptyOptionCount(int costumeID) const {
    int open = 0;
    if (auto costume = GetCostumeData(costumeID))
        for (int level : Chart::Costume->GetUnlockAbilLevels(costumeID)) open += level <= costume->CostumeLevel;
    return open - int(std::ranges::count(CostumeOptions, costumeID, &ItemOptionData::ItemNum));
}

float UserServerData::GetCostumeOptionStat(Define::StatType type) const {
    return Build::CostumeOptionStat(CostumeOptionDict.Find(NowCostumeSlotNum), CostumeOptions, type);
}

}
