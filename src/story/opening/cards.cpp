// The narrator's cards: a few words, and one small picture of a dinner that is being got ready.
#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/sky.h"
#include "effects/fades.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/opening/card_places.h"

namespace {

// ---- The pictures stand on (0, 0), the middle of the table's edge

void tablecloth(Figure& f, const Ramp& cloth) {
    f.flat({{-46, -7}, {46, -7}, {54, 0}, {-54, 0}}, cloth[2]);
    for (int scallop = -4; scallop <= 4; scallop++) f.ball({12.0 * scallop, 3.5}, {6, 3.5}, cloth[4]);
    f.dot({-54, 0}, cloth[3], 108, 3).dot({-54, 0}, cloth[1], 108, 1);
}

void candle(Figure& f, Point foot, int frame) {
    f.group({.at = foot}, [&] {
        f.ball({0, -1}, {6, 2}, Gold).limb({0, -2}, {0, -12}, 1.2, Gold).ball({0, -7}, {2.5, 2}, Gold);
        f.block({0, -23}, {2.5, 10}, Bone, 8).limb({-2.5, -32}, {-2.5, -27}, 1, Bone).ball({0, -13}, {4.5, 1.5}, Gold);
        f.limb({0, -36}, {wave(frame, 4), -42.0 - frame % 2}, {2.3, 0.5}, Gold[1]).dot({-1, -37}, White, 2, 3);
    });
}

void plate(Figure& f, double across) {
    f.ball({0, -4}, {across, 3.5}, Steel).ball({0, -5}, {across, 3}, Bone[1]).ball({0, -5}, {across - 5, 1.7}, Bone[2]);
}

// Nobody holds the knife and the fork.
void table_for_one(Figure& f, int frame) {
    f.block({0, -27}, {14, 24}, far(Gold), 3).block({0, -26}, {11, 22}, {Blood[3], Blood[4], Blood[4], Ember[4]}, 3);
    for (int horn = -2; horn <= 2; horn++) {
        const double top = -57 + horn * horn * 1.3;
        f.limb({5.0 * horn, top + 7}, {6.0 * horn, top}, {1.7, 0.6}, Gold);
    }
    for (Point button : {Point{-1, -40}, {-6, -33}, {4, -33}, {-1, -26}, {-6, -19}, {4, -19}})
        f.dot(button, Gold[3], 2, 1);
    tablecloth(f, Bone);
    plate(f, 16);
    candle(f, {-38, -3}, frame);
    const double tap = frame % 2 * 2;
    f.limb({-22, -7 - tap}, {-22, -20 - tap}, 1, Steel).dot({-25, -23 - tap}, Steel[2], 7, 3);
    for (double tine : {-25, -22, -19}) f.dot({tine, -29 - tap}, Steel[1], 1, 7);
    f.limb({22, -9 + tap}, {22, -17 + tap}, 1.3, Wood);
    f.flat({{21, -18 + tap}, {21, -34 + tap}, {25, -29 + tap}, {26, -19 + tap}}, Steel[1]);
    f.ball({38, -4}, {4, 1.3}, Gold).limb({38, -5}, {38, -12}, 0.8, Gold).block({38, -16}, {4.5, 5}, Gold, 2.5);
    f.ball({38, -20}, {4, 1.3}, Gold[4]);
}

void door_ajar(Figure& f, int frame) {
    f.flat({{-2, -6}, {15, -6}, {50, 7}, {-8, 7}}, Mint[3]).flat({{1, -6}, {13, -6}, {34, 7}, {4, 7}}, Mint[2]);
    f.ball({0, -38}, 17, Mint[2]).dot({-17, -38}, Mint[2], 34, 32).block({7, -26}, {8, 21}, Mint[1], 3);
    f.flat({{-17, -6}, {-17, -43}, {-11, -52}, {0, -57}, {1, -2}}, Wood[3]).dot({0, -56}, Mint[1], 1, 54);
    for (double plank : {-12, -6}) f.dot({plank, -50}, Wood[4], 1, 45);
    f.stroke({{-17, -40}, {-4, -42}}, Steel[4], 2).stroke({{-17, -15}, {-4, -13}}, Steel[4], 2);
    f.ring({-4, -26}, {2.5, 2.5}, Gold[2]);
    for (int course = 0; course < 4; course++)
        for (double side : {-20.5, 20.5}) f.block({side, -9.5 - 8 * course}, {4.5, 4}, far(Steel));
    for (int stone = 0; stone < 7; stone++) {
        const double round = 12 + 26 * stone;
        f.group({.at = Point{0, -38} + polar(20.5, round), .tilt = round}, [&] {
            f.block({}, {4.5, 4.5}, far(Steel));
        });
    }
    if (frame < 3) f.dot({4, -36}, Ink, 4, 1).dot({5, -35}, Blood[3], 2, 2).dot({10, -36}, Ink, 4, 1);
    if (frame < 3) f.dot({11, -35}, Blood[3], 2, 2);
}

void dish_of_the_day(Figure& f, int frame) {
    const double breath = frame / 2;
    tablecloth(f, far(Blood));
    plate(f, 24);
    for (double side : {-1, 1}) f.limb({6 * side, -19 + breath}, {8 * side, -27 + breath}, {3, 0.8}, Lilac);
    f.block({0, -13 + breath / 2}, {10.5, 8.5 - breath / 2}, Lilac, 3.5).limb({-9, -6}, {9, -6}, 1.2, Gold);
    f.dot({-6, -14 + breath}, Ink, 4, 1).dot({2, -14 + breath}, Ink, 4, 1);
    for (Point leaf : {Point{15, -7}, {18, -9}, {19, -6}}) f.ball(leaf, {2.5, 2}, Leaf);
    f.group({.at = {12, -37 - wave(frame, 4)}, .tilt = -20}, [&] {
        f.ball({0, -19}, 3, Gold).ball({0, 0}, {22, 18}, Steel, 0).ball({0, 0}, {23, 3}, Steel[2]);
        f.ball({0, 0.5}, {21, 2}, Steel[4]);
    });
    candle(f, {-38, -3}, frame);
}

void dinner_bell(Figure& f, int frame) {
    f.group({.at = {0, -42}, .tilt = 14 * wave(frame, 4)}, [&] {
        f.limb({0, -6}, {0, 12}, {3, 1.5}, Wood).ball({-5 * wave(frame, 4, 1), 36}, 3, far(Gold));
        f.ball({0, 32}, {12, 21}, Gold, 0).limb({-13, 32}, {13, 32}, 2, Gold);
    });
}

// ---- The cards

struct CardFace {
    void (*vignette)(Figure&, int frame);
    const Sprite* place;  // or only a red glow
    const char *heading, *words;
};

void shimmer(Picture& picture, Point middle, int frame) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point away = Point{x + 0.0, y + 0.0} - middle;
            const double out = std::hypot(away.x / 104, away.y / 64);
            if (out > 1.08) {  // no ray reaches it
                picture.at(x, y) = Ink;
                continue;
            }
            const double rays = 1 + 0.07 * std::sin(std::atan2(away.y, away.x) * 12 + frame * std::numbers::pi / 2);
            const double light = std::max(0.0, 1 - out * rays) * 5;
            const int band = static_cast<int>(light) + dithers(x, y, light - std::floor(light));
            picture.at(x, y) = mix(Ink, Blood[4], band * 0.11);
        }
}

Sprite card(const char* name, CardFace face) {
    auto paint = [face](Picture& picture, int frame) {
        if (face.place) {
            Canvas(picture).fill(Ink);
            Canvas(picture).sprite(*face.place, 0, 0, 0);
        } else
            shimmer(picture, {176, 78}, frame);
        Picture vignette(128, 84);
        {
            Figure f(vignette);
            f.group({.at = {64, 72}}, [&] { face.vignette(f, frame); });
        }
        Canvas canvas(picture);
        canvas.picture(vignette, 112, 32);
        draw_tofu_word(picture, face.heading, {176, 136}, {.height = 15, .stroke = 3, .ramp = Bone});
        canvas.text(face.words, 176, 155, {.font = &font_dialogue, .colour = Cream, .across = 0.5});
    };
    return {name, {.width = 352, .height = 224, .origin = {176, 112}, .frames = 4, .animation_speed = 0.1}, paint};
}

}

const Sprite sprorigintext_1 = card("sprorigintext_1", {table_for_one, &sprUnderTheGrass, "THE YEAR OF THE PICNIC",
                                                        "Far below the grass, a queen is dreaming\n"
                                                        "of all she could do with a pair of hands."});
const Sprite sprorigintext_2 = card("sprorigintext_2", {door_ajar, &sprHerKitchen, "SHE WAKES UP HUNGRY",
                                                        "The Demon Queen Deity would like the world for dinner.\n"
                                                        "She lacks only a body to eat it with.\n"
                                                        "And this morning, a door has been left open."});
const Sprite sprorigintext_3 = card("sprorigintext_3", {dish_of_the_day, &sprHerTable, "ANY BODY WILL DO",
                                                        "Something mild, perhaps.\n"
                                                        "Something that takes on any flavour."});
const Sprite sprorigintext_4 =
    card("sprorigintext_4", {dinner_bell, nullptr, "THE TABLE IS LAID", "The queen will see you now."});

// The dark between two cards is the cards' own.
class CardTable : public Instance {
public:
    void draw(Canvas& canvas) override { canvas.fill(Ink); }
};
OBJECT(CardTable, Instance).no_sprite().depth(1000);

// What is left of a card for a moment; it takes the room along.
class CardFade : public Instance {
public:
    void created() override { act(go_out()); }
    Script go_out() {
        co_await after(1);
        fade_out(*this);
        co_await after(fade_frames + 50);
        go_to_next_room();
    }
};
OBJECT(CardFade, Instance);
KIND(objorigintextfade_1, CardFade, sprorigintext_1, {});
KIND(objorigintextfade_2, CardFade, sprorigintext_2, {});
KIND(objorigintextfade_3, CardFade, sprorigintext_3, {});

class Card : public Instance {
public:
    int stays = 0;  // frames
    const Type* fade = nullptr;
    void created() override {
        for (int frame = 0; frame < sprite->frames; frame++) sprite->frame(frame);
        act(be_read());
    }
    void step() override {
        if (key_pressed('X') || key_pressed('Z') || pad_pressed(0, pad_bottom)) destroy();
    }
    void destroyed() override { create(*fade, x, y); }

private:
    Script be_read() {
        fade_in(*this, 1);
        co_await after(1 + fade_frames + stays);
        destroy();
    }
};
OBJECT(Card, Instance);
KIND(objorigintext_1, Card, sprorigintext_1, { stays = 500, fade = &info<objorigintextfade_1>; });
KIND(objorigintext_2, Card, sprorigintext_2, { stays = 650, fade = &info<objorigintextfade_2>; });
KIND(objorigintext_3, Card, sprorigintext_3, { stays = 400, fade = &info<objorigintextfade_3>; });

// The card that comes much later, before the last fight. No key hurries it.
class objorigintext_4 : public Instance {
public:
    void created() override { act(be_read()); }
    Script be_read() {
        fade_in(*this, 1);
        co_await after(1 + fade_frames + 250);
        go_to(roomShadowLevel_4);
    }
};
OBJECT(objorigintext_4, Instance).sprite(sprorigintext_4).depth(-1000);
