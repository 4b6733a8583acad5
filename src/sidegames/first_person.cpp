// Two rooms with depth, to which no way leads: a model of the first dungeon, and a box to walk in.
#include "art/brush.h"
#include "levels/land.h"
#include "runtime/input.h"
#include "runtime/space.h"
#include "state/room_names.h"

class obj_return;

namespace {

constexpr double tile = 32;
constexpr Sprite::Shape texture{.width = 32, .height = 32};
constexpr int before_the_menu = 900;  // the depth of all that stands in space

// Stones in rows, each with a lit and a shaded edge.
void masonry(Picture& picture, brush::Shades shades, int across, int down) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Odd rows are moved by half a stone. The remainder by the width brings what leaves on
            // the right back on the left, so the picture can be repeated. With stones of 16 by 8,
            // pixel 10, 9 is in row 1 and moves to 18.
            const int row = y / down, shifted = (x + row % 2 * across / 2) % picture.width;
            const int left = shifted % across, top = y % down;
            // Hashed from the stone's own number, so that one stone has one tone. The grain below
            // is hashed from the pixel's number, which is unique as long as the picture is 32
            // wide.
            const double stone = 0.25 * brush::scatter(shifted / across + 7 * row, 3);
            const double grain = 0.12 * brush::scatter(x + 32 * y, 5);
            // Only left and upper edges are joints. The other two sides are closed by the
            // neighbouring stones.
            const bool joint = left == 0 || top == 0;
            // Joints are darkest and the line next to them is lit. The moved pixel above is two
            // from its joint on the left but one below the upper one, so it gets 0.95.
            const double light = joint ? 0 : left == 1 || top == 1 ? 0.95 : 0.4 + stone + grain;
            picture.at(x, y) = brush::shade(shades, light, x, y);
        }
}

}

SPRITE(s_wall, texture, [](Picture& picture, int) {
    constexpr Colour brick[] = {0x200a18, 0x5c1a32, 0x8c2c40, 0xd8707c};
    masonry(picture, brick, 16, 8);
});
SPRITE(s_floor, texture, [](Picture& picture, int) {
    constexpr Colour flags[] = {0x17112c, 0x2c2048, 0x4c3e74, 0x9c84cc};
    masonry(picture, flags, 16, 16);
});
SPRITE(s_ceiling, texture, [](Picture& picture, int) {
    constexpr Colour beams[] = {0x120a18, 0x3e2518, 0x61391f, 0xb98245};
    // One beam fills the whole width here, so moving odd rows by half shows as a joint in the
    // middle.
    masonry(picture, beams, 32, 8);
});

// ---- The model: cubes on a floor, seen from above one corner

class o_3d_setup : public Instance {
public:
    void draw_begin(Canvas& canvas) override { space.begin(canvas, {.colour = 0x12060e, .sight = 620}); }
};
OBJECT(o_3d_setup, Instance).no_sprite();

class o_camera : public Instance {
public:
    // Looks from a corner at height 100 down to the middle of the floor. The second coordinate is
    // height in space, so the room's y becomes the third.
    void draw_begin(Canvas&) override { space.look({.from = {0, 100, 0}, .to = {room.width / 2, 0, room.height / 2}}); }
};
OBJECT(o_camera, Instance).no_sprite();

// A level sheet as large as the room. The mesh is built once, in created(), from the height at
// that moment, so a derived class has to set its height earlier, as o_ceiling does in its
// constructor.
class Level3 : public Instance {
public:
    double height = 0;
    void created() override {
        const double w = room.width, h = room.height;
        // Picture coordinates count tiles and not pixels, so the stones repeat: a room of 288 by
        // 224 shows the picture nine times by seven.
        add_quad(mesh, {{{0, height, 0}, {0, 0}},
                        {{w, height, 0}, {w / tile, 0}},
                        {{w, height, h}, {w / tile, h / tile}},
                        {{0, height, h}, {0, h / tile}}});
    }

protected:
    Mesh mesh;
};
OBJECT(Level3, Instance).no_sprite().depth(before_the_menu);

// The same stones as the walls, in their shade: or nobody could tell a way from the top of a wall.
class o_floor : public Level3 {
public:
    void draw(Canvas& canvas) override {
        // Made at the first draw and kept. It darkens a copy, so the walls go on using the bright
        // picture.
        static const Picture shaded = [] {
            Picture stones = s_wall.frame(0);
            for (Colour& pixel : stones.pixels) pixel = mix(pixel, 0x17112c, 0.7);
            return stones;
        }();
        space.draw(canvas, mesh, shaded);
    }
};
OBJECT(o_floor, Level3);

// Seen only from below, or it would be a lid on the whole model.
class o_ceiling : public Level3 {
public:
    o_ceiling() { height = tile; }
    void draw(Canvas& canvas) override { space.draw(canvas, mesh, s_wall.frame(0), Space::outside); }
};
OBJECT(o_ceiling, Level3);

// A box from corner to corner, with the whole picture on each side.
static void add_box(Mesh& mesh, Place3 low, Place3 high) {
    // These turn a share into a place: 0 is the low corner, 1 the high one. Booleans are passed as
    // shares too.
    auto x = [&](double share) { return std::lerp(low.x, high.x, share); };
    auto y = [&](double share) { return std::lerp(low.y, high.y, share); };
    auto z = [&](double share) { return std::lerp(low.z, high.z, share); };
    // Round its edge the other way on the opposite side, so that all six look outward.
    auto side = [&](bool other_way, auto corner) {
        // Swapping a and b goes round the same four corners in the opposite direction, which turns
        // the face about.
        const double a = other_way, b = 1 - a;
        add_quad(mesh,
                 {{corner(a, 0), {a, 1}}, {corner(b, 0), {b, 1}}, {corner(b, 1), {b, 0}}, {corner(a, 1), {a, 0}}});
    };
    // Three pairs of opposite sides. The first pair asks for the other turn than the rest, because
    // x before y goes round its face the opposite way from z before y or x before z.
    for (bool far_side : {false, true}) {
        side(!far_side, [&](double a, double b) { return Place3{x(a), y(b), z(far_side)}; });
        side(far_side, [&](double a, double b) { return Place3{x(far_side), y(b), z(a)}; });
        side(far_side, [&](double a, double b) { return Place3{x(a), y(far_side), z(b)}; });
    }
}

class o_wall : public Instance {
public:
    void draw(Canvas& canvas) override {
        // One cube at the origin serves all walls. Each wall moves it to its own place when it
        // draws, so changing this mesh changes every wall.
        static const Mesh cube = [] {
            Mesh mesh;
            add_box(mesh, {}, {tile, tile, tile});
            return mesh;
        }();
        space.draw(canvas, cube, s_wall.frame(0), Space::outside, {x, 0, y});
    }
};
OBJECT(o_wall, Instance).no_sprite().depth(before_the_menu);

// ---- The box: in this room's own words x and y lie in its plan, and z is height

static Place3 upright(double x, double y, double z) { return {x, z, y}; }

// The first corner must be the lower one on each axis. Exchanged on a single axis, the faces would
// look inward, and with Space::outside they would vanish.
void add_cube(Mesh& mesh, double x1, double y1, double z1, double x2, double y2, double z2) {
    add_box(mesh, upright(x1, y1, z1), upright(x2, y2, z2));
}

// Whole numbers of tiles, 11 by 7 by 4. The ring of cubes counts on that, or it would overshoot
// the floor and the ceiling.
constexpr double box_width = 352, box_depth = 224, box_height = 128;

class obj_controller_3d : public Instance {
public:
    void draw_begin(Canvas& canvas) override { space.begin(canvas, {.colour = 0x0a0816, .sight = 560}); }
};
OBJECT(obj_controller_3d, Instance).no_sprite().depth(-10000);

class obj_camera_3d : public Instance {
public:
    // Starts in the middle of the box, at half its height.
    double cam_x = 176, cam_y = 112, cam_z = 64, cam_yaw = 0, move_speed = 2, turn_speed = 2;

    void step() override {
        // Held keys count as 1 and 0, so opposite keys cancel out. Turning comes before walking,
        // so a step already goes in the new direction.
        cam_yaw += turn_speed * (key_held(key_left) - key_held(key_right));
        const Point way = polar(move_speed * (key_held(key_up) - key_held(key_down)), cam_yaw);
        cam_x += way.x;
        cam_y += way.y;
    }
    void draw_begin(Canvas&) override {
        // A point one unit ahead at the same height gives a level view. Only the direction
        // matters, not the distance.
        const Point ahead = polar(1, cam_yaw);
        space.look({.from = upright(cam_x, cam_y, cam_z),
                    .to = upright(cam_x + ahead.x, cam_y + ahead.y, cam_z),
                    .far = 10000});
    }
    void report(Fields& fields) const override { fields("cam_x", cam_x)("cam_y", cam_y)("cam_yaw", cam_yaw); }
};
OBJECT(obj_camera_3d, Instance).no_sprite();

static Mesh plane_at(double height) {
    Mesh mesh;
    add_quad(mesh, {{upright(0, 0, height), {0, 0}},
                    {upright(box_width, 0, height), {box_width / tile, 0}},
                    {upright(box_width, box_depth, height), {box_width / tile, box_depth / tile}},
                    {upright(0, box_depth, height), {0, box_depth / tile}}});
    return mesh;
}

// A ring of cubes round the box, four high.
static Mesh ring_of_cubes() {
    Mesh mesh;
    // Four layers, each with two rows of 11 and two of 7: 144 cubes in all. They stand just
    // outside the plan, so their inner faces lie exactly on its edge. The corner posts are left
    // out, since the cubes beside them already meet there.
    for (double z = 0; z < box_height; z += tile) {
        for (double x = 0; x < box_width; x += tile)
            for (double y : {-tile, box_depth}) add_cube(mesh, x, y, z, x + tile, y + tile, z + tile);
        for (double y = 0; y < box_depth; y += tile)
            for (double x : {-tile, box_width}) add_cube(mesh, x, y, z, x + tile, y + tile, z + tile);
    }
    return mesh;
}

class Surface3 : public Instance {
public:
    Mesh vb;
    // Has to be set before the first draw, which follows this pointer. The three variants below do
    // so.
    const Sprite* looks = nullptr;
    Space::Sides seen_from = Space::both;
    void draw(Canvas& canvas) override { space.draw(canvas, vb, looks->frame(0), seen_from); }
};
OBJECT(Surface3, Instance).no_sprite().depth(before_the_menu);
VARIANT(obj_floor_3d, Surface3, { vb = plane_at(0), looks = &s_floor; });
VARIANT(obj_ceiling_3d, Surface3, { vb = plane_at(box_height), looks = &s_ceiling; });
// Seen from inside the box, the outward faces of the cubes are its walls.
VARIANT(obj_wall_3d, Surface3, { vb = ring_of_cubes(), looks = &s_wall, seen_from = Space::outside; });

// ---- The rooms

static const Land Maze = Land("a maze of cubes").letter<o_wall>('#');

// Nine cubes of 32 make 288 and seven make 224, so the letters stand two places apart with blank
// lines between the rows. Floor and ceiling take their size from the room, and so depend on these
// numbers too.
ROOM(room3D_blocks, Maze) {
    plan.map(R"(
# # # # # # # # #

#       #       #

#   # # #   #   #

#   #       #   #

#   #   # # #   #

#               #

# # # #   # # # #
)")
        .size(288, 224)
        .place<o_3d_setup>(0, 0)
        .place<o_camera>(0, 0)
        .place<o_floor>(0, 0)
        .place<o_ceiling>(0, 0)
        .place<obj_return>(16, 200);
}

// The surfaces are measured by the box constants and not by the room, so this plan needs no map.
ROOM(room3D_box, Nowhere) {
    plan.place<obj_controller_3d>(0, 0)
        .place<obj_camera_3d>(0, 0)
        .place<obj_floor_3d>(0, 0)
        .place<obj_ceiling_3d>(0, 0)
        .place<obj_wall_3d>(0, 0)
        .place<obj_return>(16, 200);
}
