#pragma once

#include "ui/Rune/RuneBox.h"
#include "ui/widgets/frames/DialogFrame.h"

// One offer of the rune shop, with its price.
class RuneExchangeBox : public Node, public RuneListener
{
public:
    static RuneExchangeBox* create(const AmuletShop& offer);
    bool init(const AmuletShop& offer);

    void onClick(const RuneListenerData& data) override;
    void onDoubleClick(const RuneListenerData&) override { exchangeRune(); }

private:
    void exchangeRune();

    AmuletShop m_offer;
};

// The shop in which runes are bought for essence.
class RuneExchange : public DialogFrame
{
public:
    static RuneExchange* create(const RuneModel& model);   // which must outlive it
    bool init(const RuneModel& model);
};
