#pragma once

// The head of a packet is one word: 11 bits name the message, 4 its error, and the last one tells that the
// body is protobuf. Everywhere else an error has a code that names its message, too: 6502 is error 2 of
// message 65.
struct PacketHead
{
    static constexpr int MessageIds = 1 << 11, Errors = 1 << 4;

    int id = 0, error = 0;
    bool isProtobuf = false;

    static constexpr PacketHead fromWord(int word)
    {
        return {word % MessageIds, word / MessageIds % Errors, word / MessageIds / Errors != 0};
    }
    constexpr int toWord() const { return id % MessageIds + (error + isProtobuf * Errors) * MessageIds; }
    constexpr int getErrorCode() const { return error ? id * 100 + error : 0; }
};

constexpr int errorOfCode(int code)
{
    return code % 100;
}
