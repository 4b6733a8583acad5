#pragma once
// What breaks falls apart: fragments that fly off, bounce, lie still for a while and fade.
//
//   break_apart<objEnemyPiece>(*this, sprSnailPieces);
#include "physics/body.h"

void fly_off(objEntity& it);  // as a piece does

class objPiece : public objEntity {
public:
    double fade = 0.02;  // opacity lost a frame; above 1 it does not show yet
    void created() override;
    void end_step() override;
    void draw(Canvas& canvas) override;
};

class objEnemyPiece : public objPiece {  // of a body: never leaves the room
public:
    void step() override;
};

class objEnemyPiece_mod : public objPiece {  // the same, in front of everybody
public:
    void step() override;
};

class objPieceTrail : public objPiece {  // of a block: leaves dust while it is fast
public:
    void end_step() override;
};

// What comes out of something that moves keeps most of its speed, and may be flung to any side besides.
inline void inherit_speed(objObject& out, const objObject& from) {
    out.hsp += 0.8 * from.hsp;
    out.vsp += 0.8 * from.vsp;
}
void fling(objObject& out, const objObject& from);

// Fragments of what stood there. The sheet holds one in each frame.
template <class Piece = objPiece>
void break_apart(const objObject& it, const Sprite& fragments, int count = 6) {
    for (int i = 0; i < count; i++) {
        Piece& piece = create<Piece>(it.x, it.y);
        piece.sprite = &fragments;
        inherit_speed(piece, it);
    }
}

// A broken block leaves four, anywhere within it.
void scatter_pieces(const Instance& block, const Sprite& sprite);
