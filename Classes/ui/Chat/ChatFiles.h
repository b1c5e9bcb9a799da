#pragma once

#include "ui/Chat/ChatData.h"
#include "ui/Friends/PlayerSummary.h"

#include <deque>
#include <optional>
#include <vector>

struct ContactDetails : PlayerSummary
{
    int flag = 0;   // of the friend lists
};

struct msgRecordData   // a private line in the history
{
    std::string sender, text;
    int time = 0;
};

// What the device keeps of a player's private chat, for him alone: his contacts, and what was said with each
// of them, of which the oldest goes in time. Of a damaged file as much is read as is sound.
class ChatFiles
{
public:
    explicit ChatFiles(int playerId) : m_playerId(playerId) {}

    void writeContacts(const std::vector<ContactDetails>& contacts) const;
    std::optional<std::vector<ContactDetails>> readContacts() const;   // nothing without the file

    bool appendHistory(int contactId, const std::deque<chatData>& newestFirst) const;
    std::vector<msgRecordData> readHistory(int contactId) const;   // the oldest first

private:
    void forgetOlderHalf(int contactId) const;
    std::string getContactsPath() const;
    std::string getHistoryPath(int contactId) const;

    int m_playerId;
};
