#pragma once
// Who and what is seen while he is booked.
#include "runtime/sprite.h"

// The officer on duty: stands, walks, waves, points, minds lock and photograph, calls in.
extern const Sprite sproff_land3, sproff_run, sproff_wave, sprofficer_point, sproff_lookdown, sproff_lookdown2,
    sproff_call1;
extern const Sprite sprOfficerThrow_3, sprOfficerThrow_4;  // has him over his head; lets fly
extern const Sprite sprStandin_camera, sprStandin_startled, sprStandin_fly, sprStandin_hurt;

extern const Sprite sprBookingOffice, sprBookingFront, sprCeilingFan;
extern const Sprite sprPhotographer;  // behind his camera: waits, is dazzled, sees what he has taken
extern const Sprite sprDarkroom;
extern const Sprite sprMugshot, sprMugshot_smirk;  // by their middle; on the second the smile is hers
extern const Sprite sprCageCorridor, sprCageFront, sprCageInmate, sprTaggedAxe;

constexpr double booking_floor = 176;
constexpr Point lost_property{226, 152};  // the mouth of a chute
