// A quiet hill above the show, and a corn dog stall that was built from memory.
#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/corn_dog.h"
#include "levels/furnishing.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/trials/corn_dog/supper.h"
#include "worlds/trials/showbiz.h"

// Paints a night hill as a still picture, with sky, valley, tree and stall laid on from back to
// front, and draws over it only what changes. SupperHill looks after that part, the number on the
// sign and the string of bulbs. One of its alarms starts the music; the other is set when the
// guest's sprite becomes sprVuntariCalls, and lights everything up. The room stops the sounds of
// earlier scenes as it is entered and sets out the blanket.
class obj_demoncube_dropvunt;
class objvuntcorndogsit;

namespace {

constexpr double ground_y = 192;
// The wire is hung from these, so they have to follow the painted branch and stall if those move.
constexpr Point bough{70, 104}, eaves{272, 134};

const WorldLook hill_look = [] {
    WorldLook look = trials_yes_look.made_of(*picnic_look.stuff);
    std::ranges::copy(Ramp{0x7cc4a0, 0x3f9480, 0x246864, 0x174450}.tone, look.lip);
    std::ranges::copy(Ramp{0x4c4468, 0x383454, 0x282440, 0x1a182c}.tone, look.soil);
    return look;
}();

void night(Picture& view) {
    constexpr Colour sky[] = {0x080a20, 0x101840, 0x1c2c64, 0x34488c, 0x6c64a4, 0xb884a4};
    Scenery s(view);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            // A pale band, 34 deep on each side of the line y = 128 - 0.36x, so at x = 100 it is
            // centred on y = 92. The lumps break it up.
            const double milk = std::max(0.0, 1 - std::abs(y - 128 + x * 0.36) / 34) * brush::lumps(x / 17.0, y / 11.0);
            // The share grows slowly at the top and faster toward the horizon: y = 88 gives 0.5 to
            // the power 1.6, about 0.33, and from 176 down it is held at 1.
            view.at(x, y) = brush::shade(sky, std::min(1.0, std::pow(y / 176.0, 1.6) + 0.3 * milk), x, y);
        }
    for (int star = 0; star < 170; star++) {
        const int x = whole(351 * brush::scatter(star, 3)), y = whole(140 * brush::scatter(star, 4));
        if (star % 17 == 0) s.box(x - 2, y, 5, 1, Lilac[2]).box(x, y - 2, 1, 5, Lilac[2]);
        s.speck(x, y, star % 3 == 0 || star % 17 == 0 ? Cream : Lilac[2]);
    }
}

// Far below, the show has left its lights on.
void valley(Picture& view) {
    Scenery s(view);
    s.hills({.top = 160, .swing = 7, .waves = 2, .phase = 0.2}, 0x40447c, 0x2c3464);
    s.glow({84, 168}, 26, Ember[1]);
    s.flat({{70, 172}, {72, 163}, {84, 154}, {96, 163}, {98, 172}}, Ember[4])
        .flat({{80, 172}, {84, 164}, {88, 172}}, Gold[2]);
    for (int x = 72; x < 97; x += 3) s.speck(x, 163, Gold[1]);
    s.hills({.top = 176, .swing = 5, .waves = 3, .phase = 0.6}, 0x242c58, 0x182044);
    // The ridge is asked for after the nearer hills are drawn, and the specks sit 2 to 4 below it.
    for (int x = 70; x < 190; x += 7) s.speck(x, s.ridge(x) + 2 + x % 3, Gold[3]);
}

void tree(Picture& view) {
    {
        constexpr Ramp bark{0x5c4c68, 0x443854, 0x302840, 0x201c30};
        Figure f(view);
        f.strand({{44, 198}, {47, 160}, {39, 128}, {42, 92}}, {10, 4}, bark)
            .strand({{45, 146}, {58, 118}, {84, 94}}, {4.5, 1.5}, bark, {.root = {45, 146}});
        f.strand({{41, 134}, {24, 114}, {12, 90}}, {4, 1.5}, bark, {.root = {41, 134}})
            .fold({{44, 188}, {48, 166}, {44, 146}})
            .outline(Colour{});
    }
    // The leaves go on after the branches are finished, and so can hide their ends.
    constexpr Colour leaves[] = {0x3c8484, 0x28606c, 0x1c4458, 0x142c44};
    brush::heap(view, {{{8, 66}, 28}, {{46, 54}, 32}, {{82, 70}, 24}, {{20, 88}, 21}, {{56, 82}, 22}, {{94, 88}, 14}},
                {.shades = leaves});
}

void stall(Figure& f) {
    constexpr Ramp boards = far(Wood);
    f.dot({276, 134}, Earth[4], 60, 40).dot({275, 130}, boards[1], 3, 62).dot({334, 130}, boards[2], 3, 62);
    for (double y = 146; y < 166; y += 4) f.dot({278, y}, Earth[3], 56, 3);
    f.part([&] {
        f.block({306, 181}, {32, 12}, boards, 20);
        for (double x = 281; x < 336; x += 8) f.dot({x, 171}, boards[3], 1, 22);
    });
    f.block({306, 168}, {36, 2}, Wood, 12)
        .block({286, 161}, {2.5, 5}, far(Gold), 4)
        .limb({286, 156}, {286, 153}, {1.3, 0.6}, far(Blood));
    // A stripe is 7 wide at the top and 9 at the bottom: the first runs from 278 to 285 above and
    // from 270 to 279 below. The cloth covers the upper half of the ball, and the lower half is
    // left as a scallop.
    for (int stripe = 0; stripe < 8; stripe++) {
        const Ramp cloth = stripe % 2 ? far(Bone) : far(Ember);
        const double low = 270 + 9 * stripe, high = 278 + 7 * stripe;
        f.ball({low + 4.5, 138}, {4.5, 5}, cloth[2])
            .flat({{high, 122}, {high + 7, 122}, {low + 9, 138}, {low, 138}}, cloth[1]);
    }
    f.dot({286, 114}, boards[2], 2, 8)
        .dot({324, 114}, boards[2], 2, 8)
        .block({306, 103}, {31, 14}, boards, 14)
        .block({306, 103}, {28, 11}, Ink, 14);
    f.group({.at = {293, 183}, .tilt = -80, .scale = 1.5}, [&] { corn_dog::draw(f); }).outline(Colour{});
}

}

SPRITE(sprSupperHill, brush::whole_view(), [](Picture& picture, int) {
    Picture view(352, 224);
    night(view);
    valley(view);
    tree(view);
    {
        Figure f(view);
        stall(f);
    }
    Canvas(view).text("NOW SERVING", 306, 98, {.font = &fontButtons, .colour = Bone[3], .across = 0.5, .down = 0.5});
    Scenery(view).glow({176, 138}, 46, Sea[2]);
    // The margin comes last, so that everything before it can count from the corner of the 352 by
    // 224 view.
    picture = brush::with_margin(view);
});

// The sign and the bulbs come on when his number is called.
class SupperHill : public Instance {
public:
    void created() override { alarm[0] = 330; }
    void alarm0() override { loop(snd_supper); }
    void room_end() override { stop(snd_supper); }
    void step() override {
        const Instance* guest = first(info<objvuntcorndogsit>);
        // Acted on once only: while he keeps that sprite, setting the alarm again each step would
        // hold it at 60, and the number would not change.
        if (!asked && guest && guest->sprite == &sprVuntariCalls) {
            asked = true;
            alarm[1] = 60;
        }
    }
    void alarm1() override {
        called = true;
        play(snd_microdone);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        canvas.text(called ? "41" : "40", 306, 109,
                    {.font = &font_dialogue, .colour = called ? Gold[1] : Blood[2], .across = 0.5, .down = 0.5});
        constexpr int bulbs = 14;
        for (int i = 0; i < bulbs; i++) {
            // The 14.0 is the bulb count again, as a fraction, so the two have to change together.
            // Each bulb hangs 2 below the middle of its piece of wire.
            canvas.line(on_the_wire(i / 14.0), on_the_wire((i + 1) / 14.0), Ink);
            showbiz::bulb(canvas, on_the_wire((i + 0.5) / bulbs) + Point{0, 2}, called);
        }
    }

private:
    bool asked = false, called = false;

    static Point on_the_wire(double share) {
        // The last term is the sag, nothing at either end and 12 in the middle, where the wire is
        // at 173, 114.
        return {std::lerp(bough.x, eaves.x + 4, share), std::lerp(bough.y, 100.0, share) + 48 * share * (1 - share)};
    }
};
OBJECT(SupperHill, Instance).sprite(sprSupperHill).depth(900);

SPRITE(sprSupperBlanket, {.width = 148, .height = 10, .origin = {74, 1}}, [](Picture& picture, int) {
    for (int x = 0; x < picture.width; x++) {
        // The hem waves around 7 and is cut to 2 in the first and last columns, so the corners
        // taper.
        const int length = std::min({7 + whole(wave(x, 21)), 2 + x, 1 + picture.width - x});
        for (int y = 0; y < length; y++) {
            const Ramp cloth = (x / 5 + y / 3) % 2 ? Ember : Bone;
            picture.at(x, y) = cloth[y == 0 ? 1 : y < length - 1 ? 2 : 4];
        }
    }
});
KIND(SupperBlanket, Instance, sprSupperBlanket, {}).depth(100);

SPECKS(HillFireflies,
       {.colour = Gold[1], .shape = Drifting::glow, .count = 10, .wanders = 14, .blinks = true, .highest = 110});
static const Land Hill = land("the devil's hill", hill_look).behind<SupperHill, HillFireflies>();

ROOM(roomIllusion_finale_chill_complete, Hill) {
    plan.entry([] {
            for (const Sound* sound : {&snd_genocide, &snd_rumblebeta, &yellowdevilfight}) stop(*sound);
            global.is_room_reset = false;
        })
        .map(R"(
 /####################
######################
)")
        .place<SupperBlanket>(176, ground_y)
        .place<obj_demoncube_dropvunt>(176, 136);
}
