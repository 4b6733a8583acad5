// All tests, in a folder of their own: they neither touch the player's saves nor meet another run of themselves.
#define DOCTEST_CONFIG_IMPLEMENT
#define DOCTEST_CONFIG_NO_MULTITHREADING  // a crash while a failure is told would wait for the telling to end
#include <doctest/doctest.h>

#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <iostream>

#include "runtime/files.h"

int main(int count, char** words) {
    std::string folder = std::filesystem::temp_directory_path() / "vuntari-tests-XXXXXX";
    if (!mkdtemp(folder.data())) return 1;
    setenv("TMPDIR", folder.c_str(), 1);
    set_save_folder(folder + "/saves");
    // What is logged may have died meanwhile. doctest does not know this one of the two ways to crash over it.
    std::signal(SIGBUS, [](int) { std::raise(SIGSEGV); });
    doctest::Context tests(count, words);
    std::ostream console(std::cout.rdbuf(nullptr));  // for the tests alone; what the game says would drown them
    tests.setCout(&console);
    int result = tests.run();
    finish_writing();
    std::filesystem::remove_all(folder);
    return result;
}
