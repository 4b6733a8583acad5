// Boards that teach a move: on the left what he does, on the right what to press. The second picture is for pads.
#include "art/figure.h"
#include "art/panels.h"
#include "art/scenery_kit.h"
#include "levels/furnishing.h"
#include "runtime/input.h"

namespace {
// The upper left corner of the first key; further keys follow to the right of it.
constexpr Point key_place{20, 7};

template <class Press>
auto board(void (*show)(Figure&), Press press) {
    // The painter keeps copies of show and press, since it runs after board() has returned. Its
    // second argument is the frame: 0 shows the key, 1 the pad's button.
    return [=](Picture& picture, int pad) {
        {
            // The inner block ends the Figure's life before press paints on the same picture.
            Figure f(picture);
            // Post and nails follow the width, so narrow and wide boards share this code: at 36
            // wide the nails sit at 4 and 31, equally far from both edges.
            double middle = picture.width / 2.0;
            f.limb({middle, 20}, {middle, 35}, 1.2, Wood).block({middle, 12}, {middle - 1.5, 10}, Wood, 8);
            for (double nail : {4.0, picture.width - 5.0}) f.dot({nail, 4}, Wood[4]).dot({nail, 19}, Wood[4]);
            show(f);
        }
        press(picture, pad);
    };
}

// The letter is kept as a bare pointer, so it must outlive the painter, as a string literal does.
auto key(const char* letter, FaceButton button) {
    return [=](Picture& picture, bool pad) {
        pad ? draw_button(picture, key_place.x, key_place.y, button)
            : draw_key(picture, key_place.x, key_place.y, letter);
    };
}

// The same on every device.
auto arrow(double direction, int times = 1, int keys_before = 0) {
    return [=](Picture& picture, bool) {
        // Counting starts after the keys already there: arrow(0, 1, 1) draws a single key at place
        // 1, which is x = 32, beside a letter key at 20.
        for (int i = keys_before; i < keys_before + times; i++) {
            Point corner = key_place + Point{12.0 * i, 0}, middle = corner + Point{5, 4};
            // As the boards below use it, 0 points right, 90 up and 270 down. For 0 on the first
            // key the middle is (25, 11), the shaft runs from x = 23 to 27 and the head closes at
            // (27, 11).
            Point tip = middle + polar(2, direction);
            // The blank key goes first, because the arrow is painted over it.
            draw_key(picture, corner.x, corner.y, " ");
            Figure(picture)
                .stroke({middle - polar(2, direction), tip}, Ink)
                .stroke({middle + polar(2, direction + 90), tip, middle + polar(2, direction - 90)}, Ink)
                .outline({});
        }
    };
}

// In these small scenes Cream shows him and his path, and Wood[4] mostly what surrounds him.
void leap(Figure& f) {  // over a stone
    f.stroke({{5, 16}, {6, 11}, {9, 8}, {12, 8}, {15, 11}, {16, 14}}, Cream).dot({14, 14}, Cream, 4, 1);
    f.dot({15, 15}, Cream, 2, 1).dot({9, 14}, Wood[4], 4, 4);
}
void leap_on_the_wind(Figure& f) {
    for (double x : {6, 14}) f.stroke({{x, 16}, {x + 1, 14}, {x, 12}, {x + 1, 10}}, Wood[4]);
    f.dot({4, 17}, Wood[4], 14, 2).dot({10, 4}, Cream, 2, 12);
    // Rows of 2, 4 and 6 going down make an arrowhead that points up.
    for (int i = 0; i < 3; i++) f.dot({10.0 - i, 4.0 + i}, Cream, 2 + 2 * i, 1);
}
void blow(Figure& f) {
    f.stroke({{6, 17}, {12, 9}}, Cream).dot({10, 6}, Cream, 5, 2).dot({13, 8}, Cream, 3, 3);
    f.stroke({{7, 7}, {5, 10}}, Wood[4]);
}
void wall_to_wall(Figure& f) {
    f.dot({5, 4}, Wood[4], 2, 15).dot({15, 4}, Wood[4], 2, 15);
    // The zigzag turns just inside the two walls, which fill columns 5 to 6 and 15 to 16.
    f.stroke({{8, 17}, {13, 13}, {8, 9}, {13, 5}}, Cream);
}
void up_from_a_ledge(Figure& f) {
    f.dot({11, 10}, Wood[4], 7, 9).stroke({{7, 7}, {7, 5}, {9, 3}, {12, 3}, {14, 5}}, Cream);
    // Rows of 5, 3 and 1, each starting one further right, make a head that points down, at the
    // end of the leap.
    for (int i = 0; i < 3; i++) f.dot({12.0 + i, 6.0 + i}, Cream, 5 - 2 * i, 1);
    f.dot({5, 10}, Cream, 3, 3).dot({8, 9}, Cream, 4, 1).dot({6, 13}, Cream, 2, 3);
    f.dot({5, 16}, Cream, 1, 2).dot({8, 16}, Cream, 1, 2);
}
void doorway(Figure& f) { f.dot({7, 7}, Cream, 8, 11).dot({9, 9}, Wood[4], 4, 9); }
void sprint(Figure& f) {
    f.dot({13, 5}, Cream, 4, 4).stroke({{14, 9}, {12, 13}, {16, 14}, {15, 17}}, Cream);
    f.stroke({{12, 13}, {10, 16}, {7, 17}}, Cream).stroke({{10, 10}, {14, 10}, {17, 11}}, Cream);
    f.dot({6, 7}, Wood[4], 5, 1).dot({4, 10}, Wood[4], 4, 1).dot({5, 13}, Wood[4], 4, 1);
}
void through_a_board(Figure& f) {
    f.dot({4, 10}, Wood[4], 14, 2).dot({10, 5}, Cream, 2, 12);
    // Here the rows narrow from 6 to 2, so the head points down, below the plank he drops through.
    for (int i = 0; i < 3; i++) f.dot({8.0 + i, 15.0 + i}, Cream, 6 - 2 * i, 1);
}
void onto_its_back(Figure& f) {  // once the brain is down
    f.dot({17, 3}, Wood[4], 1, 10).dot({10, 13}, Pink[2], 8, 6).dot({14, 13}, Pink[4], 1, 4);
    f.dot({11, 15}, Pink[4], 2, 1)
        .dot({12, 16}, Pink[4], 1, 2)
        .dot({16, 15}, Pink[4], 1, 2)
        .dot({16, 17}, Pink[4], 2, 1);
    f.stroke({{5, 18}, {5, 10}, {7, 6}, {10, 5}, {12, 7}, {12, 9}}, Cream);
    f.dot({10, 9}, Cream, 5, 1).dot({11, 10}, Cream, 3, 1).dot({12, 11}, Cream);
}

// The 2 is the number of frames, one for keys and one for pads.
constexpr Sprite::Shape board_shape = standing(36, 34, 2);
}

SPRITE(sprBoardJump, board_shape, board(leap, key("Z", FaceButton::bottom)));
SPRITE(sprBoardWind, board_shape, board(leap_on_the_wind, key("Z", FaceButton::bottom)));
SPRITE(sprBoardStrike, board_shape, board(blow, key("X", FaceButton::left)));
SPRITE(sprBoardWall, board_shape, board(wall_to_wall, key("Z", FaceButton::bottom)));
// Two keys need 12 more columns than one, hence the width of 48. The letter takes place 0 and the
// arrow place 1.
SPRITE(sprBoardLedge, standing(48, 34, 2), board(up_from_a_ledge, [](Picture& picture, bool pad) {
           key("Z", FaceButton::bottom)(picture, pad);
           arrow(0, 1, 1)(picture, pad);
       }));
SPRITE(sprBoardDoor, board_shape, board(doorway, arrow(90)));
SPRITE(sprBoardDash, standing(48, 34, 2), board(sprint, arrow(0, 2)));
SPRITE(sprBoardDrop, board_shape, board(through_a_board, arrow(270)));
SPRITE(sprBoardStep, board_shape, board(onto_its_back, key("Z", FaceButton::bottom)));

class Board : public Decor {
public:
    // The pad is asked for at each draw, so a board changes its picture when one is plugged in or
    // pulled out.
    void draw(Canvas& canvas) override { draw_decor(canvas, *sprite, pad_connected(0), place(), 0); }
};
OBJECT(Board, Decor).depth(behind_the_ground - 2).rests();

void put_board(RoomPlan& room, const Sprite& lesson, double column, double under) {
    double x = column * tile_size;
    room.place<Board>(x, ground_at(room.tiles, x, under), [&](Board& board) {
        // The picture must be set before settling, which measures its outline. Settling may shift
        // the board sideways, or remove it if no spot fits.
        board.sprite = &lesson;
        board.settle(room.tiles);
    });
}
