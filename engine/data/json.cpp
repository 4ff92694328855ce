#include "engine/data/json.h"

#include <charconv>
#include <nlohmann/json.hpp>
#include <stdexcept>

using Node = nlohmann::ordered_json;

static Node& Of(void* node) { return *static_cast<Node*>(node); }
static std::shared_ptr<void> New(Node node) { return std::make_shared<Node>(std::move(node)); }

template <class Real> static Real Finite(Real value) {
    constexpr Real largest = std::numeric_limits<Real>::max();
    return std::isnan(value) ? 0 : std::clamp(value, -largest, largest);
}

static double Widened(float value) {
    char digits[32];
    double wide = value;
    std::from_chars(digits, std::to_chars(digits, std::end(digits), value).ptr, wide);
    return wide;
}

Json::Json() : Json(New(nullptr)) {}
Json::Json(bool value) : Json(New(value)) {}
Json::Json(int value) : Json(New(value)) {}
Json::Json(int64_t value) : Json(New(value)) {}
Json::Json(uint64_t value) : Json(New(value)) {}
Json::Json(float value) : Json(Widened(Finite(value))) {}
Json::Json(double value) : Json(New(Finite(value))) {}
Json::Json(const string& value) : Json(New(value)) {}
Json Json::Parse(string_view text) { return Json(New(Node::parse(text))); }
Json Json::List() { return Json(New(Node::array())); }
Json Json::Record(size_t members) {
    Node::object_t record;
    record.reserve(members);
    return Json(New(std::move(record)));
}
Json Json::Record(std::initializer_list<std::pair<string_view, Json>> members) {
    Node::object_t record;
    record.reserve(members.size());
    for (auto& [name, value] : members) record.emplace_back(name, Of(value._node));
    return Json(New(std::move(record)));
}
Json Json::Table(const vector<string>& columns, vector<string> cells) {
    Node::array_t rows;
    for (auto cell = cells.begin(); cell != cells.end();) {
        Node::object_t row;
        row.reserve(columns.size());
        for (auto& column : columns) row.emplace_back(column, std::move(*cell++));
        rows.emplace_back(std::move(row));
    }
    return Json(New(std::move(rows)));
}

string Json::Text() const {
    Node& node = Of(_node);
    if (node.is_number_unsigned()) return std::to_string(node.get<uint64_t>());
    if (node.is_number_integer()) return std::to_string(node.get<int64_t>());
    return node.is_string() ? node.get<string>() : Dump();
}
string Json::Dump() const { return Of(_node).dump(-1, ' ', false, Node::error_handler_t::replace); }
bool Json::IsList() const { return Of(_node).is_array(); }
bool Json::IsNull() const { return Of(_node).is_null(); }
bool Json::IsBool() const { return Of(_node).is_boolean(); }
bool Json::IsNumber() const { return Of(_node).is_number(); }
bool Json::IsText() const { return Of(_node).is_string(); }
bool Json::IsRecord() const { return Of(_node).is_object(); }
size_t Json::size() const { return Of(_node).size(); }
Json Json::operator[](size_t index) const { return {*this, &Of(_node).at(index)}; }
bool Json::Has(string_view name) const { return Of(_node).is_object() && Of(_node).contains(name); }
Json Json::operator[](string_view name) const {
    if (!Has(name)) throw std::out_of_range("there is no " + string(name));
    return {*this, &Of(_node)[string(name)]};
}
vector<std::pair<string, Json>> Json::Members() const {
    vector<std::pair<string, Json>> members;
    if (Of(_node).is_object())
        for (auto& [name, node] : Of(_node).items()) members.emplace_back(name, Json(*this, &node));
    return members;
}
vector<Json> Json::Items() const {
    vector<Json> items;
    if (IsList())
        for (Node& node : Of(_node)) items.push_back({*this, &node});
    return items;
}
Json Json::Copy() const { return Json(New(Of(_node))); }
Json& Json::Remove(string_view name) {
    if (IsRecord()) Of(_node).erase(string(name));
    return *this;
}

// What nobody else holds need not be copied.
static Node Take(const std::shared_ptr<void>& root, void* node) {
    if (root.use_count() == 1) return std::move(Of(node));
    return Of(node);
}

Json& Json::Add(Json value) {
    Of(_node).push_back(Take(value._root, value._node));
    return *this;
}
Json& Json::Set(string_view name, Json value) {
    Of(_node)[string(name)] = Take(value._root, value._node);
    return *this;
}
Json& Json::Append(string_view name, Json value) {
    Of(_node).get_ref<Node::object_t&>().emplace_back(name, Take(value._root, value._node));
    return *this;
}
