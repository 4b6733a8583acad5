/*
 * Holds the speeches of this ending and picks them by which friends he has with him.
 * friends_in_his_pocket() turns two global flags into a Friends value; his_call(), their_answer()
 * and over_the_beams() take such a value and give back the lines to be spoken, in order. They deal
 * with the special cases first and leave the fullest version for the last return. Small helpers,
 * one for each voice, tie the words to a portrait and a chat sound, so a line changes its speaker
 * by changing its helper.
 */
#include "story/endings/pacifist/speeches.h"

#include "cast/portraits.h"
#include "music/sounds.h"
#include "state/globals.h"

// She has no portrait, like the narrator and his own thoughts; the sound alone tells these three
// apart.
static Line queen(std::string_view text) { return {text, nullptr, &so_demonqueenchat}; }
static Line devil(std::string_view text) { return {text, &spryellowdevilport, &so_yellowdevil}; }
static Line steward(std::string_view text) { return {text, &sprmajordomoport, &so_majordomochat}; }
// The two speaking at once is a voice of its own, with one portrait and one sound for the pair,
// not two lines played together.
static Line both(std::string_view text) { return {text, &sprbothdemonsport, &so_yellowandmajor}; }
static Line narrator(std::string_view text) { return {text, nullptr, &so_generic}; }
static Line he_thinks(std::string_view text) { return {text, nullptr, &so_vuntarichat}; }

// The flags are added like bits: orb1 alone gives 1, orb2 alone 2, both 3 and neither 0. The cast
// trusts the Friends enum to have its values in that order, and reordering it would hand out the
// wrong speeches. The flags are read anew at each call.
Friends friends_in_his_pocket() { return Friends((global.orb1 ? 1 : 0) + (global.orb2 ? 2 : 0)); }

// Takes no Friends, as she says the same to him whoever is in his pocket.
Lines her_threat() {
    return {
        queen("All those worlds, little tofu,#and you said good morning to my dinner."),
        queen("Do you know what becomes of a demon#who is not fed?"),
        queen("I had counted on a husk.#She does not grow thin. She grows."),
        queen("In a few minutes I shall reach critical mass.#I do not care for either word."),
        queen("Then I shall explode."),
        queen("First the cell. Then the picnic.#Then everything that a picnic can be held on."),
        queen("There will be nothing left here#but the vacuum of space."),
        queen("They say it is very quiet there.^2#Nobody will ask me to pass anything."),
        queen("Do not get up."),
    };
}

Lines his_call(Friends whom) {
    // An empty list, so a caller has to be ready for a speech without a single line.
    if (whom == nobody) return {};
    // The narrator counts the balls, so two friends need words of their own. The return below
    // serves either friend alone and therefore does not say which one it is.
    if (whom == both_friends)
        return {narrator(
            "(Vuntari is desperate. He knocks on the glass#of one demon ball, then of the other.#He says please.)")};
    return {narrator("(Vuntari is desperate. He knocks on the glass#of his demon ball.#He says please.)")};
}

// The steward never has more than half a couplet when he is alone.
Lines their_answer(Friends whom) {
    // Unlike his call, the answer is not empty when nobody comes: he has two thoughts instead.
    if (whom == nobody) return {he_thinks("(...)"), he_thinks("(Nobody came.#I did hit them both with an axe.)")};
    if (whom == steward_alone) return {steward("Good heavens, madam. How you've grown!")};
    if (whom == devil_alone)
        return {
            // Alone he has to explain everything himself. The space behind his eyes and SUPER
            // CRITICAL turn up in the duet below as well, so a change to one version should be
            // checked against the other.
            devil("CONTESTANT! You knocked! Nobody ever knocks!"),
            devil("Who's your large friend with the... oh."),
            devil("Oh no. No no no. She used to fit#behind my eyes!"),
            devil("She's going SUPER CRITICAL!#One more crumb, and it's goodnight, Earth!"),
            devil("She has to go somewhere empty! Somewhere#with nobody in it to bump into!"),
            devil("It's a spell for two.^2#I'll do both halves."),
        };
    return {
        devil("CONTESTANT! You knocked! I was in a BALL!#It's roomier than it looks!"),
        steward("I came at once, sir. Under glass#one hardly feels the hours pass."),
        steward("That is the queen I served at table.#I'd bow, sir, if my neck were able."),
        devil("THAT'S her? She used to fit behind my eyes!"),
        devil("Quick-fire round! She's hungry, she's huge#and she hums! She's going... SUPER CRITICAL!"),
        steward("She'll burst before that clock strikes four.#There'll be no five, sir. And no floor."),
        steward("She must be sent, sir, safe and far,#to where no plates or people are."),
        steward("One spell won't shift her. I've just one.#It wants another, or we're done."),
        devil("Ooh! Ooh! I know this! I've got one!#It's a rainbow! It's for two players!"),
        devil("I've had it in the box for years."),
        devil("There was never a second player."),
        steward("My dear good fellow, here am I.#I've half a rainbow. Shall we try?"),
        steward("Sit tight, sir. Hold on to your chair.#It may get rather bright up there."),
        steward("And, madam, kindly hold quite still.#The kitchen's closed. We've brought the bill."),
    };
}

// There is no case for nobody, who would be given the whole duet, so this must be asked with at
// least one friend present.
Lines over_the_beams(Friends whom) {
    if (whom == steward_alone) return {steward("Forgive me, sir. I came alone.")};
    if (whom == devil_alone)
        return {
            devil("She's holding on! She's pushing BACK!#That's not in the rules!"),
            devil("HAHAHA! HA! Haha.^2#Ha."),
            devil("We're going to die, contestant."),
            devil("That's all we have time for.#It was a very good corn dog."),
        };
    // Built in three parts that have to stay in order: seven lines by the devil, five by the
    // steward, then ten by both. The steward's and the shared lines are couplets that rhyme across
    // the #, so a new text needs its break at the rhyme. The last one ends on the door and has to
    // remain the last.
    return {
        devil("It's WORKING! Contestant! Both ends are UP!"),
        devil("And now! In yellow! With his own horns!#Put your hands together, if you've got hands!"),
        devil("The YAWNING LORD YELLOW DEVIL!#That's me! It's years since anyone read it out!"),
        devil("And YOU! You're the worst lodger I EVER had!#You never even wiped your roots!"),
        devil("You told me to eat everybody.#I said no."),
        devil("I woke up with horns, and one question."),
        devil("What was so wrong with no?"),
        steward("Zarerariz Vizovudi.#Served you, ma'am, when you were moody."),
        steward("I laid your table, poured your tea.#You wished to laugh, and looked at me."),
        steward("I wore the bells. I did not weep.#They rather spoil a person's sleep."),
        steward("This gentleman had won my head.#He put his axe away instead."),
        steward("So, ma'am, with all respect that's due,#I give my notice. Now. To you."),
        both("We are the two you threw away.#We've brought a list of things to say."),
        both("One got the bells, and one the tail.#You had the cake. We had it stale."),
        both("You ate our friends. You ate our cheese.#You never once said thanks, or please."),
        both("You'd eat the sun, you'd drink the sea,#and then you'd ask us: What's for tea?"),
        both("You asked this boy for just one bite.#He never took one. He was right."),
        both("So out you go, and up, and down,#and take your appetite and crown."),
        both("Go back to hell. You'll find it warm.#We've packed a coat, in case of storm."),
        both("We only have the one address.#It's hell, we think. It's just a guess."),
        both("Your carriage waits. Your plate is bare.#Mind how you go. There is no stair."),
        both("You always asked for just one more.#Here's one, your Majesty: THE DOOR!"),
    };
}
