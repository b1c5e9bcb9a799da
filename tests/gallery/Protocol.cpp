/*
 * Tries the network client against a server that the page owns, with a button for each case:
 * connecting, a slow answer, two refusals, a flood of messages and a lost connection. Requests go
 * out through the client, and the server's replies and messages come back as notices that change
 * the labels. The burst and the cuts are instead made on the server object directly. If a lost
 * connection brings up another scene, the page moves there and goes on with the same server.
 */
#include "common/Notices.h"
#include "engine/scene/Director.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "sample/server/Answers.h"
#include "sample/server/GameServer.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Layers.h"

#include <thread>

using namespace std::chrono_literals;

namespace
{
// The id and the error are template arguments, so each instance is a plain function with its
// answer built in and fits the table below.
template <MessageId::Id Id, int Error>
bool refuse(Connection& client, const std::string&)
{
    client.send(Id, "", Error);
    return true;
}

const Claims refusals{
    {MessageId::RenameRole, refuse<MessageId::RenameRole, 3>},
    {MessageId::DeleteRole, refuse<MessageId::DeleteRole, 1>},
};

// Talks to a slow game server of its own, which also refuses, floods and leaves.
class Protocol : public Layer
{
public:
    // The client is deleted before the member m_server is destroyed, so it never outlives the
    // server it talks to.
    ~Protocol() override { NetMediator::getInstance()->deleteClient(); }

    bool init() override
    {
        if (!Layer::init()) return false;
        // Set before any connection is made, so that the delay holds from the first answer on.
        m_server.delay = 300;
        NetMediator::getInstance()->newClient();
        Menu* menu = put(this, Menu::create()).at(0, 0);
        const std::pair<const char*, void (Protocol::*)()> buttons[] = {
            {"Connect", &Protocol::connect},
            {"Ask", &Protocol::askForOrder},
            {"Fail with a tip", &Protocol::failWithTip},
            {"Fail with a box", &Protocol::failWithBox},
            {"Burst", &Protocol::burst},
            {"Cut", &Protocol::cut},
            {"Cut early", &Protocol::cutBeforeKeys}};
        float y = 560;
        // The buttons stand 60 apart, from 500 down to 140.
        for (auto [title, press] : buttons)
            put(menu, MenuItem::createText(title, {this, press})).at(130, y -= 60);
        put(this, m_told = Label::create("Not connected", "Arial", 20)).at(320, 30).color(Gold);
        put(this, m_wait = Label::create("", "Arial", 20)).at(640, 30).color(Gold);

        listen(UiNotice::Login, &Protocol::onLogin);
        listen(UiNotice::MessageBox, &Protocol::onBox);
        listen(NetNotice::Walk, &Protocol::onWalk);
        listen(NetNotice::Mp, &Protocol::onBurstEnd);
        Scheduler::get().scheduleUpdate(this);
        return true;
    }

    void update(float) override
    {
        // Starts a new count on every update, so onWalk counts the messages handled between two
        // updates.
        m_walksInFrame = 0;
        // The pointer becomes a bool: it is true while the scene has a child with this tag.
        const bool waits = Director::get().getRunningScene()->getChildByTag(SceneTag::BusyAnimation);
        m_wait->setText(waits ? "Waiting" : "Ready");
    }

private:
    // The box of a lost connection leads to the login: the page goes along.
    void onBox()
    {
        Node* scene = World::getInstance()->getScene();
        // A box that comes up in the page's own scene, or without any scene, needs no move.
        if (!scene || scene == getParent()) return;
        // Removal drops the parent's hold on the page; this reference keeps it alive until the new
        // scene has it.
        RefPtr<Node> held = this;
        removeFromParent();
        put(scene, this).z(1);
        // init, which scheduled the updates at first, does not run again for the move.
        Scheduler::get().scheduleUpdate(this);
        m_told->setText("Not connected");
    }

    void connect()
    {
        Msg_Request_Login login;
        login.userName = "gallery";
        login.address = "127.0.0.1";
        login.port = m_server.port();
        NetMediator::getInstance()->onGetCharacter(login);
    }
    void onLogin(int refusal) { m_told->setText(refusal ? "Refused" : "Logged in"); }

    void askForOrder() { ask(MessageId::TidyBackpack); }
    void failWithTip() { ask(MessageId::RenameRole); }
    void failWithBox() { ask(MessageId::DeleteRole); }

    void burst()
    {
        // Both figures belong to one burst, so an earlier one must not count towards the next
        // result.
        m_walks = m_mostInFrame = 0;
        for (int i = 0; i < 60; ++i) m_server.send(MessageId::Walk, "");
        // Sent after the 60 walks, this message marks the end of the burst: onBurstEnd then judges
        // the counts.
        m_server.send(MessageId::Mp, "");
    }
    void onWalk()
    {
        // At 5 ms apiece, 60 messages in one frame would hold it up for 300 ms, while four take 20
        // ms.
        std::this_thread::sleep_for(5ms);   // as on a crowded map
        ++m_walks;
        // A fifth message between two updates raises the maximum to 5, and the burst then counts
        // as held up.
        m_mostInFrame = std::max(m_mostInFrame, ++m_walksInFrame);
    }
    // A frame has time for four of these messages, and only a long backlog leaves some out.
    void onBurstEnd() { m_told->setText(m_walks > 40 && m_mostInFrame <= 4 ? "Smooth" : "Held up"); }

    void cut()
    {
        m_server.drop();
        m_server.deaf = false;
    }
    void cutBeforeKeys()
    {
        // The flag is set before connecting, and the cut follows later on a timer. cut clears the
        // flag again, so the next attempt meets a server that listens.
        m_server.deaf = true;
        connect();
        scheduleOnce(&Protocol::cut, 1);
    }

    GameServer m_server;
    Label *m_told = nullptr, *m_wait = nullptr;
    int m_walks = 0, m_walksInFrame = 0, m_mostInFrame = 0;
};

GalleryPage protocol("protocol", [](Node* page) { put(page, created(new Protocol)); });
}
