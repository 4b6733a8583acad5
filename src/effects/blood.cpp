/*
 * Throws drops that slow down and fade in the ground, and keeps the stains they leave there.
 * bleed() and spray() create the drops; a step in which one meets ground raises its drawBlood, and
 * in end_step() a StainKeeper lowers the flag again and paints a splash into one of two pictures
 * that the whole file shares. The keeper also draws these pictures, trims them when the ground
 * changes and empties them when it goes. A drop whose kind has no keeper leaves nothing, and is
 * unseen from its first touch.
 */
#include "effects/blood.h"

#include "art/effect_pictures.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/pause.h"

class objSolidBlock;
class objIceBlock_2;

// ---- Drops

class Drop : public Instance {
public:
    double slowDown = random(1.25, 3.5);  // speed lost in each frame within the ground
    double scale = random(0.2, 0.8), alpha = 1;
    bool drawBlood = false;  // was in the ground, and has left no stain there yet
    bool thin = false;

    void created() override {
        stretch = {scale, scale};
        // Thrown up at 24 and pulled down by 0.5 a frame, a drop in free air turns after 48
        // frames, well within its 120.
        velocity.set(random(-6, 6), random(-24, 6));
        gravity = 0.5;
        alarm[0] = 120;
    }
    void alarm0() override { destroy(); }
    void outside_room() override { destroy(); }
    void step() override {
        turn = direction;
        opacity = alpha;
        soak<objSolidBlock>();
    }
    void draw(Canvas& canvas) override {
        if (!drawBlood) draw_self(canvas);
    }

protected:
    template <class Ground>
    void soak() {
        if (!meets<Ground>()) return;
        // A drop at rest in the ground no longer fades; alarm0() ends it.
        if (speed > 0) {
            speed -= slowDown;
            alpha -= 0.01;
        }
        drawBlood = true;
        // 100 soaks of 0.01 use up the alpha, and the small bound catches what rounding leaves of
        // it.
        if (alpha < 1e-9) destroy();
    }
};

class objBlood : public Drop {
public:
    // Where both kinds of block overlap, the drop is slowed and faded twice in one step.
    void step() override {
        Drop::step();
        soak<objIceBlock_2>();
    }
};
class objFruitJuice : public Drop {};
OBJECT(objBlood, Instance).sprite(sprBlood);
OBJECT(objFruitJuice, Instance).sprite(sprFruitJuice);
STANDS_STILL(objFruitJuice);

// A crab has three more kinds in it.
VARIANT(obj_Blood_GrassBlock_runCleanCode, objBlood, {});
VARIANT(obj_Blood_DirtSlopeRight, objBlood, {});
VARIANT(obj_Blood_DirtSlopeLeft, objBlood, {});

// Those in heaven lose cream, and slush where it freezes. Neither stains.
class PaleDrop : public Drop {
public:
    void step() override {
        Drop::step();
        soak<objIceBlock_2>();
    }
};
OBJECT(PaleDrop, Instance);
KIND(objBloodBlock_Sky, PaleDrop, sprCreamDrop, {});
KIND(objBloodIceBlock_2, PaleDrop, sprSlushDrop, {});

void bleed(Point from, int drops) {
    for (int i = 0; i < drops; i++) create<objBlood>(from.x, from.y);
}
void spray(Point from, int drops) {
    for (int i = 0; i < drops; i++) create<objBlood>(from.x, from.y).thin = true;
}

// ---- Stains

static PiecedPicture stains, thin_stains;  // empty until the first drop falls into the ground
constexpr double thinness = 0.22;          // however many lie on each other

void wash_off_stains() { stains = thin_stains = {}; }

// The ground is the mask: nothing sticks to the air.
static Picture sticking_of(const Picture& jam, Point corner) {
    Picture stuck(jam.width, jam.height);
    Canvas onto(stuck, corner.x, corner.y);
    draw_ground(onto);
    onto.picture(jam, corner.x, corner.y, {.blend = Blend::inside});
    return stuck;
}

// Asks only the four corners. When all are fully opaque, leave_stain() saves itself the masking.
static bool deep_in_ground(const Box& splash) {
    for (double x : {splash.left, splash.right})
        for (double y : {splash.top, splash.bottom})
            if (room.ground.get(whole(x), whole(y)).opacity() < 255) return false;
    return true;
}

class StainKeeper : public Instance {
public:
    StainKeeper(const Type& drops, const Sprite& stain) : drops(drops), stain(stain) {}
    // Both keepers paint into the same two pictures, so the end of either empties them for the
    // other as well.
    ~StainKeeper() override { wash_off_stains(); }

    void end_step() override {
        for (Instance& each : all(drops)) {
            // The cast is unchecked: the kind given to the constructor must derive from Drop.
            Drop& drop = static_cast<Drop&>(each);
            if (!drop.drawBlood) continue;
            drop.drawBlood = false;
            leave_stain(drop);
        }
        // The exchange stores the new count and yields the old one, so the holes are cleaned once
        // for each change. It comes after the new stains, which are trimmed with the rest.
        if (std::exchange(ground_changes, room.ground.changes()) != room.ground.changes()) clean_holes();
    }

    void draw(Canvas& canvas) override {
        // The opacity is laid on the finished picture and not on each splash, so overlapping ones
        // never add up beyond it.
        thin_stains.each_in(canvas.view(), [&](const Picture& jam, Point corner) {
            canvas.picture(jam, corner.x, corner.y, {.opacity = thinness});
        });
        stains.draw(canvas);
    }

private:
    const Type& drops;
    const Sprite& stain;
    int ground_changes = 0;

    void leave_stain(const Drop& drop) const {
        // Half the diagonal covers the stain at any turn. One of 32 by 24 at scale 0.5 gives 40 *
        // 0.5 / 2 + 2 = 12, hence a jam of 24 by 24.
        const int reach = whole(std::hypot(stain.width, stain.height) * drop.scale / 2) + 2;
        const Box splash = Box(whole(drop.x), whole(drop.y), whole(drop.x), whole(drop.y)).grown(reach);
        auto splatter = [&](Canvas& canvas) {
            canvas.sprite(stain, 0, drop.x, drop.y, {drop.scale, drop.scale, drop.turn, drop.alpha});
        };
        PiecedPicture& onto = drop.thin ? thin_stains : stains;
        if (deep_in_ground(splash)) return onto.change(splash, splatter);
        // At the ground's edge the splash is painted apart first, so that the mask trims this one
        // alone and not the stains already there.
        Picture jam(2 * reach, 2 * reach);
        Canvas apart(jam, splash.left, splash.top);
        splatter(apart);
        const Picture stuck = sticking_of(jam, {splash.left, splash.top});
        onto.change(splash, [&](Canvas& canvas) { canvas.picture(stuck, splash.left, splash.top); });
    }

    static void clean_holes() {
        for (PiecedPicture* each : {&stains, &thin_stains})
            each->each_in({0, 0, room.width, room.height}, [&](const Picture& jam, Point corner) {
                // A box of one pixel at the piece's corner is enough to open that piece, whose
                // whole picture is then replaced by its masked copy.
                each->change({corner.x, corner.y, corner.x + 1, corner.y + 1},
                             [&](Canvas& canvas) { canvas.target = sticking_of(jam, corner); });
            });
    }
};

class objBloodController : public StainKeeper {
public:
    objBloodController() : StainKeeper(info<objBlood>, sprBlood) {}
};
class objBloodController_fruitjuice : public StainKeeper {
public:
    objBloodController_fruitjuice() : StainKeeper(info<objFruitJuice>, sprGoldBlood) {}
};
OBJECT(objBloodController, Instance).no_sprite().depth(199);
OBJECT(objBloodController_fruitjuice, Instance).no_sprite().depth(199);
