// For each X.layout writes X.layout.h: for every class in it a base with the named parts as fields and the code of the
// lines. Refuses includes and parts that reach up into a higher layer.
//     layout OUTPUT_FOLDER LAYER...        the lowest first
#include "engine/scene/layout.h"

#include <filesystem>
#include <fstream>
#include <iostream>
#include <set>
#include <stdexcept>

namespace fs = std::filesystem;

static vector<string> layers;
static std::map<string, string> classes;  // and their layers
static std::map<string, string> headers;  // by the name of the file

static string LayerOf(string_view file) { return string(file.substr(0, file.find('/'))); }

static void CheckReach(const string& to, const LayoutPlace& place) {
    auto rank = [](const string& layer) { return std::ranges::find(layers, layer) - layers.begin(); };
    string from = LayerOf(place.file);
    if (rank(to) > rank(from))
        throw std::runtime_error(place + from + " lies below " + to + ": raise an event instead");
}

static void CheckInclude(const string& line, const LayoutPlace& place) {
    string to = LayerOf(line.substr(10));
    bool isOfSystem = line[9] != '"' && std::ranges::find(layers, to) == layers.end();
    if (!isOfSystem) CheckReach(to, place);
}

static void ReadSource(const string& file) {
    std::ifstream source(file);
    string line;
    for (int number = 1; std::getline(source, line); ++number) {
        if (line.starts_with("#include ") && line.size() > 10) CheckInclude(line, {file, number});
        if (!line.starts_with("COMPONENT(")) continue;
        string name = line.substr(10, line.find(')') - 10);
        for (size_t colons; (colons = name.find("::")) != string::npos;) name.replace(colons, 2, ".");
        classes[name] = LayerOf(file);
    }
}

// The fields and the code that the class at the root of a layout gets.
struct Members {
    Map<string, const LayoutPart*> fields;
    struct Code {
        const Setting* setting;
        string type;  // of the part in whose line it stands
    };
    Map<string, Code> codes;

    void Collect(const LayoutPart& part, const LayoutPart* owner, const LayoutPart& root) {
        for (auto& setting : part.settings)
            if (setting.isCode && (setting.isInner ? &part : owner) == &root) {
                string type = &part == &root ? "" : part.type;
                codes[type + " " + setting.key + "=" + setting.value] = {&setting, type};
            }
        for (auto& below : part.parts) {
            const LayoutPart* itsOwner = below.isInner ? &part : owner;
            if (itsOwner == &root && !below.name.empty()) {
                if (!below.isList && fields.Find(below.name))
                    throw std::runtime_error(below.place + "there is another " + below.name);
                fields[below.name] = &below;
            }
            Collect(below, itsOwner, root);
        }
    }
};

// The header of one layout file.
class Header {
public:
    explicit Header(const Layouts& layouts) : _layouts(layouts) {}

    void Add(const LayoutLine& head) {
        string base = _layouts.ClassOf(head.kind, head.place);
        if (base.empty()) base = "Component";
        else Include(base, head.place);

        LayoutPart part = _layouts.Merge(head.name, true), basePart;
        Members members, inherited;
        members.Collect(part, nullptr, part);
        if (_layouts.All().contains(base)) {
            basePart = _layouts.Merge(base, true);
            inherited.Collect(basePart, nullptr, basePart);
        }

        string fields, binds, codes;
        for (auto& [name, field] : members.fields) {
            if (inherited.fields.Find(name)) continue;
            string type = "Ref<" + CppName(field->type) + ">";
            if (field->isCells) type = "Cells<" + CppName(field->type) + ">";
            if (field->isList) type = "vector<" + type + ">";
            fields += "    " + type + " " + name + ";\n";
            binds += "        bind(\"" + name + "\", " + name + ");\n";
            Declare(field->type, field->place);
        }
        for (auto& [text, code] : members.codes)
            if (!inherited.codes.Find(text)) codes += Code(code);

        _classes += "\nclass " + head.name + " : public " + CppName(base) + " {\npublic:\n" + fields;
        _classes +=
            "    template <class Self> static void ListCode(LayoutCodes& list) {\n        list.AddAllOf<Self, " +
            CppName(base) + ">();\n";
        _classes += codes + "    }\n\nprotected:\n    void Bind(Binder& bind) override {\n        " + CppName(base) +
                    "::Bind(bind);\n";
        _classes += binds + "    }\n};\n";
    }
    string Text() const {
        string text = "#pragma once\n#pragma clang system_header\n";
        for (auto& line : _includes) text += line;
        for (auto& line : _declarations) text += line;
        return text + "\nnamespace layout {\n" + _classes + "\n}\n";
    }

private:
    static string CppName(string type) {
        for (size_t dot; (dot = type.find('.')) != string::npos;) type.replace(dot, 1, "::");
        return type.empty() ? "::Object" : "::" + type;
    }
    static string Quoted(const string& text) {
        string quoted = "\"";
        for (char c : text) quoted += c == '"' || c == '\\' ? string{'\\', c} : string{c};
        return quoted + '"';
    }
    static string Code(const Members::Code& code) {
        auto& [key, value, place, isCode, isInner] = *code.setting;
        string it = code.type.empty() ? "Self" : CppName(code.type);
        string does = key[0] == '.' ? "it" + key + " = " + value
                                    : "it." + key + " += {&self, [&self, &it, index] { self." + value + "; }}";
        return "#line " + std::to_string(place.line) + " " + Quoted(place.file) + "\n        list.Add<Self, " + it +
               ">(" + Quoted(key + "=" + value) + ", [](auto& self, auto& it, int index) { " + does + "; });\n";
    }
    void Include(const string& type, const LayoutPlace& place) {
        if (classes[type] == "engine") return;
        CheckReach(classes[type], place);
        if (!headers.contains(type))
            throw std::runtime_error(place + "others are built on " + type + ": it needs the header " + type + ".h");
        _includes.insert("#include \"" + headers[type] + "\"\n");
    }
    void Declare(const string& type, const LayoutPlace& place) {
        if (type.empty()) return;
        CheckReach(classes[type], place);
        size_t dot = type.rfind('.');
        string declaration = "class " + type.substr(dot + 1) + ";";
        if (dot != string::npos)
            declaration = "namespace " + CppName(type.substr(0, dot)).substr(2) + " { " + declaration + " }";
        _declarations.insert(declaration + "\n");
    }

    const Layouts& _layouts;
    std::set<string> _includes, _declarations;
    string _classes;
};

static string Content(const fs::path& path) {
    std::ifstream file(path);
    return {std::istreambuf_iterator<char>(file), {}};
}

int main(int count, char** arguments) try {
    if (count < 3) throw std::runtime_error("layout OUTPUT_FOLDER LAYER...");
    fs::path output = arguments[1];
    layers.assign(arguments + 2, arguments + count);
    Layouts layouts([](const string& name) { return classes.contains(name); });
    for (auto& layer : layers)
        for (auto& entry : fs::recursive_directory_iterator(layer)) {
            string file = entry.path(), kind = entry.path().extension();
            if (kind == ".cpp" || kind == ".h") ReadSource(file);
            if (kind == ".h") headers[entry.path().stem()] = file;
            if (kind == ".layout") layouts.Read(file, Content(file));
        }

    for (auto& [name, head] : layouts.All())
        if (head.NeedsClass()) classes.emplace(name, LayerOf(head.place.file));

    std::map<string, Header> written;
    for (auto& [name, head] : layouts.All()) {
        Header& header = written.try_emplace(head.place.file, layouts).first->second;
        if (classes.contains(name)) header.Add(head);
    }
    for (auto& [file, header] : written) {
        fs::path path = output / (file + ".h");
        if (Content(path) == header.Text()) continue;  // what has not changed is not compiled again
        fs::create_directories(path.parent_path());
        std::ofstream(path) << header.Text();
    }
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
