#pragma once

#include "game/actors/Actor.h"

class Sprite;

// An opponent's portrait, name and HP at the top of the screen. It extends to the left of its place.
class CharacterHead : public Node, public IActorHandler
{
public:
    static CharacterHead* create(const std::string& text, int sex, int occupation);
    bool init(const std::string& text, int sex, int occupation);

    void setHpRatio(float ratio);         // shows in the next frame
    void setHpRatioAtOnce(float ratio);   // unused

    void onActorChangeHP(Actor* actor) override;
    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

private:
    Sprite* addPicture(const std::string& file, Point place, int zOrder);
    void show(float ratio);

    Sprite* m_bar = nullptr;
    Rect m_fullBar;
    float m_shown = 1, m_target = 1;
};
