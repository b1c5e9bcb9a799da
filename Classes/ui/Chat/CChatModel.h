#pragma once

#include "game/items/ItemAttribute.h"
#include "ui/Chat/ChatLinks.h"
#include "ui/Chat/ContactList.h"

#include <map>

class CChatMediator;

// What the open panel hears of the model.
class CChatModelDelegate
{
public:
    virtual void openNamePopUpMenu(const Touch* touch, const clickNameData& player) = 0;
    virtual void tabToPrivateChat() = 0;
    virtual void refreshContactTableView() = 0;   // and shows the row of the current contact
    virtual void viewUpdateContactInfo() = 0;     // of any of them; the table stays where it is

protected:
    ~CChatModelDelegate() = default;
};

// What has been said since the login, ready to be shown, and the items that were linked in it.
class CChatModel : public Object
{
public:
    static constexpr Size PublicView{800, 407};

    struct Broadcast
    {
        int priority;
        RefPtr<MultiFunctionalMessage> line;
    };

    enum class Awaited   // what the next details of a stranger are wanted for
    {
        Nothing,
        Chat,
        NewContact
    };

    CChatModel();
    ~CChatModel() override;

    void formatPublicChat(chatData line);
    void formatPrivateChat(const chatData& line, ContactListCell& contact);
    void addPublicRewardMsg(const std::string& text);
    void addTipsMsg(const std::string& text, bool withLabel);   // in the tab that is open, or over a talk

    LineStack* getContainer(ChatChannel channel) const;   // null for the private one
    LineStack* getWidgetMsgContainer() const { return m_widgetLines.get(); }
    std::deque<Broadcast>& getBroadCastMsgData() { return m_broadcasts; }   // the first one is on show
    ContactList& getContacts() { return m_contacts; }
    void askForContact(const std::string& name, Awaited purpose);   // the player waits for it

    // Items in lines that have come, each as it was last shown
    void addItemVec(const ITEM_ATTRIBUTE& item) { m_items.insert_or_assign(item.playerItemId, item); }
    ITEM_ATTRIBUTE* getItemVecData(int playerItemId);   // null when there is none
    Color3 getItemColor(int id, bool isBaseId);         // by the quality of the item

    // Items in the line that is being typed
    std::vector<sendItemData>& getSendItem() { return m_sendItems; }
    int calcItemLinkNum(const std::string& typed);   // forgets those that are no longer in it
    std::string parseSendStr(std::string typed) const;

    void setDelegate(CChatModelDelegate* delegate) { m_delegate = delegate; }
    const WeakPtr<CChatModelDelegate>& getDelegate() const { return m_delegate; }
    void resetData();   // the panel has closed

    ChatChannel channelType = ChatChannel::All;
    ChannelBtn channelBtnType = ChannelBtn::Nearby;
    Awaited awaited = Awaited::Nothing;
    std::string awaitedName;
    bool isPrivateMsgComing = false;   // since the panel was last closed
    bool isGameMode = false;           // in a fight

private:
    MultiFunctionalMessage* createPanelLine(const chatData& line, ChatLink link);
    void addBroadCastMsg(const chatData& line);
    void onName(Touch* touch, const clickNameData& player);
    void onItemLink(Touch* touch, int playerItemId);

    RefPtr<LineStack> m_allLines, m_teamLines, m_legionLines, m_widgetLines;
    std::deque<Broadcast> m_broadcasts;
    ContactList m_contacts;
    std::map<int, ITEM_ATTRIBUTE> m_items;   // by player-item id
    std::vector<sendItemData> m_sendItems;

    LinkHandler<clickNameData> m_nameHandler;
    LinkHandler<int> m_equipHandler;
    std::map<ChatLink, LinkHandler<int>> m_commandHandlers;
    WeakPtr<CChatModelDelegate> m_delegate;
    const std::unique_ptr<CChatMediator> m_mediator;
};
