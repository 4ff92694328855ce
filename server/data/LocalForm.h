#pragma once

// In a table's local file, a record has each of its fields twice: all under their storage keys, then all under their
// names. These turn a record, or a list of records, from and into the form that a ROW reads and writes.
namespace LocalForm {
Json FromPlain(const Json& value);
Json ToPlain(const Json& value);  // of a field's two keys, the later one counts
}
