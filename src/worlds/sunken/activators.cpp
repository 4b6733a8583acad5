// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

class objPoofaloof_right;
class objPoofaloof_air;
class objPoofaloof_air1;

// The winds of the water world howl; outside_view() silences one, and it must hear of it before it falls asleep.
class objActivation_Water
    : public Activator<class objJelly, class objMite, class objPoofaloof, class objSolidBlock_2, class objNecro,
                       class objfaceshooter, class objfaceshooter_right, class objPoofaloof_thirsty> {
public:
    void end_step() override {
        for (const Type* wind : {&info<objPoofaloof_air>, &info<objPoofaloof_air1>})
            for (Instance& stream : all(*wind))
                if (!stream.box().meets(view.box())) stream.outside_view();
        Activator::end_step();
        act_in_view<objPoofaloof_air, objPoofaloof_right, objPoofaloof_air1>();
    }
};
OBJECT(objActivation_Water, Instance);
STANDS_STILL(objActivation_Water);
