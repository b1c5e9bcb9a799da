/*
 * Shows the stored talk with one contact in a window, page by page. init builds the frame, the
 * scrolling column and the pager, then reads the whole history into m_records once. From then on
 * showPage, called by init and by the pager's clicks, empties the column and refills it through
 * createEntry.
 */
#include "ui/Chat/CChatRecord.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/base/Clock.h"
#include "engine/render/SpriteSheets.h"
#include "engine/widgets/ScrollView.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/lists/Pager.h"
#include "ui/widgets/texts/Colors.h"

#include <ctime>

namespace
{
constexpr std::size_t PageLength = 10;
constexpr Size PanelSize{560, 610};
constexpr Size View{490, 436};
}

CChatRecord* CChatRecord::createMsgReocrd(int friendId)
{
    return created(new CChatRecord, friendId);
}

CChatRecord::~CChatRecord() = default;

bool CChatRecord::init(int friendId)
{
    if (!DialogFrame::init(PanelSize, text(ChatText::History), {25}, {.close = {0, 14}})) return false;
    Placed(getTitle()).anchor(0.5f, 1).at(PanelSize.width / 2, PanelSize.height - 45);
    const Size board = pictureSize("commonSmallBG.png", {466, 371});
    setPosition((getScreenWidth() - board.width) / 2, 20);
    putBox(this, {20, 25, 515, 494});
    const Size picture = pictureSize("commonBG01.png", {664, 50});
    const Rect strip{23, 28, 0.77f * picture.width, 0.77f * picture.height};
    putBox(this, strip, "commonBG01.png");
    m_separator = SpriteSheets::get().need("chatRecordSpace.png");
    m_view = putScrolling(
        this, {30, strip.top() + 10, View.width, View.height}, m_entries = Column::create(1), false);

    const PagerStyle style{
        .gap = 5,
        .across = Line::AtFoot,
        .text = {25, White},
        .frame = "chatRecordNumBG.png",
        .next = {"chatNomralNextPage.png", "chatSelectedNextPage.png", ""},
        .last = {"chatNomralLastPage.png", "chatSelectedLastPage.png", ""}};
    m_pager = put(this, Pager::create(style)).click(this, &CChatRecord::showPage);
    Node* frame = m_pager->getLabel()->getParent();
    // Lines up the frame of the page number, not the pager itself, with the title: if the title
    // begins at 200 and the frame lies 80 inside the pager, the pager goes to 120.
    m_pager->setPosition(getTitle()->boundingBox().x - frame->boundingBox().x, strip.y + 1);
    Placed(m_pager->getLabel()).anchor(0, 0).at(20, 8);

    // The files are kept by the id of the player's own character, so two characters do not share a
    // history.
    m_records = ChatFiles(player().playerBaseId).readHistory(friendId);
    // Without records showPage is not called, as there is no first page to fill.
    if (m_records.empty())
        m_pager->setPage(0, 0);
    else
        showPage(1);
    return true;
}

void CChatRecord::showPage(int page)
{
    m_pager->setPage(page, Pager::countPages(m_records.size(), PageLength));
    m_entries->removeAllChildren();
    m_entries->append(Node::create());   // the first entry has the others' gap above it
    // Pages count from 1, so page must not be 0. Page 3 begins at index 20, and with 23 records
    // the loop stops after index 22.
    const std::size_t first = (page - 1) * PageLength;
    for (std::size_t index = first; index < std::min(first + PageLength, m_records.size()); ++index)
        m_entries->append(createEntry(index));
    // Comes after the entries are in, since where the top lies depends on their height.
    showTop(m_view);
}

Node* CChatRecord::createEntry(std::size_t index) const
{
    const msgRecordData& record = m_records[index];
    const std::tm time = localTime(record.time),
                  before = localTime(index > 0 ? m_records[index - 1].time : 0);
    // Compared with the record before it in the whole history, not on the page, so a page that
    // begins in the middle of a day has no date on top. The year is needed because the day of the
    // year repeats.
    const bool opensDay = index == 0 || time.tm_year != before.tm_year || time.tm_yday != before.tm_yday;

    MultiFunctionalMessage* label = MultiFunctionalMessage::create();
    label->setRectWidth(View.width);
    label->setFont("Arial", 26);
    label->setNormalFontColor(Clay);
    // tm_year counts from 1900 and tm_mon from 0, so 124, 0 and 5 are written as 2024-1-5.
    if (opensDay)
        label->appendString(
            text(ChatText::Date) +
            formatText("%d-%d-%d\n", time.tm_year + 1900, time.tm_mon + 1, time.tm_mday));
    label->appendString(
        record.sender + formatText("  %d:%d:%d", time.tm_hour, time.tm_min, time.tm_sec), Markup::Speech);
    label->appendString("\n");
    label->appendString(record.text, markupOf(record.sender));
    // Placed after the text is complete, because the height of the label grows with each append.
    if (opensDay && m_separator)
        put(label, Sprite::createWithFrame(m_separator.get())).anchor(0, 0).at(0, label->getAbsHeight() - 35);
    return label;
}
