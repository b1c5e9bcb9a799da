#pragma once

#include "ui/Shell/notes/UITipIcon.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/lists/RecordList.h"

// The requests, invitations and notices that wait for the player's answer, the latest on top.
class UiTipBox : public DialogFrame
{
public:
    static UiTipBox* create();
    bool init() override;

private:
    void showMessages();
    void fillRow(ListRow* row, const PlayerMessageBox& message);
    void answer(int messageId, bool accepted);
    void acceptAll();
    bool accept(const PlayerMessageBox& message);   // true when no other one may follow at once

    RecordList<PlayerMessageBox>* m_list = nullptr;
};
