#pragma once
// The talks at the police station, and at its gate. A CloseView in the room shows what they are about.
#include "scenes/actors.h"
#include "story/endings/neutral/cutaways.h"

struct Told {
    Line line;
    cutaway::Cutaway shown = cutaway::as_before;  // from this line on
};
using Account = std::vector<Told>;

Account the_tip();
Account the_decision();
Account the_invitation();
void tell(const Account& account, const Closing& closing);
