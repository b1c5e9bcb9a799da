#include "ui/Chat/ChatFiles.h"

#include "common/text/Format.h"
#include "engine/files/Files.h"

#include <algorithm>
#include <fstream>
#include <sstream>

// Both files begin with the number of their records. Numbers have four bytes, the lowest first.
namespace
{
constexpr std::size_t NumberSize = 4, NameSize = 32;   // a name with its zero

std::string number(int value)
{
    std::string bytes;
    for (std::size_t i = 0; i < NumberSize; ++i) bytes += char(unsigned(value) >> 8 * i);
    return bytes;
}

std::string countedText(const std::string& text)
{
    return number(int(text.size())) + text;
}

std::string paddedName(const std::string& name)
{
    std::string bytes = name.substr(0, NameSize - 1);
    bytes.resize(NameSize);
    return bytes;
}

// Once it has run beyond its bytes it is no longer sound, and gives nothing.
class Reader
{
public:
    explicit Reader(std::string_view bytes) : m_rest(bytes) {}

    bool isSound() const { return m_isSound; }

    int number()
    {
        unsigned value = 0;
        for (int shift = 0; unsigned char byte : take(NumberSize)) value |= unsigned(byte) << 8 * shift++;
        return int(value);
    }
    std::string countedText() { return std::string(take(unsigned(number()))); }
    std::string paddedName()
    {
        const std::string_view name = take(NameSize).substr(0, NameSize - 1);
        return std::string(name.substr(0, name.find('\0')));
    }

private:
    std::string_view take(std::size_t size)
    {
        m_isSound = m_isSound && size <= m_rest.size();
        if (!m_isSound) return {};
        const std::string_view bytes = m_rest.substr(0, size);
        m_rest.remove_prefix(size);
        return bytes;
    }

    std::string_view m_rest;
    bool m_isSound = true;
};

template <class Read>
auto readRecords(const std::string& path, Read readRecord)
{
    std::ostringstream content;
    content << std::ifstream(path, std::ios::binary).rdbuf();
    Reader file(content.view());
    std::vector<decltype(readRecord(file))> records;
    for (int left = file.number(); left > 0; --left)
    {
        auto record = readRecord(file);
        if (!file.isSound()) break;
        records.push_back(std::move(record));
    }
    return records;
}

msgRecordData readLine(Reader& file)
{
    msgRecordData record;
    record.sender = file.countedText();
    record.time = file.number();
    record.text = file.countedText();
    return record;
}

auto numbersOf(auto& contact)   // in the file's order
{
    return std::array{&contact.id,         &contact.sex,   &contact.flag, &contact.status,
                      &contact.occupation, &contact.level, &contact.fight};
}
}

std::string ChatFiles::getContactsPath() const
{
    return Files::get().getWritablePath() + formatText("list%d.list", m_playerId);
}

std::string ChatFiles::getHistoryPath(int contactId) const
{
    return Files::get().getWritablePath() + formatText("%d#%d.dat", m_playerId, contactId);
}

void ChatFiles::writeContacts(const std::vector<ContactDetails>& contacts) const
{
    std::string bytes = number(int(contacts.size()));
    for (const ContactDetails& contact : contacts)
    {
        for (const int* value : numbersOf(contact)) bytes += number(*value);
        bytes += paddedName(contact.name) + paddedName(contact.armyName);
    }
    Files::get().replace(getContactsPath(), bytes);
}

std::optional<std::vector<ContactDetails>> ChatFiles::readContacts() const
{
    if (!std::ifstream(getContactsPath())) return std::nullopt;
    return readRecords(getContactsPath(), [](Reader& file) {
        ContactDetails contact;
        for (int* value : numbersOf(contact)) *value = file.number();
        contact.name = file.paddedName();
        contact.armyName = file.paddedName();
        return contact;
    });
}

// The file is written anew: behind a damaged end no line could ever be read.
bool ChatFiles::appendHistory(int contactId, const std::deque<chatData>& newestFirst) const
{
    std::vector<msgRecordData> records = readRecords(getHistoryPath(contactId), readLine);
    for (const chatData& line : newestFirst) records.push_back({line.sender, line.content, line.chatTime});
    std::string bytes = number(int(records.size()));
    for (const msgRecordData& record : records)
        bytes += countedText(record.sender) + number(record.time) + countedText(record.text);
    return Files::get().replace(getHistoryPath(contactId), bytes);
}

// In the file each batch runs backwards, which is also the only order that the lines of one second have.
std::vector<msgRecordData> ChatFiles::readHistory(int contactId) const
{
    std::vector<msgRecordData> records = readRecords(getHistoryPath(contactId), readLine);
    std::ranges::reverse(records);
    std::ranges::stable_sort(records, {}, &msgRecordData::time);
    return records;
}
