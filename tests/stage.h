#pragma once
// Programs that are built beside the tests, the stage above all.
#include <sys/wait.h>

#include <cstdio>

#include "samples.h"

struct ProgramRun {
    int code;
    std::string printed;  // error messages included
};

inline ProgramRun run_program(const std::string& command) {
    std::FILE* output = popen((command + " 2>&1").c_str(), "r");
    REQUIRE(output);
    std::string printed;
    char part[4096];
    while (std::size_t size = std::fread(part, 1, sizeof part, output)) printed.append(part, size);
    return {WEXITSTATUS(pclose(output)), printed};
}

inline std::string built(const char* program) { return (fixtures.parent_path() / program).string(); }
inline ProgramRun stage(const std::string& arguments) { return run_program(built("stage") + ' ' + arguments); }

// The keys that lead from there without a kill.
inline std::string way_through(std::string_view room) {
    return "--keys @" + (fixtures / "ways" / (std::string(room) + ".pacifist.keys")).string();
}
