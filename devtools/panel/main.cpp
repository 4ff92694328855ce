// The game with its test panel. What players get holds none of this layer's code.
#include "app/App.h"
#include "devtools/panel/DevTools.h"

int main(int count, char** arguments) {
    return App::Play(count, arguments, [] {
        DevTools::Install();
        DevTools::WatchLayouts();
    });
}
