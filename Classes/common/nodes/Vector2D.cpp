/*
 * Does plane vector arithmetic for directions, angles and distances; whatever normalises goes
 * through InvSqrt and shares its small error.
 */
#include "common/nodes/Vector2D.h"

#include <bit>
#include <numbers>

float Vector2D::InvSqrt(float value)
{
    // Halving the bit pattern roughly halves the exponent, and one Newton step refines that start:
    // for 4 it is about 0.483, then 0.499. For 0 the estimate is finite, so a zero vector stays
    // zero when normalised.
    auto estimate = std::bit_cast<float>(0x5F3759DF - (std::bit_cast<int32_t>(value) >> 1));
    return estimate * (1.5f - value * 0.4999f * estimate * estimate);
}

Vector2D& Vector2D::Normalize()
{
    float factor = InvSqrt(Dot(this));
    x *= factor;
    y *= factor;
    return *this;
}

float Vector2D::Angle(const Vector2D* other) const
{
    if (!other) return std::atan2(y, x);
    Vector2D a = *this, b = *other;
    // Copies keep both vectors unchanged; the clamp is needed because acos gives NaN beyond 1.
    return std::acos(std::clamp(a.Normalize().Dot(&b.Normalize()), -1.0f, 1.0f));
}

Vector2D& Vector2D::Rotate(float radians)
{
    float cosine = std::cos(radians), sine = std::sin(radians);
    // The braces compute both parts from the old x and y before either is overwritten.
    return *this = {x * cosine - y * sine, x * sine + y * cosine};
}

float radianToAngle(float radians)
{
    return float(radians / std::numbers::pi * 180);
}

float angleToRadian(float degrees)
{
    return float(degrees / 180 * std::numbers::pi);
}

float getRadianFromPoint(Point a, Point b)
{
    return std::atan2(a.y - b.y, a.x - b.x);
}

float getAngleFromPoint(Point a, Point b)
{
    return radianToAngle(getRadianFromPoint(a, b));
}

Point fixNormalize(Point point)
{
    Vector2D vector = Vector2D(point.x, point.y).Normalize();
    return {vector.x, vector.y};
}

Point getNormalizeVector(Point from, Point to)
{
    return fixNormalize(to - from);
}

bool isDistanceLessRadius(Point a, Point b, float radius)
{
    Point way = a - b;
    return way.x * way.x + way.y * way.y < radius * radius;
}
