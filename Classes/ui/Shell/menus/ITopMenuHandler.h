/*
 * Gives the top bar one callback per round button, each doing nothing until overridden. TopMenuBar
 * picks the callback by the pressed button's tag, mostly through member pointers in its table, so
 * all those share one signature.
 */
#pragma once

class UIRoundButton;

// Hears of touches on the top menu bar. The button may be null.
class ITopMenuHandler
{
public:
    virtual void onMallMenu(UIRoundButton* button) {}
    virtual void onNormalActivityMenu(UIRoundButton* button) {}
    virtual void onSpecialActivityMenu(UIRoundButton* button) {}
    virtual void onBoonMenu(UIRoundButton* button) {}
    virtual void onFirstChargeMenu(UIRoundButton* button) {}
    virtual void onDailyFirstChargeMenu(UIRoundButton* button) {}
    virtual void onLeiJiChongZhiMenu(UIRoundButton* button) {}
    virtual void onAutoTaskMenu(UIRoundButton* button) {}
    virtual void oneDailyTask(UIRoundButton* button) {}
    virtual void onSecretShopMenu(UIRoundButton* button) {}
    virtual void onHelperMenu(UIRoundButton* button) {}
    virtual void onSaleGiftShopMenu(UIRoundButton* button) {}
    virtual void onJirRiHuoDongMenu(UIRoundButton* button) {}

protected:
    // Not for deletion through the interface; the implementing class's owner does that.
    ~ITopMenuHandler() = default;
};
