#pragma once
// How colours reach the picture that a canvas draws on, row by row.
#include "runtime/canvas.h"

namespace painting {

// One row of colours over another.
void compose(Colour* below, const Colour* above, int count, Blend blend);

// One see-through colour over opaque ground, as water lies over the whole view. Tells how far it got.
int wash(Colour* below, int count, Colour veil);

// What a look does to the colours before they are laid down.
struct Ink {
    Colour tint;  // its opacity is that of the whole
    bool silhouette;
    Blend blend;

    Ink(Colour colour, double opacity, Blend blend, bool silhouette = false)
        : tint(Colour::with_opacity(colour.argb, whole(colour.opacity() * share(opacity)))),
          silhouette(silhouette),
          blend(blend) {}
    explicit Ink(const Look& look) : Ink(look.tint, look.opacity, look.blend, look.silhouette) {}

    bool plain() const { return tint == white && !silhouette; }
    bool nothing() const { return tint.opacity() == 0 && blend != Blend::inside; }

    // Room for whole fours must follow the last colour.
    void prepare(Colour* colours, int count) const {
        if (!plain()) stain(colours, count);
    }
    void lay(Colour* below, const Colour* above, int count) const;

private:
    static double share(double opacity) { return opacity > 0 ? std::min(opacity, 1.0) : 0; }
    void stain(Colour* colours, int count) const;
};

constexpr int chunk = 512;  // the longest piece of a row that is prepared at once

}
