#pragma once
#include "services/embedded/LocalTransport.h"

namespace Embedded {

// What an embedded kit remembers: made at its first use, and ended with the services.
inline vector<std::unique_ptr<Owner>> kits;
template <class T> T& Kit() {
    static Ref<T> kit;
    if (!kit) kit = static_cast<T*>(kits.emplace_back(std::make_unique<T>()).get());
    return *kit;
}

inline Later<Reply> Step(string_view name, const Json& values = Json::Record()) {
    return LocalTransport::Current().Step(name, values);
}

}
