// He comes down again: past the world's name, from jelly to jelly down a cake, and is garnished.
#include "art/lettering.h"
#include "art/worlds.h"
#include "cast/bust.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/tumbler.h"
#include "runtime/timeline.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/sweets/scenes/confections.h"
#include "worlds/sweets/scenes/poses.h"

using namespace confections;

class objLayer_stonersun;
class objPinkTwirl;
class objTransition_3;

namespace {

// Shared by the painted rays and by the room plan, which puts objLayer_stonersun on the same
// point; the rays would otherwise miss their sun.
constexpr Point sun{296, 128};
constexpr int plate = 200;
// The index ties things together: tier() takes its icing by it and cake() its jelly. Each tier
// reaches 2 below the top of the one beneath it (162 against 160), so no gap shows, and the left
// ends lie outside the picture.
constexpr Box tiers[] = {{-40, 160, 214, 202}, {-40, 126, 146, 162}, {-40, 92, 78, 128}};  // the lowest first

void sunrise(Picture& picture) {
    wash(picture, 0, 170, sweets_look.sky);
    wash(picture, 170, 224, sweets_look.hills);
    lay_on(picture, [](Figure& f) {
        // One ray every 24 degrees, 11 wide, which makes 15 rays with gaps of 13 between them.
        for (int way = 0; way < 360; way += 24)
            f.flat({sun, sun + polar(420, way), sun + polar(420, way + 11)}, Colour::with_opacity(0xfff3c8, 60));
    });
}

void far_country(Picture& picture) {
    const Colour air = sweets_look.sky[2];
    lay_on(picture, [&](Figure& f) {
        const double peaks[][3] = {{348, 26, 56}, {232, 24, 40}};
        // The peaks are mixed with the sky colour to push them into the distance. The floss is
        // heaped up afterwards, over their feet at 176.
        for (auto [x, half, height] : peaks) draw_swirl(f, {x, 176}, half, height, hazy(Whipped, air, 0.35));
    });
    static constexpr Colour floss[] = {0xffd8e4, 0xf4a0c4, 0xd878a8};
    std::vector<brush::Puff> puffs;
    for (int i = 0; i < 9; i++) puffs.push_back({{200.0 + i * 19, 178 + 5 * wave(i, 3.3)}, 17});
    brush::heap(picture, puffs, {.shades = floss, .rough = 0.12});
}

void tier(Figure& f, const Box& box, const Ramp& icing) {
    f.block(box.middle(), {box.width() / 2 - 2, box.height() / 2}, Sponge, 24);
    for (double x = 0; x < box.right - 3; x++) {
        // The last 12 columns take the next tone of the ramp, which makes the cut edge seem to
        // turn away.
        const int tone = x > box.right - 12 ? 3 : 2;
        f.dot({x, box.top + 20 + wave(x, 31)}, Blood[tone], 1, 3)
            .dot({x, box.top + 23 + wave(x, 31)}, Whipped[tone - 1], 1, 3);
    }
    // The number of crumbs follows the width, 107 on the lowest tier and 39 on the top one. Their
    // places come from the index, so the same cake is painted each time.
    for (int crumb = 0; crumb < box.right / 2; crumb++)
        f.dot({(box.right - 8) * brush::scatter(crumb, 1), box.top + 8 + 26 * brush::scatter(crumb, 2)}, Sponge[3], 2,
              1);
    f.part([&] {
        // The drips come first and the long band of icing after them, so that it covers their
        // upper ends and they seem to run out of it.
        for (double x = box.right - 5; x > -6; x -= 9)
            f.limb({x, box.top + 5}, {x, box.top + 7 + 10 * brush::scatter(whole(x), 3)}, 4, icing);
        f.limb({box.left, box.top + 4}, {box.right - 4, box.top + 4}, 4.5, icing);
    });
    for (double x = box.right - 4; x > -6; x -= 8) f.ball({x, box.bottom - 3}, {4.5, 3.8}, Whipped);
}

void table(Picture& picture) {
    for (int y = plate - 4; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Distance below a horizon at 150. The first row is 196, so the depth starts at 46; it
            // divides below and must not reach 0 if the plate is moved up.
            const double depth = y - 150.0;
            // Adds the parity of the column to that of the row: 0 is white, 1 a single stripe, 2 a
            // crossing. At x 176, y 200 the depth is 50, giving column 90 and row 18, both even,
            // so white; at y 210 the row is 15, so a stripe. Columns are a quarter of the depth
            // wide and spread towards the front. The 90 keeps column numbers positive to the left
            // of the middle.
            const int checks = (whole(90 + (x - 176) * 4 / depth) & 1) + (whole(900 / depth) & 1);
            picture.at(x, y) = checks == 0   ? Whipped[1]
                               : checks == 1 ? mix(Mint[1], White, 0.2)
                                             : mix(Mint[1], Mint[2], 0.6);
        }
    lay_on(picture, [](Figure& f) {
        f.ball({130, plate + 6}, {196, 11}, Mint[3]).ball({126, plate + 2}, {196, 11}, Whipped[3]);
        f.ball({126, plate}, {194, 10}, White).ball({126, plate}, {180, 7}, Whipped[2]);
    });
}

}

SPRITE(sprCandySunrise, view_sized(), [](Picture& picture, int) { sunrise(picture); });
SPRITE(sprCandyHill, view_sized(), [](Picture& picture, int) {
    far_country(picture);
    table(picture);
    lay_on(
        picture,
        [](Figure& f) {
            const Ramp icings[] = {Pink, Wood, Whipped};
            // From the lowest up, so that each tier stands in front of the one it rests on.
            for (int i = 0; i < 3; i++) tier(f, tiers[i], icings[i]);
            // Stands on the top tier at 92 and ends just below objPinkTwirl, which the room places
            // at (19, 44); move them together.
            f.limb({20, 92}, {19, 56}, 1.3, Whipped);  // the stick of the twirl
        },
        Pink[4]);
});
KIND(CandySunrise, Instance, sprCandySunrise, {}).depth(1000);
KIND(CandyHill, Instance, sprCandyHill, {}).depth(200);

// ---- The name of the world. At one count of kills it is written in jam.

SPRITE(sprPinkParadise, {.width = 260, .height = 88, .origin = {130, 44}, .frames = 2}, [](Picture& picture, int jam) {
    draw_tofu_word(picture, "Ruzu", {130, 23}, {.height = 32, .ramp = jam ? Blood : Gold, .slope = 3, .bitten = 3});
    draw_tofu_word(picture, "Zadororo", {130, 62}, {.height = 27, .ramp = jam ? Blood : Mint, .slope = 3});
});

class objPinkParadise : public Instance {
public:
    // The two frames are alternatives and not an animation, so they must not advance by
    // themselves.
    objPinkParadise() { animation_speed = 0; }
    // The comparison gives 0 or 1, which is the frame itself. Only exactly 326 gives the jam; 325
    // and 327 both show the plain name.
    void step() override { frame = kill_counter_get() == 326; }
};
OBJECT(objPinkParadise, Instance).sprite(sprPinkParadise).depth(100);

// ---- His way down

class objBaked : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        grav = 0.2;
        animation_speed = 0.1;
        // Ends the scene by the clock and not by his landing, so the whole way down and the
        // garnish must fit into 190.
        alarm[0] = 190;
    }
    void end_step() override {
        Tumbler::end_step();
        Tumbler::step();  // his picture goes by the speed after the move
    }
    void alarm0() override { go_to(roomLevel_5_fixed); }
};
OBJECT(objBaked, Tumbler).sprite(sprBaked);

const Timeline PinkParadiseIntro_2{"PinkParadiseIntro_2",
                                   {{0, [](Instance& a) { a.destroy(), create<objBaked>(a.x, a.y); }}}};

class objIntroPinkParadise_2 : public Instance {
public:
    void created() override { perform(PinkParadiseIntro_2); }
};
OBJECT(objIntroPinkParadise_2, Instance).sprite(sprBaked);

SPRITE(sprCakeJelly, {.width = 38, .height = 24, .origin = {19, 23}, .frames = 3, .body = {3, 6, 35, 23}},
       [](Figure& f, int frame) {
           const Ramp flavours[] = {Mint, Blood, Gold};
           const Ramp& jelly = flavours[frame];
           // From the outer ribs inwards, so that the middle one lies on top of its neighbours.
           for (double rib : {-2, 2, -1, 1, 0}) f.limb({19 + rib * 6.2, 19}, {19 + rib * 4.2, 7}, {4.4, 3.6}, jelly);
           f.ball({19, 5}, {10, 2.6}, jelly[1]).dot({9, 9}, White, 1, 5).dot({14, 4}, White, 4, 1).outline(Pink[4]);
       });

// Throws him on to the next one.
class CakeJelly : public Instance {
public:
    Point throws{2.45, -3};
    // Starts high, so that the first touch counts and the wobble in draw() has already died away.
    int struck = 100;  // frames ago

    CakeJelly() { animation_speed = 0; }
    void step() override { struck++; }
    void bounce(objBaked& he) {
        // He still overlaps the jelly just after being thrown. For 30 steps further touches are
        // ignored, or each would set his speed and play the spring again.
        if (struck < 30) return;
        struck = 0;
        he.hsp = throws.x;
        he.vsp = throws.y;
        play(snd_spring);
    }
    void draw(Canvas& canvas) override {
        // A dying swing that widens the jelly as much as it flattens it: at the moment of the blow
        // it is 1.4 wide and 0.6 high. The origin lies at the foot of the sprite, so it is
        // squashed against the cake.
        const double wobble = 0.4 * std::exp(-struck / 16.0) * std::cos(struck * 0.5);
        canvas.sprite(*sprite, frame, x, y, {1 + wobble, 1 - wobble});
    }
};
OBJECT(CakeJelly, Instance).sprite(sprCakeJelly).depth(10).touches(&CakeJelly::bounce);

SPRITE(sprCreamBed, {.width = 70, .height = 32, .origin = {35, 31}, .body = {0, 4, 70, 31}}, [](Figure& f, int) {
    for (double x : {-24, 24, -12, 12, 0}) f.ball({35 + x, 13 - std::abs(x) / 8}, {8.5, 5.5}, Whipped);
    f.limb({35, 24}, {35, 29}, 4, Sea).ball({35, 29}, {14, 2}, Sea);
    f.form({{2, 14, cusp}, {35, 16}, {68, 14, cusp}, {56, 23}, {35, 26}, {14, 23}}, fair(Sea), {.puff = 0.7});
    for (double x : {-20, -10, 0, 10, 20}) f.fold({{35 + x, 17}, {35 + x * 0.75, 24}}, 1);
    f.outline(Pink[4]);
});
SPRITE(sprGarnish, {.width = 16, .height = 22, .origin = {7, 20}}, [](Figure& f, int) { cherry(f, {7, 16}, 4.2); });

// Falls on him, and stays.
class Garnish : public Instance {
public:
    void created() override { move(9, 270); }
    void end_step() override {
        objBaked* he = first<objBaked>();
        // Once halted its speed is 0, so this also keeps the landing and its sound from repeating.
        // At 9 a step it would usually pass the mark, so it is set back: with him at 200, a fall
        // from 196 to 205 ends at 197.
        if (!he || speed == 0 || y < he->y - 3) return;
        y = he->y - 3;
        halt();
        play(snd_nudge);
    }
};
OBJECT(Garnish, Instance).sprite(sprGarnish).depth(-20);

class CreamBed : public Instance {
public:
    bool taken = false;
    void receive(objBaked& he) {
        // Done on every touch, so he cannot slide off; the lines after the test happen once. It
        // must come before the garnish is dropped, which falls straight down and relies on his x
        // no longer changing.
        he.hsp = he.vsp = 0;
        if (std::exchange(taken, true)) return;
        he.grav = 0;
        play(snd_cloudimpact);
        dust_burst(*this, sprDust, 0.4, scattered);
        create<Garnish>(he.x + 2, -20);
    }
};
OBJECT(CreamBed, Instance).sprite(sprCreamBed).depth(-10).touches(&CreamBed::receive);

// The jellies take their places from the tiers, so they move with the cake. The top one lands at
// 78 - 26 = 52, the x at which the room lets him fall in.
static void cake(RoomPlan& room) {
    for (int i = 0; i < 3; i++)
        room.place<CakeJelly>(tiers[i].right - 26, tiers[i].top + 2, [i](CakeJelly& jelly) {
            jelly.frame = i;
            if (i == 0) jelly.throws.x = 3;  // the dish stands further off
        });
    room.place<CreamBed>(258, plate + 4);
}

ROOM(roomIntroduction4_good, Nowhere) {
    plan.place<CandySunrise>(0, 0)
        .place<objLayer_stonersun>(sun.x, sun.y)
        .place<CandyHill>(0, 0)
        .like(cake)
        .place<objPinkTwirl>(19, 44)
        .place<objPinkParadise>(226, 48)
        .place<objIntroPinkParadise_2>(52, -10)
        .place<objTransition_3>(0, 0);
}
