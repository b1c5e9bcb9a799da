#pragma once

#include "ui/Army/ArmyRules.h"
#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;
struct Money;

// A dialog in which a member pays gold or silver for as many points as he types.
class ArmyPayment : public DialogFrame
{
public:
    void update(float) override;

protected:
    enum Currency : int
    {
        InGold = 1,   // bound gold first
        InSilver,
    };
    using Rate = std::array<int, 2>;   // a price, and the points that it buys

    struct Terms
    {
        Rate gold, silver;
        int lowestAmount;
    };

    static int quotient(int a, int b) { return b == 0 ? 0 : a / b; }

    bool init(Size size, int title, const Terms& terms);
    const Rate& getRate(Currency currency) const
    {
        return currency == InGold ? m_terms.gold : m_terms.silver;
    }
    int getUnitPrice(Currency currency) const { return quotient(getRate(currency)[0], getRate(currency)[1]); }
    bool hasPrice(Currency currency) const { return getRate(currency)[1] != 0; }

    // The lines of the dialog by their lower left corners. Gold stands at `place`, and silver in the same
    // line at `silverX`.
    Point addPurses(Point place, float silverX);   // gives the corner of the gold's amount
    void addCurrencies(Point place, float silverX, const Rate& shownGoldRate);
    void addAmount(Point place, int priceCaption, Color3 color);
    void addButtons(int okCaption, float y);

    virtual int64_t getShownPrice(int amount, Currency currency) const
    {
        return int64_t(amount) * getUnitPrice(currency);
    }
    virtual void onAmount(int amount) {}   // one that he can pay for
    virtual void send(int amount, Currency currency) = 0;

private:
    void addCurrency(Currency currency, Point place, const std::string& rate, Color3 color);
    void choose(Currency currency, Node* button);
    Money getMoney() const;
    void checkAmount();
    void cutBack();
    void onOk();

    Terms m_terms{};
    Currency m_currency = InGold;
    std::string m_checked;   // the text that was priced last
    InputTextField* m_amount = nullptr;
    RefPtr<Node> m_marker;
    Sprite* m_priceIcon = nullptr;
    Label* m_price = nullptr;
};
