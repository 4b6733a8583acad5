// Page 6. Everybody is to have his picture taken, and this time nobody has to hold a number.
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "story/endings/pacifist/everybody.h"
#include "story/endings/pacifist/pages/page.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"

// Lines up the residents of every neighbourhood before a photographer, in one long room that a
// camera travels through. A single Queue instance draws the whole line and the studio at its head,
// so nobody in it is an instance of his own. One step counter drives the walking, the player's
// smile and the flash. The credit page keeps to the view and leads out of these pages to
// roomENEMYCREDITS.
class camfollow_1;
class objCreditsCam_1;
class objSky_pass;
class objTransition;

// Head of the line in room pixels. Residents stand to its left and the studio to its right, so
// moving it moves both.
constexpr double floor_line = 192, first_in_line = 976;

// The camera looks left; under its cloth is an officer. Frame 1 is the flash.
SPRITE(sprFamilyPhotographer, {.width = 74, .height = 62, .origin = {10, 61}, .frames = 2}, [](Figure& f, int flash) {
    for (double foot : {14, 30, 22}) f.limb({22, 36}, {foot, 60}, 1, far(Wood));
    f.block({21, 29}, {7, 6}, Wood, 7).block({12, 29}, {3, 3.5}, far(Steel), 6).ball({10, 29}, {1.5, 3}, Sea);
    f.limb({25, 23}, {25, 12}, 0.8, Steel).block({23, 9}, {6, 3}, Steel, 5);
    f.group({.at = {46, 61}, .mirrored = true}, [&] {
        officer::draw(
            f, {.tilt = 32, .near_foot = {-5, 0}, .far_foot = {3, 0}, .near_hand = {12, 14}, .far_hand = {14, 16}});
    });
    // Drawn after the officer, since the cloth has to cover him.
    f.form({{24, 21, cusp}, {38, 22}, {50, 32}, {51, 46, cusp}, {42, 44}, {34, 47}, {27, 40, cusp}}, far(Steel),
           {.puff = 0.4});
    // The burst goes on after the outline, so it lies over the finished camera.
    if (flash) f.outline().ball({22, 9}, 8, White);
});

// A sheet to stand before, with lines for how tall one is.
SPRITE(sprPhotoSheet, {.width = 50, .height = 62, .origin = {25, 61}}, [](Figure& f, int) {
    for (double x : {3, 46}) f.limb({x, 4}, {x, 60}, 1.2, Wood);
    f.dot({4, 5}, Bone[1], 42, 52).dot({40, 5}, Bone[2], 6, 52);
    // Marks at 13, 21 and so on to 53, by turns 8 and 42 pixels long, beginning with a short one.
    for (int line = 0; line < 6; line++) f.dot({4, 13.0 + 8 * line}, Bone[3], line % 2 ? 42 : 8, 1);
});

class Queue : public Instance {
public:
    void end_step() override { time++; }
    void draw(Canvas& canvas) override {
        constexpr double apart = 13, too_tall = 50;  // pixels
        double at = first_in_line;
        for (const Neighbourhood& here : neighbourhoods())
            for (const auto& row : here.rows)
                for (const Resident& one : row) {
                    // Skipped before the place is taken, so someone too tall leaves no gap in the
                    // line.
                    if (one.picture.height > too_tall) continue;
                    // The first stands at 963, the next at 950. Those out of view are counted too,
                    // or everyone would shift as the camera moves.
                    at -= apart;
                    // A margin of 40 on both sides of a 352 pixel view, so nobody pops in or out
                    // at the edge while part of him still shows.
                    if (at > canvas.left - 40 && at < canvas.left + 392)
                        draw_standing(canvas, one.picture, time / 9.0 + at, at, floor_line);
                }
        if (canvas.view().right > first_in_line) draw_studio(canvas);
    }

private:
    int time = 0;
    void draw_studio(Canvas& canvas) const {
        // Runs from 0 to 109, and a flash is at 0: at time 60, 170, 280 and so on. The camera
        // shows its burst for 5 steps, and the player smiles for 60.
        const int since_flash = (time + 50) % 110;  // the first one in view comes when all of the studio is
        canvas.sprite(sprPhotoSheet, 0, first_in_line + 30, floor_line);
        draw_standing(canvas, since_flash < 60 ? sprPlayerIdle_smile : sprPlayerIdle, time / 10.0, first_in_line + 30,
                      floor_line);
        canvas.sprite(sprFamilyPhotographer, since_flash < 5, first_in_line + 64, floor_line);
        // Fades from 0.25 at the flash to 0.025 nine steps later; the limit of 10 stops it before
        // the opacity reaches zero.
        if (since_flash < 10) canvas.fill(White, 0.25 - since_flash / 40.0);
    }
};
OBJECT(Queue, Instance).no_sprite();

const Sprite sprcreditpac_6 = lettering("sprcreditpac_6", {"AND", "EVERYBODY ELSE", "Please form a queue.", Gold, 20});
KIND(objcreditpac_6, CreditPage, sprcreditpac_6, { leads_to = roomENEMYCREDITS; });

ROOM(roomPACCREDIT_6, Clouds) {
    plan.entry([] { put_away<objSky_pass>(); })
        .map(R"(











########################################################################################
########################################################################################
)")
        .place<objSky_pass>(0, 0)
        .place<Queue>(0, 0)
        .place<camfollow_1>(176, 112)
        .place<objCreditsCam_1>(0, 0)
        .place<objcreditpac_6>(176, 12)
        .place<objTransition>(0, 0);
}
