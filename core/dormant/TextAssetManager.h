#pragma once

// The colour gradients of texts, by name.
class TextAssetManager : public Singleton<TextAssetManager> {
public:
    const Gradient* GetTextAsset(string_view assetName);
};
