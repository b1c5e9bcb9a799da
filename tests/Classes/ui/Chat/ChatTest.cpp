/*
 * Checks the chat from the incoming line to the screen and the disk: how lines are cleaned,
 * linked, cut and queued, how contacts come and go, and how whispers reach the history files.
 * Lines enter through the model or as server messages, and the tests then read the shown texts,
 * the contact list or the files. Whispers wait in memory and are written in tens, or earlier when
 * the chat is cleared, the game is paused or a contact goes. Clearing therefore serves both as a
 * reset and as the step that saves.
 */
#include "common/Notices.h"
#include "common/Texts.h"
#include "engine/base/Clock.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "proto/AddFriendProto.pb.h"
#include "proto/ChatProto.pb.h"
#include "proto/GetOffLineChatProto.pb.h"
#include "tests/Packets.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/CChatModel.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/Shell/openers/Opener.h"

using testing::ElementsAre;

namespace
{
// The chat is a single object that outlives a test, so it is cleared before and after each one.
// The destructor does this while the stage of the base class still exists.
struct ChatTest : TownStage
{
    static constexpr int Me = 7;

    ChatTest()
    {
        chat().clearAllMsg();
        player().playerBaseId = Me;
    }
    ~ChatTest() override { chat().clearAllMsg(); }

    static CChatController& chat() { return *CChatController::getInstance(); }
    static CChatModel& model() { return *chat().getChatModel(); }
    static ContactList& contacts() { return model().getContacts(); }
    static std::string path(const std::string& file) { return Files::get().getWritablePath() + file; }

    // Gives back the contact's cell. An id that is already in the list makes no second entry, so
    // whisper can call this for every line.
    static ContactListCell& add(int id, const std::string& name = "Bao")
    {
        return contacts().addToContactList({{.id = id, .name = name}});
    }
    static void whisper(int from, const std::string& text, int time = 0)
    {
        model().formatPrivateChat(
            {.sender = "Bao", .senderId = from, .content = text, .chatTime = time}, add(from));
    }
    static void say(LineStack* lines, const std::string& words)
    {
        MultiFunctionalMessage* line = MultiFunctionalMessage::create();
        line->setRectWidth(600);
        line->appendString(words);
        lines->add(line);
    }
    // Joins the pieces without a separator, because one line may be split into several labels by
    // its markup or by wrapping.
    static std::string said(Node* node)
    {
        std::string all;
        for (const std::string& text : shownTexts(node)) all += text;
        return all;
    }
    // Reads from the disk, so lines that still wait in memory are missing here.
    static std::vector<std::string> history(int contactId)
    {
        std::vector<std::string> texts;
        for (const msgRecordData& record : ChatFiles(Me).readHistory(contactId)) texts.push_back(record.text);
        return texts;
    }
};
}

TEST_F(ChatTest, WhatAPlayerSaysCantPassForALineOfTheSystem)
{
    // Markup from a player has to appear as plain characters. Only the line break is changed, into
    // a space.
    const std::string forged = "hi#br$#color[FF0000][System]\nMail #copyLink[1me] gold",
                      shown = "hi#br$#color[FF0000][System] Mail #copyLink[1me] gold";
    // World lines start with a number for their kind, so this one gets "1 " in front, which is not
    // shown.
    for (int channel : {ServerChannel::Nearby, ServerChannel::World, ServerChannel::Horn})
        model().formatPublicChat(
            {.channel = channel,
             .sender = "Mal",
             .content = (channel == ServerChannel::World ? "1 " : "") + forged});
    // The markup in the name stays visible, while the room link that the game itself adds is
    // turned into "Join room 12".
    model().formatPublicChat({.channel = ServerChannel::World, .sender = "Mal#br$", .content = "4 12"});
    for (LineStack* lines : {model().getContainer(ChatChannel::All), model().getWidgetMsgContainer()})
    {
        EXPECT_THAT(said(lines), testing::HasSubstr("Mal:" + shown + "[Horn] Mal:" + shown));
        EXPECT_THAT(said(lines), testing::EndsWith("Mal#br$ waits in the arena: Join room 12"));
    }
    EXPECT_EQ(said(model().getBroadCastMsgData().at(0).line.get()), "Mal:" + shown);

    whisper(20, forged);
    EXPECT_THAT(said(contacts().find(20)->container.get()), testing::EndsWith(" - " + shown));
    // Clearing writes the whisper to the disk and forgets the contact. The record view then shows
    // the line from the file, where the markup must be just as harmless.
    chat().clearAllMsg();
    add(20);
    chat().openPrivateChatView();
    chat().createChatRecord();
    EXPECT_THAT(said(&chat()), testing::HasSubstr(shown));

    model().formatPublicChat({.channel = ServerChannel::System, .content = "One#br$#color[FF0000]two"});
    EXPECT_THAT(said(model().getWidgetMsgContainer()), testing::EndsWith("Onetwo")) << "its own lines can";
}

TEST_F(ChatTest, OfALongLineOnlyTheBeginningIsShown)
{
    proto::chat::CHAT line;
    line.set_channel(ServerChannel::Nearby);
    line.set_sender("Bao");
    // A player's line is cut to fewer than 1000 characters, while the notice below keeps all of
    // its 600.
    line.set_content(std::string(24'000, 'x'));
    receive(UiNotice::Chat, line.SerializeAsString());
    EXPECT_LT(said(model().getContainer(ChatChannel::All)).size(), 1000u);

    line.set_channel(ServerChannel::Notice);
    line.set_content(std::string(600, 'y'));
    receive(UiNotice::Chat, line.SerializeAsString());
    EXPECT_THAT(said(model().getContainer(ChatChannel::All)), testing::HasSubstr(line.content()))
        << "the server may say more";
}

TEST_F(ChatTest, ALineForNobodyStays)
{
    // The private channel is open but no contact has been chosen, so there is nobody to send to.
    model().channelType = ChatChannel::Private;
    EXPECT_FALSE(chat().sendMsgToSever("Anybody there?"));
}

TEST_F(ChatTest, TheHistoryIsWrittenInBatchesAndReadInOrder)
{
    std::vector<std::string> said;
    // Two lines share each second, so the order can't be restored from the times alone. After 13
    // lines, ten are on the disk and three still wait.
    for (int number = 0; number < 13; ++number)
        whisper(20, said.emplace_back(std::to_string(number)), 1000 + number / 2);
    EXPECT_EQ(history(20).size(), 10u);

    // The three waiting lines must still go to the files of hero 7, to whom they were said.
    player().playerBaseId = Me + 1;   // another hero is in the game already
    chat().clearAllMsg();
    EXPECT_EQ(history(20), said);

    // The count, and then the newest of the first ten
    using namespace std::string_literals;
    // Numbers take four bytes, lowest first: \15 is octal for 13 lines, 3 is the length of "Bao",
    // EC 03 is the time 1004 (1000 + 9 / 2), and 1 is the length of "9". The suffix s keeps the
    // zero bytes, at which a plain literal would end.
    EXPECT_TRUE(
        Files::get().getText(path("7#20.dat")).starts_with("\15\0\0\0\3\0\0\0Bao\xEC\3\0\0\1\0\0\0009"s));
}

TEST_F(ChatTest, WhatIsWhisperedBeforeTheHerosRecordGoesIntoHisFiles)
{
    player().playerBaseId = 0;
    // 15 lines are more than a batch, so this also covers the moment when ten are due but the
    // hero's id is still 0.
    for (int line = 0; line < 15; ++line) whisper(20, "early");
    player().playerBaseId = Me;
    chat().clearAllMsg();
    EXPECT_EQ(history(20).size(), 15u);
    EXPECT_EQ(ChatFiles(Me).readContacts()->size(), 1u);
}

TEST_F(ChatTest, ARefusalOfAnotherOneDoesntEndTheWaitForAPartner)
{
    enterTown();
    add(20);
    model().askForContact("Wren", CChatModel::Awaited::Chat);
    // This answer carries a code but no name, so it can't be told whose request it refuses. The
    // wait for Wren has to go on until her details arrive.
    LoadingManager::Instance()->OnMsg(MessageId::PlayerInfo, 2);
    proto::addFriend::AddFriend details;
    details.mutable_friend_()->set_playerfriendid(21);
    details.mutable_friend_()->set_name("Wren");
    receive(UiNotice::PlayerInfo, details.SerializeAsString());
    EXPECT_EQ(contacts().getCurrentChattingCell()->id, 21);
}

TEST_F(ChatTest, NothingIsLostIfTheProgramEndsInTheBackground)
{
    whisper(31, "hello");
    // One line is far from a full batch, so the pause itself has to write it, together with the
    // contact list.
    World::getInstance()->pause();
    EXPECT_THAT(history(31), ElementsAre("hello"));
    EXPECT_EQ(ChatFiles(Me).readContacts()->size(), 1u);
}

TEST_F(ChatTest, OfDamagedFilesWhatIsSoundIsRead)
{
    whisper(20, "first", 1);
    whisper(20, "second", 2);
    add(21, std::string(40, 'n'));
    add(22);
    chat().clearAllMsg();
    // A count of four bytes and then 92 bytes for each of the three contacts, whatever the length
    // of the name.
    EXPECT_EQ(std::filesystem::file_size(path("list7.list")), 4u + 3 * 92);

    // One missing byte spoils the last record of each file. Within a batch the newest line comes
    // first, so the history loses "first" and keeps "second".
    for (const char* file : {"7#20.dat", "list7.list"})
        std::filesystem::resize_file(path(file), std::filesystem::file_size(path(file)) - 1);
    EXPECT_THAT(history(20), ElementsAre("second"));
    // A new batch added after the broken record must stay readable, and so must the sound line
    // before it.
    whisper(20, "third", 3);
    chat().clearAllMsg();
    EXPECT_THAT(history(20), ElementsAre("second", "third"));
    contacts().loadContactList();
    ASSERT_EQ(contacts().getContactDeque().size(), 2u);
    // Of the 40 letters 31 fit into the record.
    EXPECT_EQ(contacts().find(21)->name, std::string(31, 'n'));
}

TEST_F(ChatTest, AnEndlessHistoryKeepsItsNewestLinesToThePlayer)
{
    using std::filesystem::perms;
    const std::string words(399, 'x');
    // 4000 lines of 399 characters are about 1.6 million bytes of text alone, so the oldest have
    // to go for the file to stay under its limit.
    for (int batch = 0; batch < 400; ++batch)
        ChatFiles(Me).appendHistory(20, std::deque<chatData>(10, {.content = words, .chatTime = batch}));
    EXPECT_LT(std::filesystem::file_size(path("7#20.dat")), 1'100'000u);
    const std::vector<msgRecordData> kept = ChatFiles(Me).readHistory(20);
    EXPECT_GT(kept.size(), 1000u);
    EXPECT_EQ(kept.back().time, 399);
    // The time is the number of the batch, and each batch has ten lines. If 1500 lines are kept,
    // they must be batches 250 to 399: 400 - 1500 / 10 = 250. A gap or half a batch would break
    // the equation.
    EXPECT_EQ(kept.front().time, 400 - int(kept.size()) / 10);

    add(20);
    contacts().saveContactList();
    for (const char* file : {"7#20.dat", "list7.list"})
        EXPECT_EQ(std::filesystem::status(path(file)).permissions(), perms::owner_read | perms::owner_write);
}

TEST_F(ChatTest, AContactWhoGoesLeavesHisLinesAndNoUnreadMark)
{
    for (int id = 1; id <= 32; ++id) add(id);
    whisper(32, "dropped");
    whisper(5, "deleted");
    contacts().find(5)->hasUnread = true;

    add(1);
    EXPECT_TRUE(contacts().find(32)) << "a known one needs no room";
    // The list holds 32 contacts. The new one takes the place of the last, number 32, whose
    // waiting line has to be written before he goes.
    add(33);
    contacts().moveToTop(33);
    EXPECT_EQ(contacts().getContactDeque().size(), 32u);
    contacts().delContactCell(5);

    EXPECT_THAT(history(32), ElementsAre("dropped"));
    EXPECT_THAT(history(5), ElementsAre("deleted"));
    // Contact 5 was the one with an unread mark, so the count must fall when he is deleted.
    EXPECT_EQ(contacts().getUnreadMsgCount(), 0);
}

TEST_F(ChatTest, AStrangerDoesntPushOutWhomThePlayerWritesTo)
{
    for (int id = 1; id <= 32; ++id) add(id);
    // Number 32 is last and would be the first to go. Being the chosen partner protects him from
    // both newcomers.
    contacts().choose(32);
    add(33);
    add(34);
    EXPECT_EQ(contacts().getCurrentChattingCell()->id, 32);
    EXPECT_EQ(contacts().getContactDeque().size(), 32u);
}

TEST_F(ChatTest, AStrangerDoesntPushOutWhomNobodyHasReadYet)
{
    // Adding 33 has already pushed out 32, so 33 is now the last one.
    for (int id = 1; id <= 33; ++id) add(id);
    contacts().find(33)->hasUnread = true;
    add(34);
    EXPECT_TRUE(contacts().find(33));
    // With 33 protected by the unread mark, the next one up the list has to make room.
    EXPECT_FALSE(contacts().find(31));
    EXPECT_EQ(contacts().getContactDeque().size(), 32u);
}

TEST_F(ChatTest, TheLastContactCanBeDeleted)
{
    add(20);
    contacts().saveContactList();
    // The file still names the contact at this point. An empty list has to be written over it too,
    // or he would return on loading.
    contacts().delContactCell(20);
    chat().clearAllMsg();
    contacts().loadContactList();
    EXPECT_TRUE(contacts().getContactDeque().empty());
}

TEST_F(ChatTest, AConversationKeepsSeventyLinesWithAHeaderAfterEachPause)
{
    // The first line gets a header. The one at 300 doesn't, and the one at 601, which is 301
    // later, does again.
    for (int time : {0, 300, 601}) whisper(20, "x", time);
    const std::vector<std::string> texts = shownTexts(contacts().find(20)->container.get());
    EXPECT_EQ(
        std::ranges::count_if(texts, [](const std::string& text) { return text.starts_with("Bao"); }), 2);

    // These follow without a pause and so bring no header. They fill all 70 places, and the old
    // lines must take their headers with them.
    for (int line = 0; line < 70; ++line) whisper(20, "y", 601);
    EXPECT_EQ(shownTexts(contacts().find(20)->container.get()), std::vector<std::string>(70, " - y"));
}

TEST_F(ChatTest, ANoticePassesLesserOnesButNotTheOneOnShow)
{
    // A leading 2 goes before a 1, and a 1 before a line without a rank. The 7 is no rank and
    // stays part of the text. C and E are equal and keep their order, and A stays in front because
    // it is already on show.
    for (const char* content : {"A", "7 B", "2 C", "1 D", "2 E"})
        model().formatPublicChat({.channel = ServerChannel::Notice, .content = content});
    std::vector<std::string> order;
    for (const auto& broadcast : model().getBroadCastMsgData())
        order.push_back(shownTexts(broadcast.line.get()).at(0));
    EXPECT_THAT(order, ElementsAre("A", "C", "E", "D", "7 B"));

    // 5 and 20 would make 25, but the queue stops at 15.
    for (int more = 0; more < 20; ++more)
        model().formatPublicChat({.channel = ServerChannel::Horn, .content = "F"});
    EXPECT_EQ(model().getBroadCastMsgData().size(), 15u);
}

TEST_F(ChatTest, WorldLinesBecomeLinksHoweverShortTheyAre)
{
    // The first number picks the kind: 2 a mine, 3 a dungeon room, 4 an arena room. Missing
    // numbers count as 0, so "2" alone still makes a link, with 0 as its target. An unknown kind
    // such as 9 is dropped and its text stays. Both dungeon lines here are recognised but leave
    // nothing to show.
    const std::tuple<const char*, ChatLink, const char*> cases[] = {
        {"9 hello", ChatLink::None, "hello"},
        {"1", ChatLink::None, ""},
        {"", ChatLink::None, ""},
        {"2 9 77", ChatLink::MineHelp, "Bao digs for #mineName[1Crystal]. #mineHelp[77Lend a hand]"},
        {"2", ChatLink::MineHelp, "Bao digs for #mineName[1Copper]. #mineHelp[0Lend a hand]"},
        {"3&99999&57", ChatLink::DungeonRoom, ""},
        {"3&10011", ChatLink::DungeonRoom, ""},
        {"4 12", ChatLink::ArenaRoom, "Bao waits in the arena: #alchemistLink[12Join room 12]"}};
    for (const auto& [content, link, shown] : cases)
    {
        chatData line{.sender = "Bao", .content = content};
        EXPECT_EQ(rewriteWorldLine(line), link) << content;
        EXPECT_EQ(line.content + line.link, shown);
    }
}

TEST_F(ChatTest, LinkedItemsGoOutWithTheirIds)
{
    // Two items share a name. Each mention in the text takes the next of them, so the ids 5012 and
    // 5013 both go out. The hat isn't mentioned and isn't counted.
    model().getSendItem() = {{"[sword]", 5012}, {"[sword]", 5013}, {"[hat]", 9}};
    EXPECT_EQ(model().calcItemLinkNum("[sword] or [sword]"), 2);
    EXPECT_EQ(model().parseSendStr("[sword] or [sword]"), "[sword#5012] or [sword#5013]");
}

TEST_F(ChatTest, ALineBringsTenItemsAtMostAndNoneIfItIsTooLong)
{
    proto::chat::CHAT line;
    line.set_channel(ServerChannel::Nearby);
    for (int id = 1; id <= 12; ++id) line.add_playeritem()->set_playeritemid(id);
    auto& sideValue = *line.mutable_playeritem(0)->mutable_playerequipprop()->add_vicepropertylist();
    sideValue.set_dirlllevel(4);
    // The letter takes three bytes, which makes 303 in all. Such a line must not leave even its
    // first item behind.
    for (int count = 0; count < 101; ++count) *line.mutable_content() += "ế";
    receive(UiNotice::Chat, line.SerializeAsString());
    EXPECT_FALSE(model().getItemVecData(1));

    // Cuts the text to exactly 100 whole letters, which is short enough. Of its twelve items the
    // first ten are kept.
    line.mutable_content()->resize(300);
    receive(UiNotice::Chat, line.SerializeAsString());
    ASSERT_TRUE(model().getItemVecData(10));
    EXPECT_FALSE(model().getItemVecData(11));
    EXPECT_EQ(model().getItemVecData(1)->playerEquipProp.vicePropertyList.at(0).drillLevel, 4);

    // The reference still points into the first item of the line, so the same id arrives again
    // with a new value, which must replace the stored one.
    sideValue.set_dirlllevel(5);
    receive(UiNotice::Chat, line.SerializeAsString());
    EXPECT_EQ(model().getItemVecData(1)->playerEquipProp.vicePropertyList.at(0).drillLevel, 5)
        << "it was improved, and is shown again";
}

TEST_F(ChatTest, ABadChannelEndsTheOfflineLines)
{
    proto::OffLineChatList::OffLineChatList list;
    for (int id : {20, 21, 22})
    {
        auto& kept = *list.add_offlinechat();
        kept.mutable_friend_()->set_playerfriendid(id);
        kept.add_chat()->set_channel(ServerChannel::Private);
        // Channel 0 stands in the second line of contact 21. The reading stops there: his first
        // line is kept, his unread mark isn't set yet, and contact 22 never enters the list.
        kept.add_chat()->set_channel(id == 21 ? 0 : ServerChannel::Private);
    }
    receive(UiNotice::OfflineChat, list.SerializeAsString());
    ASSERT_EQ(contacts().getContactDeque().size(), 2u);
    EXPECT_TRUE(contacts().find(20)->hasUnread);
    EXPECT_FALSE(contacts().find(21)->hasUnread);
    EXPECT_EQ(contacts().find(21)->newMessages.size(), 1u);
}

TEST_F(ChatTest, APanelThatIsTakenAwayLeavesNothingBehind)
{
    logIn(30);
    enterTown();
    // The panel can be closed by the chat itself or removed from the scene by its tag, and both
    // ways must reset the channels. Only after the removal does the mini box remain in the scene;
    // clearAllView takes it away as well.
    for (bool byTag : {false, true})
    {
        chat().openPrivateChatView();
        model().channelBtnType = ChannelBtn::Horn;
        EXPECT_TRUE(isWindowOpen(SceneTag::FeaturePanel));
        if (byTag)
            world().getScene()->removeChildByTag(SceneTag::FeaturePanel);
        else
            chat().clearAllView();
        wait(0.2f);
        EXPECT_FALSE(isWindowOpen(SceneTag::FeaturePanel));
        EXPECT_EQ(model().channelType, ChatChannel::All);
        EXPECT_EQ(model().channelBtnType, ChannelBtn::Nearby);
        EXPECT_EQ(model().getWidgetMsgContainer()->isRunning(), byTag) << "the mini box";
    }
}

TEST_F(ChatTest, ThePanelOutlastsTheRoomAndTheBoxGoesHomeUnderTheWindows)
{
    logIn(30);
    enterTown();
    Node* scene = world().getScene();
    // Has to be read before the move, which changes the place of the box.
    const Point corner = chat().getBoxPlace();
    Node* room = put(scene, Node::create());
    chat().moveInto(room, {20, 0});
    EXPECT_EQ(chat().getParent(), room);
    EXPECT_EQ(chat().getBoxPlace(), (Point{20, 0}));

    chat().createChatView();
    // The panel was opened while the box stood in this room. It must hang on the scene by now, or
    // it would go together with its parent.
    room->removeFromParent();
    wait(0.2f);
    EXPECT_EQ(scene->getChildByTag(SceneTag::FeaturePanel), &chat());

    // Added while the panel is open, so the box must go back below it and not on top of all the
    // rest.
    const Node* window = put(scene, Node::create());
    chat().closeChatView();
    EXPECT_EQ(chat().getParent(), scene);
    EXPECT_LT(chat().getZOrder(), window->getZOrder());
    EXPECT_EQ(chat().getBoxPlace(), corner);
}

TEST_F(ChatTest, ANewLineMovesNothingForWhoReadsOlderOnes)
{
    const auto lines = LineStack::create({600, 100}, 30);
    for (int line = 0; line < 10; ++line) say(lines, "x");
    const Node* read = lines->getChildren()[4].get();
    lines->setPositionY(-50);
    // The height at which the line appears is the stack's position plus its own. A new line moves
    // the older ones within the stack, so the stack has to shift by the same amount the other way.
    const float y = lines->getPositionY() + read->getPositionY();
    say(lines, "y");
    EXPECT_EQ(lines->getPositionY() + read->getPositionY(), y);
}

TEST_F(ChatTest, NoGapOpensOverTheOldestLineWhenLongOnesGo)
{
    const auto lines = LineStack::create({600, 100}, 3);
    for (int line = 0; line < 3; ++line) say(lines, std::string(2000, 'x'));
    // The top edge of the stack now meets the top of the view, 100 high. If a height of 400
    // shrinks to 60 as the long lines go, the position must change from -300 to 40, or the view
    // would show empty space above.
    lines->setPositionY(100 - lines->getContentSize().height);   // scrolled to the oldest
    for (int line = 0; line < 3; ++line) say(lines, "y");
    EXPECT_EQ(lines->getPositionY(), 100 - lines->getContentSize().height);
}

TEST_F(ChatTest, TheViewerPagesThroughALongHistory)
{
    std::deque<chatData> lines;
    // Put in front because a batch is handed over with the newest line first. Numbers 0 to 10000
    // are 10001 lines, so at ten a page the last one needs page 1001.
    for (int number = 0; number <= 10'000; ++number)
        lines.push_front({.sender = "Bao", .content = formatText("line %d", number), .chatTime = number});
    ASSERT_TRUE(ChatFiles(Me).appendHistory(add(20).id, lines));
    chat().openPrivateChatView();
    chat().createChatRecord();
    EXPECT_THAT(shownTexts(&chat()), testing::IsSupersetOf({"1/1001", "line 0", "line 9"}));
    EXPECT_FALSE(findLabel(&chat(), "line 10"));
}
