#pragma once

#include "engine/scene/Node.h"

class UIGButton;
struct PlayerExpedition;

// The left part of the expedition's panel: three tiers, and five stops on a route. The stops follow the best
// stage, whichever the player is at.
class ExpeditionRoute : public Node
{
public:
    static constexpr int Stops = 5;

    // The route lies in `frame`, and the tiers in `trough`.
    static ExpeditionRoute*
    create(const PlayerExpedition& state, const Rect& frame, const Rect& trough, Handler<UIGButton*> onStop);
    bool
    init(const PlayerExpedition& state, const Rect& frame, const Rect& trough, Handler<UIGButton*> onStop);

    Point getStop(int stop) const;   // its upper left corner

private:
    void addTiers(int current, const Rect& trough);
    void addStop(int stop, const PlayerExpedition& state, const Handler<UIGButton*>& onStop);

    Point m_origin;   // of the route's picture
};
