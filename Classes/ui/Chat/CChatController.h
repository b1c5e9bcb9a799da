#pragma once

#include "engine/scene/Node.h"

#include <memory>

class CChatModel;
class CChatView;
struct PlayerSummary;
struct clickNameData;

// The way to the chat; it also keeps what the chat shows. While the panel is open it lies over all windows of
// the scene. Otherwise the mini box and the banner lie at home: beneath the scene's windows, or in a window
// that has taken them in.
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
    void openPrivateViewWithFriend(const PlayerSummary& player);
    void closeChatView();

    // The mini box and the banner
    void moveTo(Node* scene, bool inBattle);
    void moveInto(Node* window, Point box);   // until that closes
    Point getBoxPlace() const;                // which is higher while the bottom menu is unfolded

    void clearAllView();
    void onExit() override;

    // For the panel
    bool sendMsgToSever(const std::string& typed);   // false: it can't go, and he keeps his text
    void chatWithSomeBody(const clickNameData& player);
    void createChatRecord();

private:
    struct Home
    {
        WeakPtr<Node> node;
        Point box;
        int zOrder = 0;
    };

    CChatController();
    void savePrivate();   // also in the background, where a phone ends programs without a word

    void lieIn(const Home& home);
    void returnHome();
    void createWidgetView();
    void closeBoardcastAndWidgetView();
    void removePanel();
    bool sendPublic(const std::string& line);
    bool sendPrivate(const std::string& text);
    void askAboutContacts();

    std::unique_ptr<CChatModel> m_model;
    WeakPtr<CChatView> m_panel;
    WeakPtr<Node> m_banner, m_widget, m_history;
    Home m_scene, m_window;
    std::optional<int64_t> m_lastPublicSecond;
    bool m_hasAskedAboutContacts = false;
};

void forgetChatMailAndFriends();   // of the player who leaves
