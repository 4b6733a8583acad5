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

int song_time();  // below 0 while nobody sings
