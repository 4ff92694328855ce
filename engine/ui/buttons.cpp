/*
 * Draws buttons by their state and turns gestures into events; toggles and dropdowns build on
 * that. A click enters Button::Handle, which calls the virtual Clicked: a Toggle switches itself
 * there, a Dropdown builds its list of options. Toggles and their group find each other through
 * the object tree at each call, not through stored lists. The open dropdown is known by lastOpened
 * together with its _list, which Close empties.
 */
#include "engine/draw/painter.h"
#include "engine/scene/make.h"
#include "engine/ui/controls.h"
#include "engine/ui/screen.h"

COMPONENT(Button);
COMPONENT(Toggle);
COMPONENT(ToggleGroup);
COMPONENT(Dropdown);
COMPONENT(TouchArea);
COMPONENT(DragArea);

constexpr Color shaded{0.78f, 0.78f, 0.78f};

void Button::Bind(Binder& bind) {
    Label::Bind(bind);
    bind("pressable", isPressable);
    // Bound through a plain bool and written back by assignment, which raises the flag's changed
    // only when the value differs.
    bool off = isOff;
    bind("off", off);
    isOff = off;
    bind("on", isOn);
    bind("onColor", onColor);
    bind("held", held);
    bind("back", isBack);
}

// button-amber-pressed, or else what the whole family has: button-off.
static const Picture* VariantOf(const string& frame, string_view state) {
    static string name;
    if (frame.ends_with(state)) return nullptr;
    if (const Picture* own = Atlas::Find(name.assign(frame).append(state))) return own;
    // Cuts the frame at its last dash: tab-off with -on first tries tab-off-on, then tab-on. A
    // frame without a dash just repeats the first search.
    return Atlas::Find(name.assign(frame, 0, frame.rfind('-')).append(state));
}

void Button::DrawFrame(const Painter& plain) const {
    const string& frame = object.box.frame.name;
    Painter painter = plain;
    const Picture* picture = isOn ? VariantOf(frame, "-on") : nullptr;
    if (isOff || !isPressable) {
        if (!picture) picture = VariantOf(frame, "-off");
        // A button that is both on and off keeps its -on picture if there is one, and only the
        // grey tells that it is off.
        painter.isGrey |= isOn || !picture;
    } else if (_isHeld) {
        const Picture* pressed = VariantOf(frame, "-pressed");
        if (pressed) picture = pressed;
        else painter.tint = painter.tint * shaded;
    }
    painter.Draw(picture ? *picture : Atlas::Get(frame), Area(), object.box.tint);
    // Drawn with the plain painter, so the shading of a pressed button does not darken it.
    if (_isHeld && !held.name.empty() && Time::realNow > _pressedAt + 0.3) plain.Draw(Atlas::Get(held.name), Area());
}

void Button::StyleContents(Painter& painter) const {
    const string& frame = object.box.frame.name;
    if (isOff || !isPressable) {
        painter.tint = painter.tint * shaded;
    } else if (_isHeld) {
        bool hasLip = VariantOf(frame, "-pressed");
        painter.matrix.origin = painter.matrix * Vec2{0, hasLip ? 7.f : 3.f};
        if (!hasLip) painter.tint = painter.tint * shaded;
    }
}

void Button::Draw(const Painter& painter) const {
    bool isInked = isOn && onColor.a > 0;
    Letters().Draw(painter, Contents(), Alignment(), isInked ? onColor : color, !isInked);
}

void Button::Handle(Gesture gesture, const Pointer&) {
    if (gesture == Gesture::Down && isPressable) {
        _isHeld = true;
        _pressedAt = Time::realNow;
        // A release is owed from here on: Up checks only _isHeld, so it comes even if isPressable
        // is cleared meanwhile.
        press();
    } else if (gesture == Gesture::Up && std::exchange(_isHeld, false)) {
        release();
    } else if (gesture == Gesture::Click && isPressable) {
        // Runs before click, so listeners already see the new state of a toggle.
        Clicked();
        click();
    }
}

void Toggle::SetOn(bool on) {
    // Setting the same state again ends here. The others are switched off before this one raises
    // changed, and as they look up no group when going off, the group raises its own changed just
    // once, at the end.
    if (std::exchange(isOn, on) == on) return;
    Ref<ToggleGroup> group = on ? object.GetAbove<ToggleGroup>() : nullptr;
    if (group)
        for (Toggle* other : group->Toggles())
            if (other != this) other->SetOn(false);
    changed(on);
    if (group) group->changed(group->Chosen());
}
void Toggle::Clicked() { SetOn(!isOn || object.GetAbove<ToggleGroup>()); }

static void CollectToggles(const Object& object, vector<Toggle*>& toggles) {
    for (Object* part : object.Children()) {
        // A nested group keeps its toggles to itself, so they neither count in the numbers nor get
        // switched off from here.
        if (part->Get<ToggleGroup>()) continue;
        if (Toggle* toggle = part->Get<Toggle>()) toggles.push_back(toggle);
        CollectToggles(*part, toggles);
    }
}
vector<Toggle*> ToggleGroup::Toggles() const {
    vector<Toggle*> toggles;
    CollectToggles(object, toggles);
    return toggles;
}
int ToggleGroup::Chosen() const {
    auto toggles = Toggles();
    auto chosen = std::ranges::find_if(toggles, &Toggle::isOn);
    return chosen == toggles.end() ? -1 : int(chosen - toggles.begin());
}
// A number outside the list, -1 included, makes at() throw.
void ToggleGroup::Choose(int number) { Toggles().at(number)->SetOn(true); }

static Ref<Dropdown> lastOpened;

Dropdown* Dropdown::Opened() { return lastOpened && lastOpened->_list ? &*lastOpened : nullptr; }
void Dropdown::Bind(Binder& bind) {
    Button::Bind(bind);
    bind("options", options);
    bind("value", value);
}
string Dropdown::PlainText() const { return WithoutTags(size_t(value) < options.size() ? options[value] : text); }
Lettering& Dropdown::Letters() const {
    _lettering.Set(size_t(value) < options.size() ? options[value] : text, *this);
    return _lettering;
}
void Dropdown::SetValue(int to) {
    // With 3 options, 5 becomes 2; with none the value is 0.
    to = std::clamp(to, 0, std::max(int(options.size()) - 1, 0));
    if (std::exchange(value, to) != to) changed(to);
}

// The options look like the button itself, and open towards the middle of the screen.
void Dropdown::Clicked() {
    using Length = Box::Length;
    Rect own = Screen::RectOf(object);
    float unit = Screen::Unit();
    lastOpened = this;
    _list = &Object::Create("options");
    _list->Add<Canvas>().order = std::numeric_limits<int>::max();
    _list->Add<TouchArea>().click = {this, &Dropdown::Close};

    Object& column = Object::Create("column", _list);
    Box::Axis &across = column.box.axes[Box::Across], &down = column.box.axes[Box::Down];
    column.box.flow = Box::Flow::down;
    column.box.scroll = true;
    across.near = Length::Units(own.x / unit);
    across.size = Length::Units(own.width / unit);
    float above = own.y / unit, below = (Screen::size.y - own.Bottom()) / unit;
    down.max = std::max(above, below);
    if (below >= above) down.near = Length::Units(own.Bottom() / unit);
    else down.far = Length::Units(below + own.height / unit);

    for (int i = 0; i < int(options.size()); ++i) {
        Button& option = Object::Create("option", &column).Add<Button>();
        static_cast<TextStyle&>(option) = *this;
        option.text = options[i];
        option.color = color;
        option.onColor = onColor;
        option.isOn = i == value;
        option.object.box.frame = object.box.frame;
        option.object.box.axes[Box::Down].size = Length::Units(own.height / unit);
        option.click = {this, [this, i] {
            // Closing first means that listeners of changed find the dropdown shut. The option may
            // do this during its own click, because Destroy waits for the frame's end.
            Close();
            SetValue(i);
        }};
    }
}
void Dropdown::Close() {
    if (!_list) return;
    // Hides the list at once, as Destroy comes later. Emptying _list makes a second Close, such as
    // the one from Disabled, do nothing.
    _list->SetActive(false);
    std::exchange(_list, nullptr)->Destroy();
}

void TouchArea::Handle(Gesture gesture, const Pointer& pointer) {
    if (gesture == Gesture::Down) down(pointer);
    if (gesture == Gesture::Up) up(pointer);
    if (gesture == Gesture::Click) click(pointer);
}

void DragArea::Handle(Gesture gesture, const Pointer& pointer) {
    if (gesture == Gesture::BeginDrag) beginDrag(pointer);
    if (gesture == Gesture::Drag) drag(pointer);
    if (gesture == Gesture::EndDrag) endDrag(pointer);
}
