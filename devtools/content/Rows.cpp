#include "devtools/content/Rows.h"

#include <map>

#include "core/util/TimeText.h"

namespace Content {

static double NumberOf(const string& text) {
    char* end = nullptr;
    double number = std::strtod(text.c_str(), &end);
    return *end ? NAN : number;
}

const string& Line::operator[](string_view column) const {
    auto place = std::find(sheet->columns.begin(), sheet->columns.end(), column);
    if (place == sheet->columns.end())
        throw std::runtime_error(Text("{0}: the column {1} is missing", sheet->file, column));
    return sheet->cells[index][place - sheet->columns.begin()];
}

double Line::Number(string_view column) const { return NumberOf((*this)[column]); }

bool Line::Is(string_view column) const {
    bool is = false;
    Parse((*this)[column], is);
    return is;
}

vector<BackendData::Chart::RewardItemClass> Line::Rewards() const {
    vector<BackendData::Chart::RewardItemClass> rewards;
    Read(Json((*this)["RewardItem"]), rewards);
    return rewards;
}

vector<string> Line::List(string_view column) const {
    vector<string> entries;
    if (column == "RewardItem") {
        for (auto& reward : Rewards()) entries.push_back(std::to_string(reward.Id));
    } else {
        Parse((*this)[column], entries);
    }
    return entries;
}

void Line::Fault(string_view column, string_view what) const {
    sheet->faults.push_back(Text("{0}, row {1} ({2} {3}), {4}: {5}", sheet->file, index + 1, sheet->columns[0],
                                 sheet->cells[index][0], column, what));
}

Rows::Rows(Sheet& sheet) : _sheet(&sheet) {
    for (size_t i = 0; i < sheet.cells.size(); ++i) _lines.push_back({&sheet, i});
}

void Rows::Fault(string_view column, string_view what) const {
    _sheet->faults.push_back(
        Text("{0}, {1}, {2}: {3}", _sheet->file, _which.empty() ? "all rows" : _which, column, what));
}

Rows Rows::Where(string_view which, const Test& test) const {
    Rows chosen = *this;
    std::erase_if(chosen._lines, std::not_fn(test));
    chosen._which += Text("{0} {1}", _which.empty() ? "rows with" : " and", which);
    return chosen;
}

Rows Rows::Where(string_view column, const Values& values) const {
    return Where(Text("{0} {1}", column, values.name), [&](auto& line) { return values.Has(line[column]); });
}

Rows Rows::Except(string_view column, const Values& values) const {
    return Where(Text("{0} not {1}", column, values.name), [&](auto& line) { return !values.Has(line[column]); });
}

Rows Rows::First() const {
    return Where("the first place", [&](auto& line) { return line.index == _lines.front().index; });
}

Rows Rows::Last() const {
    return Where("the last place", [&](auto& line) { return line.index == _lines.back().index; });
}

vector<Rows> Rows::By(string_view column) const {
    vector<Rows> groups;
    for (auto& word : Of(column).words) groups.push_back(Where(column, Values({word}, word)));
    return groups;
}

Values Rows::Of(string_view columns) const {
    vector<string> words;
    for (auto& column : Words(columns))
        for (auto& line : _lines)
            for (auto& entry : line.List(column)) words.push_back(entry);
    return {words, Text("the {0} of {1}{2}", columns, _sheet->file, _which.empty() ? "" : ", " + _which)};
}

double Rows::Max(string_view column) const {
    double most = 0;
    for (auto& line : _lines) most = std::max(most, line.Number(column));
    return most;
}

double Rows::Sum(string_view column) const {
    double sum = 0;
    for (auto& line : _lines) sum += line.Number(column);
    return sum;
}

const Rows& Rows::Holds(string_view column, string_view wanted, const Test& test) const {
    for (auto& line : _lines)
        if (!test(line)) line.Fault(column, Text("'{0}' is not {1}", line[column], wanted));
    return *this;
}

const Rows& Rows::EachEntry(string_view columns, string_view wanted,
                            const std::function<bool(const string&)>& test) const {
    for (auto& column : Words(columns))
        for (auto& line : _lines)
            for (auto& entry : line.List(column))
                if (!test(entry)) line.Fault(column, Text("'{0}' is not {1}", entry, wanted));
    return *this;
}

const Rows& Rows::EachStep(string_view columns, string_view wanted, bool (*test)(double, double)) const {
    for (auto& column : Words(columns))
        for (size_t i = 1; i < size(); ++i)
            if (auto &before = _lines[i - 1], &line = _lines[i]; !test(before.Number(column), line.Number(column)))
                line.Fault(column, Text("'{0}' is not {1} the {2} of row {3}", line[column], wanted, before[column],
                                        before.index + 1));
    return *this;
}

const Rows& Rows::Has(string_view columns, const Values& values) const {
    for (auto& word : (values - Of(columns)).words) Fault(columns, Text("'{0}' is missing", word));
    return *this;
}

const Rows& Rows::Only(string_view columns, const Values& values) const {
    return EachEntry(columns, "one of " + values.name, [&](auto& entry) { return values.Has(entry); });
}

const Rows& Rows::Covers(string_view columns, const Values& values) const {
    return Has(columns, values).Only(columns, values);
}

const Rows& Rows::Are(string_view column, const Values& values) const { return Covers(column, values).Unique(column); }

const Rows& Rows::Unique(string_view columns) const {
    for (auto& column : Words(columns)) {
        std::map<string_view, size_t> seen;
        for (auto& line : _lines)
            if (auto [first, isNew] = seen.emplace(line[column], line.index); !isNew)
                line.Fault(column, Text("'{0}' is in row {1} already", line[column], first->second + 1));
    }
    return *this;
}

const Rows& Rows::Same(string_view columns) const {
    for (auto& column : Words(columns))
        Holds(column, "the same as in the first row of its kind",
              [&](auto& line) { return line[column] == _lines[0][column]; });
    return *this;
}

const Rows& Rows::Counts(string_view column, int first) const {
    First().Size(1).Only(column, std::to_string(first));
    return EachStep(column, "one more than", [](double before, double after) { return after == before + 1; });
}

const Rows& Rows::Tiers(string_view column) const {
    First().Only(column, "1");
    return EachStep(column, "the same as, or one more than,",
                    [](double before, double after) { return after == before || after == before + 1; });
}

const Rows& Rows::Rises(string_view columns) const {
    return EachStep(columns, "above", [](double before, double after) { return after > before; });
}

const Rows& Rows::NeverFalls(string_view columns) const {
    return EachStep(columns, "at least", [](double before, double after) { return after >= before; });
}

const Rows& Rows::NeverTakes(string_view stats, string_view values) const {
    auto kinds = Words(stats), amounts = Words(values);
    auto given = [&](const Line& line, const string& stat) {
        double sum = 0;
        for (size_t i = 0; i < kinds.size(); ++i) sum += line[kinds[i]] == stat ? line.Number(amounts[i]) : 0;
        return sum;
    };
    for (size_t i = 1; i < size(); ++i)
        for (size_t slot = 0; slot < kinds.size(); ++slot) {
            auto &before = _lines[i - 1], &line = _lines[i];
            if (auto& stat = before[kinds[slot]]; given(line, stat) < given(before, stat))
                line.Fault(amounts[slot], Text("'{0}' leaves less {1} than row {2} gives", line[amounts[slot]], stat,
                                               before.index + 1));
        }
    return *this;
}

const Rows& Rows::Within(string_view columns, double least, double most) const {
    return EachEntry(columns, std::isinf(most) ? Text("at least {0}", least) : Text("within {0} to {1}", least, most),
                     [&](auto& entry) { return NumberOf(entry) >= least && NumberOf(entry) <= most; });
}

const Rows& Rows::Above(string_view columns, double bound) const {
    return EachEntry(columns, Text("above {0}", bound), [&](auto& entry) { return NumberOf(entry) > bound; });
}

const Rows& Rows::Dates(string_view columns) const {
    return EachEntry(columns, "a date", [](auto& entry) { return Util::ToDateTime(entry) != Util::ToDateTime(""); });
}

const Rows& Rows::AddsUp(string_view column, double total) const {
    if (double sum = Sum(column); !(std::abs(sum - total) <= 0.001))
        Fault(column, Text("adds up to {0:.7g}, not {1}", sum, total));
    return Above(column);
}

const Rows& Rows::Size(size_t least, size_t most) const {
    if (size() < least) Fault("count", Text("{0} rows, fewer than {1}", size(), least));
    if (size() > most) Fault("count", Text("{0} rows, more than {1}", size(), most));
    return *this;
}

const Rows& Rows::Paired(string_view columns) const {
    auto names = Words(columns);
    for (auto& column : names)
        Holds(column, "as long as " + names[0],
              [&](auto& line) { return line.List(column).size() == line.List(names[0]).size(); });
    return *this;
}

const Rows& Rows::Distinct(string_view columns) const {
    for (auto& column : Words(columns))
        Holds(column, "free of repeated entries",
              [&](auto& line) { return Values(line.List(column), "").words.size() == line.List(column).size(); });
    return *this;
}

const Rows& Rows::InOrder(string_view columns) const {
    auto names = Words(columns);
    for (size_t i = 1; i < names.size(); ++i)
        Holds(names[i], "above its " + names[i - 1],
              [&](auto& line) { return line.Number(names[i]) > line.Number(names[i - 1]); });
    return *this;
}

const Rows& Rows::Agrees(string_view column, string_view reference, const Rows& other, string_view key,
                         string_view theirs) const {
    std::map<string_view, string_view> wanted;
    for (auto& line : other) wanted.emplace(line[key], line[theirs]);
    for (auto& line : _lines)
        if (auto entry = wanted.find(line[reference]); entry != wanted.end() && entry->second != line[column])
            line.Fault(column, Text("'{0}' is not '{1}', its {2} in {3}", line[column], entry->second, theirs,
                                    other._sheet->file));
    return Only(reference, other.Of(key));
}

}
