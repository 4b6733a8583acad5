// What stands behind the level, and the jam that sticks to it.
#include "effects/backdrops.h"

#include "effects/blood.h"
#include "runtime/canvas.h"
#include "samples.h"
#include "worlds/clouds/land.h"
#include "worlds/dunes/land.h"
#include "worlds/frost/land.h"
#include "worlds/mind/land.h"
#include "worlds/picnic/land.h"
#include "worlds/prison/land.h"
#include "worlds/sunken/land.h"
#include "worlds/sweets/land.h"
#include "worlds/trials/land.h"

class objBlood;
class objBloodController;
class objDDSun;
class objHill_pale;
class objIceStar;
class objLayer_demonstars_cube;
class objPPCloud;
class objParallaxLayer_PP4;
class objParallaxLayer_RRMain;
class objParallax_Ice_5_clouds;
class objLayer_FinaleFloorice;
class objStar_1;

static const Land Bare = Land("nothing behind it");
ROOM(wide_open, Bare) { plan.size(3000, 224); }
ROOM(jam_floor, Picnic) {
    plan.bare().place<objBloodController>(0, 0).map(R"(
      ####



######################
######################
######################
######################
)");
}

// One bright column on a picture, so that the screen tells where it stands.
static const auto paint_column = [](Picture& picture, int) {
    // The column stands at half the width: at 0 in the figure's picture, which is one pixel wide,
    // and at 176 in the layer's.
    for (int y = 0; y < picture.height; y++) picture.set(picture.width / 2, y, white);
};
SPRITE(sprColumn, {.width = 1, .height = 100}, paint_column);
SPRITE(sprColumnLayer, {.width = 352, .height = 224}, paint_column);
class objColumnFigure : public BackdropFigure {
public:
    objColumnFigure() : BackdropFigure({0.3}) {}
};
class objColumnLayer : public BackdropLayer {
public:
    objColumnLayer() : BackdropLayer({sprColumnLayer, 0.7, 0}) {}
};
OBJECT(objColumnFigure, Instance).sprite(sprColumn);
OBJECT(objColumnLayer, Instance);

// Looks along row 50 only, which the column crosses as it is 100 high or more, and gives -1 when
// no white is found.
static int column_on_screen() {
    const Picture& frame = game::draw_frame();
    for (int x = 0; x < frame.width; x++)
        if (frame.at(x, 50) == white) return x;
    return -1;
}

TEST_CASE("backdrops never run against the ground, however slowly the view moves") {
    for (const Type* type : {&info<objColumnFigure>, &info<objColumnLayer>}) {
        Playground ground({"wide_open"});
        view.x = 300;
        create(*type, type == &info<objColumnFigure> ? 500 : 0, 0);
        play();
        int before = column_on_screen(), ground_before = 300;
        REQUIRE(before > 0);
        // The view goes 0.23 a frame, 69 pixels in all, so the ground stands still on most frames
        // and moves by one pixel on the others. Rounding the backdrop apart from the ground would
        // show here as a step back or a step too many. A column lost from the screen fails as
        // well: -1 counts as a leap of at least two pixels.
        for (int frame = 0; frame < 300; frame++) {
            view.x += 0.23;
            play();
            int now = column_on_screen(), ground_now = whole(view.x);
            CHECK(now <= before);                               // never back ...
            CHECK(before - now <= ground_now - ground_before);  // ... nor faster than the level
            before = now;
            ground_before = ground_now;
        }
    }
}

TEST_CASE("a layer copies its share of the view's way, and drifts") {
    struct {
        const Type& type;
        double share, drift;
    } cases[] = {{info<objParallaxLayer_RRMain>, 0.1, 0},
                 {info<objParallaxLayer_PP4>, 0.7, 0},
                 {info<objParallax_Ice_5_clouds>, 0.4, 0.3},
                 {info<objLayer_FinaleFloorice>, 0.4, -5}};
    // The view is at 200 before the layer is made, so only the way from there to 1200 counts. The
    // clouds with share 0.4 and drift 0.3 stand at 16 + 3 = 19 after ten frames, and at 16 + 400 +
    // 6 = 422 after twenty.
    for (auto& it : cases) {
        CAPTURE(it.type.name);
        Playground ground({"wide_open"});
        view.x = 200;
        Instance& layer = create(it.type, 16, 0);
        play(10);
        CHECK(layer.x == doctest::Approx(16 + 10 * it.drift));
        view.x = 1200;  // a jump is followed like any other way
        play(10);
        CHECK(layer.x == doctest::Approx(16 + 1000 * it.share + 20 * it.drift));
    }
}

TEST_CASE("a figure stands at its own place in the middle of the view, and lags by no more than a view") {
    struct {
        const Type& type;
        double place, view_left, x;
    } cases[] = {{info<objHill_pale>, 676, 500, 676},
                 {info<objHill_pale>, 676, 1500, 776},
                 {info<objPPCloud>, 676, 1500, 676 + 352},
                 {info<objPPCloud>, 2000, 0, 2000 - 352},
                 {info<objDDSun>, 500 + 352 / 3.0, 500, 500 + 352 / 3.0}};
    // A view whose left edge is at 500 has its middle at 676, so the hill stands at its own place.
    // With the view at 1500 the middle is 1000 further on and the hill has come along by 100, to
    // 776. The cloud would go further than a view is wide and is held at 352, in either direction.
    for (auto& it : cases) {
        CAPTURE(it.type.name);
        Playground ground({"wide_open"});
        Instance& figure = create(it.type, it.place, 150);
        view.x = it.view_left;
        play();
        CHECK(figure.x == doctest::Approx(it.x));
        CHECK(figure.y == 150);
    }
}

TEST_CASE("the cube's stars sweep the old ones away, and leave when told") {
    Playground ground({"wide_open"});
    create<objIceStar>(100, 50);
    // The class is only declared here, so the compiler does not know it for an Instance and a
    // static_cast would not compile. The cast relies on Instance lying at the very start of the
    // object.
    Instance& stars = reinterpret_cast<Instance&>(create<objLayer_demonstars_cube>(0, 0));
    // Frame 99 is the last one without the new stars; on frame 100 they show and the old ones go,
    // both at once.
    play(99);
    CHECK((!stars.visible && exists<objIceStar>()));
    play();
    CHECK((stars.visible && !exists<objIceStar>() && exists<objStar_1>()));
    play(7);
    CHECK(stars.opacity == 0.5);
    // Once the alarm is set to 1, the stars last seven more frames and are gone on the eighth.
    stars.alarm[2] = 1;
    play(7);
    CHECK(exists<objLayer_demonstars_cube>());
    play();
    CHECK(!exists<objLayer_demonstars_cube>());
}

TEST_CASE("the cube's stars still sweep the old ones away when they are told to leave as they come") {
    Playground ground({"wide_open"});
    create<objIceStar>(100, 50);
    Instance& stars = reinterpret_cast<Instance&>(create<objLayer_demonstars_cube>(0, 0));
    // The order to leave comes at frame 95, five before the stars would show. Seven frames later,
    // at 102, the sweep of frame 100 must have happened all the same, and the eighth frame ends
    // them as usual.
    play(95);
    stars.alarm[2] = 1;
    play(7);
    CHECK((exists<objLayer_demonstars_cube>() && !exists<objIceStar>()));
    play();
    CHECK(!exists<objLayer_demonstars_cube>());
}

TEST_CASE("all that stands behind a land exists") {
    for (const Land* land : {&Picnic, &Dunes, &Cellars, &Frost, &Tombs, &Sunken, &Sweets, &Turned, &Clouds, &Prison,
                             &Mind, &Trials, &Trials_blue}) {
        CHECK(!land->backdrops.empty());
        for (auto& backdrop : land->backdrops) {
            CAPTURE(backdrop.type->name);
            CHECK((backdrop.type->make != nullptr));
        }
    }
}

// Counts the pixels that differ from the clean frame, either over open air or over ground, told
// apart by whether the room's ground has any opacity there. The screen and the room share
// coordinates here, so this holds only while the view stands at the room's corner.
static int stained_pixels(const Picture& clean, bool in_the_air) {
    const Picture& now = game::draw_frame();
    int count = 0;
    for (int y = 0; y < now.height; y++)
        for (int x = 0; x < now.width; x++)
            count += now.at(x, y) != clean.at(x, y) && (room.ground.get(x, y).opacity() == 0) == in_the_air;
    return count;
}

TEST_CASE("jam stains the ground it falls through, and nothing else, until it is washed off") {
    Playground ground({"jam_floor"});
    Picture clean = game::draw_frame();
    for (int i = 0; i < 40; i++) create<objBlood>(120, 90);
    // All the drops have to be gone before counting, or one still in flight would pass for a stain
    // in the air.
    play(121);
    CHECK(!exists<objBlood>());
    CHECK(stained_pixels(clean, false) > 100);
    CHECK(stained_pixels(clean, true) == 0);
    wash_off_stains();
    play();
    CHECK(stained_pixels(clean, false) == 0);

    for (int i = 0; i < 40; i++) create<objBlood>(120, 90);
    play(60);
    // Starting the room again must clear the stains too, without a call to wash_off_stains.
    restart_room();
    play();
    CHECK(stained_pixels(clean, false) == 0);
}

TEST_CASE("however much is sprayed, the ground is seen through it") {
    Playground ground({"jam_floor"});
    const Picture clean = game::draw_frame();
    for (int i = 0; i < 20; i++) {
        // Twenty rounds of 100 land on the same place, each given time to settle, so that the
        // stains pile up as thickly as they can.
        spray({120, 90}, 100);
        play(121);
    }
    CHECK(stained_pixels(clean, false) > 1000);
    CHECK(stained_pixels(clean, true) == 0);
    const Picture& now = game::draw_frame();
    int most = 0;
    for (int y = 0; y < now.height; y++)
        for (int x = 0; x < now.width; x++) most = std::max(most, std::abs(now.at(x, y).red() - clean.at(x, y).red()));
    // Even the most heavily stained pixel may change its red by less than 64, a quarter of the
    // range, so the ground's own pattern still shows.
    CHECK(most < 64);
}
