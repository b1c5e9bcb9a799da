#include "ui/Army/ArmyWidgets.h"

#include "common/Texts.h"
#include "common/time/GameTime.h"
#include "engine/text/NumberLabel.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/MsgBox.h"

#include <algorithm>

namespace
{
float shareOf(int experience, int needed)
{
    return needed == 0 ? 1 : std::clamp(float(experience) / needed, 0.0f, 1.0f);
}
}

UIGButton* armyButton(int caption, Handler<UIGButton*> click, Size size)
{
    return textButton(text(caption), std::move(click), {18}, size);
}

void showNotice(const std::string& notice)
{
    ShowMsgBox(notice, text(Text::Notice), MsgBox::Ok);
}

std::string fullTimeText(int seconds)
{
    std::string time;
    GameTime::getInstance()->getFullTime(time, seconds);
    return time;
}

std::string experienceText(int experience, int needed)
{
    return formatText(
        "%d/%s(%0.2f%%)", experience, needed > 0 ? std::to_string(needed) : "-",
        shareOf(experience, needed) * 100);
}

ArmyEmblem* ArmyEmblem::create(int level)
{
    return created(new ArmyEmblem, level);
}

bool ArmyEmblem::init(int level)
{
    Sprite* box = Sprite::create("armyLvBox.png");
    if (box)
        m_digits = put(box, NumberLabel::create(std::to_string(level), "armyNum.png", 20, 24, '0')).center();
    return Line::init({Sprite::create("armyLevelFont.png"), box}, 0);
}

void ArmyEmblem::setLevel(int level)
{
    if (m_digits) m_digits->setText(std::to_string(level));
}

ArmyExpBar* ArmyExpBar::create(float length)
{
    return created(new ArmyExpBar, length);
}

bool ArmyExpBar::init(float length)
{
    constexpr float rim = 3, height = 24;
    m_length = length;
    setContentSize({length + 2 * rim, height});
    putBox(this, {0, 0, length + 2 * rim, height}, "PlayerAttribute/expBox.png");
    m_fill = put(this, Sprite::create("PlayerAttribute/expSlip.png")).anchor(0, 0.5f).at(rim, height / 2);
    m_numbers =
        put(this, label("", 18, ArmyColor::Progress)).anchor(0.5f, 0).at(rim + length / 2, height + 4);
    return true;
}

void ArmyExpBar::show(int experience, int needed)
{
    if (m_fill) m_fill->setScaleX(m_length * shareOf(experience, needed) / m_fill->getContentSize().width);
    m_numbers->setText(experienceText(experience, needed));
}
