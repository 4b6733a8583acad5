#pragma once
// What the priest's kin have in common.
class Instance;

// Splinters of bone and violet smoke, the more the wider it is.
void shatter(const Instance& it);
