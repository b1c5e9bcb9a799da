/*
 * Builds the board of keepers once, and afterwards only changes prices, readiness and the
 * invitation count from the model. A click never changes the model: it is checked against the bag
 * or the VIP level where that matters, then goes out as a request. What the server answers shows
 * when refereshRuneKeeper is called again. Costly actions pass through a question first.
 */
#include "ui/Rune/RuneKeeper.h"

#include "common/Texts.h"
#include "common/nodes/NodeEffects.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/RuneTables.h"
#include "net/requests/RuneRequests.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneModel.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIDropMenuButton.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

namespace
{
// The index is added to these: the six keepers take 801 to 806 and the three buttons 810 to 812.
// RuneMainUI.cpp goes on at 813, so another button here would collide with it.
constexpr int FirstKeeperElement = 801, FirstOneKeyElement = 810;
constexpr int InvitedKeeper = 5;
constexpr int QuestionTag = 19;   // the player switches both questions off together

Sprite* portrait(int keeper, bool ready)
{
    Sprite* frame =
        orRoom(Sprite::create(ready ? "Rune/RunNpcFrame.png" : "Rune/RunNpcNotOpen.png"), {84, 92});
    Sprite* face = putPicture(frame, formatText("Rune/RuneNpc_%d.png", keeper)).at(6, 6);
    // The frame has a picture of its own for a keeper who is not ready; only the face has to be
    // greyed.
    if (!ready) setShader_Gray(face);
    return frame;
}

void confirm(const std::string& question, int title, Handler<Object*> ok)
{
    ShowMsgBox(question, text(title), MsgBox::OkCancel, {.ok = std::move(ok), .consumptionTag = QuestionTag});
}
}

RuneKeeper* RuneKeeper::create(const RuneModel* model)
{
    return created(new RuneKeeper, model);
}

bool RuneKeeper::init(const RuneModel* model)
{
    // Set before anything else, since the refresh at the end reads prices and masters from it.
    m_model = model;
    Sprite* board = orRoom(Sprite::create("Rune/RuneBackBottom.jpg"), {960, 190});
    setContentSize(board->getContentSize());
    put(this, board).anchor(0, 0);
    for (int i = 0; i < int(m_keepers.size()); ++i) addKeeper(i);
    addInvitation();
    addOneKeyButtons();
    addQualityMenu();
    // Comes after the add methods, because it writes to the buttons and labels that they create.
    refereshRuneKeeper();
    return true;
}

void RuneKeeper::addKeeper(int index)
{
    auto onKeeper = [=, this] {
        // The array counts from 0, but requests, portraits and the keeper table count from 1.
        writeRune(index + 1, false);
        tutorial().SetClickUIElement(GuideWindow::Runes, FirstKeeperElement + index);
    };
    const float x = 31 + 90 * index, y = 35;
    Keeper& keeper = m_keepers[index];
    keeper.button = UIGButton::create(portrait(index + 1, true), nullptr, portrait(index + 1, false));
    put(this, keeper.button).anchor(0, 0).at(x, y).click(this, onKeeper);
    const auto [width, height] = pictureSize("goldIcon.png");
    const Point coin{x, y - height / 2 + 10};
    put(this, Sprite::create("goldIcon.png")).anchor(0, 0.5f).at(coin).scale(0.6f);
    // Left empty here; refereshRuneKeeper fills in the price.
    keeper.price = put(this, outlined("", 16, Yellow, 2)).at(coin + Point{width + 12, 2});
    tutorial().AddUIElement(
        nullptr, keeper.button, ElementKind::Slot, GuideWindow::Runes, FirstKeeperElement + index);
}

void RuneKeeper::addInvitation()
{
    UIGButton* invite =
        button("Rune/InviteMasterNormal.png", "Rune/InviteMasterSelect.png", this, &RuneKeeper::inviteMaster);
    caption(put(this, invite).anchor(0, 1).at(394, 169), text(RuneText::Invite), 12).center(0, 6);
    put(this, label(text(RuneText::KeeperHint), 18, Bronze)).anchor(0, 0).at(594, 10);

    m_invitations = label("", 18, Green);
    put(this, Line::create({label(text(RuneText::Invitations), 18, Green), m_invitations}, 10)).at(31, 140);
}

void RuneKeeper::addOneKeyButtons()
{
    // Caption and action stand side by side, so the position in this table also settles the place
    // on the board and the guide's element number.
    constexpr std::pair<int, void (RuneKeeper::*)()> Buttons[] = {
        {RuneText::WriteMany, &RuneKeeper::writeMany},
        {RuneText::RefineAll, &RuneKeeper::refineAll},
        {RuneText::SellFragments, &RuneKeeper::sellFragments}};
    for (int i = 0; i < int(std::size(Buttons)); ++i)
    {
        // The method pointer is copied into the closure, as the handler runs long after this loop.
        // The guide hears of the click before the action starts.
        auto onClick = [=, this, act = Buttons[i].second] {
            tutorial().SetClickUIElement(GuideWindow::Runes, FirstOneKeyElement + i);
            (this->*act)();
        };
        UIGButton* oneKey = button("Rune/RuneButtonNormal.png", "Rune/RuneButtonSelect.png", this, onClick);
        if (Label* name =
                caption(put(this, oneKey).anchor(0, 0).at(585 + 88 * i, 43), text(Buttons[i].first), 16))
            name->setBox({67, 0});
        tutorial().AddUIElement(
            nullptr, oneKey, ElementKind::Button, GuideWindow::Runes, FirstOneKeyElement + i);
    }
}

void RuneKeeper::addQualityMenu()
{
    constexpr Color3 Colors[] = {Pale, Green, Blue, Purple, Orange};
    put(this, outlined(text(RuneText::UpTo), 20, Pale, 2)).anchor(0, 0).at(580, 135);
    m_quality = UIDropMenuButton::create(DropUp);
    // The captions are found by adding i to FirstQuality, so colours and text numbers must keep
    // the same order, from the lowest quality up.
    for (int i = 0; i < int(std::size(Colors)); ++i)
        m_quality->append(text(RuneText::FirstQuality + i), Colors[i], i + 1);
    put(this, m_quality).size(255, m_quality->getContentSize().height).at(685, 133)->setSelectIndex(0);
}

void RuneKeeper::refereshRuneKeeper()
{
    for (int number = 1; Keeper & keeper : m_keepers)
    {
        const RuneKeeperInfo* info = getRuneKeeperInfo(number);
        // Money times factor, in thousands: 5000 at a factor of 0.5 shows 2.5k. The factor is a
        // double, so nothing is cut off, and %g leaves out needless zeros. A keeper without a
        // table entry shows no price.
        keeper.price->setText(
            info ? formatText("%gk", info->money * m_model->m_dKeeperPriceFactor / 1000) : "");
        // The first keeper is ready at all times. Any other needs an entry in m_masters whose
        // level is his number.
        const bool ready =
            number == 1 || std::ranges::count(m_model->m_masters, number, &PlayerAmuletMaster::level);
        keeper.button->setEnableTouch(ready, true);
        ++number;
    }
    // The front entry is the normal master, the one whom the button invites.
    m_invitations->setText(std::to_string(m_model->m_inviteTimes.front().timesB));
}

void RuneKeeper::closeDropMenu()
{
    m_quality->closeDropItemsView();
}

void RuneKeeper::writeRune(int keeper, bool paid)
{
    // Paid writing comes through here as well, after its question was answered, so a bag that
    // filled up in the meantime still stops the request.
    if (m_model->isBagFull()) return ShowTexttip(text(RuneText::BagFull), Red);
    NET_WriteRune(keeper, 0, paid);
}

void RuneKeeper::inviteMaster()
{
    const int needed = RuneHelper::getInstance()->getMinimalVipLevelOpenNormalMaster();
    // A level of 0 or less sets no condition. It has to be tested apart, because isReachVipLevel
    // is false for 0.
    if (needed > 0 && !RuneModel::isReachVipLevel(needed))
        return ShowTexttip(formatText(RuneText::MasterNeedsVip, needed), Red);

    // The price is read when the question opens, and the text keeps that number even if the model
    // changes before the answer.
    const std::string price = std::to_string(m_model->m_inviteTimes.front().inviteValue);
    confirm(
        text(RuneText::InviteQuestion) + price + text(RuneText::InviteQuestionEnd), RuneText::InviteTitle,
        {this, [this] { writeRune(InvitedKeeper, true); }});
}

void RuneKeeper::writeMany()
{
    const RuneHelper* rules = RuneHelper::getInstance();
    // The right to use the button is tested before the bag, so a player without it hears about the
    // level and not about a full bag. The box for a full bag has no handler: neither answer sends
    // anything.
    if (!rules->isOnekeyWriteRuneCanOpen())
        ShowTexttip(
            formatText(RuneText::WriteManyNeedsVip, rules->getOneKeyWriteRuneVipLevel()), Red, WarningTip);
    else if (m_model->isBagFull())
        ShowMsgBox(text(RuneText::BagFullBox), text(RuneText::QuestionTitle), MsgBox::OkCancel);
    else
        NET_OneKeyWriteRune(m_quality->getSelectIndex());
}

void RuneKeeper::refineAll()
{
    // The request function itself is the handler, so it is sent only on OK.
    confirm(text(RuneText::RefineAllQuestion), RuneText::QuestionTitle, {this, NET_refineAllRune});
}

void RuneKeeper::sellFragments()
{
    // Sent at once, without a question.
    NET_OneKeySellRuneFragment();
}
