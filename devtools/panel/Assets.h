#pragma once
#include "tables/stages/Enemy.h"

// What a developer writes by hand into content/test-assets.json.
ROW(EnemyScriptableData, Sprite Weapon; Sprite Helmet; Sprite Armor; Chart::Enemy::AttackType AttackType;);
ROW(ItemScriptableData, int itemNumber; string itemName; Sprite dropItemSprite;);
struct GoldScriptable : ItemScriptableData {};
inline void Read(const Json& from, GoldScriptable& to) { Read<ItemScriptableData>(from, to); }

template <class T> T LoadAsset(string_view name) {
    string file = Files::FindContent("test-assets.json");
    T asset{};
    ReadPart(Text("{0}: {1}", file, name), [&] { Read(Json::Parse(Files::Read(file).value_or("{}"))[name], asset); });
    return asset;
}
