#pragma once

#include "engine/scene/Layer.h"
#include "ui/widgets/Layers.h"

#include <string>

// A question or a notice over everything else.
class MsgBox : public Layer
{
public:
    enum EMSG_BOX_TYPE
    {
        Ok,
        OkCancel,
        NoButton,   // but the one that closes it
    };

    // Where a box stands unless it is told otherwise: the smaller priority gets the touches first.
    static constexpr int TouchPriority = ::TouchPriority::MessageBox, ZOrder = SceneZ::MessageBox;
};

// Shows a box, or not if the player has switched its question off: then the answer is yes, and the handler
// gets no sender. An empty title is the usual one, and so are labels that are null.
//
//     ShowMsgBox(text(Text::QuitQuestion), "", MsgBox::OkCancel, false, -1, {this, &QuitMenu::onQuit});
void ShowMsgBox(
    const std::string& content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, bool showCheck = false,
    int consumptionTag = -1, Handler<Object*> ok = {}, Handler<Object*> cancel = {},
    const char* okText = nullptr, const char* cancelText = nullptr, int touchPriority = MsgBox::TouchPriority,
    int zOrder = MsgBox::ZOrder, bool switchButtons = false);
void ShowMsgBox(
    Node* content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, bool showCheck = false,
    int consumptionTag = -1, Handler<Object*> ok = {}, Handler<Object*> cancel = {},
    const char* okText = nullptr, const char* cancelText = nullptr, int touchPriority = MsgBox::TouchPriority,
    int zOrder = MsgBox::ZOrder, bool switchButtons = false);

// The same with a tag by which the box is found again, and perhaps on a node of its own instead of the scene.
void ShowMsgBoxWithTagAndScene(
    const std::string& content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, bool showCheck,
    int consumptionTag, Handler<Object*> ok, Handler<Object*> cancel, const char* okText,
    const char* cancelText, Node* parent, int tag, int offsetY = 0, int touchPriority = MsgBox::TouchPriority,
    int zOrder = MsgBox::ZOrder, bool switchButtons = false);

// Asks the player to buy gold, with a text of its own or the usual one.
void ShowDepositGold(const char* content = nullptr);
