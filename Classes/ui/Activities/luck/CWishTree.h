#pragma once

#include "ui/widgets/frames/DialogFrame.h"

// The wish tree. After each wish it rests, longer every time, unless the player pays or is a VIP.
class CWishTree : public DialogFrame
{
public:
    static CWishTree* create();
    bool init() override;
    void close() override;

    static int GetCDSecondByTimes(int wish);   // the minutes of rest after that wish of the day

private:
    struct Wish;

    void addTree();
    void addWish(const Wish& wish, float x);
    void addNotice();
    void showState();
    void showVipTips();
    void showRest();
    void showTickBox();
    void update(float) override;

    void makeWish(const Wish& wish);
    void offerToClearRest();
    void clearRest();
    void onResult(int, void* packet);
    void onRefused(int, void* packet);
    void closeSoon();

    Label *m_count = nullptr, *m_restLeft = nullptr;
    Node* m_tips = nullptr;
    bool m_paysGold = false;   // so that no rest follows
    bool m_isOver = false;
};

void ShowWishTreeAuto();
