// After the answer the cube carries him through world behind world, each in a hoop of bulbs, among the things that it
// has fetched by mistake. After YES the flight grows calm; after NO it gets faster, and the picture tears.
#include "art/brush.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/path.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/question/dimensions.h"
#include "worlds/trials/showbiz.h"

class objChuckerSwitch;
class objTransition_1;

namespace {

using brush::scatter;

constexpr int count_begins = 680, count_beat = 100;  // frames
constexpr Point middle{176, 112}, landing{176, 172}, take_off{26, 100};
constexpr double hoop_ratio = 2.4;  // each is so much wider than the one behind it
// The corners lie 209 pixels from `middle`, so a hoop with this radius is off the screen on every
// side.
constexpr double out_of_sight = 250;
constexpr int hoops_in_sight = 6;

bool said_yes() { return room.name == roomIllusion_answeryes; }

// A spiral that lands as the count begins.
std::vector<Point> spiral() {
    std::vector<Point> points;
    // Points are relative to the start: the first is (0, 0), and the centre lies 150 to its right,
    // at x = 176 after take_off. The radius narrows from 150 to 56 over 2.75 turns, with the
    // height squeezed to 0.4. That makes about 1360 pixels, or 680 frames at speed 2; change the
    // shape alone and the landing no longer meets the count.
    for (double turn = 0; turn <= 990; turn += 6) {
        const Point round = polar(std::lerp(150, 56, turn / 990), 180 - turn);
        points.push_back({round.x + 150, round.y * 0.4});
    }
    points.push_back(landing - take_off + Point{0, 10});
    return points;
}
const Path path_demoncube_escape{"path_demoncube_escape", spiral()};

}

class DimensionTunnel : public Instance {
public:
    void created() override { hoops = said_yes() ? 9 : 11; }
    void step() override {
        // Whole hoops before and after the tick are compared, so the sound comes as a hoop is
        // passed. After NO the pitch climbs by 0.05 each time, after YES it falls by 0.04.
        const int before = int(passed());
        time++;
        if (int(passed()) > before)
            play(snd_doodadrise, {.gain = 0.35, .pitch = 1 + (said_yes() ? -0.04 : 0.05) * before});
    }
    // Goes from near to far: the nearest world fills the screen, and each later one is a smaller
    // disc laid over it. The journey's end counts as hoop number `hoops`, behind the last world.
    // tear() comes last because it works on what is already in the target.
    void draw(Canvas& canvas) override {
        const int nearest = int(passed());
        for (int hoop = nearest; hoop < std::min(hoops, nearest + hoops_in_sight); hoop++) {
            const Sprite& world = *glimpses()[static_cast<std::size_t>(hoop) % glimpses().size()];
            draw_world(canvas, hoop, world.frame(0), time * (hoop % 2 ? 1 : 2) / 2);
        }
        if (hoops < nearest + hoops_in_sight) draw_world(canvas, hoops, journeys_end(), 0);
        draw_lost_property(canvas);
        if (!said_yes()) tear(canvas.target);
    }

private:
    int time = 0, hoops = 0;

    double way() const { return std::min(1.0, time / double(count_begins)); }
    double passed() const {  // hoops
        // Both curves run from 0 to 1, so either flight passes its last hoop just as the count
        // begins. At frame 340, YES is through 6.0 of 9 hoops and NO through 3.2 of 11.
        const double calming = 1 - std::pow(1 - way(), 1.6), racing = 0.35 * way() + 0.65 * std::pow(way(), 2.5);
        return hoops * (said_yes() ? calming : racing);
    }
    Picture journeys_end() const {
        const double risen = std::clamp((time - count_begins) / (2.6 * count_beat), 0.0, 1.0);
        return said_yes() ? supper_gate(time, risen) : looming_host(time, risen);
    }
    // The tunnel winds: far things lie off its middle.
    Point axis(double radius) const {
        // Nothing strays at a radius of 250 or more, so the nearest world covers the whole view. A
        // hoop of radius 104 strays by up to 27 pixels sideways; the second factor brings
        // everything to the middle by the end of the flight.
        const double far_off = std::max(0.0, 1 - radius / out_of_sight) * (1 - std::pow(way(), 6));
        return middle + Point{46 * far_off * wave(time, 310), 22 * far_off * wave(time, 230)};
    }

    void draw_world(Canvas& canvas, int hoop, const Picture& picture, int scrolled) const {
        // A hoop has a radius of 250 when passed() reaches its number; at that moment the next
        // ones measure 104, 43, 18, 7.5 and 3.1.
        const double radius = out_of_sight * std::pow(hoop_ratio, passed() - hoop);
        const Point at = axis(radius);
        for (int y = 0; y < picture.height; y++) {
            const double half = std::sqrt(std::max(0.0, radius * radius - (y - at.y) * (y - at.y)));
            const int right = std::min(picture.width, whole(at.x + half));
            for (int x = std::max(0, whole(at.x - half)); x < right;) {
                // Copies the row in runs that end where the picture does, then starts over at its
                // left edge. For a full row at a scroll of 300, x = 0 takes 52 pixels from column
                // 300, and the rest comes from column 0.
                const int from = (x + scrolled) % picture.width, run = std::min(right - x, picture.width - from);
                canvas.part(picture, {from + 0.0, y + 0.0, from + run + 0.0, y + 1.0}, x, y);
                x += run;
            }
        }
        if (radius < out_of_sight) draw_hoop(canvas, at, radius, hoop);
    }

    void draw_hoop(Canvas& canvas, Point at, double radius, int hoop) const {
        const Ramp& paint = said_yes() ? Sea : Blood;
        const double thick = 1 + radius / 15;
        band(canvas, at, radius + thick / 2 + 1, thick + 2, Ink);
        band(canvas, at, radius + thick / 2, thick, paint[2]);
        band(canvas, at, radius + thick / 4, thick * 0.75, paint[3]);
        for (int i = 0; i < 24 && radius > 14; i++) {
            const Point bulb = at + polar(radius, 15 * i + time * (hoop % 2 ? 0.4 : -0.4));
            // Two in three are lit, and the pattern moves on every 8 frames. It closes round the
            // hoop because 24 divides by 3.
            const bool lit = (i + time / 8) % 3 != 0;
            canvas.circle(bulb, thick * 0.34, lit ? Gold[1] : Gold[3]);
            if (lit && radius > 60) canvas.circle(bulb, thick * 0.18, White);
        }
    }
    static void band(Canvas& canvas, Point at, double outer, double thick, Colour colour) {
        for (double y = std::max(0, whole(at.y - outer)); y < std::min(224.0, at.y + outer); y++) {
            auto half = [&](double radius) {
                return std::sqrt(std::max(0.0, radius * radius - std::pow(y + 0.5 - at.y, 2)));
            };
            const double far_edge = half(outer), near_edge = half(outer - thick);
            canvas.box({at.x - far_edge, y, at.x - near_edge, y + 1}, colour);
            canvas.box({at.x + near_edge, y, at.x + far_edge, y + 1}, colour);
        }
    }

    void draw_lost_property(Canvas& canvas) const {
        const double apart = said_yes() ? 0.5 : 0.8;  // hoops
        // Far to near, so that nearer things cover farther ones. Each lies thing * apart + 0.6
        // hoops deep, at most 8.1 of 9 or 9.4 of 11, so all have flown past before the end.
        for (int thing = int((hoops - 1.5) / apart); thing > 0; thing--) {
            const double out = out_of_sight * std::pow(hoop_ratio, passed() - thing * apart - 0.6);
            if (out < 14 || out > out_of_sight) continue;
            const Point at = axis(out) + polar(out, thing * 137.5);
            canvas.sprite(sprWrongOrders, thing, at.x, at.y,
                          {out / 100, out / 100, thing * 50 + time * (thing % 2 ? 1.5 : -2)});
        }
    }

    // Strips of the picture slip sideways, and only their red is left. They slide on where they are for a while: new
    // ones all the time would flicker faster than the eye bears.
    void tear(Picture& picture) const {
        constexpr int held = 24;                            // frames
        if (time >= count_begins + 3 * count_beat) return;  // the curtain is enough
        const bool counting = time >= count_begins;
        // In flight the rage grows with the way, and the first strip shows once it exceeds 1/9,
        // about frame 76. During the count it jumps to 1 on each beat and dies away in 24 frames.
        const double rage = counting ? std::max(0.0, 1 - (time - count_begins) % count_beat / 24.0) : way();
        for (int strip = 0; strip < 9 * rage - 1; strip++) {
            // The seed changes only every 24 frames, so a strip keeps its place and height
            // meanwhile. Each period has nine seeds of its own, and at most eight strips are
            // drawn.
            const int seed = time / held * 9 + strip, top = int(scatter(seed, 1) * (picture.height - 12));
            const double slide = (scatter(seed, 2) - 0.5) * (60 + 4 * (time % held)) * rage;
            const int slip = (whole(slide) + picture.width) % picture.width;
            for (int y = top; y < top + 2 + 9 * scatter(seed, 3); y++) {
                const std::span row(picture.row(y), static_cast<std::size_t>(picture.width));
                std::ranges::rotate(row, row.begin() + slip);
                for (Colour& it : row) it = rgb(std::max(it.red(), it.blue()) * 3 / 4, it.green() / 4, it.blue() / 3);
            }
        }
    }
};
OBJECT(DimensionTunnel, Instance).no_sprite().depth(1000);

class obj_demoncube_escape : public Instance {
public:
    void created() override {
        if (said_yes()) sprite = &spr_demoncube_idle_blue;
        animation_speed = 0.2;
        follow(path_demoncube_escape.then(Path::again), 2);
    }
    void step() override {
        time++;
        trail.follow(*this);
        if (!arrived) dust_trail(*this, said_yes() ? sprDustblue : sprDustred);
    }
    void arrive() {
        leave_path();
        halt();
        arrived = true;
    }
    void draw(Canvas& canvas) override {
        // The sway goes only into the drawing; x and y stay as they are, so it has no part in what
        // the cube touches.
        const Point sway = said_yes() ? Point{0, 2 * wave(time, 110)} : Point{wave(time, 4), wave(time, 7)};
        trail.draw(canvas, 0.4);
        for (double reach : {15, 18}) canvas.circle(place() + sway, reach, Cream, 0.22);
        canvas.sprite(*sprite, frame, x + sway.x, y + sway.y);
    }

private:
    PoseTrail trail;
    int time = 0;
    bool arrived = false;
};
OBJECT(obj_demoncube_escape, Instance)
    .sprite(spr_demoncube_idle)
    .depth(-900)
    .touches<objChuckerSwitch>(&obj_demoncube_escape::arrive);

SPRITE(spr_demondimensions, {.width = 72, .height = 62, .origin = {36, 31}, .frames = 3},
       [](Picture& picture, int frame) {
           Canvas canvas(picture);
           showbiz::board(canvas, {1, 1, 71, 61}, Gold, Ink, 7);
           showbiz::running_lights(canvas, {4, 4, 68, 58}, 9 * frame);
           canvas.text("ON AIR IN", 36, 14, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
           draw_tofu_word(picture, std::to_string(3 - frame), {36, 36}, {.height = 28, .ramp = Gold});
       });

// Three, two, one.
class obj_demondimensions : public Instance {
public:
    void created() override {
        animation_speed = 0;
        act(count_down());
    }

private:
    // With animation_speed at 0, `frame` moves only when it is set here. The room changes after
    // 680 + 3 * 100 = 980 frames, which is also when tear() stops, though each keeps its own time.
    Script count_down() {
        co_await after(count_begins);
        visible = true;
        for (int shown = 0; shown < 3; shown++) {
            frame = shown;
            play(snd_draweapon);
            co_await after(count_beat);
        }
        go_to(said_yes() ? roomIllusion_finale_chill : roomBossPrototype);
        play(snd_draweapon);
        stop(snd_kaizo2creeptrim);
    }
};
OBJECT(obj_demondimensions, Instance).sprite(spr_demondimensions).depth(-1000).hidden();

// Both rooms are laid out alike; said_yes() looks at the room's name to tell them apart.
static void flight(RoomPlan& plan) {
    plan.place<DimensionTunnel>(0, 0)
        .place<obj_demoncube_escape>(take_off.x, take_off.y)
        .place<objChuckerSwitch>(landing.x - 8, landing.y + 10)
        .place<obj_demondimensions>(176, 36)
        .place<objTransition_1>(0, 0);
}

ROOM(roomIllusion_answeryes, Nowhere) {
    plan.like(flight).entry([] { play(snd_wait); });  // and he waits, until it is done
}

ROOM(roomIllusion_answerno, Nowhere) {
    plan.like(flight).entry([] {
        stop(snd_genocide);
        loop(snd_kaizo2creeptrim);
    });
}
