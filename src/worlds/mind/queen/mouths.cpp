// The queen's flying mouths. They sink pale and shut, turn red with hunger, lick their way along the table with a
// tongue of light, and dab themselves clean before they rise.
#include "art/figure.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "physics/senses.h"
#include "worlds/mind/queen/light.h"

constexpr double highest = -16, leftmost = 16, rightmost = 336;  // where they come from
constexpr double rise_speed = 5;
constexpr int breath = 10;  // frames between one thing and the next; nobody eats in a hurry

// ---- Pictures: lips, and nothing round them

static constexpr Sprite::Shape lips_shape(int frames) {
    return {.width = 40, .height = 24, .origin = {20, 12}, .frames = frames, .animation_speed = 0.25};
}

static void shut_lips(Figure& f, const Ramp& ramp, double pursed, double smile = 0) {
    const double left = 2 + 6 * pursed, right = 40 - left, corner = 11 - 2 * smile;
    f.form(
        {{left, corner, cusp}, {12, 13 + smile}, {28, 13 + smile}, {right, corner, cusp}, {27, 20}, {20, 22}, {13, 20}},
        ramp);
    f.form({{left, corner, cusp},
            {13, 4 + pursed},
            {20, 7, cusp},
            {27, 4 + pursed},
            {right, corner, cusp},
            {27, 13 + smile},
            {20, 14 + smile},
            {13, 13 + smile}},
           ramp);
    f.line({{left, corner}, {13, 13 + smile}, {20, 14 + smile}, {27, 13 + smile}, {right, corner}}, Ink);
}

SPRITE(sprMouth_dq, lips_shape(4), [](Figure& f, int frame) { shut_lips(f, Bone, 0.5 + 0.5 * wave(frame, 4)); });

// Its tongue of light begins in here, and hangs out over the lower lip.
SPRITE(sprMouth_stayred_dq, lips_shape(4), [](Figure& f, int frame) {
    const double gape = 1 + 0.5 * wave(frame, 4);
    f.form({{1, 12, cusp}, {10, 2}, {20, 4 - gape, cusp}, {30, 2}, {39, 12, cusp}, {31, 22}, {20, 22 + gape}, {9, 22}},
           Blood);
    f.patch({{5, 12, cusp}, {12, 7}, {28, 7}, {35, 12, cusp}, {28, 17 + gape}, {12, 17 + gape}}, Ink);
    f.flat({{8, 12}, {14, 9}, {26, 9}, {32, 12}, {29, 17}, {27, 24}, {13, 24}, {11, 17}}, Blood[1]);
    f.flat({{12, 12}, {16, 10}, {24, 10}, {28, 12}, {25, 17}, {23, 24}, {17, 24}, {15, 17}}, White);
    for (double x : {8, 12, 16, 20, 24, 28}) {
        const double out = std::pow((x + 2 - 20) / 10, 2), fang = x == 12 || x == 24 ? 3 : 0;
        f.flat({{x, 5 + 2 * out}, {x + 4, 5 + 2 * out}, {x + 2.5, 10 + out + fang}, {x + 1.5, 10 + out + fang}}, White);
    }
});

SPRITE(sprMouth_shutred_dq, lips_shape(6), [](Figure& f, int frame) {
    shut_lips(f, Blood, 0, 1);
    const double along = 10 + 20 * (0.5 + 0.5 * wave(frame, 6));
    f.form({{along - 6, 13, cusp}, {along + 5, 12, cusp}, {along + 7, 22, cusp}, {along, 20}, {along - 7, 23, cusp}},
           Bone);
});

EFFECT(snd_lipsmack, 220, normal, mix(splat(120, 1.4, 0.4), tick(40, 1500), 130, 0.8));

// ---- How they dine

class objmouthtimer;

class QueensMouth : public Instance {
public:
    int side = 1;  // to which it sweeps: 1 is right
    struct Stretch {
        double speed;
        int frames;
    } drop{4, 25}, sweep{2.5, 120};
    const Type* tongue = &info<objBlast_queen_mouth>;
    const Type* next = nullptr;  // comes from the other side when this one has had enough
    bool is_last = false;        // of a sequence, which the queen waits for

    void created() override {
        if (next) create<objmouthtimer>(160, 0);
        act(dine());
    }
    void end_step() override { trail.follow(*this); }
    void outside_room() override {
        if (has_flown_off(*this, rise_speed * copies)) remove();  // with all that trails behind it
    }
    void draw(Canvas& canvas) override {
        trail.draw(canvas, 0.5);
        draw_self(canvas);
    }

private:
    static constexpr int copies = 5;
    PoseTrail trail{copies};

    Script dine() {
        move(drop.speed, 270);
        co_await after(drop.frames);
        halt();
        play(snd_lipsmack);
        co_await after(breath);

        show(sprMouth_stayred_dq);
        static_cast<MouthBeam&>(create(*tongue, x, y)).parent_mouth = *this;
        co_await after(breath);
        move(sweep.speed, side > 0 ? 0 : 180);
        co_await after(sweep.frames);

        halt();
        show(sprMouth_shutred_dq);
        set_alarm(*tongue, 2, 1);
        co_await after(breath);

        move(rise_speed, 90);
        if (is_last) destroy_all<objmouthtimer>();
        if (!next) co_return;
        co_await after(1);
        create(*next, side > 0 ? rightmost : leftmost, highest);
    }
};
OBJECT(QueensMouth, Instance).sprite(sprMouth_dq).depth(-101);
MARKER(objmouthtimer);

VARIANT(objMouth_dq_LEFT_TO_RIGHT, QueensMouth, { is_last = true; });
VARIANT(objMouth_dq_RIGHT_TO_LEFT, QueensMouth, { side = -1, is_last = true; });
VARIANT(objMouth_dq_LEFT_TO_RIGHT_sequence, QueensMouth, { next = &info<objMouth_dq_RIGHT_TO_LEFT>; });
VARIANT(objMouth_dq_RIGHT_TO_LEFT_sequence, QueensMouth, { side = -1, next = &info<objMouth_dq_LEFT_TO_RIGHT>; });

// A pair that meets in the middle. Each shuts only its own tongue, so they are of two kinds.
class ToTheMiddle : public QueensMouth {
public:
    ToTheMiddle() { drop = {3, 30}, sweep = {2.5, 52}; }
};
OBJECT(ToTheMiddle, QueensMouth);
VARIANT(objMouth_dq_LEFT_TO_MID, ToTheMiddle, { tongue = &info<objBlast_queen_mouth_mute>; });
VARIANT(objMouth_dq_RIGHT_TO_MID, ToTheMiddle, { side = -1; });
