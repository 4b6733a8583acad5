#pragma once
// Small effects that play once and vanish, and the things that can be picked up.
#include "runtime/sprite.h"

// Puffs: what moved, died, was cursed, was spared.
extern const Sprite sprDust, sprDust_dot, sprDust_grey, sprDustred, sprDustred_1, sprDustred_2, sprDustblue,
    sprDustgreen, sprDustgreen_1, sprDustPink, sprDustyellow, sprDustGold, sprDustpurple, sprPurpleDust;
extern const Sprite sprHitEffect, sprSparkle, sprSparkle_gold, sprSparkle_gold_1, sprBubble, sprHellFirePart,
    sprGreenFire, sprExplosion, sprExplosionInvisible;

// Drops point to the right, where they fly; stains are what they leave.
extern const Sprite sprBlood, sprFruitJuice, sprCreamDrop, sprSlushDrop, sprGoldBlood;

extern const Sprite sprZzz, sprZzz2, sprZzz3, sprYUM, sprPsychoSaw, sprPsychoJuice, sprPsychoStar;
extern const Sprite sprBoxPiece, sprBoxPiecebrown, sprDeathPotionPieces, sprDeathPotionPiecesred;

// Pickups.
extern const Sprite sprSoul, sprSushi, sprSushi2, sprSushi_gold, sprExtraHeart_1, sprParaback, sprPowerup, sprPowerup_1,
    sprPowerup2, sprPowerup_star, sprPowerupedit_star, sprHealthPotion, sprhaloitem, sprorb1, sprorb2, sprGreenBox;
