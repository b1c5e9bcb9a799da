#pragma once

// Who hears keys and the game pad. Every registered delegate gets every call.
class KeyDelegate
{
public:
    virtual void keyBackClicked() {}
    virtual void keyMenuClicked() {}
    virtual void onPSPOprateButtonDir(int bits, int pressed) {}
    virtual int onPSPOprateButtonClick(int index) { return 0; }   // 1: used
    virtual void onPSPButtonClick(int index) {}
    virtual void onPSPOprateButtonCanel() {}

protected:
    ~KeyDelegate() = default;
};

class KeyDispatcher
{
public:
    static KeyDispatcher& get();

    void add(KeyDelegate* delegate);   // an Object, held weakly
    void remove(KeyDelegate* delegate);

    // An Android key code, positive for down, negative for up.
    void deliver(int keyCode);
};
