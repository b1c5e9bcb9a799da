/*
 * Collects the player's messages from two notices, a whole list and a single addition, and shows a
 * blinking icon in the scene while some are waiting. Both paths parse into m_messages and then
 * call openIcon. Pressing the icon opens the message window, and clearPanel drops messages and
 * icon together.
 */
#include "ui/Shell/notes/UITipIcon.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "common/text/ToInt.h"
#include "engine/scene/Sprite.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "proto/AddPlayerMessageBoxProto.pb.h"
#include "proto/GetPlayerMessageBoxListProto.pb.h"
#include "ui/Activities/small/UiTipBox.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr int TypesWithTarget[] = {4, 5, 6, 7, 11};
constexpr float Bottom = 100;   // of the icon and of its window

class UITipIconButton : public Node
{
public:
    bool init() override
    {
        m_picture = orRoom(Sprite::create("msgBoxIconNormal.png"), {70, 70});
        put(this, UIGButton::create(m_picture, Sprite::create("msgBoxIconSelect.png")))
            .anchor(0.5f, 0)
            .at(getScreenWidth() / 2, Bottom)
            .priority(-1)
            .click(this, &UITipIconButton::onIconButton);
        schedule(&UITipIconButton::blink, 1);
        return true;
    }

private:
    // Runs every second and swaps the tint; the present colour is the only state.
    void blink() { m_picture->setColor(m_picture->getColor() == White ? Slate : White); }

    void onIconButton()
    {
        Node* window =
            open({Opener::NoFeature, BehindPanel, {Place::Centred}}, [] { return UiTipBox::create(); });
        // Null if nothing was opened. The centred window is then moved to the icon's height.
        if (window) window->setPositionY(Bottom);
    }

    Sprite* m_picture = nullptr;
};
}

// Some types begin their content with a name or a number, and a '#'.
void PlayerMessageBox::parser(const auto& message)
{
    id = message.id();
    messageType = message.messagetype();
    content = message.content();
    times = int(message.times());

    const bool hasTarget = std::ranges::count(TypesWithTarget, messageType);
    if (!hasTarget && messageType != FriendRequest) return;
    // With a target type, "123#hello" gives targetId 123 and leaves "hello"; a friend request's
    // "Ann#hi" gives the name "Ann" and "hi". Without a mark, substr takes the whole content as
    // the target or name, and the content stays as it was.
    const std::size_t mark = content.find('#');
    if (hasTarget)
        targetId = ToInt(content.substr(0, mark));
    else
        playerName = content.substr(0, mark);
    if (mark != std::string::npos) content.erase(0, mark + 1);
}

UITipIcon::UITipIcon()
{
    listen(UiNotice::PlayerMessages, &UITipIcon::__msgboxGet);
    listen(UiNotice::PlayerMessageAdded, &UITipIcon::__msgboxAdd);
}

void UITipIcon::__msgboxGet(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getPlayerMessageBoxList::GetPlayerMessageBoxList>();
    // Appends to what is already there; the list doesn't replace earlier messages.
    for (const auto& message : list.playermessagebox()) m_messages.emplace_back().parser(message);
    openIcon();
}

void UITipIcon::__msgboxAdd(const CReadNetData& packet)
{
    m_messages.emplace_back().parser(packet.parse<proto::addPlayerMessageBox::PlayerMessageBox>());
    openIcon();
}

void UITipIcon::openIcon()
{
    Node* scene = World::getInstance()->getScene();
    const Map* map = Map::getRunningInstance();
    // The messages are kept even when no icon can be shown, so a later call can still bring it up.
    if (m_messages.empty() || !scene) return;
    // Looking it up by tag keeps a scene from getting a second icon. A new one is made only on a
    // map that isn't in battle mode.
    if (Node* icon = scene->getChildByTag(SceneTag::MessageIcons))
        icon->setVisible(true);
    else if (map && !map->isBattleMode())
        put(scene, created(new UITipIconButton)).tag(SceneTag::MessageIcons).z(SceneZ::MessageIcons);
}

void UITipIcon::closeIcon()
{
    if (Node* scene = World::getInstance()->getScene()) scene->removeChildByTag(SceneTag::MessageIcons);
}

void UITipIcon::clearPanel()
{
    m_messages.clear();
    closeIcon();
}
