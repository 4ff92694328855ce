/*
 * Prepares a design table's rows for reading, reports a bad one and looks up pictures by name.
 */
#include "server/data/Chart.h"

#include "engine/draw/atlas.h"

namespace BackendData::Base {

Json Chart::WithoutEmptyOptions(const Json& row, const vector<Column>& columns) {
    std::optional<Json> copy;
    for (auto& [column, isRequired] : columns) {
        if (isRequired || !row.Has(column) || !row[column].Text().empty()) continue;
        // Copied once, when the first column must go, so that the caller's row stays whole.
        if (!copy) copy = row.Copy();
        copy->Remove(column);
    }
    return copy.value_or(row);
}

// The index counts from 0, the message from 1: index 4 is reported as row 5.
void Chart::Refuse(size_t index, string_view fault) const {
    throw std::runtime_error(Text("{0}, row {1}: {2}", name, index + 1, fault));
}

std::optional<Sprite> Chart::AddOrGetImageDictionary(Map<string, Sprite>& imageDictionary, string_view imagePath,
                                                     string_view imageName) {
    if (const Sprite* known = imageDictionary.Find(imageName)) return *known;
    Sprite sprite{Text("{0}{1}", imagePath, imageName)};
    // Only a found picture is remembered; a missing one is searched and logged again at each call.
    if (Atlas::Find(sprite.name)) return imageDictionary[imageName] = sprite;
    Log(Text("이미지를 찾지 못했습니다. in {0}", imageName));
    return {};
}

}
