/*
 * Shows the statue's level, the offers for worship and the list of past worships. The window stays
 * hidden until the offers arrive, then fills itself and asks for the events. A reply to a worship
 * updates both the kept offers and the army's statue record, and refresh draws level, experience
 * and boxes from these two. The events have their own reply and are replaced apart from the rest.
 */
#include "ui/Army/station/ArmyGodLike.h"

#include "common/Notices.h"
#include "game/items/Money.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetArmyEventsProto.pb.h"
#include "proto/GetArmyGodListProto.pb.h"
#include "ui/Army/ArmyEventList.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/CheckChain.h"

namespace
{
// The states an offer can have in the server's list. Other values leave it open, and so does
// NotBegun for the paid box.
enum OfferState
{
    Done = 1,
    Over,
    NotBegun,
};

// The boxes are counted from 0, so the paid one is the third and last.
constexpr std::size_t Boxes = 3, PaidBox = 2;
constexpr int ConsumptionTag = 21;
constexpr Color3 Ash{163, 162, 156};

// The caption of a button that can't be pressed.
std::optional<int> whyClosed(int state, bool isPaidBox)
{
    if (state == Done) return isPaidBox ? ArmyText::Offered : ArmyText::Worshipped;
    if (state == Over) return isPaidBox ? ArmyText::Offered : ArmyText::WorshipOver;
    // The hours bind only the free offers. A paid one in this state falls through and can be
    // pressed.
    if (state == NotBegun && !isPaidBox) return ArmyText::WorshipNotBegun;
    return std::nullopt;
}

Node* createHours(const std::vector<int>& hours)
{
    // Opening and closing hour are both needed for the text; with fewer there is no line.
    if (hours.size() < 2) return nullptr;
    return label(
        text(ArmyText::HoursFrom) + std::to_string(hours[0]) + text(ArmyText::HoursTo) +
            std::to_string(hours[1]) + text(ArmyText::HoursEnd),
        18, Cream);
}

Node* createPrice(int gold)
{
    // A price of 0 gets no line, just as `worship` asks no question for it.
    if (gold == 0) return nullptr;
    return Line::create(
        {label(text(ArmyText::WorshipPrice), 18, Cream), Sprite::create(Money::boundGold().icon),
         label(std::to_string(gold), 18, {204, 0, 255})});
}
}

ArmyGodLike* ArmyGodLike::create(Army* army)
{
    return created(new ArmyGodLike, army);
}

bool ArmyGodLike::init(Army* army)
{
    if (!ArmyBuildingWindow::init(army, ArmyStatueType)) return false;
    Node* statue = putBox(this, {25, 155, 225, 260});
    Sprite* picture = orRoom(Sprite::create("Army/godLikeBg.jpg"), {221, 258});
    put(statue, picture).anchor(0, 0).at(2, 1);
    m_level = put(statue, label("0", 18, Carrot)).anchor(0, 1).at(10, picture->getContentSize().height - 9);
    // Placed below the level's label, so that one must be positioned first.
    m_experience = put(statue, label("", 18, Carrot)).anchor(0, 1).at(10, m_level->boundingBox().y - 10);
    // Holds the scrolling list in a node of its own, so that clearing the events leaves the frame
    // alone.
    m_events = put(putBox(this, {260, 155, 460, 260}), Node::create());
    m_offerBoxes = put(this, Node::create());

    listen(UiNotice::Worships, &ArmyGodLike::onOffers);
    listen(UiNotice::Worship, &ArmyGodLike::onWorshipped);
    listen(UiNotice::WorshipEvents, &ArmyGodLike::onEvents);
    // The listeners are registered by now. The window hides here and is shown again in onOffers,
    // or closes if no reply comes.
    askAndHide(MessageId::Worships);
    return true;
}

void ArmyGodLike::onOffers(const CReadNetData& packet)
{
    m_offers = {};
    m_offers.parser(packet.parse<proto::getArmyGodList::GetArmyGodList>());
    setVisible(true);
    refresh();
    tell(MessageId::WorshipEvents);
}

void ArmyGodLike::onWorshipped(const CReadNetData& packet)
{
    // The level comes before the experience here, unlike in the reply to a payment.
    int type, level, experience;
    if (!packet.read(type, level, experience)) return;
    // The offer is marked as done here, so its button closes without the whole list being asked
    // for again.
    for (ArmyGod& offer : m_offers.armyGod)
        if (offer.godType == type) offer.isGod = Done;
    // The record is changed only if the server has listed the statue. It must be done before
    // `refresh`, which reads level and experience from it.
    if (ArmyActivityData* statue = rowOfLevel(m_army->getGetArmyActivityList().armyActivity, ArmyStatueType))
        *statue = {statue->type, level, experience};
    refresh();
}

void ArmyGodLike::onEvents(const CReadNetData& packet)
{
    GetArmyEvent list;
    parserGetArmyEvent(list, packet.parse<proto::getArmyEven::GetArmyEvent>());
    Column* lines = Column::create(10);
    for (const ArmyEvent& event : list.events) put(lines, ArmyAnalytic::create(event.event, 452));
    lines->layOut();
    Node* content = Node::create();
    // The extra 10 and the offset of 5 leave a margin of 5 above and below the lines.
    content->setContentSize({460, lines->getContentSize().height + 10});
    put(content, lines).at(0, 5);
    // The old list goes first, since this handler runs again after a worship.
    m_events->removeAllChildren();
    putScrolling(m_events, {4, 4, 460, 252}, content, false);
}

void ArmyGodLike::refresh()
{
    m_level->setText(text(ArmyText::StatueLevel) + std::to_string(getState().level));
    m_experience->setText(
        text(ArmyText::StatueExperience) + formatText("%d/%d", getState().exp, getNeeded()));

    // The boxes are built anew from the offers, so no button keeps an outdated caption or state.
    m_offerBoxes->removeAllChildren();
    const std::deque<ArmyGod>& offers = m_offers.armyGod;
    for (std::size_t place = 0; place < Boxes; ++place)
    {
        // The frames start at x 25, 260 and 495, and are drawn even where there is no offer to
        // fill them.
        Node* box = putBox(m_offerBoxes, {25.0f + 235 * place, 25, 225, 120});
        if (place >= offers.size()) continue;
        // Once the paid offer is done, a fourth one takes its place: with four offers the index
        // goes from 2 to 3. With only three, the finished offer stays and shows as closed.
        const bool hasSequel = place == PaidBox && offers[place].isGod == Done && offers.size() > Boxes;
        addOffer(box, offers[place + hasSequel], place == PaidBox);
    }
}

void ArmyGodLike::addOffer(Node* box, const ArmyGod& offer, bool isPaidBox)
{
    const ShiXiangData* rules = rowOfLevel(armyRules().worships, offer.godType);
    // An offer whose type the rules don't know leaves its box empty.
    if (!rules) return;
    Column* terms = Column::create(10);
    if (const ShiXiangRewardDataEEE* reward = rowOfLevel(rules->rewards, offer.level))
        terms->append(Line::create(
            {label(text(ArmyText::WorshipGives), 18, Cream),
             label(formatText("+%d", reward->rewardGongXian), 18, Carrot)}));
    // A paid offer is bound by its price, a free one by its hours.
    terms->append(isPaidBox ? createPrice(rules->needMoJing) : createHours(rules->canBaiOpenTime));

    const std::optional<int> closed = whyClosed(offer.isGod, isPaidBox);
    // One value settles caption, colour and touch, so a button that names a reason for being
    // closed can't be pressed.
    const int caption = closed.value_or(isPaidBox ? ArmyText::Offer : ArmyText::Worship);
    // The handler keeps a pointer to the row of the rules and not to the offer, which is replaced
    // when a new list arrives.
    UIGButton* button = textButton(
        text(caption), {this, [=, this] { worship(*rules); }}, {18, closed ? Ash : Pale}, buttonSize(0.7f));
    constexpr float ButtonY = 2;
    // The terms hang from y 100, or higher if they would reach into the button. With a button 40
    // high, terms of 70 start at 112 and end at 42, just where the button ends; terms of 30 stay
    // at 100.
    const float top = ButtonY + button->getContentSize().height + terms->getContentSize().height;
    put(box, terms).anchor(0, 1).at(10, std::max(100.0f, top));
    put(box, button).anchor(1, 0).at(215, ButtonY)->setEnableTouch(!closed, true);
}

void ArmyGodLike::worship(const ShiXiangData& rules)
{
    const std::string question =
        text(ArmyText::WillYouSpend) + std::to_string(rules.needMoJing) + text(ArmyText::ToWorship);
    // The player is asked only when the offer costs something; a free one goes straight to the
    // request.
    CheckChain(this)
        .confirmIf(rules.needMoJing != 0, question, {text(ArmyText::WorshipTitle), ConsumptionTag})
        .then([type = rules.canBaiType] {
            // The type was copied into the step, which may run long after this method has
            // returned.
            ask(MessageId::Worship, type);
            // The events are asked for again after the worship, so that the list can show it.
            tell(MessageId::WorshipEvents);
        });
}
