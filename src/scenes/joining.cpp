// He holds up a demon ball, and the narrator says what it is good for.
#include "cast/poses.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/closings.h"
#include "state/globals.h"
#include "state/room_names.h"

static const Outfit hands_free{.tool = Outfit::no_tool};
POSES(sprvuntorb, hands_free,
      {.nod = -16, .near_hand = {-7, 19}, .far_hand = {8, 20}, .ears = 12, .scarf = {-8, 7}, .eye = Pose::smile},
      {.nod = -16, .near_hand = {-7, 20}, .far_hand = {8, 21}, .ears = 16, .scarf = {-8, 9}, .eye = Pose::smile});

// A body, since he may have caught the ball in a jump.
class Joining : public SceneActor {
public:
    struct Demon {
        const char* joins;
        Named<bool>& held;
        const Sprite &ball, &dust;
        int warnings;
        const Sound& last_voice;
        std::string_view leads_to;
    };
    explicit Joining(const Demon& demon) : demon(demon) {}

    void created() override {
        SceneActor::created();
        animation_speed = 0.05;
        talk({{demon.joins, nullptr, &so_generic},
              {"The [DEMON BALL] has been added to your person.", nullptr, &so_generic},
              {"You will use it to Summon them when it is needed most.", nullptr, &so_generic}});
        // Somebody else has something to add, and is never let.
        auto cut_off = [](int, bool) { spr_deactivate_head(); };
        // The callback of the first of these entries already runs the closing, which puts the box
        // away and sets alarm 0 of this scene to 100 frames; alarm0() then changes the room.
        // Nothing else in this class sets that alarm.
        for (int i = 0; i < demon.warnings; i++)
            textbox_queue_dialog("But if you happen to end up like me, then hey.", nullptr, cut_off, &so_generic);
        textbox_queue_dialog("GET.^2 OUT.", nullptr, cut_off, &demon.last_voice);
        // Written through the reference into the global flag at once, before the talk has been
        // read.
        demon.held = true;
        dust_burst(*this, demon.dust);
    }
    void step() override { age++; }
    void alarm0() override { go_to(demon.leads_to); }
    void draw(Canvas& canvas) override {
        // The ball shoots up and then settles: without the sway it stands at y - 14 at age 0, at y
        // - 26 at age 2, at y - 34 at age 10, and nears y - 38.
        Point ball{x, y - 38 + 24.0 / (1 + age / 2.0) + wave(age, 80)};
        for (int ray = 0; ray < 360; ray += 45) {
            // Eight rays, each 16 degrees wide, grow for 30 frames and turn by 0.6 degrees a
            // frame, so after 75 frames each has reached the place of its neighbour.
            double way = ray + age * 0.6, length = std::min(age, 30) + 4 * wave(age + ray, 90);
            canvas.triangle(ball, ball + polar(length, way - 8), ball + polar(length, way + 8), Cream, 0.25);
        }
        // Drawn between the two: the rays are behind him, the ball is in front.
        draw_self(canvas);
        canvas.sprite(demon.ball, age * 0.2, ball.x, ball.y);
    }

private:
    // A copy, because the constructors below hand over a temporary; its references still lead to
    // the flags, sprites and sounds themselves.
    const Demon demon;
    int age = 0;
};

class objvuntorb1 : public Joining {
public:
    objvuntorb1()
        : Joining({"Zarerariz Vizovudi has joined your party!", global.orb1, sprorb1, sprDustred, 1, so_generic,
                   roomLevel8_2}) {}
};
OBJECT(objvuntorb1, SceneActor).sprite(sprvuntorb);

class objvuntorb2 : public Joining {
public:
    objvuntorb2()
        : Joining({"Yawning Lord Yellow Devil has joined your party!", global.orb2, sprorb2, sprDustblue, 2,
                   so_chat_low, roomLevel_FBWB_endJumpOff}) {}
};
OBJECT(objvuntorb2, SceneActor).sprite(sprvuntorb);

template <class Orb, class Scene>
static void takes_orb(objPlayer& him) {
    play(snd_orbcollect);
    makes_way_for<Scene, Orb>(him);
}
// Writing class before objorb1 declares it on the spot, which is enough for a template argument.
HE_MEETS(objorb1, him_alone, takes_orb<class objorb1, objvuntorb1>);
HE_MEETS(objorb2, him_alone, takes_orb<class objorb2, objvuntorb2>);
