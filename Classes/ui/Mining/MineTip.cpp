/*
 * Shows a mine from a list entry first and fills in the rest when the server answers. init builds
 * the labels and two disabled buttons, then asks for the mine; observerAddMine writes the reply
 * into the labels, starts the countdown and decides which buttons work. As the texts change the
 * size, layOut runs once at the start and again after the reply.
 */
#include "ui/Mining/MineTip.h"

#include "common/Notices.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "net/requests/MineRequests.h"
#include "proto/NMineProto.pb.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/Mining/NewMineXmlData.h"
#include "ui/Mining/Ore.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr float Left = 20, Margin = 10;
}

MineTip* MineTip::create(const mining::MinePlayerBaseInfo& mine, const mining::Info& state)
{
    return created(new MineTip, mine, state.ownMine.id, state.helpedMine.id, state.robberiesLeft);
}

bool MineTip::init(const mining::MinePlayerBaseInfo& mine, int ownMineId, int helpedMineId, int robberiesLeft)
{
    if (!GameWindow::init({}, Beside::Closes)) return false;
    put(this, DoubleTapGuard::createForOpening());
    // Lets the anchor from setAlwaysAnchorPoint count when the window is placed.
    setIgnoreAnchorForPosition(false);
    m_mine = mine;
    // Remembered for the reply, since somebody who already works at this mine can't offer help
    // there.
    m_worksThere = mine.id == ownMineId || mine.id == helpedMineId;
    m_robberiesLeft = robberiesLeft;
    m_timer.setInterval(1);
    m_timer.setMineTimerEvents(this, &MineTip::__updateMineTimeEvent);

    m_background = put(this, Node::create());
    m_content = put(this, Node::create());
    m_header = put(m_content, orRoom(Sprite::create("tips/LookForTIPS.png"), {372, 26}))
                   .anchor(0, 1)
                   .at(Margin, -Margin);
    m_owner = put(m_content, outlined(mine.nickName, 20, Straw, 3));
    addRows();
    m_help = put(m_content, textButton(text(MiningText::Help), {this, &MineTip::btnEventOK}, {25}))
                 .anchor(0.5f, 1);
    m_rob = put(m_content, textButton(text(MiningText::Rob), {this, &MineTip::btnEventRob}, {25}))
                .anchor(0.5f, 1);
    // Whether either is allowed depends on the reply, so both wait for it.
    for (UIGButton* action : {m_help, m_rob}) action->setEnableTouch(false, true);
    layOut();

    // Listening starts before the request, so that the reply finds its observer.
    listen(UiNotice::MineAdded, &MineTip::observerAddMine);
    NET_MineGetSingleMineInfo(m_mine.id);
    return true;
}

// Builds headings and values from the top down. The order of the rows must be that of the enum
// Row, because the running number is the index into m_values.
void MineTip::addRows()
{
    const std::pair<int, Color3> rows[] = {
        {MiningText::Level, Straw},
        {MiningText::Army, Straw},
        {MiningText::Kind, getMineColor(m_mine.oreLevel)},
        {MiningText::TimeLeft, Green},
        {MiningText::Robberies, Green},
        {MiningText::Helpers, Green}};
    float y = m_header->boundingBox().y, right = 0;
    for (int row = 0; const auto& [words, color] : rows)
    {
        const Rect heading =
            put(m_content, label(text(words), 20, Marigold)).anchor(0, 1).at(Left, y)->boundingBox();
        m_values[row++] = put(m_content, label("", 20, color)).anchor(0, 1).at(0, y);
        // The values form one column, which can be placed only when the widest heading is known.
        right = std::max(right, heading.right());
        y = heading.y;
    }
    // The second helper has no heading and stands 5 below the last row.
    m_values[SecondHelper] = put(m_content, label("", 20, Green)).anchor(0, 1).at(0, y - 5);
    for (Label* value : m_values) value->setPositionX(right + Margin + 15);
    m_values[Kind]->setText(getMineName(m_mine.oreLevel));
}

// Works out the size from the present texts. The content has its origin at the top edge, so all
// heights in it are negative until the node is raised at the end.
void MineTip::layOut()
{
    float width = 2 * Left + m_help->getContentSize().width;
    // The widest value decides, but the window is never narrower than a button with its margins.
    for (const Label* value : m_values) width = std::max(width, value->boundingBox().right() + Left);
    m_header->setScaleX((width - Margin) / m_header->getContentSize().width);
    const Rect header = m_header->boundingBox();
    m_owner->setPosition(header.middle());

    const Label* last = m_values[SecondHelper];
    // An empty second helper takes no room: adding 5 undoes the gap from addRows, and the buttons
    // move up to the end of the row before.
    const float rowsEnd = last->getText().empty() ? last->getPositionY() + 5 : last->boundingBox().y - 5;
    m_help->setPosition({std::floor(width / 2), rowsEnd});
    m_rob->setPosition({std::floor(width / 2), m_help->boundingBox().y - 17});

    // If the lower button ends at -290, the height is 300. Raising the content by that puts the
    // button's lower edge at 10, the margin.
    const Size size{width, Margin - m_rob->boundingBox().y};
    setContentSize(size);
    m_content->setPositionY(size.height);
    // The frame is made for one size, so each layout needs a new one.
    m_background->removeAllChildren();
    put(m_background, gen9Sprite("tips/9SpriteTIPS.png", {0, 0, 36, 36}, {16, 16, 1, 1}, size)).anchor(0, 0);
}

void MineTip::observerAddMine(const CReadNetData& packet)
{
    mining::NMine mine;
    mine.parse(packet.parse<proto::nMine::NMine>());
    if (mine.id != m_mine.id) return;   // a late reply about another one

    const int mostRobberies = NewMineXmlData::getInstance()->getMostRobberies(),
              robberies = int(mine.robbers.size());
    m_values[Level]->setText(std::to_string(mine.ownerLevel));
    m_values[Army]->setText(mine.armyName);
    // Shows the robberies still possible: of 3 with one robber so far, 2 are left.
    m_values[Robberies]->setText(formatText("%d/%d", int64_t(mostRobberies) - robberies, mostRobberies));
    // The limit keeps the index within m_values, whose last entry is the second helper.
    for (std::size_t i = 0; i < std::min(mine.helpers.size(), mining::MostHelpers); ++i)
        m_values[Helper + i]->setText(mine.helpers[i].nickName);
    m_timer.setTime(mine.secondsLeft);
    // Starting reports the time at once, so its label is already filled when layOut measures it
    // below.
    m_timer.startTimer();

    const bool hasRobbed = std::ranges::count(mine.robbers, player().playerBaseId) > 0;
    // Help needs time left, a free place, and a player who doesn't work at this mine already.
    m_help->setEnableTouch(
        m_timer.getTime() > 0 && mine.helpers.size() < mining::MostHelpers && !m_worksThere, true);
    // Both limits count, that of the mine and the player's own, and nobody robs the same mine
    // twice.
    m_rob->setEnableTouch(robberies < mostRobberies && m_robberiesLeft > 0 && !hasRobbed, true);
    layOut();
}

void MineTip::__updateMineTimeEvent(MineTimerEvent event, float remaining)
{
    // The other events leave the text as it is.
    if (event == MINE_TIMER_UPDATE) m_values[Time]->setText(mineTimeText(remaining));
}

// Sends the request and closes without waiting for the answer, as btnEventRob does.
void MineTip::btnEventOK()
{
    NET_MineHlepMineing(m_mine.id);
    close();
}

void MineTip::btnEventRob()
{
    NET_MineRob(m_mine.id);
    close();
}
