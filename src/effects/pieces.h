#pragma once
// What breaks falls apart: fragments that fly off, bounce, lie still for a while and fade.
//
//   break_apart<objEnemyPiece>(*this, sprSnailPieces);
#include "physics/body.h"

class objPiece : public objEntity {
public:
    double fade = 0.02;  // opacity lost a frame; above 1 it does not show yet
    void created() override;
    void end_step() override;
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

// Fragments of what stood there, with most of its speed. The sheet holds one in each frame.
template <class Piece = objPiece>
void break_apart(const objObject& it, const Sprite& fragments, int count = 6) {
    for (int i = 0; i < count; i++) {
        Piece& piece = create<Piece>(it.x, it.y);
        piece.sprite = &fragments;
        piece.hsp += 0.8 * it.hsp;
        piece.vsp += 0.8 * it.vsp;
    }
}

// A broken block leaves four, anywhere within it.
void scatter_pieces(const Instance& block, const Sprite& sprite);
