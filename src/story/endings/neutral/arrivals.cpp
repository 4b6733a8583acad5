// Figures for the other conclusions: the police who come in for their talk, and two for a last picture.
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/neutral/party.h"
#include "story/endings/neutral/station.h"
#include "worlds/prison/arrest/poses.h"

class objPacifistconclusionobject;

// Makes a timeline entry that changes an actor's sprite and movement together. The pose is held by
// reference until the entry is played, so it must be a sprite that outlives the timeline, not a
// temporary one.
static Moment walks(int frame, const Sprite& pose, double pace, double direction) {
    return {frame, [&pose, pace, direction](Instance& actor) {
                actor.sprite = &pose;
                actor.animation_speed = 0.1;
                actor.move(pace, direction);
            }};
}
// A walk at pace 0, so the same entry that changes the pose also stops the movement begun before.
static Moment stands(int frame, const Sprite& pose) { return walks(frame, pose, 0, 0); }

// 180 frames at 0.2 bring the sheriff 36 to the right before he stands.
const Timeline PrisonSheriff_conclusion{"PrisonSheriff_conclusion",
                                        {walks(0, sprSheriffRun, 0.2, 0), stands(180, sprSheriffIdleBlink)}};
// The officer comes from the other side: 150 frames at 0.2, which is 30 to the left.
const Timeline PrisonOfficer_conclusion{"PrisonOfficer_conclusion",
                                        {walks(0, sprite1187, 0.2, 180), stands(150, sprOfficerIdleLeftBlink)}};

class objSheriff_conclusion : public Instance {
public:
    void created() override { perform(PrisonSheriff_conclusion); }
};
OBJECT(objSheriff_conclusion, Instance).sprite(sprSheriffRun);

class objOfficer_conclusion : public Instance {
public:
    void created() override { perform(PrisonOfficer_conclusion); }
};
OBJECT(objOfficer_conclusion, Instance).sprite(sprite1187);

// Does nothing but bring in the object that holds the talk.
class checkdialogueconclusion : public Instance {
public:
    void created() override { create(info<objPacifistconclusionobject>, 160, 128); }
};
OBJECT(checkdialogueconclusion, Instance).no_sprite();

// Stands for 150 frames, then moves on to the closing room.
class objTom_conclusion : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        alarm[0] = 150;
    }
    void alarm0() override { go_to(roomCOMPLETEGAME); }
};
OBJECT(objTom_conclusion, Instance).sprite(sprSheriffIdleBlink);

static void blanket(Figure& f, const Pose&) {
    f.flat({{-4, -7}, {4, -7}, {5, 1}, {-7, 2}}, Steel[3]).stroke({{-6, 0}, {4, -1}}, Blood[3]);
}
static const Outfit wrapped_up{.neck = Outfit::no_scarf, .tool = Outfit::no_tool, .droop = 25, .on_body = blanket};
VUNTARI(sprVuntari_blanket, vuntari::shuffle, wrapped_up);

// Walks right at 1 for 280 frames and stops. The blanket sprite is the default; the neutral and
// pacifist flags swap in the player's own pictures. They are read again on stopping, so they
// should not change during the walk, or the run and the rest would not match.
class objVuntari_blanket : public Instance {
public:
    void created() override {
        move(1, 0);
        animation_speed = 0.2;
        if (is_himself()) sprite = &sprPlayerRun;
        alarm[0] = 280;
    }
    void alarm0() override {
        halt();
        if (is_himself()) sprite = &sprPlayerIdle;
    }

private:
    static bool is_himself() { return global.neutral || global.pacifist; }
};
OBJECT(objVuntari_blanket, Instance).sprite(sprVuntari_blanket);
