#pragma once
// A frame, in this order. For each event, instances run in the order of their creation.
//
//    1  the state of keys, mouse and pads; all alarms count down
//    2  begin_step
//    3  timelines; then the alarms that stand at 0, lowest number first; then scripts whose time has come
//    4  keys, clicked, released
//    5  step
//    6  built-in motion: friction, gravity, speed; paths
//    7  outside_room, outside_view
//    8  touches: of each pair that overlaps, both react, even if the first has gone meanwhile
//    9  end_step
//   10  animation, animation_end
//   11  drawing, far to near, then the screen layer
//   12  a room change that was asked for
//
// An instance made during an event takes part from the next event on.
#include <functional>
#include <string>
#include <string_view>

#include "runtime/geometry.h"
#include "runtime/picture.h"

class Type;

inline double game_speed = 60;  // frames a second; 60 again whenever a room starts

// The part of the room that is shown.
class View {
public:
    double x = 0, y = 0, width = screen_width, height = screen_height;
    Box box() const { return {x, y, x + width, y + height}; }
    Point middle() const { return {x + width / 2, y + height / 2}; }

    // Without a camera of the game's own, the view can follow the first of a kind by itself.
    const Type* follows = nullptr;
    double border_x = 0, border_y = 0;  // how near it comes to the edges before the view moves
};
inline View view;
// Over the view. Whoever needs finer pixels makes it anew, and draws on the canvas' target; for all others it keeps
// its measures.
inline Picture screen_layer{screen_width, screen_height};

// A message for whoever watches the console.
void say(const std::string& message);
void say_once(const std::string& message);
// Closes the program with this message: for what must never be.
[[noreturn]] void fail(const std::string& message);

// Whoever runs the game: the desktop, the stage, the tests.
namespace game {
// Begins in the first room. `prepare` runs when its persistent instances stand; then `room`, if given, comes next.
void start(std::string_view room = {}, const std::function<void()>& prepare = {});
void play_frame();            // the room change that the last frame asked for, then 1 to 10
const Picture& draw_frame();  // 11: the view as it stands; also fills the screen layer
bool ended();                 // end_game() was called
void end();                   // game_end for all; nobody is left after it
int frames_played();          // since the program started
}

// Draws the terrain of the room, as far as the canvas shows it.
class Canvas;
void draw_ground(Canvas& canvas);
