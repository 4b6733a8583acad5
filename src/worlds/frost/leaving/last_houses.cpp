// The last houses of Vuzezerid: a coffee service on a cliff, one street lamp, and a diving board. When the queen comes
// out the whole street takes her colour, and everybody puts out the light. Nearly everybody.
#include "art/sky.h"
#include "cast/queen_head.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/leaving/last_houses_pictures.h"
#include "worlds/frost/scenery.h"

class DivingBoard;
class objBloodController;
class objCamera_icecinema;
class objCamera_icecinema_pass;
class objTransition_1;
class obj_demoncore;
class obj_runaway;

namespace {

constexpr double street = 176;
constexpr Point lamp_foot{590, street};

const WorldLook blue_hour = frost_under({0x141c44, 0x283c78, 0x6468a4, 0xe8a898});

}

// ---- The sea

SKY(BlueHour, blue_hour);
BACKDROP_LAYER(CoastRange, sprCoastRange, 0.95, 44);
BACKDROP_LAYER(DrownedBay, sprDrownedBay, 0.9, 146);
SPECKS(LastSnow, {.colour = white, .shape = Drifting::flake, .count = 36, .speed = {-0.08, 0.25}, .opacity = 0.9});

// ---- Her presence

// Her shadow on the sky.
SPRITE(sprQueenOnTheSky, {.width = 200, .height = 190, .origin = {100, 104}}, [](Figure& f, int) {
    f.group({.at = {100, 104}, .scale = 4, .mirrored = true}, [&] {
        queen::draw_head(f, {.lid = 0.3, .anger = 30, .look = {0.8, 1}}, 0);
    });
    f.outline(Colour{});
});

// All that is drawn before it turns to jam, as far as she has come out.
class RedHour : public Instance {
public:
    double share = 0;
    int frames_out = 0;  // stays, once she is back

    void step() override {
        const Instance* queen = first(info<obj_demoncore>);
        if (queen) frames_out++;
        share = approach(share, queen ? std::clamp((street - queen->y) / 70, 0.0, 1.0) : 0, 0.02);
    }
    void draw(Canvas& canvas) override {
        if (share == 0) return;
        static const auto jam = [] {
            constexpr Colour tones[] = {0x0c0410, 0x300818, Blood[4], Blood[3], Blood[2], 0xffd8b8};
            std::array<Colour, 256> all;
            for (int light = 0; light < 256; light++) {
                const double at = std::pow(light / 256.0, 1.35) * 5;
                all[light] = mix(tones[static_cast<int>(at)], tones[static_cast<int>(at) + 1], at - std::floor(at));
            }
            return all;
        }();
        auto reddened = [](Colour c) { return jam[(77 * c.red() + 150 * c.green() + 29 * c.blue()) >> 8]; };
        std::vector<Colour>& pixels = canvas.target.pixels;
        if (share == 1) {  // most of the time, and much faster
            std::ranges::transform(pixels, pixels.begin(), reddened);
            return;
        }
        const unsigned hers = whole(share * 256), own = 256 - hers;
        for (Colour& pixel : pixels) {
            const std::uint32_t was = pixel.argb, red = reddened(pixel).argb;
            auto blend = [&](std::uint32_t mask) { return ((was & mask) * own + (red & mask) * hers) >> 8 & mask; };
            pixel = blend(0xff00ff) | blend(0x00ff00);
        }
    }
};
OBJECT(RedHour, Instance).no_sprite().depth(150);

class QueenOnTheSky : public Instance {
public:
    void created() override { sprite->frame(0); }  // takes longer to paint than a frame may, and she comes later
    void draw(Canvas& canvas) override {
        const Instance* queen = first(info<obj_demoncore>);
        if (queen) canvas.sprite(*sprite, 0, queen->x, queen->y + 36, {.opacity = 0.5 * first<RedHour>()->share});
    }
};
OBJECT(QueenOnTheSky, Instance).sprite(sprQueenOnTheSky).depth(600);

// A house or the lamp. Its light goes out so many frames after she has come.
class StreetLight : public Instance {
public:
    int nerve = 0;
    HouseLight then = out;

    void created() override { animation_speed = 0; }
    void step() override {
        if (whole(frame) != lit || first<RedHour>()->frames_out <= nerve) return;
        frame = then;
        play(snd_lockclosed, {.gain = 0.5});
    }
    void draw(Canvas& canvas) override {
        if (sprite == &sprLastLamp && whole(frame) == lit) canvas.sprite(sprLastLampLight, 0, x, y);
        draw_self(canvas);
    }
};
OBJECT(StreetLight, Instance).depth(behind_the_back_walls);

static void build_street(RoomPlan& room) {
    auto light = [&](const Sprite& picture, double x, int nerve, HouseLight then = out) {
        room.place<StreetLight>(x, street + 1, [&picture, nerve, then](StreetLight& it) {
            it.sprite = &picture;
            it.nerve = nerve;
            it.then = then;
        });
    };
    light(sprMilkJugHouse, 96, 0);
    light(sprCupHouse, 214, 0);
    light(sprSugarBowlHouse, 338, 70);
    light(sprTeapotHouse, 450, 110);
    light(sprCoffeePotHouse, 684, 150, watched);
    light(sprLastLamp, lamp_foot.x, 20);
    decorate(room, {{sprFir, 1.5},
                    {sprYoungFir, 9.2},
                    {sprSnowman, 17.6, 1},
                    {sprSledge, 39.4},
                    {sprSnowFence, 47},
                    {sprLifebuoy, 50}});
    nothing_behind(room, {50, 0, 71, 13});
}

static const Land Clifftop =
    frost_land("the last houses", blue_hour).behind<BlueHour, CoastRange, DrownedBay, LastSnow>();

ROOM(roomwater_house, Clifftop) {
    plan.map(R"(
####################################################
###################################################
##################################################                     .
)")
        .entry([] {
            stop(snd_running);
            stop(snd_runningcut);
            stop(snd_terror);
            loop(snd_kaizo2level);
        })
        .place<RedHour>(0, 0)
        .place<QueenOnTheSky>(0, 0)
        .like(build_street)
        .place<DivingBoard>(832, street)
        .place<objBloodController>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<obj_runaway>(-92, street)  // he stops under the lamp, and later on the very end of the board
        .place<objCamera_icecinema>(0, 0)
        .place<objCamera_icecinema_pass>(0, 0);
}
