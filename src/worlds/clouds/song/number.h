#pragma once
#include "runtime/instance.h"
#include "runtime/sound.h"

// The singer. The whole theatre keeps time by him.
class objSing : public Instance {
public:
    int time = 0;  // frames into the song
    void created() override;
    void step() override;
};

extern const Sound snd_ovation;

int song_time();      // below 0 while nobody sings
int song_line();      // whose turn it is; 0 before the first
bool song_is_hers();  // the queen sings through one who has killed everybody
