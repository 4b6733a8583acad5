/*
 * Counts a guest's steps and draws it on its floor line, hopping by the absolute value of a sine,
 * with a phase taken from x so that neighbours keep different time.
 */
#include "story/endings/pacifist/pages/crowd.h"

#include "runtime/canvas.h"

void Guest::step() { time++; }

void Guest::draw(Canvas& canvas) {
    const double phase = x * 0.7, jump = fun.hop * std::abs(std::sin(time * 0.09 + phase));
    draw_standing(canvas, *sprite, time * fun.pace + phase, x, y - whole(jump), fun.mirrored);
}
OBJECT(Guest, Instance).depth(20);

void invite(RoomPlan& room, const Sprite& picture, double x, double floor, const Fun& fun) {
    // The picture is held by reference and then by pointer, so it has to outlive the guests.
    room.place<Guest>(x, floor, [&picture, fun](Guest& guest) {
        guest.sprite = &picture;
        guest.fun = fun;
    });
}
