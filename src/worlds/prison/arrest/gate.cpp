// Before the prison: a gate too large for its door. The wind takes his scarf, and Tom goes back for it.
#include "art/figure.h"
#include "art/fonts.h"
#include "art/meadow_kit.h"
#include "levels/land.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/prison/arrest/lamplight.h"
#include "worlds/prison/arrest/poses.h"

using namespace brush;

// Paints the prison gate by night and by day and plays the short scene in front of it. Both
// pictures share walls(), gate() and quay(), drawn on a clear sheet of their own so that
// light_up() tints the stone and leaves sky and sea alone. In the room three escorts walk left
// into the door at one speed; SnaggedScarf knows one of them by his sprite and shows itself when
// he passes the lamp post; object543 counts time, not events, then fetches the scarf, follows them
// in and ends the room. Starting places, speeds and waits therefore have to be changed together.
class objGameSaved;
class objTransition;

namespace {
constexpr int road = 176, horizon = 142;
constexpr Box door{158, 140, 182, road};
constexpr Point arch{170, 112}, lantern{170, 122}, searchlight{247, 19}, street_lamp{331, 104}, snag{331, 161};

// ---- The set

void night_over_the_sea(Picture& p) {
    constexpr Colour air[] = {0x0c0a24, 0x17153c, 0x222050, 0x2b2a5e, 0x403674, 0x54418a};
    constexpr Colour water[] = {0x3c3c7c, 0x282c64, 0x1c2250, 0x141a40}, rock[] = {0x302c64, 0x201e4c, 0x18183c};
    for (int y = 0; y < road; y++)
        for (int x = 0; x < p.width; x++) {
            // Columns 77 to 261 below row 40 lie behind the towers and the gatehouse, so the noise
            // isn't worked out for them and they stay unpainted. Narrow the building or lower its
            // top and this hole shows.
            if (x > 76 && x < 262 && y > 40) continue;
            const double streak = lumps(x / 40.0, y / 5.0, 4) > 0.72 ? 0.14 : 0,
                         ripple = lumps(x / 9.0, y, 2) > 0.7 ? 0.25 : 0;
            p.at(x, y) =
                y < horizon ? shade(air, y / 150.0 + streak, x, y) : shade(water, (y - horizon) / 30.0 - ripple, x, y);
        }
    for (int i = 0; i < 70; i++)
        p.at(whole(351 * scatter(i, 1)), whole(110 * scatter(i, 2))) = i % 3 ? Lilac[2] : Cream;
    meadow::cape(p, 300, 30, 11, horizon + 1, rock);
}

void walls(Picture& p) {
    masonry(p, {0, 66, 80, road}, 16, 8);
    masonry(p, {110, 34, 230, road}, 16, 8);
    Canvas c(p);
    for (double x = 116; x < 226; x += 19) masonry(p, {x, 26, x + 12, 34}, 16, 8);
    for (double x = 2; x < 76; x += 7) c.ring({x, 60}, 5, Steel[2]);
    for (double left : {76, 228}) {
        // The shadow a tower throws to its right. For the left one it runs from row 34 down the
        // gatehouse wall; the right one gets a top of 176, which is road itself, so the box has no
        // height and no shadow falls on the open sea.
        c.box({left + 36, left < 100 ? 34 : 176.0, left + 43, road}, Ink, 0.35);
        masonry(p, {left, 30, left + 36, road}, 12, 8);
        masonry(p, {left - 4, 24, left + 40, 36}, 8, 12);
        c.box({left, 36, left + 36, 40}, Ink, 0.45);
        c.box({left, 40, left + 2, road}, White, 0.3);
        c.box({left + 28, 40, left + 36, road}, Ink, 0.3);
        c.box({left + 3, 13, left + 33, 24}, Steel[3]);
        c.triangle({left - 4, 13}, {left + 40, 13}, {left + 18, -2}, Sea[3]);
        c.triangle({left + 22, 13}, {left + 40, 13}, {left + 18, -2}, Sea[4]);
    }
    c.box({0, 66, 76, 69}, Bone[1]);
    c.box({0, 69, 76, 71}, Ink, 0.4);
}

void gate(Picture& p) {
    constexpr Colour paint[] = {0x9cc8b8, 0x6c9c94, 0x4a7478, 0x30525e, 0x1c3444};
    for (int y = 48; y < road; y++)
        for (int x = 108; x < 232; x++) {
            // Rows below the arch's centre are measured as if they were level with it, which turns
            // the circle into an arch on straight sides. At x 120, y 150 the distance is 170 -
            // 120.5 = 49.5, still wood; at x 115 it is 54.5, stone.
            const Point at{x + 0.5, std::min(y + 0.5, arch.y)};
            const double out = distance(at, arch), round = direction_to(arch, at);
            if (out < 51) {
                const double plank = (x + 1) % 9 == 0 ? 0.35 : 0.16 * lumps(x, y / 14.0, 5);
                p.at(x, y) = shade(paint, 0.25 + plank + (out > 46 || std::abs(x - 169.5) < 1 ? 0.5 : 0), x, y);
            } else if (out < 59) {
                const bool joint = y < arch.y ? std::fmod(round + 6, 12) < 1.2 : y % 12 == 4;
                p.at(x, y) = joint || out > 58 ? Bone[4] : out < 52.5 ? Bone[3] : Bone[1];
            }
        }
    Figure f(p);
    for (double y : {88, 128, 164}) {
        // The band has to fit the opening. At row 88, 24 above the centre, a circle of 51 is about
        // 45 wide to each side, so 44 just fits; below the centre the sides are straight and there
        // is room for 50.
        const double half = y < arch.y ? 44 : 50;
        f.dot({arch.x - half, y}, Steel[4], whole(2 * half), 6).dot({arch.x - half, y}, Steel[3], whole(2 * half), 4);
        for (double x = 4 - half; x < half; x += 7)
            f.dot({arch.x + x, y + 1}, Steel[1]).dot({arch.x + x + 1, y + 2}, Steel[4]);
    }
    for (double x : {146, 194}) {  // knockers that nobody can reach
        for (double size : {6.0, 5.0}) f.ring({x, 111}, size, size > 5 ? Gold[3] : Gold[2]);
        f.ball({x, 104}, 3.5, Gold);
    }
    f.dot({door.left - 3, door.top - 3}, Steel[4], 30, 39).dot({door.left - 2, door.top - 2}, Steel[2], 28, 38);
    f.dot({142, 38}, Sea[4], 57, 14).dot({143, 39}, Sea[2], 55, 12).dot({144, 40}, Sea[3], 53, 10);
    f.dot({188, 143}, Cream, 25, 16).dot({213, 144}, Steel[4], 1, 16);
    for (double x : {141, 147})
        f.dot({x, 169}, White, 4, 7).dot({x + 1, 166}, White, 2, 3).dot({x + 1, 165}, Blood[2], 2, 1);
    f.outline({});
    Canvas(p).text("P R I S O N", 171, 45, {.font = &fontButtons, .across = 0.5, .down = 0.5});
    Canvas(p).text("WIPE\nFEET", 201, 151,
                   {.font = &fontButtons, .colour = Earth[3], .across = 0.5, .down = 0.5, .line = 7});
}

void quay(Picture& p) {
    flagstones(p, road);
    Figure f(p);
    f.flat({{156, 177}, {184, 177}, {188, 184}, {152, 184}}, Wood[2]).dot({158, 180}, Wood[3], 24, 1);
    f.dot({264, 168}, Bone[3], 88, 8).dot({264, 168}, Bone[2], 88, 2);
    for (double x = 274; x < 352; x += 18) f.dot({x, 170}, Bone[4], 1, 6);
    // Just the post. Its head is left to each picture, since it burns at night and is dark by day.
    f.limb({street_lamp.x, 108}, {street_lamp.x, 174}, {1, 1.6}, far(Steel))
        .block({street_lamp.x, 172}, {3.5, 5}, far(Steel));
    f.outline({});
}

double lamplight(int x, int y) {
    const Point at(x, y);
    // On the ground the depth counts three times, which flattens each pool of light to a third.
    // The spill from the door starts at 12 either side, the door's own half width, and widens: 20
    // rows down it reaches 28, at 0.55 - 0.15 = 0.4. It is added to the stronger pool, so the
    // doorstep gets 0.75 + 0.55 = 1.3; the result isn't kept within 0 and 1.
    if (y >= road) {
        const double down = y - road, spill = std::abs(x - arch.x) < 12 + down * 0.8 ? 0.55 - down / 130 : 0;
        return std::max(0.75 - std::hypot(x - arch.x, down * 3) / 130,
                        0.7 - std::hypot(x - street_lamp.x + 10, down * 3) / 90) +
               spill;
    }
    const double hooded = y < lantern.y - std::abs(x - lantern.x) * 0.6 ? 0.62 : 1;
    return std::max({(1.15 - distance(at, lantern) / 92) * hooded, 0.6 - distance(at, street_lamp) / 170,
                     0.75 - std::hypot(x - 171, (y - 45) * 2.4) / 56});
}

// What shines by itself.
void lamps(Picture& p) {
    constexpr Colour hall[] = {0xfff3c8, 0xffe090, 0xe8b060, 0xb87a40};
    for (int y = whole(door.top); y < door.bottom; y++)
        for (int x = whole(door.left); x < door.right; x++)
            p.at(x, y) = shade(hall, (x - door.left) / 50 + (y > 168 ? 0.5 : (y - door.top) / 90), x, y);
    Canvas c(p);
    int number = 0;
    for (Point at : {Point{10, 88}, {44, 88}, {10, 128}, {44, 128}, {86, 60}, {238, 60}, {86, 108}, {238, 108}}) {
        c.box({at.x - 1, at.y - 1, at.x + 15, at.y + 17}, 0x14141f);
        // Counting from 0, windows 1, 4 and 7 are lit; put a new one in the middle of the list and
        // the lights move.
        c.box({at.x, at.y, at.x + 14, at.y + 16}, number++ % 3 == 1 ? Gold[2] : Colour(0x1c2040));
        for (double bar : {3, 7, 11}) c.box({at.x + bar - 0.5, at.y, at.x + bar + 0.5, at.y + 16}, 0x14141f);
        c.box({at.x - 2, at.y + 17, at.x + 16, at.y + 19}, 0x4c5478);
    }
    for (double x : {83, 95, 235, 247}) c.box({x, 15, x + 10, 22}, x > 200 ? Cream : Gold[3]);
    for (Point at : {lantern, street_lamp}) {
        for (double radius : {16, 10}) c.circle(at, radius, Cream, 0.14);
        c.box({at.x - 3, at.y - 3, at.x + 3, at.y + 4}, Cream);
        c.box({at.x - 1, at.y - 2, at.x + 1, at.y + 2}, White);
        c.triangle({at.x - 7, at.y - 3}, {at.x + 7, at.y - 3}, {at.x, at.y - 9}, Ink);
        c.box({at.x - 3, at.y + 4, at.x + 3, at.y + 5}, Ink);
    }
}

// Nearest to us, against the light.
void bollards(Picture& p) {
    constexpr Ramp iron{0x24283c, 0x0e0e1c, 0x080812, 0x04040a};
    Figure f(p);
    // A chain hangs between posts 80 apart. The square makes the sag: about 203 at both ends, near
    // the top of the post, and 216 in the middle. Links come every 5, so odd and even places
    // alternate, and with them the flat link and the round one.
    for (double left : {18, 252})
        for (double along = 0; along <= 80; along += 5)
            f.ball({left + along, 216 - std::pow((along - 40) / 11, 2)},
                   whole(along) % 2 ? Radius{3.4, 1.2} : Radius{3.2, 2.4}, iron);
    for (double x : {18, 98, 252, 332}) f.limb({x, 202}, {x, 230}, {5, 7}, iron).ball({x, 196}, {7, 5}, iron);
    f.outline({});
}
}

SPRITE(sprPrisonGate, view_sized(), [](Picture& picture, int) {
    Picture built(352, 224);
    for (auto paint : {walls, gate, quay}) paint(built);
    // The light goes on before the sheet is laid over the sea, and the lamps come after both:
    // painted earlier, they would be tinted like the stone.
    light_up(built, 0x2a3048, 0xffecc8, lamplight);
    night_over_the_sea(picture);
    Canvas(picture).picture(built, 0, 0);
    lamps(picture);
    bollards(picture);
});

class PrisonGate : public Instance {
public:
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The beam swings about -14 degrees by up to 22 and takes 420 frames to come back. Two
        // wedges, 7 and 4 to each side, lie over one another, so its middle is brighter.
        const double aim = -14 + 22 * wave(static_cast<double>(game::frames_played()), 420);
        for (double half : {7, 4})
            canvas.triangle(searchlight, searchlight + polar(170, aim - half), searchlight + polar(170, aim + half),
                            Cream, 0.12);
    }
};
OBJECT(PrisonGate, Instance).sprite(sprPrisonGate).depth(1000);

// On the morning when he is let out.
SPRITE(sprPrisonGateByDay, view_sized(), [](Picture& picture, int) {
    constexpr Colour air[] = {0x5c98d8, 0x84bce8, 0xb4dcf0, 0xf0e8d8, 0xffe0b0};
    constexpr Colour water[] = {0xb4dcf0, 0x6cb0dc, 0x4484c0}, cloud[] = {White, 0xfff0e0, 0xd8d8ec};
    for (int y = 0; y < road; y++)
        for (int x = 0; x < picture.width; x++) {
            const double ripple = y >= horizon && lumps(x / 9.0, y, 2) > 0.7 ? 0.4 : 0;
            picture.at(x, y) =
                y < horizon ? shade(air, y / 142.0, x, y) : shade(water, (y - horizon) / 26.0 - ripple, x, y);
        }
    heap(picture, {{{300, 74}, 15}, {{324, 68}, 20}, {{348, 77}, 16}, {{20, 34}, 16}, {{44, 39}, 12}}, {cloud, 0.55});
    Picture built(352, 224);
    for (auto paint : {walls, gate, quay}) paint(built);
    // lamps() isn't called by day, so the doorway is filled here with a shut door, early enough to
    // take the same light as the stone.
    Canvas(built).box(door, Mint[4]);
    Canvas(built).frame({door.left + 3, door.top + 3, door.right - 3, door.bottom - 3}, Mint[3]);
    for (double x : {87, 239})
        for (double y : {60, 108})
            for (double pane : {0, 5, 10}) Canvas(built).box({x + pane, y, x + pane + 3, y + 16}, Steel[4]);
    Canvas(built).box({street_lamp.x - 3, 101, street_lamp.x + 3, 109}, Sea[1]);
    Canvas(built).triangle(street_lamp + Point{-7, -3}, street_lamp + Point{7, -3}, street_lamp + Point{0, -9}, Ink);
    // Morning comes from the right: 0.35 at the left edge, about 1.19 at the right, and below row
    // 196 it loses a sixtieth with each row.
    light_up(built, 0x9098c0, 0xfff4dc, [](int x, int y) { return 0.35 + x / 420.0 - std::max(0, y - 196) / 60.0; });
    Canvas(picture).picture(built, 0, 0);
    bollards(picture);
});

class PrisonGateByDay : public Instance {};
OBJECT(PrisonGateByDay, Instance).sprite(sprPrisonGateByDay).depth(1000);

// The same picture once more, left of the door: whoever walks behind it has gone in.
class GateJamb : public Instance {
public:
    // Cut from the finished night picture and put back in the same place, so no seam shows. At
    // depth -10 it covers the escorts and Tom left of column 158, down to row 178, two below the
    // road, so that their feet go too.
    void draw(Canvas& canvas) override { canvas.part(sprPrisonGate.frame(0), {0, 128, door.left, road + 2}, 0, 128); }
};
OBJECT(GateJamb, Instance).no_sprite().depth(-10);

SPECKS(LooseForms, {.colour = 0xd0c9cc, .shape = Drifting::streak, .count = 10, .speed = {1.6, 0.1}, .opacity = 0.3})
    .depth(-20);

// ---- Who comes by

class objPrisonIntro_1 : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        move(1, 180);
    }
};
OBJECT(objPrisonIntro_1, Instance).sprite(sprOfficerEscort);

SPRITE(sprSnaggedScarf, {.width = 22, .height = 14, .origin = {4, 6}, .frames = 6, .animation_speed = 0.2},
       [](Figure& f, int frame) {
           // The far tail first, shorter and darker, then the near one over it. The sway grows
           // with i, so the cloth is still at the knot, which is the sprite's origin and lands on
           // the snag. One wave takes 6 frames, as many as the sprite has, so it loops without a
           // jump.
           for (double end : {1, 0}) {
               std::vector<Point> cloth{{4, 6}};
               for (int i = 1; i <= 4 - end; i++)
                   cloth.push_back({4 + 3.6 * i, 6 + end * i + 0.5 * i * wave(frame, 6, 1.5 * i)});
               f.limb(cloth, 1.2, end > 0 ? far(Gold) : Gold);
           }
           f.ball({4, 6}, {2.4, 1.6}, Gold);
       });

// It catches on the lamp post as he is carried past, and hangs there until somebody turns back with it.
class SnaggedScarf : public Instance {
public:
    void step() override {
        for (objPrisonIntro_1& bearer : all<objPrisonIntro_1>()) {
            // The bearer is known only by his sprite. He starts at 490 and is caught at 339, some
            // 151 steps later; the new sprite then fails this test, so it happens once. Give him
            // another walking sprite in the room and the scarf never appears.
            if (bearer.sprite != &sprofficer_prewalk || bearer.x > x + 8) continue;
            bearer.sprite = &sprofficer_prewalk_2;
            bearer.animation_speed = 0.2;
            visible = true;
        }
    }
};
OBJECT(SnaggedScarf, Instance).sprite(sprSnaggedScarf).depth(20).hidden();

// Sheriff Tom, who sees everybody in.
class object543 : public Instance {
public:
    void created() override { act(go_in_last()); }
    // A timetable. The wait of 390 is long enough for the last escort to get from 490 past the
    // door. Then 30 to the right, from 292 to 322, beside the scarf; a slow step; and 150 back at
    // speed 1, which ends near 171, in the middle of the door. Change a speed or his starting
    // place and he stops in front of a wall.
    Script go_in_last() {
        animation_speed = 0.2;
        co_await after(390);
        show(sprSheriff_Intro1Re, 0.2);
        move(1, 0);
        co_await after(30);
        destroy_all<SnaggedScarf>();
        show(sprSheriff_Intro1, 0.1);
        move(0.1, 180);
        co_await after(10);
        show(sprSheriff_Intro1, 0.2);
        move(1, 180);
        co_await after(150);
        go_to_next_room();
    }
};
OBJECT(object543, Instance).sprite(sprSheriff_Intro).depth(10);

ROOM(roomPrisonLevel_1, Nowhere) {
    // roomTakeIn2 sets hungover and the sixth world's flag, so both are cleared here before the
    // seventh's goes up.
    plan.entry([] {
        global.hungover = false;
        global.world6locationdisplay = false;
        global.world7locationdisplay = true;
    });
    after_a_continue(plan, [] { loop(snd_windblow); });
    plan.place<objGameSaved>(0, 0)
        .place<PrisonGate>(0, 0)
        .place<GateJamb>(0, 0)
        .place<LooseForms>(0, 0)
        .place<SnaggedScarf>(snag.x, snag.y)
        .place<object543>(292, 168)
        .place<objPrisonIntro_1>(400, 168, [](Instance& it) { it.sprite = &sprite1187; })
        .place<objPrisonIntro_1>(440, 168, [](Instance& it) { it.show(sprOfficerAxe_Take, 0.4); })
        .place<objPrisonIntro_1>(490, 168, [](Instance& it) { it.show(sprofficer_prewalk, 0.4); })
        .place<objTransition>(0, 0);
}
