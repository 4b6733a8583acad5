#pragma once
// Hearts, and in the main worlds how many of the room's residents are dead.
#include <string_view>

#include "runtime/instance.h"

class objHUD : public Instance {
public:
    Ref<Instance> target;    // the player it was made for
    Ref<Instance> stand_in;  // plays his part for a moment; his hearts stay
    int kill_count = 0;      // raised by whoever dies by his hand
    bool kill_counter_visible = false;
    int max_kills = 0;
    double kill_scale = 1, kill_scale_target = 1, kill_ui_scale = 1;

    void created() override;
    void end_step() override;
    void draw(Canvas& canvas) override;

protected:
    struct Health {
        double hp = 0, max_hp = 0;
        int flash = 0;  // frames of white left
    };
    std::vector<Health> players;
    void watch_health();
    void draw_health(Canvas& canvas, const Sprite& heart);

private:
    int last_kill_count = 0;
};

class objHUD_juice : public objHUD {  // hearts only
public:
    void end_step() override { watch_health(); }
    void draw(Canvas& canvas) override;
};

// Icons, each worth one point for every frame but its first.
void draw_sprite_healthbar(Canvas& canvas, double x, double y, int width, const Sprite& icon, double hp, double max_hp,
                           bool white = false);
