// Strips that tell in which world the game stands: one under the pause, one beside the old continue menu.
#include "framework/banners.h"

#include "art/interface_pictures.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/save_files.h"

namespace {

// Flags that only the banner beside a saved game knows.
struct BesideTheSave {
    // These flags live beside the global ones, so showing a saved game's world does not change the
    // banner of the game being played.
    NAMED(bool, richeslocationdisplay, false);
    NAMED(bool, unknownlocationdisplay, false);
    NAMED(bool, cloudstoheavenlocationdisplay, false);
    NAMED(bool, prisonlevellocationdisplay, false);
    NAMED(bool, shadowlandslevellocationdisplay, false);
} beside;

// The members are references, so code can set the flags through a const World while the table
// itself stays fixed.
struct World {
    Named<bool>& shown;   // while playing
    Named<bool>& stored;  // beside a saved game
    const saved::Flag& file;
};

// The order must be that of WorldNumber: world_of() uses the number as an index, and the displays
// use the index as their frame. Dunes, frost and sweets name one flag for both uses, so
// remembering or ending one of them also changes what shows while playing.
const World worlds[] = {
    {global.richesreeflocationdisplay, beside.richeslocationdisplay, saved::in_picnic},
    {global.desolatedemiselocationdisplay, global.desolatedemiselocationdisplay, saved::in_dunes},
    {global.frostbitelocationdisplay, global.frostbitelocationdisplay, saved::in_frost},
    {global.world4locationdisplay, beside.unknownlocationdisplay, saved::in_sunken},
    {global.pinkparadiselocationdisplay, global.pinkparadiselocationdisplay, saved::in_sweets},
    {global.world6locationdisplay, beside.cloudstoheavenlocationdisplay, saved::in_clouds},
    {global.world7locationdisplay, beside.prisonlevellocationdisplay, saved::in_prison},
    {global.world8locationdisplay, beside.shadowlandslevellocationdisplay, saved::in_mind},
};

const World& world_of(WorldNumber number) { return worlds[static_cast<int>(number)]; }

void remember(WorldNumber number) {
    const World& world = world_of(number);
    world.stored = true;
    world.file.set(true);
}

}

void world_is_over(WorldNumber number) {
    world_of(number).stored = false;
    world_of(number).file.forget();
}

class objworlddisplay : public Instance {
public:
    void created() override {
        animation_speed = 0;
        step();  // not the first world for a frame
    }
    void step() override {
        // There is no break, so the last flag set wins: picnic (0) and frost (2) together give
        // frame 2. With none set the frame stays as it was.
        for (std::size_t i = 0; i < std::size(worlds); i++)
            if (worlds[i].shown) frame = static_cast<double>(i);
        const int rooms_own = about_this_room().banner;
        // Coming after the loop, a room's own banner overrules the flags.
        if (rooms_own >= 0) frame = rooms_own;
        if (rooms_own == AboutRoom::no_banner) visible = false;
    }
};
OBJECT(objworlddisplay, Instance).sprite(sprworlddisplay).depth(-9e7);

class objworlddisplay_savefile : public Instance {
public:
    void created() override {
        animation_speed = 0;
        // The files must be read before step() picks a frame. For the worlds with one shared flag
        // this also sets what shows while playing.
        for (const World& world : worlds) world.stored = world.file.get();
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
        // This works only if the picnic marker was created first; one made later would write its
        // entry again. The flag in memory is left alone, but dunes (1) wins over picnic (0) in the
        // displays anyway.
        if (!exists<objrichesreeflocation_norm>()) return;
        saved::in_picnic.forget();
        destroy_all<objrichesreeflocation_norm>();
    }
};
OBJECT(objdesolatelocation_norm, Instance).no_sprite();

class objpinklocation_norm : public Instance {
    void created() override {
        remember(WorldNumber::sweets);
        // The same replacement as in the dunes: the marker of the sunken world must already be
        // there, and sweets (4) outranks sunken (3) in the meantime.
        if (!exists<objwaterlocation_norm>()) return;
        saved::in_sunken.forget();
        destroy_all<objwaterlocation_norm>();
    }
};
OBJECT(objpinklocation_norm, Instance).no_sprite();
