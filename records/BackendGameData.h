#pragma once

// Makes every record of the player anew, empty, and lists it in GameDataList. The loading scene fills them.
void CreateGameData();
