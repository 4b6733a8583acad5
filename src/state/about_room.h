#pragma once
// What shared folders have to know about a single room, the room says itself:
//
//   ROOM(roomWater_6, Station) {
//       about(plan).after_death = [] { go_to(WaterBossPrototype); };
//       plan.map(...);
//   }
#include "runtime/room.h"

class Sound;

struct AboutRoom {
    int residents = 0;  // whose deaths the story counts

    enum Banner { no_banner = -2, worlds_banner, chase_banner = 8, ride_banner } banner = worlds_banner;  // its frame

    bool floats = false;              // doors and halos hover, as all does in the clouds
    bool is_deep = false;             // who falls is lost only far below the view
    bool is_endless = false;          // pieces fly on outside
    bool talk_flows_by = false;       // no key turns a page: a line stays until the scene takes it away
    bool clicks_turn_pages = false;   // of what is said, as the keys do everywhere
    bool is_gallery = false;          // whoever stands in it may be clicked
    bool has_empty_crates = false;    // elsewhere each holds a chainsaw
    bool has_star_saws = false;       // a falling star in place of each chainsaw
    const Sound* saw_tune = nullptr;  // loops while he has one
    std::vector<const Type*> grey;    // who shows his grey twin here, and is worn down by no weapon

    // Rules for him. When he dies, `him` is his corpse.
    using Rule = void (*)(Instance& him);
    Rule when_he_appears = nullptr;
    Rule while_he_plays = nullptr;  // each frame, before his controls
    Rule when_he_dies = nullptr;
    bool is_unarmed = false;
    bool dresses_to_swim = false;
    const Type* he_drops = nullptr;  // when he dies

    // As the room is about to begin again: they may lead elsewhere. Crushed or speared he leaves no corpse.
    void (*after_death)() = nullptr;
    void (*after_death_without_corpse)() = nullptr;
};

AboutRoom& about(const RoomPlan& room);
const AboutRoom& about_room(std::string_view name);
inline const AboutRoom& about_this_room() { return about_room(room.name); }
