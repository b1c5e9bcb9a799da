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
    if (std::exchange(m_asking, true)) return;
    ShowMsgBox(
        text(Text::QuitQuestion), text(Text::Notice), MsgBox::OkCancel, false, -1,
        {this, &QuitMenu::onMsgBox_OK}, {this, &QuitMenu::onMsgBox_CANCEL}, nullptr, nullptr,
        TouchPriority::QuitMenu, SceneZ::QuitMenu);
}

void QuitMenu::onMsgBox_OK()
{
    Director::get().end();
}

void QuitMenu::onMsgBox_CANCEL()
{
    m_asking = false;
}
