/*
 * A picture is taken when a full page of dialogue differs from that of the frame before, or when
 * the next one is due. Pictures gather until a room is entered or the sheet is full; the last
 * sheet needs a call of finish_sheet from outside.
 */
#include "walking/storyboard.h"

#include <cstdio>
#include <filesystem>
#include <utility>

#include "runtime/room.h"
#include "walking/pilot.h"

constexpr int first_picture = 45, between_pictures = 150;  // frames; rooms fade in
constexpr std::size_t most_on_a_sheet = 32;

Storyboard::Storyboard(std::string folder) : folder(std::move(folder)) {
    std::filesystem::create_directories(this->folder);
}

void Storyboard::look(Run& run) {
    if (!run.entered.empty()) {
        // Comes before shown_room changes, since the old room's name goes into the file name.
        finish_sheet();
        shown_room = room.name;
        next_picture = run.frame + first_picture;
    }
    std::string page_before = std::exchange(page, full_page());
    // A page that closes is empty and so gives no picture by itself.
    bool new_page = !page.empty() && page != page_before;
    if (!new_page && run.frame < next_picture) return;
    if (pictures.size() == most_on_a_sheet) finish_sheet();
    pictures.push_back(run.seen());
    next_picture = run.frame + between_pictures;
}

void Storyboard::finish_sheet() {
    if (pictures.empty()) return;
    char number[16];
    std::snprintf(number, sizeof number, "/%03d-", ++sheets);
    save_strip(std::exchange(pictures, {}), folder + number + std::string(shown_room) + ".png");
}
