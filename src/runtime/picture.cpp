/*
 * Writes a picture as a PNG file. save_png first counts the colours: up to 256 make a palette with
 * one byte per pixel, more make four bytes per pixel. It then packs the rows with zlib and sends
 * header, palette, pixels and end mark through write_chunk, in the order the format demands.
 */
#include "runtime/picture.h"

#include <zlib.h>

#include <fstream>
#include <map>

static std::string big_endian(std::uint32_t number) {
    return {char(number >> 24), char(number >> 16), char(number >> 8), char(number)};
}

// The length counts the data alone, while the checksum covers the kind as well.
static void write_chunk(std::ostream& file, const std::string& kind, const std::string& data) {
    std::string body = kind + data;
    std::uint32_t checksum = crc32(0, reinterpret_cast<const Bytef*>(body.data()), static_cast<uInt>(body.size()));
    file << big_endian(static_cast<std::uint32_t>(data.size())) << body << big_endian(checksum);
}

bool save_png(const Picture& picture, const std::string& file) {
    if (picture.pixels.empty()) return false;
    std::map<std::uint32_t, int> palette;
    for (Colour c : picture.pixels) {
        palette.emplace(c.argb, 0);
        if (palette.size() > 256) break;
    }
    bool indexed = palette.size() <= 256;
    std::string colours, opacities;
    if (indexed) {
        int index = 0;
        // The map is sorted by argb, so the numbers follow that order: the colours 0x00000000 and
        // 0xff0000ff become 0 and 1.
        for (auto& [argb, number] : palette) {
            number = index++;
            colours += {char(argb >> 16), char(argb >> 8), char(argb)};
            opacities += char(argb >> 24);
        }
    }

    std::string raw;
    for (int y = 0; y < picture.height; ++y) {
        raw += '\0';  // no filter: it gains nothing on pixel art
        for (int x = 0; x < picture.width; ++x) {
            Colour c = picture.at(x, y);
            if (indexed)
                raw += static_cast<char>(palette[c.argb]);
            else
                raw += {char(c.red()), char(c.green()), char(c.blue()), char(c.opacity())};
        }
    }
    // compressBound gives the most it can take; compress2 then puts the true length in size.
    uLongf size = compressBound(raw.size());
    std::string packed(size, '\0');
    compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(raw.data()), raw.size(),
              9);
    packed.resize(size);

    std::ofstream out(file, std::ios::binary);
    out << "\x89PNG\r\n\x1a\n";
    const char kind_of_colours = indexed ? 3 : 6;
    write_chunk(out, "IHDR",
                big_endian(picture.width) + big_endian(picture.height) + std::string{8, kind_of_colours, 0, 0, 0});
    if (indexed) {
        write_chunk(out, "PLTE", colours);
        write_chunk(out, "tRNS", opacities);
    }
    write_chunk(out, "IDAT", packed);
    write_chunk(out, "IEND", "");
    // Flushing first lets a failed write show in the result.
    return static_cast<bool>(out.flush());
}
