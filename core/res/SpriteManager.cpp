#include "core/res/SpriteManager.h"

#include "core/res/ResourceManager.h"
#include "engine/draw/atlas.h"

COMPONENT(SpriteManager);

Sprite SpriteManager::GetSprite(string_view spritePath) {
    auto sprite = ResourceManager::Load<Sprite>(spritePath);
    if (!sprite) Atlas::LogMissing(spritePath);
    return sprite.value_or(Sprite());
}

const vector<Sprite>& SpriteManager::GetSprites(string_view spritePath) {
    auto known = loadedSpriteLists.find(spritePath);
    if (known == loadedSpriteLists.end())
        known = loadedSpriteLists.emplace(spritePath, Atlas::Members(spritePath)).first;
    if (known->second.empty()) Atlas::LogMissing(spritePath);
    return known->second;
}
