#pragma once
// Water moves without anybody touching its tiles: their picture itself is painted over, for all rooms at once.
#include <vector>

#include "runtime/instance.h"

class obj_tile_animator : public Instance {
public:
    struct Row {
        const Sprite* target;
        double speed;  // frames a step
        std::vector<const Sprite*> frames;
        bool playing = true;
        double current_frame = 0;
        int next_frame = 1;  // at which the picture changes
    };
    std::vector<Row> animated_tiles;

    void created() override;
    void step() override { animated_tile_update(); }
    void destroyed() override { animated_tile_cleanup(); }

    // The newest one is in charge, and these speak of its table.
    static void animated_tile_add(const Sprite& target, double speed, std::vector<const Sprite*> frames);
    static void animated_tile_update();
    static void animated_tile_disable_all() { set_playing(false); }
    static void animated_tile_enable_all() { set_playing(true); }

    void animated_tile_init();
    void animated_tile_cleanup() { animated_tiles.clear(); }
    const Sprite& animated_tile_get_background(std::size_t row) const { return *animated_tiles[row].target; }
    bool animated_tile_is_playing(std::size_t row) const { return animated_tiles[row].playing; }
    double animated_tile_get_animation_speed(std::size_t row) const { return animated_tiles[row].speed; }
    double animated_tile_get_current_frame(std::size_t row) const { return animated_tiles[row].current_frame; }
    int animated_tile_get_next_frame(std::size_t row) const { return animated_tiles[row].next_frame; }
    std::size_t animated_tile_get_frame_count(std::size_t row) const { return animated_tiles[row].frames.size(); }
    const Sprite& animated_tile_get_current_background(std::size_t row) const;

private:
    static obj_tile_animator* Animated_Tile_Controller();
    static void set_playing(bool playing);
};

// Each repeats sideways.
extern const Sprite Water1, Water1_mono;  // the net of light that lies below a surface
extern const Sprite TopWaterBlock1_2;     // the crests on it; the surface is at the origin
extern const Sprite backWater1_new;       // open sea, from the horizon down
