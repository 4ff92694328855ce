#pragma once
#include "battle/stats/DamageManager.layout.h"
#include "engine/world/numbers.h"

// The numbers and words that spring from the fighters.
class DamageManager : public Singleton<DamageManager, layout::DamageManager> {
public:
    // A text, or an amount in the short way of writing. That is only made when it is shown.
    struct Words {
        Words(double amount) : amount(amount) {}
        Words(const char* text) : text(text) {}
        Words(const string& text) : text(text) {}

        string_view text;
        std::optional<double> amount;
    };

    bool isDamageView = true;

    void SpawnNormalDamage(Vec2 place, Words words) { Spawn(*normalDamageNumber, place, words); }
    void SpawnNormalEnemyDamage(Vec2 place, Words words) { Spawn(*normalPlayerDamageNumber, place, words); }
    void SpawnCriticalDamage(Vec2 place, Words words) { Spawn(*criticalDamageNumber, place, words); }
    void SpawnSuperCriticalDamage(Vec2 place, Words words) { Spawn(*superCriticalDamageNumber, place, words); }
    void SpawnCountryDamage(Vec2 place, Words words) { Spawn(*countryDamageNumber, place, words); }
    void SpawnCommandDamage(Vec2 place, Words words) { Spawn(*commandDamageNumber, place, words); }
    void SpawnSet01Damage(Vec2 place, Words words) { Spawn(*setDamageText, place, words); }
    void SpawnPagiSkillText(Vec2 place, Words words) { Spawn(*pagiSkillText, place, words); }
    void SpawnDoubleDamageText(Vec2 place, Words words) { Spawn(*doubleDamageText, place, words); }
    void SpawnBuffStatText(Vec2 place, Words words) { Spawn(*buffDamageNumber, place, words); }
    void SpawnRecoverDamage(Vec2 place, Words words) { Spawn(*recorverText, place, words); }
    void OffAllDamageText();

    // Nothing in the game calls these yet.
    void SpawnNormalPlayerDamage(Vec2 place, Words words) { Spawn(*normalPlayerDamageNumber, place, words); }

private:
    void Spawn(FloatingNumbers& numbers, Vec2 place, Words words) const;
};
