// The two rooms with depth: what hides what, and how one walks.
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/space.h"
#include "samples.h"
#include "state/room_names.h"

class obj_camera_3d;

TEST_CASE("what is nearer hides what is behind, in whatever order they are drawn") {
    const Picture red(2, 2, 0xff0000), blue(2, 2, 0x0000ff);
    // A square of 100 by 100 across the line of sight at depth z, large enough to cover the middle
    // of the picture.
    auto wall = [](double z) {
        Mesh mesh;
        add_quad(mesh,
                 {{{-50, -50, z}, {0, 0}}, {{50, -50, z}, {1, 0}}, {{50, 50, z}, {1, 1}}, {{-50, 50, z}, {0, 1}}});
        return mesh;
    };
    // Red is the nearer wall both times, at 10 against 20, and only the order of drawing changes.
    // Were depth ignored, the last one drawn would win.
    for (bool near_first : {true, false}) {
        Picture picture(40, 40);
        Canvas canvas(picture);
        space.begin(canvas, {});
        space.look({.from = {0, 0, 0}, .to = {0, 0, 1}});
        space.draw(canvas, wall(near_first ? 10 : 20), near_first ? red : blue);
        space.draw(canvas, wall(near_first ? 20 : 10), near_first ? blue : red);
        // The eye looks towards growing z, so -5 must not be seen, although it is drawn last.
        space.draw(canvas, wall(-5), blue);  // behind the eye
        CHECK(picture.at(20, 20).red() > 0);
        CHECK(picture.at(20, 20).blue() == 0);
    }
}

TEST_CASE("in the box the left arrow turns to the left, and no wall stops a walker") {
    Playground playground({room3D_box});
    const Instance& camera = *first(info<obj_camera_3d>);
    // The camera's position is read from its own report, as text. The search finds the beginning
    // of a number, so 376 may have decimals.
    auto told = [&] {
        Fields fields;
        camera.report(fields);
        return fields.text;
    };
    input::key(key_up, true);
    play(100);
    CHECK(told().find("cam_x=376") != std::string::npos);
    input::key(key_up, false);
    hold(key_left, 45);
    input::key(key_up, true);
    play(10);
    CHECK(told().find("cam_y=92") != std::string::npos);  // up on the room's plan
}
