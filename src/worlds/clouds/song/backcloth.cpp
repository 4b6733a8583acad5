// What is behind the stage follows the song, and shows whose it is.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "cast/queen_head.h"
#include "runtime/canvas.h"
#include "worlds/clouds/song/number.h"
#include "worlds/clouds/song/score.h"

namespace {

// Shared centre of the glow, the rays and the arch of bulbs; it also decides on which side the
// shadow falls.
constexpr Point vanishing{176, 178};

// The sky goes from dark to light and the clouds from light to dark. Rays at 0 means that none are
// drawn.
struct Mood {
    Colour sky[4], clouds[4];
    double rays;
    int stars;
};
// The order counts: these numbers index both tables of moods and are also the frames of both
// backcloth sprites.
enum { house_lights, verse, chorus, quiet_part, finale, mood_count };
constexpr Mood moods[mood_count] = {
    {{0x100c2c, 0x1c1848, 0x2c2868, 0x484088}, {0x5c54a0, 0x443c84, 0x302a68, 0x221c50}, 0, 70},
    {{0x101850, 0x1c3080, 0x2858a8, 0x48a0c0}, {0x78a8dc, 0x4c74bc, 0x344c94, 0x242c6c}, 0.1, 50},
    {{0x381458, 0x701c70, 0xb43470, 0xf07c60}, {0xf09890, 0xc05c84, 0x843470, 0x50205c}, 0.2, 0},
    {{0x060a20, 0x0a1434, 0x102850, 0x1c4c6c}, {0x3c6c8c, 0x28486c, 0x1a3054, 0x101c3c}, 0, 160},
    {{0x14285c, 0x146080, 0x38a090, 0xf8d070}, {0xf8c888, 0xd08870, 0x8c5468, 0x4c3060}, 0.26, 0},
};

// It begins like any other evening, and is cooked through by the end.
constexpr Mood her_moods[mood_count] = {
    moods[house_lights],
    {{0x140c2c, 0x2c1040, 0x541850, 0x8c2858}, {0x84486c, 0x5c3058, 0x3c2048, 0x281434}, 0.1, 24},
    {{0x200818, 0x500c28, 0x981838, 0xe04848}, {0xb84858, 0x802840, 0x541830, 0x300c20}, 0.2, 0},
    {{0x080410, 0x10081c, 0x200c24, 0x40142c}, {0x54283c, 0x3c1c30, 0x281024, 0x180818}, 0, 0},
    {{0x300818, 0x801424, 0xd84028, 0xffb848}, {0xe07038, 0xa03430, 0x601828, 0x340c20}, 0.26, 0},
};

const Mood& colours_of(int mood, bool hers) { return (hers ? her_moods : moods)[mood]; }

// The time is tested first, so the line is not asked for before the song starts. The table must
// reach every number song_line() can give, including the one after the last line, which
// Backcloth::step allows for.
int mood_now() {
    constexpr int of_line[] = {verse, verse, verse, chorus, chorus, quiet_part, quiet_part, finale, finale, finale};
    return song_time() < 0 ? house_lights : of_line[song_line()];
}

// Both are cardboard, and hang on a string.
void moon(Scenery& s) {
    for (int y = 86; y < 130; y++)
        for (int x = 184; x < 228; x++)
            if (distance({1.0 * x, 1.0 * y}, {206, 108}) < 19 && distance({1.0 * x, 1.0 * y}, {197, 103}) > 17)
                s.speck(x, y, x + y > 334 ? Gold[1] : Cream);
}
void empty_plate(Figure f) {
    // Same centre and radius as the moon, so one string fits both.
    f.group({.at = {206, 108}}, [&] {
        f.ball({0, 0}, 19, Bone[1]).ring({0, 0}, 17, Gold[2]).ball({0, 0}, 13, Bone[2]).ball({1, 1}, 12, Bone[1]);
        f.stroke({{-3, 8}, {3, 9}, {7, 7}}, Blood[2], 2).dot({9, 4}, Blood[2], 2, 2);
        f.stroke({{-8, 0}, {5, 0}}, Bone[4]).flat({{4, -4}, {11, 0}, {4, 5}}, Bone[4]).dot({6, -1}, Bone[1]);
        f.stroke({{-10, -3}, {-8, 0}, {-10, 3}}, Bone[4]);
        for (double rib : {-5, -2, 1}) f.stroke({{rib - 1, -3}, {rib, 0}, {rib - 1, 3}}, Bone[4]);
    });
    f.outline(Colour{});
}

void backcloth(Picture& picture, int mood, bool hers) {
    const Mood& m = colours_of(mood, hers);
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double across = x - vanishing.x, up = vanishing.y - y;
            // The glow is 1 at the vanishing point, a half 87.5 above it, and 0 at 175. The factor
            // 0.6 lets it reach further sideways.
            const double near = 1 - std::sqrt(across * across * 0.6 + up * up) / 175;
            // Half a turn holds 19 bands of about 9.5 degrees, and the odd ones are rays, with one
            // straight up. Adding 40 keeps the number positive just below the vanishing point,
            // where the angle is negative, and being even it does not swap rays and gaps.
            const bool in_ray = m.rays > 0 && int(std::atan2(up, across) * 19 / std::numbers::pi + 40) % 2;
            // The clamp is needed at both ends: near is about -0.28 in the top left corner, and a
            // ray close to the middle can go above 1.
            picture.at(x, y) = brush::shade(m.sky, std::clamp(near + in_ray * m.rays, 0.0, 1.0), x, y);
        }
    Scenery s(picture);
    // Places depend on the star's number alone, so a mood with fewer stars shows the first of the
    // same ones, and none jumps when the mood changes.
    for (int star = 0; star < m.stars; star++) {
        const int x = whole(352 * brush::scatter(star, 1)), y = whole(160 * brush::scatter(star, 2));
        s.shine(x, y, Cream, 0.3 + 0.6 * brush::scatter(star, 3));
        if (star % 9 == 0)
            for (int arm : {-1, 1}) s.shine(x + arm, y, Cream, 0.4).shine(x, y + arm, Cream, 0.4);
    }
    if (mood == quiet_part) {
        // The string goes first, so that the moon or plate covers its end.
        s.box(206, 0, 1, 92, m.clouds[1]);
        hers ? empty_plate(Figure(picture)) : moon(s);
    }
    for (int row = 0; row < 2; row++) {
        std::vector<Scenery::Puff> puffs;
        for (int i = 0; i < 15; i++) {
            // Towards the sides the puffs rise by up to 34 and grow by 9, which leaves a dip in
            // the middle.
            const double x = 8 + i * 24 + row * 11, from_middle = std::abs(x - 176) / 176;
            puffs.push_back({{x, 170 + row * 15 - 34 * from_middle * from_middle - 8 * brush::scatter(i, row)},
                             13 + 9 * from_middle + 4 * brush::scatter(i, 5)});
        }
        // With two rows, row + 2 reaches 3, the last cloud colour. A third row would read past the
        // end.
        s.cumulus(puffs, {m.clouds[row + 1], m.clouds[3], m.clouds[row], m.clouds[row + 2], Cream});
    }
}

constexpr Sprite::Shape cloth{.width = 352, .height = 180, .frames = mood_count};

}

SPRITE(sprBackcloth, cloth, [](Picture& p, int mood) { backcloth(p, mood, false); });
SPRITE(sprHerBackcloth, cloth, [](Picture& p, int mood) { backcloth(p, mood, true); });

// The shadow that he throws is not his own. It sings along, and grows darker with each line.
SPRITE(sprSingersShadow, {.width = 120, .height = 140, .origin = {60, 76}, .frames = 4},
       [](Picture& picture, int frame) {
           {
               Figure f(picture);
               f.group({.at = {60, 76}, .scale = 2.3}, [&] { queen::draw_head(f, {.jaw = frame % 2 * 0.45}, frame); });
           }
           // Darkens what was drawn and skips empty pixels, or the whole frame would turn into a
           // dark square.
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++)
                   if (Colour& pixel = picture.at(x, y); pixel.opacity()) pixel = mix(pixel, 0x10040c, 0.62);
       });

class Backcloth : public Instance {
public:
    void step() override {
        const objSing* singer = first<objSing>();
        // Without a singer, or when the song is not hers, nothing moves and the shadow keeps the
        // opacity it has, which is 0 at the start.
        if (!singer || !song_is_hers()) return;
        // Covers 3 percent of the remaining way each step. With the singer at 200 it heads for
        // 152, on the side towards the middle.
        shadow_x += (singer->x + (singer->x > vanishing.x ? -48 : 30) - shadow_x) * 0.03;
        // She keeps out of the god's way.
        shadow_opacity = approach(shadow_opacity, song_line() < song::lines ? 0.2 + 0.12 * song_line() : 0, 0.01);
    }
    void draw(Canvas& canvas) override {
        const int mood = mood_now(), time = song_time();
        canvas.sprite(song_is_hers() ? sprHerBackcloth : sprBackcloth, mood, 0, 0);
        if (mood != quiet_part) draw_bulbs(canvas, colours_of(mood, song_is_hers()).sky[1], time);
        if (shadow_opacity > 0)
            canvas.sprite(sprSingersShadow, time * 2 / song::beat, shadow_x, 124, {.opacity = shadow_opacity});
    }

private:
    // The bulbs stand from 25 to 155 degrees, and every third is lit. Each half beat the lit ones
    // move one bulb down in number: 3, 6, 9, then 2, 5, 8. A negative time, before the song,
    // leaves them all dark.
    static void draw_bulbs(Canvas& canvas, Colour sky, int time) {
        for (int bulb = 2; bulb <= 28; bulb++) {
            const Point at = vanishing + polar(112, 15 + 5 * bulb);
            const bool lit = time >= 0 && (bulb + time * 2 / song::beat) % 3 == 0;
            if (lit) canvas.circle(at, 4.5, Gold[1], 0.3);
            canvas.circle(at, 2, lit ? Cream : mix(sky, Gold[2], 0.5));
        }
    }

    double shadow_x = vanishing.x, shadow_opacity = 0;
};
OBJECT(Backcloth, Instance).no_sprite().depth(1000);
