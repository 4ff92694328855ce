#pragma once

namespace InGameScene {

// The shots that fall from the sky, and the use of items.
class ItemManager {
public:
    vector<Sprite> _randomBulletSpriteList;

    void Init(string_view bulletLayout) { _bulletLayout = bulletLayout; }
    bool AttackEnemy(float atk);  // a failure is reported to the service
    bool Use(int itemId);         // no item has an effect yet

private:
    string _bulletLayout;
};

}
