#pragma once
// At her worst the demon queen hurts with light, and the light is herself: an arm that sweeps the table, tongues that
// lick it clean, and in the end her whole face.
#include "effects/effects.h"
#include "physics/body.h"

class objPlayer;

// It hangs where it is, and does not push whom it touches.
class QueensBlast : public objEntity {
public:
    bool is_heard = true;

    QueensBlast();
    void created() override;
    virtual bool burns() const { return true; }  // before and after, it is only seen
    virtual void light_up(Canvas&) const {}      // whatever lies behind it
    void touch(objPlayer& player);
};

// Small hands come out of its root, and go on coming from where that first was.
class QueensBeam : public QueensBlast {
public:
    QueensBeam();
    void created() override;
    void animation_end() override;
    void alarm2() override;  // ends it
    void draw(Canvas& canvas) override;
    void light_up(Canvas& canvas) const override;

protected:
    PoseTrail trail{8};

private:
    Script go_out();
};

// Hangs from a flying mouth, which names itself once it has made the beam, and ends it by its alarm 2.
class MouthBeam : public QueensBeam {
public:
    Ref<Instance> parent_mouth;
    double x_offset = 0, y_offset = 0;

    void created() override;
    void step() override;

private:
    double length = 1;
    int age = 0;
};
class objBlast_queen_mouth;
class objBlast_queen_mouth_mute;

// Him, plain: in all that light he would be lost when he flashes white.
void show_him(Canvas& canvas);

// A column of it, so wide to either side: torn at the edges, and spilt at its foot.
void paint_column(Picture& picture, double middle, double foot, double half, int flicker);

extern const Sprite sprQueensGleam;  // its shine on the scenery, to be added
