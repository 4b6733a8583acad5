/*
 * Paints one figure from a pose and an outfit, layer upon layer from back to front. draw turns the
 * pose's places, which count upward from the soles, into the figure's, which count downward, then
 * hangs limbs, cloth and head on the moved hips and calls the outfit's own painters between the
 * layers. finish has to come after it, since it outlines what is already there and then adds the
 * loose things that get no outline. shape gives the frame for both, and its origin is the point
 * between the soles that they take as (0, 0).
 */
#include "cast/vuntari.h"

using enum Outfit::Tool;

namespace {

// In the figure's direction, y downward: 7 pixels above the soles. Shoulders, chest and neck are
// measured against this point before they lean.
constexpr Point hips_at_rest{0.5, -7};

Point up(Point p) { return {p.x, -p.y}; }

// Hands and scarf go along with the hips.
Point carried(const Pose& pose, Point p) { return {p.x + pose.hips.x, -p.y - pose.hips.y}; }

// Where the knee or elbow of a limb of that length lies: forward of the line between its ends, or back.
Point bend(Point from, Point to, double length, bool forward) {
    // The floor of 0.1 also keeps the division below from dividing by zero when both ends meet.
    double reach = std::max(distance(from, to), 0.1);  // longer is fine: tofu stretches
    // Each half of the limb is length / 2 long, so the joint stands off the middle by half this
    // root: length 5 over a reach of 3 gives sqrt(25 - 9) / 2 = 2. A reach beyond the length would
    // make the root negative; held at 0, it leaves the limb straight.
    double out = std::sqrt(std::max(0.0, length * length - reach * reach)) / 2 * (forward ? 1 : -1);
    return {(from.x + to.x) / 2 + out * (to.y - from.y) / reach, (from.y + to.y) / 2 - out * (to.x - from.x) / reach};
}

void leg(Figure& f, Point hip, Point sole, double toe, const Ramp& skin, const Ramp& shoe) {
    // half_height is how far the tilted shoe reaches below its centre: 1.5 lying flat, 2.5 with
    // the toe straight up. Raising the centre by as much keeps the shoe standing on the sole's
    // height at either tilt.
    double tilt = radians(toe), half_height = std::hypot(2.5 * std::sin(tilt), 1.5 * std::cos(tilt));
    // One pixel from the shoe's centre and turning with it: right above when flat, behind it when
    // the toe points up.
    Point ankle{sole.x - std::sin(tilt), sole.y - half_height - std::cos(tilt)};
    f.limb({hip, bend(hip, ankle, 6, true), ankle}, {1.6, 1.3}, skin);
    f.group({.at = {sole.x, sole.y - half_height}, .tilt = toe}, [&] { f.ball({0.5, 0}, {2.6, 1.6}, shoe); });
}

// (0, 0) is the fist, and the tool points right.
void tool(Figure& f, Outfit::Tool kind, int frame) {
    switch (kind) {
        case axe:
            f.limb({-3, 0}, {10, 0}, 0.7, Wood);
            f.flat({{5.8, -1.8}, {8.8, -1.8}, {8.8, 1.5}, {11.4, 5}, {7.3, 6}, {3, 5}, {5.8, 1.8}}, Steel[2]);
            f.flat({{5.8, -1.8}, {8.8, -1.8}, {8.8, 0.8}, {5.8, 0.8}}, Steel[3]);
            f.flat({{10.6, 3.7}, {11.4, 5}, {9, 6}, {5.6, 6}, {3, 5}, {4, 3.7}, {7.3, 4.4}}, White);
            break;
        case chainsaw: vuntari::draw_chainsaw(f, frame); break;
        case can:
            // Turned back by 76, so that at the resting tool direction of 68 the can leans just 8
            // degrees from upright.
            f.group({.at = {2, 0}, .tilt = -76}, [&] {
                f.block({0, -1}, {2, 3}, Ember, 6).dot({-2, -4}, Steel[1], 4, 1).dot({-1, -2}, White);
            });
            break;
        case no_tool: break;
    }
}

// The order of the tests decides who wins. White eyes of the outfit beat every pose, even a dead
// one; dead beats dizzy; dizzy beats the rest. A tired outfit still shuts its eyes or smiles with
// the pose, but replaces open and wide by the half-closed look.
void eye(Figure& f, Pose::Eye eye, Outfit::Eye kind) {
    if (kind == Outfit::white_slit) {
        f.dot({1, -5}, White, 3, 1).dot({3, -6}, White);
    } else if (kind == Outfit::all_white) {
        f.dot({0, -6}, White, 3, 3);
    } else if (eye == Pose::dead) {
        f.dot({0, -5}, Ink, 2, 1).dot({3, -5}, Ink, 2, 1);
    } else if (kind == Outfit::dizzy) {
        f.dot({1, -7}, White, 3, 3).dot({2, -6}, Ink).dot({3, -7}, Ink, 1, 2).dot({1, -7}, Ink, 2, 1);
    } else if (eye == Pose::shut) {
        f.dot({0, -5}, Ink, 3, 1);
    } else if (eye == Pose::smile) {
        f.dot({0, -5}, Ink).dot({1, -6}, Ink, 2, 1).dot({3, -5}, Ink).dot({1, -3}, Ink, 2, 1);
    } else if (eye == Pose::half || kind == Outfit::tired) {
        f.dot({0, -5}, White, 2, 2).dot({2, -5}, Ink, 1, 2).dot({0, -6}, Ink, 3, 1);
    } else if (eye == Pose::wide) {
        f.dot({0, -7}, White, 4, 4).dot({2, -6}, Ink, 1, 2);
    } else {
        f.dot({0, -6}, White, 2, 3).dot({2, -6}, Ink, 1, 3);
    }
}

void head(Figure& f, const Pose& pose, const Outfit& look) {
    bool away = pose.turn == Pose::away;
    for (int side : {-1, 1}) {
        // pose.ears turns both ears the same way, backward, while droop turns each to its own
        // side. Beyond 40 degrees the roots move out a pixel as well, so that hanging ears clear
        // the skull.
        f.group({.at = {side * (look.droop > 40 ? 4.0 : 3.0), -6.5}, .tilt = pose.ears - side * look.droop}, [&] {
            f.limb({0, 0}, {side * 1.2, -5 - pose.perk}, {2, 0.6}, look.head);
        });
    }
    // Without the deepest tone, which would run together with pupil and outline.
    f.block({0, -4}, {5.5, 4.9}, {look.head[1], look.head[2], look.head[2], look.head[3]}, 2.15);
    if (away) return;
    if (look.cheeks.opacity() > 0) f.dot({0, -3}, look.cheeks, 2, 1).dot({4, -3}, look.cheeks);
    eye(f, pose.eye, look.eye);
}

// A crescent that the blade leaves in the air, from one direction down to another.
void smear(Figure& f, Point middle, double radius, double thick, double from, double to, Colour colour) {
    // Thirteen points along the outer arc, then thirteen back along an inner one that draws away
    // from it. The crescent is a point at `from` and has its full thickness at `to`: with thick 7
    // it measures 3.5 halfway.
    std::vector<Point> edge;
    for (int step = 0; step <= 12; step++) edge.push_back(middle + polar(radius, from + (to - from) * step / 12));
    for (int step = 12; step >= 0; step--) {
        edge.push_back(middle + polar(radius - thick * step / 12, from + (to - from) * step / 12));
    }
    f.flat(edge, colour);
}

void effect(Figure& f, Pose::Effect kind, int frame) {
    switch (kind) {
        case Pose::swing:
            smear(f, {8, -2}, 16, 7, 82, 24, Steel[2]);
            smear(f, {8, -2}, 16, 4.5, 80, 24, Steel[1]);
            break;
        case Pose::follow: smear(f, {9, -2}, 16, 4, 68, 5, Steel[1]); break;
        case Pose::rush:
            f.dot({6, -17}, Steel[1], 7, 1)
                .dot({9, -10}, Steel[1], 6, 1)
                .dot({18, -16}, White, 1, 2)
                .dot({19, -11}, White);
            break;
        case Pose::splash:
            for (Point drop : {Point{6, -19}, {8, -21}, {9, -17}, {11, -19}, {4, -23}}) f.dot(drop, Ember[1], 1, 2);
            break;
        case Pose::dust:
            // One puff rises 4 pixels a frame while the other sinks as fast. The halving is in
            // whole numbers, so the first stays 2 pixels wide for frames 0 and 1, then 1 pixel for
            // 2 and 3.
            f.dot({-9, -7.0 - 4 * frame}, Bone[1], 2 - frame / 2, 2 - frame / 2).dot({-8, -13.0 + 4 * frame}, Bone[2]);
            break;
        default: break;
    }
}

}

// No longer than it reaches.
void vuntari::draw_chainsaw(Figure& f, int frame) {
    // The teeth start at 7 on even frames and at 8 on odd ones, three apart, and this shift makes
    // the chain run.
    for (double x = 7 + frame % 2; x < 15; x += 3) {
        f.dot({x, -4}, Steel[1], 1, 2).dot({x + 1, 2}, Steel[2], 1, 2);
    }
    f.limb({4, 0}, {14.5, 0}, 2.5, Steel).stroke({{6, -0.5}, {13, -0.5}}, Steel[3]);
    f.part(
        [&] {
            f.block({2, 0.5}, {4, 3.4}, Gold).dot({2, 0}, Gold[4], 3, 1).dot({2, 2}, Gold[4], 3, 1);
        },
        {.shadow = 0});
    f.limb({{-2.5, 1}, {-2, -3}, {3, -3.5}}, 0.8, Blood);
}

void vuntari::draw(Figure& f, const Pose& posed, const Outfit& look, int frame) {
    // A copy, because sawing replaces the hands below; finish still sees the pose as the caller
    // gave it.
    Pose pose = posed;
    bool sawing = look.tool == chainsaw && !pose.slung && pose.turn == Pose::aside;
    bool in_front = sawing || look.tool == can;
    if (sawing && !pose.hauls) {  // it takes both hands, and shakes them
        pose.near_hand = {1, 8};
        pose.far_hand = {5, 9};
        pose.axe = frame % 2 ? 12 : 9;
    }
    Point hips{hips_at_rest.x + pose.hips.x, hips_at_rest.y - pose.hips.y};
    auto upper = [&](Point p) {  // a place on the upper body at rest, after it leaned
        // x and y are the body's own axes after the lean. At 90 degrees the neck, 5.5 above the
        // hips, comes to lie 5.5 in front of them at their height.
        Point off = p - hips_at_rest, x = polar(1, -pose.lean), y = polar(1, -pose.lean - 90);
        return Point{hips.x + off.x * x.x + off.y * y.x, hips.y + off.x * x.y + off.y * y.y};
    };
    Point near_hand = carried(pose, pose.near_hand), far_hand = carried(pose, pose.far_hand);
    bool away = pose.turn == Pose::away;
    auto near_arm = [&](const Ramp& skin) {
        Point shoulder = upper({-2, -11});
        f.limb({shoulder, bend(shoulder, near_hand, 5, false), near_hand}, 1.2, skin);
    };
    auto on_torso = [&](auto* extra) {
        // The same turn as upper, done by a group, so the outfit's painters can draw as if he
        // stood straight. Most outfits leave some of these pointers null.
        if (extra) f.group({.at = hips, .tilt = -pose.lean}, [&] { extra(f, pose); });
    };

    // From the side, his back and a tool not held in front lie behind everything else, so they
    // come first.
    if (!away) {
        on_torso(look.behind);
        if (!in_front) {
            f.group({.at = pose.slung ? upper({-3, -7}) : far_hand,
                     .tilt = pose.slung ? 70 : pose.axe,
                     .mirrored = pose.slung},
                    [&] { tool(f, look.tool, frame); });
        }
    }
    Point far_shoulder = upper({3, -11});
    f.limb({far_shoulder, bend(far_shoulder, far_hand, 5.5, false), far_hand}, 1.1, far(look.skin));
    if (away) near_arm(far(look.skin));
    leg(f, {hips.x + 1.3, hips.y - 0.5}, up(pose.far_foot), pose.far_toe, far(look.skin), far(look.feet));
    leg(f, {hips.x - 1.2, hips.y - 0.5}, up(pose.near_foot), pose.near_toe, look.skin, look.feet);
    f.limb(upper({0.5, -11}), upper({0.5, -8}), {3, 2.6}, look.skin);
    if (look.has_bib && !away) f.ball(upper({1.5, -9}), {2.4, 3}, look.bib);
    on_torso(look.on_body);

    // The further the scarf flies, the more it ripples.
    Point knot = upper({-2, -11.5}), tail = carried(pose, pose.scarf), fly = tail - knot;
    // At rest the tail flies 5 pixels sideways and hangs still. Ripples begin beyond 5.5 and are
    // full from 8, and the sign changes with each frame, so the cloth flaps.
    double ripple = std::clamp((std::abs(fly.x) - 5.5) / 2.5, 0.0, 1.0) * (frame % 2 ? 1 : -1);
    std::vector<Point> cloth{knot,
                             {knot.x + fly.x * 0.5, knot.y + fly.y * 0.1 + ripple},
                             {knot.x + fly.x * 0.85, knot.y + fly.y * 0.55 - ripple},
                             tail};
    if (look.neck == Outfit::thread) f.stroke(cloth, Gold[1]);
    if (look.neck == Outfit::scarf) f.limb(cloth, {0.9, 1.3}, Gold);
    if (look.neck == Outfit::torn) f.limb(cloth, {1, 0.5}, far(Gold)).dot({tail.x, tail.y + 1}, Gold[3]);

    // on_head comes after the face in the same group, so a mask or hood covers the eyes and nods
    // along.
    f.group({.at = upper({0.5, -12.5}), .tilt = -pose.lean - pose.nod}, [&] {
        head(f, pose, look);
        if (look.on_head) look.on_head(f, pose);
    });
    // The part round the neck waits until the head is done, or the chin would cover it.
    if (look.neck == Outfit::thread) f.stroke({upper({-3, -12}), upper({3, -12})}, Gold[1]);
    if (look.neck == Outfit::scarf || look.neck == Outfit::torn) {
        f.limb(upper({-2, -11.5}), upper({3.5, -11.5}), 1, Gold);
    }
    // Seen from behind, his back is nearest to us, so what hangs there comes last. Of the tools,
    // just the axe is shown.
    if (away) {
        f.group({.at = upper({-3, -6}), .tilt = 50}, [&] { tool(f, look.tool == axe ? axe : no_tool, frame); });
        on_torso(look.behind);
    } else {
        if (in_front) f.group({.at = far_hand, .tilt = pose.axe}, [&] { tool(f, look.tool, frame); });
        near_arm(look.skin);
    }
}

void vuntari::finish(Figure& f, const Pose& pose, const Outfit& look, int frame) {
    f.outline();
    // The second outline goes round the first, as a halo outside the dark edge.
    if (look.glow.opacity() > 0) f.outline(look.glow);
    effect(f, pose.effect, frame);
    if (pose.slung || pose.turn == Pose::away) return;
    if (look.tool == chainsaw) {
        // Unless he hauls, draw has moved the hands in its own copy, so the tip is a fixed place
        // here. It has to go with those numbers: a grip 5 right and 9 up and a bar of 15 at 9 to
        // 12 degrees end near 20 right.
        const Point tip =
            pose.hauls ? carried(pose, pose.far_hand) + polar(15, pose.axe) : Point{20, -13 - pose.hips.y};
        for (int spark = 0; spark < 3; spark++) {
            f.dot(tip + polar(3 + spark, 70 * spark - 50 + 40 * frame), spark % 2 ? White : Gold[1]);
        }
    } else if (look.tool == can) {  // it fizzes
        Point lid = carried(pose, pose.far_hand) + Point{2, -5};
        f.dot({lid.x + frame % 3, lid.y}, White).dot({lid.x + 1 - frame % 2, lid.y - 2}, Ember[1]);
    }
}

// Height has one row more than `up`, for what lies below the soles. The body stays 10 by 24 round
// the same point whatever the room: the usual one gives 31 x 30 with a body from (8, 5) to (18,
// 29).
Sprite::Shape vuntari::shape(int frames, Room room) {
    double x = room.left, y = room.up;
    return {.width = room.left + room.right,
            .height = room.up + 1,
            .origin = {x, y},
            .frames = frames,
            .body = {x - 5, y - 24, x + 5, y}};
}
