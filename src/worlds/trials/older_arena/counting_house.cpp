// The vault follows the sum: with each full wire a bolt goes back, and with the last bead it opens.
#include "worlds/trials/older_arena/counting_house.h"
#include "art/palette.h"
#include "effects/effects.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/trials/older_arena/fight.h"

class objCheckBossHealth;
class objDemonBossHealthpool;
class objDemonBoss_Defeat;
class objSemiSolidBlock;
class objSolidBlock;
class objSushi;

class CountingHouseSet : public Instance {
public:
    void step() override {
        const int sum = count<objDemonBossHealthpool>();
        // Whole division counts the full wires: 9 beads give 0, 10 give 1. One bolt goes back in a
        // step, so a sum that jumps two wires is caught up with in the next. With the fortieth
        // bead the last bolt goes back without a reward.
        if (sum / abacus::beads > bolts_drawn) {
            bolts_drawn++;
            play(snd_entercannon);
            if (sum < blows_he_can_take) create<objSushi>(176, 70);  // interest
        }
        drawn = approach(drawn, bolts_drawn, 0.04);
        // The door waits for objDemonBoss_Defeat and not for the sum; it would close again if that
        // were gone.
        opened = approach(opened, exists<objDemonBoss_Defeat>() ? 1 : 0, 0.012);
        // Each bead is worth 9 degrees and a full wire a quarter turn. The wheel covers a tenth of
        // what is left in every step, so it slows down as it arrives.
        wheel = std::lerp(wheel, 90.0 * sum / abacus::beads, 0.1);
        choose_music(sum);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        draw_vault(canvas);
        canvas.sprite(sprAbacus, 0, abacus::frame.left, abacus::frame.top);
        // Only the beads still to be counted are drawn here, from number sum up to 39, in the
        // second frame.
        for (int bead = count<objDemonBossHealthpool>(); bead < blows_he_can_take; bead++)
            canvas.sprite(sprAbacusBead, 1, abacus::bead(bead, false).x, abacus::bead(bead, false).y);
    }

private:
    int bolts_drawn = 0;
    double drawn = 0, opened = 0, wheel = 0;

    // The second half of the sum has the whole tune. What is played at the end is not his business any more.
    static void choose_music(int sum) {
        const bool fights = exists<objCheckBossHealth>(), whole_tune = sum >= blows_he_can_take / 2;
        if (!fights || !whole_tune) stop(snd_demonboss);
        if (!fights) return;
        if (whole_tune) stop(snd_demonbossfightstart);
        loop(whole_tune ? snd_demonboss : snd_demonbossfightstart);
    }

    void draw_vault(Canvas& canvas) const {
        constexpr Point middle{176, 114};
        canvas.sprite(sprVaultGold, 0, middle.x, middle.y, {.opacity = std::min(1.0, 3 * opened)});
        const double shut = 1 - opened;
        // The door moves left by as much as half its width shrinks, which holds its left edge at x
        // 130 like a hinge. Half open, its middle is at 153 and it reaches 23 pixels either way.
        // The least width of 0.06 keeps it visible edge-on.
        canvas.sprite(sprVaultDoor, 0, middle.x - 46 * opened, middle.y, {.xscale = std::max(0.06, shut)});
        canvas.sprite(sprVaultWheel, 0, middle.x - 46 * opened, middle.y,
                      {.xscale = std::max(0.06, shut), .turn = wheel});
        for (int bolt = 0; bolt < abacus::wires; bolt++) {
            // Each bolt has its own unit of drawn: at 1.5 the first is back by all 9 pixels, the
            // second by 4.5 and the others not at all.
            const double back = 9 * std::clamp(drawn - bolt, 0.0, 1.0);
            const Point at = middle + polar(44 + back, 45 + 90 * bolt);
            canvas.circle(at, 5, 0x2a2434);
            canvas.circle(at, 3.5, back > 8 ? Gold[3] : Colour(0x7c7484));
        }
    }
};
OBJECT(CountingHouseSet, Instance).sprite(sprCountingHouse).depth(600);

static Land::Ground furniture(const RoomPlan&) {
    return {PiecedPicture(
        [](Picture& piece, int left, int top) { Canvas(piece, left, top).sprite(sprCountingDesk, 0, 0, 0); })};
}

const Land CountingHouse = Land("the counting house")
                               .ground(furniture, "long")
                               .letter<objSolidBlock>('#')
                               .letter<objSemiSolidBlock>('=')
                               .behind<CountingHouseSet>();

void counting_house(RoomPlan& room) {
    // The 22 letters of a row span the 352 pixels of the view, 16 each. That puts the semi-solid
    // row at y 144 and the floor at 176, where the pictures have their pans and the desk top, so
    // map and pictures must change together.
    room.map(R"(
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#   ====      ====   #
#                    #
######################
######################
.
)");
    keep_in_view(room);
}
