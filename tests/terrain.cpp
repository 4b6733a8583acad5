// What bodies stand on, what carries and squeezes them, and what changes their ways.
#include "physics/terrain.h"

#include "physics/platforms.h"
#include "player/player.h"
#include "samples.h"

// Puts bodies, platforms, springs, zones and liquids into a small bare room and checks positions
// and speeds frame by frame. Most cases build a fresh Playground on floor_only for each row of a
// table, set the fields of an objRider by hand and let play advance the game; the wave has the
// pond to itself. Since y grows downwards, a negative vsp rises and the lowest point has the
// largest y. Many comparisons are exact, so a change in the order of movement within a frame can
// break them.
class objBouncingCloud;
class objCircularPlatformIce;
class objCrushingBrain;
class objFastZone;
class objIceBlock;
class objIceBlock_2;
class Ferry;
class objMovingPlatform;
class objPlatformReverse;
class objSlowmoZone;
class objSpringUp;
class objSpringUpPurpleHIGH;
class objSpringUpPurple_RIGHT;
class objSuperJumpZone;
class object744;

static const Land Bare = Land("bare land").letter<objSolidBlock>('#').letter<objSemiSolidBlock>('=');
ROOM(floor_only, Bare) {
    plan.map(R"(
######################
######################
)");
}

class objLiquid;
class objLiquidPoint;
class objQuickSand_1;
class objWater;
class objWaterInvis;
// The wave case leans on this place and stretch: its surface lies at 100 and has five points.
ROOM(pond, Bare) { plan.place<objLiquid>(100, 100).stretched(2, 4); }

class objRider : public objEntity {  // as large as the title character
public:
    objRider() { hp = 100; }
};
// The origin is at his feet, so his y equals the top of whatever he stands on. He is 10 wide and
// 24 tall.
OBJECT(objRider, objEntity).box(-5, -24, 5, 0);

// The top of the floor in floor_only, where a body that nothing holds comes to rest.
constexpr double floor_y = 192;

TEST_CASE("whoever stands on a moving platform stays exactly where he stands") {
    // rider_x is a spot above the platform, and push is the vertical speed that it gets once he
    // stands on it.
    const struct {
        const Type& platform;
        double x, y, rider_x;
        double push = 0;
    } rides[] = {{info<objMovingPlatform>, 100, 150, 120, -1},
                 {info<objBouncingCloud>, 100, 100, 120, 2},
                 {info<objCircularPlatformIce>, 100, 100, 132}};
    for (auto& ride : rides) {
        // Both orders of creation are tried: a rider who moves before his platform could lag a
        // frame behind it, where one who moves after it would not.
        for (bool rider_first : {false, true}) {
            CAPTURE(ride.platform.name);
            CAPTURE(rider_first);
            Playground ground({"floor_only"});
            create<objPlatformReverse>(100, 40);
            objRider* rider = rider_first ? &create<objRider>(ride.rider_x, 30) : nullptr;
            auto& platform = static_cast<objBlock&>(create(ride.platform, ride.x, ride.y));
            play(2);
            if (!rider) rider = &create<objRider>(ride.rider_x, 30);
            rider->y = platform.box().top;
            rider->vsp = 0;
            platform.vsp = ride.push;
            play(2);
            double along = rider->x - platform.x;
            // These start beyond the platform's path, so the first frame replaces both.
            double highest = 999, lowest = 0;
            int off = 0;
            for (int frame = 0; frame < 500; frame++) {
                play();
                // A frame counts as off if he is not exactly on top, has slipped sideways or is
                // not on the ground. There is no tolerance, so a fraction of a pixel is enough.
                off += rider->y != platform.box().top || rider->x - platform.x != along || !rider->on_ground();
                highest = std::min(highest, platform.y);
                lowest = std::max(lowest, platform.y);
            }
            CHECK(off == 0);
            // Proves that the platform has moved; on one that hangs still, the check above would
            // mean little.
            CHECK(lowest > highest);
        }
    }
}

TEST_CASE("whoever dies as he lands on a floating platform leaves it afloat") {
    Playground ground({"floor_only"});
    auto& cloud = static_cast<objBlock&>(create(info<objBouncingCloud>, 100, 100));
    auto& rider = create<objRider>(120, cloud.box().top);
    play(5);
    REQUIRE(rider.on_ground());
    // Landing speed and deadly damage, 1000 against 100 hp, meet in the same frame, so he is gone
    // just as the platform takes his weight.
    rider.vsp = 4;
    rider.take_damage = 1000;
    play();
    CHECK(!exists<objRider>());
    CHECK(exists<objBouncingCloud>());
}

TEST_CASE("whoever hangs from a moving platform goes where it goes") {
    for (const Type* type : {&info<Ferry>, &info<objCircularPlatformIce>}) {
        CAPTURE(type->name);
        Playground ground({"floor_only"});
        create<objPlatformReverse>(100, 20);
        auto& platform = static_cast<objBlock&>(create(*type, 100, 90));
        platform.vsp = -1;
        play(2);
        // His box reaches 5 to the right, so he just touches the platform's side, with his feet 15
        // below its top and his head 9 above it.
        auto& rider = create<objRider>(platform.box().left - 5, platform.box().top + 15);
        rider.can_grab = true;
        // He pushes towards the platform until he has hold of it. The limit of 20 frames keeps a
        // failed grab from looping for ever.
        for (int i = 0; i < 20 && rider.state != objEntity::ledge_grab; i++) {
            rider.move_x = 1;
            play();
        }
        REQUIRE(rider.state == objEntity::ledge_grab);
        play();
        // Measured one frame after the grab and then compared exactly, so any slip in 150 frames
        // is counted.
        Point hold = rider.place() - platform.place();
        int slips = 0;
        for (int i = 0; i < 150; i++) {
            play();
            slips += rider.place() - platform.place() != hold;
        }
        CHECK(slips == 0);
    }
}

TEST_CASE("a one-way platform stops only who comes down on it") {
    // What decides is whether the feet come from above the top at 96. The one who rises starts at
    // 130, passes through and is caught on his way down, while the one inside starts at 100,
    // already 4 below the top, and drops to the floor.
    const struct {
        const char* how;
        double x, y, hsp, vsp;
        bool fallthrough;
        bool held;  // on its top at 96
    } cases[] = {{"falls on it", 104, 80, 0, 2, false, true},
                 {"lets himself through", 104, 90, 0, 2, true, false},
                 {"rises through it", 104, 130, 0, -7, false, true},
                 {"is inside already", 104, 100, 0, 0, false, false},
                 {"flies in from the side", 60, 102, 6, 0, false, false}};
    for (auto& c : cases) {
        CAPTURE(c.how);
        Playground ground({"floor_only"});
        for (double x : {80, 96, 112}) create<objSemiSolidBlock>(x, 96);
        auto& body = create<objRider>(c.x, c.y);
        body.hsp = c.hsp;
        body.vsp = c.vsp;
        body.fallthrough = c.fallthrough;
        body.fall_damage = 0;
        // Without air friction the one who flies in from the side keeps his 6 a frame.
        body.air_frict = 0;
        play(100);
        CHECK(body.y == (c.held ? 96 : floor_y));
    }
}

TEST_CASE("a block that pins someone waits, or crushes him") {
    for (bool crushes : {false, true}) {
        CAPTURE(crushes);
        Playground ground({"floor_only"});
        auto& rider = create<objRider>(100, floor_y);
        auto& block = create<objSolidBlock>(0, 0);
        block.destroy();
        auto& press = create<objSolid>(92, 100);
        // Borrows the mask of objSolidBlock as its shape, so the two passes differ in can_crush
        // alone.
        press.mask = &*info<objSolidBlock>.sprite.value();
        press.can_crush = crushes;
        press.vsp = 2;
        auto& passenger = create<objRider>(100, 100);
        // A Ref turns empty when its instance is destroyed, whereas the plain reference could no
        // longer be asked.
        const Ref<objRider> still_there = rider;
        play(100);
        CHECK(!still_there == crushes);
        if (crushes) continue;
        CHECK(passenger.y == press.box().top);  // it takes nobody along when it goes back
        // His head is at 192 - 24 = 168. The block must wait above it, but less than 3 pixels
        // away.
        CHECK(press.box().bottom <= floor_y - 24);
        CHECK(press.box().bottom > floor_y - 27);
        // With him gone it has less than 27 pixels to fall at 2 a frame, about 14 frames, so 20
        // are enough to reach the floor and turn.
        rider.x = 200;
        play(20);
        CHECK(press.vsp == -2);  // has met the floor and gone back up
    }
}

TEST_CASE("a cloud crumbles after half a second of standing without a break") {
    Playground ground({"floor_only"});
    auto& cloud = static_cast<CrumblingPlatform&>(create(info<object744>, 100, 100));
    auto& rider = create<objRider>(116, 100);
    // Puts him back on top without any speed before the frames run, so that each call begins with
    // him standing.
    auto stand = [&](int frames) {
        rider.x = 116;
        rider.y = 100;
        rider.vsp = 0;
        play(frames);
    };
    // The cloud gives way at the 30th frame in a row. Twice 29 with one frame away between them
    // does not add up; the single frame after the second 29 does it.
    stand(29);
    CHECK_FALSE(cloud.falling);
    rider.x = 200;
    play();
    stand(29);
    CHECK_FALSE(cloud.falling);
    play();
    CHECK(cloud.falling);
    play(10);
    CHECK(rider.y == cloud.y);  // it takes him along
    CHECK(cloud.y > 100);
    play(60);
    CHECK(!exists<object744>());
    CHECK(rider.y == floor_y);
}

TEST_CASE("a floating platform sags under a landing, springs back and settles") {
    Playground ground({"floor_only"});
    auto& cloud = static_cast<objBlock&>(create(info<objBouncingCloud>, 100, 100));
    auto& rider = create<objRider>(120, 60);
    double lowest = 0;
    for (int i = 0; i < 120; i++) {
        play();
        lowest = std::max(lowest, cloud.y);
    }
    CHECK(lowest > 104);
    // With his weight gone the cloud has to find its own height again. Its speed must be exactly
    // 0, so a tiny endless swing would fail.
    rider.destroy();
    play(600);
    CHECK(std::abs(cloud.y - 100) <= 1);
    CHECK(cloud.vsp == 0);
}

TEST_CASE("springs throw once a wobble, and no faster than the body can") {
    const struct {
        const Type& spring;
        double hsp, vsp;
    } cases[] = {
        {info<objSpringUp>, 0, -7}, {info<objSpringUpPurple_RIGHT>, 9, 0}, {info<objSpringUpPurpleHIGH>, 0, -10}};
    for (auto& c : cases) {
        CAPTURE(c.spring.name);
        Playground ground({"floor_only"});
        create(c.spring, 100, 100);
        auto& body = create<objRider>(100, 106);
        auto& other = create<objRider>(100, 106);
        // Without gravity and friction the speed after one frame is the spring's own.
        body.grav = other.grav = body.air_frict = 0;
        // The small sideways speed shows that a spring replaces speed and does not add to it: the
        // upward ones leave 0, and the one to the right gives 9, not 10.
        body.hsp = 1;
        play();
        CHECK(body.hsp == doctest::Approx(c.hsp));
        CHECK(body.vsp == doctest::Approx(c.vsp));
        CHECK(other.vsp == 0);
        CHECK(other.hsp == 0);
        play(12);
        // The second body is thrown once the wobble is over. His air friction is still on, so he
        // may already have dropped below the 7 of the weakest throw.
        CHECK(std::hypot(other.hsp, other.vsp) > 6);
    }
}

TEST_CASE("zones and ice change how characters run, stop and jump") {
    // Stopping takes 8 frames from 6, from 3 and from 1.5 alike, so the zones change braking along
    // with top speed. Of the two kinds of ice only objIceBlock lengthens the slide; objIceBlock_2
    // gives the values of plain ground.
    const struct {
        const Type* where;
        double run, slide, jump;  // top speed, frames until he stands, speed of a jump
    } cases[] = {{nullptr, 3, 8, 5},
                 {&info<objFastZone>, 6, 8, 5},
                 {&info<objSlowmoZone>, 1.5, 8, 5},
                 {&info<objSuperJumpZone>, 3, 8, 10},
                 {&info<objIceBlock>, 3, 38, 5},
                 {&info<objIceBlock_2>, 3, 8, 5}};
    for (auto& c : cases) {
        CAPTURE((c.where ? c.where->name : "plain ground"));
        Playground ground({"floor_only"});
        // Solid kinds are laid as a row of 22 blocks on the floor, while zones are stretched over
        // the room.
        if (c.where && c.where->is(info<objSolid>)) {
            for (int x = 0; x < 352; x += 16) create(*c.where, x, floor_y - 16);
        } else if (c.where) {
            create(*c.where, 0, 0).stretch = {22, 14};
        }
        // The condition counts as 0 or 1, so he starts at 176 on blocks and at 192 on the floor.
        auto& body = create<objRider>(20, floor_y - 16 * (c.where && c.where->is(info<objSolid>)));
        body.move_x = 1;
        play(40);
        CHECK(body.hsp == doctest::Approx(c.run));
        body.move_x = 0;
        int frames = 0;
        while (body.hsp != 0 && frames < 100) {
            play();
            frames++;
        }
        CHECK(frames == c.slide);
        body.move_jump = true;
        play();
        CHECK(body.vsp == doctest::Approx(-c.jump));
    }
}

TEST_CASE("a crusher warns, falls, bounces ever lower and goes home") {
    Playground ground({"floor_only"});
    auto& brain = static_cast<objBlock&>(create(info<objCrushingBrain>, 100, floor_y - 24 - 128));
    auto& beside = create<objPlayer>(99, floor_y);  // just short of where it looks
    play(5);
    CHECK(brain.vsp == 0);
    // A single frame in its sight is enough: he is away again at once, and it still falls.
    beside.x = 116;
    play();
    beside.x = 200;
    int frames = 0;
    while (brain.y == brain.start.y && frames < 200) {
        play();
        frames++;
    }
    CHECK(frames == 28);  // of warning, and the first pixel
    // frames runs on from the loop above, so the 120 frames until it first bounces up at 3 or more
    // include the warning.
    while (brain.vsp > -3 && frames < 500) {
        play();
        frames++;
    }
    CHECK(frames == 25 + 94 + 1);
    play(200);
    CHECK(brain.y == brain.start.y);
    CHECK(brain.vsp == 0);
}

TEST_CASE("a wave spreads from point to point, and a still surface stays still") {
    Playground ground({"pond"});
    std::vector<Instance*> points;
    for (Instance& point : all(info<objLiquidPoint>)) points.push_back(&point);
    REQUIRE(points.size() == 5);
    play(10);
    for (Instance* point : points) CHECK(point->y == 100);

    points[2]->y = 116;
    play();
    // The points act in order within a frame, each seeing what those before it have done. So the
    // push reaches the last point at once, as 0.00247, while the first still reads 0.
    constexpr double depths[] = {0, 0.1975, 15.60497, 0.19506, 0.00247};
    for (int i = 0; i < 5; i++) CHECK(points[i]->y - 100 == doctest::Approx(depths[i]).epsilon(0.0001));
    play(1200);
    for (Instance* point : points) CHECK(std::abs(point->y - 100) < 0.5);
}

TEST_CASE("liquids hold whoever sinks or swims to their own speeds") {
    const struct {
        const Type& liquid;
        double sinks, rises;
    } cases[] = {{info<objLiquid>, 2, -3},
                 {info<objWater>, 3, -3},
                 {info<objWaterInvis>, 0.6, -4},
                 {info<objQuickSand_1>, 0.5, -3}};
    for (auto& c : cases) {
        CAPTURE(c.liquid.name);
        Playground ground({"floor_only"});
        create(c.liquid, 0, 0).stretch = {22, 12};
        auto& body = create<objRider>(100, 60);
        body.grav = body.air_frict = 0;
        // Faster than any of the limits, here and upwards below, so what is left after one frame
        // is the liquid's own limit.
        body.vsp = 9;
        play();
        CHECK(body.vsp == doctest::Approx(c.sinks));
        body.vsp = -9;
        play();
        CHECK(body.vsp == doctest::Approx(c.rises));
    }
}
