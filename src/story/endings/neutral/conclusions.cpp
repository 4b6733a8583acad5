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
#include "worlds/picnic/escape/poses.h"

class objSheriff_conclusion4;
class objTransition;

static Line officer_says(std::string_view text) { return {text, &wo_1, &so_officerchat}; }

// Whoever only stands or sits there, and breathes.
class Bystander : public Instance {
public:
    Bystander() { animation_speed = 0.1; }
};
OBJECT(Bystander, Instance).sprite(sprSheriffIdleBlink);

class objSheriff_conclusion2 : public Bystander {};
OBJECT(objSheriff_conclusion2, Bystander).sprite(sprSheriffIdleBlink);

class objOfficer_conclusion2 : public Bystander {};
OBJECT(objOfficer_conclusion2, Bystander).sprite(sprOfficerIdleLeftBlink);

class objVuntneu_sitdummy : public Bystander {};
OBJECT(objVuntneu_sitdummy, Bystander).sprite(sprVuntariPas_sit);

// Whoever has the word uses his hands.
class Conversation : public Instance {
public:
    void step() override {
        const Sprite* has_the_word = textbox_speaker();
        for (Instance& tom : all<objSheriff_conclusion2>())
            tom.sprite = has_the_word == &wo_3 ? &sprSheriffHoldsForth : &sprSheriffIdleBlink;
        for (Instance& officer : all<objOfficer_conclusion2>())
            officer.sprite = has_the_word == &wo_1 ? &sprOfficerReports : &sprOfficerIdleLeftBlink;
    }
};
OBJECT(Conversation, Instance).no_sprite();

// ---- The tip

static Lines the_tip() {
    return {
        officer_says("Sheriff? We've had a tip.#Anonymous. Under the door."),
        officer_says("It's a bit sticky."),
        officer_says("It says the thing in the cell was a demon.#The head, sir. That you shot."),
        officer_says("It says she was living in him.#Without a lease."),
        officer_says("So it was her that did the murders.#He was only, sort of, the premises."),
        officer_says("So he's not to blame. Is he, sir?"),
        tom_says("A demon."),
        tom_says("Thirty-one years I've had this hat.#I've heard it was the drink."),
        tom_says("I've heard it was the moon.#One fellow said it was his twin."),
        tom_says("It was, as it happens.#That's not the point."),
        tom_says("Now it's a lady who lives in a tofu.#Does she take in washing?"),
        tom_says("Let's try it. You be the judge.#Sit up straight."),
        tom_says("Your Honour, the accused held the axe.#But he was occupied at the time."),
        tom_says("By whom, Sheriff?#By royalty, Your Honour."),
        tom_says("And can the court see her?#No, Your Honour. I shot her."),
        tom_says("And where is the body?#She didn't bring one."),
        tom_says("She was a head, Your Honour.#About so high. Off the floor."),
        tom_says("And who says so?#A note that smells of soy sauce."),
        tom_says("They'd have my star by lunch.#They'd give me a room with soft corners."),
        tom_says("We have a form for a head.#We have a form for things that fly."),
        tom_says("I looked. You can't staple them."),
        tom_says("No court would believe it, son.#I was there, and I'm having trouble."),
        tom_says("That's not my hand shaking.#It's a loose cup."),
        tom_says("Drink your tea."),
        tom_says("And let's hope that nobody#has talked to the papers."),
    };
}

static const Closing scr_neutralconclusion{{}, [] { go_to(roomNewsPaper); }};

class objNeutralconclusionobject : public Instance {
public:
    void created() override { alarm[1] = 300; }
    void alarm1() override { talk(the_tip(), scr_neutralconclusion); }
};
OBJECT(objNeutralconclusionobject, Instance).no_sprite();

ROOM(roomGenoVuntEndTalk2, Nowhere)
    .entry([] { loop(snd_prisonamb); })
    .place<NightOffice>(0, 0)
    .place<obj_door>(304, 165,
                     [](obj_door& exhibit) {  // somebody has brought it in
                         exit_door(garden_gate)(exhibit);
                         exhibit.tint = 0xb0a8cc;
                     })
    .place<objSheriff_conclusion2>(126, 180)
    .place<objOfficer_conclusion2>(226, 180)
    .place<Conversation>(0, 0)
    .place<objNeutralconclusionobject>(0, 0)
    .place<objTransition>(0, 0);

// ---- The file is burnt

// Off the bench, and after Tom.
class objVuntneu_sit : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        depth = -500;
        destroy_all<objVuntneu_sitdummy>();
        act(get_down());
    }
    void alarm4() override { act(leave()); }

private:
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
        move(0.5, 270);
        co_await after(21);
        halt();
        frame = 0;
        play(snd_walk);
    }
    Script leave() {
        stretch.x = -1;
        co_await after(10);
        stretch.x = 1;
        sprite = &sprVuntariPas_sitwalk;
        animation_speed = 0.2;
        move(0.7, 0);
        co_await after(450);
        go_to(roomPrison_conclusion3);
    }
};
OBJECT(objVuntneu_sit, Instance).sprite(sprVuntariPas_sit);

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
        visible = true;
        opacity = 0.5;
        play(snd_enterdoor);
        co_await after(7);
        opacity = 1;
        co_await after(30);
        sprite = &sprSheriffIdle;
        co_await after(20);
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
        create<objOfficer_conclusion4>(191, 121);
        destroy_all<objOfficer_conclusion2>();
        act(see_to_the_file());
    }

private:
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

static Lines the_decision() {
    return {
        officer_says("Somebody talked to the papers, sir."),
        officer_says("The prosecutor's rung twice.#He'd like to know what we've got."),
        officer_says("What have we got?"),
        tom_says("Let's see. We've got an axe."),
        tom_says("It went down the lost property chute.#Nobody knows where that comes out."),
        tom_says("We've got a photograph.#That's not his smile."),
        tom_says("I've sat with him all night.#He hasn't got that many teeth."),
        tom_says("We've got witnesses. The good ones are dead.#The rest say he held the door for them."),
        tom_says("We've got a confession.#It's three dots."),
        tom_says("And we've got a hole in my wall,#and one bullet I have to account for."),
        tom_says("Now, if I charge him, I take the oath.#And I say what I saw."),
        tom_says("And if I leave her out, it's a lie,#and he goes down for it."),
        tom_says("I don't say he's clean.#Somebody's not coming home."),
        tom_says("I don't know how much was her.#I don't think he does."),
        tom_says("He'll be asking himself for a good while.#That's longer than we could give him."),
        tom_says("Look at him.#His feet don't reach the floor."),
        tom_says("So here's what the law says.#It says none of that's admissible."),
        tom_says("No evidence, no case."),
        tom_says("We shut it. Quietly.#Like a door with a baby behind it."),
        officer_says("No charges, sir? Not even the axe?"),
        tom_says("What axe."),
        tom_says("No charges. He walks."),
        tom_says("He's good at that.#Mostly to the right."),
        officer_says("People will be angry.#Shouldn't he get protection?"),
        tom_says("Protection's for witnesses.#He'd have to have witnessed something."),
        tom_says("Put a man on his door,#and they'll all know which door."),
        tom_says("No protection. I may walk past, evenings.#For my knee."),
        officer_says("And the newspaper?"),
        tom_says("It'll be round a fish by Friday."),
        tom_says("Besides, he's tofu."),
        tom_says("Nobody's ever remembered tofu."),
        officer_says("There's still his file, sir.#It's in triplicate."),
        tom_says("So it is. Prints, picture, the lot."),
        tom_says("A thing like that follows a boy about.#He'd never get a library card."),
        tom_says("His records want clearing."),
        officer_says("That's a Form 90, sir.#It takes eleven years."),
        tom_says("That's the usual way."),
        tom_says("Dry old room, Records.#All that paper."),
        tom_says("I've often said it was a hazard."),
        tom_says("Have you got a match?"),
        officer_says("You don't smoke, sir."),
        tom_says("I'm thinking of taking it up."),
        tom_says("You've been on since Tuesday.#Go and look at something else."),
        tom_says("If a bell rings, it's a drill."),
        tom_says("You stay there, son.#Finish your cocoa."),
        tom_says("I've some filing to do."),
    };
}

static const Closing scr_neutralconclusion_leave{{}, [] {
                                                     if (const auto* tom = first<objSheriff_conclusion2>())
                                                         create<objSheriff_conclusion3>(tom->x, tom->y);
                                                     destroy_all<objSheriff_conclusion2>();
                                                     create<objVuntneu_sit>(128, 135);
                                                 }};

class objNeutralconclusionobject2 : public Instance {
public:
    void created() override { alarm[1] = 100; }
    void alarm1() override { talk(the_decision(), scr_neutralconclusion_leave); }
};
OBJECT(objNeutralconclusionobject2, Instance).no_sprite();

ROOM(roomPrison_conclusion2, Nowhere)
    .place<WaitingRoom>(0, 0)
    .place<objOfficer_conclusion2>(191, 121)
    .place<objVuntneu_sitdummy>(128, 135)
    .place<objSheriff_conclusion2>(104, 152)
    .place<Conversation>(0, 0)
    .place<objNeutralconclusionobject2>(0, 0)
    .place<objTransition>(0, 0);
