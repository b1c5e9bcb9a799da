#pragma once

#include "ui/widgets/frames/DialogFrame.h"

// The settings: a tab for the sound, the town and the account, and one for the questions before spending.
class SystemSetpanel : public DialogFrame
{
public:
    static SystemSetpanel* create();
    bool init() override;

private:
    void onTab(int tab);
    void showPage(int tab);

    Node* m_page = nullptr;   // has its tab as its tag
};
