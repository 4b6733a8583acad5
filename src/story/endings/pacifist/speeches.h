#pragma once
// All that is said while she swells. It hangs on the demon balls that he carries.
#include "scenes/actors.h"

enum Friends { nobody, steward_alone, devil_alone, both_friends };
Friends friends_in_his_pocket();

Lines her_threat();
Lines his_call(Friends whom);        // none with no ball
Lines their_answer(Friends whom);    // his own thoughts, if nobody comes
Lines over_the_beams(Friends whom);  // of whoever casts one
