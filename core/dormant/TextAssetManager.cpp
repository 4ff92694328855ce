#include "core/dormant/TextAssetManager.h"

#include "engine/draw/atlas.h"

COMPONENT(TextAssetManager);

const Gradient* TextAssetManager::GetTextAsset(string_view assetName) {
    const Gradient* gradient = Gradient::Find(assetName);
    if (!gradient) Atlas::LogMissing(assetName);
    return gradient;
}
