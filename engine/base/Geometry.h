#pragma once

struct Point
{
    float x = 0, y = 0;

    bool operator==(const Point&) const = default;
    Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    Point operator-(Point other) const { return {x - other.x, y - other.y}; }
    Point operator*(float factor) const { return {x * factor, y * factor}; }
};

float distance(Point a, Point b);

// The angle from one vector to another in radians, counter-clockwise positive.
float signedAngle(Point from, Point to);

struct Size
{
    float width = 0, height = 0;

    bool operator==(const Size&) const = default;
    constexpr Point middle() const { return {width / 2, height / 2}; }
};

struct Rect
{
    float x = 0, y = 0, width = 0, height = 0;

    bool operator==(const Rect&) const = default;
    float right() const { return x + width; }
    float top() const { return y + height; }
    constexpr Point middle() const { return {x + width / 2, y + height / 2}; }
    bool contains(Point point) const   // the edges belong to it
    {
        return point.x >= x && point.x <= right() && point.y >= y && point.y <= top();
    }
    Rect cutBy(const Rect& other) const;   // of size 0 when they do not meet
};

// An affine map of the plane: (x, y) becomes (a x + c y + tx, b x + d y + ty).
struct Transform
{
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Point operator()(Point point) const
    {
        return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty};
    }
    Rect box(const Rect& rect) const;   // the smallest upright rectangle around the result
    Transform operator*(const Transform& first) const
    {
        return {a * first.a + c * first.b,        b * first.a + d * first.b,
                a * first.c + c * first.d,        b * first.c + d * first.d,
                a * first.tx + c * first.ty + tx, b * first.tx + d * first.ty + ty};
    }
    Transform inverse() const;   // of a map that flattens everything: the identity
};
