/*
 * Asks the server for the terms of a revival, builds the window's content from the first answer,
 * and closes when the player's own hero has been revived. init() only registers the listeners and
 * sends the request; the labels and buttons come with onTerms(). The revival button sends a
 * request whose result returns through onRevived(), while the other goes to leaveDungeon().
 */
#include "ui/Copy/CopyResurrection.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/text/ToInt.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr float Width = 590, Height = 350;
constexpr int PhoenixFeather = 2050101;
constexpr int Unlimited = -1;

bool isBeginner()
{
    // Level 10 still counts. Beginners get other words, and no number of free revivals on the
    // button.
    return player().level <= 10;
}

// A scene's id begins with that of its dungeon, which has five digits.
int dungeonOf(int sceneId)
{
    // 1234507 gives 12345; an id of five digits stays as it is.
    return ToInt(std::to_string(sceneId).substr(0, 5));
}
}

CopyResurrection* CopyResurrection::create(int sceneId)
{
    return created(new CopyResurrection, sceneId);
}

bool CopyResurrection::init(int sceneId)
{
    if (!GameWindow::init({Width, Height})) return false;
    listen(UiNotice::ReviveInfo, &CopyResurrection::onTerms);
    listen(UiNotice::Revive, &CopyResurrection::onRevived);
    tell(MessageId::ReviveInfo, dungeonOf(sceneId));
    closeUnlessAnswered(this, MessageId::ReviveInfo);
    return true;
}

void CopyResurrection::onTerms(const CReadNetData& packet)
{
    // A second answer would put another set of labels and buttons over the first.
    if (std::exchange(m_hasTerms, true)) return;
    int freeRevivals = 0, revivalsLeft = 0;
    packet.read(freeRevivals, revivalsLeft);

    putBox(this, {0, 0, Width, Height}, "SlideGround2.png");
    put(this, label(formatText(CopyText::Fallen), 35)).at(Width / 2, 300);
    addTerms(revivalsLeft);
    addButtons(freeRevivals, revivalsLeft);
    put(this, DoubleTapGuard::create(0.5f, DoubleTapGuard::Everywhere)).priority(Uncoverable + 1);
}

void CopyResurrection::addTerms(int revivalsLeft)
{
    putBox(this, {25, 90, Width - 50, 160});
    const int feathers = World::getInstance()->getBackpackItemNum(PhoenixFeather);
    // With unlimited revivals there is no number to show, so the line gets a null in this place.
    Label* limit = revivalsLeft == Unlimited
                       ? nullptr
                       : label(formatText(CopyText::RevivalsLeft, revivalsLeft), 18, Green);
    const Line* owned = put(this, Line::create({label(formatText(CopyText::Feathers, feathers)), limit}))
                            .anchor(0, 1)
                            .at(50, 230);

    // Returns the lower edge of the text it has placed. The next one hangs from there, so a text
    // that wraps pushes the other down.
    const auto write = [this](int words, float top) {
        return put(this, FittedLine::create(Width - 60, {label(formatText(words))}))
            .anchor(0.5f, 1)
            .at(Width / 2, top)
            ->boundingBox()
            .y;
    };
    const float offerY =
        write(isBeginner() ? CopyText::BeginnersRevival : CopyText::Revival, owned->boundingBox().y - 30);
    write(isBeginner() ? CopyText::BeginnersAdvice : CopyText::RevivalPrice, offerY - 10);
}

void CopyResurrection::addButtons(int freeRevivals, int revivalsLeft)
{
    const std::string offer = freeRevivals > 0 && !isBeginner()
                                  ? formatText(CopyText::ReviveForFree, freeRevivals)
                                  : text(CopyText::Revive);
    // Unlimited is -1 and so passes the test for revivals left; the button is disabled only with 0
    // left and none free.
    put(this, textButton(offer, {this, [] { askForRevival(); }}))
        .anchor(0, 0.5f)
        .at(60, 50)
        ->setEnableTouch(freeRevivals > 0 || revivalsLeft != 0, true);
    put(this, textButton(text(CopyText::GiveUp), {this, [] { leaveDungeon(); }}))
        .anchor(1, 0.5f)
        .at(Width - 60, 50);
}

void askForRevival()
{
    constexpr int ForFree = 1, Paid = 2;
    // Decides by the player's own record at the moment of the call, not by the numbers in the
    // window's terms.
    ask(MessageId::Revive, player().resurrectionCount != 0 ? ForFree : Paid);
}

void CopyResurrection::onRevived(const CReadNetData& packet)
{
    constexpr int Revived = 1;
    int playerId = 0, result = 0;
    packet.read(playerId, result);
    // The packet names a player; news of another one's revival leaves the window open.
    if (playerId == player().playerBaseId && result == Revived) close();
}
