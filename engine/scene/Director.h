#pragma once

#include "engine/scene/Scene.h"

class View;

// Runs the scenes, frame by frame.
class Director
{
public:
    static Director& get();

    void setView(View* view) { m_view = view; }
    View* getView() const { return m_view; }   // null before the start

    // Takes over at the start of the next frame; of several in one frame the last counts.
    void runScene(Scene* scene);
    // Null before the first scene. One that is taken down is still the running one, destructors included.
    Scene* getRunningScene() const { return m_running; }

    // One frame: scene change, time, drawing, pool. The program calls it with the time that has passed.
    void frame(float seconds);
    // From here on a frame that took long passes in several steps, as if it had been as many, and is drawn
    // once. So whoever moves meets what is in his way, and everything comes in its order.
    void setStepwise(bool stepwise) { m_stepwise = stepwise; }
    bool isCatchingUp() const { return m_catchingUp; }   // in those of the steps that nobody sees

    void startAnimation() { m_animating = true; }   // without it frames do nothing
    void stopAnimation() { m_animating = false; }
    void setAnimationInterval(double seconds) { m_interval = seconds; }
    double getAnimationInterval() const { return m_interval; }

    void end() { m_ending = !m_endless; }   // closes the application after this frame's calls
    void setEndless(bool endless) { m_endless = endless; }   // asking for the end does nothing
    bool hasEnded() const { return m_ended; }
    void close();   // like `end`, but at once: for the program's own end

    Size getWindowSize() const;   // design points
    Size getVisibleSize() const { return getWindowSize(); }

private:
    void pass(float seconds);
    void step(float seconds);
    void enterNextScene();
    void endScene();

    View* m_view = nullptr;
    Scene* m_running = nullptr;   // holds a reference
    RefPtr<Scene> m_next;
    bool m_animating = true, m_ending = false, m_ended = false, m_endless = false;
    bool m_stepwise = false, m_catchingUp = false;
    double m_interval = 1.0 / 60;
};
