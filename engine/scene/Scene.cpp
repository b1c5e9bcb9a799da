#include "engine/scene/Scene.h"

#include "engine/render/Renderer.h"
#include "engine/scene/Director.h"

Scene* Scene::create()
{
    return created(new Scene);
}

Scene::Scene()
{
    m_isWorld = true;
    setAnchorPoint({0.5f, 0.5f});
    setIgnoreAnchorForPosition(true);
}

bool Scene::init()
{
    setContentSize(Director::get().getWindowSize());
    return true;
}

void Scene::visit()
{
    Renderer::get().setWorldTransform(getTransform());
    Node::visit();
}
