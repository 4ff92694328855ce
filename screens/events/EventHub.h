#pragma once

// What the hub of rewards and events offers at this moment.
namespace EventHub {

struct Page {
    string_view panel;  // its layout
    string_view caption, sign;
    bool (*isOffered)();
    bool (*hasReward)();
};

const vector<Page>& Pages();  // the first is always offered
bool HasReward();             // on a page that is offered

}
