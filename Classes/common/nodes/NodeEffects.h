#pragma once

#include "engine/actions/CallAction.h"
#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <string>

class Sprite;

// Small recurring effects on nodes. Durations are seconds for the whole effect.

// Both nodes move from the middle of the screen until they lie side by side.
void runEffect_OpenTwoView(Node* first, Node* second, float duration);   // unused
// Grows on its way to the middle.
void runEffect_OpenView(Node* node, Point start, float duration);   // unused
void runEffect_Scale(Node* node, float duration);                   // pops in

// There and back so many times, then the callback, if any. ShakeX and ShakeY do nothing while one of them
// still shakes the node. ShakeX is unused.
void runEffect_ShakeX(Node* node, float amplitude, float duration, int times, CallAction* callback = nullptr);
void runEffect_ShakeY(Node* node, float amplitude, float duration, int times, CallAction* callback = nullptr);
void runEffect_ShakeScale(Node* node, float scale, float duration, int times, CallAction* callback = nullptr);

bool isActoinDone(const Node* node, int tag);   // also when there is none

void setShader_Gray(Node* node);
void clearShader(Node* node);   // the normal look again

// A sprite that plays numbered pictures, first to last: "cursor_%d.png". They are files, or frames of sheets.
Sprite* createAnimWithFile(const std::string& format, int first, int last, float fps, bool loop);
Sprite* createAnimWithFrameFile(const std::string& format, int first, int last, float fps, bool loop);

// Whether a frame of the animation that is the sprite's user data has come up since the last question.
bool isAnimPlayAtFrame(const Sprite* sprite, unsigned frame);   // unused

void setShader_Outline(Node* node, int size, Color4 color);   // of a whole picture; unused
// A picture of the sprite's outline, to lie behind it; null when it can't be made.
Sprite* createStroke(Sprite* sprite, float size, Color3 color);   // unused

// While a node draws:
void drawNodeRect(const Node* node, Color4 color);    // over the node; unused
void visitNodeRect(const Node* node, Color4 color);   // of its size, with a corner at its position; unused
// The outline of a rhombus, from its left corner, in the world.
void drawRhombus(Point left, Size size);                      // unused
void drawSolidRhombus(Point left, Size size, Color4 color);   // unused
