/*
 * Scrambling and unscrambling share `transform`, which walks the data once and applies a step to
 * blocks of 16 bytes, then to the remaining bytes singly. The two steps are inverses: one adds the
 * distance and then xors the key byte, the other xors and then subtracts. As distances count from
 * the end, data must be undone with the same length, key and offset, not in pieces. The file
 * functions put the marker in front or cut it off around this, with FILE_KEY and offset 0.
 */
#include "engine/files/Scrambler.h"

#include <cstdio>
#include <memory>
#include <numeric>

namespace
{
constexpr std::string_view Marker = "EncodeFileVersion1.0";

// The bytes go through the processor 16 at a time.
using Block = uint8_t __attribute__((vector_size(16)));
constexpr int BlockSize = sizeof(Block);

// Step takes a byte, its distance to the end plus the offset, and what the key gives for its place; or a
// block of each.
template <class Step>
int transform(char* data, int length, const char* key, int offset, Step step)
{
    if (!data || length <= 0 || !key) return 0;

    // What the key gives for each place, repeated so far that a block may begin at any character. An empty
    // key is one zero. Keys of usual length need no allocation.
    const int keySize = std::max<int>(std::strlen(key), 1), maskSize = keySize + BlockSize;
    // Enough for keys of up to 48 characters, since 48 + 16 = 64.
    char room[64];
    std::unique_ptr<char[]> more(maskSize > int(sizeof room) ? new char[maskSize] : nullptr);
    char* mask = more ? more.get() : room;
    // The sum keeps its low 8 bits. For the key "ab" it is 97 + 98 = 195, and the mask repeats 97
    // ^ 195 = 162 and 98 ^ 195 = 161.
    const char sum = std::accumulate(key, key + keySize, char(0));
    for (int i = 0; i < keySize; ++i) mask[i] = key[i] ^ sum;
    for (int i = keySize; i < maskSize; ++i) mask[i] = mask[i - keySize];

    Block distance;
    // Distances wrap at 8 bits. With length 20 and offset 0 the first block gets 20 down to 5, and
    // the last four bytes get 4, 3, 2, 1.
    for (int i = 0; i < BlockSize; ++i) distance[i] = uint8_t(length) + uint8_t(offset) - i;

    // With a key of 5 characters a block moves the place on by 16 % 5 = 1. Place and advance are
    // both below keySize, so one subtraction is enough to wrap.
    const int advance = BlockSize % keySize;
    int done = 0, place = 0;
    for (; done + BlockSize <= length; done += BlockSize)
    {
        Block bytes, keyBytes;
        std::memcpy(&bytes, data + done, BlockSize);
        std::memcpy(&keyBytes, &mask[place], BlockSize);
        bytes = step(bytes, distance, keyBytes);
        std::memcpy(data + done, &bytes, BlockSize);
        distance -= BlockSize;
        place += advance;
        if (place >= keySize) place -= keySize;
    }
    // `distance` and `place` already belong to the first byte left over. The step computes in int
    // here, and storing keeps the same low 8 bits as in a block.
    for (int i = 0; done + i < length; ++i)
        data[done + i] = step(uint8_t(data[done + i]), distance[i], uint8_t(mask[place + i]));
    return 1;
}

bool readWhole(std::FILE* file, std::string& content)
{
    char buffer[4096];
    while (size_t count = std::fread(buffer, 1, sizeof buffer, file)) content.append(buffer, count);
    return !std::ferror(file);
}
}

int EncodeDataWithKeyWithOffset(char* data, int length, const char* key, int offset)
{
    return transform(data, length, key, offset, [](auto byte, auto distance, auto keyByte) {
        return (byte + distance) ^ keyByte;
    });
}

int UnEncodeDataWithKeyWithOffset(char* data, int length, const char* key, int offset)
{
    return transform(data, length, key, offset, [](auto byte, auto distance, auto keyByte) {
        return (byte ^ keyByte) - distance;
    });
}

int EncodeDataWithKeyWithOffsetWithIndex(char* data, int length, const char* key, int offset, int index)
{
    // The sum may exceed 255, but only its low 8 bits count: 200 and 100 act like an offset of 44.
    return EncodeDataWithKeyWithOffset(data, length, key, uint8_t(offset) + uint8_t(index));
}

int UnEncodeDataWithKeyWithOffsetWithIndex(char* data, int length, const char* key, int offset, int index)
{
    return UnEncodeDataWithKeyWithOffset(data, length, key, uint8_t(offset) + uint8_t(index));
}

int EncodeData(void* data, int length)
{
    return EncodeDataWithKeyWithOffset(static_cast<char*>(data), length, FILE_KEY, 0);
}

int UnEncodeData(void* data, int length)
{
    return UnEncodeDataWithKeyWithOffset(static_cast<char*>(data), length, FILE_KEY, 0);
}

bool IsEncodeFileData(char* data, int length)
{
    return length >= int(Marker.size()) && std::string_view(data, Marker.size()) == Marker;
}

bool EncodeFile(const char* path)
{
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path, "rb+"), std::fclose);
    std::string content;
    if (!file || !readWhole(file.get(), content) || IsEncodeFileData(content.data(), content.size()))
        return false;

    EncodeData(content.data(), content.size());
    content.insert(0, Marker);
    // The new content is longer than the old by the marker, so writing from the start covers all
    // of it and nothing has to be truncated.
    std::rewind(file.get());
    return std::fwrite(content.data(), 1, content.size(), file.get()) == content.size() &&
           std::fflush(file.get()) == 0;
}

int UnEncodeFile(const char* path, char** content)
{
    if (!content) return 0;
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(path, "rb"), std::fclose);
    std::string bytes;
    if (!file || !readWhole(file.get(), bytes)) return 0;

    if (IsEncodeFileData(bytes.data(), bytes.size()))
    {
        bytes.erase(0, Marker.size());
        UnEncodeData(bytes.data(), bytes.size());
    }
    *content = new char[bytes.size() + 1];
    // The extra byte is the zero that c_str() ends with. An empty file therefore gives length 0
    // with an array to delete, unlike a failure.
    std::memcpy(*content, bytes.c_str(), bytes.size() + 1);
    return bytes.size();
}
