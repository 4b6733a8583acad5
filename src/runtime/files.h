#pragma once
// The small ini files in the player's save folder.
//
//   double hp = IniFile("temp").number("player", "hp", 3);
//
//   IniFile save("save.ini");
//   save.set("SaveData", "kill_counter", 12);
//   save.set("SaveData", "current_room", room.name);
//
// Files are answered from memory. What was set is written when the last IniFile of that name goes, whole or not at
// all: neither a crash nor a full disk leaves half a file. Damaged files read as far as they make sense. A file may be
// a link to one that lies elsewhere, as people have who share it between machines. One that cannot be read counts as
// missing, and is put aside before a new one takes its name.
#include <string>
#include <string_view>

class IniFile {
public:
    explicit IniFile(std::string_view name);
    ~IniFile();
    IniFile(const IniFile&) = delete;

    // `otherwise` is also the answer where no finite number stands.
    double number(std::string_view section, std::string_view key, double otherwise) const;
    double number(std::string_view section, std::string_view key, double otherwise, double least, double most) const;
    std::string text(std::string_view section, std::string_view key, std::string_view otherwise) const;
    void set(std::string_view section, std::string_view key, double value);
    void set(std::string_view section, std::string_view key, std::string_view value);

private:
    std::string name;
};

bool file_exists(std::string_view name);
void delete_file(std::string_view name);
// The last attempt to write it has failed. That is known a moment later, since no frame waits for the disk.
bool could_not_write(std::string_view name);

// Where the files lie. Set it before the first use; without that it is the user's own data folder.
void set_save_folder(std::string folder);
std::string save_folder();
bool claim_save_folder();  // for as long as this game runs; false when another one has it
void finish_writing();     // returns when everything is on the disk
