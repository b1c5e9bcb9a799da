/*
 * Asks a question with OK and Cancel, and keeps the handler until OK is tapped.
 */
#include "ui/widgets/frames/QuestionBox.h"

QuestionBox* QuestionBox::create(const std::string& title, const std::string& question, Handler<> ok)
{
    return created(new QuestionBox, title, question, std::move(ok));
}

bool QuestionBox::init(const std::string& title, const std::string& question, Handler<> ok)
{
    if (!DialogFrame::init({590, 300}, title)) return false;
    m_ok = std::move(ok);
    m_box = addInnerBox(110);
    caption(m_box, question)->setBox({520, 0});
    addOkAndCancel({this, &QuestionBox::onOk});
    return true;
}

void QuestionBox::onOk()
{
    // The handler is a member of this box, so it runs before close() can take the box away.
    m_ok();
    close();
}
