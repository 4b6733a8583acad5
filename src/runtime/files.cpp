#include "runtime/files.h"

#include <fcntl.h>
#include <pwd.h>
#include <signal.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <cmath>
#include <condition_variable>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <deque>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <thread>

#include "runtime/onlooker.h"

#define SI_IMPLEMENTATION
#define SI_NO_CONVERSION  // texts go in and out as they are
#include <SimpleIni.h>

namespace {

constexpr std::uintmax_t largest_file = 16 << 20;  // no save file comes near; anything above is none of ours

// Where the file itself lies, or will.
std::filesystem::path behind_links(std::filesystem::path path) {
    std::error_code error;
    for (int links = 0; links < 40 && std::filesystem::is_symlink(path, error); links++)
        path = path.parent_path() / std::filesystem::read_symlink(path, error);
    return path;
}

// A folder, a pipe or a device is nobody's save: it is neither read nor replaced.
bool is_no_file(const std::string& path) {
    std::error_code error;
    const auto status = std::filesystem::symlink_status(path, error);
    return exists(status) && !is_regular_file(status);
}

std::optional<std::string> read_whole(const std::string& path) {
    std::error_code error;
    if (!std::filesystem::is_regular_file(path, error)) return {};  // a pipe would keep the game waiting
    const std::uintmax_t size = std::filesystem::file_size(path, error);
    if (error || size > largest_file) return {};
    std::string content(size, '\0');
    std::ifstream stream(path, std::ios::binary);
    if (!stream.read(content.data(), static_cast<std::streamsize>(size))) return {};
    return content;
}

// What lies there, if anything, gives way to a new file. Returns what went wrong, 0 if nothing did.
int put_aside(const std::string& path) {
    std::error_code error;
    std::string aside;
    for (int number = 1; aside.empty() || exists(std::filesystem::symlink_status(aside, error)); number++)
        aside = path + ".unread" + std::to_string(number);
    if (rename(path.c_str(), aside.c_str()) != 0) return errno == ENOENT ? 0 : errno;
    std::fprintf(stderr, "The game has not read %s, so it keeps it as %s.\n", path.c_str(), aside.c_str());
    return 0;
}

// Returns what went wrong, too. What lay there is only replaced if its content is known.
int write_whole(const std::string& name, const std::string& content, bool is_known) {
    std::error_code ignored;  // opening the file tells it better
    std::filesystem::create_directories(std::filesystem::path(name).parent_path(), ignored);
    const std::string path = behind_links(name);
    if (is_no_file(path)) return EEXIST;

    // Written beside the old file and then put in its place, so that there is always one whole file. The process
    // number keeps two running games apart.
    std::string beside = path + "." + std::to_string(getpid()) + ".new";
    int file = open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0) return errno;
    int error = 0;
    for (std::size_t done = 0; done < content.size() && !error;) {
        ssize_t count = write(file, content.data() + done, content.size() - done);
        if (count >= 0) {
            done += static_cast<std::size_t>(count);
        } else if (errno != EINTR) {
            error = errno;
        }
    }
    if (!error && fsync(file) != 0) error = errno;
    if (close(file) != 0 && !error) error = errno;
    if (!error && !is_known) error = put_aside(path);
    if (!error && rename(beside.c_str(), path.c_str()) != 0) error = errno;
    if (error) unlink(beside.c_str());
    return error;
}

// Removes what games have left that were killed while they wrote: in their own folder, and beside a file elsewhere.
void tidy(const std::filesystem::path& folder, const std::string& file = {}) {
    std::error_code error;
    for (std::filesystem::directory_iterator entry(folder, error), end; entry != end; entry.increment(error)) {
        std::string name = entry->path().filename();
        if (!name.starts_with(file)) continue;
        if (file.empty() && entry->is_symlink(error)) {
            const std::filesystem::path target = behind_links(entry->path());
            tidy(target.parent_path(), target.filename().string() + '.');
        }
        std::size_t number = name.ends_with(".new") ? name.rfind('.', name.size() - 5) : name.npos;
        int writer = number == name.npos ? 0 : std::atoi(name.c_str() + number + 1);
        if (writer == getpid() || (writer > 0 && kill(writer, 0) != 0 && errno == ESRCH)) unlink(entry->path().c_str());
    }
}

int remove_file(const std::string& path) {
    return unlink(behind_links(path).c_str()) == 0 || errno == ENOENT ? 0 : errno;
}

// Writes beside the game, in the order in which it was asked to, so that no frame waits for a disk.
class Writer {
public:
    ~Writer() {
        {
            std::lock_guard lock(mutex);
            closing = true;
        }
        changed.notify_all();
        if (thread.joinable()) thread.join();
    }

    void add(const std::string& path, std::optional<std::string> content) {  // without content the file is deleted
        if (onlooker::takes_file) return onlooker::takes_file(path, content);
        std::lock_guard lock(mutex);
        if (tasks.empty() || tasks.back().path != path) tasks.push_back({path, {}});
        tasks.back().content = std::move(content);
        if (!thread.joinable()) thread = std::thread([this] { run(); });
        changed.notify_all();
    }

    void finish() {
        std::unique_lock lock(mutex);
        changed.wait(lock, [this] { return tasks.empty() && !busy; });
    }

    void has_read(const std::string& path, bool successfully) {
        std::lock_guard lock(mutex);
        failed.erase(path);
        if (successfully)
            known.insert(path);
        else
            known.erase(path);
    }

    bool has_failed(const std::string& path) {
        std::lock_guard lock(mutex);
        return failed.contains(path);
    }

private:
    struct Task {
        std::string path;
        std::optional<std::string> content;
    };
    std::deque<Task> tasks;
    std::set<std::string> known, failed;  // known: read or written by this game
    std::mutex mutex;
    std::condition_variable changed;
    bool busy = false, closing = false, complained = false;
    std::thread thread;

    void run() {
        std::unique_lock lock(mutex);
        while (true) {
            changed.wait(lock, [this] { return closing || !tasks.empty(); });
            if (tasks.empty()) return;
            Task task = std::move(tasks.front());
            tasks.pop_front();
            busy = true;
            const bool is_known = known.contains(task.path);
            lock.unlock();
            int error = 0;
            if (task.content)
                error = write_whole(task.path, *task.content, is_known);
            else if (is_known)
                error = remove_file(task.path);
            if (error && !complained) {
                complained = true;
                std::fprintf(stderr, "The game cannot save %s: %s. You can play on, but this run will not be kept.\n",
                             task.path.c_str(), std::strerror(error));
            }
            lock.lock();
            failed.erase(task.path);
            if (error)
                failed.insert(task.path);
            else if (task.content)
                known.insert(task.path);
            busy = false;
            changed.notify_all();
        }
    }
};

struct File {
    bool exists = false, changed = false;
    int users = 0;
    CSimpleIniCaseA values;
};

std::string folder;
std::map<std::string, File, std::less<>> files;  // as the game sees them; the disk follows
Writer writer;

bool allowed(std::string_view name) {
    using namespace std::literals;
    return !name.empty() && name != "." && name != ".." && name.find_first_of("/\\\0"sv) == name.npos;
}

std::string path_of(std::string_view name) { return save_folder() + "/" + std::string(name); }

File& file(std::string_view name) {
    if (auto known = files.find(name); known != files.end()) return known->second;
    File& file = files[std::string(name)];
    if (!allowed(name)) {
        std::fprintf(stderr, "\"%s\" cannot be the name of a save file.\n", std::string(name).c_str());
        return file;
    }
    const std::string path = path_of(name);
    const std::optional<std::string> content = read_whole(path);
    file.exists = content.has_value();
    if (content) file.values.LoadData(*content);
    writer.has_read(path, file.exists);
    return file;
}

// A value is one line without blanks at its ends; whatever would break that is written as % and two hex digits.
std::string to_line(std::string_view text) {
    std::string line;
    for (std::size_t i = 0; i < text.size(); ++i) {
        unsigned char c = static_cast<unsigned char>(text[i]);
        bool blank_at_end = c == ' ' && (i == 0 || i == text.size() - 1);
        if (c < ' ' || c == '%' || blank_at_end) {
            constexpr char digits[] = "0123456789abcdef";
            line += {'%', digits[c >> 4], digits[c & 15]};
        } else {
            line += text[i];
        }
    }
    return line;
}

std::string from_line(std::string_view line) {
    std::string text;
    for (std::size_t i = 0; i < line.size(); ++i) {
        const char* digits = line.data() + i + 1;
        unsigned char code = 0;
        if (line[i] == '%' && i + 2 < line.size() && std::from_chars(digits, digits + 2, code, 16).ptr == digits + 2) {
            text += static_cast<char>(code);
            i += 2;
        } else {
            text += line[i];
        }
    }
    return text;
}

const char* find_value(std::string_view name, std::string_view section, std::string_view key) {
    return file(name).values.GetValue(std::string(section).c_str(), std::string(key).c_str());
}

}

IniFile::IniFile(std::string_view name) : name(name) { file(name).users++; }

IniFile::~IniFile() {
    File& written = file(name);
    if (--written.users > 0 || !std::exchange(written.changed, false) || !written.exists) return;  // deleted meanwhile
    std::string content;
    written.values.Save(content);
    writer.add(path_of(name), std::move(content));
}

double IniFile::number(std::string_view section, std::string_view key, double otherwise) const {
    const char* value = find_value(name, section, key);
    if (!value) return otherwise;
    const char* end = value + std::strlen(value);
    double number = 0;
    auto [stop, error] = std::from_chars(value, end, number);  // the same in every language, unlike strtod
    return error == std::errc() && stop == end && std::isfinite(number) ? number : otherwise;
}

double IniFile::number(std::string_view section, std::string_view key, double otherwise, double least,
                       double most) const {
    return std::clamp(number(section, key, otherwise), least, most);
}

std::string IniFile::text(std::string_view section, std::string_view key, std::string_view otherwise) const {
    const char* value = find_value(name, section, key);
    return value ? from_line(value) : std::string(otherwise);
}

void IniFile::set(std::string_view section, std::string_view key, double value) {
    char digits[32];
    set(section, key, std::string_view(digits, std::to_chars(digits, std::end(digits), value).ptr - digits));
}

void IniFile::set(std::string_view section, std::string_view key, std::string_view value) {
    File& target = file(name);
    std::string line = to_line(value);
    const char* old = find_value(name, section, key);
    if (!allowed(name) || (target.exists && old && old == line && !could_not_write(name))) return;
    target.values.SetValue(std::string(section).c_str(), std::string(key).c_str(), line.c_str());
    target.exists = target.changed = true;
}

bool file_exists(std::string_view name) { return file(name).exists; }

bool could_not_write(std::string_view name) { return writer.has_failed(path_of(name)); }

void delete_file(std::string_view name) {
    File& target = file(name);
    if (!target.exists) return;
    target.exists = false;
    target.values.Reset();
    writer.add(path_of(name), {});
}

void set_save_folder(std::string new_folder) {
    finish_writing();
    files.clear();
    folder = std::move(new_folder);
    tidy(folder);
}

std::string save_folder() {
    if (folder.empty()) {
        const char* data = std::getenv("XDG_DATA_HOME");
        const char* home = std::getenv("HOME");
        if (data && *data == '/') {
            folder = data;
        } else {
            const passwd* user = home && *home ? nullptr : getpwuid(getuid());
            folder = std::string(user ? user->pw_dir : home ? home : "") + "/.local/share";
        }
        folder += "/vuntari";
        tidy(folder);
    }
    return folder;
}

bool claim_save_folder() {
    const std::string folder = save_folder();
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    if (access(folder.c_str(), W_OK) != 0) return true;  // nothing here that two games could spoil
    // The folder itself is locked, so no file can be left behind or deleted. It stays open: the system lets go of the
    // lock when the game ends, however it does, and nothing that the game starts inherits it.
    const int claim = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    return flock(claim, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;  // some file systems know no locks
}

void finish_writing() { writer.finish(); }
