/*
 * Reads a list of five-byte items from a file that starts with a mark and a count, or writes an
 * empty file where the mark is not found.
 */
#include "ui/widgets/notices/CheckNextTimeOpenManager.h"

#include "engine/files/Files.h"

#include <cstdint>
#include <cstring>
#include <fstream>

CheckNextTimeOpenManager::CheckNextTimeOpenManager()
{
    struct Head
    {
        uint32_t magic, count;
    };
    constexpr Head Empty{0xF001F001, 0};

    const std::string path = Files::get().getWritablePath() + "cnto.dat";
    const std::string data = Files::get().getText(path);
    Head head{};
    if (data.size() > sizeof head) std::memcpy(&head, data.data(), sizeof head);
    // Past this test the data is longer than its head, so the subtraction cannot wrap. A count of
    // 3 needs 15 bytes after the head; with another length the list stays empty and the file as it
    // is.
    if (head.magic != Empty.magic)
        std::ofstream(path, std::ios::binary).write(reinterpret_cast<const char*>(&Empty), sizeof Empty);
    else if (data.size() - sizeof head == std::size_t(head.count) * sizeof(CheckNextTiemItem))
    {
        m_items.resize(head.count);
        std::memcpy(m_items.data(), data.data() + sizeof head, data.size() - sizeof head);
    }
}
