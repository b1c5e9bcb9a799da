#pragma once

#include "engine/scene/Layer.h"
#include "ui/widgets/Layers.h"

#include <optional>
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

    struct Question;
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
    std::vector<UIMenuItem*> m_buttons;   // the last one is the close button in the corner
    Node *m_check = nullptr, *m_tick = nullptr;
    int m_consumptionTag = -1;
    bool m_closed = false;
};

// What a box may have beside its content, title and type.
struct BoxOptions
{
    Handler<Object*> ok = {}, cancel = {};
    std::optional<std::string> okText = {}, cancelText = {};   // the usual ones
    // With a tag there is a box to tick, so that it isn't asked again: then the answer is yes, and `ok` gets
    // no sender.
    static constexpr int AlwaysAsks = -1;
    int consumptionTag = AlwaysAsks;
    int touchPriority = MsgBox::TouchPriority, zOrder = MsgBox::ZOrder;
    bool switchButtons = false;
    int offsetY = 0;
};

struct MsgBox::Question
{
    std::string text;
    Node* content;   // in place of the text
    std::string title;
    EMSG_BOX_TYPE type;
    BoxOptions options;
};

// Shows a box, unless the player has switched its question off. An empty title is the usual one.
//
//     ShowMsgBox(text(Text::QuitQuestion), "", MsgBox::OkCancel, {.ok = {this, &QuitMenu::onQuit}});
void ShowMsgBox(
    const std::string& content, const std::string& title, MsgBox::EMSG_BOX_TYPE type,
    const BoxOptions& options = {});
void ShowMsgBox(
    Node* content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, const BoxOptions& options = {});

void showNotice(const std::string& content);   // with the title of notices, and one button

// As ShowMsgBox, but on `parent`, or in the scene for null, and with a tag by which the box is found again.
void ShowMsgBoxWithTagAndScene(
    const std::string& content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, Node* parent, int tag,
    const BoxOptions& options = {});

// Asks the player to buy gold, with a text of its own or the usual one.
void ShowDepositGold(const char* content = nullptr);
