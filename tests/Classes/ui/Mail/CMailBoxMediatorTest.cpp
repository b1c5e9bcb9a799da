/*
 * Feeds the mailbox mediator with the packets a server would send and checks what reaches a
 * CMailBoxModel. The fixture first clears the mediator's mail, since the world's mediator is
 * shared, and puts three items into the player's map for the attachments to refer to. Each test
 * sends lists, new mails or replies and compares rows(), which writes every mail of the model as
 * one string.
 */
#include "ui/Mail/CMailBoxMediator.h"

#include "game/items/ItemAttribute.h"
#include "net/Refusal.h"
#include "proto/AddMessageProto.pb.h"
#include "proto/GetMessageProto.pb.h"
#include "tests/Packets.h"
#include "tests/TownStage.h"
#include "ui/Chat/CChatController.h"

using testing::ElementsAre;

namespace
{
struct CMailBoxMediatorTest : TownStage
{
    CMailBoxMediatorTest()
    {
        world().getMailBoxMediator()->clearAllMail();
        // Item 13 has a count of 0, so it shows whether an item that is used up is still listed as
        // an attachment.
        for (const auto& [id, count] : {std::pair{12, 5}, {13, 0}, {14, 1}})
        {
            auto& item = world().getPlayerItemsMap()[id] = std::make_unique<ITEM_ATTRIBUTE>();
            item->playerItemId = id;
            item->itemNumber = count;
        }
    }
    ~CMailBoxMediatorTest() override { world().getPlayerItemsMap().clear(); }

    static void receiveList(std::initializer_list<int> ids)
    {
        proto::getmessage::GetMessage list;
        for (int id : ids)
        {
            auto& mail = *list.add_message();
            mail.set_messageid(id);
            // Of these four ids just 12 and 14 come through to rows(): 0 is not among the items
            // added above, and 13 has none left.
            mail.set_msgitem("12#0#13#14");
        }
        receive(UiNotice::MailList, list.SerializeAsString());
    }
    static void receiveNew(int id)
    {
        proto::addmessage::AddMessage news;
        news.mutable_message()->set_messageid(id);
        receive(UiNotice::NewMail, news.SerializeAsString());
    }

    // "1: 12 14": each mail with its attachments
    std::vector<std::string> rows() const
    {
        std::vector<std::string> rows;
        for (const cellData& mail : model.getMails())
        {
            rows.push_back(std::to_string(mail.id) + ":");
            for (const MailAttachment& item : mail.attachments)
                rows.back() += " " + std::to_string(item.playerItemId);
        }
        return rows;
    }

    CMailBoxModel model;
};
}

// Mail 2 arrives first without attachments, and the list then fills in its row instead of adding
// one. The second notice of mail 2 leaves 12 and 14 in place.
TEST_F(CMailBoxMediatorTest, NoMailIsListedTwice)
{
    receiveNew(2);
    receiveList({2, 1});
    receiveList({2, 1});
    receiveNew(2);
    receiveNew(3);
    EXPECT_THAT(rows(), ElementsAre("3:", "2: 12 14", "1: 12 14"));
}

TEST_F(CMailBoxMediatorTest, TheNextHerosMailMayHaveAKnownId)
{
    receiveNew(2);
    forgetChatMailAndFriends();
    receiveNew(2);
    EXPECT_THAT(rows(), ElementsAre("2:", "2:"));   // two rows, since the next hero's window is a new one
}

// Unknown mail 99, unknown item 99 and the refusal with 1 change nothing. Taking item 14 leaves -1
// in its place, so the attachments keep their positions, while the refusal with 2 still empties
// mail 2 and marks it read.
TEST_F(CMailBoxMediatorTest, OnlyWhatAReplyNamesIsTaken)
{
    receiveList({1, 2});
    receive(UiNotice::TakeMailItem, typed(99, 12));
    receive(UiNotice::TakeMailItem, typed(1, 99));
    receive(UiNotice::TakeMailItems, typed(99));
    receive(UiNotice::TakeAllMailItems, typed(1), Refusal{MessageId::TakeAllMailItems, 1});
    EXPECT_THAT(rows(), ElementsAre("1: 12 14", "2: 12 14"));

    receive(UiNotice::TakeMailItem, typed(1, 14));
    receive(UiNotice::TakeAllMailItems, typed(2), Refusal{MessageId::TakeAllMailItems, 2});
    EXPECT_THAT(rows(), ElementsAre("1: 12 -1", "2:"));
    EXPECT_TRUE(model.find(2)->isRead);
}
