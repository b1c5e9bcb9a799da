#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;

// The wish tree. After each wish it rests, longer every time, unless the player pays or is a VIP.
class CWishTree : public DialogFrame
{
public:
    static CWishTree* create();
    bool init() override;
    void close() override;

    static bool IsShow();                      // a wish is left today, as far as the server has told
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
    void onRestCleared();
    void onResult(const CReadNetData& packet);
    void onRefused(const CReadNetData& packet);
    void closeSoon();
    void vanish() { removeFromParent(); }   // the tutorial hears of the close button only

    Label *m_count = nullptr, *m_restLeft = nullptr;
    Node* m_tips = nullptr;
    bool m_paysGold = false;   // so that no rest follows
    bool m_isOver = false;
};

void ShowWishTreeAuto();
