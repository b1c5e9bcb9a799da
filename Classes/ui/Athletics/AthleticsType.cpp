/*
 * Lets the player stake one coin or all of them, either in a matched fight or against an opponent
 * given by id. The buttons lead to chooseOne() and chooseThree(), and the latter to
 * quanliAttack(), by way of the prop window if coins are short. Sending a stake calls
 * markChosen(), which locks both buttons but leaves the window open; it closes when the clock runs
 * out or the opponent is gone.
 */
#include "ui/Athletics/AthleticsType.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/PropWindows.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr Size Box{853, 517};
constexpr float Middle = Box.width / 2;
constexpr int Seconds = 15, NoProp = 0;
}

AthleticsType* AthleticsType::create(int battleCoins, int opponentId)
{
    return created(new AthleticsType, battleCoins, opponentId);
}

bool AthleticsType::init(int battleCoins, int opponentId)
{
    if (!CountdownBox::init(orRoom(stretched("SlideGround2.png", Box), Box), Seconds)) return false;
    put(this, DoubleTapGuard::createForOpening());
    m_coins = battleCoins;
    m_opponentId = opponentId;

    put(this, label(text(ArenaText::ChooseStake), 28)).at(Middle, Box.height - 50);
    addPicture();
    m_one =
        Placed(addChoice(1, ArenaText::Fight, &AthleticsType::chooseOne)).anchor(1, 0).at(Middle - 60, 25);
    m_three =
        Placed(addChoice(AllBattleCoins, ArenaText::AllOut, &AthleticsType::chooseThree)).at(Middle + 60, 25);
    // One coin can be staked in a matched fight alone, as chooseOne() sends no opponent's id.
    if (opponentId != Matched) m_one->setEnableTouch(false, true);

    // place is either empty, to mark the whole window, or one Rect within it.
    const auto mark = [this](int element, auto... place) {
        tutorial().AddUIElement(nullptr, this, place..., ElementKind::Marker, GuideWindow::Arena, element);
    };
    mark(ArenaElement::StakeChoice);
    mark(ArenaElement::LowStake, Rect{189, 107, 188, 38});
    mark(ArenaElement::HighStake, Rect{600, 107, 188, 38});
    listen(UiNotice::ArenaStakeClosed, &AthleticsType::onOpponentGone);
    return true;
}

void AthleticsType::addPicture()
{
    Sprite* background = orRoom(Sprite::create("Athletics/typeBg.jpg"), {780, 335});
    // Measured before it is added, so that the box, 1 wider on each side, can be added first and
    // lie beneath it.
    const Rect picture = getNodeRect(Placed(background).anchor(0.5f, 0).at(Middle, 85));
    putBox(this, {picture.x - 1, picture.y - 1, picture.width + 2, picture.height + 2});
    put(this, background);
    Label* hint = label(text(ArenaText::StakeHint), 18, {203, 145, 17});
    put(this, FittedLine::create(picture.width - 10, {hint})).anchor(0.5f, 0).at(Middle, 105);

    Line* coins = put(this, Line::create({}, 10, Line::AtFoot)).anchor(0.5f, 0).at(Middle - 5, 322);
    // The coins that the player has come first: with 1, the first picture is lit and the others
    // are not.
    for (int coin = 0; coin < AllBattleCoins; ++coin)
        coins->append(orRoom(
            Sprite::create(coin < m_coins ? "Athletics/warpathClick.png" : "Athletics/warpathNormal.png"),
            {80, 80}));
}

UIGButton* AthleticsType::addChoice(int coins, int textId, void (AthleticsType::*choose)())
{
    UIGButton* choice = put(this, textButton("", {this, choose}));
    Sprite* icon = orRoom(Sprite::create("Athletics/warpathIcon.png"), {44, 44});
    const float x = put(choice, icon).anchor(0, 0).at(25, 0)->boundingBox().right();
    put(choice, Line::create({label(formatText("x%d", coins)), label(text(textId))}, 20))
        .anchor(0, 0.5f)
        .at(x, choice->getContentSize().height / 2);
    return choice;
}

void AthleticsType::chooseOne()
{
    tell(MessageId::ChooseArenaStake, 1, NoProp);
    markChosen();
}

void AthleticsType::chooseThree()
{
    // When coins are short, nothing is sent or marked until a prop is picked, so the clock may
    // still run out without a choice.
    if (m_coins >= AllBattleCoins)
        quanliAttack(NoProp);
    else
        open(AthleticsPropChosse::create(m_coins, {this, &AthleticsType::quanliAttack}));
}

void AthleticsType::quanliAttack(int propId)
{
    if (m_opponentId == Matched)
        tell(MessageId::ChooseArenaStake, AllBattleCoins, propId);
    else
        ask(MessageId::CruelTrialFight, m_opponentId, propId);
    markChosen();
}

void AthleticsType::markChosen()
{
    // Keeps onTimeUp() from staking a second time.
    m_hasChosen = true;
    for (UIGButton* choice : {m_one, m_three}) choice->setEnableTouch(false, true);
}

void AthleticsType::onTimeUp()
{
    close();
    if (m_hasChosen) return;
    // A matched fight goes ahead with one coin. Against an opponent given by id the full stake is
    // sent if the coins suffice; otherwise the window just closes.
    if (m_opponentId == Matched)
        chooseOne();
    else if (m_coins >= AllBattleCoins)
        quanliAttack(NoProp);
}

void AthleticsType::onOpponentGone()
{
    close();
    ShowTexttip(text(ArenaText::OpponentGone), Red);
}
