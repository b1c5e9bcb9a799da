/*
 * Turns sweep messages into a scrolling list of rounds. Each append parses the message, hangs one
 * node per round below the earlier ones and scrolls to the newest. The rounds hang from m_top, so
 * the older ones rise together when it is raised and need no new places. Before drawing, visit
 * hides what lies outside the view.
 */
#include "ui/Copy/sweeps/SweepRounds.h"

#include "common/Texts.h"
#include "engine/widgets/ScrollView.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Copy/sweeps/SweepRecords.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/Copy/sweeps/SweepWindow.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Rect View{30, 45, 300, 400};
constexpr Color3 Hay{242, 240, 159};

Node* createReward(const RewardItem& reward)
{
    // An item of type 0 gets empty words, but its row still takes a place in the round.
    const std::string words = getItemTypeById(reward.id) != 0
                                  ? formatText(SweepText::Reward, getItemNameById(reward.id), reward.number)
                                  : "";
    Label* sold = reward.isSell == 1 ? label(text(SweepText::Sold), 18, Taupe) : nullptr;
    return FittedLine::create(
        View.width, {label(words, 18, getEItemQualityColor(getItemQualityById(reward.id))), sold}, 10);
}
}

SweepRounds* SweepRounds::create(int headingText, bool withGains)
{
    return created(new SweepRounds, headingText, withGains);
}

bool SweepRounds::init(int headingText, bool withGains)
{
    m_headingText = headingText;
    m_withGains = withGains;
    m_view = putScrolling(this, View, Node::create(), false);
    m_top = put(m_view, Node::create());
    return true;
}

int SweepRounds::append(const proto::CopyClear::CopyClear& message)
{
    CopyClear sweep;
    parserCopyClear(sweep, message);
    if (sweep.copyClearList.empty()) return 0;

    // The height of m_top is also the height of the content so far, so new rounds go on from
    // there.
    float height = m_top->getPositionY();
    for (const CopyClearInfo& round : sweep.copyClearList)
    {
        m_rounds.push_back(put(m_top, createRound(round)).anchor(0, 1).at(0, -height));
        height += m_rounds.back()->getContentSize().height;
    }
    // With one round of 100 and a new one of 80, the new one hangs at -100 and m_top rises to 180:
    // the old round now spans 80 to 180 and the new one 0 to 80.
    m_top->setPositionY(height);
    m_view->setContentSize({View.width, height});
    // At offset 0 the lower end of the content, with the newest round, meets the lower edge of the
    // view. A positive minimum comes from content shorter than the view and takes precedence.
    m_view->setContentOffset({0, std::max(m_view->getMinOffset().y, 0.0f)});
    return int(sweep.copyClearList.size());
}

// Below its heading each row stands under the one before, and at the end a line stays free.
Node* SweepRounds::createRound(const CopyClearInfo& round) const
{
    constexpr float HeadingHeight = 46, LineHeight = 18, Gap = 5;
    Node* rows = Node::create();
    float y = 0;
    const auto step = [&y](const Node* row) { y -= row->getContentSize().height + Gap; };
    // A row is placed by its lower edge. One 40 high goes 22 lower than one of 18, so the upper
    // edges of both lie 18 above y.
    const auto append = [&](Node* row) {
        step(put(rows, row).at(0, y - std::max(row->getContentSize().height - LineHeight, 0.0f)));
    };

    const Rect frame = getNodeRect(putPicture(rows, "FrameDisable.png", {289, 46}));
    step(put(rows, label(formatText(m_headingText, round.times), 20, Hay))
             .anchor(0, 0.5f)
             .at(5, frame.height / 2));
    if (m_withGains)
        append(fittedLines(
            View.width, {fitted(label(player().nickName, 18, Hay), View.width),
                         label(formatText(SweepText::Gains, round.exp, round.silver), 18, SweepGain)}));
    for (const RewardItem& reward : round.rewardItemList) append(createReward(reward));

    // y is negative here: at -48 the node is 46 + 48 = 94 high, and the rows are raised by 48 so
    // that nothing reaches below its lower edge.
    Node* whole = Placed(Node::create()).size(View.width, HeadingHeight - y);
    put(whole, rows).at(0, -y);
    return whole;
}

// A sweep can have hundreds of rounds, of which three are in sight.
void SweepRounds::visit()
{
    // Turns a round's place under m_top into one in the view. With content 1000 high at offset 0,
    // the first round, 94 high, spans 906 to 1000 and is hidden, while the last spans 0 to 94 and
    // shows.
    const float shift = m_view->getContentOffset().y + m_top->getPositionY();
    for (Node* round : m_rounds)
    {
        const Rect box = round->boundingBox();
        round->setVisible(box.top() + shift > 0 && box.y + shift < View.height);
    }
    Node::visit();
}
