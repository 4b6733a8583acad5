// The devil's studio plays along: its lamps show what the cube is up to, the board counts him down, and in his second
// phase the far wall parts. For the rematch nobody has tidied up.
#include "art/brush.h"
#include "art/fonts.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "props/chef.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/trials/boss/devil.h"
#include "worlds/trials/boss/set_pictures.h"

// Draws the scenery of the fight and lays out the two rooms that use it. Three instances share the
// work from back to front by depth: the night outside, the studio with its far wall, and the lamps
// and audience in front. They look up the devil, his cube and the player anew in each step or
// drawing and only read from them, so the scenery follows the fight without steering it. Both
// rooms are built by stage() on the same land, and is_wrecked() switches pictures and numbers for
// the finale.
class CurtainUp;
class RisingEmbers;
class demonfightfinale_wait;
class demonfightfinale_wait_cube;
class objBloodController;
class objSolidBlock;
class objYellowDevilBoss_intro;
class goldrush;
class obj_3d_floor_2;
class obj_demonbreak_freezeframe;
class obj_demoncube_door_bossend;
class obj_demoncube_dropvuntred;
class obj_demontrans_bossend;

using namespace devils_set;

namespace {

constexpr int lamps = 30;  // on the board: one for each blow that he can take
// The wall gains 1/70 in each step, so it is fully open after 70 of them.
constexpr int frames_to_part = 70;

// Also serves as a frame number: false gives picture 0 and true picture 1, so those sprites need
// the tidy picture first and the wrecked one second.
bool is_wrecked() { return room.name == roomBossPrototype_finale; }

void wire_cube(Canvas& canvas, Point middle, double half, double yaw, Colour colour, double opacity) {
    auto corner = [&](int number, double level) {
        // Half a side times 1.41 is the way from the middle to a corner: a half of 10 puts the
        // corners 14.1 out. Flattening y to 0.4 then tilts the square into a view from an angle.
        const Point round = polar(half * 1.41, yaw + 90 * number);
        return middle + Point{round.x, round.y * 0.4 + level * half * 0.9};
    };
    for (int number = 0; number < 4; number++) {
        canvas.line(corner(number, -1), corner(number, 1), colour, opacity);
        // After corner 3 comes number 4, which is a full turn of 360 degrees and so corner 0
        // again; the ring closes without a special case.
        for (double level : {-1, 1}) canvas.line(corner(number, level), corner(number + 1, level), colour, opacity);
    }
}

}

// Other cubes drift by out there, with other shows in them.
class DevilsNight : public Instance {
public:
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprDevilsNight, is_wrecked(), 0, 0);
        for (int i = 0; i < 7; i++) {
            // Runs from 0 to 1 in 420 frames and starts over, with the seven cubes 60 frames
            // apart. Its square sets distance and size, so they gather speed as they come: at 0.5
            // a cube is 20 + 190 / 4 = 67.5 out and its half side is 5.5.
            const double near = std::fmod(time / 420.0 + i / 7.0, 1);
            // Multiplying by 3 and taking the rest by 7 gives 0, 3, 6, 2, 5, 1, 4: seven different
            // directions between 18 and 162 degrees, with cubes that follow each other kept well
            // apart.
            const Point way = polar(20 + 190 * near * near, 18 + i * 3 % 7 * 24);
            // Full opacity comes after a third of the way, so a cube that starts over fades in
            // instead of popping up.
            wire_cube(canvas, vanishing + Point{way.x, 0.7 * way.y - 14}, 2 + 14 * near * near, time + 50 * i,
                      is_wrecked() ? Ember[3] : Lilac[3], std::min(1.0, 3 * near));
        }
    }

private:
    int time = 0;
};
OBJECT(DevilsNight, Instance).depth(610);

// Before the golden floor, behind the actors.
class DevilsStudio : public Instance {
public:
    void step() override {
        time++;
        // In the finale a single step opens the wall completely. Otherwise it moves only while the
        // golden floor exists, and nothing here closes it again.
        if (is_wrecked() || exists<obj_3d_floor_2>())
            parted = approach(parted, 1, is_wrecked() ? 1 : 1.0 / frames_to_part);
        // A twelfth of the distance, reached by a tenth of the rest per step: a player 120 to the
        // right draws the iris 10 that way. Without a player it stays where it last looked.
        if (const objPlayer1* player = first<objPlayer1>()) gaze = std::lerp(gaze, (player->x - eye.x) / 12, 0.1);

        const objYellowDevilBoss_cube* cube = first<objYellowDevilBoss_cube>();
        const Instance* way_out = first(info<obj_demoncube_door_bossend>);
        // Stays true once the way out has been seen, even if that instance is gone later, so the
        // bulbs stay dark.
        over = over || way_out;
        gloom = approach(gloom, over || (cube && cube->desperate_mode) ? 0.6 : 0, 0.015);
        // The spotlight glides 12% of the way to whichever of these is there, and rests when none
        // is. They are looked up by Type because they share only Instance, and x is all that is
        // needed.
        for (const Type* star : {&info<objYellowDevilBoss_intro>, &info<demonfightfinale_wait>,
                                 &info<objYellowDevilBoss>, &info<obj_demoncube_door_bossend>})
            if (const Instance* it = first(*star)) spot = std::lerp(spot, it->x, 0.12);
    }
    void draw(Canvas& canvas) override {
        if (parted < 1) draw_far_wall(canvas);
        canvas.sprite(sprDevilsShell, is_wrecked(), 0, 0);
        draw_bulbs(canvas);
        canvas.sprite(sprDevilsSign, is_wrecked(), vanishing.x, is_wrecked() ? whole(wave(time, 130)) : 0);
        // Laid over what has been drawn so far, and before the beam and the warning, so that those
        // two stay bright in the dark.
        if (gloom > 0) canvas.fill(0x06030c, gloom);
        const Point lamp{std::lerp(vanishing.x, spot, 0.6), -30};
        canvas.triangle(lamp, {spot - 30, boards}, {spot + 30, boards}, Cream, 0.07 + gloom / 6);
        const objYellowDevilBoss_cube* cube = first<objYellowDevilBoss_cube>();
        if (cube && cube->takes_aim() && cube->attack_target_x != 0) draw_warning(canvas, *cube);
    }

private:
    int time = 0;
    double parted = 0, gloom = 0;  // 0 to 1
    double gaze = 0, spot = vanishing.x;
    bool over = false;

    void draw_far_wall(Canvas& canvas) const {
        const Picture& wall = sprDevilsWall.frame(0);
        // Squared for a slow start: halfway through the time the wall is only a quarter open.
        // Whole pixels keep the halves and the iris in step.
        const double gone = parted * parted, aside = whole(gone * back.width() / 2);
        auto piece = [&](Box part, double dx, double dy) {
            // The wall picture has a border of 8 pixels, so a place in the room lies 8 further
            // right and down in the picture.
            canvas.part(wall, part.moved(8, 8), part.left + dx, part.top + dy);
        };
        // What would slide out of the room is cut off first. With back.left at 40 and aside at 60,
        // the cut begins at 60 and lands at 0, the edge of the room.
        piece({back.left + std::max(0.0, aside - back.left), back.top, eye.x, back.bottom}, -aside, 0);
        piece({eye.x, back.top, back.right - std::max(0.0, aside - back.left), back.bottom}, aside, 0);
        piece({-8, back.bottom, room.width + 8, boards}, 0, whole(gone * (boards - back.bottom)));

        const Picture& iris = sprDevilsIris.frame(0);
        // The seam is where the wall's middle crosses the 32 pixels of the iris. Looking straight
        // ahead it is 16; with a gaze of 10 it is 6, so 6 columns leave with the left half and 26
        // with the right. The clamp covers a gaze so far aside that one half gets nothing.
        const double left = whole(eye.x + gaze) - 16, seam = std::clamp(eye.x - left, 0.0, 32.0);
        canvas.part(iris, {0, 0, seam, 32}, left - aside, eye.y - 15);
        canvas.part(iris, {seam, 0, 32, 32}, left + seam + aside, eye.y - 15);
    }

    static Ramp mood() {
        const objYellowDevilBoss_cube* cube = first<objYellowDevilBoss_cube>();
        if (!cube || !cube->target) return Gold;
        // The order decides when several are true: tiredness hides a charge, and a charge hides
        // desperation.
        if (cube->target->is_fatigued) return Leaf;
        if (cube->target->is_demonic_charge) return Lilac;
        return cube->desperate_mode ? Blood : Gold;
    }

    // Round the far wall, from both feet up to the middle.
    void draw_bulbs(Canvas& canvas) const {
        const Ramp ramp = mood();
        const objYellowDevilBoss* devil = first<objYellowDevilBoss>();
        const int beat = time / (devil && devil->is_demonic_charge ? 3 : 9);
        for (int bulb = 0; bulb < 17; bulb++) {
            const double along = 9.0 * bulb, high = back.height() - 6;
            // Bulbs sit 9 apart along a bent path: first up to high, then inwards with what is
            // left. With a high of 90, bulb 12 at 108 is 90 up and 18 across.
            const Point place{back.left - 2 + std::max(0.0, along - high), back.bottom - 8 - std::min(along, high)};
            for (double x : {place.x, room.width - place.x}) {
                // Taken from the bulb's number and place, so the same ones stay broken from frame
                // to frame and the two sides differ.
                const bool blown = over || (is_wrecked() && brush::scatter(bulb + whole(x), 1) < 0.45);
                // Beat 0 lights bulbs 0, 3 and 6, beat 1 lights 1, 4 and 7, and so on: the light
                // runs from the feet to the middle.
                const bool lit = !blown && (beat + 2 * bulb) % 3 == 0;
                if (lit) canvas.circle({x, place.y}, 4, ramp[2], 0.25);
                canvas.box({x - 1, place.y - 1, x + 2, place.y + 2}, blown ? Ink : ramp[lit ? 1 : 3]);
            }
        }
    }

    // As wide as the blast will be.
    void draw_warning(Canvas& canvas, const objYellowDevilBoss_cube& cube) const {
        const double at = whole(cube.attack_target_x), strength = cube.is_above_player ? 1 : 0.4;
        canvas.box({at - 9, cube.y, at + 9, boards}, Gold[2], 0.2 * strength);
        for (double side : {-9, 8}) canvas.box({at + side, cube.y, at + side + 1, boards}, Gold[1], 0.7 * strength);
        // The arrows slide down one pixel a frame and jump back after 12, which is also their
        // spacing, so the jump cannot be seen.
        for (double y = cube.y + time % 12; y < boards - 5; y += 12)
            canvas.triangle({at - 5, y}, {at + 5, y}, {at, y + 5}, Gold[1], strength);
    }
};
OBJECT(DevilsStudio, Instance).depth(200);

// The front of the stage, and the house. It is on his side.
class DevilsHouse : public Instance {
public:
    void created() override { lit = is_wrecked() ? 5 : lamps; }
    void step() override {
        time++;
        const objYellowDevilBoss* devil = first<objYellowDevilBoss>();
        const objPlayer1* player = first<objPlayer1>();
        // Two points of health to a lamp, rounded up: 7 left give four lamps, and the last one
        // burns until nothing is left. Without a devil the board keeps its count.
        if (devil) lit = std::ceil(devil->health_current / 2);
        // Has to follow the count from his health, or that would light the board again.
        if (first(info<obj_demonbreak_freezeframe>)) lit = 0;
        flashes = devil && devil->white > 0;

        applause = std::max(0, applause - 1);
        // Set anew for as long as there is a reason, so the clapping goes on for 40 frames after
        // it ends.
        if (devil && (devil->state_current == devil->taunt || devil->phase3_active || (player && player->white > 0)))
            applause = 40;
        if (lit == 0) toppled += 0.04;
    }
    void draw(Canvas& canvas) override {
        for (int lamp = 0; lamp < lamps; lamp++) {
            const Box bulb = Box{0, 0, 5, scoreboard.height()}.moved(scoreboard.left + 6 * lamp, scoreboard.top);
            const bool on = lamp < lit;
            // Lamps count from 0, so the one numbered lit is the first dark one, the lamp just
            // lost, and it flashes while he is white from the blow.
            canvas.box(bulb, on ? Gold[2] : flashes && lamp == lit ? White : Colour(0x3a1026));
            if (on) canvas.box({bulb.left, bulb.top, bulb.right - 1, bulb.top + 3}, Gold[1]);
        }
        for (double x : {41, 311}) draw_prompt(canvas, x);
        for (int seat = 0; seat < 11; seat++) draw_fan(canvas, seat);
    }

private:
    int time = 0, applause = 0;
    double lit = 0, toppled = 0;
    bool flashes = false;

    void draw_prompt(Canvas& canvas, double x) const {
        const bool on = applause > 0 && time % 24 < 18;
        const Box plate{x - 27, scoreboard.top - 2, x + 27, scoreboard.bottom + 2};
        canvas.box(plate.grown(1), 0x684024);
        canvas.box(plate, on ? Blood[3] : Colour(0x12060e));
        canvas.text("APPLAUSE", x, plate.middle().y,
                    {.font = &fontButtons, .colour = on ? Cream : Colour(0x5a1028), .across = 0.5, .down = 0.5});
    }

    // With nobody left to pull their strings they sink, one after the other.
    void draw_fan(Canvas& canvas, int seat) const {
        if (is_wrecked() && seat % 4 == 2) return;
        const double hop = applause > 0 ? 4 * std::abs(wave(time + 5 * seat, 26)) : 0;
        // At 0.04 a step the first fan can start to sink after 75 steps. The scatter holds each
        // seat back by its own amount, and the sinking itself takes 25.
        const double sunk = std::clamp(toppled - 3 - brush::scatter(seat, 2) * 4, 0.0, 1.0);
        // Frames 0 to 2 are three fans at rest, and 3 to 5 the same three cheering.
        canvas.sprite(sprDevilsFan, seat % 3 + (applause > 0 ? 3 : 0), 16 + 32 * seat,
                      room.height + 6 + seat % 2 * 3 - hop + 40 * sunk * sunk);
    }
};
OBJECT(DevilsHouse, Instance).depth(55);  // before the jam that runs down the stage

static Land::Ground stage_front(const RoomPlan& plan) {
    // Asks the plan instead of is_wrecked(), which goes by the current room and not by the one
    // being laid out.
    const bool wrecked = plan.name == roomBossPrototype_finale;
    return {PiecedPicture([wrecked](Picture& piece, int left, int top) {
        Canvas(piece, left, top).sprite(sprDevilsBoards, wrecked, 0, 0);
    })};
}

static const Land InsideTheCube = Land("inside the cube")
                                      .ground(stage_front, "long")
                                      .letter<objSolidBlock>('#')
                                      .behind<DevilsNight, DevilsStudio, DevilsHouse>();

static void stage(RoomPlan& room) {
    room.map(R"(
.
.
.
.
.
.
.
.
.
.
######################
######################
######################
######################
)");
    room.place<objBloodController>(0, 0).on("Instances_7");
    room.place<CurtainUp>(0, 0).place<obj_demontrans_bossend>(0, 0);
    for (double x = 16; x < 352; x += 64) room.place<goldrush>(x, 104);  // along the golden floor
}

// Shared by both rooms, so that he waits in the finale just where he made his entrance.
constexpr Point his_mark{264, boards - 21};

ROOM(roomBossPrototype, InsideTheCube) {
    // The flag is global and outlasts the room, so it is cleared here for each new fight.
    about(plan).when_he_appears = [](Instance&) { global.head_yellowboss_helper_spawned = false; };
    about(plan).while_he_plays = zid_helps_against_devil;
    about(plan).after_death = [] { go_to(roomIllusion_retry_bossfight); };
    plan.like(stage)
        .entry([] {
            stop(snd_mainmenu);
            loop(snd_heartbeat);
        })
        .place<obj_demoncube_dropvuntred>(88, 96)
        .place<objYellowDevilBoss_intro>(his_mark.x, his_mark.y);
}

ROOM(roomBossPrototype_finale, InsideTheCube) {
    about(plan).while_he_plays = zid_helps_against_devil;
    about(plan).after_death = [] { go_to(roomIllusion_retry_bossfight); };
    plan.like(stage).place<RisingEmbers>(0, 0).place<demonfightfinale_wait_cube>(184, 152).place<demonfightfinale_wait>(
        his_mark.x, his_mark.y);
}
