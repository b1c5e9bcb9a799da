/*
 * Builds the army's home tab: a panel with emblem, numbers and progress, and below it boxes for
 * the notice, the description and the latest events, all in one scrolling node. init lays out the
 * fixed parts once and keeps pointers to those that change. refresh fills these from the shared
 * Army, first at the end of init and then at each ArmyNotice::Changed. Numbers and events are
 * removed and built anew, while the labels, the emblem and the bar are updated in place. The
 * buttons read the Army when they are clicked, so the windows they open get its current values.
 */
#include "ui/Army/ArmyHome.h"

#include "common/Texts.h"
#include "net/ErrorTexts.h"
#include "ui/Army/ArmyEventList.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/joining/ArmyList.h"
#include "ui/Army/station/ArmyDonate.h"
#include "ui/Army/station/ArmyWelfare.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Size BoxSize{860, 175};
constexpr float PanelY = 585;
constexpr std::size_t LatestEvents = 2;

// Gives the title's label, not the box. Callers reach the box as its parent and place their
// content below the title's lower edge.
Label* addBox(Node* content, float y, int title)
{
    Node* box = putBox(content, {50, y, BoxSize.width, BoxSize.height});
    return put(box, label(text(title), 18, Honey)).anchor(0, 1).at(10, BoxSize.height - 8);
}

const std::string& orNothingYet(const std::string& written)
{
    return written.empty() ? text(ArmyText::NothingWritten) : written;
}
}

ArmyHome* ArmyHome::create(GameWindow* window, Army* army)
{
    return created(new ArmyHome(window, army));
}

bool ArmyHome::init()
{
    putBox(this, Frame);
    Node* content = Node::create();
    const float panelHeight = pictureSize("armyBox.png", {846, 246}).height;
    content->setContentSize({Frame.width, PanelY + panelHeight + 10});

    Node* panel = putBox(content, {50, PanelY, BoxSize.width, panelHeight}, "armyBox.png");
    m_emblem = put(panel, ArmyEmblem::create(0))
                   .anchor(0, 1)
                   .at(ArmyEmblem::leftIn(BoxSize.width), panelHeight - 30);
    m_numbers = put(panel, Node::create());
    addProgress(panel);
    m_notice = addText(addBox(content, 390, ArmyText::Notice), ArmyText::EditNotice, ArmyDescription::Notice);
    m_description = addText(
        addBox(content, 195, ArmyText::Description), ArmyText::EditDescription, ArmyDescription::Description);
    Label* events = addBox(content, 4, ArmyText::Events);
    // As high as the box up to the title's lower edge, so showEvents can count down from the
    // node's own top.
    m_events = put(events->getParent(), Node::create()).size(BoxSize.width, events->boundingBox().y);
    putScrolling(this, {0, Frame.y + 4, Frame.width + 40, Frame.height - 8}, content, false);

    // Has to come after all the parts above, since refresh uses their pointers without testing
    // them.
    refresh();
    listen(ArmyNotice::Changed, &ArmyHome::refresh);
    return true;
}

// Each number has its place, and moves to the right where the one before it is longer.
void ArmyHome::showNumbers()
{
    const ArmyData& army = m_army->getArmyData();
    const PlayerBaseArmy& own = army.playerBaseArmy;
    m_numbers->removeAllChildren();
    // Puts a caption with its value and returns the space they take, from which the next place is
    // derived. The line may reach up to 10 before the box's right edge: at x 30 it has 820.
    auto add = [this](float x, float y, int caption, const std::string& value) {
        const std::vector<Node*> pieces{label(text(caption)), label(value, 18, Honey)};
        return put(m_numbers, FittedLine::create(BoxSize.width - 10 - x, pieces)).at(x, y)->boundingBox();
    };
    constexpr float Y = 126, Gap = 5;
    const Rect leader = add(30, Y, ArmyText::LeaderIs, army.owner);
    const Rect rank = add(leader.right() + Gap, Y, ArmyText::RankIs, std::to_string(army.armyRank));
    // Starts at 450 unless the rank needs the room: if that ends at 480, the members start at 485.
    const Rect members =
        add(std::max(450.0f, rank.right() + Gap), Y, ArmyText::MembersAre,
            formatText("%d/%d", army.armyNumber, getMemberLimit(army.level)));
    add(std::max(605.0f, members.right() + Gap), Y, ArmyText::ContributionIs,
        formatText("%d/%d", own.useContribute, own.armyContribute));

    // The second row hangs 10 below the first, by the height of the leader's line, and its places
    // follow from those of the rank and the members above it.
    const float below = Y - 10 - leader.height;
    const Rect funds = add(rank.x - 30, below, ArmyText::FundsAre, std::to_string(army.armyGold));
    add(std::max(members.x + 20, funds.right() + Gap), below, ArmyText::FightIs,
        std::to_string(army.armyFight));
}

void ArmyHome::addProgress(Node* panel)
{
    m_bar = put(panel, ArmyExpBar::create(ArmyExpBar::OfArmy)).at(25, 30);
    const Rect bar = m_bar->boundingBox();
    m_nextLevel = put(panel, label("", 18, Dust)).anchor(0.5f, 1).at(bar.middle().x, bar.y);
    put(panel, armyButton(ArmyText::Donate, {this, &ArmyHome::openDonation}, buttonSize(0.7f, 0.7f)))
        .anchor(0, 0.5f)
        .at(bar.right() + 20, bar.middle().y);
}

Label* ArmyHome::addText(Label* title, int editCaption, ArmyDescription::Mode mode)
{
    Node* box = title->getParent();
    // Takes both texts from the Army at the click, because the dialog sends the one that isn't
    // edited along with the other.
    auto edit = [=, this] {
        const ArmyData& army = m_army->getArmyData();
        open(ArmyDescription::create(mode, army.description, army.notice));
    };
    // The right is tested when the tab is built; refresh doesn't touch this button.
    if (hasRight(m_army->getArmyData(), ArmyRight::Edit))
        put(box, armyButton(editCaption, {this, edit})).anchor(1, 0).at(BoxSize.width - 30, 20);
    // Empty until refresh sets the words. It hangs from its upper left corner, so its y is also
    // the height it has down to the box's floor.
    return put(box, paragraph("", BoxSize.width - 20, 18, {238, 223, 154}))
        .anchor(0, 1)
        .at(10, title->boundingBox().y - 30);
}

void ArmyHome::showEvents()
{
    m_events->removeAllChildren();
    const std::vector<ArmyEvent>& events = m_army->getgetArmyEvent().events;
    float top = m_events->getContentSize().height - 20;
    // Each event hangs from the lower end of the one before it, so a wrapped text pushes the
    // second down. With fewer than two events the loop just ends earlier.
    for (std::size_t index = 0; index < std::min(events.size(), LatestEvents); ++index)
        top = putEvent(m_events, events[index], {10, top}, 450);

    auto showAll = [this] { open(ArmyEventList::create(m_army->getgetArmyEvent().events)); };
    // Offered only when there are more events than the box shows: with exactly two, nothing is
    // left to open.
    if (events.size() > LatestEvents)
        put(m_events, armyButton(ArmyText::MoreEvents, {this, showAll}))
            .anchor(1, 0)
            .at(BoxSize.width - 30, 4);
}

void ArmyHome::refresh()
{
    const ArmyData& army = m_army->getArmyData();
    m_emblem->setLevel(army.level);
    showNumbers();
    m_notice->setText(orNothingYet(army.notice));
    m_description->setText(orNothingYet(army.description));
    // The room is the label's y less 8 at the bottom. At y 120 there are 112, so a text 224 high
    // is shown at half its size; a shorter one is never enlarged.
    for (Label* words : {m_notice, m_description})   // one of many lines stays in its box
        words->setScale(std::min(1.0f, (words->getPositionY() - 8) / words->getContentSize().height));

    const int needed = getNeededExp(armyRules().junTuan, army.level);
    m_bar->show(army.develop, needed);
    // Below the top level this tells what is lacking and which level comes next: 1000 needed and
    // 400 reached at level 3 give 600 and 4. The subtraction is done in 64 bits, so it can't
    // overflow an int.
    m_nextLevel->setText(
        army.level < TopArmyLevel
            ? formatText(ArmyText::ToNextLevel, int64_t(needed) - army.develop, army.level + 1)
            : text(ArmyText::AtTopLevel));
    showEvents();
}

// The dialog starts from the army's progress and the player's own contribution as they stand at
// the click.
void ArmyHome::openDonation()
{
    open(ArmyDonate::create(m_army->getArmyData().develop, m_army->getMembership().armyContribute));
}

// A ranking of 0 means no contribution yet and brings a red tip. Otherwise the window opens only
// while isArmyReword is 0; with another value the call does nothing.
void ArmyHome::openWelfare()
{
    const PlayerBaseArmy& own = m_army->getMembership();
    if (own.contributeRanking == 0)
        ShowTexttip(text(ErrorText::WelfareNeedsContribution), Red);
    else if (own.isArmyReword == 0)
        open(ArmyWelfare::create(own.contributeRanking, m_army->getArmyData().level));
}

void ArmyHome::openOtherArmies()
{
    open(ArmyList::create());
}
