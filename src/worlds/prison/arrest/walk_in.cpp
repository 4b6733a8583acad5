// The long corridor from the gate to the booking room.
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "effects/camera.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/prison/arrest/inmates.h"
#include "worlds/prison/arrest/poses.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

class objTransition;

// An officer on his way in.
class object1488 : public Instance {
public:
    // Sets the pace and the way to the left for everybody who walks here. Derived classes call it
    // first and then start their own script, which stops him again.
    void created() override {
        frame = random_whole(0, sprite->frames - 1);
        animation_speed = 0.2;
        move(1, 180);
    }
    void step() override {
        // From 1 to 0 in about 20 frames. The lower bound stops it at exactly 0, which
        // object1488_enterdoor waits for.
        if (is_inside) opacity = std::max(0.0, opacity - 0.05);
    }

protected:
    // Set by the scripts of those who go through the door. A plain object1488 never sets it, so he
    // walks on past the door without fading.
    bool is_inside = false;
};
OBJECT(object1488, Instance).sprite(sprOfficerEscort);

// The one who goes first through the door.
class object1488_enterdoor : public object1488 {
public:
    void created() override {
        object1488::created();
        act(go_in());
    }
    void step() override {
        object1488::step();
        if (opacity <= 0) destroy();
    }
    // He starts at 860 and walks 1 a frame, so after 740 frames he is at 120, where corridor has
    // put the open door. A new start, pace or door needs a new number here.
    Script go_in() {
        co_await after(740);
        halt();
        show(sprOfficerIdle, 0.2);
        // Looks left while he waits. The picture from behind must not be mirrored, so this is
        // taken back before it is shown.
        stretch.x = -1;
        co_await after(20);
        stretch.x = 1;
        show(sprOfficerDoor, 0.6);
        play(snd_enterdoor);
        // The fade begins once he has taken a few steps.
        co_await after(10);
        is_inside = true;
    }
};
OBJECT(object1488_enterdoor, object1488);

// Vuntari, who needs a moment.
class object1488_vunt : public object1488 {
public:
    void created() override {
        object1488::created();
        act(go_in());
    }
    // From 880 he stops at 150 after 730 frames, hesitates for 50, and covers the last 30 to the
    // door at 120. The officer has started to fade at 770 and is gone by the time he gets there at
    // 810. Unlike him, Vuntari is not destroyed once he has faded: his script has still to wait
    // 100 frames and change the room.
    Script go_in() {
        co_await after(730);
        halt();
        show(sprPlayerIdle_low, 0.2);
        co_await after(50);
        move(1, 180);
        show(sprPlayerRun_low, 0.2);
        co_await after(30);
        halt();
        show(sprPlayerIdle_low, 0.2);
        co_await after(10);
        stretch.x = -1;
        show(sprPlayerDoor, 0.6);
        play(snd_enterdoor);
        co_await after(30);
        is_inside = true;
        co_await after(100);
        go_to(roomPrisonLevel_cap1);
    }
    // A door does not give him back his scarf and his axe.
    void draw(Canvas& canvas) override {
        // sprPlayerDoor serves only as a sign that he is at the door; another picture is drawn in
        // its place. Its frame comes from the game's own count, at the 0.6 that show was given.
        if (sprite != &sprPlayerDoor) return draw_self(canvas);
        canvas.sprite(sprPlayerDoor_low, 0.6 * static_cast<double>(game::frames_played()), x, y,
                      {.xscale = stretch.x, .opacity = opacity});
    }
};
OBJECT(object1488_vunt, object1488).sprite(sprPlayerRun_low);

// ---- The corridor

SPRITE(sprGalleryRail, {.width = 80, .height = 24, .origin = {0, 16}}, [](Figure& f, int) {
    constexpr Ramp iron = dimmed(Steel, 0.5);
    // The first post is wider and lighter than the rest. The piece is as long as a bay, so hung
    // end to end it repeats without a gap.
    for (double x = 0; x < 80; x += 10) f.dot({x, 1}, iron[x == 0 ? 2 : 4], x == 0 ? 2 : 1, 15);
    f.dot({0, 0}, iron[2], 80, 1).dot({0, 1}, iron[4], 80, 1).dot({0, 8}, iron[4], 80, 1);
    f.dot({0, 16}, iron[4], 80, 6).dot({0, 16}, iron[2], 80, 1).dot({0, 22}, gloom_line, 80, 2);
    for (double x = 4; x < 80; x += 8) f.dot({x, 19}, iron[3]);
    f.outline({});
});

// Linoleum squares that slide by in perspective, and the dark under the roof.
class FloorAndRoof : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr Colour squares[] = {0x545c68, 0x323a48}, dark = 0x0a0a14;
        const Box seen = canvas.view();
        for (double y = corridor_floor; y < 224; y++) {
            // Squares widen with nearness, while the rows go by its logarithm, so that they too
            // grow deeper towards us.
            const double wide = 20 * nearness(y), near_row = std::floor(9 * std::log(nearness(y)));
            // Darker by a fourteenth with every 4 lines downwards.
            const double gloom = std::floor((y - corridor_floor) / 4) / 14;
            const int middle = static_cast<int>(seen.middle().x / 20);
            for (int square = middle - 10; square <= middle + 10; square++) {
                // Scales the distance from the middle of the view. With the middle at 512, square
                // 26 begins at 520 where nearness is 1 and at 528 where it is 2. Squares belong to
                // places in the room, so they slide as the view moves.
                const double left = seen.middle().x + (square * 20 - seen.middle().x) * nearness(y);
                // Adding 20 keeps the pattern, being even, and lifts squares left of the room's
                // edge, such as -10, out of the negative, where the remainder could not serve as
                // an index.
                const Colour colour = squares[(square + 20 + static_cast<int>(near_row)) % 2];
                canvas.box({left, y, left + wide, y + 1}, mix(colour, dark, gloom));
            }
        }
        // The bands overlap: the top 12 lines are darkened four times and those from 24 to 32
        // once, so the dark thins out downwards.
        for (double low : {12, 18, 24, 32}) canvas.box({seen.left, 0, seen.right, low}, dark, 0.3);
    }
};
OBJECT(FloorAndRoof, Instance).no_sprite().depth(200);

// Between him and us, so they pass faster than he walks.
class NearPillars : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double apart = 420, dark_width = 22;
        // On screen the pillar moves 1.6 for each 1 of the view: with the view at 0 it stands at
        // 342, with the view at 10 at 326. It comes round every 420 and slips out fully at the
        // left, down to -22, before it starts again.
        const double left = canvas.left + whole(apart - std::fmod(canvas.left * 1.6 + 56, apart)) - dark_width;
        canvas.box({left, 0, left + dark_width, 224}, 0x0a0a14);
        canvas.box({left + 2, 0, left + 4, 224}, 0x1e2230);
        for (double y = 6; y < 224; y += 14) canvas.box({left + 9, y, left + 12, y + 3}, 0x1e2230);
    }
};
OBJECT(NearPillars, Instance).no_sprite().depth(-100);

static void corridor(RoomPlan& room) {
    constexpr double gallery = 92;
    constexpr CellDoor::Kind upstairs[] = {CellDoor::shut, CellDoor::watching, CellDoor::supper, CellDoor::watching,
                                           CellDoor::chained};
    // Thirteen bays of 80 make 1040, enough for the room's 1024. hang counts in sixteenths of that
    // scale, so 5 * bay is the same place as 80 * bay.
    for (int bay = 0; bay < 13; bay++) {
        // The kind is copied into the function, so each door keeps its own whenever it is run.
        room.place<CellDoor>(80 * bay + 40, gallery, [kind = upstairs[bay % 5]](CellDoor& door) { door.frame = kind; });
        hang(room, sprGalleryRail, 5 * bay, gallery / 16);
        hang(room, sprPrisonTube, 5 * bay, 2.6, bay % 4 == 3);
    }
    row_of_cells(room, 840);
    pipe(room, {{0, 1.5}, {64, 1.5}});
    // The two who go in stop at this 120. Their scripts reach it by counting frames, so it cannot
    // be moved alone.
    room.place<CellDoor>(120, corridor_floor, [](CellDoor& door) { door.frame = CellDoor::open; });
    notice(room, "BOOKING", 7.5, 7.4);
    notice(room, "WAY IN", 59, 7.4);
    lamp(room, 10.5, 6.2, 11);
    lamp(room, 61.5, 6.2, 11);
    hang(room, sprPrisonDecor, 13.4, 8.2, 4);
    hang(room, sprPrisonDecor, 4.6, 8.4, 3);
    hang(room, sprPrisonDecor, 56.6, 8.4, 9);
    // Only the first pair names its type, and the others take theirs from it.
    for (auto [thing, column] : {std::pair{4, 12.6}, {3, 4.4}, {5, 2.0}, {0, 58.5}, {2, 62.0}})
        hang(room, sprOfficeThings, column, 11, thing);
}

ROOM(roomPrisonLevel_1_Walkin, Cells) {
    plan.size(1024, 224)
        .like(corridor)
        .entry([] {
            stop(snd_windblow);
            loop(snd_prisonamb);
            // Starts the view at the right end, as everybody comes from there and walks left.
            view.x = room.width - view.width;
        })
        .place<FloorAndRoof>(0, 0)
        .place<NearPillars>(0, 0)
        .place<object1488>(738, 168)
        .place<object1488>(770, 168, [](Instance& it) { it.show(sprOfficerAxe_Take, 0.4); })
        .place<object1488_enterdoor>(860, 168)
        .place<object1488_vunt>(880, 176)
        .place<objCamera_run_fixed>(0, 0, [](Camera& camera) { camera.target = info<object1488_vunt>; })
        .place<objTransition>(0, 0);
}
