#pragma once
#include "tables/shop/Reward.h"

// How far the player has come on the pages of the passes. A page without a row is never reached.
namespace BackendData::Chart::Reward {

int64_t GetProgress(const Item& page);
int GetReachedStep(const Item& page);  // the last one; 0 before the first
bool IsPremiumBought(const Item& page);
bool IsInPeriod(const Item& page);
bool IsGetPassOpen(MainType mainType, SubType subType);
bool IsGetPassItem(MainType mainType, SubType subType, int64_t passNum);  // that step is reached
bool IsGetAllPassItemBySubType(MainType mainType, SubType subType);       // the last one is

// A step is reached and unclaimed: on the free track, or on the premium track if that is bought.
bool IsGetPassItemBySubType(MainType mainType, SubType subType);
bool IsGetPassItemByMainType(MainType mainType);
bool IsGetPassAnyItem();

}
