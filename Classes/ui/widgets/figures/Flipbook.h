#pragma once

#include "engine/scene/Sprite.h"

#include <deque>

// Large numbered pictures in a loop, ten a second: Flipbook::create("alchemist/%d.png", 1, 13). Each is read
// when its turn first comes, so that the window opens at once, and all leave the texture cache with the book.
class Flipbook : public Sprite
{
public:
    static Flipbook* create(const std::string& format, int first, int last);
    ~Flipbook() override;

    bool init(const std::string& format, int first, int last);

private:
    void turn();

    std::deque<std::string> m_files;   // the next one first
};
