// Page 2. Over the dunes two friends are still at it, and have to keep level.
#include "art/rainbow.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "cast/devil.h"
#include "cast/steward.h"
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/page.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Hangs a rainbow between two fliers over a beach and credits each with half of it. The fliers bob
// by themselves with different amplitudes; the page looks them up whenever it draws and sets the
// rainbow at their mean height. Only half a rainbow is painted, and the other half is its mirror
// image. The words and name banners are one still picture, drawn in the view after the rainbow.
class objObserver_Sand;
class objOutcast_rewrite;
class objSlime_Green;
class objTransition;

// ---- The two

static std::vector<DevilPose> flapping() {
    std::vector<DevilPose> poses;
    for (int frame = 0; frame < 6; frame++)
        poses.push_back({.lift = wave(frame, 6, 2),
                         .tilt = -6,
                         .near_foot = {-9, 2},
                         .far_foot = {5, 4},
                         .near_hand = {-22, 12 + wave(frame, 6)},
                         .far_hand = {21, 34},
                         .wings = 0.55 + 0.45 * wave(frame, 6)});
    return poses;
}
const Sprite sprdemonfly_cred = devil::sprite("sprdemonfly_cred", flapping());

// He has had wings sewn on his cap.
SPRITE(sprdoomfly_cred_1, {.width = 74, .height = 76, .origin = {37, 42}, .frames = 6}, [](Figure& f, int frame) {
    auto wing = [&](double side, const Ramp& ramp) {
        f.group({.at = {37 + 17 * side, 24}, .tilt = side * (24 * wave(frame, 6) + 8), .mirrored = side < 0}, [&] {
            // Counts down so that the longest feather, reaching to {16, -8}, is drawn last and
            // lies over the shorter ones; the shortest ends at {8, 10}.
            for (int feather = 4; feather >= 0; feather--)
                f.limb({0, 0}, {16.0 - 2 * feather, -8 + 4.5 * feather}, {1.6, 2}, ramp);
        });
    };
    // One wing before the head and one after it, so that he sits between them. The far one takes
    // the far shade of Bone.
    wing(-1, far(Bone));
    f.group({.at = {37, 44}, .mirrored = true},
            [&] { steward::draw(f, {.lid = 0.5, .anger = -6, .smile = 1}, frame / 6.0); });
    wing(1, Bone);
});

class CreditFlier : public Instance {
public:
    // The height is taken from where the instance starts. An amplitude of 0 means no bobbing, so
    // the kinds below set their own.
    double bob_timer = 0, bob_speed = 0.05, bob_amplitude = 0, start_y = y;
    void step() override { hover(*this, {start.x, start_y}, bob_timer += bob_speed, bob_amplitude); }
};
OBJECT(CreditFlier, Instance).depth(-10);

KIND(objdemonfly_cred, CreditFlier, sprdemonfly_cred, {
    animation_speed = 0.5;
    bob_amplitude = 8;
});
KIND(objdoomfly_cred_1, CreditFlier, sprdoomfly_cred_1, {
    animation_speed = 0.3;
    bob_amplitude = 5;
});

// ---- The page

constexpr int shimmer = 8;
// The arc reaches the right edge almost level, which lets the mirrored half join without a kink.
// Its time runs from 0 to 0.875; 1 would be the next round's frame 0.
SPRITE(sprHalfRainbow, {.width = 88, .height = 66, .origin = {0, 64}, .frames = shimmer},
       [](Picture& picture, int frame) {
           draw_rainbow(picture,
                        {.way = {{6, 62}, {14, 40}, {34, 24}, {60, 17}, {88, 16}}, .time = frame / double(shimmer)});
       });

SPRITE(sprcreditpac_2, {.width = 352, .height = 140, .origin = {176, 0}}, [](Picture& picture, int) {
    Canvas canvas(picture);
    auto say = [&](const char* words, double x, double y) {
        canvas.text(words, x, y, {.font = &font_dialogue, .colour = Cream, .across = 0.5, .outline = Ink});
    };
    say("A RAINBOW BY", 176, 62);
    say("half each", 176, 76);
    // Each tows his name along
    auto banner = [&](double left, double right, const Ramp& cloth) {
        // Painted on a picture of its own. The inner block ends the Figure before the ribbon is
        // copied to the canvas, so whatever it does on its way out is already in there.
        Picture ribbon(picture.width, picture.height);
        {
            Figure f(ribbon);
            const double middle = (left + right) / 2;
            for (double side : {-1.0, 1.0}) {
                const double end = side < 0 ? left : right;
                // A forked tail. With its end at 8, the tips are at 3 and the notch at 9. The
                // tails go on first, and the band covers their inner edges.
                f.flat({{end - side * 10, 114},
                        {end + side * 5, 114},
                        {end - side * 1, 121},
                        {end + side * 5, 129},
                        {end - side * 10, 129}},
                       cloth[4]);
                f.stroke({{middle + side * 24, 110}, {middle + side * 9, 100}}, Cream);
            }
            f.flat({{left, 110}, {right, 110}, {right, 126}, {left, 126}}, cloth[3])
                .flat({{left, 110}, {right, 110}, {right, 112}, {left, 112}}, cloth[2]);
        }
        canvas.picture(ribbon, 0, 0);
    };
    // The middles are 80 and 266, the same x as the names below; change one and the other has to
    // follow.
    banner(8, 152, Ember);
    banner(190, 342, Lilac);
    draw_tofu_word(picture, "THE YELLOW DEVIL", {80, 118}, {.height = 11, .width = 9, .stroke = 2.4, .ramp = Gold});
    draw_tofu_word(picture, "ZARERARIZ VIZOVUDI", {266, 118}, {.height = 11, .width = 8, .stroke = 2.4, .ramp = Mint});
});

class objcreditpac_2 : public CreditPage {
public:
    objcreditpac_2() { leads_to = roomPACCREDIT_3; }
    void step() override {
        CreditPage::step();
        time++;
    }
    void draw(Canvas& canvas) override {
        const auto* devil = first<objdemonfly_cred>();
        const auto* steward = first<objdoomfly_cred_1>();
        // Either may be absent, and then the page shows its words alone.
        if (devil && steward) {
            // Rounded to whole pixels, so the halves meet cleanly. With both fliers at y 80 and
            // the devil at x 80, from is 92 and foot is 70.
            const double from = std::round(devil->x + 12), foot = std::round((devil->y + steward->y) / 2) - 10;
            canvas.sprite(sprHalfRainbow, time / 5, from, foot);
            // Flipped about its origin, so it reaches back from 268 to 180, just where the first
            // half, starting at 92, ends.
            canvas.sprite(sprHalfRainbow, time / 5, from + 2 * sprHalfRainbow.width, foot, {.xscale = -1});
        }
        // Comes last, so the lettering lies over the rainbow.
        CreditPage::draw(canvas);
    }

private:
    int time = 0;
};
// Depth 0 instead of the usual page's -50000, which puts the rainbow behind the fliers at -10.
OBJECT(objcreditpac_2, CreditPage).sprite(sprcreditpac_2).depth(0);

static void beach(RoomPlan& room) {
    constexpr double floor = 192;
    landmark(room, sprBatherHead, 17.2, 14.7);
    decorate(room, {{sprParasol, 5}, {sprDeckChair, 3.6}, {sprSandcastle, 10.4}, {sprTowel, 7.4}});
    invite<objObserver_Sand>(room, 122, floor, {.hop = 4});
    invite<objObserver_Sand>(room, 220, floor, {.hop = 4, .mirrored = true});
    invite<objSlime_Green>(room, 146, floor);
    invite<objOutcast_rewrite>(room, 38, floor);
}

ROOM(roomPACCREDIT_2, Dunes) {
    plan.map(R"(











######################
######################
)")
        .like(beach)
        .place<objdemonfly_cred>(80, 80)
        .place<objdoomfly_cred_1>(272, 80)
        .place<objcreditpac_2>(176, 0)
        .place<objTransition>(0, 0);
}
