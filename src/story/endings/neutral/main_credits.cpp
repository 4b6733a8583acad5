// The credits go by in the night sky over the island, or where it was, and then come the thanks.
#include "art/lettering.h"
#include "art/meadow_kit.h"
#include "cast/vuntari.h"
#include "effects/fades.h"
#include "levels/land.h"
#include "menus/clouds.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/credit_cards.h"
#include "story/endings/credits.h"
#include "story/endings/neutral/shore.h"
#include "story/endings/props.h"

// Builds two rooms on one night sky: the credit cards, then two cards of thanks that lead on to
// roomCOMPLETEGAME. night_sky() lays down the backdrop and the clouds for both, and starlight()
// adds what moves, worked out from the backdrop's age. global.failedpacifist runs through it all:
// when set, the island, sea and clouds are gone and a tumbling crumb is left.
class objsolidbg;
class objTransition;

using brush::scatter;

// ---- Behind the cards

SPRITE(sprLastCrumb, {.width = 16, .height = 14, .origin = {8, 7}}, [](Figure& f, int) {
    f.block({8, 7}, {6, 4.5}, Sea, 2.6).ball({6, 5}, {3, 2}, Leaf).ball({13, 10}, 3, Colour{});
});

static void starlight(Canvas& canvas, int age) {
    // The places come from the star's number alone, so they stay put from frame to frame. A star
    // takes Steel[1] for 24 frames in 96: star 0 during ages 0 to 23, star 3 during 24 to 47, so a
    // quarter of the 80 are lit at a time.
    for (int star = 0; star < 80; star++)
        canvas.point(whole(352 * scatter(star, 11)), whole(180 * scatter(star, 12)),
                     (age / 24 + star) % 4 ? Steel[3] : Steel[1]);
    // Returns here because the glints and the burning boat below need a sea to lie on.
    if (global.failedpacifist) return canvas.sprite(sprLastCrumb, 0, 306, 186, {.turn = age * 0.1});
    ending::glints(canvas, age, {0, 206, 352, 224}, Sea[4], 26);
    // The boat is still burning.
    ending::glow(canvas, {292, 203}, 9 + std::sin(age * 0.2), Ember[1]);
    canvas.triangle({289, 206}, {295, 206}, {292 + std::sin(age * 0.17), 198}, Gold[2]);
    // Three times the age makes the fire's reflection flicker three times as fast as the rest of
    // the water.
    ending::glints(canvas, 3 * age, {287, 207, 297, 222}, Ember[2], 9);
}

SPRITE(sprNightOverTheIsland, {.width = 352, .height = 224, .origin = {176, 112}, .frames = 2},
       [](Picture& p, int is_gone) {
           constexpr Colour sky[] = {0x0a0a1e, 0x0e1028, 0x121634, 0x181e44, 0x202858, 0x3c3468, 0x6c4068};
           constexpr Colour water[] = {0x242c5c, 0x141a3c, 0x0e1028}, rock[] = {0x161834, 0x0e1024, 0x0a0a1a};
           // With the island gone, the three darkest shades are stretched down to 224, the full
           // height, and no sea or land is painted.
           if (is_gone) return ending::sky(p, {.shades = std::span(sky).first(3), .horizon = 224});
           ending::sky(p, {.shades = sky, .horizon = 208});
           ending::sea(p, water, 204);
           meadow::cape(p, 340, 44, 19, 207, rock);
           // The size grows to the right with x / 3 - 84: about 20 at 311, 25 at 326 and 30 at
           // 343.
           for (double x : {311, 326, 343}) island::palm(p, {x, 200}, x / 3 - 84, -4, rock[2]);
       });
KIND(NightOverTheIsland, EndingSet, sprNightOverTheIsland,
     { life = starlight, frame = global.failedpacifist ? 1 : 0; });

// Clouds that lag behind the view to look far away. When the view moves 10 to the right they go 4
// with it, so on screen they slip back by 6. The image is tiled, so however far x drifts no gap
// opens.
class objCreditCloud : public Instance {
public:
    const Sprite* image = &background331_top;
    double x_follow = 0.4, y_follow = 0.9, x_speed = 0, y_speed = 0;

    void step() override {
        if (exists<objsolidbg>()) move(2, 180);
    }
    void end_step() override {
        x += (view.x - last_view.x) * x_follow + x_speed;
        y += (view.y - last_view.y) * y_follow + y_speed;
        last_view = {view.x, view.y};
        // Sets the slow drift again each frame, so the speed of 2 from step() lasts only while
        // there is an objsolidbg.
        move(0.1, 180);
    }
    void alarm0() override { fade_out(*this); }
    void draw(Canvas& canvas) override { canvas.tiled(image->frame(0), x, 0, {.opacity = opacity, .tint = tint}); }

private:
    // Starts from the present view, or the first end_step() would make the clouds jump.
    Point last_view{view.x, view.y};
};
OBJECT(objCreditCloud, Instance).no_sprite().depth(500);

static void night_sky(RoomPlan& room) {
    room.place<NightOverTheIsland>(176, 112).place<objCreditCloud>(0, 0, [](objCreditCloud& clouds) {
        clouds.tint = 0xa0c8ff;
        clouds.visible = !global.failedpacifist;
        clouds.opacity = 0.55;
    });
}

ROOM(roomMAINCREDITS, Nowhere) {
    plan.entry([] { stop(snd_prisonamb); })  // the cell's, if the world ended there
        .like(night_sky)
        .place<objCreditsNeutral>(176, 112, [](objCreditsNeutral& cards) { cards.is_adrift = global.failedpacifist; })
        .place<objTransition>(0, 0);
}

// ---- Special thanks

static void platter(Figure& f) {
    for (double x : {-44, 44}) f.block({x, -4}, {5, 4}, far(Wood));
    f.part([&] { f.block({0, -11}, {66, 4}, Wood, 10); });
    const Ramp* fish[] = {&Ember, &Blood, &Gold, &Pink};
    // Rows of three, two and one, the six pieces the card speaks of. Each storey begins 19.5
    // further right, half a piece's spacing, which centres it: x is -39, 0, 39, then -19.5, 19.5,
    // then 0.
    for (int storey = 0; storey < 3; storey++)
        for (int piece = 0; piece < 3 - storey; piece++)
            f.group({.at = {39.0 * piece + 19.5 * storey - 39, -15.0 - 20 * storey}, .scale = 1.3},
                    [&] { draw_nigiri(f, *fish[(piece + 3 * storey) % 4]); });
    f.limb({0, -75}, {2, -94}, 0.8, Wood).flat({{2, -94}, {18, -90}, {2, -84}}, Mint[2]);
}

// The keys that took him all the way, and the one that has had the worst of it.
static void worn_keys(Figure& f) {
    auto key = [&](Point at, double tilt, const std::vector<Point>& legend) {
        f.group({.at = at, .tilt = tilt}, [&] {
            f.part([&] { f.block({}, {20, 18}, far(Bone), 7).block({0, -4}, {15, 12}, Bone, 7); });
            f.stroke(legend, Lilac[4], 2);
        });
    };
    // A legend is one unbroken line, so it doubles back: the X returns to its middle at (0, -4),
    // and the arrow touches its tip at (7, -4) twice.
    key({-43, -18}, 0, {{-6, -10}, {5, 1}, {0, -4}, {5, -10}, {-6, 1}});
    key({43, -18}, 0, {{-8, -4}, {7, -4}, {2, -9}, {7, -4}, {2, 1}});
    key({0, -18}, 0, {{-6, -10}, {5, -10}, {-6, 1}, {5, 1}});
    f.group({.at = {12, -12}, .tilt = 38}, [&] { f.block({}, {10, 3.4}, Earth, 5).block({}, {3, 3}, Pink, 5); });
    f.group({.at = {-2, -35}, .scale = 2}, [&] {
        vuntari::draw(f, {.lean = 8, .nod = 6, .far_hand = {9, 17}, .scarf = {-10, 10}, .eye = Pose::smile},
                      {.tool = Outfit::no_tool});
    });
}

const Sprite sprSpecialThanks = credit_card(
    "sprSpecialThanks", {platter, Ember, "SPECIAL THANKS", "THE SUSHI", "which never knew whose side it was on",
                         "of which these are the last six pieces"});
const Sprite sprSpecialThanks_2 =
    credit_card("sprSpecialThanks_2",
                {worn_keys, Gold, "AND MOST OF ALL", "YOU", "who did all the running.\nThank you for playing."});

// Shows the two cards one after the other. The script only says where the opacity should go,
// through clear, and step() takes it there by 1/50 a frame.
class specialthankstest : public Instance {
public:
    void created() override {
        opacity = 0;
        act(give_thanks());
    }
    void step() override { opacity = approach(opacity, clear, 1.0 / fade_lasts); }
    void draw(Canvas& canvas) override {
        // Only a sprite with more than one frame has a second one to show; the others stay on
        // frame 0.
        canvas.sprite(*sprite, sprite->frames > 1 && global.failedpacifist, x - view.x, y - view.y,
                      {.opacity = opacity});
    }

private:
    static constexpr int fade_lasts = 50;  // frames
    double clear = 1;                      // what its opacity goes to

    Script give_thanks() {
        // Fifty of these frames go on fading in, which leaves 400 to read the card.
        co_await after(450);
        clear = 0;
        // The wait has to match the fade, or the picture would change while the first card still
        // shows.
        co_await after(fade_lasts);
        sprite = &sprSpecialThanks_2;
        clear = 1;
        co_await after(599);
        clear = 0;
        // Fifty frames of fading, then about a hundred of bare sky before the room changes.
        co_await after(149);
        go_to(roomCOMPLETEGAME);
    }
};
OBJECT(specialthankstest, Instance).sprite(sprSpecialThanks);

ROOM(roomCredits_conclusion, Nowhere) {
    plan.like(night_sky).place<specialthankstest>(176, 112).place<objTransition>(0, 0);
}
