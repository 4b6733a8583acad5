// The last picture: a log on a beach, the next morning. Who sits on it depends on how it all went.
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/meadow_kit.h"
#include "cast/officer_pictures.h"
#include "cast/queen_head.h"
#include "levels/land.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/neutral/boat.h"
#include "story/endings/neutral/coven.h"
#include "story/endings/neutral/shore.h"
#include "story/endings/pacifist/last_night.h"
#include "story/endings/props.h"

// Paints the closing picture in one of five outcomes and lets the player leave it. The outcome is
// at once the sprite's frame and the row of looks that gives its colours and caption. paint()
// builds the still part of each frame, and objPanel_Neutral_Ending picks the frame from the global
// flags and draws over it what moves: glints, scarves, smoke and drifting pieces. objTitleCredit
// lies in front with the title and reads the same flags to decide where Enter or Start leads.
class objTransition;

using brush::scatter;

namespace {

// The order has to match the rows of looks. The last name is no outcome but their count, 5, which
// sizes both the table and the sprite, so a new outcome goes in before it.
enum Outcome { all_home, marooned, eaten, walked_away, blown_up, outcomes };

constexpr int horizon = 138;
// The knot is where the loose scarf streams from. It belongs to the figure seated at (213, 189),
// whose neck is 22 higher at 167, so the two have to be moved together.
constexpr Point sun{262, 130}, wreck{72, 112}, knot{222, 166};

// Some shades have a second use: sky[5] colours the sun and its glints, sky[0] darkens into the
// palms, the first three make the cape, and sand[3] is the shadow under the log. The last row
// leaves sea and sand empty because what_is_left() paints neither.
const struct {
    Colour sky[6], sea[3], sand[4];
    const char* caption;
} looks[outcomes] = {
    {{0x54418a, 0x9b5a9c, 0xe08a8a, 0xf6b088, 0xffd8a0, Cream},
     {0xffd8a0, 0xe08a8a, 0x825a94},
     {0xffe0b0, 0xe0a884, 0xa87078, 0x5c3646},
     "Everybody came home."},
    {{0x202c54, Steel[4], Steel[3], Steel[2], 0xe0c8b8, Cream},
     {0xc8c4c4, 0x7888ac, 0x40548c},
     {0xd0b8a4, 0x9c8890, 0x645c7c, 0x34345c},
     "Nobody has been eaten yet."},
    {{0x12060e, 0x2a0a1c, 0x5a1028, Blood[3], Blood[2], Ember[1]},
     {Blood[2], Blood[4], 0x3c0c20},
     {Blood[3], Blood[4], 0x4c1026, 0x200a18},
     "A clean plate."},
    {{Bone[4], 0x847c88, Bone[3], 0xb8b0b8, Bone[2], Bone[1]},
     {Bone[2], Bone[3], Bone[4]},
     {Bone[2], Bone[3], Bone[4], 0x484250},
     "Tom keeps his place for him."},
    {{0x07060f, 0x07060f, 0x0e0a1c, Ink, 0x20183c, Lilac[4]}, {}, {}, "His lunch got away."},
};

// Both from behind, sitting on (0, 0).
void vuntari_sits(Figure& f) {
    f.form({{-14, 0, cusp}, {-14, -12}, {-9, -24}, {9, -24}, {14, -12}, {14, 0, cusp}, {0, 2}}, Lilac, {.puff = 0.6});
    for (double side : {-1, 1})
        f.strand({{10 * side, -19}, {17 * side, -11}, {18 * side, -2}}, 3.2, Lilac, {.root = {10 * side, -19}});
    f.line({{-11, -10}, {0, -8}, {11, -10}}, Ember[2], 2);
    for (double side : {-1, 1}) f.ball({3.5 * side, -9}, {3, 2}, Ember).limb({0, -8}, {3 * side, -3}, 0.8, Ember);
    f.group({.at = {0, -22}, .tilt = 7}, [&] {
        f.form({{-17, -36, cusp},
                {-8, -27},
                {8, -27},
                {17, -36, cusp},
                {18, -14},
                {14, -1},
                {0, 1},
                {-14, -1},
                {-18, -14}},
               Lilac, {.puff = 0.42});
    });
    // Drawn after the head, to cover the joint at -22 where the head is set on the body.
    f.strand({{-12, -22}, {0, -20}, {12, -23}}, 3.2, Gold);
}

// The coat reaches down to y 9, past the seat at 0, with a notch up to 2 in the middle. Its tails
// hang over the front of the log, so Tom has to be drawn after driftwood().
void tom_sits(Figure& f) {
    f.part([&] {
        f.form({{-23, 7, cusp},
                {-21, -14},
                {-16, -33},
                {0, -38},
                {16, -33},
                {21, -14},
                {23, 8, cusp},
                {3, 9, cusp},
                {0, 2, cusp},
                {-3, 9, cusp}},
               Earth, {.puff = 0.6});
        f.fold({{0, -30}, {0, -16}, {0, 1}}, 1)
            .fold({{-12, -6}, {-13, 0}, {-14, 6}})
            .fold({{11, -6}, {13, 0}, {14, 6}});
        f.patch({{-24, -13, cusp}, {0, -11}, {24, -13, cusp}, {24, -9, cusp}, {0, -7}, {-24, -9, cusp}}, far(Earth));
    });
    for (double side : {-1, 1})
        f.strand({{15 * side, -30}, {23 * side, -19}, {21 * side, -10}}, {5, 4}, Earth, {.root = {15 * side, -30}});
    f.part([&] { f.ball({1, -43}, {16, 12}, Bone); });
    f.form({{15, -43, cusp}, {21, -40}, {21, -34, cusp}, {15, -38}}, far(Steel));
    f.form({{-15, -39, cusp}, {0, -35}, {15, -39, cusp}, {12, -31}, {0, -29}, {-12, -31}}, Earth, {.puff = 0.4});
    f.group({.at = {1, -49}, .tilt = -5}, [&] {
        f.form({{-25, -4, cusp}, {-12, -4}, {12, -4}, {25, -5, cusp}, {18, 2}, {0, 4}, {-18, 2}}, Wood, {.puff = 0.5});
        f.part([&] {
            f.form({{-12, -2, cusp}, {-10, -14}, {-5, -17}, {0, -15}, {5, -17}, {10, -14}, {12, -2, cusp}, {0, 0}},
                   Wood);
            f.patch({{-14, -6, cusp}, {0, -4}, {14, -6, cusp}, {14, 1, cusp}, {-14, 1, cusp}}, far(Earth));
        });
    });
}

// Laid out in whole-picture coordinates, unlike the two sitters. The branch comes first so that
// the trunk hides its foot.
void driftwood(Figure& f) {
    f.strand({{232, 194}, {243, 182}, {246, 170}}, {4, 1.6}, far(Wood));
    f.part([&] {
        f.form({{98, 187, cusp},
                {170, 185},
                {250, 188, cusp},
                {255, 196},
                {250, 205, cusp},
                {170, 206},
                {98, 205, cusp},
                {94, 196}},
               Wood, {.puff = 0.7});
        f.fold({{112, 199}, {140, 201}, {168, 199}}).fold({{176, 195}, {206, 197}, {240, 194}}, 1);
    });
    f.ball({99, 196}, {5, 9}, Wood[1]).ring({99, 196}, {2.5, 5}, Wood[3]);
}

// Paints from far to near, each layer hiding the edge of the one behind: the sun, the sea, the
// wreck or the cape, the sand, and last the palms.
void beach(Picture& p, Outcome outcome) {
    const auto& look = looks[outcome];
    // When all are eaten, the queen's head hangs where the sun would be.
    if (outcome == eaten)
        ending::lay(p, {200, 50, 330, 160},
                    [](Figure& f) { f.group({.at = sun, .scale = 2}, [&] { queen::draw_head(f, {.lid = 1}, 0); }); });
    else
        Canvas(p).circle(sun, 15, look.sky[5]);
    ending::sea(p, look.sea, horizon);
    if (outcome == marooned) Canvas(p).sprite(sprboat_burnt, 0, wreck.x, wreck.y + 14, {.turn = 7, .tint = 0xb0b8e0});
    if (outcome == all_home) meadow::cape(p, 60, 70, 22, horizon + 1, std::span(look.sky).first(3));
    ending::slope(p, {{166, 168, 174, 177, 175, 170}, look.sand, 52});
    // The shadow of the log, which is painted later and ends at about 205, so that only a strip
    // shows beneath it.
    Canvas(p).box({100, 203, 254, 209}, look.sand[3], 0.7);
    // Both palms are rooted at 228, below the picture's 224, so the trunks rise from out of sight.
    island::palm(p, {6, 228}, 150, 22, mix(look.sky[0], Ink, 0.65));
    island::palm(p, {346, 228}, 128, -14, mix(look.sky[0], Ink, 0.65));
}

void what_is_left(Picture& p) {
    // One star in five is white, 32 of the 160.
    for (int star = 0; star < 160; star++)
        Canvas(p).point(352 * scatter(star, 1), 224 * scatter(star, 2), star % 5 ? Lilac[3] : White);
    ending::lay(p, {20, 100, 330, 224}, [](Figure& f) {
        f.group({.at = sun + Point{20, 0}, .tilt = 20}, [&] {
            f.part([&] {
                f.form({{-11, -5, cusp}, {-2, -10}, {10, -6, cusp}, {5, 0, cusp}, {6, 6, cusp}, {-4, 5, cusp}}, Sea);
                f.patch({{-8, -8}, {0, -9}, {1, -3}, {-5, -2}}, Leaf);
            });
        });
        // Every third crumb is sea and the rest earth, from 1.2 to 4.2 in size.
        for (int crumb = 0; crumb < 16; crumb++)
            f.block({30 + 290 * scatter(crumb, 5), 112 + 90 * scatter(crumb, 6)}, 1.2 + 3 * scatter(crumb, 7),
                    crumb % 3 ? far(Earth) : far(Sea), 2.6);
    });
}

void paint(Picture& p, Outcome outcome) {
    ending::sky(p, {.shades = looks[outcome].sky, .horizon = 176, .clouds = 0.08, .light = sun, .glow = 0.24});
    outcome == blown_up ? what_is_left(p) : beach(p, outcome);
    // The log and plate are in every outcome. Tom sits there in three of them, with company in
    // two; when the world has blown up nobody does.
    const bool both_sit = outcome == all_home || outcome == marooned;
    const Point middle{176, 190};
    ending::lay(p, {84, 112, 268, 216}, [&](Figure& f) {
        const bool drifts = outcome == blown_up;
        // The outer group moves the origin to the middle of the log and the inner one takes it
        // back, so the log tilts about its own middle while its parts keep whole-picture
        // coordinates. Without drift the two cancel out: (213, 189) becomes (37, -1) and then
        // (213, 189) again. With drift everything rises by 26 and leans by 14.
        f.group({.at = middle - Point{0, drifts ? 26.0 : 0}, .tilt = drifts ? 14.0 : 0}, [&] {
            f.group({.at = Point{} - middle}, [&] {
                driftwood(f);
                if (both_sit || outcome == walked_away) f.group({.at = {132, 189}}, [&] { tom_sits(f); });
                if (both_sit) f.group({.at = {213, 189}}, [&] { vuntari_sits(f); });
                f.ball({174, 187}, {13, 2.4}, Bone);
                // Left out for eaten, which makes the plate in that picture the clean one of its
                // caption.
                if (outcome != eaten) f.group({.at = {174, 186}, .scale = 0.65}, [&] { draw_nigiri(f); });
            });
        });
    });
    // Written after the groups are closed, so the caption stays level when the log tilts.
    Canvas(p).text(looks[outcome].caption, 176, 88, {.font = &f_chat, .colour = Cream, .across = 0.5, .outline = Ink});
}

}

SPRITE(sprPanel_Neutral_Ending, {.width = 352, .height = 224, .origin = {176, 112}, .frames = outcomes},
       [](Picture& p, int outcome) { paint(p, static_cast<Outcome>(outcome)); });

class objPanel_Neutral_Ending : public EndingSet {
public:
    void created() override {
        EndingSet::created();
        step();  // or the first frame would show the happy end
    }
    // These are separate tests and the last true one wins: with both neutral and failedpacifist
    // set, blown_up is shown. With no flag set the frame stays as it was.
    void step() override {
        if (global.pacifist && global.orb1 && global.orb2) frame = all_home;
        if (global.neutral) frame = marooned;
        if (global.postgenocide) frame = eaten;
        if (global.postsuicide) frame = walked_away;
        if (global.failedpacifist) frame = blown_up;
    }
    void alarm0() override {
        if (room.name == roomCOMPLETEGAME) restart_game();
        if (global.postgenocide) go_to(roomGenoVuntEnd);
        if (global.postsuicide) end_game();
    }
    void draw(Canvas& canvas) override {
        const int shown = whole(frame);
        EndingSet::draw(canvas);
        // There is no sea here to glitter and nobody to wear a scarf, so the rest is skipped.
        if (shown == blown_up) return draw_the_crumbs(canvas);
        // Starts just under the horizon and stops at 166, where the sand begins, keeping the sun's
        // reflection on the water.
        ending::glints(canvas, age, {sun.x - 14, horizon + 1, sun.x + 22, 166}, looks[shown].sky[5], 24);
        // He is not there to wear it: this point lies on the log's branch, between (243, 182) and
        // (246, 170), so the scarf hangs from the wood.
        if (shown == walked_away) ending::scarf(canvas, age, {245, 174});
        if (shown == all_home || shown == marooned) ending::scarf(canvas, age, knot);
        if (shown == marooned) draw_the_wait(canvas);
    }

private:
    // The loop runs over the sprite's frames, so the table needs a row for each; it has eight.
    void draw_the_crumbs(Canvas& canvas) const {
        constexpr struct {
            Point at;
            double size;
        } crumbs[] = {{{44, 112}, 0.9},  {{322, 170}, 1.1}, {{46, 190}, 1.15}, {{262, 112}, 0.45},
                      {{112, 122}, 0.4}, {{322, 66}, 0.8},  {{262, 206}, 0.6}, {{34, 50}, 0.7}};
        for (int crumb = 0; crumb < sprCrumbsOfEarth.frames; crumb++) {
            const auto& [at, size] = crumbs[crumb];
            // Adding the crumb's number to the angle keeps the pieces from swaying in step. Small
            // ones are tinted to look farther off: size 0.4 is mixed 0.7 * 0.6 = 0.42 of the way
            // to Lilac[3], and from size 1 up there is no tint.
            canvas.sprite(sprCrumbsOfEarth, crumb, at.x + 5 * std::sin(age * 0.005 + crumb),
                          at.y + 4 * std::sin(age * 0.007 + 2 * crumb),
                          {.xscale = size,
                           .yscale = size,
                           .turn = 14 * std::sin(age * 0.004 + crumb),
                           .tint = mix(white, Lilac[3], 0.7 * std::max(0.0, 1 - size))});
        }
    }
    // The wreck smokes, Tom's two men stand by, and the warlocks have formed a queue.
    void draw_the_wait(Canvas& canvas) const {
        for (int puff = 0; puff < 9; puff++) {
            // The age of a puff, from 0 to 1 over 270 frames. Nine puffs 30 frames apart fill that
            // span exactly, so a new one leaves the wreck every 30 frames without a gap. Halfway,
            // at 0.5, a puff has risen 22, has a radius of 5.5 and is down to an opacity of 0.25.
            const double old = (age + 30 * puff) % 270 / 270.0;
            canvas.circle(wreck + Point{-22 + 30 * old * old, 4 - 44 * old}, 2 + 7 * old, Steel[4], 0.5 * (1 - old));
        }
        // Adding the man's number sets him a frame ahead of his neighbour, so they don't move as
        // one. The queue below does the same.
        for (int man = 0; man < 2; man++) canvas.sprite(sprOfficerIdle, age / 12 + man, 48 + 24 * man, 188 + 4 * man);
        for (int place = 0; place < 4; place++)
            canvas.sprite(sprwarlockrun_idle, age / 8 + place, 282 + 17 * place, 198 - 3 * place);
    }
};
OBJECT(objPanel_Neutral_Ending, EndingSet).sprite(sprPanel_Neutral_Ending).depth(-100);

SPRITE(sprTitleCredit, {.width = 260, .height = 72, .origin = {130, 46}}, [](Picture& p, int) {
    draw_tofu_word(p, "VUNTARI", {130, 25}, {.height = 30});
    draw_tofu_word(p, "THE QUIET RAVARI", {130, 56},
                   {.height = 12, .width = 10, .stroke = 2.5, .ramp = Gold, .tilted = 0});
});

class objTitleCredit : public Instance {
public:
    void created() override { animation_speed = 0; }
    // Here the first match wins, where the panel takes the last. Testing failedpacifist before
    // neutral therefore keeps the two in agreement: with both set, the blown-up picture shows and
    // the key ends the game. With postgenocide or postsuicide alone the key does nothing, and the
    // panel's alarm0() is what moves on.
    void step() override {
        // This takes the key prompt away along with the title, since draw() makes both.
        if (global.postsuicide) visible = false;
        if (!key_pressed(key_enter) && !pad_pressed(0, pad_start)) return;
        if (global.pacifist && global.orb1 && global.orb2)
            go_to(roomPACCREDIT1_temp);
        else if (global.failedpacifist)
            end_game();
        else if (global.neutral)
            go_to(roomgamerestartend);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // Only the wording depends on the pad; step() takes Enter or Start either way.
        canvas.text(pad_connected(0) ? "press Start" : "press Enter", 176, 211,
                    {.font = &fnt_options, .colour = Bone[2], .across = 0.5, .outline = Ink});
    }
};
// The panel covers the whole view at depth -100, so the title needs a lower depth to be seen in
// front of it.
OBJECT(objTitleCredit, Instance).sprite(sprTitleCredit).depth(-200);

ROOM(roomCOMPLETEGAME, Nowhere) {
    plan.place<objPanel_Neutral_Ending>(176, 112).place<objTitleCredit>(176, 56).place<objTransition>(0, 0);
}
