#pragma once
// All that is said outside the prison, on the morning after.
#include "scenes/actors.h"
#include "story/endings/pacifist/sky_tales.h"

enum Devil { as_before, grinning, earnest, holding_the_tin };  // how he looks from this line on
struct Remark {
    Line line;
    Devil devil = as_before;
    SkyTale sky = same_sky;
};
using Remarks = std::vector<Remark>;

Remarks how_demons_are_made();
Remarks whether_he_rhymes();
Remarks whose_fault_it_was();
Remarks what_happens_now();
