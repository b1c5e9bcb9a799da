#pragma once

namespace PointsText
{
enum : int
{
    Owned = 2852,
    Points = 2853,
    Limit = 2854,
    PriceCaption = 2936,   // takes the word for a price
    Title = 3142,
    Total = 3193,
};
}
