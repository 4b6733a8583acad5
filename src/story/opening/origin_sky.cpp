// The sky's part in the origin scene. Each of these starts the next by its alarm 0: the beam tears the sky and calls
// the clouds, the clouds call more clouds, and those a mouth. Alarm 5 sends each away again.
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_entry.h"
#include "story/opening/sky_pictures.h"

class objTransition_2;
class objvunt_background2;
class objvunt_background3;
class objvunt_clouds;
class objvunt_clouds2;
class objvunt_demonmouth;
class objvunt_demonmouth2;

template <class Next>
static void start_in(int frames) {
    set_alarm<Next>(0, frames);
}

static void hold_last_frame(Instance& it) {
    it.frame = it.sprite->frames - 1;
    it.animation_speed = 0;
}

// ---- The morning sky, what lies behind it, and the evening sky that closes over that

class objvunt_background : public Instance {
public:
    void created() override {
        animation_speed = 0;
        // Painted now, and not in mid-thunder.
        for (const Sprite* sky : {&sprvunt_background, &sprvunt_background2}) sky->frame(1);
    }
    void alarm0() override { animation_speed = 1; }
    void animation_end() override { hold_last_frame(*this); }
    void destroyed() override {
        create<objvunt_background2>(x, y);
        destroy_all<objvunt_background3>();
    }
};
OBJECT(objvunt_background, Instance).sprite(sprvunt_background).depth(1209);

KIND(objvunt_background3, Instance, sprvunt_background3, {}).depth(1210);

class objvunt_background2 : public Instance {
public:
    void animation_end() override { hold_last_frame(*this); }
};
OBJECT(objvunt_background2, Instance).sprite(sprvunt_background2).depth(1209);

// The sunshine, which goes out.
class objRRShine : public Instance {
public:
    void alarm0() override { fade_away(*this); }
};
OBJECT(objRRShine, Instance).sprite(sprRRShine).depth(20);

// ---- What stands in it meanwhile

class Omen : public Instance {
public:
    void alarm5() override {
        if (visible) fade_out(*this);
    }
};
OBJECT(Omen, Instance);

class objvunt_beam : public Omen {
public:
    void created() override { act(tear_the_sky()); }
    void animation_end() override { hold_last_frame(*this); }
    void keys() override {
        if (key_pressed(key_space)) begin_anew();
    }

    Script tear_the_sky() {
        animation_speed = 0;
        co_await after(200);
        animation_speed = 16;
        create<objTransition_2>(0, 0);
        co_await after(15);
        start_in<objvunt_background>(10);
        start_in<objvunt_clouds>(1);
        start_in<objRRShine>(30);
    }
};
OBJECT(objvunt_beam, Omen).sprite(sprvunt_beam).depth(1100);

class objvunt_clouds : public Omen {
public:
    void alarm0() override { act(roll_in()); }
    Script roll_in() {
        move(3, 270);
        co_await after(35);
        move(0.5, 180);
        co_await after(70);
        move(0.3, 180);
        start_in<objvunt_clouds2>(1);
        play(snd_terror);
        co_await after(10);
        move(0.1, 180);
    }
};
OBJECT(objvunt_clouds, Omen).sprite(sprvunt_clouds).depth(1150);

class objvunt_clouds2 : public Omen {
public:
    void alarm0() override { act(gather()); }
    Script gather() {
        move(0.1, 180);
        fade_in(*this);
        co_await after(fade_frames + 70);
        start_in<objvunt_demonmouth>(1);
    }
};
OBJECT(objvunt_clouds2, Omen).sprite(sprvunt_clouds2).hidden().depth(1160);

// Her lips ...
class objvunt_demonmouth : public Omen {
public:
    void created() override { animation_speed = 0.4; }
    void alarm0() override { act(smile()); }
    Script smile() {
        fade_in(*this);
        co_await after(fade_frames + 10);
        create(info<objvunt_demonmouth2>, rift.x, rift.y).depth = layer("Instances_5");
    }
};
OBJECT(objvunt_demonmouth, Omen).sprite(sprvunt_demonmouth).hidden().depth(50);

// ... and over them her teeth and eyes.
class objvunt_demonmouth2 : public Omen {
public:
    void created() override { act(open_wide()); }
    Script open_wide() {
        animation_speed = 0.4;
        fade_in(*this, 1);
        co_await after(1 + fade_frames + 10);
        create<objvunt_demonmouth>(rift.x, rift.y);  // nobody starts this one
    }
};
OBJECT(objvunt_demonmouth2, Omen).sprite(sprvunt_demonmouth2);
