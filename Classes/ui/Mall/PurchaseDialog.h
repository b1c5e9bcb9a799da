#pragma once

#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/numbers/NumWheels.h"
#include "ui/widgets/texts/Line.h"

// The base of dialogs that ask how many of an offer to buy: its summary, three wheels, a line with the total,
// and a button that waits for the wheels.
class PurchaseDialog : public DialogFrame
{
public:
    bool init() override;   // in the usual frame, beside which the window under it takes touches

    void addUpNode(Node* summary) { put(this, summary).anchor(0, 0).at(21, 279); }
    void setSentHandler(Handler<> sent) { m_sent = std::move(sent); }

protected:
    void addControls(NumWheels* wheels);
    Placed<Line> addTotalLine(float x, const std::vector<Node*>& pieces);
    int getCount() const { return m_wheels->getNumValue(); }
    std::string totalOf(int64_t unitPrice) const { return std::to_string(unitPrice * getCount()); }
    void awaitReply(int messageId);   // and closes

    virtual void refereshTotalPrice() = 0;
    virtual void ensureBuy() = 0;
    virtual bool acceptsCount() const { return true; }

    NumWheels* m_wheels = nullptr;
    UIGButton* m_okButton = nullptr;

private:
    void eventCallback();

    Handler<> m_sent;
};
