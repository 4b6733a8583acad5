/*
 * Forks the process, runs the work in the child and sends its text back through a pipe; the exit
 * status tells a result from a failure.
 */
#include "walking/copies.h"

#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstring>

#include "runtime/game.h"

Copy::Copy(const std::function<std::string()>& work) {
    int ends[2];
    // Flushed before the fork, or text still in the buffers would be written by both processes.
    std::fflush(nullptr);
    if (pipe(ends) != 0 || (process = fork()) < 0) fail("There is no room for a copy of the game.");
    from = ends[0];
    if (process > 0) {
        close(ends[1]);
        return;
    }
    prctl(PR_SET_PDEATHSIG, SIGKILL);  // nobody searches on for somebody who has gone
    Answer answer;
    try {
        answer = {true, work()};
    } catch (const std::exception& error) {
        answer = {false, error.what()};
    }
    dprintf(ends[1], "%s", answer.text.c_str());
    std::fflush(nullptr);
    _exit(answer.good ? 0 : 1);
}

Answer Copy::answer() {
    std::string text;
    char part[4096];
    // Empties the pipe before waiting: a child with more text than the pipe holds would block and
    // never exit.
    for (ssize_t size; (size = read(from, part, sizeof part)) > 0;) text.append(part, size);
    close(from);
    int status = 0;
    waitpid(process, &status, 0);
    if (WIFSIGNALED(status)) return {false, std::string("the game crashes (") + strsignal(WTERMSIG(status)) + ")"};
    return {WEXITSTATUS(status) == 0, text};
}
