/*
 * Builds the parts of the peak duel's window: labels, opponent cards, the running rest and the top
 * ten. They reach the player's record through ownDuels(). PeakRest works on three fields of it:
 * cdSeconds is the length of the rest, cdRecvSecond the moment the server told of it, and
 * cdShowSecond the moment its display was made. Both moments are readings of currentSecond(), so
 * they can be compared with it.
 */
#include "ui/Peak/PeakPieces.h"

#include "common/Texts.h"
#include "common/text/TimeText.h"
#include "engine/base/Stopwatch.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/Peak/PeakTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size TopTenRow{358, 103};

Label* nameOf(const PeakPlayerData& player)
{
    return duelLabel(player.nickName, Eggshell);
}

Label* levelOf(const PeakPlayerData& player)
{
    return duelLabel(formatText(PeakText::Level, player.level), {232, 146, 0});
}

Label* powerOf(const PeakPlayerData& player)
{
    return duelLabel(formatText(PeakText::Power, player.battle), Yellow);
}

void endRest()
{
    ownDuels().cdSeconds = ownDuels().cdRecvSecond = 0;
}
}

Label* duelLabel(const std::string& text, Color3 color)
{
    return Placed(outlined(text, 18, color)).anchor(0, 0);
}

// Hands out a reference, so what callers write lands in the player's record itself.
__PeakVsData& ownDuels()
{
    return player().peakVsData;
}

int currentSecond()
{
    return int(stopwatchSeconds());
}

UIGButton* createOpponentCard(const PeakPlayerData& opponent, Handler<UIGButton*> challenge)
{
    UIGButton* card = UIGButton::create(orRoom(Sprite::create("Peak/playerbg.png"), {170, 215}));
    card->setClick(std::move(challenge));
    card->setTouchScale(1);
    const auto [width, height] = card->getContentSize();
    const float middle = width / 2;
    put(card, levelOf(opponent)).anchor(0.5f, 0).at(middle, 1);
    put(card, powerOf(opponent)).anchor(0.5f, 0).at(middle, 40);
    put(card, fitted(nameOf(opponent), width - 10)).anchor(0.5f, 0).at(middle, 66);
    put(card, duelLabel(formatText("No.%d ", opponent.range), {220, 202, 124})).center();
    put(card, createHeadIcon(opponent.sex, opponent.occupation)).anchor(0.5f, 0).at(middle, 140);
    return card;
}

PeakRest* PeakRest::create(Handler<UIGButton*> end)
{
    return created(new PeakRest, std::move(end));
}

bool PeakRest::init(Handler<UIGButton*> end)
{
    __PeakVsData& own = ownDuels();
    if (own.cdSeconds <= 0) return false;
    // The rest may have run out while no display was counting it. Told of 30 seconds at 100, it is
    // over at 130, and the record is cleared so that a challenge is allowed again.
    if (currentSecond() - own.cdRecvSecond >= own.cdSeconds)
    {
        endRest();
        return false;
    }
    own.cdShowSecond = currentSecond();

    m_clock = duelLabel(minutesText(0), Green);
    put(this, Line::create({duelLabel(text(PeakText::Rest), Green), m_clock}, -5));
    put(this, createButton("Mining/SpeedUpNormal.png", "Mining/SpeedUpSelect.png", std::move(end)))
        .at(230, -11);
    putPicture(this, "Peak/viptips.png").at(95, 21);
    put(this, duelLabel(text(PeakText::VipNote), Yellow)).at(102, 24);
    schedule(&PeakRest::tick, 0.1f);
    return true;
}

int PeakRest::getSecondsLeft()
{
    return ownDuels().cdSeconds - (currentSecond() - ownDuels().cdShowSecond);
}

// Compares clock readings instead of counting its own calls, so late calls do no harm. Shown at
// 100 with 30 seconds to go, it reads 0 at 130 and ends at 131, when the difference falls to -1.
// Removing the node comes last, since that may destroy it.
void PeakRest::tick()
{
    if (currentSecond() <= ownDuels().cdShowSecond) return;
    if (getSecondsLeft() >= 0) return m_clock->setText(minutesText(getSecondsLeft()));
    endRest();
    removeFromParent();
}

PeakTopTen* PeakTopTen::create(std::vector<PeakPlayerData> players)
{
    return created(new PeakTopTen, std::move(players));
}

bool PeakTopTen::init(std::vector<PeakPlayerData> players)
{
    if (!DialogFrame::init({423, 424}, text(PeakText::TopTen), {30}, {.close = PanelCorner})) return false;
    // Half the title's width plus 20 moves a long title to the right: 200 wide gives 120, while
    // 150 wide gives only 95 and stays at 106.
    getTitle()->setPosition(std::max(106.0f, 20 + getTitle()->getContentSize().width / 2), 359);
    constexpr Size View{TopTenRow.width, 304};
    putBox(this, {18, 16, View.width + 30, View.height + 4}, "FrameDisable.png");
    put(this, RecordList<PeakPlayerData>::create({View, TopTenRow}, {this, &PeakTopTen::fillRow}))
        .at(20, 18)
        ->setRecords(std::move(players));
    return true;
}

void PeakTopTen::fillRow(ListRow* row, const PeakPlayerData& player)
{
    putBox(row, {0, 0, TopTenRow.width, 97}, "FrameDisable.png");
    put(row, duelLabel(formatText(PeakText::Place, player.range), Tangerine)).at(103, 56);
    // The name gets 358 - 214 - 10 = 134.
    put(row, fitted(nameOf(player), TopTenRow.width - 214 - 10)).at(214, 56);
    put(row, levelOf(player)).at(103, 24);
    put(row, powerOf(player)).at(214, 24);
    putPicture(row, "Peak/headbg.png").at(10, 8);
    put(row, createHeadIcon(player.sex, player.occupation)).anchor(0, 0).at(17, 14);
}
