#pragma once

// Old rows hold "True", or an empty text, where a value was never set: such a column counts as absent.
inline Json WithoutPlaceholders(const Json& stored, std::initializer_list<string_view> columns) {
    Json row = stored.Copy();
    for (string_view column : columns)
        if (row.Has(column))
            if (string text = Lower(row[column].Text()); text.empty() || text == "true") row.Remove(column);
    return row;
}
