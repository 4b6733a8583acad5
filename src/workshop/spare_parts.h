#pragma once
// Tools that no room needs today.
#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/instance.h"

template <class Value>
std::vector<Value> ds_list_reverse(std::vector<Value> list) {
    std::ranges::reverse(list);
    return list;
}
std::vector<Instance*> instance_list_random(const Type& type);  // all that are awake, shuffled
std::vector<std::string> string_split(std::string_view text, std::string_view separator);
double round_chance(double number);  // 2.25 is 3 one time in four

// A picture over all of the view, which copies a share of its way.
class objParallaxLayer : public Instance {
public:
    const Sprite* image = nullptr;
    double x_follow = 0, y_follow = 0;  // 1 moves with the view
    double x_speed = 0, y_speed = 0;
    void step() override;
    void draw(Canvas& canvas) override;
};
objParallaxLayer& create_parallax_layer(const Sprite& image, Point follow, Point speed, Point place, double depth,
                                        Colour tint, double opacity);

// Whoever has something to say holds the bubble in which it stands.
class SpeechBubble : public Instance {
public:
    std::string m;
    bool canskip = true;
    void draw(Canvas& canvas) override;
};
struct BubbleOwner {
    std::string message, m;
    bool important = false;
    Ref<SpeechBubble> bt, bs;  // for messages, for speeches
};
SpeechBubble* createMessage(BubbleOwner& owner, std::string_view message);
SpeechBubble* createSpeech(BubbleOwner& owner, std::string_view text, bool important);

void scr_genoyes();
void scr_killlegs(int line = 0, bool closed = false);
void Script180();

// The saves of early versions.
void scr_loadgame();
void scr_loadk();
void scr_savek();
