#pragma once
#include <array>
#include <span>

#include "core/defs/Skills.h"
#include "core/defs/Stats.h"

class Buff;

// Where a share of a stat can come from.
enum class Source {
    Base,  // what every lord starts with
    LevelUp,
    Training,
    RankStat,
    Office,
    Emperor,
    Horse,
    HorseRank,
    Dice,
    Spirit,
    Book,
    BookRank,
    Equipped,
    Owned,
    Option,
    Rune,  // a factor: 1 without runes
    Set,
    Costume,
    CostumeOption,
    Dragon,
    Deployed,
    Possession,
    PartnerRank,
    Dogam,
    Friendship,
    Troop,
    Brothers,
    Bond,
    SkillCollection,
    Offering,
    Guild,
    AdsBuff,
    Buffs  // of the fight: no growth
};

// A source, asked for the stat that is being summed, or for another.
struct Term {
    Source source;
    Define::StatType type;
    Term(Source source, Define::StatType type = Define::StatType::None) : source(source), type(type) {}
};
using Terms = std::initializer_list<Term>;

struct SpiritSkill {
    float value, percent;
};

// All that a lord has grown, as the fight asks for it. Each share is looked up once, until Forget().
class Growth {
public:
    virtual ~Growth() = default;

    double Value(Source source, Define::StatType type);
    virtual void Forget() { ++_turn; }

    // Adds them up from left to right, in that precision.
    template <class Number = float>
    Number Sum(Define::StatType type, std::type_identity_t<Number> from, Terms terms, const Buff* buffs = nullptr) {
        for (Term term : terms) from += Number(ValueOf(term, type, buffs));
        return from;
    }

    virtual int Rank() const = 0;
    virtual bool OwnsDarkSet() const = 0;
    virtual std::optional<SpiritSkill> EquippedSpirit(Define::PagiSkillType type) const = 0;
    virtual int SkillLevel(int skillID) const = 0;  // 0: not owned
    virtual std::span<const int> ActiveSkills() const = 0;
    virtual std::span<const int> PassiveSkills() const = 0;
    virtual int DeployedCount() const = 0;

private:
    virtual double LookUp(Source source, Define::StatType type) const = 0;
    double ValueOf(Term term, Define::StatType type, const Buff* buffs);

    struct Known {
        double value = 0;
        unsigned turn = 0;
    };
    std::array<std::array<Known, size_t(Define::StatType::None)>, size_t(Source::Buffs)> _known;
    unsigned _turn = 1;
};
