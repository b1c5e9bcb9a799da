#pragma once

#include "ui/Chat/ChatFiles.h"
#include "ui/Chat/LineStack.h"

// Somebody with whom the player talks in private.
struct ContactListCell : ContactDetails
{
    static constexpr Size View{600, 306};   // of a conversation

    RefPtr<LineStack> container;
    std::optional<chatData> newest;     // of the lines in it
    std::deque<chatData> newMessages;   // not in the history yet, the newest first
    bool hasUnread = false;
    bool infoRefreshed = false;   // the server needn't be asked about him any more
};

// The player's contacts in the order of their table, and the one with whom he is talking. No line is lost
// with a contact who goes. A cell is good until the list changes.
class ContactList
{
public:
    static constexpr std::size_t Capacity = 32;

    const std::deque<ContactListCell>& getContactDeque() const { return m_contacts; }
    ContactListCell* find(int playerId);   // null when he is no contact
    ContactListCell* find(const std::string& name);

    // One who is there stays as he is. In a full list the last one makes room who is neither chosen nor waits
    // to be read.
    ContactListCell& addToContactList(const ContactDetails& details);
    ContactListCell& addOrRenew(const ContactDetails& details);   // he keeps his conversation
    void moveToTop(int playerId);
    void delContactCell(int playerId);
    void updateContactListInfo(const std::vector<ChatInfo>& infos);

    ContactListCell* getCurrentChattingCell();   // the first one until another is chosen; null without any
    void choose(int playerId) { m_chosenId = playerId; }
    int getUnreadMsgCount() const;   // of contacts

    void addNewMsgToList(ContactListCell& contact, const chatData& line);
    void saveRemainNewMsg();
    void saveContactList();
    void loadContactList();   // once

private:
    const ChatFiles* files();   // null before the hero's record: lines may come sooner
    void saveMsgRecord(ContactListCell& contact);
    std::deque<ContactListCell>::iterator placeOf(int playerId);

    std::deque<ContactListCell> m_contacts;
    int m_chosenId = 0;
    // Of the player whose contacts these are, also when the next one is in.
    std::optional<ChatFiles> m_files;
    bool m_isLoaded = false;
};
