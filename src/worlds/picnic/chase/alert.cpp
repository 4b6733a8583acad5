#include "worlds/picnic/chase/alert.h"

#include "art/figure.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/physics.h"
#include "worlds/picnic/chase/pictures.h"

class storytimer2;

// ---- Signs

constexpr Sprite::Shape sign_shape{.width = 280, .height = 34, .origin = {140, 17}};
static auto sign(const char* words, const Ramp& ramp, double slope) {
    return [=](Picture& picture, int) {
        draw_tofu_word(picture, words, {140, 17}, {.height = 20, .ramp = ramp, .slope = slope});
    };
}
SPRITE(sprAlert_1, sign_shape, sign("Kindly stop!", Bone, 1));
SPRITE(sprAlert_2, sign_shape, sign("Run.", Gold, -2));
SPRITE(sprAlertgeno_1, sign_shape, sign("Nobody left", Blood, 0));
SPRITE(sprAlertgeno_2, sign_shape, sign("Leave anyway.", Blood, 0));
SPRITE(sprAlert2_DD, sign_shape, sign("Hold on tight!", Pink, 1));
SPRITE(sprAlertgeno_3, sign_shape, sign("No one waves", Blood, 0));
SPRITE(sprAlert2_DD_2, sign_shape, sign("No brakes.", Gold, -2));

// Comes down like a stamp. At some counts of the dead it has other words.
class AlertSign : public Instance {
public:
    const Sprite* grim = nullptr;
    double count = 0;
    bool or_more = false;

    void created() override { stretch = {1.8, 1.8}; }
    void end_step() override {
        stretch.x = stretch.y = approach(stretch.x, 1, 0.2);
        const double kills = kill_counter_get();
        sprite = kills == count || (or_more && kills > count) ? grim : *type.sprite;
    }
};
OBJECT(AlertSign, Instance).depth(-10);
KIND(objAlert_1, AlertSign, sprAlert_1, { grim = &sprAlertgeno_1, count = picnic_total; });
KIND(objAlert_2, AlertSign, sprAlert_2, { grim = &sprAlertgeno_2, count = picnic_total; });
KIND(objAlert2_DD, AlertSign, sprAlert2_DD, { grim = &sprAlertgeno_3, count = sweets_total, or_more = true; });
KIND(objAlert2_DD_2, AlertSign, sprAlert2_DD_2, { grim = &sprAlertgeno_1, count = 312; });

// ---- Their order

class objAlertSystem : public Instance {
    void created() override { act(sound_the_alarm()); }
    Script sound_the_alarm() {
        stop(snd_wait);
        loop(snd_running);
        co_await after(100);
        create<objAlert_1>(176, 96);
        co_await after(105);
        create<objAlert_2>(176, 128);
        co_await after(50);
        go_to(roomStart_run);
    }
};
OBJECT(objAlertSystem, Instance).no_sprite();

class objAlertSystem_water : public Instance {
    void created() override { act(strike_up()); }
    Script strike_up() {
        stop(snd_wait);
        play(snd_happydemonparty);
        co_await after(150);
        create<objAlert2_DD>(176, 96);
        co_await after(90);
        go_to(roomStart_runpink);
    }
};
OBJECT(objAlertSystem_water, Instance).no_sprite();

// ---- The police's own screen: a beacon, and before its light the whole force

SPRITE(sprBeacon, {.width = 56, .height = 46, .origin = {28, 22}, .frames = 12}, [](Figure& f, int frame) {
    f.part([&] {
        f.form({{12, 37, cusp}, {13, 16}, {19, 5}, {28, 2}, {37, 5}, {43, 16}, {44, 37, cusp}}, Blood);
        const double x = 28 + 11 * wave(frame, 12), half = 2 + 5 * std::abs(wave(frame, 12, 3));
        f.ball({x, 22}, {half, 8}, Ember[1]).ball({x, 22}, {half / 2, 4.5}, Cream);
        f.line({{17, 24}, {18, 13}, {23, 7}}, White, 2);
    });
    f.block({28, 40}, {24, 4.5}, Steel, 6);
    for (double bolt : {10, 27, 44}) f.dot({bolt, 39}, Steel[4], 2, 2);
});

class AlertScreen : public Instance {
public:
    static constexpr Point beacon{176, 46};
    static constexpr double road = 200;
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        canvas.fill(Ink);
        for (int band = 0; band < 6; band++) canvas.box({0, road - 56 + band * 7, 352, road}, Blood[3], 0.2);
        for (double way : {time * -3.0, time * -3.0 + 180})
            for (double half : {9, 17})
                canvas.triangle(beacon, beacon + polar(420, way - half), beacon + polar(420, way + half), Blood[3],
                                0.16);
        for (double radius : {26, 36, 48}) canvas.circle(beacon, radius + 2 * wave(time, 30), Blood[2], 0.12);
        canvas.sprite(sprBeacon, time / 10.0, beacon.x, beacon.y);
        draw_the_force(canvas);
        draw_tape(canvas, 0, time);
        draw_tape(canvas, road, -3 * time);
    }

private:
    void draw_the_force(Canvas& canvas) const {
        const Look shadow{.tint = Ink, .silhouette = true};
        const double lead = -20 + 310 * (1 - std::pow(0.985, time));
        canvas.sprite(sprPlayerRun_dash, time / 4.0, lead, road);
        for (int i = 0; i < 5; i++)
            canvas.sprite(i ? sprOfficer_run_charge : sprSheriff_run, time / 4.0 + i * 2, lead - 78 - 36 * i, road,
                          shadow);
    }
    static void draw_tape(Canvas& canvas, double top, int moved) {
        const double height = top > 0 ? 24 : 14, bottom = top + height;
        canvas.box({0, top, 352, bottom}, black);
        for (double x = moved % 48 - 96; x < 400; x += 48) {
            canvas.triangle({x + height, top + 2}, {x + height + 24, top + 2}, {x, bottom - 2}, Blood[3]);
            canvas.triangle({x + height + 24, top + 2}, {x + 24, bottom - 2}, {x, bottom - 2}, Blood[3]);
        }
    }
};
OBJECT(AlertScreen, Instance).no_sprite().depth(1000);

// ---- Rooms

// Whichever controller stands here makes way for a fresh one, and that one leads on.
void start_room(RoomPlan& room) {
    room.entry([] { runner_control(); });
}

VARIANT(objrichesreeflocation, Instance, {});

ROOM(roomAlert_1, Nowhere).place<AlertScreen>(0, 0).place<objAlertSystem>(0, 0);
ROOM(roomStart_run, Nowhere).like(start_room);
ROOM(roomTransition_RichesReef_run, Nowhere).place<storytimer2>(0, 0).entry([] {
    stop(snd_rroverworld);
    stop(snd_genocide);
    destroy_all<objrichesreeflocation>();
});
