/*
 * Compiles New() for four tables, which Create() needs to build them.
 */
#include "server/data/ChartRegistry.h"
#include "server/data/ConstValue.h"
#include "server/data/ContentLock.h"
#include "server/data/Expression.h"
#include "server/data/Item.h"

CHART(ConstValue);
CHART(ContentLock);
CHART(Expression);
CHART(Item);
