#pragma once

#include "engine/scene/Layer.h"

class Scene;

// The first scene: the game's logo, then the platform's if the package has one, then the updater.
class GameLogo : public Layer
{
public:
    static Scene* scene();
    static GameLogo* create() { return created(new GameLogo); }
    ~GameLogo() override;
    bool init() override;

    void draw() override;
    bool touchBegan(Touch* touch) override { return isVisible(); }

private:
    void __initView();
    void __update();

    int m_logos = 1;   // still to show
    Node *m_logo = nullptr, *m_platformLogo = nullptr;
};
