/*
 * Runs the training that raises the bonuses of all costumes. init lays out the values, the gold
 * option, the progress bar and the buttons, then fills them through refereshData, which runs again
 * whenever a change of the training is posted. trainDispose and advance first rule out what can't
 * be done, then hand the question, the remaining checks and the request to a CheckChain. Neither
 * changes the figures shown: these follow the training record. The choice to pay gold is kept in
 * costumes(), where the check box writes it and trainDispose reads it.
 */
#include "ui/FashionDress/TrainPanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/costumes/FashionDressManager.h"
#include "net/requests/CostumeRequests.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
constexpr float Width = 626, Right = 605;
constexpr Point GoldOption{327, 212};
constexpr int TrainingItem = 2050188, AdvanceItem = 2050189;
constexpr int QuestionTag = 33, GoldQuestionTag = 34;
constexpr int64_t MostInBatch = 50, GoldFactor = 3;

// The record is fetched anew at each call and must exist before the panel is built, since init
// already reads it.
const FashionTrainData& training()
{
    return *costumes().getTrainInfo();
}

AmountLabel* itemCounter(int itemId)
{
    return AmountLabel::createPurse(Money::items(itemId), {.fontSize = 18});
}

std::string amountOf(int64_t amount, int textId)
{
    return std::to_string(amount) + text(textId);
}

// All amounts are totals for the whole count, multiplied in 64 bits. With a price of 2, silver of
// 100 and 10 experience each, 50 trainings with gold cost 100 gold, 50 items and 5000 silver, and
// bring 50 * 10 * 3 = 1500 experience.
std::string trainingQuestion(int64_t count, int64_t experienceOfOne, bool withGold)
{
    std::string question = text(CostumeText::Spend);
    if (withGold) question += amountOf(count * training().price, CostumeText::Gold);
    question += amountOf(count, CostumeText::TrainingItemsAnd) +
                amountOf(count * training().silver, CostumeText::SilverFor) +
                amountOf(count * experienceOfOne * (withGold ? GoldFactor : 1), CostumeText::Experience);
    return withGold ? question + text(CostumeText::TripledByGold) : question;
}
}

std::string trainedLevelText(const ChangeProperty& trained)
{
    return formatText(
        "%d%s%d%s", trained.forWardLv, text(CostumeText::Rank), trained.trainLv, text(CostumeText::Level));
}

TrainPanel* TrainPanel::create()
{
    return created(new TrainPanel);
}

bool TrainPanel::init()
{
    if (!DialogFrame::init({Width, 608}, text(CostumeText::Train), {30, Yellow}, PopupLayout)) return false;

    putBox(this, {20, 22, 585, 491});
    // The button is placed first, because the level's line to its left has to end where it begins.
    const Rect advance = put(this, textButton(text(CostumeText::Advance), {this, &TrainPanel::advance}, {25}))
                             .anchor(0.5f, 0.5f)
                             .at(Width / 2, 482)
                             ->boundingBox();
    addValue({42, 482}, advance.x, CostumeText::TrainingLevel, Orange, m_level = label(""));
    addValue({452, 482}, Right, CostumeText::AdvanceItems, Yellow, itemCounter(AdvanceItem));
    put(this, label(text(CostumeText::Bonuses), 18, Orange)).anchor(0, 0.5f).at(44, 439);
    m_bonuses = put(this, Node::create());
    addValue({110, 230}, GoldOption.x, CostumeText::TrainingItems, Purple, itemCounter(TrainingItem));
    addGoldOption();
    addProgress();

    // The buttons stand 125 to either side of the middle, at 188 and 438.
    for (auto [mode, caption, x] :
         {std::tuple{Batch, CostumeText::TrainMany, -125}, {Single, CostumeText::TrainOnce, 125}})
        put(this, textButton(text(caption), {this, [this, mode = mode] { trainDispose(mode); }}, {25}))
            .anchor(0.5f, 0.5f)
            .at(Width / 2 + x, 145);
    const std::string help = text(CostumeText::FirstHelp) + "\n" + text(CostumeText::SecondHelp) + "\n" +
                             text(CostumeText::ThirdHelp);
    put(this, paragraph(help, 550)).anchor(0, 1).at(45, 123);

    // Comes after all parts are made, as it writes into them.
    refereshData();
    listen(CostumeNotice::TrainingChanged, &TrainPanel::refereshData);
    return true;
}

// Caption and value together are fitted into the room up to 5 before right: from 452 to 605 that
// is 148.
void TrainPanel::addValue(Point left, float right, int caption, Color3 color, Node* value)
{
    put(this, FittedLine::create(right - 5 - left.x, {label(text(caption), 18, color), value}))
        .anchor(0, 0.5f)
        .at(left);
}

void TrainPanel::addGoldOption()
{
    m_withGold =
        CheckBox::create(Sprite::create("BlacksmithShop/CheckBox.png"), Sprite::create("VIPCheck.png"));
    // The panel works without the box: refereshData skips it, and trainDispose asks costumes() for
    // the choice.
    if (!m_withGold) return;

    auto remember = [](CheckBox* box) { costumes().setTrainSpecialSelectStatus(box->isCheck()); };
    put(this, m_withGold)
        .anchor(0, 0)
        .at(GoldOption)
        ->setCheck(costumes().getTrainSpecialSelectStatus(), false);
    // The target is set after the stored choice has been put into the box, so restoring it does
    // not run remember. One handler serves both changes, as it reads the state from the box.
    m_withGold->setTarget(this, remember, remember);
}

void TrainPanel::addProgress()
{
    const Rect caption =
        put(this, label(text(CostumeText::Progress))).anchor(0, 0.5f).at(37, 190)->boundingBox();
    // The groove is 446 wide until the caption reaches past 154; a caption that ends at 200 leaves
    // 400.
    const Size groove{std::min(446.0f, Right - 5 - caption.right()), 27};
    m_bar = ProgressBar::create(
        orRoom(stretched("PlayerCulture/AttriProgressBottom.png", groove), groove),
        stretched("PlayerCulture/AttriProgressBar.png", {}), 100, 0, {2.5f, 2});
    // Without a bar m_experience stays null too, so the one test of m_bar in refereshData covers
    // both.
    if (!put(this, m_bar).at(caption.right(), 180)) return;
    m_experience = put(m_bar, outlined("", 25, White, 2)).center().z(3);
}

void TrainPanel::refereshData()
{
    showBonuses();
    m_level->setText(trainedLevelText(training().currentChangeProperty));
    if (m_bar)
    {
        m_experience->setText(formatText("%d/%d", training().currentExp, training().totalExp));
        // The new total goes in before the value that is measured against it.
        m_bar->setArea(training().totalExp, 0);
        m_bar->setValue(training().currentExp);
    }
    if (!m_withGold) return;
    m_withGold->setDescript(
        amountOf(training().price, CostumeText::GoldEach) + text(CostumeText::Tripled), {4, 5}, 25, Pale);
    m_withGold->fitCaption(Right - 5 - GoldOption.x);
}

// The first bonus stands alone in its row.
void TrainPanel::showBonuses()
{
    const CostumeBonuses &reached = training().currentChangeProperty.bonuses,
                         &gains = training().addChangeProperty.bonuses;
    m_bonuses->removeAllChildren();
    for (std::size_t i = 0; i < reached.size(); ++i)
    {
        Line* line = Line::create(
            {label(bonusText(reached, i, " + "), 18, Green), label(formatText("(+%d)", gains[i]), 18, White)},
            10);
        // After the first, odd indices go left and even ones right: 1 and 2 share the row at 385,
        // 3 and 4 the one at 354.
        put(m_bonuses, line).anchor(0, 0.5f).at(i > 0 && i % 2 == 0 ? 356 : 61, 416 - 31.0f * ((i + 1) / 2));
    }
}

// The count goes by the table's silver, and the price by the server's.
void TrainPanel::trainDispose(Mode mode)
{
    const int level = training().currentChangeProperty.trainLv;
    // A level without a row in the table is the end of the training.
    const peiyang_xml* step = costumes().getPieyangXmlByLevel(level);
    const int64_t items = GetItemThingNumWithItemID(TrainingItem);
    if (!step) return ShowTexttip(text(CostumeText::HighestLevel), Red);
    if (costumes().isNeedAdvanced())
        return showNotice(text(CostumeText::AdvanceFirst) + amountOf(level, CostumeText::AdvanceFirstEnd));
    if (items < 1) return ShowTexttip(text(CostumeText::NoTrainingItems), Red);
    // Keeps the division below from a zero or negative price.
    if (step->silver <= 0) return;

    const int64_t affordable = Money::silver().owned() / step->silver;
    if (affordable <= 0)
        return NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(CostumeText::TrainingNeedsSilver));

    // With 120 items and silver for 30, a batch is min(120, 50, 30) = 30. A single training needs
    // no limit, since at least one item and the silver for one are known to be there. The count
    // serves the question and the checks; the request carries the mode instead.
    const int64_t count = mode == Single ? 1 : std::min({items, MostInBatch, affordable});
    // Read once, so that question, price and request agree even if the box is changed meanwhile.
    const bool withGold = costumes().getTrainSpecialSelectStatus();
    // The two questions have different tags, so the one with gold is told apart from the one
    // without. Without gold the amount to check is 0.
    CheckChain(this)
        .confirm(
            trainingQuestion(count, step->getexp, withGold),
            {text(Text::Notice), withGold ? GoldQuestionTag : QuestionTag})
        .needSilver(count * training().silver, text(CostumeText::TrainingNeedsSilver))
        .needGold(Money::anyGold(), withGold ? count * training().price : 0)
        .then([=] { NET_FashionDressTrain(mode, withGold); });
}

void TrainPanel::advance()
{
    // Looks up the row of the rank after this one. The sum is made unsigned, so that the largest
    // int wraps round instead of overflowing.
    const jinjie_xml* next =
        costumes().getJinjieXmlByLevel(int(unsigned(training().currentChangeProperty.forWardLv) + 1));
    if (!next) return ShowTexttip(text(CostumeText::HighestRank), Red);

    // The player sees the preview first, and the chain goes on when OK calls goOn. The checks are
    // functions, so they read the state when their turn comes. They hold next as a pointer, so the
    // table's row must outlive the open box.
    CheckChain(this)
        .step([=](Handler<Object*> goOn) {
            ShowMsgBox(getAdvancedTipNode(*next), text(Text::Notice), MsgBox::OkCancel, {.ok = goOn});
        })
        .need([] { return costumes().isNeedAdvanced(); }, text(CostumeText::AdvanceNotDue))
        .need(
            [=] { return GetItemThingNumWithItemID(AdvanceItem) >= next->jinjieitem[1]; },
            text(CostumeText::NoAdvanceItems))
        .needSilver(next->silver, text(CostumeText::AdvanceNeedsSilver))
        .then(NET_FashionDressAdvanced);
}

Node* TrainPanel::getAdvancedTipNode(const jinjie_xml& next)
{
    Column* preview = Column::create(10, Align::Center);
    preview->append(label(
        text(CostumeText::Spend) + amountOf(next.jinjieitem[1], CostumeText::AdvanceItemsAnd) +
        amountOf(next.silver, CostumeText::SilverToAdvance) + text(CostumeText::AdvanceQuestionEnd)));

    std::vector<Label*> bonuses;
    // Bonuses below 1 are left out before the grid is measured, so they leave no gaps.
    for (std::size_t i = 0; i < next.bonuses.size(); ++i)
        if (next.bonuses[i] >= 1) bonuses.push_back(label(bonusText(next.bonuses, i, "+"), 18, Green));
    const float rows = float((bonuses.size() + 1) / 2);
    // Two bonuses share a row of 30, so five need 3 rows and a height of 90. With none the grid
    // still keeps a height of 10.
    Node* grid = Placed(Node::create()).size(400, std::max(10.0f, 30 * rows));
    for (std::size_t i = 0; i < bonuses.size(); ++i)
    {
        // The left column starts at 20. A label wider than 170 starts further left, so that it
        // still ends at 190, short of the right column at 210.
        const float left = 190 - std::max(170.0f, bonuses[i]->getContentSize().width);
        // Heights count from the foot, so the first row comes highest: for three rows 60, 30 and
        // 0.
        put(grid, bonuses[i]).anchor(0, 0.5f).at(i % 2 == 0 ? left : 210, 30 * (rows - 1 - i / 2));
    }
    preview->append(grid);
    return preview;
}
