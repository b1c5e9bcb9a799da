#pragma once

#include "ui/Mail/CMailBoxModel.h"
#include "ui/Mail/CMailBoxViewDelegate.h"
#include "ui/Mail/MailPage.h"
#include "ui/widgets/items/ItemFrame.h"

#include <map>

// One mail, open: the system's with its attachments, or a player's, who can be answered.
class CCheckMailView : public MailPage, public IItemFrameListener
{
public:
    static CCheckMailView*
    create(CMailBoxModel& model, CMailBoxViewDelegate& window, const mailCellData& mail);
    bool init(CMailBoxModel& model, CMailBoxViewDelegate& window, const mailCellData& mail);

    void draw() override;
    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame* frame) override;

private:
    void addBody(const std::string& content, const Rect& room);
    void addSender(Point at);
    void addAttachments(const std::vector<MailAttachment>& attachments);
    void hideTakenAttachments();
    void extractMsgCallBack();
    void createPopOptionTips(Point at);

    // Both outlast this page.
    CMailBoxModel* m_model = nullptr;
    CMailBoxViewDelegate* m_window = nullptr;
    int m_mailId = 0, m_kind = 0;
    std::string m_sender;
    Rect m_paper;
    std::map<ItemFrame*, int> m_attachments;   // with their player-item ids
};
