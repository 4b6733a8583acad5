// How the flight from Zadave Vazu ends: through a barrier and off a cloud, or with nobody left behind him.
#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/officer_pictures.h"
#include "cast/poses.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/pictures.h"
#include "worlds/picnic/chase/road_pictures.h"

// Names are enough here, as these classes serve only as template arguments to create, touches and
// place.
class objVuntari_run;
class objShake;
class objTransition;
class storytimer3;

// ---- The barrier

static void striped_bar(Figure& f, Point left, int stripes) {
    for (int i = 0; i < stripes; i++) {
        const Ramp& paint = i % 2 ? Bone : Blood;
        f.dot(left + Point{6.0 * i, 0}, paint[2], 6, 5).dot(left + Point{6.0 * i, 0}, paint[1], 6, 1);
    }
}

SPRITE(sprRoadBarrier, {.width = 40, .height = 50, .origin = {20, 50}}, [](Picture& picture, int) {
    {
        Figure f(picture);
        // The posts run to 52, past the picture's lower edge at 50, so no end of them shows above
        // the ground.
        for (double x : {7, 33}) f.limb({x, 14}, {x, 52}, 1.4, Wood);
        striped_bar(f, {2, 26}, 6);
        striped_bar(f, {2, 37}, 6);
        f.block({20, 12}, {17.5, 10.5}, Gold, 12);
    }
    Canvas(picture).text("ROAD\nENDS", 20, 12,
                         {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5, .line = 8});
});
// The two frames are two lengths of splinter and not an animation, hence the speed of 0;
// BarrierSplinter picks one when it is made.
SPRITE(sprBarrierSplinter, {.width = 20, .height = 7, .origin = {10, 3}, .frames = 2, .animation_speed = 0},
       [](Figure& f, int frame) {
           striped_bar(f, {1, 1}, 2 + frame);
       });

class BarrierSplinter : public Instance {
public:
    const double spin = random(-18, 18);

    BarrierSplinter() {
        frame = random_whole(0, 1);
        velocity.set(random(1.5, 5.5), random(-5, -1.5));
        gravity = 0.2;
    }
    void step() override { turn += spin; }
    void outside_room() override { destroy(); }
};
OBJECT(BarrierSplinter, Instance).sprite(sprBarrierSplinter).depth(-10);

// He runs on for as long as he has not noticed.
class obj_desync_crash_2 : public Instance {
    // The wait lives in an instance of its own because the barrier is already gone when it begins.
    void created() override { alarm[0] = 100; }
    void alarm0() override { go_to(roomRunFalling); }
};
OBJECT(obj_desync_crash_2, Instance).no_sprite();
STANDS_STILL(obj_desync_crash_2);

class obj_desync_crash : public Instance {
    // The whole crash hangs on the barrier's destruction, which the runner's touch brings about.
    // Anything else that destroys a barrier sets off the same ending.
    void destroyed() override {
        play(snd_cloudimpact);
        create<objShake>(x, y);
        create<obj_desync_crash_2>(x, y);
        for (int i = 0; i < 7; i++) create<BarrierSplinter>(x + random(-12, 12), y - random(8, 40));
    }
};
OBJECT(obj_desync_crash, Instance)
    .sprite(sprRoadBarrier)
    .box(-14, -208, 14, 0)  // no jump clears it
    .depth(20)
    .touches<objVuntari_run, Instance>(&Instance::destroy);

// ---- The fall

constexpr Point far_below{176, 210};

// Straight down: the cliff's beds close in on a patch of desert, on which the sun still shines. Each bed of rock is a
// ring with a ragged edge; the nearest that reaches a place is the one that is seen there.
constexpr int beds = 9, directions = 2048;
// Where a bed begins in one direction, as a distance from far_below, and the streak in its rock
// there, from -1 to 1.
struct Brink {
    double edge, rib;
};
// way is in radians. Before the waves are added the edges grow by an eighth from bed to bed, from
// 84 for bed 0 to about 215 for bed 8. The high frequencies give the ragged rim and the slow one
// bends the whole ring.
static Brink brink(int bed, double way) {
    const double ragged = 0.035 * std::abs(std::sin(way * 9 + bed * 2.3)) + 0.012 * std::sin(way * 41 + bed);
    return {84 * std::pow(1.125, bed) * (1 + ragged + 0.12 * std::sin(way * 2.5 + 0.4 * bed) * std::cos(way)),
            std::sin(way * 70 + bed * 5 + 3 * std::sin(way * 23))};
}

SPRITE(sprAbyss, view_sized(), [](Picture& picture, int) {
    constexpr Colour depths[] = {0xf6b96a, 0xe0a080, 0xb8749a, 0x825a94, 0x54418a, 0x3a3470, 0x2b2a5e};
    // The edges are worked out once for each of 2048 directions, and the pixels then only look
    // them up. This spares several sines per bed at every pixel.
    std::vector<std::array<Brink, beds>> brinks(directions);
    for (int direction = 0; direction < directions; direction++)
        for (int bed = 0; bed < beds; bed++)
            brinks[direction][bed] = brink(bed, (direction + 0.5) / directions * 2 * std::numbers::pi);
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The half pixel keeps p from ever falling on far_below, where there would be no
            // direction to look up.
            const Point p{x + 0.5, y + 0.5};
            const double away = distance(p, far_below);
            // The cap of 5.99 holds the whole part at 5, which leaves dithers one more step up to
            // the last of the seven colours. At a distance of 71 the band is 3.22, so colour 3
            // with some of colour 4 strewn in.
            const double band = std::min(5.99, std::sqrt(std::max(0.0, away - 22)) * 0.46);
            Colour colour = depths[static_cast<int>(band) + dithers(x, y, (band - std::floor(band) - 0.5) * 2)];
            if (away < 30 && std::sin(y * 1.3 + 2 * std::sin(x * 0.2)) > 0.8) colour = dunes_look.hills[0];

            // The table was filled by radians and is read by degrees, so both must run once round
            // over the same 2048 entries. A direction of a full 360 would read past its end.
            const auto& ahead = brinks[static_cast<std::size_t>(direction_to(far_below, p) / 360 * directions)];
            int bed = 0;
            while (bed < beds && away >= ahead[bed].edge) bed++;
            // bed is now the number of edges passed; the test reads that number and then turns it
            // into an index. With edges at 84, 94.5 and 106, a distance of 100 passes two and
            // shows bed 1. With none passed the desert stays.
            if (bed-- > 0) {
                const auto [edge, rib] = ahead[bed];
                // How far p lies between this edge and the next, as a share of the usual gap: 0 on
                // the edge, about 1 where the next bed begins. The first tenth becomes the rim.
                const double inside = (away - edge) / (edge * 0.125);
                const int tone = inside < 0.1 ? 1 : 2 + dithers(x, y, inside * 1.2 - 0.25 + 0.2 * rib) + (rib > 0.93);
                // Haze takes 0.78 of the colour in the deepest bed and only 0.06 in the nearest,
                // which is what gives the pit its depth.
                colour = mix(Earth[std::min(tone, 4)], depths[3], 0.78 - 0.09 * bed);
            }
            picture.at(x, y) = colour;
        }
});

SPRITE(sprAbyssCloud, {.width = 72, .height = 34, .origin = {36, 17}, .frames = 3}, [](Figure& f, int frame) {
    constexpr Ramp cloud{0xf0c4c0, 0xd8a0b4, 0xb07ca4, 0x8c6498};
    // From the ends inwards, so that the two large balls in the middle are painted last and lie on
    // top.
    for (int i : {0, 5, 1, 4, 2, 3}) {
        const double size = 5 + 6 * std::sin((i + 0.5) * 0.52) + (i * 5 + frame * 3) % 4;
        f.ball({11 + i * 10.0, 18 + (i * 7 + frame * 5) % 5 - 2.0}, {size + 2, size}, cloud);
    }
    f.outline(Colour{});
});

// The edge that he ran off, with the police leaning over it. On the second frame the cap is off.
SPRITE(sprAbyssEdge, {.width = 352, .height = 120, .frames = 2}, [](Figure& f, int frame) {
    for (bool right : {false, true})
        f.group({.at = {right ? 352.0 : 0, 0}, .mirrored = right}, [&] {
            f.form(
                {{-8, -8, cusp}, {128, -8, cusp}, {112, 12}, {84, 24}, {66, 50}, {34, 66}, {18, 96}, {-8, 112, cusp}},
                dimmed({Leaf[3], Leaf[3], Leaf[4], Leaf[4]}, 0.3, Ink), {.puff = 0.2});
            for (int tuft = 0; tuft < 16; tuft++) {
                // The remainders scatter the tufts in the same way on both sides and both frames,
                // so nothing jumps when the cap comes off. Tuft 3 lands at (47, 13) and is drawn;
                // tuft 13, at (67, 63), would hang beyond the edge and is left out.
                const Point at{6.0 + tuft * 37 % 70, 4.0 + tuft * 23 % 60};
                if (at.x + at.y < 95) f.stroke({at + Point{-2, -2}, at, at + Point{2, -3}}, Leaf[tuft % 3 ? 3 : 2]);
            }
            const OfficerLook look{.rank = right ? OfficerLook::tom : OfficerLook::constable};
            const OfficerPose peering{.tilt = 14,
                                      .nod = 14,
                                      .far_hand = {8, 14},
                                      .eye = frame ? OfficerPose::shut : OfficerPose::wide,
                                      .mouth_open = !frame,
                                      .bareheaded = frame && !right};
            f.group({.at = {40, 52}, .tilt = -14, .scale = 1.5}, [&] {
                officer::draw(f, peering, look);
                if (peering.bareheaded) f.group({.at = {9, -11}, .tilt = -70}, [&] { officer::draw_cap(f); });
            });
        });
});

constexpr int faller_size = 36;
constexpr Point faller_middle{18, 23};

static Picture faller(int frame, double size) {
    // One swing takes 8 frames, as many as the sprite has, so the last leads back into the first.
    // Feet and hands take it with opposite signs and thrash against each other.
    const double flail = 3 * wave(frame, 8);
    const Pose pose{.nod = -10,
                    .near_foot = {-6, 3 + flail},
                    .far_foot = {6, 3 - flail},
                    .near_hand = {-10, 15 - flail},
                    .far_hand = {9, 14 + flail},
                    .perk = 2,
                    .scarf = {-8 + flail / 2, 22},
                    .eye = Pose::wide};
    Picture picture(whole(faller_size * size), whole(faller_size * size));
    Figure f(picture);
    f.group({.at = {17 * size, 31 * size}, .scale = size}, [&] { vuntari::draw(f, pose, vuntari::plain, frame); });
    return picture;
}
SPRITE(sprVuntariFalling, {.width = faller_size, .height = faller_size, .origin = faller_middle, .frames = 8},
       [](Picture& picture, int frame) { picture = faller(frame, 1); });

class obj_falling_player : public Instance {
public:
    static constexpr int fall_time = 190;
    // step waits out the delay before it moves him, so he lands about 220 frames after he was
    // created.
    int delay = 30, fallen = 0;  // frames

    void created() override {
        x = room.width / 2;
        y = -58;
        stretch = {6, 6};
        animation_speed = 0.5;
        act(wait_for_the_end());
    }
    // Leaves at frame 400 whatever has happened by then. That is the delay of 30, the fall of 190
    // and the 180 frames that Abyss takes to go black; change one and the others must follow.
    Script wait_for_the_end() {
        co_await after(50);
        play(snd_fallingdown);
        co_await after(350);
        go_to(roomBrandWelcome);
    }
    // Stays true after the landing, because step holds fallen at fall_time.
    bool has_landed() const { return fallen == fall_time; }
    void step() override {
        if (delay-- > 0) return;
        fallen = std::min(fallen + 1, fall_time);
        // Everything follows this one share. Halfway, at 95 frames, he is at y = 81, about three
        // times his size, half darkened and upside down.
        const double share = static_cast<double>(fallen) / fall_time;
        y = std::lerp(-48, far_below.y, share);
        stretch.x = stretch.y = std::lerp(6, 0.1, share);
        tint = mix(white, black, share);
        turn = 360 * share;
        // The music itself marks whether the thud is still to come: once both tunes are cut off,
        // this returns early on later frames and the crash is heard once. If neither is playing
        // when he lands, there is no crash.
        if (!has_landed() || !(playing(snd_running) || playing(snd_runningcut))) return;
        cut_off(snd_running);
        cut_off(snd_runningcut);
        play(snd_fallcrash);
    }
    // So near to us his small picture would fall in blocks.
    void draw(Canvas& canvas) override {
        // Above his own size he is painted anew each frame at the size needed, and the middle is
        // scaled with him so that he turns about the same spot. From frame 162 of the fall the
        // small sprite will do.
        const double size = stretch.x;
        if (size <= 1) return draw_self(canvas);
        canvas.picture(faller(sprite->frame_number(frame), size), x, y, {.turn = turn, .tint = tint},
                       {faller_middle.x * size, faller_middle.y * size});
    }
};
OBJECT(obj_falling_player, Instance).sprite(sprVuntariFalling);

class Abyss : public Instance {
public:
    int time = 0, since_the_thud = 0;

    void step() override {
        time++;
        // Looked up anew each frame and may be null; the count then just stands still.
        const obj_falling_player* faller = first<obj_falling_player>();
        if (faller && faller->has_landed()) since_the_thud++;
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprAbyss, 0, 0, 0);
        if (since_the_thud > 0) draw_dust(canvas);
        for (int ring = 0; ring < 3; ring++)  // the nearer, the larger and the faster
            for (int i = 0; i < 7; i++) {
                // The rings lie at 44, 71 and 98 from the middle, with every other cloud 8 further
                // out, and turn by 0.03, 0.05 and 0.07 degrees a frame.
                const double way = i * 360.0 / 7 + ring * 31 + time * (0.03 + 0.02 * ring), size = 0.4 + 0.3 * ring;
                const Point at = far_below + polar(44 + 27 * ring + i % 2 * 8, way);
                canvas.sprite(sprAbyssCloud, i + ring, at.x, at.y, {size, size, 0, 0.9});
            }
        // The comparison serves as the frame number: 0 until 60 frames after the thud, then 1.
        canvas.sprite(sprAbyssEdge, since_the_thud > 60, 0, 0);
        // Starts 160 frames after the thud, is complete at 180, and comes last so as to cover the
        // clouds and the edge too.
        canvas.fill(black, std::max(0.0, (since_the_thud - 160) / 20.0));
    }

private:
    void draw_dust(Canvas& canvas) const {
        // The ring of dust bursts out fast and slows down: after 20 frames it has covered about
        // 0.64 of its way. It begins to thin after 36 frames and is gone at 126, when only the dot
        // in the middle is left.
        const double spread = 1 - std::pow(0.95, since_the_thud), opacity = std::max(0.0, 1.4 - since_the_thud / 90.0);
        for (int i = 0; i < 10; i++)
            canvas.circle(far_below + polar(11 * spread, i * 36), 1 + 2.5 * spread, Cream, opacity);
        canvas.circle(far_below, 1.5, Earth[4]);
    }
};
OBJECT(Abyss, Instance).no_sprite().depth(1000);

ROOM(roomRunFalling, Nowhere) { plan.place<Abyss>(0, 0).place<obj_falling_player>(0, 0); }

// ---- The clean getaway

SPRITE(sprLostHim_view, view_sized(), [](Scenery& s, int) {
    WorldLook look = picnic_look_at(1);
    look.body = {{270, 104}, 40, Cream};
    // Replaces the whole picture, so it must come before the hills.
    s.picture = draw_sky(look);
    const Tones far_away = tones(look, 0), midway = tones(look, 1), close_by = tones(look, 2);
    s.ball({276, 176}, 92, 58, midway.hill).ball({110, 190}, 120, 52, midway.shade);
    s.bank(158, 11, far_away, 1).bank(180, 15, midway, 2).bank(206, 19, close_by, 3);
});

SPRITE(sprLostHim_ledge, view_sized(), [](Picture& picture, int) {
    {
        Figure f(picture);
        f.part([&] {
            f.form({{-9, 180, cusp},
                    {120, 180},
                    {238, 180, cusp},
                    {236, 196},
                    {216, 210},
                    {208, 232, cusp},
                    {-9, 232, cusp}},
                   far(Earth), {.puff = 0.25});
            for (double x = 14; x < 215; x += 31) f.fold({{x, 196 + std::fmod(x, 7)}, {x + 5, 208}, {x + 2, 222}});
        });
        for (int x = 0; x < 240; x++) {
            // Between 4 and 8 pixels, from x alone: a short uneven pattern and a long wave on top
            // of it.
            const int hang = 5 + (x * 7 % 11) / 4 + whole(wave(x, 29));
            f.dot({x + 0.0, 179}, Leaf[3], 1, hang)
                .dot({x + 0.0, 179}, Leaf[2], 1, 2)
                .dot({x + 0.0, 179.0 + hang}, Leaf[4], 1, 2);
        }
        for (double x : {36, 150}) f.limb({x, 84}, {x, 179}, 2, far(Wood));
        // The board is painted over the tops of the posts. Its tilt of 3 matches the slope of the
        // words drawn on it below.
        f.group({.at = {93, 92}, .tilt = 3}, [&] {
            f.block({0, 0}, {74, 19}, Wood, 14).block({0, 0}, {70, 15}, Wood[3], 14);
        });
    }
    draw_tofu_word(picture, "Lost him", {93, 92}, {.height = 17, .ramp = Bone, .slope = 3});
});

// The police get their breath back; far off, somebody small crosses the moon.
class LostHim : public Instance {
public:
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprLostHim_view, 0, 0, 0);
        // Follows the outline of the round hill in sprLostHim_view, one pixel lower so that his
        // feet do not float; move one and the other must move. The root holds up to x = 368, and
        // he is past the right edge, 352, from frame 166.
        const double x = 236 + time * 0.7, hilltop = 177 - 58 * std::sqrt(1 - std::pow((x - 276) / 92, 2));
        canvas.sprite(sprPlayerRun_dash, time / 5.0, x, hilltop, {0.7, 0.7, 0, 1, tones(picnic_look, 1).hill, true});
        canvas.sprite(sprLostHim_ledge, 0, 0, 0);
        for (int i = 0; i < 5; i++) {
            // The last term breaks up the even spacing: the five stand at 218, 181, 139, 92 and
            // 55.
            const Point feet{218.0 - 42 * i + i * i % 3 * 5, 180};
            // Runs from 0 to 1 in 28 frames, for each officer at another point. It drives both his
            // picture and his puff, which has faded to nothing by the time it jumps back to his
            // mouth.
            const double breath = std::fmod(time / 28.0 + i * 0.37, 1);
            canvas.sprite(i ? sprOfficer_tired : sprSheriff_tired, 4 * breath, feet.x, feet.y);
            canvas.circle(feet + Point{17 + 7 * breath, -15 - 6 * breath}, 1 + 2.5 * breath, Bone[1],
                          0.7 * (1 - breath));
        }
    }
};
OBJECT(LostHim, Instance).no_sprite().depth(1000);

ROOM(roomAlert_2, Nowhere) { plan.place<LostHim>(0, 0).place<storytimer3>(0, 0).place<objTransition>(0, 0); }
