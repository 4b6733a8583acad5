/*
 * Builds the night office and the waiting room, with the poses used in them. Each room is a
 * painted picture plus an instance that draws what moves over it: rain and steam in the office,
 * fire and smoke in the waiting room. The painters share helpers for cups, files, doors and
 * windows, and they work from back to front with the room's light applied partway through. The
 * moving parts repeat coordinates of the painted ones, so a change to one needs the same change in
 * the other. The waiting room's fire starts when the sheriff wears the looking-up sprite defined
 * here.
 */
#include "story/endings/neutral/station.h"

#include "cast/officer_pictures.h"
#include "cast/poses.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/prison/cell/booking_pictures.h"
#include "worlds/prison/cell/sets.h"
#include "worlds/prison/decor.h"

class objSheriff_conclusion4;

using brush::scatter;

// ---- Poses

static const OfficerPose looking_up[] = {{.tilt = -7, .nod = -24, .near_hand = {-6, 10}, .far_hand = {3, 10}}};
// WaitingRoom::step() compares against the address of this sprite to start the fire, so the
// sheriff has to wear this one and not a copy.
OFFICER(sprSheriffIdleLookup, looking_up, {.rank = OfficerLook::tom});

// Slow hands: one comes up, weighs the matter, and puts it down again.
static const OfficerPose holding_forth[] = {{.nod = -3, .far_hand = {8, 12}},
                                            {.nod = -5, .far_hand = {9, 17}},
                                            {.nod = -5, .far_hand = {10, 16}},
                                            {.nod = 5, .far_hand = {9, 14}}};
OFFICER(sprSheriffHoldsForth, holding_forth, {.rank = OfficerLook::tom});

// Takes a plain function pointer, so the lambdas passed in must not capture anything. The pointer
// is copied into the returned closure, which is used after this call ends.
static auto facing_left(OfficerPose (*pose)(int frame)) {
    return [pose](Figure& f, int frame) {
        f.group({.at = {13, 34}, .mirrored = true}, [&] { officer::draw(f, pose(frame)); });
    };
}
SPRITE(sprOfficerIdleLeftBlink, officer::shape(16), facing_left([](int frame) -> OfficerPose {
           // The lift changes every 4 frames, and the eye is shut on frame 6 alone of the 16.
           return {.lift = frame % 8 < 4 ? 0.0 : -1.0, .eye = frame == 6 ? OfficerPose::shut : OfficerPose::open};
       }));
// He counts it on his fingers, and then looks at Tom.
SPRITE(sprOfficerReports, officer::shape(4), facing_left([](int frame) -> OfficerPose {
           // Frames 0 and 1 look down at the hands and 2 and 3 look up. The hands move against
           // each other on odd frames, and the mouth opens on even ones, so he talks throughout.
           return {.nod = frame < 2 ? 14.0 : -6.0,
                   .near_hand = {6, frame % 2 ? 11.0 : 12.0},
                   .far_hand = {9, frame % 2 ? 13.0 : 12.0},
                   .mouth_open = frame % 2 == 0};
       }));

// One swing value moves the feet in opposite directions, so 0, 1, 0, -1 makes a full kick of the
// legs that loops without a jump.
static Pose seated(double swing, double nod) {
    return {.nod = nod, .near_foot = {3 + swing, 1}, .far_foot = {6 - swing, 1.5}, .near_hand = {-3, 5}};
}
POSES(sprVuntariPas_sit, vuntari::low, seated(0, 16), seated(1, 16), seated(0, 18), seated(-1, 18));
POSES(sprVuntariPas_sitlook, vuntari::low, seated(0, -16));
POSES(sprVuntariPas_sitdrop, vuntari::low, {.nod = 8},
      {.lean = -8, .nod = 14, .near_toe = -30, .far_toe = -30, .near_hand = {-7, 11}, .far_hand = {8, 12}, .perk = 2});

// ---- What the rooms share

namespace {

constexpr Colour plaster = 0xb8b4a8;

// The point is where the cup stands, and scale enlarges it about that point, so the big cups in
// the foreground still rest on their counter.
void cup(Figure& f, Point foot, double scale, const Ramp& glaze) {
    f.group({.at = foot, .scale = scale}, [&] {
        f.limb({{2, -5}, {5, -4.5}, {4.5, -2}, {2, -1.5}}, 0.7, glaze).block({0, -3}, {3, 3.2}, glaze);
    });
}

// Each point lags 9 time steps behind the one below, so the curl climbs. The sway grows from
// nothing at the cup to 2.2 times the wave at the top, while the opacity falls from 0.55 to about
// 0.09.
void steam(Canvas& canvas, Point from, int time) {
    for (int up = 0; up < 12; up++)
        canvas.point(from.x + wave(time - 9 * up, 110) * up / 5, from.y - up, White, 0.55 - up / 24.0);
}

// Stacks upward from the foot, 4 pixels a file, so 10 files put the top one 38 above it. The
// sideways jitter is seeded by the foot's x, so a pile keeps its shape between paintings but
// changes when it is moved. Files 1, 4, 7 and so on are gold.
void files(Figure& f, Point foot, int count, double half, double gloom) {
    for (int file = 0; file < count; file++)
        f.block(foot + Point{4 * scatter(file, whole(foot.x)) - 2, -2.0 - 4 * file}, {half, 2.2},
                dimmed(file % 3 == 1 ? Gold : Bone, gloom), 9);
}

// x is the middle of the door and foot the floor line. The glass ends up at x - 10 to x + 10 and
// foot - 38 to foot - 23, which the fire in WaitingRoom::draw() relies on.
void office_door(Picture& picture, double x, double foot, const char* name) {
    Canvas canvas(picture);
    canvas.box({x - 17, foot - 45, x + 17, foot}, Wood[4]);
    canvas.box({x - 14, foot - 42, x + 14, foot}, Wood[2]);
    canvas.box({x - 10, foot - 38, x + 10, foot - 23}, Sea[1]);
    canvas.line({x - 7, foot - 26}, {x + 1, foot - 35}, White);
    canvas.frame({x - 10, foot - 38, x + 10, foot - 23}, Wood[3]);
    canvas.frame({x - 10, foot - 16, x + 10, foot - 4}, Wood[3]);
    canvas.circle({x + 11, foot - 19}, 1.5, Gold[1]);
    sets::sign(picture, name, {x, foot - 53}, Sea[4], Bone[1]);
}

// The harbour, behind three panes.
void window(Picture& picture, const Box& glass, brush::Shades sky) {
    // Writes its pixels directly, so the glass must lie inside the picture.
    Canvas canvas(picture);
    canvas.box({glass.left - 3, glass.top - 3, glass.right + 3, glass.bottom + 2}, Wood[4]);
    for (int y = whole(glass.top); y < glass.bottom; y++)
        for (int x = whole(glass.left); x < glass.right; x++) {
            const double down = (y - glass.top) / glass.height() + 0.25 * brush::lumps(x / 22.0, y / 5.0) - 0.1;
            // x / 11 is a whole number, so 11 columns share one roof height: 5 rows plus a
            // scattered share of 0.3 of the glass.
            const bool house = glass.bottom - y < 5 + glass.height() * 0.3 * scatter(x / 11, 4);
            // Both rows of a lit window use the same y / 5, so it is lit or dark as a whole.
            const bool lit = x % 4 == 1 && y % 5 < 2 && scatter(x, y / 5) > 0.8;
            picture.at(x, y) = !house ? brush::shade(sky, down, x, y) : lit ? Gold[2] : Colour(0x1c1c3c);
        }
    for (double third : {1, 2}) {
        // Two bars make three panes: in the office, at 156 and 196. They follow the sky because
        // the loop above fills the whole glass.
        const double x = whole(glass.left + glass.width() * third / 3);
        canvas.box({x - 1, glass.top, x + 1, glass.bottom}, Wood[4]);
    }
    canvas.box({glass.left - 6, glass.bottom + 1, glass.right + 6, glass.bottom + 4}, Bone[3]);
}

}

// ---- The sheriff's office

constexpr Box rainy_window{116, 80, 236, 142};

static void pinboard(Picture& picture) {
    Canvas canvas(picture);
    canvas.box({36, 84, 100, 130}, Wood[3]);
    canvas.box({38, 86, 98, 128}, Wood[1]);
    const Point suspect{68, 99};
    for (Point clue : {Point{46, 91}, {88, 92}, {48, 113}, {87, 112}}) {
        canvas.box({clue.x - 5, clue.y, clue.x + 6, clue.y + 12}, Cream);
        for (double row : {4, 7}) canvas.line(clue + Point{-3, row}, clue + Point{3, row}, Bone[4]);
        // The strings meet at the suspect, and the mugshot painted after the loop covers their
        // ends.
        canvas.line(clue, suspect, Blood[3]);
    }
    canvas.sprite(sprMugshot, 0, suspect.x, suspect.y + 11, {.xscale = 0.13, .yscale = 0.13});
}

SPRITE(sprNightOffice, view_sized(), [](Picture& picture, int) {
    static constexpr sets::Shell shell{20, 332, 40, 172, 146, plaster, station_green, 0x8a6a58};
    constexpr Colour storm[] = {0x141634, 0x222a58, 0x344478, 0x4c6498};
    picture = sets::empty_room(shell);
    pinboard(picture);
    sets::furnish(picture, sprOfficeThings, 1, {44, 175});
    sets::furnish(picture, sprOfficeThings, 5, {84, 177});
    sets::furnish(picture, sprOfficeThings, 3, {266, 175});
    sets::furnish(picture, sprPrisonDecor, 4, {266, 96});
    sets::sign(picture, "EVIDENCE", {304, 122}, Sea[4], Bone[1]);
    // Acts on what is painted so far. The window, the desk and the piles come later and keep their
    // own colours, so moving something across this call changes how it looks.
    sets::light(picture, 0x3c4264, {{0xffd088, 0.85, [](int x, int y) {
                                         return 1.3 * sets::pool(x, y, {176, 168}, {170, 100});
                                     }}});
    window(picture, rainy_window, storm);
    sets::prop(picture, {138, 138, 214, 190}, [](Figure& f) {
        for (double x : {153, 199}) f.block({x, 177}, {9, 9}, far(Wood), 12).dot({x - 2, 174}, Gold[2], 4, 1);
        f.block({176, 168}, {35, 2.4}, Wood, 14);
        files(f, {188, 166}, 3, 7, 0);
        // The two cups stand at x 149 and 203; NightOffice::draw() starts the steam 8 pixels above
        // these points, so move them together.
        cup(f, {149, 166}, 1, Bone);
        cup(f, {203, 166}, 1, Sea);
        f.limb({168, 165}, {168, 152}, 1, Gold).dot({164, 164}, Gold[3], 8, 2).ball({168, 153}, {9, 7}, Leaf, 0);
    });
    // The lamp's beam is blended over the desk and the wall, so it has to follow both.
    Canvas(picture).triangle({168, 148}, {153, 166}, {183, 166}, Cream, 0.3);
    sets::prop(picture, {0, 176, 352, 224}, [](Figure& f) {
        // The feet lie at 226, just below the view, so the piles seem to rise from in front of it;
        // the gloom of 0.8 sets them apart from the lit desk.
        files(f, {14, 226}, 10, 22, 0.8);
        files(f, {56, 226}, 5, 19, 0.8);
        files(f, {336, 226}, 6, 22, 0.8);
    });
});

class NightOffice : public Instance {
public:
    void step() override {
        // Asked every frame, so the rain starts again whenever the sound has run out, and does not
        // pile up while it is playing.
        if (!playing(rainfromabove)) play(rainfromabove, {.gain = 0.35});  // outside
        time++;
    }
    // Without this the rain could carry on into the next room.
    void room_end() override { stop(rainfromabove); }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (int drop = 0; drop < 46; drop++) {
            // Each drop has its own speed and a head start of 17 per index. It wraps at 54, so
            // with its streak of 5 it reaches 139 at most and stays above the lower edge of the
            // glass at 142.
            const double fallen = std::fmod(time * (0.2 + 1.6 * scatter(drop, 2)) + 17 * drop, 54);
            const Point at{rainy_window.left + 2 + 117 * scatter(drop, 1), rainy_window.top + fallen};
            canvas.line(at, at + Point{-1, 5}, Sea[1], 0.4);
        }
        steam(canvas, {149, 158}, time);
        // The 40 steps of difference keep the two plumes from curling in unison.
        steam(canvas, {203, 158}, time + 40);
    }

private:
    int time = 0;
};
OBJECT(NightOffice, Instance).sprite(sprNightOffice).depth(sets::depth);

// ---- The waiting room

// The records room is a wooden booth that stands out from the wall.
static void records_room(Picture& picture) {
    Canvas canvas(picture);
    // The shadow goes first so the booth can cover its edge. The booth's foot is at 159 and the
    // wall's at 124, and the triangle carries the shadow across the floor between them.
    canvas.box({92, 60, 100, 124}, Ink, 0.3);
    canvas.triangle({92, 124}, {112, 124}, {92, 159}, Ink, 0.3);
    canvas.box({0, 62, 92, 159}, Wood[1]);
    for (double x = 3; x < 92; x += 8) canvas.line({x, 62}, {x, 158}, Wood[2]);
    for (double y : {60, 155}) canvas.box({0, y, 94, y + 4}, Wood[3]);
    canvas.box({90, 62, 93, 159}, Wood[4]);
    // These slats are where the smoke comes out in WaitingRoom::draw().
    for (double y = 76; y < 92; y += 3) canvas.box({52, y, 84, y + 2}, Wood[4]);
    office_door(picture, 68, 159, "RECORDS");
    sets::sign(picture, "NO", {26, 112}, Blood[3], Bone[1]);
    sets::sign(picture, "FIRES", {26, 123}, Blood[3], Bone[1]);
}

// The dawn comes in through three panes and lies down on the floor.
static void morning_light(Picture& picture) {
    for (int y = 148; y < 208; y++) {
        // near goes from 0 at the wall toward 1 at the front. The first row has three panes of 24,
        // the same as the window's thirds; at y 178 they are 30 wide and start at 159. The last
        // row ends near x 296, inside the view, as these pixels are written directly.
        const double near = (y - 148) / 60.0, pane = 24 + 12 * near, left = 128 + 62 * near;
        for (int x = whole(left); x < left + 3 * pane; x++) {
            const double across = std::fmod(x - left, pane);
            // Leaves the shadows of the bars: a strip at the left of each pane, 2 to 3 pixels
            // wide, and a crossbar on rows 174 to 176.
            if (across < 2 + near || std::abs(near - 0.45) < 0.02) continue;
            Colour& floor = picture.at(x, y);
            floor = mix(floor, 0xffc08c, 0.42 - 0.22 * near);
        }
    }
}

// What can be proved against him.
static void exhibits(Figure& f) {
    f.limb({{34, 190}, {30, 172}, {35, 158}}, 0.5, Bone).ball({35, 148}, {9, 11}, Blood).dot({31, 142}, White, 2, 3);
    f.limb({47, 196}, {47, 170}, 1, Wood).limb({47, 182}, {47, 168}, 5, Gold);
    f.stroke({{44, 171}, {50, 174}, {44, 178}, {50, 181}}, Ember[2]);
    f.limb({{62, 192}, {71, 160}, {75, 156}, {79, 159}}, 1.1, Wood)
        .limb({61, 194}, {69, 167}, {5, 1.6}, Sea);  // a parasol
    f.line({{63, 190}, {69, 169}}, Sea[4]);
    // Painted last so the counter hides the lower ends of the exhibits, which reach down to
    // between 190 and 196.
    f.block({50, 203}, {30, 13}, Wood, 18).block({50, 190}, {32, 2.5}, Wood, 18);
    for (double y : {198, 207}) f.line({{21, y}, {79, y}}, Wood[3]);
}

// For a queue that has never formed.
static void queue_ropes(Figure& f) {
    constexpr double foot = 202, posts[] = {132, 180, 228, 276, 324};
    // Stops one post early because each rope reads posts[i + 1]: five posts, four ropes. The
    // middle offsets suit the spacing of 48, with the rope hanging 10 lower halfway.
    for (std::size_t i = 0; i + 1 < std::size(posts); i++)
        f.limb({{posts[i], foot - 25},
                {posts[i] + 11, foot - 18},
                {posts[i] + 24, foot - 15},
                {posts[i] + 37, foot - 18},
                {posts[i + 1], foot - 25}},
               1.4, Blood);
    // The posts come after the ropes to cover the places where they are tied.
    for (double x : posts)
        f.block({x, foot}, {6, 1.8}, Gold, 4)
            .limb({x, foot - 1}, {x, foot - 27}, 1.2, Gold)
            .ball({x, foot - 28}, 2.4, Gold);
}

SPRITE(sprWaitingRoom, view_sized(), [](Picture& picture, int) {
    // The side walls at -60 and 420 lie outside the view, so the room seems to go on both ways.
    static constexpr sets::Shell shell{-60, 420, 14, 124, 100, plaster, station_green, 0x9a8c84};
    constexpr Colour dawn[] = {0x54549c, 0x9c74b4, 0xf09c98, 0xffd8a0};
    picture = sets::empty_room(shell);
    office_door(picture, 221, 124, "STAFF");
    sets::furnish(picture, sprPrisonDecor, 4, {262, 76});
    sets::furnish(picture, sprPrisonDecor, 9, {292, 80});
    sets::furnish(picture, sprOfficeThings, 1, {266, 128});
    sets::furnish(picture, sprOfficeThings, 3, {300, 128});
    sets::sign(picture, "WAY OUT", {328, 92}, Leaf[3], Bone[1]);
    // Before the light, so the booth is tinted along with the wall behind it.
    records_room(picture);
    sets::prop(picture, {108, 108, 176, 148}, [](Figure& f) {
        for (double x : {116, 166}) f.limb({x, 114}, {x, 143}, 1.5, far(Steel));
        for (double y : {117, 124}) f.block({141, y}, {29, 2.4}, far(Wood), 14);
        f.block({141, 133}, {31, 2.4}, Wood, 14);
        cup(f, {156, 131}, 0.9, Bone);
    });
    sets::light(picture, 0x4c4c70,
                {{0xffc8a0, 0.7,
                  [](int x, int y) {
                      return 1.3 * sets::pool(x, y, {146, 134}, {190, 84});
                  }},
                 {0xfff0d0, 0.5, [](int x, int y) {
                      return sets::pool(x, y, {360, 150}, {110, 40});
                  }}});
    window(picture, {114, 56, 186, 96}, dawn);
    // Has to follow both the light, which would otherwise dim it, and the floor it blends with.
    // The exhibits and ropes come later and so stand on top of the sunlight.
    morning_light(picture);
    sets::prop(picture, {0, 130, 120, 224}, exhibits);
    sets::sign(picture, "EXHIBITS", {50, 202}, Bone[2], Ink);
    sets::prop(picture, {120, 166, 352, 212}, queue_ropes);
    sets::prop(picture, {150, 160, 352, 224}, [](Figure& f) {
        f.block({290, 224}, {110, 14}, dimmed(Wood, 0.7), 20);
        files(f, {326, 212}, 10, 20, 0.7);
        cup(f, {206, 212}, 2.4, dimmed(Bone, 0.65));
        cup(f, {250, 212}, 2.4, dimmed(Sea, 0.65));
    });
});

class WaitingRoom : public Instance {
public:
    void step() override {
        // There may be no sheriff in the room, so the result is checked before its sprite is read.
        const Instance* tom = first(info<objSheriff_conclusion4>);
        // Set once and not cleared here, so the fire goes on when he changes to another pose.
        if (tom && tom->sprite == &sprSheriffIdleLookup) alight = true;
        // Adds 1 a frame once alight, so burning is the age of the fire and stays 0 until then.
        burning += alight;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (!alight) return;
        // Exactly the glass of the records door, which stands at x 68 with its foot at 159. The
        // glow reaches 0.8 after 32 frames and flickers from the start.
        canvas.box({58, 121, 78, 136}, Ember[1], std::min(0.8, burning / 40.0) + 0.15 * wave(burning, 13));
        // A new puff joins every 10 frames. With 14 of them and a life of 140 they stay evenly
        // spaced, so the column of smoke has no gaps once all are out.
        for (int puff = 0; puff < 14 && 10 * puff < burning; puff++) {
            const double age = (burning - 10 * puff) % 140;
            // Starts at the slats of the booth, rises half a pixel a frame and drifts right ever
            // faster: at age 70 it is 35 up and about 19 across, and at the end 70 up and 75
            // across.
            const Point at{56 + 24 * scatter(puff, 1) + age * age / 260, 86 - age * 0.5};
            // Fades out fully by age 140, so the puff's jump back to the start is not seen.
            canvas.circle(at, 3 + age / 11, Steel[2], 0.45 * (1 - age / 140));
            canvas.point(at.x + 9 * wave(age + 7 * puff, 60), at.y - age / 6, Gold[1], 1 - age / 140);
        }
    }

private:
    bool alight = false;
    int burning = 0;
};
OBJECT(WaitingRoom, Instance).sprite(sprWaitingRoom).depth(sets::depth);
