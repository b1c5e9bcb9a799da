#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Chat/ChatOptions.h"
#include "ui/widgets/frames/ScreenFrame.h"

class ChatInputBar;
class ContactPane;
class ScrollView;
class TabRow;

// The chat on the whole screen. The lines are the model's: a tab only puts others into the one scroll view.
class CChatView : public ScreenFrame, public CChatModelDelegate
{
public:
    static CChatView* createView(CChatModel& model);
    bool init(CChatModel& model);

    void changeToPrivateChatView();
    // Opens the menu of the name that was tapped last, for a touch where the lines have their names.
    void clickNamePopUpMenu(const Touch* touch);   // unused
    void close() override;

    void openNamePopUpMenu(const Touch* touch, const clickNameData& player) override;
    void tabToPrivateChat() override { changeToPrivateChatView(); }
    void refreshContactTableView() override;
    void viewUpdateContactInfo() override;

private:
    void addTabs();
    void onTab(int index);
    void switchChatChannel(ChatChannel channel);
    void showLines(LineStack* lines, const Rect& view);   // null: none
    void changeUnreadLabel();
    void addContactMenuCallBack();

    const SheetInUse m_sheet{ChatSheet};
    CChatModel* m_model = nullptr;   // which outlasts the panel
    TabRow* m_tabs = nullptr;
    Node *m_frame = nullptr, *m_bubble = nullptr;
    Label* m_unread = nullptr;
    ScrollView* m_scrollView = nullptr;
    ChatInputBar* m_inputBar = nullptr;
    ContactPane* m_contacts = nullptr;
    clickNameData m_clickedName;
};
