/*
 * Builds the small pieces that the army's windows share: buttons, time and experience texts, the
 * level emblem and the experience bar. The bar and its caption both go through shareOf(), so the
 * length of the fill and the percentage agree. Emblem and bar keep pointers to their changing
 * parts, which setLevel() and show() update in place.
 */
#include "ui/Army/ArmyWidgets.h"

#include "common/Texts.h"
#include "common/time/GameTime.h"
#include "engine/text/NumberLabel.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/MsgBox.h"

#include <algorithm>

namespace
{
constexpr float FillLength = 338, LevelBoxWidth = 79;
constexpr Size Wordmark{190, 44};

// A need of 0, which getNeededExp() returns for a level without a row, counts as full and avoids a
// division by zero. The cast keeps 50 of 200 from becoming 0 instead of 0.25.
float shareOf(int experience, int needed)
{
    return needed == 0 ? 1 : std::clamp(float(experience) / needed, 0.0f, 1.0f);
}
}

UIGButton* armyButton(int caption, Handler<UIGButton*> click, Size size)
{
    return textButton(text(caption), std::move(click), {18}, size);
}

std::string fullTimeText(int seconds)
{
    std::string time;
    GameTime::getInstance()->getFullTime(time, seconds);
    return time;
}

// Gives "50/200(25.00%)" for 50 of 200, and "50/-(100.00%)" when nothing is needed.
std::string experienceText(int experience, int needed)
{
    return formatText(
        "%d/%s(%0.2f%%)", experience, needed > 0 ? std::to_string(needed) : "-",
        shareOf(experience, needed) * 100);
}

// The left edge at which the emblem sits centred in `width`: for 400 and a wordmark of 190 it is
// (400 - 190 - 79) / 2 = 65.5. It must match the two pieces that init() lines up without a gap.
float ArmyEmblem::leftIn(float width)
{
    return (width - pictureSize("armyLevelFont.png", Wordmark).width - LevelBoxWidth) / 2;
}

ArmyEmblem* ArmyEmblem::create(int level)
{
    return created(new ArmyEmblem, level);
}

bool ArmyEmblem::init(int level)
{
    Sprite* box = orRoom(Sprite::create("armyLvBox.png"), {LevelBoxWidth, 44});
    m_digits = put(box, NumberLabel::create(std::to_string(level), "armyNum.png", 20, 24, '0')).center();
    return Line::init({orRoom(Sprite::create("armyLevelFont.png"), Wordmark), box}, 0);
}

void ArmyEmblem::setLevel(int level)
{
    m_digits->setText(std::to_string(level));
}

ArmyExpBar* ArmyExpBar::create(const Look& look)
{
    return created(new ArmyExpBar, look);
}

bool ArmyExpBar::init(const Look& look)
{
    auto add = [this](const std::string& file, Size scale) {
        Sprite* picture = putPicture(this, file);
        picture->setScaleX(scale.width);
        picture->setScaleY(scale.height);
        return picture;
    };
    const std::string frame = "PlayerAttribute/expBox.png", fill = "PlayerAttribute/expSlip.png";
    const Size size = pictureSize(frame, {420, 28}), fillSize = pictureSize(fill, {338, 14});
    setContentSize({size.width * look.frame.width, size.height * look.frame.height});
    add(frame, look.frame);
    m_fill = add(fill, look.fill);
    // Centres the fill in the unscaled frame, then moves it by look.shift and 4 up. Sizes of
    // 420x28 and 338x14 give x = 41 + shift and y = 11.
    Placed(m_fill).at(
        (size.width - fillSize.width) / 2 + look.shift, (size.height - fillSize.height) / 2 + 4);
    m_numbers = put(this, label("", 18, Carrot))
                    .anchor(0.5f, 0)
                    .at(getContentSize().width / 2, getContentSize().height);
    return true;
}

void ArmyExpBar::show(int experience, int needed)
{
    // Cuts the picture off at the right instead of squeezing it: a share of 0.25 shows its first
    // 84.5 units. The height is kept.
    m_fill->setTextureRect({0, 0, FillLength * shareOf(experience, needed), m_fill->getContentSize().height});
    m_numbers->setText(experienceText(experience, needed));
}
