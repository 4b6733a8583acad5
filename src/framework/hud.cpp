/*
 * Hearts are drawn from a copy of the players' health, which outlives the players themselves. The
 * end of a step refreshes that copy and notes changes as flashes; drawing reads it without
 * touching the players. The kill counter beside it swells when the count rises and eases back. The
 * juice form shares the copying and the hearts but has neither swelling nor counter.
 */
#include "framework/hud.h"

#include "art/fonts.h"
#include "art/interface_pictures.h"
#include "framework/dialogue.h"
#include "player/death.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/pause.h"

class obj_mobilecontrols;

OBJECT(objHUD, Instance).no_sprite().depth(-1e6);
OBJECT(objHUD_juice, objHUD);

namespace {

// Lines at the top of the view hide most of the hearts, and one alone would stick out beside them.
bool is_covered() {
    const auto* box = first<obj_textbox_system>();
    return box && box->display_yalign < 0 && box->has_something();
}

// Under the pause he is frozen, but still there.
bool in_play() { return !is_covered() && (exists<objPlayer>() || is_paused()); }

}

void draw_sprite_healthbar(Canvas& canvas, double x, double y, int width, const Sprite& icon, double hp, double max_hp,
                           bool white) {
    // Frame 0 is a full icon and the last one an empty icon. With three frames an icon is worth 2,
    // so 3 of 6 points give frames 0, 1 and 2. An icon needs at least two frames, or the loop
    // would step by 0 and not end.
    int per_icon = icon.frames - 1;
    int drawn = 0;
    for (int i = 0; i < max_hp; i += per_icon, drawn++) {
        double frame = i < hp ? std::max(0.0, i - hp + per_icon) : per_icon;
        Point shake = hp <= 0 ? Point{random(-2, 2), random(-2, 2)} : Point{};  // an empty bar trembles
        // Icons fill rows of the given width: at 6 to a row, the eighth goes to column 1 of row 1.
        canvas.sprite(icon, frame, x + drawn % width * icon.width + shake.x, y + drawn / width * icon.height + shake.y,
                      {.silhouette = white});
    }
}

void objHUD::created() {
    max_kills = about_this_room().residents;
    kill_counter_visible = max_kills > 0;
}

void objHUD::watch_health() {
    // Counting down comes before the early return, so a flash runs out even while nobody is there
    // to copy from.
    for (Health& health : players) health.flash = std::max(0, health.flash - 1);
    if (!exists<objPlayer>() && !he_is_dead()) return;  // wherever he is, he keeps what he has
    // The list never shrinks and has at least one slot. The old values are copied after resizing,
    // so both lists have the same indices below.
    players.resize(std::max({players.size(), std::size_t(count<objPlayer>()), std::size_t(1)}));
    std::vector<Health> before = players;
    // A player who is gone keeps this 0, while his max_hp stays, so his hearts are drawn empty
    // instead of vanishing.
    for (Health& health : players) health.hp = 0;
    for (objPlayer& player : all<objPlayer>()) {
        // Ids count from 1 and slots from 0; an id beyond the slots is skipped.
        std::size_t slot = static_cast<std::size_t>(player.player_id - 1);
        if (slot >= players.size()) continue;
        players[slot].hp = player.hp;
        players[slot].max_hp = player.max_hp;
    }
    // Healing flashes as well as harm, and so does the first copy into a new slot, which starts at
    // 0.
    for (std::size_t i = 0; i < players.size(); i++)
        if (players[i].hp != before[i].hp) players[i].flash += 4;
}

void objHUD::end_step() {
    watch_health();
    // Several kills within one step add 0.25 just once, and a falling count adds nothing.
    if (kill_count > last_kill_count) kill_scale = std::min(2.0, kill_scale + 0.25);
    last_kill_count = kill_count;
    kill_scale = smooth_approach(kill_scale, kill_scale_target, 0.1);
}

void objHUD::draw_health(Canvas& canvas, const Sprite& heart) {
    if (!in_play() && !he_is_dead() && !stand_in) return;  // he went through a door, or a scene has him

    const double left = exists<obj_mobilecontrols>() ? 34 : 2;  // their cog lies in this corner
    for (std::size_t i = 0; i < players.size(); i++)
        draw_sprite_healthbar(canvas, view.x + (i % 2 ? view.width - 28 : left), view.y + 2, 6, heart, players[i].hp,
                              players[i].max_hp, players[i].flash > 0);
}

void objHUD::draw(Canvas& canvas) {
    if (!exists<objHUD_juice>())  // whose drops hang in the same place
        draw_health(canvas, global.costume1 ? sprHeartIcon_pac : global.genocide ? sprHeartIcon_geno : sprHeartIcon);
    if (!kill_counter_visible || !in_play()) return;
    double scale = kill_scale * kill_ui_scale, x = view.x + 2, y = view.y + 26;
    canvas.sprite(sprkillcounter, 0, x, y, {scale, scale});
    // Half the scaled height together with the 0.5 keeps the number level with the middle of the
    // icon at any scale.
    canvas.text(std::to_string(kill_count) + "/" + std::to_string(max_kills), x + (sprkillcounter.width + 8) * scale,
                y + sprkillcounter.height * scale / 2,
                {.font = &fnt_options, .scale = scale, .down = 0.5, .outline = black});
}

void objHUD_juice::draw(Canvas& canvas) { draw_health(canvas, sprHeartIcon_juice); }
