#pragma once

#include "ui/Dumplings/DumplingDialog.h"
#include "ui/Dumplings/DumplingKinds.h"

class NumWheels;

// Asks on wheels how many turns to buy, or how many dumplings to exchange. The amount is the last one at
// which all wheels have rested.
class DumplingNum : public DumplingDialog
{
public:
    static DumplingNum* createPurchase(int bought, int buyable);
    static DumplingNum* createExchange(const DumplingKind& kind, int owned);
    bool init(int bought, int buyable);
    bool init(const DumplingKind& kind, int owned);

private:
    bool initFrame(int title, Answer left, Answer right);
    // `x` counts from the left edge of their background, whose lower left corner it gives.
    Point addWheels(int digits, float x);
    void onChangeValue();

    void offerPurchase();
    void confirmBuy();
    void exchangeAmount();
    void exchange(int amount);

    DumplingKind m_kind{};
    int m_limit = 0, m_amount = 1;
    NumWheels* m_wheels = nullptr;
    Label* m_amountText = nullptr;   // only of an exchange
};
