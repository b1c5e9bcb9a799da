#include "engine/input/KeyDispatcher.h"

KeyDispatcher& KeyDispatcher::get()
{
    static auto& dispatcher = *new KeyDispatcher;
    return dispatcher;
}

void KeyDispatcher::add(KeyDelegate*) {}
void KeyDispatcher::remove(KeyDelegate*) {}
void KeyDispatcher::deliver(int) {}
