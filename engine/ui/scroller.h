#pragma once
#include "engine/scene/make.h"
#include "engine/ui/widgets.h"

// A list of any length that has only the cells in view. All are as long as the first; a grid needs its columns.
//     list scroller                     scroller->Show(_items, rows.size(), [this](UI_RankItem& item, int index) {
//       UI_RankItem _items[]                item.SetUI(rows[index]); });
class Scroller : public Widget {
public:
    // Starts at the top. fill is kept, and called whenever other cells come into view.
    template <class T> void Show(Cells<T>& cells, size_t count, auto fill) {
        _fill = {this, [&cells, fill](int first, int shown) {
            cells.FillSome(shown, [&](T& cell, int index) { fill(cell, first + index); });
        }};
        _first = 0;
        _jump.reset();
        object.box.scrolled = 0;
        Refresh(count);
    }
    void Refresh(size_t count);  // fills the cells anew, and stays where it is
    void Refresh() { Refresh(_count); }
    void JumpTo(int index);
    int Count() const { return _count; }
    bool Arranged() override;

private:
    void FillCells(int first, int shown);
    Action<int, int> _fill;
    int _count = 0, _first = 0, _shown = 0;
    std::optional<int> _jump;
};
