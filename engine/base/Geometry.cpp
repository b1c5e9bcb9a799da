/*
 * Measures points and works out overlaps, bounding boxes and inverse transforms.
 */
#include "engine/base/Geometry.h"

float distance(Point a, Point b)
{
    return std::hypot(a.x - b.x, a.y - b.y);
}

float signedAngle(Point from, Point to)
{
    // Cross and dot product give radians from -pi to pi, whatever the lengths: {1, 0} to {0, 1} is
    // pi / 2.
    return std::atan2(from.x * to.y - from.y * to.x, from.x * to.x + from.y * to.y);
}

Rect Rect::cutBy(const Rect& other) const
{
    float left = std::max(x, other.x), bottom = std::max(y, other.y);
    // Rectangles that lie apart give a size of 0, not a negative one: 0 to 10 and 15 to 20 would
    // give -5.
    return {
        left, bottom, std::max(0.0f, std::min(right(), other.right()) - left),
        std::max(0.0f, std::min(top(), other.top()) - bottom)};
}

Rect Transform::box(const Rect& rect) const
{
    // After a turn or a mirroring any corner may be the lowest, so all four are compared.
    Point corners[] = {
        (*this)({rect.x, rect.y}), (*this)({rect.right(), rect.y}), (*this)({rect.x, rect.top()}),
        (*this)({rect.right(), rect.top()})};
    Point low = corners[0], high = corners[0];
    for (Point corner : corners)
    {
        low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
        high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

Transform Transform::inverse() const
{
    float determinant = a * d - b * c;
    // A scale of 0 can't be undone; the answer is then a default Transform.
    if (determinant == 0) return {};
    float f = 1 / determinant;
    return {d * f, -b * f, -c * f, a * f, (c * ty - d * tx) * f, (b * tx - a * ty) * f};
}
