// The room is divided into spots. Again and again the search takes the most promising one, goes back to the best
// moment at which he was there, and tries each move from it. Every visit makes a spot less promising, so that where
// the straight way fails, the search spreads ever farther back and aside.
#include "walking/search.h"

#include <deque>
#include <queue>
#include <unordered_map>

#include "physics/terrain.h"
#include "player/death.h"
#include "player/player.h"
#include "player/weapons.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "walking/aim.h"

class Door;

namespace {

// All in pixels of way
constexpr double cost_of_a_visit = 4, and_for_each_before = 0.5;
constexpr double cost_of_a_wound = 400;  // his health has to last through all rooms to come
constexpr double worth_of_a_leg = 150;
constexpr double axe_reach = 64;  // from farther away no swing is tried

constexpr int runners_repeats = 2;  // he cannot wait, so being somewhere a little later is seldom worth anything
constexpr int waits_every = 4;      // visits to a spot
constexpr std::size_t most_lines_kept = 3 << 20;  // some 200 MB
constexpr int frames_worth_a_visit = 100;         // long scenes use up his patience too
constexpr int longest_room = 15 * 60 * 60;        // frames

struct Move {
    enum Use { always, on_foot, for_the_run_up, climbing, striking } use;
    const char* keys;
};

// No key changes faster than every 8 frames, but for the two taps of a dash. The odd lengths vary where he takes off.
constexpr Move moves[] = {
    {Move::on_foot, "right 8"},
    {Move::on_foot, "left 8"},
    {Move::on_foot, "right+z 8"},
    {Move::on_foot, "left+z 8"},
    {Move::always, "wait 8"},
    {Move::always, "z 8"},
    {Move::always, "down 8"},
    {Move::always, "wait 11"},
    {Move::for_the_run_up, "right 11"},
    {Move::for_the_run_up, "left 11"},
    {Move::for_the_run_up, "wait 40"},
    {Move::for_the_run_up, "wait 4, right 4, wait 4, right 8"},
    {Move::for_the_run_up, "wait 4, left 4, wait 4, left 8"},
    {Move::climbing, "up 8"},
    {Move::striking, "x 8"},
    {Move::striking, "right+x 20"},  // until the blow has fallen
    {Move::striking, "left+x 20"},
    {Move::striking, "right+x 8, wait 12"},
    {Move::striking, "left+x 8, wait 12"},
    {Move::striking, "z+x 8"},
};

template <class Entry>
using BestFirst = std::priority_queue<Entry, std::pmr::vector<Entry>, std::greater<>>;

objPlayer* on_foot() { return first<objPlayer>(); }
double health() { return on_foot() ? on_foot()->hp : 0; }

int swing() {
    const objAxe* axe = first<objAxe>();
    return axe && axe->attacking ? 1 + axe->attack / 8 : 0;
}

bool is_in_reach(const Aim& aim) { return aim.wants_blows() && distance(feet_of(*hero()), aim.place) < axe_reach; }

bool is_worth_trying(const Move& move, const Aim& aim) {
    const objPlayer* he = on_foot();
    if (!he) return move.use == Move::always;
    switch (move.use) {
        case Move::for_the_run_up: return he->ground;
        case Move::climbing: return first_in<Door>(he->box().grown(16)) || first_in<objLadder>(he->box().grown(16));
        case Move::striking: return is_in_reach(aim) && !swing();
        default: return true;
    }
}

// Two moments in one spot that agree in this are much the same, so the second one is tried later.
std::uint64_t posture(const Aim& aim, bool holds_jump) {
    const Instance& he = *hero();
    auto in = [](double value, double steps) { return std::floor(value / steps); };
    std::uint64_t key = mixed({in(he.x, 4), in(he.y, 4), in(he.x - he.previous.x, 2), in(he.y - he.previous.y, 2),
                               double(holds_jump), double(swing())});
    if (const objPlayer* body = on_foot()) key = mixed({double(body->state), body->move_speed}, key);
    if (is_in_reach(aim)) key = mixed({in(aim.place.x, 16), in(aim.place.y, 16)}, key);
    for (const Instance* lift : info<objBlock>.moving)
        if (distance(lift->place(), he.place()) < 128) key = mixed({in(lift->x, 16), in(lift->y, 16)}, key);
    return key;
}

class Search {
public:
    explicit Search(Pilot& pilot) : pilot(pilot), aims(pilot, rewinder), full_health(health()) {}
    Keys run(int patience);

private:
    struct Node {
        int parent = -1, move = 0, depth = 0;
        Aim aim;
        double to_go = 0;
        bool visited = false;
        std::optional<Rewinder::Moment> moment;
    };
    struct Spot {
        double cost = 0;
        BestFirst<std::tuple<int, int, int>> waiting;  // how often its posture was seen before, its frame, the node
        std::priority_queue<std::pair<int, int>, std::pmr::vector<std::pair<int, int>>> standing;  // the latest first
        int visits = 0;
    };

    Pilot& pilot;
    const std::vector<Keys> keys = [] {
        std::vector<Keys> read;
        for (const Move& move : moves) read.push_back(read_keys(move.keys));
        return read;
    }();
    Rewinder rewinder;
    Aims aims;
    const double full_health;
    const int began = pilot.run.frame;

    std::pmr::deque<Node> nodes;
    std::pmr::unordered_map<std::uint64_t, Spot> spots;
    std::pmr::unordered_map<std::uint64_t, int> postures;
    std::pmr::unordered_map<std::uint64_t, double> legs;  // what is to go when each is over
    BestFirst<std::pair<double, std::uint64_t>> promising;
    int furthest = 0, furthest_frame = 0, visits = 0, last_success = 0;
    Point furthest_place{};
    int kept_every = 4;  // moves; the moments between are played again
    std::size_t lines_kept = 0;

    void note(int parent, int move);
    int next_node();
    void keep(int node, Rewinder::Moment moment);
    void return_to(int node);
    std::optional<int> way_out_of(int node);
    std::string where_he_is_stuck() const;
};

// The game stands where `move` has taken it from `parent`.
void Search::note(int parent, int move) {
    const Node before =
        parent < 0 ? Node{.depth = -1} : Node{0, 0, nodes[parent].depth, nodes[parent].aim, nodes[parent].to_go};
    Aim aim = aims.now(before.aim);
    if (aim.kills_in_reach < before.aim.kills_in_reach) return;  // a resident has died by himself
    double to_go = aim.way + legs.try_emplace(aim.leg, before.to_go - worth_of_a_leg - aim.way).first->second;
    double wounds = exists<FatalScene>() ? 0 : std::max(0.0, full_health - health());
    Point he = feet_of(*hero());
    double phase = aim.kind == Aim::time ? pilot.run.frame / 12 : aim.kind == Aim::foe ? pilot.run.frame / 60 : 0;
    double fighting = is_in_reach(aim) + 2 * (swing() > 0);
    std::uint64_t where =
        mixed({std::floor(he.x / tile_size), std::floor(he.y / tile_size), phase, fighting, wounds}, aim.leg);
    std::uint64_t how = posture(aim, keys[move].back().held['Z']) ^ where;
    if (postures[mixed({double(pilot.run.frame / 8)}, how)]++ > 0) return;
    if (!on_foot() && postures[how] >= runners_repeats) return;

    int node = static_cast<int>(nodes.size());
    nodes.push_back({parent, move, before.depth + 1, aim, to_go});
    auto [place, is_new] = spots.try_emplace(where);
    Spot& spot = place->second;
    if (is_new) spot.cost = to_go + cost_of_a_wound * wounds;
    if (spot.waiting.empty()) promising.push({spot.cost, where});
    spot.waiting.push({postures[how]++, pilot.run.frame, node});
    if (on_foot() && on_foot()->on_ground()) spot.standing.push({pilot.run.frame, node});

    if (node > 0 && to_go >= nodes[furthest].to_go) return;
    furthest = node;
    furthest_place = he;
    furthest_frame = pilot.run.frame;
    last_success = visits;
}

int Search::next_node() {
    std::uint64_t where = promising.top().second;
    promising.pop();
    Spot& spot = spots[where];
    // Where nothing else has helped, waiting may: a lift comes, or somebody goes.
    bool waits = ++spot.visits % waits_every == 0 && !spot.standing.empty();
    int node = waits ? spot.standing.top().second : std::get<2>(spot.waiting.top());
    nodes[node].visited = true;
    while (!spot.standing.empty() && nodes[spot.standing.top().second].visited) spot.standing.pop();
    while (!spot.waiting.empty() && nodes[std::get<2>(spot.waiting.top())].visited) spot.waiting.pop();
    spot.cost += cost_of_a_visit + and_for_each_before * spot.visits;
    if (!spot.waiting.empty()) promising.push({spot.cost, where});
    return node;
}

void Search::keep(int node, Rewinder::Moment moment) {
    if (nodes[node].depth % kept_every != 0) return;
    lines_kept += moment.lines.size();
    nodes[node].moment = std::move(moment);
    if (lines_kept < most_lines_kept) return;
    kept_every *= 2;
    for (Node& each : nodes) {
        if (!each.moment || each.depth % kept_every == 0) continue;
        lines_kept -= each.moment->lines.size();
        each.moment.reset();
    }
}

void Search::return_to(int node) {
    if (nodes[node].moment) return rewinder.back_to(*nodes[node].moment);
    return_to(nodes[node].parent);
    pilot.follow(keys[nodes[node].move]);
}

// Tries each move, and tells if one of them ends the room.
std::optional<int> Search::way_out_of(int node) {
    return_to(node);
    Rewinder::Moment moment = rewinder.now();
    int frame = pilot.run.frame;
    std::bitset<std::size(moves)> worth;
    for (std::size_t move = 0; move < std::size(moves); move++)
        worth[move] = is_worth_trying(moves[move], nodes[node].aim);
    for (int move = 0; move < std::ssize(moves); move++) {
        if (!worth[move]) continue;
        rewinder.back_to(moment);
        pilot.follow(keys[move]);
        if (pilot.is_out() && nodes[node].aim.kind != Aim::waypoint) return move;
        if (pilot.plays()) note(node, move);
        visits += (pilot.run.frame - frame) / frames_worth_a_visit;
    }
    keep(node, std::move(moment));
    return {};
}

Keys Search::run(int patience) {
    note(-1, 0);
    nodes[0].moment = rewinder.now();
    for (; !promising.empty() && visits - last_success < patience; visits++) {
        int node = next_node();
        std::optional<int> last = way_out_of(node);
        if (!last && pilot.plays() && pilot.run.frame - began > longest_room) break;
        if (!last) continue;
        std::vector<int> backwards{*last};
        for (; node > 0; node = nodes[node].parent) backwards.push_back(nodes[node].move);
        Keys way;
        for (auto move = backwards.rbegin(); move != backwards.rend(); move++)
            for (const Chord& chord : keys[*move]) append(way, chord);
        return way;
    }
    fail(where_he_is_stuck());
}

std::string Search::where_he_is_stuck() const {
    const Aim& aim = nodes[furthest].aim;
    if (!std::ranges::count(room_order(), room.name))
        return "its door leads nowhere, since the room is missing in state/room_names.h";
    if (aim.kills_in_reach < pilot.kills_wanted)
        return "its residents bring the count to " + std::to_string(aim.kills_in_reach) + ", not to " +
               std::to_string(whole(pilot.kills_wanted));
    if (aim.kind == Aim::time)
        return "he sees no way out, and none has come after " + std::to_string((furthest_frame - began) / 60) +
               " seconds";
    return "he does not get to " + told(aim) + "; he comes as far as column " +
           std::to_string(whole(furthest_place.x) / tile_size) + ", row " +
           std::to_string(whole(furthest_place.y) / tile_size);
}

}

Keys search_way(Pilot& pilot, int patience) {
    Answer found = try_out(pilot, [&] {
        for (const Sprite* sprite : all_sprites())  // shapes that are first needed later would be drawn anew each time
            for (int frame = 0; sprite->exact && frame < sprite->frames; frame++) sprite->frame(frame);
        return as_text(Search(pilot).run(patience));
    });
    if (!found.good) fail(found.text);
    return read_keys(found.text);
}
