// The way to the challenges: a sign on the title, and a screen where pictures are doors. On the first visit somebody
// explains it, and a lock comes off the second challenge.

#include "art/figure.h"
#include "art/fonts.h"
#include "art/interface_pictures.h"
#include "art/panels.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "scenes/actors.h"
#include "sidegames/challenge_screen_pictures.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

class objExplosionInvisible;
class objselecticon;
class objSolidBlock;
class objoptionsbg;
class obj_return;

// ---- Grows while it is pointed at

class GrowingButton : public Instance {
public:
    double scale_current = 1;

    void created() override {
        animation_speed = 0;
        fade_in(*this);
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(*sprite, frame, x, y, {.xscale = scale_current, .yscale = scale_current, .opacity = opacity});
    }

protected:
    void grow(bool hovered) {
        constexpr double largest = 1.1, scale_speed = 0.01;
        // Called once a step, so it takes ten frames from 1 to 1.1 and as many back.
        scale_current = approach(scale_current, hovered ? largest : 1, scale_speed);
    }
    // Counts on an origin in the middle of the picture: one of 40 by 30 at (100, 100) reaches from
    // (80, 85) to (120, 115).
    virtual Box reach() const {  // as large as it was drawn, however large it shows
        return Box{0, 0, double(sprite->width), double(sprite->height)}.moved(x - sprite->width / 2.0,
                                                                              y - sprite->height / 2.0);
    }
    static bool somebody_points() {  // a mouse that happens to lie there, or a pointer that a key has hidden, does not
        return objcursor::is_in_use() || !exists<objcursor>();
    }
};
OBJECT(GrowingButton, Instance);

// ---- On the title

class objChallengeLevels : public GrowingButton {
public:
    void created() override {
        if (global.storeless) return destroy();
        GrowingButton::created();
    }
    void step() override {
        const objcursor* pointer = first<objcursor>();
        const bool hovered =
            somebody_points() && (reach().contains(mouse_in_room()) || (pointer && reach().contains(pointer->place())));
        grow(hovered);
        // A release of the pad counts only after a press that this button has seen itself, though
        // the press may have been anywhere. The mouse needs no such proof.
        pressed_here |= pad_pressed(0, pad_bottom);
        if (hovered && (mouse_released() || (pressed_here && pad_released(0, pad_bottom)))) leave();
    }
    void draw(Canvas& canvas) override {
        GrowingButton::draw(canvas);
        canvas.sprite(sprcursor, 0, x - 33, y + 21, {.opacity = opacity});  // no key leads there, only the pointer
        canvas.text("challenges", x, y + 26,
                    {.font = &fnt_options, .opacity = opacity, .across = 0.5, .down = 0.5, .outline = Ink});
    }

protected:
    Box reach() const override { return {x - 38, y - 18, x + 26, y + 32}; }  // with the hand and the word

private:
    bool pressed_here = false;  // or the press that leads back to the title would lead away again

    void leave() {
        // The button only sets alarm 3 of objoptionsbg to one frame; the way to the challenges
        // goes on from there.
        set_alarm<objoptionsbg>(3, 1);
        destroy_all<objselecticon>();
        destroy();
    }
};
OBJECT(objChallengeLevels, GrowingButton).sprite(sprChallengeLevels).depth(-900);

// ---- The pictures

class objkaizointro;

class PictureDoor : public GrowingButton {
public:
    std::string_view leads_to;
    const Type *bubble = nullptr, *message = nullptr;  // what a butterfly says of it
    // The first is read by WayToTitle; the second remembers the last frame, so that a bubble comes
    // at most once for each visit of the pointer.
    bool was_cursor_over = false, was_over = false;

    void step() override {
        if (exists<objkaizointro>()) return;
        const objcursor* pointer = first<objcursor>();
        const bool cursor_over = somebody_points() && pointer && reach().contains(pointer->place() + Point{3, 4});
        const bool hovered = cursor_over || (somebody_points() && reach().contains(mouse_in_room()));
        was_cursor_over = cursor_over;
        // True in the first frame of pointing only, because exchange() returns the old value and
        // stores the new one. If the message is still there, no second bubble is made, and none
        // follows until the pointer has left and come back. Doors without a bubble stop before
        // message is dereferenced, so the two have to be set together.
        if (hovered && !std::exchange(was_over, hovered) && bubble && !first(*message))
            create(*bubble, x, y).depth = layer("Instances_1");
        // Needed for leaving: when nobody points, the condition above stops before exchange() and
        // would leave was_over true.
        was_over = hovered;
        grow(hovered);
        // The pad opens a door only with the cursor on it. released() is an event of its own and
        // so repeats the check for the talk.
        if (cursor_over && pad_connected(0) && pad_released(0, pad_bottom)) enter();
    }
    void released() override {
        if (!exists<objkaizointro>()) enter();
    }

private:
    void enter() {
        go_to(leads_to);
        stop(snd_yearstart);
        stop(snd_seawaves);
        destroy_all<objcursor>();
    }
};
OBJECT(PictureDoor, GrowingButton);

class objTalkingbutterfly_ChLvl1;
class objTalkingbutterfly_ChLvl2;
class objTalkingbutterfly_blankbubbleChLvl1;
class objTalkingbutterfly_blankbubbleChLvl2;

KIND(objChLvl1, PictureDoor, sprChLvl1, {
    leads_to = challengeroom1wait;
    bubble = &info<objTalkingbutterfly_blankbubbleChLvl1>;
    message = &info<objTalkingbutterfly_ChLvl1>;
});
class objChLvl2 : public PictureDoor {
public:
    objChLvl2() {
        leads_to = challengeroom2wait;
        bubble = &info<objTalkingbutterfly_blankbubbleChLvl2>;
        message = &info<objTalkingbutterfly_ChLvl2>;
    }
    void step() override {
        // Set in every step and before the base, whose reach() measures the current picture. The
        // lock is off in the first step after objkaizointro has gone.
        sprite = exists<objkaizointro>() ? &sprChLvlLocked : &sprChLvl2;
        PictureDoor::step();
    }
};
OBJECT(objChLvl2, PictureDoor).sprite(sprChLvlLocked);
KIND(CastDoor, PictureDoor, sprCastDoor, { leads_to = roomEnemyNames; });
KIND(SushiDoor, PictureDoor, sprSushiDoor, { leads_to = roomSushiClicker; });
KIND(objChLvlLocked, Instance, sprChLvlLocked, { opacity = 0.5; });

// What opens the picture under the pointer, or turns the last page of the talk, must not lead back to the title as
// well. So the way back waits for whoever points, and for whoever is still tapping.
class WayToTitle : public Instance {
public:
    void step() override {
        constexpr int pause = 40;  // frames
        bool is_pointed_at = false;
        for (const PictureDoor& door : all<PictureDoor>()) is_pointed_at |= door.was_cursor_over;
        // Taken before the count goes down, and a held key renews the count only while something
        // waits. A last tap sets 40; the way back then stays away for 40 more frames and returns
        // in the next. A key held later, with nobody pointing, starts nothing.
        const bool waits = is_pointed_at || exists<objkaizointro>() || tapping > 0;
        if (tapping > 0) tapping--;
        if (waits && (key_held('Z') || pad_held(0, pad_bottom))) tapping = pause;
        waits ? put_away<obj_return>() : bring_back<obj_return>();
    }

private:
    int tapping = 0;  // frames until that is over
};
OBJECT(WayToTitle, Instance).no_sprite();

// ---- The first visit

SPRITE(sprReadOnHint, {.width = 160, .height = 13, .origin = {80, 6}, .frames = 2}, [](Picture& picture, int pad) {
    draw_hints(picture, {80, 6}, {{"Z", FaceButton::bottom, "or a click: read on"}}, pad);
});

// The second door and the shaking lock both stand here, so that the one can cover for the other.
constexpr Point lock_place{80, 160};

class objChLvlLocked_shake;
// A const at namespace scope has internal linkage by default; declaring it extern first makes it
// external.
extern const Closing scr_deactivate_challengeintro;
const Closing scr_deactivate_challengeintro{{}, [] { create<objChLvlLocked_shake>(lock_place.x, lock_place.y); }};

// Its mere existence tells the others that the talk is on: the doors do not answer, the second
// shows its lock, the table hides its hint and the way back waits. On the first visit it starts
// the talk in alarm0() and lives until objChLvlLocked_shake destroys it; on later visits it goes
// at once in created().
class objkaizointro : public Instance {
public:
    void created() override {
        // That the entry is there decides, not what it holds.
        if (!saved::kaizomainmenu.is_there()) {
            alarm[0] = 100;
            return;
        }
        global.kaizomainmenu = saved::kaizomainmenu.get();
        destroy();
    }
    void alarm0() override {
        auto tells = [](std::string_view text) { return Line{text, nullptr, &so_chat_low}; };
        talk({tells("Welcome to the challenges."),
              tells("They are served one at a time,#and each is harder to swallow."),
              tells("None of it counts for the story.#The saved game stays as it is."),
              tells("Whoever finishes one may say so at parties.#There is no other reward."),
              tells("The demon above the table is not part of it.#She only came to watch."),
              tells("Please do not wave.")},
             scr_deactivate_challengeintro);
    }
    void draw(Canvas& canvas) override {
        // The condition picks the frame: 0 without a pad, 1 with one.
        if (is_textbox_active()) canvas.sprite(sprReadOnHint, pad_connected(0), 252, 58);
    }
    // Reached on both paths, so the way back to the title is made at once on later visits, but on
    // the first only when the lock has burst.
    void destroyed() override { create<obj_return>(144, 185); }
};
OBJECT(objkaizointro, Instance).no_sprite().depth(-1e9);

// ---- The lock

// Its hasp stays where it falls; the rest of it is debris.
class objChLvlLocked_piece1 : public objEntity {
public:
    objChLvlLocked_piece1() {
        hp = 100;
        feel_every_fall();
        ground_frict = 0.1;
        x_bounce = y_bounce = 0.3;
    }
    void created() override {
        objEntity::created();
        frame = random_whole(0, sprite->frames - 1);
    }
};
OBJECT(objChLvlLocked_piece1, objEntity).sprite(sprChLvlLocked_piece1);
KIND(objChLvlLocked_piece2, objPiece, sprChLvlLocked_piece2, {});
KIND(objChLvlLocked_piece3, objPiece, sprChLvlLocked_piece3, {});
KIND(objChLvlLocked_piece4, objPiece, sprChLvlLocked_piece4, {});

class objChLvlLocked_shake : public Instance {
public:
    void created() override {
        // The door still shows the same locked picture at this place; left visible, it would stand
        // still behind the jiggling one.
        for (objChLvl2& door : all<objChLvl2>()) door.visible = false;
        alarm[0] = 100;
    }
    void step() override {
        constexpr double jiggle_intensity = 2;
        // Counted from start and not from x, so the lock stays within 2 of its place instead of
        // wandering off.
        x = start.x + random(-jiggle_intensity, jiggle_intensity);
        y = start.y + random(-jiggle_intensity, jiggle_intensity);
    }
    void alarm0() override { destroy(); }
    void destroyed() override {
        for (objChLvl2& door : all<objChLvl2>()) door.visible = true;
        saved::kaizomainmenu.set(global.kaizomainmenu);
        global.kaizomainmenu = true;
        // This is what unlocks: without objkaizointro the doors answer, the second takes its open
        // picture, and obj_return is made.
        destroy_all<objkaizointro>();
        create<objExplosionInvisible>(x, y);
        // Written out by hand, each within one of lock_place; whoever moves that has to move these
        // as well.
        create<objChLvlLocked_piece1>(81, 161);
        create<objChLvlLocked_piece2>(79, 160);
        create<objChLvlLocked_piece3>(80, 160);
        create<objChLvlLocked_piece4>(81, 161);
        play(snd_cannon);
    }
};
OBJECT(objChLvlLocked_shake, Instance).sprite(sprChLvlLocked).depth(-1);

// ---- The room

class ChallengeTable : public Instance {
public:
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (exists<objkaizointro>()) return;
        canvas.sprite(sprcursor, 0, 148, 169);  // no key opens them, only the pointer
        canvas.text("choose a picture", 159, 170, {.font = &fnt_options, .down = 0.5, .outline = Ink});
    }
};
OBJECT(ChallengeTable, Instance).sprite(sprChallengeTable).depth(1000);

// Floats above the table, and follows the pointer with her eyes.
class Hostess : public Instance {
public:
    int age = 0;
    void step() override { y = start.y + 3 * wave(++age, 240); }
    void draw(Canvas& canvas) override {
        const Point pointed = exists<objcursor>() ? first<objcursor>()->place() : mouse_in_room();
        const int glance = pointed.x < x - 50 ? 0 : pointed.x > x + 50 ? 2 : 1;
        // Each glance has four pictures in a row, and each picture stays for 8 frames: pointing
        // far to the right at age 20 gives 2 * 4 + 2 = 10. Rounding y lets her float by whole
        // pixels.
        canvas.sprite(*sprite, glance * 4 + age / 8 % 4, x, std::round(y));
    }
};
OBJECT(Hostess, Instance).sprite(sprHostess).depth(10);

// Painted by the backdrop; there is only something for the lock to fall on.
static const Land Tabletop = Land("a painted table").letter<objSolidBlock>('#');

ROOM(roomChallengeLevels, Tabletop) {
    about(plan).clicks_turn_pages = true;
    plan.map(R"(
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
######################
)")
        .place<ChallengeTable>(0, 0)
        .place<Hostess>(176, 100)
        .place<objChLvl1>(80, 88)
        .place<objChLvl2>(lock_place.x, lock_place.y)
        .place<CastDoor>(272, 88)
        .place<SushiDoor>(272, 160)
        .place<objkaizointro>(0, 0)
        .place<WayToTitle>(0, 0)
        .place<objcursor>(0, 0);
}

// ---- A moment in the dark before each challenge

class ChallengeWait : public Instance {
public:
    std::string_view leads_to;
    void created() override {
        // Speed 0 keeps the frame that a kind has chosen: both share one sprite, and
        // objchallengwait2 stays at frame 1.
        animation_speed = 0;
        alarm[0] = 50;
    }
    void alarm0() override { go_to(leads_to); }
};
OBJECT(ChallengeWait, Instance);
KIND(objchallengwait1, ChallengeWait, sprChallengeWait, { leads_to = roomkaizo_1; });
KIND(objchallengwait2, ChallengeWait, sprChallengeWait, {
    leads_to = roomkaizo_dungeon_intro;
    frame = 1;
});

// The doors lead to these two rooms and not to the challenges themselves; the one instance in each
// waits 50 frames and goes on.
ROOM(challengeroom1wait, Nowhere) { plan.place<objchallengwait1>(176, 112); }
ROOM(challengeroom2wait, Nowhere) { plan.place<objchallengwait2>(176, 112); }
