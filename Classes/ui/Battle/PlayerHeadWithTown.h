#pragma once

#include "engine/scene/Layer.h"

class Label;
class UIGButton;

// The hero in the upper left corner of a town: portrait, level, purse, energy, VIP badge and buffs. An amount
// flashes green when it rises, and red when it doesn't.
class PlayerHeadWithTown : public Layer
{
public:
    static PlayerHeadWithTown* create(int touchPriority);
    bool init(int touchPriority);

    void setSilver(int silver);
    void setGold(int gold) { show(m_gold, gold, std::to_string(gold)); }
    void setBindGold(int gold) { show(m_bindGold, gold, std::to_string(gold)); }
    void setLevel(int level);
    void setVIP(int level);

    bool touchBegan(Touch* touch) override;

private:
    struct Counter
    {
        Label* label = nullptr;
        Color3 color;
        int amount = 0;
        int flashTicks = 0;   // still to come
    };

    void initView();
    Counter addCounter(Point place, Color3 color);
    void addSparkling(UIGButton* button, int effect, Point place);
    void show(Counter& counter, int amount, const std::string& text);
    void __update();

    void onSilverUpdate();
    void onGoldUpdate();
    void onBindGoldUpdate();
    void onLevelUpdate();
    void onEnergyUpdate();
    void onVIPUpdate();
    void onShowEnergyButton();

    void onHeadMenu();
    void onVipMenu();
    void onRechargeMenu();
    void onEnergyMenu();

    Counter m_silver, m_gold, m_bindGold;
    Color3 m_flashColor;   // of the last change, whichever it was
    Label *m_energy = nullptr, *m_level = nullptr;
    UIGButton *m_vipButton = nullptr, *m_energyButton = nullptr;
};
