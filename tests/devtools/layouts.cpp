#include "tests/app/Started.h"

// Hidden, so that a part is judged by its layout, not by what it expects around it.
TEST_F(Playing, EveryLayoutCanBeMade) {
    LoadLayouts(Files::DevLayouts());
    Object& backstage = Object::Create("backstage");
    backstage.SetActive(false);
    for (auto& name : LayoutNames()) {
        string error = ErrorOf([&] { Make(name, &backstage); });
        if (Contains(error, "is only there to be built on")) continue;
        EXPECT_EQ(error, "") << name;
    }
}
