// Scenes written as scripts keep the frames of the alarms that they stand for.
#include "framework/dialogue.h"
#include "samples.h"
#include "scenes/actors.h"

// Tells what its script reaches and at which frame since its creation, so that a test can compare
// one line of text with the waits added up. The scripts are coroutines run through act, and wait
// for frames, for one another or for an alarm. The tests disturb them with sleep, death or a
// second script. Asking told starts the story afresh.
class objMime : public Instance {
public:
    std::shared_ptr<int> prop = std::make_shared<int>();

    void tell(const char* what) { story += what + ('@' + std::to_string(game::frames_played() - began)) + ' '; }
    void alarm3() override { tell("alarm3"); }

    Script bow() {
        // Lives in the coroutine's frame, so prop expires only once the script is gone as well as
        // the mime.
        std::shared_ptr<int> held = prop;
        tell("bows");
        co_await after(3);
        tell("rises");
    }
    Script whole_act() {
        co_await after(2);
        co_await bow();
        co_await after(0);
        co_await on_alarm(3);
        tell("leaves");
    }
    Script change_of_mind() {
        co_await after(1);
        // The new script starts at once and takes the place of this one, which still runs on to
        // its next co_await: goes_on is told, never is not.
        act(bow());
        tell("goes_on");
        co_await after(1);
        tell("never");
    }

private:
    const int began = game::frames_played();
};
OBJECT(objMime, Instance);

TEST_CASE("a script waits for frames, for other scripts and for alarms") {
    Playground here;
    auto& mime = create<objMime>(0, 0);
    mime.act(mime.whole_act());
    mime.alarm[3] = 1;  // too early: nobody waits for it yet
    play(10);
    CHECK(told() == "alarm3@1 bows@2 rises@5");
    // Now the script is waiting, so the alarm wakes it at 10 + 2 and alarm3 is not called.
    mime.alarm[3] = 2;
    play(5);
    CHECK(told() == "leaves@12");
    mime.alarm[3] = 1;
    play();
    CHECK(told() == "alarm3@16");
}

TEST_CASE("a script stands still while its actor sleeps, and ends with it") {
    Playground here;
    auto& mime = create<objMime>(0, 0);
    mime.act(mime.bow());
    play();
    freeze(mime);
    play(10);
    // One frame of the three had passed before the sleep of ten, so he rises at 1 + 10 + 2.
    wake(mime);
    play(5);
    CHECK(told() == "bows@0 rises@13");

    std::weak_ptr<int> prop = mime.prop;
    mime.act(mime.whole_act());
    play(3);
    mime.destroy();
    play(5);
    CHECK(told() == "bows@18");
    CHECK(prop.expired());
}

TEST_CASE("a new script breaks off the one before, also from within it") {
    Playground here;
    auto& mime = create<objMime>(0, 0);
    mime.act(mime.whole_act());
    play(3);
    mime.act(mime.change_of_mind());
    play(10);
    CHECK(told() == "bows@2 bows@4 goes_on@4 rises@7");
    mime.act(mime.bow());
    mime.stop_acting();
    play(10);
    CHECK(told() == "bows@13");
}

TEST_CASE("a closing line shuts the box and gives every actor of a kind its cue") {
    Playground here;
    create<objMime>(0, 0);
    create<objMime>(0, 0);
    talk({}, Closing{{cue<objMime>(3, 20)}});
    play(30);
    CHECK(!is_textbox());
    CHECK(told() == "alarm3@21 alarm3@21");
}
