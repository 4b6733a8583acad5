// No boss is survived by standing still, and slow hands get through the longest of the fights unhurt.
#include "player/death.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "stage.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "visit.h"

namespace {

constexpr double where_he_begins = -1;

struct Idler {
    Idler(std::string_view room, double kills) {
        seed_chance(1);
        game::start(room, [kills] {
            kill_counter_set(kills);
            global.bossIntroSeen = true;
        });
    }
    ~Idler() { leave_the_game(); }

    // Reads what is said, but does nothing else. The health with which he ends, or what it has sunk to.
    double stand(double place, double until_health) {
        double health = 12;
        bool stands = place == where_he_begins;
        for (int frame = 0; frame < 12000 && health > until_health; frame++) {
            drive_clock(frame * 1000 / 60.0);
            read_on(frame);
            play();
            if (exists<obj_deadnew>() || exists<crushdeathtimer>()) return 0;
            objPlayer1* he = first<objPlayer1>();
            if (!he) continue;
            if (!std::exchange(stands, true)) he->x = place;
            health = he->hp;
            if (!requested_room().empty()) break;
        }
        return health;
    }
};

}

TEST_CASE("whoever presses no key loses each fight") {
    const struct {
        std::string_view room;
        double kills;
        std::vector<double> places;
        double keeps;  // at most; a phase of the clay head ends by itself
    } fights[] = {
        {roomLevel_Head_Boss, 5, {where_he_begins}, 0},
        {roomLevel_Head_Boss, 83, {where_he_begins, 13, 339}, 0},
        {roomLevel_Head_Boss, 0, {where_he_begins, 13, 110, 339}, 0},  // he spares nobody for that
        {roomFrostLevel_10, 5, {where_he_begins}, 0},
        {roomWater_6, 5, {where_he_begins}, 0},
        {roomBossPrototype, 0, {where_he_begins}, 0},
        {roomBossPrototype_finale, 0, {where_he_begins}, 0},
        {roomShadowLevel_neutralfinalboss, 5, {where_he_begins, 20, 332}, 0},
        {roomPasFinale_phase1, 0, {where_he_begins, 13, 339, 100}, 6},
        {roomPasFinale_phase2, 0, {where_he_begins, 13, 339, 176}, 6},
        {roomPasFinale_phase3, 0, {where_he_begins, 40, 312, 176}, 6},
        {roomPasFinale_phase4, 0, {where_he_begins, 13, 339, 60}, 6},
        {roomPasFinale_phase5, 0, {where_he_begins, 120, 232}, 6},
        {roomPasFinale_phase6, 0, {where_he_begins, 13, 339, 176, 250}, 0},
    };
    for (const auto& fight : fights)
        for (double place : fight.places) {
            CAPTURE(fight.room);
            CAPTURE(place);
            CHECK(Idler(fight.room, fight.kills).stand(place, fight.keeps) <= fight.keeps);
        }
}

TEST_CASE("slow hands get through every phase of the clay head with most of their health") {
    for (std::string_view room :
         {roomPasFinale_phase1, roomPasFinale_phase1_inside_new, roomPasFinale_phase2, roomPasFinale_phase2_inside_new,
          roomPasFinale_phase3, roomPasFinale_phase3_inside_new, roomPasFinale_phase4, roomPasFinale_phase4_inside_new,
          roomPasFinale_phase5, roomPasFinale_phase5_inside_new, roomPasFinale_phase6}) {
        CAPTURE(room);
        // His keys change no faster than every 8 frames, but for the taps of a dash.
        const auto [code, printed] = stage(std::string(room) + " --watch objPlayer1 " + way_through(room));
        CHECK(code == 0);
        double least = 12;
        int frames = 0;
        std::istringstream lines(printed);
        for (std::string line; std::getline(lines, line); frames++)
            if (std::size_t hp = line.find(" hp="); hp != line.npos)
                least = std::min(least, std::stod(line.substr(hp + 4)));
        CHECK(frames > 600);
        CHECK(least >= 8);
    }
}
