// He walks home along the beach. Later two people who have been after each other all day sit down, and share a can.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/contacts.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "scenes/actors.h"
#include "state/room_names.h"

class beginsushidrop;
class headkai2end;
class kailvl2endrun;
class objCamera;
class objFruitSplat;
class objPlayer1;
class objTransition_1;
class obj_kaizoendbutton;

// ---- The shore, by two lights

namespace {
constexpr Colour morning_sky[] = {0x88b8e4, 0xb4d4ec, 0xe4dcdc, 0xffe4c4, 0xfff4d8},
                 evening_sky[] = {0x5c5c9c, 0x9c78ac, 0xe09ca0, 0xffc890, 0xffecb4};
constexpr Colour morning_sea[] = {0xf4fcf4, 0x9cd8e4, 0x64b4d4, 0x4090c0},
                 evening_sea[] = {0xfff0c0, 0xf0b498, 0xac84ac, 0x6c5c98};
constexpr Colour sand[] = {0xfff0d0, 0xf0d0a0, 0xd8a888, 0xa87878, 0x74547c};
constexpr int horizon = 112, tide = 156;

// Each pixel falls to sky, sea or sand by its row. The sun lights the sky and lays a glittering
// path on the water, and shade sets how dark the sand begins.
Picture shore(brush::Shades sky, brush::Shades sea, Point sun, double shade) {
    Picture view(352, 224);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            Colour& pixel = view.at(x, y);
            // Two waves bend the waterline by at most 7 pixels, so it stays between rows 149 and
            // 163, below the horizon at 112.
            const double edge = tide + 5 * std::sin(x / 31.0) + 2 * std::sin(x / 11.0);
            if (y < horizon) {
                // Light falls from 1 at the sun to 0 at 260 pixels and is held there. The sky's
                // colours run toward the pale end, so adding light or cloud brightens it.
                const double cloud = brush::lumps(x / 44.0, y / 7.0, 3),
                             lit = 1 - distance({x + 0.0, y + 0.0}, sun) / 260;
                pixel = brush::shade(sky, y / 170.0 + 0.3 * std::max(0.0, lit) + (cloud > 0.72 ? 0.12 : 0), x, y);
                if (distance({x + 0.5, y + 0.5}, sun) < 17) pixel = Cream;
            } else if (y < edge) {
                // This is 0 at the horizon and 1 at row 156. It widens the ripples as the water
                // comes closer, from a scale of 5 to one of 17.
                const double near = (y - horizon) / 44.0, ripple = brush::lumps(x / (5 + 12 * near), y, 2);
                // Strongest straight below the sun, and broader toward the beach. It lowers the
                // threshold for a bright ripple from 0.82 to as little as 0.37, and makes those
                // ripples paler.
                const double glitter = std::exp(-std::abs(x - sun.x) / (14 + 34 * near));
                pixel = brush::shade(
                    sea, 0.4 + 0.45 * near - (ripple > 0.82 - 0.45 * glitter ? 0.25 + 0.5 * glitter : 0), x, y);
                if (y > edge - 3) pixel = White;
            } else {
                // Sand is darkest at the waterline and has dried out 8 pixels below it.
                const double swell = brush::lumps(x / 34.0, y / 7.0, 6), wet = std::max(0.0, 1 - (y - edge) / 8);
                pixel = brush::shade(sand, shade + 0.2 * swell + 0.25 * wet + (y - edge) / 260, x, y);
            }
        }
    return view;
}

// The stalk bends because its middle has moved by 0.3 of the lean at half the height; the head
// carries on a little further the same way.
void reed(Picture& picture, Point foot, double high, double lean) {
    Figure f(picture);
    f.outline(Colour{}).line(
        {{foot.x, foot.y}, {foot.x + lean * 0.3, foot.y - high / 2}, {foot.x + lean, foot.y - high}}, Leaf[3], 2);
    f.limb({foot.x + lean, foot.y - high}, {foot.x + lean * 1.15, foot.y - high - 7}, 1.3, Wood);
}
}

// ---- The way home

SPRITE(sprWayHome, brush::whole_view(), [](Picture& picture, int) {
    // The shore replaces the whole picture, so it has to come before anything painted on it.
    picture = shore(morning_sky, morning_sea, {96, 84}, 0.12);
    // The path's centre sways 2 pixels around row 193 and its half width is 7 to 9, which is why
    // rows 182 to 203 are enough.
    for (int y = 182; y < 204; y++)  // the path
        for (int x = 0; x < 352; x++)
            if (std::abs(y - 193 - 2 * std::sin(x / 40.0)) < 7 + brush::lumps(x / 5.0, y, 7) * 2)
                picture.at(x, y) = brush::shade(sand, 0.06 + 0.1 * brush::lumps(x / 4.0, y / 2.0, 8), x, y);
    {
        Figure f(picture);
        f.outline(Colour{});
        f.part([&] {
            f.form({{272, 122, cusp}, {352, 122, cusp}, {360, 192, cusp}, {276, 192, cusp}}, Bone, {.puff = 0.15});
        });
        f.part([&] {
            f.form({{258, 126, cusp}, {276, 88}, {300, 78, cusp}, {360, 78, cusp}, {360, 126, cusp}}, Lilac,
                   {.puff = 0.35});
        });
        // The lines start further right the higher they are, 266 at row 118 and about 275 at row
        // 96, to follow the slope of the roof.
        for (double row : {96.0, 108.0, 118.0})
            f.line({{266 + (118 - row) * 0.4, row}, {310, row + 3}, {358, row}}, Lilac[3]);
        f.part([&] { f.block({334, 68}, {6, 12}, Ember, 9); });  // two pinched corners, like their owner's
        f.part([&] { f.form({{268, 102, cusp}, {262, 78, cusp}, {280, 88}}, Lilac); });
        for (double x : {282.0, 292.0}) f.ball({x, 188}, {5, 6}, Leaf).ball({x - 1, 183}, 2.2, Pink);
    }
    for (auto [x, high] : {std::pair{14, 44}, {24, 58}, {33, 38}, {244, 30}, {250, 40}})
        reed(picture, {x + 0.0, 222}, high, x < 100 ? 9 : 5);
    // The margin goes on last, since the coordinates above are counted in the view without it.
    picture = brush::with_margin(picture);
});

// When he is in, a light goes on, and two ears come to the window.
class HomeWindow : public Instance {
public:
    // Counts frames for as long as no walker exists. His being gone is the sole signal, so
    // removing him for another reason would light the window too.
    void step() override { inside += !first(info<kailvl2endrun>); }
    void draw(Canvas& canvas) override {
        const bool is_home = inside > 0;
        const Box pane{288, 138, 308, 158};
        canvas.box(pane.grown(2), Wood[3]);
        canvas.box(pane, is_home ? Gold[1] : Colour(0x5c6c9c));
        if (is_home) {
            // The ears start below the pane and come up half a pixel a frame. They first show at
            // frame 5, and are fully up at frame 30, with their tips at 145.
            const double top = 145 + std::max(0.0, 15 - inside / 2.0), middle = pane.middle().x;
            for (double y = top; y < pane.bottom; y++) {
                // An ear widens from a point to 2 pixels either side over its first 6 rows, and
                // the head begins below that.
                const double wide = std::min(2.0, (y - top) / 3);
                for (double ear : {middle - 4, middle + 4}) canvas.box({ear - wide, y, ear + wide, y + 1}, Lilac[3]);
                if (y > top + 6) canvas.box({middle - 6, y, middle + 6, y + 1}, Lilac[3]);
            }
        }
        // The bars are drawn after the ears so that he stays behind the glass.
        canvas.box({297, 138, 299, 158}, Wood[3]);
        canvas.box({288, 147, 308, 149}, Wood[3]);
    }

private:
    int inside = 0;  // frames
};
OBJECT(HomeWindow, Instance).no_sprite().depth(800);

class kailvl2endrun : public Instance {
public:
    void created() override {
        animation_speed = 0.3;
        move(2, 0);
        act(step_by_step());
    }
    Script step_by_step() {
        // The first footstep sounds after 50 frames, then one every 16. The loop has no end of its
        // own; it lasts until he is destroyed.
        for (co_await after(50);; co_await after(16)) play(snd_walk);
    }
    void arrive(Instance&) {
        // Arriving starts alarm 1 of beginsushidrop with 100 frames to go, and then removes him,
        // which is what the window waits for.
        set_alarm<beginsushidrop>(1, 100);
        destroy();
    }
};
OBJECT(kailvl2endrun, Instance).sprite(sprPlayerRun_poppy).touches<beginsushidrop>(&kailvl2endrun::arrive);

// A player who comes here first is taken out of play.
class sushiswallowactor : public objEntity {
public:
    sushiswallowactor() {
        hp = 1e9;
        feel_every_fall();
        animation_speed = 0;
    }
    // Once the targets are destroyed, the walker has nothing left to arrive at.
    void created() override {
        objEntity::created();
        put_away<objPlayer1>();
        put_away<objCamera>();
        put_away<objLevel>();
        destroy_all<beginsushidrop>();
    }
};
OBJECT(sushiswallowactor, objEntity).sprite(sprPlayerIdle_poppy);
HE_MEETS(beginsushidrop, every_form, makes_way_for<sushiswallowactor>);

// ---- Tea-time

static void can_with_straw(Figure& f, Point foot) {
    // The straw comes first so that the can covers its lower end.
    f.stroke({foot + Point{1, -12}, foot + Point{3, -18}, foot + Point{6, -19}}, Blood[1]);
    f.block(foot + Point{0, -6}, {4, 6}, Ember, 9)
        .dot(foot + Point{-4, -12}, Steel[1], 8, 2)
        .dot(foot + Point{-2, -8}, Gold[1], 3, 3);
}

// The bands cover -14 to -8, -3 to 3 and 8 to 14, evenly about the middle of the chair.
static void stripes(Figure& f, double x, double top, double bottom, const Ramp& ramp) {
    for (double band : {-14.0, -3.0, 8.0})
        f.patch(
            {{x + band, top, cusp}, {x + band + 6, top, cusp}, {x + band + 6, bottom, cusp}, {x + band, bottom, cusp}},
            ramp);
}

// Seen from the front: the poles, and the cloth that hides a sitter's legs.
static void deck_chair(Figure& f, double x, double foot, const Ramp& stripe) {
    for (double side : {-1, 1}) f.limb({x + side * 17, foot - 44}, {x + side * 20, foot}, 1.7, Wood);
    f.part([&] {
        f.form({{x - 16, foot - 26, cusp},
                {x + 16, foot - 26, cusp},
                {x + 19, foot - 8, cusp},
                {x, foot - 4},
                {x - 19, foot - 8, cusp}},
               Bone, {.puff = 0.4});
        stripes(f, x, foot - 30, foot, stripe);
    });
}

SPRITE(sprTeaTime, brush::whole_view(), [](Picture& picture, int) {
    picture = shore(evening_sky, evening_sea, {176, 104}, 0.3);
    {
        Figure f(picture);
        f.outline(Colour{});
        f.limb({176, 60}, {176, 196}, 1.8, Wood);
        f.part([&] {
            f.form({{100, 88, cusp},
                    {116, 66},
                    {150, 54},
                    {176, 50},
                    {202, 54},
                    {236, 66},
                    {252, 88, cusp},
                    {226, 84},
                    {201, 88},
                    {176, 84},
                    {151, 88},
                    {126, 84}},
                   Bone, {.puff = 0.5});
            // Each panel narrows toward the pole: the left one spans 108 to 134 at the rim and
            // meets near 165 at the top.
            for (double x : {120.0, 170.0, 220.0})
                f.patch({{176 + (x - 176) * 0.2, 44, cusp}, {x + 14, 92, cusp}, {x - 12, 92, cusp}}, Ember);
        });
        // These are the backs of the chairs, painted into the scenery. Their fronts are a separate
        // sprite drawn nearer, so the sitters fit between. The middles, 130 and 218, must agree
        // here, in sprDeckChairs and in the room.
        for (double x : {130.0, 218.0}) {
            const Ramp& stripe = x < 176 ? Blood : Lilac;
            f.part([&] {
                f.form({{x - 17, 146, cusp}, {x + 17, 146, cusp}, {x + 16, 178, cusp}, {x - 16, 178, cusp}}, far(Bone),
                       {.puff = 0.2});
                stripes(f, x, 140, 180, far(stripe));
            });
        }
        f.part([&] { f.ball({176, 178}, {13, 4}, Wood); }).limb({176, 180}, {176, 196}, 1.5, Wood);
    }
    for (auto [x, high] : {std::pair{12, 50}, {22, 36}, {330, 54}, {341, 40}})
        reed(picture, {x + 0.0, 224}, high, x < 100 ? 8 : -8);
    picture = brush::with_margin(picture);
});
SPRITE(sprDeckChairs, view_sized(), [](Figure& f, int) {
    deck_chair(f, 130, 196, Blood);
    deck_chair(f, 218, 196, Lilac);
    can_with_straw(f, {176, 177});
    f.outline();
});
class TeaTime : public Instance {};
class DeckChairs : public Instance {};
class WayHome : public Instance {};
OBJECT(WayHome, Instance).sprite(sprWayHome).depth(900);
OBJECT(TeaTime, Instance).sprite(sprTeaTime).depth(900);
OBJECT(DeckChairs, Instance).sprite(sprDeckChairs).depth(-10);

static const Lines content{
    {"Do you know, it is rather good.", &passhead_idlefrownfloat, &so_chat_low},
    {"Nobody has been conquered all day.#I hardly noticed.", &passhead_idlefrownfloat, &so_chat_low},
    {"Next Sunday, then?", &passhead_idlefrownfloat, &so_chat_low},
};
// When the talk closes, this sets alarm 2 of headkai2end, the one taste_it is waiting for.
static const Closing scr_kaizoendbutton{{cue<headkai2end>(2, 100)}};

const Sprite sprheadkai2end =
    queen::head("sprheadkai2end", 4, {.lid = 0.6, .anger = 8, .smile = 0.3, .look = {-0.6, 0.6}});
const Sprite passhead_kaizo2 = queen::head("passhead_kaizo2", 4, {.lid = 1, .anger = 0, .smile = 1});

class headkai2end : public Instance {
public:
    void created() override {
        stretch.x = -1;  // toward the can
        animation_speed = 0;
        act(taste_it());
    }
    // The head stirs at frame 100, and at 170 the face changes and the talk begins. The script
    // then sleeps until alarm 2; without that cue the button would not be created.
    Script taste_it() {
        co_await after(100);
        animation_speed = 0.5;
        co_await after(70);
        show(passhead_kaizo2, 0.1);
        create<objFruitSplat>(218, 153);
        talk(content, scr_kaizoendbutton);
        co_await on_alarm(2);
        create<obj_kaizoendbutton>(32, 32);
    }
};
OBJECT(headkai2end, Instance).sprite(sprheadkai2end);

class kailvl2end : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0.1;
        act(drink());
    }
    // He drinks at frame 100 and then every 200: 50 frames with the can, and 150 at rest.
    Script drink() {
        for (co_await after(100);; co_await after(150)) {
            show(sprDrink, 0.12);
            create<objFruitSplat>(x, y);
            co_await after(50);
            show(sprPlayerIdle_poppy, 0.1);
        }
    }
};
OBJECT(kailvl2end, Instance).sprite(sprPlayerIdle_poppy);

// The walker starts just outside the left edge and heads for beginsushidrop at 336. Both must be
// placed for the light to go on in the usual way.
ROOM(roomLevel_Illusionfinish_pre, Nowhere) {
    plan.entry([] { play(snd_seawaves); })
        .place<WayHome>(0, 0)
        .place<HomeWindow>(0, 0)
        .place<obj_door_kaizo>(328, 184, exit_door(night_door))
        .place<kailvl2endrun>(-16, 192)
        .place<beginsushidrop>(336, 184)
        .place<objTransition_1>(0, 0);
}

ROOM(roomLevel_Illusionfinish, Nowhere) {
    plan.entry([] { loop(snd_kai2end); })
        .place<TeaTime>(0, 0)
        .place<DeckChairs>(0, 0)
        .place<headkai2end>(130, 150)
        .place<kailvl2end>(218, 178)
        .place<objTransition_1>(0, 0);
}
