#pragma once
#include "engine/base/event.h"

class Binder;
struct Clip;

// The states that something can be in, in the order in which a name is looked for.
struct Controller {
    struct Choice {
        string trait;               // that it must have; "any" fits all
        vector<const Clip*> clips;  // taken in turns
    };
    struct State {
        string name, lowerName;
        string group;              // whose speed it goes by
        bool isScattered = false;  // everybody begins it elsewhere
        vector<Choice> choices;    // the first that fits counts
    };
    vector<State> states;

    static Controller Parse(const string& file, string_view text);  // throws, naming file and line
    State& Add(string_view name);                                   // throws when an earlier one would hide it
    const State* Find(string_view name) const;                      // the first whose name contains it, in any case
};

// Plays the states of a controller and tells the events of their clips: what Figure and Animator have in common.
// It runs with the frames, whether or not anybody looks.
class Playback {
public:
    float speed = 1;
    bool isRealTime = false;                  // also while the game stands still
    Event<string_view, string_view> OnEvent;  // name and text

    // A loop that is playing runs on, any other clip begins anew. At its end comes "idle", except after "death".
    // A state that is not there is reported, and changes nothing.
    void Play(string_view state);
    bool Has(string_view state) const { return _controller->Find(state); }
    void SetSpeed(string_view group, float speed) { _speeds[group] = speed; }  // "AttackSpeed"
    void On(string_view event, Action<string_view> handler);  // its one handler; reported when no clip raises it

    string_view State() const { return _state ? _state->name : string_view(); }
    bool IsFinished() const;

protected:
    explicit Playback(const Controller& controller) : _controller(&controller) {}
    virtual ~Playback() = default;
    void Bind(Binder& bind);
    float Delta() const;  // of this frame
    float Rate() const;
    void Advance(float seconds);  // of the clip
    void Stop();
    void PlayClip(const Clip& clip);

    virtual string Name() const = 0;  // for reports
    virtual bool HasTrait(string_view) const { return false; }
    virtual void Began() = 0;
    virtual void Passed(double from, double to) = 0;  // before the events in between are told

    const Controller* _controller;
    const Clip* _clip = nullptr;
    double _time = 0;       // in the clip; a loop counts on
    unsigned _variety = 0;  // makes it choose and begin otherwise than its neighbours

private:
    void Report(const string& what) const;
    const Controller::Choice* ChoiceOf(const Controller::State& state) const;

    const Controller::State* _state = nullptr;
    const Controller::Choice* _choice = nullptr;
    unsigned _plays = 0;
    Map<const Controller::Choice*, unsigned> _turns;
    Map<string, float> _speeds;
    Map<string, Action<string_view>> _handlers;
};
