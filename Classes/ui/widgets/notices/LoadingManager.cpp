/*
 * Holds one invisible layer in the scene for each wait and ends it by a reply, a time limit, the
 * loss of the connection or the end of its scene. All these ways lead to end(), which takes the
 * wait off the list before it calls back, so each callback gets one answer. The list holds the
 * layers weakly; the scene owns them. The busy animation is shared by all waits and goes with the
 * last.
 */
#include "ui/widgets/notices/LoadingManager.h"

#include "engine/base/Missing.h"
#include "engine/scene/Director.h"
#include "engine/scene/Layer.h"
#include "net/NetMediator.h"
#include "net/common/PacketHead.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr int BusyEffect = 160;
}

// One wait. It ends with its scene, if not before.
class Loading : public Layer
{
public:
    Loading(Handler<int> callback, int id, int request)
        : callback(std::move(callback)),
          id(id),
          request(request)
    {}

    // For a wait with id 210 and request 200, a reply 200 with result 0 changes nothing, while 200
    // with result 7 ends it.
    bool isEndedBy(int reply, int result) const { return reply == id || (result && reply == request); }

    void timeOut() { LoadingManager::Instance()->end(this, LoadingManager::TimedOut); }
    void runOut()
    {
        reportMissing("reply", id);
        timeOut();
    }
    bool touchBegan(Touch*) override { return true; }
    void onExit() override
    {
        Layer::onExit();
        timeOut();
    }

    const Handler<int> callback;
    const int id, request;
};

LoadingManager* LoadingManager::Instance()
{
    // It is not deleted, so layers that leave their scene during shutdown can still call it.
    static auto& instance = *new LoadingManager;
    return &instance;
}

void LoadingManager::Enter(Handler<int> callback, int id, float seconds, int request)
{
    Node* scene = windowScene();
    if (!scene) return;
    // Waits with an id outside this range are not for a message and begin without a connection,
    // too.
    const bool isMessage = id > 0 && id < PacketHead::MessageIds;
    const bool isLost = !NetMediator::getInstance()->getClient();
    if (isMessage && isLost) return runOnMainThread([=] { callback(TimedOut); });
    if (!scene->getChildByTag(SceneTag::BusyAnimation))
    {
        const auto [width, height] = Director::get().getWindowSize();
        Node* animation = putEffect(scene, BusyEffect, {width / 2, height / 3});
        if (!animation) animation = put(scene, Node::create());   // without one the waits count as lost
        animation->setTag(SceneTag::BusyAnimation);
    }
    Loading* loading = put(scene, created(new Loading(std::move(callback), id, request)));
    loading->takeTouches(TouchPriority::Wait);
    if (seconds >= 0) loading->scheduleOnce(&Loading::runOut, seconds);
    m_loadings.push_back(loading);
}

void LoadingManager::endWaits(int id, int result)
{
    // In another scene than before, whoever still waits would do so in vain.
    Node* scene = windowScene();
    // Enter puts the animation into the scene of the wait, so a scene without one is not the scene
    // in which the waits began.
    const bool isLost = scene && !scene->getChildByTag(SceneTag::BusyAnimation);
    for (auto& loading : std::vector(m_loadings))   // callbacks begin and end others
        if (loading && loading->isEndedBy(id, result))
            end(loading.get(), result);
        else if (loading && isLost)
            end(loading.get(), TimedOut);
}

void LoadingManager::onLoss()
{
    for (auto& loading : std::vector(m_loadings))
        if (loading) end(loading.get(), TimedOut);
}

bool LoadingManager::IsLoading() const
{
    return std::ranges::any_of(m_loadings, [](const auto& loading) { return bool(loading); });
}

void LoadingManager::end(RefPtr<Loading> loading, int result)
{
    // removeFromParent leads through onExit back to here, where the wait is no longer found, so it
    // is not answered twice. The RefPtr keeps the layer alive until the end.
    if (!std::erase(m_loadings, loading)) return;
    loading->callback(result);
    loading->removeFromParent();
    std::erase(m_loadings, nullptr);
    Node* scene = windowScene();
    // Asked after the callback: if that has begun another wait, the animation stays for it.
    if (!m_loadings.empty() || !scene) return;
    scene->removeChildByTag(SceneTag::BusyAnimation);
    if (result != TimedOut) put(scene, DoubleTapGuard::createForReply(DoubleTapGuard::ReactionTime));
}
