/*
 * Makes the root of the world, as large as the director's window, and gives its transform to the
 * renderer before the children are visited.
 */
#include "engine/scene/Scene.h"

#include "engine/render/Renderer.h"
#include "engine/scene/Director.h"
#include "engine/scene/View.h"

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

void Scene::fitToView()
{
    if (!View::IsOpenViewExternMode()) return;
    // Scaling goes about the anchor, so at the lower left corner the offset alone decides where
    // that corner lands.
    setAnchorPoint({0, 0});
    setPosition(View::GetXoffset(), View::GetYoffset());
    bool uniform = View::Getlocal()->getPolicy() == View::ShowAll;
    setScaleX(uniform ? View::GetViewScale() : View::GetViewXScale());
    setScaleY(uniform ? View::GetViewScale() : View::GetViewYScale());
}
