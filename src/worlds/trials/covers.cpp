// The curtains that are drawn between two rooms of the show.
#include "art/brush.h"
#include "art/lettering.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"

constexpr double slide_speed = 9, cover_depth = -90000;
constexpr int slide_frames = 42;
// 42 steps of 9 make 378, a little more than the curtain's width of 368.
constexpr double slide_length = slide_speed * slide_frames;

// ---- Pictures

static void velvet(Picture& picture, const Ramp& cloth) {
    const Colour shades[] = {cloth[2], cloth[3], cloth[4], mix(cloth[4], Ink, 0.6)};
    for (int x = 0; x < picture.width; x++) {
        // The folds are bent by slower waves, so they are neither evenly spaced nor quite upright.
        const double hangs = x + 5 * wave(x, 97), slants = 0.015 * wave(x, 61);
        for (int y = 0; y < picture.height; y++) {
            double fold = wave(hangs + y * slants, 26);
            double spot = std::hypot((x - 184) / 230.0, (y - 112) / 170.0);
            double hem = 216 + 2 * fold;
            // Shade deepens through the ramp with distance from a point near the middle. The clamp
            // matters at both ends: a fold value of -1 at that point gives -0.1, and the corners
            // pass 1.
            Colour colour = brush::shade(shades, std::clamp(0.15 + 0.25 * fold + 0.75 * spot, 0.0, 1.0), x, y);
            if (y > hem - 7 && y < hem - 4) colour = Gold[fold > 0.3 ? 3 : 2];
            if (y > hem) colour = Gold[x % 3 == 0 ? 4 : fold > 0.3 ? 3 : 2];
            // Last of the three tests, so the side borders run unbroken over trim and hem.
            if (x < 4 || x >= picture.width - 4) colour = Gold[(x + y) % 6 < 2 ? 4 : 2];
            picture.at(x, y) = colour;
        }
    }
}

static void emblem(Picture& picture, std::string_view words, const Ramp& rim, const CubePose& pose) {
    // The badge is painted on a square of its own and laid at x 112, which brings its centre, 72,
    // to 184, the middle of the curtain.
    Picture badge(144, 144);
    {
        Figure f(badge);
        std::vector<Point> star;
        // Odd points lie at radius 56 and even ones at 68, so 32 points make a star of sixteen
        // rays.
        for (int i = 0; i < 32; i++) star.push_back(Point{72, 72} + polar(i % 2 ? 56 : 68, i * 360.0 / 32));
        f.flat(star, rim[3]).ball({72, 72}, 55, rim).ball({72, 72}, 46, Ink);
        // Twenty bulbs, 18 degrees apart, sit on the rim between radius 46 and 55. A lowered lid
        // on the cube also puts them out.
        for (int i = 0; i < 20; i++) f.ball(Point{72, 72} + polar(50.5, i * 18), 2.2, pose.lid > 0 ? rim[4] : Cream);
        cube::draw(f, {72, 72}, pose);
    }
    Canvas(picture).picture(badge, 112, 26);
    draw_tofu_word(picture, words, {184, 182}, {.height = 22, .ramp = rim, .tilted = int(words.size())});
}

constexpr Sprite::Shape whole_cover{.width = 368, .height = 240, .origin = {184, 120}};
SPRITE(spr_demontrans, whole_cover, [](Picture& picture, int) {
    velvet(picture, Blood);
    emblem(picture, "STAY TUNED!", Gold, {.half = 20, .gape = 19});
});
SPRITE(spr_demontrans_fail, whole_cover, [](Picture& picture, int) {
    velvet(picture, far(Lilac));
    emblem(picture, "TOO BAD!", Steel, {.glass = Leaf, .half = 25, .lid = 0.5, .look = {-0.6, 1}});
});

// ---- Closing

// It is drawn by how far it has come, so it ends on the view wherever that stands.
class TrialCover : public Instance {
public:
    double heading = 0;
    const Sound* sound = nullptr;
    std::string_view leads_to;

    // The alarms form a chain: 0 starts the slide, 1 stops it after 42 steps, and 2 changes the
    // room 10 steps later. Nothing shows or moves until alarm 0 is set.
    void alarm0() override {
        if (sound) play(*sound);
        visible = true;
        move(slide_speed, heading);
        alarm[1] = slide_frames;
    }
    void alarm1() override {
        halt();
        alarm[2] = 10;
    }
    void alarm2() override { go_to(leads_to); }
    void draw(Canvas& canvas) override {
        // The instance's own travel serves only as a measure. It has 378 to go at the start and 0
        // after 42 steps, and max keeps it from overshooting. The absolute value lets heading 180
        // work as well as 0.
        double to_go = std::max(0.0, slide_length - std::abs(x - start.x));
        Point middle = canvas.view().middle() - polar(to_go, heading);
        canvas.sprite(*sprite, 0, middle.x, middle.y);
    }
};
OBJECT(TrialCover, Instance).sprite(spr_demontrans).depth(cover_depth).hidden();
VARIANT(obj_demontrans_bossend, TrialCover, { leads_to = roomLevel_FBWB_endJumpOff; });
VARIANT(obj_demontrans_bossfight, TrialCover, { leads_to = roomBossPrototype; });

class obj_demontrans : public TrialCover {
public:
    obj_demontrans() { sound = &snd_doodadrise; }
    // Replaces the parent's version, so leads_to plays no part here; the room being left decides
    // where to go.
    void alarm2() override {
        if (room.name == roomIllusion_retry)
            go_to(roomIllusion_whisper);
        else if (room.name == roomIllusion_finale_notchill)
            go_to(roomBossPrototype_finale);
        else
            go_to_next_room();
    }
};
OBJECT(obj_demontrans, TrialCover);

class obj_demontrans_fail : public TrialCover {
public:
    obj_demontrans_fail() {
        heading = 180;
        sound = &snd_doodadleave;
        leads_to = roomIllusion_retry;
    }
    void step() override {
        for (objImdonefor& notice : all<objImdonefor>()) notice.depth = depth + 1;  // it has words of its own
    }
    void alarm1() override {
        stop(yellowdevilbossbattle);
        // The parent must still be called: it halts the curtain and sets alarm 2, without which
        // the room would never change.
        TrialCover::alarm1();
    }
};
OBJECT(obj_demontrans_fail, TrialCover).sprite(spr_demontrans_fail);

void pass_trial() { set_alarm<obj_demontrans>(0, 1); }

// Ten steps of grace before the curtain starts, against one for a pass.
void fail_trial() { set_alarm<obj_demontrans_fail>(0, 10); }

// ---- Opening: in the next room the same curtain goes up

class CurtainUp : public Instance {
public:
    double lift = 0, pace = 4;
    void step() override {
        pace += 1.5;
        lift += pace;
        // With a curtain 240 high, lift is exactly 240 after 15 steps, which is not yet enough;
        // the 16th makes it 268 and ends it.
        if (lift > sprite->height) destroy();
    }
    void draw(Canvas& canvas) override {
        Point middle = canvas.view().middle();
        canvas.sprite(*sprite, 0, middle.x, middle.y - lift);
    }
};
OBJECT(CurtainUp, Instance).sprite(spr_demontrans).depth(cover_depth);
KIND(CurtainUpOnLoser, CurtainUp, spr_demontrans_fail, {});
