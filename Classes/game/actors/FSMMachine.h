#pragma once

#include "engine/base/Object.h"

#include <map>
#include <memory>

class FSMMachine;

// One thing that an actor does. It never picks its successor: when it is done it calls `transformState`.
class FSMState : public Object
{
public:
    FSMState(int id, FSMMachine* machine) : m_id(id), m_machine(machine) {}

    int getId() const { return m_id; }
    FSMMachine* getFSMMachine() const { return m_machine; }

    virtual void onEnter() {}
    virtual void onEnterAgain() {}   // it is asked for while it is the current one
    virtual void onExit() {}

private:
    const int m_id;
    FSMMachine* const m_machine;
};

// The owner of a machine, who knows which state follows which.
class IFSMController
{
public:
    virtual ~IFSMController() = default;

    virtual void onStateEntered(int id) {}
    virtual void onStateExited(int id) {}
    virtual void onStateTransform(int leftId) = 0;   // a state has ended itself, and none is current
};

// Runs one of its states at a time. States and controller may call it from within any of its calls.
class FSMMachine
{
public:
    static constexpr int NoState = 0xFFFFFF;

    explicit FSMMachine(IFSMController* controller) : m_controller(controller) {}

    // A state with the same id is replaced. The current one is neither replaced nor removed.
    void registerState(std::unique_ptr<FSMState> state);
    void unregisterState(int id);          // unused
    FSMState* getStatePtr(int id) const;   // null when there is none

    bool setCurrentState(int id);   // whether that was a change
    void transformState();          // ends the current state and lets the controller choose the next
    // Calls a method of that state, current or not. A state of another class ignores the call.
    template <class State, class Value>
    void sendMessage(int stateId, void (State::*message)(Value), std::type_identity_t<Value> value)
    {
        if (auto* state = dynamic_cast<State*>(getStatePtr(stateId)))
            (state->*message)(std::forward<Value>(value));
    }
    void update(float seconds);

    bool isRunning() const { return m_current != nullptr; }
    int getCurrentState() const { return m_current ? m_current->getId() : NoState; }
    int getLastState() const { return m_lastId; }   // unused

private:
    IFSMController* const m_controller;
    std::map<int, std::unique_ptr<FSMState>> m_states;
    FSMState* m_current = nullptr;
    int m_lastId = NoState;
};
