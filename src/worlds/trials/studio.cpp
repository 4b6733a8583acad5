/*
 * Paints the pieces of a stage set pixel by pixel and sets the audience and the flames out along
 * rows of tiles. The cloth painters all write into one Scenery's picture over whatever is there,
 * so a backdrop has to call them from the back forward: the wash first, since it replaces every
 * pixel of its rows, then light, rig, pieces and lettering. The crowd, flag and fire sprites work
 * out their looks from the frame number, and audience and stage_fire put them into a room.
 */
#include "worlds/trials/studio.h"

#include "art/brush.h"
#include "art/fonts.h"
#include "enemies/enemy.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

class objChuckerSwitch;

// ---- Cloths

void wash(Scenery& s, std::initializer_list<Colour> from_the_top, int top, int bottom) {
    // Only the first four pixels of a row are shaded; the rest are copied from four to the left.
    // The width must be a multiple of four for the dither to meet at the seam, and 352 is 88 times
    // four. With bottom equal to top the loop does not start, so nothing is divided by zero.
    for (int y = top; y < bottom; y++) {
        Colour* row = s.picture.row(y);
        for (int x = 0; x < s.picture.width; x++)  // the dither repeats after four pixels
            row[x] = x < 4 ? brush::shade(from_the_top, double(y - top) / (bottom - top), x, y) : row[x - 4];
    }
}

void light_cone(Scenery& s, Point lamp, Point lit, double half_width, Colour light, double strength) {
    for (int y = whole(lamp.y); y < lit.y; y++) {
        double share = (y - lamp.y) / (lit.y - lamp.y), middle = lamp.x + (lit.x - lamp.x) * share;
        double half = 3 + half_width * share;
        for (int x = whole(middle - half); x <= middle + half; x++) {
            // A cone that leans over one side comes in at the other, as the cloth repeats: at
            // width 352, x = -5 paints column 347. Rows are not wrapped.
            Colour& pixel = s.picture.at((x + s.picture.width) % s.picture.width, y);
            // Light falls from full strength at the lamp to about a fifth at the lit end, and the
            // outer three tenths of each side get half of that.
            pixel = mix(pixel, light, strength * (1 - 0.8 * share) * (std::abs(x - middle) > 0.7 * half ? 0.5 : 1));
        }
    }
}

void lighting_rig(Scenery& s, Colour light) {
    const Colour steel = mix(Steel[4], Ink, 0.4);
    for (int x = 0; x < 352; x++) s.speck(x, 1 + std::abs(x % 16 - 8), steel);
    s.box(0, 0, 352, 2, steel).box(0, 9, 352, 2, steel).box(0, 9, 352, 1, Steel[4]);
    // Lamps hang at 44, 132, 220 and 308, so the gap across the seam is 88 like the others. They
    // lean together in pairs: the first shines from 45 to 74, the second from 131 to 102. Each
    // cone goes on before its lamp, which then covers the tip.
    for (int i = 0; i < 4; i++) {
        double x = 44 + 88 * i, side = i % 2 ? -1 : 1;
        light_cone(s, {x + side, 20}, {x + 30 * side, 200}, 30, light, 0.16);
        s.box(x - 1, 10, 2, 4, steel)
            .flat({{x - 3 - side, 13}, {x + 3 - side, 13}, {x + 6 + side, 21}, {x - 6 + side, 21}}, steel);
        s.ball({x + side, 21}, 4.5, 1.5, light);
    }
}

void caption(Scenery& s, std::string_view text, Point middle, Colour colour) {
    Canvas(s.picture).text(text, middle.x, middle.y,
                           {.font = &fontButtons, .colour = colour, .across = 0.5, .down = 0.5});
}

void set_piece(Scenery& s, const Box& place, Colour haze, double share, const std::function<void(Figure&)>& draw) {
    Picture piece(whole(place.width()), whole(place.height()));
    {
        // The inner block ends the Figure's life before its picture is read below.
        Figure f(piece);
        draw(f);
    }
    for (int y = 0; y < piece.height; y++)
        for (int x = 0; x < piece.width; x++)
            if (piece.at(x, y).opacity() > 0)
                s.speck(whole(place.left) + x, whole(place.top) + y, mix(piece.at(x, y), haze, share));
}

WorldLook stage_floor(const Ramp& lip, const Ramp& soil, const Stuff& stuff) {
    WorldLook look = trials_look.made_of(stuff);
    std::ranges::copy(lip.tone, look.lip);
    std::ranges::copy(soil.tone, look.soil);
    return look;
}

// ---- The audience sits in the half dark

static void spectator(Figure& f, Point at, int who, double dimmed) {
    // The ramp's first two tones are dropped. At 0.6, the back row's dimming, the last two tones
    // come out the same.
    auto dim = [dimmed](const Ramp& ramp) {
        return Ramp{mix(ramp[2], Ink, dimmed), mix(ramp[3], Ink, dimmed), mix(ramp[4], Ink, dimmed),
                    mix(ramp[4], Ink, 0.6)};
    };
    const Ramp skins[] = {Blood, Ember, Pink, Blood, Earth};
    const Ramp skin = dim(skins[who % 5]);
    double horn = 7 + who % 3;
    f.group({.at = at, .tilt = who % 7 * 5.0 - 15}, [&] {
        f.ball({0, 10}, {6, 7}, skin);
        if (who % 4 == 0) f.limb({4, 6}, {7, -3}, 1.3, skin);
        for (double side : {-1, 1}) f.limb({3 * side, -3}, {5 * side, -horn}, {1.5, 0.5}, dim(Bone));
        f.ball({0, 0}, {5, 4.5 + who % 2}, skin);
        Colour eye = mix(Gold[1], Ink, dimmed);
        if (who % 6 == 1)
            f.dot({0, -2}, eye, 3, 3).dot({1, -1}, Ink);
        else
            f.dot({-2, -1}, eye, 1, 2).dot({2, -1}, eye, 1, 2);
        f.dot({-1, 2}, Ink, 3, 1 + who % 2);
    });
}

SPRITE(spr_demoncrowd, standing(52, 64, 6), [](Figure& f, int frame) {
    f.outline({});
    for (int row = 0; row < 2; row++)
        for (int seat = 0; seat < 3 + row; seat++) {
            // 420 divides by 2, 3, 4, 5, 6 and 7, the divisors spectator takes remainders by, so
            // every remainder has an equal share of the numbers below it.
            int who = among(420, seat, row, frame);
            spectator(f, {14.0 - 6 * row + 12 * seat, 12.0 + 13 * row + who % 3}, who, row ? 0.42 : 0.6);
            // Painted again after each seat at the back, so that it covers all three laps and
            // still lies under the front row.
            if (row == 0) f.dot({2, 26}, mix(Blood[4], Ink, 0.7), 48, 14);
        }
    f.dot({2, 36}, mix(Blood[4], Ink, 0.6), 48, 28).dot({2, 35}, Gold[4], 48, 2);
    for (double x : {10, 26, 42}) f.ring({x, 37}, {8, 6}, Blood[4], 180, 360).ring({x, 37}, {5, 3}, Gold[4], 180, 360);
});

class obj_demoncrowd : public Instance {
public:
    void created() override {
        frame = random_whole(0, sprite->frames - 1);
        animation_speed = 0;
    }
};
OBJECT(obj_demoncrowd, Instance).sprite(spr_demoncrowd).depth(behind_the_back_walls);

SPRITE(spr_demonflag, {.width = 36, .height = 36, .origin = {12, 36}, .frames = 40}, [](Figure& f, int frame) {
    f.outline({}).group({.at = {12, 36}, .tilt = 14 * wave(frame, 40)}, [&] {
        f.stroke({{0, 0}, {0, -32}}, Wood[3]);
        for (double x = 1; x < 16; x++) {
            // The ripple grows with the distance from the pole, where the cloth is held, while the
            // half height shrinks from 4.7 to 0.5.
            double ripple = wave(frame, 20, x * 1.5), half = 5 - x * 0.3, y = -27 + ripple * x / 8;
            f.flat({{x, y - half}, {x + 1.2, y - half}, {x + 1.2, y + half}, {x, y + half}}, Gold[ripple > 0 ? 3 : 4]);
        }
        f.dot({3, -28}, Blood[4], 3, 3);
    });
});
KIND(obj_demonflag, Instance, spr_demonflag, { animation_speed = 1; }).depth(behind_the_back_walls + 1);

void audience(RoomPlan& room, double column, int stands, double row) {
    for (int i = 0; i < stands; i++) {
        double x = (column + 1.5 + 3 * i) * tile_size, foot = row * tile_size + 2;
        room.place<obj_demoncrowd>(x, foot);
        if (i % 2 == 0)
            room.place<obj_demonflag>(x + 6, foot - 44, [x](Instance& flag) { flag.frame = whole(x) % 40; });
    }
}

// ---- Fire

SPRITE(sprStageFire, {.width = 24, .height = 34, .origin = {4, 26}, .frames = 6}, [](Figure& f, int frame) {
    f.outline({});
    const Colour layers[] = {Blood[3], Ember[1], Gold[1]};
    for (int i = 0; i < 3; i++) {
        // The tip flickers twice while the flame sways once, and both are back at their start
        // after six frames. The layer number shifts the phase, so the three tongues do not move as
        // one.
        double half = 11 - 3.2 * i, tip = 3 + 7 * i + 2 * wave(frame, 3, i), sway = wave(frame, 6, i);
        f.form({{12 - half, 34, cusp},
                {12 - half, 24},
                {9 + i - sway, tip + 9},
                {12 + 3 * sway, tip, cusp},
                {16 - i - sway, tip + 10},
                {12 + half, 24},
                {12 + half, 34, cusp}},
               layers[i], {.shadow = 0, .lined = false});
    }
});
MOVES(sprStageFire, {.poses = 6, .pace = 6});

void stage_fire(RoomPlan& room, int first_column, int last_column) {
    // Both end columns count: 3 to 7 gives one switch five wide and five flames.
    room.place<objChuckerSwitch>(first_column * tile_size, 218).stretched(last_column - first_column + 1, 1);
    for (int column = first_column; column <= last_column; column++) hang(room, sprStageFire, column, 14);
}

// ---- Props

StageProp::StageProp() {
    feel_every_fall();
    stay_put();
    animation_speed = 0.3;
}

void StageProp::touch(objPlayer& player) {
    player.take_damage += damage;
    push_apart(*this, player, knockback, {.lift = 1});
}
// A pointer to a virtual method calls the override of the object it is used on.
OBJECT(StageProp, objEntity).touches(&StageProp::touch);
