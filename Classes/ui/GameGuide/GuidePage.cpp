/*
 * Builds the page of one guide topic: a heading band and below it a list of cards. Ways above the
 * player's level are dropped when the cards are gathered, while those whose feature is closed stay
 * visible with a disabled button. A press on an enabled button first announces that the page leads
 * away, and then opens the target.
 */
#include "ui/GameGuide/GuidePage.h"

#include "game/records/PlayerData.h"
#include "game/tables/GuideTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Copy/maps/CopyMapPanel.h"
#include "ui/GameGuide/GameGuideNotices.h"
#include "ui/GameGuide/GameGuideTexts.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/RecordList.h"

namespace
{
constexpr float CardHeight = 200, CardGap = 4;
constexpr int Stars = 4;
constexpr int AreaMapTag = 120;

// The lowest ids of links are no features, and always open.
bool isOpen(int link, GuideTopic::Kind kind)
{
    // The limit depends on the kind: link 12 is plain on a resource page, but on an advice page
    // the mediator is asked about it.
    const int lastPlainLink = kind == GuideTopic::Advice ? 10 : 16;
    return link <= lastPlainLink || UIMediator::getInstance()->getActivityButtonCanClick(link);
}

void follow(int link, GuideTopic::Kind kind)
{
    // Goes out before the target opens, so that the guide's own window closes first and does not
    // lie in the way.
    notify(GameGuideNotice::LeadsAway);
    if (kind == GuideTopic::Resource && link == GuideLink::DungeonMap)
        open({Opener::NoFeature, BehindTwin, {Place::Origin, AreaMapTag}}, [] {
            return CopyMapPanel::create(true);
        });
    else
        followGuideLink(link);
}

void addStars(Node* row, int lit, Point end)
{
    for (int index = 0; index < Stars; ++index)
    {
        Node* star = putPicture(row, index < lit ? "star1.png" : "star0.png", {28, 28});
        // Places the stars leftwards from the end: at a width of 28 they stand 132, 99, 66 and 33
        // before it. A count above 4 lights all four, and 0 or less lights none.
        star->setPosition(end.x - (Stars - index) * (star->getContentSize().width + 5), end.y);
    }
}
}

struct GuidePage::Card
{
    _GuideData way;
    bool isOpen;
};

GuidePage* GuidePage::create(const GuideTopic& topic, Size size)
{
    return created(new GuidePage, topic, size);
}

bool GuidePage::init(const GuideTopic& topic, Size size)
{
    setContentSize(size);
    // Must be set before the records are, since both finding and filling the cards read it.
    m_kind = topic.kind;
    const float bandHeight = pictureSize("BottomBoard2.png", {90, 42}).height;
    Node* band =
        putBox(this, {2, size.height - 2 - bandHeight, size.width - 4, bandHeight}, "BottomBoard2.png");
    caption(band, text(topic.heading), 20, {242, 211, 118});

    const ListLayout layout{
        .view = {size.width, size.height - bandHeight - 6},
        .row = {size.width, CardHeight + CardGap},
        .bar = false};
    put(this, RecordList<Card>::create(layout, {this, &GuidePage::fillCard}))
        .at(0, 4)
        ->setRecords(findCards(topic.section));
    return true;
}

std::vector<GuidePage::Card> GuidePage::findCards(const char* section) const
{
    std::vector<Card> cards;
    // Whether a way is open is settled here, once; the card keeps the answer for as long as the
    // page stands.
    for (const _GuideData& way : World::getGuideData().topics[section])
        if (player().level >= way.openlv) cards.push_back({way, isOpen(way.id, m_kind)});
    return cards;
}

void GuidePage::fillCard(ListRow* row, const Card& card)
{
    const float width = getContentSize().width;
    const Rect box{8, 0, width - 16, CardHeight};
    putBox(row, box);
    const Rect name =
        put(row, label(card.way.name, 20, Carrot)).anchor(0, 1).at(box.x + 10, box.top() - 10)->boundingBox();
    addStars(row, card.way.lv, {width - 20, name.y});
    put(row, paragraph(card.way.text, box.width - 20, 20)).anchor(0, 1).at(name.x, name.y - 10);

    // Link and kind are captured by value, because following the link announces the departure that
    // takes this page away.
    const auto go = [link = card.way.id, kind = m_kind] { follow(link, kind); };
    put(row, textButton(text(GameGuideText::Go), {this, go}))
        .anchor(1, 0)
        .at(box.right() - 30, 20)
        ->setEnableTouch(card.isOpen, true);
}
