#pragma once
#include "props/props.h"

// A trumpet on a stick that waters the lawn until somebody breaks it.
class Sprinkler : public Prop {
public:
    Sprinkler();
    void end_step() override;
    void destroyed() override;

private:
    Fountain water;
};
