#pragma once
#include "engine/draw/drawing.h"

// Rows of pictures of what the camera sees.
class Sheet {
public:
    Sheet(int rows, Vec2 cell, int across) : _all(int(cell.x) * across, int(cell.y) * rows, {}), _across(across) {
        Screen::size = cell;
    }
    // Every frame is drawn, as on a screen: hair and cloth move from one picture to the next.
    void Run(float seconds) {
        int frames = int(std::ceil(seconds * 60));
        for (int frame = 0; frame < frames; ++frame) {
            Game::Frame(seconds / float(frames));
            Screen::Draw(_drawing);
        }
    }
    void Take() {
        Screen::Draw(_drawing);
        Bitmap picture = _drawing.Rasterize();
        int left = _count % _across * picture.width, top = _count / _across * picture.height;
        for (int y = 0; y < picture.height; ++y) std::copy_n(&picture.At(0, y), picture.width, &_all.At(left, top + y));
        ++_count;
    }
    void Save(const string& file) const { _all.Save(file); }

private:
    Drawing _drawing;
    Bitmap _all;
    int _across, _count = 0;
};
