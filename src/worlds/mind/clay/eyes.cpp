// Her eyes lie loose behind her lids, and follow him.
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/pieces.h"

// Draws eyeballs that drift as clay pieces while their irises trail whatever type they are told to
// watch. Each step eases the gaze toward the first instance of that type, and draw sets the iris
// there; she_looks_at redirects the eyes that exist at that moment.
class objPlayer;

class ClayEye : public ClayPiece {
public:
    const Type* watched = &info<objPlayer>;
    bool is_startled = false;

    ClayEye() { animation_speed = 0.5; }
    void step() override {
        ClayPiece::step();
        sprite = global.eyefire ? &sprclay_eyeLFlash : &sprclay_eyeL;
        if (global.eyefire) dust_burst(*this, sprPurpleDust, 0.15);
        if (const Instance* seen = first(*watched)) {
            const Point way = seen->place() - place();
            // With him 160 to the right, 160 / 16 = 10 is cut to 9, and each step covers 12% of
            // what remains. The lower bound of 0 for y means she never looks up.
            gaze.x = std::lerp(gaze.x, std::clamp(way.x / 16, -9.0, 9.0), 0.12);
            gaze.y = std::lerp(gaze.y, std::clamp(way.y / 22, 0.0, 7.0), 0.12);
        }
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (!global.eyefire) canvas.sprite(sprClayIris, is_startled, whole(x + gaze.x), whole(y + gaze.y));
    }

private:
    Point gaze{0, 4};
};
OBJECT(ClayEye, ClayPiece).sprite(sprclay_eyeL).depth(310);

void she_looks_at(const Type& kind, bool startled) {
    for (ClayEye& eye : all<ClayEye>()) {
        eye.watched = &kind;
        eye.is_startled = startled;
    }
}

VARIANT(objclay_eyeL, ClayEye, { anchorY = 23; });
VARIANT(objclay_eyeR, ClayEye, { anchorY = 30; });
