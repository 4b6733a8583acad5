// Who stands, floats and flutters about to be looked at. They touch nobody, and nobody touches them.
#include "art/figure.h"
#include "art/filters.h"
#include "art/pixels.h"
#include "cast/poses.h"
#include "cast/steward.h"
#include "effects/backdrops.h"
#include "effects/effects.h"
#include "effects/sideways_shake.h"
#include "music/sounds.h"
#include "props/ambient_pictures.h"
#include "runtime/chance.h"
#include "runtime/game.h"

// ---- Shadow butterflies patrol the same bit of air for ever

static auto shadow(const Ramp& ramp) {
    // The four wingbeats stand side by side and the frame picks one. Only the digits 1 and 2 occur
    // in them, so the last two shades of each ramp below are mere filling.
    return [ramp](Pixels& p, int frame) {
        p.draw(R"(
.11....... .......... .......... ..........
1112...22. .11....... ..1....... ..........
11112.222. 1112..22.. .112..2... ..........
.1111222.. .1111222.. .1112222.. .111..222.
..111222.. ..111222.. ..111222.. 111112222.
..11122... ..11122... ..11122... ..111222..
...1..2... ...1..2... ..1...2... .11....22.
)",
               frame, ramp, {0, 0});
    };
}
static constexpr Sprite::Shape shadow_shape{.width = 10, .height = 7, .origin = {5, 4}, .frames = 4};
SPRITE(sprShadowbutterfly, shadow_shape, shadow({Lilac[4], Ink, Ink, Ink}));
SPRITE(sprShadowbutterflyred, shadow_shape, shadow({Blood[3], Blood[4], Ink, Ink}));
SPRITE(sprShadowbutterflywhite, shadow_shape, shadow({Bone[1], Bone[3], Ink, Ink}));
SPRITE(sprShadowbutterflyyellow, shadow_shape, shadow({Gold[1], Gold[3], Ink, Ink}));

class ShadowButterfly : public Instance {
public:
    // The four kinds wait 50, 1, 150 and 100 frames, so that butterflies made together do not fly
    // in step.
    int sets_out_after = 0;

    void created() override {
        animation_speed = 0.2;
        // Any of the frames may come first, the last included, so that their wings do not beat
        // together either.
        frame = random_whole(0, sprite->frames - 1);
        act(patrol());
    }

private:
    Script patrol() {
        // The legs must cancel out, or the butterfly would wander off. It goes 15 and 6 to the
        // right, rests, then 6, 15 and 6 back, rests, and 6 to the right again: from 21 ahead to 6
        // behind and home, in 380 frames.
        constexpr struct {
            double pace;  // pixels a frame, to the right
            int frames;
        } legs[] = {{0.3, 50}, {0.2, 30}, {0, 80}, {-0.2, 30}, {-0.3, 50}, {-0.2, 30}, {0, 80}, {0.2, 30}};
        co_await after(sets_out_after);
        for (;;)
            for (const auto& leg : legs) {
                speed_x = leg.pace;
                // A resting leg leaves the mirroring alone, so it hovers looking the way it came.
                if (leg.pace != 0) stretch.x = leg.pace > 0 ? -1 : 1;  // it is drawn looking left
                co_await after(leg.frames);
            }
    }
};
OBJECT(ShadowButterfly, Instance).depth(250);
KIND(objShadowbutterfly, ShadowButterfly, sprShadowbutterfly, { sets_out_after = 50; });
KIND(objShadowbutterflyred, ShadowButterfly, sprShadowbutterflyred, { sets_out_after = 1; });
KIND(objShadowbutterflywhite, ShadowButterfly, sprShadowbutterflywhite, { sets_out_after = 150; });
KIND(objShadowbutterflyyellow, ShadowButterfly, sprShadowbutterflyyellow, { sets_out_after = 100; });

// ---- Reapers: a bedsheet each, and a ladle. They are only here to see whether the soup is done.

class Reaper : public Instance {
public:
    // Looked at only when their turn comes in cook(). The left-handed kind swaps both, since its
    // pictures are drawn mirrored and one of them alone would turn him round in mid-work.
    const Sprite *casts = &sprReaper_cast, *finishes = &sprReaper_finish;

    void created() override {
        dust_burst(*this, sprDust, 1);
        act(cook());
    }

private:
    // He waits for 60 steps and stirs for 230. Then the script ends, and the tasting pictures go
    // on for as long as he is there.
    Script cook() {
        co_await after(60);
        show(*casts, 0.2);
        co_await after(230);
        show(*finishes, 0.2);
    }
};
OBJECT(Reaper, Instance).depth(20);
KIND(objReaper, Reaper, sprReaper, {});
KIND(objReaper_left, Reaper, sprReaperleft, { casts = &sprReaper_castleft, finishes = &sprReaper_finishleft; });

// ---- Observer lords. Their day is three hundred frames long, and the lower lid is its horizon.

class RestingLord : public Instance {
public:
    double anchorY = 90, frequency = 0.01, amplitude = 10;  // pixels; radians a frame
    int timer = 0;

    // The height is worked out afresh from anchorY, so the height at which he was placed does not
    // count. He moves between 80 and 100, and a full round takes about 628 frames.
    void step() override { y = anchorY + std::sin(timer++ * frequency) * amplitude; }
};
OBJECT(RestingLord, Instance).depth(300);

class objRestingObserverLord : public RestingLord {
public:
    void created() override { act(see_the_day()); }

private:
    // The pictures change on their own clock of 300 frames, which does not divide the 628 of the
    // bobbing. The same lid is therefore met at a different height each day.
    Script see_the_day() {
        co_await after(1);
        for (;;) {
            sprite = &spr_restinglordobserver;
            co_await after(100);
            sprite = &spr_restinglordobserver_2;
            co_await after(100);
            sprite = &spr_restinglordobserver_3;
            dust_burst(*this, sprHellFirePart);
            if (view.box().meets(box())) play(snd_origindemonbust);  // elsewhere nobody would know what it is
            co_await after(100);
        }
    }
};
OBJECT(objRestingObserverLord, RestingLord).sprite(spr_restinglordobserver);

// This one is only asleep, and does not want to be touched.
class objRestingObserverLord_grey : public RestingLord {
public:
    objRestingObserverLord_grey() { anchorY = 40; }
    void clicked() override {
        play(snd_stone_shoot);
        shudder.start(*this);
    }
    // The bobbing is settled first and the shudder is laid on top of it. The shudder is stepped
    // all the time, while a click merely starts it.
    void step() override {
        RestingLord::step();
        shudder.step(*this);
    }

private:
    SidewaysShake shudder;
};
OBJECT(objRestingObserverLord_grey, RestingLord).sprite(spr_restinglordobservergrey);

// ---- Warlocks who burn at both ends

SPRITE(sprSearingFlameWarlock_cast, {.width = 34, .height = 46, .origin = {17, 30}, .frames = 6},
       [](Figure& f, int frame) {
           constexpr Ramp wax{Cream, Bone[1], Bone[2], Bone[3]};
           // The lift takes the sprite's six frames for a round and the flicker three, so both fit
           // when the picture starts over.
           const double flicker = wave(frame, 3), lift = wave(frame, 6);
           f.group({.at = {17, 45}}, [&] {
               // What is drawn later lies in front: the far arm, then the robe, the candle and the
               // near arm. The lift has opposite signs in the two arms, so one rises while the
               // other sinks.
               f.limb({5, -19}, {12, -25 - lift}, {1.6, 2.2}, far(Lilac));
               f.form({{-5, -21, cusp},
                       {5, -21, cusp},
                       {6, -12},
                       {10, -3, cusp},
                       {4, -4},
                       {1 + lift, 0, cusp},
                       {-3, -4},
                       {-9, -2, cusp},
                       {-6, -12}},
                      far(Lilac), {.puff = 0.7});
               f.dot({0, -19}, Gold[2], 1, 14).block({0, -25}, {3.8, 5}, wax, 5).limb({3, -28}, {3.5, -22}, 1, wax);
               f.dot({-2, -26}, Ink, 1, 2)
                   .dot({2, -26}, Ink, 1, 2)
                   .ball({0.5, -22.5}, {1.2, 1}, Ink)
                   .limb({-5, -20}, {5, -20}, 1.3, far(Blood));
               f.limb({-4, -18}, {-12, -25 + lift}, {1.6, 2.4}, Lilac);
               f.outline();
               // The outer wicks sit three above the hands and carry the same lift, or the flames
               // would come loose from the arms. Flames are drawn after the outline.
               for (Point wick : {Point{0, -32}, {-13, -28 + lift}, {13, -28 - lift}})
                   f.limb(wick, wick + Point{flicker, -7}, {2.6, 0.6}, Ember[1]).ball(wick, {1.5, 2.2}, Gold[1]);
           });
       });

class WarlockCaster : public Instance {
public:
    double bob_timer = 0, bob_speed = 0.07, bob_amplitude = 9;  // radians a frame; pixels

    void created() override { animation_speed = 0.5; }
    void step() override {
        dust_burst(*this, sprHellFirePart, 0.1);
        // The angle grows by 0.07 a step, a round in about 90 steps. The second kind takes about
        // 105, so a pair of them drifts apart.
        hover(*this, start, bob_timer += bob_speed, bob_amplitude);
    }
};
OBJECT(WarlockCaster, Instance).sprite(sprSearingFlameWarlock_cast).depth(-221);  // before his own fire
VARIANT(objSearingFlameWarlock_cast, WarlockCaster, {});
VARIANT(objSearingFlameWarlock_cast2, WarlockCaster, { bob_speed = 0.06, bob_amplitude = 8; });

// ---- Eyes

static auto blink(Radius size, const Ramp& skin, const Ramp& iris) {
    return [=](Figure& f, int frame) {
        // One lid for each frame, 0 open and 1 shut. The list is read by the frame's number, so it
        // must have as many entries as the sprite has frames, which is eight.
        constexpr double lids[] = {0.1, 0.4, 0.8, 1, 1, 0.8, 0.5, 0.2};
        const Point middle{size.first + 3, size.second + 3};
        f.ball(middle, {size.first + 2, size.second + 2}, skin);
        f.eye(middle, size, {.skin = skin, .iris = iris, .look = {0, 0.1}, .lid = lids[frame]});
    };
}
SPRITE(sprBlueEye, {.width = 26, .height = 18, .origin = {13, 9}, .frames = 8}, blink({10, 6}, far(Sea), Sea));

class objBlueEye : public Instance {
public:
    void created() override {
        animation_speed = 0;
        act(look());
    }

private:
    // It looks for 100 steps, blinks once and looks for 50 more. In 41 steps at 0.2 the frame
    // advances by 8.2, just past the eight of a full blink, so the lid is open again. Then a new
    // eye takes its place and begins from the start, and the odd 0.2 never adds up.
    Script look() {
        co_await after(100);
        animation_speed = 0.2;
        co_await after(41);
        animation_speed = 0;
        co_await after(50);
        create<objBlueEye>(x, y);
        destroy();
    }
};
OBJECT(objBlueEye, Instance).sprite(sprBlueEye).depth(100);

// Its lids are two rows of stones, and it has seen everything that was ever built against it.
SPRITE(sprbigwalleye, {.width = 44, .height = 36, .origin = {22, 18}, .frames = 96}, [](Figure& f, int frame) {
    // The last twelve of the 96 frames are the blink: open at 84, shut at 90, nearly open again at
    // 95. Before that it looks one way for 30 frames, the other for 26, and then straight ahead.
    const double shut = frame >= 84 ? std::sin((frame - 84) / 12.0 * std::numbers::pi) : 0;
    const double gaze = frame < 30 ? -0.6 : frame < 56 ? 0.7 : 0;
    // From frame 88 to 92 the stones are so close that the eye is left out. Just below the limit
    // it is still almost three high.
    if (shut < 0.8)
        f.eye({22, 18}, {15, 10 - 9 * shut}, {.skin = far(Steel), .iris = Gold, .look = {gaze, 0}, .lid = 0});
    for (bool lower : {false, true})
        for (int stone = -3; stone <= 3; stone++) {
            // The stones follow an arch: 11.5 from the middle line at the centre and half of that
            // at the ends. Shutting leaves 18 parts in a hundred, about 2 at the centre. Odd
            // stones are a little taller, to the left as well, so the rows look uneven.
            const double out = std::abs(stone) / 3.0, open = 11.5 * std::sqrt(1 - 0.75 * out * out) * (1 - 0.82 * shut);
            f.block({22 + 5.6 * stone, 18 + (lower ? 1 : -1) * (open + 2.5)}, {3.4, 3.6 + (stone & 1) * 0.6},
                    lower ? far(far(Steel)) : far(Steel), 5);
        }
});
KIND(objbigwalleye, Instance, sprbigwalleye, { animation_speed = 0.5; }).depth(100);

// ---- What only stands there

// The steward in plaster. Nobody has told it that it is a cast.
SPRITE(sprCasthead, {.width = 62, .height = 82, .origin = {31, 73}, .frames = 48}, [](Picture& picture, int frame) {
    {
        // The braces end the Figure before monochrome() reads the picture, so that everything
        // drawn here turns to plaster.
        Figure f(picture);
        f.form({{15, 80, cusp}, {19, 54, cusp}, {43, 54, cusp}, {47, 80, cusp}}, Bone, {.puff = 0.3});
        f.dot({20, 70}, Bone[3], 22, 1).dot({20, 73}, Bone[3], 16, 1);
        // It peeps from frame 31 to 43, first to one side and from 37 on to the other. For the
        // rest of the 48 its lids are shut.
        const bool peeps = frame > 30 && frame < 44;
        f.group({.at = {31, 32}}, [&] {
            steward::draw(f, {.lid = peeps ? 0.2 : 1, .look = {frame < 37 ? -1.0 : 1.0, 0}}, 0);
        });
    }
    picture = monochrome(picture);
});
KIND(objCasthead, Instance, sprCasthead, { animation_speed = 0.3; }).depth(20);

SPRITE(sprspeaker, {.width = 26, .height = 38, .origin = {13, 29}, .frames = 4}, [](Figure& f, int frame) {
    // A strong beat on frame 0 and a weaker one on frame 2, with rest between. At 0.1 a frame
    // lasts ten steps, so the strong beat returns every 40. The cone grows to 5.5 at most and
    // stays inside its ring of 7.
    const double thump = frame == 0 ? 1.5 : frame == 2 ? 0.7 : 0;
    f.block({13, 19}, {11.5, 17}, far(Wood), 12).ball({13, 10}, 4, Steel).ball({13, 10}, 2 + thump / 2, Ink);
    f.ball({13, 25}, 8.5, Steel)
        .ball({13, 25}, 7, far(far(Steel)))
        .ball({13, 25}, 4 + thump, Earth)
        .ball({13, 25}, 1.5 + thump, Ink);
    f.dot({4, 3}, Gold[2], 2, 1).dot({20, 3}, Gold[2], 2, 1);
});
KIND(obj_speaker, Instance, sprspeaker, { animation_speed = 0.1; }).depth(20);

// ---- He dances as long as he believes that nobody looks

static Pose dancing(double beat) {
    // The beat runs from -1 to 1, and its sign chooses the side. At 1 the near foot is up by 3 and
    // the far one on the ground, with the hands at 17 and 6; at -1 the feet change over. The two
    // max() calls keep either foot from sinking below the floor.
    const double side = beat;
    return {.hips = {2 * side, side == 0 ? 0.0 : -1.0},
            .lean = 8 * side,
            .nod = -14 * side,
            .near_foot = {-4 + side, std::max(0.0, 3 * side)},
            .far_foot = {4 + side, std::max(0.0, -3 * side)},
            .near_hand = {-7, 11 + 6 * side},
            .far_hand = {7, 12 - 6 * side},
            .ears = 10 * side,
            .scarf = {-8 - 2 * side, 8 + 3 * side},
            .eye = Pose::smile};
}
// The beats are eighths of a circle, with 0.7 for the halfway points. The last one leads back to
// the first, so the dance has no jump.
POSES(sprDancingVuntari_1, vuntari::unarmed, dancing(0), dancing(0.7), dancing(1), dancing(0.7), dancing(0),
      dancing(-0.7), dancing(-1), dancing(-0.7));
BACKDROP_FIGURE(objDancingVuntari_1, sprDancingVuntari_1, .share = 0.5, .pace = 0.1, .opacity = 0.6,
                .any_frame = false);
