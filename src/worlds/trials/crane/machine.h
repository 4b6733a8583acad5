#pragma once

constexpr double crane_rail = 42;  // the height at which the claw's trolley runs
