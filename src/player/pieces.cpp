// Pieces of him that rooms and scenes place themselves.
#include "physics/pieces.h"
#include "cast/vuntari.h"
#include "runtime/game.h"
#include "runtime/room.h"

class objBlood;

class objPieceVuntari_1 : public objPiece {
public:
    void step() override { x = std::clamp(x, 0.0, room.width); }
};
OBJECT(objPieceVuntari_1, objPiece).sprite(sprVuntari_DeadExplo);

class objPieceVuntari_2 : public objPieceVuntari_1 {  // stays to the end
public:
    objPieceVuntari_2() { fade = 0; }
};
OBJECT(objPieceVuntari_2, objPiece).sprite(sprVuntari_DeadExplo);

// Bleeds all the way down, out of the picture.
class objBloodPiece : public objPiece {
public:
    void step() override {
        create<objBlood>(x, y);
        facing = speed_x < 0 ? -1 : 1;
        if (y > view.box().bottom) destroy();
    }
    void end_step() override { objEntity::end_step(); }
};
OBJECT(objBloodPiece, objPiece).sprite(sprVuntari_DeadExplo);
