#pragma once
#include <memory>

#include "engine/base/words.h"

// A value of a file or of the service: a text, a number, a list, or a record whose members keep their order.
// Only json.cpp knows the library behind it: that is heavy.
class Json {
public:
    Json();
    Json(bool value);
    Json(int value);
    Json(int64_t value);
    Json(uint64_t value);
    Json(float value);   // in its shortest form: 0.1, not 0.10000000149
    Json(double value);  // the format has no infinity: that becomes the largest number, and what is no number 0
    Json(string_view value) : Json(string(value)) {}
    Json(const string& value);
    Json(const char* value) : Json(string(value)) {}
    static Json Parse(string_view text);
    static Json List();
    static Json Record(size_t members = 0);  // with room for so many
    static Json Record(std::initializer_list<std::pair<string_view, Json>> members);
    static Json Table(const vector<string>& columns, vector<string> cells);  // a list of records; cells row by row

    string Text() const;  // of a cell, whatever it holds
    string Dump() const;  // what Parse reads: a text stands in quotes
    bool IsNull() const;
    bool IsBool() const;
    bool IsNumber() const;
    bool IsText() const;
    bool IsList() const;
    bool IsRecord() const;
    size_t size() const;
    Json operator[](size_t index) const;
    bool Has(string_view name) const;
    Json operator[](string_view name) const;  // throws, naming it, when there is none
    vector<std::pair<string, Json>> Members() const;
    vector<Json> Items() const;
    Json Copy() const;  // a plain copy shares its value with this one
    Json& Remove(string_view name);
    Json& Add(Json value);
    Json& Set(string_view name, Json value);
    Json& Append(string_view name, Json value);  // a member that it does not have yet, without a search

private:
    explicit Json(std::shared_ptr<void> root) : _root(std::move(root)), _node(_root.get()) {}
    Json(const Json& whole, void* node) : _root(whole._root), _node(node) {}
    std::shared_ptr<void> _root;  // all of it lives as long as any part is held
    void* _node;
};
