// Strips that tell in which world the game stands: one under the pause, one beside the old continue menu.
#include "framework/banners.h"

#include "art/interface_pictures.h"
#include "runtime/files.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"

namespace {

// Flags that only the saved banner knows.
struct SavedWorlds {
    NAMED(bool, richeslocationdisplay, false);
    NAMED(bool, unknownlocationdisplay, false);
    NAMED(bool, cloudstoheavenlocationdisplay, false);
    NAMED(bool, prisonlevellocationdisplay, false);
    NAMED(bool, shadowlandslevellocationdisplay, false);
} saved;

struct World {
    Named<bool>& shown;    // while playing
    Named<bool>& stored;   // beside a saved game
    const char* initials;  // of the stored flag's file, section and key

    std::string file() const { return initials + std::string("saveworlddisplay.ini"); }
    std::string section() const { return initials + std::string("saveworlddisplay"); }
    std::string key() const { return initials + std::string("currentworlddisplay"); }
};

const World worlds[] = {
    {global.richesreeflocationdisplay, saved.richeslocationdisplay, "rr"},
    {global.desolatedemiselocationdisplay, global.desolatedemiselocationdisplay, "dd"},
    {global.frostbitelocationdisplay, global.frostbitelocationdisplay, "fb"},
    {global.world4locationdisplay, saved.unknownlocationdisplay, "unknown"},
    {global.pinkparadiselocationdisplay, global.pinkparadiselocationdisplay, "pink"},
    {global.world6locationdisplay, saved.cloudstoheavenlocationdisplay, "clouds"},
    {global.world7locationdisplay, saved.prisonlevellocationdisplay, "prison"},
    {global.world8locationdisplay, saved.shadowlandslevellocationdisplay, "shadow"},
};

const World& world_of(WorldNumber number) { return worlds[static_cast<int>(number)]; }

void remember(WorldNumber number) {
    const World& world = world_of(number);
    world.stored = true;
    IniFile(world.file()).set(world.section(), world.key(), 1.0);
}

}

void world_is_over(WorldNumber number) {
    world_of(number).stored = false;
    delete_file(world_of(number).file());
}

class objworlddisplay : public Instance {
public:
    void created() override {
        animation_speed = 0;
        step();  // not the first world for a frame
    }
    void step() override {
        for (std::size_t i = 0; i < std::size(worlds); i++)
            if (worlds[i].shown) frame = static_cast<double>(i);
        const int rooms_own = about_this_room().banner;
        if (rooms_own >= 0) frame = rooms_own;
        if (rooms_own == AboutRoom::no_banner) visible = false;
    }
};
OBJECT(objworlddisplay, Instance).sprite(sprworlddisplay).depth(-9e7);

class objworlddisplay_savefile : public Instance {
public:
    void created() override {
        animation_speed = 0;
        for (const World& world : worlds)
            world.stored = IniFile(world.file()).number(world.section(), world.key(), 0) == 1;
        step();
    }
    void keys() override {
        if (key_pressed('X')) destroy();
    }
    void step() override {
        for (std::size_t i = 0; i < std::size(worlds); i++)
            if (worlds[i].stored) frame = static_cast<double>(i);
    }
};
OBJECT(objworlddisplay_savefile, Instance).sprite(sprworlddisplay_savefile).depth(-9e7);

// ---- Markers in the worlds' rooms: passing one makes the banner last

MARKER(objwaterlocation_norm);
MARKER(objwaterlocation);

class objrichesreeflocation_norm : public Instance {
    void created() override { remember(WorldNumber::picnic); }
};
OBJECT(objrichesreeflocation_norm, Instance).no_sprite();

class objdesolatelocation_norm : public Instance {
    void created() override {
        remember(WorldNumber::dunes);
        if (!exists<objrichesreeflocation_norm>()) return;
        delete_file(world_of(WorldNumber::picnic).file());
        destroy_all<objrichesreeflocation_norm>();
    }
};
OBJECT(objdesolatelocation_norm, Instance).no_sprite();

class objpinklocation_norm : public Instance {
    void created() override {
        remember(WorldNumber::sweets);
        if (!exists<objwaterlocation_norm>()) return;
        delete_file(world_of(WorldNumber::sunken).file());
        destroy_all<objwaterlocation_norm>();
    }
};
OBJECT(objpinklocation_norm, Instance).no_sprite();
