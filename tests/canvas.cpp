/*
 * Checks the drawing surface by comparing pixels: the same call whole and cut off, left and right,
 * at once and in layers, or against numbers worked out by hand. The helpers at the top supply
 * figures in which a misplaced pixel shows. A table of drawing calls, each taking just a canvas
 * and a place, is run through by the tests for clipping and for extreme values, so a new entry
 * there is covered by both. The last part unpacks a saved PNG to compare it with its source.
 */
#include "runtime/canvas.h"

#include <zlib.h>

#include <filesystem>
#include <fstream>
#include <functional>
#include <iterator>
#include <string>

#include "checks.h"
#include "runtime/font.h"
#include "runtime/sprite.h"

namespace {

// No two pixels alike, with holes and half see-through ones.
Picture motley(int width, int height) {
    Picture picture(width, height);
    // Every fifth diagonal stays empty, and each third column is half see-through. Pixel (2, 1)
    // gets 0x204060 + 2 * 0x0b0300 + 9 = 0x364669 at full opacity.
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            if ((x + y) % 5)
                picture.set(x, y, Colour::with_opacity(0x204060 + x * 0x0b0300 + y * 9, x % 3 ? 255 : 120));
    return picture;
}

const Sprite sprite{
    "sprForCanvasTest", {.width = 10, .height = 7, .origin = {5, 7}, .frames = 4}, [](Picture& picture, int frame) {
        picture = motley(10, 7);
        // One white pixel in the top row, in the column of the frame's own number, tells the four
        // frames apart.
        picture.set(frame, 0, white);
    }};

// The widths differ from letter to letter: a is 4 pixels wide (97 % 3 = 1), b 5 and c 3, each
// followed by one pixel of space. A blank has no picture, only a step of 3.
const Font font{"forCanvasTest", 9, [](char32_t letter) {
                    if (letter == ' ') return Font::Glyph{{}, 3, 0};
                    int width = 3 + static_cast<int>(letter % 3);
                    return Font::Glyph{Picture(width, 7, white), width + 1, 1};
                }};

// The box around all that has an opacity.
Box ink(const Picture& picture) {
    // Begins inside out, so that the first pixel found sets all four sides; right and bottom lie
    // one past the last pixel. A picture without ink gives this inside-out box back.
    Box box{1e9, 1e9, 0, 0};
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x)
            if (picture.at(x, y).opacity())
                box = {std::min<double>(box.left, x), std::min<double>(box.top, y), std::max(box.right, x + 1.0),
                       std::max(box.bottom, y + 1.0)};
    return box;
}

bool alike(Colour a, Colour b, int tolerance) {
    return std::abs(a.opacity() - b.opacity()) <= tolerance && std::abs(a.red() - b.red()) <= tolerance &&
           std::abs(a.green() - b.green()) <= tolerance && std::abs(a.blue() - b.blue()) <= tolerance;
}

struct Call {
    std::string name;
    std::function<void(Canvas&, double x, double y)> draw;
};

const Picture stamp = motley(13, 9);

// Every way to draw, at a place.
const Call calls[] = {
    {"fill", [](Canvas& c, double, double) { c.fill(0x336699, 0.4); }},
    {"sprite", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y); }},
    {"mirrored", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.xscale = -1, .yscale = -1}); }},
    {"scaled", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.xscale = 2.5, .yscale = 0.5}); }},
    {"turned", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.xscale = 1.5, .turn = 37}); }},
    {"tinted", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.opacity = 0.5, .tint = 0x80ff20}); }},
    {"silhouette", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.silhouette = true}); }},
    {"add", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.blend = Blend::add}); }},
    {"subtract", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.blend = Blend::subtract}); }},
    {"inside", [](Canvas& c, double x, double y) { c.sprite(sprite, 1, x, y, {.blend = Blend::inside}); }},
    {"smooth",
     [](Canvas& c, double x, double y) { c.picture(stamp, x, y, {.xscale = 4, .yscale = 2, .smooth = true}); }},
    {"smooth and turned", [](Canvas& c, double x, double y) { c.picture(stamp, x, y, {.turn = 100, .smooth = true}); }},
    {"part",
     [](Canvas& c, double x, double y) {
         // Reaches past the 13 by 9 stamp on the left and below, so the piece taken has to be cut
         // as well as the place drawn to.
         c.part(stamp, {-3, 2, 8, 90}, x, y);
     }},
    {"stretched",
     [](Canvas& c, double x, double y) {
         c.stretched(stamp, {x, y, x + 20, y + 5});
     }},
    {"tiled", [](Canvas& c, double x, double y) { c.tiled(stamp, x, y); }},
    {"tiled in a row", [](Canvas& c, double x, double y) { c.tiled(stamp, x, y, {.xscale = -2}, false); }},
    {"quad",
     [](Canvas& c, double x, double y) {
         c.quad(stamp, {{x, y}, {x + 12, y + 3}, {x + 17, y + 14}, {x - 4, y + 9}});
     }},
    {"point", [](Canvas& c, double x, double y) { c.point(x, y, 0xff8800, 0.5); }},
    {"line",
     [](Canvas& c, double x, double y) {
         c.line({x, y}, {x + 16, y + 6}, 0xff8800, 0.5);
     }},
    {"thick line",
     [](Canvas& c, double x, double y) {
         c.line({x, y}, {x - 5, y + 9}, 0xff8800, 0.5, 3.5);
     }},
    {"box",
     [](Canvas& c, double x, double y) {
         c.box({x, y, x + 9, y + 5}, 0xff8800, 0.5, Blend::add);
     }},
    {"frame",
     [](Canvas& c, double x, double y) {
         c.frame({x, y, x + 9, y + 5}, 0xff8800, 0.5);
     }},
    {"triangle",
     [](Canvas& c, double x, double y) {
         c.triangle({x, y}, {x + 15, y + 4}, {x + 3, y + 12}, 0xff8800, 0.5);
     }},
    {"circle",
     [](Canvas& c, double x, double y) {
         c.circle({x, y}, 6, 0xff8800, 0.5);
     }},
    {"ring",
     [](Canvas& c, double x, double y) {
         c.ring({x, y}, 6.5, 0xff8800, 0.5);
     }},
    {"text",
     [](Canvas& c, double x, double y) {
         c.text("ab c\nd", x, y, {.font = &font, .opacity = 0.5, .across = 0.5, .down = 0.5, .outline = black});
     }},
};

}

TEST_CASE("What reaches beyond the edges is cut off there, and nothing else changes") {
    constexpr int room = 96, size = 24, corner = 40;
    for (const Call& call : calls)
        for (double zoom : {0.5, 1.0, 2.0})
            for (Colour ground : {Colour(0x445566), Colour{}, Colour::with_opacity(0x445566, 90)})
                for (int y = corner - 20; y <= corner + size + 12; y += 4)
                    for (int x = corner - 20; x <= corner + size + 12; x += 4) {
                        Picture whole(room, room, ground), cut(size, size, ground);
                        // The small canvas looks at the part of the big one that starts at pixel
                        // 40. With zoom 2 it starts at 20; a call for pixel 60 draws at 30, which
                        // is 60 on the big picture and (30 - 20) * 2 = 20 on the small one.
                        Canvas on_whole(whole, 0, 0, zoom), on_cut(cut, corner / zoom, corner / zoom, zoom);
                        call.draw(on_whole, x / zoom, y / zoom);
                        call.draw(on_cut, x / zoom, y / zoom);
                        int wrong = 0;
                        for (int row = 0; row < size; ++row)
                            for (int column = 0; column < size; ++column)
                                wrong += !alike(cut.at(column, row), whole.at(corner + column, corner + row), 0);
                        INFO(call.name << " at " << x << ", " << y << ", zoom " << zoom);
                        REQUIRE(wrong == 0);
                    }
}

TEST_CASE("Places and sizes out of all proportion are harmless") {
    Picture picture(24, 24, black), nothing(0, 0);
    for (const Call& call : calls)
        for (double zoom : {0.01, 1.0, 100.0})
            for (double place : {-1e22, -1e7, 0.3, 1e7, 1e22, double(NAN)}) {
                Canvas on_picture(picture, 0, 0, zoom), on_nothing(nothing, 0, 0, zoom);
                // Turning 1e22 or NAN into an int is undefined behaviour in C++, so such a place
                // has to be dealt with while it is still a double. Nothing is compared here; the
                // calls must merely come back.
                call.draw(on_picture, place, 3);
                call.draw(on_picture, 3, place);
                call.draw(on_nothing, place, 3);
            }
    Canvas canvas(picture);
    for (double scale : {0.0, 1e-9, 300.0, 1e9, double(NAN)})
        for (double turn : {0.0, 10.0, 90.0})
            canvas.sprite(sprite, 0, 12, 12, {.xscale = scale, .yscale = -scale, .turn = turn});
    canvas.line({-1e9, -1e9}, {1e9, 1e9}, white);
    CHECK(picture.at(7, 7) == white);
    canvas.circle({12, 12}, 1e9, 0x123456);
    CHECK(picture.at(0, 23) == Colour(0x123456));
    canvas.picture(nothing, 0, 0);
    // A tile without width would never advance across the canvas, so it has to be turned away
    // first.
    canvas.tiled(nothing, 0, 0);
}

TEST_CASE("A mirrored figure fills the same pixels the other way round") {
    for (double scale : {1.0, 0.8, 1.3, 2.0})
        for (double x : {20.0, 20.4, 20.5, 20.9})
            for (double origin : {5.0, 5.5}) {
                // The origin is the exact middle of a figure 10 or 11 pixels wide; only then does
                // the mirrored one cover the same box.
                Picture figure = motley(static_cast<int>(origin * 2), 7), right(40, 20), left(40, 20);
                Canvas(right).picture(figure, x, 10, {.xscale = scale}, {origin, 0});
                Canvas(left).picture(figure, x, 10, {.xscale = -scale}, {origin, 0});
                Box place = ink(right);
                REQUIRE(ink(left) == place);
                // Mirrored columns add up to ends: a box from 15 to 25 gives 39, so 15 is held
                // against 24. A box from 10 to 32 gives 41, past the last column of 39, so the
                // reading can leave the picture.
                int wrong = 0, ends = static_cast<int>(place.left + place.right) - 1;
                for (int row = 0; row < 20; ++row)
                    for (int column = 0; column <= ends; ++column)
                        wrong += right.get(column, row) != left.get(ends - column, row);
                INFO("scale " << scale << " at " << x << ", origin " << origin);
                CHECK(wrong == 0);
            }
}

TEST_CASE("Turning by right angles loses no pixel") {
    Picture figure = motley(6, 4);
    for (int quarter = 0; quarter < 4; ++quarter) {
        Picture turned(20, 20);
        Canvas(turned).picture(figure, 10, 10, {.turn = quarter * 90.0 - 360});
        for (int y = 0; y < 4; ++y)
            for (int x = 0; x < 6; ++x) {
                // Where the pixel goes at each quarter, counterclockwise. It covers a whole unit,
                // so one that reached from 10 to 11 reaches from 9 to 10 when turned over: hence 9
                // - x and not 10 - x. The pixel (5, 0) lands at (10, 4) after one quarter.
                const Point places[] = {{10. + x, 10. + y}, {10. + y, 9. - x}, {9. - x, 9. - y}, {9. - y, 10. + x}};
                CHECK(turned.at(int(places[quarter].x), int(places[quarter].y)) == figure.at(x, y));
            }
    }
}

TEST_CASE("What is drawn apart and then shown looks as if it had been drawn at once") {
    for (Blend blend : {Blend::normal, Blend::add}) {
        // apart begins with no opacity anywhere, so it gathers only the shapes, while at_once has
        // the ground beneath them from the start.
        Picture ground(30, 20, 0x405060), at_once = ground, apart(30, 20);
        for (Picture* target : {&at_once, &apart}) {
            Canvas canvas(*target);
            canvas.box({2, 2, 20, 15}, 0x301020, 0.6, blend);
            canvas.picture(stamp, 8, 5, {.opacity = 0.5, .blend = blend});
            canvas.circle({15, 10}, 6, 0x102040, 0.3, blend);
        }
        Canvas(ground).picture(apart, 0, 0, {.blend = blend});
        int wrong = 0;
        // Going through a layer rounds more often, hence the 3 steps of leeway in each channel.
        for (std::size_t i = 0; i < ground.pixels.size(); ++i) wrong += !alike(ground.pixels[i], at_once.pixels[i], 3);
        CHECK(wrong == 0);
    }
}

TEST_CASE("Blending") {
    constexpr auto half = [](std::uint32_t rgb) { return Colour::with_opacity(rgb, 128); };
    struct Case {
        std::string name;
        Blend blend;
        Colour below, above, result;
    };
    // Half is 128 of 255: over black, 0xff becomes 0x80 and 0x40 becomes 0x20. Sums stop at the
    // top, so 0xf0 + 0x30 gives 0xff. Half a light takes off opacity and leaves 255 - 128 = 127.
    // Inside keeps the stain's colour, but in the air no opacity is left of it.
    const Case cases[] = {
        {"opaque over anything", Blend::normal, half(0x112233), 0xa0b0c0, 0xa0b0c0},
        {"half over opaque", Blend::normal, 0x000000, half(0xff8040), 0x804020},
        {"half over nothing stays as it is", Blend::normal, {}, half(0xff8040), half(0xff8040)},
        {"nothing changes nothing", Blend::normal, half(0x123456), {}, half(0x123456)},
        {"added up to white", Blend::add, 0xf01020, 0x302010, 0xff3030},
        {"half added", Blend::add, 0x101010, half(0x804020), 0x503020},
        {"added to nothing", Blend::add, {}, half(0x804020), half(0x804020)},
        {"a light cuts a hole into darkness", Blend::subtract, black, white, Colour::with_opacity(0, 0)},
        {"half a light cuts half a hole", Blend::subtract, black, half(0xffffff), Colour::with_opacity(0, 127)},
        {"no light changes nothing", Blend::subtract, 0x123456, Colour::with_opacity(0xffffff, 0), 0x123456},
        {"a stain on the ground takes its place", Blend::inside, 0x778899, half(0xcc0000), half(0xcc0000)},
        {"no stain in the air", Blend::inside, {}, 0xcc0000, Colour::with_opacity(0xcc0000, 0)},
    };
    for (const Case& c : cases) {
        Picture below(7, 1, c.below);  // long enough for pixels that are handled together and for single ones
        Canvas(below).picture(Picture(7, 1, c.above), 0, 0, {.blend = c.blend});
        INFO(c.name);
        for (Colour result : below.pixels) CHECK(alike(result, c.result, 1));
    }
}

TEST_CASE("See-through shapes touch each pixel once") {
    const Call shapes[] = {
        {"two triangles",
         [](Canvas& c, double x, double y) {
             // Both share the edge from (20, 3) to (7, 17), whose pixels must go to just one of
             // them.
             c.triangle({x, y}, {x + 20, y + 3}, {x + 7, y + 17}, 0xffffff, 0.5);
             c.triangle({x + 20, y + 3}, {x + 7, y + 17}, {x + 25, y + 20}, 0xffffff, 0.5);
         }},
        {"frame",
         [](Canvas& c, double x, double y) {
             c.frame({x, y, x + 8, y + 5}, white, 0.5);
         }},
        {"thin frame",
         [](Canvas& c, double x, double y) {
             c.frame({x, y, x + 1, y + 1}, white, 0.5);
         }},
        {"ring",
         [](Canvas& c, double x, double y) {
             c.ring({x + 9, y + 9}, 8, white, 0.5);
         }},
        {"line",
         [](Canvas& c, double x, double y) {
             c.line({x + 20, y}, {x, y + 7}, white, 0.5);
         }},
        {"outlined text",
         [](Canvas& c, double x, double y) { c.text("abc", x, y, {.font = &font, .opacity = 0.5, .outline = white}); }},
    };
    for (const Call& shape : shapes)
        for (double zoom : {0.3, 1.0, 1.7}) {
            Picture picture(60, 60, black);
            Canvas canvas(picture, 0, 0, zoom);
            shape.draw(canvas, 5, 5);
            int seen = 0, twice = 0;
            for (Colour c : picture.pixels) {
                seen += c != black;
                // Half white over black gives about 128, a second coat about 191, so anything
                // brighter has been painted twice.
                twice += c.red() > 128;
            }
            INFO(shape.name << ", zoom " << zoom);
            // At zoom 0.3 a thin shape may fall between the pixels and leave nothing.
            CHECK((seen > 0 || zoom < 1));
            CHECK(twice == 0);
        }
}

TEST_CASE("Things that stand still against each other do not tremble, and tiles leave no gaps") {
    for (double zoom : {0.37, 0.7, 1.0, 1.9}) {
        Picture picture(50, 20), tile(16, 16, white);
        Canvas canvas(picture, 3.7, 0, zoom);
        // The tiles run on to 160, beyond the farthest sight of 3.7 + 50 / 0.37, about 139. Being
        // half see-through, they show an overlap as well as a gap, so the whole row must equal its
        // first pixel.
        for (int x = -32; x < 160; x += 16) canvas.picture(tile, x, 0, {.opacity = 0.5});
        INFO("zoom " << zoom);
        for (int x = 0; x < 50; ++x) CHECK(picture.at(x, 2) == picture.at(0, 2));
    }
    // A backdrop that has drifted for hours still stands at the right place.
    Picture near(50, 20), far(50, 20);
    Canvas(near).tiled(stamp, 4, 2);
    // Shifted by a million whole tiles, 13 wide and 9 high, so that the pattern falls onto itself.
    Canvas(far).tiled(stamp, 4 - 13e6, 2 + 9e6);
    CHECK(near.pixels == far.pixels);
}

TEST_CASE("Frame numbers wrap both ways") {
    // Numbers are rounded down and then wrapped into the four frames: 17.5 gives 17 and then 1,
    // -0.2 gives -1 and then 3. For -1e300 the function is its own measure, and the check of the
    // white pixel shows that the number fits the frame handed out.
    const std::pair<double, int> cases[] = {{0, 0},  {3.99, 3}, {4, 0},  {17.5, 1},
                                            {-1, 3}, {-0.2, 3}, {-4, 0}, {-1e300, sprite.frame_number(-1e300)},
                                            {NAN, 0}};
    for (auto [index, number] : cases) {
        CHECK(sprite.frame_number(index) == number);
        CHECK(sprite.frame(index).at(number, 0) == white);
    }
    CHECK(find_sprite("sprForCanvasTest") == &sprite);
    CHECK(sprite.body == Box{0, 0, 10, 7});
}

TEST_CASE("Text is as large as it is measured, wherever it is aligned") {
    // The last text ends in bytes that are not valid UTF-8: ff cannot occur at all, and c3
    // announces a second byte that never comes. Measuring and drawing have to treat them alike.
    for (std::string text : {"abc", "a\nbcdef\nxy", "a b", "\xc3\xa4\xe2\x82\xac\xff\xc3"})
        for (double scale : {1.0, 2.0})
            for (double part : {0.0, 0.5, 1.0}) {
                Picture picture(200, 120);
                Letters letters{.font = &font, .scale = scale, .across = part, .down = part};
                Canvas(picture).text(text, 100, 60, letters);
                Size size = text_size(text, letters);
                Box box = ink(picture);
                INFO(text << ", scale " << scale << ", aligned " << part);
                // The space after the last letter does not count: abc is 4 + 1 + 5 + 1 + 3 = 14
                // wide.
                CHECK(box.width() == size.width);
                CHECK(box.height() == size.height - 2 * scale);  // the font leaves a pixel free above and below
                // Half a pixel of leeway, because an odd width cannot be centred on whole pixels:
                // 13 would begin at 93.5.
                CHECK(std::abs(box.left - (100 - part * size.width)) <= 0.5);
                CHECK(std::abs(box.top - scale - (60 - part * size.height)) <= 0.5);
            }
    CHECK(text_size("", {.font = &font}).width == 0);
    CHECK(text_size("abc", {}).width == 0);
}

// Reads what save_png writes, as any other program would.
static Picture read_png(const std::string& file) {
    std::ifstream in(file, std::ios::binary);
    std::string all{std::istreambuf_iterator<char>(in), {}}, palette, opacities, packed;
    // at() throws past the end, so a file cut short fails the test instead of being read beyond
    // its bytes. The cast keeps bytes from 0x80 up from turning negative.
    auto byte = [](const std::string& from, std::size_t i) { return static_cast<unsigned char>(from.at(i)); };
    auto number = [&](std::size_t i) {
        return std::uint32_t(byte(all, i)) << 24 | byte(all, i + 1) << 16 | byte(all, i + 2) << 8 | byte(all, i + 3);
    };
    REQUIRE(all.starts_with("\x89PNG\r\n\x1a\n"));
    int width = 0, height = 0, kind = 0;
    // A chunk is a length of four bytes, a name of four, the data and a checksum of four, so the
    // next one starts 12 bytes and the data further on. The checksum covers name and data, not the
    // length.
    for (std::size_t at = 8; at < all.size(); at += number(at) + 12) {
        std::string name = all.substr(at + 4, 4), data = all.substr(at + 8, number(at));
        REQUIRE(crc32(0, reinterpret_cast<const Bytef*>(&all[at + 4]), number(at) + 4) == number(at + 8 + data.size()));
        if (name == "IHDR") {
            width = number(at + 8);
            height = number(at + 12);
            kind = byte(data, 9);
        }
        if (name == "PLTE") palette = data;
        if (name == "tRNS") opacities = data;
        // One packed stream may be spread over several chunks and can be unpacked only when
        // joined.
        if (name == "IDAT") packed += data;
    }
    int pixel = kind == 3 ? 1 : 4;
    // Each row opens with one filter byte: 9 by 5 pixels take 5 * (9 + 1) = 50 bytes with a
    // palette and 5 * (36 + 1) = 185 without.
    std::string raw(static_cast<std::size_t>(height) * (width * pixel + 1), '\0');
    uLongf size = raw.size();
    REQUIRE(uncompress(reinterpret_cast<Bytef*>(raw.data()), &size, reinterpret_cast<const Bytef*>(packed.data()),
                       packed.size()) == Z_OK);
    REQUIRE(size == raw.size());
    Picture picture(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // Steps over the filter byte without looking at it, so this works only for rows saved
            // with no filter.
            std::size_t at = static_cast<std::size_t>(y) * (width * pixel + 1) + 1 + x * pixel;
            const std::string& colours = kind == 3 ? palette : raw;
            std::size_t from = kind == 3 ? byte(raw, at) * 3 : at;
            // Palette opacities stand apart from the colours, one byte to each; an entry missing
            // there makes at() throw.
            int opacity = kind == 3 ? byte(opacities, byte(raw, at)) : byte(raw, at + 3);
            picture.set(x, y,
                        Colour::with_opacity(
                            rgb(byte(colours, from), byte(colours, from + 1), byte(colours, from + 2)).argb, opacity));
        }
    return picture;
}

TEST_CASE("Saved pictures can be read, with few colours and with many") {
    std::string file = (std::filesystem::temp_directory_path() / "vuntari_canvas_test.png").string();
    for (const Picture& picture : {motley(9, 5), motley(60, 40)}) {
        REQUIRE(save_png(picture, file));
        CHECK(read_png(file).pixels == picture.pixels);
    }
    std::filesystem::remove(file);
    CHECK_FALSE(save_png(stamp, "/no/such/folder/picture.png"));
}
