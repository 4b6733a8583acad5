// How credits go by: cards that follow each other, and fades that take the room along. No key hurries them.
#include "story/endings/credits.h"

#include "art/palette.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/endings/credit_cards.h"

// Lets credit cards come and go, and leads on to other rooms afterwards. CardCycler's script puts
// up a card and waits; step and draw read that same wait through left() to time the bites and the
// blending. The objects built on it choose the cards and the way out, CreditsFade leaves after a
// darkening, and the lone cards and the timer go by plain alarms. The class named here is only
// asked after, by room8timercred.
class revedararuncred_1;

// ---- Cards

int CardCycler::left() const { return alarm[scripts_alarm]; }

// Teeth leave a ragged edge.
static void bite(Picture& card, Point from) {
    constexpr double mouth = 23, tooth = 6;
    for (int y = 0; y < card.height; y++)
        for (int x = 0; x < card.width; x++) {
            const Point off = Point{x + 0.5, y + 0.5} - from;
            // The angle runs to 360 * 4.5 = 1620 degrees, which gives nine whole humps of the
            // sine, so the toothed rim closes without a seam.
            const double round_the_rim = std::abs(std::sin(radians(direction_to({}, off) * 4.5)));
            if (distance(off, {}) < mouth + tooth * round_the_rim) card.at(x, y) = {};
        }
}

void CardCycler::step() {
    constexpr int begins = 130, pace = 11;  // frames; she starts at the upper right, and ends with the name
    constexpr Point bites[] = {{226, 42}, {212, 92},  {184, 58},  {168, 102}, {142, 50},  {124, 98},
                               {98, 62},  {262, 156}, {214, 152}, {166, 158}, {118, 152}, {70, 156}};
    // Bites fall on every 11th frame from 130 on, the twelfth at 130 + 11 * 11 = 251, before a
    // card of 280 or 300 frames starts to fade. The test for chewed < 0 is needed beside the
    // remainder: -11 % 11 is 0 too and would pick bite -1.
    const int chewed = stays - left() - begins;
    if (!feeds_her || !visible || chewed < 0 || chewed % pace != 0 || chewed / pace >= std::ssize(bites)) return;
    if (sprite == &sprStoryPanels) return;
    bite(changed_card, bites[chewed / pace]);
    play(snd_mrhappy_skullbreak, {.gain = 0.3, .pitch = 0.8 + 0.1 * (chewed / pace % 3)});
}

void CardCycler::draw(Canvas& canvas) {
    constexpr double blend = 24;  // frames in which a card comes, and goes
    // A card of 300 frames begins at 1/24, is full while left() goes from 277 down to 24, and ends
    // at 0. A stays of 0 means that nothing has been dealt yet, and the picture shows in full.
    const double shown = stays == 0 ? 1 : std::min({stays - left() + 1.0, left() + 0.0, blend}) / blend;
    const bool is_changed = mourns || feeds_her;
    const double floats = is_adrift ? whole(3 * wave(game::frames_played(), 240)) : 0;
    canvas.picture(is_changed ? changed_card : sprite->frame(is_adrift), x, y + floats, {.opacity = shown},
                   sprite->origin);
}

// Each card gets a fresh copy in changed_card, so bites spoil neither the sprite nor the next
// card; with both flags set, the coloured copy replaces the grey one. The span owns nothing and is
// read again after each wait, so its array must outlive the script: hence the static lists.
Script CardCycler::deal(std::span<const Sprite* const> cards, int frames_each) {
    visible = true;
    stays = frames_each;
    for (const Sprite* card : cards) {
        sprite = card;
        if (mourns) changed_card = in_mourning(*card);
        if (feeds_her) changed_card = card->frame(0);
        co_await after(frames_each);
    }
}
OBJECT(CardCycler, Instance);

Script objCreditsNeutral::roll() {
    static constexpr const Sprite* cards[] = {&sprCreditsNeutral, &sprStoryPanels,           &sprMusic,
                                              &sprArtAssist,      &sprMainProgrammingAssist, &sprDebug};
    co_await after(200);
    co_await deal(cards, 300);
    destroy();
}

// Leaving happens here and not in roll, which only destroys the object after 200 + 6 * 300 = 2000
// frames. In a room other than these three nothing follows.
void objCreditsNeutral::destroyed() {
    if (room.name == room184) go_to(room185);
    if (room.name == room184su) go_to(room184suwait);
    if (room.name != roomMAINCREDITS) return;
    stop(demonisland);
    play(redcrossspawn);
    go_to(roomCredits_conclusion);
}
OBJECT(objCreditsNeutral, CardCycler).sprite(sprCreditsNeutral).hidden();

class objCreatedbyQV : public CardCycler {
public:
    void created() override {
        animation_speed = 0.2;
        // In other rooms no script runs, and the object stays a single card.
        if (room.name == roomCredits_1_FIXED) act(roll());
    }

private:
    static constexpr const Sprite* cards[] = {&sprCreatedbyQV, &sprMainProgrammingAssist, &sprDebug,      &sprCoverArt,
                                              &sprArtAssist,   &sprStoryPanels,           &sprStoryAssist};
    Script roll() {
        co_await after(10);
        co_await deal(cards, 280);
        go_to(roomCredits_8);
    }
};
OBJECT(objCreatedbyQV, CardCycler).sprite(sprCreatedbyQV);

// ---- Fades

SPRITE(sprcreditsfade, {.width = 352, .height = 228, .origin = {176, 114}}, [](Canvas& c, int) { c.clear(Ink); });

class CreditsFade : public Instance {
public:
    int begins = 0, leaves = 0;  // frames from its creation
    std::string_view leads_to;   // the next room when empty
    bool fade_out = false;

    void created() override {
        x = 176;
        y = 110;
        opacity = 0;
        act(end_the_room());
    }
    void step() override {
        if (fade_out) opacity = approach(opacity, 1, 0.01);
    }

private:
    // leaves counts from creation, hence the subtraction: with 740 and 930 the second wait is 190,
    // of which the darkening, at 0.01 a frame, takes about 100. leaves must not be below begins.
    Script end_the_room() {
        co_await after(begins);
        fade_out = true;
        co_await after(leaves - begins);
        leads_to.empty() ? go_to_next_room() : go_to(leads_to);
    }
};
OBJECT(CreditsFade, Instance).sprite(sprcreditsfade).depth(-100000);

VARIANT(objcreditsfade, CreditsFade, { begins = 740, leaves = 930; });
VARIANT(objcreditsfade_2, CreditsFade, { begins = 650, leaves = 850, leads_to = room184su; });
VARIANT(objcreditsfade_3, CreditsFade, { begins = 120, leaves = 500, leads_to = roomPACCREDIT_7; });

// ---- Cards that stand alone

class objStoryAssistCredits : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        alarm[0] = 1;
    }
    void alarm0() override {
        sprite = &sprStoryAssist;
        create<objcreditsfade>(x, y);
    }
};
OBJECT(objStoryAssistCredits, Instance).sprite(sprStoryAssist);

class objCoverArtCredits : public Instance {
public:
    void created() override { alarm[0] = 530; }
    void alarm0() override { halt(); }
};
OBJECT(objCoverArtCredits, Instance).sprite(sprCoverArt);

// The way to Zid's last visit and back: when she has come along, all is over.
class room8timercred : public Instance {
public:
    // Decided once, at creation: if she exists by then, alarm 1 restarts the game after 200
    // frames, otherwise alarm 0 goes on to roomPACCREDIT_8.
    void created() override { alarm[exists<revedararuncred_1>() ? 1 : 0] = 200; }
    void alarm0() override { go_to(roomPACCREDIT_8); }
    void alarm1() override { restart_game(); }
};
OBJECT(room8timercred, Instance).no_sprite().depth(1000);
