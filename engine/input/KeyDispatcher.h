#pragma once

#include "engine/base/WeakPtr.h"

#include <vector>

// The Android codes of the keys that mean something here.
namespace AndroidKey
{
inline constexpr int Back = 4, Up = 19, Down = 20, Left = 21, Right = 22, Centre = 23, Menu = 82, A = 96,
                     B = 97, X = 99, Y = 100, L1 = 102, Start = 108, Select = 109;
}

// Who hears keys and the game pad. Every registered delegate gets every call.
class KeyDelegate
{
public:
    virtual void keyBackClicked() {}
    virtual void keyMenuClicked() {}
    // A direction's bit when it is pressed; the bits to keep when it is released.
    virtual void onPSPOprateButtonDir(int bits, int pressed) {}
    virtual int onPSPOprateButtonClick(int index) { return 0; }   // 1: used
    virtual void onPSPButtonClick(int index) {}   // 0 and 1 items, -1 confirm, -2 cancel, -3 leave
    virtual void onPSPOprateButtonCanel() {}      // unused

protected:
    ~KeyDelegate() = default;
};

class KeyDispatcher
{
public:
    static KeyDispatcher& get();

    void add(KeyDelegate* delegate);   // an Object, held weakly
    void remove(KeyDelegate* delegate);

    // An Android key code, positive for down, negative for up; without the repeats of a key that is held.
    void deliver(int keyCode);

private:
    template <class Call, class... Arguments>
    void callDelegates(Call call, Arguments... arguments);

    std::vector<WeakPtr<KeyDelegate>> m_delegates;
    bool m_shifted = false;   // L1 is held
};
