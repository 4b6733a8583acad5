/*
 * Helpers that hardly touch each other: a shuffled list of instances, text splitting, rounding by
 * chance, a drifting picture layer, speech bubbles and the reading of old saves. The layer's
 * factory fills the fields that step and draw use from then on. The bubble functions write into a
 * BubbleOwner and into the bubble he already holds.
 */
#include "workshop/spare_parts.h"

#include <fstream>

#include "art/fonts.h"
#include "framework/dialogue.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/save_files.h"

class boatlegtrans_2;
class objObserver;
class objPlayer1;

// Walks from the last place to the second and swaps each with a random one up to and including
// itself. The size is cast to int so that an empty list starts at -1 and skips the loop.
std::vector<Instance*> instance_list_random(const Type& type) {
    std::vector<Instance*> list;
    for (Instance& it : all(type)) list.push_back(&it);
    for (int last = static_cast<int>(list.size()) - 1; last > 0; last--)
        std::swap(list[last], list[random_whole(0, last)]);
    return list;
}

std::vector<std::string> string_split(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    // An empty separator would be found at 0 for ever without taking anything off, so it leaves
    // the text whole. "a,,b" at "," gives "a", an empty piece and "b"; there is at least one
    // piece.
    for (std::size_t at; !separator.empty() && (at = text.find(separator)) != text.npos;) {
        pieces.emplace_back(text.substr(0, at));
        text.remove_prefix(at + separator.size());
    }
    pieces.emplace_back(text);
    return pieces;
}

double round_chance(double number) {
    const double below = std::floor(number);
    return below + percent_chance(100 * (number - below));
}

// ---- A backdrop made on the spot

void objParallaxLayer::step() {
    x += x_speed;
    y += y_speed;
}

void objParallaxLayer::draw(Canvas& canvas) {
    if (image)
        canvas.tiled(image->frame(frame), x + view.x * x_follow, y + view.y * y_follow,
                     {.opacity = opacity, .tint = tint});
}
OBJECT(objParallaxLayer, Instance).no_sprite();

objParallaxLayer& create_parallax_layer(const Sprite& image, Point follow, Point speed, Point place, double depth,
                                        Colour tint, double opacity) {
    auto& layer = create<objParallaxLayer>(place.x, place.y);
    // Only the address is kept, so the sprite must outlive the layer.
    layer.image = &image;
    layer.x_follow = follow.x;
    layer.y_follow = follow.y;
    layer.x_speed = speed.x;
    layer.y_speed = speed.y;
    layer.depth = depth;
    layer.tint = tint;
    layer.opacity = opacity;
    return layer;
}

// ---- Bubbles

void SpeechBubble::draw(Canvas& canvas) {
    const Letters letters{.font = &fnt_options, .colour = black, .across = 0.5, .down = 1};
    const Size size = text_size(m, letters);
    // x and y are the middle of the text's lower edge, so a text 40 wide gets a box from x - 24 to
    // x + 24.
    canvas.box({x - size.width / 2 - 4, y - size.height - 3, x + size.width / 2 + 4, y + 2}, white);
    canvas.triangle({x - 3, y + 2}, {x + 3, y + 2}, {x, y + 7}, white);
    canvas.text(m, x, y, letters);
}
OBJECT(SpeechBubble, Instance).no_sprite();

SpeechBubble* createMessage(BubbleOwner& owner, std::string_view message) {
    owner.message = message;
    if (owner.bt) owner.bt->m = message;
    return owner.bt.get();
}

SpeechBubble* createSpeech(BubbleOwner& owner, std::string_view text, bool important) {
    owner.m = text;
    owner.important = important;
    if (owner.bs) {
        owner.bs->m = text;
        if (important) owner.bs->canskip = false;
    }
    return owner.bs.get();
}

// ---- Once part of scenes

void scr_genoyes() {
    if (const auto* player = first(info<objPlayer1>)) create<objObserver>(player->x, player->y);
}

void scr_killlegs(int, bool) {
    textbox_put_away();
    destroy_all<boatlegtrans_2>();
}

void Script180() {}

// ---- Old saves: a room by its number in the order of rooms, and a count by itself

void scr_loadgame() {
    std::ifstream file(save_folder() + "/savegame");
    std::size_t number;
    // The reading has to succeed before number is compared, since without a file it holds no
    // value. A number past the last room changes nothing either.
    if (file >> number && number < room_order().size()) go_to(room_order()[number]);
}

void scr_loadk() { kill_counter_set(saved::developers_kill_counter.get()); }
void scr_savek() { saved::developers_kill_counter.set(kill_counter_get()); }
