/*
 * Shows the model's mails as a list with a count, and passes on to the window what the player
 * does: a tap on a row opens the mail, its mark deletes it, and two buttons delete or take
 * everything. init makes the page the model's delegate, and from then on resetTableView brings a
 * changed list to the screen. Deleting is confirmed first, and the questions carry ids instead of
 * mails, as the list may change before the answer.
 */
#include "ui/Mail/CInBoxView.h"

#include "common/Texts.h"
#include "ui/Mail/MailTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size Row{609, 94};
constexpr int RowsInSight = 4;
constexpr Point ListAt{22, 99};
constexpr float RiseAtReset = 5;

struct RowColors
{
    Color3 sender, date, title;
};

RowColors colorsOf(const mailCellData& mail)
{
    // Indexed by isRead, then by isFromSystem: an unread mail from a player takes Colors[0][0], a
    // read one from the system Colors[1][1]. The title's color depends on isRead alone.
    constexpr RowColors Colors[2][2] = {
        {{Yellow, {0, 250, 0}, {255, 239, 170}}, {{227, 0, 0}, {227, 0, 0}, {255, 239, 170}}},
        {{{150, 150, 1}, {0, 150, 0}, {98, 90, 68}}, {{150, 0, 0}, {150, 0, 0}, {98, 90, 68}}}};
    return Colors[mail.isRead][mail.isFromSystem()];
}

void confirm(int question, Handler<Object*> yes)
{
    ShowMsgBox(text(question), text(Text::Warning), MsgBox::OkCancel, {.ok = std::move(yes)});
}
}

CInBoxView* CInBoxView::create(CMailBoxModel& model, CMailBoxViewDelegate& window)
{
    return created(new CInBoxView, model, window);
}

bool CInBoxView::init(CMailBoxModel& model, CMailBoxViewDelegate& window)
{
    m_model = &model;
    m_window = &window;
    model.setDelegate(this);
    addFrame(text(MailText::InboxHeading));
    addButtons();

    putBox(this, {18, ListAt.y, 615, 378});
    // Grounds for four rows lie behind the list, at 99, 193, 287 and 381, so a short or empty list
    // still looks whole.
    for (int i = 0; i < RowsInSight; ++i)
        putSheetPicture(this, "readedbg.png").at(ListAt.x, ListAt.y + Row.height * i);
    m_list = RecordList<cellData>::create(
        {.view = {Row.width, RowsInSight * Row.height}, .row = Row, .bar = false},
        {this, &CInBoxView::fillRow}, &cellData::id);
    put(this, m_list).at(ListAt).click(this, [this](const cellData& mail) {
        m_window->checkEMailCallBack(mail.id);
    });
    m_count = put(this, label("", 25)).anchor(0, 0).at(500, 483);
    // The model may have been filled before this page became its delegate, so the first filling is
    // done here.
    reload();
    return true;
}

void CInBoxView::addButtons()
{
    put(this, Line::create(
                  {textButton(text(MailText::DeleteAll), {this, &CInBoxView::delMessageCallBack}),
                   textButton(text(MailText::TakeAll), {this, &CInBoxView::extractCallBack})},
                  13.5f))
        .anchor(1, 0)
        .at(FrameSize.width - 16, 20);
    put(this, label(text(MailText::InboxHint))).anchor(0, 0).at(30, 20 + buttonSize().height + 4);
}

void CInBoxView::reload()
{
    const std::deque<cellData>& mails = m_model->getMails();
    // The list gets copies. A change in the model, such as isRead when a mail is opened, isn't
    // seen before the next reload.
    m_list->setRecords({mails.begin(), mails.end()});
    m_count->setText(formatText(MailText::Count, mails.size(), mails.size()));
}

void CInBoxView::resetTableView()
{
    // A reset leaves the list at 99 + 5 = 104, while reload alone doesn't move it.
    m_list->setPositionY(ListAt.y + RiseAtReset);
    reload();
}

void CInBoxView::fillRow(ListRow* row, const cellData& mail)
{
    // Both looks of a row are laid out by the pictures of a read one.
    const Size ground = orRoom(Sprite::createWithFrameName("readedbg.png"), {609, 94})->getContentSize();
    const Size icon = orRoom(Sprite::createWithFrameName("msgReadedIcon.png"), {70, 70})->getContentSize();
    const Rect left{12, (ground.height - icon.height) / 2, icon.width, icon.height};
    putSheetPicture(row, mail.isRead ? "readedbg.png" : "unreadBG.png");
    putSheetPicture(row, mail.isRead ? "msgReadedIcon.png" : "msgUnReadedIcon.png").at(left.x, left.y);

    constexpr float TitleY = 15;
    const RowColors colors = colorsOf(mail);
    Label* kept = outlined(
        text(MailText::TimeLeft) + (mail.leftTime.empty() ? " N/A" : mail.leftTime), 20, colors.date, 1,
        Soot);
    Label* sent = outlined(mail.date, 22, colors.date, 1, Soot);
    // Both labels stand on the same x, so the wider one decides how near the right edge that may
    // be. In a row 609 wide, with a mark 26 wide and labels 160 wide, markX is 608 - 26 = 582, and
    // x is the smaller of 542 and 609 - 5 - 80 = 524.
    const float width = std::max(kept->getContentSize().width, sent->getContentSize().width);
    const float markX = addDeleteMark(row, mail.id, {ground.width - 1, ground.height - 1});
    const Point date{
        std::min(markX - 40, ground.width - 5 - width / 2), TitleY + kept->getContentSize().height + 22};
    const Rect dateBox = put(row, sent).at(date)->boundingBox();
    const Rect keptBox = put(row, kept).at(date.x, date.y - 30)->boundingBox();

    Sprite* clip = mail.hasAttachments() ? Sprite::createWithFrameName("selectedFujian.png") : nullptr;
    Label* senderName = outlined(mail.sender, 22, colors.sender, 1, Soot);
    const float x = left.right() + 15, clipWidth = getNodeRect(clip).width;
    // The name gets what is left between icon and date after the clip and 25 of spacing: 15 before
    // the clip and 10 after it. It must be fitted first, as the clip's place follows from the
    // name's right edge.
    const Rect sender = put(row, fitted(senderName, dateBox.x - x - clipWidth - 25))
                            .anchor(0, 1)
                            .at(x, left.top() - 10)
                            ->boundingBox();
    put(row, clip).anchor(0, 0).at(sender.right() + 15, sender.y - 5);
    put(row, fitted(outlined(mail.title, 22, colors.title, 1, Soot), keptBox.x - x - 10))
        .anchor(0, 0)
        .at(x, TitleY);
}

// The mark takes the taps in its whole column.
float CInBoxView::addDeleteMark(ListRow* row, int mailId, Point corner)
{
    Sprite* mark = orRoom(Sprite::createWithFrameName("deleteMail.png"), {26, 26});
    const Size column{mark->getContentSize().width + 15, Row.height};
    Node* reach = Node::create();
    reach->setContentSize(column);
    put(reach, mark).anchor(1, 1).at(column.width, corner.y);
    put(row, UIGButton::create(reach)).anchor(1, 0).at(corner.x, 0).click(this, [=, this] {
        askToDelete(mailId);
    });
    // The edge of the picture, not of the wider column that takes the taps: with corner.x at 608
    // and a mark 26 wide this is 582, though taps count from 608 - 41 = 567.
    return corner.x - mark->getContentSize().width;
}

void CInBoxView::askToDelete(int mailId)
{
    confirm(MailText::DeleteQuestion, {this, [=, this] { m_window->delEMailCallBack(mailId); }});
}

// Deletes the mails that are there now: one that comes while the player is asked stays.
void CInBoxView::delMessageCallBack()
{
    std::vector<int> ids;
    for (const cellData& mail : m_model->getMails()) ids.push_back(mail.id);
    if (ids.empty()) return;
    // The handler holds its own copy of ids, which outlives this call; the window leaves out those
    // that have gone by the time of the answer.
    confirm(MailText::DeleteAllQuestion, {this, [=, this] { m_window->delAllEMailCallBack(ids); }});
}

void CInBoxView::extractCallBack()
{
    // An empty inbox sends nothing. Whether the mails hold any attachments isn't checked here; the
    // server's answer tells.
    if (hasMail()) m_window->extractAllCallBack();
}
