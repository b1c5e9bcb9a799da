#pragma once

#include "net/common/DecoderStandard.h"

#include <string>

// One received frame, taken apart.
class CReadNetData
{
public:
    // The whole frame as it was received; its bytes are not needed afterwards.
    void readData(const char* bytes, int64_t receiveTicks);
    bool isReadSuccess() const { return m_success; }

    unsigned short getHead() const { return m_id; }       // the message id
    unsigned getErrCode() const { return m_errorCode; }   // 0, or message id * 100 + number of the error
    const std::string& getBody() const { return m_body; }
    int64_t getReceiveTicks() const { return m_receiveTicks; }   // when it arrived, on clockTicks

    // Reads typed values from the start of the body. The first one that is missing or of another type ends
    // it: that one and the rest keep what they had.
    template <class... Values>
    bool read(Values&... values) const
    {
        CDecoderStandard body;
        body.initWithString(m_body);
        return (body.read(values) && ...);
    }
    template <class Message>   // of protobuf
    Message parse() const
    {
        Message message;
        (void)message.ParseFromString(m_body);
        return message;
    }

private:
    bool m_success = false;
    unsigned short m_id = 0;
    unsigned m_errorCode = 0;
    std::string m_body;
    int64_t m_receiveTicks = 0;
};
