#pragma once

#include "ui/Pay/PayDataList.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/lists/RecordList.h"

// Unused.
// What real money buys, with a tab for each group. The server's answer to a choice leads to the platform.
class PayListView : public GameWindow
{
public:
    static PayListView* create();
    bool init() override;
    void close() override;

private:
    void addTabs();
    void __initScrollList(int key);
    void fillRow(ListRow* row, const PayData& item);
    void __onButtonClick(const PayData& item);
    void __onClosePayOpenGetHandler(int kind);

    RecordList<PayData>* m_list = nullptr;
    Node* m_presentBanner = nullptr;
    bool m_hasTabs = false;
};
