/*
 * Runs clips by the states of a controller. Parse builds the states from text; Play finds one by
 * name, takes its first choice that fits and a clip from that. Advance moves the time on, hands
 * out the events that were passed, and goes back to idle when a clip is over. Each start or stop
 * raises _plays, by which Advance notices that a handler has changed the clip under it.
 */
#include "engine/motion/playback.h"

#include "engine/motion/clip.h"
#include "engine/motion/lines.h"
#include "engine/scene/game.h"
#include "engine/scene/make.h"

Controller Controller::Parse(const string& file, string_view text) {
    Controller controller;
    ReadLines(file, text, [&](const Line& line) {
        if (line.isIndented) {
            // At least one clip, because Play takes the turn modulo their number.
            line.Expect(1, SIZE_MAX, "CLIP...");
            if (controller.states.empty()) throw std::runtime_error("clips stand below their state");
            Choice& choice = controller.states.back().choices.emplace_back(string(line.head));
            for (string_view name : line.words) choice.clips.push_back(&Clip::Get(name));
            return;
        }
        State& state = controller.Add(line.head);
        for (string_view word : line.words) {
            if (word == "scattered") state.isScattered = true;
            else if (word.starts_with("speed=")) state.group = word.substr(word.find('=') + 1);
            else throw std::runtime_error(Text("what is {0}?", word));
        }
    });
    return controller;
}

// Find is content with a part of a name, so if "fastrun" stood first, a search for "run" would end
// there and a later "run" would be out of reach. Hence the shorter name must come first, and a
// name cannot come twice.
Controller::State& Controller::Add(string_view name) {
    if (const State* other = Find(name)) throw std::runtime_error(Text("{0} must stand before {1}", name, other->name));
    return states.emplace_back(string(name), Lower(name));
}

const Controller::State* Controller::Find(string_view name) const {
    string lower = Lower(name);
    for (const State& state : states)
        if (Contains(state.lowerName, lower)) return &state;
    return nullptr;
}

void Playback::Bind(Binder& bind) {
    bind("speed", speed);
    bind("realTime", isRealTime);
}

void Playback::Report(const string& what) const { ReportMissing(Text("{0} has no {1}", Name(), what)); }

// The order counts: what stands after a choice for "any" is not reached.
const Controller::Choice* Playback::ChoiceOf(const Controller::State& state) const {
    for (auto& choice : state.choices)
        if (choice.trait == "any" || HasTrait(choice.trait)) return &choice;
    return nullptr;
}

void Playback::Play(string_view name) {
    const Controller::State* state = _controller->Find(name);
    const Controller::Choice* choice = state ? ChoiceOf(*state) : nullptr;
    if (!choice) return Report(Text("clip {0}", name));
    // A loop that is already running goes on, so asking for it again does not set it back; a clip
    // that does not loop starts over.
    if (choice == _choice && _clip->loop) return;
    _state = state;
    _choice = choice;
    // Each choice counts its own turns, so three clips come as 0, 1, 2, 0. A scattered state also
    // adds _variety, which shifts where the count begins.
    unsigned turn = _turns[choice]++ + (state->isScattered ? _variety : 0);
    _clip = choice->clips[turn % choice->clips.size()];
    constexpr double golden = 0.618034;  // scatters evenly, and leaves the game's luck alone
    // Turn 1 begins at 0.618 of the clip's length, turn 2 at 0.236.
    _time = state->isScattered ? std::fmod(turn * golden, 1) * _clip->length : 0;
    ++_plays;
    Began();
}

void Playback::PlayClip(const Clip& clip) {
    // Clears state and choice too: the clip then runs at the plain speed, without a group's, and
    // is not followed by idle.
    Stop();
    _clip = &clip;
    _time = 0;
    Began();
}

void Playback::Stop() {
    _state = nullptr;
    _choice = nullptr;
    _clip = nullptr;
    ++_plays;
}

// An event that no clip of the controller raises is reported here, where a misspelt name would
// otherwise just stay silent. A second handler for the same event replaces the first.
void Playback::On(string_view event, Action<string_view> handler) {
    auto isIt = [&](const Clip::Cue& cue) { return cue.name == event; };
    auto raises = [&](auto& choice) { return Any(choice.clips, [&](auto* clip) { return Any(clip->events, isIt); }); };
    if (!Any(_controller->states, [&](auto& state) { return Any(state.choices, raises); }))
        return Report(Text("event {0}", event));
    _handlers[event] = std::move(handler);
}

bool Playback::IsFinished() const { return !_clip || (!_clip->loop && _time > _clip->length); }
float Playback::Delta() const { return isRealTime ? Time::realDelta : Time::delta; }
float Playback::Rate() const {
    return _state && !_state->group.empty() ? speed * _speeds.Get(_state->group, 1) : speed;
}

void Playback::Advance(float seconds) {
    // Written as a negation so that NaN is turned away as well.
    if (IsFinished() || !(seconds > 0)) return;
    double from = _time;
    // A clip of half a second advances by one second at most, which bounds the events of a single
    // call.
    _time += std::min(seconds, 2 * _clip->length);  // whatever the speed, a frame has an end
    unsigned plays = _plays;  // a handler may play something else: then the rest of this clip is void
    Passed(from, _time);
    if (plays != _plays) return;
    _clip->ForEachBetween(_clip->events, from, _time, [&](const Clip::Cue& event, double) {
        _handlers.Get(event.name)(event.text);
        OnEvent(event.name, event.text);
        return plays == _plays;
    });
    // A death keeps its last moment instead of going back to idle.
    if (plays != _plays || !IsFinished() || !_state || Contains(_state->lowerName, "death")) return;
    // An idle that does not loop must not start itself again, hence the comparison.
    if (auto* idle = _controller->Find("idle"); idle && idle != _state) Play("idle");
}
