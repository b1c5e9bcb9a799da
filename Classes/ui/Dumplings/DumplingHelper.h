#pragma once

#include "common/files/XmlFields.h"

// The dumpling festival's table, which is read when it is first asked for. What it lacks is 0.
class DumplingHelper
{
public:
    static const DumplingHelper* getInstance();
    void parse(const xmlNode* root);   // later rows overwrite what they name

    int getSecond() const { return m_second; }   // of a turn
    int getExgold() const { return m_exgold; }   // the price of one more turn

private:
    int m_second = 0, m_exgold = 0;
};
