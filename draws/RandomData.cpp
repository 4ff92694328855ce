#include "draws/RandomData.h"

using RNG::RandomSetting;

constexpr float whole = 100, tolerance = 0.001f;

static float TotalOf(const vector<RandomSetting>& settings) {
    double total = 0;
    for (auto& setting : settings) total += setting.percentage;
    return float(total);
}

RandomData::RandomData(vector<RandomSetting> settings) : _settings(std::move(settings)), _total(TotalOf(_settings)) {
    if (_settings.empty()) throw std::out_of_range("a draw has no outcomes");
    bool isSingle = _settings.size() == 1;  // one chance by itself need not be certain
    if (!isSingle && std::abs(_total - whole) > tolerance)
        LogOnce(Text("[RNGManager] 확률이 (현재 확률: {0}) 100이 아닙니다. {1}", _total,
                     _total > whole ? "강제로 총 확률을 100으로 조정합니다." : "남은 확률을 추가합니다."));
    if (_total > whole + tolerance) TakeExcess();
    std::erase_if(_settings, [](auto& setting) { return setting.percentage <= 0; });
    std::ranges::sort(_settings, {}, [](auto& setting) { return std::pair(setting.percentage, setting.name); });
    _total = TotalOf(_settings);
}

void RandomData::TakeExcess() {
    int count = int(_settings.size());
    float excess = _total - whole, share = std::floor(excess / float(count));
    for (auto& setting : _settings) setting.percentage -= share;
    _settings[Random::Range(0, count)].percentage -= excess - share * float(count);
}

int RandomData::OutcomeAt(float point) const {
    for (auto& setting : _settings) {
        if (point < setting.percentage) return setting.name;
        point -= setting.percentage;
    }
    return _settings.back().name;
}

int RandomData::GetRandom() const {
    if (_total >= whole - tolerance) return Draw();
    float point = Random::Range(0.f, whole);
    return point < _total ? OutcomeAt(point) : 0;
}

void RandomData::RequireOutcome() const {
    if (_settings.empty()) throw std::out_of_range("no outcome of a draw has a chance");
}

int RandomData::Draw() const {
    RequireOutcome();
    return OutcomeAt(Random::Range(0.f, _total));
}

vector<int> RandomData::Draw(int64_t count) const {
    vector<int> drawn;
    for (; count > 0; --count) drawn.push_back(Draw());
    return drawn;
}

vector<RandomSetting> RandomData::GetOdds() const {
    RequireOutcome();
    vector<RandomSetting> odds = _settings;
    for (auto& setting : odds) setting.percentage *= whole / _total;
    return odds;
}
