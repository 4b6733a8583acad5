#pragma once
// Whatever is only tried is done by a copy of the program, so that the game itself stays as it is.
#include <sys/types.h>

#include <functional>
#include <string>

struct Answer {
    bool good = false;
    std::string text;  // what the work returned, or what it failed with
};

class Copy {
public:
    explicit Copy(const std::function<std::string()>& work);  // begins at once
    Answer answer();                                          // waits for it

private:
    pid_t process;
    int from;
};

inline Answer in_a_copy(const std::function<std::string()>& work) { return Copy(work).answer(); }
