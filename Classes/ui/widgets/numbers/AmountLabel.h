#pragma once

#include "game/items/Money.h"
#include "ui/widgets/texts/Line.h"

#include <optional>

struct AmountStyle
{
    int fontSize = 20;
    Color3 color = Pale;
    float gap = 10;                                    // after the icon
    std::optional<Color3> blink = {};                  // twice in this colour when the amount changes
    std::function<std::string(int64_t)> format = {};   // plain digits without one
    Line::Across across = Line::AtMiddle;              // of the icon
};

// An amount after its currency's icon, which keeps itself up to date. It is what the player has, or a price,
// which is red while he is short of it:
//
//     put(this, AmountLabel::createPurse(Money::gold())).anchor(0, 0.5f).at(240, 62);
//     m_total = put(this, AmountLabel::createPrice(Money::silver(), offer.price)).at(240, 120);
//     m_total->setPrice(offer.price, count);
class AmountLabel : public Line
{
public:
    static AmountLabel* createPurse(Money money, AmountStyle style = {});
    static AmountLabel* createPrice(Money money, int64_t price, AmountStyle style = {});
    bool init(Money money, std::optional<int64_t> price, AmountStyle style);

    void setPrice(int64_t each, int count = 1);
    int64_t getAmount() const { return m_price ? *m_price : m_money.owned(); }
    bool isAffordable() const { return m_money.isEnough(getAmount()); }
    Label* getLabel() const { return m_label; }

    void update(float) override;

private:
    void show();
    void blink(Color3 color);

    Money m_money;
    std::optional<int64_t> m_price;
    AmountStyle m_style;
    Label* m_label = nullptr;
    int64_t m_owned = 0;   // when it was last shown
};
