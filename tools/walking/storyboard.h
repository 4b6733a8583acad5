#pragma once
// Sheets of pictures, numbered in the order of the rooms: one every few seconds, and one of each page of dialogue.
#include <string>
#include <vector>

#include "playing/run.h"

class Storyboard {
public:
    explicit Storyboard(std::string folder);
    void look(Run& run);  // after each frame
    void finish_sheet();

private:
    std::string folder, page;
    std::string_view shown_room;
    std::vector<Picture> pictures;
    int sheets = 0, next_picture = 0;
};
