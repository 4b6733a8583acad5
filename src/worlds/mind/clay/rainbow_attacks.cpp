// All the colours that she has, against one small guest: beams from her eyes and her nose, pinwheels from her hands.
#include "art/figure.h"
#include "art/rainbow.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "runtime/path.h"
#include "worlds/mind/clay/attacks.h"

// Makes two rainbow attacks: standing beams and hopping pinwheels. A beam grows as
// harmless-looking threads, then loops its flowing pictures until something destroys it, and
// whoever meets it is speared. The pinwheels share one curve, Arches::at, which gives the path
// they follow, the ribbon behind them, the dots ahead and the earlier warning of PinwheelsWay, so
// a change to it moves all four together.
class objSpikes_water;

class objPlayer;
class objclay_hurtbox_rainbowball;

namespace {

constexpr double pace = 5;  // of the pinwheels, in pixels a frame

// ---- Beams. Their threads only warn. Nobody survives the whole of it

constexpr int threads = 12, flowing = 8;  // frames

// top and place are heights in the room: where the picture starts, and where the instance stands.
// The origin is their difference, so 30 and 80 give 50, and a beam made at y 80 reaches up to 30
// and down to the floor.
Sprite beam(const char* name, int top, int place) {
    return {name,
            {.width = 100,
             .height = floor_level - top,
             .origin = {50, 1.0 * place - top},
             .frames = threads + flowing,
             .body = {42, 0, 58, 1.0 * floor_level - top},
             .exact = true},
            [=](Picture& picture, int frame) {
                const Point foot{50, 1.0 * floor_level - top};
                // One unit of time takes 8 pictures. Going back from the end to picture 12 takes
                // off exactly 1, which lets a flow that repeats with each unit run on without a
                // jump.
                const double time = frame / double(flowing);
                draw_rainbow(picture,
                             {.way = {{50, 0}, foot}, .time = time, .grown = std::min(1.0, frame / double(threads))});
                if (frame >= threads) draw_rainbow_splash(picture, foot, time);
            }};
}

}

const Sprite sprRainbowBlast = beam("sprRainbowBlast", 30, 80);
const Sprite sprRainbowBlastnose = beam("sprRainbowBlastnose", 84, 132);

class RainbowBeam : public Instance {
public:
    const Sound* sound = nullptr;
    void created() override {
        // Half a picture a frame: the 12 pictures of threads last 24 frames, and each round of the
        // flow 16.
        animation_speed = 0.5;
        if (sound) play(*sound);
    }
    // Goes back to the first flowing picture, not to 0, or the beam would grow anew each time.
    void animation_end() override { frame = threads; }
};
OBJECT(RainbowBeam, Instance).depth(-500);

KIND(objRainbowBlast, RainbowBeam, sprRainbowBlast, { sound = &vuntarirainbowbeam; });  // one sound for both
KIND(objRainbowBlast2, RainbowBeam, sprRainbowBlast, {});
KIND(objRainbowBlastnose, RainbowBeam, sprRainbowBlastnose, { sound = &vuntarirainbowbeam; });
KIND(objRainbowBlastnose2, RainbowBeam, sprRainbowBlastnose, {});

// A spike's points stand below its place, and his place is his soles: from there it would miss him.
static void is_speared(objPlayer& him) { create<objSpikes_water>(him.x, him.box().middle().y - 4); }
HE_MEETS(objRainbowBlast, him_alone, is_speared);
HE_MEETS(objRainbowBlast2, him_alone, is_speared);
HE_MEETS(objRainbowBlastnose, him_alone, is_speared);
HE_MEETS(objRainbowBlastnose2, him_alone, is_speared);

// ---- Pinwheels, which hop over the ground and draw arches behind them

SPRITE(sprRainbowBall, {.width = 14, .height = 14, .origin = {7, 7}, .frames = 6, .body = {5, 5, 9, 9}},
       [](Figure& f, int frame) {
           for (int i = 0; i < 6; i++) {
               // Six pictures of 10 degrees bring each blade to where its neighbour began, so the
               // outline loops smoothly.
               const double way = 60 * i - 10 * frame;
               f.flat({{7, 7}, Point{7, 7} + polar(6, way), Point{7, 7} + polar(5, way + 55)}, rainbow_colours[i]);
           }
           f.dot({6, 6}, White, 2, 2);
       });

// They begin at a fingertip, on the first arch's way up, and touch the ground but once before they are out.
struct Arches {
    const char* name;
    Point fingertip;
    int side;  // where they lead
    double top, length;

    // Each arch is a parabola, 0 high at its ends and high in its middle. begins is the share of
    // an arch at which the rising side is as high as the fingertip, so at(0) gives the fingertip
    // itself. The fingertip must not lie above top, or the root is taken of a negative number;
    // here 140 and 138 are below 114.
    Point at(double gone) const {  // so many pixels to that side
        const double ground = floor_level - 6, high = ground - top;
        const double begins = (1 - std::sqrt(1 - (ground - fingertip.y) / high)) / 2;
        const double arches = begins + gone / length, share = arches - std::floor(arches);
        return {fingertip.x + side * gone, ground - 4 * high * share * (1 - share)};
    }
    // One arch's length is enough, as the shape repeats. The points are taken relative to the
    // fingertip, so the path can start wherever the pinwheel does.
    Path path() const {
        std::vector<Point> way;
        for (int gone = 0; gone <= length; gone++) way.push_back(at(gone) - fingertip);
        return Path(name, way).then(Path::go_on);
    }
};
constexpr Arches left_arches{"rainbow_left", {108, 140}, 1, 114, 150};
constexpr Arches right_arches{"rainbow_right", {245, 138}, -1, 114, 150};

constexpr int ribbon_top = 100, ribbon_height = floor_level - ribbon_top;
// Paints the whole way across the room once, in steps of 3 pixels, for the pinwheel to show slices
// of. The painter keeps its own copy of arches.
static Sprite ribbon(const char* name, const Arches& arches) {
    return {name, {.width = 352, .height = ribbon_height, .origin = {0, ribbon_top}}, [=](Picture& picture, int) {
                std::vector<Point> way;
                for (int gone = 0; gone < 352; gone += 3) way.push_back(arches.at(gone) - Point{0, ribbon_top});
                draw_rainbow(picture, {.way = way, .width = 9});
            }};
}
const Sprite sprRainbowArches_left = ribbon("sprRainbowArches_left", left_arches);
const Sprite sprRainbowArches_right = ribbon("sprRainbowArches_right", right_arches);

class Pinwheel : public Instance {
public:
    // arches and ribbon belong together: a kind that changes one has to change the other.
    const Arches* arches = &left_arches;
    const Sprite* ribbon = &sprRainbowArches_left;

    void created() override {
        animation_speed = 2;
        follow(arches->path(), pace);
    }
    void step() override { dust_burst(*this, sprDust, 0.75, faint); }
    void outside_room() override { remove(); }  // its way leads on and on
    void touch() {
        create<objclay_hurtbox_rainbowball>(x, y);
        destroy();
    }
    void draw(Canvas& canvas) override {
        draw_way_ahead(canvas);
        draw_ribbon(canvas);
        draw_self(canvas);
    }

private:
    // Worked out from x, not counted, and positive on both sides: from 245 to 200 with side -1 is
    // 45.
    double gone() const { return arches->side * (x - start.x); }
    // How far from the fingertip it was let go. The curve and the ribbon are laid out from the
    // fingertip, so both are shifted by this.
    Point off_the_hand() const { return start - arches->fingertip; }

    void draw_way_ahead(Canvas& canvas) const {
        // The dots reach 26 x 7 = 182 pixels ahead, more than one whole arch of 150.
        constexpr int dots = 26, apart = 7;
        for (int i = 1; i <= dots; i++)
            draw_dot_ahead(canvas, arches->at(gone() + apart * i) + off_the_hand(), rainbow_colours[i % 6],
                           i / double(dots));
    }
    void draw_ribbon(Canvas& canvas) const {
        constexpr int slices = 14, wide = 6;
        const Point corner = off_the_hand();
        // Stops at the starting point, so no ribbon shows behind the hand. At full length it is 14
        // x 6 = 84 pixels.
        for (int i = 0; i < slices && i * wide < gone(); i++) {
            // Slices lie behind the pinwheel. At 100, the first covers 94 to 100 when it goes
            // right, and 100 to 106 when it goes left.
            const double left = whole(x - corner.x) - (arches->side > 0 ? (i + 1) * wide : -i * wide);
            canvas.part(ribbon->frame(0), {left, 0, left + wide, ribbon_height}, left + corner.x, ribbon_top + corner.y,
                        {.opacity = 0.5 * (1 - i / double(slices))});
        }
    }
};
OBJECT(Pinwheel, Instance).sprite(sprRainbowBall).depth(-500).touches<objPlayer>(&Pinwheel::touch);

VARIANT(objRainbowBall, Pinwheel, {});
VARIANT(objRainbowBallright, Pinwheel, {
    arches = &right_arches;
    ribbon = &sprRainbowArches_right;
});

// Lies there from the moment in which she takes aim until the first one is off.
class PinwheelsWay : public Instance {
public:
    const Arches* arches = &left_arches;
    // The kind whose arrival ends the warning; it has to be the one that follows these arches.
    const Type* pinwheel = &info<objRainbowBall>;

    void step() override {
        age++;
        if (first(*pinwheel)) destroy();
    }
    void draw(Canvas& canvas) override {
        // The dots creep forward a pixel a frame and fall back after 8, when each takes the next
        // colour.
        constexpr int dots = 24, apart = 8;
        for (int i = 0; i < dots; i++)
            draw_dot_ahead(canvas, arches->at(apart * i + age % apart), rainbow_colours[(i + age / apart) % 6],
                           0.4 * i / dots);
    }

private:
    int age = 0;
};
OBJECT(PinwheelsWay, Instance).no_sprite().depth(-500);
VARIANT(LeftPinwheelsWay, PinwheelsWay, {});
VARIANT(RightPinwheelsWay, PinwheelsWay, { arches = &right_arches, pinwheel = &info<objRainbowBallright>; });
