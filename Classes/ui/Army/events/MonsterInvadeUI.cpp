/*
 * Shows the invasion's remaining time, its price and rules, and a tile for each dungeon. The
 * server's state drives it all: init asks for it, and so do a refused start and the end of the
 * countdown, and onState spreads the answer over the labels and tiles. setLeftTime switches
 * between the two states: with time left the countdown runs and the start button is off, and with
 * none the button is on and the tiles are off.
 */
#include "ui/Army/events/MonsterInvadeUI.h"

#include "common/Notices.h"
#include "common/text/TimeText.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/MonsterInvasion.pb.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/events/MonsterInvadeItem.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/Countdown.h"

namespace
{
constexpr int LastMinutes = 300;   // seconds, which are shown in red
constexpr int OpenStatus = 1;
}

MonsterInvadeUI* MonsterInvadeUI::create(bool mayStart)
{
    return created(new MonsterInvadeUI, mayStart);
}

bool MonsterInvadeUI::init(bool mayStart)
{
    if (!ScreenFrame::init(text(ArmyText::Invasion), {32, Orange}, {0, 11})) return false;
    Sprite* clock = orRoom(Sprite::create("monsterinvade/timebottom.jpg"), {270, 234});
    Sprite* description = orRoom(Sprite::create("monsterinvade/descriptionbottom.jpg"), {606, 234});
    Placed(getTitle()).anchor(0, 0).at(60, getContentSize().height - 70);
    m_mayStart = mayStart;
    getTitle()->setOutline(1);

    const Size left = clock->getContentSize(), right = description->getContentSize();
    // Both boxes get this size, so the higher of the two pictures decides the height of each.
    const Size size{left.width + right.width + 4, std::max(left.height, right.height) + 2};
    const float x = (getContentSize().width - size.width) / 2;
    Node* lower = putBox(this, {x, 40, size.width, size.height});
    addClock(put(lower, clock).anchor(0, 0).at(1, 1));
    addDescription(put(lower, description).anchor(0, 0).at(left.width + 2, 1));

    Node* upper = putBox(this, {x, 50 + size.height, size.width, size.height});
    // Each tile stands in the middle of its third of the box. With a width of 900 the middles are
    // at 150, 450 and 750.
    for (std::size_t place = 0; place < m_tiles.size(); ++place)
        m_tiles[place] =
            put(upper, MonsterInvadeItem::create()).anchor(0.5f, 0).at(size.width * (2 * place + 1) / 6, 5);

    listen(UiNotice::MonsterInvasion, &MonsterInvadeUI::onState);
    // After a refusal what is shown may be out of date. The reply goes through onState, which also
    // reports the start as answered.
    listen(UiNotice::InvasionRefused, &MonsterInvadeUI::askForState);
    // Shows no time until the first reply. It uses the start button, the countdown, the time label
    // and the tiles, so it has to come after all of them.
    setLeftTime(0);
    askForState();
    return true;
}

void MonsterInvadeUI::addClock(Node* panel)
{
    const float middle = panel->getContentSize().width / 2;
    put(panel, outlined(text(ArmyText::InvasionTime), 22, Orange, 2)).anchor(0, 0).at(30, 180);
    m_time = caption(putBox(panel, {middle - 100, 105, 200, 60}), "", 22);
    m_cost = put(panel, label("")).anchor(0.5f, 0).at(middle, 70);
    // The button has no text of its own; its outlined caption is put on it in the next step.
    m_start = put(panel, textButton("", {this, &MonsterInvadeUI::onStart})).anchor(0.5f, 0).at(middle, 15);
    put(m_start, outlined(text(ArmyText::StartInvasion), 20, Pale, 2)).center();

    // It stays at the last second until the server has said that it is over.
    m_countdown =
        put(this, Countdown::create({this, [this](int seconds) { showTime(std::max(seconds, 1)); }}));
}

void MonsterInvadeUI::addDescription(Node* panel)
{
    put(panel, label(text(ArmyText::InvasionRules), 22, Yellow)).anchor(0, 0).at(24, 192);
    m_description = put(panel, paragraph("", 550, 20)).anchor(0, 1).at(24, 182);
}

void MonsterInvadeUI::askForState()
{
    ask(MessageId::MonsterInvasion);
}

// What the message leaves out stays as it is shown.
void MonsterInvadeUI::onState(const CReadNetData& packet)
{
    LoadingManager::Instance()->OnMsg(MessageId::StartInvasion, 0);   // a start has no reply but this
    const auto state = packet.parse<proto::monsterInvasion::InvasionProto>();
    for (const auto& dungeon : state.invasionstatus())
    {
        MonsterInvadeItem** place = rowOfLevel(m_tiles, dungeon.grade());
        // A grade that has no tile is passed over, and the other dungeons are still shown.
        if (!place) continue;
        MonsterInvadeItem& tile = **place;
        if (dungeon.has_copyid()) tile.setCopyId(dungeon.copyid());
        if (dungeon.has_name()) tile.setName(dungeon.name());
        if (dungeon.has_invasionwave()) tile.setLeftCount(dungeon.invasionwave());
        if (dungeon.has_status()) tile.setEnable(dungeon.status() == OpenStatus);
    }
    // This has to follow the tiles. Without time left it disables them all, which an open status
    // in the same message would otherwise undo.
    if (state.has_remaintime()) setLeftTime(state.remaintime());
    if (state.has_opencost())
    {
        // Kept as well as shown, since the question in onStart names the price again.
        m_startCost = state.opencost();
        m_cost->setText(formatText(ArmyText::InvasionCost, m_startCost));
    }
    if (state.has_opencountperweek())
        m_description->setText(formatText(ArmyText::InvasionsAWeek, state.opencountperweek()));
    // The right to start given to init holds only until the server sends the player's post.
    if (state.has_position()) m_mayStart = state.position() == ArmyPost::Leader;
}

// Zero or less means that no invasion runs.
void MonsterInvadeUI::setLeftTime(int seconds)
{
    m_start->setEnableTouch(seconds <= 0, true);
    // At the end the server is asked what comes next, and the tiles stay as they are until its
    // answer.
    if (seconds > 0) return m_countdown->start(seconds, {this, &MonsterInvadeUI::askForState});
    m_countdown->stop();
    showTime(0);
    for (MonsterInvadeItem* tile : m_tiles) tile->setEnable(false);
}

void MonsterInvadeUI::showTime(int seconds)
{
    m_time->setText(minutesText(seconds));
    // Exactly 300 seconds are already red, 301 are still green, and a time of 0 is red too.
    m_time->setColor(seconds > LastMinutes ? Green : Red);
}

// The button can be tapped by members who may not start, and they are told why nothing happens.
// For the others the request goes out only after they have agreed to the price.
void MonsterInvadeUI::onStart()
{
    if (!m_mayStart) return showNotice(text(ArmyText::OnlyLeaderStarts));
    CheckChain(this).confirm(formatText(ArmyText::StartQuestion, m_startCost)).then([] {
        ask(MessageId::StartInvasion);
    });
}
