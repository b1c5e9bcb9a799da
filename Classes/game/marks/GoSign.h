#pragma once

#include "engine/scene/Sprite.h"

// The arrow that urges the hero on: it swings to the right and back for ever.
class GoSign : public Sprite
{
public:
    static constexpr const char* Picture = "battleNumber/go.png";

    static GoSign* create();   // in the upper middle of the screen
    bool init() override;

    void leaveWith(const std::string& words);   // shows them there for three more swings, and goes

private:
    void moveToMiddle();
};
