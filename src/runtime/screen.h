#pragma once
// How the game's pictures get into the window: by the graphics card where there is one, by the processor otherwise.
#include <SDL.h>

#include <memory>

#include "runtime/picture.h"

class Screen {
public:
    static std::unique_ptr<Screen> of(SDL_Window* window);  // null when nothing can be drawn there
    static std::unique_ptr<Screen> by_card(SDL_Window* window);
    static std::unique_ptr<Screen> by_processor(SDL_Window* window);
    virtual ~Screen() = default;

    virtual SDL_Point size() const = 0;      // in the screen's own pixels
    virtual bool sets_the_beat() const = 0;  // show() waits for the screen's next picture
    // The layer over the view, both filling `area`; black around them.
    virtual void show(const Picture& view, const Picture& layer, const SDL_Rect& area) = 0;
    virtual void was_covered() {}  // nothing of the last picture can be relied on
};
