// Nobody sees this screen, but it is there, and so is OpenGL: emulated where the machine has no card.
#include "runtime/screen.h"

#include <cstdlib>

#include "checks.h"
#include "runtime/canvas.h"

namespace {

// No two neighbours alike, none as dark as the bars around them; one that is not opaque also has holes.
Picture motley(int width, int height, int opacity) {
    Picture picture(width, height);
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
            picture.set(x, y,
                        Colour::with_opacity(0x404040 + x * 37 % 160 * 0x10000 + y * 53 % 160 * 0x100 + (x ^ y) % 160,
                                             opacity == 255 || (x + y) % 3 ? opacity : 0));
    return picture;
}

struct Case {
    const char* what;
    SDL_Point window;
    SDL_Rect area;
    int layer_width, layer_height;
};

// What stands in the window once two pictures have been shown there, the second over the first.
Picture shown(const Case& it, std::unique_ptr<Screen> (*way)(SDL_Window*)) {
    SDL_Window* window = SDL_CreateWindow("", 0, 0, it.window.x, it.window.y, SDL_WINDOW_HIDDEN);
    REQUIRE(window);
    std::unique_ptr<Screen> screen = way(window);
    REQUIRE_MESSAGE(screen, SDL_GetError());
    const auto [width, height] = screen->size();
    Picture seen(width, height);
    screen->show(motley(176, 112, 255), motley(it.layer_width, it.layer_height, 120), it.area);
    const int pitch = width * int{sizeof(Colour)};
    if (SDL_Renderer* card = SDL_GetRenderer(window))
        SDL_RenderReadPixels(card, nullptr, SDL_PIXELFORMAT_ARGB8888, seen.pixels.data(), pitch);
    else if (SDL_Surface* surface = SDL_GetWindowSurface(window))
        SDL_ConvertPixels(width, height, surface->format->format, surface->pixels, surface->pitch,
                          SDL_PIXELFORMAT_ARGB8888, seen.pixels.data(), pitch);
    screen.reset();
    SDL_DestroyWindow(window);
    return seen;
}

int difference(Colour a, Colour b) {
    return std::max({std::abs(a.red() - b.red()), std::abs(a.green() - b.green()), std::abs(a.blue() - b.blue())});
}

}

#ifdef __SANITIZE_ADDRESS__
constexpr bool counts_leaks = true;  // and those of a card's driver are not ours
#else
constexpr bool counts_leaks = false;
#endif

TEST_CASE("a graphics card shows the same picture as the processor" * doctest::skip(counts_leaks)) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    REQUIRE_MESSAGE(SDL_Init(SDL_INIT_VIDEO) == 0, SDL_GetError());
    const Case cases[] = {
        {"at twice its size", {352, 224}, {0, 0, 352, 224}, 176, 112},
        {"with a finer layer", {704, 448}, {0, 0, 704, 448}, 352, 224},
        {"between black bars", {800, 448}, {48, 0, 704, 448}, 352, 224},
        {"at no whole multiple", {1000, 640}, {0, 2, 1000, 636}, 352, 224},
    };
    for (const Case& it : cases) {
        CAPTURE(it.what);
        const Picture card = shown(it, Screen::by_card), plain = shown(it, Screen::by_processor);
        REQUIRE(card.width == plain.width);
        CHECK(card.width == it.window.x);
        CHECK(difference(card.at(0, 0), plain.at(0, 0)) <= 2);  // a bar in the third
        // In the middle of each enlarged pixel: their edges may be softer on a card.
        int wrong = 0;
        for (int row = 0; row < it.layer_height; row++)
            for (int column = 0; column < it.layer_width; column++) {
                const int x = it.area.x + (2 * column + 1) * it.area.w / (2 * it.layer_width);
                const int y = it.area.y + (2 * row + 1) * it.area.h / (2 * it.layer_height);
                wrong += difference(card.at(x, y), plain.at(x, y)) > 2;
            }
        CHECK(wrong == 0);
    }
    SDL_Quit();
}
