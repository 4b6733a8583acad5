// Somebody is here. He looks for him on the wrong side, and then he looks up.
#include "art/scenery_kit.h"
#include "cast/poses.h"
#include "effects/backdrops.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "sidegames/second_challenge/demon.h"
#include "sidegames/second_challenge/dream.h"
#include "state/room_names.h"

class objTransition_1;

constexpr int looks_left = 170, looks_up = 100, is_seen = 100;  // frames, each from the last

POSES(sprPlayerIdle_poppy_up, vuntari::juice,
      {.nod = -28, .near_hand = {-4, 6}, .far_hand = {6, 8}, .ears = 30, .eye = Pose::wide});

class objvunt_demonenounter : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        act(hear_something());
    }
    Script hear_something() {
        co_await after(looks_left);
        stretch.x = -1;
        co_await after(looks_up);
        stretch.x = 1;
        show(sprPlayerIdle_poppy_up, 0);
        co_await after(is_seen);
        go_to(room_Illusion_vuntlook);
    }
};
OBJECT(objvunt_demonenounter, Instance).sprite(sprPlayerIdle_poppy);

// It rises behind the cups while his back is turned. When he turns round there is only a butterfly's shadow, and it
// grows.
static void flatten(Picture& picture, Colour body) {
    for (Colour& pixel : picture.pixels)
        if (pixel.opacity() && pixel != White) pixel = body;
}
SPRITE(sprUninvitedGuest, {.width = 260, .height = 224, .origin = {110, 224}}, [](Picture& picture, int) {
    {
        Figure f(picture);
        f.outline(Colour{}).group({.at = {110, 224}, .scale = 4.4},
                                  [&] { draw_demon(f, {.lean = 8, .reach = 0.1, .jaw = 0.2, .wings = 0.6}); });
    }
    flatten(picture, 0x341c4c);
});
SPRITE(sprGrowingShadow, {.width = 330, .height = 230, .origin = {165, 115}}, [](Picture& picture, int) {
    {
        Figure f(picture);
        f.outline(Colour{}).group({.at = {165, 118}, .scale = 10}, [&] { draw_butterfly(f, 1); });
    }
    for (Colour& pixel : picture.pixels)
        if (pixel.opacity()) pixel = Ink;
});

class UninvitedGuest : public Instance {
public:
    void created() override { sprUninvitedGuest.frame(0); }  // before the music waits for it
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        const double risen = std::clamp((age - looks_left - 10) / 60.0, 0.0, 1.0);
        if (risen > 0 && age < looks_left + looks_up)
            canvas.sprite(sprUninvitedGuest, 0, 268, 380 - 170 * risen * risen * (3 - 2 * risen), {.xscale = -1});
    }

private:
    int age = 0;
};
OBJECT(UninvitedGuest, Instance).no_sprite().depth(520);

class GrowingShadow : public Instance {
public:
    void created() override { sprGrowingShadow.frame(0); }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        const double grown = (age - looks_left - looks_up) / double(is_seen);
        if (grown <= 0) return;
        const double size = 0.06 + 1.3 * grown * grown;
        canvas.sprite(sprGrowingShadow, 0, 176, 190 - 50 * grown,
                      {.xscale = size, .yscale = size, .opacity = 0.3 + 0.4 * grown});
    }

private:
    int age = 0;
};
OBJECT(GrowingShadow, Instance).no_sprite().depth(-30);

constinit const DreamHour dusk_tea{
    {0x1c1844, 0x3c2864, 0x6c3c74, 0xa85c74}, {0x64406c, 0x482c5c, 0x301c48}, {{66, 44}, 14, 0xf0c8a8}};
static const WorldLook dusk_look = dream_look(dusk_tea);
SPRITE(sprDuskTea, whole_layer, [](Picture& picture, int) { lay_far_end(picture, dusk_tea); });
BACKDROP_LAYER(DuskTea, sprDuskTea, 0.5, 0);
SKY(DuskSky, dusk_look);
static const Land DuskTable = dream_land("the table at dusk", dusk_look).behind<DuskSky, DuskTea>();

// clang-format off
ROOM(roomLevel_Illusion2, DuskTable)
    .map(R"(












######################
######################
)")
    .place<UninvitedGuest>(0, 0)
    .place<GrowingShadow>(0, 0)
    .place<objvunt_demonenounter>(176, 192)
    .place<objTransition_1>(0, 0)
    .like([](RoomPlan& room) {
        serve(room, sugar_lump, 4, 12);
        serve(room, tea_cup, 17.5, 12);
    });
// clang-format on
