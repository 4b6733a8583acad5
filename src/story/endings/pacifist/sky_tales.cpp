/*
 * Paints fifteen cloud pictures, one for each tale from two_mortals to a_long_table, and lets one
 * turn into the next in the sky. tell() draws a tale as a plain coloured model, and sprSkyTales
 * then gives it the vapour colours and frays it. tell_the_sky() hands a tale to every CloudGazing,
 * which keeps the old one and the new one and thins out the first before the second gathers. A
 * picture is found by its tale's place in the SkyTale enum, so the order there, the frame count
 * and the switch in tell() belong together.
 */
#include "story/endings/pacifist/sky_tales.h"

#include "cast/devil.h"
#include "cast/observer_pictures.h"
#include "cast/officer_pictures.h"
#include "cast/queen_head.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "story/endings/props.h"
#include "story/endings/sets.h"

using brush::lumps;

namespace {

// same_sky and clear_sky have no picture, so frame 0 belongs to two_mortals and a tale's frame is
// its value less first_tale: an_egg is 5 - 2 = 3.
constexpr int width = 124, height = 56, first_tale = two_mortals;
constexpr Point middle{62, 28};

// Everything is modelled as it is, and then turns to vapour.
void he_stands(Figure& f, Point foot, double scale, const Pose& pose, double tilt = 0) {
    f.group({.at = foot, .tilt = tilt, .scale = scale}, [&] { vuntari::draw(f, pose, vuntari::unarmed); });
}

void mortals(Figure& f) {  // before there were horns and bells
    for (double x : {40, 86}) {
        // One thin factor makes the second figure: his body is 18 * 0.55 = 9.9 wide against 18,
        // while the square root keeps his head at about 8 against 11, so that it does not shrink
        // as much.
        const double stout = x < 60 ? 1 : 0.55;
        f.part([&] { f.ball({x, 40}, {18 * stout, 15}, Steel); });
        f.part([&] { f.ball({x, 17}, {11 * std::sqrt(stout), 11}, Bone); });
        for (double side : {-1, 1})
            f.limb({x + 15 * stout * side, 33}, {x + 19 * stout * side + 2 * side, 44}, 3, Steel)
                .dot({x + 4 * side - 1, 14}, Ink, 2, 3);
        f.line({{x - 4, 21}, {x, 23}, {x + 4, 21}}, Ink);
    }
    f.form({{80, 30, cusp}, {86, 33}, {92, 30, cusp}, {92, 37, cusp}, {86, 34}, {80, 37, cusp}}, Ink);  // he kept that
}

void neighbours(Figure& f) {
    f.block({36, 38}, {17, 14}, Bone, 10).flat({{14, 26}, {36, 8}, {58, 26}}, Steel[2]).dot({31, 37}, Ink, 9, 15);
    f.dot({22, 31}, Ink, 6, 6).dot({44, 31}, Ink, 6, 6);
    f.part([&] { f.block({88, 44}, {20, 8}, Bone, 7); });
    f.part([&] { f.block({88, 32}, {14, 7}, Bone, 7); });
    for (double x : {80, 88, 96}) f.limb({x, 25}, {x, 19}, 1.2, Steel).ball({x, 15}, {1.6, 2.6}, White);
}

void egg(Figure& f) {
    f.part([&] {
        f.form({{62, 3}, {78, 16}, {82, 34}, {74, 49}, {62, 53}, {50, 49}, {42, 34}, {46, 16}}, Bone, {.puff = 0.8});
    });
    f.line({{43, 30, cusp},
            {50, 24, cusp},
            {56, 32, cusp},
            {63, 23, cusp},
            {70, 33, cusp},
            {75, 26, cusp},
            {81, 31, cusp}},
           Ink, 3);
}

void his_face(Figure& f) {
    f.group({.at = {62, 28}, .scale = 0.8}, [&] { draw_his_head(f, Bone); });
    for (double x : {49, 75}) f.line({{x - 5, 32}, {x, 28}, {x + 5, 32}}, Ink, 2);
    f.line({{57, 40}, {62, 42}, {67, 40}}, Ink, 2);
}

void puppet(Figure& f) {
    f.part([&] {
        // The hand begins at -4, above the upper edge, so it seems to reach in from outside the
        // picture.
        f.form({{44, -4, cusp}, {80, -4, cusp}, {78, 6}, {62, 9}, {46, 6}}, Bone);
        for (double finger : {-15, -5, 5, 15}) f.limb({62 + finger, 4}, {62 + 1.2 * finger, 13}, 3.2, Bone);
    });
    for (double side : {-1, 1}) {
        f.line({{62 + 18 * side, 14}, {62 + 24 * side, 31}}, White, 2)
            .line({{62 + 6 * side, 14}, {62 + 9 * side, 25}}, White, 2);
        f.limb({62 + 9 * side, 46}, {62 + 24 * side, 34}, 3.4, Bone)
            .limb({62 + 5 * side, 50}, {62 + 8 * side, 55}, 3, Steel);
    }
    f.part([&] { f.block({62, 47}, {9, 7}, Steel, 3); });
    f.part([&] {
        f.form({{46, 18, cusp}, {54, 25}, {70, 25}, {78, 18, cusp}, {79, 34}, {70, 42}, {54, 42}, {45, 34}}, Bone,
               {.puff = 0.5});
    });
    f.dot({54, 30}, Ink, 4, 5).dot({66, 30}, Ink, 4, 5).dot({61, 38}, Ink, 3, 2);
}

void mushroom(Figure& f) {
    f.part([&] { f.form({{52, 30, cusp}, {72, 30, cusp}, {75, 52, cusp}, {49, 52, cusp}}, Bone, {.puff = 0.7}); });
    f.part([&] {
        f.form({{28, 32, cusp}, {34, 13}, {62, 2}, {90, 13}, {96, 32, cusp}, {62, 37}}, Steel, {.puff = 0.7});
        for (Point spot : {Point{46, 18}, {64, 11}, {80, 21}, {62, 26}}) f.ball(spot, {5, 4}, White);
    });
    f.dot({57, 40}, Ink, 2, 3).dot({66, 40}, Ink, 2, 3);
}

void question(Figure& f) {
    f.strand({{44, 17}, {50, 6}, {64, 4}, {75, 12}, {72, 23}, {62, 30}, {61, 38}}, {6, 5}, Bone)
        .ball({61, 49}, 5, Bone);
}

void long_table(Figure& f) {
    // Six guests from x = 14 to 109: observers at 0, 2 and 4, he himself at 3, officers at 1 and
    // 5, of whom 5 is bareheaded. The table has to be drawn after them, since its top at 33 hides
    // their legs, which go down to 42 or 44.
    for (int guest = 0; guest < 6; guest++) {
        const double x = 14 + 19.0 * guest;
        if (guest % 2 == 0)
            f.group({.at = {x, 42}, .scale = 1.1}, [&] { observer::draw(f, observer::waiting[0], observer::picnic); });
        else if (guest == 3)
            he_stands(f, {x, 44}, 1.1, {.eye = Pose::smile});
        else
            f.group({.at = {x, 44}}, [&] { officer::draw(f, {.bareheaded = guest > 3}); });
    }
    f.part([&] { f.form({{2, 33, cusp}, {122, 33, cusp}, {120, 46, cusp}, {4, 46, cusp}}, Bone, {.puff = 0.3}); });
    for (double x : {14, 110}) f.limb({x, 46}, {x, 55}, 2, Steel);
}

void tell(Figure& f, SkyTale tale) {
    // A tale added to the enum needs a case here; without one it falls to the default and its
    // cloud stays blank.
    switch (tale) {
        case two_mortals: return mortals(f);
        case the_queen: f.group({.at = {62, 28}, .scale = 1.45}, [&] { queen::draw_head(f, {}, 0); }); return;
        case the_neighbours: return neighbours(f);
        case an_egg: return egg(f);
        case a_yellow_one: f.group({.at = {62, 55}, .scale = 1}, [&] { devil::draw(f, {}); }); return;
        case a_hat: f.group({.at = {62, 32}, .scale = 1.1}, [&] { steward::draw(f, {}); }); return;
        case just_him: return his_face(f);
        case on_strings: return puppet(f);
        case his_sushi: f.group({.at = {62, 52}, .scale = 2.6}, [&] { draw_nigiri(f); }); return;
        case she_got_big:
            f.group({.at = {62, 17}, .scale = 2}, [&] { queen::draw_head(f, {.anger = 26, .jaw = 0.5}, 0); });
            return;
        case two_friends:
            f.group({.at = {34, 55}, .scale = 0.85}, [&] { devil::draw(f, {}); });
            f.group({.at = {92, 34}, .scale = 0.95}, [&] { steward::draw(f, {}); });
            return;
        case strong_mushroom: return mushroom(f);
        case like_a_cork:
            return he_stands(f, {40, 50}, 1.9,
                             {.near_foot = {-3, -2},
                              .far_foot = {3, -3},
                              .near_hand = {-8, 16},
                              .far_hand = {9, 17},
                              .eye = Pose::wide},
                             -35);
        case nobody_knows: return question(f);
        case a_long_table: return long_table(f);
        default: return;
    }
}

constexpr Colour vapour[] = {0x9080c4, 0xa88cc8, 0xc8a0cc, 0xe8b8cc, 0xffdcd4, 0xfff0e4, White};

}

SPRITE(sprSkyTales, {.width = width, .height = height, .origin = middle, .frames = sky_tales - first_tale},
       [](Picture& p, int frame) {
           Picture model(width, height);
           {
               // The inner block ends the Figure before its model is recoloured and read.
               Figure f(model);
               tell(f, static_cast<SkyTale>(first_tale + frame));
               f.outline({});
           }
           ending::recolour(model, vapour);
           for (int y = 0; y < height; y++)
               for (int x = 0; x < width; x++) {  // the wind has been at its edges
                   // Each pixel is fetched from a little to one side. Where lumps gives 0.9,
                   // frayed is 5 * 0.4 = 2, so the colour comes from 2 pixels to the right. At the
                   // borders this can point outside the model, so the reading goes through get().
                   // The frame number gives each tale its own fraying.
                   const double frayed = 5 * (lumps(x / 7.0, y / 3.0, frame) - 0.5);
                   p.at(x, y) = model.get(x + whole(frayed), y + whole(frayed / 3));
               }
       });

class CloudGazing : public Instance {
public:
    void show(SkyTale next) {
        // Being told the present tale again must not start the change over, so only a different
        // one resets gathered.
        if (next == same_sky || next == tale) return;
        before = tale;
        tale = next;
        gathered = 0;
    }
    void step() override {
        constexpr int takes_shape = 50;  // frames
        gathered = approach(gathered, 1, 1.0 / takes_shape);
        age++;
    }
    void draw(Canvas& canvas) override {
        // The change has two halves that do not overlap. At gathered 0.25 the old tale has
        // thickness 0.5 and has drifted 3 pixels, and the new one, at -0.5, is not drawn. At 0.75
        // the old is gone and the new has 0.5, still 3 pixels short of its place. With 50 frames
        // in all, each half takes 25.
        draw_tale(canvas, before, 1 - 2 * gathered, 12 * gathered);
        draw_tale(canvas, tale, 2 * gathered - 1, 12 * gathered - 12);
    }

private:
    SkyTale tale = clear_sky, before = clear_sky;
    // Begins at 1 with both tales clear, so the sky is empty and at rest until show() is called.
    double gathered = 1;
    int age = 0;

    // It thins out in wisps.
    void draw_tale(Canvas& canvas, SkyTale shown, double thick, double blown) const {
        if (shown == clear_sky || thick <= 0) return;
        // clear_sky has been turned away above and show() lets no same_sky in, so the index does
        // not fall below 0.
        const Picture& cloud = sprSkyTales.frame(shown - first_tale);
        const Point corner = place() - middle + Point{blown + 3 * std::sin(age * 0.008), std::sin(age * 0.013)};
        if (thick >= 1) return canvas.picture(cloud, whole(corner.x), whole(corner.y), {.opacity = 0.92});
        // A copy, because holes are cut into it and the sprite's own frame must stay whole for
        // later steps. The last argument of lumps is a fixed 5, so the pattern stays the same from
        // step to step and the holes widen instead of flickering.
        Picture wisps = cloud;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                if (lumps(x / 9.0, y / 2.5, 5) > thick) wisps.at(x, y) = {};
        canvas.picture(wisps, whole(corner.x), whole(corner.y), {.opacity = 0.92});
    }
};
OBJECT(CloudGazing, Instance).no_sprite().depth(999);

void tell_the_sky(SkyTale tale) {
    // With no CloudGazing in the room nothing happens, and the tale is not kept for one that comes
    // later.
    for (CloudGazing& gazing : all<CloudGazing>()) gazing.show(tale);
}
