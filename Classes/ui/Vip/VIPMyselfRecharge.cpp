/*
 * Shows a scrolling description of one membership term above two buttons, one for the introduction
 * and one to buy or renew. The descriptions are a table of text ids indexed by term type, which
 * describe turns into a column of labels. Presses go to the delegate, for a purchase by way of a
 * question. A refusal by the server comes back as a notice and leads to the offer to pay.
 */
#include "ui/Vip/VIPMyselfRecharge.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/world/World.h"
#include "ui/Vip/VIPController.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTermTexts.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Line.h"

namespace
{
using namespace VipTermText;

// Marks an absent text, so 0 can't serve as a text id in the table.
constexpr int None = 0;

struct TermLine
{
    // Without a caption the value stands alone in its row; without a value and literal only the
    // caption shows.
    int caption, value = None;
    const char* literal = "";   // after the value
    // Between caption and value; a row without a caption ignores it.
    float gap = -2;
};

struct Term
{
    // The first is used when the World reports detailed descriptions, the second otherwise.
    int title, plainTitle;
    std::vector<TermLine> lines;
};

// By their type
const Term Terms[] = {
    {HalfYearTitle,
     HalfYearTitle,
     {{Gift, HalfYearGift},
      {Experience, HalfYearExperience},
      {Energy, HalfYearEnergy},
      {HalfYearEnhancement, HalfYearEnhancementValue},
      {HalfYearDungeons, HalfYearDungeonsValue},
      {None, HalfYearWishes},
      {HalfYearScore, HalfYearScoreValue},
      {None, HalfYearNote}}},
    {QuarterTitle,
     PlainQuarterTitle,
     {{Gift, QuarterGift},
      {Experience, QuarterExperience},
      {Energy, QuarterEnergy},
      {QuarterEnhancement, None, "110%"},
      {QuarterWishes},
      {None, QuarterNote}}},
    {MonthTitle,
     PlainMonthTitle,
     {{Gift, MonthGift},
      {MonthExperience, MonthExperienceValue},
      {MonthEnergy, MonthEnergyValue},
      {MonthWishes},
      {MonthAlchemy, MonthAlchemyValue, "", 2},
      {MonthDungeons, MonthDungeonsValue, "", 2},
      {MonthEnhancement, MonthEnhancementValue, "", -3},
      {MonthMall},
      {MonthBadge},
      {MonthNote}}},
};

std::string wordsOf(int textId)
{
    // None must not reach text(), which would look it up as an id.
    return textId == None ? "" : text(textId);
}

Node* describe(const Term& term)
{
    const bool isDetailed = World::getInstance()->isVipDescriptReadFromPropXml();
    Column* lines = Column::create(2);
    lines->append(Node::create());   // the title has the others' gap above it
    lines->append(label(text(isDetailed ? term.title : term.plainTitle), 22, VipGold));
    for (const TermLine& line : term.lines)
    {
        // Id and literal are joined: the quarter's enhancement has no id, so its value is just
        // "110%".
        Label* value = label(wordsOf(line.value) + line.literal, 22, Blue);
        if (line.caption == None)
            lines->append(value);
        else
            lines->append(Line::create({label(text(line.caption), 22, Cream), value}, line.gap));
    }
    return lines;
}
}

VIPMyselfRecharge* VIPMyselfRecharge::createWithModel(const VIPModel* model, VipViewDelegate* delegate)
{
    return created(new VIPMyselfRecharge, model, delegate);
}

bool VIPMyselfRecharge::init(const VIPModel* model, VipViewDelegate* delegate)
{
    // Both are kept as plain pointers and used in later presses, so they must outlive this node.
    m_model = model;
    m_delegate = delegate;
    const Rect introduction =
        put(this,
            strokedButton(text(VipText::Introduction), {this, [this] { m_delegate->createIntroView(); }}))
            .at(45, 54)
            ->boundingBox();
    // The introduction button's width stands in for this one's when centring: with 160 on a screen
    // of 960 it starts at 400.
    putGlowingButton(
        this, text(model->getIsVip() ? VipText::Renew : VipText::Open),
        {this, &VIPMyselfRecharge::__onRechargeMenu}, {(getScreenWidth() - introduction.width) / 2, 54});
    put(this, m_description = Node::create());
    // Needs m_description, which is created just before. The model's initial type 0 shows the half
    // year.
    resetScrollView(model->getSelectVipType());
    listen(UiNotice::VipRefused, &VIPMyselfRecharge::onVipOpenErr);
    return true;
}

void VIPMyselfRecharge::resetScrollView(int type)
{
    // Checked before anything is removed, so an unknown type leaves the present description
    // standing.
    if (type < 0 || type >= int(std::size(Terms))) return;
    m_description->removeAllChildren();
    putScrolling(m_description, {65, 255, 870, 148}, describe(Terms[type]), false);
}

void VIPMyselfRecharge::__onRechargeMenu()
{
    // The membership is read at the press, so the question follows what the model holds by then.
    // The request is sent from the question's handler, not here.
    if (m_model->getIsVip())
        askVipQuestion(text(VipText::RenewQuestion), {this, [this] { m_delegate->renewVipToSever(); }});
    else
        askVipQuestion(text(VipText::OpenQuestion), {this, [this] { m_delegate->openVipToSever(""); }});
}

void VIPMyselfRecharge::onVipOpenErr()
{
    offerPayment(this, text(Text::NotEnoughGoldBuy));
}
