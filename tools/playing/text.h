#pragma once
// Arguments and small files. What cannot be read fails with a sentence that says so.
#include <string>
#include <vector>

std::vector<std::string> split(const std::string& text, char by);
double number(const std::string& text, const std::string& what);
int whole_number(const std::string& text, const std::string& what);
std::string read_text(const std::string& file);
void write_text(const std::string& file, const std::string& text);  // whole or not at all
