#include "engine/scene/Director.h"

#include "engine/render/Renderer.h"
#include "engine/scene/View.h"

Director& Director::get()
{
    static auto& director = *new Director;
    return director;
}

void Director::runScene(Scene* scene)
{
    m_next = scene;
}

void Director::changeScene()
{
    if (!m_next) return;
    RefPtr<Scene> next = std::exchange(m_next, nullptr);
    if (RefPtr<Scene> old = std::exchange(m_running, nullptr))
    {
        old->onExit();
        old->cleanup();
    }
    m_running = next;
    next->onEnter();
}

void Director::frame(float seconds)
{
    if (m_ended || !m_animating) return;
    changeScene();
    Scheduler::get().tick(seconds);
    Renderer& renderer = Renderer::get();
    renderer.beginFrame();
    if (m_running) m_running->visit();
    renderer.endFrame();
    drainPool();
    if (m_ending) close();
}

void Director::close()
{
    m_ended = true;
    m_next = nullptr;
    if (RefPtr<Scene> old = std::exchange(m_running, nullptr))
    {
        old->onExit();
        old->cleanup();
    }
    drainPool();
}

Size Director::getWindowSize() const
{
    return View::get().getDesignSize();
}

Size Director::getFrameSize() const
{
    return View::get().getFrameSize();
}
