// Somebody is here. He looks for him on the wrong side, and then he looks up.
#include "art/scenery_kit.h"
#include "cast/poses.h"
#include "effects/backdrops.h"
#include "effects/shake.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "sidegames/second_challenge/demon.h"
#include "sidegames/second_challenge/dream.h"
#include "state/about_room.h"
#include "state/room_names.h"

class objTransition_1;

// Counted from the start, he turns away at 170, turns back at 270 and leaves at 370. The guest and
// the shadow keep their own age against these same numbers, so a change here moves all three
// together.
constexpr int looks_left = 170, looks_up = 100, is_seen = 100;  // frames, each from the last

POSES(sprPlayerIdle_poppy_up, vuntari::juice,
      {.nod = -28, .near_hand = {-4, 6}, .far_hand = {6, 8}, .ears = 30, .eye = Pose::wide});

class objvunt_demonenounter : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        act(hear_something());
    }
    // Turning is done by mirroring the sprite. The room change comes last, as the scene it belongs
    // to ends with it.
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

// It rises behind the table while his back is turned. When he turns round there is only a butterfly's shadow, and it
// grows.
SPRITE(sprUninvitedGuest, {.width = 260, .height = 190, .origin = {130, 190}}, [](Figure& f, int) {
    constexpr Ramp web{0x4c3468, 0x382450, 0x281a3c, 0x1c122c}, hide{0x3c2850, 0x2a1c3c, Ink, 0x100a18};
    for (bool left : {false, true})
        f.group({.at = {130, 0}, .mirrored = left}, [&] {
            f.form({{20, 118, cusp},
                    {66, 76},
                    {122, 62, cusp},
                    {112, 96},
                    {126, 124, cusp},
                    {100, 134},
                    {98, 168, cusp},
                    {66, 164},
                    {30, 190, cusp}},
                   web);
            f.fold({{36, 122}, {76, 94}, {116, 68}})
                .fold({{38, 132}, {78, 122}, {120, 124}})
                .fold({{36, 144}, {70, 144}, {94, 164}});
        });
    f.form({{92, 190, cusp}, {88, 140}, {104, 118}, {156, 118}, {172, 140}, {168, 190, cusp}}, hide);
    // The shift centres the face: x = 184 in its own drawing, at a scale of 0.46, lands on 130.
    f.part([&] { f.group({.at = {130 - 184 * 0.46, 6}, .scale = 0.46}, [&] { draw_demon_face(f, sees_him); }); });
    f.outline(Lilac[3]);
});
SPRITE(sprGrowingShadow, {.width = 330, .height = 230, .origin = {165, 115}}, [](Picture& picture, int) {
    {
        // The braces end the Figure before its pixels are recoloured. Every pixel with some
        // opacity then turns to Ink, so just the outline of the butterfly counts, not its colours.
        Figure f(picture);
        f.outline(Colour{}).group({.at = {165, 118}, .scale = 10}, [&] { draw_butterfly(f, 1); });
    }
    for (Colour& pixel : picture.pixels)
        if (pixel.opacity()) pixel = Ink;
});

class UninvitedGuest : public Instance {
public:
    void created() override { sprUninvitedGuest.frame(0); }  // before the music waits for it
    void step() override {
        age++;
        // The thuds fall at ages 65, 110 and 155, before he first turns at 170. Their gain goes
        // 0.3, 0.6, 0.9, and the shaking grows with them.
        for (int steps = 1; steps <= 3; steps++)  // nearer and nearer
            if (age == 20 + 45 * steps) {
                play(snd_bluedemonland, {.gain = 0.3 * steps});
                screen_shake(2 + steps, 0.5 * steps);
            }
    }
    void draw(Canvas& canvas) override {
        // It starts to rise at age 180, ten frames after he turns away, and is up at 240. The
        // curve is slow at both ends: at 210 it is halfway, at height 284 between 372 and 196. At
        // 270, when he looks round, it is no longer drawn.
        const double risen = std::clamp((age - looks_left - 10) / 60.0, 0.0, 1.0);
        if (risen > 0 && age < looks_left + looks_up)
            canvas.sprite(sprUninvitedGuest, 0, 236, 372 - 176 * risen * risen * (3 - 2 * risen));
    }

private:
    int age = 0;
};
// It is drawn far back, while the shadow's depth of -30 brings that in front.
OBJECT(UninvitedGuest, Instance).no_sprite().depth(520);

class GrowingShadow : public Instance {
public:
    void created() override { sprGrowingShadow.frame(0); }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        // Runs from 0 at age 270 to 1 at 370; the double keeps the division from being cut to
        // whole numbers. At 320 it is 0.5, which gives a size of 0.385 and an opacity of 0.5.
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
    {0x1c1844, 0x3c2864, 0x6c3c74, 0xa85c74}, {0x64406c, 0x482c5c, 0x301c48}, {{66, 44}, 14, 0xf0c8a8}, false};
static const WorldLook dusk_look = dream_look(dusk_tea);
SPRITE(sprDuskTea, whole_layer, [](Picture& picture, int) { lay_far_end(picture, dusk_tea); });
BACKDROP_LAYER(DuskTea, sprDuskTea, 0.5, 0);
SKY(DuskSky, dusk_look);
static const Land DuskTable = dream_land("the table at dusk", dusk_look).behind<DuskSky, DuskTea>();

// The guest and the shadow draw at fixed coordinates, so their place of (0, 0) does not matter.
// What does is that they start together with the actor, because no message passes between them.
ROOM(roomLevel_Illusion2, DuskTable) {
    about(plan).banner = AboutRoom::no_banner;
    plan.map(R"(












######################
######################
)")
        .place<UninvitedGuest>(0, 0)
        .place<GrowingShadow>(0, 0)
        .place<objvunt_demonenounter>(176, 192)
        .place<objTransition_1>(0, 0);
    serve(plan, sugar_lump, 4, 12);
    serve(plan, tea_cup, 17.5, 12);
}
