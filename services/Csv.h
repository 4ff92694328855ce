#pragma once

// Tables as spreadsheets write them: UTF-8, a header row, cells in double quotes where they need them.
// Both give a list of records in which every cell is a text, and throw, naming the line, at what is no table.
namespace Csv {
Json Parse(string_view text);
Json Read(const string& path);  // its errors also name the file
}
