/*
 * Turns CSV text into a table of text cells. Parse drives a Reader, which consumes its view from
 * the front, one row per AddRow: first the names, then the data into one flat vector. A fault is
 * thrown with the line on which its row began, and Read puts the path before it.
 */
#include "services/Csv.h"

namespace {

class Reader {
public:
    explicit Reader(string_view text) : _rest(text) { Take("\xEF\xBB\xBF"); }

    // Adds the cells of the next line that is not empty; false at the end.
    bool AddRow(vector<string>& cells) {
        while (TakeLineEnd()) {}
        if (_rest.empty()) return false;
        _rowLine = _line;
        // A comma promises another cell, so "a," gives two, the second empty.
        do cells.push_back(Take("\"") ? QuotedCell() : PlainCell());
        while (Take(","));
        if (!_rest.empty() && !TakeLineEnd()) Fail("a cell goes on behind its closing quote");
        return true;
    }
    [[noreturn]] void Fail(string_view what) const { throw std::runtime_error(Text("line {0}: {1}", _rowLine, what)); }

private:
    bool Take(string_view start) {
        if (!_rest.starts_with(start)) return false;
        _rest.remove_prefix(start.size());
        return true;
    }
    // The pair goes first, so that it counts as one line end.
    bool TakeLineEnd() { return (Take("\r\n") || Take("\n") || Take("\r")) && ++_line; }

    string PlainCell() {
        auto end = std::ranges::find_if(_rest, [](char c) { return c == ',' || c == '\n' || c == '\r'; });
        string cell(_rest.begin(), end);
        _rest.remove_prefix(cell.size());
        return cell;
    }
    string QuotedCell() {
        // A doubled quote stands for one: from "a""b" the first turn takes a, the loop adds the
        // quote, and the second turn returns a"b.
        for (string cell;; cell += '"') {
            size_t quote = _rest.find('"');
            if (quote == _rest.npos) Fail("a quote is never closed");
            cell += _rest.substr(0, quote);
            _line += int(std::count(_rest.begin(), _rest.begin() + quote, '\n'));
            _rest.remove_prefix(quote + 1);
            if (!Take("\"")) return cell;
        }
    }

    string_view _rest;
    int _line = 1, _rowLine = 1;
};

}

Json Csv::Parse(string_view text) {
    Reader reader(text);
    vector<string> names, cells;
    if (!reader.AddRow(names)) reader.Fail("there is no header");
    for (auto& name : names)
        if (std::ranges::count(names, name) > 1) reader.Fail(Text("two columns are named '{0}'", name));
    // cells keeps all earlier rows, so before marks where this one starts: with 3 columns, 6 cells
    // before and 8 after, the row has 2 and fails.
    for (size_t before = 0; reader.AddRow(cells); before = cells.size())
        if (cells.size() - before != names.size())
            reader.Fail(Text("{0} cells under {1} columns", cells.size() - before, names.size()));
    return Json::Table(names, std::move(cells));
}

Json Csv::Read(const string& path) {
    auto text = Files::Read(path);
    if (!text) throw std::runtime_error(path + " cannot be read");
    try {
        return Parse(*text);
    } catch (const std::exception& error) {
        throw std::runtime_error(Text("{0}: {1}", path, error.what()));
    }
}
