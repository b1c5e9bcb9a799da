/*
 * Checks the order in which a state machine calls its states and its controller. The states and
 * the fixture, which is the controller, append words to one shared string, so a single comparison
 * covers both who was called and when. That string outlives a test, so the fixture empties it once
 * the states are registered.
 */
#include "game/actors/FSMMachine.h"

#include <gtest/gtest.h>

namespace
{
std::string calls;

struct State : FSMState
{
    using FSMState::FSMState;
    void note(const std::string& what) { calls += what + std::to_string(getId()) + " "; }
    void onEnter() override
    {
        note("enter");
        if (getId() == 9) getFSMMachine()->transformState();   // it has nothing to do
    }
    void onEnterAgain() override { note("again"); }
    void onExit() override { note("exit"); }
    void hear(int number) { note("message" + std::to_string(number) + " to "); }
};

struct FSMMachineTest : testing::Test, IFSMController
{
    FSMMachineTest()
    {
        for (int id : {7, 8, 9}) machine.registerState(std::make_unique<State>(id, &machine));
        calls.clear();
    }
    void onStateEntered(int id) override { calls += "entered" + std::to_string(id) + " "; }
    void onStateExited(int id) override { calls += "exited" + std::to_string(id) + " "; }
    void onStateTransform(int id) override
    {
        EXPECT_EQ(machine.getCurrentState(), FSMMachine::NoState);
        EXPECT_EQ(machine.getLastState(), id);
        machine.setCurrentState(successor);
    }

    FSMMachine machine{this};
    int successor = 7;
};
}

TEST_F(FSMMachineTest, TellsStatesBeforeItsController)
{
    EXPECT_TRUE(machine.setCurrentState(7));
    EXPECT_FALSE(machine.setCurrentState(7));
    EXPECT_FALSE(machine.setCurrentState(1));
    // The message reaches state 8 although 7 is current. Id 1 was not registered, so the next
    // message leaves no trace.
    machine.sendMessage(8, &State::hear, 5);
    machine.sendMessage(1, &State::hear, 5);
    EXPECT_TRUE(machine.setCurrentState(8));
    EXPECT_EQ(calls, "enter7 entered7 again7 message5 to 8 exit7 exited7 enter8 entered8 ");
}

TEST_F(FSMMachineTest, AStateMayEndWhileItIsEntered)
{
    machine.setCurrentState(9);
    // State 9 ends inside its own enter, so the controller hears neither entered9 nor exited9.
    // State 7 is entered within that call, and the outer call then reports the current state
    // again, hence the second entered7.
    EXPECT_EQ(std::exchange(calls, ""), "enter9 exit9 enter7 entered7 entered7 ");
    successor = FSMMachine::NoState;
    machine.setCurrentState(9);
    EXPECT_EQ(calls, "exit7 exited7 enter9 exit9 ");
    EXPECT_FALSE(machine.isRunning());
}
