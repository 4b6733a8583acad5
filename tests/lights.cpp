// Dark rooms, and the floor that runs into the depth.
#include "effects/darkness.h"
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "samples.h"

// Lays a darkness over a plain white picture and reads pixels back, so that white means lit and
// black means dark. Lights are placed in a fresh playground, then the view, the light or its
// bearer is moved and the picture taken again. The last case counts frames until dust is let
// loose.
static Instance& put(std::string_view name, double x = 0, double y = 0) { return create(type_named(name), x, y); }

// A white wall under that darkness, seen from there.
static Picture seen_under(Instance& darkness, double left = 0, double top = 0) {
    Picture wall(352, 224, white);
    Canvas canvas(wall, left, top);
    darkness.draw(canvas);
    return wall;
}

TEST_CASE("a darkness is opened by its own kinds of light alone, and stays fixed to the room") {
    const struct {
        const char *darkness, *own, *other;
    } cases[] = {{"obj_lightcontrol", "objBGFire", "objBGFire_boss"},
                 {"obj_lightcontrol_green", "objBGFire_boss", "objBGFire_boss_1"},
                 {"obj_lightcontrol_green_1", "objBGFire_boss", "objBGGreenFire"},
                 {"obj_lightcontrol_hangong", "obj_light_hangon", "obj_light_2"},
                 {"obj_lightcontrol_2", "obj_light_2", "obj_light_hangon"}};
    for (auto& it : cases) {
        CAPTURE(std::string(it.darkness));
        Playground ground;
        Instance& darkness = put(it.darkness);
        put(it.other, 100, 100);
        CHECK(seen_under(darkness, -3).pixels == Picture(352, 224, black).pixels);

        put(it.own, 100, 100);
        Picture one = seen_under(darkness), moved = seen_under(darkness, 13);
        CHECK(one.at(100, 100) == white);
        CHECK(one.at(300, 100) == black);
        // Column x of the moved picture must be column x + 13 of the first, so 339 columns are
        // left to compare.
        CHECK(std::equal(one.row(100) + 13, one.row(100) + 352, moved.row(100)));

        // Seen from 2000, 800 this light lies at 100, 100 again, and the earlier one is too far
        // off to add anything.
        put(it.own, 2100, 900);
        CHECK_MESSAGE((seen_under(darkness, 2000, 800).pixels == one.pixels), "it is not as dark after some scrolling");

        put(it.own, 100, 100);
        // Two lights on one spot add up. This is measured 70 pixels off the middle, because the
        // middle is white already and cannot get brighter.
        CHECK(seen_under(darkness).at(170, 100).red() > one.at(170, 100).red());
    }
}

static const Land Cave("a cave");
MARKER(objLampBearer);
ROOM(lights_cave, Cave) { glimmer(plan, info<objLampBearer>, {3, 1}); }

TEST_CASE("a light that is borne goes with those who are seen") {
    Playground ground({"lights_cave"});
    Instance& darkness = put("obj_lightcontrol");
    Instance& bearer = create<objLampBearer>(100, 100);
    bearer.visible = true;
    CHECK(seen_under(darkness).at(108, 108) == white);
    bearer.x = 250;
    CHECK(seen_under(darkness).at(108, 108) == black);
    CHECK(seen_under(darkness).at(258, 108) == white);
    bearer.visible = false;
    CHECK(seen_under(darkness).at(258, 108) == black);
}

TEST_CASE("a floor opens in a second, and starts its dust once") {
    Playground ground;
    auto& waiting = static_cast<DustEmitter&>(put("greenrush"));
    put("obj_3d_floor");
    put("obj_3d_floor_4");
    play(59);
    CHECK_FALSE(waiting.emit_dust);
    // The sixtieth frame completes the second.
    play();
    CHECK(waiting.emit_dust);
    play(100);
    CHECK(count(type_named("purplerush")) == 11);
    put("obj_3d_floor_4_nointro_red");
    // No frame is played in between: without an intro the dust must be there at once.
    CHECK(count(type_named("redrush")) == 11);
}
