#pragma once

#include "engine/scene/NineSlice.h"
#include "ui/widgets/Looks.h"

Sprite* optionalSprite(const std::string& file);                      // null without a name
Size pictureSize(const std::string& file, Size usual = FingerSize);   // the usual one if it is missing
Size itemSlotSize();                                                  // of the frame that items lie in

// By its lower left corner; the second one is a picture of a sheet. A missing one leaves room of its usual
// size, since others may get their places from it.
Placed<Sprite> putPicture(Node* parent, const std::string& file, Size usual = FingerSize);
Placed<Sprite> putSheetPicture(Node* parent, const std::string& frame, Size usual = FingerSize);

// Pictures stretched to a size; null when there is no such picture. They stand with their middle at their
// place, but Creat9Sprite's with its lower left corner.
NineSlice* gen9Sprite(const std::string& file, Size size);
NineSlice* gen9Sprite(const std::string& file, const Rect& rect, const Rect& capInsets, Size size);
NineSlice* Creat9Sprite(const std::string& file, float width, float height);
NineSlice* stretched(const std::string& file, Size size);   // a side of 0 stays as it is

// Stretches a picture over a rectangle of the parent. It is never null, so that a window can put things into
// it:
//
//     Sprite* list = putBox(this, {40, 60, 520, 360});
Placed<Sprite> putBox(Node* parent, const Rect& rect, const std::string& file = "BoxFrame.png");

// The strip for a list's headings, as high as its picture, along the upper edge inside a frame.
Placed<Sprite> putHeadings(Node* parent, const Rect& frame);
