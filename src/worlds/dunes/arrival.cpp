// Whoever has harmed nobody comes to Zevarure Dizovi on foot, a little too fast for sand.
#include "cast/poses.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "runtime/timeline.h"
#include "state/room_names.h"

// Plays his arrival as a scripted actor and then hands over to the real level. Creating
// obj_iceencounter_intro stops the music and starts timeline90, whose entries change the actor's
// picture and speed at rising times. The last entry puts a spawn point where the actor has come to
// rest, creates the level object and removes the actor. Where he begins and how fast he moves
// therefore decide where play starts.
class objLevel;
class objPlayerSpawnPoint;

// From digging his heel in, at 0, to nearly sitting, at 1.
static Pose skidding(double hard) {
    // One number drives the whole body, so the stages of the skid stay in proportion. The lean
    // goes from -6 at 0 to -28 at 1, and the eye turns wide above 0.3: 0.15 keeps it open, 0.55
    // and 1 do not.
    return {.hips = {-3 * hard, -2.5 * hard},
            .lean = -6 - 22 * hard,
            .nod = 14 * hard,
            .near_foot = {-3 + 4 * hard, 0},
            .far_foot = {5 + 3 * hard, 0},
            .far_toe = 20 + 35 * hard,
            .near_hand = {-6 - 4 * hard, 8 + 5 * hard},
            .far_hand = {7, 9 + 5 * hard},
            .ears = -34 * hard,
            .scarf = {-8, 8 + 12 * hard},
            .axe = 70 + 25 * hard,
            .eye = hard > 0.3 ? Pose::wide : Pose::open};
}
POSES(sprvunt_ice_skid1, vuntari::plain, skidding(0.15));
POSES(sprvunt_ice_skid2, vuntari::plain, skidding(0.55));
POSES(sprvunt_ice_skid3, vuntari::plain, skidding(1));
POSES(sprvunt_ice_wait, vuntari::plain, {.nod = -12, .near_hand = {1, 19}, .ears = 8, .eye = Pose::half});

static void start_the_level(Instance& he) {
    create<objPlayerSpawnPoint>(he.x, he.y);
    create<objLevel>(-16, 0);
    if (room.name == roomLevel_2_FIXED) loop(snd_desolatedemise);
    he.destroy();
}

// Speed 2 up to 93 and speed 1 up to 123 carry him about 216 pixels. After the halt the skid
// pictures run backwards, so that he straightens up before he waits.
const Timeline timeline90{"timeline90",
                          {
                              {0, [](Instance& a) { a.show(sprPlayerRun, 0.3), a.move(2, 0); }},
                              {86, [](Instance& a) { a.show(sprvunt_ice_skid1, 1); }},
                              {93, [](Instance& a) { a.show(sprvunt_ice_skid2, 1), a.move(1, 0); }},
                              {101, [](Instance& a) { a.show(sprvunt_ice_skid3, 1); }},
                              {123, [](Instance& a) { a.halt(); }},
                              {143, [](Instance& a) { a.show(sprvunt_ice_skid2, 1); }},
                              {149, [](Instance& a) { a.show(sprvunt_ice_skid1, 1); }},
                              {155, [](Instance& a) { a.show(sprvunt_ice_wait, 1); }},
                              {195, [](Instance& a) { start_the_level(a); }},
                          }};

class obj_iceencounter_intro : public Instance {
public:
    void created() override {
        stop(snd_desolatedemise);
        perform(timeline90);
    }
    void step() override {
        // The speed test ends the puffs at the halt, though skid pictures are still shown after
        // it.
        if (speed > 0 && sprite != &sprPlayerRun) spit_puff(x + 7, y - 2);
    }
};
OBJECT(obj_iceencounter_intro, Instance).sprite(sprPlayerRun).depth(-90000);
