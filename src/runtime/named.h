/*
 * Wraps a value so that it reads and assigns like a plain one and can also be reached by name.
 * Constructing one puts its address on the list behind find_named and all_named, through which
 * text, set_text and reset work without knowing the value's type. The name is kept as a pointer,
 * so its characters must last as long as the object.
 */
#pragma once
// A value of the game that tools can find by its name.
//
//   struct Globals { NAMED(double, orb1, 0); NAMED(bool, cantpause, false); };
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

class NamedBase {
public:
    explicit NamedBase(const char* name);
    virtual ~NamedBase() = default;
    const char* name;
    virtual std::string text() const = 0;
    virtual void set_text(const std::string& text) = 0;
    virtual void reset() = 0;  // to the value it started with
};

NamedBase* find_named(std::string_view name);
const std::vector<NamedBase*>& all_named();

template <class Value>
class Named : public NamedBase {
public:
    Named(const char* name, Value start) : NamedBase(name), value(start), first_value(start) {}
    operator const Value&() const { return value; }
    Named& operator=(const Value& new_value) {
        value = new_value;
        return *this;
    }
    // first_value is const, so no copy assignment could be generated; this one takes over the
    // value alone and leaves name and start.
    Named& operator=(const Named& other) { return *this = other.value; }
    Named& operator+=(const Value& by) {
        value += by;
        return *this;
    }
    Named& operator-=(const Value& by) {
        value -= by;
        return *this;
    }
    std::string text() const override;
    void set_text(const std::string& text) override;
    void reset() override { value = first_value; }
    Value value;

private:
    const Value first_value;
};

#define NAMED(type, name, start) \
    Named<type> name { #name, start }

// The template has no general text or set_text, so another Value type needs its own pair.
template <>
std::string Named<double>::text() const;
template <>
void Named<double>::set_text(const std::string& text);
template <>
std::string Named<bool>::text() const;
template <>
void Named<bool>::set_text(const std::string& text);
