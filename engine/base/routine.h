#pragma once
// A method that returns Routine can wait across frames:
//     Routine UI_Shop::Open() { co_await Seconds(0.5); Reply reply = co_await Backend->UpdateAllGameData(); ... }
// Calling it starts it. It ends early when its component is hidden or destroyed, and when what it waits for was
// ended early itself; what it holds is given back then, and its AtEnd runs.
#include <coroutine>
#include <memory>

#include "engine/base/event.h"

struct LaterState {
    bool isHere = false, isLost = false;
    Ref<RoutineFrame> maker;
    vector<Ref<RoutineFrame>> waiting;
    void Come();
    void Lose();
};

// A routine under way. Its owner keeps a list of them.
class RoutineFrame : public Owner {
public:
    ~RoutineFrame() override;
    void Resume();
    void Stop();  // at once, or at its next wait when it is running now
    RoutineFrame* next() const { return _next; }

    struct Start {
        bool await_ready() const { return false; }
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const {
            handle.promise()._handle = handle;
            handle.promise().Resume();
        }
        void await_resume() const {}
    };
    Start initial_suspend(CodePlace where = CodePlace::current()) {
        _where = where;
        return {};
    }
    std::suspend_always final_suspend() const noexcept { return {}; }
    void unhandled_exception() {
        _hasFailed = true;
        ReportError(_where);
    }

protected:
    RoutineFrame(Owner& owner, std::shared_ptr<LaterState> result);

private:
    void Finish();
    void Leave();
    Owner& _owner;
    RoutineFrame *_next, **_link;
    std::shared_ptr<LaterState> _result;
    std::coroutine_handle<> _handle;
    CodePlace _where;  // its first line
    bool _isRunning = false, _isStopped = false, _hasFailed = false;
};

// A value that comes later: the reply of a service, the end of a movement, the result of a routine.
struct Nothing {};
template <class T = Nothing> class Later {
    struct State : LaterState {
        T value{};
    };

public:
    Later() : _state(std::make_shared<State>()) {}
    void Set(T value = {}) const {  // whoever waits goes on at once; only the first counts
        auto state = _state;        // this may be gone when they have gone on
        if (state->isHere || state->isLost) return;
        state->value = std::move(value);
        state->Come();
    }
    void Lose() const { _state->Lose(); }  // it will never come: whoever waits ends
    bool IsRunning() const { return _state->maker; }
    void Stop() const {  // it alone: a routine that it waits for goes on
        if (_state->maker) _state->maker->Stop();
    }

    struct Wait {
        std::shared_ptr<State> state;
        bool await_ready() const { return state->isHere; }
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const {
            if (state->isLost) handle.promise().Stop();
            else state->waiting.push_back(&handle.promise());
        }
        T await_resume() const { return state->value; }
    };
    Wait operator co_await() const { return {_state}; }

private:
    template <class> friend struct LaterPromise;
    std::shared_ptr<State> _state;
};
using Routine = Later<>;

// What else a routine can wait for.
template <class Kind> struct Wait {
    bool await_ready() const { return false; }
    template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) {
        static_cast<Kind*>(this)->Sleep(handle.promise());
    }
    void await_resume() const {}
};
struct NextFrame : Wait<NextFrame> {
    void Sleep(RoutineFrame& routine) const;
};
struct NextFixedStep : Wait<NextFixedStep> {
    void Sleep(RoutineFrame& routine) const;
};
struct Seconds : Wait<Seconds> {  // of game time
    double time;
    explicit Seconds(double time) : time(time) {}
    void Sleep(RoutineFrame& routine) const;
};
struct RealSeconds : Wait<RealSeconds> {
    double time;
    explicit RealSeconds(double time) : time(time) {}
    void Sleep(RoutineFrame& routine) const;
};
void AskEachFrame(RoutineFrame& routine, bool (*is)(void*), void* condition);
template <class Is> struct Until : Wait<Until<Is>> {  // Until([this] { return isReady; })
    Is is;
    explicit Until(Is is) : is(std::move(is)) {}
    bool await_ready() { return is(); }
    void Sleep(RoutineFrame& routine) {
        AskEachFrame(routine, [](void* condition) { return bool((*static_cast<Is*>(condition))()); }, &is);
    }
};

// Runs when its scope is left, also when the routine is cut off there: AtEnd end = [&] { ... };
template <class Function> class AtEnd {
public:
    AtEnd(Function function, CodePlace where = CodePlace::current()) : _function(std::move(function)), _where(where) {}
    AtEnd(const AtEnd&) = delete;
    ~AtEnd() {
        try {
            _function();
        } catch (...) {
            ReportError(_where);
        }
    }

private:
    Function _function;
    CodePlace _where;
};

// What the compiler asks of routines.
template <class T> struct LaterPromise : RoutineFrame {
    explicit LaterPromise(Owner& owner, Later<T> later = {}) : RoutineFrame(owner, later._state), later(later) {}
    Later<T> get_return_object() const { return later; }
    void return_value(T value) { later._state->value = std::move(value); }
    Later<T> later;
};
template <> struct LaterPromise<Nothing> : RoutineFrame {
    explicit LaterPromise(Owner& owner, Routine later = {}) : RoutineFrame(owner, later._state), later(later) {}
    Routine get_return_object() const { return later; }
    void return_void() const {}
    Routine later;
};

template <class T> constexpr bool survivesAWait = !std::is_reference_v<T> && !std::is_pointer_v<T>;
template <> inline constexpr bool survivesAWait<string_view> = false;

template <class T, class Self, class... Values> struct std::coroutine_traits<Later<T>, Self, Values...> {
    using Worker = std::remove_reference_t<Self>;
    static_assert(std::conjunction_v<std::negation<std::is_const<Worker>>, std::is_base_of<Owner, Worker>>,
                  "a routine is a method of the component, manager or record that it works for");
    static_assert((survivesAWait<Values> && ...),
                  "a routine takes values and Refs: references, pointers and views may die while it waits");
    struct promise_type : LaterPromise<T> {
        using Worker = coroutine_traits::Worker;
        template <class... Any> explicit promise_type(Self& self, Any&&...) : LaterPromise<T>(self) {}
    };
};
