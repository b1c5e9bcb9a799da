/*
 * Drives the army's dialogs on a running town scene and compares the requests they send with the
 * expected ones. A test opens a dialog, taps its labels, and plays the server's part through
 * PendingReply, notify or LoadingManager. Since take empties the list of requests, every check
 * covers what was sent after the previous one.
 */
#include "common/Texts.h"
#include "net/MessageIds.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Army/ArmyDescription.h"
#include "ui/Army/ArmyHome.h"
#include "ui/Army/ArmyMediator.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/members/ArmyQuestions.h"
#include "ui/Army/members/ArmyViewPlayer.h"
#include "ui/Army/station/ArmyDonate.h"
#include "ui/widgets/texts/InputTextField.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// What no tour can bring about in the army's windows.
class ArmyRequests : public TownStage
{
protected:
    ArmyRequests()
    {
        logIn(60);
        enterTown();
        // Logging in and entering the town may send requests of their own, which must not count in
        // the tests.
        server.take();
        // The rules are handed out as const, so the cast is needed to set a known price: 5 points
        // cost 250 gold.
        const_cast<CJunTuanXmlData&>(armyRules()).junTuan.moJing = {50, 1};   // gold for a point
    }

    static InputTextField* findField(Node* dialog)
    {
        // Looks at direct children alone and throws when there is none, so that a test stops here
        // and not at a null pointer later.
        for (Node* child : dialog->getChildren())
            if (auto* field = dynamic_cast<InputTextField*>(child)) return field;
        throw std::runtime_error("no field");
    }
    static Node* findButton(Node* dialog, int caption)
    {
        for (Node* child : dialog->getChildren())
            if (dynamic_cast<UIGButton*>(child) && findLabel(child, text(caption))) return child;
        throw std::runtime_error("no button");
    }
    void tapOk(Node* dialog) { tapOn(findLabel(dialog, text(Text::Ok))); }

    SentRequests& server = SentRequests::get();
    const std::string upgrade = requestOf(MessageId::UpgradeArmy);
};

TEST_F(ArmyRequests, AnUpgradeIsOrderedOnceUntilItIsRefusedOrTheTimeIsUp)
{
    // The reference keeps the dialog alive after the last notice has taken it off the scene, when
    // its parent is still asked for.
    const RefPtr<Node> dialog = ArmyUpgrade::create(4700, 3);
    openInScene(dialog.get());
    tapOk(dialog.get());
    tapOk(dialog.get());
    EXPECT_THAT(server.take(), ElementsAre(upgrade));

    // A refusal ends the wait for the reply, so the next tap may order again at once.
    PendingReply::onReply(MessageId::UpgradeArmy, 41303);
    tapOk(dialog.get());
    EXPECT_THAT(server.take(), ElementsAre(upgrade));

    // 9 seconds are not enough and 10.5 are. While time passes other requests may go out as well,
    // so from here on the checks look for the upgrade among them.
    step(9);
    tapOk(dialog.get());
    EXPECT_THAT(server.take(), testing::Not(Contains(upgrade)));
    step(1.5f);
    tapOk(dialog.get());
    EXPECT_THAT(server.take(), Contains(upgrade));

    notify(UiNotice::ArmyUpgraded, 0, CReadNetData());
    EXPECT_EQ(dialog->getParent(), nullptr);
    EXPECT_THAT(shownTexts(world().getScene()), Contains(testing::HasSubstr("level 4")));
}

TEST_F(ArmyRequests, ADonationIsWhatWasAskedAboutWhateverIsTypedAfterIt)
{
    // Enough for 50 points at 2500 gold, so a donation of the later amount would not fail for want
    // of gold.
    player().gold = 5000;
    Node* dialog = ArmyDonate::create(0, 0);
    openInScene(dialog);
    InputTextField* amount = findField(dialog);
    Node* donate = findButton(dialog, ArmyText::Donate);

    amount->insertString("5");
    tapOn(donate);
    // The field now reads 50, but the open question was about 5, and that amount must be sent.
    amount->insertString("0");
    steps(20);
    // The question stands in the scene and not in the dialog, so its button is searched for there.
    tapOk(world().getScene());
    EXPECT_THAT(server.take(), ElementsAre(requestOf(MessageId::DonateToArmy, 5, 1)));
    // The loading manager is shared, so the wait for this reply is ended before the next test.
    LoadingManager::Instance()->OnMsg(MessageId::DonateToArmy, 0);
}

TEST_F(ArmyRequests, TheQuestionBeforeADonationNamesItsPrice)
{
    player().gold = 1000;
    Node* dialog = ArmyDonate::create(0, 0);
    openInScene(dialog);
    findField(dialog)->insertString("5");
    tapOn(findButton(dialog, ArmyText::Donate));
    EXPECT_THAT(shownTexts(world().getScene()), Contains(testing::HasSubstr("250")));
}

TEST_F(ArmyRequests, ATextThatIsLongerThanOneMayWriteCanBeEdited)
{
    const std::string notice(150, 'x');
    Node* editor = ArmyDescription::create(ArmyDescription::Notice, "", notice);
    openInScene(editor);
    // The whole text has to be in the field, or saving an edit would cut off what the army had
    // written.
    EXPECT_EQ(findField(editor)->getTextContent(), notice);
}

TEST_F(ArmyRequests, TheMediatorCountsADonationInAndTellsTheWindows)
{
    const RefPtr<ArmyMediator> mediator = ArmyMediator::create();
    Army* army = mediator->getArmy();
    army->getArmyData().develop = 100;
    army->getMembership().armyContribute = 20;
    Node* home = put(world().getScene(), ArmyHome::create(nullptr, army));

    // The whole reply adds 5, making 105 of 100 and 25 of 20. The shortened one lacks the amount
    // and must leave both numbers and the display as they are.
    for (const std::string& body : {typed(2, 5), typed(2)})   // the second is cut short
    {
        CReadNetData reply = packetOf(MessageId::DonateToArmy, body);
        mediator->onDonated(reply);
        EXPECT_EQ(army->getArmyData().develop, 105);
        EXPECT_THAT(shownTexts(home), Contains("0/25"));
    }
}

TEST_F(ArmyRequests, TheMediatorsRequestsReachTheServer)
{
    using namespace std::string_literals;
    const RefPtr<ArmyMediator> mediator = ArmyMediator::create();
    mediator->getArmyMember();
    mediator->getArmyData();
    mediator->modifyArmyMsg("We hunt", "At eight");
    mediator->dissolutionArmy();
    mediator->addGaglist(104, 0, 1);
    // The order counts and nothing else may be sent, so a call that asks twice fails here, too.
    EXPECT_THAT(
        server.take(), ElementsAre(
                           requestOf(MessageId::ArmyMembers), requestOf(MessageId::Army),
                           requestOf(MessageId::ChangeArmyText, "We hunt"s, "At eight"s),
                           requestOf(MessageId::DissolveArmy), requestOf(MessageId::MuteMember, 104, 0, 1)));
}

TEST_F(ArmyRequests, TheHomeTabCanListTheOtherArmies)
{
    GameWindow* window = created(new GameWindow, Size{960, 640});
    openInScene(window);
    ArmyHome::create(window, created(new Army))->openOtherArmies();
    EXPECT_THAT(server.take(), ElementsAre(requestOf(MessageId::ArmyList)));
    // Answers the request for the list, so that the shared loading manager doesn't go on waiting
    // for it.
    LoadingManager::Instance()->OnMsg(MessageId::ArmyList, 0);
}

TEST_F(ArmyRequests, TheViewOfAPlayerKeepsTouchesFromWhatItCovers)
{
    Node* dialog = ArmyUpgrade::create(4700, 3);
    openInScene(dialog);
    openInScene(ArmyViewPlayer::create());
    // The tap lands where the OK label of the lower dialog is, but the view on top has to take it.
    tapOk(dialog);
    EXPECT_THAT(server.take(), IsEmpty());
}
