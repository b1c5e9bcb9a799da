#pragma once

#include "ui/SecretShop/SecretShopModel.h"
#include "ui/widgets/frames/ScreenFrame.h"

class Countdown;
class SecretGoodsList;
class SecretShopController;

// The secret shop's window: two lists of goods, the time until the next ones, and who has been lucky. It is
// an empty frame until the first goods come. Of the amounts that it is told, a negative one is unknown.
class SecretShopView : public ScreenFrame
{
public:
    static SecretShopView* create(SecretShopController* shop);
    bool init(SecretShopController* shop);
    void close() override;

    void showShop();
    void showReroll(SecretGoods::Kind kind, int gold, int silver);
    void buyItemSuccess(int gold, int silver);

private:
    void onInitView();
    void initLuckyList();
    void addLuckyLine(Node* page, int line, const SecretShopLucky& buyer);
    void highlight(Node* frame);

    SecretShopController* m_shop = nullptr;   // its parent
    SecretGoodsList *m_common = nullptr, *m_precious = nullptr;
    Label *m_gold = nullptr, *m_silver = nullptr, *m_timeLeft = nullptr;
    Countdown* m_countdown = nullptr;
    WeakPtr<Node> m_highlight;
};
