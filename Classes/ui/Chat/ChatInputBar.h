#pragma once

#include "ui/Backpack/MiniBackpackView.h"
#include "ui/Chat/ChatData.h"
#include "ui/widgets/frames/GameWindow.h"

class CChatModel;
class InputTextField;

// Where the player writes his line, with the buttons for its channel, for faces and items, and to send it.
// It rises to make room for the faces or the mini bag.
class ChatInputBar : public GameWindow, public IMiniBackpackViewListener
{
public:
    static ChatInputBar* create(CChatModel& model);
    bool init(CChatModel& model);

    void setPrivate(bool isPrivate);   // then it is shorter, and has no channels
    bool isRaised() const { return bool(m_drawer); }

    void onButtonClick(ITEM_ATTRIBUTE* item, Point touch) override;
    void onButtonDBClick(ITEM_ATTRIBUTE* item) override;

private:
    void addChannelButtons();
    void addActionButtons();
    void channelBtnCallBack(ChannelBtn button);
    void showChannelButtons();
    void sendMsgCallBack();

    void openFaceIconCallBack();
    void openMiniBackpackCallBack();
    Node* createFaces();
    void selectFaceIconCallBack(int face);
    void showDrawer(Node* drawer, float height);   // null closes it

    CChatModel* m_model = nullptr;   // which outlasts the panel
    Node *m_background = nullptr, *m_inputFrame = nullptr, *m_actions = nullptr, *m_channels = nullptr;
    InputTextField* m_input = nullptr;
    WeakPtr<Node> m_drawer;
    bool m_showsFaces = false, m_isDroppedDown = false;
};
