// The first trial: a short walk in the dark, and an audience that cannot keep a secret.
#include "art/fonts.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

class objGameSaved;
class objPlayer1;
class obj_demoncube_door;
class obj_demonbar_whisper;

constexpr double earshot = 110;

// Black drapes, a swag of red ones, and arrows of bulbs that somebody has left on.
SPRITE(sprWhisperCloth, backcloth, [](Scenery& s, int) {
    wash(s, {0x12060e, 0x1c0816, 0x2a0a1c, 0x3a1026});
    for (int x = 0; x < 352; x += 22)
        for (int y = 0; y < 232; y++) s.box(x + whole(2 * std::sin(y * 0.02 + x)), y, 3 + y / 40, 1, 0x12060e);
    for (int i = 0; i < 4; i++)
        for (int fold = 0; fold < 4; fold++)
            s.ball({88.0 * i, 4}, 50 - 5 * fold, 36 - 7 * fold, fold % 2 ? 0x3a1026 : 0x5a1028);
    for (Point at : {Point{70, 70}, Point{246, 62}}) {
        s.box(at.x - 16, 30, 1, at.y - 30, 0x3a1026).box(at.x + 8, 30, 1, at.y - 30, 0x3a1026).glow(at, 40, 0x7a1c34);
        s.flat({at + Point{-26, -7}, at + Point{6, -7}, at + Point{6, -17}, at + Point{28, 0}, at + Point{6, 17},
                at + Point{6, 7}, at + Point{-26, 7}},
               0x641430);
        for (int i = 0; i < 8; i++) s.ball(at + Point{-21.0 + 6 * i, 0}, 1.5, 1.5, Gold[3]);
        for (double side : {-5, 5})
            s.ball(at + Point{15, side}, 1.5, 1.5, Gold[3]).ball(at + Point{10, 2 * side}, 1.5, 1.5, Gold[3]);
    }
    lighting_rig(s, Blood[1]);
});
BACKDROP_LAYER(WhisperCloth, sprWhisperCloth, 0.6, 0);

// The nearer he comes, the better it is heard.
class StageWhisper : public Instance {
public:
    std::string_view words;
    void draw(Canvas& canvas) override {
        Instance* player = first(info<objPlayer1>);
        double heard = player ? 2 * (1 - std::abs(player->x - x) / earshot) : 0;
        if (heard <= 0) return;
        canvas.text(words, x, y,
                    {.font = &fnt_options, .colour = Pink[1], .opacity = heard, .across = 0.5, .outline = Ink});
    }
};
OBJECT(StageWhisper, Instance).no_sprite().depth(behind_the_ground);

static void gossip(RoomPlan& room) {
    audience(room, 0, 3);
    audience(room, 13, 2);
    audience(room, 22, 2, 10);
    audience(room, 31, 2);
    constexpr std::pair<Point, std::string_view> whispers[] = {
        {{100, 92}, "(go right)"}, {{256, 92}, "(don't help him)"}, {{400, 76}, "(warmer)"}, {{544, 92}, "(it bites)"}};
    for (auto [at, words] : whispers)
        room.place<StageWhisper>(at.x, at.y, [words = words](StageWhisper& it) { it.words = words; });
}

// The fanfare that began in the cave is heard out before the show has its own tune; whoever comes back from a break
// gets another. Nobody's heart beats to that.
class ShowBand : public Instance {
public:
    void created() override {
        stop(snd_heartbeat);
        if (!playing(yellowdevilbossbattle) && !playing(yellowdevilbossbattleintro)) play(yellowdevilbossbattleintro);
    }
    void step() override {
        if (playing(yellowdevilbossbattleintro)) return;
        loop(yellowdevilbossbattle);
        remove();
    }
    void room_end() override {
        if (requested_room() == room.name) return;
        stop(yellowdevilbossbattleintro);  // he was quick
        loop(yellowdevilbossbattle);
    }
};
OBJECT(ShowBand, Instance).no_sprite();

static const Land Backstage = land("backstage", trials_look).behind<WhisperCloth>();

ROOM(roomIllusion_whisper, Backstage) {
    plan.entry([] { global.frostbitelocationdisplay = true; })  // after a continue
        .like(trial)
        .map(R"(
                                        ####
   P                  ######          ######
###########  #######  ######   #############
###########  #######  ######   #############
###########  #######  ######   #############
)")
        .like(gossip)
        .place<ShowBand>(0, 0)
        .place<objGameSaved>(0, 0)  // whoever comes back tomorrow has heard the rules
        .place<obj_demoncube_door>(672, 122)
        .place<obj_demonbar_whisper>(176, title_height);
}
