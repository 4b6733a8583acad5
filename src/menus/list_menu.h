#pragma once
// A column of words with a cursor beside the current one. Keys and the first pad move it; it does not know the mouse.
//
//   MENU(obj_return, .words = {"return"}, .choose = scr_return);
#include <string_view>
#include <vector>

#include "art/interface_pictures.h"
#include "runtime/instance.h"

struct MenuPlan {
    std::vector<std::string_view> words;
    void (*choose)(int row) = nullptr;  // does nothing for rows that it does not know
    double marker = 6;                  // how far right of the menu's place the cursor stands
    double marker_speed = 0.1;          // of its swing; 0 keeps it still
    Colour colour = white;
    double across = 0;            // 0.5 centres the words
    Point hint{};                 // where the key is shown that confirms, from the menu's place; at {} nowhere
    bool older = false;           // W, S and the pad's select move it too, d-pad and stick do not; shift confirms
    bool space_confirms = false;  // and shift
    bool heard_moving = true, heard_choosing = true;
    const Sprite* shown_key = &sprChooseHint;
};

// A stick that is held over counts once.
class StickLatch {
public:
    StickLatch();
    int moved();  // -1 up, 1 down

private:
    bool neutral;
};

class ListMenu : public Instance {
public:
    static constexpr double space = 15;  // from row to row, and from the menu's place to its words
    int mpos = 0;

    explicit ListMenu(const MenuPlan& plan = {}) : plan(plan) {}
    void created() override { animation_speed = plan.marker_speed; }
    void step() override {
        move();
        confirm();
    }
    void draw(Canvas& canvas) override;

protected:
    MenuPlan plan;
    void move();
    virtual void confirm();
    virtual void choose();
    virtual Colour colour_of(int /*row*/) const { return plan.colour; }

private:
    StickLatch stick;
};

#define MENU(name, ...) KIND(name, ListMenu, sprMenuAxe, { plan = {__VA_ARGS__}; })

void take_up_the_game();  // where it was saved, or from its beginning

// Also what a line of dialogue does at the end of some stories.
void scr_gameend(int row);
void scr_resetgame(int row);
