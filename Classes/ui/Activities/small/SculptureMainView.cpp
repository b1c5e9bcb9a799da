/*
 * Fills the talk with a statue's keeper from the statue record that the World holds. init puts the
 * low tip, then statueType picks the founder's or the player's view; a record of neither type
 * shows the tip alone. Both views rename the talk and end in offer, which sets a hint and one
 * button at the same height. The button's click sends a request to the server, and a player's
 * statue adds a service to the talk that asks for his equipment.
 */
#include "ui/Activities/small/SculptureMainView.h"

#include "engine/text/NumberLabel.h"
#include "game/scene/SculptureModel.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Activities/small/SmallWindowTexts.h"
#include "ui/Friends/FriendMediator.h"
#include "ui/Npc/CNPCInteraction.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int OfAFounder = 0, OfAPlayer = 1;
constexpr int SomebodyElse = 1;   // than the player who looks at it
constexpr float TextX = -453, ButtonY = -222;

// Follows the model pointer without testing it, so init has to do so before the first call.
const SculptureModelData& theStatue()
{
    return World::getInstance()->getSculptureModelDate()->getSculptureModelData();
}

void worship()
{
    tell(MessageId::WorshipStatue);
}
}

SculptureMainView* SculptureMainView::create(CNPCInteraction* talk)
{
    return created(new SculptureMainView, talk);
}

bool SculptureMainView::init(CNPCInteraction* talk)
{
    if (!World::getInstance()->getSculptureModelDate()) return false;
    m_talk = talk;
    const SculptureModelData& statue = theStatue();
    put(this, paragraph(statue.lowTip, 400, 19, Bright)).anchor(0, 1).at(TextX, -80);
    if (statue.statueType == OfAFounder) showFounder(statue);
    if (statue.statueType == OfAPlayer) showPlayer(statue);
    return true;
}

void SculptureMainView::showFounder(const SculptureModelData& statue)
{
    m_talk->setName(statue.nickName);
    put(this, label(statue.hightTip, 20)).anchor(0, 0.5f).at(TextX, 0);
    offer(label(text(StatueText::WorshipHint), 19, White), StatueText::Worship, Pale, {this, worship});
}

void SculptureMainView::showPlayer(const SculptureModelData& statue)
{
    m_talk->setName(formatText(StatueText::StatueOf, statue.nickName));
    m_talk->offer(text(StatueText::View), {this, &SculptureMainView::OpenSculpture}, 4);
    Node* power = NumberLabel::create(std::to_string(statue.fight), "Copy/scroeNum.png", 23, 38, '0');
    put(this, Line::create({label(text(StatueText::Power), 22, White), power})).anchor(0, 0.5f).at(TextX, 20);
    Line* title = Line::create({label(text(StatueText::Title), 22), label(statue.title, 22, Gold)});
    Line* score = Line::create(
        {label(text(StatueText::Score), 22), label(std::to_string(statue.totalScore), 22, Gold)});
    put(this, Line::create({title, score}, 20)).anchor(0, 0.5f).at(TextX, -30);

    // playerBaseType tells how the statue's player stands to the one who looks: 1 gives the
    // worship button, any other value the count of worships and the reward.
    if (statue.playerBaseType == SomebodyElse)
        offer(label(text(StatueText::WorshipHint), 22, White), StatueText::Worship, Yellow, {this, worship});
    else
        offer(
            label(formatText(StatueText::Worshipped, statue.beWorshipTimes), 22, White),
            StatueText::TakeReward, Yellow, {this, [] { tell(MessageId::StatueReward); }});
}

// Both views use this one place for the hint and the button, so it may be called just once for a
// view.
void SculptureMainView::offer(Node* hint, int words, Color3 color, Handler<> click)
{
    put(this, hint).anchor(0, 0.5f).at(TextX, ButtonY);
    UIGButton* action =
        button("Npc/NpcButtonNormal.png", "Npc/NpcButtonSelect.png", this, [click] { click(); });
    put(this, action).anchor(0.5f, 0.5f).at(0, ButtonY).priority(-128);
    caption(action, text(words), 22, color).center(0, -4);
}

// The talk is this view's parent, so nothing of the view is read once the panel is closed: the
// record is fetched from the World again. An empty nickName means that the statue shows nobody,
// and then a tip replaces the request.
void SculptureMainView::OpenSculpture()
{
    m_talk->ClosePanel();
    if (theStatue().nickName.empty()) return ShowTexttip(text(StatueText::Nobody), Red);
    World::getInstance()->getFriendMediator()->sendViewFriendEquipment(theStatue().nickName);
}
