#pragma once

#include <sys/time.h>

#include <string>

// One received frame, taken apart.
class CReadNetData
{
public:
    // The whole frame as it was received; its bytes are not needed afterwards.
    void readData(const char* bytes, timeval receiveTime);
    bool isReadSuccess() const { return m_success; }

    unsigned short getHead() const { return m_id; }       // the message id
    unsigned getErrCode() const { return m_errorCode; }   // 0, or message id * 100 + number of the error
    const std::string& getBody() const { return m_body; }

private:
    bool m_success = false;
    unsigned short m_id = 0;
    unsigned m_errorCode = 0;
    std::string m_body;
    timeval m_receiveTime{};
};
