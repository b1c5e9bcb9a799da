#include "engine/scene/Director.h"

#include "engine/render/Renderer.h"
#include "engine/scene/Application.h"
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

void Director::enterNextScene()
{
    if (!m_next) return;
    endScene();
    m_running = m_next;
    m_running->retain();
    m_next = nullptr;
    m_running->onEnter();
}

void Director::endScene()
{
    if (!m_running) return;
    m_running->onExit();
    m_running->cleanup();
    m_running->release();
    m_running = nullptr;
}

void Director::frame(float seconds)
{
    if (m_ended) return;
    if (m_animating)
    {
        enterNextScene();
        Scheduler::get().tick(seconds);
        Renderer& renderer = Renderer::get();
        renderer.beginFrame();
        if (m_running) m_running->visit();
        renderer.endFrame();
        drainPool();
    }
    if (m_ending) close();
}

void Director::close()
{
    if (std::exchange(m_ended, true)) return;
    endScene();
    m_next = nullptr;
    drainPool();
    Application::end();
}

Size Director::getWindowSize() const
{
    return View::get().getDesignSize();
}
