// How the second fight begins, and how it ends.
#include "art/brush.h"
#include "cast/devil.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/pause.h"
#include "worlds/dunes/boss/head.h"
#include "worlds/trials/boss/devil.h"

// Brings the devil back out of a cube for the second fight, and plays his death by breaking a
// drawn picture of him into shards. The waiting cube runs a timed script that places the player
// first and the devil last. At his end obj_demonbreak sets up a white freeze, then shakes and
// bleeds while its pictures crack, and leaves a door behind. The pictures are computed by crack(),
// which assigns every pixel to a shard and pushes the shards outwards from the heart.
class demonfightfinale_wait;
class objAxe;
class objDemonMagic_1;
class objExplosionLesserInvisibleNoPar3;
class objHead_ball_cube;
class objHead_ball_cube_2;
class objLevel;
class objPlayerSpawnPoint;
class objShake_demon;
class objWhiteDefeat;
class obj_demonbreak;
class obj_demoncube_door_bossend;
class objvunt_freezeframe;

// The cube cannot keep him down.
class demonfightfinale_wait_cube : public Instance {
public:
    void created() override {
        animation_speed = 0.5;
        act(spit_him_out());
    }
    void step() override {
        jiggle.step(*this);
        stretch.x = 1;
    }
    void destroyed() override { dust_burst(*this, sprDustred); }

private:
    Jiggle jiggle;

    Script spit_him_out() {
        co_await after(50);
        create<objPlayerSpawnPoint>(x, y);
        co_await after(1);
        create<objLevel>(-50, -50);
        create<objExplosionLesserInvisibleNoPar3>(199, y);
        play(snd_jump);
        jiggle.start(*this);
        dust_burst(*this, sprDustred);
        co_await after(10);
        // He appears 61 frames after the cube, at the mark left waiting in the room; without a
        // mark no devil is created. His own created() then removes the mark.
        if (const Instance* mark = first(info<demonfightfinale_wait>)) create<objYellowDevilBoss>(mark->x, mark->y);
        destroy();
    }
};
OBJECT(demonfightfinale_wait_cube, Instance).sprite(spr_demoncube_idle).depth(-10);
STANDS_STILL(demonfightfinale_wait_cube);

// ---- He cracks like an egg

namespace {

constexpr Point heart{48, 40};  // of the pictures: his place
constexpr int shards = 13, last_frame = 9, last_whole_frame = 4;

// Both pictures share this size and origin, so the frozen one and the breaking one sit at the same
// place.
constexpr Sprite::Shape broken(int frames) { return {.width = 96, .height = 72, .origin = heart, .frames = frames}; }

void aghast(Figure& f, double despair) {
    f.group({.at = heart + Point{0, 22}}, [&] {
        devil::draw(f, {.tilt = -14 + 8 * despair,
                        .near_foot = {-10, 0},
                        .far_foot = {12, 5 - 5 * despair},
                        .near_hand = {-24, 33 - 14 * despair},
                        .far_hand = {24, 35 - 14 * despair},
                        .grin = 0,
                        .lid = 0.6 * despair,
                        .pupil = 0.25,
                        .droop = 15 + 45 * despair});
    });
}

// From his heart.
Point middle_of_shard(int shard) {
    // Shards 0 to 3 lie 7 pixels from the heart, at 25, 115, 205 and 295 degrees. The other nine
    // form an outer ring, 40 degrees apart, which closes the full circle; scatter makes their
    // distances uneven.
    return polar(shard < 4 ? 7 : 18 + 5 * brush::scatter(shard, 3), shard < 4 ? 90 * shard + 25 : 40 * shard);
}

int shard_at(int x, int y) {
    // Built once and kept, because crack() asks for a shard up to five times per pixel.
    static const std::vector<Point> middles = [] {
        std::vector<Point> all;
        for (int shard = 0; shard < shards; shard++) all.push_back(middle_of_shard(shard));
        return all;
    }();
    // The lumps shift the place a little before the nearest middle is sought, so the cracks run
    // crooked and not in straight lines.
    const Point place = Point{x + 4 * brush::lumps(x / 4.0, y / 4.0) - 2, y + 2.0} - heart;
    return static_cast<int>(
        std::ranges::min_element(middles, {}, [&](Point middle) { return distance(place, middle); }) - middles.begin());
}

void crack(Picture& picture, int frame) {
    // He is drawn whole on a picture of his own first. Reading from one and writing to the other
    // keeps moved pixels from being cut and moved again.
    Picture whole_devil(picture.width, picture.height);
    {
        Figure f(whole_devil);
        aghast(f, std::min(1.0, frame / 6.0));
    }
    // The cracks reach 6 pixels from the heart in frame 0, 26 in frame 4 and 51 in frame 9. The
    // shards stay together up to frame 4, then part by 0.13 in frame 5 and by 0.65 in frame 9,
    // where a middle 7 pixels out has moved about 4.5.
    const double cracked = 6 + 5 * frame, apart = 0.13 * std::max(0, frame - last_whole_frame);
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            Colour colour = whole_devil.at(x, y);
            if (!colour.opacity()) continue;
            const int shard = shard_at(x, y);
            if (distance({1.0 * x, 1.0 * y}, heart) < cracked) {
                if (shard != shard_at(x + 1, y) || shard != shard_at(x, y + 1)) colour = Blood[3];
                // Runs after the red edge and wins where a pixel borders other shards on both
                // sides.
                if (shard != shard_at(x - 1, y) || shard != shard_at(x, y - 1)) colour = White;
            }
            const Point way = middle_of_shard(shard);
            picture.set(x + whole(way.x * apart), y + whole(way.y * apart * (way.y > 0 ? 0.5 : 1)), colour);
        }
    }
}

}

SPRITE(spr_demonbreak, broken(last_frame + 1), [](Picture& picture, int frame) { crack(picture, frame); });

SPRITE(spr_demonbreak_freezeframe, broken(1), [](Figure& f, int) {
    const Figure::Curve cut{heart + Point{-24, 20}, heart + Point{-2, 2}, heart + Point{26, -24}};
    aghast(f, 0);
    // The wide red line goes first, so the thin white one leaves it showing on either side.
    f.outline().line(cut, Blood[2], 4).line(cut, White);
});

// The world goes white, and both hold still.
class obj_demonbreak_freezeframe : public FreezeFrame {
public:
    void created() override {
        FreezeFrame::created();
        // Turns it towards the winner at once, before the first step. This needs
        // objvunt_freezeframe to exist already, which is why obj_demonbreak creates that one
        // first.
        step();
    }
    void step() override {
        if (const Instance* winner = first(info<objvunt_freezeframe>)) stretch.x = winner->x > x ? 1 : -1;
    }
    void alarm0() override {
        bring_back<objPlayer1>();
        bring_back<obj_demonbreak>();
        bring_back<objAxe>();
        destroy_all<objWhiteDefeat, objvunt_freezeframe>();
        destroy();
    }
};
OBJECT(obj_demonbreak_freezeframe, FreezeFrame).sprite(spr_demonbreak_freezeframe).depth(-0.5);

class obj_demonbreak : public Instance {
public:
    double jiggle_intensity = 2;

    void created() override {
        animation_speed = 0.1;
        const objPlayer1* player = first<objPlayer1>();
        stretch.x = player && player->x > x ? 1 : -1;
        destroy_all<objHead_ball_cube, objHead_ball_cube_2, objDemonMagic_1>();
        free_whoever_is_held();
        global.is_room_reset = false;
        alarm[0] = 1;
        create(info<objWhiteDefeat>, 176, 112).depth = layer("Instances_1");
        if (player) create<objvunt_freezeframe>(player->x, player->y);
        create<obj_demonbreak_freezeframe>(x, y);
    }
    void alarm0() override { loop(snd_bloodclot); }
    void step() override {
        // Shaken around the starting point and not around the last place, so he does not drift
        // away.
        x = start.x + random(-jiggle_intensity, jiggle_intensity);
        y = start.y + random(-jiggle_intensity, jiggle_intensity);
        bleed(place(), 20);
        create<objShake_demon>(x, y);
        free_whoever_is_held();
    }
    // Ten pictures at 0.1 a frame take about 100 frames before the script starts.
    void animation_end() override { act(leave_the_cube()); }
    void destroyed() override {
        create<objShake_demon>(x, y);
        play(snd_lightning);
        stop(snd_bloodclot);
        cut_off(yellowdevilfight);
    }

private:
    Script leave_the_cube() {
        frame = last_frame;
        // Holds the last picture; otherwise the animation would start over and end a second time
        // while the script is still waiting.
        animation_speed = 0;
        co_await after(1);
        opacity = 0.5;
        co_await after(7);
        // Created before destroy(), whose destroyed() stops the looping sound and cuts off the
        // music of the fight.
        create<obj_demoncube_door_bossend>(176, 98);
        destroy();
    }
};
OBJECT(obj_demonbreak, Instance).sprite(spr_demonbreak);
