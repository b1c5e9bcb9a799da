#pragma once

#include "engine/scene/Layer.h"
#include "ui/widgets/Layers.h"

#include <string>

class UIMenuItem;

// A question or a notice over everything else. It claims every touch until it is answered.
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

    // The consumption tag of questions that are switched off only until the next login.
    static constexpr int LocalTag = -998;
    static void clearLocalTag();

    struct Question
    {
        std::string text;
        Node* content;   // in place of the text
        std::string title;
        EMSG_BOX_TYPE type;
        bool showCheck;   // with a box to tick, so that it isn't asked again
        int consumptionTag;
        Handler<Object*> ok, cancel;
        const char *okText, *cancelText;
        bool switchButtons;
    };
    explicit MsgBox(Node* shade);   // which goes with it
    ~MsgBox() override;
    bool init(const Question& question);
    void close();   // as a button does, without its answer

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { press(nullptr); }
    void onPSPButtonClick(int index) override;

private:
    Node* createCheck();
    Node* createAnswers(const Question& question);
    Placed<UIMenuItem> addButton(
        Node* to, const std::string& picture, const std::string& pressed, const Handler<Object*>& click);
    UIMenuItem* getButtonAt(const Touch* touch) const;
    void press(UIMenuItem* pressed);
    void answer(UIMenuItem* button);
    void keepCheck();

    const WeakPtr<Node> m_shade;
    std::vector<UIMenuItem*> m_buttons;   // the last one only closes the box
    Node *m_check = nullptr, *m_tick = nullptr;
    int m_consumptionTag = -1;
    bool m_closed = false;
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
