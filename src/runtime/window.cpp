#include "runtime/window.h"

#include <SDL.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <thread>
#include <utility>

#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/screen.h"

namespace {

SDL_Window* on_desktop = nullptr;
std::unique_ptr<Screen> screen;
SDL_Rect shown_area{0, 0, 1, 1};  // where the pictures lie in the window
bool mouse_points = true;         // and no finger

Window applied;  // what the window on the desktop already follows
bool visible = false;

SDL_GameController* controllers[pad_count] = {};

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;
Clock::time_point frame_start, last_picture;
bool late = false;  // this frame starts later than it should have ended

// Brings the window on the desktop to what the game wants.
void follow_wishes() {
    if (window.caption != applied.caption) SDL_SetWindowTitle(on_desktop, window.caption.c_str());
    if (Picture icon = std::exchange(window.icon, {}); !icon.pixels.empty()) {
        SDL_Surface* surface =
            SDL_CreateRGBSurfaceWithFormatFrom(icon.pixels.data(), icon.width, icon.height, 32,
                                               icon.width * int{sizeof(Colour)}, SDL_PIXELFORMAT_ARGB8888);
        SDL_SetWindowIcon(on_desktop, surface);
        SDL_FreeSurface(surface);
    }
    if (window.full_screen && !applied.full_screen) {
        // Where no window manager runs, nobody else makes the window as large as the screen.
        SDL_Rect display;
        SDL_GetDisplayBounds(std::max(0, SDL_GetWindowDisplayIndex(on_desktop)), &display);
        SDL_SetWindowPosition(on_desktop, display.x, display.y);
        SDL_SetWindowSize(on_desktop, display.w, display.h);
        SDL_SetWindowFullscreen(on_desktop, SDL_WINDOW_FULLSCREEN_DESKTOP);
    }
    bool leaves_full_screen = applied.full_screen && !window.full_screen;
    if (leaves_full_screen) SDL_SetWindowFullscreen(on_desktop, 0);
    bool other_size = window.width != applied.width || window.height != applied.height;
    bool is_maximised = SDL_GetWindowFlags(on_desktop) & SDL_WINDOW_MAXIMIZED;  // the desktop holds it at its size
    if (!is_maximised && (leaves_full_screen || (other_size && !window.full_screen))) {
        SDL_SetWindowSize(on_desktop, window.width, window.height);
        window.centred |= leaves_full_screen;
    }
    if (std::exchange(window.centred, false) && !is_maximised) {
        SDL_SetWindowPosition(on_desktop, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
    }
    if (window.cursor != applied.cursor) SDL_ShowCursor(window.cursor);
    if (std::optional<Point> share = std::exchange(window.pointer, {})) {
        int width = 0, height = 0;
        SDL_GetWindowSize(on_desktop, &width, &height);
        SDL_WarpMouseInWindow(on_desktop, whole(share->x * width), whole(share->y * height));
    }
    applied = window;
}

int key_of(const SDL_Keysym& key) {
    SDL_Keycode code = key.sym;
    if (code >= SDLK_a && code <= SDLK_z) return 'A' + (code - SDLK_a);
    // Digits go by their place, since some keyboards want Shift for them; so do letters where the keyboard has
    // none of ours, as a Greek or Russian one.
    if (key.scancode >= SDL_SCANCODE_1 && key.scancode <= SDL_SCANCODE_9) return '1' + (key.scancode - SDL_SCANCODE_1);
    if (key.scancode == SDL_SCANCODE_0) return '0';
    if (code > 255 && key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z) {
        return 'A' + (key.scancode - SDL_SCANCODE_A);
    }
    if (code >= SDLK_F1 && code <= SDLK_F12) return key_f1 + (code - SDLK_F1);
    switch (code) {
        case SDLK_LEFT: return key_left;
        case SDLK_RIGHT: return key_right;
        case SDLK_UP: return key_up;
        case SDLK_DOWN: return key_down;
        case SDLK_KP_ENTER: return key_enter;
        case SDLK_KP_MINUS: return '-';
        case SDLK_LSHIFT:
        case SDLK_RSHIFT: return key_shift;
        case SDLK_LCTRL:
        case SDLK_RCTRL: return key_control;
    }
    return code < 256 ? code : no_key;  // the rest of the small codes are the same
}

MouseButton mouse_button_of(int button) {
    return button == SDL_BUTTON_LEFT ? mouse_left : button == SDL_BUTTON_MIDDLE ? mouse_middle : mouse_right;
}

PadButton pad_button_of(int button) {
    switch (button) {
        case SDL_CONTROLLER_BUTTON_A: return pad_bottom;
        case SDL_CONTROLLER_BUTTON_B: return pad_right_face;
        case SDL_CONTROLLER_BUTTON_X: return pad_left_face;
        case SDL_CONTROLLER_BUTTON_Y: return pad_top;
        case SDL_CONTROLLER_BUTTON_LEFTSHOULDER: return pad_left_shoulder;
        case SDL_CONTROLLER_BUTTON_RIGHTSHOULDER: return pad_right_shoulder;
        case SDL_CONTROLLER_BUTTON_BACK: return pad_select;
        case SDL_CONTROLLER_BUTTON_START: return pad_start;
        case SDL_CONTROLLER_BUTTON_LEFTSTICK: return pad_left_stick;
        case SDL_CONTROLLER_BUTTON_RIGHTSTICK: return pad_right_stick;
        case SDL_CONTROLLER_BUTTON_DPAD_UP: return pad_up;
        case SDL_CONTROLLER_BUTTON_DPAD_DOWN: return pad_down;
        case SDL_CONTROLLER_BUTTON_DPAD_LEFT: return pad_left;
        case SDL_CONTROLLER_BUTTON_DPAD_RIGHT: return pad_right;
    }
    return pad_button_count;  // some pads have more than the game knows
}

void press_pad_button(int pad, int button, bool down) {
    if (PadButton known = pad_button_of(button); known != pad_button_count) input::pad_button(pad, known, down);
}

void move_pad_axis(int pad, int axis, int position) {
    double value = position / 32767.0;
    switch (axis) {
        case SDL_CONTROLLER_AXIS_LEFTX: return input::pad_axis(pad, left_stick_x, value);
        case SDL_CONTROLLER_AXIS_LEFTY: return input::pad_axis(pad, left_stick_y, value);
        case SDL_CONTROLLER_AXIS_RIGHTX: return input::pad_axis(pad, right_stick_x, value);
        case SDL_CONTROLLER_AXIS_RIGHTY: return input::pad_axis(pad, right_stick_y, value);
        case SDL_CONTROLLER_AXIS_TRIGGERLEFT: return input::pad_trigger(pad, pad_left_trigger, value);
        case SDL_CONTROLLER_AXIS_TRIGGERRIGHT: return input::pad_trigger(pad, pad_right_trigger, value);
    }
}

// -1 for a pad that plays no part.
int pad_of(SDL_JoystickID id) {
    SDL_GameController* controller = SDL_GameControllerFromInstanceID(id);
    for (int pad = 0; pad < pad_count; ++pad) {
        if (controller && controllers[pad] == controller) return pad;
    }
    return -1;
}

// Gives each plugged pad without a number the lowest free one. A fifth waits until one of the four goes.
void number_pads() {
    for (int device = 0; device < SDL_NumJoysticks(); ++device) {
        auto free = std::find(std::begin(controllers), std::end(controllers), nullptr);
        if (free == std::end(controllers)) return;
        if (!SDL_IsGameController(device) || pad_of(SDL_JoystickGetDeviceInstanceID(device)) >= 0) continue;
        *free = SDL_GameControllerOpen(device);
        if (*free) input::pad(static_cast<int>(free - std::begin(controllers)), true);
    }
}

void unplug(int pad) {
    if (pad < 0) return;
    SDL_GameControllerClose(controllers[pad]);
    controllers[pad] = nullptr;
    input::pad(pad, false);
    number_pads();
}

// Sticks and buttons that are held while the window comes back do not tell by themselves.
void read_held_pads() {
    for (int pad = 0; pad < pad_count; ++pad) {
        if (!controllers[pad]) continue;
        for (int axis = 0; axis < SDL_CONTROLLER_AXIS_MAX; ++axis) {
            move_pad_axis(pad, axis, SDL_GameControllerGetAxis(controllers[pad], SDL_GameControllerAxis(axis)));
        }
        for (int button = 0; button < SDL_CONTROLLER_BUTTON_MAX; ++button) {
            press_pad_button(pad, button,
                             SDL_GameControllerGetButton(controllers[pad], SDL_GameControllerButton(button)));
        }
    }
}

void window_changed(const SDL_WindowEvent& event) {
    switch (event.event) {
        case SDL_WINDOWEVENT_FOCUS_LOST: return input::release_all();
        case SDL_WINDOWEVENT_FOCUS_GAINED: return read_held_pads();
        case SDL_WINDOWEVENT_EXPOSED: return screen->was_covered();
        case SDL_WINDOWEVENT_SIZE_CHANGED:  // the player pulls at its edge
            screen->was_covered();
            if (SDL_GetWindowFlags(on_desktop) & (SDL_WINDOW_FULLSCREEN | SDL_WINDOW_MAXIMIZED)) return;
            window.width = applied.width = event.data1;
            window.height = applied.height = event.data2;
    }
}

bool is_touchpad(SDL_TouchID device) {
    SDL_TouchDeviceType type = SDL_GetTouchDeviceType(device);
    return type == SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE || type == SDL_TOUCH_DEVICE_INDIRECT_RELATIVE;
}

Point share_on_screen_layer(Point share_of_window) {
    auto [pixels_across, pixels_down] = screen->size();
    return {(share_of_window.x * pixels_across - shown_area.x) * screen_layer.width / shown_area.w,
            (share_of_window.y * pixels_down - shown_area.y) * screen_layer.height / shown_area.h};
}

// The window may count in larger units than the screen's pixels.
Point on_screen_layer(int x, int y) {
    int width = 1, height = 1;
    SDL_GetWindowSize(on_desktop, &width, &height);
    return share_on_screen_layer({double(x) / width, double(y) / height});
}

}

namespace desktop {

bool open() {
    // Only where somebody can see it: left alone, SDL would also draw into the void.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, std::getenv("WAYLAND_DISPLAY") ? "x11,wayland" : "x11");
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // the input knows better what a finger clicks
    Uint32 flags = SDL_WINDOW_HIDDEN | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    if (SDL_Init(SDL_INIT_VIDEO) == 0 &&
        (on_desktop = SDL_CreateWindow(window.caption.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                       window.width, window.height, flags)) &&
        (screen = Screen::of(on_desktop))) {
        SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER);  // without pads the keyboard does
        applied = Window{.caption = window.caption, .width = window.width, .height = window.height};
        return true;
    }
    std::fprintf(stderr, "The game found no display to open its window on (%s).\n", SDL_GetError());
    close();
    return false;
}

void close() {
    for (SDL_GameController*& controller : controllers) {
        if (controller) SDL_GameControllerClose(controller);
        controller = nullptr;
    }
    screen.reset();
    if (on_desktop) SDL_DestroyWindow(on_desktop);
    on_desktop = nullptr;
    visible = false;
    SDL_Quit();
}

void tell(const std::string& message) {
    std::fprintf(stderr, "%s\n", message.c_str());
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, window.caption.c_str(), message.c_str(), nullptr);
}

bool read_events() {
    if (!on_desktop) return true;
    bool goes_on = true;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            case SDL_QUIT: goes_on = false; break;
            case SDL_WINDOWEVENT: window_changed(event.window); break;
            case SDL_KEYDOWN:
            case SDL_KEYUP: input::key(key_of(event.key.keysym), event.type == SDL_KEYDOWN); break;
            case SDL_MOUSEMOTION: mouse_points = true; break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
                mouse_points = true;
                if (event.button.button > SDL_BUTTON_RIGHT) break;
                input::mouse_button(mouse_button_of(event.button.button), event.type == SDL_MOUSEBUTTONDOWN);
                break;
            case SDL_FINGERDOWN:
            case SDL_FINGERMOTION:
            case SDL_FINGERUP:
                if (is_touchpad(event.tfinger.touchId)) break;
                mouse_points = false;
                input::finger(event.tfinger.fingerId, share_on_screen_layer({event.tfinger.x, event.tfinger.y}),
                              event.type != SDL_FINGERUP);
                break;
            case SDL_CONTROLLERDEVICEADDED: number_pads(); break;
            case SDL_CONTROLLERDEVICEREMOVED: unplug(pad_of(event.cdevice.which)); break;
            case SDL_CONTROLLERBUTTONDOWN:
            case SDL_CONTROLLERBUTTONUP:
                if (int pad = pad_of(event.cbutton.which); pad >= 0) {
                    press_pad_button(pad, event.cbutton.button, event.cbutton.state == SDL_PRESSED);
                }
                break;
            case SDL_CONTROLLERAXISMOTION:
                if (int pad = pad_of(event.caxis.which); pad >= 0) {
                    move_pad_axis(pad, event.caxis.axis, event.caxis.value);
                }
        }
    }
    // Asked for each frame, since the picture can also move under a resting mouse.
    if (mouse_points) {
        int x = 0, y = 0;
        SDL_GetMouseState(&x, &y);
        input::mouse_moved(on_screen_layer(x, y));
    }
    return goes_on;
}

bool wants_picture() {
    // A game that runs faster than the screen, or a slow machine, leaves pictures out, but never all of them.
    return on_desktop && (!late || Milliseconds(Clock::now() - last_picture).count() > 50);
}

void show(const Picture& view, const Picture& screen_layer) {
    if (!wants_picture() || view.pixels.empty()) return;
    follow_wishes();
    if (!visible) SDL_ShowWindow(on_desktop);  // only now, so that it never stands there empty
    visible = true;

    auto [width, height] = screen->size();
    double scale = std::min(double(width) / view.width, double(height) / view.height);
    shown_area.w = std::max(1, static_cast<int>(std::lround(view.width * scale)));
    shown_area.h = std::max(1, static_cast<int>(std::lround(view.height * scale)));
    shown_area.x = (width - shown_area.w) / 2;
    shown_area.y = (height - shown_area.h) / 2;

    screen->show(view, screen_layer, shown_area);
    last_picture = Clock::now();
}

void wait_for_next_frame(double frames_per_second) {
    // Where the screen is about as fast as the game, the screen sets the beat, or every few seconds a picture would
    // stand twice: the clock is a trace fast, so that it is always the screen that waits.
    SDL_DisplayMode mode{};
    if (on_desktop) SDL_GetCurrentDisplayMode(std::max(0, SDL_GetWindowDisplayIndex(on_desktop)), &mode);
    bool follows_screen = screen && screen->sets_the_beat() && std::abs(mode.refresh_rate - frames_per_second) <= 1;
    Milliseconds length(1000 / frames_per_second * (follows_screen ? 0.995 : 1));

    frame_start += std::chrono::duration_cast<Clock::duration>(length);
    Clock::time_point now = Clock::now();
    Milliseconds behind = now - frame_start;
    if (behind.count() > 50 || (follows_screen && behind.count() > 0 && behind < length / 2)) {
        frame_start = now;  // after a long hiccup nobody wants to see the game race
    } else {
        std::this_thread::sleep_until(frame_start);
    }
    late = now - frame_start > length;
}

}
