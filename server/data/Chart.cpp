#include "server/data/Chart.h"

void BackendData::Base::Chart::Refuse(size_t index, string_view fault) const {
    throw std::runtime_error(Text("{0}, row {1}: {2}", name, index + 1, fault));
}
