/*
 * Lays out a card for each kind of ore, keeps one of them selected, and asks the player to confirm
 * before it sends the request to occupy a mine. A touch on a card goes through
 * __setSelectFrameAtSpr, which moves the frame and changes both texts along with m_oreLevel. The
 * button quotes the price of that kind, and a yes leads to __starMine, which sends the request and
 * closes the window without waiting for a reply.
 */
#include "ui/Mining/NewMiningFind.h"

#include "game/guide/GuideResultManager.h"
#include "net/requests/MineRequests.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/Mining/NewMineXmlData.h"
#include "ui/Mining/Ore.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr Size Window{756, 523};
constexpr int OccupyElement = 936, Confirmation = 17;
}

NewMiningFind* NewMiningFind::create()
{
    return created(new NewMiningFind);
}

bool NewMiningFind::init()
{
    if (!DialogFrame::init(Window, text(MiningText::FindTitle), {30, Yellow}, PopupLayout)) return false;
    putBox(this, {(Window.width - 697) / 2, 91, 697, 165});
    m_cards = put(this, Node::create());
    // Kinds count from 1, and the tag set here is what a touch later gives back. Kind 3 stands at
    // 77 + 150 * 2 = 377, about the middle of the window.
    for (int kind = 1; kind <= mining::OreKinds; ++kind)
        put(m_cards, getMineSpr(kind)).at(77 + 150 * (kind - 1), 359).tag(kind);
    m_selection = put(this, Sprite::create("Mining/Selectkuang.png"));

    float y = 198;
    // Each row moves y down for the next one: a heading 30 high takes it from 198 to 158. The
    // value's label starts 4 to the right of its heading.
    auto addRow = [&](int words, Color3 color) -> Label* {
        const Rect heading = put(this, label(text(words), 25)).anchor(0, 0).at(49, y)->boundingBox();
        y -= heading.height + 10;
        return put(this, label("", 25, color)).anchor(0, 0).at(heading.right() + 4, heading.y);
    };
    m_description = addRow(MiningText::Description, Pale);
    m_yield = addRow(MiningText::Yield, Yellow);
    put(this, label(text(MiningText::FindNote), 25, Orange))
        .anchor(0, 1)
        .at(49, m_yield->getPositionY() - 10);
    // Needs the cards, the frame and both labels. It also replaces the initial -1, so the button
    // has a real kind to ask about from the start.
    __setSelectFrameAtSpr(1);

    Node* occupy =
        put(this, textButton(text(MiningText::Occupy), {this, &NewMiningFind::__onCheckMineButton}, {25}))
            .anchor(0.5f, 0)
            .at(Window.width / 2, 25);
    tutorial().AddUIElement(nullptr, occupy, ElementKind::Button, GuideWindow::Mining, OccupyElement);
    return true;
}

Node* NewMiningFind::getMineSpr(int oreLevel)
{
    Sprite* card = orRoom(Sprite::create(getOreCard(oreLevel)), {124, 140});
    const float middle = card->getContentSize().width / 2;
    Label* price = label(std::to_string(NewMineXmlData::getInstance()->getMinePrice(oreLevel)), 25);
    Sprite* coin = Sprite::create("lijin_icon.png");
    // Half the taller of the two, plus 3, puts both just under the card's lower edge: for heights
    // of 30 and 41 that is 20 + 3 = 23 below it. A coin without a picture counts as 0.
    const int below =
        int(std::max(price->getContentSize().height, coin ? coin->getContentSize().height : 0)) / 2 + 3;
    put(card, price).anchor(1, 0.5f).at(middle - 4, -below);
    put(card, coin).anchor(0, 0.5f).at(middle + 4, -below);
    put(card, label(getMineName(oreLevel), 25, getMineColor(oreLevel))).anchor(0.5f, 0).at(middle, 3);
    return card;
}

Node* NewMiningFind::getCardAt(const Touch* touch) const
{
    return nodeContainsTouchLocation(touch, m_cards);
}

bool NewMiningFind::touchBegan(Touch* touch)
{
    // A touch selects only if it both began and ended on a card, so one dragged in from elsewhere
    // does nothing. If the two cards differ, the one where it ended counts.
    m_beganOnCard = getCardAt(touch) != nullptr;
    return DialogFrame::touchBegan(touch);
}

void NewMiningFind::touchEnded(Touch* touch)
{
    if (const Node* card = m_beganOnCard ? getCardAt(touch) : nullptr) __setSelectFrameAtSpr(card->getTag());
    DialogFrame::touchEnded(touch);
}

void NewMiningFind::__setSelectFrameAtSpr(int oreLevel)
{
    const Node* card = m_cards->getChildByTag(oreLevel);
    // A kind without a card leaves the selection as it was.
    if (!card) return;
    m_oreLevel = oreLevel;
    // The card's position can be used as it is because m_cards stands at the window's origin.
    Placed(m_selection).at(card->getPosition());
    m_description->setText(NewMineXmlData::getInstance()->getMineDescription(oreLevel));
    m_yield->setText(NewMineXmlData::getInstance()->getMineRewardDescription(oreLevel));
}

void NewMiningFind::__onCheckMineButton()
{
    ShowMsgBox(
        formatText(MiningText::OccupyQuestion, NewMineXmlData::getInstance()->getMinePrice(m_oreLevel)),
        text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, [this, oreLevel = m_oreLevel] { __starMine(oreLevel); }},
         .consumptionTag = Confirmation});
}

void NewMiningFind::__starMine(int oreLevel)
{
    tutorial().SetClickUIElement(GuideWindow::Mining, OccupyElement);
    NET_MineExploitOre(oreLevel);
    close();
}
