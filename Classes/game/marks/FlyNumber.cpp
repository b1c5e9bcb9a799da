/*
 * Builds a number or a miss picture as a child of the node and runs one sequence of actions on it.
 * The colour and size choose the digit picture, the size also the path, and the actor's direction
 * the side. All paths end in fly, which adds the call that removes the whole node, so nobody has
 * to clean up after a hit.
 */
#include "game/marks/FlyNumber.h"

#include "engine/actions/Actions.h"
#include "engine/render/TextureCache.h"
#include "engine/text/NumberLabel.h"
#include "game/actors/Avatar.h"

namespace
{
struct Digits
{
    const char* picture;
    int width, height;
};

// By colour and size.
constexpr Digits Colored[3][2]{
    {{"battleNumber/red.png", 30, 37}, {"battleNumber/red_big.png", 43, 53}},
    {{"battleNumber/green.png", 30, 37}, {"battleNumber/green_big.png", 43, 53}},
    {{"battleNumber/blue.png", 30, 37}, {"battleNumber/blue_big.png", 43, 53}},
};
constexpr Digits Golden{"battleNumber/gold.png", 49, 60};
constexpr const char* MissPicture = "battleNumber/miss.png";

const Digits& getDigits(unsigned color, unsigned size)
{
    // GoldDigits is 3, one past the last coloured row, so it gets the golden digits in either
    // size, as does any value out of range.
    return color < std::size(Colored) && size < std::size(Colored[0]) ? Colored[color][size] : Golden;
}

Point getRandomPoint(const Rect& area)
{
    // Adding 1.0 makes the sum a double; RAND_MAX + 1 could overflow an int.
    auto share = [] { return float(std::rand() / (RAND_MAX + 1.0)); };
    return {area.x + share() * area.width, area.y + share() * area.height};
}
}

FlyNumber* FlyNumber::create(int value, EColor color, ESize size, int direction)
{
    FlyNumber* number = created(new FlyNumber);
    number->initFlyNumber(value, color, size, direction);
    return number;
}

// The tip type only selects this overload; its value is not read.
FlyNumber* FlyNumber::create(ETipType)
{
    FlyNumber* tip = created(new FlyNumber);
    tip->initTip();
    return tip;
}

std::vector<RefPtr<Object>> FlyNumber::preLoadResource()
{
    TextureCache& cache = TextureCache::get();
    std::vector<RefPtr<Object>> pictures;
    for (const auto& sizes : Colored)
        for (const Digits& digits : sizes) pictures.push_back(cache.load(digits.picture));
    pictures.push_back(cache.load(Golden.picture));
    pictures.push_back(cache.load(MissPicture));
    return pictures;
}

void FlyNumber::initFlyNumber(int value, EColor color, ESize size, int direction)
{
    const auto [picture, width, height] = getDigits(color, size);
    Node* number = put(this, NumberLabel::create(std::to_string(value), picture, width, height, '.'))
                       .anchor(0.5f, 0)
                       .scale(0.8f)
                       .z(size == Small ? 0 : 1);
    const bool toLeft = direction == Avatar::Right;
    size == Small ? runSmallAction(number, toLeft) : runBigAction(number, toLeft);
}

void FlyNumber::runSmallAction(Node* number, bool toLeft)
{
    // To the left x lies between -100 and -60, to the right between 60 and 100; y lies between 40
    // and 80 for both.
    const Point offset = getRandomPoint({toLeft ? -100.f : 60.f, 40, 40, 40});
    Action* rise = act::spawn({act::jumpBy(0.5f, offset, offset.y, 1), act::scaleTo(0.5f, 1.2f)});
    // The fall goes on to the same side by half the way. After a rise by (-80, 60) it adds (-40,
    // -100), so the number ends at (-120, -40), one second after it began.
    Action* fall = act::spawn(
        {act::jumpBy(0.5f, {offset.x / 2, -100}, 0, 1), act::scaleTo(0.5f, 0.6f), act::fadeOut(0.5f)});
    fly(number, {rise, fall});
}

void FlyNumber::runBigAction(Node* number, bool toLeft)
{
    const Point offset = getRandomPoint({toLeft ? -100.f : 40.f, 10, 60, 60});
    Action* jump = act::spawn({act::jumpBy(2, offset, offset.y, 1), act::scaleTo(2, 0.6f), act::fadeOut(2)});
    // The number swells, settles and rests for 0.3 seconds in all before it jumps, so that it can
    // be read at its place.
    fly(number, {act::scaleTo(0.08f, 1.3f), act::scaleTo(0.12f, 1), act::wait(0.1f), jump});
}

void FlyNumber::initTip()
{
    Action* appear = act::spawn({act::scaleTo(0.1f, 1), act::moveBy(0.1f, {0, 10})});
    Action* rise = act::spawn({act::moveBy(0.4f, {0, 80}), act::scaleTo(0.4f, 0.9f), act::fadeOut(0.4f)});
    fly(put(this, Sprite::create(MissPicture)).anchor(0.5f, 0), {appear, rise});
}

void FlyNumber::fly(Node* picture, std::vector<Action*> steps)
{
    // The removal must come last, as it takes the picture and its running actions along. If there
    // is no picture, the node runs the steps itself and still goes away.
    steps.push_back(act::call(this, &FlyNumber::flyDone));
    (picture ? picture : this)->runAction(act::sequence(steps));
}
