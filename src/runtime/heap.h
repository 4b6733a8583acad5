#pragma once
// Painting and the synthesiser take and drop large blocks all the time. The C library is told to keep them at hand,
// since fresh pages are slow, and to give back what is unused only when the game has grown large.
namespace heap {

void prepare();  // before any other thread starts
void warm_up();  // in the time that a frame has left: touches some of what will be needed, for the first touch is slow
void tidy();     // between two rooms, since it takes longer than a frame may

}
