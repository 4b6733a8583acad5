// The dark strips above and below the title's play panel and the pause, and what lies on them.
#include "art/interface_pictures.h"
#include "art/panels.h"
#include "menus/stages.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"

// A strip is a tiled band that drifts sideways, fades in and out, and may bring other objects with
// it when it is created. The kinds further down differ only in their picture and a few settings,
// which the shared code reads on creation and again when alarm 2 closes them. What a strip brings
// becomes separate instances, so they do not go when the strip goes. Chase rooms and a few named
// rooms change which strips and hints are seen.
class objONEPLAY;
class objController_info;
class objselecticon;
class objworlddisplay;

static bool on_the_run() { return room.is_one_of({roomRichesReef_run, roomPink_run}); }

// ---- On the pause's strips

// On the glacier he can do nothing else.
SPRITE(sprselecticon_glacier, {.width = 200, .height = 13, .origin = {92, -57}, .frames = 4}, [](Canvas& c, int frame) {
    // The step of objselecticon_ingame still counts from 0 to 3 with this sprite, hence four
    // frames; the last two show the pad's button.
    draw_hints(c.target, {100, 6}, {{"Z", FaceButton::bottom, "jump"}}, frame >= 2);
});

class objselecticon_ingame : public Instance {
public:
    void created() override {
        animation_speed = 0;
        if (room.name == roomLevel_FBWB_end4) sprite = &sprselecticon_glacier;
        // Run once here so that the right frame is set from the moment it is created.
        step();
    }
    // The pad counts 2 and a chase 1, so a pad in a chase gives frame 3.
    void step() override { frame = (pad_connected(0) ? 2 : 0) + (on_the_run() ? 1 : 0); }
};
OBJECT(objselecticon_ingame, Instance).sprite(sprselecticon_ingame).depth(-900000);

class objblackbarplayers_ingame : public Instance {
public:
    void created() override {
        animation_speed = 0;
        frame = on_the_run() || room.name == roomkaizo_1;
    }
};
OBJECT(objblackbarplayers_ingame, Instance).sprite(sprblackbarplayers_ingame).depth(-9e7);

KIND(objselecticon_ingame_cta, Instance, sprselecticon_ingame, { animation_speed = 0; }).depth(-900000);
KIND(objblackbarplayers_ingame_cta, Instance, sprblackbarplayers_ingame, { animation_speed = 0; }).depth(-9e7);
KIND(objblackbarplayers, Instance, sprblackbarplayers, { animation_speed = 0; }).depth(-900000);

// ---- What a strip brings along

static void title_panel() {
    // Closing the panel is the work of objselecticon, whose list has to name all four of these.
    create<objONEPLAY>(176, 64);
    create<objController_info>(176, 128);
    create<objblackbarplayers>(176, 15);
    create<objselecticon>(80, 208);
}

// Measured from the view, because a pause can come anywhere in a room. In a view 210 wide and 150
// high both points lie 100 across, this one 10 down and the other 100 down.
static Point above() { return {view.x + view.width / 2.1, view.y + view.height / 15}; }
static Point below() { return {view.x + view.width / 2.1, view.y + view.height / 1.5}; }

static void pause_pieces() {
    create<objselecticon_ingame>(80, 208).visible = false;  // in a tall room it would peep in at the view's edge
    create<objblackbarplayers_ingame>(above().x, above().y);
    create<objselecticon_ingame>(below().x, below().y);
    create<objworlddisplay>(below().x, below().y);
}

static void pieces_of_the_challenge() {
    create<objselecticon_ingame>(80, 208);
    create<objblackbarplayers_ingame_cta>(above().x, above().y);
    create<objselecticon_ingame_cta>(below().x, below().y);
}

// ---- The strips

class Strip : public Instance {
public:
    enum : int { to_left = 180, to_right = 0 };
    double drift = to_left;
    int half_there = 7;    // frames at half opacity, coming and going
    bool at_once = false;  // or after a frame
    enum { like_elsewhere, hidden, gone } in_a_chase = like_elsewhere;
    bool bears_kaizo = true;
    void (*brings)() = nullptr;

    void created() override {
        animation_speed = 0;
        // Remembers where the view is now, so the first end_step does not count the view's whole
        // offset as movement.
        seen_from = view.x;
        visible = at_once;
        if (!at_once) act(appear());
        if (on_the_run()) {
            // Lasts only for strips that come at once, as both hidden kinds do; appear() would
            // make the others visible again after a frame.
            if (in_a_chase == hidden) visible = false;
            if (in_a_chase == gone) act(vanish_in(1));
        }
        if (room.name == roomkaizo_1 && !bears_kaizo) act(vanish_in(1));
        // Comes after the checks but does not depend on them: a strip that is hidden or about to
        // vanish still brings its pieces.
        if (brings) brings();
    }
    void alarm2() override {  // set by whoever closes the panel
        // With no half stage it stays opaque for its last frame; the wait below is never shorter
        // than one.
        opacity = half_there ? 0.5 : 1;
        act(vanish_in(std::max(half_there, 1)));
    }
    void end_step() override {
        // Follows the view by 0.4 of its movement: when the view moves 10 to the right the strip
        // moves 4, and so seems to lie further away. The slow drift comes on top.
        x += 0.4 * (view.x - seen_from);
        seen_from = view.x;
        move(0.1, drift);
    }
    void draw(Canvas& canvas) override {
        // Takes its height from the view and not from y, so the strip stays in place on a view
        // that moves up or down.
        canvas.tiled(sprite->frame(0), x, view.y, {.opacity = opacity, .tint = tint}, false);
    }

private:
    double seen_from = 0;

    // With half_there at 7 it is unseen for one frame, at half opacity for seven, and then full.
    Script appear() {
        co_await after(1);
        visible = true;
        opacity = half_there ? 0.5 : 1;
        co_await after(half_there);
        opacity = 1;
    }
    Script vanish_in(int frames) {
        co_await after(frames);
        destroy();
    }
};
OBJECT(Strip, Instance).depth(-9999);

// clang-format off

// The title's panel and the pause
KIND(objLayer_blackbarmulti, Strip, bg_blackbarmulti, {
    half_there = 1; at_once = true; in_a_chase = hidden; bears_kaizo = false;
});
// Shows itself a frame later than its partner, but the panel is created at once with it.
KIND(objLayer_blackbarmultitop, Strip, bg_blackbarmultitop, {
    drift = to_right; half_there = 1; brings = title_panel;
});
// Skips the half stage both ways, so the pause is there in full at once.
KIND(objLayer_blackbarmultitop_ingame, Strip, bg_blackbarmultitop, {
    drift = to_right; half_there = 0; at_once = true; in_a_chase = hidden; bears_kaizo = false; brings = pause_pieces;
});

// The same in other colours
KIND(objLayer_blackbarmulti_redingame, Strip, bg_blackbarmulti_reddark, { in_a_chase = gone; });
// In a chase the strip goes after one frame, while the pause pieces it brought stay.
KIND(objLayer_blackbarmultitop_ingamered, Strip, bg_blackbarmultitop_red2dark, {
    drift = to_right; in_a_chase = gone; brings = pause_pieces;
});
KIND(objLayer_blackbarmulti_red, Strip, bg_blackbarmulti_red, {});
KIND(objLayer_blackbarmultitop_red, Strip, bg_blackbarmultitop_red, { drift = to_right; });
KIND(objLayer_blackbarmulti_CTA, Strip, bg_blackbarmulti_cta, {});
KIND(objLayer_blackbarmultitop_CTA, Strip, bg_blackbarmultitop_cta, {
    drift = to_right; brings = pieces_of_the_challenge;
});

// clang-format on

// ---- Notices

// Goes away by itself, also while the pause that came with it still stands.
class objControlDiscon : public Staged {
public:
    void created() override { act(warn()); }

private:
    // Stands for 200 frames, fades for 7 and is gone.
    Script warn() {
        co_await after(200);
        co_await show_at(0.5, 7);
        destroy();
    }
};
OBJECT(objControlDiscon, Instance).sprite(sprControlDiscon).depth(-9e7);

class objHowManyPlayers : public Instance {
public:
    void created() override {
        x = room.width;
        y = random(room.height);
    }
    void step() override {
        // Two pixels a step to the left, and in again from the right once wholly past the left
        // edge. The height is drawn by lot on creation and kept for every round.
        x -= 2;
        if (x < -sprite->width) x = room.width;
    }
};
OBJECT(objHowManyPlayers, Instance).sprite(sprblackbarplayers);
