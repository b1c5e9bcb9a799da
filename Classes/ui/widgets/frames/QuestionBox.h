#pragma once

#include "ui/widgets/frames/DialogFrame.h"

// A window's own question, in a dialog of 590 x 300. Every button closes it, and OK calls the handler first:
//
//     auto onOk = [=, this] { giveUp(taskId); };
//     open(QuestionBox::create(text(TaskText::GiveUp), text(TaskText::Really), {this, onOk}));
class QuestionBox : public DialogFrame
{
public:
    static QuestionBox* create(const std::string& title, const std::string& question, Handler<> ok);
    bool init(const std::string& title, const std::string& question, Handler<> ok);

    Node* getInnerBox() const { return m_box; }   // 540 x 110, for lines in place of the question

private:
    void onOk();

    Node* m_box = nullptr;
    Handler<> m_ok;
};
