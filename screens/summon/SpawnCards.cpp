#include "screens/summon/SpawnCards.h"

#include "core/defs/Display.h"
#include "core/ui/items/ItemCard.h"
#include "core/ui/items/UI_StarCountItem.h"
#include "core/ui/widgets/UIImageAnimation.h"
#include "tables/skills/PlayerSkill.h"

COMPONENT(UI_EquipSpawnItem);
COMPONENT(UI_SkillSpawnResultItem);
COMPONENT(UI_TreasureSpawnItem);
COMPONENT(SpawnCardGrid);

using namespace Define;

void UI_EquipSpawnItem::SetUI(int itemID, int count) {
    Catalog::Item item = catalog->FindItem(itemID).value();
    bool isPartner = item.ItemType == ItemType::Partner;
    Dress(item.Grade, isPartner ? item.Grade == "A" : item.Grade == "SS" || item.Grade == "SSS");
    Define::Util::SetRewardImageSize(_itemImage->object, item.ItemType, item.EquipmentType);
    _starCountItem->SetGradeStar(item.ItemStar);
    _animation->Stop();
    if (isPartner) _animation->SetSpriteImage(Text("{0}_IDLE", itemID));
    else _itemImage->sprite = {std::to_string(itemID)};

    // Equipment has no name here, so its count takes that place.
    string copies = count > 0 ? Text("x {0}", count) : "";
    bool isNamed = isPartner || count == 0;
    _itemNameText->text = isNamed ? item.ItemName : copies;
    itemCountText->text = isNamed ? copies : "";
}

void UI_EquipSpawnItem::SetWidth(float width) {
    SpawnCard::SetWidth(width);
    itemCountText->size = _itemNameText->size;
}

void UI_SkillSpawnResultItem::SetUI(int skillID, int skillCount, bool isNew) {
    const auto& row = *Chart::PlayerSkill->GetItem(skillID);
    Dress(row.SkillGrade, row.SkillGrade == "S");
    SetGradeImage(row.SkillGrade);
    _itemImage->sprite = row.ItemSprite;
    _itemNameText->text = skillCount > 1 ? Text("{0} x {1}", row.SkillName, skillCount) : row.SkillName;
    _itemGradeText->text = GradeNameDict[row.SkillGrade];
    _itemGradeText->color = GradeNameColorDict[row.SkillGrade];
    _newItemLabelObj->SetActive(isNew);
}

void UI_SkillSpawnResultItem::SetGradeImage(string_view grade) {
    static const Map<string_view, Color> tints = {{"C", SKILL_C_RANK_COLOR},
                                                  {"B", SKILL_B_RANK_COLOR},
                                                  {"A", SKILL_A_RANK_COLOR},
                                                  {"S", SKILL_S_RANK_COLOR},
                                                  {"SS", SKILL_SS_RANK_COLOR}};
    _groundImage->sprite = {"white"};
    _groundImage->color = tints.Get(grade, _groundImage->color);
}

void UI_TreasureSpawnItem::SetUI(const Sprite& itemSprite, string_view itemName) {
    ShowStill(itemSprite, itemName, "A");
}

SpawnCard& SpawnCardGrid::Add(SpawnMenu menu, const SpawnResult::Card& card) {
    if (menu == SpawnMenu::Skill) {
        auto& cell = skillSpawnLists.Add();
        cell.SetUI(card.itemID, card.count, card.isNew);
        return cell;
    }
    if (menu == SpawnMenu::None) {
        auto& cell = treasureSpawnLists.Add();
        cell.SetUI({"Shop_Gift"}, Text("보물 {0}", card.itemID));  // their numbers are no items
        return cell;
    }
    auto& cell = equipSpawnLists.Add();
    cell.SetUI(card.itemID, card.count);
    return cell;
}

vector<SpawnCard*> SpawnCardGrid::Show(SpawnMenu menu, const vector<SpawnResult::Card>& shown, Vec2 room) {
    constexpr float widest = 240, aspect = 0.714f;
    const float gap = object.box.axes[Box::Across].gap;
    int count = int(shown.size()), columns = 1;
    float width = 0;
    for (int rows = 1; rows <= count; ++rows) {
        int across = (count + rows - 1) / rows;
        float fitting =
            std::min({widest, (room.x + gap) / float(across) - gap, ((room.y + gap) / float(rows) - gap) * aspect});
        if (fitting <= width) continue;
        width = std::floor(fitting);
        columns = across;
    }
    object.box.axes[Box::Across].size = Box::Length::Units(float(columns) * (width + gap));

    equipSpawnLists.Clear();
    skillSpawnLists.Clear();
    treasureSpawnLists.Clear();
    vector<SpawnCard*> cells;
    for (auto& card : shown) cells.emplace_back(&Add(menu, card))->SetWidth(width);
    return cells;
}
