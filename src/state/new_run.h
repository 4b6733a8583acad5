#pragma once
void scr_init_opening_count();  // once a program, before the first room
double opening_count();         // how often the game was opened since the title last greeted the player
void greeted();
