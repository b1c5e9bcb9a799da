/*
 * Draws the player's card and, for one level at a time, its privileges and its gift. The frames
 * and arrows stay, while refresh empties m_content and fills it again from the model, the world's
 * level table and m_showLevel. Turning to another level changes m_showLevel and then calls
 * refresh. A purchase only sends a request; the button follows the model's record at the next
 * refresh.
 */
#include "ui/Vip/VipChargePage.h"

#include "common/Texts.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Vip/VIPModel.h"
#include "ui/Vip/VipLevels.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr Rect Card{45, 392, 870, 130};
constexpr float Middle = 480, FrameTop = 340;
constexpr int LastLevelInSheet = 11;

FittedLine* aroundGoldIcon(float room, const std::string& before, const std::string& after)
{
    Line* line = Line::create(
        {label(before, 20, VipGold), Sprite::create("zijin_icon_small.png"), label(after, 20, VipGold)}, 0,
        Line::AtFoot);
    return FittedLine::create(room, {line});
}

// Levels 1 to 11 are frames of the sheet, 12 and 13 are files of their own. Other levels give
// null, as for a player at level 0.
Sprite* levelIcon(int level)
{
    if (level < 1 || level > HighestVipLevel) return nullptr;
    const std::string name = formatText("VIP%d.png", level);
    return level <= LastLevelInSheet ? Sprite::createWithFrameName(name) : Sprite::create(name);
}

// Falls back on the first bag if none is for the player's occupation, so `bags` must not be empty;
// refresh sees to that.
const std::string& goodsForPlayer(const std::vector<VipConfigBag>& bags)
{
    const auto own = std::ranges::find(bags, player().occupation, &VipConfigBag::occupation);
    return (own == bags.end() ? bags.front() : *own).goods;
}

void requestGift(int level)
{
    ask(MessageId::BuyShopGoods, level);
}
}

VipChargePage* VipChargePage::create(const VIPModel* model)
{
    return created(new VipChargePage, model);
}

bool VipChargePage::init(const VIPModel* model)
{
    m_model = model;
    m_showLevel = std::clamp(model->getVIPdata().level, 1, HighestVipLevel);
    const float arrow = pictureSize("commonNormalTabCut.png").width;
    // With an arrow 40 wide the frames reach from 70 to 480 and from 480 to 890, and the arrows'
    // middles lie at 50 and 910, outside them.
    m_privileges = {30 + arrow, 40, Middle - 30 - arrow, FrameTop};
    const Rect gift{Middle, 40, m_privileges.width, FrameTop};
    for (const Rect& frame : {Card, m_privileges, gift}) putBox(this, frame, "FrameUnselect.png");
    for (int step : {-1, 1})
        put(this,
            button("commonNormalTabCut.png", "commonSelectedTabCut.png", this, [=, this] { turnBy(step); }))
            .anchor(0.5f, 0.5f)
            .at(Middle + step * (Middle - 30 - arrow / 2), 200)
            .rotation(step < 0 ? 0 : 180);
    put(this, m_content = Node::create());
    refresh();
    return true;
}

void VipChargePage::turnBy(int step)
{
    if (m_showLevel + step < 1 || m_showLevel + step > HighestVipLevel) return;
    m_showLevel += step;
    refresh();
}

// m_showLevel is left alone, so new data doesn't move the player to another level. The card comes
// first since it needs no entry for the shown level.
void VipChargePage::refresh()
{
    m_content->removeAllChildren();
    addCard();
    const ConfigItem* level = World::getInstance()->getVipConfigByLevel(m_showLevel);
    if (!level) return;
    addPrivileges(*level);
    if (!level->bag.empty()) addGift(*level);
}

void VipChargePage::addCard()
{
    const PlayerVip vip = m_model->getVIPdata();
    // Level 0 gives 1 and 5 gives 6, but 13 gives 13 again, so that the highest level still has a
    // bar and a goal to show.
    const int nextLevel = std::clamp(vip.level, 0, HighestVipLevel - 1) + 1;
    const ConfigItem* next = World::getInstance()->getVipConfigByLevel(nextLevel);
    if (!next) return;

    putPicture(m_content, "headIconFrame.png").at(Card.x + 20, Card.y + 25);
    put(m_content, createHeadIcon(player().sex, player().occupation))
        .anchor(0, 0)
        .at(Card.x + 30, Card.y + 32);

    const Point namePlace{Card.x + 110, Card.y + 85};
    Label* name = fitted(strokedLabel(m_model->getName(), 20), 170);
    put(m_content, Line::create({name, levelIcon(vip.level)}, 10, Line::AtFoot)).at(namePlace);
    FittedLine* missing = aroundGoldIcon(
        Card.right() - 10 - Middle, formatText(VipText::ScoreMissing, getMissingVipScore(vip)),
        formatText(VipText::ForNextLevel, nextLevel));
    put(m_content, missing).at(Middle, namePlace.y);
    UIGButton* recharge = rechargeButton();
    // The button's top stays at or below the foot of the text: namePlace.y is 477, so a button 50
    // high goes to 427, one 40 high to 430.
    put(m_content, recharge).at(700, std::min(430.0f, namePlace.y - recharge->getContentSize().height));
    addProgress(next->scroe, namePlace - Point{0, 12});
}

// `place` is the bar's upper left corner.
void VipChargePage::addProgress(int required, Point place)
{
    Node* groove = putSheetPicture(m_content, "VIPLvlBG.png", {500, 26}).anchor(0, 1).at(place);
    const int score = m_model->getVIPdata().vipScore;
    // A score of 300 out of 1000 fills 0.3 of the groove's width less 6. A score above the
    // required one is cut to a full bar, though the label still tells it, and a required score of
    // 0 counts as full instead of dividing by zero.
    const float part = required > 0 ? float(std::min(score, required)) / required : 1;
    const float width = (groove->getContentSize().width - 6) * part;
    if (Node* bar = put(groove, stretched("VIPLvlBar.png", {})).anchor(0, 0).at(3, 2).visible(width > 0))
        bar->setContentSize({std::max(width, bar->getContentSize().width), bar->getContentSize().height});
    put(groove, strokedLabel(formatText("%d/%d", score, required), 18)).center();
}

void VipChargePage::addPrivileges(const ConfigItem& level)
{
    Column* lines = Column::create(8);
    for (const lineData& line : LoadVipIntroduce(m_showLevel))
        if (!line.text.empty()) lines->append(paragraph(line.text, m_privileges.width - 30, 20));
    // Short text gets a lower view that still hangs from FrameTop: 100 high starts at 240. Longer
    // text stops at 260, from 80 up, and scrolls above the line at 50.
    const float height = std::min(lines->getContentSize().height, 260.f);
    const Rect view{m_privileges.x + 30, FrameTop - height, m_privileges.width - 30, height};
    putScrolling(m_content, view, lines, false);

    put(m_content, label(formatText(VipText::Privileges, m_showLevel), 20, VipGold))
        .anchor(0, 0)
        .at(m_privileges.x + 10, FrameTop);
    Label* needed = label(formatText(VipText::ScoreNeeded, level.scroe, m_showLevel), 20, VipGold);
    put(m_content, FittedLine::create(m_privileges.width - 35, {needed})).at(m_privileges.x + 30, 50);
}

void VipChargePage::addGift(const ConfigItem& level)
{
    const int price = level.bag.front().gold;
    FittedLine* heading = aroundGoldIcon(
        m_privileges.width - 25, formatText(VipText::GiftPrice, price, m_showLevel),
        formatText(VipText::GiftName, m_showLevel));
    put(m_content, heading).at(Middle + 20, FrameTop);
    put(m_content,
        RewardGrid::create(GetRewardInfo(goodsForPlayer(level.bag)), {.columns = 4, .gap = {2, 2}}))
        .anchor(0, 1)
        .at(520, 250 + itemSlotSize().height);
    for (auto [note, y] : {std::pair{VipText::GiftOnlyOnce, 80}, {VipText::GiftNeedsLevel, 50}})
        put(m_content, label(text(note), 20, {102, 87, 53})).anchor(0, 0).at(Middle + 50, y);

    // Bit n of the record stands for the gift of level n: 8 means that only level 3's was bought.
    const bool isBought = m_model->getVIPdata().vipBagRecord >> m_showLevel & 1;
    UIGButton* buy = textButton(text(Text::Buy), {this, [=, this] { buyGift(price); }});
    put(m_content, buy).at(580, 110)->setEnableTouch(!isBought, true);
}

// The level is copied when the question is put, so the request fits the question even if
// m_showLevel changes before the answer.
void VipChargePage::buyGift(int price)
{
    CheckChain(this)
        .confirm(formatText(VipText::GiftQuestion, price, m_showLevel), {text(MallText::PurchaseQuestion)})
        .then([level = m_showLevel] { requestGift(level); });
}
