// The wardrobe on the title, and the dressing room inside it. Endings leave the keys to its three niches.
#include <deque>
#include <numbers>
#include <utility>

#include "art/fonts.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "menus/costume_pictures.h"
#include "menus/list_menu.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

class objPressStart;
class objTitleMusic;

namespace {

NAMED(bool, unlocked1, false);
NAMED(bool, unlocked2, false);
NAMED(bool, unlocked3, false);

// References throughout, so a row reads and writes the live globals even through a const Costume.
// The table's order is also the order of the menu's rows, the niches and the frames of sprNiche.
struct Costume {
    Named<bool>&worn, &unlocked;
    const saved::Flag& key;
    const Sprite &in_play, &idle, &run;
    Colour glow;
};
const Costume costumes[] = {
    {global.costume1, unlocked1, saved::costume1, sprPlayerIdle_pac, sprPlayerIdle_pac_mid, sprPlayerRun_pac_mid,
     rgb(57, 255, 20)},
    {global.costume2, unlocked2, saved::costume2, sprObserver_Idle_cos, sprObserver_Idle_cos_mid,
     sprObserver_run_cos_mid, white},
    {global.costume3, unlocked3, saved::costume3, sprPlayerIdle_geno, sprPlayerIdle_geno_mid, sprPlayerRun_geno_mid,
     rgb(255, 0, 0)},
};
// The rows after the costumes: 3 takes any costume off, 4 leaves. A new costume would move both,
// along with the words of the menu.
constexpr int costume_count = std::size(costumes), default_row = 3, exit_row = 4;

int row_worn() {
    for (int row = 0; row < costume_count; row++)
        if (costumes[row].worn) return row;
    return default_row;
}

// The comparison has to come first: rows 3 and 4 have no entry in the table and are never locked.
bool is_locked(int row) { return row < costume_count && !costumes[row].unlocked; }

// Setting all three at once keeps at most one worn: row 1 gives false, true, false, and row 3
// matches none and clears them. Locks are not looked at here; confirm() does that beforehand.
void scr_costumes(int row) {
    if (row == exit_row) return go_to(roomMainMenu_clean);
    for (int each = 0; each < costume_count; each++) costumes[each].worn = each == row;
}

}

// ---- The way in. It stands ajar for whoever points at it.

class objWardrobe : public Instance {
public:
    // step() moves the frame itself, towards the last one or back to 0, so the sprite must not
    // animate by itself.
    void created() override { animation_speed = 0; }
    void clicked() override { enter(); }
    void step() override {
        const objcursor* pointer = first<objcursor>();
        bool pointed_at = is_open_for_business() && pointer && objcursor::is_in_use() && covers(pointer->place());
        frame = approach(frame, pointed_at ? sprite->frames - 1 : 0, 0.4);
        if (key_pressed('V') || pad_pressed(0, pad_right_face) || (pointed_at && pad_pressed(0, pad_bottom))) enter();
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (is_open_for_business()) canvas.sprite(sprWardrobeHint, pad_connected(0), x, y);
    }

private:
    // Not behind the panel, nor while the title fades.
    static bool is_open_for_business() { return exists<objPressStart>() && !global.disable_inputs; }
    // Clicks and the V key arrive here without any test, so the check belongs here and not with
    // the callers.
    static void enter() {
        if (!is_open_for_business()) return;
        play(snd_menuconfirm);
        go_to(roomCostumes);
    }
};
OBJECT(objWardrobe, Instance).sprite(sprWardrobe).depth(-7);

// ---- The menu

class obj_menu_costumes : public ListMenu {
public:
    obj_menu_costumes()
        : ListMenu({.words = {"SUMMERTIME VUNTARI", "OBSERVER VUNTARI", "GENOCIDE VUNTARI", "DEFAULT VUNTARI", "EXIT"},
                    .choose = scr_costumes,
                    .marker = 180,
                    .marker_speed = 0.4,
                    .hint = {96, 79}}) {}

    // The keys are read from the save once, when the menu appears. is_locked(), and with it the
    // darkness over the niches, relies on these copies.
    void created() override {
        ListMenu::created();
        for (const Costume& costume : costumes) costume.unlocked = costume.key.get();
    }
    // The drawer goes under the words. It follows the cursor at mpos, whereas "worn" stays with
    // the costume that is on.
    void draw(Canvas& canvas) override {
        canvas.sprite(sprCostumeDrawer, 0, x, y + space * mpos);
        ListMenu::draw(canvas);
        canvas.text("worn", x + 166, y + space * row_worn(),
                    {.font = &fnt_options, .colour = Gold[1], .across = 1, .down = 0.5});
    }

protected:
    // A locked row can hold the cursor, but confirming it does nothing.
    void confirm() override {
        if ((key_released('Z') || pad_pressed(0, pad_bottom)) && !is_locked(mpos)) choose();
    }
    Colour colour_of(int row) const override { return is_locked(row) ? rgb(128, 128, 128) : white; }
};
OBJECT(obj_menu_costumes, ListMenu).sprite(sprMenuAxe);

// ---- The costumes float by the clock. The one that is worn runs on the spot, and glows.

class CostumePreview : public Instance {
public:
    const Costume* costume = nullptr;
    double glow_alpha = 0;

    // costume must be set by now, which the variants below do; a bare CostumePreview would follow
    // a null pointer. in_play is neither idle nor run, so the first step() is sure to call show()
    // and set the animation speed.
    void created() override { sprite = &costume->in_play; }
    void step() override {
        // Position is worked out afresh from start and the clock, so it can't drift. Sideways
        // takes 2 seconds a swing and up and down 1.25, so the path repeats after 10.
        double now = milliseconds() / 1000, passed = now - std::exchange(time, now);
        x = start.x + 10 * std::sin(round * 0.5 * time + phase_x);
        y = start.y + 7 * std::cos(round * 0.8 * time + phase_y);
        // Closes part of the gap to 1 or 0 according to the time passed: a twelfth for a sixtieth
        // of a second. After a pause of half a second the factor is 2.5 and would overshoot, hence
        // the clamp.
        glow_alpha = std::clamp(glow_alpha + (costume->worn - glow_alpha) * 5 * passed, 0.0, 1.0);
        const Sprite& wanted = costume->worn ? costume->run : costume->idle;
        if (sprite != &wanted) show(wanted, costume->worn ? 0.2 : 0);
        // Has to follow show(): the afterimages are drawn with the run sprite, so the frame they
        // store must belong to it.
        trail();
    }
    void draw(Canvas& canvas) override {
        for (const Afterimage& image : afterimages)
            canvas.sprite(costume->run, image.frame, image.at.x, image.at.y,
                          {.opacity = image.alpha, .tint = costume->glow, .blend = Blend::add});
        // Five larger copies under the figure, fainter outwards: at full glow coat 1 has opacity
        // 0.63 and scale 1.10, coat 5 has 0.15 and 1.30, and the sine moves each scale by 0.05
        // either way.
        for (int coat = 1; coat <= 5 && glow_alpha > 0.01; coat++) {
            double scale = 1.05 + 0.05 * std::sin(3 * time) + 0.05 * coat, alpha = glow_alpha * (0.75 - 0.12 * coat);
            canvas.sprite(
                *sprite, frame, x, y,
                {.xscale = scale, .yscale = scale, .opacity = alpha, .tint = costume->glow, .blend = Blend::add});
        }
        draw_self(canvas);
    }

private:
    static constexpr double round = 2 * std::numbers::pi;
    static constexpr int afterimage_interval = 4;
    static constexpr double afterimage_alpha_start = 0.7, afterimage_alpha_decay = 0.05;
    struct Afterimage {
        Point at;
        double frame, alpha;
    };
    std::deque<Afterimage> afterimages;  // the oldest first; they fade too fast for more than four
    int afterimage_timer = 0;
    // Random phases keep the three from swaying in step.
    const double phase_x = random(round), phase_y = random(round);
    // Starts at the present time; from 0, the first step would take the whole clock reading as
    // time passed.
    double time = milliseconds() / 1000;

    void trail() {
        // The timer runs down even while the costume is off, so putting it on can leave an image
        // at once. After that there is one every 4 steps. An image starts at 0.7, loses 0.05 a
        // step and is gone at the 14th, so images taken at steps 0, 4, 8 and 12 are the most that
        // meet. Those left behind fade on after the costume is taken off.
        if (--afterimage_timer <= 0 && costume->worn) {
            afterimages.push_back({place(), frame, afterimage_alpha_start});
            afterimage_timer = afterimage_interval;
        }
        for (Afterimage& image : afterimages) image.alpha -= afterimage_alpha_decay;
        std::erase_if(afterimages, [](const Afterimage& image) { return image.alpha <= 0.01; });
    }
};
// Depth 10 puts the costumes in front of the room at 1100 and behind the darkness at 5.
OBJECT(CostumePreview, Instance).depth(10);
VARIANT(objcostume1, CostumePreview, { costume = &costumes[0]; });
VARIANT(objcostume2, CostumePreview, { costume = &costumes[1]; });
VARIANT(objcostume3, CostumePreview, { costume = &costumes[2]; });

// ---- The room

class objDressingRoom : public Instance {
public:
    void created() override { animation_speed = 0.08; }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprDressingRoom, 0, 0, 0);
        for (int row = 0; row < costume_count; row++) canvas.sprite(sprNiche, row, niche(row).x, niche(row).y);
        int worn = row_worn();
        // row_worn() is asked at each draw, so the figure at the mirror changes as soon as a row
        // is chosen. default_row has no entry in the table and needs the plain sprite.
        canvas.sprite(worn == default_row ? sprPlayerIdle : costumes[worn].in_play, frame, before_the_mirror.x,
                      before_the_mirror.y, {.xscale = -1});
    }
};
OBJECT(objDressingRoom, Instance).sprite(sprPlayerIdle).depth(1100);

// The light is out wherever a key is missing.
class objLockedNiches : public Instance {
public:
    void draw(Canvas& canvas) override {
        for (int row = 0; row < costume_count; row++)
            if (is_locked(row)) canvas.sprite(sprNicheLocked, 0, niche(row).x, niche(row).y);
    }
};
OBJECT(objLockedNiches, Instance).no_sprite().depth(5);

// The niches stand at x = 80, 176 and 272, and each preview takes its niche's centre as the start
// of its floating.
ROOM(roomCostumes, Nowhere) {
    plan.place<objDressingRoom>(0, 0)
        .place<objLockedNiches>(0, 0)
        .place<objTitleMusic>(0, 0)
        .place<objcostume1>(niche(0).x, niche(0).y)
        .place<objcostume2>(niche(1).x, niche(1).y)
        .place<objcostume3>(niche(2).x, niche(2).y)
        .place<obj_menu_costumes>(80, 138);
}
