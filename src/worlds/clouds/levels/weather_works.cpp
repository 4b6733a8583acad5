// The weather works, in the blue of the morning. He goes the way of the rain: stairs of clouds that do not last lead up
// and past the sleeping god, the great fans blow him on to the roof and out of the thunder hall, and twice he comes
// down again, on a cloud that plugs a chimney and on those that sink under the first foot.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"

// Paints the machines of the works, most of them as short loops of poses, and lays out the room
// that holds them. The drawings share one set of six colours, one copper and one gauge, and what
// hangs in the hall is first mixed towards a dark shade. A loop joins up because the turn or shift
// of one pose, times the number of poses, brings the picture back to where it began; so the frames
// of a sprite, the poses in its MOVES and the steps inside its drawing have to be changed
// together. The room then ties each fan to its jump zone and its draught, and puts up walls,
// covers and decor by tile.
class object1200;
class objEnemyActivation_CTH_2_obsevers;
class objSuperJumpZone;

// The order counts: the first colour is the outermost band of the bow, and the loops over paints,
// bands and drips all take six. The weather dial reads the first five backwards.
static constexpr Colour spectrum[] = {0xf07888, 0xf8a868, 0xf8e080, 0x80d898, 0x68c8f0, 0x9880e0};
static constexpr Ramp copper{0xf8b890, 0xd8805c, 0xa05450, 0x683850};

// The needle is a plain angle in degrees, and the red arc runs from -20 to 50. The mill's 35 is
// well inside it, while the rain main swings about 70, just clear of it.
static void draw_gauge(Figure& f, Point middle, double radius, double needle) {
    f.ball(middle, radius, brass).ball(middle, radius - 2, Cream).ring(middle, radius - 3.5, velvet[2], -20, 50);
    f.stroke({middle, middle + polar(radius - 3, needle)}, soft_ink);
}

// Six paints go in at the top, and it comes out of the spout in one piece. The bucket is the pot of gold.
SPRITE(sprRainbowMill, standing(300, 180, 1), [](Figure& f, int) {
    for (int paint = 0; paint < 6; paint++) {
        // The jars stand in an arch: 62.5, 57.5, 52.5 and back down again. The 19.0 is needed as
        // well, since a sum of ints may not be narrowed to a double inside braces.
        const Point jar{19.0 + paint * 10, 50 + std::abs(paint - 2.5) * 5};
        const Colour it = spectrum[paint];
        // The pipe is laid before its jar, which hides its upper end; the boiler comes later and
        // hides the lower one. Jars stand 10 apart and pipe ends 5, so the pipes draw together on
        // their way down.
        f.limb(jar, {32.0 + paint * 5, 90}, 1.2, far(brass));
        f.block(jar, {4.5, 10}, Ramp{mix(it, White, 0.4), it, mix(it, soft_ink, 0.3), mix(it, soft_ink, 0.5)}, 4);
        f.block(jar - Point{0, 11}, {3, 1.6}, brass, 4).dot(jar - Point{2, 7}, White, 1, 7);
    }
    f.strand({{66, 128}, {86, 124}, {94, 104}}, 7, far(copper));
    f.group({.at = {97, 88}, .tilt = -18}, [&] {
        f.form({{-7, 20, cusp}, {-8, 8}, {-16, -3, cusp}, {16, -3, cusp}, {8, 8}, {7, 20, cusp}}, brass);
    });
    for (double x : {22, 66}) f.strand({{x, 140}, {x + (x - 44) * 0.2, 152}, {x, 162}}, {4, 2.5}, lapis);
    f.part([&] {
        f.form({{44, 82}, {70, 90}, {78, 116}, {70, 142}, {44, 149}, {18, 142}, {10, 116}, {18, 90}}, copper);
        for (double y : {96, 132}) {
            f.patch(
                {{4, y - 2, cusp}, {44, y + 2}, {84, y - 2, cusp}, {84, y + 3, cusp}, {44, y + 7}, {4, y + 3, cusp}},
                brass);
            // The rivets follow the sag of the band: at x = 44 they sit 4 below y, at x = 20 only
            // about 2.3.
            for (double x = 20; x < 72; x += 8) f.dot({x, y + 4 - std::abs(x - 44) / 14}, brass[4]);
        }
    });
    draw_gauge(f, {34, 117}, 11, 35);
    f.ring({60, 117}, 8, velvet[2]).ring({60, 117}, 7, velvet[3]);
    for (double spoke : {20, 80, 140})
        f.stroke({Point{60, 117} + polar(7, spoke), Point{60, 117} - polar(7, spoke)}, velvet[2]);
    f.outline(soft_ink);
    // The bow is painted after the outline, so no ink runs round it. Each band is 4 pixels wide,
    // filled by rings half a pixel apart to leave no gaps, and the arc from 158 to -18 degrees
    // goes from the mouth of the horn down to the bucket.
    for (int band = 0; band < 6; band++)
        for (double inward = 0; inward < 4; inward += 0.5)
            f.ring({190, 118}, {104 - band * 4 - inward, 110 - band * 4 - inward}, spectrum[band], -18, 158);
    // The horn's lip is painted a second time, over the start of the bow, so that the colours seem
    // to come from inside.
    f.group({.at = {97, 88}, .tilt = -18}, [&] { f.block({0, -4}, {18, 2.5}, brass, 5); });
    f.form({{259, 150, cusp}, {295, 150, cusp}, {291, 180, cusp}, {263, 180, cusp}}, Steel, {.puff = 0.6});
    f.block({277, 150}, {20, 2.2}, Steel, 6).ring({277, 153}, {18, 15}, Steel[4], 180, 360);
    for (int drip = 0; drip < 6; drip++)
        f.limb({288 - drip * 4.0, 148}, {288 - drip * 4.0, 151.0 + drip * 5 % 7}, 1.6, spectrum[drip]);
});

SPRITE(sprWindGauge, standing(30, 44, 6), [](Figure& f, int pose) {
    f.limb({15, 44}, {15, 8}, 1, brass).block({15, 42}, {4, 2.5}, copper, 4);
    draw_gauge(f, {15, 26}, 6, 100 + 14 * wave(pose, 6));
    for (int cup = 0; cup < 3; cup++) {
        // Six poses of 20 degrees make 120, the distance between two cups, so the last pose leads
        // into the first. The circle is pressed to 10 by 2 to be seen from the side, and cups on
        // the far half take the paler ramp.
        const Point out = polar(1, cup * 120 + pose * 20), at{15 + 10 * out.x, 8 + 2 * out.y};
        f.stroke({{15, 8}, at}, brass[2]).ball(at, 3, out.y > 0 ? copper : far(copper));
    }
    f.outline(soft_ink);
});
MOVES(sprWindGauge, {.poses = 6, .pace = 4});

SPRITE(sprWindSock, {.width = 36, .height = 46, .origin = {5, 46}, .frames = 4}, [](Figure& f, int pose) {
    f.limb({5, 46}, {5, 4}, 1, brass).ball({5, 3}, 2, brass);
    for (int x = 0; x < 26; x++) {
        // The sock narrows from 4.5 to 2 either side of its middle. The flapping is multiplied by
        // x, so it is nothing at the pole and greatest at the tail, and the wave runs outwards 5
        // pixels a pose.
        const double half = 4.5 - x * 0.1, y = 10 + x * 0.12 + x / 14.0 * wave(x / 5.0 - pose, 4);
        // Whole-number division changes the cloth every five columns.
        const Ramp& cloth = x / 5 % 2 ? alabaster : velvet;
        f.dot({7.0 + x, y - half}, cloth[1], 1, whole(half) + 1).dot({7.0 + x, y + 1}, cloth[2], 1, whole(half));
    }
    f.outline(soft_ink);
});
MOVES(sprWindSock, {.poses = 4, .pace = 7});

// Lightning, kept warm for the summer.
SPRITE(sprLightningJar, standing(26, 44, 3), [](Figure& f, int pose) {
    f.block({13, 42}, {9, 2.5}, far(lapis), 6);
    for (double y = 38; y > 22; y -= 3) f.block({13, y}, {2.5 + (y - 22) / 5, 1.5}, far(copper), 4);
    // The outline is drawn here and not at the end, so the sparks and the gleam on the glass stay
    // free of ink.
    f.ball({13, 13}, 11, far(lapis)).ball({13, 13.5}, 9.5, lapis[4]).outline(soft_ink);
    for (int arc = 0; arc < 3; arc++) {
        const double way = arc * 120 + pose * 43;
        const Point core{13, 13};
        // The path swings to 30, -15 and 10 degrees off its course while going out to 4, 6 and 9,
        // which makes it jagged yet keeps it within the glass of 9.5.
        f.stroke({core, core + polar(4, way + 30), core + polar(6, way - 15), core + polar(9, way + 10)},
                 arc ? Sea[1] : Gold[1]);
    }
    f.ball({13.5, 13.5}, 1.6, White).ring({13, 13}, 9, lapis[1], 110, 160);
});
MOVES(sprLightningJar, {.poses = 3, .pace = 6, .flickers = true});

SPRITE(sprRainMain, {.width = 96, .height = 44, .origin = {48, 0}, .frames = 6}, [](Figure& f, int pose) {
    // The pipe begins 4 pixels above the sheet, so it shows no end where it meets the ceiling it
    // hangs from.
    f.limb({{6, -4}, {6, 9}, {10, 13}, {86, 13}, {90, 9}, {90, -4}}, 3, far(copper));
    for (double x : {16, 80}) f.block({x, 13}, {1.5, 4.5}, far(brass), 6);
    f.ball({60, 22}, {11, 7}, far(brass), 0);
    draw_gauge(f, {32, 13}, 7, 70 + 8 * wave(pose, 6));
    f.outline(soft_ink);
    // A drop falls 3 pixels a pose, from 24 to 39, and starts again after six. The jets begin 0,
    // 4, 2, 0 and 4 poses along, so neighbours do not fall in step.
    for (int jet = 0; jet < 5; jet++) f.dot({51 + jet * 4.0, 24 + (pose + jet * 4) % 6 * 3.0}, Sea[1], 1, 3);
});
MOVES(sprRainMain, {.poses = 6, .pace = 3});

// Wind is made in the ground, and let out at the top. From the middle of its mouth.
SPRITE(sprGreatFan, {.width = 84, .height = 36, .origin = {42, 4}, .frames = 6}, [](Figure& f, int pose) {
    f.block({42, 18}, {39, 13}, copper, 7);
    for (double x : {11, 73}) {
        f.block({x, 19}, {5, 8}, far(copper), 5);
        for (double y : {14, 18, 22}) f.dot({x - 3, y}, copper[4], 7, 2);
    }
    f.ball({42, 19}, {21, 13}, brass).ball({42, 19}, {18, 11}, lapis[4]);
    for (int blade = 0; blade < 4; blade++) {
        // Four blades stand 90 degrees apart and six poses of 15 make 90, so each blade ends where
        // the next began.
        const double way = blade * 90 + pose * 15;
        // The mouth is seen at a slant, so the circle becomes an ellipse of 16 by 9.5, which stays
        // inside the dark opening of 18 by 11.
        auto rim = [](double turn) {
            const Point out = polar(1, turn);
            return Point{42 + 16 * out.x, 19 + 9.5 * out.y};
        };
        f.flat({{42, 19}, rim(way), rim(way + 18), rim(way + 36)}, alabaster[2]);
        f.stroke({{42, 19}, rim(way + 36)}, alabaster[1]);
    }
    f.ball({42, 19}, 3.5, brass);
    f.block({42, 5}, {41, 3}, brass, 9);
    for (double x = 5; x < 80; x += 6) f.dot({x, 4}, brass[4], 3, 2);
    f.outline(soft_ink);
});
MOVES(sprGreatFan, {.poses = 6, .pace = 2});

// What it sends up, from the middle of its mouth. The ribbons are there so that nobody can say he had not been told.
SPRITE(sprUpdraught, {.width = 72, .height = 170, .origin = {36, 170}, .frames = 16}, [](Figure& f, int pose) {
    for (int streak = 0; streak < 11; streak++) {
        // Sixteen poses of 10 pixels make the full 160, so the rise has no seam. The length is a
        // whole-number division and shrinks on the way: 16 at the foot, 9 when risen is 100. It
        // depends on among giving a streak the same answer in every pose.
        const int risen = (among(160, streak, 1, 6) + pose * 10) % 160, length = 16 - risen / 14;
        const double x = 10 + streak * 5 + among(4, streak, 2, 6);
        // Each streak goes out at a height of its own, from 110 upwards, so the draught has no
        // straight top edge.
        if (risen < 110 + among(50, streak, 0, 6)) f.dot({x, 170.0 - risen - length}, 0xbcdcf8, 1, length);
    }
    for (int ribbon = 0; ribbon < 5; ribbon++) {
        const double foot = 8 + ribbon * 14;
        const int length = 38 + among(20, ribbon, 3, 6);
        for (int up = 0; up < length; up++) {
            // The sway grows with height and leaves the foot nearly still. Two steps a pose over
            // sixteen poses make two whole waves of 16, so the ribbons loop too.
            const double x = foot + (1 + up / 14.0) * wave(up / 3.0 - pose * 2 + ribbon * 5, 16);
            // The cloth changes every 12 pixels, and neighbouring ribbons begin with opposite
            // colours.
            const Ramp& cloth = (ribbon + up / 12) % 2 ? velvet : alabaster;
            f.dot({x, 169.0 - up}, cloth[1], 2).dot({x + 2, 169.0 - up}, cloth[3]);
        }
    }
    f.outline({});
});
MOVES(sprUpdraught, {.poses = 16, .pace = 2});

// Behind it they keep what is not wanted before Thursday.
SPRITE(sprStormWindow, {.width = 44, .height = 44, .origin = {22, 22}, .frames = 5}, [](Figure& f, int pose) {
    constexpr Point middle{22, 22};
    // Pose 0 is the flash: the sky, the clouds and the bolt below all ask for it, so they must
    // keep to the same pose.
    f.ball(middle, 21, brass).ball(middle, 16, pose ? lapis[4] : lapis[3]);
    // The first point names its type and the rest of the list takes it from there. The dark clouds
    // borrow the soil of the thundercloud stuff, which must have one, since it is read without
    // asking.
    for (Point puff : {Point{14, 30}, {22, 32}, {30, 30}, {18, 26}, {27, 27}})
        f.ball(puff, {6, 4}, pose ? *thundercloud_stuff.soil : far(alabaster));
    if (!pose) f.stroke({{25, 10}, {19, 20}, {24, 20}, {18, 33}}, Gold[1], 2);
    f.ring(middle, 16, brass[4]).ring(middle, 17, brass[3]);
    for (int bolt = 0; bolt < 8; bolt++) f.dot(middle + polar(18.5, 45 * bolt + 22) - Point{1, 1}, brass[4], 2, 2);
    f.stroke({{12, 18}, {17, 12}}, lapis[1]).outline(soft_ink);
});
MOVES(sprStormWindow, {.poses = 5, .pace = 9, .flickers = true});

// Whoever jumps there is blown as high as the sky goes.
static void great_fan(RoomPlan& plan, double column, double floor) {
    // The zone starts two columns left and two rows up because it is stretched four by two: that
    // centres it on the column and rests it on the floor. Change the stretch and the offsets must
    // follow. Draught and fan use the same column and floor, so what is seen is where he is thrown
    // up.
    plan.place<objSuperJumpZone>((column - 2) * tile_size, (floor - 2) * tile_size).stretched(4, 2);
    hang(plan, sprUpdraught, column, floor);
    on_the_wall(plan, sprGreatFan, column, floor);
}

// What stands on the cellar's wall is in its shade, so that nobody takes it for ground.
static constexpr Ramp in_the_cellar(const Ramp& ramp) {
    constexpr Colour shade = 0x30346c;
    // Each tone goes half way to the shade, so the order from light to dark is kept, only closer
    // together. Copper's lightest, 0xf8b890, comes out near 0x94767e.
    return {mix(ramp[1], shade, 0.5), mix(ramp[2], shade, 0.5), mix(ramp[3], shade, 0.5), mix(ramp[4], shade, 0.5)};
}

// Thunder is made by hand, or rather by two wheels and two mallets. On a calm day they only practise.
SPRITE(sprThunderDrum, {.width = 156, .height = 92, .origin = {78, 0}, .frames = 8}, [](Figure& f, int pose) {
    constexpr Ramp kettle = in_the_cellar(copper), hide = in_the_cellar(far(alabaster)), iron = in_the_cellar(lapis),
                   gilt = in_the_cellar(brass), felt = in_the_cellar(velvet);
    constexpr Point middle{78, 52};
    for (double x : {60, 96}) f.limb({x, -4}, {x, 24}, 1, iron);
    f.ball(middle, 38, kettle).ball(middle, 33, gilt).ball(middle, 30, hide).ring(middle, 20, hide[3]);
    for (double peg = 15; peg < 360; peg += 30) f.ball(middle + polar(35.5, peg), 2, gilt);
    for (int side : {-1, 1}) {
        // The two mallets are half a beat apart, and the lower half of the wave is cut off so that
        // each rests while the other strikes. Eight poses of 11.25 degrees make 90, which is two
        // teeth, so the wheels loop as well; the side's sign turns them opposite ways.
        const double beat = std::max(0.0, wave(pose, 8, side > 0 ? 4 : 0)), turn = side * pose * 11.25;
        // At rest a mallet's head is 32 from the middle at height 36; at full stroke it is 14 away
        // at height 50, well on the skin.
        const Point wheel{78.0 + side * 54, 18}, hold{78.0 + side * 46, 26},
            head{78 + side * (32 - 18 * beat), 36 + 14 * beat};
        f.ball(wheel, 11, gilt).ball(wheel, 7, iron);
        for (double tooth = 0; tooth < 360; tooth += 45) f.ball(wheel + polar(11, tooth + turn), 2, gilt);
        f.limb(wheel, hold, 1.4, iron).limb(hold, head, 1.3, gilt).ball(head, {6.5, 5}, felt);
        // Sparks belong to the blow itself, so the mallet must be at nine tenths of its stroke or
        // more.
        if (beat < 0.9) continue;
        for (double spark : {25, 65, 115, 155})
            f.stroke({head + polar(9, spark), head + polar(13, spark + 9), head + polar(17, spark - 4)}, Gold[1]);
    }
    f.outline(soft_ink);
});
MOVES(sprThunderDrum, {.poses = 8, .pace = 7});

// Yesterday's, today's and tomorrow's weather, bottled and hung up in the order in which it is wanted. On a shelf it
// would look like a place to stand on.
SPRITE(sprBottledWeather, {.width = 92, .height = 44, .origin = {46, 40}, .frames = 2}, [](Figure& f, int upper) {
    for (int jar = 0; jar < 5; jar++) {
        // The jars hang at 23, 28, 33, 25.5 and 30.5; the second frame begins one place further
        // along the same row of heights, so the two sets do not match.
        const Point at{12.0 + 17 * jar, 23.0 + (jar + upper) * 7 % 5 * 2.5};
        f.limb({at.x, 3}, at - Point{0, 12}, 0.5, in_the_cellar(brass)).ball({at.x, 3}, 2, in_the_cellar(brass));
        f.block(at - Point{0, 10}, {2.5, 3}, in_the_cellar(copper), 5);
        f.ball(at, {8, 9}, in_the_cellar(lapis)).ball(at, {6.5, 7.5}, lapis[4]);
        // The two frames count on from 0 to 9 without a break. The first shows sun, rain, snow,
        // lightning and streaks, the second snow, streaks, rain, lightning and sun. What is in the
        // jars keeps its full colours, unlike glass and brass.
        switch (jar + upper * 5) {
            case 0:
            case 9: f.ball(at, 3.4, Gold[1]).ring(at, 5, Gold[2]); break;
            case 1:
            case 7:
                f.ball(at - Point{0, 4}, {4.5, 2.6}, alabaster[1]);
                for (double x : {-3, 0, 3}) f.dot(at + Point{x, 1 + std::abs(x)}, Sea[1], 1, 3);
                break;
            case 2:
            case 5:
                for (Point flake : {Point{-3, -5}, {2, -2}, {-2, 2}, {3, 5}, {-4, 6}}) f.dot(at + flake, White, 2, 2);
                break;
            case 3:
            case 8:
                f.stroke({at + Point{1, -8}, at + Point{-2, -1}, at + Point{2, -1}, at + Point{-1, 7}}, Gold[1], 2);
                break;
            default:
                for (double y = -6; y < 8; y += 4)
                    f.line({at + Point{-4, y}, at + Point{-1, y - 1.5}, at + Point{4, y + 1}}, alabaster[2]);
        }
        f.dot(at - Point{6, 4}, White, 1, 5);
    }
    f.outline(soft_ink);
});

// On the last wall hangs the dial by which it is all decided. The hand has been told to stay on fine, and trembles.
SPRITE(sprWeatherDial, {.width = 92, .height = 112, .origin = {46, 46}, .frames = 4}, [](Figure& f, int pose) {
    constexpr Point middle{46, 46};
    for (double x : {34, 58})
        f.limb({x, 80}, {x, 114}, 3, far(copper))
            .block({x, 98}, {4.5, 2}, far(brass), 6)
            .ball({x, 110}, {6, 2.5}, far(brass));
    f.ball(middle, 44, brass).ball(middle, 39, copper).ball(middle, 36, alabaster[1]);
    for (int part = 0; part < 6; part++) {
        // Six marks enclose five fields of 36 degrees, from 180 down to 0, hence the test for part
        // < 5. A field stops a degree short of each mark, and its colour is softened with the pale
        // of the dial.
        const double from = 180 - 36 * part;
        if (part < 5)
            for (double in = 22; in < 34; in += 0.5)
                f.ring(middle, in, mix(spectrum[4 - part], alabaster[1], 0.45), from - 35, from - 1);
        f.stroke({middle + polar(20, from), middle + polar(35, from)}, soft_ink);
    }
    // The middle of a field: 18 degrees past its first mark, so 162 for the first and 18 for the
    // last, the sunny one.
    auto sign = [&](int part) { return middle + polar(28, 162 - 36 * part); };
    f.stroke({sign(0) + Point{2, -5}, sign(0) + Point{-2, 0}, sign(0) + Point{2, 0}, sign(0) + Point{-1, 5}}, soft_ink,
             2);
    for (double x : {-3, 0, 3}) f.dot(sign(1) + Point{x, std::abs(x) - 3}, lapis[3], 1, 4);
    f.ball(sign(2), {5, 3}, alabaster[1]).ball(sign(3), {3, 2}, alabaster[1]).ball(sign(3) + Point{3, -2}, 2, Gold[1]);
    f.ball(sign(4), 3.5, Gold[1]).ring(sign(4), 5, Gold[2]);
    // The hand trembles about 17, within 5 degrees either way, and so stays in the last field,
    // which runs from 36 to 0.
    const double hand = 17 + 5 * wave(pose, 4);
    f.limb(middle - polar(12, hand), middle + polar(30, hand), {2, 1}, velvet).ball(middle, 5, brass);
    for (int bolt = 0; bolt < 12; bolt++) f.dot(middle + polar(41.5, 30 * bolt + 15) - Point{1, 1}, brass[4], 2, 2);
    f.block({46, 66}, {15, 5}, far(brass), 6);
    for (int digit = 0; digit < 4; digit++)
        f.dot({35.0 + 6 * digit, 63}, alabaster[1], 4, 6).dot({36.0 + 6 * digit, 64}, soft_ink, 2, 4 - digit % 2);
    f.outline(soft_ink);
});
MOVES(sprWeatherDial, {.poses = 4, .pace = 5});

static const Land Works = cloud_land(roomCloudLevel_2);

ROOM(roomCloudLevel_2, Works) {
    about(plan).floats = true;
    about(plan).residents = 10;
    plan.entry([] { global.heavensprite = true; })
        .map(R"(
                                                                                                              666666                                                                                       6666
                                                                                                              666666                                                                                       6666
                                                                                                              666666                                                                                       6666
                                                                                    o                  o      666666      *                                          o                                     6666                       D
                                                                               6666666666   c    x   6666666c 666666666666666666666666666666666       c       c  66666666            l         x           6666         666666666666666666666666
                           ### l ####                                           666666666            6666666  666666666666666666666666666666666           c      66666666  x   c   666666  c       c   x   6666          66666666666666666666666
                         ############                                             6666666            666        66666666666666                                   66666666           6666                   6666            666666666666666666666
                    c    ###########    c                                         6666666666666666666666        66666666666666                                   66666666                                  6666            666666666666666666666
                         ##########                                               6666666666666666666666        66666                                            66666666      66               66                         666666666666666666666
               c         ##########          c                                    6666666666666666666666                                                         66666666      66               66                         666666666666666666666
   P                   ###########                ##   o       ##                 6666666666666666                                                               66666666      66               66                         666666666666666666666
##############         ###########                #######################6666666666666666666666666 C S   *         l  6   s   66    s    66    666666            66666666      66       s       66               666666    666666666666666666666
##################################                  #####################66666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666
##################################                   ####################66666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666666
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_2_obsevers>(0, 0)
        .place<object1200>(920, 86);
    keep_in_view(plan);
    // The list takes its type from the first pair, a double and an int. With a pair of whole
    // numbers in front, 75.5 would be cut to 75 and the fan would stand half a tile off; floors
    // with a fraction would be cut as it is.
    for (auto [column, floor] : {std::pair{75.5, 11}, {146, 11}, {212, 11}}) great_fan(plan, column, floor);
    wall_behind(plan, {102, 4, 142, 11}, '6');
    // This hides the pocket with C and S at the foot of the hall, under the same mark as the wall
    // around it. It reaches two columns into that wall, to 103.
    conceal(plan, {98, 10, 103, 11}, '6');
    put_board(plan, sprBoardWind, 71);
    landmark(plan, sprRainbowMill, 13, 12.1);
    for (double column : {86.2, 92.2}) on_the_wall(plan, sprStormWindow, column, 9.6);
    on_the_wall(plan, sprBottledWeather, 108.5, 9.6);
    on_the_wall(plan, sprBottledWeather, 121.5, 10.2, 1);
    // Row 6 is the underside of the ceiling here. The drum's rods and the rain main's pipe both
    // start above their sheets to meet it, so they must go up or down with it.
    on_the_wall(plan, sprThunderDrum, 131.2, 6);
    hang(plan, sprRainMain, 139.4, 6);
    for (auto [column, row] : {std::pair{113.0, 2.6}, {165, 8}}) on_the_wall(plan, sprStormWindow, column, row);
    on_the_wall(plan, sprWeatherDial, 228, 7.6);
    decorate(plan, {{sprWindSock, 1},
                    {sprWindGauge, 26.5},
                    {sprOfficeCypress, 34.5, 1},
                    {sprLightningJar, 24, 0, 9},
                    {sprPaperwork, 51, 2},
                    {sprPaperwork, 64, 1},
                    {sprHaloLamp, 67.5, 1},
                    {sprWindSock, 87.3},
                    {sprWindGauge, 101.5},
                    {sprOfficeCypress, 105.5, 0},
                    {sprWindGauge, 118},
                    {sprFilingCabinet, 126},
                    {sprOldColumn, 133, 1},
                    {sprWindSock, 141.5},
                    {sprWaitingSeats, 154.5, 0, 9},
                    {sprWindGauge, 167},
                    {sprLightningJar, 172, 0, 9},
                    {sprPaperwork, 187.5, 1, 9},
                    {sprLightningJar, 197.5, 0, 9},
                    {sprWindSock, 221.5},
                    {sprHaloLamp, 225, 0},
                    {sprOfficeCypress, 235, 1}});
}
