#pragma once
#include "runtime/sprite.h"

extern const Sprite sprTalkingbutterfly_blue, sprTalkingbutterfly_yellow, sprTalkingbutterfly_white,
    sprTalkingbutterfly_purple, sprTalkingbutterfly_red, sprTalkingbutterfly_blankbubble;

Sprite speech_bubble(const char* name, const char* text);  // a word more in each frame; its tail is a sprite of its own
extern const Sprite sprBubbleTail;
