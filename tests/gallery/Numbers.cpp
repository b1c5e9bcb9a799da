/*
 * Shows the number widgets on one page: a scroll box that drives a price label and a buy button, a
 * lone wheel, a box that asks for a number, and three steppers with labels of their own. The
 * scroll box reports to onCount, which rewrites the price and locks the button while the wheels
 * turn. onBuy and onAnswer write to the same label, so the latest event wins.
 */
#include "engine/scene/Sprite.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/numbers/CStepper.h"
#include "ui/widgets/numbers/NumScrollBox.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"

namespace
{
class Numbers : public Node
{
public:
    bool init() override
    {
        put(this, Creat9Sprite("BoxFrame.png", 440, 330)).at(40, 220);
        put(this, m_count = ThreeNumScrollBox::create())
            .at(95, 370)
            ->setEventCallback(this, &Numbers::onCount);
        put(this, m_total = Label::create("", "Arial", 24)).at(260, 330).color(Gold);
        put(this, m_buy = CreateNormalButton("Buy", true)).at(260, 265).click(this, &Numbers::onBuy);
        // No event has come yet, so the label and the button get their first state by hand; both
        // must exist by now.
        onCount();

        put(this, NumRinglikeScroll::create()).at(540, 400);
        caption(this, "one wheel", 16).at(590, 380);
        put(this, CreateNormalButton("Ask")).at(590, 265).click(this, &Numbers::ask);

        const char* names[] = {"lowest", "between", "highest"};
        for (int i = 0; i < 3; ++i)
        {
            float x = 730 + i * 80;
            Label* value = put(this, Label::create("", "Arial", 24)).at(x, 380);
            CStepper* stepper =
                put(this, CStepper::create(Sprite::create("minus.png"), Sprite::create("plus.png")))
                    .at(x, 470);
            // The pointers are captured by copy, because the loop's locals are gone when the
            // handler runs.
            stepper->onValueChanged(
                {value, [=] { value->setText(std::to_string(int(stepper->getValue()))); }});
            // Gives 0, 50 and 100, to match the three captions.
            stepper->setValue(50 * i);
            caption(this, names[i], 16).at(x, 550);
        }
        return true;
    }

private:
    void onCount()
    {
        m_buy->setEnabled(!m_count->isScrolling());
        // A piece costs 15, so a count of 12 reads "Costs 180".
        m_total->setText("Costs " + std::to_string(15 * m_count->getNumValue()));
    }
    void onBuy() { m_total->setText("Bought " + std::to_string(m_count->getNumValue())); }

    void ask()
    {
        put(this, m_box = NumScrollBox::create()).priority(-200);
        m_box->setOkButtonHandler(this, &Numbers::onAnswer);
        m_box->setCancelButtonHandler(m_box, [this] { m_box->removeFromParent(); });
    }
    void onAnswer()
    {
        // The number is read before the box leaves the page, since the removal may destroy the
        // box.
        m_total->setText("Answered " + std::to_string(m_box->getNumValue()));
        m_box->removeFromParent();
    }

    ThreeNumScrollBox* m_count = nullptr;
    Label* m_total = nullptr;
    Button* m_buy = nullptr;
    NumScrollBox* m_box = nullptr;
};

GalleryPage numbers("numbers", [](Node* page) { put(page, created(new Numbers)); });
}
