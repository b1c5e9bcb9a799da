#include "ui/StarSigns/StarAries.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/Effect/EffectFactory.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/RuneTables.h"
#include "game/world/Music.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/StarSigns/StarSign.h"
#include "ui/StarSigns/StarTexts.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/frames/UIGLayer.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int StarsInCycle = 10, HighestLevel = 100;
constexpr int FirstStarTag = 1, FirstLineTag = 12;   // in the layouts
constexpr float LayoutDrop = 75;
constexpr int FirstBadgeEffect = 119, NextStarEffect = 130, NewBadgeEffect = 131, LitSound = 30011;
constexpr float BadgeSide = 60;

std::string starPicture(int cycle)
{
    return formatText("Star/icon%d.png", cycle + 1);
}

Point badgePlace(int cycle)
{
    return {(BadgeSide + 20) * cycle + 20 + BadgeSide / 2, 380 + BadgeSide / 2};
}

void showEffect(Node* on, int effect, Point place)
{
    EffectFactory::GetInstance()->CreateEffect(EffectOnWindow, on, effect, place);
}

Label* tipLine(const std::string& line, Color3 color)
{
    return Placed(Label::create(line, "Arial", 20, {.outline = 1})).color(color);
}
}

StarAries* StarAries::create(int type, int level)
{
    return created(new StarAries, type, level);
}

bool StarAries::init(int type, int level)
{
    const StarSign* sign = StarSign::find(type);
    if (!sign) return false;

    m_nStarType = type;
    m_nStarLv = std::clamp(level, 0, HighestLevel);
    const float width = getScreenWidth();
    setContentSize({width, 500});
    put(this, Sprite::create(formatText("Star/%dBg.jpg", type))).anchor(0.5f, 0).at(width / 2, 0);
    put(this, Sprite::create(formatText("Star/%dNameBig.png", type))).anchor(0, 0).at(40, 278);
    UIGLayer::LoadLayer(this, sign->layout);
    if (UIMenuItem* star = UIGLayer::getItem(this, FirstStarTag))
        star->getParent()->setPositionY(-LayoutDrop);

    m_pAddLabel = label("", 20, Green);
    put(this, Line::create({label(text(StarText::FirstDescription + type - 1), 20, Yellow), m_pAddLabel}, 4))
        .anchor(0, 1)
        .at(40, 258);
    showStars();
    showNextStar();
    while (m_badges < m_nStarLv / StarsInCycle) addBadge(m_badges);
    return true;
}

std::span<const StarLvData> StarAries::getSteps() const
{
    const std::vector<StarData>& signs = World::getStarDataVec();
    if (m_nStarType > int(signs.size())) return {};
    return signs[m_nStarType - 1].levels;
}

int64_t StarAries::getAddVal() const
{
    int64_t sum = 0;
    for (const StarLvData& step : getSteps().first(std::min<std::size_t>(m_nStarLv, getSteps().size())))
        sum += step.value;
    return sum;
}

std::optional<Point> StarAries::getStarPlace(int index) const
{
    const Node* star = UIGLayer::getItem(this, FirstStarTag + index);
    if (!star) return {};
    const Rect box = star->boundingBox();
    return Point{box.x + box.width / 2, box.y + box.height / 2 - LayoutDrop};
}

void StarAries::showStars()
{
    auto show = [this](int tag, const std::string& picture) {
        if (UIMenuItem* item = UIGLayer::getItem(this, tag))
            item->setPicture(MenuItem::Normal, Sprite::create(picture));
    };
    const int lit = m_nStarLv % StarsInCycle;
    for (int i = 0; i < StarsInCycle; ++i)
        show(FirstStarTag + i, i < lit ? starPicture(m_nStarLv / StarsInCycle) : "Star/lvDisable.png");

    int tag = FirstLineTag;
    for (int threshold : StarSign::find(m_nStarType)->lines)
        show(tag++, lit >= threshold ? "Star/clubSelect.png" : "Star/clubDisable.png");
    m_pAddLabel->setText(formatText("+ %d", getAddVal()));
}

void StarAries::showNextStar()
{
    if (m_nStarLv >= std::min<int>(HighestLevel, getSteps().size())) return;

    const StarLvData& step = getSteps()[m_nStarLv];
    if (m_nextStar) m_nextStar->removeFromParent();
    m_nextStar = put(this, Node::create()).z(1);
    markNextStar(step, getStarPlace(m_nStarLv % StarsInCycle).value_or(Point{getScreenWidth() - 185, 150}));

    if (!m_button)
    {
        const Point corner{getScreenWidth() - 20, 20};
        m_button =
            put(this,
                button("Star/ButtonNormal.png", "Star/ButtonSelect.png", this, &StarAries::okButtonCallBack))
                .anchor(1, 0)
                .at(corner);
        m_pButtonCover = put(this, Sprite::create("Star/ButtonDisable.png")).anchor(1, 0).at(corner);
        tutorial().AddUIElement(
            nullptr, m_button, ElementKind::Button, GuideWindow::StarSigns, StarElement::Light);
    }
    Placed(m_pButtonCover).visible(player().starStone < step.xingshi || player().level < step.id);
    tutorial().AddUIElement(
        nullptr, this, Rect{30, 30, 900, 125}, ElementKind::Marker, GuideWindow::StarSigns,
        StarElement::Strip);
}

void StarAries::markNextStar(const StarLvData& step, Point place)
{
    put(m_nextStar, Sprite::create("Star/changedClub.png")).at(place);
    showEffect(m_nextStar, NextStarEffect, place);

    // A tap on the star itself asks the server, whatever the player lacks.
    UIGButton* star = UIGButton::create(Placed(Node::create()).size(60, 70));
    put(m_nextStar, star).anchor(0.5f, 0.5f).at(place).click(this, &StarAries::requestStar);

    Column* tip = put(m_nextStar, Column::create(3)).anchor(0, 0.5f).at(place + Point{35, 12});
    tip->append(tipLine(formatText("%s+%d", text(StarSign::find(m_nStarType)->tipText), step.value), Yellow));
    tip->append(tipLine(
        text(StarText::Cost) + std::to_string(step.xingshi),
        player().starStone < step.xingshi ? Red : Green));
    tip->append(tipLine(
        text(StarText::NeedsLevel) + std::to_string(step.id), player().level < step.id ? Red : Green));
}

void StarAries::addBadge(int cycle)
{
    const Point place = badgePlace(cycle);
    showEffect(this, FirstBadgeEffect + cycle, place);
    put(this, Sprite::create(formatText("Star/%d.png", cycle + 1)))
        .anchor(1, 1)
        .at(place + Point{BadgeSide / 2, BadgeSide / 2})
        .z(2);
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
    if (m_nStarLv > 0 && m_nStarLv % StarsInCycle == 0) moveBall();
    showNextStar();
}

void StarAries::moveBall()
{
    const int cycle = m_nStarLv / StarsInCycle - 1;
    Node* balls = put(this, Node::create()).z(2);
    for (int i = 0; i < StarsInCycle; ++i)
        if (const std::optional<Point> place = getStarPlace(i))
            if (Node* ball = put(balls, Sprite::create(starPicture(cycle))).at(*place))
                ball->runAction(act::moveTo(1, badgePlace(cycle)));
    balls->runAction(act::sequence({act::wait(1), act::call(this, &StarAries::moveFinish, cycle)}));
}

void StarAries::moveFinish(Node* balls, int cycle)
{
    balls->removeFromParent();
    if (cycle < m_badges) return;
    addBadge(cycle);
    showEffect(this, NewBadgeEffect, badgePlace(cycle));
}
