/*
 * Tests the window that names a new role or renames the hero. A name comes from offer(), which
 * plays the server's suggestions, goes through a question the player has to confirm, and ends up
 * in a request. Which request it is depends on how the window was opened: createPlayerNameEx()
 * leads to RenameRole with the number it was given, nameNewRole() to SetNickname.
 */
#include "ui/Login/Bename.h"

#include "app/tour/Sight.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/MessageIds.h"
#include "tests/SentRequests.h"
#include "tests/WidgetStage.h"
#include "ui/Login/RoleTexts.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
using Requests = std::vector<std::string>;
constexpr int Deed = 77;

struct NameChoice : WidgetStage
{
    NameChoice()
    {
        // The texts outlive a single test, so only the first one has to load them.
        if (text(RoleText::Renamed).empty()) Multilanguage::getInstance()->loadStrings();
        World::getInstance()->transformScene();
        step();
    }
    static void TearDownTestSuite() { World::shutdown(); }

    // In place of the server's own.
    void reply(int id, NetNotice::Reply notice, const std::string& body)
    {
        LoadingManager::Instance()->OnMsg(id, 0);
        receive(notice, body);
    }
    void offer(const std::string& names) { reply(MessageId::RandomNames, NetNotice::RandomNames, names); }

    void tapOn(const std::string& name)
    {
        steps(20);   // until what has opened can be seen
        const std::optional<Point> place = find({name});
        // A failed ASSERT leaves just this method, before the empty place is read; the test itself
        // goes on.
        ASSERT_TRUE(place) << name;
        tap(place->x, place->y);
    }
    static bool shows(const std::string& name) { return find({name}).has_value(); }
    Requests sentNames()
    {
        Requests requests = sent.take();
        // The window asks for suggestions on its own. Those requests are matched by their
        // beginning, so their arguments don't matter.
        std::erase_if(requests, [](const std::string& request) {
            return request.starts_with(requestOf(MessageId::RandomNames));
        });
        return requests;
    }

    SentRequests& sent = SentRequests::get();
    const std::string mira = "Mira";
};
}

TEST_F(NameChoice, RenamesTheHeroAsTheQuestionSaid)
{
    createPlayerNameEx(Deed);
    offer(typed(1, mira));
    EXPECT_FALSE(shows("normalbenameCancel.png"));
    tapOn("normalbenameOK.png");
    // Changes the text behind the open question. The request must still carry the name that the
    // question showed.
    for (Node* node : nodesInSight())
        if (auto* field = dynamic_cast<InputTextField*>(node)) field->insertString("Typed meanwhile");
    tapOn("=OK");
    EXPECT_EQ(sentNames(), Requests{requestOf(MessageId::RenameRole, mira, Deed)});

    reply(MessageId::RenameRole, NetNotice::RenameRole, typed(mira));
    steps(2);
    EXPECT_EQ(player().nickName, mira);
    EXPECT_TRUE(shows(text(RoleText::Renamed)));
    EXPECT_FALSE(shows("beNameBG.png"));
}

TEST_F(NameChoice, ARenameThatWasCutOffDoesNotSpoilTheNextCreation)
{
    createPlayerNameEx(Deed);
    // If Deed stayed in force from the call before, confirming the new role's name would send
    // RenameRole instead of SetNickname.
    nameNewRole();
    offer(typed(1, mira));
    tapOn("normalbenameOK.png");
    tapOn("=OK");
    EXPECT_EQ(sentNames(), Requests{requestOf(MessageId::SetNickname, mira)});
}

TEST_F(NameChoice, AnEmptyNameIsNotSent)
{
    nameNewRole();
    offer(typed(1000));   // that never come
    // From here on the list shows only what the tap on the next button sends, which has to be
    // nothing.
    sent.take();
    tapOn("normalShaizi.png");
    EXPECT_EQ(sent.take(), Requests{});
    tapOn("normalbenameOK.png");
    EXPECT_TRUE(shows(text(RoleText::NameEmpty)));
    // The name is checked before the question is asked, so an empty one never gets that far.
    EXPECT_FALSE(shows(text(RoleText::BeforeName)));
}
