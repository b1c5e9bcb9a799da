/*
 * Tests the friend list, which keeps friends who are online ahead of the others in one vector and
 * counts them, and the window that answers applicants. The list is tested on its own with made-up
 * entries, while the window needs a town and a server to send to.
 */
#include "ui/Friends/Friend.h"

#include "common/Texts.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Friends/FriendApply.h"
#include "ui/Friends/FriendTexts.h"

#include <gmock/gmock.h>

namespace
{
// Each has one letter, which is also his id.
PlayerFriend entry(char name, int status, int list = FRIENDFLAG_GOOD)
{
    PlayerFriend entry;
    entry.name = name;
    entry.friendId = name;
    entry.status = status;
    entry.falg = list;
    return entry;
}

// Gives the names in the list's order with a bar behind those online, as in "ABC|DE".
std::string order(const Friend& friends)
{
    std::string names;
    for (const PlayerFriend& entry : friends.getGoodFriendVec()) names += entry.name;
    return names.insert(friends.getGoodFriendOnLineNum(), "|");
}
}

TEST(Friend, ThoseOnlineComeFirst)
{
    Friend friends;
    // Status 0 means online, so D and E, which get 1, belong behind the bar.
    for (char name : {'D', 'A', 'E', 'B', 'C'}) friends.push_back(entry(name, name > 'C'));
    EXPECT_EQ(order(friends), "ABC|DE");
    // The result is the index the friend had before he moved, or -1 if he isn't listed: B stood at
    // 1 in ABCDE, and E stands at 3 in ACDEB.
    EXPECT_EQ(friends.updatePlayerStatus(1, 'B'), 1);
    EXPECT_EQ(order(friends), "AC|DEB");
    EXPECT_EQ(friends.updatePlayerStatus(0, 'E'), 3);
    EXPECT_EQ(friends.updatePlayerStatus(0, 'X'), -1);
    friends.eraseFriendList('A');
    EXPECT_EQ(order(friends), "EC|DB");
}

TEST(Friend, TheBlackListIsKnownByNameButHoldsNoFriends)
{
    Friend friends;
    friends.push_back(entry('X', 0, FRIENDFLAG_BLACK));
    EXPECT_EQ(order(friends), "|");
    EXPECT_EQ(friends.getBlackListOnLineNum(), 1);
    // The search by name covers the black list, but the one among good friends misses and returns
    // a record with id 0.
    EXPECT_EQ(friends.getFriendId("X"), 'X');
    EXPECT_EQ(friends.getGoodFriendFromID('X').friendId, 0);
}

// The game never has an applicant to list.
struct FriendApplications : TownStage
{};

TEST_F(FriendApplications, AnAnswerNamesThePlayerInAText)
{
    logIn(60);
    enterTown();
    SentRequests& server = SentRequests::get();
    Node* window = FriendApply::create({{101, "Borin", 72, 1, 14700}});
    openInScene(window);
    tapOn(findLabel(window, text(FriendText::Answer)));
    EXPECT_THAT(
        server.take(), testing::Contains(requestOf(MessageId::AnswerFriendApplicant, std::string("101"))));
}
