#pragma once
#include <cstring>
#include <source_location>

#include "engine/base/ref.h"
#include "engine/base/words.h"

using CodePlace = std::source_location;
void ReportError(CodePlace where = CodePlace::current());  // tells Game::OnError about the exception in flight

// What makes two handlers the same: the method, or the line in which the lambda stands.
struct HandlerKey {
    const void* parts[2] = {};
    bool operator==(const HandlerKey&) const = default;
};

template <class... Values> struct Handler {
    int users = 1;
    HandlerKey key;
    CodePlace where;  // it was bound
    virtual ~Handler() = default;
    virtual void Call(Values... values) = 0;
};
template <class Function, class... Values> struct HandlerOf final : Handler<Values...> {
    Function function;
    explicit HandlerOf(Function function) : function(std::move(function)) {}
    void Call(Values... values) override {
        if constexpr (std::is_invocable_v<Function&, Values...>) function(values...);
        else function();
    }
};

// A callback with a weak reference to its owner: {this, &UI_Shop::Buy} or {this, [this] { Buy(3); }}.
// Nothing happens once he is gone. What fails in it is reported, and does not reach whoever calls it.
// It takes all values that it is given, or none.
template <class... Values> class Action {
public:
    Action() = default;
    Action(decltype(nullptr)) {}
    template <class Owner, class F>  // this, a Ref or a manager's instance
    Action(const Owner& owner, F function, CodePlace where = CodePlace::current())
        : _life(owner->life()), _birth(_life->birth) {
        if constexpr (std::is_member_function_pointer_v<F>) {
            Hold([owner = &*owner, function](Values... values) {
                if constexpr (std::is_invocable_v<F, decltype(owner), Values...>) (owner->*function)(values...);
                else (owner->*function)();
            });
            std::memcpy(_handler->key.parts, &function, sizeof function);  // the same for a method and its override
        } else {
            Hold(std::move(function));
            _handler->key.parts[0] = &line<F>;
        }
        _handler->where = where;
    }
    template <class F> requires std::is_invocable_v<F&, Values...> || std::is_invocable_v<F&> Action(F) {
        static_assert(sizeof(F) == 0, "say whose handler this is: {this, [this] { ... }}");
    }
    Action(const Action& other) : _handler(other._handler), _life(other._life), _birth(other._birth) {
        if (_handler) ++_handler->users;
    }
    Action(Action&& other) noexcept { Swap(other); }
    Action& operator=(Action other) noexcept {
        Swap(other);
        return *this;
    }
    ~Action() {
        if (_handler && --_handler->users == 0) delete _handler;
    }

    explicit operator bool() const { return _handler && _life->birth == _birth; }
    void operator()(Values... values) const {
        Action kept = *this;  // it may replace itself meanwhile
        if (!kept) return;
        try {
            kept._handler->Call(values...);
        } catch (...) {
            ReportError(kept._handler->where);
        }
    }
    bool IsOf(const Owner* owner) const { return _life == owner->life() && _birth == _life->birth; }
    bool operator==(const Action& other) const {
        return _life == other._life && _birth == other._birth && _handler && other._handler &&
               _handler->key == other._handler->key;
    }

private:
    template <class F> static inline char line = 0;
    template <class F> void Hold(F function) { _handler = new HandlerOf<F, Values...>(std::move(function)); }
    void Swap(Action& other) {
        std::swap(_handler, other._handler);
        std::swap(_life, other._life);
        std::swap(_birth, other._birth);
    }

    Handler<Values...>* _handler = nullptr;
    const Life* _life = nullptr;
    uint32_t _birth = 0;
};

// A signal: calling it calls all its handlers. The same handler is bound once, however often it is added;
// handlers may add and remove anybody, and end the event itself, while it is told.
template <class... Values> class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    ~Event() { Leave(_list); }

    void operator=(Action<Values...> handler) {  // this one alone
        Clear();
        *this += std::move(handler);
    }
    void operator+=(Action<Values...> handler) {
        if (!handler) return;
        if (!_list) _list = new List;
        for (auto& known : _list->handlers)
            if (known == handler) return void(known = std::move(handler));
        if (_list->users == 1) std::erase_if(_list->handlers, [](auto& known) { return !known; });
        _list->handlers.push_back(std::move(handler));
    }
    void operator-=(const Owner* owner) {
        Remove([=](auto& handler) { return handler.IsOf(owner); });
    }
    void Clear() {
        Remove([](auto&) { return true; });
    }
    void operator()(Values... values) const {
        List* list = _list;
        if (!list) return;
        ++list->users;
        for (size_t i = 0, count = list->handlers.size(); i < count; ++i) Action(list->handlers[i])(values...);
        Leave(list);
    }

private:
    struct List {
        int users = 1;  // the event, and each telling under way
        vector<Action<Values...>> handlers;
    };
    static void Leave(List* list) {
        if (list && --list->users == 0) delete list;
    }
    template <class Is> void Remove(Is is) {
        vector<Action<Values...>> removed;  // what they hold may come back here when it ends
        if (!_list) return;
        for (auto& handler : _list->handlers)
            if (is(handler)) removed.push_back(std::exchange(handler, nullptr));
    }

    List* _list = nullptr;
};
