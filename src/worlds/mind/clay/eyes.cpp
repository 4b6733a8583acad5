// Her eyes lie loose behind her lids, and follow him; in the end they look at her heart.
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/pieces.h"

class objPlayer;
class objclay_heartblue2;

class ClayEye : public ClayPiece {
public:
    ClayEye() { animation_speed = 0.5; }
    void step() override {
        ClayPiece::step();
        sprite = global.eyefire ? &sprclay_eyeLFlash : &sprclay_eyeL;
        if (global.eyefire) dust_burst(*this, sprPurpleDust, 0.15);
        const Instance* heart = first(info<objclay_heartblue2>);
        if (const Instance* seen = heart ? heart : first(info<objPlayer>)) {
            const Point way = seen->place() - place();
            gaze.x = std::lerp(gaze.x, std::clamp(way.x / 16, -9.0, 9.0), 0.12);
            gaze.y = std::lerp(gaze.y, std::clamp(way.y / 22, 0.0, 7.0), 0.12);
        }
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (!global.eyefire) canvas.sprite(sprClayIris, 0, whole(x + gaze.x), whole(y + gaze.y));
    }

private:
    Point gaze{0, 4};
};
OBJECT(ClayEye, ClayPiece).sprite(sprclay_eyeL).depth(310);

VARIANT(objclay_eyeL, ClayEye, { anchorY = 23; });
VARIANT(objclay_eyeR, ClayEye, { anchorY = 30; });
