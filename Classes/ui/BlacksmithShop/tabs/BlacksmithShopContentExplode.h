#pragma once

#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"
#include "ui/widgets/notices/PendingReply.h"

class AmountLabel;
class ExplodeFrame;
class ExplodeTipPanel;
class TabRow;
class UIGButton;

// The tab on which equipment or materials are taken apart.
class BlacksmithShopContentExplode : public BlacksmithShopContent
{
public:
    void preparePutEquipment(int playerItemId) override;
    void onDeleteEquip(int playerItemId) override;

private:
    enum Page
    {
        Equipment,
        Materials
    };

    void initDisplayElements(const BlacksmithShopModel& model) override;
    void showPage(int page);
    ExplodeFrame* getFrame() const;   // of the open page
    void updateStatus();

    void onDecompose();
    void sendExplode();
    void getExplodeResult();
    void endLock();

    TabRow* m_tabs = nullptr;
    BlacksmithPropScrollFrame* m_materials = nullptr;
    ExplodeFrame *m_equipFrame = nullptr, *m_propFrame = nullptr;
    ExplodeTipPanel* m_preview = nullptr;
    AmountLabel* m_cost = nullptr;
    UIGButton* m_button = nullptr;

    // Pieces stay in their slots until the reply, for its effect.
    PendingReply m_reply;
    std::vector<int> m_deletedMeanwhile;
};
