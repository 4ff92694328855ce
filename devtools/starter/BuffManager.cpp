/*
 * Keeps one buff for each stat in an array indexed by the stat's enum value, and applies it on
 * demand. Init must come first, for StartBuff and GetBuffedStat throw on an empty array.
 */
#include "devtools/starter/BuffManager.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"

namespace InGameScene {

void BuffManager::Init() {
    // Old countdowns end first, or they would go on counting in the fresh entries.
    StopRoutines();
    _buffArray.assign(size_t(Buff::BuffStatType::Exp) + 1, {});
}

bool BuffManager::StartBuff(Buff::BuffStatType buffStatType, float stat, float time,
                            Buff::BuffAdditionType buffAdditionType) {
    Buff& buff = _buffArray.at(size_t(buffStatType));
    if (buff.Time > 0) {
        ::UI->AlertUI().OpenWarningUI("사용불가 안내", Text("아직 사용중입니다.\n남은시간 : {0}", buff.Time));
        return false;
    }
    buff.UpdateBuff(stat, time, buffAdditionType);
    CountDown(size_t(buffStatType));
    return true;
}

Routine BuffManager::CountDown(size_t index) {
    // The wait is in whole seconds: 2.5 goes to 1.5, 0.5 and -0.5, so that buff lasts 3 seconds,
    // and TurnOffBuff brings Time back to 0.
    for (; _buffArray[index].Time > 0; --_buffArray[index].Time) co_await Seconds(1);
    _buffArray[index].TurnOffBuff();
}

double BuffManager::GetBuffedStat(Buff::BuffStatType buffStatType, double plain) const try {
    const Buff& buff = _buffArray.at(size_t(buffStatType));
    if (!buff.IsBuffing) return plain;
    // With Stat 2 and plain 50, Multi gives 100 and Plus gives 52.
    return buff.BuffAddition == Buff::BuffAdditionType::Multi ? buff.Stat * plain : buff.Stat + plain;
} catch (const std::exception& error) {
    throw std::runtime_error(Text("GetBuffedStat {0} {1} 에러\n{2}", ToText(buffStatType), plain, error.what()));
}

}
