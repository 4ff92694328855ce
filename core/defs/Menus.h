#pragma once

// The menus and pages of the pass window.
ENUM(MainType, Special, Level, Stage, Spawn, DG, None);
ENUM(SubType, Page1, Page2, Page3, Page4, Page5, Page6, Page7, Page8, Page9, Page10, Page11, Page12, Page13, Page14,
     Page15, None);
