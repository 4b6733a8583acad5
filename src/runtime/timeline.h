#pragma once
// What an actor does when, told in order.
//
//   const Timeline officer_1{"officer_1", {
//       {0, [](Actor& a) { a.show(sprOfficerWalk, 0.2); a.move(1, 0); }},
//       {90, [](Actor& a) { a.halt(); }},
//   }};
//   perform(officer_1);
#include <functional>
#include <vector>

class Instance;

struct Moment {
    template <class Act>
    Moment(int frame, Act act) : frame(frame), act(typed(act, &Act::operator())) {}

    int frame;  // counted from the start of the timeline
    std::function<void(Instance&)> act;

private:
    template <class Act, class Actor>
    static std::function<void(Instance&)> typed(Act act, void (Act::*)(Actor&) const) {
        return [act](Instance& actor) { act(static_cast<Actor&>(actor)); };
    }
};

class Timeline {
public:
    const char* name;
    std::vector<Moment> moments;  // by frame
};
