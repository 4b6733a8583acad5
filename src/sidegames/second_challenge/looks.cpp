// Two faces that have seen each other.
#include "art/brush.h"
#include "art/figure.h"
#include "cast/vuntari.h"
#include "cast/vuntari_close.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "sidegames/second_challenge/demon.h"
#include "state/room_names.h"

namespace {
// The view of 352 by 224 with 8 pixels over on each side. Placed at 176,112 with the origin in its
// middle, the picture covers -8 to 360 across and -8 to 232 down.
constexpr Sprite::Shape close_up(int frames) {
    return {.width = 368, .height = 240, .origin = {184, 120}, .frames = frames};
}
constexpr PartRelief flush{.shadow = 0, .lined = false};

// The shades run outward from the light and reach 1 at 300 pixels sideways, but at about 231
// straight up or down, since heights count 1.3 times.
void background(Picture& picture, brush::Shades shades, Point light) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(shades, distance({x + 0.0, y * 1.3}, {light.x, light.y * 1.3}) / 300, x, y);
}

// Whoever has a light behind him is lit along that edge.
void rim_light(Picture& figure, Point toward, Colour colour) {
    // The tests read this copy, so a pixel already lit cannot affect its neighbours. The two
    // passes overlap: an edge pixel caught at 3 is usually caught at 7 as well, and two mixes of
    // 0.45 leave 0.55 x 0.55, about 0.3, of its own colour. That makes the light strongest at the
    // very edge.
    const Picture before = figure;
    for (int width : {3, 7}) {
        const Point off = polar(width, direction_to({}, toward));
        const int across = whole(off.x), down = whole(off.y);
        // These bounds keep x + across and y + down inside the picture for either sign. Pixels
        // whose neighbour would lie outside get no light.
        for (int y = std::max(0, -down); y < figure.height - std::max(0, down); y++)
            for (int x = std::max(0, -across); x < figure.width - std::max(0, across); x++)
                if (before.at(x, y).opacity() > 0 && before.at(x + across, y + down).opacity() == 0)
                    figure.at(x, y) = mix(figure.at(x, y), colour, 0.45);
    }
}
}

// ---- His. He would rather not be looking.

struct Eye {
    Point middle;
    double across, down;
};
// Read by the still picture for the whites and by obj_vunt_head for the pupils, so both move
// together. The middles are in picture coordinates, and across and down are half sizes.
constexpr Eye his_eyes[] = {{{170, 138}, 33, 41}, {{258, 138}, 26, 39}};

SPRITE(sprvunt_head_close, close_up(1), [](Picture& picture, int) {
    constexpr Colour dusk[] = {0xe88870, 0xb85468, 0x783460, 0x442450, 0x241a40};
    background(picture, dusk, {350, 60});
    // He gets a picture of his own because rim_light() finds an edge by the empty pixels beside
    // it, and over the background there would be none. What is drawn after the light keeps its own
    // colours.
    Picture him(picture.width, picture.height);
    {
        Figure f(him);
        f.group({.at = {188, 236}, .scale = 3.5, .mirrored = true}, [&] { draw_head_close(f); });
    }
    rim_light(him, {1, -0.3}, 0xff9c7c);
    {
        Figure f(him);
        f.outline(Colour{});
        for (const Eye& eye : his_eyes) {
            f.ball(eye.middle + Point{0, 1}, {eye.across + 3, eye.down + 3}, {Lilac[3], Lilac[3], Lilac[4], Lilac[4]});
            f.ball(eye.middle, {eye.across, eye.down}, {White, White, Bone[1], 0xc8b4d8});
        }
        // He would like to be excused
        f.line({{132, 92}, {152, 78}, {182, 72}}, Lilac[4], 7).line({{240, 72}, {264, 78}, {280, 90}}, Lilac[4], 7);
        f.line({{196, 204}, {204, 199}, {212, 204}, {220, 199}, {228, 204}}, Lilac[4], 2);
        f.form(
            {{60, 226, cusp}, {120, 212}, {200, 218}, {280, 210}, {318, 226, cusp}, {318, 262, cusp}, {60, 262, cusp}},
            Gold, {.shadow = 5});
        f.fold({{110, 218}, {118, 232}, {114, 250}}, 3).fold({{240, 218}, {232, 234}, {240, 252}}, 3);
    }
    Canvas(picture).picture(him, 0, 0);
});

// What he sees, on the wet of his eye.
SPRITE(sprGrinInAnEye, {.width = 30, .height = 24, .origin = {15, 12}}, [](Figure& f, int) {
    constexpr Ramp shadow{0x9c6c9c, 0x845888, 0x704878, 0x604070};
    f.limb({9, 7}, {4, 1}, 1, shadow).limb({21, 7}, {26, 1}, 1, shadow).ball({15, 13}, {12, 9}, shadow);
    f.flat({{6, 9}, {13, 13}, {8, 14}}, White).flat({{24, 9}, {17, 13}, {22, 14}}, White);
    f.flat({{7, 16}, {23, 16}, {19, 20}, {11, 20}}, White);
    f.outline(Colour{});
});

// The alarm ends the room after 200 steps. The last drop of sweat begins at 130, which leaves it
// 70 steps to run.
class obj_vunt_head : public Instance {
public:
    void created() override { alarm[0] = 200; }
    void alarm0() override { go_to(room_Illusion_demonlook); }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The sprite's top left corner, from the origin in close_up(), so that his_eyes and the
        // drops can be given in picture coordinates.
        const Point corner = place() - Point{184, 120};
        // Reaches its floor of 0.35 at about age 72, when the left pupil has gone from 16.5 to
        // about 5.8.
        const double fright = std::max(0.35, 1 - age / 110.0);  // pupils shrink to pinpricks, and shake
        const Point tremble{std::round(wave(age, 5)), std::round(wave(age, 7))};
        for (const Eye& eye : his_eyes) {
            const Point middle = corner + eye.middle, pupil = middle + Point{8, -6} + tremble;
            const double size = 0.5 * eye.across * fright, near = std::min(1.0, age / 150.0);
            canvas.circle(pupil, size + 5, Lilac[3]);
            canvas.circle(pupil, size + 3, Lilac[2]);
            canvas.circle(pupil, size, Ink);
            canvas.circle(pupil - Point{size * 0.4, size * 0.5 + 1}, 1 + size / 4, White);
            // Set from middle and not from pupil, so the grin keeps still while the pupil shakes.
            // It grows from 0.4 to 1.1 over 150 steps as it becomes opaque: at age 75 it stands at
            // 0.75 and half opaque.
            canvas.sprite(sprGrinInAnEye, 0, middle.x - 3, middle.y + 0.56 * eye.down,
                          {.xscale = 0.4 + 0.7 * near, .yscale = 0.4 + 0.7 * near, .opacity = near});
        }
        constexpr struct {
            Point from;
            int begins;
            double size;
        } drops[] = {{{92, 84}, 20, 5}, {{300, 74}, 60, 6}, {{214, 56}, 96, 4}, {{112, 150}, 130, 5}};
        for (auto& [from, begins, size] : drops) {
            const double run = age - begins;
            // Needed for more than timing, since pow() of a negative run to 1.35 is not a number.
            // The drop gathers speed: 39 pixels after 50 steps, 100 after 100.
            if (run < 0) continue;
            const Point at = corner + from + Point{std::round(wave(run, 50)), std::pow(run, 1.35) / 5};
            canvas.triangle(at - Point{0, size * 2.4}, at - Point{size * 0.9, 0}, at + Point{size * 0.9, 0}, Sea[1]);
            canvas.circle(at, size, Sea[1]);
            canvas.circle(at - Point{size * 0.3, 0}, size * 0.35, White);
        }
    }

private:
    int age = 0;
};
OBJECT(obj_vunt_head, Instance).sprite(sprvunt_head_close);

// ---- Its. It leans forward.

void draw_demon_face(Figure& f, DemonMood mood) {
    constexpr Ramp hide{0x483060, 0x302044, Ink, 0x100a18}, tooth_white{White, Bone[1], Bone[2], Bone[3]};
    for (double side : {-1, 1}) {
        f.strand({{184 + side * 50, 52}, {184 + side * 92, 6}, {184 + side * 150, 4}, {184 + side * 160, 40}}, {7, 4},
                 hide, flush);
        f.ball({184 + side * 160, 42}, 8, hide);
    }
    f.form({{40, 140},
            {52, 78},
            {110, 38},
            {184, 30},
            {258, 38},
            {316, 78},
            {328, 140},
            {300, 214},
            {250, 262, cusp},
            {118, 262, cusp},
            {68, 214}},
           hide, {.puff = 0.7, .shadow = 0});
    for (double side : {-1, 1})
        f.fold({{184 + side * 8, 104}, {184 + side * 40, 86}, {184 + side * 84, 64}, {184 + side * 116, 62}}, 5)
            .fold({{184 + side * 6, 78}, {184 + side * 26, 66}, {184 + side * 56, 52}}, 3)
            .fold({{184 + side * 132, 150}, {184 + side * 142, 168}, {184 + side * 134, 190}}, 5);
    for (double side : {-1, 1}) {
        // Takes x as a distance from the middle line at 184 and mirrors it by side, so one list of
        // points serves both eyes.
        auto at = [side](double x, double y, bool sharp = false) { return CurvePoint{184 + side * x, y, sharp}; };
        if (mood == is_full)
            f.line({at(104, 108), at(70, 122), at(30, 114)}, White, 5);
        else
            f.form({at(112, 78, true), at(70, 88), at(26, 116, true), at(46, 130), at(84, 128), at(110, 106)}, White,
                   flush);
    }
    // Moves the bottom of the mouth from 218 to 252 when thirsty and to 202 when full. The points
    // near the corners take 0.6 of it, so the mouth opens most in the middle.
    const double jaw = mood == is_thirsty ? 34 : mood == is_full ? -16 : 0;
    f.form({{64, 146, cusp},
            {120, 168},
            {184, 174},
            {248, 168},
            {304, 146, cusp},
            {284, 190 + jaw * 0.6},
            {236, 212 + jaw},
            {184, 218 + jaw},
            {132, 212 + jaw},
            {84, 190 + jaw * 0.6}},
           mood == is_thirsty ? Ramp(Blood[4]) : tooth_white, {.puff = 0.5, .shadow = 0, .lined = false});
    if (mood == is_thirsty)
        f.form({{128, 262, cusp}, {136, 226}, {168, 212}, {186, 220}, {206, 211}, {236, 226}, {244, 262, cusp}}, Blood,
               {.puff = 0.6})
            .fold({{187, 224}, {185, 240}, {188, 256}}, 4);
    // Thirteen places from x 79 to 289, on two parabolas that follow the bend of the mouth. With
    // jaw at 0 the middle one runs from 174 to 218, the outermost from 147 to about 178.
    for (int tooth = -6; tooth <= 6; tooth++) {
        const double x = 184 + tooth * 17.5, gum = 174 - 0.75 * tooth * tooth, floor = 218 + jaw - 1.1 * tooth * tooth;
        if (mood == is_thirsty)
            f.flat({{x - 9, gum - 2}, {x + 9, gum - 2}, {x + 1, gum + 20}}, White)
                .flat({{x - 8, floor + 1}, {x + 8, floor + 1}, {x, floor - 17}}, White);
        else
            f.line({{x, gum}, {x + tooth * 0.6, (gum + floor) / 2}, {x, floor}}, Ink, 3);
    }
}
// The frame number is cast straight to the mood, so the values of DemonMood have to be the frame
// numbers 0 to 2.
SPRITE(spr_demon_head_close, close_up(3), [](Picture& picture, int mood) {
    constexpr Colour furnace[] = {0xe05848, 0xa0243c, 0x5c1430, 0x2c0c20, 0x12060e},
                     night[] = {0x483468, 0x302450, 0x201a3c, 0x14122a, 0x0a0a18};
    background(picture, mood == is_full ? brush::Shades(night) : brush::Shades(furnace), {40, 60});
    Picture demon(picture.width, picture.height);
    {
        Figure f(demon);
        f.outline(Colour{});
        draw_demon_face(f, static_cast<DemonMood>(mood));
    }
    rim_light(demon, {-1, -0.5}, mood == is_full ? 0x7458a0 : 0xf07050);
    rim_light(demon, {1, 0}, 0x6c3c80);
    Canvas canvas(picture);
    canvas.picture(demon, 0, 0);
    // When full, its eyes are closed lines with no white to put anything on.
    if (mood == is_full) return;
    for (double side : {-1, 1})  // it has eyes for him alone
        canvas.sprite(sprPlayerIdle_poppy, 0, 184 + side * 70, 117, {.xscale = -side, .tint = 0xd0c0e0});
});

// Serves two rooms. Asleep, it shows one face for 50 steps and moves on; awake, it comes nearer
// for 350 steps, with look() timing the sound and the exit while step() changes the face.
class obj_demon_head : public Instance {
public:
    void created() override {
        // The frames are moods and not an animation, so they must not advance by themselves.
        animation_speed = 0;
        asleep = room.name == room_Illusion_waitperiod;
        frame = asleep ? is_full : sees_him;
        if (!asleep) sprite->frame(is_thirsty);  // large pictures are drawn before anybody waits for them
        act(look());
    }
    Script look() {
        co_await after(50);
        if (asleep) {
            go_to(roomLevel_Illusion3);
            // Without this the script would run on to the sound and the second go_to().
            co_return;
        }
        play(snd_thirsty);
        co_await after(300);
        go_to(roomLevel_IllusionRUN);
    }
    void step() override {
        age++;
        if (asleep) return;
        // The mouth is open for 120 steps, from the mark at which look() plays snd_thirsty. Change
        // both 50s together.
        frame = age >= 50 && age < 170 ? is_thirsty : sees_him;
        // About 1.21 by the time look() leaves the room.
        const double nearer = 1 + 0.0006 * age;
        stretch = {nearer, nearer};
    }

private:
    int age = 0;
    bool asleep = false;
};
OBJECT(obj_demon_head, Instance).sprite(spr_demon_head_close);

ROOM(room_Illusion_vuntlook, Nowhere) {
    plan.entry([] {
            stop(snd_kaizo2creep);
            loop(snd_heartbeat);
        })
        .place<obj_vunt_head>(176, 112);
}
ROOM(room_Illusion_demonlook, Nowhere) { plan.place<obj_demon_head>(176, 112); }
// The same plan as the room above; obj_demon_head tells them apart by the room's name.
ROOM(room_Illusion_waitperiod, Nowhere) { plan.place<obj_demon_head>(176, 112); }
