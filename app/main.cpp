#include "app/App.h"

int main(int count, char** arguments) { return App::Play(count, arguments); }
