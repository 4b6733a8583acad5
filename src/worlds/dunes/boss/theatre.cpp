// The theatre plays along: green gloom at first, a red storm that brings the chandelier down, fire and an audience for
// the last act, and the house lights when all is over.
#include "art/brush.h"
#include "art/figure.h"
#include "art/painted_ahead.h"
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/theatre_pictures.h"

class objHead_multishot2;
class objHead_pass;
class objsolidbg;

constexpr double boards = 192;

// Behind everything; the other parts of the set look to it for their light.
class TheatreHouse : public Instance {
public:
    Lighting lighting = green_gloom;
    bool last_act = false;
    double peace = 0;  // how far the house lights have come up for a spared head
    int time = 0;

    void created() override {
        if (room.name == roomLevel_Head_Boss_phase3) lighting = house_lights;
        if (room.name != roomLevel_Head_Boss) return;
        for (const Sprite* part : {&sprTheatreHouse, &sprTheatreCurtains, &sprTheatreFootlights})
            for (Lighting later : {red_storm, house_lights}) ahead.add(*part, later);
    }
    void step() override {
        time++;
        ahead.paint_next();
        if (exists<objsolidbg>()) lighting = red_storm;
        if (exists<objHead_multishot2>()) last_act = true;
        if (exists<objHead_pass>() || peace > 0) peace = approach(peace, 1, 0.012);
        if (peace > 0) last_act = false;
        if (peace > 0.5) lighting = house_lights;
        if (lighting == red_storm) chandelier.y += falling += 0.08;
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprTheatreHouse, lighting, 0, 0);
        if (lighting != house_lights && chandelier.y < boards) draw_chandelier(canvas);
        for (int third = 0; third < 3 && last_act; third++)
            if ((time + 70 * third) % 190 > 10) canvas.sprite(sprTheatreEyes, third, 0, 0, {.opacity = 0.7});
    }

private:
    PaintedAhead ahead;
    Point chandelier{176, -6};
    double falling = 0;

    void draw_chandelier(Canvas& canvas) const {
        double swing = whole(2 * wave(time, 260));
        canvas.sprite(sprTheatreChandelier, 0, chandelier.x + swing, chandelier.y, {.turn = 6 * falling});
        if (falling > 0) return;
        for (double reach : {-24, -15, -6, 6, 15, 24}) {
            Point wick = chandelier + Point{swing + reach, 40 - std::abs(reach) / 6};
            canvas.circle(wick, 4, Mint[2], 0.15);
            canvas.box({wick.x - 1, wick.y - 1 - wave(time + 7 * reach, 23), wick.x + 1, wick.y + 2}, Mint[1]);
        }
    }
};
OBJECT(TheatreHouse, Instance).depth(600);

// Curtains and footlights, between the house and the actors.
class TheatreCurtains : public Instance {
public:
    void step() override {
        const TheatreHouse* house = first<TheatreHouse>();
        if (!house || !house->last_act || house->time % 2) return;
        double along = random(20, boards), in = random(along < 110 ? 48 - along / 4 : 22);
        objEffect& flame = create_effect(choose({in, room.width - in}), along, sprHellFirePart, 0.15);
        flame.move(0.5, 90);
        flame.opacity = 0.6;
        flame.depth = depth - 1;
    }
    void draw(Canvas& canvas) override {
        const TheatreHouse* house = first<TheatreHouse>();
        if (!house) return;
        // Once more, since by then the rushing floor has covered the stalls.
        canvas.sprite(sprTheatreHouse, house_lights, 0, 0, {.opacity = house->peace});
        canvas.sprite(sprTheatreFootlights, house->lighting, 0, boards);

        // They hang from the top and are tied in the middle; between and below, the draught gets at them.
        const Picture& curtains = sprTheatreCurtains.frame(house->lighting);
        const bool storm = house->lighting == red_storm;
        constexpr int valance = 36, strip = 4;
        canvas.part(curtains, Box(0, 0, curtains.width, valance), -8, -8);
        for (int row = valance; row < boards + 8; row += strip) {
            double slack = std::abs(wave(row - valance, 200));
            double sway = slack * (storm ? 3 * wave(house->time, 40, row / 3.0) : wave(house->time, 200, row));
            canvas.part(curtains, Box(0, row, 72, row + strip), sway - 8, row - 8);
            canvas.part(curtains, Box(296, row, 368, row + strip), sway + 288, row - 8);
        }
    }
};
OBJECT(TheatreCurtains, Instance).depth(90);  // before the rushing floor, behind the dark that he calls down

KIND(TheatreCandlestand, Instance, sprTheatreCandlestand, {}).depth(88);
KIND(TheatreCellar, Instance, sprTheatreCellar, {}).depth(88);

class TheatreSpotlight : public Instance {
public:
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (int mote = 0; mote < 24; mote++) {
            double down = std::fmod(brush::scatter(mote, 1) * boards + time * 0.12, boards);
            double aside = (brush::scatter(mote, 2) - 0.5) * (8 + down * 0.2) + 3 * wave(time + 40 * mote, 300);
            canvas.point(x - (boards - down) * 0.3 + aside, down, Cream, 0.3 + 0.25 * wave(time + 17 * mote, 110));
        }
    }

private:
    int time = 0;
};
OBJECT(TheatreSpotlight, Instance).sprite(sprTheatreSpotlight).depth(60);
