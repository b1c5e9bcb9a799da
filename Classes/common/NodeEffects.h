#pragma once

#include "engine/actions/CallAction.h"

// Small recurring effects on nodes. Durations are seconds for the whole effect.

void runEffect_OpenTwoView(Node* first, Node* second, float duration);   // from the middle to a pair
void runEffect_OpenView(Node* node, Point start, float duration);        // grows on its way to the middle
void runEffect_Scale(Node* node, float duration);                        // pops in

// There and back so many times, then the callback, if any. A node that still shakes is left alone.
void runEffect_ShakeX(Node* node, float amplitude, float duration, int times, CallAction* callback = nullptr);
void runEffect_ShakeY(Node* node, float amplitude, float duration, int times, CallAction* callback = nullptr);
void runEffect_ShakeScale(Node* node, float scale, float duration, int times, CallAction* callback = nullptr);

bool isActoinDone(const Node* node, int tag);   // also when there is none

void setShader_Gray(Node* node);
void clearShader(Node* node);   // the normal look again
