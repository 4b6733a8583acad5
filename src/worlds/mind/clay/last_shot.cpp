// What he sees once her heart is broken. Its calm spreads through all of her, until she lets go: of her face, and of
// the morning, which she has kept behind her hand.
#include "effects/shake.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/mind/clay/hand_pictures.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/heart_pictures.h"
#include "worlds/mind/clay/pieces.h"
#include "worlds/mind/clay/set_pictures.h"

// Runs the whole ending from one script, on a clock that starts when LastShot is created. Her head
// is cut into Flakes, sorted by their distance from the heart, and hidden; the script then
// recolours and drops them in that order, so each change spreads outward. Hands and eyes stay the
// pieces they were and fall once they are given a weight. After the eyes have sunk, the script
// waits for alarm 0 of LastShot, and from there on it is timed by the notes of a tune.
class ClayEye;
class objclay_armleft6;
class objclay_armright6;
class objclay_eyeL;
class objclay_eyeR;
class objclay_head6;
class objclay_heartblue2;
class objsub_clayend;

EFFECT(snd_embergoesout, 140, quiet, mix(tick(50, 1250), hiss(ms, 2400), 8, 0.3));
EFFECT(snd_calmrises, 1650, normal, swell(ms, {"A3", "E4", "A4", "C5"}, 1.06));
EFFECT(snd_lastbeat, 480, loud, mix(thud(ms, 95, 32), glass(ms), 0, 0.4));
SIGNAL(snd_morningcomes, 2600, quiet, swell(ms, {"F3", "C4", "E4", "A4"}));
SIGNAL(snd_morningbell, 1600, normal, bell(440, ms / 1000));

// ---- Her face, in as many pieces as its cracks have made of it

class Flake : public ClayPiece {
public:
    // `burning` keeps the piece as it was cut, while `picture` is what gets drawn. glow() must
    // start from `burning`, because it finds the cracks by their original tones, which a
    // recoloured picture no longer has.
    Picture burning, picture;

    Flake() { frequency = 0; }
    void draw(Canvas& canvas) override {
        // The halves are whole numbers, as in break_face: a piece 7 px wide has its middle at 3 in
        // both places. If they differed, the flake would shift when it takes the head's place.
        canvas.picture(picture, x, y, {.turn = turn}, {1.0 * (picture.width / 2), 1.0 * (picture.height / 2)});
    }
    // Another light in its cracks, and on their edges.
    void glow(const ClayColour& inside, const ClayColour& beside) {
        const Sculpture::Cracks& fire = clay_ages[5].cracks;
        picture = burning;
        for (Colour& spot : picture.pixels)
            for (auto [from, to] : {std::pair{fire.inside, &inside}, {fire.beside, &beside}})
                if (auto tone = std::ranges::find(from->tone, spot); tone != from->tone.end()) {
                    // The tone keeps its rank: the third tone of the old clay becomes the third of
                    // the new. Leaving the loop at once keeps the new colour from being matched
                    // again as an edge tone.
                    spot = to->tone[static_cast<std::size_t>(tone - from->tone.begin())];
                    break;
                }
    }
};
OBJECT(Flake, ClayPiece).no_sprite().depth(300);

// They lie where they lay in her face. The nearest to `heart` comes first.
static std::vector<Ref<Flake>> break_face(ClayPiece& head, Point heart) {
    const Picture& face = head.sprite->frame(head.frame);
    const Flakes cracked(face.width, face.height);
    std::vector<std::vector<Point>> spots(static_cast<std::size_t>(cracked.count()));
    for (int y = 0; y < face.height; y++)
        for (int x = 0; x < face.width; x++)
            if (face.at(x, y).opacity() > 0) spots[cracked.at(x, y).flake].push_back({1.0 * x, 1.0 * y});

    std::vector<Ref<Flake>> flakes;
    for (const std::vector<Point>& own : spots) {
        // A flake without a visible pixel is skipped, as minmax must not be given an empty range.
        // Places in the result are therefore not flake numbers.
        if (own.empty()) continue;
        const auto [left, right] = std::ranges::minmax(own, {}, &Point::x);
        const auto [top, bottom] = std::ranges::minmax(own, {}, &Point::y);
        // Both ends count: columns 4 to 9 make a piece 6 px wide.
        Picture piece(whole(right.x - left.x) + 1, whole(bottom.y - top.y) + 1);
        for (Point at : own) piece.at(whole(at.x - left.x), whole(at.y - top.y)) = face.at(whole(at.x), whole(at.y));
        // Measured from anchorY and not from y, so an offset that the head has from its anchor at
        // this moment is not carried into the flakes.
        const Point corner = Point{head.x, head.anchorY} - head.sprite->origin + Point{left.x, top.y};
        Flake& flake = create<Flake>(corner.x + piece.width / 2, corner.y + piece.height / 2);
        flake.anchorY = flake.y;
        flake.burning = flake.picture = std::move(piece);
        flakes.emplace_back(flake);
    }
    std::ranges::sort(flakes, {}, [heart](const Ref<Flake>& flake) { return distance(flake->place(), heart); });
    head.visible = false;
    return flakes;
}

// ---- The last that she holds on with

SPRITE(sprLastGrip, {.width = 50, .height = 28, .origin = {25, 10}, .frames = 5}, [](Picture& p, int slipped) {
    Sculpture s(50, 28);
    // The frame number is how many fingers have slipped, counted from the left. Frame 0 shows four
    // and frame 4 none, so the sprite needs five frames.
    for (int finger = slipped; finger < 4; finger++) {
        const double x = 8 + 11.0 * finger, tip = finger % 3 ? 22 : 19;
        s.horn({{x, 7}, {x + 0.5, 12}, {x, tip}}, {6, 5}, 10, clay_ages[5].skin).cut({{x - 4, 13}, {x + 4, 13}}, 1, 2);
        s.press_on({{x, tip}, {x, tip + 2}}, 2.6, clay_of(Blood[3]), 0.5);
    }
    p = s.fired();
});
KIND(LastGrip, Instance, sprLastGrip, { animation_speed = 0; }).depth(100);

// ---- The sun comes up behind her, in rays like those with which she came

class Morning : public Instance {
public:
    void created() override {
        if (const Instance* he = first(info<objsub_clayend>)) toward_him = direction_to(place(), he->place());
    }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr int rays = 11;
        // The light nears 1 ever more slowly: about 0.63 after 40 frames and 0.95 after 120.
        const double light = 1 - std::exp(-age / 40.0);
        for (int ray = 0; ray < rays; ray++)
            for (int step = 0; step < 9; step++) {
                // Nine wedges lie on each other, reaching from 70 to 342 px. Near the sun all nine
                // add up, and further out fewer do, so the ray fades along its length. Ray 0
                // points at him.
                const double at = toward_him + ray * 360.0 / rays + 3 * wave(age, 400), reach = 70 + 34 * step;
                canvas.triangle(place(), place() + polar(reach, at - 6), place() + polar(reach, at + 6),
                                mix(Gold[1], Ember[1], step / 5.0), 0.07 * light);
            }
        for (double halo : {48, 36, 26}) canvas.circle(place(), halo * light, Cream, 0.3 * light);
        canvas.circle(place(), 16, White, light);
    }

private:
    double toward_him = 180;
    int age = 0;
};
OBJECT(Morning, Instance).no_sprite().depth(600);

// ---- All of it, in its order

class LastShot : public Instance {
public:
    void created() override {
        for (ClayPiece& head : her<objclay_head6>()) act(play_out(break_face(head, place())));
    }
    void begin_step() override { age++; }
    void draw(Canvas& canvas) override {  // the light of her heart, and how it goes out into the room
        const int since = age - heart_bursts;
        // Grows from 0 at calm_rises to 1 at heart_bursts: at age 250, `since` is -50 and the glow
        // has half its size. After the burst it swells to 1.4 and fades within 50 frames.
        const double grown = std::clamp(1 + since / double(heart_bursts - calm_rises), 0.0, 1.0);
        const double gone = std::clamp(since / 50.0, 0.0, 1.0), size = grown + 0.4 * gone;
        canvas.sprite(sprHeartGlow, 0, x, y,
                      {.xscale = size, .yscale = size, .opacity = 1 - gone, .tint = Sea[1], .blend = Blend::add});
        // Eight rings half a pixel apart make one thick ring, which widens by 5 px a frame. It has
        // faded after about 38 frames, some 190 px out.
        for (double wide = 0; since > 0 && wide < 4; wide += 0.5)
            canvas.ring(place(), 5 * since + wide, Sea[1], 0.9 - 1.2 * gone);
    }

private:
    // Moments on the clock of `age`, in the order in which the script waits for them; keep them
    // rising. The steps between must fit too: the fire needs 120 frames from 30, which ends before
    // hand_drops at 165.
    static constexpr int fire_goes_out = 30, hand_drops = 165, calm_rises = 200, heart_bursts = 300,
                         morning_comes = 330, face_falls = 354, eyes_sink = 410, she_cries = 450;
    int age = 0;  // frames since the last blow

    // The flakes are taken by value because the script lives on for many frames after the
    // temporary from break_face is gone.
    Script play_out(std::vector<Ref<Flake>> flakes) {
        const double count = static_cast<double>(flakes.size());
        const ClayColour& skin = clay_ages[5].skin;
        she_looks_at(info<objclay_heartblue2>);

        for (int i = 0; i < count; i++) {
            // Spread over 120 frames however many flakes there are: with 60 of them, number 30
            // goes dark at 90. The calm below does the same over 100 frames.
            co_await until(fire_goes_out + 120 * i / count);
            flakes[i]->glow(dark_clay, skin);
            if (i % 4 == 0) play(snd_embergoesout);
        }
        for (ClayPiece& hand : her<objclay_armleft6>()) hand.sprite = &sprColdLeftHand;
        for (ClayPiece& hand : her<objclay_armright6>()) hand.sprite = &sprColdRightHand;

        co_await until(hand_drops);
        let_go<objclay_armleft6>(0.3);
        co_await after(20);
        play(snd_bluedemonland);
        screen_shake(3, 1);

        co_await until(calm_rises);
        play(snd_calmrises);
        for (int i = 0; i < count; i++) {
            co_await until(calm_rises + (heart_bursts - calm_rises) * i / count);
            flakes[i]->glow({{White, White, Sea[1], Sea[1], Sea[1], Sea[2]}}, lit(skin, 0.5));
        }
        co_await until(heart_bursts);
        play(snd_lastbeat);
        for (const Ref<Flake>& flake : flakes)
            flake->glow({{White, White, White, White, White, White}}, lit(skin, 0.8));

        co_await until(morning_comes);  // after a silence
        let_go<objclay_armright6>(0.2);
        create<Morning>(sun.x, sun.y);
        play(snd_morningcomes);
        co_await after(22);
        create<LastGrip>(258, 192);
        play(snd_boxhit2, {.gain = 0.5});
        she_looks_at(info<objsub_clayend>, startled);

        for (int i = 0; i < count; i++) {
            // One flake a frame, nearest the heart first: number 10 gets its weight at 364.
            co_await until(face_falls + i);
            flakes[i]->weight = 0.08;
        }
        // Each frame covers 12% of what is left to a height of 108. The 35 frames from 410 to 444
        // leave about 1% of the way.
        for (co_await until(eyes_sink); age < she_cries - 5; co_await after(1))  // or her words would cover them
            for (ClayPiece& eye : her<ClayEye>()) eye.anchorY = std::lerp(eye.anchorY, 108, 0.12);

        co_await on_alarm(0);  // she has said all that she could

        // His own tune takes her last fingers away, and then her eyes.
        constexpr int eighth = 7;  // frames
        she_looks_at(info<LastGrip>, startled);
        // The waits are 7, 7, 7 and 14 frames. Each note moves the grip on by one frame, so the
        // fourth takes the last finger.
        for (auto [eighths, semitones] : {std::pair{1, 0}, {1, 3}, {1, 7}, {2, 5}}) {
            co_await after(eighths * eighth);
            ring(semitones);
            for (Instance& grip : all(info<LastGrip>)) grip.frame++;
        }
        co_await after(eighth);
        ring(3);
        let_go<objclay_eyeL>(0.6);
        she_looks_at(info<objclay_eyeL>, startled);
        co_await after(eighth);
        ring(-2);
        let_go<objclay_eyeR>(0.6);
        co_await after(2 * eighth);
        ring(0);
    }

    // Turns a moment on the clock into a wait from now, so roundings in one wait do not add up
    // over the following ones.
    Wait until(double moment) const { return after(whole(moment) - age); }
    template <class Piece>
    static All<ClayPiece> her() {
        // The pieces are reached as ClayPiece, so their own classes need only be declared here.
        // Piece must be a kind of ClayPiece.
        return All<ClayPiece>(info<Piece>);
    }
    template <class Piece>
    static void let_go(double weight) {
        for (ClayPiece& piece : her<Piece>()) piece.weight = weight;
    }
    static ClayColour lit(ClayColour clay, double share) {  // by her heart
        for (Colour& tone : clay.tone) tone = mix(tone, Sea[1], share);
        return clay;
    }
    // Twelve semitones double the pitch: from the bell's 440 Hz, 7 gives about 659 Hz and -2 about
    // 392.
    static void ring(int semitones) { play(snd_morningbell, {.gain = 0.7, .pitch = std::pow(2, semitones / 12.0)}); }
};
OBJECT(LastShot, Instance).no_sprite().depth(10);
