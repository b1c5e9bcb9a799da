#pragma once

#include "engine/base/Geometry.h"

// A vector with the game's own fast normalisation, which leaves its length up to 0.17 % off.
class Vector2D
{
public:
    Vector2D() = default;
    Vector2D(float x, float y) : x(x), y(y) {}

    float Dot(const Vector2D* other) const { return x * other->x + y * other->y; }
    Vector2D& Normalize();
    float Angle(const Vector2D* other) const;   // between the two, 0 to pi; null: from the x axis; unused
    Vector2D& Rotate(float radians);            // counter-clockwise
    Vector2D operator-(const Vector2D& other) const { return {x - other.x, y - other.y}; }

    static float InvSqrt(float value);

    float x = 0, y = 0;
};

float radianToAngle(float radians);
float angleToRadian(float degrees);           // unused
float getRadianFromPoint(Point a, Point b);   // of the way from b to a; unused
float getAngleFromPoint(Point a, Point b);    // unused
Point fixNormalize(Point point);
Point getNormalizeVector(Point from, Point to);
bool isDistanceLessRadius(Point a, Point b, float radius);   // unused
