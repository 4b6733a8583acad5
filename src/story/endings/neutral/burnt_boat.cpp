// Back at the jetty. Zid has seen to the boat, and the island comes down to dinner.
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "props/chef_pictures.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "story/endings/neutral/boat.h"
#include "story/endings/neutral/coven.h"
#include "story/endings/neutral/party.h"
#include "story/endings/sets.h"
#include "worlds/picnic/escape/poses.h"

class FirelitLanding;
class objShake_demon;
class objsheriff_flee;
class objTransition;

// The burning hull. Each step ages the loose flames, drops the spent ones and adds ten more; draw
// puts those and the tall tongues behind the hull and a low row in front of it.
class objboat_burnt : public Instance {
public:
    void step() override {
        age++;
        for (Flame& flame : flames) {
            flame.age++;
            flame.speed = std::max(0.0, flame.speed - 0.1);
            flame.at = flame.at + polar(flame.speed, flame.direction);
            // A flame that starts at 1.5 has shrunk to nothing after about 30 frames, which can be
            // before its life of 25 to 35 is over. That is why both are tested below.
            flame.size -= 0.05;
            flame.turn += 2;
        }
        std::erase_if(flames, [](const Flame& flame) { return flame.age >= flame.life || flame.size <= 0; });
        // Added after the spent ones are gone, so each is drawn at least once at age 0. With lives
        // of at most 35 frames there are never more than 350.
        for (int i = 0; i < 10; i++)
            flames.push_back({{random(x - 40, x + 41), random(y + 25, y + 45)},
                              random(2, 10),
                              random(85, 95),
                              random(1.5, 3),
                              random(360),
                              random(sprDustgreen_1.frames),
                              random_whole(25, 35)});
    }
    void draw(Canvas& canvas) override {
        for (const Flame& flame : flames) {
            // Runs from 0 towards 1 and turns the flame from orange to red. The opacity stays full
            // for the first half of its life, then falls: 21 frames into a life of 28 gives 0.75,
            // and so 0.5.
            const double old = double(flame.age) / flame.life;
            canvas.sprite(sprDustgreen_1, flame.frame, flame.at.x, flame.at.y,
                          {.xscale = flame.size,
                           .yscale = flame.size,
                           .turn = flame.turn,
                           .opacity = std::min(1.0, 2 - 2 * old),
                           .tint = mix(0xffa040, 0xff0000, old),
                           .silhouette = true,
                           .blend = Blend::add});
        }
        // The order wraps the hull in fire: tall tongues from a foot at 38 behind it, short ones
        // from 49 in front. Different seeds keep the two rows from flickering alike.
        tongues(canvas, 38, 62, 0);
        draw_self(canvas);
        tongues(canvas, 49, 14, 1);
    }

private:
    struct Flame {
        Point at;
        double speed, direction, size, turn, frame;
        int life, age = 0;
    };
    std::vector<Flame> flames;
    int age = 0;

    void tongues(Canvas& canvas, double foot, double tallest, int seed) const {
        constexpr Colour heat[] = {Ember[2], Ember[1], Gold[1]};
        for (int across = -48; across < 48; across++) {
            const double left = x + across, lick = brush::lumps(across / 5.0, age / 9.0, seed);
            // The fourth power keeps the foot nearly level amidships and lifts it at the ends: by
            // 0.75 at 24 across, but by 12 at 48.
            const double base = y + foot - 12 * std::pow(across / 48.0, 4) + 2 * lick;  // along the hull
            // Divided by 49 and not 48, so the root is still about 0.2 at the outermost column and
            // the fire does not shrink to nothing there.
            double high = tallest * (0.3 + lick * lick) * std::sqrt(1 - std::pow(across / 49.0, 2));
            // Each colour is painted over the one before and is shorter, so the hottest lies at
            // the foot: 20 is followed by 13 and then 7.75. The floor of 0 keeps the box from
            // turning upside down.
            for (Colour colour : heat) {
                canvas.box({left, base - high, left + 1, base}, colour);
                high = std::max(0.0, high * 0.75 - 2);
            }
        }
    }
};
OBJECT(objboat_burnt, Instance).sprite(sprboat_burnt).depth(0);

class objlilly_burn : public Instance {
public:
    void created() override { animation_speed = 0; }
    void alarm0() override { act(take_her_leave()); }

private:
    // Waves for 60 frames, then is gone.
    Script take_her_leave() {
        show(sprTwo_idlebye, 1);
        play(snd_extraheart);
        co_await after(60);
        destroy();
    }
};
OBJECT(objlilly_burn, Instance).sprite(sprTwo_Idle).depth(-5);

// ---- The hosts

// They have stood there all the time. One after the other they light up.
class objwarlock : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        // A random first frame keeps the hosts from walking in step.
        frame = random_whole(0, sprite->frames - 1);
        move(0.3, 180);
        alarm[0] = 350;
        tint = 0x30284c;
        const int place = count<objwarlock>();
        // The hosts light up 10 frames apart. The count has to include the host itself: with a
        // dark_for of 0 the countdown would be skipped and the tint would stay dark.
        dark_for = 10 * place;
        // Mixes the heights along the row: places 1, 2 and 3 give 1.09, 0.95 and 1.16.
        stretch = {1, 0.88 + 0.07 * (place * 3 % 5)};  // some have burnt longer than others
    }
    void step() override {
        if (dark_for > 0 && --dark_for == 0) tint = white;
    }
    void alarm0() override {
        sprite = &sprwarlockrun_idle;
        halt();
    }
    void draw(Canvas& canvas) override {
        if (dark_for == 0) ending::glow(canvas, wick(), 9, Gold[2]);
        draw_self(canvas);
    }
    // Follows the host's height, so the light sits on a short candle as well as a tall one.
    // LightsOut draws its flames at the same point.
    Point wick() const { return {x, y - 24 * stretch.y}; }

private:
    int dark_for = 0;  // frames
};
OBJECT(objwarlock, Instance).sprite(sprwarlockrun).depth(10);

// Its alarm ends the scene, 500 frames after the hosts appear. LightsOut is created with it and is
// fully dark by 420, which leaves 80 frames of candlelight.
class objobsdemon : public Instance {
public:
    void created() override {
        move(0.3, 180);
        alarm[0] = 500;
    }
    void step() override { sway(*this); }
    void alarm0() override {
        go_to(roomMAINCREDITS);
        stop(burningboat);
    }
};
OBJECT(objobsdemon, Instance).sprite(sprobsdemon).depth(-5);

// ---- The guests

class objoff1_flee : public Excursionist {
public:
    void created() override { act(arrive()); }

private:
    // Each guest's part is a script that runs in by time and then waits for cues on its alarms.
    // The waits stand in order, so cue 1 has to come before cue 2.
    Script arrive() {
        run_for_the_boat(sprOfficer_ending_runl);
        co_await after(198);
        halt();
        stretch.x = -1;
        sprite = &sprOfficerIdlesurprised6;
        co_await on_alarm(1);
        stretch.x = 1;
        wear(sprite1516, 0.1);
        co_await on_alarm(2);
        stretch.x = -1;
        wear(sprOfficer_ending_runl, 0);
    }
};
OBJECT(objoff1_flee, Excursionist).sprite(sprOfficer_ending_runl).depth(-5);

class objoff2_flee : public Excursionist {
public:
    void created() override { act(arrive()); }

private:
    Script arrive() {
        run_for_the_boat(sprWalk_142303);
        co_await after(199);
        halt();
        stretch.x = -1;
        wear(sprite833, 0);
        co_await on_alarm(1);
        sprite = &sprOfficerIdlesurprised;
        co_await after(50);
        sprite = &sprOfficerIdlesurprised2;
        // This guest's last cue is 3, where the other two wait for 2; be_surrounded has to ring
        // the right one for each.
        co_await on_alarm(3);
        sprite = &sprWalk3_edit;
    }
};
OBJECT(objoff2_flee, Excursionist).sprite(sprWalk_142303).depth(-5);

class objvunt_flee : public Excursionist {
public:
    void created() override { act(arrive()); }

private:
    Script arrive() {
        // Mirrored from the start, and turned round only at the last cue.
        stretch.x = -1;
        run_for_the_boat(sprPlayerRun);
        co_await after(197);
        halt();
        fall_out_of_step();
        sprite = &sprite1629;
        co_await on_alarm(1);
        wear(sprPlayerIdle, 0.1);
        co_await on_alarm(2);
        stretch.x = 1;
    }
};
OBJECT(objvunt_flee, Excursionist).sprite(sprPlayerRun).depth(-6);

// The boat burns low. What is still seen are eight candles, one eye, and those who look back at it.
class LightsOut : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr int burns_down = 330, for_how_long = 90;  // frames
        // 0 until frame 330, then rising evenly to 1 at frame 420; at 375 it is 0.5.
        const double dark = std::clamp(double(age - burns_down) / for_how_long, 0.0, 1.0);
        if (dark == 0) return;
        // Comes first, so that the lights and eyes below are drawn on top of the dark. At 0.96 a
        // trace of the scene still shows through.
        canvas.fill(Ink, 0.96 * dark);
        for (const objwarlock& host : all<objwarlock>()) {
            const Point wick = host.wick();
            // Adding the host's x shifts the phase, so that neighbouring flames lean different
            // ways.
            const double lean = std::sin(age * 0.16 + host.x);
            ending::glow(canvas, wick, 11 + lean, Gold[2]);
            canvas.triangle(wick + Point{-2, 1}, wick + Point{2, 1}, wick + Point{lean, -6}, Gold[1], dark);
        }
        for (const objobsdemon& guest_of_honour : all<objobsdemon>()) {
            const Point eye = guest_of_honour.place() + Point{-6, 2};
            canvas.circle(eye, 7, White, dark);
            canvas.circle(eye, 5, Blood[2], dark);
            canvas.circle(eye, 2, Ink, dark);
        }
        // The offsets lead from each guest's place to the middle of the face, and belong to the
        // pose held at that moment. A guest who has gone is passed over.
        blink_back(canvas, info<objsheriff_flee>, {-1, -13}, dark);
        blink_back(canvas, info<objvunt_flee>, {3, -17}, dark);
        blink_back(canvas, info<objoff1_flee>, {1, -13}, dark);
        blink_back(canvas, info<objoff2_flee>, {1, -13}, dark);
    }

private:
    int age = 0;
    void blink_back(Canvas& canvas, const Type& kind, Point face, double dark) const {
        const Instance* diner = first(kind);
        // The eyes are shut for 7 frames in every 70. The guest's x shifts the moment, so they do
        // not blink together: at age 400 one at 370 has them shut, while one at 390 does not.
        if (!diner || (age + whole(diner->x)) % 70 < 7) return;
        for (double side : {-2, 2}) {
            const Point eye = diner->place() + face + Point{side, 0};
            canvas.box(Box{-2, -2, 1, 2}.moved(whole(eye.x), whole(eye.y)), White, dark);
            canvas.box(Box{0, -1, 1, 1}.moved(whole(eye.x), whole(eye.y)), Ink, dark);
        }
    }
};
OBJECT(LightsOut, Instance).no_sprite().depth(-400);

class objsheriff_flee : public Excursionist {
public:
    void created() override { act(arrive()); }

private:
    static Lines farewell() {
        return {{"THE BOAT!#SIR, YOU SIGNED FOR THAT BOAT!", &wo_2, &so_officerchat},
                zid_says("The boat looked damp, so I lit it.^2#Ha. Look how dry."),
                zid_says("I said I would bring you to the island.#Nobody ordered a return."),
                zid_says("They have waited so long for a delivery.#Three buns and a tofu."),
                zid_says("You kept very well, little one.#I was proud of that."),
                zid_says("Goodbye. Do not get cold.")};
    }
    // The sheriff leads the scene: he arrives, speaks, runs on for 90 frames at 0.5, which is 45
    // to the left, and after a last pause sets off the ending for everyone.
    Script arrive() {
        run_for_the_boat(sprFlashBackOff_running_island);
        co_await after(200);
        halt();
        sprite = &sprFlashBackOff_3mouthopen_island_3;
        co_await after(20);
        talk(farewell(), spr_islandflee_1);
        co_await on_alarm(2);
        sprite = &sprFlashBackOff_3mouthopen_island_5;
        co_await after(50);
        wear(sprFlashBackOff_running_island_1, 0.2);
        move(0.5, 180);
        co_await after(90);
        halt();
        sprite = &sprFlashBackOff_3mouthopen_island_5;
        co_await after(100);
        be_surrounded();
    }
    // Brings on the hosts and gives the other guests their last cue together, by setting the alarm
    // each script is waiting on to a single frame.
    void be_surrounded() {
        create<objShake_demon>(x, y);
        sprite = &sprFlashBackOff_3mouthopen_island_2;
        set_alarm<objoff2_flee>(3, 1);
        set_alarm<objoff1_flee>(2, 1);
        set_alarm<objvunt_flee>(2, 1);
        play(snd_origindemonbust);
        // Eight hosts, 18 apart from 371 to 497. With the view starting at 160 they come up inside
        // the picture.
        for (int place = 371; place <= 497; place += 18) create<objwarlock>(place, 149);
        create<objobsdemon>(443, 69);
        create<LightsOut>(0, 0);
    }
};
OBJECT(objsheriff_flee, Excursionist).sprite(sprFlashBackOff_running_island).depth(-5);

ROOM(roomPrison_boatride_4, Nowhere) {
    plan.size(640, 224)
        .entry([] {
            // Runs until objobsdemon leaves for the credits and stops it.
            loop(burningboat);
            stop(auracharge);
            // Shows the stretch between boat and shore. The running guests are placed beyond the
            // room's width of 640, so they come in from the right, one behind the other.
            view.x = 160;
        })
        .place<FirelitLanding>(336, 112)
        .place<objboat_burnt>(216, 150)
        .place<objlilly_burn>(284, 192)
        .place<objsheriff_flee>(742, 184)
        .place<objvunt_flee>(766, 192)
        .place<objoff1_flee>(798, 184)
        .place<objoff2_flee>(830, 184)
        .place<objTransition>(0, 0);
}
