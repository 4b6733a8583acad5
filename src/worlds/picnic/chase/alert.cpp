/*
 * Plays the opening of a chase: a painted police screen with timed words over it, after which the
 * game moves on. A controller placed in the room runs one script that changes the music, creates
 * the signs after fixed waits and ends with go_to. Each sign looks after itself, settling its own
 * size and choosing its words anew from the kill count every frame. AlertScreen holds nothing but
 * a frame count, and its draw works out the beams, the runners and the tape from that.
 */
#include "worlds/picnic/chase/alert.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/physics.h"
#include "worlds/picnic/chase/pictures.h"

class storytimer2;

// ---- Signs

constexpr Sprite::Shape sign_shape{.width = 280, .height = 34, .origin = {140, 17}};
// The painter keeps its own copy of the ramp and the slope, so it can be run long after this call.
// Of the words it keeps only the pointer, so they must be literals or live as long.
static auto sign(const char* words, const Ramp& ramp, double slope) {
    return [=](Picture& picture, int) {
        draw_tofu_word(picture, words, {140, 17}, {.height = 20, .ramp = ramp, .slope = slope});
    };
}
SPRITE(sprAlert_1, sign_shape, sign("Kindly stop!", Bone, 1));
SPRITE(sprAlert_2, sign_shape, sign("Run.", Gold, -2));
SPRITE(sprAlertgeno_1, sign_shape, sign("Nobody left", Blood, 0));
SPRITE(sprAlertgeno_2, sign_shape, sign("Leave anyway.", Blood, 0));
SPRITE(sprAlert2_DD, sign_shape, sign("Hold on tight!", Pink, 1));
SPRITE(sprAlertgeno_3, sign_shape, sign("No one waves", Blood, 0));
SPRITE(sprAlert2_DD_2, sign_shape, sign("No brakes.", Gold, -2));

// Comes down like a stamp. At some counts of the dead it has other words.
class AlertSign : public Instance {
public:
    const Sprite* grim = nullptr;
    double count = 0;
    bool or_more = false;

    void created() override { stretch = {1.8, 1.8}; }
    void end_step() override {
        stretch.x = stretch.y = approach(stretch.x, 1, 0.2);
        const double kills = kill_counter_get();
        // A count that fits puts grim in place whatever it holds, so a kind must set it before its
        // first end_step. The choice is made each frame and goes back by itself when the count no
        // longer fits.
        sprite = kills == count || (or_more && kills > count) ? grim : *type.sprite;
    }
};
OBJECT(AlertSign, Instance).depth(-10);
KIND(objAlert_1, AlertSign, sprAlert_1, { grim = &sprAlertgeno_1, count = picnic_total; });
KIND(objAlert_2, AlertSign, sprAlert_2, { grim = &sprAlertgeno_2, count = picnic_total; });
KIND(objAlert2_DD, AlertSign, sprAlert2_DD, { grim = &sprAlertgeno_3, count = sweets_total, or_more = true; });
// Without or_more the count must match exactly: 312 gives "Nobody left", while 313 is back at "No
// brakes."
KIND(objAlert2_DD_2, AlertSign, sprAlert2_DD_2, { grim = &sprAlertgeno_1, count = 312; });

// ---- Their order

class objAlertSystem : public Instance {
    void created() override { act(sound_the_alarm()); }
    // The waits add up: the first sign comes at frame 100, the second at 205, and the room is left
    // at 255. The running music is looped and not stopped here, so it carries on into the chase.
    Script sound_the_alarm() {
        stop(snd_wait);
        loop(snd_running);
        co_await after(100);
        create<objAlert_1>(176, 96);
        co_await after(105);
        create<objAlert_2>(176, 128);
        co_await after(50);
        go_to(roomStart_run);
    }
};
OBJECT(objAlertSystem, Instance).no_sprite();

class objAlertSystem_water : public Instance {
    void created() override { act(strike_up()); }
    // A single sign at frame 150, then the next room at 240, which leaves it 90 frames to be read.
    Script strike_up() {
        stop(snd_wait);
        play(snd_happydemonparty);
        co_await after(150);
        create<objAlert2_DD>(176, 96);
        co_await after(90);
        go_to(roomStart_runpink);
    }
};
OBJECT(objAlertSystem_water, Instance).no_sprite();

// ---- The police's own screen: a beacon, and before its light the whole force

SPRITE(sprBeacon, {.width = 56, .height = 46, .origin = {28, 22}, .frames = 12}, [](Figure& f, int frame) {
    f.part([&] {
        f.form({{12, 37, cusp}, {13, 16}, {19, 5}, {28, 2}, {37, 5}, {43, 16}, {44, 37, cusp}}, Blood);
        // The light slides from side to side within the dome while its width swells and shrinks;
        // abs keeps half from falling below 2, so it never vanishes.
        const double x = 28 + 11 * wave(frame, 12), half = 2 + 5 * std::abs(wave(frame, 12, 3));
        f.ball({x, 22}, {half, 8}, Ember[1]).ball({x, 22}, {half / 2, 4.5}, Cream);
        f.line({{17, 24}, {18, 13}, {23, 7}}, White, 2);
    });
    f.block({28, 40}, {24, 4.5}, Steel, 6);
    for (double bolt : {10, 27, 44}) f.dot({bolt, 39}, Steel[4], 2, 2);
});

// The station's wall. The witnesses have all been very helpful.
SPRITE(sprStationWall, {.width = 352, .height = 200}, [](Picture& p, int) {
    constexpr Colour brick[] = {0x140c1c, 0x221022, 0x3a142a, 0x5c1a32, 0x84243c};
    constexpr int course = 9, stone = 22;
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // Odd courses are shifted by half a stone, 11 pixels. At x = 11 and y = 12, row is 1
            // and along is 22, a joint; at the same x in row 0, along is 11, the middle of a
            // stone.
            const int row = y / course, along = x + row % 2 * stone / 2;
            const bool joint = y % course == 0 || along % stone == 0, edge = y % course == 1;
            // Brightest at (176, 46), where AlertScreen hangs its beacon, so the two must move
            // together. The second term adds a glow from the road, from nothing at y = 130 to
            // about 0.35 at the foot of the wall.
            const double lamp =
                std::exp(-std::hypot((x - 176) / 150.0, (y - 46) / 110.0)) + 0.35 * std::max(0, y - 130) / 70.0;
            // One shade for each whole stone. A course has at most 17 stones, so a stride of 40
            // gives no two stones the same key.
            const double own = 0.16 * (brush::scatter(row * 40 + along / stone, 2) - 0.5);
            p.at(x, y) = brush::shade(brick, joint ? 0.35 * lamp : 0.8 * lamp + own + (edge ? 0.08 : 0), x, y);
        }
    // The posters get a picture to themselves, so that the outline and the shadow below follow
    // their shapes and leave the bricks alone.
    Picture posters(p.width, p.height);
    {
        Figure f(posters);
        constexpr Colour paper = 0xe0a08c, pencil = 0x4a1428;
        auto poster = [&](double x, double y, double tilt, const std::function<void()>& likeness) {
            f.group({.at = {x, y}, .tilt = tilt}, [&] {
                f.flat({{-19, -25}, {19, -25}, {19, 25}, {-19, 25}}, paper);
                f.flat({{-15, -22}, {15, -22}, {15, -17}, {-15, -17}}, pencil);  // WANTED, as far as one can read it
                for (double x = -12; x < 14; x += 5) f.flat({{x, -21}, {x + 1, -21}, {x + 1, -18}, {x, -18}}, paper);
                f.flat({{-11, 18}, {11, 18}, {11, 20}, {-11, 20}}, pencil);
                likeness();
            });
        };
        poster(32, 112, 5, [&] {  // from memory
            f.line({{-9, -12, cusp},
                    {-8, 8, cusp},
                    {8, 8, cusp},
                    {9, -12, cusp},
                    {4, -6, cusp},
                    {-4, -6, cusp},
                    {-9, -12}},
                   pencil, 2);
            f.dot({-4, -1}, pencil, 2, 3).dot({3, -1}, pencil, 2, 3).line({{-3, 5}, {0, 6}, {3, 5}}, pencil);
        });
        poster(72, 56, -4, [&] {  // he may have been taller
            f.ball({0, -9}, {5, 4.5}, Ramp(pencil))
                .line({{0, -5}, {0, 6}}, pencil, 2)
                .line({{-8, 2}, {0, -1}, {8, -5}}, pencil, 2);
            f.line({{-6, 14}, {0, 6, cusp}, {6, 14}}, pencil, 2)
                .line({{-5, -15}, {-3, -10}}, pencil, 2)
                .line({{5, -15}, {3, -10}}, pencil, 2);
        });
        poster(280, 56, 5, [&] {  // he was made of something white
            f.flat({{-9, -8}, {9, -8}, {9, 10}, {-9, 10}}, pencil).flat({{-7, -6}, {7, -6}, {7, 8}, {-7, 8}}, 0xf8d8c0);
        });
        poster(320, 112, -5, [&] {  // he had an axe
            f.line({{-6, 13}, {5, -12}}, pencil, 3).flat({{3, -13}, {11, -7}, {8, 2}, {0, -3}}, pencil);
        });
        f.outline(Colour{});
    }
    Canvas(p).picture(posters, 2, 2, {.opacity = 0.5, .tint = Ink, .silhouette = true});
    Canvas(p).picture(posters, 0, 0, {.tint = 0xb07080});
});

class AlertScreen : public Instance {
public:
    static constexpr Point beacon{176, 46};
    static constexpr double road = 200;
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprStationWall, 0, 0, 0);
        // All four boxes reach down to the road, so they add up: one layer of 0.22 at the top, and
        // about 0.63 where all of them overlap.
        for (int band = 0; band < 4; band++) canvas.box({0, road - 40 + band * 8, 352, road}, Blood[3], 0.22);
        // Two opposite beams turn three degrees a frame, a full round in 120 frames. The narrow
        // triangle lies within the wide one, which gives each beam a brighter core.
        for (double way : {time * -3.0, time * -3.0 + 180})
            for (double half : {9, 17})
                canvas.triangle(beacon, beacon + polar(420, way - half), beacon + polar(420, way + half), Blood[2],
                                0.16);
        for (double radius : {26, 36, 48}) canvas.circle(beacon, radius + 2 * wave(time, 30), Blood[2], 0.12);
        canvas.sprite(sprBeacon, time / 10.0, beacon.x, beacon.y);
        draw_the_force(canvas);
        draw_tape(canvas, 0, time);
        draw_tape(canvas, road, -3 * time);
    }

private:
    void draw_the_force(Canvas& canvas) const {
        const Look shadow{.tint = Ink, .silhouette = true};
        // He starts at -20, slows down and nears 290 without reaching it; at frame 60 he is at
        // about 165. The last officer runs 222 behind him, so in the end all five are in the
        // picture too.
        const double lead = -20 + 310 * (1 - std::pow(0.985, time));
        canvas.sprite(sprPlayerRun_dash, time / 4.0, lead, road);
        for (int i = 0; i < 5; i++)
            canvas.sprite(i ? sprOfficer_run_charge : sprSheriff_run, time / 4.0 + i * 2, lead - 78 - 36 * i, road,
                          shadow);
    }
    static void draw_tape(Canvas& canvas, double top, int moved) {
        const double height = top > 0 ? 24 : 14, bottom = top + height;
        canvas.box({0, top, 352, bottom}, black);
        // The remainder keeps the sign of moved, so the start lies between -143 and -49 for either
        // direction. A stripe reaches up to 48 to the right of x, so no gap opens at the left
        // edge.
        for (double x = moved % 48 - 96; x < 400; x += 48) {
            canvas.triangle({x + height, top + 2}, {x + height + 24, top + 2}, {x, bottom - 2}, Blood[3]);
            canvas.triangle({x + height + 24, top + 2}, {x + 24, bottom - 2}, {x, bottom - 2}, Blood[3]);
        }
    }
};
OBJECT(AlertScreen, Instance).no_sprite().depth(1000);

// ---- Rooms

// Whichever controller stands here makes way for a fresh one, and that one leads on.
void start_room(RoomPlan& room) {
    room.entry([] { runner_control(); });
}

VARIANT(objrichesreeflocation, Instance, {});

ROOM(roomAlert_1, Nowhere) { plan.place<AlertScreen>(0, 0).place<objAlertSystem>(0, 0); }
ROOM(roomStart_run, Nowhere) { plan.like(start_room); }
ROOM(roomTransition_RichesReef_run, Nowhere) {
    plan.place<storytimer2>(0, 0).entry([] {
        stop(snd_rroverworld);
        stop(snd_genocide);
        destroy_all<objrichesreeflocation>();
    });
}
