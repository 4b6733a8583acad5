// After the memories: a rest among their pictures, the steps down to where the sea turns red, and the last door.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "cast/vuntari.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "runtime/window.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "worlds/mind/decor.h"
#include "worlds/mind/land.h"
#include "worlds/mind/levels/greys.h"

class FootOfTheSteps;
class objIceStar;
class objIceStar2;
class objIceStar3;
class objShadowbutterfly;
class objShadowbutterflyred;
class objShadowbutterflywhite;
class objShadowbutterflyyellow;
class objShineP;
class objVuntVoice2;
class objVuntVoice3;
class objvuntjoke;
class objvuntjoke_idle;

// ---- The rest

// Six snapshots, hung out to dry in the order in which he walked through them. The first few have their colours back.
SPRITE(sprSnapshotLine, standing(290, 112, 7), [](Figure& f, int coloured) {
    // The picture has seven frames, one for each number of coloured snapshots from 0 to 6. In
    // frame 2 the first two take their inks from colours and the other four get three greys.
    struct Inks {
        Colour dark, mid, pale;
    };
    constexpr Inks colours[] = {{Leaf[3], Leaf[2], 0xe08a8a}, {0xb0705c, Gold[2], 0x7fbfae},
                                {Sea[3], Sea[2], Sea[1]},     {Ember[2], Ember[3], 0x1f7c8a},
                                {Pink[2], Pink[3], 0xffc8c8}, {Gold[2], Gold[3], 0x74b0f0}};
    // The subjects hold this by reference. The loop below sets it before it calls subjects[world],
    // so one lambda serves for grey and colour alike.
    Inks ink;
    const std::function<void()> subjects[] = {
        [&] {
            f.ball({0, 13}, {13, 8}, ink.mid).dot({-1, -2}, ink.dark, 2, 9).ball({0, -5}, {7, 6}, ink.dark);
        },
        [&] {
            f.ball({8, -7}, 3.5, white)
                .flat({{-14, 12}, {-2, -6}, {11, 12}}, ink.mid)
                .flat({{1, 12}, {-2, -6}, {11, 12}}, ink.dark);
        },
        [&] {
            f.flat({{-14, 12}, {-4, -9}, {2, 2}, {7, -3}, {14, 12}}, ink.dark)
                .flat({{-7, -2}, {-4, -9}, {0, -1}}, white);
        },
        [&] {
            f.ball({-2, 2}, {8, 5}, ink.dark)
                .flat({{4, 2}, {12, -4}, {12, 7}}, ink.dark)
                .dot({-7, 0}, white, 2, 2)
                .ring({-8, -7}, 2, white);
        },
        [&] {
            f.dot({-1, 2}, white, 2, 10)
                .ball({0, -3}, 7.5, ink.dark)
                .ring({0, -3}, 5, white, 0, 300)
                .ring({0, -3}, 2, white);
        },
        [&] {
            f.ball({-5, 7}, {7, 4}, white).ball({4, 5}, {7, 6}, white).ring({0, -7}, {7, 2.5}, ink.dark);
        }};
    // A parabola for the sagging line: y is 30 in the middle, at x 145, and 8 at the posts, where
    // (x - 145) / 139 is -1 or 1. The snapshots ask it for their height too, so they stay on the
    // line if its shape is changed.
    auto line_at = [](double x) { return Point{x, 30 - 22 * std::pow((x - 145) / 139, 2)}; };
    for (double x : {6, 284}) f.limb({x, 4}, {x + (x < 145 ? 3 : -3), 112}, {1.5, 2.2}, far(Lilac));
    for (double x = 6; x < 284; x += 2) f.stroke({line_at(x), line_at(x + 2)}, Lilac[2]);
    for (int world = 0; world < 6; world++)
        f.group({.at = line_at(40 + 42 * world) + Point{0, 17}, .tilt = 16 * brush::scatter(world, 6) - 8}, [&] {
            ink = world < coloured ? colours[world] : Inks{greys[1], greys[3], greys[5]};
            f.flat({{-16, -16}, {16, -16}, {16, 21}, {-16, 21}}, greys[6]);
            f.flat({{-13, -13}, {13, -13}, {13, 13}, {-13, 13}}, ink.pale);
            subjects[world]();
            f.flat({{-16, 12}, {16, 12}, {16, 23}, {-16, 23}}, greys[6])
                .stroke({{-8, 17}, {-3, 16}, {1, 18}, {7, 16}}, greys[3]);
            f.limb({0, -20}, {0, -13}, 1.3, Lilac);
        });
    f.outline({});
});
MOVES(sprSnapshotLine, {.leans = 1});

// One after the other they take the colours of the flowers, and lose them with these.
class Development : public Instance {
public:
    void step() override {
        const Instance* flower = first(info<objvuntjoke>);
        // flower may be null and is tested before its sprite is read. Without a flower, or with a
        // sprite whose name ends in _mono, the target is 0. Colour comes at 0.06 a step, about a
        // hundred steps for all six, and goes at 0.3, in about twenty. Rename those sprites and
        // this test fails.
        const bool is_in_colour = flower && !std::string_view(flower->sprite->name).ends_with("_mono");
        coloured = approach(coloured, is_in_colour ? 6 : 0, is_in_colour ? 0.06 : 0.3);
        // floor shows a snapshot in colour only when its whole number is reached: after 16 steps
        // coloured is 0.96 and the frame still 0, one step later it is 1. The line is one Decor
        // among others and is known by its sprite.
        for (Decor& line : all<Decor>())
            if (line.sprite == &sprSnapshotLine) line.frame = std::floor(coloured);
    }

private:
    double coloured = 0;
};
OBJECT(Development, Instance).no_sprite();

ROOM(roomShadowLevel_2, Mind) {
    plan.entry([] {
            global.sub = true;
            stop(cloudstrack);
            loop(snd_seawaves);
        })
        .map(R"(
                        S
                       ###    D
                     ############
#################################
#################################
)")
        .like(shore_room)
        .place<objVuntVoice3>(120, 192)
        .place<Development>(0, 0);
    for (double x : {168, 200, 232, 264, 296}) plan.place<objvuntjoke_idle>(x, 192);
    // Four butterflies without a word to say. The lamp has one guest, the flowers have three.
    plan.place<objShadowbutterfly>(150, 166)
        .place<objShadowbutterflywhite>(216, 158)
        .place<objShadowbutterflyred>(272, 164)
        .place<objShadowbutterflyyellow>(440, 122);
    plan.place<objIceStar>(352, 34).place<objIceStar2>(478, 22).place<objIceStar3>(386, 66);
    for (Point at : {Point{330, 146}, {350, 156}, {368, 142}}) plan.place<objShineP>(at.x, at.y);
    landmark(plan, sprSnapshotLine, 11, 12.2);
    decorate(plan, {{sprDreamReeds, 1},
                    {sprPaperBoat, 4, 1},
                    {sprDreamShell, 22, 2},
                    {sprNightLight, 27.5},
                    {sprDreamReeds, 32, 1}});
}

// ---- The steps

constexpr int horizon = 138;
// From dark to light. shade runs through all seven by brightness, while the door, the wicket and
// the glow name single ones by number (4, 5 and 6), so a colour put in between would shift them.
constexpr Colour embers[] = {0x0a0816, 0x17112c, 0x381434, 0x6a1434, 0xb02038, 0xf05840, 0xffc078};

// One picture for the whole way, since the light grows along it. Where it comes from, two horns stand out of the sea.
SPRITE(sprReddeningSea, {.width = 600, .height = 224}, [](Picture& picture, int) {
    constexpr Point source{470, horizon};
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 600; x++) {
            const double across = x - source.x, up = horizon - y;
            // Light falls off from the source, more slowly along the horizon than upwards. At the
            // source it is 0.1 + 0.95 = 1.05, and 210 to the side, still on the horizon, about
            // 0.45. The sky gains a little towards its foot, up to nearly 0.12.
            double light =
                0.1 + 0.95 * std::exp(-std::hypot(across / 210, up / 85)) + (up > 0 ? 0.12 * y / horizon : 0);
            if (up > 0) {
                light -= 0.13 * (brush::lumps(x / 70.0, y / 7.0, 3) > 0.62);
                // out is alike on both sides, so one formula draws two horns. At the horizon each
                // covers 27 to 61 from the source. They bend outwards to about 90, two thirds of
                // the way up, and lean in again to a point at 104. Above that half is negative, no
                // distance is smaller, and the horns end without a test of their own.
                const double out = std::abs(across), rise = up / 104;
                const double middle = 44 + 46 * std::sin(rise * 2.3), half = 17 * (1 - rise);
                if (std::abs(out - middle) < half)
                    light = out < middle - half + 2 ? 0.66 : 0.08;
                else if (up > 30 && light < 0.34 && brush::scatter(x + 600 * y, 5) < 0.003)
                    light = -1;
            } else {
                // up is 0 or less here, so 9 - up / 3 grows from 9 at the horizon to about 37 in
                // the last row: the waves get longer as they come nearer. The path of light on the
                // crests widens too, from 110 to 195.
                const bool crest = brush::lumps(x / (9 - up / 3), y / 1.3, 7) > 0.6;
                light = crest ? 0.2 + 0.85 * std::exp(-std::abs(across) / (110 - up) + up / 150) : light * 0.3;
            }
            // Only a star is below 0, having been marked with -1. The darkest sky, a cloud in the
            // upper left corner, still has about 0.03.
            picture.set(x, y, light < 0 ? Lilac[1] : brush::shade(embers, light, x, y));
        }
});
BACKDROP_LAYER(ReddeningSea, sprReddeningSea, 0.66, 0);
SPECKS(Sulphur, {.colour = Gold[1], .shape = Drifting::glow, .speed = {-0.35, -0.12}, .wanders = 9, .blinks = true});

// The lip of all ground takes the colour of her light.
static const WorldLook scorched_look = [] {
    // A copy, so mind_look itself is not changed, and the soil is kept. It has to stand above
    // Steps and Threshold, because the statics of one file are set up from top to bottom.
    WorldLook look = mind_look;
    std::ranges::copy(std::array<Colour, 4>{0xffc8c0, 0xc87090, 0x6c3868, 0x2e2650}, look.lip);
    look.accent = Gold[2];
    return look;
}();

static const Land Steps = land("the steps", scorched_look)
                              .letter<obj_door>('D', 8, 8,
                                                [](obj_door& gate) {
                                                    // exit_door gives back a function that fits out the
                                                    // gate. The tint is set after that call, so the call
                                                    // cannot undo it.
                                                    exit_door(garden_gate)(gate);
                                                    gate.tint = 0xffb0a8;
                                                })
                              .behind<ReddeningSea, Sulphur>();

ROOM(roomShadowLevel_3, Steps) {
    plan.entry([] {
            global.sub = true;
            global.is_room_reset = false;
        })
        .map(R"(
###########
###########  ######
###########  ######  #####
###########  ######  #####   #####
###########  ######  #####   #####   ####
###########  ######  #####   #####   ####   ####              D
###########  ######  #####   #####   ####   ####   ###############
###########  ######  #####   #####   ####   ####   ###############
)")
        .like(shore_room)
        .place<objVuntVoice2>(80, 96)
        .place<FootOfTheSteps>(904, 0);
    decorate(plan, {{sprNightLight, 2, 1},
                    {sprDreamReeds, 8.5},
                    {sprDreamShell, 16, 1},
                    {sprDreamReeds, 24, 2},
                    {sprPaperBoat, 39, 2}});
}

// ---- The last door

// It fills the view. He leaves by the wicket at its foot.
SPRITE(sprNightmareDoor, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour timber[] = {0x0a0816, 0x17112c, 0x281838, 0x48183c, 0x7a1c3c, 0xc02c3c};
    constexpr Ramp iron{0x7c5880, 0x4c3860, 0x2c2048, 0x17112c}, horn{0xc890a0, 0x8c5878, 0x583860, 0x2c2048};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // The middle lies between columns 175 and 176, so out runs 0.5, 1.5 and so on, alike
            // on both sides. From y 120 down only out counts and the frame stands upright; above,
            // the second term bends it into an arch. Beyond 0.94 the wood gives way to stone.
            const double out = std::abs(x - 175.5), arch = std::hypot(out / 172, std::max(0, 120 - y) / 124.0);
            const double glow = 0.6 * std::exp(-out / 34) + 0.5 * std::exp(-std::abs(192 - y) / 20.0);
            // The planks are 22 wide. whole(out / 22) numbers them and moves the grain by 9 for
            // each, so that it does not run on across a seam. The seam is the last column of a
            // plank, where the remainder is 21.
            const double grain = 0.1 * brush::lumps(x / 2.0, y / 26.0 + whole(out / 22) * 9, 2);
            double light = 0.14 + glow + grain - (whole(out) % 22 == 21 ? 0.3 : 0);
            if (arch > 0.94) {
                // stone counts the blocks, by angle round the arch and in courses of 18 down the
                // posts. The part after the point is the place within a block, and below 0.08 it
                // is a joint: on a post that is two rows, such as y 126 (7.0) and y 127 (about
                // 7.06).
                const double stone = y < 120 ? direction_to({0, 120}, {out, double(y)}) / 7.5 : y / 18.0;
                light = stone - std::floor(stone) < 0.08 ? 0 : arch < 0.95 ? 0.6 : arch < 1.04 ? 0.36 : 0.06;
            }
            // Light comes through a crack four columns wide and, from y 189 on, under the door.
            // The two middle columns and all rows below 190 take the brightest ember.
            const bool leaks = arch < 0.94 && (out < 2 || y > 188);
            picture.set(x, y, leaks ? embers[out < 1 || y > 190 ? 6 : 5] : brush::shade(timber, light, x, y));
        }
    {
        Figure f(picture);
        for (bool left : {false, true})
            f.group({.at = {176, 0}, .mirrored = left}, [&] {
                for (auto [y, from] : {std::pair{68.0, 146.0}, {146, 160}}) {
                    f.part([&] { f.block({(from + 78) / 2, y}, {(from - 78) / 2, 5}, iron, 9); });
                    f.form({{58, y, cusp}, {74, y - 10}, {82, y, cusp}, {74, y + 10}}, iron, {.puff = 0.4});
                    for (double x = 88; x < from - 3; x += 13) f.ball({x, y}, 2, horn);
                }
                f.strand({{16, 70}, {40, 60}, {50, 38}, {40, 16}}, {8, 1}, horn);
                f.form({{3, 56, cusp}, {24, 62}, {33, 88}, {22, 116}, {3, 130, cusp}}, iron, {.puff = 0.6});
                f.flat({{8, 92}, {27, 80}, {24, 92}, {16, 95}}, embers[5]).dot({18, 86}, embers[6], 2, 7);
                f.line({{6, 89}, {17, 82}, {29, 75}}, iron[4], 3);
                f.strand({{14, 116}, {23, 134}, {16, 152}, {4, 157}}, 2.6, horn);
                for (double tooth : {4, 10, 16})
                    f.flat({{tooth, 113 - tooth / 4}, {tooth + 5, 112 - tooth / 4}, {tooth + 2, 120}}, horn[1]);
            });
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});

// There is a light on behind it, and a latch that even he can reach.
SPRITE(sprWicket, {.width = 24, .height = 32, .origin = {12, 24}, .body = {0, 8, 24, 32}}, [](Figure& f, int) {
    constexpr Ramp iron{0xc890a0, 0x7c5880, 0x4c3860, 0x2c2048};
    f.block({12, 19}, {11, 13}, iron, 5).dot({1, 26}, iron[2], 22, 6);
    // The light goes on first and the planks over it, which leaves a rim: the light begins at
    // column 3, the planks at 5.
    f.dot({4, 9}, embers[6], 16, 23).dot({3, 11}, embers[5], 18, 21);
    for (int plank = 0; plank < 5; plank++)
        f.dot({5.0 + 3 * plank, plank % 4 ? 10.0 : 11.0}, 0x48183c, 2, 21).dot({7.0 + 3 * plank, 11}, 0x17112c, 1, 20);
    f.dot({8, 13}, embers[6], 8, 5).dot({10, 13}, 0x17112c, 1, 5).dot({13, 13}, 0x17112c, 1, 5);
    for (double y : {20, 27}) f.dot({4, y}, iron[2], 9, 2).dot({4, y}, iron[1], 9);
    f.ring({17, 23}, 2, iron[1]).outline();
});

// Something breathes behind it.
class NightmareDoor : public Instance {
public:
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        const double breath = 0.5 + 0.5 * wave(time, 240);
        // The boxes overlap and their light adds up. At full breath the crack gets 0.22 three
        // times, 0.66, as far as 3 from the middle; out to 7 it is 0.44 and out to 14 only 0.22,
        // which makes the edge soft.
        for (double reach : {3, 7, 14}) {
            canvas.box({176 - reach, 4, 176 + reach, 192}, embers[4], 0.22 * breath, Blend::add);
            canvas.box({14, 190 - reach, 338, 192}, embers[4], 0.22 * breath, Blend::add);
        }
    }
};
OBJECT(NightmareDoor, Instance).sprite(sprNightmareDoor).depth(500);

class objGameSaved;
class objPlayerSpawnPoint;

// He stands before it while he is warned, which happens only until he has died behind it.
class playerfinalfate : public objEntity {
public:
    playerfinalfate() {
        slide_on();
        animation_speed = 0;
    }
    void created() override {
        objEntity::created();
        // retry_from_the_shore has set this flag if he died in the fight. The warning is then left
        // out, and the alarm starts take_heart a step later.
        if (global.finalfateobject)
            alarm[1] = 1;
        else
            act(be_warned());
    }
    void alarm1() override { act(take_heart()); }

private:
    Script be_warned() {
        co_await after(100);
        talk(warning, *this, 1);
    }
    Script take_heart() {
        // The spawn point takes over his place, so it is made while he still has one. shore_room
        // has put an objGameSaved into this room as well, and it goes before objLevel is made,
        // with a step between them. destroy comes last, since this script is his own.
        create<objPlayerSpawnPoint>(x, y);
        destroy_all<objGameSaved>();
        co_await after(1);
        create<objLevel>(-50, -50);
        destroy();
    }

    // Built together with the instance, so global.pacifist is read once, when he is made, and a
    // later change does not reach the text.
    const Lines warning = {
        {"Beyond this door is your worst nightmare.#It has been kept warm.", nullptr, &so_generic},
        {global.pacifist ? "The one that you have just had was on the house." : "It has asked after you twice.",
         nullptr, &so_generic},
        {"There is no turning back,#and nothing can be sent back to the kitchen.", nullptr, &so_generic},
        {"This is the end.#Please have your soul ready.", nullptr, &so_generic}};
};
OBJECT(playerfinalfate, objEntity).sprite(sprPlayerIdle_sub);

static const Land Threshold = land("before the last door", scorched_look)
                                  .letter<obj_door>('D', 8, 8,
                                                    [](obj_door& wicket) {
                                                        exit_door(garden_gate)(wicket);
                                                        wicket.sprite = &sprWicket;
                                                    })
                                  .behind<NightmareDoor, Sulphur>();

ROOM(roomShadowLevel_4, Threshold) {
    plan.entry([] {
            global.sub = true;
            global.cantpause = false;
            global.world8locationdisplay = true;
            global.textbox_input_disabled = false;
            window.caption = title_of_the_game;  // a lost fight has had its own
            stop(snd_bloodclot);
            stop(SUCK);
            loop(snd_seawaves);  // he may come from the fight
        })
        .map(R"(
                  D
######################
######################
)")
        .like(shore_room)
        .place<playerfinalfate>(80, 192);
}
