/*
 * Holds the whole supper conversation as a constant table, one row to a text box, in speaking
 * order. objdemoncorndogsit::sup asks supper_talk() for the rows and queues them all; as each
 * comes up, act_out sets the devil's picture, plays the row's sound if it has one and changes the
 * guest if told to. The staging therefore lives in the data. Order matters beyond the words,
 * because bites add up and the guest keeps his last picture until a later row names another.
 */
#include "worlds/trials/corn_dog/devil_pictures.h"
#include "worlds/trials/corn_dog/supper.h"

namespace {

// References, not copies: act_out compares addresses to recognise chewing, and a copied sprite
// would never match. They can be constexpr because the sprites have static storage, even though
// their contents are not needed at compile time.
constexpr const Sprite &hug = spr_demon_sit_hug, &host = spr_demon_sit_host, &chew = spr_demon_sit_chew,
                       &muse = spr_demon_sit_muse, &sad = spr_demon_sit_sad, &ticket = spr_demon_sit_ticket,
                       &offer = spr_demon_sit_offer;

// Guest and sound may be left off a row; where a sound comes without a guest, nullptr holds the
// guest's place, as in the trombone row. Four rows chew, so the count of bites runs from 0 to 4
// and the devil's sheets are asked for five runs of poses. One more chewing row would ask for a
// sixth.
constexpr SupperLine lines[] = {
    // He has it at last
    {host, "SAFE! Did you see that? Twelve of them!#And me with these little wings!"},
    {host, "The cube got you out of the batter, by the way.#You may smell of it for a while."},
    {host, "Sit, contestant, sit! It's a blanket for two!#I've only ever used half."},
    {hug, "And look what was left over. LOOK at it.", &sprVuntariSit},
    {hug, "It has a stick."},
    {host, "Twenty-nine wrong orders I've had!#I can very nearly play the TROMBONE!"},
    {muse, "I had a speech ready for this.#There were three changes of costume."},
    {hug, "It's gone. Never mind. Here goes."},
    {chew, "..."},
    {muse, "It's still cold in the middle.^2#No, leave it. Somebody made it for me."},
    {hug, "Thank you."},

    // He tries to end the show
    {host, "WELL! That concludes our programme!#You'll have worlds to get to. Off you pop!"},
    {muse, "You're still here."},
    {host, "Then it's a BONUS ROUND! One question!#Why would a demon want a corn dog?"},
    {host, "No conferring!"},
    {muse, "You don't buzz much, do you?#All right. I'll take this one."},

    // The queue
    {muse, "I told you about the fair.#That was the loud version."},
    {muse, "I was a sort of beige, then. Nobody's favourite.#But a man gave me a ticket, same as anyone."},
    {ticket, "Forty-one. Look. I've kept it flat."},
    {ticket, "Two hours I stood there, and I loved it.#People in front. People behind."},
    {ticket, "The man called thirty-nine.#The man called forty."},
    {sad, "And a voice in my head said,#why wait, when you could eat the QUEUE?"},
    {muse, "You know the voice."},
    {host, "Does she still do the thing with your elbow?#At night? She DOES!"},
    {host, "And the humming! All through breakfast!#Nobody warns you about the humming!"},
    {chew, "Mm. That bit was warm."},

    // What he answered
    {muse, "She only wanted one, to begin with.#Number forty. He had a little hat."},
    {muse, "I said no, thank you. By the third week#I was saying it without the thank you."},
    {muse, "That's it. The one brave thing I ever did,#and I did it in a queue."},
    {sad, "Then I woke up with these on my head,#and I'd lost my place."},
    {sad, "I never heard him call it.", &sprVuntariSit_sorry},
    {sad, "(Not now. Not on the batter.)"},
    {host, "So I built a show! I made the audience myself!#Row F is my best work!", &sprVuntariSit},
    {muse, "I built that stall, too. From memory.#The sign has never worked."},
    {muse, "And every night I gave the cube my order,#and every night it got it wrong."},
    {sad, "I think I was glad.#As long as it was wrong, I was still next.", &sprVuntariSit_sorry},
    {sad, "..."},
    {chew, "You put mustard on. You didn't have to.", &sprVuntariSit},

    // His guest
    {muse, "I took you for her, when you came in.#I shouted. I set a giant on you."},
    {muse, "And then I asked my silly question,#and you had an axe, and you picked YES."},
    {hug, "Nobody picks YES.#It's only there to balance the stage."},
    {muse, "She'll go on asking, you know.#She asks nicely, and then she doesn't."},
    {sad, "You look tired already."},
    {muse, "Keep saying no. I can't tell you it ends well.#But the man in the hat got home."},

    // The prize
    {host, "WHICH brings us to tonight's STAR PRIZE!#Cube! Drum roll, please!"},
    {sad, "...#Thank you, cube.", nullptr, &snd_trombone},
    {offer, "My demon ball. It's what she left of me.#I've been keeping it nice."},
    {offer, "Carry it, and on the day she comes for you,#so do I."},
    {offer, "One rule. Kill anybody, anybody at all,#and you drop it for good."},
    {muse, "Last bite. Do you want it?^2#Oh, thank goodness."},
    {chew, "..."},
    {hug, "I'm keeping the stick."},
    {ticket, "Would you hold this up for me? Nice and high.#You needn't say it. Just look about a bit."},
    {hug, "Forty-one?^2#Yes. That's me.", &sprVuntariCalls},
};

}

// The span only points at the table and takes its length from it, so rows can be added without a
// count to mend. It stays valid for the whole run of the program.
std::span<const SupperLine> supper_talk() { return lines; }
