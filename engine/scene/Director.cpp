#include "engine/scene/Director.h"

#include "engine/base/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Application.h"
#include "engine/scene/View.h"

namespace
{
constexpr float StepLength = 0.05f, LongFrame = 0.1f, Pause = 1;   // seconds
constexpr int64_t MostWork = 50'000;                               // ticks
}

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
        pass(seconds);
        Renderer& renderer = Renderer::get();
        renderer.beginFrame();
        if (m_running) m_running->visit();
        renderer.endFrame();
        drainPool();
    }
    if (m_ending) close();
}

// A frame longer than `Pause` passes in one step: nobody could have played meanwhile. So does what is left
// when the steps take too long, or each frame would be longer than the one before.
void Director::pass(float seconds)
{
    const int64_t start = clockTicks();
    auto isLong = [&] { return m_stepwise && seconds > LongFrame && seconds <= Pause; };
    for (; isLong() && clockTicks() - start < MostWork; seconds -= StepLength)
    {
        m_catchingUp = true;
        step(StepLength);
        drainPool();
    }
    m_catchingUp = false;
    step(seconds);
}

void Director::step(float seconds)
{
    enterNextScene();
    Scheduler::get().tick(seconds);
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
