/*
 * Lays out one opened mail and turns its buttons into calls on the window that shows it. init
 * copies the id, kind and sender, then adds a reply button for a player's mail, or item frames and
 * a button to take them all for system mail that has attachments. The mail itself isn't kept: what
 * needs it later looks it up in the model by id and must cope with null, since it may have been
 * deleted. Taking goes out through the window, and the notices that follow make the page hide the
 * frames whose items have gone.
 */
#include "ui/Mail/CCheckMailView.h"

#include "common/Texts.h"
#include "engine/scene/NineSlice.h"
#include "game/items/ItemAttribute.h"
#include "game/world/World.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Mail/MailNotices.h"
#include "ui/Mail/MailTexts.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/OptionStrip.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr int FromSystem = 0, FromPlayer = 1;   // kinds of mail
constexpr char Slot[] = "PublicResource/ItemBox/ItemSlot.png";
constexpr float SlotsY = 67, NameWidth = 210;
}

CCheckMailView*
CCheckMailView::create(CMailBoxModel& model, CMailBoxViewDelegate& window, const mailCellData& mail)
{
    return created(new CCheckMailView, model, window, mail);
}

bool CCheckMailView::init(CMailBoxModel& model, CMailBoxViewDelegate& window, const mailCellData& mail)
{
    m_model = &model;
    m_window = &window;
    m_mailId = mail.id;
    m_kind = mail.kind;
    m_sender = mail.sender;

    addFrame(text(MailText::ReadHeading));
    const LetterPlaces places =
        addLetter({.party = MailText::Sender, .captionColor = Ink, .rowGap = 45, .rulePitch = 28});
    m_paper = places.paper;
    addSender(places.party + Point{1, 0});
    put(this, fitted(label(mail.title, 23, Ink), FrameSize.width - places.subject.x - 40))
        .anchor(0, 0)
        .at(places.subject + Point{1, 0});
    const bool brings = mail.isFromSystem() && !mail.attachments.empty();
    // The body's lower edge: over the slots if there are any, else just above the paper's bottom.
    // With slots 80 high it is 67 + 80 + 5 = 152, and the room for the text shrinks to match.
    const float foot = brings ? SlotsY + itemSlotSize().height + 5 : m_paper.y + 5;
    addBody(mail.content, {60, foot, 524, places.subject.y - 25 - foot});

    // System mail without attachments gets neither button, and the first place stays empty.
    if (!mail.isFromSystem())
        addButton(0, text(MailText::Reply), {this, [this] { m_window->replyEMailCallBack(m_sender); }});
    else if (brings)
        addAttachments(mail.attachments);
    // Going back, like replying, makes the window remove this page, so nothing that uses the page
    // should follow the call.
    addButton(1, text(MailText::Back), {this, [this] { m_window->backEMailCallBack(); }});
    return true;
}

void CCheckMailView::addBody(const std::string& content, const Rect& room)
{
    // Only the width is given. The height is measured once the text is set, and tells putScrolling
    // whether the text is taller than its room.
    const LabelStyle style{.box = {room.width, 0}, .align = Align::Left, .outline = 1, .lineGap = 6};
    Label* body = Label::create(content, "Arial", 20, style);
    body->setColor(Ink);
    putScrolling(this, room, body, body->getContentSize().height > room.height);
}

void CCheckMailView::draw()
{
    const int rules = m_kind == FromSystem ? 9 : m_kind == FromPlayer ? 12 : 0;
    for (int rule = 0; rule < rules; ++rule)
    {
        // The first rule lies 34 below the paper's top and each next one 29 lower: the ninth, the
        // last for system mail, at 34 + 29 * 8 = 266, the twelfth at 353.
        const float y = m_paper.top() - 34 - 29 * rule;
        drawLine({m_paper.x + 5, y}, {m_paper.x + 604, y}, {47, 43, 36, 255});
    }
}

// The sender

void CCheckMailView::addSender(Point at)
{
    Label* name = fitted(label(m_sender, 24, Ink), NameWidth);
    if (m_kind == FromSystem)
        put(this, name).anchor(0, 0).at(at);
    else
        put(this, UIGButton::create(name)).at(at).click(this, [=, this] {
            createPopOptionTips({at.x, at.y - 90});
        });
}

void CCheckMailView::createPopOptionTips(Point at)
{
    using Action = void (*)(const std::string& name);
    // The inner handler copies action, because option's parameters are gone by the time the player
    // taps.
    auto option = [this](const char* icon, const char* pressed, int caption, Action action) {
        return OptionStrip::Option{
            Sprite::create(icon), Sprite::create(pressed), text(caption), {this, [=, this] {
                                                                               action(m_sender);
                                                                           }}};
    };
    const std::vector options{
        option("normalAddFriend.png", "selectedAddFriend.png", MailText::Befriend, PlayerActions::befriend),
        option("normalBlackList.png", "selectedBlackList.png", MailText::Blacklist, PlayerActions::blacklist),
        option("normalDelete.png", "SelectedDelete.png", MailText::Unfriend, PlayerActions::unfriend),
        option("normalCheckInfo.png", "selectedCheckInfo.png", MailText::View, PlayerActions::viewEquipment)};
    put(this, OptionStrip::create(NineSlice::create("chatNormalPopOption.png"), options)).at(at).z(10);
}

// Attachments

void CCheckMailView::addAttachments(const std::vector<MailAttachment>& attachments)
{
    // The left edge of the next slot. With slots 80 wide the second stands at 50 + 80 + 32 = 162.
    float x = 50;
    for (const MailAttachment& attachment : attachments)
    {
        const ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(attachment.playerItemId);
        // Skipped before x moves, so an unknown item leaves no gap.
        if (!item) continue;
        Sprite* slot = orRoom(Sprite::create(Slot), itemSlotSize());
        x = put(this, slot).anchor(0, 0).at(x, SlotsY)->boundingBox().right() + 32;
        ItemFrame* frame = put(slot, ItemFrame::create(item->itemId, attachment.count)).center();
        if (!frame) continue;
        frame->setListener(this);
        frame->setEnableDrag(false);
        // The frame is made from the item's itemId, while the requests and the check in
        // hideTakenAttachments need the player-item id, so it is kept here.
        m_attachments[frame] = attachment.playerItemId;
    }
    addButton(0, text(MailText::Take), {this, &CCheckMailView::extractMsgCallBack});
    listen(MailNotice::AttachmentTaken, &CCheckMailView::hideTakenAttachments);
    listen(MailNotice::AttachmentsTaken, &CCheckMailView::hideTakenAttachments);
}

void CCheckMailView::hideTakenAttachments()
{
    // Reads the model, not the notice, so the model must be changed before the notice is sent. A
    // single taken item no longer has its id there, and its frame hides; if the list is empty or
    // the mail is gone, all frames hide.
    const cellData* mail = m_model->find(m_mailId);
    for (const auto& [frame, id] : m_attachments)
        frame->setVisible(
            mail && std::ranges::count(mail->attachments, id, &MailAttachment::playerItemId) > 0);
}

void CCheckMailView::onClick(ItemFrame* frame)
{
    auto tipButton = [=, this](Tooltip* tooltip) {
        // The take-out button does the same as a double tap; the tooltip's other buttons do
        // nothing here.
        if (tooltip->getCurrentTooltipButtonType() == TOOLTIP_BUTTON_TAKE_OUT) onDoubleClick(frame);
    };
    ShowTooltipByItemId(
        frame->getTouchPoint(), frame->getItemId(), TOOLTIP_NOTIFY_MAIL, everyButton({this, tipButton}),
        frame->getItemCount());
}

void CCheckMailView::onDoubleClick(ItemFrame* frame)
{
    // A hidden frame's item has been taken. The tooltip can outlast that moment, so the check
    // serves its button, too.
    if (frame->isVisible()) m_window->extractSingleMailCallBack(m_mailId, m_attachments[frame]);
}

void CCheckMailView::extractMsgCallBack()
{
    // The button stays after everything has been taken, so the mail is looked at afresh: an empty
    // list or a deleted mail brings a message instead of a request.
    const cellData* mail = m_model->find(m_mailId);
    if (mail && !mail->attachments.empty())
        m_window->extractMailCallBack(m_mailId);
    else
        ShowMsgBox(text(MailText::NothingToTake), text(Text::Warning), MsgBox::Ok);
}
