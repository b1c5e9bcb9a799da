#include "ui/Assistant/CAssistant.h"

#include "common/Texts.h"
#include "common/time/GameTime.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/HelpProto.pb.h"
#include "ui/Activities/luck/CWishTree.h"
#include "ui/Assistant/AssistantTexts.h"
#include "ui/Energy/VipBuyEnery.h"
#include "ui/GameGuide/GameGuideNotices.h"
#include "ui/GameGuide/GuidePanel.h"
#include "ui/Metallurgy/CAlchemist.h"
#include "ui/Shell/menus/PressMenu.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
using namespace AssistantText;

constexpr int Tiers = 4;
constexpr float RightX = 416, RightWidth = 506, RowWidth = 346;
constexpr Color3 Moss{189, 183, 49};

// By the id of an activity
const std::map<int, void (*)()> Destinations{
    {101, press<&UIMediator::oneLoginMenu>},          {102, showEnergyPurchase},
    {103, press<&UIMediator::onRunesMenu>},           {105, press<&UIMediator::onRushAbyssMenu>},
    {106, press<&UIMediator::onLiveChallengeMenu>},   {107, ShowAlchemistHelper},
    {111, press<&UIMediator::onUndergroundCityMenu>}, {112, press<&UIMediator::onBlacksmithMenu>},
    {113, press<&UIMediator::onArenaMenu>},           {114, ShowWishTreeAuto},
    {116, press<&UIMediator::onGoldMiningMenu>},      {117, press<&UIMediator::onStarSummonMenu>},
    {118, press<&UIMediator::onWorldBossMenu>},       {119, press<&UIMediator::onDianFengDuiJueMenu>},
};

void write(Node* on, const std::string& words, Color3 color, float x, float y = 14)
{
    put(on, FittedLine::create(on->getContentSize().width - 5 - x, {label(words, 18, color)})).at(x, y);
}

int minuteOfDay()
{
    const GameTime& clock = *GameTime::getInstance();
    const tm* now = clock.getTM(clock.getSystemTime());
    return now ? now->tm_hour * 60 + now->tm_min : 0;
}

std::string earnedBy(const TaskData& task)
{
    return "+" + std::to_string(int64_t(task.reward) * task.done);
}

void writeTask(Node* row, const TaskData& task, Color3 color)
{
    constexpr float NameX = 9, CountX = 148;
    put(row, fitted(label(task.name, 18, color), CountX - 5 - NameX)).anchor(0, 0).at(NameX, 14);
    write(row, formatText("%d/%d", task.done, task.num), color, CountX);
}

void fillHeader(Node* row, const char* picture, int caption, std::size_t count)
{
    putBox(row, {0, 0, RowWidth, 44}, picture);
    write(row, formatText(caption, count), {240, 234, 58}, 9);
}

void fillFinished(Node* row, const TaskData& task)
{
    writeTask(row, task, Taupe);
    write(row, earnedBy(task), {137, 200, 54}, 198);
    write(row, text(Done), Taupe, 250);
}
}

CAssistant* CAssistant::create()
{
    return created(new CAssistant);
}

bool CAssistant::init()
{
    if (!ScreenFrame::init(text(Title), {30, Saffron}, PanelCorner)) return false;
    Placed(getTitle()).anchor(0, 0).at(56, 570);
    announceEnd();
    put(this, m_page = Node::create());
    putBox(m_page, {37, 40, 368, 488}, "Assistant/bgbox.png");
    put(m_page, m_vitalityBox = Node::create()).at(RightX, 411);
    put(m_page, m_tiers = Node::create()).at(RightX, 41);
    showVitality();

    listen(AssistantNotice::Assistant, &CAssistant::onState);
    listen(AssistantNotice::AssistantTask, &CAssistant::onTask);
    listen(AssistantNotice::AssistantVitality, &CAssistant::onVitality);
    listen(AssistantNotice::AssistantReward, &CAssistant::onClaimed);
    listen(GameGuideNotice::LeadsAway, &CAssistant::close);
    tutorial().AddUI(this, GuideWindow::Assistant);
    tell(MessageId::Assistant);
    return true;
}

void CAssistant::SetGameGuideFirstPos(int guidePage)
{
    m_page->setVisible(false);
    if (m_guidePage) return;
    put(this, m_guidePage = Node::create());
    put(m_guidePage, GuidePanel::create(guidePage)).at(40, 40);
}

// Vitality and its rewards

void CAssistant::showVitality()
{
    m_vitalityBox->removeAllChildren();
    const int most = m_table.GetAllTaskActiveValue();
    if (most == 0) return;

    putBox(m_vitalityBox, {0, 0, RightWidth, 117}, "FrameUnselect.png");
    put(m_vitalityBox,
        Line::create(
            {label(text(Vitality), 18, Moss), label(std::to_string(m_vitality), 18, {74, 255, 0})}, 10))
        .at(25, 83);
    if (m_vitality < most) write(m_vitalityBox, text(DoMore), Moss, 210);

    Sprite* groove = orRoom(Sprite::create("Assistant/progbg.png"), {460, 28});
    put(m_vitalityBox, groove).anchor(0, 0).at(23, 43);
    const float width = (groove->getContentSize().width - 6) / most * m_vitality;
    if (width <= 0) return;
    Node* bar = putPicture(groove, "Assistant/prog.png").at(3, 3);
    bar->setScaleX(width / bar->getContentSize().width);
}

void CAssistant::showTiers()
{
    m_tiers->removeAllChildren();
    for (int level = 1; level <= Tiers; ++level) addTier(level);
}

void CAssistant::addTier(int level)
{
    constexpr float Height = 92;
    Node* box = putBox(m_tiers, {0, (Tiers - level) * Height, RightWidth, Height}, "FrameUnselect.png");
    const ActivesData& tier = m_table.getTier(level);
    if (tier.level != level) return;
    RewardGrid* rewards = RewardGrid::create(tier.rewards, {.gap = {2, 0}});
    if (!rewards->getSlots().empty())
        put(box, rewards).at(Point{12, 9} - rewards->getSlots().front()->getIconCorner());

    const bool isClaimed = m_claimed >> (level - 1) & 1;
    if (!isClaimed && m_vitality < tier.price)
        return write(box, text(Needs) + std::to_string(tier.price), {232, 205, 83}, 343, 29);

    const Handler<UIGButton*> claim{this, [=] { tell(MessageId::AssistantReward, level); }};
    const Size size{std::min(buttonSize().width, RightWidth - 305), 0};
    put(box, textButton("", claim, {}, size)).at(300, 20)->setEnableTouch(!isClaimed, isClaimed);
    write(box, text(isClaimed ? Claimed : Claim), {192, 180, 124}, 365, 33);
}

// The list

void CAssistant::showTasks()
{
    m_unfinished = m_table.getTasks(false);
    m_finished = m_table.getTasks(true);
    if (m_list) return m_list->UpdataCell();

    const int rows = int(m_unfinished.size() + m_finished.size()) + 2;
    m_list = TableView::create(
        rows, RowWidth, 470, RowWidth, 55, TableView::Vertical, this, &CAssistant::createRow);
    put(m_page, m_list).at(40, 51);
    m_list->SetShowScrollBar(true, 343);
}

// A header, the unfinished activities, another header, and the finished ones.
Node* CAssistant::createRow(int index, bool isSelected)
{
    Node* row = Node::create();
    const int secondHeader = int(m_unfinished.size()) + 1;
    if (index == 0)
        fillHeader(row, "FrameSelect.png", Unfinished, m_unfinished.size());
    else if (index == secondHeader)
        fillHeader(row, "FrameUnselect.png", Finished, m_finished.size());
    else
    {
        index < secondHeader ? fillUnfinished(row, m_unfinished[index - 1])
                             : fillFinished(row, m_finished[index - secondHeader - 1]);
        if (isSelected) putBox(row, {2, 4, 342, 38}, "Assistant/SelectBox.png");
    }
    return row;
}

void CAssistant::fillUnfinished(Node* row, const TaskData& task)
{
    writeTask(row, task, Biscuit);
    if (task.done > 0) write(row, earnedBy(task), {72, 255, 0}, 188);

    const std::string tip = m_table.GetTipsData(task, minuteOfDay());
    if (tip.find(text(InOpeningTime)) != std::string::npos) return write(row, tip, {252, 130, 0}, 218);
    const Handler<UIGButton*> onClick{this, [this, id = task.id] { onGo(id); }};
    UIGButton* go = put(row, textButton("", onClick, {}, buttonSize(0.63f, 0.85f))).at(218, 4);
    put(go, label(tip, 18, Biscuit)).at(62, 20);
}

void CAssistant::onGo(int taskId)
{
    const auto destination = Destinations.find(taskId);
    if (destination == Destinations.end()) return;
    close();
    destination->second();
}

// The server's messages

void CAssistant::onState(const CReadNetData& packet)
{
    const auto today = packet.parse<proto::help::Help>();
    m_vitality = today.vitality();
    m_claimed = today.onlinereward();
    for (const auto& task : today.helplist()) m_table.SetTaskStatue(task.functionid(), task.finishtimes());
    showVitality();
    showTiers();
    showTasks();
}

void CAssistant::onTask(const CReadNetData& packet)
{
    int id, times;
    if (!packet.read(id, times)) return;
    m_table.SetTaskStatue(id, times);
    showTasks();
}

void CAssistant::onVitality(const CReadNetData& packet)
{
    if (!packet.read(m_vitality)) return;
    showVitality();
    if (m_tiers->getChildrenCount() > 0) showTiers();   // which come with the first reply
}

void CAssistant::onClaimed(const CReadNetData& packet)
{
    if (!packet.read(m_claimed)) return;
    showTiers();
    ShowTexttip(text(RewardClaimed), Green);
}

void ShowAssistant(int mode, int guidePage)
{
    if (isWindowOpen(SceneTag::FeaturePanel)) return;
    CAssistant* window = CAssistant::create();
    if (mode == CAssistant::GameGuide) window->SetGameGuideFirstPos(guidePage);
    openInScene(window, SceneTag::FeaturePanel);
}
