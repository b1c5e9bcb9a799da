#pragma once

#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/touch/TouchLayer.h"

// Unused, but for genCommonBackground.
// A popup with a frame, a close button and perhaps a title. The base of the confirmation and detail popups.
class BlacksmithShopCommonBackground : public TouchLayer
{
public:
    static BlacksmithShopCommonBackground* create(Size size);
    static BlacksmithShopCommonBackground* create(Node* background);   // null without one
    bool init(Size size);
    bool init(Node* background);

    void setTitle(const std::string& text, int fontSize, Point offset, Color3 color);
    template <class Owner, class Function>
    void setExitCallback(Owner* target, Function handler)   // which has to close it
    {
        if (m_pCloseButton) m_pCloseButton->setHandleTarget(target, handler);
    }
    void exitButton(Button* sender) { exitLayer(); }

    static Node* genCommonBackground(Size size);

private:
    using TouchLayer::init;

    Button* m_pCloseButton = nullptr;
    Label* m_pTitle = nullptr;
};
