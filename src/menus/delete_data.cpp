// Forgetting everything: one question, one bomb with his face, and a block that has been waiting for this.
#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "menus/list_menu.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

class objDelData_dead;
class objvuntbomb2;

// ---- Pictures

namespace {

enum Face { smiles, looks_up, knows };

// Round, lilac, with his ears and a fuse: everything that he remembers.
auto bomb(Face face) {
    // Returns a painter that remembers the face. On odd frames the body's centre sinks by 0.25 and
    // its half-height shrinks by 0.25, so the bottom rests at 34.5 while the top dips from 13.5 to
    // 14. Only the face that knows shivers sideways.
    return [face](Figure& f, int frame) {
        double breath = frame % 2 * 0.5, shiver = face == knows ? frame % 2 : 0;
        double x = 17 + shiver;
        for (double side : {-1.0, 1.0}) {
            f.limb({x + side * 4, 35}, {x + side * 5.5, 35}, 1.6, Wood);
            f.limb({x + side * 6.5, 17 + breath}, {x + side * (face == smiles ? 8.5 : 10), 8 + breath}, {3, 1}, Lilac);
        }
        f.ball({x, 24 + breath / 2}, {11, 10.5 - breath / 2}, Lilac);
        f.stroke({{x, 14}, {x + 1, 10}, {x + 4, 8}}, Bone[2], 2);
        f.ball({x + 5, 7}, frame % 2 ? 2 : 1.2, Gold);
        for (double eye : {x - 5, x + 3}) {
            if (face == smiles) {
                f.dot({eye, 22}, Ink, 3).dot({eye - 1, 23}, Ink).dot({eye + 3, 23}, Ink);
                continue;
            }
            f.dot({eye - 1, 19}, White, 5, face == knows ? 6 : 5);
            f.dot({eye + 1, face == knows ? 21.0 : 19.0}, Ink, face == knows ? 1 : 2, face == knows ? 1 : 2);
        }
        if (face == smiles)
            f.dot({x - 2, 27}, Ink, 4).dot({x - 3, 26}, Ink).dot({x + 2, 26}, Ink);
        else
            f.dot({x - 1, 28}, Ink, face == knows ? 3 : 2, face == knows ? 3 : 2);
    };
}
// One shape for all the bombs, so a change of sprite moves neither the picture nor the body that
// is touched.
constexpr Sprite::Shape bomb_shape{.width = 36, .height = 38, .origin = {17, 36}, .frames = 2, .body = {7, 12, 28, 36}};

}

SPRITE(sprVuntbomb, bomb_shape, bomb(smiles));
SPRITE(sprVuntbomb3, bomb_shape, bomb(looks_up));
SPRITE(sprVuntbomb4, bomb_shape, bomb(knows));
SPRITE(sprvunt_idlebomb2, bomb_shape, bomb(knows));

SPRITE(sprDataDelete, {.width = 240, .height = 44, .origin = {120, 22}, .frames = 2}, [](Canvas& c, int frame) {
    draw_tofu_word(c.target, frame == 0 ? "FORGET IT ALL?" : "WHO ARE YOU?", {120, 16}, {.height = 16});
    c.text(frame == 0 ? "every level, every costume, every lunch" : "never mind. hello.", 120, 33,
           {.font = &font_dialogue, .colour = Lilac[1], .across = 0.5});
});

// ---- The question

// Its place lies far beyond the words.
SPRITE(sprAxeBeforeWord, {.width = 11, .height = 11, .origin = {160, 5}, .frames = 4},
       [](Canvas& c, int frame) { draw_axe_head(c.target, 0, 0, whole(wave(frame, 4))); });

// Declared ahead because the two need each other: the menu names this function, and the function
// destroys the menu.
static void scr_delyesno(int row);
KIND(obj_delyesno, ListMenu, sprAxeBeforeWord, {
    plan = {.words = {"i change my mind.", "yes, kill me."},
            .choose = scr_delyesno,
            .marker = 160,
            .marker_speed = 0.4,
            .hint = {128, 132}};
});

// Row 0 goes back and leaves everything as it was. Row 1 forgets the saved data and resets the
// sushi counters, which live in memory; a click is worth 1 again, not 0. Destroying the menu is
// the signal for the rest: title and bomb both watch whether it exists.
static void scr_delyesno(int row) {
    if (row == 0) go_to(roomOptions);
    if (row != 1) return;
    saved::forget(saved::data_deleted);
    global.sushiCount = 0;
    global.sushiPerClick = 1;
    global.sushiPerSecond = 0;
    destroy_all<obj_delyesno>();
}

class objDataDelete : public Instance {
public:
    void created() override { animation_speed = 0; }
    // Frame 0 asks while the menu stands; frame 1 greets a stranger once it is gone.
    void step() override { frame = !exists<obj_delyesno>(); }
};
OBJECT(objDataDelete, Instance).sprite(sprDataDelete);

// ---- The bomb. It also stands in the gallery of the cast, where nothing falls.

class objvuntbomb : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        // In the gallery he is mirrored and drawn further forward.
        if (room.name == roomEnemyNames) {
            depth = -1;
            stretch.x = -1;
        }
    }
    void step() override {
        // Waits for the answer in the room of the question and does nothing in other rooms.
        // Afterwards objvuntbomb2 takes over at the same spot.
        if (room.name != roomDeleteData || exists<obj_delyesno>()) return;
        create<objvuntbomb2>(x, y);
        destroy();
    }
    void released() override {
        if (room.name == roomEnemyNames) go_to(roomDenied);
    }
};
OBJECT(objvuntbomb, Instance).sprite(sprVuntbomb);
VARIANT(objvuntbomb_cast, objvuntbomb, {});  // among the exhibits

// A timer of its own, because the bomb is destroyed as it bursts and could not see its own alarm
// through. The game restarts after 120 steps, which leaves time for blood and dust.
class objDelbombexplo : public Instance {
public:
    void created() override { alarm[0] = 120; }
    void alarm0() override { restart_game(); }
};
OBJECT(objDelbombexplo, Instance).no_sprite();

// Looks up while objDelData_dead starts above the view at y = -32. After 50 steps the face changes
// to the one that knows, and their touch calls burst().
class objvuntbomb2 : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        alarm[0] = 50;
        create<objDelData_dead>(176, -32);
    }
    // Both sprites are painted by bomb(knows), so the face is the same whichever is chosen.
    void alarm0() override { sprite = saved::older_room.is_there() ? &sprVuntbomb4 : &sprvunt_idlebomb2; }
    void burst() {
        create<objDelbombexplo>(x, y);
        destroy();
    }
    // Runs as a result of destroy() in burst(), so the second forgetting comes well before the
    // restart.
    void destroyed() override {
        play(snd_damage);
        bleed(place(), 40);
        dust_burst(*this);
        saved::forget(saved::bomb_bursts);
    }
};
OBJECT(objvuntbomb2, Instance).sprite(sprVuntbomb3).touches<objDelData_dead>(&objvuntbomb2::burst);
