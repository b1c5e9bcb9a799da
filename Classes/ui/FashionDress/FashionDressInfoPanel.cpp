/*
 * Shows one costume by its id: its name, the time left, the bonuses of its spirit level and of the
 * next, the cost, and one button. init builds empty labels that selfReferesh fills, both when an
 * id is given and when a minute has passed. The records are looked up by m_dressId at each refresh
 * and each tap, so no pointer to them is kept between calls. The button buys the costume or raises
 * its spirit, and both ways lead through a CheckChain to the request.
 */
#include "ui/FashionDress/FashionDressInfoPanel.h"

#include "common/Texts.h"
#include "game/costumes/FashionDressManager.h"
#include "game/items/Money.h"
#include "net/requests/CostumeRequests.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
// HeaderY is the middle of the 51 high board at the top: 264 - 25.5 = 238.5.
constexpr float Width = 435, Height = 264, HeaderY = Height - 25.5f, RowX = 17;
constexpr int SpiritQuestionTag = 32;

// Whole minutes are split up and the odd seconds dropped: 93784 seconds are 1563 minutes, so 1
// day, 2 hours and 3 minutes. A negative time counts as 0.
std::string timeText(int seconds)
{
    const int minutes = std::max(0, seconds) / 60;
    return formatText(
        "%d%s%d%s%d%s", minutes / (24 * 60), text(CostumeText::Days), minutes / 60 % 24,
        text(CostumeText::Hours), minutes % 60, text(CostumeText::Minutes));
}

bool hasFullSpirit(const FashionDressBaseInfo& dress)
{
    return dress.spirit.level >= costumes().getMaxTonglingLv();
}
}

FashionDressInfoPanel* FashionDressInfoPanel::create()
{
    return created(new FashionDressInfoPanel);
}

bool FashionDressInfoPanel::init()
{
    setContentSize({Width, Height});
    putBox(this, {0, Height - 51, Width, 51}, "BottomBoard2.png");
    constexpr float NameX = 7, TimeX = 258;
    // Name and state share 258 - 5 - 7 = 246, so that they end before the time left begins.
    put(this, FittedLine::create(TimeX - 5 - NameX, {m_name = label("", 18, Purple), m_state = label("")}, 2))
        .anchor(0, 0.5f)
        .at(NameX, HeaderY);
    m_timeLeft = addRow(CostumeText::TimeLeft, {TimeX, HeaderY}, Pale).value;
    m_thisLevel = addRow(CostumeText::ThisLevel, {RowX, 195}, Green);
    m_nextLevel = addRow(CostumeText::NextLevel, {RowX, 163}, Green);
    m_cost = label("", 18, Green);
    put(this, Line::create({label(text(CostumeText::Cost)), m_cost, Sprite::create("lijin_icon.png")}, 4))
        .anchor(0, 0.5f)
        .at(RowX, 131);
    put(this, paragraph(text(CostumeText::FirstNote) + "\n" + text(CostumeText::SecondNote), 410))
        .anchor(0, 1)
        .at(20, 65);
    m_action = put(this, textButton("", {this, &FashionDressInfoPanel::onAction}, {25}, {162, 48}))
                   .anchor(0.5f, 0.5f)
                   .at(174, 91);
    // The bonuses have a node of their own, so that a refresh can clear them and leave the
    // headings.
    m_bonuses = put(this, Node::create());
    listen(CostumeNotice::MinutePassed, &FashionDressInfoPanel::selfReferesh);
    return true;
}

FashionDressInfoPanel::Row FashionDressInfoPanel::addRow(int caption, Point place, Color3 color)
{
    const Row row{label(text(caption)), label("", 18, color), place.y};
    put(this, Line::create({row.heading, row.value})).anchor(0, 0.5f).at(place);
    return row;
}

void FashionDressInfoPanel::refereshData(int dressId)
{
    m_dressId = dressId;
    selfReferesh();
}

void FashionDressInfoPanel::selfReferesh()
{
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    // Without both records the labels keep what they last showed.
    if (!dress || !costume) return;

    const FashionTongLingData& spirit = dress->spirit;
    const std::string level = formatText("+%d", spirit.level);
    const bool isComplete = hasFullSpirit(*dress), isOwned = dress->isOwned();
    m_name->setText(costume->name);
    m_state->setText(isOwned ? level : text(CostumeText::NotOwned));
    m_state->setColor(isOwned ? Green : Yellow);
    m_timeLeft->setText(!isOwned ? "" : isComplete ? text(CostumeText::ForEver) : timeText(dress->valid));

    // Cleared once for both rows, since each showLevel adds to the same node.
    m_bonuses->removeAllChildren();
    showLevel(m_thisLevel, level, spirit.current);
    // The level is widened before 1 is added, so that the largest int does not overflow.
    showLevel(
        m_nextLevel, isComplete ? text(CostumeText::Highest) : formatText("+%d", int64_t(spirit.level) + 1),
        spirit.next);
    m_cost->setText(std::to_string(spirit.consume));
    setCaption(m_action, text(isOwned ? CostumeText::RaiseSpirit : CostumeText::Buy));
}

// There is room for the first two bonuses.
void FashionDressInfoPanel::showLevel(const Row& row, const std::string& level, const ChangeProperty& gives)
{
    row.value->setText(level);
    float x = RowX + row.heading->getContentSize().width + 40;
    for (std::size_t i = 0, shown = 0; i < gives.bonuses.size() && shown < 2; ++i)
    {
        // A bonus of zero takes up no place: of 0, 5, 0, 7, 9 the row shows 5 and 7.
        if (!gives.bonuses[i]) continue;
        Label* bonus = label(bonusText(gives.bonuses, i, "+"), 18, Green);
        put(m_bonuses, bonus).anchor(0, 0.5f).at(x, row.y);
        // Bonuses stand at least 172 apart, which lines up the two rows; one that is 200 wide
        // moves the next by 200.
        x += std::max(172.0f, bonus->getContentSize().width);
        ++shown;
    }
}

void FashionDressInfoPanel::onAction()
{
    // Ownership is read at the tap, so the action does not depend on the caption that the last
    // refresh set.
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    if (dress && costume) dress->isOwned() ? raiseSpirit(*dress, *costume) : buy(*costume);
}

void FashionDressInfoPanel::buy(const shuxing_xml& costume)
{
    const std::string question = text(CostumeText::Buy) + costume.name + text(CostumeText::Costs) +
                                 std::to_string(costume.buyPrice) + text(CostumeText::BuyQuestionEnd);
    // The request keeps the id by value, as the answer may come after the reference has gone.
    CheckChain(this)
        .confirm(question, {text(CostumeText::QuestionTitle)})
        .needGold(Money::gold(), costume.buyPrice)
        .then([id = costume.id] { NET_FashionDressPurchase(id); });
}

void FashionDressInfoPanel::raiseSpirit(const FashionDressBaseInfo& dress, const shuxing_xml& costume)
{
    const std::string question =
        costume.name + text(CostumeText::Costs) + std::to_string(dress.spirit.consume) +
        text(CostumeText::GoldForSpiritLevel) + std::to_string(int64_t(dress.spirit.level) + 1) +
        text(CostumeText::SpiritQuestionEnd);
    // A full spirit is ruled out ahead of the question. canRise is worked out here, at the tap,
    // and not again after the answer.
    CheckChain(this)
        .need([canRise = !hasFullSpirit(dress)] { return canRise; }, text(CostumeText::SpiritComplete))
        .confirm(question, {text(CostumeText::QuestionTitle), SpiritQuestionTag})
        .needGold(Money::anyGold(), dress.spirit.consume)
        .then([id = costume.id] { NET_FashionDressPsychic(id); });
}
