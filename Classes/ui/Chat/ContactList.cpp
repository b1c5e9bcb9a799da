/*
 * Holds the contacts of the private chat, the top one at the front, and passes them and their
 * lines to ChatFiles. New lines wait in their contact and go to the history in batches: when ten
 * have gathered, when the contact leaves, or when all are saved. Nothing is read or written before
 * files() has seen a player's id.
 */
#include "ui/Chat/ContactList.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"

#include <algorithm>

namespace
{
constexpr std::size_t ShownLines = 70, UnsavedLines = 10;
}

// The id is taken once and then kept, whoever player() is later.
const ChatFiles* ContactList::files()
{
    if (!m_files && player().playerBaseId) m_files.emplace(player().playerBaseId);
    return m_files ? &*m_files : nullptr;
}

std::deque<ContactListCell>::iterator ContactList::placeOf(int playerId)
{
    return std::ranges::find(m_contacts, playerId, &ContactListCell::id);
}

ContactListCell* ContactList::find(int playerId)
{
    const auto found = placeOf(playerId);
    return found == m_contacts.end() ? nullptr : &*found;
}

ContactListCell* ContactList::find(const std::string& name)
{
    const auto found = std::ranges::find(m_contacts, name, &ContactListCell::name);
    return found == m_contacts.end() ? nullptr : &*found;
}

// A known contact is returned unchanged. The reference holds only until a contact is removed or
// moved, as both shift the elements of the deque.
ContactListCell& ContactList::addToContactList(const ContactDetails& details)
{
    if (ContactListCell* known = find(details.id)) return *known;
    files();   // remembers whose contacts these are: they may be saved when the next player is in
    if (m_contacts.size() >= Capacity)
    {
        // Looks from the back for a contact that is neither unread nor chosen. If there is none
        // the last one goes, or the one before it if the last is chosen, which needs a Capacity of
        // at least 2.
        const auto last = m_contacts.rbegin();
        const auto read = std::find_if(last, m_contacts.rend(), [this](const ContactListCell& contact) {
            return !contact.hasUnread && contact.id != m_chosenId;
        });
        const auto leaving = last->id == m_chosenId ? std::next(last) : last;
        delContactCell(read == m_contacts.rend() ? leaving->id : read->id);
    }
    ContactListCell& contact = m_contacts.emplace_back();
    static_cast<ContactDetails&>(contact) = details;
    contact.container = LineStack::create(ContactListCell::View, ShownLines);
    return contact;
}

ContactListCell& ContactList::addOrRenew(const ContactDetails& details)
{
    ContactListCell& contact = addToContactList(details);
    // Replaces the details alone; the unread mark, the shown lines and the waiting ones stay.
    static_cast<ContactDetails&>(contact) = details;
    return contact;
}

void ContactList::moveToTop(int playerId)
{
    const auto place = placeOf(playerId);
    // The others keep their order: A B C with C chosen becomes C A B.
    if (place != m_contacts.end()) std::rotate(m_contacts.begin(), place, place + 1);
}

void ContactList::delContactCell(int playerId)
{
    const auto place = placeOf(playerId);
    if (place == m_contacts.end()) return;
    // Before the erase, because the waiting lines exist only in the cell.
    saveMsgRecord(*place);
    m_contacts.erase(place);
    // saveContactList skips an empty list, so without this the removed contact would still be in
    // the file and come back.
    if (m_contacts.empty() && files()) files()->writeContacts({});
}

void ContactList::updateContactListInfo(const std::vector<ChatInfo>& infos)
{
    for (const ChatInfo& info : infos)
    {
        ContactListCell* contact = find(info.friendId);
        if (!contact) continue;
        contact->name = info.name;
        contact->level = info.level;
        contact->fight = info.fight;
        contact->armyName = info.armyName;
    }
    saveContactList();
}

ContactListCell* ContactList::getCurrentChattingCell()
{
    if (ContactListCell* chosen = find(m_chosenId)) return chosen;
    return m_contacts.empty() ? nullptr : &m_contacts.front();
}

int ContactList::getUnreadMsgCount() const
{
    return int(std::ranges::count_if(m_contacts, &ContactListCell::hasUnread));
}

// While the history can't be written, what has waited longest is kept.
void ContactList::addNewMsgToList(ContactListCell& contact, const chatData& line)
{
    if (contact.newMessages.size() >= UnsavedLines) saveMsgRecord(contact);
    if (contact.newMessages.size() < UnsavedLines || !files()) contact.newMessages.push_front(line);
}

void ContactList::saveMsgRecord(ContactListCell& contact)
{
    // The lines are dropped only after a successful write, so a failed batch is tried again with
    // the next save.
    if (!contact.newMessages.empty() && files() && files()->appendHistory(contact.id, contact.newMessages))
        contact.newMessages.clear();
}

void ContactList::saveRemainNewMsg()
{
    for (ContactListCell& contact : m_contacts) saveMsgRecord(contact);
}

void ContactList::saveContactList()
{
    if (m_contacts.empty() || !files()) return;
    loadContactList();   // or those of the file would be lost
    files()->writeContacts({m_contacts.begin(), m_contacts.end()});
    // Without a file loadContactList leaves this false; now the file holds this very list, and
    // there is nothing more to load.
    m_isLoaded = true;
}

void ContactList::loadContactList()
{
    if (m_isLoaded || !files()) return;
    const auto stored = files()->readContacts();
    if (!stored) return;
    // Contacts that are already here keep their newer details and their place, and the stored ones
    // follow behind them.
    for (const ContactDetails& contact : *stored) addToContactList(contact);
    m_isLoaded = true;
}
