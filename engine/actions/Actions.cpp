/*
 * Builds the actions that a node can run. Many are a Tween, whose begin function reads the node
 * when the action starts and returns a setter, which is then called with the progress. Sequence,
 * Spawn and Repeat drive other actions through start, step and stop, and pass on the time that
 * these leave over. New actions are autoreleased, so whoever keeps one beyond the draining of the
 * pool must hold a reference, as the groups do.
 */
#include "engine/actions/Actions.h"

#include "engine/render/Animation.h"
#include "engine/scene/RadialProgress.h"

namespace
{
template <class T>
T* pooled(T* action)
{
    action->autorelease();
    return action;
}

// Brings its node from where it is to an end: `begin` reads the start and answers what sets the node by the
// progress.
class Tween : public TimedAction
{
public:
    using Set = std::function<void(float progress)>;
    using Begin = std::function<Set(Node* node)>;

    Tween(float seconds, Begin begin) : TimedAction(seconds), m_begin(std::move(begin)) {}

private:
    void onStart() override
    {
        TimedAction::onStart();
        // Read anew at each start, so a repeated moveBy goes on from where the round before it
        // ended. Without a node m_set isn't needed, as TimedAction::onStep then leaves out
        // onProgress.
        if (Node* node = getNode()) m_set = m_begin(node);
    }
    void onProgress(Node*, float progress) override { m_set(progress); }

    Begin m_begin;
    Set m_set;
};

TimedAction* tween(float seconds, Tween::Begin begin)
{
    return pooled(new Tween(seconds, std::move(begin)));
}

Point between(Point from, Point to, float progress)
{
    // std::lerp gives exactly `to` at a progress of 1, so a move ends without a rounding error.
    return {std::lerp(from.x, to.x, progress), std::lerp(from.y, to.y, progress)};
}

class Wait : public TimedAction
{
public:
    using TimedAction::TimedAction;

private:
    void onProgress(Node*, float) override {}
};

class Blink : public TimedAction
{
public:
    Blink(float seconds, int times) : TimedAction(seconds), m_times(times) {}

private:
    void onProgress(Node* node, float progress) override
    {
        float blinks = progress * m_times;
        // Each blink is hidden in its first half and visible in its second: with 3 blinks,
        // progress 0.1 gives 0.3, hidden, and 0.25 gives 0.75, visible. At 1 the fraction is 0,
        // hence the separate test.
        node->setVisible(progress == 1 || blinks - std::floor(blinks) > 0.5f);
    }
    void onStop() override
    {
        if (Node* node = getNode()) node->setVisible(true);
    }

    int m_times;
};

class SetVisible : public Action
{
public:
    explicit SetVisible(bool visible) : m_visible(visible) {}

private:
    double onStep(double seconds) override
    {
        if (Node* node = getNode()) node->setVisible(m_visible);
        // Takes no time, so all the seconds go on to the next step.
        return seconds;
    }

    bool m_visible;
};

class Group : public Action
{
public:
    explicit Group(const std::vector<Action*>& parts)
    {
        for (Action* part : parts)
            if (part) m_parts.push_back(part);
    }

protected:
    void onStart() override
    {
        // `start` only resets a part, whose onStart waits for its first step. That is why a later
        // part of a Sequence reads the node as the earlier ones have left it.
        for (auto& part : m_parts) part->start(getNode());
    }
    void onStop() override
    {
        for (auto& part : m_parts) part->stop();
    }

    std::vector<RefPtr<Action>> m_parts;
};

class Sequence : public Group
{
public:
    using Group::Group;

private:
    void onStart() override
    {
        Group::onStart();
        m_current = 0;
    }
    double onStep(double seconds) override
    {
        for (; m_current < m_parts.size(); ++m_current)
        {
            // With wait(0.4) before moveBy(0.2), a step of 0.5 leaves 0.1 after the wait, which
            // takes the move half way in the same frame.
            seconds = m_parts[m_current]->step(seconds);
            if (seconds < 0 || isDone()) return Goes;   // a call may have stopped it
        }
        return seconds;
    }

    std::size_t m_current = 0;
};

class Spawn : public Group
{
public:
    using Group::Group;

private:
    double onStep(double seconds) override
    {
        // The group ends with its longest part, so the smallest rest counts: parts of 0.3 and 0.5
        // in one step of 1 leave 0.7 and 0.5, and the answer is 0.5.
        double least = seconds;
        bool goes = false;
        for (auto& part : m_parts)
        {
            // Another step would make a finished part act a second time.
            if (part->isDone()) continue;
            double left = part->step(seconds);
            if (isDone()) return Goes;
            if (left < 0)
                goes = true;
            else
                least = std::min(least, left);
        }
        return goes ? Goes : least;
    }
};

class Repeat : public Action
{
public:
    static constexpr int Forever = -1;

    Repeat(Action* action, int times) : m_action(action), m_times(times) {}

private:
    void onStart() override
    {
        m_rounds = m_times;
        m_action->start(getNode());
    }
    double onStep(double seconds) override
    {
        while (m_rounds != 0)
        {
            double left = m_action->step(seconds);
            if (left < 0 || isDone()) return Goes;
            // Forever is never counted down. An action of 0.4 in a step of 1 leaves 0.6, then 0.2,
            // with which the third round begins.
            if (m_rounds != Forever && --m_rounds == 0) return left;
            m_action->start(getNode());
            // Without this, a repeatForever of a call would never leave the loop.
            if (left >= seconds) return Goes;   // a round without length: one in each frame
            seconds = left;
        }
        return seconds;
    }
    void onStop() override { m_action->stop(); }

    RefPtr<Action> m_action;
    int m_times, m_rounds = 0;
};
}

namespace act
{
TimedAction* wait(float seconds)
{
    return pooled(new Wait(seconds));
}

TimedAction* moveTo(float seconds, Point to)
{
    return tween(seconds, [=](Node* node) {
        return [=, from = node->getPosition()](float t) { node->setPosition(between(from, to, t)); };
    });
}

TimedAction* moveBy(float seconds, Point offset)
{
    return tween(seconds, [=](Node* node) {
        return
            [=, from = node->getPosition()](float t) { node->setPosition(between(from, from + offset, t)); };
    });
}

TimedAction* jumpBy(float seconds, Point offset, float height, int jumps)
{
    return tween(seconds, [=](Node* node) {
        return [=, from = node->getPosition()](float t) {
            // The fraction of the current jump. 4 * jump * (1 - jump) is 0 at both ends and 1 in
            // the middle, so with 2 jumps the node is at full height at t = 0.25 and back on its
            // line at 0.5.
            float jump = t * jumps - std::floor(t * jumps);
            node->setPosition(between(from, from + offset, t) + Point{0, height * 4 * jump * (1 - jump)});
        };
    });
}

TimedAction* bezierBy(float seconds, Point control1, Point control2, Point end)
{
    return tween(seconds, [=](Node* node) {
        return [=, from = node->getPosition()](float t) {
            float u = 1 - t;
            // A cubic Bézier curve with its points relative to `from`, so the first one is zero
            // and drops out. At t = 0.5 the others weigh 0.375, 0.375 and 0.125.
            node->setPosition(
                from + control1 * (3 * u * u * t) + control2 * (3 * u * t * t) + end * (t * t * t));
        };
    });
}

TimedAction* scaleTo(float seconds, float scale)
{
    return scaleTo(seconds, scale, scale);
}

TimedAction* scaleTo(float seconds, float x, float y)
{
    return tween(seconds, [=](Node* node) {
        return [=, from = Point{node->getScaleX(), node->getScaleY()}](float t) {
            Point scale = between(from, {x, y}, t);
            node->setScaleX(scale.x);
            node->setScaleY(scale.y);
        };
    });
}

TimedAction* rotateTo(float seconds, float degrees)
{
    return tween(seconds, [=](Node* node) {
        // From 350 to 10 degrees the difference is -340, whose remainder is 20. The turn then runs
        // from -10 to 10 and ends at exactly `degrees`.
        float way = std::remainder(degrees - node->getRotation(), 360.0f);
        return [=](float t) { node->setRotation(std::lerp(degrees - way, degrees, t)); };
    });
}

TimedAction* rotateBy(float seconds, float degrees)
{
    return tween(seconds, [=](Node* node) {
        // Without whole turns: after hours of them a float would lose the degrees.
        const float from = std::fmod(node->getRotation(), 360.0f);
        return [=](float t) { node->setRotation(from + degrees * t); };
    });
}

TimedAction* fadeIn(float seconds)
{
    return tween(seconds, [](Node* node) { return [=](float t) { node->setOpacity(int(255 * t)); }; });
}

TimedAction* fadeOut(float seconds)
{
    return tween(seconds, [](Node* node) { return [=](float t) { node->setOpacity(int(255 * (1 - t))); }; });
}

TimedAction* fadeTo(float seconds, int opacity)
{
    return tween(seconds, [=](Node* node) {
        return [=, from = node->getOpacity()](float t) {
            node->setOpacity(int(std::lerp(float(from), float(opacity), t)));
        };
    });
}

TimedAction* blink(float seconds, int times)
{
    return pooled(new Blink(seconds, times));
}

Action* show()
{
    return pooled(new SetVisible(true));
}

Action* hide()
{
    return pooled(new SetVisible(false));
}

TimedAction* animate(Animation* animation)
{
    // The null can be handed on: sequence, spawn, repeat and ActionManager::run accept it.
    if (!animation) return nullptr;
    return tween(animation->getSeconds(), [held = RefPtr(animation)](Node* node) {
        // For a node that isn't a Sprite the cast gives null, and the action only lets its time
        // pass.
        return [held, sprite = dynamic_cast<Sprite*>(node)](float t) {
            auto& frames = held->getFrames();
            if (!sprite || frames.empty()) return;
            // With 4 frames, t = 0.5 shows index 2, while t = 1 gives 4 and is held to 3. An empty
            // list has to be turned away first, as its size() - 1 would wrap round.
            SpriteFrame* frame = frames[std::min(std::size_t(t * frames.size()), frames.size() - 1)];
            if (!sprite->isFrameDisplayed(frame)) sprite->setFrame(frame);
        };
    });
}

TimedAction* progressTo(float seconds, float percentage)
{
    return tween(seconds, [=](Node* node) {
        auto* progress = dynamic_cast<RadialProgress*>(node);
        return [=, from = progress ? progress->getPercentage() : 0](float t) {
            if (progress) progress->setPercentage(std::lerp(from, percentage, t));
        };
    });
}

Action* easeOut(TimedAction* action)
{
    action->easeOut();
    return action;
}

Action* sequence(const std::vector<Action*>& steps)
{
    return pooled(new Sequence(steps));
}

Action* spawn(const std::vector<Action*>& actions)
{
    return pooled(new Spawn(actions));
}

Action* repeat(Action* action, int times)
{
    return action ? pooled(new Repeat(action, times)) : nullptr;
}

Action* repeatForever(Action* action)
{
    return repeat(action, Repeat::Forever);
}
}
