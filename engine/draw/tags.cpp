/*
 * Splits text into words and tags in angle brackets, and makes letters that carry their own size,
 * colour, gradient or picture. ForEachPiece finds the brackets and TagOf decides whether they hold
 * a tag; WithoutTags keeps just the words, while ReadLetters applies the tags to a current look
 * that is copied into each new letter. Gradients are read from their file at the first lookup and
 * kept from then on.
 */
#include "engine/draw/tags.h"

#include <charconv>

#include "engine/base/log.h"
#include "engine/base/parse.h"
#include "engine/data/files.h"
#include "engine/data/json.h"
#include "engine/draw/atlas.h"

static Map<string, Gradient> ReadGradients() {
    Map<string, Gradient> gradients;
    // The name lives outside the try block so that the log can tell which gradient failed. Those
    // read before it are kept and those after it are lost; a file that yields no content counts as
    // an empty list.
    string file = Files::FindContent("gradients.json"), name;
    try {
        for (auto& [key, stops] : Json::Parse(Files::Read(file).value_or("{}")).Members()) {
            name = key;
            vector<Color> colors;
            Parse(stops.Text(), colors);
            if (colors.size() != 3) throw std::runtime_error("a gradient has three colours");
            gradients[name] = {colors[0], colors[1], colors[2]};
        }
    } catch (const std::exception& error) {
        LogError(Text("{0}: {1}: {2}", file, name, error.what()));
    }
    return gradients;
}

const Gradient* Gradient::Find(string_view name) {
    // Filled once and never changed, so the pointers handed out stay good.
    static const Map<string, Gradient> gradients = ReadGradients();
    return gradients.Find(name);
}

namespace {
struct Tag {
    // In the order of the names in TagOf, whose position is cast to this.
    enum Kind { Tint, Size, Shade, Inline } kind;
    bool isClosing = false;
    string_view value;
    Color color;
    float size = 0;
};

bool ReadColor(string_view text, Color& color) {
    static const Map<string_view, Color> named{
        {"red", Red}, {"green", Green}, {"yellow", Yellow}, {"white", White}, {"black", Black}};
    if (const Color* known = named.Find(text)) {
        color = *known;
        return true;
    }
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return false;
    // Digits are checked before parsing, so a wrong one makes this return false and leaves the
    // colour alone.
    if (text.find_first_not_of("0123456789abcdefABCDEF", 1) != text.npos) return false;
    Parse(text, color);
    return true;
}

std::optional<Tag> TagOf(string_view inside) {
    // Tint is the default because the short form, as in #ff0000, names no kind.
    Tag tag{Tag::Tint, inside.starts_with('/')};
    if (inside.starts_with('#')) return ReadColor(inside, tag.color) ? std::optional(tag) : std::nullopt;
    size_t equals = inside.find('=');
    // An opening tag needs an equals sign and a closing one must not have any: "size" and
    // "/size=3" are both refused.
    if (tag.isClosing != (equals == inside.npos)) return {};
    static constexpr string_view names[] = {"color", "size", "gradient", "sprite"};
    auto name = std::ranges::find(names, inside.substr(tag.isClosing, equals));
    if (name == std::end(names)) return {};
    tag.kind = Tag::Kind(name - names);
    if (tag.isClosing) return tag;
    tag.value = inside.substr(equals + 1);
    if (tag.kind == Tag::Tint && !ReadColor(tag.value, tag.color)) return {};
    if (tag.kind == Tag::Size) {
        constexpr float largest = 300;
        auto [end, error] = std::from_chars(tag.value.begin(), tag.value.end(), tag.size);
        // The whole value must be a number, so "12px" fails. An empty or unreadable one leaves the
        // size at 0, which the range refuses.
        if (end != tag.value.end() || !(tag.size > 0 && tag.size <= largest)) return {};
    }
    return tag;
}

void ForEachPiece(string_view text, auto words, auto tagged) {
    for (size_t open = 0; (open = text.find('<', open)) != text.npos;) {
        size_t close = text.find('>', open);
        if (close == text.npos) break;
        auto tag = TagOf(text.substr(open + 1, close - open - 1));
        // If this is no tag, the search goes on just behind its bracket, as a real one may follow:
        // "a<b<size=20>" first tries "b<size=20", then finds the size and gives "a<b" as words.
        ++open;
        if (!tag) continue;
        // The position goes back to 0 because the text is about to lose everything up to the
        // closing bracket. Words may be empty between neighbouring tags.
        words(text.substr(0, std::exchange(open, 0) - 1));
        tagged(*tag);
        text.remove_prefix(close + 1);
    }
    words(text);
}

const Gradient* GradientOf(string_view name) {
    const Gradient* gradient = name.empty() ? nullptr : Gradient::Find(name);
    if (!gradient && !name.empty()) ReportMissing(Text("there is no gradient {0}", name));
    return gradient;
}
}

string WithoutTags(string_view text) {
    string plain;
    ForEachPiece(text, [&](string_view words) { plain += words; }, [](const Tag&) {});
    return plain;
}

void ReadLetters(string_view text, const TextStyle& style, vector<Lettering::Letter>& letters) {
    Lettering::Letter look{.size = style.size, .gradient = GradientOf(style.gradient)};
    // Sizes have a stack apart from colours and gradients, so tags may cross: in
    // "<size=20>a<color=red>b</size>c</color>" the c is red in the style's size.
    vector<Lettering::Letter> paints, sizes;  // what closing tags come back to
    auto add = [&](string_view words) {
        for (char32_t character : Characters(words))
            if (character >= ' ' || character == '\n') letters.emplace_back(look).character = character;
    };
    letters.clear();
    if (!style.isRich) return add(text);
    ForEachPiece(text, add, [&](const Tag& tag) {
        auto& before = tag.kind == Tag::Size ? sizes : paints;
        if (tag.kind == Tag::Inline) {
            // A picture stands as a letter of its own with the current look, and leaves nothing
            // for a closing tag to undo.
            if (!tag.isClosing) letters.emplace_back(look).picture = &Atlas::Get(tag.value);
        } else if (!tag.isClosing) {
            before.push_back(look);
            if (tag.kind == Tag::Size) look.size = tag.size;
            else if (tag.kind == Tag::Tint) {
                look.color = tag.color;
                // A colour replaces the gradient, while a gradient leaves the colour as it is.
                look.gradient = nullptr;
            } else look.gradient = GradientOf(tag.value);
        } else if (!before.empty()) {
            // The whole look was saved, but only what this kind governs comes back; otherwise
            // closing a colour would also undo a size set within it.
            if (tag.kind == Tag::Size) look.size = before.back().size;
            else {
                look.color = before.back().color;
                look.gradient = before.back().gradient;
            }
            before.pop_back();
        }
    });
}
