/*
 * Builds a window that is a row of equally wide buttons over one stretched background. The number
 * of options gives the width, and the background, if there is one, the height. A tap on a button
 * runs the option's handler, and closes the strip first unless it lasts. A strip that doesn't last
 * also gets a Dismisser as its child, which takes the strip away when a touch begins beside it.
 */
#include "ui/widgets/buttons/OptionStrip.h"

#include "ui/widgets/Layers.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr float OptionWidth = 100, UsualHeight = 105, UsualIcon = 40;

// Sees every touch before those whom it is meant for.
class Dismisser : public Layer
{
public:
    Dismisser() { takeTouches(TouchPriority::TextField, false); }

    bool touchBegan(Touch* touch) override
    {
        // The parent is the strip itself. The touch isn't claimed, so one on an option can still
        // reach its button.
        if (!touch->isOn(getParent())) getParent()->removeFromParent();
        return false;
    }
};

Node* createLook(Node* icon, Point place, float height)
{
    Node* look = Node::create();
    look->setContentSize({OptionWidth, height});
    put(look, icon).anchor(0, 0).at(place);
    return look;
}

// An icon 60 wide gives (100 - 60) / 2 = 20; without an icon the usual 40 is reckoned with, which
// gives 30.
float leftWhenCentred(const Node* icon)
{
    return (OptionWidth - (icon ? icon->getContentSize().width : UsualIcon)) / 2;
}
}

OptionStrip* OptionStrip::create(Node* background, const std::vector<Option>& options)
{
    return created(new OptionStrip, background, options);
}

bool OptionStrip::init(Node* background, const std::vector<Option>& options, bool lasts)
{
    const Size size{
        OptionWidth * options.size(), background ? background->getContentSize().height : UsualHeight};
    if (!GameWindow::init(size, lasts ? Beside::Closes : Beside::Passes)) return false;
    put(this, DoubleTapGuard::createForOpening());
    put(this, background).size(size.width, size.height).center();
    if (!lasts) put(this, created(new Dismisser));

    // front() must not be called on an empty vector, hence the test.
    const float left = options.empty() ? 0 : leftWhenCentred(options.front().icon);
    float x = 0;
    for (const Option& option : options)
    {
        // An icon with a pressed look begins as far in as the first icon; a plain one stands in its option's
        // middle.
        const Point place = option.pressedIcon ? Point{left, 50} : Point{leftWhenCentred(option.icon), 48};
        Node* pressed = option.pressedIcon ? createLook(option.pressedIcon, place, size.height) : nullptr;
        UIGButton* button =
            put(this, UIGButton::create(createLook(option.icon, place, size.height), pressed)).at(x, 0);
        // The handler holds its own copy of choose, so the caller's options needn't outlive init.
        button->setClick({this, [this, lasts, choose = option.choose] {
                              if (!lasts) close();
                              choose();
                          }});
        put(button, FittedLine::create(OptionWidth - 4, {label(option.caption, 22, Cream)}))
            .anchor(0.5f, 0)
            .at(OptionWidth / 2, 15);
        x += OptionWidth;
    }
    return true;
}
