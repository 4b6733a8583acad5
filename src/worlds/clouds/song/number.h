#pragma once
#include "runtime/instance.h"

// The singer. The whole theatre keeps time by him.
class objSing : public Instance {
public:
    int time = 0;  // frames into the song
    void created() override;
    void step() override;
};

int song_time();  // below 0 while nobody sings
