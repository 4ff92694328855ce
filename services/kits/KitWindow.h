#pragma once
#include "engine/ui/screen.h"

// A window of the platform's, not of the game: it lies over everything, and stays when the scene changes.
class KitWindow : public Component {
public:
    template <class T> static Ref<T> Open() {
        int order = Top() ? Top()->object.visuals.canvas->order + 1 : aboveTheGame;
        Ref<T> window = Make<T>(&KeptRoot());
        window->object.template Add<Canvas>().order = order;
        _all.push_back(window);
        Screen::Settle(true);
        return window;
    }
    static KitWindow* Top();
    static void CloseAll();

    virtual void Dismiss() { Close(); }  // the player has no more use for it
    void Close();

private:
    static constexpr int aboveTheGame = 10'000;
    static inline vector<Ref<KitWindow>> _all;
};
