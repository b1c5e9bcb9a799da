/*
 * Draws the journey on a row of pictures that scrolls sideways, with a gate and a box for each
 * stage shown, and keeps health and attempts outside the scrolled part. showStages() rebuilds the
 * gates and boxes, and markStage() then finds a gate by its tag, so it has to be called after. A
 * click on a gate or a box opens a tip in the scene. The journey's records are only read here, and
 * a reset is left to the server.
 */
#include "ui/WesternJourney/WesternJourneyMainView.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/WesternJourneyTable.h"
#include "game/world/World.h"
#include "net/requests/EventRequests.h"
#include "ui/WesternJourney/JourneyRecords.h"
#include "ui/WesternJourney/JourneyTexts.h"
#include "ui/WesternJourney/WesternJourneyTip.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int MapPictures = 3;
constexpr int TipTag = 126, TipZ = 100;   // in the scene

const std::vector<WestenJourneyPosData>& places()
{
    return World::getWesternJourneyDataVec();
}

Point onMap(ElementPos place)
{
    // The table counts y down from the top of a map 640 high, while nodes count it up from the
    // foot: a y of 100 lands at 540.
    return {float(place.x), 640.f - place.y};
}

Node* createMap()
{
    constexpr Size usual{1480, 640};
    Node* map = Node::create();
    float width = 0;
    for (int number = 1; number <= MapPictures; ++number)
    {
        const std::string file = formatText("WesternJourney/Map%d.jpg", number);
        // Each picture starts where the one before it ended, so three that are 1480 wide make a
        // map of 4440.
        width += putPicture(map, file, usual).at(width, 0)->getContentSize().width;
    }
    map->setContentSize({width, pictureSize("WesternJourney/Map1.jpg", usual).height});
    return map;
}

std::string pictureOfBox(const FightPlayerData& stage)
{
    const char* metal = stage.rewardType == 0 ? "Copper" : stage.rewardType == 1 ? "Silver" : "Gold";
    return formatText(
        "WesternJourney/%sBox_%s.png", metal, stage.state == FightPlayerData::Taken ? "Open" : "Normal");
}

void showTip(WesternJourneyTip::Kind kind, int index, int stageCount, const FightPlayerData& stage)
{
    // The tip that is open goes first, so that there is one at a time and the tag stays unique.
    World::getInstance()->getScene()->removeChildByTag(TipTag);
    openInScene(WesternJourneyTip::create(kind, index, stageCount, stage), TipTag, TipZ);
}
}

WesternJourneyMainView* WesternJourneyMainView::create(Handler<> onClose)
{
    return created(new WesternJourneyMainView, std::move(onClose));
}

bool WesternJourneyMainView::init(Handler<> onClose)
{
    Node* map = createMap();
    if (!MapWindow::init(map, "WesternJourney/Title.png", {40, 40, {0.5f, 0.5f}})) return false;
    CommonHelpButton::create(
        this, CommonHelpButton::Special, CommonHelpButton::WesternJourney,
        getCloseButton()->getPosition() - Point{74, 4}, 0, 1);

    m_onClose = std::move(onClose);
    getMapView()->setDirection(ScrollView::Horizontal);
    // The stages have a node of their own, so that showStages() can clear them without losing the
    // marker, which lies beside them on the map.
    m_stages = put(map, Node::create());
    m_marker = putPicture(map, "WesternJourney/Fight.png").anchor(0.5f, 0).visible(false);
    addHealth();
    addAttempts();
    tutorial().AddUI(this, GuideWindow::Other);
    return true;
}

void WesternJourneyMainView::addHealth()
{
    putPicture(this, "WesternJourney/ProgressBg.png").anchor(0.5f, 0).at(getScreenWidth() / 2, 0);
    m_healthBar = putPicture(this, "WesternJourney/ProgressBar.png", {380, 26}).at(357, 76);
    // The full size is kept, because setProgressState() cuts the bar down and has to measure from
    // the whole each time.
    m_fullBar = m_healthBar->getContentSize();
    m_health = put(this, label("", 20)).at(getNodeMidPoint(m_healthBar));
    put(this, label(text(JourneyText::Health), 18, Green)).anchor(0, 0).at(490, 113);
    setProgressState(100);
}

void WesternJourneyMainView::addAttempts()
{
    m_attempts = label("0", 18, Green);
    put(this, Line::create({label(text(JourneyText::AttemptsLeft)), m_attempts})).anchor(0, 0.5f).at(474, 31);
    put(this,
        textButton(text(JourneyText::Reset), {this, &WesternJourneyMainView::offerReset}, {}, {134, 42}))
        .at(672, 10);
}

void WesternJourneyMainView::setFightCount(int count)
{
    if (count >= 0) m_attempts->setText(std::to_string(count));
}

void WesternJourneyMainView::setProgressState(int percent)
{
    if (percent < 0 || percent > 100) return;
    // Shows the left part of the picture: at 25 per cent a bar 380 wide shows 95.
    m_healthBar->setTextureRect({0, 0, m_fullBar.width * percent / 100, m_fullBar.height});
    m_health->setText(formatText("%d%%", percent));
    m_health->setColor(percent > 0 ? White : Red);
}

void WesternJourneyMainView::showStages(const PlayerValleysWarData& journey)
{
    // The old gates go with their tags, so that markStage() can't find one of an earlier journey.
    // The marker keeps its place until it is called.
    m_stages->removeAllChildren();
    for (int index = 0; journey.hasStage(index) && index < std::ssize(places()); ++index)
    {
        addStage(index, journey.stages[index], journey.maxLayer);
        addBox(index, journey.stages[index], journey.maxLayer);
    }
}

void WesternJourneyMainView::addStage(int index, const FightPlayerData& stage, int stageCount)
{
    const WestenJourneyPosData& place = places()[index];
    const std::string picture = formatText("WesternJourney/Chapter%d.png", place.chapterType);
    // The lambda holds its own copy of the stage, so it doesn't depend on the journey's records
    // staying where they are. Its tip tells the state as it was at the last showStages(), which
    // must therefore run again after a change.
    const auto onClick = [=] { showTip(WesternJourneyTip::Opponent, index, stageCount, stage); };
    UIGButton* gate = put(m_stages, button(picture, this, onClick)).at(onMap(place.chapter)).tag(index);
    if (stage.state == FightPlayerData::Locked) gate->setEnableTouch(false, true);
}

void WesternJourneyMainView::addBox(int index, const FightPlayerData& stage, int stageCount)
{
    const Point place = onMap(places()[index].reward);
    // An emptied box is a plain picture and opens no tip.
    if (stage.state == FightPlayerData::Taken)
    {
        putPicture(m_stages, pictureOfBox(stage)).at(place);
        return;
    }

    // Unlike its gate, the box of a locked stage can be clicked; the tip then hides what it holds.
    const auto onClick = [=] { showTip(WesternJourneyTip::Reward, index, stageCount, stage); };
    UIGButton* box = put(m_stages, button(pictureOfBox(stage), this, onClick)).at(place);
    // The hint above the box is for a reward that waits to be taken.
    if (stage.state != FightPlayerData::Won) return;
    const auto [width, height] = box->getContentSize();
    putPicture(box, "WesternJourney/rewardBoxTip.png").anchor(0.5f, 0).at(width / 2, height).z(1);
}

void WesternJourneyMainView::markStage(int index)
{
    const Node* gate = index >= 0 ? m_stages->getChildByTag(index) : nullptr;
    const Rect box = getNodeRect(gate);
    // Without a gate, be it for NoStage or for a stage that isn't drawn, the marker is hidden.
    // Otherwise its foot stands in the middle of the gate, 30 below the top.
    Placed(m_marker).at(box.middle().x, box.y + box.height - 30).visible(gate);
}

void WesternJourneyMainView::setMapView(int index)
{
    // The lowest offset shows the map's right end, and is kept for a stage that lies too far right
    // or isn't in the table. With 4440 of map in a view of 960 it is -3480.
    const float rightEnd = getMapView()->getMinOffset().x;
    float x = rightEnd;
    // Puts the stage 200 from the left edge when the screen has no offset: an x of 1000 gives
    // -800. A stage at 150 would give 50 and bare the map's left side, so that is cut to 0.
    if (index >= 0 && index < std::ssize(places()) && places()[index].chapter.x < -rightEnd)
        x = std::min(2 * getScreenOffsetX() + 200 - places()[index].chapter.x, 0.f);
    getMapView()->setContentOffset({x, getScreenOffsetY()});
}

void WesternJourneyMainView::offerReset()
{
    // The request goes out only after the player agrees. The map changes when the server's answer
    // brings a new journey.
    CheckChain(this)
        .confirm(text(JourneyText::ReallyReset), {.title = text(JourneyText::ResetTitle)})
        .then(NET_WesternJourneyResetTimes);
}
