// What is said at the station and at its gate, and what is seen from close by while it is said.
#include "story/endings/neutral/station_talk.h"

#include "cast/portraits.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "story/endings/neutral/cutaways.h"
#include "story/endings/neutral/party.h"

using namespace cutaway;

// Builds three talks as plain lists of lines, each line tied to a cutaway, and plays them beside a
// small picture that opens and shuts with the words. The account functions only return data;
// tell() queues it in the textbox and hangs a callback on each line. When a line comes up, its
// callback passes the cutaway to each CloseView in the room, and from then on the view eases
// itself open or shut in its own step. Talk and picture share nothing but that call, so a room
// without a CloseView still gets the words.
static Told officer(std::string_view text, Cutaway shown = as_before) {
    return {{text, &wo_1, &so_officerchat}, shown};
}
// A line that names no cutaway gets as_before, which leaves the picture of an earlier line
// standing.
static Told tom(std::string_view text, Cutaway shown = as_before) { return {tom_says(text), shown}; }
static Told zid(std::string_view text, Cutaway shown = as_before) { return {zid_says(text), shown}; }

// The order of the lines matters for the pictures as well as for the sense. The note opens with
// the first line, stays through the sticky one and gives way to the suspect on the third. A line
// put in between inherits whatever is up at that point.
Account the_tip() {
    return {
        officer("Sheriff? We've had a tip.#Anonymous. Under the door.", note),
        officer("It's a bit sticky."),
        officer("It says the thing in the cell was a demon.#The head, sir. That you shot.", suspect),
        officer("It says she was living in him.#Without a lease.", tenant),
        officer("So it was her that did the killing.#He was only, sort of, the premises."),
        officer("So he's not to blame. Is he, sir?", nothing),
        tom("A demon."),
        tom("Thirty-one years I've had this hat.#I've heard it was the drink.", line_up),
        tom("I've heard it was the moon.#One fellow said it was his twin."),
        tom("It was, as it happens.#That's not the point.", twin),
        tom("Now it's a lady who lives in a tofu.#Does she take in washing?", washing),
        tom("Let's try it. You be the judge.#Sit up straight.", judge),
        tom("Your Honour, the accused held the axe.#But he was occupied at the time."),
        tom("By whom, Sheriff?#By royalty, Your Honour.", judge_doubts),
        tom("And can the court see her?#No, Your Honour. I shot her."),
        tom("And where is the body?#She didn't bring one.", judge),
        tom("She was a head, Your Honour.#About so high. Off the floor."),
        tom("And who says so?#A note that smells of soy sauce.", note),
        tom("They'd have my star by lunch.#They'd let me keep the hat.", nothing),
        tom("We have a form for a head.#We have a form for things that fly.", forms),
        tom("I looked. You can't staple them."),
        tom("No court would believe it, son.#I was there, and I'm having trouble.", nothing),
        tom("That's not my hand shaking.#It's a loose cup.", cup),
        tom("Drink your tea."),
        tom("And let's hope that nobody#has talked to the papers.", nothing),
    };
}

// Its first three lines name no picture, so a view that is shut when the talk begins stays shut
// until the axe. The match is the last picture, and the line about Tuesday puts it away before the
// final three.
Account the_decision() {
    return {
        officer("Somebody talked to the papers, sir."),
        officer("The prosecutor's rung twice.#He'd like to know what we've got."),
        officer("What have we got?"),
        tom("Let's see. We've got an axe.", axe),
        tom("It went down the lost property chute.#Nobody knows where that comes out."),
        tom("We've got a photograph.#That's not his smile.", photograph),
        tom("I've sat with him all night.#He hasn't got that many teeth."),
        tom("We've got witnesses. The best one's dead.#The rest say he held the door for them.", witness),
        tom("We've got a confession.#It's three dots.", confession),
        tom("And we've got one bullet, out of my wall.#I fired three.", bullet),
        tom("Now, if I charge him, I take the oath.#And I say what I saw.", nothing),
        tom("And if I leave her out, it's a lie,#and he goes down for it."),
        tom("I don't say he's clean.#Somebody's not coming home."),
        tom("I don't know how much was her.#I don't think he does."),
        tom("He'll be asking himself for a good while.#That's longer than we could give him."),
        tom("Look at him.#His feet don't reach the floor.", feet),
        tom("So here's what the law says.#It says none of that's admissible.", nothing),
        tom("No evidence, no case."),
        tom("We shut it. Quietly.#Like a door with a baby behind it.", file),
        officer("No charges, sir? Not even the axe?", nothing),
        tom("What axe."),
        tom("No charges. He walks."),
        tom("He's good at that.#Mostly to the right."),
        officer("People will be angry.#Shouldn't he get protection?"),
        tom("Protection's for witnesses.#He'd have to have witnessed something."),
        tom("Put a man on his door,#and they'll all know which door."),
        tom("No protection. I may walk past, evenings.#For my knee."),
        officer("And the newspaper?"),
        tom("It'll be round a fish by Friday.", fish),
        tom("Besides, he's tofu.", nothing),
        tom("Nobody's ever remembered tofu."),
        officer("There's still his file, sir.#It's in triplicate.", files),
        tom("So it is. Prints, picture, the lot."),
        tom("A thing like that follows a boy about.#He'd never get a library card."),
        tom("His records want clearing."),
        officer("That's a Form 90, sir.#It takes eleven years.", nothing),
        tom("That's the usual way."),
        tom("Dry old room, Records.#All that paper."),
        tom("I've often said it was a hazard."),
        tom("Have you got a match?", match),
        officer("You don't smoke, sir."),
        tom("I'm thinking of taking it up."),
        tom("You've been on since Tuesday.#Go and look at something else.", nothing),
        tom("If a bell rings, it's a drill."),
        tom("You stay there, son.#Finish your cocoa."),
        tom("I've some filing to do."),
    };
}

// Eight lines in a row, from the island to the second look at the hosts, each name a picture, so
// the view cuts on every one of them. The note is the same cutaway that the_tip() uses.
Account the_invitation() {
    return {
        tom("Morning. Smell that, son?#That's the outside."),
        tom("Ma'am, you can't sell fish here."),
        tom("Visiting's on Sundays.#Fish is by appointment."),
        zid("I am not selling, Sheriff.#I know where it began."),
        tom("Where what began? Nothing began.#I burnt it myself."),
        tom("...Go on."),
        zid("There is an island next to Zadave Vazu.#Nice grass. One tree.", island),
        zid("It is full of demons. And warlocks.#They keep out of sight.", hosts),
        zid("The warlocks called her up.#She needed somewhere to stay.", calling),
        zid("He was having a nap there.#Tofu takes on any flavour.", nap),
        zid("I saw it happen.", witness_in_the_reeds),
        zid("I have brought him sushi ever since.#It keeps a body fresh.", kept_fresh),
        zid("Your anonymous tip was from me.#I ought to have washed my hands.", note),
        zid("I can take you there.#They are all at home today.", hosts),
        tom("And why would you do that for us?", nothing),
        zid("The tide turns at six."),
        tom("That's not an answer.#It's a good tide, mind."),
        tom("The case is shut. There's no file.#I could be in bed by nine."),
        tom("But somebody did this to that boy."),
        tom("Two men and the witness. We look, we take names,#and everybody comes home."),
        tom("I'll have to sign for the boat.#It's new."),
        zid("Wooden, I hope."),
    };
}

// ---- The close view

// Opens from its middle, like an eye.
class CloseView : public Instance {
public:
    // Changes what is wanted and leaves the easing to step(). Asking for nothing keeps the old
    // subject, because that picture is still drawn while the view shuts.
    void show(Cutaway next) {
        if (next == as_before) return;
        if (next != nothing) subject = next;
        is_wanted = next != nothing;
        // A cut starts from half open at the most, so a new picture widens into place instead of
        // being swapped at full size. From 1 it drops to 0.5; from 0 it stays at 0 and opens from
        // there.
        open = std::min(open, 0.5);
    }
    void step() override {
        age++;
        // Shuts the view once no textbox is left, even if the last line had a picture up. This
        // only ever clears the wish; opening again takes another show().
        if (!is_textbox()) is_wanted = false;
        open = approach(open, is_wanted ? 1 : 0, 0.125);
        // Follows the opening and not the wish, so the view is still drawn while it closes.
        visible = open > 0;
    }
    void draw_over(Canvas& canvas) override {
        // Each subject has two frames side by side, and they change places every 12 steps. The
        // subject two after first_subject takes frame 4 at age 0 to 11 and frame 5 at age 12 to
        // 23. The frames of sprCutaways therefore have to keep the order of the Cutaway values.
        const Picture& picture = sprCutaways.frame(2 * (subject - first_subject) + age / 12 % 2);
        // Half the height of the band that shows, measured from the picture's middle row, 32. At
        // 0.5 open it is 16: rows 16 to 48 are drawn from y - 16 down. Fully open it is 32, the
        // whole picture, still centred on the instance.
        const double half = whole(32 * open);
        canvas.part(picture, {0, 32 - half, 112, 32 + half}, x - 56, y - half);
    }

private:
    // Never holds nothing or as_before, since show() keeps both out; the frame sum in draw_over()
    // relies on that.
    Cutaway subject = first_subject;
    int age = 0;
    bool is_wanted = false;
    double open = 0;
};
OBJECT(CloseView, Instance).no_sprite().hidden();

// Only queues the lines and returns; the pictures change later, as the callbacks run.
void tell(const Account& account, const Closing& closing) {
    textbox_set_alignment(0, -1);
    for (const Told& told : account) {
        // Takes its own copy of the cutaway. Callers pass an account made on the spot, which is
        // gone by the time the textbox reaches its lines, so a reference to told would dangle.
        auto cut = [shown = told.shown](int, bool is_over) {
            // Calls with is_over set are passed over, as showing the same picture again would drop
            // an open view back to half.
            if (is_over) return;
            // The views are looked up when the line comes up, not when it is queued.
            for (CloseView& view : all<CloseView>()) view.show(shown);
        };
        textbox_queue_dialog(told.line.text, told.line.portrait, cut, told.line.voice);
    }
    // Has no lines of its own to add, as they are all queued above; it is called for the closing,
    // and so has to come after the loop.
    talk({}, closing);
}
