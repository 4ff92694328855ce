/*
 * Picks outcomes by weight from shares that ought to add up to 100, and repairs them when they do
 * not. RNGManager repairs a copy at each pick and may answer with outcome 0. RandomData repairs
 * once, in its constructor, and draws from the result, so that Draw gives a real outcome.
 * RandomEnchantData uses RNGManager for its two outcomes. Walk makes the pick for both ways and
 * wants a list that is not empty, smallest share first.
 */
#include "draws/RandomData.h"

#include "core/defs/Define.h"

using RNG::RandomSetting, RNG::RNGManager;

constexpr float whole = 100;

static bool IsExcess(float total) { return total > whole + 0.00005f; }
static bool IsShort(float total) { return total < whole - 0.001f; }

static float TotalOf(const vector<RandomSetting>& settings) {
    // Summed as a double, so that many small shares do not lose their last digits.
    double total = 0;
    for (auto& setting : settings) total += setting.percentage;
    return float(total);
}

static void LogRepair(float total) {
    LogError(Text("[RNGManager] 확률이 (현재 확률: {0}) 100이 아닙니다. {1}", total,
                  total > whole ? "강제로 총 확률을 100으로 조정합니다." : "남은 확률을 추가합니다."));
}

static void RequireAny(const vector<RandomSetting>& settings) {
    if (settings.empty()) throw std::out_of_range("a draw has no outcomes");
}

static void SortByShare(vector<RandomSetting>& settings) {
    // The name settles ties, so equal shares come in the same order whatever the order of the
    // table.
    std::ranges::sort(settings, {}, [](auto& setting) { return std::pair(setting.percentage, setting.name); });
}

// A share below zero is never picked, and takes as much from those that follow it.
static RandomSetting Walk(const vector<RandomSetting>& sorted, float total) {
    // With shares of 10, 30 and 60, a roll of 35 passes the first, leaves 25 and stops at the
    // second. If rounding carries the roll past the end, the last and largest share takes it.
    float point = Random::Range(0.f, total);
    for (auto& setting : sorted) {
        if (point < setting.percentage) return setting;
        point -= setting.percentage;
    }
    return sorted.back();
}

RandomSetting RNGManager::GetRandom(const vector<RandomSetting>& randomSettings) {
    RequireAny(randomSettings);
    return randomSettings.size() == 1 ? GetRandomSingle(randomSettings[0]) : GetRandomMultiple(randomSettings);
}

RandomSetting RNGManager::GetRandomSingle(RandomSetting randomSetting) {
    bool isHit = Random::Range(0.f, whole) <= std::clamp(randomSetting.percentage, 0.f, whole);
    // A miss is the outcome 0 with the rest of the share.
    return isHit ? randomSetting : RandomSetting{whole - randomSetting.percentage, 0};
}

RandomSetting RNGManager::GetRandomMultiple(vector<RandomSetting> randomSettings) {
    float total = TotalOf(randomSettings);
    if (IsExcess(total) || IsShort(total)) LogRepair(total);
    if (IsShort(total)) randomSettings.push_back({whole - total, 0});
    if (IsExcess(total)) {
        int count = int(randomSettings.size());
        // Shares of 107 among three outcomes are 7 too many: each loses 2, and one picked at
        // random loses the last 1.
        float excess = total - whole, share = std::floor(excess / float(count));
        for (auto& setting : randomSettings) setting.percentage -= share;
        randomSettings[Random::Range(0, count)].percentage -= excess - share * float(count);
    }
    // Sorted after the repair, which changes shares and may add one.
    SortByShare(randomSettings);
    return Walk(randomSettings, whole);
}

// An excess is taken from all alike, and a share that is left goes to all in proportion.
static vector<RandomSetting> BroughtToAHundred(const vector<RandomSetting>& sorted) {
    float total = TotalOf(sorted), excess = IsExcess(total) ? (total - whole) / float(sorted.size()) : 0, owed = 0;
    if (IsExcess(total) || (IsShort(total) && sorted.size() > 1)) LogRepair(total);
    vector<RandomSetting> odds;
    for (auto [percentage, name] : sorted) {
        // Shares of 0.5, 40 and 62.5 are 3 too many, so 1 is due from each. The first falls to
        // -0.5 and is dropped, and the next pays its debt: 38.5 and 61.5 remain. Shares of 80 in
        // all are scaled up instead, 20 to 25.
        float share = percentage - excess + owed;
        owed = std::min(share, 0.f);
        if (share > 0) odds.push_back({share * whole / std::min(total, whole), name});
    }
    return odds;
}

RandomData::RandomData(vector<RandomSetting> settings) : containers(std::move(settings)) {
    SortByShare(containers);
    _odds = BroughtToAHundred(containers);
    if (_odds.empty()) throw std::out_of_range("no outcome of a draw has a chance");
}

std::optional<RandomSetting> RandomData::GetRandomContainer() const {
    // Looked up by name, so the caller gets the share as given, not as repaired.
    auto picked = std::ranges::find(containers, RNGManager::GetRandom(containers).name, &RandomSetting::name);
    return picked == containers.end() ? std::nullopt : std::optional(*picked);
}

int RandomData::Draw() const { return Walk(_odds, whole).name; }

vector<int> RandomData::Draw(int64_t count) const {
    vector<int> drawn;
    for (; count > 0; --count) drawn.push_back(Draw());
    return drawn;
}

EnhancementSetting RandomEnchantData::EnhancementSetting(int index) const {
    if (index < 0 || IsEnchantMaxLevel(index))
        throw std::out_of_range("there are no odds for an enhancement at this level");
    return read(index);
}

RandomSetting RandomEnchantData::GetRandomContainer(int index) const {
    auto odds = EnhancementSetting(index);
    RandomSetting upgrade{odds.upgrade, int(Define::EnhancementResult::Upgrade)};
    RandomSetting destroy{odds.destroy, int(Define::EnhancementResult::Destroy)};
    // Whatever is picked other than destroy comes back as the upgrade, with its share as the table
    // has it.
    return RNGManager::GetRandom({upgrade, destroy}).name == destroy.name ? destroy : upgrade;
}
