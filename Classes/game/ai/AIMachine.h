#pragma once

#include <array>
#include <memory>

// One thing that an actor who is steered by the computer is about to do. It gives its actor commands, and
// the actor tells it when they are through.
class AIState
{
public:
    virtual ~AIState() = default;

    virtual void Enter() { restart(); }
    virtual void Exit() { restart(); }
    virtual void Update(float seconds)
    {
        if (!m_paused && IsDelayTimeUp(seconds)) think(seconds);
    }

    virtual void OnMoveUp() = 0;
    virtual void OnAttackUp() = 0;
    virtual void OnAttackedUp() = 0;   // the actor has recovered from a hit
    virtual void OnIceUp() = 0;        // unused

    void Pause() { m_paused = true; }
    void Resume() { m_paused = false; }
    bool IsPause() const { return m_paused; }   // unused

protected:
    virtual void think(float seconds) {}   // in every frame after the delay, unless it is paused

    void SetDelayTime(float seconds) { m_delay = seconds; }   // counted from the entry
    bool IsDelayTimeUp(float seconds)
    {
        m_elapsed += seconds;
        return m_elapsed >= m_delay;
    }

private:
    void restart()
    {
        m_paused = false;
        m_elapsed = 0;
    }

    float m_delay = 0, m_elapsed = 0;
    bool m_paused = false;
};

// Holds a state in each slot of an enumeration that ends with Count, one of which may be the current one.
template <class State, class Slot>
class AIMachine
{
public:
    // A change to the current state starts it anew. After one to an empty slot the old state stays.
    void ChangeState(Slot slot)
    {
        if (m_current) m_current->Exit();
        State* next = GetState(slot);
        if (!next) return;
        m_current = next;
        next->Enter();
    }
    void Update(float seconds)
    {
        if (m_current) m_current->Update(seconds);
    }
    void PauseState()
    {
        if (m_current) m_current->Pause();
    }
    void ResumeState()
    {
        if (m_current) m_current->Resume();
    }

    State* GetCurState() const { return m_current; }
    State* GetState(Slot slot) const { return has(slot) ? m_slots[std::size_t(slot)].get() : nullptr; }

protected:
    void SetState(Slot slot, std::unique_ptr<State> state)
    {
        if (!has(slot) || !state) return;
        if (m_current == GetState(slot)) m_current = nullptr;
        m_slots[std::size_t(slot)] = std::move(state);
    }

private:
    static bool has(Slot slot) { return std::size_t(slot) < std::size_t(Slot::Count); }

    std::array<std::unique_ptr<State>, std::size_t(Slot::Count)> m_slots;
    State* m_current = nullptr;
};
