#pragma once
// The stage as a program of its own, built beside the tests.
#include <sys/wait.h>

#include <cstdio>

#include "samples.h"

struct StageRun {
    int code;
    std::string printed;  // error messages included
};

inline StageRun stage(const std::string& arguments) {
    const std::string program = (fixtures.parent_path() / "stage").string();
    std::FILE* output = popen((program + ' ' + arguments + " 2>&1").c_str(), "r");
    REQUIRE(output);
    std::string printed;
    char part[4096];
    while (std::size_t size = std::fread(part, 1, sizeof part, output)) printed.append(part, size);
    return {WEXITSTATUS(pclose(output)), printed};
}

// The keys that lead from there without a kill.
inline std::string way_through(std::string_view room) {
    return "--keys @" + (fixtures / "ways" / (std::string(room) + ".pacifist.keys")).string();
}
