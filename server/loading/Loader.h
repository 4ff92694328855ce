#pragma once
#include "server/data/Chart.h"
#include "server/data/GameData.h"

// Fetches tables from the service and fills them. Each load answers with its fault, or with an empty text.
class Loader : public Owner {
public:
    using GameData = BackendData::Base::GameData;

    Later<string> TransactionRead();  // all the player's rows at once; when that fails, each is read by itself later
    Later<string> BackendChartDataLoad(Ref<BackendData::Base::Chart> table);  // after ChartInfo
    Later<string> BackendGameDataLoad(Ref<GameData> table);                   // a new player's row is inserted

    static constexpr string_view chartFault = "서버 데이터를 불러오는 데 실패했습니다. 게임을 다시 시작해주세요. ";

private:
    Later<string> BackendInsert(Ref<GameData> table);

    Map<string, Json> _rows;  // by table, from the transaction
};
