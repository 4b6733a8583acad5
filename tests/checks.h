/*
 * Gives doctest readable text for the points, boxes, colours, instances, named things and
 * containers that the tests compare. Points, boxes and colours go through stream operators, the
 * rest through StringMaker specialisations, which mostly call toString for their parts, so that a
 * pair of pointers unfolds step by step. The concepts keep the specialisations from overlapping.
 */
#pragma once
// doctest, which with this also tells what the game's own things were when a check fails.
#include <doctest/doctest.h>

#include <ranges>
#include <sstream>
#include <string>
#include <utility>

#include "runtime/geometry.h"
#include "runtime/instance.h"
#include "runtime/named.h"
#include "runtime/picture.h"

inline std::ostream& operator<<(std::ostream& out, Point it) { return out << '(' << it.x << ", " << it.y << ')'; }
inline std::ostream& operator<<(std::ostream& out, const Box& it) {
    return out << "box " << Point{it.left, it.top} << " to " << Point{it.right, it.bottom};
}
// Puts the stream back to decimal, or numbers printed after a colour would come out in hex. Zeros
// in front are dropped: 0x00ff0000 prints as #ff0000.
inline std::ostream& operator<<(std::ostream& out, Colour it) { return out << std::hex << '#' << it.argb << std::dec; }

namespace doctest {

template <class T>
concept Alive = requires(const T& it) {
    it.type.name, it.place();
};
// Shuts out what is Alive already, since a type that fitted both StringMakers would be ambiguous.
template <class T>
concept HasName = !Alive<T> && requires(const T& it) {
    std::string_view(it.name);
};

template <Alive T>
struct StringMaker<T> {
    static String convert(const T& it) {
        std::ostringstream text;
        text << it.type.name << " at " << it.place();
        return text.str().c_str();
    }
};

// Sprites, types, sounds, rooms
template <HasName T>
struct StringMaker<T> {
    static String convert(const T& it) { return std::string(std::string_view(it.name)).c_str(); }
};

template <class T>
requires(Alive<T> || HasName<T>) struct StringMaker<T*> {
    static String convert(const T* it) { return it ? toString(*it) : "nobody"; }
};

template <>
struct StringMaker<const char*> {
    static String convert(const char* text) { return text ? text : "nothing"; }
};

template <class Value>
struct StringMaker<Named<Value>> {
    static String convert(const Named<Value>& it) { return it.text().c_str(); }
};

template <class T>
struct StringMaker<Ref<T>> {
    static String convert(const Ref<T>& it) { return toString(it.get()); }
};

template <class A, class B>
struct StringMaker<std::pair<A, B>> {
    static String convert(const std::pair<A, B>& it) { return toString(it.first) + ": " + toString(it.second); }
};

template <std::ranges::range T>
requires(!detail::has_insertion_operator<T>::value && !HasName<T>) struct StringMaker<T> {
    static String convert(const T& all) {
        String text = "{";
        // A size of 1 is the opening brace alone, so no comma precedes the first item.
        for (const auto& it : all) text += (text.size() > 1 ? ", " : "") + toString(it);
        return text + "}";
    }
};

}
