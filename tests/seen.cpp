// Whoever is there is also seen: without him the picture would be another.
#include <set>

#include "visit.h"

namespace {

bool is_missed(Instance& it) {
    auto pixels = []() -> const std::vector<Colour>& {
        seed_chance(1);
        return game::draw_frame().pixels;
    };
    static std::vector<Colour> with_him;
    with_him = pixels();
    it.visible = false;
    const bool is_another = pixels() != with_him;
    it.visible = true;
    return is_another;
}

bool is_seen(Instance& it) {
    if (is_missed(it)) return true;
    const View before = view;  // which he may have left
    const Point middle = it.sprite
                             ? it.place() - it.sprite->origin + Point{it.sprite->width / 2.0, it.sprite->height / 2.0}
                             : it.box().middle();
    view.x = std::floor(middle.x - view.width / 2);
    view.y = std::floor(middle.y - view.height / 2);
    const bool is_there = is_missed(it);
    view = before;
    return is_there;
}

// Some hide for a while, fade in or blink.
bool shows_himself(const Instance& it) {
    return it.visible && it.opacity > 0.05 &&
           (!it.sprite || std::ranges::any_of(it.sprite->frame(it.frame).pixels, [](Colour c) { return c.opacity(); }));
}

// Who brings his picture along. Heads of families are left out: some need what only their members say.
std::vector<const Type*> soloists() {
    Playground ground;
    create<objPlain>(0, 0);  // from now on types know what their parents have
    std::set<const Type*> heads;
    for (const Type* type : all_types()) heads.insert(type->parent);
    std::vector<const Type*> kinds = all_types();
    std::erase_if(kinds,
                  [&](const Type* it) { return !it->make || !it->sprite.value_or(nullptr) || heads.contains(it); });
    return kinds;
}

// clang-format off
const std::set<std::string_view> seen_only_in_their_scenes{  // they wait for company or for light, or have gone below
    "CurtainUpOnLoser", "Daybreak", "Footsteps", "JamTrail", "QueenOnTheSky", "QuicksandBed", "demonqueen_charge_orb1",
    "objDemonicEye_death_left", "objDemonicEye_death_right", "objTeller", "obj_demoncube_timer", "obj_menu_loadgame",
    "objcursor", "objdemonboss_cubedefeat"};
// clang-format on

}

TEST_CASE("whoever has a picture is seen, wherever he is put and for as long as he is there") {
    for (const Type* kind : soloists()) {
        if (seen_only_in_their_scenes.contains(kind->name)) continue;
        CAPTURE(kind->name);
        Playground ground;
        create(*kind, 176, 112);
        for (int frame = 1; frame <= 200 && requested_room().empty(); frame++) {
            play();
            Instance* it = first(*kind);
            if (!it) break;
            if ((frame == 15 || frame == 200) && shows_himself(*it)) CHECK(is_seen(*it));
        }
    }
}

TEST_CASE("whoever is given his picture by a room, or draws himself, is seen there") {
    std::map<const Type*, bool> seen;
    for (const Type* kind : soloists()) seen[kind] = true;
    for (std::string_view name : room_order()) {
        Visit visit(name);
        for (int frame = 0; frame < 60 && room.name == name && !game::ended(); frame++) {
            read_on(frame);
            visit.go_on();
        }
        wake_inside({0, 0, room.width, room.height});
        for (Instance& it : all<Instance>()) {
            const bool has_a_body = it.sprite || (it.type.box && it.type.handles & handles_draw);
            if (has_a_body && shows_himself(it) && !seen[&it.type]) seen[&it.type] = is_seen(it);
        }
    }
    for (auto [kind, is_seen] : seen) CHECK_MESSAGE(is_seen, kind->name, " is there, and nobody sees it");
}
