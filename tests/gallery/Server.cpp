/*
 * Connects a client to a game server in the same process and shows its chat. Visitor sends the
 * login from its constructor; the Login notice makes it send one chat line, and the Chat notice
 * brings the packet that is drawn as a message. Client and timer are shared singletons, so the
 * destructor removes the client again.
 */
#include "common/Notices.h"
#include "common/Texts.h"
#include "net/MessageIds.h"
#include "net/NetMediator.h"
#include "net/Timer.h"
#include "net/common/EncoderStandard.h"
#include "net/common/ReadNetData.h"
#include "proto/ChatProto.pb.h"
#include "sample/server/GameServer.h"
#include "tests/gallery/Gallery.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/Shell/NetInfo.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// Logs in at a game server of its own and says something there, which comes back as a line of the chat.
class Visitor : public Node
{
public:
    Visitor()
    {
        if (text(Text::Traffic).empty()) Multilanguage::getInstance()->loadStrings();
        // Both listeners are in place before the login is sent, so no answer can come too early
        // for them.
        listen(UiNotice::Login, &Visitor::onLogin);
        listen(UiNotice::Chat, &Visitor::onChat);
        NetMediator::getInstance()->newClient();
        Timer::getInstance()->run();
        Msg_Request_Login login;
        login.userName = "visitor";
        login.address = "127.0.0.1";
        login.port = m_server.port();
        NetMediator::getInstance()->onGetCharacter(login);
    }
    ~Visitor() override { NetMediator::getInstance()->deleteClient(); }

private:
    void onLogin()
    {
        m_state->setText("Logged in");
        CEncoderStandard line;
        // The order of the writes is the layout of the packet: first the channel, then the text.
        line.write(2);   // the world's channel
        line.write(
            std::string("Xin chào! /05 Ai mua [Thanh Long Kiếm#1234] #color[FF785A]giá rẻ#color[CCBF84]?"));
        NetMediator::getInstance()->sendPack(MessageId::Chat, &line, false);
    }
    void onChat(const CReadNetData& packet)
    {
        proto::chat::CHAT line;
        // A body that cannot be parsed is dropped without a word on the page.
        if (!line.ParseFromString(packet.getBody())) return;
        MultiFunctionalMessage* message = put(this, MultiFunctionalMessage::create()).at(150, 300);
        message->setRectWidth(680);
        message->setFont("Arial", 24);
        message->setNormalFontColor(Pale);
        message->drawChannel("[World]", Gold);
        message->drawNameAndSex(line.sender() + ":", Gold, line.sex(), 0, nullptr);
        message->appendString(line.content());
    }

    // As a member it exists before the constructor body asks for its port, and it is destroyed
    // only after the destructor body has deleted the client.
    GameServer m_server;
    Label* m_state = caption(this, "Connecting", 20).at(480, 450);
};

GalleryPage server("chat with a server", [](Node* page) {
    put(page, created(new Visitor));
    put(page, NetInfo::create()).at(480, 20);
});
}
