/*
 * Starts at most one waiting tip a frame and keeps up to 20 in flight. The job stops itself when
 * the queue is empty, and AddTextTip schedules it again.
 */
#include "ui/widgets/notices/TextTipManager.h"

namespace
{
constexpr std::size_t MaxRunning = 20;
constexpr float Distance = 23;   // between two tips, so that both can be read
}

TextTipManager* TextTipManager::GetInstance()
{
    static auto& instance = *new TextTipManager;
    return &instance;
}

void TextTipManager::AddTextTip(texttip* tip)
{
    m_waiting.push_back(tip);
    Scheduler::get().schedule({this, &TextTipManager::startNext}, 0);
}

void TextTipManager::startNext()
{
    std::erase(m_waiting, nullptr);
    std::erase(m_running, nullptr);
    if (m_waiting.empty()) return Scheduler::get().cancel(this, MethodKey(&TextTipManager::startNext));
    if (m_running.size() >= MaxRunning) return;

    texttip* next = m_waiting.front().get();
    m_waiting.erase(m_waiting.begin());
    next->doProcess();
    // Only tips that already run are pushed, so the new one joins the list afterwards.
    if (const int push = getNeedRefereshOffsetY(next->getPosition()); push > 0)
        for (auto& tip : m_running) tip->refereshAddPosition({0, float(push)});
    m_running.push_back(next);
}

int TextTipManager::getNeedRefereshOffsetY(Point point) const
{
    // If the last tip is 10 above the new one's place, 23 - 10 = 13 is still needed; from 23 on
    // nobody moves.
    return m_running.empty() ? 0 : int(Distance - (m_running.back()->getPositionY() - point.y));
}
