#pragma once
#include <functional>

#include "devtools/content/Values.h"
#include "tables/RewardItem.h"

namespace Content {

// A table as the designer sees it, and what has been found wrong in it.
struct Sheet {
    string file;
    vector<string> columns;
    vector<vector<string>> cells;
    vector<string> faults;
};

// One row. To ask for a column that the sheet lacks throws.
struct Line {
    const string& operator[](string_view column) const;
    double Number(string_view column) const;
    bool Is(string_view column) const;              // a True cell
    vector<string> List(string_view column) const;  // its entries; of a RewardItem cell, the item numbers
    vector<BackendData::Chart::RewardItemClass> Rewards() const;
    void Fault(string_view column, string_view what) const;

    Sheet* sheet;
    size_t index;
};

// Some rows of a sheet, and the rules that can be laid on them. A broken rule adds a fault to the sheet.
// `columns` is a pattern of Words: the rule holds for each of them, and for each entry of a list cell.
class Rows {
public:
    using Test = std::function<bool(const Line&)>;

    explicit Rows(Sheet& sheet);

    Rows Where(string_view column, const Values& values) const;
    Rows Except(string_view column, const Values& values) const;
    Rows Where(string_view which, const Test& test) const;
    Rows First() const;
    Rows Last() const;
    vector<Rows> By(string_view column) const;  // one group for each value

    Values Of(string_view columns) const;
    double Max(string_view column) const;
    double Sum(string_view column) const;
    const vector<string>& Columns() const { return _sheet->columns; }
    size_t size() const { return _lines.size(); }
    auto begin() const { return _lines.begin(); }
    auto end() const { return _lines.end(); }

    const Rows& Has(string_view columns, const Values& values) const;     // each of them is in some row and column
    const Rows& Only(string_view columns, const Values& values) const;    // and no others
    const Rows& Covers(string_view columns, const Values& values) const;  // both
    const Rows& Are(string_view column, const Values& values) const;      // both, and each once
    const Rows& Unique(string_view columns) const;
    const Rows& Same(string_view columns) const;
    const Rows& Counts(string_view column, int first) const;  // first, first + 1 ... in the order of the rows
    const Rows& Tiers(string_view column) const;              // 1, 1, 2, 2, 2, 3 ...
    const Rows& Rises(string_view columns) const;
    const Rows& NeverFalls(string_view columns) const;
    // The columns `values` hold how much a row gives of the `stats` beside them: of none less than the row before it.
    const Rows& NeverTakes(string_view stats, string_view values) const;
    const Rows& Within(string_view columns, double least, double most = INFINITY) const;
    const Rows& Above(string_view columns, double bound = 0) const;
    const Rows& Dates(string_view columns) const;
    const Rows& AddsUp(string_view column, double total = 100) const;
    const Rows& Size(size_t least, size_t most = SIZE_MAX) const;
    const Rows& Paired(string_view columns) const;    // lists of one length
    const Rows& Distinct(string_view columns) const;  // no entry twice in a cell
    const Rows& InOrder(string_view columns) const;   // in each row, a column is above the one named before it
    // A row's `column` is the `theirs` of the row of `other` that its `reference` names by `key`.
    const Rows& Agrees(string_view column, string_view reference, const Rows& other, string_view key,
                       string_view theirs) const;
    const Rows& Holds(string_view column, string_view wanted, const Test& test) const;  // "'value' is not <wanted>"
    void Fault(string_view column, string_view what) const;

private:
    const Rows& EachEntry(string_view columns, string_view wanted, const std::function<bool(const string&)>&) const;
    const Rows& EachStep(string_view columns, string_view wanted, bool (*test)(double before, double after)) const;

    Sheet* _sheet;
    vector<Line> _lines;
    string _which;  // how they were chosen
};

}
