#pragma once

#include "ui/Metallurgy/alchemistXml.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/notices/PendingReply.h"

class CReadNetData;

// The window in which bound gold turns into silver, some times a day. It works the prices out itself, and the
// server counts the uses.
class CAlchemist : public GameWindow
{
public:
    static CAlchemist* create();
    static bool IsShow();   // there is a use left today
    bool init() override;
    void close() override;

private:
    void addPicture();
    void addPurse();
    void addButtons();
    void addBatchOptions();
    void _SelectBox(int option);
    void _TipsNextUseBindGoldAndGetMoney();
    Node* createNextUseTip() const;
    int getNextUse() const;
    void onVipRecord();

    void _buttonOnOnce();
    void _buttonOnAll();
    void confirmUses(int uses, std::function<void()> send);
    void onResult(const CReadNetData& packet);
    void _NetalchemistErrorCode(const CReadNetData& packet);

    const alchemistXml m_table;
    int m_level = 0;   // as it was when the window opened
    int m_vipLevel = 0;
    int m_option = 0;
    Node *m_controls = nullptr, *m_tip = nullptr, *m_optionMark = nullptr;
    UIGButton *m_onceButton = nullptr, *m_allButton = nullptr;
    PendingReply m_use;
};

void ShowAlchemistHelper();
