// Whether the levels keep what the story and the player rely on.
#include <fnmatch.h>

#include <set>

#include "enemies/enemy.h"
#include "framework/hud.h"
#include "levels/decor.h"
#include "physics/platforms.h"
#include "physics/terrain.h"
#include "player/doors.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

class objMovingPlatform;
class objParaserver;
class objPlatformReverse;
class objSkyChest;
class objTearingEye;
class Runner;
class WingedObserver;
class objdrowningtimer;
class obj_pausearrow;
class obj_pausewindow_2;

static std::vector<const RoomPlan*> built_levels() {
    std::vector<const RoomPlan*> levels;
    for (std::string_view name : room_order())
        if (about_room(name).residents > 0) levels.push_back(find_room(name));
    return levels;
}

// A level as the game begins it, but wherever the player is, all of it is awake.
class Level : public Visit {
public:
    explicit Level(const RoomPlan& level) : Visit(level.name) {
        for (const Type* type : all_types())
            if (type->name.find("Activation") != std::string::npos || type->name == "SkyWorldGlobal")
                destroy_all(*type);
        wake_inside({0, 0, room.width, room.height});
    }
};

// One too many or too few, and a story can never end.
TEST_CASE("whoever lives in a level stays alive until he is struck, and their number is the one that the story knows") {
    std::map<std::string_view, int> in_world;
    for (const RoomPlan* level : built_levels()) {
        CAPTURE(level->name);
        Level visit(*level);
        for (int frame = 0; frame < 61 * 60; frame++) {
            if (objPlayer1* player = first<objPlayer1>()) player->invincible = 10;
            destroy_all<objdrowningtimer>();
            wake<objParaserver>();                                 // he goes to sleep when he lands
            wake<objTearingEye>();                                 // and this one sleeps until somebody comes
            if (frame == 60 * 60) CHECK(kill_counter_get() == 0);  // some count however they die
            if (frame >= 60 * 60)
                for (objEnemy& it : all<objEnemy>()) {
                    it.is_attacked = true;
                    it.take_damage = it.hp;
                    if (it.is<objSkyChest>()) it.sawn();  // blows do nothing to him
                }
            play();
        }
        const int in_the_deck_chair = level->name == room96_FIXED;  // only the room counts him
        CHECK_MESSAGE(kill_counter_get() == about_room(level->name).residents - in_the_deck_chair,
                      "as many as the level's `residents`; the totals of state/kills.h hold them, too");
        in_world[level->land->name] += static_cast<int>(kill_counter_get());
    }
    CHECK(in_world["Zadave Vazu"] == 69);
}

// Their lift is blind: one who bobs into a ceiling rises through it, and may end where nobody can follow.
TEST_CASE("winged observers have room to bob, and stay in their court") {
    for (const RoomPlan* level : built_levels()) {
        CAPTURE(level->name);
        Level visit(*level);
        double highest = 0;
        for (int frame = 0; frame < 60 * 60 && first(info<WingedObserver>); frame++) {
            play();
            for (const Instance& it : all(info<WingedObserver>)) highest = std::max(highest, it.start.y - it.y);
        }
        CHECK(highest < 5 * tile_size);
    }
}

// Whoever is carried into a wall is crushed, and in two worlds the restart then goes wrong as well.
TEST_CASE("nobody who rides a circling platform is pressed against a wall") {
    for (const RoomPlan* level : built_levels()) {
        CAPTURE(level->name);
        Level visit(*level);
        for (CirclingPlatform& it : all<CirclingPlatform>())
            for (int end : {-1, 1}) {
                const double column = it.start.x / tile_size;
                CAPTURE(column);
                objPlayer1& rider = *first<objPlayer1>();
                auto stand = [&](double aside) {
                    rider.x = it.x + aside;
                    rider.y += it.box().top - rider.box().bottom;
                    rider.hsp = rider.vsp = 0;
                    rider.invincible = 10;
                };
                do {
                    stand(0);
                    play();
                } while (it.y < it.start.y + it.len - 2);  // a ride begins at the foot
                stand(end * (it.box().width() / 2 + 2));
                for (int frame = 0; frame < 250 && distance(rider.place(), it.place()) < 40; frame++) {
                    rider.invincible = 10;
                    play();
                    REQUIRE(exists<objPlayer1>());
                }
            }
    }
}

// It comes down to his head, and would wait there for ever.
TEST_CASE("whoever stands below a lift can jump through it or step aside") {
    for (std::string_view name : room_order()) {
        const RoomPlan& level = *find_room(name);
        if (std::ranges::none_of(level.everything(),
                                 [](const Placement& it) { return it.type == &info<objPlatformReverse>; }))
            continue;
        CAPTURE(name);
        Level visit(level);
        visit.until([] { return exists<objPlayer1>(); });
        destroy_all<objEnemy>();
        for (Instance& it : all(info<objMovingPlatform>)) {
            objBlock& lift = static_cast<objBlock&>(it);
            const double middle = lift.box().middle().x, floor = ground_at(level.tiles, middle, lift.y / tile_size);
            if (floor >= room.height) continue;  // over a pit
            CAPTURE(middle);
            auto travels = [&](int frames) {
                double highest = lift.y, lowest = lift.y;
                for (int frame = 0; frame < frames; frame++) {
                    first<objPlayer1>()->invincible = 10;
                    visit.go_on();
                    REQUIRE(exists<objPlayer1>());
                    highest = std::min(highest, lift.y);
                    lowest = std::max(lowest, lift.y);
                }
                return lowest - highest;
            };
            while (lift.vsp > 0 || lift.y > floor - 40) travels(1);
            objPlayer1& he = *first<objPlayer1>();
            he.x = middle;
            he.y = floor;
            travels(300);
            double highest_jump = floor;
            input::key('Z', true);
            for (int frame = 0; frame < 30; frame++) {
                travels(1);
                highest_jump = std::min(highest_jump, he.y);
            }
            input::key('Z', false);
            CHECK(highest_jump < floor - tile_size);
            travels(60);
            he.x = middle;
            he.y = floor;
            auto is_below = [&] { return he.box().right > lift.box().left && he.box().left < lift.box().right; };
            for (int way : {key_right, key_left}) {
                input::key(way, true);
                for (int frame = 0; frame < 60 && is_below(); frame++) travels(1);
                input::key(way, false);
            }
            CHECK(travels(300) > tile_size);
        }
    }
}

TEST_CASE("every level holds what makes it one, and a way on") {
    for (const RoomPlan* level : built_levels()) {
        CAPTURE(level->name);
        std::vector<Placement> all = level->everything();
        for (const char* part :
             {"objGameSaved", "objTransition_1", "objBloodController", "obj_door", "*Activation_*", "objGeno_*"}) {
            CAPTURE(part);
            CHECK(std::ranges::any_of(
                all, [&](const Placement& it) { return fnmatch(part, std::string(it.type->name).c_str(), 0) == 0; }));
        }
        for (const Placement& it : all) {
            CAPTURE(it.type->name);
            CHECK(it.y < 224);  // whatever lies lower falls out of the world
        }
        Level visit(*level);
        for (int frame = 0; frame < 400 && !exists<objPlayer1>(); frame++)
            play();  // in one he falls from the sky first, in one he sleeps
        CHECK((exists<objPlayer1>() && exists<objHUD>()));
        for (obj_door& door : ::all<obj_door>()) CHECK(door.myroom == obj_door::to_next);
    }
}

// A misspelt type would never be there, and never be missed; a misspelt room would end the game.
TEST_CASE("whatever is named is built") {
    for (const Type* type : all_types()) {
        CHECK_MESSAGE(type->name.find(':') == std::string::npos, type->name,
                      " was declared in a function or namespace");
        CHECK_MESSAGE((type->make != nullptr), type->name, " is named, but not built: is it misspelt?");
    }
    for (std::string_view name : room_order()) CHECK_MESSAGE((find_room(name) != nullptr), name, " is not built");
}

// Whoever is shoved off a roof or against a wall dies as nobody's kill, and then the count can never be full.
TEST_CASE("nobody dies of being run into") {
    for (const RoomPlan* level : built_levels()) {
        CAPTURE(level->name);
        Level visit(*level);
        if (!exists<objPlayer1>()) play(400);  // a scene brings him
        REQUIRE(exists<objPlayer1>());
        for (const char* deadly : {"objPowerup", "objPirateCannon_idle", "objBigBlock", "objCrushingBrain",
                                   "CirclingPlatform", "objSpikes_water", "objSpikesbottom_water",
                                   "objSpikesleft_water", "objSpikesright_water", "objdrowningtimer"})
            destroy_all(*find_type(deadly));
        wake_inside({0, 0, room.width, room.height});
        for (int frame = 0; frame < 600 && exists<objParaserver>(); frame++) {  // they land, and become somebody else
            play();
            wake<objParaserver>();
        }
        std::vector<Ref<objEnemy>> residents;
        for (objEnemy& it : all<objEnemy>())
            if (!it.contact.breaks) residents.push_back(it);  // a dozing eye becomes a tall one
        REQUIRE(!residents.empty());
        objPlayer1& player = *first<objPlayer1>();
        for (Ref<objEnemy>& it : residents)
            for (int shove = 0; shove < 40; shove++) {
                if (!it) break;
                const double column = it->start.x / tile_size;
                CAPTURE(column);
                REQUIRE(it->fall_damage == 0);
                const int side = shove / 7 % 2 ? 1 : -1;
                player.x = it->x + shove % 3 - 1;
                player.y = it->y - 24;
                if (shove % 4 < 2 && !player.meets<objSolid>(it->x - 16 * side, it->y + 7)) {
                    player.x = it->x - 16 * side;
                    player.y = it->y + 7;
                }
                player.vsp = 0;
                input::key(side > 0 ? key_right : key_left, true);
                for (int frame = 0; frame < 20 + shove % 37; frame++) {
                    player.invincible = 10;
                    player.y = std::min(player.y, 224.0);
                    play();
                    REQUIRE(exists<objPlayer1>());
                }
                input::release_all();
                CHECK(it.get());
            }
    }
}

// A clock that runs on gives endless air, a crab that walks on stands in him afterwards.
TEST_CASE("whoever was there before a pause is there after it, where he was, with the same time left") {
    constexpr double far_behind_him = 50;
    // clang-format off
    const std::set<std::string_view> may_go_on{  // scenery, splashes, and what only bobs or shows
        "ActorFade", "Object2074", "Object2131", "objEffect", "objGameSaved", "objKillzone_run", "objLiquidDrop",
        "objLiquidPoint", "objParallaxLayer_CTH_Botclouds", "objSearingFlameWarlock_cast",
        "objSearingFlameWarlock_cast2", "objShake", "objShake_foot", "objSquare_opt_illusion", "objTeaDesk",
        "objWaterFloor", "obj_door", "obj_dot_bg_spawn2", "obj_head_bg_spawn1_1", "obj_light_spawner",
        "obj_light_spawner2", "obj_light_spawner3", "obj_light_spawner4", "objhaloitem",
        "objwatergenerator"};
    // clang-format on
    auto as_it_stands = [](const Instance& it) {
        Fields fields;
        fields("x", it.x)("y", it.y);
        for (std::size_t number = 0; number <= scripts_alarm; number++) fields("alarm", it.alarm[number]);
        it.report(fields);
        const std::size_t frame = fields.text.find(" frame=");  // a flag may flutter
        if (frame != std::string::npos) fields.text.erase(frame, fields.text.find(' ', frame + 1) - frame);
        return fields.text;
    };
    for (std::string_view name : room_order()) {
        if (name.starts_with("roomPasFinale")) continue;  // there nobody has been able to pause since the first phase
        Visit visit(name);
        auto he_is_there = [] { return exists<objPlayer>() || exists<Runner>(); };
        for (int frame = 0; frame < 400 && !he_is_there() && !game::ended(); frame++) play();
        if (game::ended()) continue;
        play(60);
        if (!he_is_there() || global.cantpause) continue;

        struct Known {
            Ref<Instance> it;
            const Type& type;
            std::string stood;
        };
        std::vector<Known> everybody_there;
        for (Instance& it : all<Instance>())
            if (it.depth < far_behind_him && !may_go_on.contains(it.type.name))
                everybody_there.push_back({it, it.type, as_it_stands(it)});
        create(info<obj_pausewindow_2>, view.middle().x, view.middle().y);
        play(60);
        destroy_all<obj_pausewindow_2, obj_pausearrow>();
        for (const Known& known : everybody_there)
            CHECK_MESSAGE((known.it && as_it_stands(*known.it) == known.stood), known.type.name, " in ", name,
                          " does not stand still while the game is paused (see state/pause.h)");
    }
}

TEST_CASE("under the pause nothing wakes him") {
    for (const RoomPlan* level : built_levels()) {
        CAPTURE(level->name);
        Visit visit(level->name);
        for (int frame = 0; frame < 400 && !exists<objPlayer1>(); frame++) play();
        create(info<obj_pausewindow_2>, view.middle().x, view.middle().y);
        play(3);
        CHECK(!exists<objPlayer1>());
    }
}

TEST_CASE("wherever he is in a room, the picture shows him and what lies around him") {
    int rooms = 0;
    for (std::string_view name : room_order()) {
        if (name == roomIllusion_runaway) continue;  // it moves on by itself, and he has to keep up
        Visit visit(name);
        play();
        for (int frame = 0; frame < 400 && room.name == name && !exists<objPlayer>(); frame++) {
            read_on(frame);
            visit.go_on();
        }
        input::release_all();
        if (room.name != name || !exists<objPlayer>()) continue;
        rooms++;
        for (double share : {0.05, 0.5, 0.95}) {  // of the way from the room's upper left to its lower right
            for (int frame = 0; frame < 15 && exists<objPlayer>(); frame++) {
                objPlayer& he = *first<objPlayer>();
                he.x = room.width * share;
                he.y = room.height * share;
                he.hsp = he.vsp = 0;
                he.invincible = 10;
                play();
            }
            if (!exists<objPlayer>()) break;  // a scene has him
            const Point he = first<objPlayer>()->place(),
                        upper_left{std::max(0.0, he.x - 120), std::max(0.0, he.y - 80)},
                        lower_right{std::min(room.width - 1, he.x + 120), std::min(room.height - 1, he.y + 80)};
            CHECK_MESSAGE((view.box().contains(upper_left) && view.box().contains(lower_right)), "in ", name,
                          " he is at ", he, ", but the picture shows the ", view.box());
        }
    }
    CHECK(rooms > 80);
}
