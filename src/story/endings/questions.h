#pragma once
// YES or NO at the end of a route, on a sheet that tells what each answer will do.
#include "menus/list_menu.h"

class Question : public ListMenu {
public:
    const char* asks = "";
    const char* means[2] = {"", ""};
    void draw(Canvas& canvas) override;
};
