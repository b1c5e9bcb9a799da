/*
 * Builds the nodes of one seat once, stacked upward from the height of the figure, and afterwards
 * switches only what a new record changes. init must come first, because writeBelowName takes its
 * colour and place from the name, and show needs both marks. show can be called again with every
 * change of the record.
 */
#include "ui/Copy/rooms/RoomSeat.h"

#include "common/text/Format.h"
#include "game/Effect/Effect.h"
#include "game/actors/Avatar.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

RoomSeat* RoomSeat::create(const RoomPlayer& member, const Look& look, Handler<> kick)
{
    return created(new RoomSeat, member, look, std::move(kick));
}

bool RoomSeat::init(const RoomPlayer& member, const Look& look, Handler<> kick)
{
    float height = 0;
    // Without a figure the height stays 0, and the name stands only nameRise above the seat's
    // origin.
    if (Avatar* figure = put(this, Avatar::create(member.moduleIdList)).z(10))
    {
        figure->setBindEffectIds(member.effectList, 1);
        figure->loadAnimation(Avatar::Stand, true);
        figure->playAnimate(Avatar::Stand);
        height = figure->getContentSize().height;
    }

    const Point name{0, height + look.nameRise};
    Label* words = label(formatText("Lv.%d  %s", member.level, member.nickName), 20, look.color);
    m_name = put(this, fitted(words, 190)).at(name);
    if (!member.armyName.empty())
        put(this, label(formatText("[%s]", member.armyName), 20, look.color))
            .at(name + Point{0, m_name->getContentSize().height + 5});
    m_captainMark =
        putPicture(this, "RoomCopy/captain.png").anchor(1, 0).at(name + Point{-20, look.captainRise});

    m_kick = put(
        this, button("Athletics/kickingNormal.png", "Athletics/kickingSelect.png", this, [=] { kick(); }));
    // The anchor is at the lower edge: a button 40 high reaches from -60 to -20, below the seat's
    // origin.
    Placed(m_kick).anchor(0.5f, 0).at(0, 20 - 2 * getNodeRect(m_kick).height);
    return true;
}

void RoomSeat::writeBelowName(const std::string& line)
{
    put(this, label(line, 20, m_name->getColor()))
        .at(m_name->getPosition() - Point{0, m_name->getContentSize().height});
}

void RoomSeat::show(const RoomPlayer& member, bool mayKick)
{
    Placed(m_captainMark).visible(member.captain == 1);
    Placed(m_kick).visible(mayKick);

    // A captain glows as ready whatever his status is.
    const int glow =
        member.status == 1 || member.captain == 1 ? CopyEffect::SeatReady : CopyEffect::SeatWaiting;
    // The new id is stored and the old one compared in one step, so an unchanged glow plays on
    // instead of starting again.
    if (std::exchange(m_glowId, glow) == glow) return;
    if (m_glow) m_glow->removeFromParent();
    m_glow = putEffect(this, glow, {});
}
