#pragma once

#include "engine/scene/Layer.h"

// The banners that slide over the screen before a fight and show the hero's bonuses. Meanwhile monsters and
// touches wait; the end of the last one starts the fight. Its creator adds it to the scene.
class AttributeAdditionUI : public Layer
{
public:
    static AttributeAdditionUI* create(int mode);   // a DungeonEntry; who rejoins a fight holds nobody up
    explicit AttributeAdditionUI(int mode);
    bool init() override;

    static bool holdsInput();   // one is in the scene, and keeps the touches from the controls

    void onEnter() override;
    bool touchBegan(Touch*) override { return true; }

private:
    void createJunXian();   // of the military rank
    void createQuanLi();    // of a fight between players
    void createNon();
    Node* slideBanner(void (AttributeAdditionUI::*over)());

    void JunXianOver() { NonOver(); }
    void QuanLiOver() { createJunXian(); }
    void NonOver();
    void readyToEnterCopy();
    void onStartMulitCopy();

    int m_mode;
};
