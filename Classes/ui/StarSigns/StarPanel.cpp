/*
 * Asks the server for the player's signs as it opens, and builds the strip and the stone counter
 * from the first list that has usable entries. Choosing a slot replaces the page above the strip
 * with one for that sign, at the level kept in the list. An upgrade packet updates that list, the
 * slot's label and, if its sign is on show, the page, so a page opened later starts from the right
 * level.
 */
#include "ui/StarSigns/StarPanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetStarStoneListProto.pb.h"
#include "ui/StarSigns/StarAries.h"
#include "ui/StarSigns/StarSign.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr std::size_t MostSigns = 12;
constexpr float StripHeight = 173, SlotY = 30;
const std::string SlotPicture = "Star/chooseBoxDisable.png";
// Stands in for the slot picture's size if that can't be loaded, so the strip can still be laid
// out and tapped.
constexpr Size UsualSlot{100, 92};
}

StarPanel* StarPanel::create()
{
    return created(new StarPanel);
}

bool StarPanel::init()
{
    Sprite* background = Sprite::create("Star/bg.jpg");
    // The window is as large as its background, or as the screen without one.
    const Size screen = getScreenSize();
    if (!GameWindow::init(background ? background->getContentSize() : screen)) return false;

    putBackdrop(this);
    put(this, background).anchor(0, 0);
    UIGButton* closeButton = addCloseButton({8, 5}, "Copy/copyCloseDown.png", "Copy/copyCloseUp.png");
    const Rect corner = getNodeRect(closeButton);
    CommonHelpButton::create(
        this, CommonHelpButton::Special, CommonHelpButton::StarSigns, {corner.x - 30, corner.y + 40}, 0, 1);

    announceEnd();
    tutorial().AddUI(this, GuideWindow::StarSigns);
    tutorial().AddUIElement(
        this, closeButton, ElementKind::Button, GuideWindow::StarSigns, GuideElement::Close);
    // Listening starts before the request is sent, so the answer finds its handler.
    listen(UiNotice::StarSigns, &StarPanel::getList);
    listen(UiNotice::UpgradeStarSign, &StarPanel::starUpgrade);
    listen(AttributeNotice::Mp, &StarPanel::onMpChange);
    ask(MessageId::StarSigns);
    return true;
}

void StarPanel::close()
{
    // The guide is told first, as the window may be gone once it is removed.
    tutorial().SetClickUIElement(GuideWindow::StarSigns, GuideElement::Close);
    removeFromParent();
}

int StarPanel::getStarLv(int type) const
{
    const auto sign = std::ranges::find(m_vecStarStone, type, &StarStoneList::type);
    return sign == m_vecStarStone.end() ? 0 : sign->level;
}

void StarPanel::getList(const CReadNetData& packet)
{
    // Only the first filled list counts; another would build a second strip over the first.
    if (!m_vecStarStone.empty()) return;

    const auto list = packet.parse<proto::getStarStoneList::GetStarStoneList>();
    // Types without a StarSign are dropped here, which is why addSlot and select can use what they
    // look up without a check.
    for (const auto& sign : list.starstone())
        if (StarSign::find(sign.type()) && m_vecStarStone.size() < MostSigns)
            m_vecStarStone.push_back({sign.type(), sign.level(), sign.attributetype()});
    // With no sign to show, the window closes at once and builds nothing more.
    if (m_vecStarStone.empty()) return close();

    addStrip();
    addStoneCounter();
}

void StarPanel::addStrip()
{
    constexpr float Margin = 44;
    // With slots 100 wide the step is 140, so three signs take 44 + 420 = 464 and twelve take
    // 1724. The view is cut to the window's width and the rest is scrolled to.
    const float step = pictureSize(SlotPicture, UsualSlot).width + 40,
                width = Margin + step * m_vecStarStone.size();
    ScrollView* strip =
        put(this, ScrollView::create({std::min(width, getContentSize().width), StripHeight})).priority(-1);
    strip->setDirection(ScrollView::Horizontal);
    strip->setContentSize({width, StripHeight});

    // Has to exist before the first slot is selected, since select moves it. Its z of -1 puts it
    // above the slots at -2.
    m_pSelectBox = put(strip, Sprite::create("Star/chooseBoxSelect.png")).anchor(0.5f, 0).z(-1);
    for (std::size_t i = 0; i < m_vecStarStone.size(); ++i)
        if (const Node* slot = addSlot(strip, m_vecStarStone[i], Margin + step * i); i == 0) select(slot);
}

// The slot's tag is the sign's type, which select reads back. The pictures and texts are put on
// the strip beside the slot, not inside it, so their places are counted from x.
Node* StarPanel::addSlot(Node* strip, const StarStoneList& sign, float x)
{
    UIGButton* slot = UIGButton::create(orRoom(Sprite::create(SlotPicture), UsualSlot));
    slot->setTouchScale(1);
    put(strip, slot).anchor(0, 0).at(x, SlotY).tag(sign.type).z(-2).click(this, &StarPanel::onSlot);

    const auto [width, height] = slot->getContentSize();
    const float middle = x + width / 2;
    put(strip, Sprite::create(formatText("Star/%dName.png", sign.type)))
        .anchor(0.5f, 0)
        .at(middle, SlotY + height + 5);
    put(strip, Sprite::create(formatText("Star/starIcon%d.png", sign.type)))
        .anchor(0.5f, 0)
        .at(middle, SlotY + 25);
    const std::string levelBox = "Star/lvBox.png";
    const auto [boxWidth, boxHeight] = pictureSize(levelBox, {30, 20});
    // The middle of the level box, whose right edge ends 2 before the slot's. For a slot at 0 that
    // is 100 wide and a box of 30 by 20 this is (83, 65).
    const Point level{x + width - 2 - boxWidth / 2, SlotY + 25 + boxHeight / 2};
    put(strip, Sprite::create(levelBox)).at(level);
    // Kept by type, so that an upgrade can change the number without rebuilding the strip.
    m_levelLabels[sign.type] = put(strip, label(std::to_string(sign.level), 15, {236, 219, 139})).at(level);
    put(strip, label(text(StarSign::find(sign.type)->stripText), 15, {224, 190, 131}))
        .anchor(0.5f, 0)
        .at(middle + 4, SlotY + 3);
    return slot;
}

void StarPanel::addStoneCounter()
{
    const std::string box = "Star/starStoneBox.png";
    // The upper edge of the names: 30 + 92 + 5 + 22 = 149 with the fallback sizes. The counter
    // stands above that, but no lower than 150, so its middle is at 165.
    const float namesTop = SlotY + pictureSize(SlotPicture, UsualSlot).height + 5 +
                           pictureSize("Star/1Name.png", {110, 22}).height;
    const float middle = getContentSize().width / 2;
    const float y = std::max(150.0f, namesTop) + pictureSize(box, {170, 30}).height / 2;
    put(this, Sprite::create(box)).at(middle, y).z(1);
    put(this, Sprite::create("Star/Icon.png")).anchor(1, 0.5f).at(middle - 10, y).z(1);
    AmountLabel* amount = AmountLabel::createPurse(Money::starStones().withIcon(""), {.color = Yellow});
    // The amount has to fit the right half of the box: at a width of 170 it gets 70, from 5 to 75
    // right of the middle, and 10 stay free.
    put(this, FittedLine::create(pictureSize(box, {170, 30}).width / 2 - 15, {amount}))
        .anchor(0, 0.5f)
        .at(middle + 5, y)
        .z(1);
}

void StarPanel::onSlot(UIGButton* slot)
{
    // A tap on the chosen slot keeps its page, but the guide hears of it all the same.
    if (slot->getTag() != m_nSelectType) select(slot);
    tutorial().SetClickUIElement(GuideWindow::StarSigns, StarElement::Strip);
}

void StarPanel::select(const Node* slot)
{
    m_nSelectType = slot->getTag();
    // The slot is anchored at its left edge, so half its width leads to the middle.
    Placed(m_pSelectBox).at(slot->getPositionX() + slot->getContentSize().width / 2, SlotY - 7);
    if (m_pStarAries) m_pStarAries->removeFromParent();
    m_pStarAries =
        put(this, StarAries::create(m_nSelectType, getStarLv(m_nSelectType), getContentSize().width))
            .at(0, 175);
}

void StarPanel::starUpgrade(const CReadNetData& packet)
{
    int type = 0, level = 0;
    // A packet that can't be read or names an unlisted sign is ignored, as is one that comes
    // before the strip is built. Labels and list hold the same types, so the search below finds
    // its entry.
    if (!packet.read(type, level) || !m_levelLabels.contains(type)) return;

    std::ranges::find(m_vecStarStone, type, &StarStoneList::type)->level = level;
    m_levelLabels[type]->setText(std::to_string(level));
    if (m_pStarAries && type == m_nSelectType) m_pStarAries->starUpgrade(level);
}

void StarPanel::onMpChange(int before)
{
    World& world = *World::getInstance();
    // No tip without an earlier value above 0. Going from 500 to 620 shows 120; the difference is
    // taken in 64 bits so that it can't overflow on the way.
    if (before > 0)
        world.onShowAttributeChangeTip(
            EAdditionPropertyType::Mp, int(int64_t(player().playerAttribute.mp) - before));
}
