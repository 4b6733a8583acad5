// The floor behind a boss: slabs that rush toward the stage out of a black fog. Most tilt up into view first.
#include "art/palette.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"

class goldrush;
class greenrush;
class objShake_demon;
class purplerush;
class redrush;

namespace {

constexpr int slab = 32;
constexpr int width = 352, height = 224, margin = 8;  // the margin is for shakes
constexpr int open_horizon = 108, haze = 20;          // the fog stands so high above the horizon

// Four flagstones, two light and two dark, with a crack through one of each.
auto flagstones(const Ramp& ramp) {
    return [=](Picture& picture, int) {
        for (int y = 0; y < slab; y++) {
            for (int x = 0; x < slab; x++) {
                Colour stone = (x / 16 + y / 16) % 2 ? mix(ramp[4], Ink, 0.35) : mix(ramp[3], ramp[4], 0.5);
                if (x % 16 == 1 || y % 16 == 1) stone = mix(stone, ramp[2], 0.25);
                // Only the left and top edges of a stone carry a joint. Once the slab repeats,
                // column 0 of the next one closes column 31 of this one, so no joint is drawn
                // double.
                picture.at(x, y) = x % 16 == 0 || y % 16 == 0 ? mix(ramp[4], Ink, 0.8) : stone;
            }
        }
        Canvas canvas(picture);
        constexpr Point cracks[][2] = {{{4, 1}, {7, 6}},     {{7, 6}, {6, 10}},   {{7, 6}, {12, 8}},
                                       {{15, 22}, {10, 25}}, {{10, 25}, {9, 31}}, {{27, 27}, {31, 24}}};
        for (const auto& [from, to] : cracks) canvas.line(from, to, Ink, 0.5);
    };
}
SPRITE(s_wall_1, {.width = slab, .height = slab}, flagstones(Mint));
SPRITE(s_wall_2, {.width = slab, .height = slab}, flagstones(Gold));
SPRITE(s_wall_3, {.width = slab, .height = slab}, flagstones(Blood));
SPRITE(s_wall_4, {.width = slab, .height = slab}, flagstones(Lilac));

template <class Emitter>
void start_dust() {
    // Wakes only the emitters that exist when the floor opens.
    for (DustEmitter& emitter : All<DustEmitter>(info<Emitter>)) emitter.emit_dust = true;
}

template <class Emitter>
void lay_dust() {
    // Eleven emitters whose boxes, 16 to either side, meet without gaps from 0 to 352. Their puffs
    // start at y 233, below the view, and rise into it. This depth is the emitter's own; the puffs
    // take dust_depth.
    for (int x = 16; x <= 336; x += 32) create(info<Emitter>, x, 233).depth = -10000;
}

}

class DepthFloor : public Instance {
public:
    static constexpr double scale = 1.5, horiz = 1, fog_density = 0.08, repeat_factor = 1;
    static constexpr int fog_r = 0, fog_g = 0, fog_b = 0;
    static constexpr int reveal_duration = 60;

    double scroll_speed = 0.08, offset = 0;  // in slabs
    double horizon = 1;                      // 1 still below the view, 0 open
    int reveal_timer = 0;
    bool reveal_finished = false;
    void (*when_open)() = [] {};

    void created() override {
        // A kind with horizon 0 is open from the start: it calls when_open here and skips
        // reveal(), so there is neither the sound nor the shake.
        reveal_finished = horizon == 0;
        if (reveal_finished) when_open();
    }
    void step() override {
        if (!reveal_finished) reveal();
        offset += scroll_speed;
    }
    void draw(Canvas& canvas) override { sh_3d_floor(canvas, sprite->frame(0)); }
    void report(Fields& fields) const override { fields("horizon", horizon)("offset", offset); }

private:
    Picture strip{width + 2 * margin, 1};

    void reveal() {
        // Linear over 60 steps: the first gives 59/60, the 30th 0.5, the 60th exactly 0.
        // reveal_finished then stops the count, or the horizon would climb past open_horizon.
        horizon = 1 - double(++reveal_timer) / reveal_duration;
        if (reveal_timer < reveal_duration) return;
        play(snd_boxbreak);
        create<objShake_demon>(x, y);
        when_open();
        reveal_finished = true;
    }

    // All of one row is equally far away, so it is one row of the slab, fogged once and repeated.
    void sh_3d_floor(Canvas& canvas, const Picture& image) {
        constexpr Colour fog = rgb(fog_r, fog_g, fog_b);
        // The row where the floor begins: 244 while horizon is 1, so that even the 20 rows of haze
        // above it stay below a view of 224; 176 at 0.5, and 108 when open.
        int top = whole(open_horizon + horizon * (height + haze - open_horizon));
        for (int up = 0; up < haze; up += 2)
            canvas.box(Box(-margin, top - up - 2, width + margin, top - up), fog, 1 - double(up) / haze);

        const Colour average = mix(image.at(3, 12), image.at(19, 12), 0.5);
        for (int row = top; row < height + margin; row++) {
            // The half keeps `below` above zero. An open floor gives 168 / 0.5 = 336 slabs at its
            // first row, lost in fog, and 168 / 115.5 = 1.45 at row 223, where the fog takes 11
            // percent.
            double below = row - top + 0.5, far_off = scale * height / 2 / below;
            double blur = std::clamp((32 - below) / 24, 0.0, 1.0);  // far joints would only shimmer
            // Adding the offset to the distance moves farther rows of the slab down to this one,
            // which makes the floor approach. The fraction stays below 1, so the index ends at 31.
            const Colour* stone = image.row(int(std::fmod((far_off + offset) * repeat_factor, 1) * slab));
            double fogged = 1 - std::exp(-fog_density * far_off);
            Colour seen[slab];
            for (int i = 0; i < slab; i++) {
                bool as_before = i > 0 && stone[i] == stone[i - 1];
                seen[i] = as_before ? seen[i - 1] : mix(mix(stone[i], average, blur), fog, fogged);
            }

            // Slab pixels per view pixel in 16.16 fixed point: 48 / 115.5 = 0.42 at row 223.
            // Starting half a strip to the left of zero puts a slab's edge at the middle of the
            // view, x 176. Unsigned wrap-around does no harm, as 65536 is a multiple of 32.
            auto stride = static_cast<unsigned>(65536 * slab * scale * horiz * repeat_factor / below);
            unsigned across = 0 - stride * (width / 2 + margin);
            for (Colour& pixel : strip.pixels) {
                pixel = seen[(across >> 16) % slab];
                across += stride;
            }
            canvas.picture(strip, -margin, row);
        }
    }
};
OBJECT(DepthFloor, Instance).depth(300);

KIND(obj_3d_floor, DepthFloor, s_wall_1, { when_open = start_dust<greenrush>; });
KIND(obj_3d_floor_2, DepthFloor, s_wall_2, { when_open = start_dust<goldrush>; });
KIND(obj_3d_floor_3, DepthFloor, s_wall_3, {});
KIND(obj_3d_floor_4, DepthFloor, s_wall_4, { when_open = lay_dust<purplerush>; });
KIND(obj_3d_floor_4_nointro, DepthFloor, s_wall_4, { horizon = 0, when_open = lay_dust<purplerush>; });
KIND(obj_3d_floor_4_nointro_red, DepthFloor, s_wall_3,
     { horizon = 0, scroll_speed = 0.04, when_open = lay_dust<redrush>; });
KIND(obj_3d_floor_4_nointro_yellow, DepthFloor, s_wall_2, { horizon = 0; });
