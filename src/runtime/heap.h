#pragma once
// Painting and the synthesiser take and drop large blocks all the time. The C library is told to keep them at hand,
// since fresh pages are slow, and to give back every two seconds what is still unused.
namespace heap {

void prepare();  // before any other thread starts
void tidy();     // once a frame

}
