#pragma once
#include <map>

// Pictures by name. A missing one is logged once.
class SpriteManager : public Singleton<SpriteManager> {
public:
    const vector<Sprite>& GetSprites(string_view spritePath);  // the frames of a sheet

    // Nothing in the game calls these yet.
    Sprite GetSprite(string_view spritePath);  // one without a name, which shows nothing, if missing

private:
    std::map<string, vector<Sprite>, std::less<>> loadedSpriteLists;
};
