#include "worlds/dunes/boss/listeners.h"

#include "art/figure.h"
#include "cast/portraits.h"
#include "cast/steward.h"
#include "framework/dialogue.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "worlds/dunes/boss/old_days.h"
#include "worlds/dunes/boss/theatre_pictures.h"

class objHead_pass;

namespace {

constexpr double boards = 192;
enum Mood { warm, curious, alarmed, wistful, proud, moods };
enum Act { none, leans_in, is_applauded, shows_the_spoon, puts_out_the_light };

struct Beat {
    Mood mood;
    int memory = OldDays::nothing;  // that the gas light has of it
    Act act = none;
};
constexpr int nothing = OldDays::nothing, her_visit = 3, spoons = 4, the_cut = 5, empty_seat = 7, the_bill = 9;
constexpr Beat beats[] = {
    {warm},  // Enough, sir
    {warm},
    {wistful},
    {proud},
    {curious, nothing, leans_in},  // But wait
    {curious, her_visit, leans_in},
    {alarmed, her_visit, leans_in},
    {alarmed},
    {proud, nothing, is_applauded},  // You've told her no
    {wistful},
    {warm, the_cut},
    {proud, nothing, is_applauded},  // I spare you, sir
    {wistful, spoons},
    {proud, nothing, shows_the_spoon},
    {proud, nothing, shows_the_spoon},
    {wistful, empty_seat},
    {warm},  // To business
    {warm},
    {proud},
    {alarmed},  // But take one life
    {warm},
    {alarmed, the_bill},
    {proud, nothing, shows_the_spoon},
    {warm, nothing, puts_out_the_light},
};
constexpr Beat after_the_show{warm};

const Beat& beat_of(int line) { return line < 0 || line >= std::ssize(beats) ? after_the_show : beats[line]; }

}

// Two frames for each mood: his mouth shut, and speaking.
SPRITE(sprHead_thanks, steward::shape(2 * moods), [](Figure& f, int frame) {
    constexpr StewardFace faces[] = {
        {.lid = 0.55, .anger = -8, .smile = 0.7},
        {.lid = 0.95, .anger = -4, .smile = 0.1, .nod = -10},
        {.lid = 0, .anger = -22, .smile = -0.7, .pupil = 0.36, .cap = 0.7},
        {.lid = 0.75, .anger = -20, .smile = -0.3, .look = {0.2, 0.8}, .cap = -0.6, .nod = 8},
        {.lid = 0.3, .anger = -6, .smile = 1, .cap = 0.3, .nod = -5}};
    StewardFace face = faces[frame / 2];
    face.jaw = frame % 2 ? 0.32 : 0;
    steward::pose(f, face, frame % 2 * 0.3);
});

SPRITE(sprLastSpoon, {.width = 12, .height = 26, .origin = {6, 25}}, [](Figure& f, int) {
    f.limb({{8, 24}, {4, 18}, {7, 10}}, 1, Steel).ball({7, 6}, {3.6, 4.6}, Steel).dot({5, 4}, White, 2, 2);
});

void Listeners::created() {
    create<OldDays>(x, y);
    ahead.add(sprHead_thanks);
    ahead.add(sprhead_bg);
    ahead.add(sprLastSpoon);
    for (const Beat& beat : beats)
        if (beat.memory != OldDays::nothing) ahead.add(sprOldDays, beat.memory);
    ahead.add(sprTheatreSpotlight);
}

void Listeners::hear(int next) {
    if (next == line) return;
    line = next;
    since_line = 0;
    for (OldDays& days : all<OldDays>()) days.picture = beat_of(line).memory;
}

void Listeners::act_out(const Instance& head, double facing) {
    for (OldDays& days : all<OldDays>()) days.x = head.x - 88 * facing;  // behind him, so that Vuntari sees it too
    if (line < 0) return;
    const bool speaks = textbox_speaker() == &sprmajordomoport, near = beat_of(line).act == leans_in;
    bearing.pose = 2 * beat_of(line).mood + (speaks && time / 6 % 2);
    bearing.moved.x = approach(bearing.moved.x, near ? 26 * facing : 0, 0.6);
    bearing.moved.y = approach(bearing.moved.y, near ? 16 : 0, 0.4);
    const double bow = 12 * std::exp(-since_line / 14.0) * std::sin(since_line / 7.0);
    bearing.turn = -facing * (bow + (speaks ? 2 * wave(time, 46) : 0));
    // It comes out of the cap in an arc, and hangs before his nose.
    const double out = spoon * (2 - spoon);
    spoon_at = head.place() + bearing.moved + Point{46 * out * facing, 8 - 16 * std::sin(out * 3) + wave(time, 120)};
}

void Listeners::step() {
    time++;
    since_line++;
    ahead.paint_next();
    if (!exists<objHead_pass>()) hear(-1);
    const auto [mood, memory, act] = beat_of(line);
    spotlight = approach(spotlight, line >= 0 ? 0.8 : 0, 0.02);
    darkness = approach(darkness, act == puts_out_the_light ? 0.5 : 0, 0.008);
    dread = approach(dread, mood == alarmed ? 1 : 0, 0.03);
    spoon = approach(spoon, act == shows_the_spoon ? 1 : 0, 0.04);
    // From the second line on somebody wakes up with each; before the light goes out they settle down again.
    for (int seat = 0; seat < seats; seat++)
        awake[seat] = approach(awake[seat], line > seat && act != puts_out_the_light ? 1 : 0, 0.02);
}

void Listeners::draw_patron(Canvas& canvas, int seat) const {
    constexpr double places[seats] = {118, 236, 66, 284, 142, 212, 92, 260, 44, 308};
    const double up = awake[seat];
    if (up == 0) return;
    const double hop =
        beat_of(line).act == is_applauded ? std::abs(3 * wave(time + 9 * seat, 34)) : wave(time + 37 * seat, 160);
    const Point at{places[seat] - 16, std::round(boards - 8 - 34 * up - hop)};
    const Picture& patron = sprhead_bg.frame(seat % 3);
    canvas.part(patron, Box(0, 0, 32, std::min(40.0, boards - 4 - at.y)), at.x, at.y, {.opacity = 0.6 * up});
    if (up < 1 || (time + 53 * seat) % 210 < 8) return;
    for (double eye : {11, 19})
        canvas.box({at.x + eye, at.y + 20, at.x + eye + 2, at.y + 23}, dread > 0.5 ? White : Gold[1]);
}

void Listeners::draw_spoon(Canvas& canvas) const {
    if (spoon == 0) return;
    const Point at{std::round(spoon_at.x), std::round(spoon_at.y)};
    canvas.circle(at - Point{0, 12}, 19, Cream, 0.1 * spoon, Blend::add);
    canvas.sprite(sprLastSpoon, 0, at.x, at.y, {.opacity = spoon});
    const double glint = time % 90 / 14.0;
    if (glint >= 1) return;
    canvas.line(at + Point{-6, -19}, at + Point{6, -19}, White, 1 - glint);
    canvas.line(at + Point{0, -25}, at + Point{0, -13}, White, 1 - glint);
}

void Listeners::draw(Canvas& canvas) {
    for (int seat = 0; seat < seats; seat++) draw_patron(canvas, seat);
    canvas.fill(Blood[4], 0.3 * dread);
    canvas.fill(Ink, darkness);
    // It comes down aslant, and he hangs in the middle of it.
    const double lands = std::round(x + 0.3 * (boards - y));
    canvas.sprite(sprTheatreSpotlight, 0, lands, boards, {.opacity = spotlight});
    canvas.box({-8, -8, lands - sprTheatreSpotlight.origin.x, room.height + 8}, 0x040810, 0.47 * spotlight);
    draw_spoon(canvas);
}
OBJECT(Listeners, Instance).depth(87).no_sprite();
