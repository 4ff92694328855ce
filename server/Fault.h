#pragma once
#include "services/Reply.h"

// What goes wrong in reading; an empty text when nothing does.
string FaultOf(auto read) {
    try {
        read();
    } catch (const std::exception& error) {
        return error.what();
    }
    return {};
}

// A refusal is a fault too, and is not read.
string FaultOf(const Reply& reply, auto read) { return reply.IsSuccess() ? FaultOf(read) : reply.ToString(); }
