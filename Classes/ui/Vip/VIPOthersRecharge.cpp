/*
 * Lets the player give a membership to someone else, whose name has to be entered twice. The
 * friend list can fill the upper field, but the lower one must still be typed. When both agree, a
 * question is asked and its handler passes the name to the delegate. Picked friends and refusals
 * arrive as notices.
 */
#include "ui/Vip/VIPOthersRecharge.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "ui/Friends/FriendNotices.h"
#include "ui/Friends/MallFriendList.h"
#include "ui/Vip/VIPController.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/InputTextField.h"

VIPOthersRecharge* VIPOthersRecharge::create(VipViewDelegate* delegate)
{
    return created(new VIPOthersRecharge, delegate);
}

bool VIPOthersRecharge::init(VipViewDelegate* delegate)
{
    m_delegate = delegate;
    // The lower field comes first, because the upper one is placed 30 above its top.
    m_confirmField = addField(VipText::NameAgain, 290);
    m_confirmField->setCursorVisible(false);
    m_nameField = addField(VipText::Name, m_confirmField->boundingBox().top() + 30);
    const Rect name = m_nameField->boundingBox();
    put(this, strokedButton(text(VipText::Friends), {this, &VIPOthersRecharge::__onFriendMenu}))
        .at(name.right() + 38, name.y - 8);
    putGlowingButton(
        this, text(VipText::Give), {this, &VIPOthersRecharge::__onSendMenu},
        {(getScreenWidth() - buttonSize().width) / 2, 54});
    listen(FriendNotice::Picked, &VIPOthersRecharge::getFriend);
    listen(UiNotice::VipRefused, &VIPOthersRecharge::onVipOpenErr);
    return true;
}

InputTextField* VIPOthersRecharge::addField(int captionId, float y)
{
    InputTextField* field =
        InputTextField::textFieldWithPlaceHolder(text(VipText::NamePlaceholder), "Arial", 25);
    const auto [width, height] = field->getContentSize();
    const float x = (getScreenWidth() - width) / 2 - 8;
    // Anchored at its right edge, so captions of any length end 20 before the field.
    put(this, strokedLabel(text(captionId), 25)).anchor(1, 0).at(x - 20, y);
    // The frame starts 6 left of the field and 3 below it, and is added first so that the text
    // lies over it.
    putBox(this, {x - 6, y - 3, 180, height + 6});
    put(this, field).at(x, y);
    field->setLimitNum(InputTextField::PlayerName);
    field->setInputLimitSize({168, 32});
    field->setDefaultRect({x, y, 180, 32});
    return field;
}

void VIPOthersRecharge::__onFriendMenu()
{
    openInScene(MallFriendList::create());
}

void VIPOthersRecharge::getFriend(int index)
{
    const std::optional<PlayerFriend> picked = pickedFriend(index);
    // Without a friend for this index the field keeps what was typed.
    if (!picked) return;
    // Cleared so that the picked name replaces the old text instead of joining it.
    m_nameField->clearContent();
    m_nameField->insertString(picked->name);
}

void VIPOthersRecharge::__onSendMenu()
{
    const std::string name = m_confirmField->getTextContent();
    // Has to precede the comparison: two empty fields are equal and would otherwise pass as a
    // name.
    if (name.empty() || m_nameField->getContentLength() == 0)
        ShowMsgBox(text(VipText::NameMissing), text(Text::Attention), MsgBox::Ok);
    else if (name != m_nameField->getTextContent())
        ShowMsgBox(text(VipText::NamesDiffer), text(Text::Attention), MsgBox::Ok);
    else
        askVipQuestion(
            text(VipText::GiveQuestion), {this, [this, name] { m_delegate->openVipToSever(name); }});
}

void VIPOthersRecharge::onVipOpenErr()
{
    offerPayment(this, text(VipText::NoGoldToGive));
}
