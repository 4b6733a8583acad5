/*
 * Holds the four conversations as lists of remarks, which the scene's script asks for one after
 * another. Small helpers give each speaker a portrait and a voice, and decide what a line does to
 * the devil's face and to the sky. Both carry over: a face or a picture stays until a later line
 * names another, even from one list into the next. So moving, adding or cutting a line can change
 * what is seen during the lines after it.
 */
#include "story/endings/pacifist/outro_talk.h"

#include "cast/portraits.h"
#include "music/sounds.h"

// He grins unless told otherwise, so a plain devil line also ends an earnest look or puts the tin
// away.
static Remark devil(std::string_view text, Devil looks = grinning) {
    return {{text, &spryellowdevilport, &so_yellowdevil}, looks};
}
static Remark softly(std::string_view text) { return devil(text, earnest); }
// The steward and the two officers name no look, so their lines keep as_before and the devil goes
// on wearing the face of his own last line.
static Remark steward(std::string_view text) { return {{text, &sprmajordomoport, &so_majordomochat}}; }
static Remark lost_officer(std::string_view text) { return {{text, &wo_4, &so_officerchat}}; }
static Remark loud_officer(std::string_view text) { return {{text, &wo_2, &so_officerchat}}; }
// Tom can pass a look because one of his lines, the one about the tin, changes the devil's face
// without the devil speaking.
static Remark tom(std::string_view text, Devil looks = as_before) { return {{text, &wo_3, &so_officerchat}, looks}; }
// Takes the remark by value, so it marks a copy and can wrap the result of any speaker's helper. A
// line that isn't wrapped keeps same_sky, the default.
static Remark seen(SkyTale tale, Remark remark) {
    remark.sky = tale;
    return remark;
}
// Built without a voice, unlike the lines from the helpers. It still sets the earnest face, so it
// also ends a grin.
static const Remark the_devil_says_nothing{{"...", &spryellowdevilport}, earnest};

// The steward rhymes within every remark he has here, sirs with hers and right with night, and the
// next conversation makes fun of it. The devil takes out the tin near the end. As only the steward
// speaks after that, he still holds it when this talk closes and he turns round.
Remarks how_demons_are_made() {
    // The sky pictures often outlast their line. The neighbours stay up while he shouts about the
    // cake tin and while he quotes her, until the biscuit clears them. The last picture, just_him,
    // is not cleared here at all: the first line of whether_he_rhymes does that.
    return {
        devil("Good MORNING, officers!#Hands off your buzzers! Question one!"),
        devil("WHO ARE THESE TWO?"),
        devil("I know this! I'm the Yawning Lord Yellow Devil!#And for the bonus, my friend here is..."),
        steward("Zarerariz Vizovudi, sirs.#I chose it. All the rest is hers."),
        devil("He picked that one AFTERWARDS! When he woke up#as a head! It's got a Z at both ends!"),
        devil("And he can't stop rhyming.#We've tried. He's tried."),
        devil("Ask him how he slept! Go on!"),
        steward("I slept in glass. I slept all right.#The rhymes come mostly in the night."),
        seen(two_mortals, steward("We once were mortals, he and I.#He stood in queues. I wore a tie.")),
        softly("That's the next round. It's a short one.#I'm not very good at it."),
        seen(the_queen, softly("She moved in behind my eyes.#She brought a list.")),
        seen(the_neighbours, softly("First it was the corn dog queue.#Then it was the neighbours.")),
        devil("And I LIKED the neighbours!#I'd got their cake tin!"),
        softly("She said, start with a small one."),
        seen(clear_sky, softly("I offered her a biscuit.")),
        softly("She told HIM to carve the guests.#He said, presently, ma'am. She called it slow."),
        softly("She asked me every night. I said no every night.#It's the only quiz I ever won."),
        seen(an_egg, softly("There isn't a prize. She breaks your soul.^2#It makes a little noise. Like an egg.")),
        seen(a_yellow_one, softly("And a body with nobody in it goes off.#Mine went yellow.")),
        seen(a_hat, softly("His went hat.")),
        seen(clear_sky, devil("I've still got the tin.", holding_the_tin)),
        seen(just_him, steward("He had an axe. He didn't hit.#That broke the curse, or most of it.")),
        steward("We trusted him. I can't say why.#He looked so sorry, passing by."),
    };
}

// The steward's only prose.
Remarks whether_he_rhymes() {
    // HIT, IT, WHY and BY are the rhymes of the steward's last two remarks in how_demons_are_made,
    // so a change there needs one here. The devil then rhymes twice without noticing, day with way
    // and know with so. The closing silence leaves him earnest.
    return {
        seen(clear_sky, devil("HIT! IT! WHY! BY!#He does it EVERY time!")),
        devil("It isn't even hard! I could do it all day!#Anyone can, if they talk in this way!"),
        devil("That wasn't a rhyme! I'd know!#I'd have said so!"),
        steward("Do shut up."),
        the_devil_says_nothing,
    };
}

// It opens on the same silence that ended the last talk, then he grins again at his second line.
// It also ends on that silence, which sets the earnest face he wears through most of what Tom says
// next.
Remarks whose_fault_it_was() {
    // on_strings is named twice because the sushi picture comes between. two_friends stays up for
    // four lines, from the knock to the apology, and like_a_cork for both of the loud officer's.
    // The flight into the wall and the mattress are also painted on the prison, in
    // where_he_flew_into_it, so text and picture should change together.
    return {
        the_devil_says_nothing,
        devil("Where were we? HIM!"),
        seen(on_strings, devil("She did it to him, too!#Same queen! Same list!")),
        devil("Six worlds of it! She had him by the elbows!#She never stopped TALKING!"),
        seen(his_sushi, softly("And do you know what he ate?^2#Sushi.")),
        seen(on_strings, softly("She could shake his arms.#She couldn't make him mean it.")),
        seen(she_got_big, softly("So she got hungry. Then she got BIG.#Then you all came in and screamed.")),
        devil("That was HER, in your cell!#It's the last size they do!"),
        seen(two_friends, softly("He knocked for us at the very end.#He said please.")),
        steward("She had six worlds, and all night long.#He had two friends. She counted wrong."),
        devil("Two! That's me! He's counting ME!"),
        softly("Sorry. Nobody has, before."),
        seen(clear_sky, devil("Now you, officers! You were there!")),
        devil("For ten points, and my own peace of mind:"),
        devil("What was he doing in a CELL?"),
        lost_officer("We found him wandering, sir.#Round and round. Very politely."),
        seen(strong_mushroom,
             lost_officer("He'd had a mushroom. One of the strong ones.#He said good evening to a drainpipe.")),
        seen(clear_sky, lost_officer("So we kept him in. For his own safety.#There's a form.")),
        lost_officer("It's got a little drawing of a blanket on it."),
        seen(like_a_cork, loud_officer("AND THEN HE WENT UP!#ALL BY HIMSELF! LIKE A CORK!")),
        loud_officer("INTO THE WALL! AND THE OTHER WALL!#WE HAVEN'T GOT A FORM FOR UP!"),
        seen(clear_sky, lost_officer("We've put a mattress there now.")),
        the_devil_says_nothing,
        softly("She used to throw me about like that."),
        softly("Nobody put up a mattress."),
        softly("What ARE you people?"),
        lost_officer("Night shift, sir."),
        softly("Last question. It's a hard one.#Nobody's ever got it."),
        seen(nobody_knows, softly("Where did she come from?")),
        softly("And why did it have to be killing?#She could have asked for soup."),
        softly("I don't know. He doesn't know.#We've had years."),
        seen(clear_sky, softly("I used to think it was something I'd done.")),
        softly("It wasn't, was it?"),
        the_devil_says_nothing,
    };
}

// Tom speaks alone, and his lines leave the devil's face as it was: earnest from the silence
// before, then with the tin from the line that asks for it until the end.
Remarks what_happens_now() {
    // Two lines lean on the first conversation, the egg to be left out and the tin to be brought.
    // The sushi picture on the last line is not cleared in this list.
    return {
        tom("No, son. It wasn't."),
        tom("I've a file on the pair of you.#I had it the wrong way round."),
        tom("There's a form for that, too.#It can wait."),
        seen(a_long_table, tom("We're going to Zadave Vazu.#All of us.")),
        tom("They've been sitting there with the lamps out.#They heard it. Nobody's told them what it was."),
        tom("They ought to know what happened.#And they ought to have it from you."),
        tom("Tell it the way you told me.#You can leave out the egg."),
        tom("If anybody screams, give it a minute.#It's only the horns. It wears off."),
        seen(clear_sky, tom("Now listen, the lot of you.")),
        tom("A queen like that doesn't turn up by herself.#Somebody brought her."),
        tom("They're still out there. And by now#they'll have noticed how quiet it is."),
        tom("So they'll come and look."),
        tom("Let them. They'll find all of us in."),
        tom("He carried her through six worlds by himself.#Nobody does that again."),
        tom("That's not a rule. I'm just saying it."),
        tom("And bring that tin. We'll go house to house#until we find whose it is. It's procedure.", holding_the_tin),
        tom("You've not said a word, son."),
        seen(his_sushi, tom("I expect you'd still like your lunch.")),
    };
}
