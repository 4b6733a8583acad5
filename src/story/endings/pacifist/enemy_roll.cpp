// Everybody by name, world under world, on a scroll as tall as six screens. Its ground is painted piece by piece as it
// comes into view; those who stand on it are drawn where they are, and breathe.
#include "art/brush.h"
#include "art/effect_pictures.h"
#include "art/fonts.h"
#include "art/ground.h"
#include "art/lettering.h"
#include "cast/steward.h"
#include "runtime/game.h"
#include "runtime/pieced_picture.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/witnesses.h"
#include "story/opening/origin_poses.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/land.h"
#include "worlds/trials/corn_dog/devil_pictures.h"
#include "worlds/trials/cube.h"

class objCalm;
class objSolidBlock;
class objTransition;
class objcreditsfade_3;

namespace {

constexpr int width = 352, rod = 7, giant = 100;  // who is taller goes on through the ceiling
constexpr double edge = 3;                        // stays free beside the outermost names

// Refers to the resident without copying, so the lists from neighbourhoods() must live as long as
// the scroll.
struct Place {
    const Resident& who;
    double x, floor;
};
// top and bottom are pixels on the scroll, while floors are counted in tiles from the storey's own
// top. Without an aside the title is smaller and sits higher.
struct Storey {
    const char *name, *aside;
    const WorldLook& look;
    int top, bottom;
    std::vector<int> floors;
    std::shared_ptr<GroundPlan> ground;
};

class Scroll {
public:
    std::vector<Place> places;
    int height = rod;

    // height is the running end of the scroll: it starts below the upper rod, each add() builds on
    // from there, and the lower rod is added last.
    Scroll() {
        add({"THE RESIDENTS", "in order of not being killed", picnic_look}, {}, 4);
        for (const Neighbourhood& here : neighbourhoods()) add({here.name, nullptr, here.look}, here.rows, 1);
        add({"NOBODY IS MISSING", "Thank you.", mind_look}, {}, 6);
        height += rod;
    }
    // Works in scroll coordinates throughout, so neighbouring pieces fit together whatever order
    // they are painted in.
    void paint(Picture& piece, int left, int top) const {
        for (const Storey& storey : storeys)
            if (storey.bottom > top && storey.top < top + piece.height) paint_storey(piece, left, top, storey);
        Canvas canvas(piece, left, top);
        const Letters letters{.font = &fnt_options, .colour = Cream, .across = 0.5};
        for (const Place& place : places) {
            // A plate hangs 4 to 15 pixels below its floor. One whose floor lies 10 above this
            // piece still reaches 5 pixels into it, so it must not be skipped.
            if (place.floor <= top - tile_size || place.floor >= top + piece.height) continue;
            const double half = std::ceil(text_size(place.who.known_as, letters).width / 2) + 3;
            const Box plate{place.x - half, place.floor + 4, place.x + half, place.floor + 15};
            canvas.box(plate, Ink);
            // One pixel narrower and one taller at each end than the box before it; together they
            // make a plate with its corners cut.
            canvas.box({plate.left + 1, plate.top - 1, plate.right - 1, plate.bottom + 1}, Ink);
            canvas.text(place.who.known_as, place.x, place.floor + 5, letters);
        }
        for (double edge : {0, height - rod}) {
            canvas.box({0, edge, width, edge + rod}, Wood[3]);
            canvas.box({0, edge + 1, width, edge + 3}, Wood[1]);
        }
    }

private:
    std::vector<Storey> storeys;

    void add(Storey storey, const std::vector<std::vector<Resident>>& rows, int sky) {  // tiles above the first row
        storey.top = height;
        int tiles = sky;
        for (const auto& row : rows) {
            // Giants do not count, or a single one would push the whole row down. A row of giants
            // alone gets the least room, two tiles.
            int tallest = 0;
            for (const Resident& who : row)
                if (who.picture.height < giant) tallest = std::max(tallest, who.picture.height);
            // The space over a row, in tiles. With one tile of sky and a tallest of 40 pixels, the
            // first floor is tile 4, and the floor itself takes one more.
            tiles += tallest > 60 ? 4 : tallest > 36 ? 3 : 2;
            // Everyone stands in the middle of an equal share of the width. In a row of four the
            // first is at 3 + 346 / 8 = 46.25.
            for (std::size_t i = 0; i < row.size(); i++)
                places.push_back({row[i], std::lerp(edge, width - edge, (i + 0.5) / row.size()),
                                  height + tiles * double(tile_size)});
            storey.floors.push_back(tiles++);
        }
        // The map can be made only now, when the rows have settled how many tiles it needs.
        TileMap map(width / tile_size, tiles);
        for (int floor : storey.floors)
            for (int column = 0; column < map.columns; column++) map.set(column, floor, '#');
        storey.ground = std::make_shared<GroundPlan>(map, storey.look);
        storey.bottom = height += tiles * tile_size;
        storeys.push_back(std::move(storey));
    }

    static void paint_storey(Picture& piece, int left, int top, const Storey& storey) {
        const WorldLook& look = storey.look;
        for (int y = std::max(top, storey.top); y < std::min(top + piece.height, storey.bottom); y++) {
            const double low = (y - storey.top) / double(storey.bottom - storey.top);
            // Under the last floor there is no next one. A value this far down keeps the hills out
            // of sight there.
            int next_floor = storey.bottom + 100;
            for (int floor : storey.floors)
                if (storey.top + floor * tile_size > y)
                    next_floor = std::min(next_floor, storey.top + floor * tile_size);
            for (int x = left; x < left + piece.width; x++) {
                // The crest lies 4 to 18 pixels above the next floor. That floor also shifts the
                // wave, so the hills vary from row to row.
                const double hill = next_floor - 11 - 5 * std::sin(x * 0.036 + next_floor) - 2 * std::sin(x * 0.09);
                piece.at(x - left, y - top) =
                    y > hill ? mix(look.hills[0], look.sky[1], 0.35) : brush::shade(look.sky, low, x, y);
            }
        }
        draw_terrain(piece, left, top - storey.top, *storey.ground);
        // The word is drawn straight onto the piece, so left and top are subtracted here. The
        // aside goes through a Canvas that does this itself.
        const Point title{width / 2.0 - left, storey.top + (storey.aside ? 28.0 : 11.0) - top};
        draw_tofu_word(piece, storey.name, title, {.height = storey.aside ? 20.0 : 13.0, .ramp = Gold});
        if (storey.aside)
            Canvas(piece, left, top)
                .text(storey.aside, width / 2.0, storey.top + 44,
                      {.font = &font_dialogue, .colour = Cream, .across = 0.5, .outline = Ink});
    }
};

}

// ---- It rises slowly, until the last of them has been seen

class objEnemyCredits : public Instance {
public:
    static constexpr double slowly = 0.2, at_last = 3;  // pixels a frame

    void created() override {
        move(slowly, 90);
        // Where these two stand follows from its length: it hurries once its lower rod is in view, and the light goes
        // out when that has been gone for a while.
        constexpr double until_dark = at_last * 165;
        // Negative when the scroll is taller than the view: the y at which its lower end meets the
        // lower edge of the view. Both markers stand above that, and the scroll rises to them.
        const double last_view = view.height - content.height;
        create(info<objCalm>, 168, last_view - tile_size);
        create(info<objSolidBlock>, 168, last_view - view.height - until_dark).stretch.y = 0.125;
    }
    void hurry() { move(at_last, 90); }
    void arrive() { alarm[0] = 1; }
    void alarm0() override { create<objcreditsfade_3>(176, 0); }
    void end_step() override {
        // Steps through the columns of the row just below the view and begins again at the width,
        // so drawing seldom has to paint a whole row at once.
        time++;
        // The next row of pieces is painted beforehand, one a frame.
        ground.get(time * PiecedPicture::piece_size % width, whole(view.height - y) + PiecedPicture::piece_size);
    }
    void draw(Canvas& canvas) override {
        // Moved by whole pixels, so that the ground and those who stand on it shift together.
        Canvas scroll(canvas.target, canvas.left, canvas.top - whole(y), canvas.zoom);
        ground.draw(scroll);
        int number = 0;
        for (const Place& place : content.places) {
            // Counted before the skip, so everyone keeps his own rhythm. Counting just the visible
            // ones would make all of them jump when somebody scrolls away.
            number += 3;
            if (place.floor < scroll.top || place.floor > scroll.top + 320) continue;
            const Sprite& picture = place.who.picture;
            if (picture.height < giant) {
                draw_standing(scroll, picture, time / 9.0 + number, place.x, place.floor);
            } else {
                // The lowest 31 rows of a giant are shown, from 30 above the floor. Of a picture
                // 130 high, that is row 99 and below.
                const double cut = picture.height - 31.0;
                scroll.part(picture.frame(time / 14.0), {0, cut, double(picture.width), double(picture.height)},
                            place.x - picture.width / 2, place.floor - 30);
            }
        }
    }

private:
    int time = 0;
    const Scroll content;
    // Its painter reads content through this, so the object must stay where it was built, and
    // content has to be ready before the first piece is asked for.
    PiecedPicture ground{[this](Picture& piece, int left, int top) { content.paint(piece, left, top); }};
};
OBJECT(objEnemyCredits, Instance)
    .no_sprite()
    .depth(-100)           // before the grass
    .box(-176, 0, 176, 2)  // only its upper edge touches
    .touches<objCalm>(&objEnemyCredits::hurry)
    .touches<objSolidBlock>(&objEnemyCredits::arrive);

MARKER(objCalm);

// ---- What it has hidden all the while

const Sprite sprHead_content = steward::head("sprHead_content", 12, {.lid = 1, .anger = -4, .smile = 0.8, .nod = 8});

static void after_lunch(RoomPlan& room) {
    // Has to agree with the top of the ground in the room's map below; change the two together.
    constexpr double floor = 192;
    decorate(room,
             {{sprDecorTree, 1.4, 1}, {sprDecorLantern, 19.6}, {sprDecorPicnic, 8.2, 2}, {sprDecorPicnic, 14.6, 5}});
    invite(room, sprHead_content, 74, floor + 5, {.pace = 0.06});
    invite(room, sprvunt_rest_origin, 176, floor, {.pace = 0.02});
    invite(room, spr_demoncube_content, 196, floor);
    invite(room, spr_demon_sit_hug, 240, floor + 10, {.pace = 0});
    invite(room, sprTom_nightwatch, 296, floor, {.pace = 0.06});
    invite(room, sprZzz, 186, floor - 24, {.pace = 0.08});
    invite(room, sprZzz, 262, floor - 24, {.pace = 0.08});
}

ROOM(roomENEMYCREDITS, Picnic) {
    // The picnic fills the room from the start, and the scroll hangs in front of it. Its middle is
    // at 176, so its box of 176 to each side spans the full width of the scroll.
    plan.map(R"(











######################
######################
)")
        .like(after_lunch)
        .place<objEnemyCredits>(176, 0)
        .place<objTransition>(0, 0);
}
