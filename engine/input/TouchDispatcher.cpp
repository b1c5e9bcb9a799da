#include "engine/input/TouchDispatcher.h"

TouchDispatcher& TouchDispatcher::get()
{
    static auto& dispatcher = *new TouchDispatcher;
    return dispatcher;
}

void TouchDispatcher::addTargeted(TouchDelegate*, int, bool) {}
void TouchDispatcher::addUntargeted(TouchDelegate*, int) {}
void TouchDispatcher::remove(TouchDelegate*) {}
void TouchDispatcher::setPriority(TouchDelegate*, int) {}
void TouchDispatcher::begin(int, Point) {}
void TouchDispatcher::move(int, Point) {}
void TouchDispatcher::end(int, Point) {}
void TouchDispatcher::cancel(int, Point) {}
