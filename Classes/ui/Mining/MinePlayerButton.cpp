/*
 * Draws one place in a mine as a button whose changing parts hang in a content node of their own.
 * init builds the button and that node once, and refereshStatus then empties and refills the node
 * for each new state.
 */
#include "ui/Mining/MinePlayerButton.h"

#include "ui/Friends/PlayerLook.h"
#include "ui/Mining/MiningTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Fitted.h"

MinePlayerButton* MinePlayerButton::create()
{
    return created(new MinePlayerButton);
}

bool MinePlayerButton::init()
{
    const std::string ground = "Mining/YaoQingNormal.png";
    Sprite* pressed = Sprite::create(ground);
    if (pressed) putPicture(pressed, "Mining/YaoQingSelect.png");
    // Without the normal picture there is no button, and create gets a failure.
    if (!UIGButton::init(Sprite::create(ground), pressed, nullptr)) return false;
    // It must exist before refereshStatus, and has the button's size so that what is centred in it
    // is centred on the button.
    m_content = put(this, Node::create()).size(getContentSize().width, getContentSize().height).z(1);
    refereshStatus(Empty);
    return true;
}

// Only Invitation can be tapped. Helper and Owner look alike here: what is drawn for them depends
// on the player alone, and without one the place stays bare.
void MinePlayerButton::refereshStatus(Status status, const mining::PlayerInfo* player)
{
    m_content->removeAllChildren();
    setEnableTouch(status == Invitation);
    if (status == Invitation) caption(m_content, text(MiningText::Invite));
    if (!player) return;
    put(m_content, createHeadIcon(player->sex, player->occupation)).center().scale(0.6f);
    put(m_content, fitted(label(player->nickName, 16), 115))
        .anchor(0.5f, 1)
        .at(getContentSize().width / 2, -3);
}
