// A quiz host's opening number, rehearsed for years in front of empty chairs.
#include "music/sounds.h"
#include "runtime/chance.h"
#include "worlds/trials/encounter/encounter.h"

namespace {

using enum Patter::Manner;

constexpr std::string_view retorts[] = {
    "NOT A TROMBONE!",
    "NOT SUSHI!",
    "NOT AN ANVIL!",
    "NOT A RUBBER DUCK!",
    "NOT AN UMBRELLA!",
    "NOT A TRAFFIC CONE!",
    "NOT A CACTUS!",
    "NOT A GRANDFATHER CLOCK!",
    "NOT A LEFT BOOT!",
    "NOT A TEAPOT!",
    "NOT A CORN PLASTER!",
    "NOT A DOG MADE OF CORN!",
    "NOT A PHOTOGRAPH OF A CORN DOG!",
    "NOT JUST THE STICK!",
    "NOT A BULRUSH!",
    "NOT A SMALLER CUBE!",
    "NOT A CANOE!",
    "NOT A TAX RETURN!",
    "NOT ELEVEN BEES!",
    "NOT A DOG IN A RAINCOAT!",
    "NOT A SALAD!",
    "NOT SOMEBODY'S AUNT!",
    "NOT A LIGHTHOUSE!",
    "NOT HALF A PIANO!",
    "NOT THE OTHER HALF OF THE PIANO!",
    "NOT A STICK INSECT!",
    "NOT A SENSE OF PERSPECTIVE!",
    "NOT A SAUSAGE DOG!",
    "NOT A VOUCHER!",
};
// Adding or dropping a retort stops the build until this number is changed too. complaint()
// measures the array for itself, so its draw does not rest on the 29.
static_assert(std::size(retorts) == 29);

// Both visitors hear this, so it accuses without naming anyone. The passage that comes next
// settles who "YOU" is.
const Speech recognition = {
    {shocked, "Oh. Somebody's there.#How much of that did you hear?"},
    {grand, "Never mind! Good EVENING, and welcome to-", doormat},
    {quiet, "Wait."},
    {sly, "I know that smell.#Candle wax and other people's dinners.", left_boot},
    {accusing, "It's YOU!"},
};

// Heard by both visitors as well, so it keeps to the cube and the trials. It takes the cube as
// already introduced, which grievance and dawning each do, so one of them must come first. A third
// entry often plays on the words, as the ruler does for the rules.
const Speech rules = {
    {grand, "The rules!", ruler},
    {sly, "Touch the cube, and you're in another dimension."},
    {grand, "Then to the next! Then to the next!#There is no buffet car.", teapot},
    {sly, "Each dimension holds one short challenge."},
    {accusing, "Find the cube, and you have beaten it."},
    {grand, "I built them all myself!#Don't lean on anything!", cactus},
    {sly, "Every dimension has a timer.", tall_clock},
    {accusing, "Run out of time, or fail, and you start again."},
    {grand, "From the first trial!#ALL of them! Every time!"},
};

// The ticket numbers have to agree: 40 had been called, he held 41, and send_off calls 42, as if
// the queue had moved on without him. dawning repeats 40 and 41, so a change here must be made
// there too.
const Speech grievance = {
    {accusing, "You've got a nerve! You've got EARS!#You never had ears!", ear_of_corn},
    {sly, "Did you think I wouldn't know my own tormentor#in a scarf?"},
    {quiet, "Nothing to say? That's new too."},
    {grand, "Then I'll tell it!#For those just joining us!"},
    {sly, "I was at a fair.#I had ticket 41 at the corn dog stand."},
    {quiet, "They had just called 40."},
    {accusing, "And in you came! Into my HEAD!#Without wiping your feet!"},
    {sly, "Kill this one, you said. Kill that one.#Start with the queue.", billiard_cue},
    {quiet, "And I said no."},
    {grand, "I said it for three weeks! I said it in my sleep!#I got rather good!"},
    {sly, "Then one morning you were gone,#and I couldn't get my hat off.", traffic_cone},
    {shocked, "It wasn't a hat."},
    {accusing, "Horns! A tail! A DEMON!#And yellow, which I have never been able to wear!", trombone},
    {quiet, "I did go back to the stand.#Everybody ran."},
    {quiet, "I can't remember what I was called."},
    {shocked, "Where was I?"},
    {grand, "SO! I have given myself a new name!#Drum roll, please!", bread_roll},
    {sly, "There's no drummer. Imagine it."},
    {grand, "YAWNING LORD YELLOW DEVIL!"},
    {sly, "The yawning is from the hours.#I do my own lights.", lighthouse},
    {grand, "Hold your applause!^2#Yes. Like that."},
    {grand, "And here in my hand, my lovely assistant:#the DEMON CUBE!"},
    {sly, "It can fetch anything from any dimension!", half_a_piano},
    {quiet, "Anything but one thing."},
    {accusing, "It does it on purpose.#Look at its faces.", half_a_piano},
    {quiet, "I still have the ticket.#I keep thinking they'll get to me."},
    {grand, "But enough about me! You ruined my life,#and that makes you a CONTESTANT!"},
};

const Speech send_off = {
    {quiet, "I don't mind seeing them twice."},
    {sly, "And at the end, one question.#No conferring with whoever you're wearing."},
    {quiet, "You're very quiet, for you.#You even look sorry. It's a good trick."},
    {grand, "Take all the time you need, contestant!#You have thirty seconds."},
    {quiet, "There are chairs, if you've brought anybody.^2#No. Well. They're there.", rubber_duck},
    {grand, "Number 42, please!#That's you. In you go."},
};

// Takes the place of grievance, which the queen does not hear, so the ticket, the host's new name
// and the cube are told again here. Only the brackets in the text mark what he keeps to himself;
// the manners are the same ones he uses aloud.
const Speech dawning = {
    {accusing, "The Demon Queen Deity! In MY studio!#Don't hide behind the tofu, madam!"},
    {grand, "I have waited YEARS to tell you what I-"},
    {quiet, "What's that on my nice clean stage?"},
    {quiet, "..."},
    {shocked, "..."},
    {shocked, "(That's jam. That's a great deal of jam.)"},
    {quiet, "It's very quiet upstairs, madam."},
    {sly, "There's usually stamping.#They have a dance on Thursdays."},
    {quiet, "It's Thursday."},
    {accusing, "How many?"},
    {sly, "No, let me guess. I'm good at this.#A hundred? A hundred and fifty?"},
    {shocked, "..."},
    {shocked, "(Two hundred and fourteen.#It comes off him like heat off an oven.)"},
    {quiet, "(That's a demon's power. More than mine.#And he hasn't even got horns.)"},
    {accusing, "You asked me to do that, once."},
    {sly, "I was queueing for a corn dog. Ticket 41.#You said to start with number 40."},
    {quiet, "I said no, and I woke up like this."},
    {quiet, "So this is what yes looks like."},
    {accusing, "Is he still in there?"},
    {sly, "Tofu? Blink if she's making you."},
    {quiet, "..."},
    {shocked, "(He heard me.)"},
    {quiet, "(He didn't blink.)"},
    {quiet, "(There are more worlds behind me.#With people in them.)"},
    {sly, "(Somebody ought to stop him.#Somebody big, with horns.)", trombone},
    {shocked, "(Oh no.)"},
    {quiet, "(Smile. Keep them busy.#It's all you know how to do.)"},
    {grand, "WELL! What a treat, madam! Your host tonight:#YAWNING LORD YELLOW DEVIL!"},
    {grand, "And this is the DEMON CUBE!#It always trembles like that!", white_flag},
    {accusing, "You like to play with your food.#So let's play."},
};

// Leans on dawning twice: 215 is the number after the 214 counted there, and the Thursday chairs
// need the Thursday dance. The 42 he corrects himself to is the number called in send_off.
const Speech last_stand = {
    {quiet, "(Please let him be bad at it.)"},
    {sly, "There's one question at the end.#I think I know your answer."},
    {accusing, "So I've only brought the NO."},
    {quiet, "(I set out the chairs every Thursday.#In case they came down after the dance.)"},
    {quiet, "(I could have just gone up.)"},
    {grand, "Take all the time you need, madam!"},
    {quiet, "Take years."},
    {shocked, "(Knees. Stop it.)"},
    {quiet, "Number 215, please.^2#42. I meant 42."},
};

// Strings the passages together in the order given, with nothing put between them. They are
// copied, so the constants stay whole for the next speech. An empty list gives an empty speech.
Speech joined(std::initializer_list<Speech> passages) {
    Speech speech;
    for (const Speech& passage : passages) speech.insert(speech.end(), passage.begin(), passage.end());
    return speech;
}

}

// The third line is drawn afresh at each call, and nothing here remembers the last one. The upper
// bound is the array's size less one, 28 for 29 retorts, which is the last valid index.
Lines complaint() {
    return {{"No. No, no, NO! We have been through this!", nullptr, &so_yellowdevil},
            {"A sausage! In a coat! On a stick!#I asked for a CORN DOG!", nullptr, &so_yellowdevil},
            {retorts[random_whole(0, std::ssize(retorts) - 1)], nullptr, &so_yellowdevil}};
}

Speech welcome_speech() { return joined({recognition, grievance, rules, send_off}); }
Speech speech_to_the_queen() { return joined({recognition, dawning, rules, last_stand}); }
