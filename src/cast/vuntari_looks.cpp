/*
 * Dresses the model and names the finished pictures. Small painters add a thing each to back, head
 * or chest; an outfit holds pointers to them beside its colours, tool and eyes, and draw calls
 * them at their layer. Each VUNTARI line then pairs a row of poses with an outfit, and sometimes
 * with a larger room or more frames. The sprites keep references to poses and outfit, not copies,
 * so both must live as long as the sprites do. The dead take another way: they are built from draw
 * alone and handed to corpse.
 */
#include "art/remains.h"
#include "cast/vuntari.h"

namespace {

void backpack(Figure& f, const Pose& pose) {
    // From behind, the pack sits in the middle of his back, and there is no balloon even if the
    // pose asks for one.
    if (pose.turn == Pose::away) {
        f.block({0, -4}, {3.5, 3.5}, Wood, 4).stroke({{-3, -5}, {2, -5}}, Wood[3]);
        return;
    }
    // The effect switch in finish has no case for the balloon, since it hangs on the pack and must
    // lean with it. Its top is 40.5 above the hips, so 47.5 above the soles at rest: more than the
    // usual room of 29, but within the 50 of with_balloon.
    if (pose.effect == Pose::balloon) {
        f.stroke({{-5, -7}, {-5, -24}}, Bone[2]).stroke({{2, -7}, {0, -24}}, Bone[2]);
        f.ball({-2, -32}, {7.5, 8.5}, Blood)
            .flat({{-4, -22}, {-2, -25}, {0, -22}}, Blood[3])
            .dot({-6, -36}, White, 2, 1);
    }
    f.block({-5, -4}, {2.5, 3.5}, Wood, 4).stroke({{-7, -5}, {-4, -5}}, Wood[3]);
}

void wings(Figure& f, const Pose& pose) {
    // The group already rises with the hips, and the tips get the same height once more: hips up
    // by 1 lift the roots by 1 and the tips by 2, so the wings beat as he bobs.
    double flap = pose.hips.y;
    for (int feather = 0; feather < 3; feather++) {
        f.limb({-2, -4.5 + feather}, {-8.0 + feather, -9 + 2.5 * feather - flap}, {1.2, 1}, Bone);
        // From the side one wing is enough; from behind its mirror image joins it.
        if (pose.turn == Pose::away)
            f.limb({2, -4.5 + feather}, {8.0 - feather, -9 + 2.5 * feather - flap}, {1.2, 1}, Bone);
    }
}

void ring_over_ear(Figure& f, const Pose&) {
    // This is where the tip of the rear ear stands at rest. The ring moves with the head, but does
    // not follow the ear when a pose sweeps or lengthens it.
    f.group({.at = {-3, -11}, .tilt = 20}, [&] { f.ring({0, 0}, {3.5, 1.5}, Gold[1]); });
}

void straw_hat(Figure& f, const Pose& pose) {
    f.ball({0, -9.5}, {3, 2.8}, Gold).ball({0, -8.2}, {5.5, 1.3}, Gold).stroke({{-3, -10}, {2, -10}}, Blood[2]);
    // The dark bar and its strap go over the eye, which head has already drawn. From behind there
    // is just the hat.
    if (pose.turn == Pose::aside) f.dot({0, -6}, Ink, 5, 2).dot({-5, -6}, Ink, 5, 1).dot({1, -6}, White);
}

void shirt(Figure& f, const Pose&) {
    // The torso runs from 4 to 1 above the hips with 3 and 2.6; the shirt follows it a little
    // thicker, so no skin shows at its edges.
    f.limb({0, -4}, {0, -1.5}, {3.3, 3.1}, Leaf).dot({0, -3}, Gold[1]).dot({2, -1}, Gold[1]);
}

// Observers see with one big eye, and so do those who dress up as one.
void big_eye(Figure& f, double x, double y) {
    f.dot({x, y}, Sea[3], 4, 4).dot({x + 1, y + 1}, Ink, 2, 2).dot({x + 1, y + 1}, White);
}

void paper_mask(Figure& f, const Pose& pose) {
    // He holds it before his face, so from behind it would wrongly lie on the back of his head.
    if (pose.turn == Pose::away) return;
    // The stick comes first, so the paper hides its upper end.
    f.limb({4, 0}, {5, 5}, 0.6, Wood).ball({3.5, -4}, {4.6, 4.6}, Bone);
    big_eye(f, 3, -6);
}

void eye_hood(Figure& f, const Pose& pose) {
    // Larger than the head on all sides, so it hides the face beneath, and with it the eyes that
    // pose and outfit chose.
    f.ball({0, -4.5}, {6, 5.9}, Bone);
    if (pose.turn == Pose::aside)
        big_eye(f, 1, -7);
    else
        f.stroke({{0, -9}, {0, 0}}, Steel[3]).dot({0, -8}, Steel[1]);
}

void zip(Figure& f, const Pose&) { f.stroke({{1, -5}, {1, 0}}, Steel[3]).dot({1, -4}, Steel[1]); }

void ear_tag(Figure& f, const Pose&) { f.dot({-6, -9}, Cream, 2, 2); }

void hole(Figure& f, const Pose& pose) {
    // Drawn after the torso and the bib's place, as on_body; from behind his back stays whole.
    if (pose.turn == Pose::aside) f.ball({0.5, -2.5}, 2, Colour{});
}

// Two or three tones spread over four places, which leaves less shading than a full ramp.
constexpr Ramp red_skin{Blood[3], Blood[3], Blood[4], Blood[4]}, mint_skin{Mint[1], Mint[2], Mint[3], Mint[3]};

// Works on its own copy, so the outfit it is given stays as it was. Whatever tool that had is
// replaced, and the white eyes win over every eye a pose can ask for. All else, such as colours,
// hat or hood, is kept.
constexpr Outfit with_chainsaw(Outfit look) {
    look.tool = Outfit::chainsaw;
    look.eye = Outfit::all_white;
    return look;
}

// The same colour with another opacity. finish draws a glow as soon as its opacity is above 0, so
// an outfit that names none has none.
constexpr Colour shine(Colour c) { return Colour::with_opacity(c.argb, 130); }

}

namespace vuntari {

// The extern declarations in the header let other files use these, though constexpr alone would
// keep them here. Being constants, they are ready before any sprite is set up at the start. An
// outfit must stand above the one that with_chainsaw makes from it.
constexpr Outfit plain{};
constexpr Outfit unarmed{.tool = Outfit::no_tool};
constexpr Outfit pink{.bib = Pink, .eye = Outfit::dizzy, .cheeks = Pink[2]};
constexpr Outfit parachute{.behind = backpack};
constexpr Outfit saw = with_chainsaw(plain);
// Below 0 the ears lean 6 degrees toward each other instead of outward.
constexpr Outfit juice{.tool = Outfit::can, .droop = -6, .cheeks = Ember[1]};
constexpr Outfit eye_mask{.on_head = paper_mask};
// The shirt takes the place of the bib, but the scarf stays, and so does the axe.
constexpr Outfit summer{.has_bib = false, .glow = shine(Leaf[1]), .on_head = straw_hat, .on_body = shirt};
constexpr Outfit summer_saw = with_chainsaw(summer);
constexpr Outfit suit{.skin = Leaf,
                      .head = Bone,
                      .neck = Outfit::no_scarf,
                      .has_bib = false,
                      .glow = shine(White),
                      .on_head = eye_hood,
                      .on_body = zip};
constexpr Outfit suit_saw = with_chainsaw(suit);
// Without a tool his hands are free for the punch poses; red_saw puts a chainsaw into them again.
constexpr Outfit red{.skin = red_skin,
                     .head = red_skin,
                     .bib = Ink,
                     .neck = Outfit::torn,
                     .tool = Outfit::no_tool,
                     .eye = Outfit::white_slit};
constexpr Outfit red_saw = with_chainsaw(red);
constexpr Outfit halo{.behind = wings, .on_head = ring_over_ear};
// 115 degrees is past level, so the ears hang down beside the head, and being over 40 it also
// moves their roots outward. The 25 of `low` does not.
constexpr Outfit hungover{.eye = Outfit::tired, .droop = 115};
constexpr Outfit low{
    .neck = Outfit::no_scarf, .tool = Outfit::no_tool, .eye = Outfit::tired, .droop = 25, .on_head = ear_tag};
// The tool is not named, so he still has the axe here.
constexpr Outfit subconscious{.skin = mint_skin,
                              .head = mint_skin,
                              .neck = Outfit::thread,
                              .has_bib = false,
                              .glow = shine(Mint[1]),
                              .on_body = hole};

}

using namespace vuntari;

// As he is
VUNTARI(sprPlayerIdle, idle, plain);
// Four poses over 16 frames, so each is held for four: frames 0 to 3 show the first, 4 to 7 the
// second. draw still gets the frame itself, and what goes by it moves on while the pose holds.
VUNTARI(sprPlayerIdle_smile, smile, plain, usual, 16);
VUNTARI(sprPlayerRun, run, plain);
VUNTARI(sprPlayerRun_dash, dash, plain);
VUNTARI(sprPlayerJump, jump, plain);
VUNTARI(sprPlayerJump_dash, dash_jump, plain);
VUNTARI(sprPlayerSlide, slide, plain);
VUNTARI(sprPlayerLedgeGrab, ledge, plain);
VUNTARI(sprPlayerClimb, climb, plain);
// Swinging needs the wide room. The following smear reaches 9 + 16 * cos(5) = 24.9 pixels to the
// right, where usual ends at 18 and wide at 25.
VUNTARI(sprPlayerAxe, swing, plain, wide);
VUNTARI(sprPlayerDamage, hurt, plain);
// Five poses, four frames each. The next sprite shows the same poses once each, in five frames.
VUNTARI(sprDoorVuntari, door, plain, usual, 20);
VUNTARI(sprPlayerDoor, door, plain);

// Without his axe
VUNTARI(sprPlayerIdle_unarmed, idle, unarmed);
VUNTARI(sprPlayerRun_unarmed, run, unarmed);
VUNTARI(sprPlayerRun_dash_unarmed, dash, unarmed);
VUNTARI(sprPlayerJump_unarmed, jump, unarmed);
VUNTARI(sprPlayerJump_dash_unarmed, dash_jump, unarmed);
VUNTARI(sprPlayerSlide_unarmed, slide, unarmed);
VUNTARI(sprPlayerLedgeGrab_unarmed, ledge, unarmed);

// Ruzu Zadororo, and under water
VUNTARI(sprPlayerIdle_4, idle, pink);
VUNTARI(sprPlayerRun_4, run, pink);
VUNTARI(sprPlayerRun_4_dash, dash, pink);
VUNTARI(sprPlayerJump_4, jump, pink);
VUNTARI(sprPlayerJump_4_dash_jump, dash_jump, pink);
VUNTARI(sprPlayerSlide_4, slide, pink);
VUNTARI(sprPlayerLedgeGrab_4, ledge, pink);
VUNTARI(sprPlayerAxe_4, swing, pink, wide);

// Parachute
VUNTARI(sprPlayerIdle_para, idle, parachute);
VUNTARI(sprPlayerRun_para, run, parachute);
VUNTARI(sprPlayerRun_para_dash, dash, parachute);
// Both jumps get the height for the balloon; the other parachute poses keep the frame they have
// without it.
VUNTARI(sprPlayerJump_para, jump, parachute, with_balloon);
VUNTARI(sprPlayerJump_para_dash, dash_jump, parachute, with_balloon);
VUNTARI(sprPlayerSlide_para, slide, parachute);
VUNTARI(sprPlayerHold_para, ledge, parachute);
VUNTARI(sprPlayerAxe_para, swing, parachute, wide);

// Chainsaw, over each costume
VUNTARI(sprPlayerIdle_Powerup, idle, saw, with_saw);
VUNTARI(sprPlayerRun_Powerup, run, saw, with_saw);
VUNTARI(sprPlayerJump_Powerup, jump, saw, with_saw);
VUNTARI(sprPlayerSlide_Powerup, slide, saw, with_saw);
// On the ledge the larger room is on the left and above, and the right side is even narrower than
// usual.
VUNTARI(sprPlayerLedgeGrab_Powerup, ledge, saw, with_slung_saw);
// Adds the reach of the bar to the room of the swing: left and up are those of wide, the right
// side grows from 25 to 36.
VUNTARI(sprPlayerAxe_Powerup, swing, saw, wide_with_saw);

VUNTARI(sprPlayerIdle_Powerup_pac, idle, summer_saw, with_saw);
VUNTARI(sprPlayerRun_Powerup_pac, run, summer_saw, with_saw);
VUNTARI(sprPlayerJump_Powerup_pac, jump, summer_saw, with_saw);
VUNTARI(sprPlayerSlide_Powerup_pac, slide, summer_saw, with_saw);
VUNTARI(sprPlayerLedgeGrab_Powerup_pac, ledge, summer_saw, with_slung_saw);
VUNTARI(sprPlayerAxe_Powerup_pac, swing, summer_saw, wide_with_saw);

// The hood is painted over the white eyes that with_chainsaw sets, so from the side he keeps his
// one big eye.
VUNTARI(sprPlayerIdle_Powerup_cos, idle, suit_saw, with_saw);
VUNTARI(sprPlayerRun_Powerup_cos, run, suit_saw, with_saw);
VUNTARI(sprPlayerJump_Powerup_cos, jump, suit_saw, with_saw);
VUNTARI(sprPlayerSlide_Powerup_cos, slide, suit_saw, with_saw);
VUNTARI(sprPlayerLedgeGrab_Powerup_cos, ledge, suit_saw, with_slung_saw);
VUNTARI(sprPlayerAxe_Powerup_cos, swing, suit_saw, wide_with_saw);

VUNTARI(sprPlayerIdle_Powerup_geno, idle, red_saw, with_saw);
VUNTARI(sprPlayerRun_Powerup_geno, run, red_saw, with_saw);
VUNTARI(sprPlayerJump_Powerup_geno, jump, red_saw, with_saw);
VUNTARI(sprPlayerSlide_Powerup_geno, slide, red_saw, with_saw);
VUNTARI(sprPlayerLedgeGrab_Powerup_geno, ledge, red_saw, with_slung_saw);
VUNTARI(sprPlayerAxe_Powerup_geno, swing, red_saw, wide_with_saw);

// Power drink
VUNTARI(sprPlayerIdle_poppy, idle, juice);
VUNTARI(sprPlayerRun_poppy, run, juice);
VUNTARI(sprPlayerJump_poppy, jump, juice);
VUNTARI(sprPlayerSlide_poppy, slide, juice);
VUNTARI(sprPlayerLedgeGrab_poppy, ledge, juice);
VUNTARI(sprDrink, drink, juice);
// Held like sprDoorVuntari, so the two run equally long.
VUNTARI(sprDoorVuntari_juice, door, juice, usual, 20);

// Behind an observer's paper face
VUNTARI(sprObserver_Idle, idle, eye_mask);
VUNTARI(sprObserver_run, run, eye_mask);
VUNTARI(sprObserver_run_dash, dash, eye_mask);
VUNTARI(sprObserver_jump, jump, eye_mask);
VUNTARI(sprObserver_jump_dash, dash_jump, eye_mask);
VUNTARI(sprObserver_slide, slide, eye_mask);
VUNTARI(sprObserver_grab, ledge, eye_mask);
VUNTARI(sprObserverAxe, swing, eye_mask, wide);

// Costume 1, Summertime
VUNTARI(sprPlayerIdle_pac, idle, summer);
VUNTARI(sprPlayerRun_pac, run, summer);
VUNTARI(sprPlayerRun_4_pac, dash, summer);
VUNTARI(sprPlayerJump_pac, jump, summer);
VUNTARI(sprPlayerJump_dash_jump_pac, dash_jump, summer);
VUNTARI(sprPlayerSlide_pac, slide, summer);
VUNTARI(sprPlayerLedgeGrab_pac, ledge, summer);
VUNTARI(sprPlayerClimb_pac, climb, summer);
VUNTARI(sprPlayerAxe_pac, swing, summer, wide);
// The costumes' door pictures take 20 frames too, four to a pose.
VUNTARI(sprPlayerDoor_pac, door, summer, usual, 20);

// Costume 2, Observer
VUNTARI(sprObserver_Idle_cos, idle, suit);
VUNTARI(sprObserver_run_cos, run, suit);
VUNTARI(sprObserver_run_dash_cos, dash, suit);
VUNTARI(sprObserver_jump_cos, jump, suit);
VUNTARI(sprObserver_jump_dash_cos, dash_jump, suit);
VUNTARI(sprObserver_slide_cos, slide, suit);
VUNTARI(sprObserver_grab_cos, ledge, suit);
VUNTARI(sprPlayerClimb_cos, climb, suit);
VUNTARI(sprObserverAxe_cos, swing, suit, wide);
VUNTARI(sprObserver_door, door, suit, usual, 20);

// Costume 3, Genocide: he fights with his fists
VUNTARI(sprPlayerIdle_geno, idle, red);
VUNTARI(sprPlayerRun_geno, run, red);
VUNTARI(sprPlayerRun_dash_geno, dash, red);
VUNTARI(sprPlayerJump_geno, jump, red);
VUNTARI(sprPlayerSlide_geno, slide, red);
VUNTARI(sprPlayerLedgeGrab_genored, ledge, red);
VUNTARI(sprPlayerClimb_geno, climb, red);
// This and the next are the same picture under two names; a change to the punch poses reaches
// both.
VUNTARI(sprPlayerAxe_geno, punch, red, wide);
VUNTARI(sprPlayerPunch_genoattack, punch, red, wide);
VUNTARI(sprPlayerDoor_geno, door, red, usual, 20);

// Vadiro da Rovire
VUNTARI(sprPlayerIdle_W, idle, halo);
VUNTARI(sprPlayerRun_W, run, halo);
VUNTARI(sprPlayerJump_W, jump, halo);
VUNTARI(sprPlayerSlide_W, slide, halo);
VUNTARI(sprPlayerLedgeGrab_W, ledge, halo);
VUNTARI(sprPlayerAxe_W, swing, halo, wide);
VUNTARI(sprPlayerDoor_halo, door, halo, usual, 20);

// Hung over, then low
VUNTARI(sprPlayerIdle_hungover, slump, hungover);
// The staggering run gets the wide room, his other hungover pictures the usual one.
VUNTARI(sprPlayerRun_hungover, stagger, hungover, wide);
VUNTARI(sprPlayerJump_hungover, jump, hungover);
VUNTARI(sprPlayerSlide_hungover, slide, hungover);
VUNTARI(sprPlayerLedgeGrab_hungover, ledge, hungover);
VUNTARI(sprPlayerIdle_low_r, slump, low);
VUNTARI(sprPlayerRun_low_r, shuffle, low);
VUNTARI(sprPlayerRun_low_slide, slide, low);

// Inside his head
VUNTARI(sprPlayerIdle_sub, idle, subconscious);
VUNTARI(sprPlayerRun_sub, run, subconscious);
VUNTARI(sprPlayerJump_sub, jump, subconscious);
VUNTARI(sprPlayerSlide_sub, slide, subconscious);
VUNTARI(sprPlayerLedgeGrab_sub, ledge, subconscious);
VUNTARI(sprPlayerAxe_sub, swing, subconscious, wide);
VUNTARI(sprPlayerDoor_sub, door, subconscious, usual, 20);
// Stands on its own because the sprite refers to the array each time it paints, and a temporary
// would be gone by then. Turned away, he shows neither face nor hole, but the axe across his back.
static const Pose facing_her[] = {{.nod = -12, .ears = 10, .turn = Pose::away}};
VUNTARI(sprPlayerIdle_back, facing_her, subconscious);

// What is left of him
Model dead(Outfit look) {
    look.tool = Outfit::no_tool;
    // look is copied into the model, since the parameter ends with this call, while limp is looked
    // up when the model runs. Without finish there is no outline, glow or effect from here.
    return [look](Figure& f) { vuntari::draw(f, limp[0], look); };
}
SPRITE(sprPlayerDead_New, vuntari::shape(3), corpse(dead(plain)));
// The white slits stay even in death, as eye asks for them before it looks at the pose.
SPRITE(sprPlayerDead_New_geno, vuntari::shape(3), corpse(dead(red)));
SPRITE(sprPlayerDead_New_sub, vuntari::shape(3), corpse(dead(subconscious)));
SPRITE(sprVuntari_DeadExplo, fragment_shape, [](Figure& f, int frame) {  // tofu keeps its corners
    // One piece a frame: an ear, the scarf, the corner with the eye, a bloody corner, the bib, and
    // for 5 and above a foot.
    switch (frame) {
        case 0: f.limb({4, 9}, {7.5, 2.5}, {2.5, 0.6}, Lilac).stroke({{2, 10}, {6, 10}}, Blood[2]); break;
        case 1: f.limb({{1.5, 8}, {4, 5}, {7, 7}, {10, 4}}, {1, 1.4}, Gold); break;
        case 2: f.block({6, 6}, {4, 4}, Lilac, 8).dot({5, 4}, White, 1, 3).dot({6, 4}, Ink, 1, 3); break;
        case 3: f.block({5.5, 6}, {3.5, 3}, Lilac, 8).stroke({{3, 8}, {8, 8}}, Blood[2]); break;
        case 4: f.block({6, 6}, {3, 3}, Lilac, 8).dot({5, 5}, Ember[1], 3, 3).dot({5, 7}, Ember[2], 3, 1); break;
        default: f.ball({6, 7}, {3, 2}, Wood).block({5, 4.5}, {1.5, 2}, Lilac, 6); break;
    }
});
