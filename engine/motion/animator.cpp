/*
 * Moves and switches parts of an object by the rows and swaps of its clips. AddState finds the
 * part behind each row and swap once and notes how it lies at rest. While a clip plays, Began and
 * Passed put the rows where the clip's clock says and set the swaps whose keys were reached. Both
 * look the clip up in _targets, so a clip has to go through AddState before it plays.
 */
#include "engine/motion/animator.h"

#include "engine/motion/clip.h"
#include "engine/motion/lines.h"
#include "engine/scene/make.h"
#include "engine/ui/widgets.h"
#include "engine/world/renderer.h"

COMPONENT(Animator);

void Animator::Bind(Binder& bind) {
    Playback::Bind(bind);
    bind("playing", playsWhenShown);
    vector<string> clips;
    bind("clips", clips);
    // Binding again adds no state twice: once there are states, clips= is read and left alone.
    if (!_own.states.empty()) return;
    for (string_view entry : clips) {
        size_t colon = entry.find(':');
        // Without a colon this is the whole entry, as npos + 1 is 0. "skills/fade" is then called
        // fade, while "out:skills/fade" is called out.
        string_view file = entry.substr(colon + 1);
        AddState(colon != entry.npos ? entry.substr(0, colon) : file.substr(file.rfind('/') + 1), Clip::Get(file));
    }
}

void Animator::AddState(string_view name, const Clip& clip) {
    Targets targets;
    for (auto& row : clip.rows) targets.ofRows.push_back(TargetOf(clip, row.name, row.line, false));
    for (auto& swap : clip.swaps) {
        bool isSwitch =
            targets.ofSwaps.emplace_back(TargetOf(clip, swap.name, swap.line, true)).property == Property::active;
        for (auto& key : swap.keys)
            if (isSwitch && key.text != "true" && key.text != "false")
                throw ErrorAt(clip.file, swap.line, Text("'{0}' is neither true nor false", key.text));
    }
    // The rows and swaps have been checked by now, so a bad one throws before the states or
    // targets change.
    Stop();
    _own.Add(name).choices.push_back({"any", {&clip}});
    // The key is the clip's address: the clip must outlive the animator and stay where it is, as
    // those from Clip::Get do.
    _targets[&clip] = std::move(targets);
}

Animator::Target Animator::TargetOf(const Clip& clip, string_view row, int line, bool isSwap) const try {
    string_view name = row.substr(0, row.find('.'));
    Object* part = name == "self" ? &object : object.FindBelow(name);
    if (!part) throw std::runtime_error(Text("{0} has no part {1}", object.name, name));
    // Rest is how the part lies at this moment. Show starts from it anew each time, so nothing
    // adds up from frame to frame.
    Target target{part, Property::place, nullptr, nullptr, part->position, part->scale, part->rotation};
    if (name != row) Parse(row.substr(name.size() + 1), target.property);
    if (isSwap != (target.property == Property::sprite || target.property == Property::active))
        throw std::runtime_error("sprite and active end in =, other rows do not");

    if (auto* widget = part->visuals.widget) target.color = &widget->color;
    if (auto* renderer = part->visuals.renderer) target.color = &renderer->color;
    if (auto* image = part->Get<Image>()) target.sprite = &image->sprite;
    // Where a part has both, the later line wins: the renderer's sprite over the image's.
    if (auto* renderer = part->Get<SpriteRenderer>()) target.sprite = &renderer->sprite;
    if ((target.property == Property::color && !target.color) ||
        (target.property == Property::sprite && !target.sprite))
        throw std::runtime_error(Text("{0} has no {1}", name, ToText(target.property)));
    return target;
} catch (const std::exception& error) {
    throw ErrorAt(clip.file, line, error.what());
}

void Animator::Enabled() {
    if (playsWhenShown && !_clip && !_own.states.empty()) Play(_own.states[0].name);
}

void Animator::Began() {
    const Clip& clip = *_clip;
    Show(clip);
    for (size_t i = 0; i < clip.swaps.size(); ++i)
        for (auto& key : clip.swaps[i].keys)
            if (key.time == 0) Set(_targets[&clip].ofSwaps[i], key.text);
}

// Every key is set, also one that a long frame has passed over: what is switched off and on begins anew.
void Animator::Passed(double from, double to) {
    const Clip& clip = *_clip;
    Show(clip);
    for (size_t i = 0; i < clip.swaps.size(); ++i)
        clip.ForEachBetween(clip.swaps[i].keys, from, to, [&](const Clip::Cue& key, double at) {
            // Began has set the keys at 0 already. In a clip of 2 seconds that loops from 0, such
            // a key comes again with at = 2 and is set.
            if (at > 0) Set(_targets[&clip].ofSwaps[i], key.text);
            return true;
        });
}

void Animator::Show(const Clip& clip) const {
    float time = clip.Clock(_time);
    const auto& targets = _targets.Find(&clip)->ofRows;
    for (size_t i = 0; i < targets.size(); ++i) {
        const Target& target = targets[i];
        if (!target.object) continue;
        Object& part = *target.object;
        Cell cell = clip.rows[i].track.At(time);
        if (target.property == Property::alpha) {
            // Alpha and color replace what was there, place builds on the rest: x 10 with a cell
            // of 5 gives 15, scale 2 with a width of 1.5 gives 3.
            part.alpha = cell.angle;
        } else if (target.property == Property::color) {
            *target.color = {cell.angle, cell.x, cell.y, cell.width};
        } else {
            part.position = target.position + Vec3(cell.Move());
            part.rotation = target.rotation + cell.angle;
            part.scale = {target.scale.x * cell.width, target.scale.y * cell.height, target.scale.z};
        }
    }
}

void Animator::Set(const Target& target, const string& text) {
    if (!target.object) return;
    if (target.property == Property::active) target.object->SetActive(text == "true");
    else target.sprite->name = text == "none" ? "" : text;
}
