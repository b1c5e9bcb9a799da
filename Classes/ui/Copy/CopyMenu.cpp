/*
 * Stacks three buttons on a picture and draws them through a clipping window, so that parts
 * outside it stay hidden. The quit button asks first and leaves the dungeon on OK; the others open
 * the character panel and the chat.
 */
#include "ui/Copy/CopyMenu.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "engine/render/Renderer.h"
#include "ui/Character/PlayerAttributePanel.h"
#include "ui/Chat/CChatController.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"

CopyMenu* CopyMenu::create()
{
    return created(new CopyMenu);
}

bool CopyMenu::init()
{
    const Rect box = getNodeRect(putPicture(this, "copyMenuBox.png", {104, 436}));
    setContentSize({box.width, box.height});

    const std::pair<const char*, void (CopyMenu::*)()> fromBelow[] = {
        {"systemMenu/TuiChu.png", &CopyMenu::onQuitMenu},
        {"systemMenu/JueSe.png", &CopyMenu::onPlayerMenu},
        {"systemMenu/LiaoTian.png", &CopyMenu::onChatMenu}};
    // Each button stands 30 above the top of the one before: one that is 60 high at 10 puts the
    // next at 100.
    float y = 10;
    for (const auto& [picture, click] : fromBelow)
    {
        UIGButton* entry = put(this, button(picture, this, click)).anchor(0.5f, 0).at(box.width / 2, y);
        entry->setTouchScale(1.05f);
        y += getNodeRect(entry).height + 30;
    }
    return true;
}

void CopyMenu::visit()
{
    const auto [width, height] = getContentSize();
    const float x = getScreenOffsetX(), y = getScreenOffsetY();
    // The upper edge comes to 570 + y whatever the menu's height, since the height cancels out.
    Rect window{-x, 620 - height - y, width + 20 + 2 * x, height - 50 + 2 * y};
    displayPosCorrect(window);
    // Push and pop must stay paired around the drawing, or the clip would reach nodes drawn later.
    Renderer::get().pushClip(window);
    Node::visit();
    Renderer::get().popClip();
}

void CopyMenu::onQuitMenu()
{
    ShowMsgBox(
        text(CopyText::LeaveQuestion), text(CopyText::LeaveTitle), MsgBox::OkCancel,
        {.ok = {this, [] { leaveDungeon(); }}});
}

void CopyMenu::onPlayerMenu()
{
    ShowCharacterPanel();
}

void CopyMenu::onChatMenu()
{
    CChatController::getInstance()->createChatView();
}
