/*
 * The inbox page reads its mails from the model and hands the player's wishes to the window. After
 * init the model refreshes it through resetTableView, while the window calls reload to show what
 * it has changed itself.
 */
#pragma once

#include "ui/Mail/CMailBoxModel.h"
#include "ui/Mail/CMailBoxViewDelegate.h"
#include "ui/Mail/MailPage.h"
#include "ui/widgets/lists/RecordList.h"

// The list of the player's mail.
class CInBoxView : public MailPage, public CMailBoxModelDelegate
{
public:
    static CInBoxView* create(CMailBoxModel& model, CMailBoxViewDelegate& window);
    bool init(CMailBoxModel& model, CMailBoxViewDelegate& window);

    void reload();
    void resetTableView() override;

private:
    void addButtons();
    void fillRow(ListRow* row, const cellData& mail);
    float addDeleteMark(ListRow* row, int mailId, Point corner);   // gives its left edge
    void askToDelete(int mailId);
    void delMessageCallBack();
    void extractCallBack();
    // Needs init to have run, as m_model is null before.
    bool hasMail() const { return !m_model->getMails().empty(); }

    // Both outlast this page.
    CMailBoxModel* m_model = nullptr;
    CMailBoxViewDelegate* m_window = nullptr;
    RecordList<cellData>* m_list = nullptr;
    Label* m_count = nullptr;
};
