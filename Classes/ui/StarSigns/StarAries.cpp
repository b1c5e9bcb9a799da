/*
 * Draws a sign's page from a single number, the level: divided by ten it gives the full cycles,
 * and the remainder gives the lit stars of the current one. A tap sends a request and changes
 * nothing here; starUpgrade then brings the new level, redraws the stars and the next step, and at
 * the end of a cycle starts the flight that leaves a badge. Stars and lines are found by tag in a
 * loaded layout, so the layout has to be loaded before anything is shown.
 */
#include "ui/StarSigns/StarAries.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/RuneTables.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/StarSigns/StarSign.h"
#include "ui/StarSigns/StarTexts.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
// Level 37 is three full cycles and seven lit stars.
constexpr int StarsInCycle = 10, HighestLevel = 100;
constexpr int FirstStarTag = 1, FirstLineTag = 12;   // in the layouts
// The layout is moved down by this much, so whatever is placed on the page by a star's position
// has to subtract it.
constexpr float LayoutDrop = 75;
// Badge effects take one number per cycle, 119 to 128 for the ten.
constexpr int FirstBadgeEffect = 119, NextStarEffect = 130, NewBadgeEffect = 131, LitSound = 30011;

std::string starPicture(int cycle)
{
    return formatText("Star/icon%d.png", cycle + 1);
}

// Cycles count from 0. With a box 80 wide the third one starts at 100 * 2 + 20 = 220.
Rect badgeBox(int cycle)
{
    const auto [width, height] = pictureSize("Star/attributeBox.png");
    return {(width + 20) * cycle + 20, 380, width, height};
}
}

StarAries* StarAries::create(int type, int level, float width)
{
    return created(new StarAries, type, level, width);
}

bool StarAries::init(int type, int level, float width)
{
    const StarSign* sign = StarSign::find(type);
    // showStars and markNextStar look the sign up again without a check and rely on this one.
    if (!sign) return false;

    m_nStarType = type;
    m_nStarLv = std::clamp(level, 0, HighestLevel);
    setContentSize({width, 500});
    put(this, Sprite::create(formatText("Star/%dBg.jpg", type))).anchor(0.5f, 0).at(width / 2, 0);
    putPicture(this, formatText("Star/%dNameBig.png", type)).at(40, 278);
    UIGLayer::LoadLayer(this, sign->layout);
    // Moves the parent, and with it all that hangs there.
    if (UIMenuItem* star = UIGLayer::getItem(this, FirstStarTag))
        star->getParent()->setPositionY(-LayoutDrop);

    // Created empty; showStars fills in the sum. The description beside it is picked by type, from
    // 2314 for type 1 to 2325 for type 12.
    m_pAddLabel = label("", 20, Green);
    put(this, Line::create({label(text(StarText::FirstDescription + type - 1), 20, Yellow), m_pAddLabel}))
        .anchor(0, 1)
        .at(40, 258);
    showStars();
    showNextStar();
    while (m_badges < m_nStarLv / StarsInCycle) addBadge(m_badges);
    // Stones and player level decide the colours of the needs and the button's cover, so a change
    // of either redraws the next step.
    listen(UiNotice::StarStones, &StarAries::showNextStar);
    listen(NetNotice::Level, &StarAries::showNextStar);
    return true;
}

// A view into the world's data, not a copy. It is empty if that has no entry for the sign.
std::span<const StarLvData> StarAries::getSteps() const
{
    const auto sign = std::ranges::find(World::getStarDataVec(), m_nStarType, &StarData::type);
    if (sign == World::getStarDataVec().end()) return {};
    return sign->levels;
}

// The sum of the steps already taken: level 3 adds steps 0, 1 and 2. The count is capped because
// first() must not be asked for more than there are.
int64_t StarAries::getAddVal() const
{
    int64_t sum = 0;
    for (const StarLvData& step : getSteps().first(std::min<std::size_t>(m_nStarLv, getSteps().size())))
        sum += step.value;
    return sum;
}

// A point 25 below the star. What marks the star stands its height above this.
std::optional<Point> StarAries::getMarkPlace(int index) const
{
    // A star at (120, 300) in the layout gives (120, 200): 75 for the drop and 25 below it. Empty
    // if the layout lacks the star.
    const Node* star = UIGLayer::getItem(this, FirstStarTag + index);
    return star ? std::optional(star->getPosition() - Point{0, LayoutDrop + 25}) : std::nullopt;
}

void StarAries::showStars()
{
    auto show = [this](int tag, const std::string& picture) {
        if (UIMenuItem* item = UIGLayer::getItem(this, tag))
            item->setPicture(MenuItem::Normal, orRoom(Sprite::create(picture), {30, 30}));
    };
    // At level 40 this is 0: all ten stars are dark again and the fifth cycle begins.
    const int lit = m_nStarLv % StarsInCycle;
    for (int i = 0; i < StarsInCycle; ++i)
        show(FirstStarTag + i, i < lit ? starPicture(m_nStarLv / StarsInCycle) : "Star/lvDisable.png");

    // Line tags follow the order of the thresholds. With four stars lit, thresholds of 2, 3 and 4
    // are met and 5 isn't.
    int tag = FirstLineTag;
    for (int threshold : StarSign::find(m_nStarType)->lines)
        show(tag++, lit >= threshold ? "Star/clubSelect.png" : "Star/clubDisable.png");
    m_pAddLabel->setText(formatText("+ %d", getAddVal()));
}

void StarAries::showNextStar()
{
    // Nothing is left to light at level 100 or at the end of the steps. This also keeps the index
    // below in range.
    if (m_nStarLv >= std::min<int>(HighestLevel, getSteps().size())) return;

    const StarLvData& step = getSteps()[m_nStarLv];
    if (m_nextStar) m_nextStar->removeFromParent();
    m_nextStar = put(this, Node::create()).z(1);
    markNextStar(step);

    // The button is made once and kept, while the marks of the next star are built anew each time.
    if (!m_button)
    {
        m_button =
            put(this,
                button("Star/ButtonNormal.png", "Star/ButtonSelect.png", this, &StarAries::okButtonCallBack))
                .anchor(1, 0)
                .at(getContentSize().width - 20, 20);
        m_pButtonCover = putPicture(m_button, "Star/ButtonDisable.png");
        tutorial().AddUIElement(
            nullptr, m_button, ElementKind::Button, GuideWindow::StarSigns, StarElement::Light);
    }
    // The cover is more than looks: okButtonCallBack refuses while it is visible. Having exactly
    // the stones or the level needed is enough.
    Placed(m_pButtonCover).visible(player().starStone < step.xingshi || player().level < step.id);
    tutorial().AddUIElement(
        nullptr, this, Rect{30, 30, 900, 125}, ElementKind::Marker, GuideWindow::StarSigns,
        StarElement::Strip);
}

void StarAries::markNextStar(const StarLvData& step)
{
    // Where the texts go if the layout has no such star; otherwise both values are replaced below.
    Point tip{getContentSize().width - 150, 180};
    float costTop = tip.y - 20;
    const int next = m_nStarLv % StarsInCycle;
    if (const std::optional<Point> place = getMarkPlace(next))
    {
        const Rect star = UIGLayer::getItem(this, FirstStarTag + next)->boundingBox();
        const std::string picture = "Star/changedClub.png";
        const Point mark = *place + Point{0, star.height};
        putPicture(m_nextStar, picture).at(mark);
        putEffect(m_nextStar, NextStarEffect, mark - Point{2, 8});
        tip = mark + Point{35, pictureSize(picture).height};
        costTop = mark.y + 28;

        // A tap on the star itself asks the server, whatever the player lacks.
        UIGButton* touched =
            UIGButton::create(Placed(Node::create()).size(star.width + 20, star.height + 30));
        put(m_nextStar, touched)
            .anchor(0, 0)
            .at(star.x, star.y - LayoutDrop)
            .click(this, &StarAries::requestStar);
    }

    // Made after tip is final, since the room is what remains to the right edge: 200 for a width
    // of 900 and a tip at 700.
    auto line = [room = getContentSize().width - tip.x](const std::string& words, Color3 color) {
        return FittedLine::create(room, {outlined(words, 20, color)});
    };
    put(m_nextStar, line(formatText("%s+%d", text(StarSign::find(m_nStarType)->tipText), step.value), Yellow))
        .at(tip);
    Column* needs = Column::create(5);
    needs->append(line(
        text(StarText::Cost) + std::to_string(step.xingshi),
        player().starStone < step.xingshi ? Red : Green));
    // A step's id doubles as the player level it needs.
    needs->append(
        line(text(StarText::NeedsLevel) + std::to_string(step.id), player().level < step.id ? Red : Green));
    put(m_nextStar, needs).anchor(0, 1).at(tip.x, costTop);
}

void StarAries::addBadge(int cycle)
{
    const Rect box = badgeBox(cycle);
    putEffect(this, FirstBadgeEffect + cycle, box.middle());
    put(this, Sprite::create(formatText("Star/%d.png", cycle + 1)))
        .anchor(1, 1)
        .at(box.right(), box.top())
        .z(2);
    // init's loop depends on this count going up: level 37 adds cycles 0, 1 and 2 and stops at
    // three badges.
    m_badges = std::max(m_badges, cycle + 1);
}

void StarAries::okButtonCallBack()
{
    if (m_pButtonCover && m_pButtonCover->isVisible()) return;
    requestStar();
    tutorial().SetClickUIElement(GuideWindow::StarSigns, StarElement::Light);
}

void StarAries::requestStar()
{
    ask(MessageId::UpgradeStarSign, m_nStarType);
}

void StarAries::starUpgrade(int level)
{
    m_nStarLv = std::clamp(level, 0, HighestLevel);
    playSound(LitSound);
    showStars();
    // Level 30 ends a cycle. Level 0 also has no remainder, but would give cycle -1.
    if (m_nStarLv > 0 && m_nStarLv % StarsInCycle == 0) moveBall();
    showNextStar();
}

void StarAries::moveBall()
{
    // Level 30 gives 2, the third cycle. It is passed on to moveFinish, so a level that changes
    // during the flight doesn't matter.
    const int cycle = m_nStarLv / StarsInCycle - 1;
    const Point target = m_badges ? badgeBox(cycle).middle() : Point{cycle * 120.0f + 70, 430};
    const std::string picture = starPicture(cycle);
    const float height = pictureSize(picture).height;
    Node* balls = put(this, Node::create()).z(2);
    for (int i = 0; i < StarsInCycle; ++i)
        if (const std::optional<Point> place = getMarkPlace(i))
            if (Node* ball = put(balls, Sprite::create(picture)).at(*place + Point{0, height}))
                ball->runAction(act::moveTo(1, target));
    // The wait has to match the one second of the moves, or the balls vanish early or hang at the
    // target.
    balls->runAction(act::sequence({act::wait(1), act::call(this, &StarAries::moveFinish, cycle)}));
}

void StarAries::moveFinish(Node* balls, int cycle)
{
    balls->removeFromParent();
    // The badge may be there already, if the same level was reported twice.
    if (cycle < m_badges) return;
    addBadge(cycle);
    putEffect(this, NewBadgeEffect, badgeBox(cycle).middle());
}
