/*
 * Shows the hero's attributes and lets the player train them for a chosen currency. onCulture
 * checks and asks, and the roll arrives in setCultureData; showRoll displays the changes and swaps
 * the training button for save and cancel. Either decision is answered in onSaveCancleResponse,
 * which clears the roll and shows the new values. A roll is thus only a proposal, and
 * m_pendingPower keeps its effect on the power for the questions before a decision. setPlayerData
 * fills the panel and can bring back a roll that still waits.
 */
#include "ui/Culture/PlayerCulturePanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/CultureTable.h"
#include "game/vip/VIPMediator.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Culture/CultureTexts.h"
#include "ui/Friends/PlayerLook.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/ProgressBar.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr float Width = 624, Height = 570;
constexpr Rect Box{20, 100, 584, 374};
constexpr Size RadioSize{40, 41};   // without its picture
constexpr int CultureElement = 910, SaveElement = 801;
constexpr int GainEffect = 156, SpendingTag = 2;

// The numbers are keys of the culture tables and go to the server as they are. Those from
// FirstWithGold to LastSign, 3 to 5, are paid in gold.
enum Sign
{
    WithSilver = 1,
    WithBoundGold,
    FirstWithGold,
    LastSign = 5
};

// Sent to the server as 0 and 1, so the order matters.
enum Decision : int
{
    Save,
    Drop
};

// The player's texts and the attribute heading are placed from this rectangle. Its upper edge lies
// 25 below that of the box, which is at 474: a picture 100 high starts at y 349.
Rect headRect()
{
    const auto [width, height] = pictureSize("headIconFrame.png");
    return {Box.x + 60, Box.top() - 25 - height, width, height};
}

// The table's key is the level times 10 plus the sign, so level 37 with sign 2 looks up 372. A row
// that is not there counts as a cost of 0.
int costOf(int sign)
{
    const CultureConsume* cost =
        World::getCultureData().consumes.find(int(unsigned(player().level) * 10 + sign));
    return cost ? cost->num : 0;
}

// The words carry the direction, so only the amount is filled in; it is widened first because the
// amount of the lowest int does not fit into an int. A change of 0 appears as a gain.
void showChange(Label* change, int value)
{
    change->setText(formatText(value < 0 ? CultureText::Loss : CultureText::Gain, std::abs(int64_t(value))));
    change->setColor(value < 0 ? Red : Green);
}

// Compares with the bar's maximum, so setPlayerBaseData must have set that before. Below it the
// words are such as 37/50; from it on the maximum stands alone with a remark.
void showValue(ProgressBar* bar, int value)
{
    bar->setValue(value);
    bar->clearDesc();
    if (value < bar->getMax())
        return bar->addDesc(formatText("%d/%d", value, bar->getMax()), 16, White, true);
    bar->addDesc(std::to_string(bar->getMax()), 16, White, false);
    bar->addDesc(text(CultureText::AtMost), 16, Fawn, true);
}
}

// A sign that the table lacks asks for VIP level 99, so onCulture refuses it below that.
int getCultureVipLevel(int sign)
{
    const CultureStyle* style = World::getCultureData().styles.find(sign);
    return style ? style->vip : 99;
}

PlayerCulturePanel* PlayerCulturePanel::create()
{
    return created(new PlayerCulturePanel);
}

bool PlayerCulturePanel::init()
{
    if (!DialogFrame::init({Width, Height}, text(CultureText::Title), {25, Saffron}, {53.5f, {2, 12}}))
        return false;

    putBox(this, Box);
    addPlayer();
    // The layout runs downwards: the attributes return where they end, the options go on from
    // there, and the buttons follow below the options.
    const float optionsEnd = addOptions(addAttributes());
    addExperience();

    tutorial().AddUI(this, GuideWindow::Culture);
    addButtons(optionsEnd - buttonSize().height / 2 - 33);
    // Set before setPlayerBaseData, whose first power difference is then 0 and not the whole
    // power.
    m_lastPower = player().playerAttribute.fight;
    // Has to follow the calls that create the labels, bars and options which it fills.
    setPlayerBaseData();
    showCultureButtons();

    listen(UiNotice::Attributes, &PlayerCulturePanel::setPlayerBaseData);
    listen(UiNotice::CultureToSave, &PlayerCulturePanel::showSaveButtons);
    listen(UiNotice::CultureSaved, &PlayerCulturePanel::showCultureButtons);
    listen(UiNotice::CultureDropped, &PlayerCulturePanel::clearAllChangeData);
    listen(UiNotice::CultureAttributes, &PlayerCulturePanel::setCultureData);
    listen(UiNotice::SaveCulture, &PlayerCulturePanel::onSaveCancleResponse);
    return true;
}

// For the tutorial, closing the window counts as a tap on the culture button, too.
void PlayerCulturePanel::close()
{
    tutorial().SetClickUIElement(GuideWindow::Culture, CultureElement);
    removeFromParent();
}

// The texts stay empty until setPlayerBaseData. The power and its change get x 0 for now, because
// their places depend on the width of the number and showPower sets them.
void PlayerCulturePanel::addPlayer()
{
    const Rect head = headRect();
    const float x = head.middle().x;
    m_headFrame = putPicture(this, "headIconFrame.png").at(head.x, head.y);
    m_name = put(this, label("", 20, White)).at(x, head.y - 15);
    m_level = put(this, label("", 20, White)).at(x, head.y - 40);
    const float powerY = head.y - 65;
    m_powerCaption =
        put(this, label(text(CultureText::Power), 20, White)).anchor(0, 0.5f).at(Box.x + 30, powerY);
    m_power = put(this, label("", 20, White)).at(0, powerY);
    m_powerChange = put(this, label("", 20)).anchor(0, 0.5f).at(0, powerY);
}

// Returns the lower edge of the last attribute's name, below which the options start.
float PlayerCulturePanel::addAttributes()
{
    constexpr float Middle = Box.width / 2, Gap = 5, ChangeWidth = 35;
    constexpr int Names[] = {
        Text::AttributeStrength, Text::AttributeBody, Text::AttributeSharp, Text::AttributeClever};
    const Rect head = headRect();
    float y = put(this, label(text(CultureText::Heading), 20, Fawn))
                  .anchor(0, 0.5f)
                  .at(head.middle().x + Middle - 25, head.top())
                  ->boundingBox()
                  .y;
    for (std::size_t i = 0; i < m_attributes.size(); ++i)
    {
        Label* name = put(this, label(text(Names[i]), 20, Fawn)).anchor(0, 0);
        const auto [width, height] = name->getContentSize();
        // Moves down by the name's own height and a gap: with names 24 high the first row lies 44
        // lower, the others 39.
        y -= height + (i == 0 ? 20 : 15);
        ProgressBar* bar = ProgressBar::create(
            "PlayerCulture/AttriProgressBottom.png", "PlayerCulture/AttriProgressBar.png", 100, 0, {2.5f, 2});
        const auto [barWidth, barHeight] = bar->getContentSize();
        const float rowWidth = width + Gap + barWidth + Gap + ChangeWidth;
        // Starts at the middle of the box unless the row would pass its right side. A name 50 wide
        // with a bar of 200 makes a row of 295; it would start at 317 but moves to 604 - 295 =
        // 309.
        name->setPosition(std::min(width / 2 + Middle, Box.right() - rowWidth), y);

        // Centres the bar on its name: a bar 30 high beside a name of 24 starts 3 lower.
        const float barY = y - (barHeight - height) / 2;
        const Rect box = put(this, bar).at(name->boundingBox().right() + Gap, barY)->boundingBox();
        m_attributes[i] = {bar, put(this, label("", 20)).anchor(0, 0).at(box.right() + Gap, barY)};
    }
    return y;
}

// Those for VIP 1 are shown to everybody.
float PlayerCulturePanel::addOptions(float y)
{
    const float step = pictureSize("RadioButton.png", RadioSize).height + 15;
    for (int sign = WithSilver; sign <= LastSign; ++sign)
    {
        const CultureStyle* style = World::getCultureData().styles.find(sign);
        if (!style || style->vip > std::max(1, getPlayerVipLevel())) continue;
        // Counts the options added, not the signs, so one that is skipped leaves no hole. Five
        // options fill two rows, and the last stands alone on the left of a third.
        const bool isLeft = m_options.size() % 2 == 0;
        if (isLeft) y -= step;
        addOption(sign, style->name, {Box.x + 20 + (isLeft ? 0 : Box.width / 2), y});
    }
    // Some option is chosen from the start, so that onCulture has a sign to send.
    if (!m_options.empty()) chooseOption(m_options.begin()->first);
    return y;
}

// The cost label starts empty, and setPlayerBaseData writes the price into it for the hero's
// level.
void PlayerCulturePanel::addOption(int sign, const std::string& name, Point place)
{
    const Color3 color = sign == WithSilver ? Magenta : sign == WithBoundGold ? Green : Yellow;
    UIGButton* option = put(this, UIGButton::create(orRoom(Sprite::create("RadioButton.png"), RadioSize)))
                            .anchor(0, 0)
                            .at(place)
                            .click(this, [=, this] { chooseOption(sign); });
    option->setTouchScale(1);

    const auto [width, height] = option->getContentSize();
    Node* dot = put(option, Sprite::create("RadioButtonPoint.png")).center();
    Label* cost = label("", 20, color);
    // What is left of half the box beside the radio button: with one 40 wide, 292 - 20 - 40 - 15 =
    // 217.
    const float room = Box.width / 2 - 20 - width - 15;
    Line* caption = FittedLine::create(room, {label(name, 20, White), cost}, 10);
    put(option, caption).anchor(0, 0.5f).at(width + 10, height / 2);
    m_options[sign] = {option, dot, caption, cost};
}

// The range given to this bar stays as it is, unlike those of the attributes, which
// setPlayerBaseData sets anew for each level.
void PlayerCulturePanel::addExperience()
{
    const auto [width, height] = pictureSize("PlayerCulture/cultureExpBottom.png", {584, 74});
    Node* strip = putBox(this, {Box.x, 25, width, height}, "PlayerCulture/cultureExpBottom.png");
    const Rect caption = put(strip, label(text(CultureText::Experience), 20, Fawn))
                             .anchor(0, 0.5f)
                             .at(15, height / 2)
                             ->boundingBox();
    constexpr Size Groove{428, 32};
    m_experience = ProgressBar::create(
        orRoom(stretched("PlayerCulture/ExpProgressBottom.png", Groove), Groove),
        stretched("PlayerCulture/ExpProgressBar.png", {}), 100, 0, {2.5f, 2});
    put(strip, m_experience).at(caption.right() + 15, (height - m_experience->getContentSize().height) / 2);
}

// The three buttons share one row, training in the middle and the other two beside it. They would
// overlap, and showButtons keeps either the one or the pair in sight.
void PlayerCulturePanel::addButtons(float y)
{
    // Half a button and 15 to each side leave 30 between save and cancel: with buttons 120 wide
    // the centres are at 237 and 387.
    const float aside = buttonSize().width / 2 + 15;
    auto add = [&](int caption, void (PlayerCulturePanel::*click)(), float x) {
        return put(this, textButton(text(caption), {this, click}, {20, Fawn}))
            .anchor(0.5f, 0)
            .at(Width / 2 + x, y);
    };
    m_culture = add(CultureText::Train, &PlayerCulturePanel::onCulture, 0);
    m_save = add(CultureText::Save, &PlayerCulturePanel::onSave, -aside);
    m_cancel = add(Text::Cancel, &PlayerCulturePanel::onCancel, aside);

    tutorial().AddUIElement(
        this, getCloseButton(), ElementKind::Button, GuideWindow::Culture, GuideElement::Close);
    tutorial().AddUIElement(this, m_culture, ElementKind::Button, GuideWindow::Culture, CultureElement);
    tutorial().AddUIElement(this, m_save, ElementKind::Button, GuideWindow::Culture, SaveElement);
}

// Only marks the option; nothing is sent before onCulture reads m_sign.
void PlayerCulturePanel::chooseOption(int sign)
{
    m_sign = sign;
    for (auto& [other, option] : m_options) Placed(option.dot).visible(other == sign);
}

// Runs at the start and again at each notice of changed attributes, so it replaces what it wrote
// before. Level, maxima and prices belong together, as both tables are looked up by the level.
void PlayerCulturePanel::setPlayerBaseData()
{
    if (m_headFrame)
    {
        // Without this a new head would be laid over the old one at each notice.
        m_headFrame->removeAllChildren();
        put(m_headFrame, createHeadIcon(player().sex, player().occupation)).center();
    }
    m_name->setText(player().nickName);
    // The name is centred on the head, so its width is limited by twice the distance to the left
    // side of the box, less 10. With a head 100 wide that is 2 * (130 - 20) - 10 = 210.
    fitted(m_name, 2 * (headRect().middle().x - Box.x) - 10);
    m_level->setText(formatText(CultureText::Level, player().level));
    const int power = player().playerAttribute.fight;
    // A rise from 1150 to 1200 gives 50 and makes 1200 the base for the next notice. playGain
    // shows this number after a rise of all attributes.
    m_powerDifference = int(int64_t(power) - std::exchange(m_lastPower, power));
    showPower(power);

    // For a level that the table lacks the maxima are 0, and the bars then count as full.
    const CultureMax* most = World::getCultureData().maxima.find(player().level);
    const Values maxima = most ? Values{most->str, most->body, most->sharp, most->magic} : Values{};
    for (std::size_t i = 0; i < maxima.size(); ++i) m_attributes[i].bar->setArea(maxima[i], 0);

    for (auto& [sign, option] : m_options)
    {
        const int currency = sign == WithSilver      ? CultureText::InSilver
                             : sign == WithBoundGold ? CultureText::InBoundGold
                                                     : CultureText::InGold;
        option.cost->setText(std::to_string(costOf(sign)) + text(currency));
        // The order matters: the caption is laid out with the new price, and then the button takes
        // its width, so that the words can be tapped as well as the circle.
        option.caption->layOut();
        option.button->setContentSize(
            {option.caption->boundingBox().right(), option.button->getContentSize().height});
    }
}

// The number is placed by its middle and starts at least 5 after its caption. If the caption ends
// at 150 and the number is 60 wide, its middle is at 185 or further right, and the change stands
// at least 50 beyond that.
void PlayerCulturePanel::showPower(int power)
{
    m_power->setText(std::to_string(power));
    const float half = m_power->getContentSize().width / 2 + 5;
    m_power->setPositionX(std::max(headRect().right() - 5, m_powerCaption->boundingBox().right() + half));
    m_powerChange->setPositionX(m_power->getPositionX() + std::max(50.0f, half));
}

// Sets the saved values only; the changes of a roll have labels of their own.
void PlayerCulturePanel::showValues(int experience, const Values& values)
{
    m_experience->setValue(experience);
    for (std::size_t i = 0; i < values.size(); ++i) showValue(m_attributes[i].bar, values[i]);
}

// Used for a fresh roll as well as for one that was still waiting when the panel was filled.
void PlayerCulturePanel::showRoll(const Values& changes, int power)
{
    // Also makes the labels opaque again, which the fading at the end of playAttriUpEffect has
    // left invisible.
    clearAllChangeData();
    for (std::size_t i = 0; i < changes.size(); ++i) showChange(m_attributes[i].change, changes[i]);
    // Keeps the change of power as well as showing it, since onSave and onCancel ask their
    // questions by its sign.
    showChange(m_powerChange, m_pendingPower = power);
    showSaveButtons();
}

// The opacity is reset with the words; otherwise the next roll could be written into labels that
// have faded out.
void PlayerCulturePanel::clearAllChangeData()
{
    for (const Attribute& attribute : m_attributes) Placed(attribute.change).opacity(255)->setText("");
    Placed(m_powerChange).opacity(255)->setText("");
}

// While a roll waits the player can only save or drop it, and a new one cannot be started from
// here.
void PlayerCulturePanel::showButtons(bool rollWaits)
{
    m_culture->setVisible(!rollWaits);
    m_save->setVisible(rollWaits);
    m_cancel->setVisible(rollWaits);
}

void PlayerCulturePanel::setPlayerData(const CReadNetData& packet)
{
    int experience = 0, rollWaits = 0, power = 0;
    Values values{}, changes{};
    // The order of the arguments is the layout of the packet: experience, the four values, the
    // flag, the four changes and the power.
    packet.read(
        experience, values[0], values[1], values[2], values[3], rollWaits, changes[0], changes[1], changes[2],
        changes[3], power);
    showValues(experience, values);
    // The changes are read in either case but mean something only if the flag is set.
    if (rollWaits) showRoll(changes, power);
}

void PlayerCulturePanel::onCulture()
{
    // Told before the checks, so for the tutorial the tap counts even if one of them refuses the
    // training.
    tutorial().SetClickUIElement(GuideWindow::Culture, CultureElement);
    const CultureStyle* style = World::getCultureData().styles.find(m_sign);
    const std::string name = style ? style->name : "";
    // Copied for the steps below, so a question that is answered later still orders the option it
    // was asked about.
    const int sign = m_sign, neededVip = getCultureVipLevel(sign);
    auto canGrow = [](const Attribute& attribute) {
        return attribute.bar->getValue() != attribute.bar->getMax();
    };
    // A hero whose bars are all full is turned away first. The VIP check is needed although the
    // options were filtered, because those for VIP 1 are shown at level 0, too. Only signs from 3
    // on, paid in gold, bring up a question with the price.
    CheckChain(this)
        .need([=, this] { return std::ranges::any_of(m_attributes, canGrow); }, text(CultureText::Complete))
        .need([=] { return getPlayerVipLevel() >= neededVip; }, formatText(CultureText::NeedsVip, neededVip))
        .confirmIf(
            sign >= FirstWithGold, formatText(CultureText::SpendQuestion, costOf(sign), name),
            {name, SpendingTag})
        .then([=] { ask(MessageId::CultureAttributes, sign); });
}

// The question comes only if the power as a whole would fall; a single attribute that falls while
// the power does not is saved without one.
void PlayerCulturePanel::onSave()
{
    CheckChain(this)
        .confirmIf(
            m_pendingPower < 0, text(CultureText::SaveLossQuestion), {text(CultureText::QuestionTitle)})
        .then([] { ask(MessageId::SaveCulture, int(Save)); });
    tutorial().SetClickUIElement(GuideWindow::Culture, SaveElement);
}

// The mirror of onSave: the question comes when a gain in power would be lost. A roll that leaves
// the power at 0 change is saved or dropped without any question.
void PlayerCulturePanel::onCancel()
{
    CheckChain(this)
        .confirmIf(
            m_pendingPower > 0, text(CultureText::DropGainQuestion), {text(CultureText::QuestionTitle)})
        .then([] { ask(MessageId::SaveCulture, int(Drop)); });
}

// The bars keep the saved values here; the roll goes into the change labels only and reaches the
// bars with the reply to saving.
void PlayerCulturePanel::setCultureData(const CReadNetData& packet)
{
    Values changes{};
    int power = 0;
    std::string tip;
    packet.read(changes[0], changes[1], changes[2], changes[3], power, tip);
    showRoll(changes, power);
    if (!tip.empty()) ShowTexttip(tip, Green);
}

void PlayerCulturePanel::onSaveCancleResponse(const CReadNetData& packet)
{
    int allRise = 0, experience = 0;
    Values values{};
    // Done before the packet is read, so a reply without values still ends the roll and brings the
    // training button back.
    clearAllChangeData();
    showCultureButtons();
    // If the values cannot be read, the bars keep what they showed.
    if (!packet.read(allRise, experience, values[0], values[1], values[2], values[3])) return;
    showValues(experience, values);
    // Comes after the clearing, because the effect writes into the same change labels.
    if (allRise) playAttriUpEffect();
}

// A full bar of experience has raised each attribute by one.
void PlayerCulturePanel::playAttriUpEffect()
{
    auto fadeAll = [this] {
        for (const Attribute& attribute : m_attributes) attribute.change->runAction(act::fadeOut(0.5f));
        m_powerChange->runAction(act::fadeOut(0.5f));
    };
    std::vector<Action*> steps;
    // The steps run one after the other, each attribute and then the power. With four attributes
    // that is 5 * 0.25 = 1.25 seconds, and with the pause and the fading 2.3 in all.
    for (const auto& [bar, change] : m_attributes)
        steps.push_back(playGain(change, bar->getPosition() + Point{bar->getContentSize().width / 2, 0}));
    steps.push_back(playGain(m_powerChange, m_power->getPosition()));
    steps.insert(
        steps.end(), {act::wait(0.5f), act::call(this, fadeAll), act::wait(0.55f),
                      act::call(this, [this] { m_culture->setEnableTouch(true); })});

    // A new roll during the effect would write into the labels that are being animated, so
    // training rests until the last step of the sequence allows it again.
    m_culture->setEnableTouch(false);
    runAction(act::sequence(steps));
}

// The server may tell of the new power only after its reply.
Action* PlayerCulturePanel::playGain(Label* change, Point place)
{
    auto show = [=, this] {
        // Read when the step runs, not when the sequence is built. The power comes last, after the
        // attributes' steps of 0.25 seconds each, and a notice that arrives by then is still
        // shown.
        const int gain = change == m_powerChange ? m_powerDifference : 1;
        putEffect(this, GainEffect, place, 1);
        Placed(change).color(Green)->setText(formatText(CultureText::Gain, gain));
        change->runAction(act::fadeIn(0.25f));
    };
    return act::sequence({act::call(this, show), act::wait(0.25f)});
}
