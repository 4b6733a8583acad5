// Behind the last door. The queen has her say in the dark, and the story forks toward its two last fights.
#include "art/brush.h"
#include "art/figure.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"

class objShake;

constexpr int silence = 200, last_breath = 200;  // frames before she speaks, and after

// ---- The set: a table laid for one, seen from where the dinner lies

SPRITE(sprQueensTable, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour gloom[] = {0x05040c, 0x0a0816, 0x1c0e24, 0x381434, 0x6a1434, 0x9c2c40};
    constexpr Ramp silver{0xc890a0, 0x8c5878, 0x583860, 0x2c2048}, linen{0xf0c8c8, 0xc890a0, 0x8c5878, 0x583860};
    constexpr int far_edge = 168;
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Columns run from 0 to 351, so the middle lies between two of them. Working with the
            // distance from it makes the glow, the head and the horns mirror themselves.
            const double out = std::abs(x - 175.5);
            double light = 0.62 * std::exp(-std::hypot(out / 170, (y - 140) / 110.0));
            // 0 at row 92 and 1 at row 8; below row 92 it is negative, and the horns are left out.
            const double rise = (92 - y) / 84.0;
            const bool is_head = std::hypot(out / 82, (y - 126) / 62.0) < 1;
            // Three shapes for each half: an outer horn that bows outward and thins to nothing at
            // row 8, a shorter one beside it, and a spike in the middle that ends where 14 - 17 *
            // rise reaches 0, near row 23.
            const bool is_horn = rise > 0 && (std::abs(out - 62 - 34 * std::sin(rise * 2.3)) < 14 * (1 - rise) ||
                                              std::abs(out - 32 - 12 * rise) < 13 - 17 * rise || out < 14 - 17 * rise);
            if (is_head || is_horn) light = 0;
            // Comes after the silhouette on purpose: the head reaches down to row 188, and from
            // row 168 on the table must cover it.
            if (y >= far_edge) {
                // Checks in perspective. Their width is (y - 120) / 3, so 16 pixels at the far
                // edge and about 34 at the near one, while the square root makes the rows deeper
                // toward the viewer. Since y is at least 168 here, the divisor cannot be 0.
                const bool is_check = (whole(out * 3 / (y - 120) + 0.5) + whole(std::sqrt(y - far_edge) * 0.8)) % 2;
                light = (y == far_edge ? 1 : is_check ? 0.85 : 0.6) * std::exp(-out / 130);
            }
            picture.set(x, y, brush::shade(gloom, light, x, y));
        }
    {
        Figure f(picture);
        f.ball({176, 197}, {54, 15}, silver).ball({176, 196}, {38, 9}, silver[3]).ring({176, 196}, {39, 10}, silver[1]);
        f.limb({88, 214}, {102, 193}, {2.4, 1.4}, silver).limb({98, 192}, {108, 192}, 1.8, silver);
        for (double tine : {98, 103, 108}) f.limb({tine, 191}, {tine + 5, 181}, {1.1, 0.6}, silver);
        f.limb({264, 214}, {255, 200}, 2.4, far(silver));
        f.form({{252, 201, cusp}, {240, 180, cusp}, {252, 188}, {259, 199, cusp}}, silver, {.puff = 0.3});
        f.form({{150, 193, cusp}, {156, 184}, {176, 187}, {198, 176, cusp}, {196, 188}, {186, 196}, {162, 197}}, linen,
               {.puff = 0.4});  // the napkin is a swan
        f.fold({{164, 190}, {176, 191}, {192, 182}}, 1).fold({{168, 193}, {180, 194}, {193, 186}}, 1);
        f.strand({{156, 191}, {150, 180}, {158, 170}, {162, 163}, {155, 160}}, {3.2, 1.6}, linen);
        f.flat({{155, 158}, {148, 162}, {155, 162}}, gloom[5]).dot({156, 159}, gloom[0]);
        // TableInTheDark::draw lights its flames at these same two columns, just above the
        // candles. Move both lists together.
        for (double x : {48, 304}) {
            f.ball({x, 186}, {11, 4}, far(silver)).limb({x, 184}, {x, 160}, {2.5, 1.5}, far(silver));
            f.ball({x, 172}, 4, far(silver)).ball({x, 159}, {7, 2}, silver).block({x, 144}, {3, 14}, silver, 9);
        }
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});

// From shut to staring.
SPRITE(sprEyeInTheDark, {.width = 48, .height = 32, .origin = {24, 16}, .frames = 8}, [](Figure& f, int frame) {
    // Counts in eighths from 1/8 to 1, so even frame 0 keeps a slit to draw.
    const double open = (frame + 1) / 8.0;
    f.part([&] {
        f.form({{4, 23, cusp}, {20, 22 - 12 * open}, {44, 8, cusp}, {29, 16 + 9 * open}}, Blood, {.puff = 0.4});
        f.patch({{24, 6}, {31, 16}, {24, 27}, {17, 16}}, Gold);
        f.patch({{24, 7, cusp}, {26, 16}, {24, 26, cusp}, {22, 16}}, Ink);
    });
    f.outline({});
});

// The hand of a hostess who has been kept waiting. In frames 1 to 4 a finger is up.
SPRITE(sprWaitingHand, {.width = 44, .height = 44, .origin = {22, 16}, .frames = 5}, [](Figure& f, int up) {
    constexpr Ramp ivory{0xe8c8cc, 0xb48c9c, 0x74506c, 0x3c2444}, sleeve{0x9c2c40, 0x6a1434, 0x381434, 0x1c0e24};
    f.form({{11, 1, cusp}, {33, 1, cusp}, {32, 14, cusp}, {22, 17}, {12, 14, cusp}}, sleeve, {.puff = 0.5});
    f.fold({{18, 2}, {17, 9}, {15, 14}}, 1).fold({{27, 2}, {27, 9}, {28, 14}}, 1);
    for (double shade : {4.0, 8.0})  // it comes out of the dark
        f.shade({{0, -2, cusp}, {44, -2, cusp}, {44, shade, cusp}, {0, shade, cusp}}, 1);
    f.strand({{31, 20}, {36, 25}, {35, 30}}, {3, 1.8}, ivory, {.root = {30, 20}});
    for (int finger = 1; finger <= 4; finger++) {
        // Frame 0 matches no finger, so the whole hand rests. In frame 2 the second finger's tip
        // goes from row 35 to 30, and its shadow falls farther away.
        const double x = 7.5 + 5.6 * finger, lift = finger == up ? 5 : 0,
                     length = finger == 1   ? 30
                              : finger == 4 ? 33
                                            : 35;
        const Point tip{x + (finger - 2.5) * 0.9, length - lift};
        f.strand({{x, 21}, {x, 26 - lift}, tip}, {2.7, 1.8}, ivory,
                 {.shadow = lift > 0 ? 4 : 1, .root = {x, 20}, .joint = 4});
        f.limb(tip, tip + Point{0, 4}, {1.6, 0.4}, Blood[3]);
    }
    // Painted after the fingers, because it hides where they begin.
    f.form({{14, 14}, {30, 14}, {33, 21}, {27, 25}, {16, 25}, {11, 21}}, ivory, {.puff = 0.6, .lined = false});
    f.outline({});
});

// They open, and blink now and then.
class HerEyes : public Instance {
public:
    void step() override {
        time++;
        open = approach(open, 1, 0.02);
    }
    void draw(Canvas& canvas) override {
        // Shut at 250 in each round of 260 frames, and narrowed for five frames on either side: at
        // 247 the blink is 0.5. The cap at 1 keeps the frame number below within 0 to 7.
        const double blink = std::min(std::abs(time % 260 - 250) / 6.0, 1.0);
        for (double side : {-1, 1})
            canvas.sprite(sprEyeInTheDark, 7 * open * blink, x + 36 * side, y, {.xscale = side});
    }

private:
    int time = 0;
    double open = 0;
};
OBJECT(HerEyes, Instance).no_sprite().depth(499);

// Two red points in the black, until she speaks and the candles catch. She hums to herself as long as she has company.
class TableInTheDark : public Instance {
public:
    // The hum is a loop and would not end by itself if the room were left while she still speaks.
    ~TableInTheDark() override { stop(hum); }
    void step() override {
        time++;
        const bool speaks = is_textbox_active();
        // The eyes double as the mark that she has begun. While they exist, neither they nor the
        // hum are started a second time.
        if (speaks && !exists<HerEyes>()) {
            create<HerEyes>(eyes.x, eyes.y);
            hum = loop(thedemonqueenstest, {.gain = 0.45});
        }
        if (!speaks) stop(hum);
        // The bool serves as the goal, 1 or 0. So the set brightens while a textbox is up and
        // sinks back into the dark once it is gone, which fills the wait before the fight.
        light = approach(light, speaks, 0.01);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (double x : {48, 304}) {
            // The column goes into the first wave, so that the two flames do not flicker in step.
            const double flicker = wave(time + x, 23) * wave(time, 61);
            canvas.circle({x, 124}, 13 + flicker, Blood[3], 0.3, Blend::add);
            canvas.triangle({x - 3, 126}, {x + 3, 126}, {x + 2 * flicker, 115}, Ember[1]);
            canvas.circle({x, 126}, 2.5, Gold[1]);
        }
        draw_hands(canvas);
        // The order matters: the dark lies over the table, the flames and the hands, but the two
        // red points are drawn after it and stay visible. They give way as soon as HerEyes draws
        // at the same places.
        if (light < 1) canvas.fill(black, 1 - light);
        if (exists<HerEyes>()) return;
        for (double side : {-36, 36}) canvas.circle(eyes + Point{side, 0}, 1.5, Blood[2], std::min(time / 120.0, 1.0));
    }

private:
    // She drums with one and then, when that has not helped, with the other.
    void draw_hands(Canvas& canvas) const {
        constexpr int pause = 150, beat = 6;
        for (int side : {-1, 1}) {
            // A round lasts 150 frames. The first 48 are eight beats, fingers 1 to 4 twice over,
            // and the rest is frame 0. The right hand is half a round off: at time 80 the left has
            // since = 80 and rests, while the right has 155 % 150 = 5 and lifts finger 1. As 48 is
            // less than 75, they never drum together.
            const int since = (time + (side < 0 ? 0 : pause / 2)) % pause, finger = since / beat;
            canvas.sprite(sprWaitingHand, finger < 8 ? 1 + finger % 4 : 0, 176 + 66 * side, 172,
                          {.xscale = -1.0 * side});
        }
    }

    static constexpr Point eyes{176, 124};
    Voice hum;
    int time = 0;
    double light = 0;
};
OBJECT(TableInTheDark, Instance).sprite(sprQueensTable).depth(500);

// ---- What she says

static const std::vector<std::string_view> to_one_who_killed = {
    "There you are, little tofu.",
    "I have waited here, at the very back of your mind.#It was not a long walk.",
    "Do you know how quiet it is in you?#I have had to hum.",
    "I laid the table myself.#I folded the napkin into a swan.",
    "I ordered a world. One world, with everything on it.",
    "And what did you bring me?",
    "You left some.",
    "You killed, so it was not principle.#You stopped, so it was not appetite.",
    "I am not angry. I am ^1disappointed^0.#The anger is resting, and will be served after.",
    "Still, a good hostess lets a guest make amends.",
    "We shall have a little game between courses.#A test of speed.",
    "I, who have outrun the light of dying stars,#against you, on those.",
    "They are legs, I take it? I never liked to ask.",
    "One thing more.#There are rules, and they are very fair.",
    "I do not play by them."};

// Capitals matter here. The two lines without any small letter make the table jump; one with a
// single word in capitals does not.
static const std::vector<std::string_view> to_one_who_spared_all = {
    "So this is the soul by candlelight. Come closer.#I have sent back larger peas.",
    "I showed you a path, little tofu.#It was straight, and it was lined with lunch.",
    "You went round.",
    "Six worlds. Four hundred and twenty-eight creatures,#plump and unsuspecting.",
    "They have all gone home to dinner.#They WERE dinner.",
    "Not one bite?",
    "Do not speak to me of demons.#Those were leftovers.",
    "You own an AXE.#It is cutlery.",
    "I have sat at this table since the day we met.#I have eaten the flowers.",
    "I had even put out a second chair.#It was for my coat.",
    "But I am calm. A queen is always calm.",
    "I have swallowed suns, and they were grateful.",
    "I have had empires on TOAST.",
    "AND I AM TO BE STARVED BY A SIDE DISH?",
    "BY A DAMP, POLITE, UNSEASONED LITTLE CUBE?",
    "Very well. You will not destroy the world.",
    "Then I shall destroy your soul,#and wear what is left to dinner.",
    "I have done it before. It does not even stain.",
    "Now you shall see the whole of my demonic power.",
    "Elbows off the table."};

// ---- The fork

class decidefate : public Instance {
public:
    // With finalfateobject set the speech is skipped, and the flags lead to a fight one frame
    // later.
    void created() override {
        if (!global.finalfateobject)
            act(speak());
        else if (global.pacifist)
            act(serve(TEST_ROOM, 1));
        else if (global.neutral)
            act(serve(roomShadowLevel_neutralfinalboss, 1));
    }
    Script speak();
    // The view is kept across the wait without a copy of its text, so pass a lasting name such as
    // the room constants, never a temporary string.
    Script serve(std::string_view fight, int frames) {
        co_await after(frames);
        go_to(fight);
    }
};
OBJECT(decidefate, Instance).no_sprite();

// Hangs on the last line of the speech. The wait of last_breath frames belongs to the script on
// decidefate, so that object has to stay alive until the room changes.
static void scr_fatedecider(int, bool) {
    textbox_put_away();
    for (decidefate& fate : all<decidefate>()) {
        if (global.neutral)
            fate.act(fate.serve(roomShadowLevel_neutralfinalboss, last_breath));
        else if (global.pacifist)
            fate.act(fate.serve(TEST_ROOM, last_breath));
    }
}

// When she shouts, the table jumps.
static void scr_thump(int, bool closing) {
    // Without this, a shouted line would shake the table again when it closes.
    if (closing) return;
    create<objShake>(176, 112);
    play(snd_boxhit2);
}
static bool is_shouted(std::string_view text) {
    // Looks for small letters rather than capitals, so spaces, commas and question marks do not
    // spoil a shout.
    return std::ranges::none_of(text, [](char letter) { return std::islower(letter) != 0; });
}

// Waits, then queues the entire speech in one go. TableInTheDark is not told of it; it notices the
// open textbox and wakes up.
Script decidefate::speak() {
    co_await after(silence);
    // The count chooses the words only. Which fight follows is decided by global.neutral and
    // global.pacifist in scr_fatedecider.
    const bool has_killed = kill_counter_get() >= 1;
    textbox_set_alignment(0, -1);
    for (std::string_view text : has_killed ? to_one_who_killed : to_one_who_spared_all)
        textbox_queue_dialog(text, nullptr, is_shouted(text) ? scr_thump : LineCallback{}, &so_demonqueenchat);
    // Must be queued last: its callback puts the textbox away and sets off the change of room,
    // which would cut short whatever came after it.
    textbox_queue_dialog(has_killed ? "" : "And dinner was served.", nullptr, scr_fatedecider, &so_majordomochat);
}

ROOM(roomShadowLevel_5_decidefate, Nowhere) {
    plan.entry([] {
            global.sub = true;
            stop(snd_seawaves);
        })
        .place<TableInTheDark>(0, 0)
        .place<decidefate>(0, 0);
}
