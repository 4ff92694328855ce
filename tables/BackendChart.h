#pragma once

void CreateCharts();  // anew, and empty: the loading scene fills them

// Fills the tables from the folder's NAME.csv files, without the service. Answers a fault for each table that failed.
vector<string> LoadCharts(const string& folder);
