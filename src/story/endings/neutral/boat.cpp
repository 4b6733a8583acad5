/*
 * Paints the police boat twice, once afloat with everybody aboard and once burnt. Both pictures
 * use the same wheelhouse and hull and differ in the colour ramps handed to them. Each layer goes
 * through lay, which shifts the drawing to the boat's origin, so the helpers work in offsets from
 * there. Layers are painted from back to front, and the hull comes after the passengers to hide
 * their feet.
 */
#include "story/endings/neutral/boat.h"

#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "props/chef_pictures.h"
#include "story/endings/sets.h"

namespace {

// Both the sprite's origin and the zero point of the helpers, so an offset used in drawing is also
// an offset from the boat on screen.
constexpr Point place{60, 20};
// Has to match the width and height in boat_shape, or the drawing is cut short.
constexpr Box whole_frame{0, 0, 124, 70};

constexpr Sprite::Shape boat_shape(int frames) {
    return {.width = 124, .height = 70, .origin = place, .frames = frames, .body = {12, 44, 108, 66}};
}

void lay(Picture& p, const std::function<void(Figure&)>& draw) {
    ending::lay(p, whole_frame, [&](Figure& f) { f.group({.at = place}, [&] { draw(f); }); });
}

void wheelhouse(Figure& f, const Ramp& paint, const Ramp& dough, Colour window) {
    f.part([&] {
        f.ball({-24, -2}, {8, 7}, dough).limb({-24, -7}, {-24, -11}, {3, 1.6}, dough);
        f.fold({{-25, -8}, {-28, -5}, {-29, -1}}, 1).fold({{-23, -8}, {-20, -5}, {-19, -1}}, 1);
    });
    f.part([&] { f.block({-20, 17}, {14, 13}, paint, 7); });
    f.part([&] { f.block({-19, 4}, {17, 2.4}, far(dough), 6); });
    for (double x : {-27, -14}) f.ball({x, 14}, 4.4, far(Gold)).ball({x, 14}, 3, window);
    f.line({{44, 24}, {46, 8}, {49, 0}, {53, 1}}, Steel[3], 2);
}

void hull(Figure& f, const Ramp& glaze, const Ramp& stripe) {
    f.part([&] {
        f.form({{-49, 23, cusp}, {-20, 26}, {20, 26}, {51, 20, cusp}, {43, 37}, {26, 47}, {-26, 47}, {-43, 38}}, glaze,
               {.puff = 0.55});
        f.patch({{-52, 27, cusp}, {0, 30}, {54, 24, cusp}, {54, 34, cusp}, {0, 39}, {-52, 36, cusp}}, stripe);
    });
    f.strand({{-49, 23}, {-20, 26}, {20, 26}, {51, 20}}, 1.6, glaze, {.shadow = 1});
}

void passengers(Figure& f, int frame) {
    // Whole-number division: frames 0 and 1 give 0, frames 2 and 3 give 1. The seasick officer
    // therefore tilts from 20 to 27 and opens his mouth in the second half only.
    const double heave = frame / 2;
    f.group({.at = {-41, 31}, .mirrored = true}, [&] {
        officer::draw(f, {.tilt = 20 + 7 * heave, .nod = 16, .eye = OfficerPose::shut, .mouth_open = heave > 0},
                      {.dough = {Leaf[1], Leaf[1], Mint[2], Mint[3]}});
    });
    f.group({.at = {-6, 31}}, [&] { officer::draw(f, officer::idle[frame]); });
    // One pose ahead of the officer beside him, so they do not breathe in step: frames 0 to 3 take
    // poses 1, 2, 0 and 1.
    f.group({.at = {24, 29}}, [&] { officer::draw(f, officer::idle[(frame + 1) % 3], {.rank = OfficerLook::tom}); });
    f.group({.at = {8, 30}}, [&] { vuntari::draw(f, vuntari::idle[frame], vuntari::plain); });
}

}

SPRITE(sprboat_police, boat_shape(4), [](Picture& p, int frame) {
    lay(p, [](Figure& f) {
        wheelhouse(f, Sea, Bone, Gold[1]);
        f.block(boats_lamp, {2.6, 3.6}, Ramp{Cream, Gold[1], Gold[1], Gold[2]}).dot({50, 2}, Steel[4], 6, 1);
    });
    lay(p, [frame](Figure& f) { passengers(f, frame); });
    // Goes straight onto the picture, outside the shifted group, so place is added by hand.
    Canvas(p).sprite(sprTwo_Idle, frame, place.x + 38, place.y + 25);
    lay(p, [](Figure& f) {
        hull(f, Bone, far(Sea));
        // Five rays 72 degrees apart, the first pointing up, make the star.
        for (int ray = 0; ray < 5; ray++)
            f.limb({30, 32}, Point{30, 32} + polar(4, 90 + 72 * ray), {1.3, 0.4}, Gold[1]);
        for (double x : {-30, -8})
            f.ball({x, 33}, 5, Ember).dot({x - 5, 32}, Bone[1], 10, 2).ball({x, 33}, 2.2, Sea[4]);
    });
});

SPRITE(sprboat_burnt, boat_shape(1), [](Picture& p, int) {
    constexpr Ramp charred{Earth[2], Earth[3], Earth[4], Ink}, toasted{Wood[1], Wood[2], Wood[4], Earth[4]};
    lay(p, [&](Figure& f) {
        // Hull and wheelhouse lean as one because they share this group.
        f.group({.at = {0, 2}, .tilt = 5}, [&] {
            wheelhouse(f, charred, toasted, Ember[1]);
            for (double x : {4, 13, 22, 31}) f.strand({{x, 30}, {x + 2, 21}, {x + 1, 10 + x / 6}}, {2, 0.8}, charred);
            hull(f, charred, far(charred));
            for (double x : {-36, -15, 6, 28})
                f.line({{x, 28}, {x + 3, 32}, {x, 36}, {x + 4, 41}}, Ember[x > 0 ? 1 : 2]);
        });
    });
});
