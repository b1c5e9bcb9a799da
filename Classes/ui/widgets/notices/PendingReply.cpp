/*
 * Keeps weak references to the waits in the order in which they began, so that a reply ends the
 * oldest match and a failed send the newest. Replies, losses and time-outs meet in finish, which
 * ends the wait before it reports an error.
 */
#include "ui/widgets/notices/PendingReply.h"

#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/notices/LoadingManager.h"

#include <ranges>

namespace
{
void close(Node* node)
{
    if (auto* window = dynamic_cast<GameWindow*>(node))
        window->close();
    else
        node->removeFromParent();
}
}

bool PendingReply::begin(int replyId, UIGButton* button, float seconds)
{
    if (isPending()) return false;
    m_replyId = replyId;
    m_button = button;
    if (button) button->setEnableTouch(false, true);
    s_pending.push_back(this);
    Scheduler::get().schedule({this, &PendingReply::timeOut}, seconds);
    return true;
}

void PendingReply::end()
{
    // A wait that is already over is left alone, so end may be called twice.
    if (std::exchange(m_replyId, NoReply) == NoReply) return;
    Scheduler::get().cancelAll(this);
    std::erase(s_pending, this);
    if (m_button) m_button->setEnableTouch(true, true);
}

void PendingReply::finish(int error)
{
    // Ending first lets the failure handler begin a new wait on the same object.
    end();
    if (error) m_failed(error);
}

void PendingReply::timeOut()
{
    finish(LoadingManager::TimedOut);
}

void PendingReply::endFirst(int id, int error)
{
    // The search below dereferences each entry, so dead ones must go first.
    std::erase(s_pending, nullptr);
    const auto first =
        std::ranges::find_if(s_pending, [id](auto& pending) { return pending->m_replyId == id; });
    if (first != s_pending.end()) (*first)->finish(error);
}

void PendingReply::onUnsent(int id)
{
    for (const auto& pending : s_pending | std::views::reverse)
        if (pending && pending->m_replyId == id) return pending->timeOut();
}

void PendingReply::onLoss()
{
    // A copy, as each time-out erases from the list and its handler may begin or end other waits.
    for (const auto& pending : std::vector(s_pending))
        if (pending && pending->isPending()) pending->timeOut();
}

void closeUnlessAnswered(Node* window, int replyId, float seconds)
{
    auto onEnd = [window](int error) {
        if (error && window->isRunning()) close(window);
    };
    LoadingManager::Instance()->Enter({window, onEnd}, replyId, seconds);
}
