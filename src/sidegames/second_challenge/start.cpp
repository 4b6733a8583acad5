/*
 * Completes a room plan in one of two ways, on foot or with juice; the two share music, banner,
 * transition and view, and differ in the level and the blood controller they place.
 */
#include "sidegames/second_challenge/start.h"

#include "levels/level.h"

class objBloodController;
class objBloodController_fruitjuice;
class objLevel;
class objLevel_juice;
class objTransition_1;

void begin_on_foot(RoomPlan& room) {
    music_outlives_him(room);
    about(room).banner = AboutRoom::no_banner;
    room.place<objLevel>(0, 0).place<objBloodController>(0, 0).place<objTransition_1>(0, 0);
    keep_in_view(room);
}

void begin_with_juice(RoomPlan& room) {
    music_outlives_him(room);
    about(room).banner = AboutRoom::no_banner;
    room.place<objLevel_juice>(0, 0).place<objBloodController_fruitjuice>(0, 0).place<objTransition_1>(0, 0);
    keep_in_view(room);
}
