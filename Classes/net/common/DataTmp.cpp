/*
 * Hands out one buffer whose capacity doubles from 1024: 3000 bytes get 4096.
 */
#include "net/common/DataTmp.h"

DataTmp* DataTmp::getInstance()
{
    static DataTmp instance;
    return &instance;
}

void DataTmp::setDataSize(int size)
{
    if (size <= m_nDataSize) return;
    while (m_nDataSize < size) m_nDataSize *= 2;
    m_data.reset(new char[m_nDataSize]);
}
