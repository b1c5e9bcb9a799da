/*
 * Keeps contacts and private histories as binary files, one list for each player and one history
 * for each pair of player and contact. The writers join bytes from number, countedText and
 * paddedName, and Reader takes the same fields apart in the same order, so both sides must change
 * together. An append first walks the old history to its last sound record, writes behind that,
 * and has the file halved once it is too long. Reading brings the lines back into the order of
 * time.
 */
#include "ui/Chat/ChatFiles.h"

#include "common/text/Format.h"
#include "engine/files/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <ranges>
#include <sstream>

// Both files begin with the number of their records. Numbers have four bytes, the lowest first.
namespace
{
constexpr std::size_t NumberSize = 4, NameSize = 32;   // a name with its zero
constexpr std::size_t LongestHistory = 1 << 20;

// 258 becomes the bytes 2, 1, 0, 0. The shift works on the unsigned value, so a negative number
// keeps its bits and comes back the same.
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

// The resize fills up with zeros, so at least one zero ends the name and each contact takes the
// same room: 7 numbers and 2 names, 28 + 64 = 92 bytes.
std::string paddedName(const std::string& name)
{
    std::string bytes = cutText(name, NameSize - 1);
    bytes.resize(NameSize);
    return bytes;
}

// Once it has run beyond its bytes it is no longer sound, and gives nothing.
class Reader
{
public:
    // Holds only a view, so the string behind it must live as long as the reader.
    explicit Reader(std::string_view bytes) : m_rest(bytes) {}

    bool isSound() const { return m_isSound; }
    std::size_t getRest() const { return m_rest.size(); }

    int number()
    {
        unsigned value = 0;
        for (int shift = 0; unsigned char byte : take(NumberSize)) value |= unsigned(byte) << 8 * shift++;
        return int(value);
    }
    // A damaged negative length turns into a huge unsigned one, which take refuses unless that
    // many bytes are really left.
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

// A file that can't be opened gives an empty string, the same as an empty file.
std::string contentOf(const std::string& path)
{
    std::ostringstream content;
    content << std::ifstream(path, std::ios::binary).rdbuf();
    return std::move(content).str();
}

// The count is only an upper limit: with a count of 5 and three whole records, the fourth makes
// the reader unsound, is dropped, and three are returned. No memory is reserved by the count,
// since a damaged one may be enormous.
template <class Read>
auto readRecords(const std::string& path, Read readRecord)
{
    const std::string content = contentOf(path);
    Reader file(content);
    std::vector<decltype(readRecord(file))> records;
    for (int left = file.number(); left > 0; --left)
    {
        auto record = readRecord(file);
        if (!file.isSound()) break;
        records.push_back(std::move(record));
    }
    return records;
}

// One statement for each field, because the reads must happen in the order in which bytesOf
// writes.
msgRecordData readLine(Reader& file)
{
    msgRecordData record;
    record.sender = file.countedText();
    record.time = file.number();
    record.text = file.countedText();
    return record;
}

std::string bytesOf(const std::string& sender, int time, const std::string& text)
{
    return countedText(sender) + number(time) + countedText(text);
}

// The count comes last: without it the new records are not there.
bool append(const std::string& path, std::size_t end, const std::string& records, const std::string& count)
{
    const int file = open(path.c_str(), O_WRONLY | O_CREAT, S_IRUSR | S_IWUSR);
    if (file < 0) return false;
    // The mode given to open counts only for a file it creates; this narrows the rights of one
    // that was there before.
    fchmod(file, S_IRUSR | S_IWUSR);
    // Each step runs only if the one before it succeeded, so after a failed write of the records
    // the old count still stands. In a new file the truncation to 4 bytes leaves zeros, which is a
    // count of 0.
    const bool isWritten =
        ftruncate(file, off_t(end)) == 0 &&
        pwrite(file, records.data(), records.size(), off_t(end)) == ssize_t(records.size()) &&
        pwrite(file, count.data(), count.size(), 0) == ssize_t(count.size());
    close(file);
    return isWritten;
}

// One list serves both directions: a const contact gives pointers to read from, any other gives
// pointers to write through. A changed order here changes the file's format.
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
    // The chat does this whenever it closes, and the player would wait for the disk.
    if (contentOf(getContactsPath()) != bytes) Files::get().replace(getContactsPath(), bytes);
}

std::optional<std::vector<ContactDetails>> ChatFiles::readContacts() const
{
    // Tells a missing file from one without a sound contact, which gives an empty list instead.
    if (!std::ifstream(getContactsPath())) return std::nullopt;
    return readRecords(getContactsPath(), [](Reader& file) {
        ContactDetails contact;
        for (int* value : numbersOf(contact)) *value = file.number();
        contact.name = file.paddedName();
        contact.armyName = file.paddedName();
        return contact;
    });
}

// A damaged end goes first: behind it no line could ever be read.
bool ChatFiles::appendHistory(int contactId, const std::deque<chatData>& newestFirst) const
{
    const std::string old = contentOf(getHistoryPath(contactId));
    Reader file(old);
    int count = 0;
    std::size_t end = NumberSize;
    // Only a whole record moves the end. If the count says 3 and the third record is cut short,
    // count becomes 2 and the new lines go directly behind the second. An empty or missing file
    // leaves 0 and the place behind the count.
    for (int left = file.number(); left > 0; --left)
    {
        readLine(file);
        if (!file.isSound()) break;
        ++count;
        end = old.size() - file.getRest();
    }

    std::string records;
    for (const chatData& line : newestFirst) records += bytesOf(line.sender, line.chatTime, line.content);
    count += int(newestFirst.size());
    if (!append(getHistoryPath(contactId), end, records, number(count))) return false;
    if (end + records.size() > LongestHistory) forgetOlderHalf(contactId);
    return true;
}

void ChatFiles::forgetOlderHalf(int contactId) const
{
    const std::vector<msgRecordData> records = readHistory(contactId);
    // The history comes oldest first, so the last half is the newest: of 5 records 2 stay. They
    // are written in reverse because readHistory turns the whole file round again.
    const auto kept = std::span(records).last(records.size() / 2);
    std::string bytes = number(int(kept.size()));
    for (const msgRecordData& record : std::views::reverse(kept))
        bytes += bytesOf(record.sender, record.time, record.text);
    Files::get().replace(getHistoryPath(contactId), bytes);
}

// In the file each batch runs backwards, which is also the only order that the lines of one second have.
std::vector<msgRecordData> ChatFiles::readHistory(int contactId) const
{
    std::vector<msgRecordData> records = readRecords(getHistoryPath(contactId), readLine);
    // Two batches lie in the file as b a, d c. Reversed they are c d a b, and the stable sort by
    // time gives a b c d, with a before b even if both came in the same second.
    std::ranges::reverse(records);
    std::ranges::stable_sort(records, {}, &msgRecordData::time);
    return records;
}
