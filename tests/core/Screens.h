#pragma once
#include <filesystem>

#include "tests/support/Running.h"

// A running engine that knows the shared windows and looks, and no layout of a higher layer.
class Screens : public Running {
protected:
    void AddLayouts(string_view layouts) const {
        std::filesystem::path core = Files::GameLayouts() + "/core";
        string all(layouts);
        for (auto& file : std::filesystem::recursive_directory_iterator(core))
            if (file.path().extension() == ".layout") all += "\n" + *Files::Read(file.path());
        Files::Write(folder + "/layouts/all.layout", all);
        LoadLayouts(folder + "/layouts");
    }
};
