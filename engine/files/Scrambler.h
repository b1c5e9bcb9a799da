#pragma once

// Scrambles bytes in place with a key, and back. Each byte depends on its distance to the end, on the offset
// (its low 8 bits) and on the key, which is repeated. Packets and marked asset files travel this way.
// No state: any thread may call at any time.
extern "C" {
// 1, or 0 without touching anything when there is no data or no key.
int EncodeDataWithKeyWithOffset(char* data, int length, const char* key, int offset);
int UnEncodeDataWithKeyWithOffset(char* data, int length, const char* key, int offset);
int EncodeDataWithKeyWithOffsetWithIndex(char* data, int length, const char* key, int offset, int index);

// Unused.
int UnEncodeDataWithKeyWithOffsetWithIndex(char* data, int length, const char* key, int offset, int index);

// The same with the key of asset files.
int EncodeData(void* data, int length);   // unused
int UnEncodeData(void* data, int length);

// A scrambled file begins with a marker of 20 bytes; the rest is its content.
bool IsEncodeFileData(char* data, int length);

// Scrambles a file where it lies; false when it can't be opened or written, or is scrambled already.
bool EncodeFile(const char* path);   // unused

// The content of a file, scrambled or not, in a new array with a zero behind it, which the caller deletes.
// Gives its length; 0 without an array when the file can't be read.
int UnEncodeFile(const char* path, char** content);   // unused
}
