// The gallery. Whoever is pointed at has the light to himself, and is explained. Please do not touch the cast.
#include "art/figure.h"
#include "art/fonts.h"
#include "levels/land.h"
#include "menus/gallery_pictures.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "props/chef_pictures.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/window.h"
#include "state/about_room.h"
#include "state/room_names.h"

class objShake;
class objTitleMusic;
class objSolidBlock;
class objBat_enemynames;
class objBigChestEnemy_enemynames;
class objObserver2_enemynames;
class objSlime_enemynames;
class objJoker_cast;
class objvuntbomb_cast;
class obj_hardcoremenu;

// ---- Two who are no residents. The others stand with their families.

class obj_headstalk_2 : public Instance {
public:
    void created() override {
        stretch.x = -1;
        create<objShake>(x, y);
        play(snd_demonhaze);
        act(rage());
    }
    // Full strength for 100, half faded for another 7, then gone. Nothing takes her place
    // afterwards, so the showcase stays empty.
    Script rage() {
        co_await after(100);
        opacity = 0.5;
        co_await after(7);
        destroy();
    }
};
OBJECT(obj_headstalk_2, Instance).sprite(spr_headstalk_2).depth(-1);

class obj_headstalk_1 : public Instance {
public:
    void created() override { stretch.x = -1; }
    // A touch merely destroys this head; destroyed() then puts the raging one on the same spot.
    // That one is of another type, so the attendant finds no exhibit there any more and stops
    // answering for the showcase.
    void released() override {
        if (room.name == roomEnemyNames) destroy();
    }
    // No room is asked for here: the check in released() covers the touch, while a destroy() from
    // elsewhere brings the raging head in any room.
    void destroyed() override { create<obj_headstalk_2>(x, y); }
};
OBJECT(obj_headstalk_1, Instance).sprite(spr_headstalk_1).depth(-1);

class objTwo_leave : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0.7;
    }
    // The farewell plays through once, at seven times the speed of the idle figure, and removes
    // itself.
    void animation_end() override { destroy(); }
};
OBJECT(objTwo_leave, Instance).sprite(sprTwo_idlebye).depth(-1);

class objTwo_Idle_cast : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0.1;
    }
    void released() override {
        if (room.name != roomEnemyNames) return;
        play(snd_extraheart);
        destroy();
    }
    // Destruction can come from elsewhere than released(), so the room is asked for again before a
    // farewell is put in her place.
    void destroyed() override {
        if (room.name == roomEnemyNames) create<objTwo_leave>(x, y);
    }
};
OBJECT(objTwo_Idle_cast, Instance).sprite(sprTwo_Idle).depth(-1);

// ---- Who stands where, and what is said of him

namespace {

constexpr int exhibit_count = 8;

// The middle of a showcase's floor. They hang in two rows.
constexpr Point floor_of(int number) { return {56.0 + 80 * (number % 4), number < 4 ? 62.0 : 186.0}; }

struct Exhibit {
    const Type& type;
    bool by_press;  // a pad's button touches it when pressed, and not only when let go
    std::string_view description;
};
const Exhibit exhibits[exhibit_count] = {
    {type_named("obj_headstalk_1"), true,
     "The Demon Queen Deity, ruler of Hell, and of any table she sits at.\n"
     "Two of her forms are known: the head in which she travels, as seen\n"
     "here, and a tall one with arms. There are rumours of a third, which\n"
     "she only shows when she is desperate. Do not make her desperate.\n"
     "She moves into her victims and urges them to kill. With every kill\n"
     "her grip grows, until the body is hers: a vessel, with somebody\n"
     "still in it. She calls this dining out."},
    {type_named("objBat_enemynames"), false,
     "By night, this living lantern wanders around and provides light for\n"
     "nearby residents. By day, it rests in a dormant state, sensitive to\n"
     "disturbances. If awoken, it reacts with sudden aggression."},
    {type_named("objJoker_cast"), false, "me like to go boing boing boing"},
    {type_named("objSlime_enemynames"), false,
     "One morning this blob of custard pudding woke up, and has been in\n"
     "a good mood ever since. It knows how sweet it is, and cannot bear\n"
     "to keep that to itself. So it throws itself at people, with all its\n"
     "weight, that they may have a taste. It has never understood that\n"
     "this hurts them. When they cry out, it takes that for a request\n"
     "for seconds."},
    {type_named("objBigChestEnemy_enemynames"), false,
     "Royal Blood is a respectable royal servant to the Royal Family of\n"
     "Zadave Vazu. What? Yes! There is Royalty in Zadave Vazu.\n"
     "Many Royal Bloods serve this regal region of Royalty, and quite a\n"
     "few are envious of these loyals for their rare royal cuboidals."},
    {type_named("objObserver2_enemynames"), false,
     "Native to Zadave Vazu, these little guys call themselves Observers.\n"
     "They lack any arms or hands but possess two sharp, metallic, points!\n"
     "In spite of this, they seem to be happy, I wonder how they eat?"},
    {type_named("objvuntbomb_cast"), true,
     "Consisting of a body made of Tofu, and feet made of Mochi, this is\n"
     "Vuntari, who just happened to be at the wrong place at the wrong time.\n"
     "And even if his mind succumbs to being broken by the Demonic Queen,\n"
     "there is a trait that can never be wiped clean: his love for Sushi."},
    {type_named("objTwo_Idle_cast"), false,
     "A quiet sushi chef with unknown intent, she is the only one to\n"
     "witness Vuntari's demonic possession. Her role is questionable,\n"
     "her motives uncertain, Vuntari remains neutral with her, for now."},
};

constexpr Point fingertip{3, 4};  // of the pointer's mitten

// All that lights up answers: the picture with its frame, not only the figure in it.
bool lies_on_showcase(int number, Point p) {
    constexpr double frame = 3;
    const Point off = p - floor_of(number);
    // The floor is the lower edge and y counts downwards, so the picture reaches from
    // -showcase_height to 0, with 3 more pixels for the frame on every side.
    return std::abs(off.x) <= showcase_width / 2 + frame && off.y >= -showcase_height - frame && off.y <= frame;
}

}

class GalleryHall : public Instance {
public:
    // The two frames of the hall differ in the sign for the way out, so they must not run as an
    // animation: step() picks 0 for the key and 1 for the pad's button.
    void created() override { animation_speed = 0; }
    void step() override { frame = pad_connected(0); }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (int number = 0; number < exhibit_count; number++)
            canvas.sprite(sprShowcase, number, floor_of(number).x, floor_of(number).y);
    }
};
OBJECT(GalleryHall, Instance).sprite(sprGalleryHall).depth(1100);

// ---- The attendant turns the lights down, and knows everybody

class GalleryAttendant : public Instance {
public:
    void step() override;
    void draw(Canvas& canvas) override;
    void draw_over(Canvas& canvas) override;

private:
    static constexpr double fade = 1.0 / 14;  // of the light, a frame: a hand that sweeps over all makes no flicker
    // Keeps the answer of the step before, so that watch() can tell arriving and leaving from
    // staying.
    std::array<bool, exhibit_count> hovered{};
    // Keeps its value when the lights come up again, because draw() still shows this showcase
    // while the dark fades away.
    int lit = 0;           // who has, or had last, the light to himself
    bool for_one = false;  // the light is still his
    double darkness = 0;

    void watch(int number);
    void light_all(int except);
    void hide_the_others();
};
OBJECT(GalleryAttendant, Instance).no_sprite().depth(-2);

void GalleryAttendant::step() {
    for (int number = 0; number < exhibit_count; number++) watch(number);
    // for_one counts as 1 or 0, so the full way takes about 14 steps. Other methods compare
    // darkness with exactly 0 and 1, which needs approach() to end on its target and not just near
    // it.
    darkness = approach(darkness, for_one, fade);
    hide_the_others();
}

void GalleryAttendant::watch(int number) {
    const Exhibit& exhibit = exhibits[number];
    Instance* it = first(exhibit.type);
    const objcursor* pointer = first<objcursor>();
    // Null when the exhibit has been touched and is gone: then nothing points at it, and if it was
    // hovered, this step counts as leaving.
    const bool points = it && (!pointer || objcursor::is_in_use());  // or a key could not get past a resting mouse
    const bool pointed_at = points && pointer && lies_on_showcase(number, pointer->place() + fingertip);
    // This does not ask whether the pointer is in use, so a click on the showcase counts even
    // where a resting mouse would not turn the light on.
    const bool under_mouse = it && lies_on_showcase(number, mouse_in_room());
    const bool was_hovered = std::exchange(hovered[number], pointed_at || (points && under_mouse));
    if (hovered[number] && !was_hovered) {
        lit = number;
        for_one = true;
        put_away<obj_hardcoremenu>();
    }
    // Going from 5 straight to 2 in one step, number 2 is watched first and takes the light. When
    // 5 then notices that it was left, lit is already 2, and without this comparison it would turn
    // the lights up again.
    if (!hovered[number] && was_hovered && lit == number) light_all(number);

    const bool touched = exhibit.by_press ? pad_pressed(0, pad_bottom) : pad_released(0, pad_bottom);
    // A click on the figure itself is left out here; this passes on those that hit the frame or
    // the background around it.
    const bool clicked_beside = under_mouse && mouse_released() && !it->covers(mouse_in_room());
    if ((pointed_at && touched) || clicked_beside) {
        // The exhibit may destroy itself in this call, so it is not used again below.
        it->released();
        // hovered stays true, so an exhibit that survives its touch does not get the light back
        // until the pointer has left and returned.
        light_all(number);
    }
}

// Unless the queen wants it.
void GalleryAttendant::light_all(int except) {
    constexpr int queen = 0;
    // With the pointer on the queen and the mouse leaving number 5, she inherits the light and
    // for_one stays as it was. Her own number skips this, as hovered is still true in the step of
    // her touch and would hold the light on her.
    if (except != queen && hovered[queen]) {
        lit = queen;
        return;
    }
    for_one = false;
    bring_back<obj_hardcoremenu>();
}

void GalleryAttendant::hide_the_others() {
    // The others vanish once the dark is complete, and are back at once when the light is given
    // up, so that both fades show them.
    const bool hidden = for_one && darkness == 1;
    // This overwrites visible in every step, so an exhibit cannot hide itself by that field. The
    // skipped ones keep their own setting, and the glass blocks stay unseen whatever the light
    // does.
    for (Instance& it : all<Instance>())
        if (!it.persistent && !it.is<GalleryHall>() && !it.is<GalleryAttendant>() && !it.is<objcursor>())
            it.visible = (!hidden || it.is(exhibits[lit].type)) && !it.is<objSolidBlock>();
}

void GalleryAttendant::draw(Canvas& canvas) {
    if (darkness == 0) return;
    canvas.fill(mix(Ink, black, 0.4), 0.93 * darkness);
    const Point floor = floor_of(lit);
    canvas.sprite(sprShowcase, lit, floor.x, floor.y);
    // He is drawn a second time in the same frame, now above the dark, so his draw() must not
    // count or change anything. After a touch he may be gone, and the empty showcase is shown.
    if (Instance* it = first(exhibits[lit].type)) it->draw(canvas);
    for (int mote = 0; mote < 12; mote++) {  // dust, in the beam of the lamp
        // Twelve motes share one fall of 400 frames, a twelfth apart: at frame 100 mote 3 has the
        // age 0.25 + 0.25 = 0.5 and is halfway down. The sideways reach grows from 8 to 22 pixels
        // on the way.
        const double age = std::fmod(game::frames_played() / 400.0 + mote / 12.0, 1);
        const double aside = (8 + 14 * age) * wave(mote * 5 + age * 3, 12);
        canvas.point(floor.x + aside, floor.y - showcase_height * (1 - age), Cream, 0.7 * darkness * wave(age, 2));
    }
}

void GalleryAttendant::draw_over(Canvas& canvas) {
    constexpr double left = 70, top = 80;
    const Letters letters{.font = &fnt_options};
    for (int number = 0; number < exhibit_count; number++) {
        // All descriptions use the same corner, so while one has the light the others keep quiet,
        // even if mouse and pointer rest on two showcases. Without a light the text still shows
        // for whoever is hovered.
        if (!hovered[number] || (for_one && number != lit)) continue;
        const Size size = text_size(exhibits[number].description, letters);
        const Box label{left, top, left + 10 + size.width, top + 10 + size.height};
        canvas.box(label, black);
        canvas.frame(label, Gold[3]);
        canvas.text(exhibits[number].description, left + 5, top + 5, letters);
    }
}

// ---- The room

// Each stands behind glass: nothing falls out.
static void glaze(RoomPlan& plan) {
    // A pane of 4 is a block stretched to 4 / 16 = 0.25, which holds as long as a block measures
    // 16 pixels. The side panes run 4 past top and floor and so close the corners.
    constexpr double glass = 4, block = 16;
    const double width = showcase_width, height = showcase_height;
    for (int number = 0; number < exhibit_count; number++) {
        const Point floor = floor_of(number);
        const double left = floor.x - width / 2, top = floor.y - height;
        const Box panes[] = {{left, floor.y, left + width, floor.y + glass},
                             {left, top - glass, left + width, top},
                             {left - glass, top - glass, left, floor.y + glass},
                             {left + width, top - glass, left + width + glass, floor.y + glass}};
        for (const Box& pane : panes)
            plan.place<objSolidBlock>(pane.left, pane.top).stretched(pane.width() / block, pane.height() / block);
    }
}

// The numbers given to floor_of() follow the list of exhibits. Heights differ by figure: the bat
// hangs 8 below the top, the others are placed on the floor or 8 above it.
ROOM(roomEnemyNames, Nowhere) {
    about(plan).is_gallery = true;
    plan.entry([] {
            // Half of the hall's 352 pixels is x = 176, midway between the showcases at 136 and
            // 216.
            if (pad_connected(0)) window.pointer = {0.5, 1 / 1.5};  // not on anybody's toes
            window.cursor = false;
        })
        .like(glaze)
        .place<objTitleMusic>(0, 0)
        .place<GalleryHall>(0, 0)
        .place<obj_headstalk_1>(floor_of(0).x, floor_of(0).y)
        .place<objBat_enemynames>(floor_of(1).x, floor_of(1).y - showcase_height + 8)
        .place<objJoker_cast>(floor_of(2).x, floor_of(2).y - 8)
        .place<objSlime_enemynames>(floor_of(3).x, floor_of(3).y - 8)
        .place<objBigChestEnemy_enemynames>(floor_of(4).x, floor_of(4).y - 8)
        .place<objObserver2_enemynames>(floor_of(5).x, floor_of(5).y - 8)
        .place<objvuntbomb_cast>(floor_of(6).x, floor_of(6).y)
        .place<objTwo_Idle_cast>(floor_of(7).x, floor_of(7).y)
        .place<objcursor>(0, 0)
        .place<obj_hardcoremenu>(290,
                                 216)  // before the attendant: the press that touches an exhibit must not mean "back"
        .place<GalleryAttendant>(0, 0);
}
