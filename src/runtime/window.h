#pragma once
// The window on the desktop. Without one (tests, the stage) all of this is remembered and harmless.
#include <optional>
#include <string>

#include "runtime/geometry.h"
#include "runtime/picture.h"

class Window {
public:
    std::string caption = "";
    Picture icon;                   // set it to give the window one
    int width = 704, height = 448;  // when not full screen
    bool full_screen = false;
    bool cursor = true;
    bool centred = false;          // set it to have the window centred once
    std::optional<Point> pointer;  // ... and this to have the mouse moved there once, in shares of the window's size
};
inline Window window;  // change the fields at any time: the next frame shows it

// For whoever runs the game.
namespace desktop {
bool open();  // false, with a line on the console, when there is no display
void close();
void tell(const std::string& message);  // on the console and in a box of its own; needs no window
bool read_events();                     // hands keys, mouse and pads to the input; false when the window is to close
void show(const Picture& view, const Picture& screen_layer);  // the layer over the view, sharp and in proportion
bool wants_picture();  // false when this frame has no time for one: the game runs faster than the screen, say
void wait_for_next_frame(double frames_per_second);
}
