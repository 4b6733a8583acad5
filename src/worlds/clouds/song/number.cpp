// The number itself: what he does on which beat, and the words to sing along to.
#include "worlds/clouds/song/number.h"

#include "art/fonts.h"
#include "art/pixels.h"
#include "cast/portraits.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "runtime/window.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/clouds/song/score.h"
#include "worlds/clouds/song/singer.h"

class objGodhead;
class object1043;

SPRITE(sprSungNote, {.width = 7, .height = 8, .origin = {3, 4}, .frames = 4}, [](Pixels& p, int frame) {
    // The four frames stand side by side, seven characters each with a blank between them, so one
    // row of text is one pixel row of all four.
    p.draw(
        "...11.. ..11111 ...11.. ...2...\n"
        "...1.1. ..1...1 ...1.1. ...2.2.\n"
        "...1.1. ..1...1 ...1.1. .......\n"
        "...1... ..1...1 ...1... ...2...\n"
        "...1... ..1.111 ...1... .......\n"
        ".111... 111.122 .111... .2.2...\n"
        "1122... 122.... 1122... 2.2....\n"
        ".22.... ....... .22.... .......\n",
        frame, Gold);
});

// Gilds the words in the dialogue box as they are sung, and bounces a ball from one syllable to the next.
class BouncingBall : public Instance {
public:
    // begin_line fills both right after creating the ball. sung counts through the two alike, so
    // they need the same length.
    song::Lyric lyric;
    std::vector<int> notes;

    void step() override {
        const objSing* singer = first<objSing>();
        // The order of the tests matters: notes[sung] may only be read once there is a singer and
        // a note left. At most one note is taken per step.
        if (!singer || sung == notes.size() || singer->time < notes[sung]) return;
        create_effect(singer->x + 12, singer->y - 30, sprSungNote, 0.07).move(0.6, 10 + 23 * (sung % 3));
        sung++;
    }
    void draw(Canvas& canvas) override {
        if (sung == 0) return;
        const Point corner{view.x + 84, view.y + 18};
        // Paints gold over words that the dialogue box already shows, so corner and font have to
        // match the box.
        canvas.text(up_to(end_of(sung - 1)), corner.x, corner.y, {.font = &font_dialogue, .colour = Gold[2]});
        Point ball = above(sung - 1);
        if (sung < notes.size()) {
            // The share of the way from the last note to the next. The ball moves evenly along
            // way, and the second term lifts it in an arc, 28 * 0.5 * 0.5 = 7 pixels high at the
            // middle. After the last note it rests above its syllable.
            const double share = double(song_time() - notes[sung - 1]) / (notes[sung] - notes[sung - 1]);
            const Point way = above(sung) - ball;
            ball = ball + Point{way.x * share, way.y * share - 28 * share * (1 - share)};
        }
        ball = ball + corner;
        canvas.circle(ball, 2.6, Ember[1]);
        canvas.point(ball.x - 1, ball.y - 1, Cream);
    }

private:
    std::size_t sung = 0;

    std::size_t end_of(std::size_t syllable) const {
        const std::size_t next =
            syllable + 1 < lyric.syllables.size() ? lyric.syllables[syllable + 1] : lyric.text.size();
        // A syllable ends at the next one or at the blank or break before it, whichever comes
        // first. In "Pardon me" the second starts at 3, the next at 7 and the blank is at 6, so 6
        // wins. If there is no blank, find_first_of returns npos, the largest value, and next
        // stands.
        return std::min(next, lyric.text.find_first_of(" #", lyric.syllables[syllable]));
    }
    std::string up_to(std::size_t end) const {
        std::string text = lyric.text.substr(0, end);
        // Swaps one character for one, so the syllable offsets still hold.
        std::ranges::replace(text, '#', '\n');
        return text;
    }
    Point above(std::size_t syllable) const {
        const Letters letters{.font = &font_dialogue};
        const std::string text = up_to(end_of(syllable));
        // On the first row rfind returns npos, and npos + 1 wraps round to 0, the start of the
        // text.
        const std::size_t row = text.rfind('\n') + 1;
        const Size so_far = text_size(text.substr(row), letters);
        const double own = text_size(text.substr(lyric.syllables[syllable]), letters).width;
        // x is the middle of the syllable: the width of the row so far, less half the syllable's
        // own. y is 3 pixels above the top of that row.
        return {so_far.width - own / 2, text_size(text, letters).height - so_far.height - 3};
    }
};
// Far in front, since the gilded words have to cover those in the dialogue box.
OBJECT(BouncingBall, Instance).no_sprite().depth(-3e6);

class objVuntariShell : public Instance {
public:
    void created() override {
        move(0.4, 0);
        animation_speed = 0.2;
        opacity = 0.7;
        dust_burst(*this);
    }
    void destroyed() override { dust_burst(*this); }
};
OBJECT(objVuntariShell, Instance).sprite(sprVuntariShell).depth(1);

namespace {

// The signs are found by the name of their type, so renaming objLine1 or its fellows breaks this
// without a compile error.
const Type& sign_of(int line) { return type_named("objLine" + std::to_string(line)); }

void begin_line(int line) {
    const bool hers = song_is_hers();
    BouncingBall& ball = create<BouncingBall>(0, 0);
    ball.lyric = song::lyric(line, hers);
    ball.notes = song::notes_of(line);
    // The box gets the very text that the ball measures, hyphens already gone, so the gilding
    // falls on the same letters.
    talk({{ball.lyric.text, hers ? &passhead_right : &wo, hers ? &so_demonqueenchat : &so_vuntarichat}});
    for (Instance& sign : all(sign_of(line))) sign.frame = 1;
}

void end_line(int line) {
    destroy_all(sign_of(line));
    destroy_all<BouncingBall>();
    textbox_put_away();
}

// The words come a moment before their first note, and go when the last has been held.
constexpr int head_start = 12;
constexpr int cue_for(int line) { return song::start_of(line) - head_start; }
constexpr int end_of(int line) { return song::start_of(line) + 14 * song::beat; }

// Once round and up to the right, where he stays.
const Path loop_the_loop = [] {
    std::vector<Point> points{{0, 0}, {20, 9}};
    // Goes from straight below the centre through 360 degrees in steps of 20, which makes 19
    // points. The circle begins and ends at {44, 12}, just beyond the run-up at {20, 9}.
    for (int degrees = -90; degrees <= 270; degrees += 20) points.push_back(Point{44, -14} + polar(26, degrees));
    points.insert(points.end(), {{66, 8}, {85, -4}, {96, -20}, {100, -30}});
    return Path("loop_the_loop", points);
}();

// clang-format off
const Timeline timeline_song{"timeline_song", {
    {0, [](objSing& he) { he.animation_speed = 0.2; }},
    {cue_for(1) - 200, [](objSing& he) { he.move(0.2, 180); }},
    {cue_for(1), [](objSing& he) { he.halt(), he.show(sprVuntari_sing2, 0.2), begin_line(1); }},
    {end_of(1), [](objSing&) { end_line(1); }},
    {cue_for(2), [](objSing& he) { he.show(sprVuntari_sing3, 0.2), begin_line(2); }},
    {end_of(2) - 24, [](objSing& he) { he.show(sprVuntari_sing4, 0.2), end_line(2); }},
    {end_of(2) - 12, [](objSing& he) { he.follow(loop_the_loop, 3); }},
    {cue_for(3) - 12, [](objSing& he) { he.show(sprVuntari_sing1, 0.2); }},
    {cue_for(3), [](objSing& he) { he.show(sprVuntari_sing2, 0.2), begin_line(3); }},
    {end_of(3), [](objSing& he) { he.show(sprVuntari_sing1, 0.2), end_line(3); }},
    {cue_for(4), [](objSing& he) { he.show(sprVuntari_sing5, 0.3), begin_line(4); }},
    {end_of(4) - 12, [](objSing& he) { he.show(sprVuntari_sing4, 0.3), end_line(4); }},
    {cue_for(5) - 40, [](objSing& he) { he.show(sprVuntari_sing6, 0.3), dust_burst(he), he.move(3, 180); }},
    {cue_for(5), [](objSing& he) { he.halt(), he.show(sprVuntari_sing3, 0.3), begin_line(5); }},
    {end_of(5), [](objSing& he) { he.show(sprVuntari_sing1, 0.3), end_line(5); }},
    {cue_for(6), [](objSing& he) { he.move(0.2, 270), he.show(sprVuntari_sing7, 0.3), begin_line(6); }},
    {cue_for(6) + 380, [](objSing& he) { end_line(6), he.halt(); }},  // just as his feet find the boards
    {cue_for(7), [](objSing& he) { he.show(sprVuntari_sing8, 0.3), create<objVuntariShell>(he.x, he.y), begin_line(7); }},
    {end_of(7), [](objSing&) { end_line(7), destroy_all<objVuntariShell>(); }},
    {end_of(7) + 4, [](objSing& he) { he.move(3, 0); }},
    {end_of(7) + 24, [](objSing& he) { he.halt(), he.show(sprVuntari_sing9, 0.3); }},
    {cue_for(8), [](objSing& he) { he.show(sprVuntari_sing10, 0.3), create<objGodhead>(176, 192), begin_line(8); }},
    {end_of(8), [](objSing&) { end_line(8); }},
    {song::start_of(9), [](objSing&) { create<object1043>(176, 80), window.caption = title_of_the_game; }},
    {song::start_of(9) + 44, [](objSing&) { go_to(roomCloudLevel_9); }},
}};
// clang-format on

}

void objSing::created() {
    animation_speed = 0.2;
    window.caption = "SING ALONG WITH VUNTARI!";
    perform(timeline_song);
}

// Has to rise by one each frame, because BouncingBall compares it with note times that are counted
// in frames.
void objSing::step() { time++; }

OBJECT(objSing, Instance).sprite(sprVuntari_sing1).depth(0);

int song_time() {
    const objSing* singer = first<objSing>();
    return singer ? singer->time : -1;
}

// Adding head_start makes the number change when the words appear: at cue_for(1) it is start_of(1)
// / start_of(1) = 1. The division relies on every line being as long as the opening. With no
// singer, -1 + 12 = 11 is less than one line and gives 0.
int song_line() { return (song_time() + head_start) / song::start_of(1); }

bool song_is_hers() { return kill_counter_get() == everybody; }
