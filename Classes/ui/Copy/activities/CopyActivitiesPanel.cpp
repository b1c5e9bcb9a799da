/*
 * Shows the dungeons of one ECopyType as columns once the server's list has come. init() hides the
 * panel, registers its two handlers and sends the request, then onList() builds everything in one
 * pass from the parsed reply. A click on a column sends the panel's type and the dungeon's id to
 * the server. m_entries holds the number of entries left, and showEntries() copies it into
 * m_count, whose being null also marks that no list has been built yet.
 */
#include "ui/Copy/activities/CopyActivitiesPanel.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/ReadList.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "net/requests/EventRequests.h"
#include "proto/DailyCopyProto.pb.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/activities/ActivityDungeonTexts.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Distance from the frame's top to the line that the purse and the entries share, so both stand at
// the same height.
constexpr float PurseDrop = 24;
constexpr int AskForOffer = 0, Buy = 1;

// Owning exactly what is needed is enough: needed 30 with owned 30 stays pale, while owned 29
// turns red.
Label* requirement(const std::string& words, int needed, int owned)
{
    return outlined(words + std::to_string(needed), 20, owned < needed ? Red : Pale, 2);
}
}

// The values go in by position, so their order must follow the members' declaration. The three
// numbers are all ints, and swapping two of them would still compile.
void CopyActivitiesData::parser(const proto::DailyCopy::CopyData& message)
{
    *this = {message.name(), message.id(), message.need_level(), message.cosume_power()};
}

void CopyActivitiesDailyCopy::parser(const proto::DailyCopy::DailyCopy& message)
{
    gold = message.gold();
    silver = message.silver();
    star_stone = message.star_stone();
    power = message.power();
    leave_count = message.leave_count();
    readList(cd, message.cd());
}

void CopyActivitiesPanel::showCopyActivityUI(ECopyType type)
{
    ::open({}, [=] { return create(type); });
}

CopyActivitiesPanel* CopyActivitiesPanel::create(ECopyType type)
{
    return created(new CopyActivitiesPanel, type);
}

// The base must be initialised first, because m_frame takes its width from the content size.
bool CopyActivitiesPanel::init(ECopyType type)
{
    if (!ScreenFrame::init("")) return false;
    m_type = type;
    m_frame = {40, 30, getContentSize().width - 80, 497};
    setVisible(false);
    tutorial().AddUI(this, GuideWindow::Other);
    // Both handlers are registered before the request goes out, so that no reply can arrive
    // without a listener.
    listen(UiNotice::ActivityDungeons, &CopyActivitiesPanel::onList);
    listen(UiNotice::BuyActivityEntry, &CopyActivitiesPanel::onPurchase);
    tell(MessageId::ActivityDungeons, int(type));
    closeUnlessAnswered(this, MessageId::ActivityDungeons);
    return true;
}

// A second list is ignored, since building again would put a second set of nodes over the first.
void CopyActivitiesPanel::onList(const CReadNetData& packet)
{
    if (m_count) return;
    CopyActivitiesDailyCopy list;
    list.parser(packet.parse<proto::DailyCopy::DailyCopy>());
    // This must precede addEntries(), which writes the number into the label as soon as it exists.
    m_entries = list.leave_count;

    setVisible(true);
    // The type's number is part of the file name: Jewel is 2 and takes title2.png.
    putPicture(this, formatText("CopyActivities/title%d.png", m_type)).anchor(0, 0.5f).at(50, getTitleY());
    addPurse();
    addEntries();
    putPicture(this, "CopyActivities/nandu.png").anchor(0.5f, 1).at(m_frame.middle().x, m_frame.top() - 50);
    for (int i = 0; i < int(list.cd.size()); ++i) addDungeon(list.cd[i], i);
    tutorial().AddUIElement(
        nullptr, getCloseButton(), ElementKind::Button, GuideWindow::DungeonRooms, GuideElement::Close);
}

// The amounts are those of player() when the list arrives, not the ones in the reply. Each picture
// and number is measured after it is placed, and its width moves x on, so longer numbers push the
// rest to the right instead of overlapping it.
void CopyActivitiesPanel::addPurse()
{
    const std::pair<const char*, int> amounts[] = {
        {"zijin_iocn.png", player().gold},
        {"goldIcon.png", player().silver},
        {"Star/Icon.png", player().starStone},
        {"CopyActivities/huoli.png", player().power}};
    const float y = m_frame.top() - PurseDrop;
    float x = m_frame.x + 10;
    for (const auto& [picture, amount] : amounts)
    {
        x += getNodeRect(putPicture(this, picture).anchor(0, 0.5f).at(x, y)).width + 5;
        x += getNodeRect(put(this, label(std::to_string(amount), 20, Green)).anchor(0, 0.5f).at(x, y)).width +
             20;
    }
}

void CopyActivitiesPanel::addEntries()
{
    const float y = m_frame.top() - PurseDrop;
    // The caption's rectangle is kept because the count and the button are both placed from it.
    const Rect words = getNodeRect(put(this, label(text(ActivityDungeonText::EntriesLeft), 20))
                                       .anchor(0, 0.5f)
                                       .at(m_frame.right() - 290, y));
    // The label starts empty, and showEntries() gives it both its number and its colour.
    m_count = put(this, label("", 20)).anchor(0, 0.5f).at(words.right() + 10, y);
    showEntries();
    put(this,
        textButton(
            text(ActivityDungeonText::BuyEntries), {this, &CopyActivitiesPanel::onBuyTimes}, {}, {134, 42}))
        .anchor(0, 0.5f)
        .at(words.x + 140, y)
        .visible(false);
}

void CopyActivitiesPanel::showEntries()
{
    // A purchase reply may come before the list, when there is no label to write to.
    if (!m_count) return;
    m_count->setText(std::to_string(m_entries));
    m_count->setColor(m_entries != 0 ? Green : Red);
}

// Whatever the hero lacks, the server decides.
void CopyActivitiesPanel::addDungeon(const CopyActivitiesData& dungeon, int index)
{
    // The id is copied into the handler because the dungeon belongs to a list that is gone once
    // onList() returns.
    const auto enter = [this, id = dungeon.id] {
        forgetLastDungeon();
        ask(MessageId::EnterActivityDungeon, int(m_type), id);
    };
    // The type comes first and the place in the list second, so the second dungeon of Jewel takes
    // icon21.png.
    Sprite* picture = Sprite::create(formatText("CopyActivities/icon%d%d.png", m_type, index));
    UIGButton* column = put(this, UIGButton::create(orRoom(picture, {167, 390}))).click(this, enter);
    column->setTouchScale(1);
    const float width = column->getContentSize().width;
    // The columns stand 7 apart. With a width of 167 they begin at x = 48, 222 and 396.
    column->setPosition(m_frame.x + 8 + index * (width + 7), m_frame.y + 4);

    put(column, Sprite::create(formatText("CopyActivities/Lv%d.png", index))).at(width / 2, 100);
    // The cost is placed first because the level's line is set 10 above its upper edge.
    const Node* cost =
        put(column, requirement(text(ActivityDungeonText::Energy), dungeon.cosume_power, player().power))
            .anchor(0.5f, 0)
            .at(width / 2, 20);
    put(column, requirement("Lv.", dungeon.need_level, player().level))
        .anchor(0.5f, 0)
        .at(width / 2, cost->boundingBox().top() + 10);
}

// The state from the latest purchase reply decides what happens: two states end with a message or
// the deposit window, and otherwise the player must confirm before Buy is sent.
void CopyActivitiesPanel::onBuyTimes()
{
    if (m_purchaseState == NotSold) return ShowTexttip(text(ActivityDungeonText::NotSold), Red);
    if (m_purchaseState == NeedsGold) return ShowDepositGold();
    ShowMsgBox(
        formatText(ActivityDungeonText::BuyEntriesFor, m_offer.price, m_offer.entries),
        text(ActivityDungeonText::Purchase), MsgBox::OkCancel,
        {.ok = {this, [this] { NET_CopyActivityBuyTimes(m_type, Buy); }}});
}

void CopyActivitiesPanel::onPurchase(const CReadNetData& packet)
{
    // Both start at -1, which is neither a type nor a request, so a value that was not read fails
    // the checks below.
    int type = -1, request = -1;
    packet.read(type, request, m_offer.price, m_offer.entries, m_purchaseState);
    if (type < Gold || type > RunExp) return;
    // The sum is formed in 64 bits so that it can't overflow before it is narrowed again.
    if (request == AskForOffer) m_entries = saturated(int64_t(m_entries) + m_offer.entries);
    if (request != Buy) return;

    ShowTexttip(text(ActivityDungeonText::Bought), Green);
    showEntries();
    NET_CopyActivityBuyTimes(type, AskForOffer);
}
