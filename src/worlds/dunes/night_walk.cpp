// He leaves the pirates' camp behind and walks into the night. The rocks ahead stand in a suspiciously even row.
#include "art/scenery_kit.h"
#include "cast/poses.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/night.h"

class objTransfer_DD;
class objTransition_1;

class storytimer3_wmusic : public Instance {
public:
    void created() override { act(wait_for_the_mouth()); }
    Script wait_for_the_mouth() {
        stop(snd_running);
        stop(snd_runningcut);
        co_await after(100);
        co_await after(80);
        go_to(roomTransfer_DDTEST);
    }
};
OBJECT(storytimer3_wmusic, Instance).no_sprite();

// He does not know that the camel has taken to him.
VUNTARI(sprNightWalk, vuntari::shuffle, vuntari::plain);

class NightWalker : public Instance {
public:
    void created() override {
        animation_speed = 0.13;
        move(1, 0);
    }
    void draw(Canvas& canvas) override {
        for (double print = 4; print < x - 4; print += 8)
            canvas.box({print, y + 1 + whole(print / 8) % 2, print + 3, y + 2 + whole(print / 8) % 2},
                       night_look.lip[3]);
        draw_self(canvas);
    }
};
OBJECT(NightWalker, Instance).sprite(sprNightWalk);

SPRITE(sprCampAfar, standing(110, 46, 2), [](Picture& picture, int flicker) {
    Scenery s(picture);
    const Colour cloth = mix(night_look.hills[2], Ink, 0.3);
    for (auto [x, size] : {Point{20, 17}, {52, 25}, {86, 15}}) {
        s.flat({{x, 46 - size}, {x + size, 46}, {x - size, 46}}, cloth);
        s.flat({{x, 46 - size / 2}, {x + 3, 46}, {x - 3, 46}}, Ember[1 + (flicker + whole(x / 4)) % 2]);
    }
    s.box(52, 6, 1, 16, cloth).flat({{53, 6}, {63, 8.0 + flicker}, {53, 13}}, cloth).speck(56, 9, Bone[2]);
});
MOVES(sprCampAfar, {.poses = 2, .pace = 11});

SPRITE(sprToothRock, standing(26, 44), [](Figure& f, int size) {
    constexpr Ramp enamel{0xd0c8d8, 0xa098bc, 0x706c9c, 0x4c4878};
    const double top = 30 - 13 * size, half = 6 + 2.5 * size;
    f.form({{13 - half, 46, cusp},
            {11 - half / 2, (top + 44) / 2},
            {9, top, cusp},
            {16 + half / 2, (top + 48) / 2},
            {13 + half, 46, cusp}},
           enamel);
    f.outline(Colour{});
});

ROOM(roomDDWalk, NightDunes)
    .map(R"(
######################
######################
######################
)")
    .place<storytimer3_wmusic>(0, 0)
    .place<objTransition_1>(0, 0)
    .place<objTransfer_DD>(-12, 168)
    .place<NightWalker>(52, 176)
    .like([](RoomPlan& room) {
        landmark(room, sprCampAfar, 2.6, 10.2);
        for (int tooth = 0; tooth < 5; tooth++)
            landmark(room, sprToothRock, 15.6 + 1.45 * tooth, 11.1, (tooth + 1) / 2);
        decorate(room, {{sprBones, 7.5, 1}});
    });
