// How he moves, hits and is hurt. What players feel is exact.
#include "player/player1.h"

#include <cstdlib>
#include <filesystem>

#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/platforms.h"
#include "physics/terrain.h"
#include "player/pickups.h"
#include "player/weapons.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "samples.h"

class Ferry;
class objNecro;
class objQuickSand_1;
class objfaceshooter;

static const Land Bare = Land("bare ground")
                             .letter<objSolidBlock>('#')
                             .letter<objSemiSolidBlock>('=')
                             .letter<objDirtSlopeRight>('/')
                             .letter<objDirtSlopeLeft>('\\')
                             .letter<objLadder>('L', 8, 0);
ROOM(course, Bare) {}
ROOM(course_next, Bare) { plan.place<objPlayer1>(40, 100); }

// He stands in a room that the test has drawn, and its keys move him.
class Course {
public:
    Course(const char* map, double x, double y) : ground({lay(map)}), him(create<objPlayer1>(x, y)) { hold({}, 2); }

    void hold(const std::vector<int>& keys, int frames = 1) {
        for (int key : {int(key_left), int(key_right), int(key_up), int(key_down), int('Z'), int('X')})
            input::key(key, std::ranges::count(keys, key) > 0);
        for (int i = 0; i < frames; i++) {
            drive_clock(clock += 1000.0 / 60);
            play();
        }
    }

private:
    static std::string_view lay(const char* map) {
        set_save_folder((std::filesystem::temp_directory_path() / "vuntari-test-player").string());
        delete_file("temp");
        RoomPlan& plan = *find_room("course");
        plan = RoomPlan(plan.name, Bare);
        plan.map(map);
        return plan.name;
    }
    double clock = 0;
    Playground ground;

public:
    objPlayer1& him;
};

constexpr const char* plain = R"(
############################################
############################################
)";

TEST_CASE("jumps are as high, as long and as far as they always were") {
    const struct {
        const char* name;
        std::vector<int> start, way;
        int held;  // frames
        double height;
        int frames;
        double far;
    } jumps[] = {
        {"held", {}, {}, 40, 34.2, 37, 0},
        {"tapped", {}, {}, 1, 16.14, 25, 0},
        {"running", {}, {key_right}, 40, 34.2, 37, 74},
        {"dashing", {key_right}, {key_right}, 40, 34.2, 37, 92.5},
    };
    for (auto& jump : jumps) {
        CAPTURE(jump.name);
        Course course(plain, 40, 192);
        objPlayer1& him = course.him;
        for (int again = 0; again < 3; again++) {  // what one jump leaves behind must not change the next
            him.x = 40;
            course.hold({}, 30);
            course.hold(jump.start);
            course.hold({});
            course.hold(jump.way, 40);

            std::vector<int> up = jump.way;
            up.push_back('Z');
            course.hold(up);  // acts on the next frame
            double from = him.x, top = him.y;
            int frames = 0;
            do {
                course.hold(++frames < jump.held ? up : jump.way);
                top = std::min(top, him.y);
            } while (him.y < 192);
            CHECK(frames == jump.frames);
            CHECK(std::abs(192 - top - jump.height) < 1);  // he stands on whole pixels
            CHECK(std::abs(him.x - from - jump.far) <= 0.5);
        }
    }
}

TEST_CASE("a tap shorter than a frame is a small jump") {
    Course course(plain, 40, 192);
    input::key('Z', true);
    input::key('Z', false);
    double top = 192;
    for (int i = 0; i < 40; i++) {
        play();
        top = std::min(top, course.him.y);
    }
    CHECK(192 - top < 18);
}

TEST_CASE("running: 2 pixels a frame after 20 frames, 2.5 in a dash after 25") {
    Course course(plain, 40, 192);
    objPlayer1& him = course.him;
    auto frames_to = [&](double speed) {
        course.hold({key_right});
        int frames = 0;
        while (him.hsp < speed && frames < 100) {
            course.hold({key_right});
            frames++;
        }
        return frames;
    };
    CHECK(frames_to(2) == 20);
    course.hold({}, 40);

    course.hold({key_right});
    course.hold({}, 10);
    him.hsp = 0;
    CHECK(frames_to(2.5) == 25 - 1);  // its first frame counts twice
    course.hold({});
    CHECK(him.move_speed == 2);

    course.hold({key_right});
    course.hold({}, 15);  // too slow
    course.hold({key_right});
    CHECK(him.move_speed == 2);
}

TEST_CASE("boards hold from above, to the last pixel, and let go when he ducks") {
    Course course(R"(
          ====


######################
######################
)",
                  180, 140);
    objPlayer1& him = course.him;
    course.hold({}, 40);
    CHECK(him.y == 144);
    for (auto [x, height] : {std::pair{156, 144}, {155, 192}, {228, 144}, {229, 192}}) {
        CAPTURE(x);
        him.x = x;
        him.y = 144;
        him.vsp = 0;
        course.hold({}, 40);
        CHECK(him.y == height);
    }
    him.x = 180;
    him.y = 168;
    him.vsp = 0;
    him.jumps = 0;
    course.hold({}, 30);
    course.hold({'Z'}, 60);
    CHECK(him.y == 192);  // 34 pixels are not enough for 48
    course.hold({});
    him.vsp = -5;
    course.hold({}, 60);
    CHECK(him.y == 144);  // through it from below
    course.hold({key_down}, 3);
    course.hold({}, 40);
    CHECK(him.y == 192);
}

TEST_CASE("he runs over a hill without leaving the ground") {
    Course course(R"(
         /##\
        /####\
######################
######################
)",
                  100, 192);
    objPlayer1& him = course.him;
    int frames_in_air = 0;
    double top = 192;
    for (int i = 0; i < 150; i++) {
        course.hold({key_right});
        frames_in_air += !him.on_ground();
        top = std::min(top, him.y);
    }
    CHECK(top == 160);
    CHECK(him.y == 192);
    CHECK(him.x > 240);
    CHECK(frames_in_air == 0);
}

constexpr const char* tower = R"(
          ####
          ####
          ####
          ####
          ####
          ####
          ####
######################
######################
)";

TEST_CASE("off a wall: up along it, or away from it; and he lets go of it after a while") {
    Course course(tower, 155, 120);
    objPlayer1& him = course.him;
    course.hold({key_right}, 20);
    REQUIRE(him.state == objEntity::wall_slide);
    CHECK(him.vsp == 1);
    course.hold({key_right, 'Z'}, 2);
    CHECK(him.vsp == -3.6);
    CHECK(him.hsp == doctest::Approx(-1.62));

    him.x = 155;
    him.y = 120;
    him.hsp = him.vsp = 0;
    course.hold({key_right}, 20);
    course.hold({'Z'}, 2);
    CHECK(him.hsp == -2);

    him.x = 155;
    him.y = 120;
    him.hsp = him.vsp = 0;
    course.hold({key_right}, 20);
    REQUIRE(him.state == objEntity::wall_slide);
    course.hold({key_left}, 13);
    CHECK(him.state == objEntity::wall_slide);
    course.hold({key_left});
    CHECK(him.state == objEntity::normal);
}

TEST_CASE("a jump pressed as his slide reaches the floor is not lost") {
    for (int frame = 0; frame < 6; frame++) {
        CAPTURE(frame);
        Course course(tower, 155, 180);
        course.hold({key_right}, 3);
        while (course.him.y < 190) course.hold({key_right});
        course.hold({key_right}, frame);
        course.hold({key_right, 'Z'}, 3);
        CHECK(course.him.vsp < -3);
    }
}

TEST_CASE("an edge is caught by the topmost tile, whatever was built first") {
    Course course(plain, 100, 192);
    objPlayer1& him = course.him;
    for (double y : {176, 144, 160}) create<objSolidBlock>(160, y);
    him.x = 140;
    course.hold({key_right}, 5);
    course.hold({key_right, 'Z'}, 60);
    CHECK(him.state == objEntity::ledge_grab);
    CHECK(him.place() == Point{153, 166});
    course.hold({key_left}, 10);
    course.hold({key_right}, 5);
    CHECK(him.state == objEntity::ledge_grab);
    course.hold({key_right, 'Z'}, 25);
    CHECK(him.y == 144);
    CHECK(him.state == objEntity::normal);
}

TEST_CASE("one press lifts him from an edge, out of quicksand too") {
    for (bool sinks : {false, true}) {
        CAPTURE(sinks);
        Course course(plain, 100, 192);
        objPlayer1& him = course.him;
        for (double x = 160; x < 352; x += 16) create<objSolidBlock>(x, 144);
        if (sinks) create(info<objQuickSand_1>, 0, 144).stretch = {10, 3};
        him.x = 153;
        him.y = 160;
        course.hold({key_right}, 50);
        REQUIRE(him.state == objEntity::ledge_grab);
        course.hold({key_right, 'Z'}, 50);
        CHECK(him.y == 144);
    }
}

TEST_CASE("he climbs onto a wheel in each part of its round") {
    for (int phase = 0; phase < 240; phase += 15) {
        CAPTURE(phase);
        Course course(plain, 40, 192);
        objPlayer1& him = course.him;
        auto& wheel = create<objCircularPlatformIce>(180, 100);
        course.hold({}, 60 + phase);
        him.x = wheel.box().left - 12;
        him.y = wheel.box().top;
        for (int frame = 0; frame < 30 && him.state != objEntity::ledge_grab; frame++) course.hold({key_right});
        if (him.state != objEntity::ledge_grab) continue;  // it sinks as fast as he falls
        course.hold({}, 5);
        course.hold({key_right, 'Z'}, 14);
        for (int frame = 0; frame < 40 && !him.on_ground(); frame++) course.hold({key_right});
        CHECK(him.y < wheel.y);
    }
}

TEST_CASE("he holds on only where he has room, and can be seen") {
    const struct {
        const char* what;
        double edge_y, floor_y;
        bool holds;
        double dips = 0;
    } cases[] = {{"over a pit", 160, 300, true},
                 {"his feet would be in the ground", 160, 181, false},
                 {"below the picture", 208, 300, false},
                 {"from a floe that comes up again", 200, 300, true, 8}};
    for (auto& c : cases) {
        CAPTURE(c.what);
        Course course("", 140, c.edge_y + c.dips - 30);
        create<objSolidBlock>(160, c.edge_y).y += c.dips;
        create<objSolidBlock>(144, c.floor_y);
        bool held = false;
        for (int frame = 0; frame < 60 && exists<objPlayer1>(); frame++) {
            course.hold({key_right});
            held |= exists<objPlayer1>() && course.him.state == objEntity::ledge_grab;
        }
        CHECK(held == c.holds);
    }
}

TEST_CASE("whatever comes to where he stands, he is put out of it") {
    Course course(plain, 100, 192);
    objPlayer1& him = course.him;
    for (Point wall : {Point{90, 184}, {104, 170}, {92, 158}}) {
        CAPTURE(wall);
        him.x = 100;
        him.y = 192;
        objSolidBlock& grown = create<objSolidBlock>(wall.x, wall.y);
        REQUIRE(him.meets<objSolid>());
        course.hold({}, 2);
        CHECK(!him.meets<objSolid>());
        CHECK(distance(him.place(), {100, 192}) < 24);
        grown.remove();
    }
}

TEST_CASE("whoever has climbed a ladder stands on its top, walks off, and climbs down again") {
    constexpr const char* floors = R"(





    ######L######
    ######L######
    ######L######
          L
          L
          L
######################
######################
)";
    constexpr double upper = 6 * tile_size, lower = 12 * tile_size;
    for (int aside : {key_left, key_right}) {
        CAPTURE(aside);
        Course course(floors, 168, lower);
        course.hold({key_up}, 120);
        course.hold({}, 30);
        CHECK(course.him.y == upper);
        course.hold({aside}, 30);
        course.hold({}, 30);
        CHECK(course.him.y == upper);
        CHECK(std::abs(course.him.x - 168) > tile_size);
    }
    for (int beside : {-9, 0, 9}) {
        CAPTURE(beside);
        Course course(floors, 168 + beside, upper);
        course.hold({}, 30);
        CHECK(course.him.y == upper);
        course.hold({key_down}, 40);
        CHECK(course.him.state == objEntity::ladder);
        course.hold({key_down}, 100);
        CHECK(course.him.y == lower);
    }
}

TEST_CASE("a board at his head does not take away the one under his feet") {
    Course course(R"(





        ======

        ======



######################
######################
)",
                  168, 128);
    create<objSemiSolidBlock>(160, 104);  // across his chest
    course.hold({}, 60);
    CHECK(course.him.y == 128);
}

TEST_CASE("at the side of the room he turns round as quickly as at a wall") {
    Course course(plain, 60, 192);
    course.hold({key_left}, 60);
    const double side = course.him.x;
    course.hold({key_right}, 12);
    CHECK(course.him.x > side);
}

TEST_CASE("whoever hangs from a ferry that lands is never shut in") {
    for (Point way : {Point{-1, 0}, {0, 1}, {-1, 1}}) {
        CAPTURE(way);
        Course course(plain, 100, 192);
        objPlayer1& him = course.him;
        for (double y : {176, 160, 144, 128, 112, 96, 80}) create<objSolidBlock>(32, y);
        auto& ferry = static_cast<objBlock&>(create(info<Ferry>, 160, 100));
        ferry.hsp = way.x;
        ferry.vsp = way.y;
        him.x = 148;
        him.y = 112;
        int inside = 0;
        for (int frame = 0; frame < 300; frame++) {
            course.hold({key_right});
            inside += him.meets<objSolid>() != nullptr;
        }
        CHECK(inside == 0);
        const Point landed = him.place();
        course.hold({key_right, 'Z'}, 60);
        CHECK(distance(him.place(), landed) > tile_size);
    }
}

TEST_CASE("a hit costs health once, and then none for a second and a half") {
    Course course(plain, 100, 192);
    objPlayer1& him = course.him;
    him.take_damage = 1;
    him.take_damage += 2;
    course.hold({});
    CHECK(him.hp == 9);
    for (int i = 1; i < 90; i++) {
        him.take_damage = 1;
        course.hold({});
    }
    CHECK(him.hp == 9);
    him.take_damage = 1;
    course.hold({});
    CHECK(him.hp == 8);
}

class objTestTarget : public objEntity {
public:
    objTestTarget() { hp = 20; }
};
OBJECT(objTestTarget, objEntity).box(-8, -16, 8, 0);

TEST_CASE("the axe hits once a swing, and he does not turn meanwhile") {
    Course course(plain, 100, 192);
    auto& target = create<objTestTarget>(120, 192);
    auto swing = [&] {
        target.x = 120;
        target.hsp = 0;
        course.hold({'X'});
        int frames = 0, blow = 0;
        for (; first<objAxe>()->attacking; frames++) {
            double before = target.hp;
            course.hold({'X', key_left});  // held on: no second swing
            course.him.x = 100;
            if (target.hp < before) blow = frames;
            CHECK((!first<objAxe>()->active || course.him.facing == 1));
        }
        CHECK(frames == 33);
        course.hold({}, 60);
        course.him.x = 100;
        course.him.facing = 1;
        return blow;
    };
    CHECK(swing() > 15);
    CHECK(target.hp == 18);
    CHECK(target.is_attacked);
    swing();
    CHECK(target.hp == 16);
}

TEST_CASE("the axe rings off what has no health; all others look hurt, however much they have") {
    const std::pair<const Type&, bool> cases[] = {
        {info<objTestTarget>, false}, {info<objNecro>, false}, {info<objfaceshooter>, true}};
    for (auto& [target, rings] : cases) {
        CAPTURE(target.name);
        Course course(plain, 100, 192);
        create(target, 124, 184);
        int sparks = 0, flashes = 0;
        for (int frame = 0; frame < 30; frame++) {
            course.hold({'X'});
            for (const objEffect& effect : all<objEffect>()) {
                sparks += effect.sprite == &sprSparkle_gold;
                flashes += effect.sprite == &sprHitEffect;
            }
        }
        CHECK((sparks > 0) == rings);
        CHECK((flashes > 0) != rings);
    }
}

TEST_CASE("beside a wall he strikes away from it, wherever he is steered") {
    for (int steered : {0, int(key_left), int(key_right)}) {
        CAPTURE(steered);
        Course course(tower, 155, 80);
        course.hold({key_right}, 10);
        REQUIRE(course.him.state == objEntity::wall_slide);
        course.hold({steered});
        course.hold({steered, 'X'}, 3);
        REQUIRE(first<objAxe>()->attacking);
        CHECK(course.him.facing == -1);
    }
}

TEST_CASE("a scene may take him in mid-swing, with the next blow already asked for") {
    Course course(plain, 100, 192);
    course.hold({'X'});
    objAxe& axe = *first<objAxe>();
    REQUIRE(axe.attacking);
    while (axe.attack < 11) play();  // it is about to be heard
    axe.press = true;
    put_away(course.him);
    for (int frame = 0; frame < 60; frame++, play()) CHECK_FALSE(playing(snd_outcast_throw));
    CHECK(axe.attacking);
    bring_back(course.him);
    play(60);
    CHECK_FALSE(axe.attacking);
    CHECK(course.him.can_move);
}

TEST_CASE("his health goes along into the next room, once") {
    Course course(plain, 100, 192);
    course.him.hp = 5;
    go_to("course_next");
    play();
    CHECK(first<objPlayer1>()->hp == 5);
    CHECK(!file_exists("temp"));
}

class objSushi;
class objSushi_gold;
class objExtraHeart_1;
class objGreenBox;
class objPowerup2;

TEST_CASE("what he finds heals him, up to his limit, once it has lain there for half a second") {
    const struct {
        const Type& item;
        double before, after;
    } finds[] = {
        {info<objSoul>, 5, 6}, {info<objSushi>, 11, 12}, {info<objSushi_gold>, 3, 12}, {info<objExtraHeart_1>, 12, 14}};
    for (auto& find : finds) {
        CAPTURE(find.item.name);
        Course course(plain, 100, 192);
        course.him.hp = find.before;
        create(find.item, 100, 180);
        course.hold({}, 31);
        CHECK(course.him.hp == find.before);
        course.hold({}, 2);
        CHECK(course.him.hp == find.after);
        CHECK(!first(find.item));
    }
}

TEST_CASE("two blows open the green box") {
    Course course(plain, 100, 192);
    create<objGreenBox>(118, 180);
    for (int blow = 0; blow < 2; blow++) {
        CHECK(exists<objGreenBox>());
        if (Instance* box = first(info<objGreenBox>)) course.him.x = box->x - 18;
        course.hold({'X'});
        course.hold({}, 60);
    }
    CHECK(!exists<objGreenBox>());
    CHECK(exists<objPowerup2>());
}

// ---- The feel of it all: one run through everything, as it was when it felt right. Two letters a frame say how far he
// went across and down ('m' is not at all). After a change that is meant, print the new ones with
//     PRINT_TRACE=1 build/tests -tc='the feel*'
constexpr std::string_view trace =
    "mmmmmmmmmmmmmmmmnmmmnmmmnmnmnmnmnmomnmomnmomomomomomomomomomomomomomomoiokokokolokolololomolomomonomononononon"
    "ooooopoknloknlnlnlnlnlnlnlnlmmnlnlnlnlnlnlnlmmnlnlnlnlnlmmnlnlnlnmnmnmnmnmomnmnmomomomomomomomomnmomomnmomnmnm"
    "nmnmmmnmmmnmmmmmmmmmmmmimjmjmjmjmjmkmkmkmkmkmlmlmlmlmlmmmmmmmmmmmnmnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnmn"
    "mnmnmnmomomomomompmpmpmpmpmommmmmmmmmmmmmmmmmmmmmmmmmmmmnmmmnmmmnmnnnnnnnnnnnnoonnoonnooooooooooooooooooooomom"
    "omomomomomomomomommmmmmmmmmmmmmmmimjmjmjmjmjmkmkmkmkmkmlmlmlmlmlmmmmmmmmmmmmmmmnmmmnmnmmmnkqmmmmmmmmmmmmmmmmmm"
    "mmmmmmmmmmmmmmmmmmmmmmmjmjmkmjnknkmkmlmkmlmlmlmmmlnmmmnmnonmnmnmnmomnmomomnmomomomomomomomomomomomomomomomomom"
    "omomomomomomomomomomomonononononooooooooooopopopopopoqoqoqoqooomomomomomomomomomomomomomomomomomomomomomomomom"
    "omomomomomomomomomomomomomomomomnmmmmmmmmmmjmimjmjmjmkmjmkmkmkmlmkmlmlmlmmmlmmmmmmmnmmmmmmmnmnmmmnkiljkililjlj"
    "ljljljmkmkmkmkmkmlnlmlnlnlnmnmomnmomnnmnmnmnmnmnlikjlilikjljmjljljmkmklkmknkmlmlnlnlnlnmnmnmomommnmnmmmnmnmnkj"
    "kililjkiljmjljlkmjmklknkmlmknlmlnlnmnlnmomnmonomonononooonopomomomomomomomomomomomomomomomnmomomnmomnmnmnmnmmm"
    "nmmmnmmmmmmmmmmmmmmmmmmmlmmmmmmmlmmmmmlmmmlmmmlmlmlmlmlmlmlmmmlmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmnmmmmmmmnmnmmmnm"
    "nmnmnmnmomnmnmomomomnmompmomomompmompmoipjojpjojpjokpkokpkokplolplolplompmompmompnonpnonpnoopooopoooppopppoppp"
    "oqpqoqpqoqprorprorprospsospsosptotptotptoupuoupuospmompmompmompmompmompmnmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmmm";

TEST_CASE("the feel of running, jumping, climbing and dashing has not changed") {
    Course course(R"(
                           #########
                           #########
                        #  #########
                        #  #########
                        #  #########
         ====           #  #########
               ###      #  #########
        /##\   ###         #########
       /####\  ###         #########
############################################
############################################
############################################
)",
                  24, 176);
    // Left, right, down and Z, and for how many frames.
    std::istringstream script(
        "-4 r30 rz1 r67 -18 "                    // a hop, and up the hill
        "z20 -20 d10 -20 r45 "                   // onto a board, and through it
        "rz24 r26 rz20 r100 "                    // up an edge, and down behind it
        "rz22 r6 rz24 r6 rz24 r6 rz24 r22 -20 "  // up the shaft
        "l4 -3 l10 -15 r3 -3 r26 rz90");         // two dashes, and off the roof
    const std::map<char, int> key_of{{'l', key_left}, {'r', key_right}, {'d', key_down}, {'z', 'Z'}};
    std::string now;
    Point last = course.him.place();
    for (std::string part; script >> part;) {
        std::size_t number = part.find_first_of("0123456789");
        std::vector<int> keys;
        for (char key : part.substr(0, number))
            if (key != '-') keys.push_back(key_of.at(key));
        for (int frames = std::stoi(part.substr(number)); frames > 0; frames--) {
            course.hold(keys);
            Point moved = course.him.place() - last;
            last = course.him.place();
            now += {static_cast<char>('m' + whole(moved.x)), static_cast<char>('m' + whole(moved.y))};
        }
    }
    if (std::getenv("PRINT_TRACE")) {
        for (std::size_t i = 0; i < now.size(); i += 110) std::cerr << "    \"" << now.substr(i, 110) << "\"\n";
        return;
    }
    auto differs = std::mismatch(now.begin(), now.end(), trace.begin(), trace.end()).first;
    CHECK_MESSAGE((now == trace), "he moves differently from frame ", (differs - now.begin()) / 2, " on");
}
