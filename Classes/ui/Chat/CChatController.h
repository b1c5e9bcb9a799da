#pragma once

#include "engine/scene/Node.h"

#include <memory>

class CChatModel;
class CChatView;
struct PlayerSummary;
struct clickNameData;

// The way to the chat: it carries the panel, or else the mini box and the banner, from scene to scene, and
// keeps what they show. The panel covers whatever lies under it, so that it needs no priority.
class CChatController : public Node
{
public:
    static CChatController* getInstance();
    ~CChatController() override;

    CChatModel* getChatModel();   // made when it is first asked for
    void clearAllMsg();           // the player leaves: saves what is private, and begins anew
    void shutdown();              // the same, and hears nothing more

    // The panel
    bool createChatView();   // false when it is open already
    void openPrivateChatView();
    void openPrivateViewWithFriend(const PlayerSummary& player);   // over the window that asks for it
    void closeChatView();

    // The mini box and the banner
    void createWidgetView(int touchPriority);
    void closeBoardcastAndWidgetView();
    void adjustWidgetViewPos(Point position);
    void changeWidgetViewPos();   // the bottom menu is about to fold or unfold

    void clearAllView();   // all but the history
    void onExit() override;

    // For the panel
    bool sendMsgToSever(const std::string& typed);   // false: the player has to wait, and keeps his text
    void chatWithSomeBody(const clickNameData& player);
    void createChatRecord();

private:
    CChatController();

    void removePanel();
    bool sendPublic(const std::string& line);
    void sendPrivate(const std::string& text);
    void askAboutContacts();

    std::unique_ptr<CChatModel> m_model;
    WeakPtr<CChatView> m_panel;
    WeakPtr<Node> m_banner, m_widget, m_history;
    int m_widgetPriority = 1;
    std::optional<int64_t> m_lastPublicSecond;
    bool m_isOpenedFromOutside = false, m_hasAskedAboutContacts = false;
};

// Puts the mini box and the banner on a scene; the second one over a room's window.
void createChat(Node* scene, bool inBattle);
void createChatExtern(Node* scene, bool inBattle, int touchPriority);

void forgetChatMailAndFriends();   // of the player who leaves
