// Bubbles and stars behind the fights. Some fill the view and drift, some twinkle in their place; all of them know
// when the scenery of a fight changes.
#include "art/scenery.h"
#include "effects/backdrops.h"
#include "effects/fades.h"
#include "framework/room_names.h"
#include "runtime/room.h"

class objsolidbg;      // the head's last backdrop: everything rushes past
class objBGFire_boss;  // while they burn, the head still lives
class obj_3d_floor_2;  // the devil's floor, which hides the stars

// How a kind of layer differs from the next.
struct DriftKind {
    const Sprite& picture;
    double opacity = 1, drift = 0.1, rush = 0;  // pixels a frame; a rush of 0 is none
    enum Leaving { stays, with_the_fires, under_the_floor } leaves = stays;
    double drift_in_finale = drift;
};

class DriftLayer : public BackdropLayer {
public:
    double fade_speed = 0.02;

    explicit DriftLayer(const DriftKind& kind = {bg_bubble1})
        : BackdropLayer({.picture = kind.picture, .share = 0.4, .top = 0}), kind(kind) {
        opacity = kind.opacity;
    }
    void created() override { drift(); }
    void step() override {
        if (kind.rush > 0 && exists<objsolidbg>()) move(kind.rush, 180);  // end_step() slows it again
        if (kind.leaves == DriftKind::under_the_floor && exists<obj_3d_floor_2>()) fade();
    }
    void end_step() override {
        BackdropLayer::end_step();
        drift();
        bool fires_out = room.name == roomLevel_Head_Boss && !exists<objBGFire_boss>();
        if (kind.leaves == DriftKind::with_the_fires && fires_out) fade();
    }

private:
    const DriftKind kind;
    void drift() { move(room.name == roomIllusion_finale ? kind.drift_in_finale : kind.drift, 180); }
    void fade() {
        opacity -= fade_speed;
        if (opacity < 1e-9) destroy();
    }
};
OBJECT(DriftLayer, Instance).no_sprite().depth(400);

#define DRIFT_LAYER(name, ...) VARIANT(name, DriftLayer, : DriftLayer({__VA_ARGS__}){})

DRIFT_LAYER(objBubble_1, bg_bubble1, 0.5, 0.1, 2, DriftKind::with_the_fires);
DRIFT_LAYER(objBubble_2, bg_bubble2, 0.5, 0.2, 3, DriftKind::with_the_fires);
DRIFT_LAYER(objBubble_3, bg_bubble3, 0.5, 0.3, 4, DriftKind::with_the_fires);
DRIFT_LAYER(objBubble_1_1, bg_bubble1, 1, 0.1, 2);
DRIFT_LAYER(objBubble_2_1, bg_bubble2, 1, 0.2, 3);
DRIFT_LAYER(objBubble_3_1, bg_bubble3, 1, 0.3, 4);
DRIFT_LAYER(objBublle_1_fast, bg_bubble1, 1, 2);
DRIFT_LAYER(objBubble_2_fast, bg_bubble2, 1, 3);
DRIFT_LAYER(objBubble_3_fast, bg_bubble3, 1, 4);
DRIFT_LAYER(objStar_1, bg_star1, 0.3, 0.1, 2, DriftKind::under_the_floor, 0.7);
DRIFT_LAYER(objStar_2, bg_star2, 0.3, 0.2, 3, DriftKind::under_the_floor, 0.8);
DRIFT_LAYER(objStar_3, bg_star3, 0.3, 0.3, 4, DriftKind::under_the_floor, 0.9);

// ---- Single stars

class IceStar : public BackdropFigure {
public:
    double plays = 0.1;
    int delay = 30;  // frames until it is seen
    IceStar() : BackdropFigure({.share = 0.1}) {}
    void created() override {
        BackdropFigure::created();
        animation_speed = plays;
        if (room.name == roomIllusion_finale) twinkle(*this, delay);
    }
};
OBJECT(IceStar, Instance).depth(400);

KIND(objIceStar, IceStar, sprIceStar, {});
KIND(objIceStar2, IceStar, sprIceStar2, { plays = 0.2, delay = 40; });
KIND(objIceStar3, IceStar, sprIceStar3, { delay = 50; });
