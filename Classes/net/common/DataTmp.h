#pragma once

#include <memory>

// The buffer in which received frames are unscrambled, shared by all of them.
class DataTmp
{
public:
    static DataTmp* getInstance();

    void setDataSize(int size);   // at least so many bytes; what was in it is lost when it grows
    char* getData() { return m_data.get(); }

private:
    int m_nDataSize = 1024;
    std::unique_ptr<char[]> m_data{new char[1024]};
};
