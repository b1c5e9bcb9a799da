#include "common/nodes/Vector2D.h"

#include <gtest/gtest.h>

TEST(Vector2D, NormalisesFastAndALittleShort)
{
    EXPECT_FLOAT_EQ(Vector2D::InvSqrt(1), 0.99839735f);
    EXPECT_FLOAT_EQ(Vector2D::InvSqrt(4), 0.49919868f);
    EXPECT_EQ(fixNormalize({0, 0}), (Point{0, 0}));
    EXPECT_EQ(getNormalizeVector({3, 3}, {3, 3}), (Point{0, 0}));
    EXPECT_NEAR(getNormalizeVector({1, 1}, {1, 9}).y, 0.998f, 0.002f);
}

TEST(Vector2D, TellsAngles)
{
    Vector2D right(1, 0), up(0, 1), left(-1, 0);
    EXPECT_FLOAT_EQ(up.Angle(nullptr), M_PI_2);
    EXPECT_NEAR(right.Angle(&up), M_PI_2, 1e-6);
    EXPECT_NEAR(right.Angle(&right), 0.0801, 1e-4);
    EXPECT_NEAR(right.Angle(&left), M_PI - 0.0801, 1e-4);
    for (float length = 0.01f; length < 1000; length *= 1.01f)   // some come out too long
    {
        Vector2D vector(length, 0);
        EXPECT_FALSE(std::isnan(vector.Angle(&vector))) << length;
    }
    up.Rotate(float(M_PI_2));
    EXPECT_NEAR(up.x, -1, 1e-6);

    EXPECT_FLOAT_EQ(radianToAngle(float(M_PI)), 180);
    EXPECT_FLOAT_EQ(angleToRadian(90), M_PI_2);
    EXPECT_FLOAT_EQ(getAngleFromPoint({5, 9}, {5, 3}), 90);
}

TEST(Vector2D, ADistanceOfTheRadiusIsNotLess)
{
    EXPECT_FALSE(isDistanceLessRadius({0, 0}, {3, 4}, 5));
    EXPECT_TRUE(isDistanceLessRadius({0, 0}, {3, 4}, 5.01f));
}
