// The foot of the steps, for one who has spared everybody. The sea comes in under the door, and then she does. She
// leaves with it on her horns, so that he has to go after her.
#include "art/figure.h"
#include "effects/camera.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"

class objShake;
class objVuntVoice4;
class obj_finalehead_rise;

constexpr double step_line = 192;  // where he stands

SPRITE(sprDoorHandle, {.width = 11, .height = 11, .origin = {5, 5}}, [](Figure& f, int) {
    f.ball({5, 2.5}, {2.5, 1.8}, Steel).ring({5, 6}, {3, 3}, Gold[1]).ring({5, 6}, {2.2, 2.2}, Gold[3]).outline();
});

class RisingSea : public Instance {
public:
    void created() override {
        level = view.y + view.height + 6;
        act(come_in());
    }
    void step() override;
    void draw(Canvas& canvas) override;
    double level = 0;  // where its surface is

private:
    Script come_in();
    void rise_to(double height, double speed) {
        goal = height;
        pace = speed;
    }

    Ref<Instance> head, door;
    double goal = step_line - 5, pace = 0.25;
    int time = 0;
};
OBJECT(RisingSea, Instance).no_sprite().depth(-300);

// What comes down again of the door.
class DoorHandle : public Instance {
public:
    void created() override { gravity = 0.2; }
    void step() override {
        turn += 9;
        const RisingSea* sea = first<RisingSea>();
        if (y < (sea ? sea->level : step_line)) return;
        for (int drop = 0; drop < 7; drop++) splash_puff(x, y, sprDustred, 100);
        play(snd_watersplash, {.gain = 0.5, .pitch = 1.4});
        destroy();
    }
};
OBJECT(DoorHandle, Instance).sprite(sprDoorHandle).depth(-10);

void RisingSea::step() {
    time++;
    level = approach(level, goal, pace);
    if (!head || !door) return;
    constexpr double from_horns_to_sill = 17;
    door->y = std::min(door->start.y, head->y - from_horns_to_sill - door->sprite->height + door->sprite->origin.y);
    if (door->y < door->start.y) door->turn = 5 * wave(time, 31);
}

Script RisingSea::come_in() {
    co_await after(60);
    while (is_textbox()) co_await after(1);

    door = first(info<obj_door>);
    const double under = door ? door->x : x;
    head = create(info<obj_finalehead_rise>, under, step_line + 30);
    head->depth = layer("Tiles_1") + 1;
    head->move(0.7, 90);
    play(snd_doodadrise);
    rise_to(step_line - 9, 0.1);
    co_await after(70);
    if (head) head->halt();
    co_await after(35);  // they look at each other
    if (head) head->alarm[0] = 1;
    play(snd_earra);
    co_await after(51);
    create<objShake>(x, y);

    co_await after(60);
    create<DoorHandle>(under - 44, view.y - 10);
    co_await after(180);
    play(snd_fallcrash, {.gain = 0.5});
    rise_to(view.y - 10, 1.3);  // he has leapt, and it closes behind him
    co_await after(220);
    go_to(roomNightmare);  // whatever has become of him
}

void RisingSea::draw(Canvas& canvas) {
    constexpr Colour surface = 0xffc078, shallow = 0xb02038, deep = 0x381434;
    const double bottom = view.y + view.height + 10, drowned = std::clamp((step_line - 20 - level) / 180, 0.0, 1.0);
    for (double x = view.x - 8; x < view.x + view.width + 8; x += 4) {
        const double top = std::round(level + 1.5 * wave(x + time, 61) + wave(x - 2 * time, 37));
        canvas.box({x, top, x + 4, bottom}, mix(shallow, deep, drowned), 0.45 + 0.55 * drowned);
        canvas.box({x, top, x + 4, top + 1}, surface, 0.8 * (1 - drowned));
        canvas.box({x, top + 1, x + 4, top + 3}, surface, 0.25 * (1 - drowned));
    }
    canvas.fill(Ink, std::clamp(drowned * 4 - 3, 0.0, 1.0));
}

// The last stretch of the way: nobody else is stopped there.
class FootOfTheSteps : public Instance {};
OBJECT(FootOfTheSteps, Instance).box(0, 0, 80, 224).no_sprite();

static void is_stopped(objPlayer& him) {
    if (!global.pacifist) return;
    destroy_all<FootOfTheSteps>();
    Instance& he = stand_in(info<objVuntVoice4>, him);
    create<objCamera_run_fixed>(0, 0).target = he;
    create<RisingSea>(he.x, he.y);
}
HE_MEETS(FootOfTheSteps, him_alone, is_stopped);
