#pragma once

// Makes every record of the player anew, empty, and lists the saved ones in GameDataList.
// The loading scene fills them.
void CreateGameData();
