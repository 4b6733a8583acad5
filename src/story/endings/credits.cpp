// How credits go by: cards that follow each other, and fades that take the room along. No key hurries them.
#include "story/endings/credits.h"

#include "art/palette.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/endings/credit_cards.h"

class revedararuncred_1;

// ---- Cards

void CardCycler::draw(Canvas& canvas) {
    constexpr double blend = 24;  // frames in which a card comes, and goes
    const int left = std::as_const(alarm)[scripts_alarm];
    const double shown = stays == 0 ? 1 : std::min({stays - left + 1.0, left + 0.0, blend}) / blend;
    canvas.picture(mourns ? plain_card : sprite->frame(frame), x, y, {.opacity = shown}, sprite->origin);
}

Script CardCycler::deal(std::span<const Sprite* const> cards, int frames_each) {
    visible = true;
    stays = frames_each;
    for (const Sprite* card : cards) {
        sprite = card;
        if (mourns) plain_card = in_mourning(*card);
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
        alarm[0] = begins;
        alarm[1] = leaves;
    }
    void alarm0() override { fade_out = true; }
    void alarm1() override { leads_to.empty() ? go_to_next_room() : go_to(leads_to); }
    void step() override {
        if (fade_out) opacity = approach(opacity, 1, 0.01);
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

// The dark before and after Zid's last visit: when she has come along, all is over.
class room8timercred : public Instance {
public:
    void created() override { alarm[exists<revedararuncred_1>() ? 1 : 0] = 200; }
    void alarm0() override { go_to(roomPACCREDIT_8); }
    void alarm1() override { restart_game(); }
    void draw(Canvas& canvas) override { canvas.fill(Ink); }
};
OBJECT(room8timercred, Instance).no_sprite().depth(1000);
