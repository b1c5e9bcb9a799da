#pragma once

#include "engine/scene/Layer.h"
#include "engine/widgets/MenuItem.h"

class Menu;

// The updater's message box. The game's own ones need texts that are not loaded yet. While it is open nothing
// behind it can be touched. Handlers decide whether it closes.
class MsgTips : public Layer
{
public:
    enum eMsgTipsType
    {
        ConfirmAndCancel,   // without a cancel handler cancelling closes the box
        OneButton           // the close button does the same
    };

    // The content is a text or any node; the label is that of the one button.
    static MsgTips* create(
        eMsgTipsType type, const std::string& text, MenuItem::Click confirm, const std::string& label = "",
        MenuItem::Click cancel = {});
    static MsgTips* create(
        eMsgTipsType type, Node* content, MenuItem::Click confirm, const std::string& label = "",
        MenuItem::Click cancel = {});   // unused
    bool init(
        eMsgTipsType type, Node* content, float contentY, MenuItem::Click confirm, const std::string& label,
        MenuItem::Click cancel);

    void __close() { removeFromParent(); }
    bool touchBegan(Touch* touch) override { return true; }

private:
    MenuItem* addButton(Menu* menu, const std::string& label, MenuItem::Click click);
};
