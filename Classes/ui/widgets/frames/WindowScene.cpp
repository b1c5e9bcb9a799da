/*
 * Chooses the scene that windows are put on, and adds a window there unless its tag is taken.
 */
#include "ui/widgets/frames/WindowScene.h"

#include "engine/scene/Director.h"
#include "game/world/World.h"

Node* windowScene()
{
    Node* scene = World::getInstance()->getScene();
    return scene ? scene : Director::get().getRunningScene();
}

void addNodeToScene(Node* node, int tag)
{
    Node* scene = windowScene();
    // Without any scene nothing is added either.
    if (scene && (tag == Node::NoTag || !scene->getChildByTag(tag))) put(scene, node).tag(tag);
}
