// What fills a chase's room with life: one of the three set-ups stands in each. And a menu that no room shows.
#include "art/lettering.h"
#include "art/panels.h"
#include "effects/camera.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/followers.h"

// Declarations are enough here, as these types are just named to `info` and `create`; to touch
// their members would take the full class.
class objTransition;
class objHUD;
class objVuntari_run;
class objVuntari_run_pink;

constexpr int head_start = 10, spacing = 10;  // frames

// Sets up the runner at once and his followers a little later. The variants below alter the fields
// and leave the steps alone.
class objLevel_run_fixed : public Instance {
public:
    // A room without an entry gets no followers; several entries for one room would each add a
    // chain.
    struct Posse {
        std::string_view room;
        int officers;
    };
    const Type* runner = &info<objVuntari_run>;
    Point from{-30, 126};
    std::vector<Posse> posses{{roomRichesReef_run, 5}};

    void created() override {
        runner_control();
        create<objTransition>(0, 0);
        create<objHUD>(0, 0);
        // The camera is given a type and not an instance, so it can be made before the runner.
        create<objCamera_run_fixed>(0, 0).target = *runner;
        create(*runner, from.x, from.y);
        // The police come in alarm0, ten frames after the runner.
        alarm[0] = head_start;
    }
    void alarm0() override {
        // He may be gone by then, in which case nobody is sent after him.
        Instance* hunted = first(*runner);
        for (const Posse& posse : posses)
            if (hunted && posse.room == room.name) mimic_spawn_chain(hunted, spacing, posse.officers);
        if (objChest_run* head = mimic_get_id(0)) head->dress_as_sheriff();
    }
};
OBJECT(objLevel_run_fixed, Instance).no_sprite();
STANDS_STILL(objLevel_run_fixed);
// Adds to the default list, so the first room's five officers stay in it.
VARIANT(objLevel_run_fixed_ice, objLevel_run_fixed, { from = {-16, 160}, posses.push_back({roomLevel_FBWB_end4, 2}); });
// An empty list: alarm0 then spawns no chain behind this runner.
VARIANT(objLevel_run_fixed_pink, objLevel_run_fixed, {
    from = {-120, 126}, runner = &info<objVuntari_run_pink>, posses.clear();
});

// ---- The menu

SPRITE(sprTitle_run, {.width = 160, .height = 32, .origin = {80, 16}}, [](Picture& picture, int) {
    draw_tofu_word(picture, "Run, tofu", {80, 16}, {.height = 18, .slope = 3});
});
// Frame 1 is the pressed look, its word one pixel lower. The animation stands still so that
// end_step alone picks the frame.
SPRITE(sprButton_run, {.width = 64, .height = 24, .origin = {32, 12}, .frames = 2, .animation_speed = 0},
       [](Picture& picture, int pressed) {
           draw_panel(picture, {0, 0, 64, 24}, {.rim = pressed ? Gold[2] : Lilac[3]});
           draw_tofu_word(picture, "Play", {32, 12.0 + pressed}, {.height = 11, .ramp = Gold});
       });

static bool mouse_over(const Instance& it) { return mouse_over_run(it); }

class objButton_run : public Instance {
public:
    bool pressed = false;

    // A click has to begin and end on the button: a press elsewhere is ignored, and a release
    // elsewhere lets go without choosing.
    void end_step() override {
        if (!pressed)
            pressed = mouse_pressed() && mouse_over(*this);
        else if (mouse_released() && mouse_over(*this))
            chosen();
        else if (mouse_released())
            pressed = false;
        frame = pressed;
    }
    virtual void chosen() {}
};
OBJECT(objButton_run, Instance).sprite(sprButton_run).depth(-1000);

KIND(objTitle_run, Instance, sprTitle_run, {});
KIND(objPlayButton_run, Instance, sprButton_run, {});
VARIANT(objParallax_run, Instance, {});

// Counts a fade, but shows none.
class objTransition_run : public Instance {
public:
    // The test for exactly 0 relies on `approach` stopping at its goal. From an opacity of 1 that
    // takes 14 steps.
    void step() override {
        opacity = approach(opacity, 0, 0.075);
        if (opacity == 0) destroy();
    }
};
OBJECT(objTransition_run, Instance).no_sprite().depth(-100000);

class objMenu_run : public Instance {
public:
    void created() override {
        create<objTransition_run>(0, 0);
        // Title and button start out of sight: 32 beyond the view's edge is more than half the
        // height of either.
        create<objTitle_run>(view.width / 2, -32);
        create<objPlayButton_run>(view.width / 2, view.height + 32);
        create<objParallax_run>(0, 0);
    }
    void draw_begin(Canvas& canvas) override { canvas.fill(c_sky); }
};
OBJECT(objMenu_run, Instance).no_sprite();
