#include "engine/base/request.h"

static vector<const AnyRequest*>& Requests() {
    static vector<const AnyRequest*> requests;
    return requests;
}

AnyRequest::AnyRequest(const char* name) : _name(name) { Requests().push_back(this); }
AnyRequest::~AnyRequest() { std::erase(Requests(), this); }

void AnyRequest::NeedHandler() const {
    if (!IsAnswered()) throw std::logic_error(Text("nobody answers {0}", _name));
}

vector<string> AnyRequest::Unanswered() {
    vector<string> names;
    for (auto* request : Requests())
        if (!request->IsAnswered()) names.push_back(request->_name);
    return names;
}
