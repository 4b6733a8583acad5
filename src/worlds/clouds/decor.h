#pragma once
// The furniture of heaven's offices, which stands about in the open since it never rains up here.
#include "art/figure.h"
#include "levels/furnishing.h"

// What is built here is never white, and has a softer outline than what lives.
constexpr Ramp alabaster{0xe8dcec, 0xc0b4d8, 0x9088bc, 0x605c98}, brass{0xffe490, 0xe0a840, 0xac7438, 0x744848},
    velvet{0xe87080, 0xbc3c60, 0x842850, 0x541c44}, lapis{0x84b8ec, 0x4c80cc, 0x3454a0, 0x28346c};
constexpr Colour soft_ink = 0x342c5c;

// Three variants each.
extern const Sprite sprFilingCabinet, sprPaperwork, sprOfficeCypress, sprHaloLamp, sprOldColumn, sprWaitingSeats;
extern const Sprite sprStandingHarp, sprHolyWaterCooler;
extern const Garland queue_ropes;  // two tiles from post to post

// For pictures of one's own.
void draw_column(Figure& f, Point foot, double height, double radius, const Ramp& stone = alabaster);
void draw_cloud_heap(Figure& f, Point foot, double width, const Ramp& ramp = alabaster);  // for things to stand in
void draw_wing(Figure& f, const Figure::Place& shoulder, const Ramp& ramp = alabaster);   // 20 long, to the right
