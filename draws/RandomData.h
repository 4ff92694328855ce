#pragma once

namespace RNG {

struct RandomSetting {
    float percentage;
    int name;  // the outcome; 0 is none
};

// The one weighted pick of the game, over shares of 100. An excess is taken from all of them alike, and a share that is
// left goes to the outcome 0. Each repair is logged.
struct RNGManager {
    static RandomSetting GetRandom(const vector<RandomSetting>& randomSettings);  // throws when there is none
    static RandomSetting GetRandomSingle(RandomSetting randomSetting);            // one chance need not be certain
    static RandomSetting GetRandomMultiple(vector<RandomSetting> randomSettings);
};

}

// The outcomes of one draw.
class RandomData {
public:
    explicit RandomData(vector<RNG::RandomSetting> settings);  // throws when none has a chance

    // Of the rows of a design table, or of those that `takes` accepts.
    template <class Row, class Cells>
    static RandomData Of(const vector<Row>& rows, int Cells::* name, float Cells::* percentage, auto takes) {
        vector<RNG::RandomSetting> settings;
        for (const Row& row : rows)
            if (takes(row)) settings.push_back({row.*percentage, row.*name});
        return RandomData(std::move(settings));
    }
    template <class Row, class Cells>
    static RandomData Of(const vector<Row>& rows, int Cells::* name, float Cells::* percentage) {
        return Of(rows, name, percentage, [](const Row&) { return true; });
    }

    // For what must have an outcome: a share that is left goes to all, in proportion.
    int Draw() const;
    vector<int> Draw(int64_t count) const;
    vector<RNG::RandomSetting> GetOdds() const { return _odds; }  // with which Draw gives each

    // Nothing in the game calls these yet.
    std::optional<RNG::RandomSetting> GetRandomContainer() const;  // none for the share that they leave of 100

private:
    vector<RNG::RandomSetting> containers, _odds;  // the rarest first, so that rounding does not swallow it
};

struct EnhancementSetting {
    float upgrade, destroy;  // percent; what they leave of 100 is a success
};

// The odds of an enhancement's steps, by their position from 0. They stay in their design table until they are read.
class RandomEnchantData {
public:
    size_t count = 0;
    std::function<::EnhancementSetting(int index)> read;

    bool IsEnchantMaxLevel(int index) const { return index >= int(count); }
    ::EnhancementSetting EnhancementSetting(int index) const;  // throws outside the table
    RNG::RandomSetting GetRandomContainer(int index) const;    // its name is a Define::EnhancementResult
};
