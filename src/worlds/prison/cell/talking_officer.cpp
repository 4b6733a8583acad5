#include "framework/dialogue.h"
#include "worlds/prison/cell/booking_pictures.h"

// The officer while he talks. He writes down what he hears, waves as his uncle does, and points out the way.
class objCapture1_actor : public Instance {
public:
    objCapture1_actor() { animation_speed = 0.1; }
    void step() override {
        const obj_textbox_system* box = first<obj_textbox_system>();
        const Sprite& now = gesture(box ? box->text_queue.size() : 0);
        if (sprite != &now) show(now, animation_speed);
        stretch.x = sprite == &sprofficer_point ? 1 : -1;
    }

private:
    static const Sprite& gesture(std::size_t lines_to_come) {
        switch (lines_to_come) {
            case 2: return sprofficer_point;
            case 6: return sproff_wave;
            case 10:
            case 11:
            case 12: return sproff_lookdown;
            default: return sproff_land3;
        }
    }
};
OBJECT(objCapture1_actor, Instance).sprite(sproff_land3).depth(10);
