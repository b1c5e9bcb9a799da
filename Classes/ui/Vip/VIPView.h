#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/widgets/frames/ScreenFrame.h"

class VipChargePage;
class VipIntroPage;
class VIPModel;
class VipViewDelegate;

// The frame of the VIP window, with one of its pages in sight. Its parent owns the model and is the delegate.
class VIPView : public ScreenFrame
{
public:
    static VIPView* createWithModel(VIPModel* model, VipViewDelegate* delegate);
    bool init(VIPModel* model, VipViewDelegate* delegate);
    void close() override { getParent()->removeFromParent(); }

    void refreshVipInfoView();
    void openIntroView();
    void openPurchaseSection();   // unused

private:
    void showOnly(Node* page);

    const SheetInUse m_sheet{"VIPres.plist"};
    VIPModel* m_model = nullptr;
    VipViewDelegate* m_delegate = nullptr;
    VipChargePage* m_chargePage = nullptr;
    VipIntroPage* m_introPage = nullptr;   // these two from their first use on
    Node* m_purchaseSection = nullptr;
};
