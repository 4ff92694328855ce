#pragma once

namespace RNG {
struct RandomSetting {
    float percentage;
    int name;  // the outcome; 0 is none
};
}

// Outcomes with their shares of 100: the one weighted pick of the game. An excess is taken from all of them alike.
class RandomData {
public:
    explicit RandomData(vector<RNG::RandomSetting> settings);  // throws when there is none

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

    int GetRandom() const;  // 0 for the share that the outcomes leave of 100

    // For what must have an outcome: a share that is left goes to all, in proportion.
    int Draw() const;
    vector<int> Draw(int64_t count) const;
    vector<RNG::RandomSetting> GetOdds() const;  // with which Draw gives each

private:
    void TakeExcess();
    void RequireOutcome() const;
    int OutcomeAt(float point) const;

    vector<RNG::RandomSetting> _settings;  // the rarest first, so that rounding does not swallow it
    float _total = 0;
};
