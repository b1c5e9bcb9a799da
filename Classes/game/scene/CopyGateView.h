#pragma once

#include "engine/scene/Node.h"
#include "net/RepeatGuard.h"
#include "ui/widgets/notices/PendingReply.h"

class Avatar;
class GoSign;
struct CopyGateVo;

// Whether a point lies in a circle on the ground, which is half as high on the screen as it is wide.
bool circleContainPoint(Point center, float radius, Point point);

// A portal that leads on in a dungeon: asks the server for the next room when the hero steps into it.
class CopyGateView : public Node
{
public:
    static CopyGateView* create(const CopyGateVo& gate);
    bool init(const CopyGateVo& gate);
    // The pictures and the animation of a portal, which stay loaded while somebody holds them.
    static std::vector<RefPtr<Object>> preLoadResource();

    // A portal has asked the server for the next room, or a siege is over. None asks again until a portal
    // comes or goes, or the server refuses; the refused one also waits until the hero has left it.
    static bool isTriggetCopyGate() { return s_bTrigget; }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

private:
    void onAvatarLoaded();
    void onFailure(int error);
    void _onCityWarReward() { s_bTrigget = true; }

    static inline bool s_bTrigget = false;

    int m_targetMap = 0;
    Avatar* m_figure = nullptr;
    WeakPtr<GoSign> m_sign;   // in the scene
    bool m_inSiege = false;   // where a portal can be used again and again
    bool m_hasRefused = false;
    float m_waited = 0;   // seconds since it came, or since it last asked
    RepeatGuard m_repeats;
    PendingReply m_passage;
};
