/*
 * Shows the contacts as a table and the current one in a details box, and turns taps into changes
 * of the shared ContactList. The pane copies only what a row shows; everything else is looked up
 * in the list when needed. A tap changes the list first, then m_changed tells the owner, and the
 * picture follows only in refresh(). So a change made elsewhere has to be followed by refresh()
 * too.
 */
#include "ui/Chat/ContactPane.h"

#include "common/Texts.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/ChatOptions.h"
#include "ui/Chat/ChatTexts.h"
#include "ui/Chat/ContactList.h"
#include "ui/Friends/PlayerActions.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr Size Row{248, 80};
constexpr std::size_t RowsInSight = 5;
constexpr int UnreadMark = 1;   // a tag
constexpr Point DetailsAt{306, 435};
constexpr Color3 NameColor{255, 239, 164};

// Returns the box of the icon, not of the frame, in the parent's coordinates. The callers lay out
// their text from it.
Rect putHead(Node* parent, const PlayerSummary& contact, Point frameAt, Point iconAt)
{
    putSheetPicture(parent, "chatHeadFrame.png").at(frameAt);
    // A stranger has no icon until the server has told his class.
    Sprite* icon = orRoom(createHeadIcon(contact.sex, contact.occupation), {62, 69});
    return put(parent, icon).anchor(0, 0).at(iconAt)->boundingBox();
}
}

ContactPane* ContactPane::create(ContactList& contacts, Handler<> changed, Handler<> add)
{
    return created(new ContactPane, contacts, std::move(changed), std::move(add));
}

bool ContactPane::init(ContactList& contacts, Handler<> changed, Handler<> add)
{
    m_contacts = &contacts;
    m_changed = std::move(changed);
    putBox(this, {38, 116, 252, 406});
    putSheetPicture(this, "scrollBg.png").at(315, 93);
    putSheetPicture(this, "roleInfoBG.jpg").at(DetailsAt);
    m_details = put(this, Node::create()).at(DetailsAt);
    auto openHistory = [] { CChatController::getInstance()->createChatRecord(); };
    // A child of the pane and not of m_details, because refresh() empties that one. showDetails()
    // moves it beside the text.
    m_history = put(this, textButton(text(ChatText::History), {this, openHistory}, {}, buttonSize(0.75f)));

    const Size picture = pictureSize("commonBG01.png", {664, 50});
    // A picture of 664 by 50 gives a strip of about 252 by 65, as wide as the box above. The
    // button then stands at y = 47 + (65 - 47) / 2 = 56.
    const Rect strip{40, 47, 0.38f * picture.width, 1.3f * picture.height};
    putBox(this, strip, "commonBG01.png");
    put(this, textButton(text(ChatText::AddContact), {this, [add] { add(); }}))
        .at(strip.x + 25, strip.y + (strip.height - 47) / 2);

    m_table = RecordList<PlayerSummary>::create(
        {.view = {Row.width, 402}, .row = Row, .bar = false}, {this, &ContactPane::fillRow},
        &PlayerSummary::id);
    put(this, m_table).at(40, 118).click(this, [this](const PlayerSummary& contact) { choose(contact.id); });
    return true;
}

void ContactPane::refresh()
{
    m_details->removeAllChildren();
    ContactListCell* current = m_contacts->getCurrentChattingCell();
    m_history->setVisible(current);
    if (current)
    {
        m_contacts->choose(current->id);   // he stays, whoever comes to the top
        // Cleared before the marks are set below, so that his row loses its mark in this same
        // pass.
        current->hasUnread = false;
        showDetails(*current);
    }
    const auto& contacts = m_contacts->getContactDeque();
    std::vector<PlayerSummary> shown;   // with what a row shows alone
    for (const ContactListCell& contact : contacts)
        shown.push_back({contact.id, contact.name, contact.sex, contact.occupation, contact.level});
    if (shown != m_table->getRecords())   // a new line leaves the rows standing, and the finger on one
    {
        m_table->setPositionY(shown.size() > RowsInSight ? 118 : 116);
        m_table->setRecords(std::move(shown));
    }
    // The compared records don't hold the unread state, so the marks are set each time, also when
    // the rows were left standing.
    for (const ContactListCell& contact : contacts)
        if (const ListRow* row = m_table->getRow(contact.id))
            row->getChildByTag(UnreadMark)->setVisible(contact.hasUnread);
    // After setRecords(), so that a new contact has his row by now. scrollToCurrent() and remove()
    // read this choice back from the table.
    if (current) m_table->choose(current->id);
}

// Goes by the table's choice and not by the list's, so after a change of contact refresh() has to
// run first.
void ContactPane::scrollToCurrent()
{
    const std::optional<int> id = m_table->getChosenId();
    if (!id) return;
    m_table->scrollTo(m_table->getRecords().back().id);   // from below, so that he stands as high as he can
    m_table->scrollTo(*id);
}

void ContactPane::fillRow(ListRow* row, const PlayerSummary& contact)
{
    putSheetPicture(row, "normalRoleBG.jpg");
    row->showWhenChosen(putSheetPicture(row, "selectedRoleBG.jpg"));
    const Rect head = putHead(row, contact, {6, 6}, {9, 14});
    const ContactListCell* talk = m_contacts->find(contact.id);
    // The mark is put into each row and only hidden when nothing is unread, since refresh() uses
    // the tagged child without a check for null.
    putSheetPicture(row, "unreadMsgRemind.png").tag(UnreadMark).visible(talk && talk->hasUnread);

    // The id is copied because the record may be replaced before the button is tapped.
    auto openOptions = [=, id = contact.id, this](UIGButton* button) {
        createPrivatePopOption(id, row->toWorldSpace({button->boundingBox().x, -2}));
    };
    const Node* options = put(row, UIGButton::create(Sprite::createWithFrameName("chatNormalNameOption.png")))
                              .anchor(1, 0.5f)
                              .at(Row.width - 20, Row.height / 2)
                              .click(this, openOptions);

    // The icon starts at 9, so 13 leaves a gap of 4 after it: one 62 wide ends at 71 and the text
    // begins at 75. The name may reach as far as the options button.
    const float x = head.width + 13, room = options->boundingBox().x - x;
    const Rect level = put(row, label(formatText("Lv. %d", contact.level), 20))
                           .anchor(0, 0)
                           .at(x, head.y + 6)
                           ->boundingBox();
    Label* name = fitted(label(contact.name, 18), room);
    // The name hangs from its upper edge, 24 below the top of the icon, but is pushed up when its
    // lower edge would otherwise run into the level.
    put(row, name).anchor(0, 1).at(x, std::max(head.top() - 24, level.top() + name->getContentSize().height));
}

// The order matters: the level and the fight value are written first, their width decides where
// the history button goes, and that limits the room for the name and the army.
void ContactPane::showDetails(const ContactListCell& contact)
{
    const Rect head = putHead(m_details, contact, {8, 7}, {14, 14});
    auto write = [this](Label* line, float x, float y) {
        return put(m_details, line).anchor(0, 0).at(x, y)->boundingBox();
    };
    const float x = head.right() + 5;
    const Rect level = write(label(formatText("Lv.%d", contact.level), 28, NameColor), x, head.y);
    const Rect fight = write(
        label(text(ChatText::Fight) + std::to_string(contact.fight), 25, {204, 204, 0}), level.right() + 30,
        level.y);

    // With the fight value at 200 and 100 wide, the button goes to max(430, 310) = 430; were it
    // 240 wide, to max(430, 450) = 450.
    const float historyX = std::max(fight.x + 230, fight.right() + 10);
    // From x = 81 to a button at 430 the name gets 0.65 * 349, about 227. The army's name gets
    // what is left after the name's real width and a gap of 25.
    Label* name = fitted(label(contact.name, 28, NameColor), (historyX - x) * 0.65f);
    const float nameY = std::max(head.top() - name->getContentSize().height - 13, level.top());
    const float armyX = write(name, x, nameY).right() + 25;
    // The other parts are placed within m_details, but the button belongs to the pane, hence the
    // added DetailsAt.
    m_history->setPosition(DetailsAt + Point{historyX, level.y + 4});
    write(fitted(label(contact.armyName, 21, Tangerine), historyX - armyX), armyX, fight.top() + 8);
}

void ContactPane::choose(int contactId)
{
    m_contacts->choose(contactId);
    m_changed();
}

void ContactPane::createPrivatePopOption(int contactId, Point inWorld)
{
    const ContactListCell* contact = m_contacts->find(contactId);
    if (!contact) return;
    // Copied, since the menu may stay open while the list changes, and the cell is good only until
    // then. For the same reason the entries hold the id and not the pointer.
    const std::string name = contact->name;
    showChatOptions(
        getParent(), inWorld,
        {{ChatIcons::Top, ChatText::ToTop, {this, [=, this] { moveToTop(contactId); }}},
         {ChatIcons::Delete, ChatText::Delete, {this, [=, this] { remove(contactId); }}},
         {ChatIcons::Befriend, ChatText::Befriend, {this, [=] { PlayerActions::befriend(name); }}},
         {ChatIcons::Blacklist, ChatText::Blacklist, {this, [=] { PlayerActions::blacklist(name); }}}});
}

void ContactPane::moveToTop(int contactId)
{
    // He may have been deleted while the menu was open; without this the id of nobody would be
    // chosen.
    if (!m_contacts->find(contactId)) return;
    m_contacts->moveToTop(contactId);
    choose(contactId);
    scrollToCurrent();
}

void ContactPane::remove(int contactId)
{
    // Asked before the deletion, because m_changed may already give the table another choice.
    const bool wasCurrent = m_table->getChosenId() == contactId;
    m_contacts->delContactCell(contactId);
    m_changed();
    if (wasCurrent) scrollToCurrent();
}
