#include "effects/camera.h"

#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/pause.h"

constexpr double ease_share = 0.34;  // of the way that is left, each frame

void keep_view_in_room(double margin) {
    view.x = std::clamp(view.x, -margin, std::max(0.0, room.width - view.width) + margin);
    view.y = std::clamp(view.y, -margin, std::max(0.0, room.height - view.height) + margin);
}

// Bodies move one after the other, the oldest first. A camera older than its player would always see where he was a
// frame ago, and a runner would tremble; so somebody younger than both looks through it.
class CameraEye : public Instance {
public:
    Ref<Camera> camera;
    void end_step() override {
        if (camera)
            camera->watch();
        else if (!camera.even_asleep())
            remove();
    }
};
OBJECT(CameraEye, Instance).no_sprite();

void Camera::created() { create<CameraEye>(0, 0).camera = *this; }

void Camera::watch() {
    follows = false;
    newest = 0;
    look();
    keep_view_in_room();
    for (CameraEye& eye : all<CameraEye>()) {
        if (!eye.camera.is(this) || eye.id > newest) continue;
        eye.remove();
        create<CameraEye>(0, 0).camera = *this;
    }
}

void Camera::follow(const Instance& it) {
    newest = it.id;
    ease(it.place(), ease_share);
}

void Camera::ease(Point middle, double share) {
    follows = true;
    across.ease(view.x, middle.x - view.width / 2, share);
    down.ease(view.y, middle.y - view.height / 2, share);
}

// Bodies step by whole pixels, the view by fractions: rounded on its own, it would let a runner tremble on the screen.
// So it keeps the same whole lag behind him for as long as the exact one is less than a pixel off.
void Camera::Axis::ease(double& from, double goal, double share) {
    if (from != written) exact = from;  // a shake or the room's edge moved it
    exact = smooth_approach(exact, goal, share);
    double exact_lag = whole(goal) - exact;
    if (std::abs(exact_lag - lag) > 1 || std::abs(goal - exact) < 0.05) lag = whole(exact_lag);
    int pixel = whole(goal) - lag;
    from = written = std::clamp(exact, pixel - 0.5, pixel + 0.49);
}

void PlayerCamera::look() {
    if (!target) return;
    int number = 0;
    double x_sum = 0, y_sum = 0, rightmost = 0;
    for (Instance& player : all(players)) {
        number++;
        newest = std::max(newest, player.id);
        x_sum += player.x;
        y_sum += player.y;
        rightmost = std::max(rightmost, player.x);
    }
    if (number == 0) {
        target = {};
        return;
    }
    // Whoever runs ahead counts twice, since the way leads to the right.
    Point middle{std::floor((x_sum + rightmost) / (number + 1)), std::floor(y_sum / number)};
    bool waits_for_company = global.is_multiplayer && count(company) < 2;
    ease(middle, waits_for_company ? ease_share / 3 : ease_share);
}

void objCamera_run_fixed::look() {
    if (!target) return;
    if (Instance* it = target.find())
        follow(*it);
    else
        target = {};
}

OBJECT(Camera, Instance);
OBJECT(objCamera, Camera);
STANDS_STILL(objCamera);
OBJECT(objCamera_boatlegs, Camera);
STANDS_STILL(objCamera_boatlegs);
OBJECT(objCamera_corndog, Camera);
STANDS_STILL(objCamera_corndog);
OBJECT(objCamera_juice, Camera);
STANDS_STILL(objCamera_juice);
OBJECT(objCamera_run_fixed, Camera);
STANDS_STILL(objCamera_run_fixed);

class objPrison_shot2;
VARIANT(objCamera_shot, objCamera_run_fixed, { target = info<objPrison_shot2>; });

// ---- Cameras of single scenes: they wait while their actor is away

class SceneCamera : public Camera {
    void look() override {
        if (Instance* actor = target.find()) follow(*actor);
    }
};

OBJECT(SceneCamera, Camera);

class obj_runaway;
class obj_runaway_pass;
class objIntroPinkParadise;
class objSkullRide_idle;
VARIANT(objCamera_icecinema, SceneCamera, { target = info<obj_runaway>; });
VARIANT(objCamera_icecinema_pass, SceneCamera, { target = info<obj_runaway_pass>; });
VARIANT(objCamera_icecinema_pre, SceneCamera, { target = info<objIntroPinkParadise>; });
VARIANT(objCamera_sushirun, SceneCamera, { target = info<objSkullRide_idle>; });

// ---- The picture grows toward its upper left corner, until the minus key is held

class Zoom : public Instance {
public:
    double zoom_factor = 1, fall = 0.005;  // in each frame
    void step() override {
        zoom_factor = std::max(0.01, zoom_factor - fall + (key_held('-') ? 10 * fall : 0));
        view.width = screen_width * zoom_factor;
        view.height = screen_height * zoom_factor;
    }
};
OBJECT(Zoom, Instance);
VARIANT(objzoom, Zoom, {});
VARIANT(objzoom_leftscreen, Zoom, { fall = 0.009; });
