// The lights go out, and from beyond the axe's reach he calls down twelve waves of fire.
#include <span>

#include "cast/steward.h"
#include "music/recipes.h"
#include "runtime/canvas.h"
#include "state/kills.h"
#include "state/pause.h"
#include "worlds/dunes/boss/missiles.h"

class objHead_multishot2;
class objtransblack3;

namespace {

// One wave of pillars. Only one of them is heard, so a wave of four does not play its sounds four
// times over.
struct Salvo {
    int after;                  // frames since the one before
    double loud;                // where the pillar falls that is heard,
    std::vector<double> quiet;  // and those beside it
};
// From the third wave on the gap of 40 is shorter than the 50 frames of warning, so new lights
// come on 10 frames before the previous fire falls.
const Salvo his_own[] = {{100, 96, {}},
                         {70, 256, {}},
                         {40, 16, {96, 256, 336}},
                         {40, 112, {176, 240}},
                         {40, 96, {16, 336, 256}},
                         {40, 144, {208}},
                         {40, 80, {272, 176}},
                         {40, 80, {272}},
                         {40, 80, {144, 208, 272}}};
const Salvo encore[] = {{40, 176, {}}, {40, 48, {128, 224, 304}}, {40, 176, {}}};
// Counted from the lights of the last wave, not its fire: with the usual warning, 100 of these
// frames remain once the pillars strike.
constexpr int calm_after = 150;
constexpr int warning_frames = 50, hasty_warning_frames = 5;

constexpr int height = 64, floor_level = 192;  // of the pillars' places, and of their feet
constexpr int half_width = 9;                  // of what burns
// Greater depths lie further back. At 80 the dark covers the house at 600, the curtains at 90 and
// the candlestands at 88, but not the head at 1 or the fire at -500.
constexpr double behind_the_actors = 80;

// Pillars are created at y = `height`, which is also the origin's row, so picture rows equal room
// rows and the painters can use floor_level directly. The four rows below it leave space for the
// glow and splash at the foot.
constexpr Sprite::Shape pillar(int frames) {
    return {.width = 48,
            .height = floor_level + 4,
            .origin = {24, height},
            .frames = frames,
            .body = {24 - half_width, 0, 24 + half_width, floor_level}};
}

}

EFFECT(snd_blastwarning, 500, normal, beam(ms, 500, 1500));
EFFECT(snd_blast, 800, hard, echoing(mix(blast(420, 0.6), tear(260, 2600, 500), 0, 0.5), ms));

// A spotlight as wide as the fire will be, with chevrons running down it.
SPRITE(sprBlastStart, pillar(12), [](Picture& picture, int frame) {
    for (int y = 0; y < floor_level; y++) {
        for (int x = -half_width; x < half_width; x++) {
            // Columns -1 and 0 both count as 0, which keeps an even width symmetrical.
            int off = x < 0 ? -x - 1 : x;
            // Chevrons move down 2 rows a frame, and 12 frames make 24, their spacing, so the loop
            // has no jump. Adding 24 keeps the remainder from going negative.
            bool edge = off == half_width - 1, chevron = off < 5 && (y + off - 2 * frame + 24) % 24 < 2;
            // Edges and chevrons go from 90 to 249 down the beam and the field from 16 to 65, so
            // the opacity stays within 255.
            int strength = (edge || chevron ? 90 : 16) + y * (edge || chevron ? 160 : 50) / floor_level;
            picture.at(24 + x, y) = Colour::with_opacity(Gold[2].argb, strength);
        }
    }
    Figure(picture).outline({}).ball({24, floor_level}, {half_width + 3, 2.5}, frame % 6 < 3 ? Gold[1] : Gold[2]);
});

// Strikes, swells, and tears into threads.
SPRITE(sprBlast, pillar(10), [](Figure& f, int frame) {
    // One width for each of the ten frames; a longer animation needs more entries.
    constexpr double swell[] = {0.5, 1.25, 1.1, 1, 1.1, 1, 0.9, 0.75, 0.5, 0.25};
    // Widest first, since each later coat is laid over the one before.
    const std::pair<Colour, double> coats[] = {{Ember[2], 1.2}, {Gold[2], 0.95}, {Gold[1], 0.7}, {White, 0.4}};
    f.outline({});
    for (auto [colour, share] : coats) {
        double half = half_width * swell[frame] * share;
        for (double side : {-1, 1}) {
            std::vector<Point> edge{{24, floor_level}, {24, -16}};
            // The notches slide 7 rows a frame and wrap at 16. The side term is 0 on the left and
            // 8 on the right, half a period, so the two edges do not match.
            for (int y = -16 + (frame * 7 + whole(4 * side + 4 + 5 * share)) % 16; y < floor_level - 20; y += 16) {
                edge.push_back({24 + side * half * 1.3, 1.0 * y});
                edge.push_back({24 + side * half * 0.8, y + 12.0});
            }
            // Held to 23 because the picture has just 24 columns on either side of the middle.
            double splash = std::min(23.0, half * 1.5 + frame * share);
            edge.insert(edge.end(), {{24 + side * half, floor_level - 8.0},
                                     {24 + side * splash, floor_level - 14.0 * share},
                                     {24 + side * splash * 0.75, floor_level - 4.0},
                                     {24 + side * splash, floor_level + 1.0}});
            f.flat(edge, colour);
        }
    }
});

// ---- Pillars of fire

Pillar::Pillar() {
    hp = 40;
    animation_speed = 0.7;
    y_bounce = 0;
    knockback = 2;
    contact.lift = 1;
}
OBJECT(Pillar, Floating).sprite(sprBlast).depth(-500);

void objBlast::created() {
    Pillar::created();
    play(snd_blast);
}
OBJECT(objBlast, Pillar);
VARIANT(objBlast2, Pillar, {});

class BlastWarning : public Instance {
public:
    // The kind of pillar that takes this light's place. The plain variant keeps the silent
    // default.
    const Type* blast = &info<objBlast2>;
    const Sound* sound = nullptr;

    void created() override {
        animation_speed = 0.6;
        // step() reads this countdown for the opacity: 0.3 with 50 frames left, 0.76 with 17, and
        // full from 16 on. A hasty warning is therefore at full strength at once. It applies at
        // exactly that kill count, not above it.
        alarm[0] = kill_counter_get() == hasty_at_kills ? hasty_warning_frames : warning_frames;
        if (sound) play(*sound);
    }
    // Two waves overlap: the brighter lights are the ones to leave first.
    void step() override { opacity = alarm[0] > 16 ? 1 - 0.7 * alarm[0] / warning_frames : 1; }
    void alarm0() override {
        create(*blast, x, y);
        destroy();
    }
};
OBJECT(BlastWarning, Instance).sprite(sprBlastStart).depth(-500);
STANDS_STILL(BlastWarning);
VARIANT(objBlastStart, BlastWarning, { blast = &info<objBlast>, sound = &snd_blastwarning; });
VARIANT(objBlastStart2, BlastWarning, {});

// The script keeps only a view of the waves while it waits, so they must outlive it, as the two
// constant arrays here do. It waits before each wave and ends as soon as the last lights are
// placed, without waiting for their fire.
static Script call_down(std::span<const Salvo> salvos) {
    for (const Salvo& salvo : salvos) {
        co_await after(salvo.after);
        create<objBlastStart>(salvo.loud, height);
        for (double x : salvo.quiet) create<objBlastStart2>(x, height);
    }
}

// ---- Who calls them

class headblastspawn;

class objhead_trans : public Apparition {
public:
    void created() override { act(conjure()); }
    void step() override {
        Apparition::step();
        // Counting starts when conjure() changes the sprite, so the halo grows only once the dark
        // has been called.
        if (sprite == &sprHead_cast) casting++;
    }
    void draw(Canvas& canvas) override {
        draw_halo(canvas);
        Apparition::draw(canvas);
    }

private:
    int casting = 0;  // frames

    Script conjure() {
        play(snd_sulfur);
        animation_speed = 0.5;
        opacity = 0;
        visible = false;
        co_await after(30);
        visible = true;
        co_await fade_to(1, 8);
        co_await after(50);
        create(info<objtransblack3>, 0, 0).depth = behind_the_actors;
        sprite = &sprHead_cast;
        squash();
        play(snd_origindemonbust);
        co_await call_down(his_own);
        // The encore runs in an object of its own, whose first wait of 40 carries on the rhythm.
        // This head stays until that object is destroyed.
        create<headblastspawn>(0, 0);
    }

    // A wheel of green rays, and their light on the boards: all there is to steer by in the dark.
    void draw_halo(Canvas& canvas) const {
        // Full strength after 120 frames of casting.
        double glow = std::min(casting / 120.0, 1.0);
        if (glow == 0) return;
        for (int ray = 0; ray < 12; ray++) {
            double way = 30 * ray + casting * 0.4, reach = glow * (ray % 2 ? 52 : 70) + 4 * wave(casting, 40, 7 * ray);
            canvas.triangle(place() + polar(24, way - 14), place() + polar(reach, way), place() + polar(24, way + 14),
                            Mint[4], glow);
        }
        canvas.circle(place(), 34 * glow, Mint[4], glow);
        canvas.circle(place(), 28 * glow, Mint[3], glow);
        for (int row = 0; row < 6; row++) {
            // Each row is 22 narrower on either side and fainter than the one above, from a half
            // width of 190 to 80, which makes a pool of light.
            double top = floor_level + row, half = 190 - 22 * row;
            canvas.box({x - half, top, x + half, top + 1}, row == 0 ? Mint[3] : Mint[4], glow * (1 - row / 7.0));
        }
    }
};
OBJECT(objhead_trans, Apparition).sprite(sprHead_idle).depth(1);

// The last three waves, and the end of the dark.
class headblastspawn : public Instance {
public:
    void created() override { act(finish()); }
    // The order counts: the next head takes its place from the old one, so it has to be created
    // before the old one goes. If no old head is left, no new one appears.
    void destroyed() override {
        set_alarm<objtransblack3>(3, 1);
        if (const Instance* head = first<objhead_trans>()) create<objHead_multishot2>(head->x, head->y);
        destroy_all<objhead_trans>();
    }

private:
    Script finish() {
        co_await call_down(encore);
        co_await after(calm_after);
        // Ending this object is what hands over to the next head, through destroyed().
        destroy();
    }
};
OBJECT(headblastspawn, Instance).no_sprite();
STANDS_STILL(headblastspawn);
