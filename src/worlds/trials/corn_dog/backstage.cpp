/*
 * Paints and assembles what the two kitchen-yard rooms are built from: dusty copies of the wrong
 * orders, shelves, signs, the fryer, and a steel-walled tile world in a whole and a ruined state.
 * Pictures are worked out from their frame number, so the code that picks a frame must know the
 * order of the frames. Map letters become crackers, oil, or spring, spike and block types from
 * elsewhere; spring and spike only have their sprite swapped as each instance is set up.
 * backstage() does this for both lands, which then differ in name, look and backdrop types.
 */
#include "worlds/trials/corn_dog/backstage.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/effects.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "physics/platforms.h"
#include "worlds/trials/showbiz.h"

// Declared by name alone, which is enough for types used only as template arguments of letter and
// behind.
class BackLotHeaps;
class BackLotHeaps_burnt;
class BackLotSky;
class BackLotSky_burning;
class BackLotSkyline;
class BackLotSkyline_burning;
class objBigBlock;
class objLayer_demonstars;
class objLayer_demonstars_blue;
class objSpikes_water;
class objSpringUp;
class RisingEmbers;
class RisingEmbers_blue;

// ---- Wrong orders

// Under dust, so that nobody takes them for something to pick up.
static auto shelved(Colour dust, double share) {
    // Colour and share are captured by copy, because the painter runs after this call has
    // returned. Each frame starts as the wrong order of the same number, so both sprites below
    // keep that order.
    return [=](Picture& picture, int frame) {
        picture = sprWrongOrders.frame(frame);
        // Clear pixels are left alone; mixing them too would fill the ground round the order with
        // dust.
        for (Colour& pixel : picture.pixels)
            if (pixel.opacity() > 0) pixel = mix(pixel, dust, share);
    };
}
// The origin is the bottom middle, row 47 of 48, so an order is placed by its foot. The ten frames
// match the ten names of Order in escapes.cpp.
static constexpr Sprite::Shape order_shape{.width = 38, .height = 48, .origin = {19, 47}, .frames = 10};
SPRITE(sprUnclaimed, order_shape, shelved(0x1c4c84, 0.42));
SPRITE(sprUnclaimed_charred, order_shape, shelved(0x4c1026, 0.58));

// Parcels that were never opened.
SPRITE(sprShelving, {.width = 64, .height = 64, .frames = 6}, [](Picture& picture, int variant) {
    constexpr Colour wall = 0x1c1c30, iron = 0x343c54, string = 0x4c4454, papers[] = {0x342c40, 0x3c3040, 0x2c3048};
    Canvas canvas(picture);
    canvas.clear(wall);
    for (double shelf : {36, 64}) {
        for (int x = 4, i = 0; x < 52; i++) {
            // The second limit keeps a parcel from passing column 62, near the right edge. From x
            // = 50, a width of 20 is cut to 12.
            const double wide = std::min(9 + among(12, i, variant, whole(shelf)), 62 - x),
                         top = shelf - 7 - among(12, variant, i, whole(shelf));
            canvas.box({x + 0.0, top, x + wide, shelf}, papers[(i + variant) % 3]);
            canvas.box({x + std::floor(wide / 2), top, x + std::floor(wide / 2) + 1, shelf}, string);
            canvas.box({x + 0.0, top + 3, x + wide, top + 4}, string);
            x += whole(wide) + 1 + among(6, i, variant, 9);
        }
        canvas.box({0, shelf, 64, shelf + 2}, iron);
    }
    canvas.box({0, 0, 3, 64}, iron);
    for (int y = 2; y < 64; y += 6) canvas.point(1, y, wall);
});
// With the animation stopped, a bay keeps the frame that shelving() gives it.
KIND(Shelving, Instance, sprShelving, { animation_speed = 0; }).depth(245);

void shelving(RoomPlan& room, const Tiles& tiles) {
    // Bays are placed whole, so a size that is no multiple of four is rounded up: columns 51 to 82
    // and rows 0 to 11 give eight bays by three, reaching column 83 and row 12.
    for (int row = tiles.top; row < tiles.bottom; row += 4)
        for (int column = tiles.left; column < tiles.right; column += 4)
            room.place<Shelving>(column * tile_size, row * tile_size,
                                 [=](Shelving& bay) { bay.frame = among(6, column, row, 2); });
}

SPRITE(sprYardSign, {.width = 70, .height = 26, .origin = {35, 0}, .frames = 4}, [](Picture& picture, int frame) {
    constexpr std::string_view words[] = {"RETURNS", "NOT IT", "ALSO NOT IT", "HOT"};
    const Letters letters{.font = &fontButtons, .colour = Wood[4], .across = 0.5, .down = 0.5};
    // Half the board: half the text, rounded up, and a margin of 4. Text 40 wide gives 24, so the
    // board runs from 11 to 59 and the chains hang at 14 and 55. Above 35 the board would no
    // longer fit the picture.
    const double half = std::ceil(text_size(words[frame], letters).width / 2) + 4;
    Canvas canvas(picture);
    for (double x : {38 - half, 31 + half}) canvas.box({x, 0, x + 1, 8}, Steel[3]);
    canvas.box({35 - half, 8, 35 + half, 21}, Wood[3]);
    canvas.box({36 - half, 9, 34 + half, 20}, Wood[1]);
    canvas.text(words[frame], 35, 15, letters);
});
MOVES(sprYardSign, {.swings = 1.5});

// A door in its frame, and nothing on either side of it.
SPRITE(sprStageExit, standing(56, 84, 2), [](Picture& picture, int lit) {
    {
        // The inner block ends the Figure before the Canvas writes on the same picture, so the
        // word lies over the finished door.
        Figure f(picture);
        f.dot({10, 26}, Bone[3], 4, 58)
            .dot({42, 26}, Bone[4], 4, 58)
            .dot({8, 22}, Bone[3], 40, 5)
            .dot({8, 22}, Bone[2], 40, 1);
        f.flat({{42, 27}, {54, 33}, {54, 80}, {42, 84}}, Wood[3])
            .flat({{45, 35}, {51, 37}, {51, 52}, {45, 52}}, Wood[4]);
        f.dot({51, 58}, Gold[2], 2, 2).block({28, 13}, {17, 8}, Mint[4], 9).outline(Colour{});
    }
    Canvas(picture).text("EXIT", 28, 13,
                         {.font = &font_dialogue, .colour = Mint[lit ? 1 : 2], .across = 0.5, .down = 0.5});
});
MOVES(sprStageExit, {.poses = 2, .pace = 9, .flickers = true});

// ---- The fryer

SPRITE(sprFryerHood, {.width = 176, .height = 84, .origin = {88, 0}}, [](Figure& f, int) {
    constexpr Ramp dull{Steel[3], Steel[4], Steel[4], Ink};
    f.block({88, 12}, {22, 20}, dull, 12);
    f.form({{60, 26, cusp}, {116, 26, cusp}, {168, 62, cusp}, {8, 62, cusp}}, dull, {.puff = 0.4});
    for (double x : {-44, -15, 15, 44}) f.stroke({{88 + x * 0.45, 29}, {88 + x * 1.2, 60}}, Steel[4]);
    f.dot({5, 60}, Steel[3], 166, 2).dot({5, 62}, Steel[4], 166, 5).dot({7, 67}, Gold[3], 162, 1);
    // The rest of x * 7 by 11 gives uneven drips without chance: 4 at x = 10, 0 at 22, 7 at 34. It
    // stays below 11, which keeps the drips inside the 84 rows.
    for (double x = 10; x < 170; x += 12)
        f.dot({x, 63}, Steel[2]).limb({x + 4, 68}, {x + 4, 69 + std::fmod(x * 7, 11)}, {1.2, 0.6}, far(far(Gold)));
    f.ball({88, 45}, 9, far(Bone))
        .ring({88, 45}, 6, Blood[2], -30, 60)
        .stroke({{88, 45}, {94, 43}}, Ink)
        .outline(Colour{});
});

SPRITE(sprFryBasket, {.width = 50, .height = 20, .origin = {1, 1}, .body = {1, 1, 49, 9}}, [](Figure& f, int) {
    f.flat({{2, 3}, {48, 3}, {44, 18}, {6, 18}}, Steel[4]);
    for (double x = 6; x < 44; x += 5) f.limb({x, 15}, {x + 3, 7}, 1.2, Gold);
    // The factor draws each wire inwards with the tapering sides: the one at 4 on the rim ends
    // near 7.4.
    for (double x = 4; x < 48; x += 4) f.stroke({{x, 3}, {25 + (x - 25) * 0.84, 17}}, Steel[2]);
    f.dot({4, 8}, Steel[2], 42, 1)
        .dot({5, 13}, Steel[3], 40, 1)
        .dot({1, 1}, Steel[1], 48, 2)
        .dot({1, 3}, Steel[3], 48, 1);
});

SPRITE(sprHotOil, {.width = 16, .height = 56, .origin = {0, 8}, .frames = 8}, [](Picture& picture, int frame) {
    for (int x = 0; x < 16; x++) {
        // Two columns a frame over eight frames make 16, one full wave, so the last frame runs
        // into the first.
        const int top = 11 + whole(1.2 * wave(x + 2 * frame, 16));
        for (int y = top; y < 56; y++)
            picture.at(x, y) = y == top ? Cream : y < top + 3 ? Gold[1] : y < top + 9 ? Gold[2] : Gold[3];
    }
    Canvas canvas(picture);
    canvas.ring({5, 26.0 - 2 * frame}, frame < 4 ? 1 : 2, Gold[1]);
    // A drop thrown up and falling back: row 10 in frames 0 and 7, about row 1.6 in frames 3 and
    // 4. The 8 rows above the origin leave room for it.
    canvas.point(12, 10 - frame * (7 - frame) * 0.7, Cream);
});
class HotOil : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        // The starting frame is picked from x, so that neighbouring columns of oil need not bubble
        // in step.
        frame = among(8, whole(x), 0, 1);
    }
};
OBJECT(HotOil, Instance).sprite(sprHotOil).depth(-40);

// ---- What he jumps on, and over

SPRITE(sprCracker, {.width = 34, .height = 11, .origin = {1, 1}, .body = {1, 1, 33, 9}}, [](Figure& f, int) {
    f.block({17, 5}, {16, 4}, {Cream, Gold[1], Gold[2], Gold[3]}, 7);
    for (double x = 4; x < 32; x += 5) f.dot({x, 4}, Gold[3]).dot({x + 2, 8}, Colour{});
    f.stroke({{18, 1}, {16, 4}, {19, 6}, {17, 8}}, Wood[2]);
});
class Cracker : public CrumblingPlatform {
public:
    void step() override {
        if (y > room.height) destroy();
    }
    void draw(Canvas& canvas) override {
        // The threads end at start.y and not at y, so they stay at the height where the cracker
        // hung while it falls away from them.
        for (double thread : {4, 27}) canvas.line({x + thread, 60}, {x + thread, start.y}, Steel[3]);
        CrumblingPlatform::draw(canvas);
    }
    void destroyed() override {
        CrumblingPlatform::destroyed();
        dust_burst(*this, sprDustGold);
        play(snd_boxbreak);
    }
};
OBJECT(Cracker, CrumblingPlatform).sprite(sprCracker);

SPRITE(sprToaster, {.width = 24, .height = 32, .origin = {12, 24}, .frames = 12, .body = {5, 19, 19, 26}},
       [](Figure& f, int frame) {
           // How far the toast stands above its rest, one entry a frame: it dips by 2, leaps to 13
           // and bounces once more by 2. The list must be as long as the sprite has frames.
           constexpr double heights[] = {0, -2, 8, 12, 13, 12, 9, 5, 0, 2, 0, 0};
           const double toast = 19 - heights[frame];
           f.block({12, toast + 1}, {6, 4.5}, Wood, 3).block({12, toast + 1.5}, {4.5, 3.5}, Gold[1], 3);
           // Drawn after the toast, so that the case hides its lower part.
           f.part([&] { f.block({12, 25}, {9.5, 5.5}, Blood, 4).dot({5, 29}, Steel[2], 14, 1); }, {.shadow = 0});
           f.flat({{12, 21.5}, {15.5, 25}, {8.5, 25}}, White).dot({11, 25}, White, 2, 3);
           f.dot({20, frame > 1 && frame < 9 ? 22.0 : 26.0}, Steel[1], 3, 2);
       });

// The body starts at row 9 while the prongs reach up to row 4, so the tips themselves do not count
// as a touch.
SPRITE(sprForks, {.width = 16, .height = 16, .origin = {8, 8}, .body = {3, 9, 13, 16}}, [](Figure& f, int) {
    for (double x : {1, 5, 9, 13})
        f.dot({x, 5}, Steel[1], 1, 7).dot({x + 1, 7}, Steel[2], 1, 5).dot({x, 4}, White, 1, 2);
    f.ball({8, 12}, {7, 2}, Steel).dot({6, 13}, Steel[2], 4, 3);
});

// ---- The land

static void weave_steel(Grain& grain) { lay_bricks(grain, {16, 32, 32, 120, 10, 30, 40}); }
static const Stuff steel_stuff = [] {
    // Starts as a copy of plaster, so whatever is not set here follows plaster_stuff.
    Stuff stuff = plaster_stuff;
    stuff.weave = weave_steel;
    stuff.soil = Ramp{Steel[2], Steel[3], Steel[4], 0x262c3c};
    stuff.lip = Steel;
    stuff.rough = 0;
    return stuff;
}();

static Land backstage(const char* name, const WorldLook& look) {
    Land yard = land(name, look, {&steel_stuff}).letter<Cracker>('c').letter<HotOil>('~').letter<objBigBlock>('R');
    // The setup holds a reference and no copy, so it needs a sprite that outlives the Land, as the
    // global ones here do.
    auto looks_like = [](const Sprite& picture) { return [&picture](Instance& it) { it.sprite = &picture; }; };
    // legend.front() has to be the letter just added, so each setup belongs in the same statement
    // as its letter. The offset of 8 puts the origin in the middle of the tile, and the toaster's
    // picture, which ends 8 below its origin, on the tile's lower edge.
    yard.letter<objSpringUp>('^', 8, 8).legend.front().placement.setup = looks_like(sprToaster);
    yard.letter<objSpikes_water>('Y', 8, 8).legend.front().placement.setup = looks_like(sprForks);
    return yard;
}

const Land Backstage =
    backstage("behind the show", trials_yes_look)
        .behind<BackLotSky, objLayer_demonstars_blue, BackLotSkyline, BackLotHeaps, RisingEmbers_blue>();
// Takes the same letters and steel as Backstage, so a map can use either land; a letter added in
// backstage() reaches both.
const Land Backstage_ruined =
    backstage("behind the show, in ruins", trials_look)
        .behind<BackLotSky_burning, objLayer_demonstars, BackLotSkyline_burning, BackLotHeaps_burnt, RisingEmbers>();
