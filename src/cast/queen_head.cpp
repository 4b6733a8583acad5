/*
 * Draws the queen's head from contours and makes sprites of it out of one QueenFace, a few numbers
 * for lids, jaw, rush and pallor. draw_head works from back to front: roots and flames, horns, the
 * face that covers their ends, then eyes and mouth. Nothing is kept between calls, so a picture
 * depends only on the face and the frame number. queen::head holds one face for a whole sprite,
 * where only hair and roots move; passhead_TURNWHITE works out a new face for each frame.
 */
#include "cast/queen_head.h"

namespace {

constexpr Ramp flesh{Blood[2], Blood[2], Blood[3], Blood[4]};
constexpr PartRelief flush{.shadow = 0, .lined = false};

// Pallor 0 leaves the four tones alone; 1 replaces them with White twice and then two tones of
// Bone, so even the palest head keeps some shading.
Ramp paled(const Ramp& ramp, double pallor) {
    return {mix(ramp[1], White, pallor), mix(ramp[2], White, pallor), mix(ramp[3], Bone[1], pallor),
            mix(ramp[4], Bone[2], pallor)};
}

void flames(Figure& f, const QueenFace& face, int frame) {
    const struct {
        Colour colour;
        double reach, thick;
    } coats[] = {{Ember[1], 21, 6}, {Ember[2], 19, 5}, {Blood[4], 17, 4.4}};
    for (const auto& coat : coats)
        for (int lick = 0; lick < 8; lick++) {
            // Eight licks, 32 degrees apart, fan out from -15 to 209 and leave the space below her
            // chin to the roots.
            const double round = -15 + 32.0 * lick, flicker = wave(frame + 1.7 * lick, 4);
            // At rest the tips rise by 4; at full rush they trail by 9 to the left, which is
            // behind her as drawn here.
            const Point blown{-9 * face.rush, -4 * (1 - face.rush)};
            const Point root = polar(7, round),
                        bend = polar(coat.reach * 0.68, round + 6 * flicker) + Point{blown.x / 3, 0};
            const Point tip = polar(coat.reach - 2 + flicker, round - 7 * flicker) + blown;
            f.strand({root, bend, tip}, {coat.thick, 0.4}, mix(coat.colour, White, face.pallor), flush);
        }
}

void roots(Figure& f, const QueenFace& face, int frame) {
    for (int root = -2; root <= 2; root++) {
        // The middle root hangs to 21 and the outer ones to 17; a full rush lifts each by 5 and
        // drags its end back by 12.
        const double sway = 1.5 * wave(frame + root, 4), behind = -12 * face.rush,
                     low = 21 - 2 * std::abs(root) - 5 * face.rush;
        f.line({{root * 2.0, 8}, {root * 3 + sway + behind / 2, (8 + low) / 2}, {root * 4 - sway + behind, low}},
               mix(root % 2 ? Blood[4] : Blood[3], White, face.pallor));
    }
}

void eye(Figure& f, const QueenFace& face, Point at, double half, bool outward_is_left) {
    f.group({.at = at, .mirrored = outward_is_left}, [&] {
        const double lid = -3.2 + 4.4 * face.lid, slant = face.anger / 18;
        const Point inner{-half, 1}, outer{half + 0.5, -0.5 - slant}, hem{0, lid};
        // The mirrored group reverses x, so the factor changes sign with it and both pupils look
        // the same way: a look of 0.6 moves the left one 0.96 to the right.
        const Point pupil{face.look.x * half * (outward_is_left ? -0.4 : 0.4), 0.3 + face.look.y};
        if (face.lid >= 1) {
            f.form({{-half, 0, cusp}, {0, -2.2}, {half + 0.5, -0.5, cusp}, {0, 2}}, paled(Gold, face.pallor)[3], flush);
            f.line({{-half, 0.5}, {0, 2.2}, {half + 1, -0.5}}, Ink, 2).line({{half / 2, 2}, {half, 3.5}}, Ink);
            return;
        }
        f.flat({inner, {-half / 2, -2}, {half / 2, -3}, outer, {half / 2, 2}, {-half / 2, 2.3}}, White);
        f.limb(pupil + Point{0, -2}, pupil + Point{0, 1}, 0.7, Ink);
        f.flat({inner, {-half / 2, -3}, {half / 2, -4.8}, {half + 1, -4}, outer, hem}, paled(Gold, face.pallor)[2]);
        f.line({inner, hem, outer + Point{1, -0.5}}, Ink);
        f.line({{-half, -4 + slant}, {0, -5.4}, {half + 0.5, -5.5 - slant}}, mix(Ink, Bone[3], face.pallor));
    });
}

void mouth(Figure& f, const QueenFace& face) {
    // Only the closed mouth uses the corner: a smile of 1 puts it at 3, one of -1 at 8, where it
    // hangs.
    const double drop = 11 * face.jaw, corner = 5.5 - 2.5 * face.smile;
    if (face.jaw == 0) {
        f.flat({{-4, 5.6}, {1, 6}, {5, 5.4}, {10, corner}, {7, 7}, {3, 8.6}, {-1, 8}}, Ink);
        f.flat({{-1.4, 7}, {1, 7}, {-0.4, 10.4}}, White).flat({{4, 6.8}, {6.6, 6}, {5.4, 10}}, White);
        return;
    }
    f.form({{-6, 4, cusp}, {2, 3.4}, {10.5, 2.5, cusp}, {8, 5 + drop * 0.7}, {2, 7 + drop}, {-4, 5 + drop * 0.7}}, Ink,
           flush);
    f.ball({2, 3 + drop}, {3.5, 2 * face.jaw}, paled(Ember, face.pallor)[2]);
    for (int tooth = 0; tooth < 5; tooth++) {
        // The first and last of the five teeth are the long ones; at a jaw of 0.4 they measure 5.5
        // * 0.7 = 3.85.
        const double x = -4.2 + 2.8 * tooth, fang = (tooth % 4 == 0 ? 5.5 : 3) * (0.5 + face.jaw / 2),
                     gum = 6.5 + drop - 1.1 * (tooth - 2) * (tooth - 2);
        f.flat({{x - 0.3, 4}, {x + 2.3, 4}, {x + 1, 4 + fang}}, White);
        if (tooth % 2 && face.jaw > 0.6) f.flat({{x - 0.3, gum}, {x + 2.3, gum}, {x + 1, gum - 4}}, Bone[1]);
    }
}

constexpr Sprite::Shape head_shape(int frames) {
    return {.width = 58,
            .height = 50,
            .origin = {24, 26},
            .frames = frames,
            .body = {12, 13, 36, 39},
            .animation_speed = 0.2};
}

}

void queen::draw_head(Figure& f, const QueenFace& face, int frame) {
    // Chin and mouth have to fall together: at jaw 1 the mouth goes down to 18 and the chin to 22.
    const double chin = 14 + 8 * face.jaw;
    roots(f, face, frame);
    flames(f, face, frame);
    for (int horn : {-2, 2, -1, 1, 0}) {
        const double x = 1 + 4.2 * horn, foot = -10 + 0.7 * horn * horn;
        f.strand({{x, foot}, {x + horn * 1.5, foot - 3.5}, {x + horn * 1.9, foot - (horn ? 7.5 : 9)}}, {2.1, 0.3}, Bone,
                 flush);
    }
    f.form({{1, -11},
            {9, -8.5},
            {11.5, -2},
            {11.5, 4},
            {8, chin - 4},
            {3, chin, cusp},
            {-4, chin - 3.5},
            {-10, 3},
            {-10.5, -3},
            {-7, -9}},
           paled(flesh, face.pallor), {.shadow = 1});
    f.dot({-6, 3}, Ink);  // her beauty spot
    eye(f, face, {-3, -1}, 4, true);
    eye(f, face, {7, -1}, 3.4, false);
    mouth(f, face);
}

Sprite queen::head(const char* name, int frames, QueenFace face) {
    // The face is captured by value, since the parameter is gone by the time a frame is drawn.
    // draw_head looks right, hence the mirror.
    return {name, head_shape(frames), [face](Figure& f, int frame) {
                f.group({.at = head_shape(1).origin, .mirrored = true}, [&] { draw_head(f, face, frame); });
            }};
}

const Sprite passhead_idle = queen::head("passhead_idle", 4, {});
const Sprite passhead_fail = queen::head("passhead_fail", 4, {.lid = 0.1, .anger = 34, .jaw = 1, .rush = 1});
const Sprite passhead_fail2 = queen::head("passhead_fail2", 4, {.lid = 0.2, .anger = 28, .jaw = 0.8, .rush = 0.5});
const Sprite passhead_middleclose3 = queen::head("passhead_middleclose3", 4, {.lid = 0.3, .look = {-0.3, 0}});
const Sprite passhead_middle =
    queen::head("passhead_middle", 4, {.lid = 0.1, .anger = 34, .jaw = 1, .look = {-0.3, 0}});
const Sprite passhead_middleclose2 = queen::head("passhead_middleclose2", 4, {.lid = 0.2, .anger = 26, .jaw = 0.4});
const Sprite passhead_idlefrownfloat =
    queen::head("passhead_idlefrownfloat", 4, {.lid = 0.55, .anger = 30, .smile = -1, .look = {1, 1}});
const Sprite passhead_rise =
    queen::head("passhead_rise", 4, {.lid = 0, .anger = 40, .jaw = 1, .look = {1, 1}, .rush = 0.4, .pallor = 0.15});

// Her jaw closes on him, and she pales, well content. It may be begun at any of the frames of the lunge.
SPRITE(passhead_TURNWHITE, head_shape(15), [](Figure& f, int frame) {
    // Frames 0 to 3 wear the same face as passhead_fail, so the change from the lunge does not
    // show. From frame 10 on, done is exactly 1, so jaw is 0 and lid 1, and mouth() and eye() take
    // their closed branches.
    const double done = std::clamp((frame - 3) / 7.0, 0.0, 1.0);
    const QueenFace face{
        .lid = 0.1 + 0.9 * done, .anger = 34 - 24 * done, .jaw = 1 - done, .rush = 1 - done, .pallor = done};
    f.group({.at = head_shape(1).origin, .mirrored = true}, [&] { queen::draw_head(f, face, frame); });
    f.outline(mix(Ink, Blood[1], done));
});
