/*
 * Lays the numbers of a result out from the upper right corner and counts the bonuses up. init
 * places most pictures by the rectangle of one placed before, so the order of its steps matters.
 * The numbers of the gains are made there too, but stay hidden until showGains. count has to be
 * called once per step: it moves the bonuses on and writes their sum as the score.
 */
#include "ui/Copy/results/ScoreBoard.h"

#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "engine/text/NumberLabel.h"
#include "game/records/PlayerData.h"
#include "game/vip/VipHelper.h"
#include "game/world/OwnPlayer.h"
#include "ui/Copy/results/CopyResultData.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"

namespace
{
struct Digits
{
    const char* picture;
    int width, height;
    // The character of the picture's first cell, from which the others follow in character order.
    // '/' comes right before '0', so a picture that begins with it has room for one sign ahead of
    // the digits.
    char first;

    NumberLabel* write(const std::string& text) const
    {
        return NumberLabel::create(text, picture, width, height, first);
    }
};
constexpr Digits FeatDigits{"Copy/copyResultNum1.png", 14, 20, '0'};
constexpr Digits GainDigits{"Copy/copyResultNum2.png", 14, 20, '/'};
constexpr Digits ScoreDigits{"Copy/copyResultNum3.png", 22, 30, '0'};
constexpr Digits BonusDigits{"Copy/copyResultNum4.png", 11, 16, '/'};   // its slash is a plus

constexpr int VipLevelWithShare = 3;

Point rightOf(const Rect& rect)
{
    return {rect.right(), rect.middle().y};
}

Point leftOf(const Rect& rect)
{
    return {rect.x, rect.middle().y};
}
}

ScoreBoard* ScoreBoard::create(const CopyResultData& result, const Style& style)
{
    return created(new ScoreBoard, result, style);
}

bool ScoreBoard::init(const CopyResultData& result, const Style& style)
{
    // count divides by this, so a style has to give at least 1.
    m_steps = style.steps;
    const Point corner{getScreenWidth(), getScreenHeight() - style.margin};
    m_background = getNodeRect(putPicture(this, style.background, {580, 330}).anchor(1, 1).at(corner));
    const Rect title = getNodeRect(
        putPicture(this, "Copy/copyResultScore.png", {150, 48}).anchor(1, 1).at(corner - Point{30, 18}));
    addFeats(result, title.y - 30);

    const Rect score = getNodeRect(putPicture(this, "Copy/copyResultFinalScore.png", {110, 38})
                                       .anchor(0, 0.5f)
                                       .at(corner.x - 270, corner.y - style.scoreDepth + 27.5f));
    m_score = put(this, ScoreDigits.write("0")).anchor(0, 0.5f).at(rightOf(score));
    // The gains hang below the score's title and end at its right edge, whatever the size of its
    // picture.
    addGains(result, {score.right(), score.y - style.gainsGap});
    return true;
}

void ScoreBoard::addFeats(const CopyResultData& result, float top)
{
    const struct
    {
        const char* name;
        int value, bonus;
    } feats[] = {
        {"Hit", result.maxHit, result.hitAdd},
        {"kill", result.killNumber, result.killAdd},
        {"GameTime", result.gameTime, result.timeAdd}};

    // The pictures are placed by their lower edges, so a height has to be taken off the top first.
    // The hit pictures set both lines, which keeps the three columns level.
    const auto heightOf = [](const char* file) { return pictureSize(file, {96, 25}).height; };
    const float y = top - heightOf("Copy/copyResultHit.png");   // of all three
    const float bonusY = y - heightOf("Copy/copyResultHitAdd.png");
    float x = getScreenWidth() / 2;
    for (const auto& [name, value, bonus] : feats)
    {
        const Rect feat =
            getNodeRect(putPicture(this, formatText("Copy/copyResult%s.png", name), {96, 28}).at(x, y));
        // A negative value is shown as 0.
        put(this, FeatDigits.write(std::to_string(std::max(value, 0)))).anchor(0, 0.5f).at(rightOf(feat));

        const Rect below = getNodeRect(
            putPicture(this, formatText("Copy/copyResult%sAdd.png", name), {96, 22}).at(x, bonusY));
        // Reads as +0 until count writes the first step. A bonus of 0 or less stays there, as it
        // has nothing to count.
        m_bonuses.push_back({put(this, BonusDigits.write("/0")).anchor(0, 0.5f).at(rightOf(below)), bonus});
        x = feat.right() + 50;
    }
}

// The corner is the upper right one of their title.
void ScoreBoard::addGains(const CopyResultData& result, Point corner)
{
    // Holds only the numbers, which addGain puts here. The titles and icons are children of the
    // board itself and show from the start. The node is not moved, so both kinds use the same
    // coordinates.
    m_gains = put(this, Node::create()).z(1).visible(false);
    const Rect title =
        getNodeRect(putPicture(this, "Copy/copyResultAcquire.png", {100, 28}).anchor(1, 1).at(corner));
    const Rect coin =
        getNodeRect(putPicture(this, "Copy/copyResultGold.png", {30, 26}).at(title.right() + 10, title.y));
    const auto putGain = [this](int amount, Point left) {
        NumberLabel* number = Placed(addGain(amount)).anchor(0, 0.5f).at(left);
        // A long number shrinks to end 10 before the screen's edge: with 150 of room, one 200 wide
        // is scaled to 0.75. The rectangle is measured again afterwards, so what is placed by it
        // fits the smaller size.
        const float room = getScreenWidth() - 10 - left.x, width = getNodeRect(number).width;
        if (width > room) number->setScale(room / width);
        return getNodeRect(number);
    };
    const Rect money = putGain(result.money, rightOf(coin) + Point{10, 0});

    const Rect exp = getNodeRect(
        putPicture(this, "Copy/copyResultExp.png", {36, 22}).anchor(0, 1).at(coin.x, money.y - 10));
    // The share is part of result.exp and not on top of it: of 1000 with a share of 200, the line
    // below shows 800, and both numbers add up to the total.
    const int vipShare = addVipShare(result.exp, {exp.x, exp.y});
    putGain(result.exp - vipShare, {money.x, rightOf(exp).y});
}

// To the left of a corner. Gives the share.
int ScoreBoard::addVipShare(int exp, Point corner)
{
    const PlayerVip& vip = player().playerVip;
    // Without a share only a tip is shown, and the 0 leaves the whole experience to the caller's
    // number.
    if (vip.isVip != 1 || vip.level < VipLevelWithShare)
    {
        putPicture(this, "Copy/expTip.png").anchor(1, 0).at(corner - Point{5, 0});
        return 0;
    }

    const int share = vipShareOf(exp, VipHelper::getInstance()->getCopyExp(vip.level));
    // Built from right to left: the number, the tip before it and the level's picture before that,
    // each placed by its right edge.
    const Rect number = getNodeRect(Placed(addGain(share)).anchor(1, 0).at(corner - Point{15, 0}));
    const Rect tip =
        getNodeRect(putPicture(this, "Copy/expTip1.png", {70, 22}).anchor(1, 0.5f).at(leftOf(number)));
    putPicture(this, formatText("Copy/V%d.png", vip.level)).anchor(1, 0.5f).at(leftOf(tip) - Point{5, 0});
    return share;
}

NumberLabel* ScoreBoard::addGain(int amount)
{
    return put(m_gains, GainDigits.write(std::to_string(amount)));
}

void ScoreBoard::showGains()
{
    m_gains->setVisible(true);
}

bool ScoreBoard::count()
{
    // Three int bonuses can add up to more than an int holds.
    int64_t score = 0;
    for (Bonus& bonus : m_bonuses)
    {
        // A step adds the target divided by m_steps, but at least 10 and no more than is missing.
        // With 20 steps a target of 500 grows by 25 each time, while 35 goes 10, 20, 30, 35.
        if (bonus.shown < bonus.target)
            bonus.shown += std::min(std::max(bonus.target / m_steps, 10), bonus.target - bonus.shown);
        if (bonus.label) bonus.label->setText(formatText("/%d", bonus.shown));
        score += bonus.shown;
    }
    if (m_score) m_score->setText(std::to_string(score));
    // If no target is above 0, the first call already returns true.
    return std::ranges::all_of(m_bonuses, [](const Bonus& bonus) { return bonus.shown >= bonus.target; });
}
