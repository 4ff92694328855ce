#include "engine/draw/atlas.h"

#include <deque>
#include <filesystem>
#include <unordered_map>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "engine/data/row.h"
#include "engine/draw/texture.h"

namespace {
struct NameHash : std::hash<string_view> {
    using is_transparent = void;
};

class Pictures {
public:
    std::unordered_map<string, Picture, NameHash, std::equal_to<>> byName;
    std::unordered_map<string, vector<Sprite>, NameHash, std::equal_to<>> sheets;  // empty until one is asked for
    Picture placeholder;

    Pictures() {
        constexpr int side = 16;
        Bitmap bitmap(2 * side, side, {255, 255, 255, 255});
        for (int y = 0; y < side; ++y)
            for (int x = 0; x < side; ++x) {
                bool isEdge = std::min({x, y, side - 1 - x, side - 1 - y}) < 3;
                bitmap.At(x, y) = isEdge ? Pixel{230, 80, 230, 255} : Pixel{90, 40, 100, 140};
            }
        Texture* own = &_textures.emplace_back(std::move(bitmap));
        placeholder = {own, {1, 1, 14, 14}, {96, 96}, {0, 0, 96, 96}, {48, 48}, {}, true};
        // One point of the texture, which need not be looked up for every pixel.
        byName["white"] = {own, {24, 8, 0, 0}, {100, 100}, {0, 0, 100, 100}, {50, 50}, {}, true};

        for (const string& file : Files::ListContent("atlas")) {
            try {
                if (file.ends_with(".json")) Add(file);
            } catch (const std::exception& error) {
                LogError(error.what());
            }
        }
    }

    void Add(const string& file) {
        sheets.clear();
        string name;
        try {
            Json index = Json::Parse(Files::Read(file).value_or(""));
            vector<Texture*> pages;
            for (const Json& page : index["pages"].Items()) {
                if (!Files::IsInside(page.Text())) throw std::runtime_error(page.Text() + " lies outside");
                string path = std::filesystem::path(file).replace_filename(page.Text());
                pages.push_back(&_textures.emplace_back(path));
            }
            auto sprites = index["sprites"].Members();
            for (auto& [key, sprite] : sprites) {
                name = key;
                if (sprite.Has("same")) _otherNames[name] = sprite["same"].Text();
                else byName[name] = PictureOf(sprite, pages);
            }
        } catch (const std::exception& error) {
            throw std::runtime_error(Text("{0}: {1}: {2}", file, name.empty() ? "index" : name, error.what()));
        }
        for (auto& [other, same] : _otherNames)  // what they stand for may come with a later index
            if (auto found = byName.find(same); found != byName.end()) byName[other] = Picture(found->second);
    }

    void FindSheets() {
        for (auto& [name, picture] : byName)
            if (size_t slash = name.rfind('/'); slash != string::npos) sheets[name.substr(0, slash)].push_back({name});
        for (auto& [sheet, members] : sheets)
            std::ranges::sort(members, {}, [start = sheet.size() + 1](const Sprite& member) {
                bool isNumber = member.name.find_first_not_of("0123456789", start) == string::npos;
                return std::pair(isNumber ? member.name.size() : string::npos, string_view(member.name));
            });
    }

private:
    static vector<float> Numbers(const Json& sprite, string_view name, size_t count) {
        vector<float> numbers;
        Read(sprite[name], numbers);
        if (numbers.size() != count) throw std::runtime_error(Text("{0} needs {1} numbers", name, count));
        return numbers;
    }
    Picture PictureOf(const Json& sprite, const vector<Texture*>& pages) {
        int page = 0;
        Read(sprite["page"], page);
        if (size_t(page) >= pages.size()) throw std::runtime_error(Text("there is no page {0}", page));
        auto rect = Numbers(sprite, "rect", 4), size = Numbers(sprite, "size", 2), at = Numbers(sprite, "bounds", 4);
        if (std::min({size[0], size[1], at[2], at[3]}) <= 0) throw std::runtime_error("it has no size");
        auto pivot = sprite.Has("pivot") ? Numbers(sprite, "pivot", 2) : vector{size[0] / 2, size[1] / 2};
        Picture picture{pages[page],
                        {rect[0], rect[1], rect[2], rect[3]},
                        {size[0], size[1]},
                        {at[0], at[1], at[2], at[3]},
                        {pivot[0], pivot[1]}};
        picture.isSliced = sprite.Has("slice");
        if (picture.isSliced) std::ranges::copy(Numbers(sprite, "slice", 4), picture.slice);
        for (float shrink : {4.f, 2.f}) {
            constexpr float smallest = 12;
            Vec2 shrunk{std::floor(rect[2] / shrink), std::floor(rect[3] / shrink)};
            if (std::min(shrunk.x, shrunk.y) < smallest) continue;
            Picture& smaller = _smaller.emplace_back(picture);
            smaller.texture = &_textures.emplace_back(*picture.texture, picture.source, shrunk, false);
            smaller.source = {1, 1, shrunk.x, shrunk.y};
            picture.smaller = &smaller;
        }
        return picture;
    }

    std::deque<Texture> _textures;
    std::deque<Picture> _smaller;
    std::unordered_map<string, string> _otherNames;
};

Pictures& All() {
    static Pictures pictures;
    return pictures;
}
}

void Atlas::Add(const string& indexFile) { All().Add(indexFile); }

const Picture* Atlas::Find(string_view name) {
    auto found = All().byName.find(name);
    return found == All().byName.end() ? nullptr : &found->second;
}

void Atlas::LogMissing(string_view name) { ReportMissing(Text("Failed to load sprite from path: {0}", name)); }

const Picture& Atlas::Get(string_view name) {
    if (const Picture* picture = Find(name)) return *picture;
    LogMissing(name);
    return All().placeholder;
}

vector<Sprite> Atlas::Members(string_view sheet) {
    if (All().sheets.empty()) All().FindSheets();
    auto found = All().sheets.find(sheet);
    return found == All().sheets.end() ? vector<Sprite>() : found->second;
}
