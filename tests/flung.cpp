// What the queen knocks off him, blow by blow, before she has his soul.
#include "worlds/prison/cell/flung.h"

#include "art/palette.h"
#include "runtime/canvas.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"

class objChuckerSwitch;

// Draws him alone into a picture centred on him and counts the pixels in one shade of his shell.
// Naming the class calls this very draw, even if a derived class has another.
static long long shell_left(Flung& he) {
    Picture picture(48, 48);
    Canvas canvas(picture, he.x - 24, he.y - 24);
    he.Flung::draw(canvas);
    return std::ranges::count(picture.pixels, Lilac[3]);
}

TEST_CASE("each blow takes some of his shell, and the last all that is left") {
    Playground playground({"playground"});
    global.neutral = true;
    go_to(roomPrisonLevel_cap5);
    play();
    frames_until(exists<Flung>);
    Flung& he = *first<Flung>();
    const long long whole_shell = shell_left(he);
    CHECK(whole_shell > 20);
    // Measured after eight blows, when some of the shell must be gone but not all.
    frames_until([&] { return he.blows == 8; });
    const long long half = shell_left(he);
    CHECK(half > 0);
    CHECK(half < whole_shell);
    frames_until(exists<objChuckerSwitch>);
    // The same object is measured again, so he has to be there still when the switch appears.
    CHECK(shell_left(he) == 0);
}
