/*
 * Puts the save files through new starts, killed games, links, unreadable things and damaged
 * content, and checks both what the game reads back and what lies on the disk. Saves gives each
 * test a folder, and its restart() makes the next read come from there. Writing goes on behind the
 * game's back, so a test calls finish_writing() before it looks at the folder itself.
 */
#include "runtime/files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <sys/wait.h>

#include <clocale>
#include <csignal>
#include <limits>

#include "runtime/onlooker.h"
#include "stage.h"

// The IniFile lives for this one statement, so each call opens and closes the file anew.
static void write(const char* name, const char* key, double value) { IniFile(name).set("player", key, value); }
// The default of -1 tells a missing or unusable value from those the tests write.
static double read(const char* name, const char* key) { return IniFile(name).number("player", key, -1); }

TEST_CASE("what was saved is there after a new start") {
    Saves saves;
    // Values that a shortened or rounded form would change: a third, a tenth, a huge number and
    // the smallest a double can hold.
    const double numbers[] = {3, 0.1, -232.5, 1e22, 1.0 / 3, std::numeric_limits<double>::denorm_min()};
    const std::string texts[] = {"roomLevel_1_fixed", "", " two\nlines ", "100%", "%41", "a = [b] ; c", "<<<END", "é"};
    std::setlocale(LC_ALL, "de_DE.UTF-8");  // writes 0,1 where it is installed
    {
        IniFile file("save.ini");
        // The distance from the start of the array serves as the key, so the numbers are stored
        // under 0 to 5.
        for (const double& number : numbers) file.set("numbers", std::to_string(&number - numbers), number);
        for (const std::string& text : texts) file.set("texts", std::to_string(&text - texts), text);
    }
    write("save.ini", "hp", 2);  // keeps the rest
    saves.restart();
    IniFile file("save.ini");
    for (const double& number : numbers) CHECK(file.number("numbers", std::to_string(&number - numbers), -1) == number);
    for (const std::string& text : texts) CHECK(file.text("texts", std::to_string(&text - texts), "?") == text);
    CHECK(read("save.ini", "hp") == 2);
    // Key 3 holds 1e22, which the upper limit brings down to 100.
    CHECK(file.number("numbers", "3", 0, 0, 100) == 100);
    // The locale belongs to the whole process and would otherwise follow into later tests.
    std::setlocale(LC_ALL, "C");
}

TEST_CASE("what is set while a file is held open is written at once") {
    Saves saves;
    std::vector<std::string> written;
    // Keeps each content handed to the onlooker, or the word "gone" where there is none.
    onlooker::takes_file = [&](const std::string&, const auto& content) {
        written.push_back(content.value_or("gone"));
    };
    {
        // Stays open through the block, and each of the two writes to this file is still handed on
        // by itself. The write to temp is not among them.
        const IniFile at_once("save.ini");
        write("save.ini", "hp", 3);
        write("save.ini", "gold", 4);
        write("temp", "hp", 5);
        CHECK(read("save.ini", "hp") == 3);
    }
    // The hook refers to a local vector, so it has to be taken out before that ends.
    onlooker::takes_file = nullptr;
    REQUIRE(written.size() == 2);
    CHECK(written[1].find("hp = 3\ngold = 4") != std::string::npos);
}

TEST_CASE("a file exists from its first value until it is deleted") {
    Saves saves;
    CHECK_FALSE(file_exists("temp"));
    CHECK(read("temp", "hp") == -1);
    CHECK_FALSE(file_exists("temp"));  // reading makes none
    for (int hp = 0; hp < 100; ++hp) write("temp", "hp", hp);
    CHECK(file_exists("temp"));
    finish_writing();
    CHECK(std::filesystem::exists(saves.folder + "/temp"));
    delete_file("temp");
    CHECK_FALSE(file_exists("temp"));
    {
        IniFile open_file("temp");
        open_file.set("player", "hp", 1);
        // Deleted while it is open and has a new value: closing it afterwards must not bring the
        // file back.
        delete_file("temp");
    }
    finish_writing();
    CHECK_FALSE(std::filesystem::exists(saves.folder + "/temp"));
    write("temp", "gold", 1);
    saves.restart();
    CHECK(read("temp", "gold") == 1);
    CHECK(read("temp", "hp") == -1);                                                   // went with the old file
    CHECK(std::distance(std::filesystem::directory_iterator(saves.folder), {}) == 1);  // nothing half written is left
}

TEST_CASE("what a killed game had not finished writing goes at the next start, and nothing else does") {
    Saves saves;
    // The child ends at once and is waited for, which yields a process number that belongs to
    // nobody, as after a killed game. The parent's number, used below, belongs to a living
    // process, so its file must stay.
    pid_t killed = fork();
    // _exit leaves out the exit handlers that the child has copied from the test program.
    if (killed == 0) _exit(0);
    waitpid(killed, nullptr, 0);
    const std::pair<std::string, bool> files[] = {{"save.ini." + std::to_string(killed) + ".new", false},
                                                  {"save.ini." + std::to_string(getppid()) + ".new", true},
                                                  {"save.ini", true},
                                                  {"notes.new", true},
                                                  {".new", true}};
    for (auto& [name, stays] : files) {
        saves.put(name, "half");
        CAPTURE(name);
        CHECK(std::filesystem::exists(saves.folder + "/" + name) == stays);
    }
}

TEST_CASE("a save that is a link stays one, and what lies behind it is whole") {
    Saves saves;
    const std::filesystem::path link = saves.folder + "/save.ini", shared = saves.folder + "/shared/mine.ini";
    // Once as a full path and once as a relative one, which counts from the folder that holds the
    // link.
    for (const std::filesystem::path& leads_to : {shared, std::filesystem::path("shared/mine.ini")})
        for (bool is_there : {true, false}) {
            CAPTURE(leads_to);
            CAPTURE(is_there);
            std::filesystem::remove_all(saves.folder);
            std::filesystem::create_directories(shared.parent_path());
            // A link may be made before its target exists. With is_there false it leads nowhere
            // until the first write.
            std::filesystem::create_symlink(leads_to, link);
            if (is_there) saves.put("shared/mine.ini", "[player]\ngold = 5\n");
            saves.put("shared/mine.ini.999999999.new", "half");  // a game was killed while it wrote
            CHECK(read("save.ini", "gold") == (is_there ? 5 : -1));
            // The first round ends with the target deleted, so the second has to create it anew
            // through a link that is still there.
            for (int hp : {1, 2}) {
                write("save.ini", "hp", hp);
                saves.restart();
                CHECK(read("save.ini", "hp") == hp);
                CHECK(std::filesystem::is_symlink(link));
                // Counts what lies beside the target: the half written file must be gone and no
                // other may have come.
                CHECK(std::distance(std::filesystem::directory_iterator(shared.parent_path()), {}) == 1);
                // Removes what the link leads to. The link itself survives, as the next round
                // checks.
                delete_file("save.ini");
                finish_writing();
                CHECK_FALSE(std::filesystem::exists(shared));
            }
        }
}

TEST_CASE("what cannot be read is neither taken for a save nor lost: a file gives way to the new one, all else stays") {
    const struct {
        const char* what;
        void (*make)(const std::string& path);
        bool gives_way;
    } cases[] = {
        {"a file that nobody may read", [](auto& path) { close(creat(path.c_str(), 0)); }, true},
        {"a file that is far too large",
         [](auto& path) {
             std::ofstream(path) << "[player]";
             // Stretched to 17 MiB without writing that much. The stream above was a temporary and
             // is closed by now.
             std::filesystem::resize_file(path, 17 << 20);
         },
         true},
        {"a pipe", [](auto& path) { mkfifo(path.c_str(), 0600); }, false},  // opening it would never end
        {"a folder", [](auto& path) { std::filesystem::create_directory(path); }, false},
    };
    auto inode = [](const std::string& path) {
        // lstat looks at the entry itself and does not follow a link; 0 stands for nothing there.
        // The same number before and after shows that the thing was moved or left alone, not
        // copied.
        struct stat there {};
        return lstat(path.c_str(), &there) == 0 ? there.st_ino : 0;
    };
    for (const auto& it : cases)
        for (bool is_link : {false, true}) {
            // Root can read a file whatever its mode, so the first case would prove nothing.
            if (it.make == cases[0].make && geteuid() == 0) continue;  // he may
            CAPTURE(it.what);
            CAPTURE(is_link);
            Saves saves;
            const std::string save = saves.folder + "/save.ini", place = is_link ? saves.folder + "/elsewhere" : save;
            // The first spare name is taken in both places, so what gives way has to become
            // .unread2 and leave the older one as it is.
            saves.put("save.ini.unread1", "an older one");
            saves.put("elsewhere.unread1", "an older one");
            it.make(place);
            if (is_link) std::filesystem::create_symlink(place, save);
            const auto before = inode(place);
            CHECK_FALSE(file_exists("save.ini"));
            write("save.ini", "hp", 1);
            finish_writing();
            // A file is moved aside and the save succeeds; a pipe or folder stays in the way and
            // the failure is reported.
            CHECK(could_not_write("save.ini") != it.gives_way);
            // Deleting must spare the pipe and the folder as well, which the last check would
            // notice.
            delete_file("save.ini");
            finish_writing();
            CHECK(inode(place + (it.gives_way ? ".unread2" : "")) == before);
        }
}

TEST_CASE("a second start on the same saves says that the game is running, and a killed one holds nobody up") {
    Saves saves;
    // The program is started with the parent folder as XDG_DATA_HOME, so this is the folder that
    // it will claim too.
    set_save_folder(saves.folder + "/vuntari");
    auto start = [&] {  // without a display, so that whoever is let in ends by himself
        return run_program("env -i XDG_DATA_HOME=" + saves.folder + ' ' + built("vuntari"));
    };
    // The child claims the folder and dies without any chance to give it back.
    const pid_t killed = fork();
    if (killed == 0) {
        claim_save_folder();
        std::raise(SIGKILL);
    }
    waitpid(killed, nullptr, 0);
    // A start that gets as far as missing its display was not held up by the dead child's claim.
    CHECK(start().printed.find("no display") != std::string::npos);

    REQUIRE(claim_save_folder());
    const ProgramRun second = start();
    CHECK(second.code == 1);
    CHECK(second.printed.starts_with("The game is already running.\n"));  // some desktops' boxes have more to say
    // ls lists the files that it has open itself, so a claim passed on to a started program would
    // show up here.
    CHECK(run_program("ls -l /proc/self/fd").printed.find(saves.folder) == std::string::npos);  // no heir
}

TEST_CASE("damaged files give what makes sense, and defaults for the rest") {
    Saves saves;
    // The first header has no closing bracket, so hp=1 belongs to no section. Twelve, 1e999 and
    // nan are not taken as numbers, a line without a key is passed over, and gold survives its \r.
    saves.put("save.ini", "[player\nhp=1\n[player]\nhp = twelve\ngold = 5\r\n = 3\nlives = 1e999\nheart = nan\n[pla");
    CHECK(read("save.ini", "hp") == -1);
    CHECK(read("save.ini", "gold") == 5);
    CHECK(read("save.ini", "lives") == -1);
    CHECK(read("save.ini", "heart") == -1);

    std::filesystem::create_directories(saves.folder + "/folder.ini");
    CHECK_FALSE(file_exists("folder.ini"));

    // A fixed seed makes the noise the same in each run, so that a failure can be repeated.
    seed_chance(1);
    for (int round = 0; round < 60; ++round) {
        std::string noise;
        for (int i = random_whole(0, 300); i > 0; --i)
            noise += choose({'[', ']', '=', '\n', '\r', ';', ' ', '<', 'a', '\0', '\xff'});
        saves.put("save.ini", noise);
        write("save.ini", "hp", 4);
        saves.restart();
        CAPTURE(noise);
        REQUIRE(read("save.ini", "hp") == 4);  // and it can always be saved to
    }
}

TEST_CASE("no name leads out of the save folder") {
    Saves saves;
    for (const char* name : {"../outside.ini", "/tmp/outside.ini", "..", ""}) {
        write(name, "hp", 1);
        CHECK_FALSE(file_exists(name));
        delete_file(name);
    }
    // Waits for the writer first, since it could otherwise create something after the check.
    finish_writing();
    CHECK_FALSE(std::filesystem::exists(saves.folder));
}

TEST_CASE("without a place to save the game plays on") {
    Saves saves;
    // With a plain file of that name no folder can be made there, so the value has to come from
    // memory.
    std::ofstream(saves.folder) << "a file where the folder should be";
    write("save.ini", "hp", 3);
    finish_writing();
    CHECK(read("save.ini", "hp") == 3);
}
