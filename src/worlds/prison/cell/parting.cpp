// In the cell the queen presents her bill. Who cannot pay is dragged into his own mind; who can is hers.
#include <deque>

#include "art/palette.h"
#include "cast/portraits.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "runtime/path.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/prison/cell/cell.h"
#include "worlds/prison/cell/flung.h"
#include "worlds/prison/cell/parting_pictures.h"
#include "worlds/prison/cell/queen_at_play.h"

// Only named here, which is enough for create<>, destroy_all<> and info<>. Level_6 and
// objPrison_passend2 are used this way well before they are defined below; found through info<>,
// they are handled as plain Instances.
class Level_6;
class obj_fade_passend;
class objChuckerSwitch;
class object552;
class EmptyUniform;
class objExplosionLesserInvisibleNoPar;
class objOfficer_Cap;
class objPlayerSpawnPoint;
class objPrison_passend2;
class objShake;
class objShake_demon;
class objTransition_2;

// One number serves as both because come_in() walks at 1 pixel a frame. He is placed at 157 + 187
// = 344 and is stopped at 157 by the moment at way_in, so a change of speed would leave him in the
// wrong spot.
constexpr int way_in = 187;  // frames, and pixels
constexpr Point in_the_moonlight{
    157, HoldingCell::floor + 2};  // any higher, and the felled officer would stick in the floor

// A moment that is only a pose.
static Moment pose(int frame, const Sprite& picture, double speed = 1) {
    // The picture is captured by reference and must outlive the timeline, so pass a sprite that
    // lasts as long as the program.
    return {frame, [&picture, speed](Instance& actor) { actor.show(picture, speed); }};
}

static void come_in(Instance& he) {
    he.show(sprite636, 0.2);
    he.move(1, 180);
}

static void stand(Instance& he) {
    he.halt();
    he.show(sprite644_stand, 1);
}

// ---- She shakes him out of himself

class objpassend_afterimage : public Instance {
public:
    static constexpr int life = 25;
    int lifetime = life;
    void created() override {
        opacity = 0.8;
        animation_speed = 0;
        // It copies whatever the twin looks like at this moment and then stands still, as its
        // animation speed is 0. The raw frame will do without the number of blows: a sprite's
        // stages repeat the same poses in the same order.
        const Instance* figure = first(info<objPrison_passend2>);
        if (!figure) return;
        sprite = figure->sprite;
        frame = figure->frame;
        stretch = figure->stretch;
        turn = figure->turn;
        tint = figure->tint;
    }
    void step() override {
        // Starting with 0.8 keeps the division floating; lifetime / life alone would be a division
        // of whole numbers.
        opacity = 0.8 * lifetime / life;
        if (lifetime-- <= 0) destroy();
    }
    void draw(Canvas& canvas) override {  // only the newest three are seen: a crowd would hide who it is
        // This falls to 0 after 12 steps, though the object lives on to the end of its lifetime.
        // With a new one every 4 frames that leaves three in sight. After 6 steps left is 0.5 and
        // opacity 0.64, so it is drawn at 0.6 * 0.5 * 0.64 = 0.192.
        const double left = 1 - (life - lifetime) / 12.0;
        if (left > 0)
            canvas.sprite(*sprite, frame, x, y, {stretch.x, stretch.y, turn, 0.6 * left * opacity, Lilac[1], true});
    }
};
OBJECT(objpassend_afterimage, Instance).no_sprite();

// His soul, once it is out.
class objfloat_h : public Instance {
public:
    void created() override { play(snd_redroom_enter); }
};
OBJECT(objfloat_h, Instance).sprite(sprfloat_h);

namespace {

// These are places for the middle of his body, so they keep some pixels away from the wall, the
// bars, the floor and the ceiling.
constexpr double left_wall = HoldingCell::wall + 8, right_bars = HoldingCell::bars - 8;
constexpr double the_floor = HoldingCell::floor - 6, the_ceiling = HoldingCell::ceiling + 8;
// The first throw starts at raised, so it has to be where the opening moves leave him. He appears
// at 173, rises 48 at speed 1 and 24 at speed 0.3, then sinks 6: 173 - 48 - 24 + 6 = 107.
constexpr Point raised{157, 107}, at_the_lamp{HoldingCell::lamp_hook.x, the_ceiling + 8}, at_the_bars{right_bars, 124},
    soul_place{240, 117};

// A fling needs at least one point and a speed above 0, as its flight time is length over speed.
// One with an impact needs a sound as well, because land() plays it without asking.
struct Fling {
    std::vector<Point> to;  // from where the last one ended
    double speed;
    const Sprite *launch, *impact;  // a slow slide has no impact
    const Sound* sound;
    int rest;  // frames until the next
};

// clang-format off
const Fling flings[] = {
    {{{left_wall, 96}},    4,   &sprThrow_1,       &sprThrow_2,   &snd_boxbreak,   30},
    {{{left_wall, 103}},   0.1, &sprThrow_3,       nullptr,       nullptr,         4},
    {{{right_bars, 84}},   4,   &sprThrow_1,       &sprThrow_2,   &snd_boxhit1,    16},
    {{{left_wall, 140}},   4,   &sprite1599,       &sprThrow_2,   &snd_boxhit2,    12},
    {{{right_bars, 60}},   4,   &sprRaising_3,     &sprThrow_2,   &snd_boxhit2,    30},
    {{{right_bars, 71}},   0.1, &sprThrow_4_laugh, nullptr,       nullptr,         45},
    {{{196, the_floor}},   13,  &sprThrow_6,       &sprThrow_7,   &snd_boxhit1,    14},
    {{{left_wall, 118}},   14,  &sprThrow_5,       &sprThrow_2,   &snd_boxhit2,    12},
    {{{140, the_ceiling}}, 14,  &sprThrow_6,       &sprThrow_7,   &snd_boxhit1,    11},
    {{{right_bars, 150}},  14,  &sprite1602,       &sprRaising_3, &snd_boxhit2,    10},
    {{{left_wall, 58}},    15,  &sprThrow_5,       &sprThrow_2,   &snd_boxhit1,    9},
    {{{124, the_floor}},   16,  &sprThrow_6,       &sprThrow_7,   &snd_boxhit2,    8},
    {{at_the_bars},        15,  &sprThrow_1,       &sprThrow_2,   &snd_boxhit1,    7},
    {{at_the_lamp},        15,  &sprThrow_6,       &sprThrow_7,   &snd_boxhit1,    6},
    {{at_the_bars},        15,  &sprThrow_5,       &sprThrow_2,   &snd_boxhit2,    6},
    {{at_the_lamp},        15,  &sprThrow_6,       &sprThrow_7,   &snd_glassbreak, 6},
    {{at_the_bars},        15,  &sprite1602,       &sprThrow_7,   &snd_boxhit2,    6},
    {{{230, 56}, {140, 40}, {60, 80}, {60, 140}, {140, 170}, {200, 156}, soul_place},
                           15,  &sprThrow_6,       &sprThrow_8,   &snd_boxbreak,   120},
};
// clang-format on

void launch(Instance& twin, const Fling& fling, const Path& path) {
    // The laugh is known by its picture, not by a flag. raised_flung_and_burst() makes the same
    // test, so giving this picture to another fling would bring the laugh along.
    const bool laughs = fling.launch == &sprThrow_4_laugh;
    twin.show(*fling.launch, fling.impact ? 1 : 0.2);
    twin.follow(path, fling.speed);
    if (laughs) play(snd_brokelaugh);
    the_queen_turns(laughs ? QueenAtPlay::laughing : fling.speed < 10 ? QueenAtPlay::amused : QueenAtPlay::ravenous);
    // Slides are left out because they run straight down. Equal ends would give 1 and turn him
    // round against the bars, where he had just arrived with -1.
    if (fling.impact) twin.stretch.x = path.points.back().x > path.points.front().x ? -1 : 1;  // back first
}

void land(Instance& twin, const Fling& fling) {
    twin.leave_path();
    if (!fling.impact) return;
    // Told by address, so the fling must be the table's own entry; a copy would not count as the
    // last.
    const bool is_last = &fling == &flings[std::size(flings) - 1];
    twin.show(*fling.impact, is_last ? 0.3 : 1);
    create<objShake_demon>(twin.x, twin.y);
    // Sixteen of the eighteen flings have an impact, which is exactly most_blows, so the last
    // landing takes the last flake. Adding or removing an impact upsets that.
    for (Flung& he : all<Flung>()) he.struck();
    play(*fling.sound);
    // The last fling ends in mid-air, so it leaves no dust and marks no wall.
    if (is_last) {
        play(snd_vuntgenolaugh);
        the_queen_turns(QueenAtPlay::tasting);
        return;
    }
    dust_puff(twin.x, twin.y);
    the_cell().struck(fling.to.back());
    // The sound of glass is what marks the throw that breaks the lamp. Giving that entry another
    // sound would leave the lamp whole.
    if (fling.sound != &snd_glassbreak) return;
    the_cell().lamp_broken = true;
    dust_burst(twin, sprSparkle, 0.4, scattered);
}

// He is hidden and not destroyed, as his timeline still has the soul and the fade to bring on. The
// objChuckerSwitch serves as a signal: objPrison_passend2::step() clears the afterimages while one
// exists.
void burst(Instance& twin) {
    twin.visible = false;
    dust_burst(twin, sprHellFirePart);
    create<objChuckerSwitch>(twin.x, twin.y);
    for (Instance& marker : all(info<objChuckerSwitch>)) marker.visible = false;
}

std::vector<Moment> raised_flung_and_burst() {
    std::vector<Moment> moments{
        pose(0, sprRaising_1, 0.2),
        {30, [](Instance& a) { a.move(1, 90); }},
        {78, [](Instance& a) { a.move(0.3, 90); }},
        {158, [](Instance& a) { a.halt(); }},
        {330, [](Instance& a) { a.show(sprite1599, 1), a.move(0.3, 270); }},
        {350, [](Instance& a) { a.halt(), a.show(sprite1601, 1); }},
    };
    int time = 400;
    Point from = raised;
    for (const Fling& fling : flings) {
        std::vector<Point> points = fling.to;
        // Puts the end of the previous fling in front as the start of this one, and stores this
        // one's end for the next. The old start is handed out while from takes the new value, so
        // one line does both.
        points.insert(points.begin(), std::exchange(from, points.back()));
        const Path path = Path("fling", points).in_room();
        // The fling is captured by reference, since the table outlives the timeline. The path is
        // local to this turn of the loop and has to be copied.
        moments.emplace_back(time, [&fling, path](Instance& a) { launch(a, fling, path); });
        // Rounded up, so that the landing does not come before the end of the path. The first
        // slide, from 96 to 103 at speed 0.1, takes 70 frames.
        time += static_cast<int>(std::ceil(path.length / fling.speed));
        moments.emplace_back(time, [&fling](Instance& a) { land(a, fling); });
        // Ten frames after the laughing slide ends and well inside its rest of 45, so the moments
        // stay in order of time.
        if (fling.launch == &sprThrow_4_laugh) moments.push_back(pose(time + 10, sprite1602));
        time += fling.rest;
    }
    // By now the last rest of 120 has run out. He turns half transparent, bursts 7 frames later,
    // and the soul appears 13 after that at soul_place, the point where the last path ended.
    moments.emplace_back(time, [](Instance& a) { a.opacity = 0.5; });
    moments.emplace_back(time + 7, [](Instance& a) { burst(a); });
    moments.emplace_back(time + 20, [](Instance&) { create<objfloat_h>(soul_place.x, soul_place.y); });
    moments.emplace_back(time + 60, [](Instance&) {});
    moments.emplace_back(time + 110, [](Instance&) { create<obj_fade_passend>(soul_place.x, soul_place.y); });
    return moments;
}

}

// Built when the program starts, by walking through flings. It must stay below that table, because
// objects in one source file are initialised in the order they are written.
const Timeline PrisonPass_mainend2{"PrisonPass_mainend2", raised_flung_and_burst()};

// Strikes the cell at the end of each throw that hit a surface, without replaying the scene. The
// lamp is not marked as broken here.
void HoldingCell::show_old_dents() {
    for (const Fling& fling : flings)
        if (fling.impact && fling.to.size() == 1) struck(fling.to.back());  // the last one ended in the air
    swing = 0;
}

// He, on her threads.
class objPrison_passend2 : public Flung {
public:
    int trail_delay = 4;
    bool trail_active = false;
    void created() override {
        perform(PrisonPass_mainend2);
        alarm[0] = trail_delay;
    }
    // The alarm sets itself again, so one afterimage follows another every 4 frames. If it went
    // off before the first step, it would return without being set again and there would be no
    // trail.
    void alarm0() override {
        if (!trail_active) return;
        create<objpassend_afterimage>(x, y).depth = layer("Instances_2");
        alarm[0] = trail_delay;
    }
    void step() override {
        trail_active = true;
        // Asked on each step, as the alarm goes on making afterimages after he has burst.
        if (exists<objChuckerSwitch>()) destroy_all<objpassend_afterimage>();
    }
    void draw(Canvas& canvas) override {
        // Three threads, drawn before him so that they pass behind. Their upper ends, above the
        // view at -8, follow him by half: with him at 237 the middle one hangs from (237 + 157) /
        // 2 = 197. They fade with him.
        for (double side : {-1, 0, 1})
            canvas.line({x + 6 * side, y - 2}, {(x + raised.x) / 2 + 26 * side, -8}, Blood[2], 0.6 * opacity);
        Flung::draw(canvas);
    }
};
OBJECT(objPrison_passend2, Flung).sprite(sprRaising_1).depth(5);

static void storm_breaks() {
    create<objTransition_2>(0, 0);
    play(snd_origindemonbust);
    play(snd_lightning);
    stop(snd_prisonamb);
    play(rainfromabove);
    the_cell().mood = HoldingCell::stormy;
    the_cell().lightning();
}

// Performed by Level_6. From 780 on the twin runs PrisonPass_mainend2 beside it, counting from 0
// again. This body walks off at 1085, which is 305 for the twin and 95 frames before the first
// throw at 400.
const Timeline PrisonPass_mainend{
    "PrisonPass_mainend",
    {
        {0, [](Instance& a) { come_in(a); }},
        {way_in, [](Instance& a) { stand(a); }},
        pose(250, sprite645_stand_2),
        pose(330, sprWalk_2, 0.2),
        {390, [](Instance& a) { a.show(sprite1595, 0.2), play(snd_twitch); }},
        pose(430, sprite1596, 0.2),
        pose(490, sprWalk_5),
        {550, [](Instance& a) { a.show(sprWalk_4, 0.2), play(snd_taunt); }},
        pose(610, sprite1597wait),
        {700, [](Instance&) { storm_breaks(); }},
        {730, [](Instance& a) { a.show(sprWalk_6, 1), create<objShake>(a.x, a.y), play(snd_doodadleave); }},
        {780, [](Instance& a) { a.show(sprWalk_7, 1), create<objPrison_passend2>(157, 173), play(snd_doodadrise); }},
        pose(850, sprWalk_8),
        pose(885, sprWalk_9),
        pose(900, sprWalk_10),
        pose(950, sprWalk_11),
        pose(962, sprWalk_12),
        pose(974, sprWalk_11),
        pose(986, sprWalk_12),
        pose(998, sprWalk_11),
        pose(1010, sprWalk_12),
        pose(1050, sprWalk_13),
        {1085, [](Instance& a) { a.show(sprWalk_14, 0.3), a.move(2, 0); }},
    }};

// ---- A clean plate

VARIANT(objgun, Instance, {}).sprite(sprgun).depth(5);

// He rises, and comes down as hers.
class objPrison_transform : public Instance {
public:
    struct Snapshot {
        Point place;
        const Sprite* sprite;
        double frame;
        Look look;
    };
    std::deque<Snapshot> after_images;  // the oldest first
    double fade_speed = 0.02;
    int spacing = 4, step_count = 0;

    void created() override {
        animation_speed = 0.2;
        // He takes the place of Level_6, who is destroyed here, and with him the performer of the
        // timeline that led up to this.
        destroy_all<Level_6>();
        act(rise());
    }
    void step() override {
        // The count goes on while he stands still, so the first step of a new movement leaves an
        // image at once; after that there is one every 4 steps.
        if (++step_count >= spacing && speed > 0) {
            step_count = 0;
            after_images.push_back({place(), sprite, frame, {stretch.x, stretch.y, turn, 0.8, tint}});
        }
        // From 0.8 at 0.02 a step an image lasts about 40 steps, so around ten are alive while he
        // rises. They fade at the same rate, so the oldest goes first.
        for (Snapshot& image : after_images) image.look.opacity -= fade_speed;
        std::erase_if(after_images, [](const Snapshot& image) { return image.look.opacity <= 0; });
    }
    void draw(Canvas& canvas) override {
        for (const Snapshot& image : after_images)
            canvas.sprite(*image.sprite, image.frame, image.place.x, image.place.y, image.look);
        draw_self(canvas);
    }

private:
    // He waits 70 frames, rises 0.3 * 190 = 57 pixels, and hangs for 100. The spawn point and the
    // genocide flag are set one frame before objLevel is created. destroy() stays last, as nothing
    // in the script should touch him afterwards.
    Script rise() {
        co_await after(70);
        move(0.3, 90);
        show(sprite1772, 0.2);
        co_await after(190);
        halt();
        co_await after(100);
        constexpr Point reborn{190, 135};
        create<objShake_demon>(x, y);
        play(snd_origindemonbust);
        create<objPlayerSpawnPoint>(reborn.x, reborn.y);
        bleed(reborn, 100);
        global.genocide = true;
        the_cell().haunted = false;
        co_await after(1);
        create<objLevel>(0, 0);
        destroy();
    }
};
OBJECT(objPrison_transform, Instance).sprite(sprite1769);

// Run when the bill has been read. Without a Level_6 nothing happens; otherwise the new figure
// starts exactly where he stood.
static void transform() {
    if (const Instance* he = first(info<Level_6>)) create<objPrison_transform>(he->x, he->y);
}
static const Closing scr_demontransform{{}, transform};

static Line queen(std::string_view text) { return {text, &passhead_right, &so_demonqueenchat}; }

// Lines made by queen() bring her portrait and her voice. Those written out in braces leave out
// the voice, and some the portrait too.
static const Lines the_bill{
    queen("Ha. Ha ha. AHAHAHAHA!"),
    queen("That, gnat, was for the photograph."),
    queen("I loathe being photographed.#And he took it from the LEFT."),
    {"...", &passhead_right},
    queen("Now hold still, little tofu.#Let me taste what you have become."),
    queen("Oh, that is ^1wicked^0. Right through to the middle."),
    queen("I nagged, I admit. I jogged your elbow.#But I never had to ask you twice."),
    queen("Four hundred and twenty-eight,#and your soul has not put down its fork."),
    queen("It wants power. It wants death.#It wants seconds."),
    queen("I know that hunger.#I had thought I was the only one."),
    queen("I shall feed it. Every day, for ever."),
    queen("There is only the matter of the bill.#One soul, one body. I shall take them now."),
    queen("In them I shall rule the world.#I may have the ears taken in."),
    {"..."},
    {"..."},
    {"(The soul gives its power to the demon queen.#It does not ask for a receipt.)", nullptr, &so_generic},
    {"...", &passhead_right},
    queen("Good night, Earth. You have been a lovely spread."),
    queen("Do not trouble to pray.#Your gods stopped watching some time ago."),
    queen("They never could bear to see me eat."),
};

// The gun is put at 188 for a reason: Level_6_Intro walks him from 157 at 1 pixel a frame between
// 700 and 731, which ends at 188 just as the gun is removed.
static void fell_the_officer(Instance& he) {
    he.show(sprite648_punch_4, 1);
    create<objExplosionLesserInvisibleNoPar>(171, 185);
    create<objShake_demon>(he.x, he.y);
    create<object552>(181, 185);
    create<objOfficer_Cap>(181, 185);
    create<objgun>(188, 190);
    create<EmptyUniform>(219, in_the_moonlight.y + 9);
    play(snd_boxbreak);
    the_cell().mood = HoldingCell::blood_moon;
}

const Timeline Level_6_Intro{
    "Level_6_Intro",
    {
        {0, [](Instance& a) { come_in(a); }},
        {way_in, [](Instance& a) { stand(a); }},
        pose(250, sprite645_stand_2),
        pose(340, sprite644_turn),
        pose(420, sprite646_punch, 0.2),
        {460, [](Instance& a) { a.show(sprite647_punch_2, 0.2), play(vuntpunch); }},
        pose(468, sprite649_punch_3),
        {480, [](Instance& a) { fell_the_officer(a); }},
        pose(540, sprite653),
        pose(580, sprite654),
        {660, [](Instance& a) { a.sprite = &sprite1603; }},
        {700, [](Instance& a) { a.animation_speed = 0.2, a.sprite = &sprite1604, a.move(1, 0); }},
        {731, [](Instance& a) { a.animation_speed = 0.2, a.sprite = &sprite1603, destroy_all<objgun>(), a.halt(); }},
        {735, [](Instance& a) { a.sprite = &sprite1606; }},
        {770, [](Instance& a) { a.animation_speed = 0.2, a.sprite = &sprite1608, play(guncollect); }},
        {840, [](Instance& a) { a.sprite = &sprite1768, the_cell().haunted = true; }},
        {910, [](Instance&) { talk(the_bill, scr_demontransform); }},
        {1500, [](Instance& a) { a.sprite = &sprite1769; }},
    }};

// He, as he is brought in.
class Level_6 : public Instance {
public:
    // The flag chooses the scene. The queen at play is created only with PrisonPass_mainend, the
    // one that leads to the flinging and its calls to the_queen_turns().
    void created() override {
        perform(global.genocide ? Level_6_Intro : PrisonPass_mainend);
        if (!global.genocide) create<QueenAtPlay>(178, 104);
    }
};
OBJECT(Level_6, Instance).sprite(sprite636);

ROOM(roomPrisonLevel_cap5, Nowhere) {
    plan.entry([] { global.world7locationdisplay = true; });
    holding_cell_with_floor(plan, in_the_moonlight.y);
    plan.place<obj_door>(HoldingCell::door_to_the_stairs.x, HoldingCell::door_to_the_stairs.y, exit_door(cell_door))
        .place<Level_6>(in_the_moonlight.x + way_in, in_the_moonlight.y);
}
