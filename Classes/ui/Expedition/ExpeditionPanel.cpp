/*
 * Shows the player's stage on the expedition and walks his figure through the stages that need no
 * fight. Each state from the server goes through onState() to drawLevel(), which rebuilds
 * m_content; m_mode decides whether the details or the growing list of passed goods is drawn.
 * While passing, the steps form a loop: askForStep() sends a request, the new state moves the
 * figure, and playerMoveOver() asks again until mustFight() holds. m_isStepping is set from the
 * request until the figure has arrived or the request has failed, and start() does nothing
 * meanwhile.
 */
#include "ui/Expedition/ExpeditionPanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "engine/actions/Actions.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerExpeditionProto.pb.h"
#include "ui/Expedition/ExpeditionRoute.h"
#include "ui/Expedition/ExpeditionTexts.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/figures/UIPlayer.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/LoadingManager.h"

#include <ranges>

namespace
{
constexpr int MostGoods = 4;
// From the bottom: m_content, the list of passed goods, the figure, and the night that rest()
// draws over them.
constexpr int PassedZ = 1, FigureZ = 10, FadeZ = 20;
constexpr float FadeSeconds = 200 / 60.f;

Column* createGoodsLines(const StageGoods& goods)
{
    Column* lines = Column::create(10);
    // An item without a count shows its name alone, and items after the fourth are left out.
    for (const auto& [id, count] : goods | std::views::take(MostGoods))
        lines->append(label(getItemNameById(id) + (count ? std::to_string(*count) : ""), 20, {96, 204, 0}));
    return lines;
}

UIGButton* createTwoLineButton(int upperText, int lowerText, Handler<UIGButton*> click)
{
    UIGButton* button = createButton("ButtonNormal1.png", "ButtonSelect1.png", std::move(click));
    const auto [width, height] = button->getContentSize();
    const Node* upper = put(button, label(text(upperText), 20)).anchor(0.5f, 0).at(width / 2, height / 2);
    put(button, label(text(lowerText), 20)).anchor(0, 0).at(upper->boundingBox().x, 17);
    return button;
}
}

ExpeditionPanel* ExpeditionPanel::create()
{
    return created(new ExpeditionPanel);
}

bool ExpeditionPanel::init()
{
    if (!ScreenFrame::init(text(ExpeditionText::Title))) return false;

    putBackdrop(this);
    const Rect land = getNodeRect(putPicture(this, "Expedition/bg.png", {630, 480}).at(44, 44));
    m_frame = {40, 40, land.width + 6, 487};
    putBox(this, m_frame).z(-1);
    m_trough = getNodeRect(putPicture(this, "Expedition/levelTrough.png", {76, 468})
                               .anchor(0, 0.5f)
                               .at(m_frame.x + 10, m_frame.middle().y));
    m_side = getNodeRect(putPicture(this, "commonBG02.png", {233, 480}).at(land.right() + 10, land.y));
    m_content = put(this, Node::create());
    // A child of the panel and not of m_content, so it outlives each redrawing and can walk on
    // from where it stood.
    m_figure = put(this, UIPlayer::create()).scale(0.5f).z(FigureZ).visible(false);

    announceEnd();
    tutorial().AddUI(this, GuideWindow::Expedition);
    // Both notices carry the whole state. They are listened to before ask(), so that the first
    // answer finds its listener.
    listen(UiNotice::Expedition, &ExpeditionPanel::onState);
    listen(UiNotice::ExpeditionState, &ExpeditionPanel::onState);
    ask(MessageId::Expedition);
    return true;
}

void ExpeditionPanel::onState(const CReadNetData& packet)
{
    using Message = proto::getPlayerExpedition::GetPlayerExpedition;
    m_state.parser(packet.parse<Message>().playerexpedition());
    drawLevel();
}

void ExpeditionPanel::drawLevel()
{
    m_content->removeAllChildren();
    const ExpeditionRoute* route =
        put(m_content, ExpeditionRoute::create(m_state, m_frame, m_trough, {this, &ExpeditionPanel::start}));
    const float top = addHeading() - 30;
    // Stages count from 1 and stops from 0, five to a picture: stage 5 is stop 4, and stage 6 is
    // stop 0 again.
    const int stop = (m_state.level - 1) % ExpeditionRoute::Stops;
    const Point place = getPlaceOfFigure(*route, stop);

    if (m_mode == Mode::Normal)
    {
        Placed(m_figure).at(place).visible(true);
        return showDetails(top);
    }
    showPassedGoods(top);
    // At stop 0 a new round of five begins, and the figure is set there at once instead of walking
    // back across the route.
    if (m_figure && stop > 0) return m_figure->move(place, {this, &ExpeditionPanel::playerMoveOver});
    Placed(m_figure).at(place);
    // Without a walk nothing else would call this, and the loop of steps would stand still.
    playerMoveOver();
}

Point ExpeditionPanel::getPlaceOfFigure(const ExpeditionRoute& route, int stop) const
{
    // The content size ignores the scale. A figure 120 wide at 0.5 counts as 60 and stands 20
    // right of the stop's corner.
    const float width = m_figure ? m_figure->getContentSize().width * m_figure->getScale() : 0;
    return route.getStop(stop) + Point{80 - width, -10};
}

float ExpeditionPanel::addHeading()
{
    const Rect heading = getNodeRect(putPicture(m_content, "Expedition/item.png", {190, 30})
                                         .anchor(0.5f, 1)
                                         .at(m_side.middle().x, m_side.y + m_side.height - 20));
    const Rect tier = getNodeRect(putPicture(m_content, formatText("Expedition/%d.png", m_state.parentLevel))
                                      .anchor(1, 1)
                                      .at(m_side.right() - 40, heading.y - 20));
    putPicture(m_content, "Expedition/__.png").anchor(1, 0.5f).at(tier.x - 5, tier.middle().y);
    return tier.y;
}

void ExpeditionPanel::showDetails(float top)
{
    constexpr float BoxWidth = 122;
    // The list hangs on the panel, so clearing m_content hasn't removed it.
    dropPassedGoods();

    const Rect progress = getNodeRect(
        put(m_content, label(text(ExpeditionText::Progress), 20)).anchor(0, 1).at(m_side.x + 10, top));
    const float boxX = progress.right() + 5;
    Node* tier = putBox(m_content, {boxX, progress.y + (progress.height - 35) / 2, BoxWidth, 35});
    put(tier, label(formatText(ExpeditionText::Tier, m_state.parentLevel), 20, {153, 90, 0}))
        .anchor(0, 0.5f)
        .at(5, 17.5f);

    put(m_content, label(text(ExpeditionText::Goods), 20)).anchor(0, 1).at(progress.x, progress.y - 40);
    Node* goods = putBox(m_content, {boxX, progress.y - 190, BoxWidth, 160});
    put(goods, createGoodsLines(m_state.goods)).anchor(0, 1).at(2, 150);
    addButtons(goods->getPositionY() - pictureSize("ButtonNormal1.png", {104, 80}).height - 30);
}

void ExpeditionPanel::addButtons(float y)
{
    using namespace ExpeditionText;
    const auto add = [this](int upper, int lower, void (ExpeditionPanel::*click)()) {
        UIGButton* button = createTwoLineButton(upper, lower, {this, click});
        // Two buttons share the width. With 233 the room is 104.5: a button 104 wide keeps its
        // size, and one 130 wide shrinks to about 0.8.
        const float width = button->getContentSize().width, room = m_side.width / 2 - 12;
        return put(m_content, button).scale(room > 0 ? std::min(1.0f, room / width) : 1);
    };
    add(m_state.mustFight() ? Fight : Pass, Stage, &ExpeditionPanel::start).at(m_side.x + 10, y);
    if (m_state.mayRest())
        add(RestAbove, RestBelow, &ExpeditionPanel::rest).anchor(1, 0).at(m_side.right() - 10, y);
}

// The newest block lies on top.
void ExpeditionPanel::showPassedGoods(float top)
{
    const Rect box{m_side.x + (m_side.width - 160) / 2, top - 240, 160, 240};
    putBox(m_content, box);
    Label* note = put(m_content, label(text(ExpeditionText::Passing), 20)).anchor(0, 1).at(box.x, box.y - 30);
    m_passingNote = note;

    // Made at the first passed stage and kept for the next ones, so that their goods gather in one
    // list.
    if (!m_passedView)
    {
        m_passed = Column::create(10);
        m_passedView = Placed(putScrolling(this, box, m_passed, false)).z(PassedZ);
    }
    m_passed->append(Placed(createGoodsLines(m_state.goods)).z(-m_passed->getChildrenCount()));
    showTop(m_passedView);
}

void ExpeditionPanel::dropPassedGoods()
{
    m_passed = nullptr;
    if (m_passedView) std::exchange(m_passedView, nullptr)->removeFromParent();
}

void ExpeditionPanel::start()
{
    if (m_isStepping) return;
    if (m_state.mustFight()) return ask(MessageId::StartExpedition);

    m_mode = Mode::Passing;
    dropPassedGoods();
    askForStep();
}

void ExpeditionPanel::askForStep()
{
    LoadingManager::Instance()->Enter(
        {this, &ExpeditionPanel::onStepAnswered}, MessageId::AdvanceExpedition, 10);
    tell(MessageId::AdvanceExpedition);
    m_isStepping = true;
}

// A wait that only runs out ends nothing: the new state may be all that the server sends.
void ExpeditionPanel::onStepAnswered(int error)
{
    if (error == 0) return;
    // After a timeout the mode stays Passing: a late state is still drawn as a step, and a tap can
    // ask again.
    m_isStepping = false;
    if (error == LoadingManager::TimedOut) return;
    m_mode = Mode::Normal;
    drawLevel();
}

void ExpeditionPanel::playerMoveOver()
{
    m_isStepping = false;
    if (m_mode == Mode::Normal) return;
    // With maxAutoLevel 5, stages up to 5 are passed by another request, and stage 6 ends the
    // loop.
    if (!m_state.mustFight()) return askForStep();
    // The note is taken away once for each state, so a second call can't add the buttons twice.
    if (!m_passingNote) return;

    m_mode = Mode::Arrived;
    std::exchange(m_passingNote, nullptr)->removeFromParent();
    addButtons(60);
}

void ExpeditionPanel::rest()
{
    if (m_mode == Mode::Passing) return;
    // The next state is then drawn with its details, and the passed goods are dropped.
    m_mode = Mode::Normal;
    ask(MessageId::RestExpedition);

    Node* night = Placed(putBackdrop(this)).z(FadeZ);
    night->runAction(
        act::sequence({act::fadeOut(FadeSeconds), act::call(night, [night] { night->removeFromParent(); })}));
}
