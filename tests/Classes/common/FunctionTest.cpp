/*
 * Checks delegates that bind an object to one of its methods: how copies behave, what happens when
 * the object dies, and which misuse ends the process.
 */
#include "common/Function.h"

#include <gtest/gtest.h>

namespace
{
struct Plain   // no object of the engine's
{
    virtual ~Plain() = default;
    virtual int twice(int number) { return 2 * number; }
    int same(int number) { return number; }
    int seven() { return 7; }
};

struct Thrice : Plain
{
    int twice(int number) override { return 3 * number; }
};

struct Window : Object
{
    int close()
    {
        // The method destroys the very delegate that is calling it and gives up the window, yet
        // still counts afterwards. The call must therefore keep what it needs alive until the
        // method returns.
        delete clicked;
        release();
        return ++calls;
    }
    Function0<int>* clicked = new Function0<int>;
    int calls = 0;
};
}

TEST(Function, CopiesShareTheBindingUntilOneIsBoundAnew)
{
    Plain plain;
    Thrice thrice;
    Function1<int, int> call;
    EXPECT_TRUE(call.isNull());
    EXPECT_FALSE(call.isBinding(&plain));

    call.bind(&thrice, &Plain::twice);
    Function1<int, int> copy = call;
    // Assigning a delegate to itself must not lose the binding. The call is virtual, so 5 gives 15
    // through Thrice and not 10.
    call = *&call;
    EXPECT_EQ(call(5), 15);
    EXPECT_TRUE(copy.isBinding(&thrice));

    // A method may take fewer arguments than the call passes: the 5 is dropped. The copy keeps the
    // old binding.
    call.bind(&plain, &Plain::seven);
    EXPECT_EQ(call(5), 7);
    EXPECT_EQ(copy(5), 15);

    call.clear();
    EXPECT_TRUE(call.isNull());
    EXPECT_FALSE(copy.isNull());
}

TEST(Function, DoesNothingForAnObjectThatIsGone)
{
    auto* window = new Window;
    Function0<int> call;
    call.bind(window, &Window::close);
    *window->clicked = call;
    EXPECT_EQ((*window->clicked)(), 1);   // the call ends both the window and the delegate

    EXPECT_TRUE(call.isNull());
    EXPECT_EQ(call(), 0);
}

TEST(FunctionDeathTest, EndsTheProcessWhenItIsMisused)
{
    Function1<int, int> call;
    EXPECT_DEATH(call(1), "m_spImpl != NULL");
    EXPECT_DEATH(call.bind(static_cast<Plain*>(nullptr), &Plain::twice), "");
}
