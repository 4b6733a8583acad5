#pragma once
// Vuntari as the audience sees him: half as large again, and with a mouth.
#include "runtime/sprite.h"

extern const Sprite spr_heaven_flapup, spr_heaven_flapdown;
// He sees the host, sees the audience, sees the microphone, reaches for it, has it.
extern const Sprite sprVuntari_singUP, sprVuntari_singUP2, sprVuntari_singUP3, sprVuntari_singUP4, sprite1806;
extern const Sprite sprVuntari_sing1, sprVuntari_sing2, sprVuntari_sing3, sprVuntari_sing4, sprVuntari_sing5,
    sprVuntari_sing6, sprVuntari_sing7, sprVuntari_sing8, sprVuntari_sing9, sprVuntari_sing10;
extern const Sprite sprVuntariShell, sprmikedrop;
