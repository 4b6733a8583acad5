// Where those end up who touched the wrong exhibit, and a few others. Somebody is very close to the glass.
#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/window.h"

// ---- His face, and her lids over his eyes

namespace {

// The values are the frame numbers of sprdenied_eyes, and step() assigns them to frame. gazes is
// their count and has to stay last.
enum Gaze { at_us, left, right, shut, gazes };

constexpr Point eyes[] = {{118, 98}, {238, 96}};

void face(Figure& f) {
    // The ears come before the head, which covers their roots. Their two positions mirror each
    // other about x = 178, which is also the middle between the eyes: 30 lands on 26 on one side
    // and on 330 on the other.
    for (bool mirrored : {false, true})
        f.group({.at = {mirrored ? 360.0 : -4.0, 0}, .mirrored = mirrored}, [&] {
            f.form({{30, 90}, {18, 30}, {16, -20, cusp}, {70, -20, cusp}, {112, 40}}, mirrored ? far(Lilac) : Lilac,
                   {.puff = 0.5});
        });
    f.form(
        {{8, 250, cusp}, {6, 150}, {24, 70}, {84, 34}, {178, 26}, {270, 34}, {330, 70}, {346, 150}, {344, 250, cusp}},
        Lilac, {.puff = 0.6});
    // What is pressed against the pane is flat and pale: his brow, and one hand.
    f.patch({{128, 44}, {176, 37}, {226, 43}, {214, 56}, {176, 61}, {140, 57}},
            {0xd6c4f4, 0xd6c4f4, Lilac[1], Lilac[1]});
    f.part([&] {
        f.form({{292, 236}, {276, 204}, {286, 172}, {308, 162}, {330, 174}, {338, 206}, {328, 238}}, Lilac);
    });
    f.patch({{296, 216}, {285, 200}, {292, 178}, {308, 171}, {324, 180}, {329, 202}, {318, 218}},
            {0xd6c4f4, 0xd6c4f4, Lilac[1], Lilac[1]});
    f.line({{122, 172}, {168, 180}, {214, 172}, {246, 152}}, Ink, 5).line({{240, 148}, {250, 150}, {255, 157}}, Ink, 3);
    f.flat({{196, 177}, {210, 174}, {205, 192}}, White);
}

void look(Figure& f, Gaze gaze) {
    for (const Point& eye : eyes) {
        const bool near_nose_is_right = eye.x < 176;
        // Looking aside turns both eyes the same way. Otherwise each turns 0.2 towards the nose, a
        // slight squint at somebody close by.
        const double aside = gaze == left ? -0.75 : gaze == right ? 0.75 : near_nose_is_right ? 0.2 : -0.2;
        f.eye(eye, {33, 25},
              {.skin = Gold,
               .iris = Blood,
               .look = {aside, 0.15},
               .pupil = 0.45,
               .lid = gaze == shut ? 1 : 0.42,
               .lower_lid = 0.12,
               .slant = near_nose_is_right ? 12.0 : -12.0,
               .brow = Ink,
               .brow_lift = 7});
    }
}

}

SPRITE(sprdenied, brush::whole_view(), [](Picture& whole_picture, int) {
    Picture view(352, 224, 0x0a0612);
    {
        Figure f(view);
        f.outline(Colour{});
        face(f);
    }
    // Nothing gives light there but our own screen.
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // The distance from the middle, on an ellipse. In the middle it is 0 and the mix 0.3;
            // in the corner it is about 5.06, and 0.3 + 0.13 * 5 = 0.95 is capped at 0.92, so a
            // trace of the picture remains.
            const double dark = std::hypot((x - 176) / 190.0, (y - 112) / 130.0) * 4;
            // The fraction decides by dithering who joins the next band: at 2.5 some pixels get 2
            // and their neighbours 3, which hides the steps.
            const int band = static_cast<int>(dark) + dithers(x, y, dark - std::floor(dark));
            view.at(x, y) = mix(view.at(x, y), 0x0a0612, std::min(0.92, 0.3 + 0.13 * band));
        }
    whole_picture = brush::with_margin(view);
});

// The eyes are given in coordinates of the whole view. Shifted by (-78, -50), the one at (118, 98)
// falls on (40, 48) of this smaller picture, and the matching origin puts it back when the sprite
// is drawn at (0, 0).
SPRITE(sprdenied_eyes, {.width = 200, .height = 80, .origin = {-78, -50}, .frames = gazes}, [](Figure& f, int gaze) {
    f.outline(Colour{}).group({.at = {-78, -50}}, [&] { look(f, static_cast<Gaze>(gaze)); });
});

// What a finger writes on a misted pane. It is only there while he breathes out.
SPRITE(sprdenied_breath, {.width = 130, .height = 76, .origin = {65, 38}}, [](Picture& p, int) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double lump = 0.3 * brush::lumps(x / 17.0, y / 13.0, 3);
            // Falls from the middle to 0 on an ellipse of 62 by 36, with lumps to fray the edge.
            // Where it is not above 0 the pixel stays untouched.
            const double mist = 1 - std::hypot((x - 65) / 62.0, (y - 38) / 36.0) - lump;
            if (mist > 0) p.at(x, y) = Colour::with_opacity(0xc4c0dc, dithers(x, y, 2.5 * mist) ? 170 : 70);
        }
    Figure f(p);
    f.outline(Colour{});
    f.line({{34, 54}, {36, 22, cusp}, {57, 53, cusp}, {58, 20}}, Colour{}, 5);
    f.line({{86, 21}, {73, 33}, {78, 52}, {93, 47}, {97, 30}, {84, 20}}, Colour{}, 5);
});

// ----

class objdenied : public Instance {
public:
    void created() override {
        animation_speed = 0;
        // Before the heartbeat starts, or it would be silenced with the rest.
        stop_all_sounds();
        loop(snd_heartbeat);
        alarm[0] = 1000;
    }
    void alarm0() override { restart_game(); }
    void step() override {
        time++;
        constexpr Gaze story[] = {at_us, at_us, at_us, left, at_us, right, at_us, at_us};
        // Each gaze lasts 60 steps, so step 200 has 200 / 60 = 3 and looks left, and the story
        // repeats after 480. The blink goes first: 7 steps in 230, and also the opening ones, as
        // time is 1 at the first look.
        frame = time % 230 < 7 ? shut : story[time / 60 % std::size(story)];
    }
    // The layers are placed in view coordinates; where the instance itself stands has no
    // influence.
    void draw(Canvas& canvas) override {
        canvas.sprite(sprdenied, 0, 0, 0);
        canvas.sprite(sprdenied_eyes, frame, 0, 0);
        const double breath = std::max(0.0, wave(time, 240));
        canvas.sprite(sprdenied_breath, 0, 86, 176, {.opacity = breath});
        canvas.fill(Blood[4], 0.25 * beat(), Blend::add);
    }

private:
    int time = 0;
    // Twice in fifty frames, like the sound.
    double beat() const {
        const int now = time % 50;
        // The second beat needs its condition: before 16 its exponent is positive, and at 0 it
        // would add nearly 6. At 16 the first has sunk to 0.07 and the second sets in with 0.6.
        return std::exp(-now / 6.0) + (now >= 16 ? 0.6 * std::exp((16 - now) / 7.0) : 0);
    }
};
OBJECT(objdenied, Instance).sprite(sprdenied).depth(-1000);

ROOM(roomDenied, Nowhere) {
    plan.entry([] {
            stop(snd_mainmenu);
            window.caption = "illegal instruction";
        })
        .place<objdenied>(176, 112);
}
