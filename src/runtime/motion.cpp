// Built-in motion, paths and timelines.
#include "runtime/world.h"

// The list's size is read once, so instances appended by a handler wait for the next frame.
// Moments must be sorted by frame, since the loop halts at the first that is not yet due.
void World::run_timelines() {
    auto& everybody = info<Instance>.moving;
    for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
        Instance& it = *everybody[i];
        Performance* now = it.performance.get();
        if (!now || !now->timeline || !it.is_awake()) continue;
        int take = now->takes;
        // A handler may freeze its instance, stop the timeline or start another, so all of that is
        // asked again before each moment. `next` rises before act() runs; otherwise it would skip
        // the first moment of a timeline begun in there.
        while (it.is_awake() && now->takes == take && now->timeline && now->next < now->timeline->moments.size() &&
               now->timeline->moments[now->next].frame <= now->frame)
            now->timeline->moments[now->next++].act(it);
        // A timeline begun by a handler keeps its frame 0 for the next call.
        if (now->takes != take || !now->timeline) continue;
        now->frame++;
        if (now->next == now->timeline->moments.size()) now->timeline = nullptr;
    }
}

void Instance::perform(const Timeline& timeline) {
    if (!performance) performance = std::make_unique<Performance>();
    *performance = {&timeline, 0, 0, performance->takes + 1};
}

void Instance::stop_timeline() {
    if (performance) performance->timeline = nullptr;
}

void Instance::follow(const Path& path, double speed) {
    double along = speed < 0 ? path.length : 0;  // backwards it begins at the end
    Point first = path.at(along);
    // Unless the path has room coordinates, it is shifted to begin where the instance stands: at
    // (100, 50) with a first point of (10, 0), the shift is (90, 50).
    journey = std::make_unique<Journey>(Journey{path, speed, along, path.room_coordinates ? Point{} : place() - first});
    if (path.room_coordinates) {
        x = first.x;
        y = first.y;
    }
}

void Instance::leave_path() { journey.reset(); }

static void travel(Instance& it, std::unique_ptr<Journey>& journey) {
    Journey& way = *journey;
    double length = way.path.length;
    way.along += way.speed;
    double beyond = way.speed < 0 ? -way.along : way.along - length;
    bool over = beyond >= 0;
    if (over && way.path.end != Path::stop) {
        Point whole_way = way.path.at(length) - way.path.at(0);
        if (way.path.end == Path::go_on) way.from = way.speed < 0 ? way.from - whole_way : way.from + whole_way;
        if (way.path.end == Path::back) way.speed = -way.speed;
        // With length 100, going from 95 at speed 10 leaves a rest of 5: `back` turns round to 95,
        // the others go on from 5. fmod keeps the rest below one length.
        double rest = length > 0 ? std::fmod(beyond, length) : 0;
        way.along = way.speed < 0 ? length - rest : rest;
    }
    Point place = way.from + way.path.at(way.along);
    // Replaces what the velocity added in this frame.
    it.x = place.x;
    it.y = place.y;
    // Last, because `way` refers into the journey.
    if (over && way.path.end == Path::stop) journey.reset();
}

void World::move() {
    auto& everybody = info<Instance>.moving;
    for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
        Instance& it = *everybody[i];
        if (!it.is_awake()) continue;
        if (it.friction != 0 && it.speed != 0) it.speed = approach(it.speed, 0, it.friction);
        if (it.gravity != 0) {
            Point pull = polar(it.gravity, it.gravity_direction);
            it.velocity.set(it.velocity.x + pull.x, it.velocity.y + pull.y);
        }
        it.x += it.velocity.x;
        it.y += it.velocity.y;
        if (it.journey) travel(it, it.journey);
    }
}

void Instance::move(double new_speed, double new_direction) { velocity.set_polar(new_speed, new_direction); }

void Instance::move_toward(Point target, double new_speed) {
    // Sets the course once; without another call it runs past the target.
    move(target == place() ? 0 : new_speed, direction_to(place(), target));
}

Path::Path(const char* name, std::vector<Point> way, bool closed) : name(name), points(std::move(way)) {
    if (closed && !points.empty()) points.push_back(points.front());
    for (std::size_t i = 0; i < points.size(); i++) {
        if (i > 0) length += distance(points[i - 1], points[i]);
        // Distance from the start to each point: (0,0), (30,0), (30,40) give 0, 30, 70.
        reached.push_back(length);
    }
}

Point Path::at(double along) const {
    if (points.empty()) return {};
    if (along <= 0) return points.front();
    if (along >= length) return points.back();
    // The first point strictly beyond `along`, so doubled points never make the divisor 0. In that
    // example 50 lies halfway between 30 and 70, at (30, 20).
    std::size_t next =
        static_cast<std::size_t>(std::upper_bound(reached.begin(), reached.end(), along) - reached.begin());
    double share = (along - reached[next - 1]) / (reached[next] - reached[next - 1]);
    Point a = points[next - 1], b = points[next];
    return {a.x + (b.x - a.x) * share, a.y + (b.y - a.y) * share};
}
