// He leaves the pirates' camp behind and walks into the night. The rocks ahead stand in a suspiciously even row.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "cast/poses.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"

// Plays a short scene in which a walker crosses the dunes while a timer runs towards the next
// room. Everything he passes is painted here in code, back to front, and the room plan at the end
// places it all. The walker draws more than himself: his trail and the shadow of the creature
// behind him come from his draw too. Both the painted ground and the shadows hang on the same
// ridge line, so that number ties picture and movement together.
class objTransfer_DD;
class objTransition_1;

constexpr double ridge = 176;  // where he walks
constexpr Point camp{48, 150}, last_dune{284, 116};
// Air is listed from dark to light and sand from light to dark. That is why night_air adds to its
// shade for a glow, while paint_dune subtracts from it for a bright rim.
constexpr Colour air[] = {0x0a0816, 0x17112c, 0x2b2a5e, 0x54418a, 0x825a94, 0xb07c9c};
constexpr Colour sand[] = {0xc8a4ac, 0xa07c94, 0x825a7c, 0x5c3c62, 0x3a2848, 0x241a34};

class storytimer3_wmusic : public Instance {
public:
    void created() override { act(wait_for_the_mouth()); }
    Script wait_for_the_mouth() {
        stop(snd_running);
        stop(snd_runningcut);
        // The two waits run one after the other, so the room changes 180 frames in.
        co_await after(100);
        co_await after(80);
        go_to(roomTransfer_DDTEST);
    }
};
OBJECT(storytimer3_wmusic, Instance).no_sprite();

// He does not know that the camel has taken to him.
VUNTARI(sprNightWalk, vuntari::shuffle, vuntari::plain);

static void cast_shadow(Canvas& canvas, const Instance& of) {
    constexpr double length = 0.7;  // of his height
    // Mirrors the sprite at the ridge and squashes it to 0.7, so whatever touches the ridge
    // touches its own shadow. Feet at y 168 are 8 above it, and their shadow begins at 176 + 0.7 *
    // 8 = 181.6.
    canvas.sprite(*of.sprite, of.frame, of.x, ridge + length * (ridge - of.y),
                  {.yscale = -length, .opacity = 0.4, .tint = sand[4], .silhouette = true});
}

class NightWalker : public Instance {
public:
    void created() override {
        animation_speed = 0.13;
        move(1, 0);
    }
    void draw(Canvas& canvas) override {
        // The trail is worked out afresh from x on each draw and nothing is stored. At his
        // starting x of 32 there are already prints at 4, 12 and 20, as if he had come in from the
        // left edge. It fits only a walk to the right along one level.
        for (double print = 4; print < x - 4; print += 8)
            canvas.box({print, y + 1 + whole(print / 8) % 2, print + 3, y + 2 + whole(print / 8) % 2}, sand[3]);
        cast_shadow(canvas, *this);
        // The follower may be absent, hence the test. Both shadows go down before draw_self, so
        // that he stands on top of them.
        if (const Instance* camel = first(info<objTransfer_DD>)) cast_shadow(canvas, *camel);
        draw_self(canvas);
    }
};
OBJECT(NightWalker, Instance).sprite(sprNightWalk);

SPRITE(sprCampAfar, standing(110, 46, 2), [](Picture& picture, int flicker) {
    Scenery s(picture);
    const Colour cloth = sand[5];
    // These points are pairs of position and size, not places in the picture. A tent of size 25
    // has its peak at 46 - 25 = 21 and spreads 25 to either side.
    for (auto [x, size] : {Point{20, 17}, {52, 25}, {86, 15}}) {
        s.flat({{x, 46 - size}, {x + size, 46}, {x - size, 46}}, cloth);
        s.flat({{x, 46 - size / 2}, {x + 3, 46}, {x - 3, 46}}, Ember[1 + (flicker + whole(x / 4)) % 2]);
    }
    // The pole runs from 6 to 22 and so meets the peak of the middle tent at 21. Only the tip of
    // the pennant moves with the flicker.
    s.box(52, 6, 1, 16, cloth).flat({{53, 6}, {63, 8.0 + flicker}, {53, 13}}, cloth).speck(56, 9, Bone[2]);
});
MOVES(sprCampAfar, {.poses = 2, .pace = 11});

SPRITE(sprToothRock, standing(26, 44), [](Figure& f, int size) {
    constexpr Ramp enamel{0xd8c8d0, 0xa890b0, 0x745c8c, 0x4c3868};
    // Size 1 gives a top at 17 and a half width of 8.5, size 2 a top at 4 and a half width of 11.
    // The foot at 46 lies below the 44 rows of the picture, which cuts it off flat.
    const double top = 30 - 13 * size, half = 6 + 2.5 * size;
    f.form({{13 - half, 46, cusp},
            {11 - half / 2, (top + 44) / 2},
            {9, top, cusp},
            {16 + half / 2, (top + 48) / 2},
            {13 + half, 46, cusp}},
           enamel);
    f.outline(Colour{});
});

static Colour night_air(int x, int y) {
    // Zero along the line y = 96 - 0.42 * x, and 1 at 24 rows from it, where the band has faded to
    // about 0.37. The stars in sprNightRoad use the same slope and must change with it.
    const double off_the_milky_way = (y - 96 + 0.42 * x) / 24;
    const double milk = std::exp(-off_the_milky_way * off_the_milky_way) * brush::lumps(x / 17.0, y / 11.0);
    // The glow is gone 110 pixels to the side of the camp, but already about 69 rows above it,
    // because height counts 1.6 times.
    const double fires = std::max(0.0, 1 - std::hypot(x - camp.x, 1.6 * (y - camp.y)) / 110);
    return brush::shade(air, 0.8 * std::pow(y / 150.0, 1.8) + 0.36 * milk + 0.4 * fires, x, y);
}

// A dune whose crest winds down from its summit, between the lit side and the lee.
static void paint_dune(Picture& view, Point summit, double high, double wide, double lit, double lee) {
    for (int x = 0; x < view.width; x++) {
        // The crest starts at the summit and levels out at most high rows below it. For the last
        // dune, 76 columns away, it has dropped 48 * 0.63, about 30 rows, to 146. The summit must
        // lie within the view, since rows are written from the crest down without a check.
        const double crest = summit.y + high * (1 - std::exp(-std::pow(std::abs(x - summit.x) / wide, 1.6)));
        for (int y = whole(crest); y < view.height; y++) {
            const double down = y - summit.y;
            // The border between light and shade begins at the summit, swings by a fifth of the
            // width and drifts right by 0.3 a row.
            const bool in_the_lee = x > summit.x + wide / 5 * std::sin(down * 3.6 / high) + down * 0.3;
            view.at(x, y) = brush::shade(sand, (in_the_lee ? lee : lit) + down / 260 - 0.2 * (y < crest + 0.5), x, y);
        }
    }
}

SPRITE(sprNightRoad, brush::whole_view(), [](Picture& picture, int) {
    Picture view(352, 224);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) view.at(x, y) = night_air(x, y);
    // Even stars keep to a strip of 40 rows around the middle of the milky way, odd ones spread
    // over the top 120 rows. Every seventh is cream.
    for (int star = 0; star < 220; star++) {
        const double x = 352 * brush::scatter(star, 1), along = brush::scatter(star, 2);
        view.set(whole(x), whole(star % 2 ? 76 - 0.42 * x + 40 * along : 120 * along), star % 7 ? Lilac[2] : Cream);
    }
    for (auto [x, size] : {Point{142, 34}, {180, 19}}) {
        Canvas(view).triangle({x, 146 - size}, {x + size, 146}, {x - size, 146}, air[4]);
        // The second triangle shares the peak and the right corner, and so turns part of the front
        // into a shaded side.
        Canvas(view).triangle({x, 146 - size}, {x + size, 146}, {x + size / 4, 146}, Lilac[4]);
    }
    // Far to near, each dune covering the feet of what came before. The last one carries the camp:
    // at x 48 its crest lies at about 149.6, and the camp stands at 150.
    paint_dune(view, {100, 139}, 12, 80, 0.5, 0.7);
    paint_dune(view, last_dune, 48, 76, 0.3, 0.7);
    paint_dune(view, {36, 149}, 26, 130, 0.45, 0.68);
    for (int y = whole(ridge); y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const double down = y - ridge;
            // The square root spreads the ripples towards the viewer: about 5 rows apart 9 rows
            // below the ridge, about 9 rows apart at 40. It needs down to be zero or more, so the
            // ridge should stay a whole number.
            const bool ripple = std::sin(9 * std::sqrt(down) + x * 0.11 + 4 * brush::lumps(x / 26.0, y / 12.0)) > 0.7;
            view.at(x, y) = brush::shade(sand, down / 90 + 0.2 * ripple, x, y);
        }
    picture = brush::with_margin(view);
});

// What stands between us and him, in the dark.
SPRITE(sprNightForeground, brush::whole_view(), [](Figure& f, int) {
    const Colour dark = air[1];
    f.outline(Colour{});
    f.limb({338, 232}, {338, 168}, 5.5, dark).limb({{338, 208}, {324, 204}, {323, 186}}, 3.5, dark);
    f.limb({{338, 198}, {351, 194}, {352, 180}}, 3.5, dark);
    // Each rib stands 12 further right and reaches less high: the first tip is at 190, the fifth
    // at 210.
    for (double rib = 0; rib < 5; rib++)
        f.line({{26 + 12 * rib, 226}, {27 + 12 * rib, 204 + 3 * rib}, {40 + 11 * rib, 190 + 5 * rib}}, dark, 4);
    f.form({{-9, 250, cusp}, {-9, 208, cusp}, {60, 216}, {170, 232}, {280, 222}, {377, 210, cusp}, {377, 250, cusp}},
           dark, {.shadow = 0, .lined = false});
});
class NightForeground : public Instance {};
OBJECT(NightForeground, Instance).sprite(sprNightForeground).depth(before_the_players);

SPRITE(sprFarSickle, {.width = 24, .height = 12, .origin = {12, 6}}, [](Figure& f, int) {
    f.outline(Colour{}).line({{1, 1}, {7, 7}, {15, 9}, {22, 7}}, Cream, 3);
});

// Two moons stand over the last dune, and a star falls behind him.
class NightRoad : public Instance {
public:
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The left moon is drawn as painted at x 254, the right one mirrored at 314, so the two
        // face each other.
        for (double side : {-1, 1}) canvas.sprite(sprFarSickle, 0, last_dune.x + 30 * side, 62, {.xscale = -side});
        // Runs from 0 at frame 70 to 1 at frame 106, well before the room changes at 180. Outside
        // that span nothing falls.
        const double falling = (time - 70) / 36.0;
        if (falling < 0 || falling > 1) return;
        const Point star = Point{210, 14} + polar(120 * falling, 205);
        // The tail points to 25 degrees, opposite to the fall at 205. The three lengths overlap,
        // which makes it strongest next to the star.
        for (double tail : {6, 14, 26}) canvas.line(star, star + polar(tail, 25), Cream, 0.5 * wave(falling, 2));
    }

private:
    int time = 0;
};
OBJECT(NightRoad, Instance).sprite(sprNightRoad).depth(1000);

SPECKS(NightSand, {.colour = sand[0], .shape = Drifting::streak, .speed = {1.1, 0}, .opacity = 0.5, .highest = 130});

ROOM(roomDDWalk, Nowhere) {
    plan.place<NightRoad>(0, 0)
        .place<NightSand>(0, 0)
        .place<NightForeground>(0, 0)
        .place<storytimer3_wmusic>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objTransfer_DD>(-24, ridge - 8)
        .place<NightWalker>(32, ridge);
    landmark(plan, sprCampAfar, camp.x / tile_size, camp.y / tile_size + 0.2);
    // The fourth tooth stands exactly under the last dune's summit and the others 1.1 tiles apart
    // to both sides. Only 0 and 6 divide by 6, so the two outer ones get the 2.
    for (int tooth = 0; tooth < 7; tooth++)
        landmark(plan, sprToothRock, last_dune.x / tile_size + 1.1 * (tooth - 3), 11, tooth % 6 ? 1 : 2);
}
