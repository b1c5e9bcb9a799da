/*
 * Builds a tile from a dungeon's picture, with its name on it and the count of waves below. A
 * button over the picture takes the tap and enters the dungeon whose id was set. The tile starts
 * disabled with an unknown count, and its owner fills it through the setters.
 */
#include "ui/Army/events/MonsterInvadeItem.h"

#include "ui/Army/ArmyTexts.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"

namespace
{
constexpr float CountHeight = 30;

Node* emptyNode(Size size)
{
    return Placed(Node::create()).size(size.width, size.height);
}
}

MonsterInvadeItem* MonsterInvadeItem::create()
{
    return created(new MonsterInvadeItem);
}

bool MonsterInvadeItem::init()
{
    constexpr Size Lair{276, 194};
    Sprite* picture = orRoom(Sprite::create("monsterinvade/invadebottom.jpg"), Lair);
    Sprite* shade = orRoom(Sprite::create("monsterinvade/invadeunenable.png"), Lair);
    const auto [width, height] = picture->getContentSize();
    // The tile is 30 higher than its picture, which leaves a strip at the bottom for the count.
    setContentSize({width, height + CountHeight});

    put(this, picture).anchor(0, 0).at(0, CountHeight);
    const Size size = shade->getContentSize();
    // Two of the button's faces are empty nodes as large as the shade, so that the picture below
    // shows through them.
    m_button = put(picture, UIGButton::create(emptyNode(size), emptyNode(size), shade))
                   .center()
                   .click(this, &MonsterInvadeItem::onClick);
    put(picture, Sprite::create("monsterinvade/invadeside.png")).center();
    m_name = put(picture, outlined("", 25, White, 2)).anchor(0, 0.5f).at(12, height - 24);
    m_count = put(this, label("", 20)).anchor(0.5f, 0).at(width / 2, 2);
    setLeftCount(-1);
    setEnable(false);
    return true;
}

void MonsterInvadeItem::setLeftCount(int count)
{
    m_count->setText(formatText(ArmyText::WavesLeft, count < 0 ? "N/A" : std::to_string(count)));
}

void MonsterInvadeItem::setEnable(bool enabled)
{
    m_button->setEnableTouch(enabled, true);
    m_name->setColor(enabled ? Straw : Grey);
}

void MonsterInvadeItem::onClick()
{
    // The id is -1 until one has been set, and a tap then does nothing.
    if (m_copyId >= 0) enterDungeon(m_copyId, EntryWait::Scene);
}
