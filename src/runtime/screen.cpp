#include "runtime/screen.h"

#include <algorithm>
#include <filesystem>
#include <string_view>

#include "runtime/canvas.h"

namespace {

// The layer over the view, as large as the finer of the two.
void join(Picture& both, const Picture& view, const Picture& layer) {
    if (layer.width > view.width) {
        if (both.width != layer.width || both.height != layer.height) both = Picture(layer.width, layer.height);
        Canvas(both).stretched(view, Canvas(both).view());
    } else {
        both = view;
    }
    if (!layer.pixels.empty()) Canvas(both).stretched(layer, Canvas(both).view());
}

// ---- With a graphics card

// Without one, OpenGL is still there, emulated: at ten times the work and three times the memory of the whole game.
// Loading it only to ask would already cost the memory.
bool has_graphics_device() {
    std::error_code error;
    for (const char* device :
         {"/dev/dri/renderD128", "/dev/dri/renderD129", "/dev/nvidiactl", "/dev/dxg", "/dev/mali0"})
        if (std::filesystem::exists(device, error)) return true;
    return false;
}

// A device is not enough: the display may lie on another machine, or the card have no driver.
bool opengl_is_emulated() {
    constexpr unsigned gl_renderer = 0x1f01;
    auto ask = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* answer = ask && SDL_GL_GetCurrentContext() ? ask(gl_renderer) : nullptr;
    std::string_view name = answer ? answer : "";
    return std::ranges::any_of(
        std::initializer_list<const char*>{"llvmpipe", "softpipe", "swrast", "Software Rasterizer"},
        [&](const char* emulator) { return name.find(emulator) != name.npos; });
}

class CardScreen : public Screen {
public:
    explicit CardScreen(SDL_Renderer* renderer) : renderer(renderer) { SDL_GetRendererInfo(renderer, &abilities); }
    ~CardScreen() override { SDL_DestroyRenderer(renderer); }  // its textures go with it

    SDL_Point size() const override {
        SDL_Point size{1, 1};
        SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
        return size;
    }
    bool sets_the_beat() const override { return abilities.flags & SDL_RENDERER_PRESENTVSYNC; }

    void show(const Picture& view, const Picture& layer, const SDL_Rect& area) override {
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        if (layer.width == view.width && layer.height == view.height) {  // as one: half the work
            join(both, view, layer);
            draw(view_plane, both, area, true);
        } else {
            draw(view_plane, view, area, true);
            draw(layer_plane, layer, area, false);
        }
        SDL_RenderPresent(renderer);
    }

private:
    struct Plane {
        SDL_Texture *pixels = nullptr, *enlarged = nullptr;
    };
    SDL_Renderer* renderer;
    SDL_RendererInfo abilities;
    Plane view_plane, layer_plane;
    Picture both;

    void fit(SDL_Texture*& texture, SDL_TextureAccess access, int width, int height) {
        int old_width = 0, old_height = 0;
        if (texture) SDL_QueryTexture(texture, nullptr, nullptr, &old_width, &old_height);
        if (old_width == width && old_height == height) return;
        if (texture) SDL_DestroyTexture(texture);
        texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, access, width, height);
    }

    // How a see-through picture lies over what is below once its colours have been multiplied by their opacity.
    static SDL_BlendMode over() {
        constexpr SDL_BlendFactor all = SDL_BLENDFACTOR_ONE, rest = SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA;
        return SDL_ComposeCustomBlendMode(all, rest, SDL_BLENDOPERATION_ADD, all, rest, SDL_BLENDOPERATION_ADD);
    }

    void draw(Plane& plane, const Picture& picture, const SDL_Rect& area, bool opaque) {
        if (picture.pixels.empty()) return;
        auto& [pixels, enlarged] = plane;
        fit(pixels, SDL_TEXTUREACCESS_STREAMING, picture.width, picture.height);
        SDL_UpdateTexture(pixels, nullptr, picture.pixels.data(), picture.width * static_cast<int>(sizeof(Colour)));
        SDL_SetTextureScaleMode(pixels, SDL_ScaleModeNearest);
        SDL_SetTextureBlendMode(pixels, opaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);

        // At no whole multiple, some pixels would come out wider than others. So enlarge to the next whole multiple
        // and reduce that smoothly: all stay even, and only their edges are a little soft.
        bool even = area.w % picture.width == 0 && area.h % picture.height == 0;
        int width = (area.w + picture.width - 1) / picture.width * picture.width;
        int height = (area.h + picture.height - 1) / picture.height * picture.height;
        if (!even && width <= abilities.max_texture_width && height <= abilities.max_texture_height) {
            fit(enlarged, SDL_TEXTUREACCESS_TARGET, width, height);
            SDL_SetTextureScaleMode(enlarged, SDL_ScaleModeLinear);
            if (SDL_SetTextureBlendMode(enlarged, opaque ? SDL_BLENDMODE_NONE : over()) == 0 &&
                SDL_SetRenderTarget(renderer, enlarged) == 0) {
                SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
                SDL_RenderClear(renderer);
                SDL_RenderCopy(renderer, pixels, nullptr, nullptr);
                SDL_SetRenderTarget(renderer, nullptr);
                SDL_RenderCopy(renderer, enlarged, nullptr, &area);
                return;
            }
        }
        SDL_RenderCopy(renderer, pixels, nullptr, &area);
    }
};

// ---- Without one

// Nearly all of the work is writing the screen's many pixels, so only rows that have changed are written.
class PlainScreen : public Screen {
public:
    explicit PlainScreen(SDL_Window* window) : window(window) {}

    SDL_Point size() const override {
        SDL_Surface* surface = SDL_GetWindowSurface(window);
        return surface ? SDL_Point{surface->w, surface->h} : SDL_Point{1, 1};
    }
    bool sets_the_beat() const override { return false; }
    void was_covered() override { shown = {}; }

    void show(const Picture& view, const Picture& layer, const SDL_Rect& area) override {
        SDL_Surface* surface = SDL_GetWindowSurface(window);
        if (!surface || area.x + area.w > surface->w || area.y + area.h > surface->h) return;
        join(both, view, layer);
        bool anew = shown.width != both.width || shown.height != both.height || !SDL_RectEquals(&area, &shown_area);
        if (anew) SDL_FillRect(surface, nullptr, SDL_MapRGB(surface->format, 0, 0, 0));

        int top = surface->h, bottom = 0;
        for (int row = 0; row < both.height; row++) {
            if (!anew && std::equal(both.row(row), both.row(row) + both.width, shown.row(row))) continue;
            int from = area.y + row * area.h / both.height, to = area.y + (row + 1) * area.h / both.height;
            widen(row, area.w);
            put_line(*surface, {area.x, from, area.w, to - from});
            top = std::min(top, from);
            bottom = to;
        }
        SDL_Rect changed = anew ? surface->clip_rect : SDL_Rect{area.x, top, area.w, bottom - top};
        if (changed.h > 0) SDL_UpdateWindowSurfaceRects(window, &changed, 1);
        std::swap(shown, both);
        shown_area = area;
    }

private:
    SDL_Window* window;
    Picture both, shown;
    SDL_Rect shown_area{};
    std::vector<Colour> line;  // one row, as wide as on the screen

    void widen(int row, int width) {
        constexpr int run = 8;  // always as many, which takes no loop; the next pixel covers what is too much
        line.resize(width + run);
        const Colour* pixel = both.row(row);
        std::int64_t step = (std::int64_t{width} << 16) / both.width + 1;
        for (int i = 0; i < both.width; i++)
            for (std::int64_t x = i * step >> 16; x < (i + 1) * step >> 16; x += run)
                std::fill_n(&line[x], run, Colour(pixel[i]));
    }

    void put_line(SDL_Surface& surface, const SDL_Rect& rows) const {
        char* first = static_cast<char*>(surface.pixels) + rows.x * surface.format->BytesPerPixel;
        for (int y = rows.y; y < rows.y + rows.h; y++)
            SDL_ConvertPixels(rows.w, 1, SDL_PIXELFORMAT_RGB888, line.data(), rows.w * int{sizeof(Colour)},
                              surface.format->format, first + y * surface.pitch, surface.pitch);
    }
};

}

std::unique_ptr<Screen> Screen::by_card(SDL_Window* window) {
    SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    return renderer ? std::make_unique<CardScreen>(renderer) : nullptr;
}

std::unique_ptr<Screen> Screen::by_processor(SDL_Window* window) {
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");  // or SDL would go through OpenGL after all
    return SDL_GetWindowSurface(window) ? std::make_unique<PlainScreen>(window) : nullptr;
}

std::unique_ptr<Screen> Screen::of(SDL_Window* window) {
    // Wayland takes pictures through OpenGL only, real or not.
    bool has_choice = std::string_view(SDL_GetCurrentVideoDriver()) != "wayland";
    if (!has_choice || has_graphics_device())
        if (auto card = by_card(window); card && !(has_choice && opengl_is_emulated())) return card;
    return by_processor(window);
}
