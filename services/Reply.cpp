/*
 * Builds the typed form of a reply's body by walking it recursively: TypedValue wraps a value
 * under the name of its type and calls Each or TypedMembers for what lies inside.
 */
#include "services/Reply.h"

static Json TypedValue(const Json& value);

static Json TypedMembers(const Json& record) {
    Json typed = Json::Record();
    for (auto& [name, value] : record.Members()) typed.Set(name, TypedValue(value));
    return typed;
}

static Json Each(const Json& list, Json (*change)(const Json&)) {
    Json changed = Json::List();
    for (auto& item : list.Items()) changed.Add(change(item));
    return changed;
}

static Json TypedValue(const Json& value) {
    if (value.IsText()) return Json::Record({{"S", value}});
    if (value.IsNumber()) return Json::Record({{"N", value.Text()}});
    if (value.IsBool()) return Json::Record({{"BOOL", value}});
    if (value.IsList()) return Json::Record({{"L", Each(value, TypedValue)}});
    if (value.IsRecord()) return Json::Record({{"M", TypedMembers(value)}});
    // What is none of these, such as null, ends here.
    return Json::Record({{"NULL", true}});
}

Json Reply::Typed() const {
    Json typed = Json::Record();
    // Rows get TypedMembers directly, so a record in them has no "M" around it: {"level": 3}
    // becomes {"level": {"N": "3"}}.
    for (auto& [name, value] : body.Members())
        typed.Set(name, name == "rows" ? Each(value, TypedMembers) : TypedValue(value));
    return typed;
}

string Reply::ToString() const {
    string text = Text("status {0}", status);
    if (!errorCode.empty()) text += Text(" ({0})", errorCode);
    return message.empty() ? text : text + ": " + message;
}
