// The press, which has flattened a great many cans. Along the floor each gate hangs on a parcel, and opens when that is
// broken; what comes out runs ahead to the end. Over the gates there is a way for those who can leave a place at once.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "sidegames/second_challenge/dungeon.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

// Forward declarations are enough here, because the classes are used as names for info and place
// and nothing below looks inside them.
class objDybbukbox;
class objVunt_rundemon;

// The drawing, the length of travel and the clipping in draw all use this height, so a change
// reaches all three. The room counts on it too: with tiles of 16, a gate placed at 128 ends at
// 192, the top of floor row twelve.
constexpr int gate_height = 4 * tile_size;

SPRITE(sprParcelGate, {.width = 16, .height = gate_height, .origin = {0, 0}}, [](Figure& f, int) {
    for (double x : {1.0, 6.0, 11.0})
        f.dot({x, 0}, brass[2], 4, gate_height - 5)
            .dot({x, 0}, brass[1], 1, gate_height - 5)
            .dot({x + 3, 0}, brass[4], 1, gate_height - 5)
            .flat({{x, gate_height - 5}, {x + 4, gate_height - 5}, {x + 2, gate_height - 1}}, brass[3]);
    for (double y : {6.0, 30.0, 50.0})
        f.dot({0, y}, brass[3], 16, 4).dot({0, y}, brass[1], 16).dot({7, y + 1}, Ink, 2, 2);
});

// It flies up into its slit when the weight at the other end of the string is gone.
class ParcelGate : public objSolid {
public:
    ParcelGate() { breakable = false; }
    // The search waits for the start of the room, when the parcels from the map are in place.
    // Nearness is the one tie between a gate and its parcel, so their spacing decides which string
    // goes where.
    void room_start() override { parcel = nearest(info<objDybbukbox>, place()); }
    void end_step() override {
        objSolid::end_step();
        constexpr double slit = 6;  // is all that stays below
        // The gate stays as long as its parcel can be found; without a parcel it opens at once.
        // With tiles of 16 the limit is a rise of 58: steps of 4 pass 56 and stop at 60.
        if (parcel.even_asleep() || y <= start.y - gate_height + slit) return;
        // y equals start.y until the first step upwards, so the lock is heard once.
        if (y == start.y) play(snd_lockopen);
        y -= 4;
    }
    void draw(Canvas& canvas) override {
        // Looked up anew at each draw, so the string follows a parcel that is moved and disappears
        // with it. The pulley is measured from start.y and does not rise with the gate.
        if (const Instance* weight = parcel.even_asleep()) {
            const Point pulley{x - 6, start.y + 3}, knot{weight->x, weight->box().top};
            canvas.line(pulley, knot, Bone[3]);
            canvas.line({x, start.y + 3}, pulley, Bone[3]);
            canvas.circle(pulley, 3, brass[2]);
            canvas.circle(pulley, 1, Ink);
        }
        // Cuts off at the top as much as the gate has risen and draws the rest at its old height.
        // After a rise of 20 the picture's rows from 20 down appear at start.y, so nothing shows
        // above the slit.
        canvas.part(sprParcelGate.frame(0), {0, start.y - y, 16, gate_height}, x, start.y);
    }

private:
    Ref<Instance> parcel;
};
OBJECT(ParcelGate, objSolid).sprite(sprParcelGate).depth(behind_the_ground - 5);

// What it has pressed until now: as dim as the walls, or he would take them for stairs.
SPRITE(sprFlatCans, standing(120, 92, 1), [](Figure& f, int) {
    // Nine cans at the bottom and one fewer in each row above, 45 in all. Each row moves in by 6,
    // half the distance between two cans, so the last can stands at 60, the middle of the picture,
    // before its small shift.
    for (int row = 0; row < 9; row++)
        for (int i = 0; i < 9 - row; i++) {
            const Point at{12.0 + 12 * i + 6 * row + among(4, i, row, 1), 87.0 - 9 * row};
            // Where among gives 0, the paint goes through far twice and that can is the dimmer.
            const Ramp paint = far(among(4, i, row, 2) ? relief : far(relief));
            f.part([&] {
                f.group({.at = at, .tilt = among(17, i, row, 3) - 8.0}, [&] {
                    f.block({0, 0}, {9, 5}, paint, 7).dot({-7, -5}, paint[1], 14).dot({-2, -6}, paint[2], 4);
                    f.stroke({{-8, 0}, {-5, 2}, {-2, -1}, {2, 2}, {5, -1}, {8, 1}}, paint[4])
                        .dot({-7, 3}, paint[3], 14);
                });
            });
        }
    f.outline(Colour{});
});

static const Land Press = dungeon_land("the tomb's press");

// The gates stand half a tile inside the two-tile blocks above them. The d marks are at columns
// 56, 62 and 68, so the one to the left of each gate is nearer, by 2.5 columns against 3.5; other
// spacing could give two gates the same parcel.
ROOM(roomkaizo_dungeon_3, Press) {
    plan.map(R"(
####################################################################################################################
                   K           K       K        K   K     K     K     K                           K      K


                                                                                                                  D
                                                                                                                 ###
              ##                     #       ###                                       ####                      ###
              ##                    ##       ###    ##    ##    ##    ##               ####                      ###
              ##                                                                       ####                      ###
              ##                                                                       ####                      ###
  P           ##                                                                       ####                      ###
####     ^    ##               ^       ^                d     d     d                 ^####       ^      ^       ###
###############################x####xxx#xxxxxxx################################################xxx#xxxxxx#xxxxxxx###
####################################################################################################################
)")
        .like(begin_on_foot)
        .place<ParcelGate>(58.5 * tile_size, 128)
        .place<ParcelGate>(64.5 * tile_size, 128)
        .place<ParcelGate>(70.5 * tile_size, 128)
        .place<objVunt_rundemon>(80 * tile_size, 176);
    landmark(plan, sprFlatCans, 9, 12);
    landmark(plan, sprFlatCans, 38, 12);
    landmark(plan, sprFlatCans, 76, 12);
    landmark(plan, sprFlatCans, 90, 12);
}
