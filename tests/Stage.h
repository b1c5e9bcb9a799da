#pragma once

#include "app/Window.h"
#include "engine/base/Color.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Director.h"
#include "engine/scene/View.h"

#include <gtest/gtest.h>

// A running scene on an unseen frame of 960 x 640, for tests that draw, touch or wait.
class Stage : public testing::Test
{
protected:
    Stage()
    {
        static Window& shared = *new Window(960, 640, "test");   // one for the whole program
        window = &shared;
        View::get().setDesignSize(960, 640, View::ShowAll);
        Director::get().runScene(scene = Scene::create());
        step();
    }
    ~Stage() override
    {
        Director::get().runScene(Scene::create());
        step();
    }

    void step(float seconds = 1.0f / 60) { Director::get().frame(seconds); }
    void steps(int count)
    {
        while (count-- > 0) step();
    }

    // One finger, in design points.
    void press(float x, float y) { TouchDispatcher::get().begin(0, {x, y}); }
    void slide(float x, float y) { TouchDispatcher::get().move(0, {x, y}); }
    void lift(float x, float y) { TouchDispatcher::get().end(0, {x, y}); }
    void tap(float x, float y)
    {
        press(x, y);
        lift(x, y);
    }

    // What was drawn at a design point, in the last frame.
    Color4 pixel(int x, int y)
    {
        uint32_t value = window->readPixels()[std::size_t(639 - y) * 960 + x];
        return {uint8_t(value), uint8_t(value >> 8), uint8_t(value >> 16), uint8_t(value >> 24)};
    }

    Scene* scene;
    Window* window;
};
