#pragma once
#include "engine/motion/figure/figure.h"

ENUM(RendererType, Hair, RightWeapon, LeftWeapon, Helmet, Armor, Eyes, HorseWeapon, Foot);
ENUM(ModelChangeType, Normal, Hited, Death);

// A figure that is dressed from the design tables and the player's records, on the field or in a window, and shows
// that it is hit. What has no row leaves it as it was.
class Model : public Figure {
public:
    static constexpr Color shade = Color::Hex(0x9C7CE0);  // the tint of a double, or nobody could tell them apart
    static constexpr int sideOrder = 1;                   // of lords and officers; monsters lie above them

    void ChangeRenderer(RendererType rendererType, string_view path);  // a head and a weapon are one piece each

    void ChangeColor(Color color) { tint = color; }
    void SetNormalColor(Color color) { ChangeColor(_normalColor = color); }
    void ChangeHitColor() { ChangeColor(_hitedColor); }
    virtual void ChangeNormalColor() { ChangeColor(_normalColor); }
    virtual void ChangeHitedColor();  // for a moment, which each hit begins anew

protected:
    bool WearRank(int rankNum, int weaponNum);  // false without its row
    void WearWeapon(int weaponNum);
    void SetLookOnHorse(string_view look);
    virtual void SetHorseBody(string_view name) { Wear(Slot::Horse, name); }
    void Enabled() override { ChangeNormalColor(); }

    Routine CoBackToNormalColor();

    Color _hitedColor = Color::Hex(0xFF8070), _normalColor = White;
    float _hitSeconds = 0.1f;

private:
    Routine _restoring;
};
