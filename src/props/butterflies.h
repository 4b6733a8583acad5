/*
 * Declares the blue and red butterfly pictures for code that needs no others.
 */
#pragma once
#include "runtime/sprite.h"

extern const Sprite sprTalkingbutterfly_blue, sprTalkingbutterfly_red;
