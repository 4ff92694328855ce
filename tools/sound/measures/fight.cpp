#include "tools/sound/measures/fight.h"

Stereo PlayFight(const vector<Measured>& all) {
    constexpr double seconds = 40;
    Stereo fight = Named(all, "BGM").sound.Part(Samples(seconds), Samples(2 * seconds));
    Chance chance("fight");
    auto repeat = [&](const string& prefix, double every) {
        vector<const Stereo*> choices;
        for (const Measured& each : all)
            if (each.track->name.starts_with(prefix)) choices.push_back(&each.sound);
        if (choices.empty()) throw std::runtime_error("there is no sound " + prefix);
        for (double time = chance.Share() * every; time < seconds; time += every * (.5 + chance.Share()))
            fight.Add(*choices[size_t(chance.Share() * choices.size())], time);
    };
    repeat("SwordSound", .35);
    repeat("HitSound", .28);
    repeat("RangeSound", 1.2);
    repeat("Skill_", 2.2);
    repeat("ItemGetSound", 1.5);
    for (int step = 0; step < 40; step++)
        fight.Add(Named(all, "LevelUpSound_" + std::to_string(step < 8 ? step + 1 : 4 + step % 3)).sound,
                  30 + step * .1);
    return fight;
}
