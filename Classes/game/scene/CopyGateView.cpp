/*
 * Shows a portal and turns the hero's standing on it into a request to the server. update()
 * measures his distance while the shared flag s_bTrigget is clear; outside a siege a request sets
 * the flag, which stops the asking in every portal. onFailure() clears it and holds this portal
 * back until the hero has stepped off. In a siege requests leave the flag clear, so the portal
 * goes on asking until the reward notice sets it.
 */
#include "game/scene/CopyGateView.h"

#include "common/Notices.h"
#include "engine/render/TextureCache.h"
#include "game/actors/Player.h"
#include "game/ai/Sight.h"
#include "game/marks/GoSign.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "net/Requests.h"

namespace
{
constexpr int PortalModel = 10997;
constexpr float Radius = 80, GraceSeconds = 2;
constexpr float RefusalSeconds = 3600;   // a passage has no answer, and a time-out would be a refusal
}

bool circleContainPoint(Point center, float radius, Point point)
{
    // Doubling y stretches the flat ellipse back into a circle. With radius 80, a point 80 to the
    // side is inside, 40 above is still inside (2 * 40 = 80), and 41 above is not.
    return distance({center.x, 2 * center.y}, {point.x, 2 * point.y}) <= radius;
}

CopyGateView* CopyGateView::create(const CopyGateVo& gate)
{
    return created(new CopyGateView, gate);
}

std::vector<RefPtr<Object>> CopyGateView::preLoadResource()
{
    Avatar* figure = Avatar::create({PortalModel});
    figure->loadAnimation(Avatar::Stand, true);
    return {figure, TextureCache::get().load(GoSign::Picture)};
}

bool CopyGateView::init(const CopyGateVo& gate)
{
    m_targetMap = gate.mapId;
    m_figure =
        put(this, Avatar::createWithAsynch({PortalModel}, {this, &CopyGateView::onAvatarLoaded}, false));
    m_figure->loadAnimation(Avatar::Stand, true);
    put(this, Sprite::create("actor_shadow.png"));

    const Map* map = Map::getRunningInstance();
    m_inSiege = map && map->getMapType() == Map::Siege;
    listen(UiNotice::SiegeReward, &CopyGateView::_onCityWarReward);
    // In a siege m_sign stays null and no failure handler is set, so onExit() must test the sign.
    if (!map || m_inSiege) return true;
    m_passage.onFailure({this, &CopyGateView::onFailure});
    m_sign = GoSign::create();
    put(World::getInstance()->getScene(), m_sign.get());
    return true;
}

void CopyGateView::onAvatarLoaded()
{
    m_figure->playAnimate(Avatar::Stand, Avatar::Front);
}

void CopyGateView::onEnter()
{
    Node::onEnter();
    scheduleUpdate();
    m_figure->playAnimate(Avatar::Stand, Avatar::Front);
    m_waited = 0;
    s_bTrigget = false;
}

void CopyGateView::onExit()
{
    Player* hero = Player::getLocalPlayer();
    if (hero && hero->GetTarget() == this) hero->SetTarget(nullptr);
    s_bTrigget = false;
    // The sign hangs in the world's scene, not under this node, so it would outlive the portal if
    // it weren't removed here.
    if (m_sign) m_sign->removeFromParent();
    unscheduleUpdate();
    Node::onExit();
}

void CopyGateView::update(float seconds)
{
    if (s_bTrigget) return;
    m_waited += seconds;
    const Player* hero = livingHero();
    const bool isInside = hero && circleContainPoint(getPosition(), Radius, hero->getPosition());
    if (!isInside) m_hasRefused = false;
    if (!isInside || m_hasRefused || m_waited < GraceSeconds) return;
    // The wait starts over even when mayAsk() then says no, so the next try comes GraceSeconds
    // later and not in the next frame.
    m_waited = 0;
    if (!m_repeats.mayAsk()) return;
    // Set before the request goes out, so that a failure reported while sending finds the flag set
    // and clears it.
    s_bTrigget = !m_inSiege;
    m_passage.begin(MessageId::PassGate, nullptr, RefusalSeconds);
    tell(MessageId::PassGate, m_targetMap, hero->getHP(), hero->getMP());
}

void CopyGateView::onFailure(int)
{
    s_bTrigget = false;
    m_hasRefused = true;   // or it was never sent
}
