#pragma once
// What breaks falls apart: fragments that fly off, bounce, lie still for a while and fade.
#include "physics/body.h"

class objPiece : public objEntity {
public:
    double fade = 0.02;  // opacity lost a frame; above 1 it does not show yet
    void created() override;
    void end_step() override;
};

class objEnemyPiece : public objPiece {  // holds one fragment of a body in each of its frames
public:
    void created() override;
    void step() override;
};

class objPieceTrail : public objPiece {  // leaves dust while it is fast
public:
    void end_step() override;
};

// Fragments of what stood there, with most of its speed.
template <class Piece = objPiece>
void break_apart(const objObject& it, const Sprite& fragments, int count) {
    for (int i = 0; i < count; i++) {
        Piece& piece = create<Piece>(it.x, it.y);
        piece.sprite = &fragments;
        piece.hsp += 0.8 * it.hsp;
        piece.vsp += 0.8 * it.vsp;
    }
}

// A broken block leaves four, anywhere within it.
void scatter_pieces(const Instance& block, const Sprite& sprite);
