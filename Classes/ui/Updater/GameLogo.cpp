#include "ui/Updater/GameLogo.h"

#include "common/nodes/Screen.h"
#include "engine/render/TextureCache.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "ui/Updater/DownloadUI.h"

Scene* GameLogo::scene()
{
    Scene* scene = Scene::create();
    scene->fitToView();
    put(scene, create());
    return scene;
}

GameLogo::~GameLogo()
{
    removeAllChildren();   // so that their pictures are unused
    TextureCache::get().removeUnused();
}

bool GameLogo::init()
{
    if (!Layer::init()) return false;
    takeTouches(-1);
    __initView();
    return true;
}

void GameLogo::__initView()
{
    const Rect screen = getWholeScreen();
    put(this, ColorLayer::create(White, screen.width, screen.height)).at(screen.x, screen.y).z(-2);
    m_logo = put(this, Sprite::create("/@logo.jpg")).center();
    m_platformLogo = put(this, Sprite::create("/@platformLogo.jpg")).center().visible(false);
    if (m_platformLogo) m_logos = 2;
    schedule(&GameLogo::__update, 3);
}

// Black behind the logos; the margins of a frame of another aspect stay white.
void GameLogo::draw()
{
    fillRect({0, 0, getContentSize().width, getContentSize().height}, Black);
}

void GameLogo::__update()
{
    if (--m_logos == 0)
    {
        unschedule(&GameLogo::__update);
        Director::get().runScene(DownloadUI::scene());
        return;
    }
    if (m_logo) m_logo->setVisible(false);
    m_platformLogo->setVisible(true);
}
