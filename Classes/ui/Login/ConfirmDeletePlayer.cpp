/*
 * Has the player type a word before the deletion of a character is requested. init measures the
 * picture first and makes the layer as big as it, so that the other methods place their parts in
 * the dialog's own coordinates. The buttons come before the warning and the field, which are laid
 * out from the place of OK. A right word sends the request, starts the wait for its reply and
 * removes the dialog, which is gone before the reply comes.
 */
#include "ui/Login/ConfirmDeletePlayer.h"

#include "engine/scene/NineSlice.h"
#include "engine/widgets/Menu.h"
#include "net/MessageIds.h"
#include "net/Requests.h"
#include "ui/Login/RoleScreens.h"
#include "ui/Login/RoleTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
// The menu gets -3005 and the field -3002, so both are asked before the layer, whose touchBegan
// takes every touch that reaches it.
constexpr int Touches = -3000;
// Shown in the instruction and compared exactly, so "Delete" or a trailing blank counts as wrong.
constexpr const char* Word = "delete";
}

ConfirmDeletePlayer* ConfirmDeletePlayer::create(int playerId)
{
    return created(new ConfirmDeletePlayer, playerId);
}

bool ConfirmDeletePlayer::init(int playerId)
{
    if (!Layer::init()) return false;
    m_nPlayerId = playerId;
    takeTouches(Touches);

    // Read before setContentSize replaces it with the picture's size; centring the dialog needs
    // the screen's.
    const Size screen = getContentSize();
    const Rect frame = getNodeRect(
        put(this, orRoom(Sprite::createWithFrameName("confirmDelete.png"), {600, 400})).anchor(0, 0));
    const float width = frame.width, height = frame.height;
    setContentSize({width, height});
    setPosition((screen.width - width) / 2, (screen.height - height) / 2 + 60);

    put(this, outlined(text(RoleText::DeleteTitle), 25, {255, 182, 0}))
        .anchor(0.5f, 0)
        .at(width / 2, height - 36);
    const Rect ok = putButtons();
    // Leaves 40 at either side: in a dialog 600 wide the text wraps at 520.
    const LabelStyle wrapped{.box = {width - 80, height - ok.height - 40}, .align = Align::Left};
    put(this, Label::create(text(RoleText::DeleteWarning), "Arial", 25, wrapped))
        .anchor(0, 0)
        .at(40, 20)
        .color({0, 238, 0});
    putInstruction();
    putInput(ok.top() + 22);
    return true;
}

Rect ConfirmDeletePlayer::putButtons()
{
    const auto [width, height] = getContentSize();
    Menu* menu = RoleScreen::putMenu(this);
    menu->setTouchPriority(Touches - 5);
    put(menu, UIMenuItem::create(
                  Sprite::create("Npc/CloseButton_Normal.png"), Sprite::create("Npc/CloseButton_Select.png")))
        .anchor(0, 0)
        .at(width - 64, height - 60)
        .click(this, &ConfirmDeletePlayer::CancelCallback);
    UIMenuItem* ok = UIMenuItem::create(
        Sprite::createWithFrameName("normalOKBtn.png"), Sprite::createWithFrameName("selectedOKBtn.png"));
    put(menu, ok).anchor(0.5f, 0).at(width / 2, 12).click(this, &ConfirmDeletePlayer::okCallback);
    return getNodeRect(ok);
}

void ConfirmDeletePlayer::putInstruction()
{
    Label* first = outlined(text(RoleText::TypeTheWord), 25, White);
    Label* word = label(Word, 25, White);
    const float firstWidth = getNodeRect(first).width;
    // Both parts are measured first so that together they stand in the middle. In a dialog 600
    // wide, with parts of 200 and 100, the line starts at 150 and the word at 348, drawn 2 closer.
    const float left = (getContentSize().width - firstWidth - getNodeRect(word).width) / 2;
    const float y = getContentSize().height - 195;
    put(this, first).anchor(0, 0).at(left, y).color(Pale);
    put(this, word).anchor(0, 0).at(left + firstWidth - 2, y).color({249, 6, 2});
    put(this, label(text(RoleText::ThenConfirm), 25, Pale)).anchor(0, 1).at(left, y - 6);
}

void ConfirmDeletePlayer::putInput(float bottom)
{
    // In a dialog 600 wide the text starts at 170, and the box around it 10 further left.
    const float x = getContentSize().width / 3 - 30, y = bottom + 3;
    put(this, NineSlice::create("BoxFrame.png")).size(280, 44).anchor(0, 0).at(x - 10, bottom);
    m_pInput =
        put(this, InputTextField::textFieldWithPlaceHolder(text(RoleText::WordPlaceholder), "Arial", 32))
            .at(x, y)
            .priority(Touches - 2);
    m_pInput->setInputLimitSize({260, 44});
    m_pInput->setDefaultRect({x, y - 10, 240, m_pInput->getContentSize().height + 20});
}

void ConfirmDeletePlayer::okCallback()
{
    if (m_pInput->getText() != Word)
        return ShowMsgBox(text(RoleText::WrongWord), text(Text::Attention), MsgBox::Ok);
    tellQuietly(MessageId::DeleteRole, m_nPlayerId);
    LoadingManager::Instance()->Enter(nullptr, MessageId::DeleteRole, RoleScreen::ReplySeconds);
    // Last, since the dialog may not outlive its removal and m_nPlayerId is needed above.
    removeFromParent();
}
