/*
 * Draws the tiers in the trough and the route with its five stops from a PlayerExpedition that
 * isn't kept, so a new state needs a new node. init() places the route's picture, whose corner
 * becomes m_origin, and getStop() adds a stop's fixed place to it. The panel uses the same points
 * to set its figure.
 */
#include "ui/Expedition/ExpeditionRoute.h"

#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "ui/Expedition/ExpeditionTexts.h"
#include "ui/Expedition/PlayerExpedition.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr Point Places[ExpeditionRoute::Stops] = {{-27, 413}, {142, 237}, {309, 366}, {403, 193}, {64, 104}};
constexpr int TiersShown = 3;
constexpr float TierGap = 74;
}

ExpeditionRoute* ExpeditionRoute::create(
    const PlayerExpedition& state, const Rect& frame, const Rect& trough, Handler<UIGButton*> onStop)
{
    return created(new ExpeditionRoute, state, frame, trough, std::move(onStop));
}

bool ExpeditionRoute::init(
    const PlayerExpedition& state, const Rect& frame, const Rect& trough, Handler<UIGButton*> onStop)
{
    addTiers(state.parentLevel, trough);
    const Rect route = getNodeRect(putPicture(this, "Expedition/route.png", {520, 470})
                                       .anchor(0, 0.5f)
                                       .at(frame.x + 100, frame.middle().y));
    m_origin = {route.x, route.y};
    // All five buttons share the handler, so it isn't moved, and m_origin must be set by now
    // because addStop() calls getStop().
    for (int stop = 0; stop < Stops; ++stop) addStop(stop, state, onStop);
    return true;
}

void ExpeditionRoute::addTiers(int current, const Rect& trough)
{
    // The current tier is the lowest shown, except near the end: tier 3 shows 3 to 5, but 6 shows
    // 5 to 7.
    const int lowest = std::min(current, PlayerExpedition::Tiers - TiersShown + 1);
    for (int tier = lowest; tier < lowest + TiersShown; ++tier)
    {
        const char* picture =
            tier == current ? "Expedition/levelBoxSelect.png" : "Expedition/levelBoxNormal.png";
        Placed<Sprite> box = put(this, orRoom(Sprite::create(picture), {70, 56})).anchor(0.5f, 0);
        const float step = getNodeRect(box).height + TierGap;
        box.at(trough.middle().x, trough.y + TierGap + step * (tier - lowest));
        fitted(
            caption(box, text(ExpeditionText::FirstTier + tier - 1), 20, Yellow), getNodeRect(box).width - 4);
    }
}

void ExpeditionRoute::addStop(int stop, const PlayerExpedition& state, const Handler<UIGButton*>& onStop)
{
    // With 7 stages cleared, 2 stops are lit and the names are those of stages 5 to 9, counted
    // from 0. With 5 cleared none is lit, as the next five are shown.
    const int lit = state.maxAutoLevel % Stops;
    const char* picture = stop < lit ? "Expedition/levelItemSelect.png" : "Expedition/levelItemNormal.png";
    const Rect button =
        getNodeRect(put(this, createButton(picture, "", onStop)).anchor(0, 1).at(getStop(stop)));
    // A stage without a dungeon in the table gets no name.
    if (const GameCopyData* dungeon = getGameCopy(state.getDungeonId(state.maxAutoLevel - lit + stop)))
        put(this, label(dungeon->name, 20, Apricot)).anchor(0.5f, 1).at(button.middle().x, button.y - 10);
}

Point ExpeditionRoute::getStop(int stop) const
{
    return m_origin + Places[stop];
}
