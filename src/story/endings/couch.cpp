// An evening at home. A butler on his day off brings three sleepers something to eat.
#include "art/brush.h"
#include "cast/corn_dog.h"
#include "cast/devil.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "story/endings/props.h"
#include "story/endings/sets.h"

class objServant_credit;
class objTransition;

// ---- The sleepers

namespace {

enum Doze { sound_asleep, one_eye_open, helping_himself, chewing };

void sleepers(Figure& f, Doze doze) {
    // The couch is painted in two halves with the sleepers between them: back and cushions first,
    // then the seat and the arms after everybody, so that they sink into it.
    f.form({{6, 58, cusp}, {4, 26}, {14, 16}, {104, 16}, {114, 26}, {112, 58, cusp}}, far(Sea), {.puff = 0.3});
    for (double x : {24, 59, 94})
        f.form({{x - 17, 44, cusp}, {x - 16, 22}, {x + 16, 22}, {x + 17, 44, cusp}}, Sea, {.puff = 0.3});
    f.group({.at = {28, 34}, .tilt = 14, .scale = 0.8}, [&] { steward::draw(f, {.lid = 1, .smile = 0.6, .nod = 6}); });
    f.group({.at = {60, 54}}, [&] {
        Pose he{.hips = {0, -3},
                .nod = 12,
                .near_foot = {5, 2},
                .far_foot = {8, 3},
                .near_hand = {-3, 5},
                .far_hand = {5, 6},
                .eye = Pose::shut};
        // The pose starts out fast asleep, and these two cases change it. The other two keep the
        // shut eye, so he sleeps on while somebody helps himself.
        if (doze == one_eye_open) he.eye = Pose::half, he.nod = 0;
        if (doze == chewing) he.eye = Pose::smile;
        vuntari::draw(f, he, vuntari::unarmed);
    });
    f.group({.at = {92, 58}, .scale = 0.8}, [&] {
        // Reaching changes the tilt and the near hand. At a scale of 0.8, the 104 to the left come
        // to about 83 pixels, past both of the others and toward the little table.
        const bool reaches = doze == helping_himself;
        devil::draw(f, {.lift = -8,
                        .tilt = reaches ? 8.0 : -6.0,
                        .near_foot = {-6, 2},
                        .far_foot = {9, 2},
                        .near_hand = reaches ? Point{-104, 22} : Point{-12, 8},
                        .far_hand = {14, 9},
                        .grin = 0,
                        .lid = 1,
                        .droop = 14,
                        .squash = 2,
                        .chewing = 0});
    });
    f.form({{2, 64, cusp}, {2, 50, cusp}, {59, 53}, {116, 50, cusp}, {116, 64, cusp}}, Sea, {.puff = 0.4});
    for (double x : {2, 108}) f.part([&] { f.block({x + 4, 50}, {6, 13}, Sea, 3); });
}

constexpr Sprite::Shape couch_shape{.width = 120, .height = 68, .origin = {60, 55}};
auto with_them(Doze doze) {
    return [doze](Figure& f, int) { sleepers(f, doze); };
}

}

SPRITE(sprCouch, couch_shape, with_them(sound_asleep));
SPRITE(sprCouch_2, couch_shape, with_them(one_eye_open));
SPRITE(sprCouch_3, couch_shape, with_them(helping_himself));
SPRITE(sprCouch_4, couch_shape, with_them(chewing));

// ---- The servant

namespace {

enum Service { waits, serves, has_served, bows };

void servant(Figure& f, double stride, Service service, bool has_tray) {  // from between his spats
    const double bow = service == bows ? 34 : service == serves ? 16 : 0;
    // The far leg, side 1, comes first so that the near one covers it. A positive stride parts the
    // feet evenly and a negative one draws them together, so a single number drives the walk.
    for (double side : {1, -1}) {
        const double foot = side * (2 + stride);
        f.limb({side * 1.6, -8}, {foot, -2}, 1.2, side > 0 ? far(Steel) : Steel).ball({foot + 0.8, -1}, {2, 1}, Earth);
    }
    f.group({.at = {0, -7}, .tilt = -bow}, [&] {
        f.block({0, -5}, {4, 5}, far(far(Steel)), 3).dot({0, -9}, White, 2, 6).dot({0, -9}, Blood[2], 2, 2);
        f.block({0, -14}, {5, 4}, Wood, 7)
            .dot({-5, -15}, Gold[2], 2, 2)
            .dot({3, -15}, Gold[3], 2, 2)
            .dot({-1, -15}, Gold[1], 2, 2);
        f.ball({0, -18}, {4.5, 4}, far(far(Steel)), 0).limb({-6, -18}, {6, -18}, 0.8, far(Steel));
        f.dot({1, -13}, Ink).dot({4, -13}, Ink);
        const Point hand = service == serves ? Point{9, 0} : Point{8, -7};
        f.limb({3, -7}, hand, 1.2, far(Steel));
        if (!has_tray) return;
        f.limb(hand + Point{-4, -1}, hand + Point{6, -1}, 0.7, Bone);
        // The dish is on the tray just while he waits. Once has_served is set, EveningAtHome draws
        // it on the table instead.
        if (service == waits) f.group({.at = hand + Point{1, -1}, .scale = 0.4}, [&] { draw_nigiri(f); });
    });
}

// Makes one picture of the servant. step turns a frame number into a stride, which lets standing
// and walking share the same painter; everything is captured by value because the painter outlives
// this call.
template <class Step>
Sprite butler(const char* name, int frames, Service service, bool looks_left, Step step) {
    return {name, {.width = 34, .height = 36, .origin = {17, 35}, .frames = frames}, [=](Figure& f, int frame) {
                f.group({.at = {17, 35}, .mirrored = looks_left}, [&] { servant(f, step(frame), service, true); });
            }};
}
double stands(int) { return 0; }
double steps(int frame) { return 2.5 * wave(frame, 6); }

}

// The walks have six frames because steps() repeats after six. With another count the legs would
// jump when the picture starts over.
const Sprite sprServant_idle = butler("sprServant_idle", 1, waits, false, stands),
             sprServant_walk = butler("sprServant_walk", 6, waits, false, steps),
             sprSerrvant_drop = butler("sprSerrvant_drop", 1, serves, false, stands),
             sprite1573 = butler("sprite1573", 1, has_served, false, stands),
             sprServant_walk_e = butler("sprServant_walk_e", 6, has_served, true, steps),
             sprite1574 = butler("sprite1574", 1, bows, false, stands);

class objServant_credit : public Instance {
public:
    // Read from outside: EveningAtHome puts the sushi on the table while this is set.
    bool has_served = false;
    void created() override { act(serve()); }
    void keys() override {
        if (key_pressed(key_left)) begin_anew();
    }

private:
    Script serve() {
        opacity = 0.5;
        co_await after(15);
        opacity = 1;
        co_await after(20);
        sprite = &sprServant_idle;
        co_await after(30);
        show(sprServant_walk, 0.2);
        move(1, 0);
        // One pixel a frame for 70 frames takes him from x = 97, where objCouch creates him, to
        // 167, just short of the table's edge at 170. The way back has the same speed and length,
        // so change both together.
        co_await after(70);
        halt();
        sprite = &sprServant_idle;
        co_await after(30);
        sprite = &sprSerrvant_drop;
        co_await after(30);
        sprite = &sprite1573;
        has_served = true;
        co_await after(40);
        show(sprServant_walk_e, 0.2);
        move(1, 180);
        co_await after(70);
        halt();
        sprite = &sprite1574;
        co_await after(30);
        opacity = 0.5;
        co_await after(10);
        // He turns invisible but isn't removed. EveningAtHome still needs his has_served to keep
        // the sushi on the table, and keys() goes on listening for the left key.
        opacity = 0;
    }
};
OBJECT(objServant_credit, Instance).sprite(sprServant_idle);

class objCouch : public Instance {
public:
    void created() override { act(doze()); }

private:
    // These waits are fitted to those in serve(), which starts at frame 80. The sushi is served at
    // 275, the eye shuts at 310, and the servant turns to go at 315 and is out of sight at 425.
    // The hand doesn't reach out until 460, when he can no longer see it. Change a wait in one
    // script and the other has to follow.
    Script doze() {
        co_await after(80);
        create<objServant_credit>(97, 153);
        sprite = &sprCouch_2;
        co_await after(230);
        sprite = &sprCouch;
        co_await after(150);
        sprite = &sprCouch_3;
        co_await after(100);
        sprite = &sprCouch_4;
        co_await after(100);
        go_to(roomCOMPLETEGAME);
    }
};
OBJECT(objCouch, Instance).sprite(sprCouch);

// ---- The room

constexpr Point little_table{181, 154}, lamp{328, 92};

// Whoever wove it was hungry: a border of fins, and a row of fish that look at the butler.
static void rug(Figure& f) {
    // Turns a place on the rug into a pixel: across goes from left to right and near from the far
    // edge to the close one, both from 0 to 1. The far edge runs from 42 to 296 and the close one
    // from 8 to 338, so at(0.5, 0.5) is {171, 192}.
    auto at = [](double across, double near) {
        return Point{std::lerp(std::lerp(42.0, 8, near), std::lerp(296.0, 338, near), across),
                     std::lerp(173.0, 211, near)};
    };
    auto field = [&](double margin, Colour colour) {
        // The rug is roughly eight times as wide as it is deep, so the sides get an eighth of the
        // margin. A margin of 0.12 is then about 4.5 pixels all round.
        const double side = margin / 8;
        f.flat({at(side, margin), at(1 - side, margin), at(1 - side, 1 - margin), at(side, 1 - margin)}, colour);
    };
    for (double near = 0.04; near < 1; near += 0.12)
        for (double end : {0.0, 1.0})
            f.stroke({at(end, near), at(end, near) + Point{end > 0 ? 5.0 : -5.0, 1}}, Bone[3]);
    // Each field is a full sheet laid on the one before, of which just a border stays visible.
    // They have to go from the outermost inward.
    field(0, Blood[4]);
    field(0.07, Gold[3]);
    field(0.12, Blood[4]);
    for (int fin = 0; fin < 34; fin++)
        for (double edge : {0.12, 0.88}) {
            // The sign of depth points the fins inward from both edges. Their tips end at 0.22 and
            // 0.78, just short of the inner field at 0.24, which is painted afterwards and would
            // cut them off.
            const double left = 0.03 + fin * 0.02765, depth = edge < 0.5 ? 0.1 : -0.1;
            f.flat({at(left, edge), at(left + 0.024, edge), at(left + 0.012, edge + depth)}, Ember[3]);
        }
    field(0.24, Blood[3]);
    for (int fish = 0; fish < 9; fish++) {
        const double x = 0.1 + 0.1 * fish;
        f.flat({at(x - 0.03, 0.5), at(x, 0.34), at(x + 0.022, 0.5), at(x, 0.66)}, Gold[2]);
        f.flat({at(x + 0.016, 0.5), at(x + 0.035, 0.37), at(x + 0.035, 0.63)}, Gold[3]);
        f.dot(at(x - 0.014, 0.46), Ink, 2, 1);
    }
}

SPRITE(sprEveningAtHome, ending::view, [](Picture& p, int) {
    constexpr Colour paper[] = {0xd89c78, 0xb07468, 0x7c4c5c, 0x4c3050, 0x2c2040},
                     boards[] = {0x9c6048, 0x6c4044, 0x442c40};
    constexpr Colour dusk[] = {0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a};
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double dark = distance({double(x), y * 1.1}, lamp) / 240;
            const bool stripe = x / 11 % 2;
            p.at(x, y) = y < 146 ? brush::shade(paper, dark + (stripe ? 0.06 : 0), x, y)
                                 : brush::shade(boards, dark * 0.8 + (y % 11 == 3 ? 0.3 : 0), x, y);
        }
    Canvas canvas(p);
    canvas.box({0, 140, 352, 147}, Wood[3]);
    canvas.box({40, 44, 100, 98}, Wood[3]);
    for (int y = 48; y < 94; y++)
        for (int x = 44; x < 96; x++) p.at(x, y) = brush::shade(dusk, (y - 48) / 46.0, x, y);
    canvas.circle({80, 62}, 6, Cream);
    canvas.box({68, 48, 71, 94}, Wood[3]);
    ending::lay(p, {0, 40, 352, 224}, [](Figure& f) {
        for (double side : {-1, 1})
            f.form({{70 + 20 * side, 40, cusp},
                    {70 + 38 * side, 42, cusp},
                    {70 + 36 * side, 104, cusp},
                    {70 + 26 * side, 102, cusp}},
                   Ember, {.puff = 0.4});
        f.limb({lamp.x, lamp.y + 8}, {lamp.x, 160}, 1.4, Gold).block({lamp.x, 161}, {9, 2}, Gold, 5);
        f.form({{lamp.x - 8, lamp.y - 10, cusp},
                {lamp.x + 8, lamp.y - 10, cusp},
                {lamp.x + 16, lamp.y + 10, cusp},
                {lamp.x - 16, lamp.y + 10, cusp}},
               Gold, {.puff = 0.4});
        // The rug goes down before the table, whose legs stand on it.
        rug(f);
        for (double x : {-7, 7}) f.limb(little_table + Point{x, 0}, little_table + Point{x, 12}, 1, Wood);
        f.block(little_table, {11, 1.6}, Wood, 7);
    });
});

SPRITE(sprServedSushi, {.width = 18, .height = 12, .origin = {9, 11}}, [](Figure& f, int) {
    f.group({.at = {9, 11}, .scale = 0.5}, [&] { draw_nigiri(f); });
});

class EveningAtHome : public EndingSet {
public:
    void draw(Canvas& canvas) override {
        EndingSet::draw(canvas);
        ending::glow(canvas, lamp, 60 + std::sin(age * 0.05), Cream);
        // Both are looked up anew at each drawing and either may be absent: there is no servant
        // for the first 80 frames. The sushi shows from the serving until the couch changes to the
        // chewing picture.
        const auto* butler = first<objServant_credit>();
        const auto* couch = first<objCouch>();
        if (butler && butler->has_served && couch && couch->sprite != &sprCouch_4)
            canvas.sprite(sprServedSushi, 0, little_table.x, little_table.y - 1);
    }
};
OBJECT(EveningAtHome, EndingSet).sprite(sprEveningAtHome);

ROOM(roomCredits_8, Nowhere) {
    plan.place<EveningAtHome>(176, 112).place<objCouch>(250, 153).place<objTransition>(0, 0);
}
