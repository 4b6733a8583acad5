// What rises behind the severed head, and later behind the drowned town.
#include "art/scenery_kit.h"
#include "worlds/dunes/drift_layers.h"

static const WorldLook& look = sunken_look;

// Three sheets of bubbles, small ones far away.
static void bubbles(Scenery& s, int count, double size, Colour colour) {
    // Only the outline is drawn, in steps of 10 degrees, so the bubbles are hollow.
    for (int i = 0; i < count; ++i) {
        // The places are scattered but the same every time: bubble 1 is at (211, 149), bubble 2 at
        // (70, 286). 211 shares no factor with 352, so no two bubbles of a sheet have the same
        // column. Sizes repeat in threes.
        double x = i * 211 % 352, y = 12 + i * 137 % 488, reach = size + i % 3 * 0.8;
        for (int turn = 0; turn < 360; turn += 10) {
            Point p = Point{x, y} + polar(reach, turn);
            s.speck(whole(p.x), whole(p.y), colour);
        }
        // A glint up and to the left of the middle.
        s.speck(whole(x - reach * 0.4), whole(y - reach * 0.4), mix(colour, White, 0.4));
    }
}
SPRITE(bg_bubble1, whole_layer, [](Scenery& s, int) { bubbles(s, 26, 1, mix(look.sky[2], look.sky[3], 0.5)); });
SPRITE(bg_bubble2, whole_layer, [](Scenery& s, int) { bubbles(s, 15, 2.4, mix(look.sky[2], look.sky[3], 0.7)); });
SPRITE(bg_bubble3, whole_layer, [](Scenery& s, int) { bubbles(s, 8, 4.2, look.sky[3]); });

// Nine layers share the three sheets, so repainting one sheet changes three layers.
DRIFT_LAYER(objBubble_1, bg_bubble1, 0.5, 0.1, 2, DriftKind::with_the_fires);
DRIFT_LAYER(objBubble_2, bg_bubble2, 0.5, 0.2, 3, DriftKind::with_the_fires);
DRIFT_LAYER(objBubble_3, bg_bubble3, 0.5, 0.3, 4, DriftKind::with_the_fires);
DRIFT_LAYER(objBubble_1_1, bg_bubble1, 1, 0.1, 2);
DRIFT_LAYER(objBubble_2_1, bg_bubble2, 1, 0.2, 3);
DRIFT_LAYER(objBubble_3_1, bg_bubble3, 1, 0.3, 4);
DRIFT_LAYER(objBublle_1_fast, bg_bubble1, 1, 2);
DRIFT_LAYER(objBubble_2_fast, bg_bubble2, 1, 3);
DRIFT_LAYER(objBubble_3_fast, bg_bubble3, 1, 4);
