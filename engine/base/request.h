#pragma once
#include <functional>

#include "engine/base/ref.h"
#include "engine/base/words.h"

// What all requests share, whatever their values.
class AnyRequest {
public:
    static vector<string> Unanswered();  // the names of those without a living handler

protected:
    explicit AnyRequest(const char* name);
    AnyRequest(const AnyRequest&) = delete;
    ~AnyRequest();

    void SetOwner(const Life* life) { _life = life, _birth = life->birth; }
    void NeedHandler() const;

private:
    bool IsAnswered() const { return _life && _life->birth == _birth; }

    const char* _name;
    const Life* _life = nullptr;
    uint32_t _birth = 0;
};

// An order or a question that must not go unheard. Unlike an event it has one handler and a return value, and it throws
// when the handler's owner is gone. What fails in the handler reaches the caller.
//     inline Request<int(string_view grade)> DrawOption{"DrawOption"};
//     DrawOption = {this, &RandomManager::DrawOption};
template <class Signature> class Request;
template <class Result, class... Values> class Request<Result(Values...)> : public AnyRequest {
public:
    struct Answer {
        template <class Owner, class F> Answer(const Owner& owner, F handler) : life(owner->life()) {
            if constexpr (std::is_member_function_pointer_v<F>) function = std::bind_front(handler, &*owner);
            else function = std::move(handler);
        }
        const Life* life;
        std::function<Result(Values...)> function;
    };

    explicit Request(const char* name) : AnyRequest(name) {}

    void operator=(Answer answer) {
        SetOwner(answer.life);
        _function = std::move(answer.function);
    }
    Result operator()(Values... values) const {
        NeedHandler();
        return _function(values...);
    }

private:
    std::function<Result(Values...)> _function;
};
