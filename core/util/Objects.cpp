#include "core/util/Objects.h"

#include "engine/motion/particles.h"

Object* Util::FindChild(Object* go, string_view name, bool recursive, bool (*fits)(const Object&)) {
    if (!go || (recursive && !go->IsActive())) return nullptr;
    auto is = [&](const Object* it) { return (name.empty() || it->name == name) && fits(*it); };
    if (recursive && is(go)) return go;
    for (Object* child : go->Children())
        if (Object* found = recursive ? FindChild(child, name, true, fits) : is(child) ? child : nullptr) return found;
    return nullptr;
}

void Util::StartParticleObjectChild(Object& go) {
    for (Particles* particles : go.GetAllBelow<Particles>(false)) particles->Play();
}

void Util::StopParticleObjectChild(Object& go) {
    for (Particles* particles : go.GetAllBelow<Particles>(false)) particles->Stop();
}

string Extension::DeleteClone(string_view str) {
    string name = Replace(string(str), "(clone)", "");
    name.erase(name.find_last_not_of(' ') + 1);
    return name.erase(0, name.find_first_not_of(' '));
}
