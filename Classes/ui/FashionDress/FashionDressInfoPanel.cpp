#include "ui/FashionDress/FashionDressInfoPanel.h"

#include "common/Texts.h"
#include "game/costumes/FashionDressManager.h"
#include "game/items/Money.h"
#include "net/requests/CostumeRequests.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr float Width = 435, Height = 264, HeaderY = Height - 25.5f;
constexpr int SpiritQuestionTag = 32;

std::string timeText(int seconds)
{
    const int minutes = std::max(0, seconds) / 60;
    return formatText(
        "%d%s%d%s%d%s", minutes / (24 * 60), text(CostumeText::Days), minutes / 60 % 24,
        text(CostumeText::Hours), minutes % 60, text(CostumeText::Minutes));
}

bool hasFullSpirit(const FashionDressBaseInfo& dress)
{
    return dress.spirit.level >= costumes().getMaxTonglingLv();
}
}

FashionDressInfoPanel* FashionDressInfoPanel::create()
{
    return created(new FashionDressInfoPanel);
}

bool FashionDressInfoPanel::init()
{
    setContentSize({Width, Height});
    putBox(this, {0, Height - 51, Width, 51}, "BottomBoard2.png");
    put(this, paragraph(text(CostumeText::FirstNote) + "\n" + text(CostumeText::SecondNote), 410))
        .anchor(0, 1)
        .at(20, 65);
    m_action = put(this, textButton("", {this, &FashionDressInfoPanel::onAction}, {25}, {162, 48}))
                   .anchor(0.5f, 0.5f)
                   .at(174, 91);
    m_content = put(this, Node::create());
    selfReferesh();
    listen(CostumeNotice::MinutePassed, &FashionDressInfoPanel::selfReferesh);
    return true;
}

void FashionDressInfoPanel::refereshData(int dressId)
{
    m_dressId = dressId;
    selfReferesh();
}

void FashionDressInfoPanel::selfReferesh()
{
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    m_content->removeAllChildren();
    m_action->setVisible(dress && costume);
    if (!dress || !costume) return;

    const FashionTongLingData& spirit = dress->spirit;
    addHeader(*dress, *costume);
    addLevel(CostumeText::ThisLevel, formatText("+%d", spirit.level), spirit.current, 195);
    addLevel(
        CostumeText::NextLevel,
        hasFullSpirit(*dress) ? text(CostumeText::Highest) : formatText("+%d", int64_t(spirit.level) + 1),
        spirit.next, 163);
    Line* cost = Line::create(
        {label(text(CostumeText::Cost)), label(std::to_string(spirit.consume), 18, Green),
         Sprite::create("lijin_icon.png")},
        4);
    put(m_content, cost).anchor(0, 0.5f).at(17, 131);
    setCaption(m_action, text(dress->isOwned() ? CostumeText::RaiseSpirit : CostumeText::Buy));
}

void FashionDressInfoPanel::addHeader(const FashionDressBaseInfo& dress, const shuxing_xml& costume)
{
    Label* state = dress.isOwned() ? label(formatText("+%d", dress.spirit.level), 18, Green)
                                   : label(text(CostumeText::NotOwned), 18, Yellow);
    put(m_content, Line::create({label(costume.name, 18, {213, 0, 255}), state}, 2))
        .anchor(0, 0.5f)
        .at(7, HeaderY);

    const std::string left = !dress.isOwned()       ? ""
                             : hasFullSpirit(dress) ? text(CostumeText::ForEver)
                                                    : timeText(dress.valid);
    put(m_content, label(text(CostumeText::TimeLeft) + left)).anchor(0, 0.5f).at(258, HeaderY);
}

// There is room for the first two bonuses.
void FashionDressInfoPanel::addLevel(
    int caption, const std::string& level, const ChangeProperty& gives, float y)
{
    Label* heading = label(text(caption));
    put(m_content, Line::create({heading, label(level, 18, Green)})).anchor(0, 0.5f).at(17, y);
    float x = 17 + heading->getContentSize().width + 40;
    for (std::size_t i = 0, shown = 0; i < gives.bonuses.size() && shown < 2; ++i)
    {
        if (!gives.bonuses[i]) continue;
        Label* bonus = label(bonusText(gives.bonuses, i, "+"), 18, Green);
        put(m_content, bonus).anchor(0, 0.5f).at(x, y);
        x += std::max(172.0f, bonus->getContentSize().width);
        ++shown;
    }
}

void FashionDressInfoPanel::onAction()
{
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    if (dress && costume) dress->isOwned() ? raiseSpirit(*dress, *costume) : buy(*costume);
}

void FashionDressInfoPanel::buy(const shuxing_xml& costume)
{
    const std::string question = text(CostumeText::Buy) + costume.name + text(CostumeText::Costs) +
                                 std::to_string(costume.buyPrice) + text(CostumeText::BuyQuestionEnd);
    CheckChain(this)
        .confirm(question, {text(CostumeText::QuestionTitle)})
        .needGold(Money::gold(), costume.buyPrice)
        .then([id = costume.id] { NET_FashionDressPurchase(id); });
}

void FashionDressInfoPanel::raiseSpirit(const FashionDressBaseInfo& dress, const shuxing_xml& costume)
{
    const std::string question =
        costume.name + text(CostumeText::Costs) + std::to_string(dress.spirit.consume) +
        text(CostumeText::GoldForSpiritLevel) + std::to_string(int64_t(dress.spirit.level) + 1) +
        text(CostumeText::SpiritQuestionEnd);
    CheckChain(this)
        .need([canRise = !hasFullSpirit(dress)] { return canRise; }, text(CostumeText::SpiritComplete))
        .confirm(question, {text(CostumeText::QuestionTitle), SpiritQuestionTag})
        .needGold(Money::anyGold(), dress.spirit.consume)
        .then([id = costume.id] { NET_FashionDressPsychic(id); });
}
