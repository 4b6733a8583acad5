// What the police make of it: nothing that they could write down.
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/room_names.h"
#include "story/endings/neutral/party.h"
#include "story/endings/neutral/station.h"
#include "story/endings/neutral/station_talk.h"
#include "worlds/picnic/escape/poses.h"

class objSheriff_conclusion4;
class CloseView;
class objTransition;

// Whoever only stands or sits there, and breathes.
class Bystander : public Instance {
public:
    // Set in the constructor because several subclasses override created without calling this one,
    // and would otherwise not get this pace.
    Bystander() { animation_speed = 0.1; }
};
OBJECT(Bystander, Instance).sprite(sprSheriffIdleBlink);

// Adds nothing but a type of its own, by which Conversation finds him and the scene can take him
// away.
class objSheriff_conclusion2 : public Bystander {};
OBJECT(objSheriff_conclusion2, Bystander).sprite(sprSheriffIdleBlink);

class objOfficer_conclusion2 : public Bystander {};
OBJECT(objOfficer_conclusion2, Bystander).sprite(sprOfficerIdleLeftBlink);

// Holds the place on the bench until objVuntneu_sit removes it and sits there instead.
class objVuntneu_sitdummy : public Bystander {};
OBJECT(objVuntneu_sitdummy, Bystander).sprite(sprVuntariPas_sit);

// Whoever has the word uses his hands.
class Conversation : public Instance {
public:
    void step() override {
        // The speaker is known by the portrait in the box, compared by address. With any other
        // portrait, both go back to idling.
        const Sprite* has_the_word = textbox_speaker();
        // The picture is set anew at each step, so no other picture lasts on these two types.
        // Whoever has to walk or turn is therefore exchanged for another class, as leave_him_alone
        // does with Tom.
        for (Instance& tom : all<objSheriff_conclusion2>())
            tom.sprite = has_the_word == &wo_3 ? &sprSheriffHoldsForth : &sprSheriffIdleBlink;
        for (Instance& officer : all<objOfficer_conclusion2>())
            officer.sprite = has_the_word == &wo_1 ? &sprOfficerReports : &sprOfficerIdleLeftBlink;
    }
};
OBJECT(Conversation, Instance).no_sprite();

// ---- The tip

static const Closing scr_neutralconclusion{{}, [] { go_to(roomNewsPaper); }};

class objNeutralconclusionobject : public Instance {
public:
    // alarm[1] runs down to alarm1, so the talk begins 300 steps after he is made, and the
    // newspaper follows when it closes.
    void created() override { alarm[1] = 300; }
    void alarm1() override { tell(the_tip(), scr_neutralconclusion); }
};
OBJECT(objNeutralconclusionobject, Instance).no_sprite();

ROOM(roomGenoVuntEndTalk2, Nowhere) {
    plan.entry([] { loop(snd_prisonamb); })
        .place<NightOffice>(0, 0)
        .place<obj_door>(304, 165,
                         [](obj_door& exhibit) {  // somebody has brought it in
                             exit_door(garden_gate)(exhibit);
                             // After exit_door has dressed it, so that the tint is the last word.
                             exhibit.tint = 0xb0a8cc;
                         })
        .place<objSheriff_conclusion2>(126, 180)
        .place<objOfficer_conclusion2>(226, 180)
        .place<Conversation>(0, 0)
        .place<CloseView>(176, 110)  // before the window
        .place<objNeutralconclusionobject>(0, 0)
        .place<objTransition>(0, 0);
}

// ---- The file is burnt

// Off the bench, and after Tom.
class objVuntneu_sit : public Instance {
public:
    // Takes the dummy's place at the same spot, so the exchange does not show.
    void created() override {
        animation_speed = 0.1;
        depth = -500;
        destroy_all<objVuntneu_sitdummy>();
        act(get_down());
    }
    void alarm4() override { act(leave()); }

private:
    // Takes 420+50+50+21 = 541 steps. Tom begins his last talk at 537, and leave comes no sooner
    // than 120 after that talk, so the two scripts do not overlap.
    Script get_down() {
        co_await after(420);
        sprite = &sprVuntariPas_sitlook;
        co_await after(50);
        animation_speed = 0;
        sprite = &sprVuntariPas_sitdrop;
        frame = 0;
        play(snd_axe_loss);
        co_await after(50);
        frame = 1;
        // 21 steps at 0.5 set him down 10.5 pixels lower. Frame 1 is the drop and frame 0 the
        // landing, chosen by hand while the animation stands still.
        move(0.5, 270);
        co_await after(21);
        halt();
        frame = 0;
        play(snd_walk);
    }
    Script leave() {
        // Looks round for 10 steps before he goes.
        stretch.x = -1;
        co_await after(10);
        stretch.x = 1;
        sprite = &sprVuntariPas_sitwalk;
        animation_speed = 0.2;
        move(0.7, 0);
        // 450 steps at 0.7 are 315 pixels. This is the one way on to the next room, so the cue
        // needs him to be there when the talk closes.
        co_await after(450);
        go_to(roomPrison_conclusion3);
    }
};
OBJECT(objVuntneu_sit, Instance).sprite(sprVuntariPas_sit);

// Each cue names an alarm and its delay: alarm4 sends the boy off after 120 steps, and alarm7
// sends Tom after him 30 later at the same pace.
static const Closing scr_neutralconclusion_leave2{{cue<objVuntneu_sit>(4, 120), cue<objSheriff_conclusion4>(7, 150)}};

// Tom, back from the records room.
class objSheriff_conclusion4 : public Bystander {
public:
    void created() override {
        depth = -500;
        visible = false;
        act(come_back());
    }
    void alarm7() override { walk(0.7); }

private:
    void walk(double pace) {
        sprite = &sprSheriffRun;
        animation_speed = 0.2;
        move(pace, 0);
    }
    Script come_back() {
        co_await after(10);
        // He comes through the door in two stages: unseen for 10 steps, then half visible for 7.
        visible = true;
        opacity = 0.5;
        play(snd_enterdoor);
        co_await after(7);
        opacity = 1;
        co_await after(30);
        sprite = &sprSheriffIdle;
        co_await after(20);
        // 80 steps at 0.6 bring him from 64 to 112, short of the bench at 128.
        walk(0.6);
        co_await after(80);
        halt();
        sprite = &sprSheriffIdle;
        co_await after(10);
        sprite = &sprSheriffIdleLookup;
        play(filesburning);
        co_await after(80);
        sprite = &sprSheriffIdle;
        talk({tom_says("Dear me. That'll be the wiring.#You're free to go, son."),
              tom_says("I'll walk you out.#It's procedure.")},
             scr_neutralconclusion_leave2);
    }
};
OBJECT(objSheriff_conclusion4, Bystander).sprite(sprSheriffIdleBlink);

// The officer would rather not have seen it.
class objOfficer_conclusion4 : public Bystander {
public:
    void created() override { act(slip_away()); }

private:
    // Turns away for 20 steps, then goes 30 pixels to the right and is gone, 420 steps after he
    // was made.
    Script slip_away() {
        co_await after(300);
        stretch.x = -1;
        co_await after(20);
        stretch.x = 1;
        animation_speed = 0.1;
        sprite = &sprOfficerRun;
        move(0.3, 0);
        co_await after(100);
        destroy();
    }
};
OBJECT(objOfficer_conclusion4, Bystander).sprite(sprOfficerIdle);

// Tom, on his way to the records room.
class objSheriff_conclusion3 : public Bystander {
public:
    void created() override {
        // The same spot as in the room plan below; if the two differ, the officer jumps at the
        // exchange.
        create<objOfficer_conclusion4>(191, 121);
        destroy_all<objOfficer_conclusion2>();
        act(see_to_the_file());
    }

private:
    // 300 steps in all, of which 150 at 0.2 take him 30 pixels to the left. The Tom who comes back
    // is a new object, made at the door and not where this one stopped.
    Script see_to_the_file() {
        co_await after(100);
        stretch.x = -1;
        co_await after(50);
        sprite = &sprSheriffRun;
        animation_speed = 0.1;
        move(0.2, 180);
        co_await after(150);
        create<objSheriff_conclusion4>(64, 152);
        destroy();
    }
};
OBJECT(objSheriff_conclusion3, Bystander).sprite(sprSheriffIdleBlink);

static void leave_him_alone() {
    // His position is read before the next line destroys him. If nobody stands there, no Tom goes
    // to the records room and none comes back to end the scene.
    if (const auto* tom = first<objSheriff_conclusion2>()) create<objSheriff_conclusion3>(tom->x, tom->y);
    destroy_all<objSheriff_conclusion2>();
    create<objVuntneu_sit>(128, 135);
}
static const Closing scr_neutralconclusion_leave{{}, leave_him_alone};

class objNeutralconclusionobject2 : public Instance {
public:
    void created() override { alarm[1] = 100; }
    void alarm1() override { tell(the_decision(), scr_neutralconclusion_leave); }
};
OBJECT(objNeutralconclusionobject2, Instance).no_sprite();

// The places of the boy and the officer are repeated in leave_him_alone and objSheriff_conclusion3
// and have to agree with them; Tom's is read from him and may be moved freely.
ROOM(roomPrison_conclusion2, Nowhere) {
    plan.place<WaitingRoom>(0, 0)
        .place<objOfficer_conclusion2>(191, 121)
        .place<objVuntneu_sitdummy>(128, 135)
        .place<objSheriff_conclusion2>(104, 152)
        .place<Conversation>(0, 0)
        .place<CloseView>(284, 110)
        .place<objNeutralconclusionobject2>(0, 0)
        .place<objTransition>(0, 0);
}
