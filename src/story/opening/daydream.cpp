// The first intro is only what the queen dreams of: a cloud lies round it, and she sleeps below.
#include "art/brush.h"
#include "cast/queen_head.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"

using namespace brush;

// The dream is an oval, with puffs along its edge that swell in turn.
SPRITE(sprDreamCloud, whole_view(2), [](Picture& picture, int frame) {
    constexpr Colour haze[] = {Lilac[2], Lilac[3], Lilac[4], 0x281c40, Ink},
                     fluff[] = {0xf0d0ec, 0xdcb8ec, Lilac[1], 0xa888dc};
    constexpr int count = 70;
    Picture view(352, 224);
    std::vector<Puff> puffs;
    auto out = [](double across, double down) {
        return std::pow(std::pow(std::abs(across), 3) + std::pow(std::abs(down), 3), 1 / 3.0);
    };
    for (int i = 0; i < count; i++) {
        const Point way = polar(1, 360.0 * (i * 29 % count) / count);
        const double reach = out(way.x, way.y);
        puffs.push_back(
            {{176 + 176 * way.x / reach, 92 + 92 * way.y / reach}, 8 + 11 * scatter(i, 60) + 0.8 * ((frame + i) % 2)});
    }

    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const double beyond = out((x - 176) / 176.0, (y - 92) / 92.0) - 1;
            if (beyond > 0) view.at(x, y) = shade(haze, beyond * 4, x, y);
        }
    puffs.insert(puffs.end(), {{{258, 202}, 8}, {{274, 208}, 5}, {{285, 209}, 3}});  // the way to her head
    heap(view, puffs, {.shades = fluff, .flat = 0.9, .rough = 0.04});
    picture = with_margin(view);
});

static const Sprite sprQueenAsleep = queen::head("sprQueenAsleep", 4, {.lid = 1, .anger = 0, .smile = 1.3});

// She likes it better as it goes on.
static const Sprite sprQueenSleepLaugh = queen::head("sprQueenSleepLaugh", 4, {.lid = 1, .anger = 6, .jaw = 0.5});

class Daydream : public Instance {
public:
    void created() override { act(dream()); }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprDreamCloud, frame / 2, 0, 0);
        draw_self(canvas);
    }

private:
    Script dream() {
        co_await after(490);  // until the observer has said hello
        show(sprQueenSleepLaugh);
        co_await after(70);
        show(sprQueenAsleep);
    }
};
OBJECT(Daydream, Instance).sprite(sprQueenAsleep).depth(-2000);
