#include "devtools/starter/BuffManager.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"

namespace Starter {

bool BuffManager::StartBuff(BuffStatType type, float factor, float seconds) {
    if (double left = _buffArray[type].end - Time::now; left > 0) {
        UI->AlertUI().OpenWarningUI("사용불가 안내", Text("아직 사용중입니다.\n남은시간 : {0}", std::ceil(left)));
        return false;
    }
    _buffArray[type] = {factor, Time::now + seconds};
    return true;
}

double BuffManager::GetBuffedStat(BuffStatType type, double plain) const {
    return Time::now < _buffArray[type].end ? plain * _buffArray[type].factor : plain;
}

}
