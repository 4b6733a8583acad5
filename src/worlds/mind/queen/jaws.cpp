/*
 * Shows a huge face that develops out of a column of light and follows its prey with its eyes. The
 * relief pictures are made in steps that must keep their order: shapes are filled with numbers for
 * materials, a Relief holds the heights, and light_up turns each number into a shade by the lamp;
 * details in true colours come after. QueensJaws counts its age in step and lives only while the
 * light exists; draw goes from the glare to the face with its throat, irises and lids, and then
 * shows him on top.
 */
#include "worlds/mind/queen/jaws.h"

#include "art/brush.h"
#include "art/figure.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "worlds/mind/queen/light.h"

class objBigBlastLeft_hang;
class objPlayer;
class obj_deadnew;

namespace {

// ---- A face in relief, lit from below: out of its own throat

constexpr double middle = 176;

// One height for each pixel of the picture; places given in view coordinates get corner added.
// model overwrites and ridge adds, so model would have to come first where both are used.
class Relief {
public:
    Relief(int width, int height, Point corner)  // the corner of the view on the picture
        : width(width), height(height), corner(corner), rise(static_cast<std::size_t>(width) * height) {}

    // Every other pixel tells enough.
    template <class Height>
    void model(Height height_at) {
        for (int y = 0; y < height; y += 2)
            for (int x = 0; x < width; x += 2) at(x, y) = float(height_at(x - corner.x, y - corner.y));
        // Fills the odd columns of the even rows; the next loop averages whole rows, so it must
        // follow. The bounds width - 2 and height - 2 rest on even sizes: in a width of 368 the
        // last column, 367, copies 366.
        for (int y = 0; y < height; y += 2)
            for (int x = 1; x < width; x += 2) at(x, y) = (at(x - 1, y) + at(std::min(x + 1, width - 2), y)) / 2;
        for (int y = 1; y < height; y += 2)
            for (int x = 0; x < width; x++) at(x, y) = (at(x, y - 1) + at(x, std::min(y + 1, height - 2))) / 2;
    }

    // Of clay pressed on between two points; a furrow where it is less than nothing.
    Relief& ridge(Point from, Point to, double reach, double clay) {
        from = from + corner;
        to = to + corner;
        const Point way = to - from;
        // This is the square of the length. Its lower bound lets from and to be the same point
        // without a division by zero; the ridge is then a round bump, as under the lids.
        const double length = std::max(0.01, way.x * way.x + way.y * way.y);
        const auto [left, right] = std::minmax(from.x, to.x);
        const auto [top, bottom] = std::minmax(from.y, to.y);
        for (int y = std::max(0, whole(top - reach)); y < std::min<double>(height, bottom + reach); y++)
            for (int x = std::max(0, whole(left - reach)); x < std::min<double>(width, right + reach); x++) {
                const Point off{x - from.x, y - from.y};
                const double along = std::clamp((off.x * way.x + off.y * way.y) / length, 0.0, 1.0);
                const double aside = off.x - along * way.x, below = off.y - along * way.y;
                // 1 on the line and 0 at reach. Squared, it runs out without an edge: half way out
                // near is 0.75, which leaves 0.56 of the clay.
                const double near = 1 - (aside * aside + below * below) / (reach * reach);
                if (near > 0) at(x, y) += float(clay * near * near);
            }
        return *this;
    }
    Relief& on_both_sides(Point from, Point to, double reach, double clay) {  // `x` counts from the middle
        return ridge({middle + from.x, from.y}, {middle + to.x, to.y}, reach, clay)
            .ridge({middle - from.x, from.y}, {middle - to.x, to.y}, reach, clay);
    }

    struct Lamp {
        Point place;
        double before, reach;  // how near to us it hangs, and how far it is good for
    };
    double light(int x, int y, const Lamp& lamp) const {
        const double here = get(x, y), nx = get(x - 1, y) - get(x + 1, y), ny = get(x, y - 1) - get(x, y + 1);
        const double lx = lamp.place.x + corner.x - x, ly = lamp.place.y + corner.y - y, lz = lamp.before - here;
        const double far = lx * lx + ly * ly + lz * lz, facing = nx * lx + ny * ly + 2 * lz;
        // The cosine between the normal (nx, ny, 2) and the way to the lamp, weakened with
        // distance: at reach it is halved. The 2 is there because nx and ny are differences across
        // two pixels. What is turned away gets 0.
        return std::max(0.0, facing) / std::sqrt(far * (nx * nx + ny * ny + 4)) / (1 + far / lamp.reach / lamp.reach);
    }

private:
    int width, height;
    Point corner;
    std::vector<float> rise;
    float& at(int x, int y) { return rise[static_cast<std::size_t>(y) * width + x]; }
    double get(int x, int y) const {
        return rise[static_cast<std::size_t>(std::clamp(y, 0, height - 1)) * width + std::clamp(x, 0, width - 1)];
    }
};

// Until it is lit, the picture only tells what each place is made of.
constexpr Colour skin = 0, eyeball = 1, lid = 2, enamel = 3, gullet = 4, hollow = 5;
constexpr Colour night = 0x0a0610;
// Indexed by the numbers above, so the order has to match. hollow has no entry, which is why
// light_up clears it before the lookup. own_light is what shows where the lamp does not reach.
const struct {
    double own_light;
    std::vector<Colour> shades;
} stuffs[] = {
    {0, {Pink[1], Blood[1], Blood[2], Blood[3], Blood[4], mix(Blood[4], night, 0.5), night}},
    {0.5, {White, White, Cream, Blood[1], Blood[2], Blood[3], Blood[4]}},
    {0.3, {Cream, Gold[1], Gold[2], Gold[3], Gold[4], mix(Gold[4], night, 0.6), night}},
    {0.34, {White, Bone[1], Bone[2], Bone[3], Bone[4], mix(Bone[4], night, 0.6), night}},
    {0, {White, Pink[1], Blood[1], Blood[2], Blood[3], Blood[4], mix(Blood[4], night, 0.5), night}},
};

void light_up(Picture& picture, const Relief& relief, const Relief::Lamp& lamp) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            Colour& pixel = picture.at(x, y);
            if (pixel == hollow) pixel = {};
            if (pixel.opacity() == 0) continue;
            // The number sits in the lowest byte, blue. True colours must be painted after
            // light_up, or their blue would be taken for an index; that of night is 16.
            const auto& [own_light, shades] = stuffs[pixel.blue()];
            // 0 is the lightest shade and 1 the darkest. Skin without light gets 1; a light of 0.8
            // brings it to 0.
            pixel = brush::shade(shades, 1 - own_light - 1.25 * relief.light(x, y, lamp), x, y);
        }
}

// ---- Her

constexpr double eyes_apart = 86, eye_level = 40;
constexpr int teeth = 15;
constexpr bool is_fang(int tooth) { return tooth == 4 || tooth == 10; }

// She smiles on one side only.
double upper_lip(double x) { return 99 - 17 * (x - middle) / 190 + 8 * std::abs(std::sin((x - middle) / 48)); }

// Where an eye is open, from the inner corner to the outer one and back.
Figure::Curve opening(double share) {
    // Only the two upper points move with share. At 0 they still leave a sliver above the lower
    // rim, so the shut lid is not cut with this curve.
    return {{-46, 15, cusp}, {-18, 15 - 25 * share}, {16, 14 - 38 * share}, {56, -18, cusp}, {42, 10}, {4, 23}};
}

}

// What is behind him, and the teeth before his feet.
constexpr int throat_top = 64;
SPRITE(sprQueensThroat, {.width = 368, .height = 232 - throat_top, .origin = {8, -throat_top}},
       [](Picture& picture, int) {
           const Point corner{8, -throat_top};
           std::ranges::fill(picture.pixels, gullet);
           Relief relief(picture.width, picture.height, corner);
           relief.model([](double x, double y) {
               const double aside = (x - middle) / 2.1, below = y - 157, flesh = brush::lumps(x / 13, y / 9, 3);
               const double out = std::sqrt(aside * aside + below * below) + 1;
               // A funnel: the height grows with the distance from the middle. The cosine of a
               // logarithm makes folds that widen outwards, each exp(2 pi / 8.4), about 2.1 times,
               // as far out as the one before. The 1 added to out keeps the logarithm finite in
               // the middle.
               return out * (0.3 + 0.085 * std::cos(8.4 * std::log(out) + 1.5 * flesh)) + flesh;
           });
           light_up(picture, relief, {{middle, 157}, 50, 115});

           Figure f(picture);
           f.outline({}).group({.at = corner}, [&] {
               for (int tooth = 0; tooth < 14; tooth++) {
                   const double x = 7 + 26 * tooth, tip = tooth == 3 || tooth == 10 ? 197 : 209,
                                lit = x < middle ? 2 : -2;
                   f.flat({{x - 13, 236}, {x - 8, tip + 13}, {x, tip}, {x + 8, tip + 13}, {x + 13, 236}}, Blood[2]);
                   // The dark inside is shifted 2 away from the middle, so a red rim stays on the
                   // side that faces the throat.
                   f.flat({{x - 13 - lit, 236},
                           {x - 8 - lit, tip + 14},
                           {x - lit / 2, tip + 3},
                           {x + 8 - lit, tip + 14},
                           {x + 13 - lit, 236}},
                          night);
               }
           });
       });

constexpr Sprite::Shape face_shape{.width = 368, .height = 200, .origin = {8, 24}};
SPRITE(sprQueensFace, face_shape, [](Picture& picture, int) {
    const Point corner = face_shape.origin;
    Relief relief(picture.width, picture.height, corner);
    {
        Figure f(picture);
        f.outline({}).group({.at = corner}, [&] {
            for (int tooth = 0; tooth < teeth; tooth++) {
                const double x = 4 + 24.6 * tooth, gum = upper_lip(x) - 6, tip = gum + (is_fang(tooth) ? 66 : 36),
                             half = is_fang(tooth) ? 13 : 11;
                f.flat({{x - half, gum},
                        {x + half, gum},
                        {x + 0.8 * half, (gum + tip) / 2},
                        {x, tip},
                        {x - 0.8 * half, (gum + tip) / 2}},
                       enamel);
                relief.ridge({x, gum}, {x, tip - 8}, half + 2, 14);
            }
        });
        // The skin covers the roots of the teeth, which begin 6 above the lip. Below the lip, what
        // is not tooth stays clear, and the throat shows there.
        for (int x = 0; x < picture.width; x++)
            for (int y = 0; y < corner.y + upper_lip(x - corner.x); y++) picture.at(x, y) = skin;
        for (double side : {-1, 1})
            f.group({.at = corner + Point{middle + side * eyes_apart, eye_level}, .mirrored = side < 0},
                    [&] { f.patch(opening(1), eyeball); });
    }
    relief.ridge({middle, -20}, {middle, 90}, 230, 60);  // the whole of it
    relief.on_both_sides({20, 18}, {140, -30}, 30, 14);  // brows
    relief.on_both_sides({50, 44}, {120, 30}, 46, -22)
        .on_both_sides({84, 40}, {88, 40}, 52, 40);  // sockets, and what is in them
    relief.ridge({middle, 0}, {middle, 64}, 22, 16).ridge({middle, 70}, {middle, 72}, 24, 20);   // nose
    relief.on_both_sides({20, 76}, {22, 78}, 14, 14).on_both_sides({12, 84}, {14, 85}, 7, -16);  // and nostrils
    relief.on_both_sides({100, 84}, {150, 66}, 40, 14);                                          // cheeks
    relief.on_both_sides({38, 74}, {86, 112}, 12, -8);                                           // creases of the smile
    for (double x : {6, 16}) relief.on_both_sides({x, -20}, {0.8 * x, 16}, 7, -7);               // and of the frown
    light_up(picture, relief, {{middle, 190}, 120, 190});
    Figure f(picture);
    f.outline(night);
    for (double side : {-1, 1})
        f.group({.at = corner + Point{middle + side * eyes_apart, eye_level}, .mirrored = side < 0}, [&] {
            for (double vein : {-9, -2, 6})  // she does not sleep much
                f.line({{50 - std::abs(vein), vein - 4}, {36, vein}, {28, vein - 3}, {18, vein + 1}}, Blood[2]);
        });
});

// The right one of the two, from shut to staring.
constexpr int lid_frames = 9;
SPRITE(sprQueensLids, {.width = 120, .height = 64, .origin = {56, 36}, .frames = lid_frames},
       [](Picture& picture, int frame) {
           const Point corner{56, 36};
           const double open = frame / (lid_frames - 1.0);
           Relief relief(picture.width, picture.height, corner);
           {
               Figure f(picture);
               f.outline({}).group({.at = corner}, [&] {
                   f.form({{-50, 17, cusp}, {-30, -16}, {12, -32}, {62, -22, cusp}, {44, 12}, {4, 26}}, lid);
                   if (frame > 0) f.patch(opening(open), hollow);
               });
           }
           // The lamp of the face, measured from the right eye: 176 - 262 = -86 and 190 - 40 =
           // 150. If one is moved the other must follow, or the lids no longer match the skin
           // round them.
           light_up(picture, relief.ridge({0, 0}, {0, 0}, 60, 34), {{-eyes_apart, 150}, 120, 190});
           Figure f(picture);
           f.outline({}).group({.at = corner}, [&] {
               const Figure::Curve rim = opening(open);
               f.line({{-51, 17}, rim[1], rim[2], {63, -20}}, night, 4);
           });
       });

SPRITE(sprQueensIris, {.width = 30, .height = 30, .origin = {15, 15}}, [](Figure& f, int) {
    f.outline({}).ball({15, 15}, 14, Blood[4]).ball({15, 15}, 13, Ember[2]).ball({15, 15}, 10, Gold[1]);
    f.limb({15, 5}, {15, 25}, 2.5, night);
});

// As it shows in a column of light: dazzling, and only a shade paler in the white.
SPRITE(sprQueensGlare, face_shape, [](Picture& picture, int) {
    picture = sprQueensFace.frame(0);
    constexpr Colour shades[] = {White, mix(White, Pink[1], 0.5), Pink[1], mix(Pink[1], Pink[2], 0.4)};
    // Brightness in four steps: a sum of 450 or more becomes white, one below 150 the deepest
    // pink.
    for (Colour& pixel : picture.pixels)
        if (pixel.opacity() > 0) pixel = shades[3 - std::min(3, (pixel.red() + pixel.green() + pixel.blue()) / 150)];
});

// Painting the glare reads the finished face, so this one call prepares both.
void paint_her_face() { sprQueensGlare.frame(0); }

// from and to are columns of the view; -8 and 360 give the whole width of the picture.
void glimpse_her_face(Canvas& canvas, double from, double to) {
    const auto [left, top] = face_shape.origin;
    canvas.part(sprQueensGlare.frame(0), {from + left, 0, to + left, 1.0 * face_shape.height}, from, -top);
}

// ---- What she does

// At first there is only light.
constexpr double dazzles_for = 24, develops_for = 80, opens_eyes_at = 120;

class QueensJaws : public FatalScene {
public:
    void step() override {
        const Instance* light = first(info<objBigBlastLeft_hang>);
        if (!light) return destroy();
        opacity = light->opacity;
        if (++age == dazzles_for / 2) sprQueensThroat.frame(0);  // painted while nobody can see it
        const bool has_eaten = exists<obj_deadnew>();
        const Instance* prey = first(has_eaten ? info<obj_deadnew> : info<objPlayer>);
        // Eases towards a twelfth of the prey's distance from the middle; with no prey the gaze
        // stays where it was.
        if (prey) gaze = std::lerp(gaze, (prey->x - middle) / 12, 0.08);
        // 0.6 picks lid frame 4.8 of 8, short of staring; once he is eaten the lids sink to 0.25.
        if (age > opens_eyes_at) open = approach(open, has_eaten ? 0.25 : 0.6, 0.02);
    }
    void draw(Canvas& canvas) override {
        const double developed = std::clamp((age - dazzles_for) / develops_for, 0.0, 1.0);
        if (age > dazzles_for / 2 && developed < 1) glimpse_her_face(canvas, -8, 360);
        if (developed > 0) {
            // The layers go onto a picture of their own and fade as one; drawn with opacity one by
            // one, they would show through each other.
            Picture apart(canvas.target.width, canvas.target.height);
            Canvas face(apart, canvas.left, canvas.top, canvas.zoom);
            // She begins about 13 pixels too high and sinks slowly; after 300 frames about 5 are
            // left, beside the sway.
            draw_face(face, -14 * std::exp(-age / 300.0) + wave(age, 150));
            canvas.picture(apart, canvas.left, canvas.top, {.opacity = opacity * developed});
        }
        show_him(canvas);
    }

private:
    int age = 0;
    double open = 0, gaze = 0;

    // Drawn from back to front: the throat behind the open mouth, the irises on the eyeballs, the
    // lids over them. Only the throat does not move with lean.
    void draw_face(Canvas& canvas, double lean) const {
        canvas.sprite(sprQueensThroat, 0, 0, 0);
        canvas.sprite(sprQueensFace, 0, 0, lean);
        for (double side : {-1, 1}) {
            const Point eye{middle + side * eyes_apart, eye_level + lean};
            canvas.sprite(sprQueensIris, 0, eye.x + gaze, eye.y + 4);
            canvas.sprite(sprQueensLids, open * (lid_frames - 1), eye.x, eye.y, {.xscale = side});
        }
    }
};
OBJECT(QueensJaws, FatalScene).no_sprite().depth(-101);
