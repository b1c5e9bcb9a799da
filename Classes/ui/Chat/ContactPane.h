#pragma once

#include "ui/Friends/PlayerSummary.h"
#include "ui/widgets/lists/RecordList.h"

class ContactList;
struct ContactListCell;
class UIGButton;

// The private tab's table of contacts, and the box with the one whom the player is talking to.
class ContactPane : public Node
{
public:
    static ContactPane* create(ContactList& contacts, Handler<> changed, Handler<> add);
    bool init(ContactList& contacts, Handler<> changed, Handler<> add);

    void refresh();   // the current contact's lines count as read
    void scrollToCurrent();

private:
    void fillRow(ListRow* row, const PlayerSummary& contact);
    void showDetails(const ContactListCell& contact);
    void choose(int contactId);
    void createPrivatePopOption(int contactId, Point inWorld);
    void moveToTop(int contactId);
    void remove(int contactId);

    ContactList* m_contacts = nullptr;   // which outlast the panel
    Handler<> m_changed;
    RecordList<PlayerSummary>* m_table = nullptr;
    Node* m_details = nullptr;
    UIGButton* m_history = nullptr;   // stays while a line comes, and so does the finger on it
};
