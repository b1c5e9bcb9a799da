#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class Mall;
class MallProp;
class TabRow;

// The mall's window. It asks for the offers, and shows the props or the zone for VIP members.
class MallPanel : public ScreenFrame
{
public:
    static MallPanel* create();
    static Mall* getMall();
    bool init() override;
    void close() override;   // back to the arena, if the player came from there

private:
    enum Tab
    {
        NoTab = -1,
        Props,
        VipZone
    };

    void addTabs();
    void propButtonCallBack();
    void vipZoneButtonCallBack();

    void getMallMap();
    void chooseCommodityEquip(int mallId);
    void buyCommodity();
    void buyCommoditySucceed();
    void buyExit() { m_dialog = nullptr; }
    void openAthletics() { m_fromArena = true; }

    TabRow* m_tabs = nullptr;
    MallProp* m_props = nullptr;   // one of both pages at most
    Node* m_vipZone = nullptr;
    WeakPtr<GameWindow> m_dialog;
    int m_chosenMallId = 0;
    bool m_fromArena = false;
};
