#include "ui/FashionDress/TrainPanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/costumes/FashionDressManager.h"
#include "game/items/Money.h"
#include "net/requests/CostumeRequests.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/Line.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
constexpr float Width = 626;
constexpr Color3 Orange{255, 165, 0};
constexpr int TrainingItem = 2050188, AdvanceItem = 2050189;
constexpr int QuestionTag = 33, GoldQuestionTag = 34;
constexpr int64_t MostInBatch = 50, GoldFactor = 3;

const FashionTrainData& training()
{
    return *costumes().getTrainInfo();
}

std::string amountOf(int64_t amount, int textId)
{
    return std::to_string(amount) + text(textId);
}

std::string trainingQuestion(int64_t count, int64_t experienceOfOne, bool withGold)
{
    std::string question = text(CostumeText::Spend);
    if (withGold) question += amountOf(count * training().price, CostumeText::Gold) + " ";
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
    m_level = captionedValue(this, {42, 472}, text(CostumeText::TrainingLevel), "", 18, Pale, Orange);
    put(this, textButton(text(CostumeText::Advance), {this, &TrainPanel::advance}, {25}))
        .anchor(0.5f, 0.5f)
        .at(Width / 2, 482);
    m_advanceItems = captionedValue(this, {452, 472}, text(CostumeText::AdvanceItems), "", 18, Pale, Yellow);
    put(this, label(text(CostumeText::Bonuses), 18, Orange)).anchor(0, 0.5f).at(44, 439);
    m_bonuses = put(this, Node::create());
    m_trainingItems =
        captionedValue(this, {44, 220}, text(CostumeText::TrainingItems), "", 18, Pale, {213, 0, 255});
    addGoldOption();
    addProgress();

    for (auto [mode, caption, x] :
         {std::tuple{Batch, CostumeText::TrainMany, -125}, {Single, CostumeText::TrainOnce, 125}})
        put(this, textButton(text(caption), {this, [this, mode = mode] { trainDispose(mode); }}, {25}))
            .anchor(0.5f, 0.5f)
            .at(Width / 2 + x, 145);
    const std::string help = text(CostumeText::FirstHelp) + "\n" + text(CostumeText::SecondHelp) + "\n" +
                             text(CostumeText::ThirdHelp);
    put(this, paragraph(help, 550)).anchor(0, 1).at(45, 106);

    refereshData();
    listen(CostumeNotice::TrainingChanged, &TrainPanel::refereshData);
    return true;
}

void TrainPanel::addGoldOption()
{
    m_withGold =
        CheckBox::create(Sprite::create("BlacksmithShop/CheckBox.png"), Sprite::create("VIPCheck.png"));
    if (!m_withGold) return;

    auto remember = [](CheckBox* box) { costumes().setTrainSpecialSelectStatus(box->isCheck()); };
    put(this, m_withGold)
        .anchor(0, 0)
        .at(327, 212)
        ->setCheck(costumes().getTrainSpecialSelectStatus(), false);
    m_withGold->setTarget(this, remember, remember);
}

void TrainPanel::addProgress()
{
    put(this, label(text(CostumeText::Progress))).anchor(0, 0.5f).at(37, 192);
    m_bar = ProgressBar::create(
        stretched("PlayerCulture/AttriProgressBottom.png", {446, 27}),
        stretched("PlayerCulture/AttriProgressBar.png", {}), 100, 0, {2.5f, 2});
    put(this, m_bar).at(140, 180);
    m_experience = put(this, label("", 22, White)).at(140 + 223, 193);
    m_experience->setOutline(2);
}

void TrainPanel::refereshData()
{
    showBonuses();
    m_level->setText(trainedLevelText(training().currentChangeProperty));
    m_trainingItems->setText(std::to_string(GetItemThingNumWithItemID(TrainingItem)));
    m_advanceItems->setText(std::to_string(GetItemThingNumWithItemID(AdvanceItem)));
    m_experience->setText(formatText("%d/%d", training().currentExp, training().totalExp));
    if (m_bar)
    {
        m_bar->setArea(training().totalExp, 0);
        m_bar->setValue(training().currentExp);
    }
    if (m_withGold)
        m_withGold->setDescript(
            amountOf(training().price, CostumeText::GoldEach) + text(CostumeText::Tripled), {4, 5}, 20, Pale);
}

// The first stands alone in its row.
void TrainPanel::showBonuses()
{
    const CostumeBonuses &reached = training().currentChangeProperty.bonuses,
                         &gains = training().addChangeProperty.bonuses;
    m_bonuses->removeAllChildren();
    for (std::size_t i = 0; i < reached.size(); ++i)
    {
        Line* line = Line::create(
            {label(bonusText(reached, i, " + "), 18, Green), label(formatText("(+%d)", gains[i]))}, 10);
        put(m_bonuses, line).anchor(0, 0.5f).at(i > 0 && i % 2 == 0 ? 356 : 61, 416 - 31.0f * ((i + 1) / 2));
    }
}

// The count goes by the table's silver, and the price by the server's.
void TrainPanel::trainDispose(Mode mode)
{
    const int level = training().currentChangeProperty.trainLv;
    const peiyang_xml* step = costumes().getPieyangXmlByLevel(level);
    const int64_t items = GetItemThingNumWithItemID(TrainingItem);
    if (!step) return ShowTexttip(text(CostumeText::HighestLevel), Red);
    if (costumes().isNeedAdvanced())
        return ShowMsgBox(
            text(CostumeText::AdvanceFirst) + amountOf(level, CostumeText::AdvanceFirstEnd),
            text(Text::Notice), MsgBox::Ok);
    if (items < 1) return ShowTexttip(text(CostumeText::NoTrainingItems), Red);
    if (step->silver <= 0) return;

    const int64_t affordable = Money::silver().owned() / step->silver;
    if (affordable <= 0)
        return NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(CostumeText::TrainingNeedsSilver));

    const int64_t count = mode == Single ? 1 : std::min({items, MostInBatch, affordable});
    const bool withGold = costumes().getTrainSpecialSelectStatus();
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
    const jinjie_xml* next =
        costumes().getJinjieXmlByLevel(int(unsigned(training().currentChangeProperty.forWardLv) + 1));
    if (!next) return ShowTexttip(text(CostumeText::HighestRank), Red);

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

    Node* row = nullptr;
    for (std::size_t i = 0, shown = 0; i < next.bonuses.size(); ++i)
    {
        if (next.bonuses[i] < 1) continue;
        const bool isLeft = shown++ % 2 == 0;
        if (isLeft) preview->append(row = Placed(Node::create()).size(400, 20));
        put(row, label(bonusText(next.bonuses, i, "+"), 18, Green)).anchor(0, 0).at(isLeft ? 20 : 210, 0);
    }
    return preview;
}
