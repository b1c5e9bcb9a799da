/*
 * Runs a festival page where the player pays to smash one of three eggs and, after enough smashes,
 * may buy a title. The page starts without eggs: they appear when onInfo has read prices, counts
 * and the title from the server's reply. A smash is confirmed in a box, sent, and answered by
 * onSmashed, which renews only the counts. The checks made before a question or a request use the
 * numbers of the last reply, so the server can still refuse for the same reasons, and onRefused
 * deals with that.
 */
#include "ui/Activities/luck/CSmashingEggs.h"

#include "common/nodes/NodeEffects.h"
#include "engine/actions/Actions.h"
#include "engine/render/TextureCache.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Activities/luck/LotteryTexts.h"
#include "ui/Titles/CPlayerDesignation.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/Line.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
constexpr float EggStep = 194;
constexpr const char* SmashFrame = "SmashingEggs/%05d.png";
// The frames are numbered from 0 to 16. The animation and the destructor both count by this.
constexpr int SmashFrames = 17;
// These stay out of the table below: lack of gold opens the deposit window, and the text for too
// few smashes needs the required number put in.
constexpr Refusal NoGoldToSmash{MessageId::SmashEgg, 2}, TooFewSmashes{MessageId::EggTitle, 1},
    NoGoldForTitle{MessageId::EggTitle, 2};
constexpr RefusalText Refusals[] = {
    {{MessageId::SmashEgg, 1}, FestivalText::BagFull},
    {{MessageId::SmashEgg, 3}, FestivalText::NoSmashesLeft}};
}

void ShowCSmashingEggsAuto(int activityId)
{
    openInScene(CSmashingEggs::create(activityId), FestivalPage::Tag);
}

CSmashingEggs* CSmashingEggs::create(int activityId)
{
    return created(new CSmashingEggs, activityId);
}

bool CSmashingEggs::init(int activityId)
{
    const FestivalLook look{
        "SmashingEggs/eggbg.jpg", {684, 565, 0, 0}, {18, Bright}, FestivalText::Points, {523, 579},
        {190, 169, 124},          Magenta};
    if (!FestivalPage::init(text(FestivalText::EggsTitle), look)) return false;
    m_activityId = activityId;
    put(this, textButton(text(FestivalText::BuyTitle), {this, &CSmashingEggs::offerTitle}, {18, Bright}))
        .at(703, 53);
    // All that onInfo builds hangs here, so another reply can replace it whole. The count is kept
    // outside, because a smash changes it alone.
    m_info = put(this, Node::create());
    m_count = put(this, outlined("", 18, Green)).anchor(0, 0).at(170, 245);
    tutorial().AddUI(this, GuideWindow::EggSmashing);

    listen(SmashingEggsNotice::EggSmashing, &CSmashingEggs::onInfo);
    listen(SmashingEggsNotice::SmashEgg, &CSmashingEggs::onSmashed);
    listen(SmashingEggsNotice::EggTitle, &CSmashingEggs::onTitle);
    listen(SmashingEggsNotice::Points, &CSmashingEggs::onPoints);
    listen(SmashingEggsNotice::Refused, &CSmashingEggs::onRefused);
    ask(MessageId::EggSmashing, activityId);
    return true;
}

// Takes the burst's pictures out of the texture cache, where they could outlive the page. The
// names come from the same pattern that the animation is loaded with.
CSmashingEggs::~CSmashingEggs()
{
    for (int frame = 0; frame < SmashFrames; ++frame)
        TextureCache::get().remove(formatText(SmashFrame, frame));
}

void CSmashingEggs::onInfo(const CReadNetData& packet)
{
    std::string rewards;
    // The values are read in the order in which the packet holds them, so the arguments can't be
    // rearranged. The rewards come last, as one string that GetRewardInfo takes apart.
    packet.read(
        m_prices[0], m_prices[1], m_prices[2], m_smashes, m_used, m_allowed, m_smashesForTitle, m_titlePrice,
        m_titleId, rewards);
    m_info->removeAllChildren();
    for (int index = 0; index < int(m_prices.size()); ++index) showEgg(index);
    showSmashes();
    showRewards(GetRewardInfo(rewards));
    showRules();
}

void CSmashingEggs::showEgg(int index)
{
    // The eggs' left edges are at 92, 286 and 480.
    const Point corner{92 + EggStep * index, 332};
    // Adding the index relies on the captions of the three eggs having consecutive ids.
    Label* price =
        outlined(text(FestivalText::FirstEgg + index) + std::to_string(m_prices[index]), 18, Honey);
    Sprite* egg = orRoom(Sprite::create(formatText("SmashingEggs/egg%d.png", index)), {110, 150});
    put(m_info, UIGButton::create(egg)).anchor(0, 0).at(corner).click(this, [this, index] {
        offerSmash(index);
    });
    put(m_info, Line::create({price, Sprite::create("zijin_iocn.png")}, 2)).at(corner + Point{15, -32});
}

void CSmashingEggs::showRules()
{
    using namespace FestivalText;
    const std::string allowed = text(BeforeAllowed) + std::to_string(m_allowed) + text(AfterAllowed);
    LabeTTFColorData rules;
    for (const std::string& rule :
         {text(FirstRule), text(SecondRule), allowed, text(FourthRule), text(FifthRule)})
    {
        rules.push_back({rule, {219, 206, 150}});
        // The break is a piece of its own, so that one label can hold all five rules below each
        // other.
        rules.push_back({"\n", {}});
    }
    put(m_info, CreatColorLabeTTFExtern(rules, "Arial", 18, 0, 12)).at(62, 35);
    // The height follows the title button below: one 40 high leaves the text at 101, one 60 high
    // lifts it to 54 + 60 = 114.
    put(m_info, label(formatText(TitleNeeds, m_smashesForTitle), 18, {199, 180, 102}))
        .anchor(0, 0)
        .at(707, std::max(101.0f, 54 + buttonSize().height));
}

void CSmashingEggs::showSmashes()
{
    m_count->setText(formatText(FestivalText::Smashes, m_smashes, m_used, m_allowed));
}

void CSmashingEggs::offerSmash(int index)
{
    if (m_used >= m_allowed) return showBriefTip(text(FestivalText::NoSmashesLeft));
    const auto smash = [this, index] {
        // Noted only when the player confirms, because onSmashed takes no egg from the reply and
        // needs to know where to play the burst.
        m_lastEgg = index;
        // The server counts the eggs from 1, so index 0 is sent as 1.
        ask(MessageId::SmashEgg, index + 1, m_activityId);
    };
    ComExpenseTipsBox(
        MsgBox::LocalTag, formatText(FestivalText::SmashFor, m_prices[index]), White, {this, smash});
}

void CSmashingEggs::onSmashed(const CReadNetData& packet)
{
    // The burst sits on the egg's middle: 92 + 110 / 2 = 147 and 332 + 150 / 2 = 407, by the size
    // that showEgg reserves. For the last egg x is 147 + 2 * 194 = 535.
    Node* burst = put(this, createAnimWithFile(SmashFrame, 0, SmashFrames - 1, 10, false))
                      .anchor(0.5f, 0.5f)
                      .at(147 + EggStep * m_lastEgg, 407);
    // The node removes itself after 17 / 10 = 1.7 seconds. The 10 is the one given to the
    // animation above, so the two change together, and a whole-number division would cut the wait
    // to 1.
    if (burst)
        burst->runAction(act::sequence(
            {act::wait(SmashFrames / 10.f), act::call(burst, [burst] { burst->removeFromParent(); })}));

    std::string items, won = text(FestivalText::Won);
    packet.read(items, m_smashes, m_used);
    for (const auto& [id, count] : GetRewardInfo(items))
        if (const BaseProperty_Data* item = getBasePropData(id))
            won += formatText("%sX%d ", item->name, count);
    showBriefTip(won, Green);
    showSmashes();
}

void CSmashingEggs::offerTitle()
{
    CPlayerDesignation& titles = *World::getInstance()->GetPlayerDesignation();
    if (titles.IsHasDesignationWithID(m_titleId)) return showBriefTip(text(FestivalText::TitleOwned));
    const DesignationData* title = titles.GetDesignationDataWithID(m_titleId);
    // Without data for the title there is nothing to describe, so no box opens.
    if (!title) return;

    constexpr Color3 Color{219, 198, 112};
    Node* lines = Placed(Node::create()).size(227, 133);
    // Half the width of the first line, under which the other lines are centred.
    const float middle =
        put(lines, label(formatText(FestivalText::TitleCosts, m_smashesForTitle, m_titlePrice), 18, Color))
            .anchor(0, 0)
            .at(0, 117)
            ->getContentSize()
            .width /
        2;
    float y = 117;
    // Moves down before it places, so the lines below the first one at 117 stand at 90, 63, 36 and
    // so on.
    auto add = [&](const std::string& words, Color3 color) {
        put(lines, label(words, 18, color)).anchor(0.5f, 0).at(middle, y -= 27);
    };
    add(formatText(FestivalText::TitleGives), Color);
    add(title->name, White);
    // The percent sign goes in as an argument, since in the format itself it would have to be
    // doubled.
    for (const DesignationEffect& effect : title->effects)
        add(formatText(
                "%s + %d%s", GetAttributeName(effect.attrType), effect.value, effect.isPercent ? "% " : ""),
            White);
    ShowMsgBox(
        lines, text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, &CSmashingEggs::buyTitle},
         .okText = text(FestivalText::ConfirmTitle),
         .cancelText = text(Text::Cancel)});
}

// Bound gold buys no title.
void CSmashingEggs::buyTitle()
{
    // Smashes are checked before gold, so a player who lacks both isn't sent to deposit for a
    // title that he can't have yet.
    if (m_smashes < m_smashesForTitle)
        return showBriefTip(formatText(FestivalText::TooFewSmashes, m_smashesForTitle));
    if (player().gold < m_titlePrice) return ShowDepositGold();
    ask(MessageId::EggTitle, m_activityId);
}

void CSmashingEggs::onTitle()
{
    showBriefTip(text(FestivalText::TitleGained), Green);
}

void CSmashingEggs::onRefused(const CReadNetData& packet)
{
    const int error = packet.getErrCode();
    if (const auto reason = findRefusal(Refusals, error)) showBriefTip(*reason);
    if (error == TooFewSmashes) showBriefTip(formatText(FestivalText::TooFewSmashes, m_smashesForTitle));
    if (error == NoGoldToSmash || error == NoGoldForTitle) ShowDepositGold();
}
