// Cameras, shakes, blasts, fades and bursts.
#include "effects/effects.h"

#include "effects/camera.h"
#include "effects/fades.h"
#include "effects/shake.h"
#include "physics/pieces.h"
#include "samples.h"

// Each test sets up a Playground, creates instances, runs frames with play() and then reads what
// is left behind: the shared view, an instance's fields, a drawn pixel or the number of a kind
// still there. The expected numbers are counts of frames, so an extra play() shifts whatever is
// checked after it. Kinds that are merely declared here are made by create and handled through
// info<> or as a plain Instance. The small helper kinds hold still or keep what was done to them,
// so that an effect can be measured by itself.
class objExplosion;
class objExplosionLesser;
class objExplosion_candle;
class objShake;
class objShake_demon;
class objTransition_1;
class objTransition_2;
class objTransition_credits;
class objtransblack3;
class goldrush;
class objHill_paleanim;
class objShake_demon_1;
class objthought1;
class objZzz;

static const Land Flat = Land("a flat land");
// The size matters to the camera tests: a view of 352 by 224 can go no further than x 648 and y
// 176 in this room.
ROOM(long_way, Flat) { plan.size(1000, 400); }

// The origin lies in the middle, and the six frames are why the debris test expects six pieces.
SPRITE(sprForty, {.width = 40, .height = 20, .origin = {20, 10}, .frames = 6}, [](Picture&, int) {});

class objActor : public Instance {};
// The empty end_step replaces the one of objEntity, so take_damage and hsp can still be read after
// the frame in which they were set.
class objDummy : public objEntity {  // hangs in the air and takes what it gets
public:
    void end_step() override {}
};
class objOther : public objDummy {};
class objRunner : public Instance {  // steps by whole pixels, as bodies do
public:
    double pace = 0, way = 0;
    // The fraction is kept in way while x gets the whole pixels: at a pace of 0.4, way goes 0.4,
    // 0.8, 1.2 and x moves by 0, 0, 1.
    void end_step() override { x = start.x + std::floor(way += pace); }
};
OBJECT(objRunner, Instance);
OBJECT(objActor, Instance).sprite(sprForty);
OBJECT(objDummy, objEntity).box(-5, -5, 5, 5);
OBJECT(objOther, objDummy);

// Gives 0 when none of the kind exists at the call, as the condition is tested before a frame is
// played.
static int frames_until_gone(const Type& type) {
    return frames_until([&] { return !first(type); });
}

TEST_CASE("a camera settles on its target, stays in the room and lets go of the dead") {
    Playground ground({"long_way"});
    auto& actor = create<objActor>(276, 112);
    auto& camera = create<objCamera_run_fixed>(0, 0);
    play(5);
    CHECK(view.x == 0);  // nobody told it whom to follow

    // Half the view is 176 by 112, so a target at 276, 112 asks for a view at 100, 0. The camera
    // comes within a pixel in 12 frames, is not quite there after 30 and lands on the exact number
    // in the 31st.
    camera.target = actor;
    play(12);
    CHECK(std::abs(view.x - 100) < 1);
    play(18);
    CHECK(view.x != 100);
    play();
    CHECK(view.x == 100);

    // Centred on this corner the view would be at 814, 287; it has to stop at the room's limits
    // instead.
    actor.x = 990;
    actor.y = 399;
    play(60);
    CHECK(Point{view.x, view.y} == Point{1000 - 352, 400 - 224});

    actor.destroy();
    play();
    // A newcomer can be given the slot of the dead actor. A camera that mixed up the two would
    // slide to x 0.
    create<objActor>(0, 0);
    play(10);
    CHECK(view.x == 1000 - 352);
}

TEST_CASE("whoever runs, at whatever speed, does not tremble on the screen") {
    for (double speed : {0.4, 0.8, 1.25, 2.0, 2.5, 3.3}) {
        CAPTURE(speed);
        Playground ground({"long_way"});
        auto& camera = create<objCamera_run_fixed>(0, 0);
        // Events reach the oldest instance first, so in an event that both of them handle, the
        // camera has its turn before the runner.
        auto& actor = create<objRunner>(200, 112);  // younger than the camera
        camera.target = actor;
        play(60);
        // The runner starts once the camera has settled. Even at 3.3 a frame he gets to about x
        // 596 in 120 frames, which asks for a view at 420, well short of the limit of 648, so the
        // room's edge has no part in the result.
        actor.pace = speed;
        double on_screen = 176, last_way = 0;
        int turns = 0;
        for (int frame = 0; frame < 160; frame++) {
            if (frame == 120) actor.pace = 0;
            play();
            // The view is rounded to whole pixels first, because that is where he appears; way is
            // how far he has moved on the screen since the last frame.
            double way = actor.x - whole(view.x) - on_screen;
            on_screen += way;
            turns += way * last_way < 0;
            // Frames without movement are passed over, so that +1, 0, -1 still counts as a turn.
            if (way != 0) last_way = way;
        }
        CHECK(turns <= 1);  // he runs ahead, and is caught up with
        CHECK(on_screen == 176);
    }
}

TEST_CASE("a shake rattles and leaves the view where it was") {
    Playground ground({"long_way"});
    view.x = 200;
    view.y = 100;
    double farthest = 0;
    // Calls each_frame before each frame, notes the greatest distance from the starting point and
    // wants the view back there at the end. The number of frames is thus the longest that the
    // shaking may last. No camera exists here, so nothing else brings the view back.
    auto shake_for = [&](int frames, auto each_frame) {
        farthest = 0;
        for (int i = 0; i < frames; i++) {
            each_frame(i);
            play();
            farthest = std::max(farthest, distance({view.x, view.y}, {200, 100}));
        }
        CHECK(distance({view.x, view.y}, {200, 100}) < 1e-9);
    };
    SUBCASE("once") {
        shake_for(14, [](int i) {
            if (i == 0) create<objShake>(0, 0);
        });
    }
    SUBCASE("with other numbers") {
        shake_for(30, [](int i) {
            if (i == 0) screen_shake(10, 4, 2);
        });
    }
    SUBCASE("thirty deaths at once") {
        shake_for(14, [](int i) {
            // All thirty are made before the first frame and none later. The limit of 10 below
            // shows that their strengths do not simply add up.
            for (int n = i ? 0 : 30; n > 0; n--) create<objShake>(0, 0);
        });
        CHECK(farthest < 10);
    }
    SUBCASE("without a pause") {
        shake_for(120, [](int i) {
            // A new shake in each of 100 frames leaves the last one 20 frames to calm down. If
            // each took the shaken view for the resting place, the view would drift away.
            if (i < 100) create<objShake>(0, 0);
        });
    }
    SUBCASE("two kinds together") {
        shake_for(20, [](int i) {
            // True for i = 0 and i = 5, so the second pair begins while the first may still be at
            // work.
            if (i % 5 == 0 && i < 6) {
                create<objShake_demon>(0, 0);
                create<objShake>(0, 0);
            }
        });
    }
    // Reached after whichever subcase has run, since doctest runs the whole test anew for each.
    // Without it a shake that does nothing would pass.
    CHECK(farthest > 1.9);
}

TEST_CASE("a blast hurts and throws by distance, and only whom it is meant for") {
    struct Case {
        const Type& blast;
        double away;
        double damage, push;
    };
    // Damage and push are full up to 40 pixels and then shrink by 40 / distance: at 44 about 3.64
    // and 7.27. At 46 there is nothing. The dummies reach 5 pixels to each side, so their near
    // edge is 39 away in the one case and 41 in the other.
    const Case cases[] = {
        {info<objExplosion>, 0, 4, 8},
        {info<objExplosion>, 30, 4, 8},
        {info<objExplosion>, 44, 4 * 40 / 44.0, 8 * 40 / 44.0},
        {info<objExplosion>, 46, 0, 0},
        {info<objExplosionLesser>, 10, 0, 0},
        {info<objExplosion_candle>, 10, 0, 0},
    };
    for (const Case& test : cases) {
        CAPTURE(test.blast.name);
        CAPTURE(test.away);
        Playground ground({"long_way"});
        auto& target = create<objDummy>(200 + test.away, 100);
        auto& tough = create<objOther>(200 - test.away, 100);
        // One that takes no damage is thrown all the same.
        tough.can_damage = false;
        create(test.blast, 200, 100);
        play();
        CHECK(target.take_damage == 0);  // not before its second frame
        play();
        CHECK(target.take_damage == doctest::Approx(test.damage));
        CHECK(target.hsp == doctest::Approx(test.push));
        CHECK(tough.take_damage == 0);
        // The tough one stands on the left and flies the other way, hence the absolute value.
        CHECK(std::abs(tough.hsp) == doctest::Approx(test.push));
        // The dummy does not clear its damage, so a blast that added a second hit would show in
        // this frame.
        play();
        CHECK(target.take_damage == doctest::Approx(test.damage));  // once
    }
}

TEST_CASE("transitions clear in their time") {
    Playground ground({"long_way"});
    create<objTransition_1>(0, 0);
    create<objTransition_2>(0, 0);
    create<objTransition_credits>(0, 0);
    // The three run side by side, and each count starts where the last one ended. The second
    // transition is gone within these 14 frames, which gives 0, and the credits one needs 320
    // more, 334 in all.
    CHECK(frames_until_gone(info<objTransition_1>) == 14);
    CHECK(frames_until_gone(info<objTransition_2>) == 0);
    CHECK(frames_until_gone(info<objTransition_credits>) == 320);
    Instance& cover = create(info<objtransblack3>, 0, 0);
    play(175);
    CHECK(cover.opacity == 1);
    // An alarm at 1 goes off in the next frame. Until then the cover stays opaque, however long it
    // has been there.
    cover.alarm[3] = 1;
    CHECK(frames_until_gone(info<objtransblack3>) <= 12);
}

TEST_CASE("never more than three bright flashes a second") {
    Playground ground({"long_way"});
    play(60);
    int bright = 0;
    for (int frame = 0; frame < 60; frame++) {
        if (frame % 4 == 0) create<objTransition_2>(0, 0);
        // Drawn before play(), while the flash is brand new. Fifteen are made in the sixty frames,
        // and three of them may be white.
        bool new_flash = frame % 4 == 0 && game::draw_frame().get(10, 10).argb == white.argb;
        bright += new_flash;
        // Taken away at once, so that a white pixel can come from nothing but the newest flash.
        for (Instance& flash : all(info<objTransition_2>)) flash.remove();
        play();
    }
    CHECK(bright == 3);
}

TEST_CASE("of blasts that come thick and fast only the first is white") {
    Playground ground({"long_way"});
    std::string seen;
    for (int blast = 0; blast < 3; blast++) {
        create<objExplosion>(200 + 10 * blast, 100);
        for (int frame = 0; frame < 13; frame++) {
            play();
            // One letter a frame, read at the centre of the newest blast: letters 0 to 12 belong
            // to the first blast, and the search from 13 on covers the other two.
            seen += game::draw_frame().get(200 + 10 * blast, 100).argb == white.argb ? 'w' : '.';
        }
    }
    CHECK(seen.find('w') != std::string::npos);
    CHECK(seen.find('w', 13) == std::string::npos);
}

TEST_CASE("actors come and go in two steps, as long as they are awake") {
    struct Case {
        const char* name;
        std::function<void(Instance&)> begin;
        std::string seen;  // in each frame: . hidden, - half there, # there, x gone
    };
    // A delay of n leaves n - 1 frames untouched: 3 gives two hidden frames, then seven half
    // there. Without a delay the first step is taken inside the call, so six half frames remain to
    // be seen. The 50 frames spent put away do not count, which is why that row equals the one for
    // "in, later".
    const Case cases[] = {
        {"in, at once", [](Instance& it) { fade_in(it); }, "------######"},
        {"in, later", [](Instance& it) { fade_in(it, 3); }, "..-------###"},
        {"out", [](Instance& it) { fade_out(it, 2); }, "#-------...."},
        {"away", [](Instance& it) { fade_away(it, 1); }, "-------xxxxx"},
        {"out after all", [](Instance& it) { fade_in(it), play(3), fade_out(it); }, "------......"},
        {"asleep for a while", [](Instance& it) { fade_in(it, 3), put_away(it), play(50), bring_back(it); },
         "..-------###"},
        {"gone before", [](Instance& it) { fade_in(it, 3), it.remove(); }, "xxxxxxxxxxxx"},
    };
    for (const Case& test : cases) {
        CAPTURE(test.name);
        Playground ground({"long_way"});
        // A Ref turns empty when its instance goes, which a plain reference cannot tell.
        Ref<objActor> actor = create<objActor>(100, 100);
        test.begin(*actor);
        std::string seen;
        for (int i = 0; i < 12; i++) {
            play();
            // The order of the questions matters: the Ref must be known to hold somebody before
            // visible and opacity are read, and a hidden actor counts as hidden whatever its
            // opacity.
            seen += !actor ? 'x' : !actor->visible ? '.' : actor->opacity < 1 ? '-' : '#';
        }
        CHECK(seen == test.seen);
    }
}

TEST_CASE("dust covers what it comes from, and goes") {
    Playground ground({"long_way"});
    auto& actor = create<objActor>(100, 100);
    dust_burst(actor);
    CHECK(count<objEffect>() == 30);
    for (objEffect& dust : all<objEffect>()) {
        CHECK(actor.box().contains(dust.place()));
        CHECK(dust.speed <= 0.25);
        // Each grain flies outwards, at most 30 degrees off the line from the actor to itself; the
        // extra 0.001 is for rounding.
        CHECK(std::abs(turn_between(direction_to(actor.place(), dust.place()), dust.direction)) <= 30.001);
    }
    CHECK(frames_until_gone(info<objEffect>) <= 61);
    // A body mirrored by a negative stretch gives no dust. The zero below also needs the first
    // burst to be gone, which the line above has waited for.
    actor.stretch.x = -1;
    dust_burst(actor);
    CHECK(count<objEffect>() == 0);
}

TEST_CASE("decorations end by themselves, at their time") {
    struct Case {
        const Type& type;
        int frames;
    };
    const Case cases[] = {
        {info<objAfterImage>, 10}, {info<objShake_demon>, 13},    {info<objShake_demon_1>, 7}, {info<objZzz>, 184},
        {info<objthought1>, 250},  {info<objHill_paleanim>, 532},  // 1000 px and half its own width
    };
    for (const Case& test : cases) {
        CAPTURE(test.type.name);
        Playground ground({"long_way"});
        // x 1000 is the right edge of the room. The figure for the hill depends on it, as it
        // counts the way across the whole width.
        create(test.type, 1000, 200);
        CHECK(frames_until_gone(test.type) == test.frames);
    }
}

TEST_CASE("an emitter is silent until it is told to begin") {
    Playground ground({"long_way"});
    create<goldrush>(100, 100);
    play(20);
    CHECK(count<objEffect>() == 0);
    // The loop goes through the base kind because goldrush is merely declared here and its fields
    // cannot be reached.
    for (DustEmitter& emitter : all<DustEmitter>()) emitter.emit_dust = true;
    play(9);
    CHECK(count<objEffect>() == 3);
}

TEST_CASE("debris keeps the body's momentum, stays in the room and is gone after a few seconds") {
    Playground ground({"long_way"});
    auto& body = create<objDummy>(3, 100);
    body.hsp = -5;
    break_apart<objEnemyPiece>(body, sprForty);
    double mean = 0;
    for (objEnemyPiece& piece : all<objEnemyPiece>()) mean += piece.hsp / 6;
    // In doctest epsilon is relative to the size of the numbers: this accepts a mean between -9
    // and -1.5, enough to show that the pieces as a whole go on to the left.
    CHECK(mean == doctest::Approx(-4).epsilon(0.5));
    // The body starts 3 pixels from the left edge and moves towards it, so the pieces are pressed
    // against the border at once. All six must last 249 frames, and the last has to go by frame
    // 327.
    for (int frame = 0; frame < 249; frame++) {
        play();
        for (objEnemyPiece& piece : all<objEnemyPiece>()) REQUIRE(piece.x > -11);
    }
    CHECK(count<objEnemyPiece>() == 6);
    CHECK(frames_until_gone(info<objEnemyPiece>) <= 78);
}
