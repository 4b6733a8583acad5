#pragma once
// The demon queen as she shows herself in the cell: small in the dark, and large while she plays.
#include "art/sculpture.h"

namespace queens {

constexpr ClayColour skin = clay_of({0xe83c50, 0xb4203c, 0x7c1434, 0x480c2c}),
                     lips = clay_of({0x70183c, 0x48102c, 0x280a20, Ink}),
                     gold = clay_of({0xffd860, 0xd89828, 0x98601c, 0x5c3414});
// Her hair, from the inside out.
constexpr ClayColour fire[] = {clay_of({0xc03038, 0x8c1c30, 0x58102c, 0x300a20}),
                               clay_of({0xf07840, 0xc04838, 0x802434, 0x40102a}),
                               clay_of({0xffc060, 0xf08048, 0xb03c38, 0x5c1830})};

}
