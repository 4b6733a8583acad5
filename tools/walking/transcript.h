#pragma once
// All that is said on the way, as the box lays it out: who speaks, with which voice, and each page with # between its
// rows.
#include <string>
#include <string_view>

class Transcript {
public:
    void look();  // after each frame
    std::string text;
    std::string cut_off;  // the first page that went before it was typed to its end

private:
    void finish_page();
    std::string_view shown_room;
    int line = 0;      // its id; 0 when nobody speaks
    std::string page;  // as far as it is typed
    bool is_full = false;
};
