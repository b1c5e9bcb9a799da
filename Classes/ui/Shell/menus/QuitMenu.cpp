/*
 * Turns the back key into a question with two answers: OK ends the director, Cancel lets the key
 * ask again.
 */
#include "ui/Shell/menus/QuitMenu.h"

#include "common/Texts.h"
#include "engine/scene/Director.h"
#include "ui/widgets/notices/MsgBox.h"

QuitMenu* QuitMenu::create()
{
    return created(new QuitMenu);
}

bool QuitMenu::init()
{
    setKeyEnabled(true);
    return Layer::init();
}

void QuitMenu::keyBackClicked()
{
    // The exchange sets the flag and yields its old value, so further presses don't stack boxes
    // while one is open.
    if (std::exchange(m_asking, true)) return;
    ShowMsgBox(
        text(Text::QuitQuestion), text(Text::Notice), MsgBox::OkCancel,
        {.ok = {this, &QuitMenu::onMsgBox_OK},
         .cancel = {this, &QuitMenu::onMsgBox_CANCEL},
         .touchPriority = TouchPriority::QuitMenu,
         .zOrder = SceneZ::QuitMenu});
}

void QuitMenu::onMsgBox_OK()
{
    Director::get().end();
}

void QuitMenu::onMsgBox_CANCEL()
{
    m_asking = false;
}
