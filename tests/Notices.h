#pragma once

#include "common/Notices.h"

#include <list>

// A notice and its value as text: "UI 511 2".
std::string noticeOf(auto notice, int value = 0)
{
    return busOf(notice).name + (" " + std::to_string(int(notice))) + " " + std::to_string(value);
}

// Writes down what is posted on some buses, as noticeOf does.
class HeardNotices
{
public:
    HeardNotices(std::initializer_list<const char*> buses)
    {
        constexpr int End = 2048;   // far above the number of every notice
        for (const char* bus : buses)
            for (int notice = 0; notice < End; ++notice)
            {
                RefPtr<Ear> ear = new Ear(*this, std::string(bus) + " " + std::to_string(notice));
                ear->release();
                MessageSystem::getInstance(bus)->addObserver(notice, ear.get(), &Ear::hear);
                m_ears.push_back(ear);
            }
    }
    std::vector<std::string> take() { return std::exchange(m_heard, {}); }

private:
    struct Ear : Object
    {
        Ear(HeardNotices& notices, std::string name) : notices(notices), name(std::move(name)) {}
        void hear(int value) { notices.m_heard.push_back(name + " " + std::to_string(value)); }

        HeardNotices& notices;
        std::string name;
    };

    std::vector<std::string> m_heard;
    std::vector<RefPtr<Ear>> m_ears;
};
