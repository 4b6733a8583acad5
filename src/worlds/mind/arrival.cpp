// His soul comes down on the shore, asleep, behind a feather of its own.
#include "art/scenery_kit.h"
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/kills.h"
#include "worlds/mind/decor.h"
#include "worlds/mind/land.h"
#include "worlds/prison/vessel.h"

// Used for both halves of the descent, so a change here moves the spot where he hovers as well as
// the one where play begins.
constexpr double sinking = 0.4;  // pixels a frame
// Tied to the script in alight: 127 frames at 0.1 come to 12.7, which is still within the last
// picture, number 12. Fewer pictures or a longer wait would start the folding over again.
constexpr int folding_frames = 13;

// ---- The soul

static void wing(Figure& f, double beat, double size, bool mirrored) {
    // Five feathers hang from an arm that beat swings between 20 and 64 degrees. Their roots sit 4
    // to 11 pixels along it and they grow from 7 to 15 pixels long, every other one in the far
    // shade to keep them apart. The arm is drawn last and covers the roots.
    constexpr Ramp down{White, 0xd8fce4, Mint[1], Mint[2]};
    f.group({.at = {mirrored ? -2.0 : 2.0, -12}, .scale = size, .mirrored = mirrored}, [&] {
        const double raised = 42 + 22 * beat;
        for (int i = 0; i < 5; i++) {
            const Point root = polar(4 + 1.75 * i, raised);
            f.limb(root, root + polar(7 + 2 * i, -62 + 21 * i + 24 * beat), {2.2, 1.2}, i % 2 ? down : far(down));
        }
        f.limb({0, 0}, polar(11, raised), {2, 2.6}, down);
    });
}

// The three soul sprites share size and origin and differ only in their number of frames, so he
// does not jump when one replaces another.
constexpr Sprite::Shape soul_shape(int frames) {
    return {.width = 64, .height = 48, .origin = {32, 44}, .frames = frames};
}

// Takes the pose by value and overwrites feet, toes and scarf, so callers decide only about head,
// hands and face. The wings are drawn before the body and therefore lie behind it; at a span of
// 0.15 or less they are left out.
static void winged(Figure& f, double beat, double span, Pose pose, int frame) {
    pose.near_foot = {-2, 0.5};
    pose.far_foot = {2, 1.5};
    pose.near_toe = pose.far_toe = -45;
    pose.scarf = {-8, 13 + 2 * beat};
    Outfit unarmed = vuntari::subconscious;
    unarmed.tool = Outfit::no_tool;
    f.group({.at = soul_shape(1).origin + Point{0, beat}}, [&] {
        if (span > 0.15)
            for (bool mirrored : {false, true}) wing(f, beat, span, mirrored);
        vuntari::draw(f, pose, unarmed, frame);
        vuntari::finish(f, pose, unarmed, frame);
    });
}

// Eight frames match the wave's period of eight, so the last picture runs into the first without a
// jerk.
SPRITE(sprvunt_intro, soul_shape(8), [](Figure& f, int frame) {
    const Pose asleep{.nod = 22, .near_hand = {1, 9}, .far_hand = {4, 9}, .ears = 30, .eye = Pose::shut};
    winged(f, wave(frame, 8), 1, asleep, frame);
});
SPRITE(sprvunt_intro2, soul_shape(8), [](Figure& f, int frame) {
    winged(f, wave(frame, 8), 1, {.nod = -12, .near_hand = {-6, 8}, .far_hand = {7, 9}, .perk = 1}, frame);
});
// One last beat, and he puts them away like an umbrella.
SPRITE(sprvunt_intro3, soul_shape(folding_frames), [](Figure& f, int frame) {
    // Frames 0 to 5 keep the full span, frame 6 has 6/7, and frame 11 has 1/7, which is already
    // too small for winged to draw. Frame 12 reaches zero, with the head nodding the full 14
    // degrees.
    const double span = std::min(1.0, (folding_frames - 1 - frame) / 7.0);
    winged(f, span * wave(frame, 8), span, {.nod = 14 * (1 - span)}, frame);
});

class Soul : public Instance {
public:
    void draw(Canvas& canvas) override {
        const double breath = 2 * wave(game::frames_played(), 140);
        // Added on top of one another, the three circles make the light strongest in the middle,
        // where all of them overlap. They come before the sprite so that the glow stays behind
        // him.
        for (double radius : {40, 30, 21}) canvas.circle({x, y - 15}, radius + breath, Mint[2], 0.09, Blend::add);
        draw_self(canvas);
    }
};
OBJECT(Soul, Instance);

// Second half of the arrival: he folds his wings in the air, sinks the rest of the way and hands
// over to the player.
class obj_finalevunt_playerspawn2 : public Soul {
public:
    void created() override { act(alight()); }
    Script alight() {
        animation_speed = 0.1;
        co_await after(127);
        // Holds the last picture, wings away, while he sinks the remaining 127 x 0.4 = 50.8
        // pixels.
        animation_speed = 0;
        move(sinking, 270);
        co_await after(127);
        halt();
        destroy();
    }
    // Play begins where he was when he was destroyed, so the script has to finish the descent
    // before it calls destroy.
    void destroyed() override { begin_play(place()); }
};
OBJECT(obj_finalevunt_playerspawn2, Soul).sprite(sprvunt_intro3);

static Lines greeting() {
    // Only a count of exactly zero gets the two quiet lines; a single kill is enough for the
    // queen's speech.
    if (kill_counter_get() == 0)
        return {{"It is very quiet inside Vuntari's head.", nullptr, &so_generic},
                {"Even the sea is keeping its voice down.", nullptr, &so_generic}};
    // Gives a line her portrait and her voice. The aside in brackets is written out by hand
    // because it keeps the voice but shows no portrait.
    auto queen = [](std::string_view text) { return Line{text, &passhead_right, &so_demonqueenchat}; };
    return {queen("Well. Look who is up."),
            {"(It has a soul? I had taken that for the packaging.)", nullptr, &so_demonqueenchat},
            queen("I have only just got that body to lie still.#I had to knock it against every wall in the prison."),
            queen("I suppose the noise woke you."),
            queen("And you have put on WINGS.#How pretty. I shall start with those."),
            queen("You have come to save the day, little tofu.#At this hour there is not much of it left."),
            queen("Come along, then. I have a gift for you."),
            queen("Do hurry.^2#It is best served warm.")};
}

// First half of the arrival: he sinks asleep, hangs still, wakes and is spoken to. Its script does
// not destroy the object, and the second half waits for that to happen.
class obj_finalevunt_playerspawn : public Soul {
public:
    void created() override { act(come_down()); }
    Script come_down() {
        animation_speed = 0.1;
        move(sinking, 270);
        // 550 frames at 0.4 are 220 pixels, from -79 down to 141, where he stays for the talk.
        co_await after(550);
        halt();
        co_await after(200);
        sprite = &sprvunt_intro2;
        talk(greeting(), Closing{{}, scr_vuntgenoreject});
    }
    // Starts the second half at the very same spot, so the change of object does not show. From
    // 141 it sinks on to about 192.
    void destroyed() override { create<obj_finalevunt_playerspawn2>(x, y); }
};
OBJECT(obj_finalevunt_playerspawn, Soul).sprite(sprvunt_intro);

// ---- The shore

SPRITE(sprFeatherOfLight, {.width = 17, .height = 9, .origin = {8, 5}}, [](Figure& f, int) {
    f.form({{2, 3, cusp}, {8, 2}, {15, 3, cusp}, {9, 7}}, {White, White, Mint[1], Mint[2]});
    f.line({{0, 2}, {7, 5}, {14, 3}}, Mint[2]).outline({});
});

// It rocks down ahead of him, and rings spread where it meets the water.
class FeatherOfLight : public Instance {
    static constexpr double sea = 168;
    static constexpr int rings_last = 260;
    // age runs while it falls and afloat once it has landed; only one of them moves in a given
    // step.
    int age = 0, afloat = 0;

public:
    void step() override {
        if (y >= sea) {
            if (++afloat == rings_last) destroy();
            return;
        }
        age++;
        x = start.x + 22 * wave(age, 130);
        // The speed stays between 0.25 and 0.85, so it slows down but does not rise, and is sure
        // to reach the sea. Doubling the age makes it hesitate twice in a full swing.
        y += 0.55 - 0.3 * wave(2 * age, 130);
        turn = 28 * wave(age, 130);
    }
    void draw(Canvas& canvas) override {
        // Stays at 1 during the fall, since afloat is still 0, and then fades to nothing over the
        // 260 frames until it is destroyed.
        const double left = 1 - double(afloat) / rings_last;
        // A ring starts every 40 frames and lasts for 120, so there are at most three. At afloat =
        // 100 they are 100, 60 and 20 frames old, with radii of 30, 18 and 6.
        for (int since = afloat; since > std::max(0, afloat - 120); since -= 40)
            for (int degrees = 0; degrees < 360; degrees += 2) {
                // Dividing the height by five lays the circle flat on the water.
                const Point out = polar(0.3 * since, degrees);
                canvas.point(x + out.x, sea + out.y / 5, Mint[1], 0.6 * left);
            }
        canvas.circle(place(), 10, Mint[2], 0.15 * left, Blend::add);
        // The tilt stopped changing on landing; scaling it by what is left lets the feather settle
        // level as it fades.
        canvas.sprite(*sprite, 0, x, y, {.turn = turn * left, .opacity = left});
    }
};
OBJECT(FeatherOfLight, Instance).sprite(sprFeatherOfLight).depth(270);

// A rock in the shallows, with his ears. It sleeps; the waves come up to its nose.
SPRITE(sprSleepingRock, standing(190, 150, 1), [](Figure& f, int) {
    constexpr Ramp stone{0x6a5694, 0x4c3e74, 0x352a58, 0x241c40};
    f.form({{112, 62}, {128, 26}, {150, 6, cusp}, {158, 36}, {152, 70}}, far(stone));
    f.part([&] {
        f.form({{26, 146, cusp},
                {22, 96},
                {30, 56},
                {28, 14, cusp},
                {52, 26},
                {72, 48},
                {118, 46},
                {156, 62},
                {168, 104},
                {164, 146, cusp}},
               stone, {.puff = 0.6})
            .shade({{36, 30}, {50, 38}, {56, 54}, {40, 58}})
            .fold({{98, 48}, {94, 60}, {100, 70}})
            .line({{62, 104}, {74, 112}, {88, 105}}, stone[4], 3)
            .line({{118, 104}, {131, 111}, {143, 102}}, stone[4], 3)
            .shade({{46, 122}, {58, 116}, {68, 124}, {56, 130}}, -1)
            .shade({{138, 122}, {150, 115}, {158, 122}, {150, 129}}, -1);
    });
    // Before the waterlines, which would otherwise be outlined too.
    f.outline({});
    // Three broken lines, two pixels apart and wider towards the front: 14 to 172, 8 to 177, 2 to
    // 182. Shifting the wave by 17 for the next line keeps their gaps from standing in a column.
    for (int line = 0; line < 3; line++)
        for (double x = 14 - 6 * line; x < 172 + 5 * line; x += 3)
            if (wave(x + 17 * line, 47) > -0.6)
                f.dot({x, 144.0 + 2 * line + whole(wave(x, 31))}, mind_look.lip[line ? 1 : 0], 3);
});

ROOM(roomShadowLevel_1, Mind) {
    plan.entry([] {
            stop(snd_windblow);
            loop(snd_seawaves);
            global.sub = global.world8locationdisplay = true;
            global.vuntlow = global.cantpause = false;
        })
        .map(R"(
                                        D
                                    /#######
                      /###\        /########
############################################
############################################
)")
        .like(shore_room)
        .place<FeatherOfLight>(110, -6)
        .place<obj_finalevunt_playerspawn>(176, -79);
    landmark(plan, sprSleepingRock, 31, 11.4);
    decorate(plan, {{sprDreamReeds, 1},
                    {sprDreamReeds, 2.6, 1},
                    {sprDreamShell, 5.5},
                    {sprPaperBoat, 17},
                    {sprDreamReeds, 20, 2},
                    {sprNightLight, 24.5},
                    {sprDreamShell, 33, 1},
                    {sprNightLight, 37.5, 1},
                    {sprDreamReeds, 43, 1}});
}
