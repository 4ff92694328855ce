#pragma once

// The game's community page, shown over everything else. The numbers of boards and articles are settings.
namespace Community {

void Start();  // product id, client id and client secret are settings
void OpenHomeBanner();
void OpenBoard(int number);
void OpenArticle(int number);
void OpenInquiry();  // the window in which the player writes to the operators
void Close();

inline Event<string> OnMenuCode;  // an article's button leads into the game

}
