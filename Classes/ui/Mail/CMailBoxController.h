#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/Mail/CMailBoxModel.h"
#include "ui/Mail/CMailBoxViewDelegate.h"
#include "ui/Mail/MailPage.h"
#include "ui/widgets/frames/GameWindow.h"

class CInBoxView;
class TabRow;

// The mailbox: the inbox, or in its place a mail that is read or written. It stands in the middle of the
// screen, and shows nothing before the server has sent the list.
class CMailBoxController : public GameWindow, public CMailBoxViewDelegate
{
public:
    static CMailBoxController* create();
    bool init() override;

    void onExit() override;
    bool covers(const Touch* touch) const override { return !m_inbox || GameWindow::covers(touch); }

    void checkEMailCallBack(int mailId) override;
    void delEMailCallBack(int mailId) override;
    void delAllEMailCallBack(const std::vector<int>& mailIds) override;
    void checkboxEMailCallBack() override;
    void extractSingleMailCallBack(int mailId, int playerItemId) override;
    void extractMailCallBack(int mailId) override;
    void extractAllCallBack() override;
    void replyEMailCallBack(std::string name) override;
    void backEMailCallBack() override { showLetter(nullptr); }

private:
    void createTableView();
    void closeIfEmpty();
    void onTab(int tab);
    void showLetter(Node* letter);   // null: the inbox

    const SheetInUse m_sheet{MailSheet};
    CMailBoxModel m_model;
    CInBoxView* m_inbox = nullptr;
    TabRow* m_tabs = nullptr;
    Node* m_letter = nullptr;
};
