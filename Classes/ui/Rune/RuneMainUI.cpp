/*
 * Puts the rune window together and owns the model that its parts read. While it is open, the
 * model is registered with RuneHelper and the window with RuneControl, which calls the refresh
 * methods when data has come in. Bag and worn runes are grids that know each other; keepers and
 * worn runes share the lower half and take turns by sliding. Most parts exist after init, but the
 * money row waits for the first onInit.
 */
#include "ui/Rune/RuneMainUI.h"

#include "common/Texts.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Rune/RuneControl.h"
#include "ui/Rune/RuneExchange.h"
#include "ui/Rune/RuneGrid.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneKeeper.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/Rune/RuneTip.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/buttons/UIRotateButton.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int SwitchElement = 813, WornShownElement = 814, ExchangeElement = 815, ExchangeButtonElement = 816;
constexpr float RowY = 600;
}

RuneMainUI* RuneMainUI::create()
{
    return created(new RuneMainUI);
}

bool RuneMainUI::init()
{
    // Loaded before the base class is set up, because the picture's size becomes the window's
    // size.
    Sprite* background = orRoom(Sprite::create("Rune/RuneBackground.jpg"), {960, 640});
    if (!GameWindow::init(background->getContentSize())) return false;

    putBackdrop(this);
    announceEnd();
    // Registered before the children are built, so the model can be found through the helper from
    // the start. The destructor takes both registrations back.
    RuneHelper::getInstance()->onRuneBegin(&m_model);
    RuneControl::getInstance()->setRuneView(this);
    {
        // Lives to the end of this block, so the guide is held while the elements register; the
        // message about the changed windows follows after it is gone.
        const SuspendedGuide quiet;
        tutorial().AddUI(this, GuideWindow::Runes);
        put(this, background).center();
        UIGButton* closeButton = addCloseButton({0, 0}, "Copy/copyCloseUp.png", "Copy/copyCloseDown.png");
        tutorial().AddUIElement(
            this, closeButton, ElementKind::Button, GuideWindow::Runes, GuideElement::Close);
        const Rect corner = closeButton->boundingBox();
        CommonHelpButton::create(
            this, CommonHelpButton::Special, CommonHelpButton::Runes, {corner.right() - 40, corner.y - 40});

        m_bag = put(this, RuneBagBox::create());
        m_bag->setPositionY(getContentSize().height - m_bag->getContentSize().height - 50);
        m_keeper = put(this, RuneKeeper::create(&m_model));
        // Starts hidden below the lower edge, from where onChangeBottom slides it up. It is added
        // after the keepers and so covers them.
        m_worn = put(this, RuneLoadBox::create()).at(0, -m_keeper->getContentSize().height).visible(false);
        m_shield =
            put(this, created(new GameWindow, m_keeper->getContentSize(), Beside::Passes)).visible(false);
        // Each grid must know the other before a rune can be moved between them.
        m_bag->setLitener(m_worn);
        m_worn->setLitener(m_bag);
        addSwitch();
        // Needs m_keeper, whose height decides where the bottle stands.
        addBottle();
    }
    // The guide may ask after the window has gone. The weak pointer is empty then, and the answer
    // is no place instead of a call on a dead window.
    tutorial().findRectsWith(GuideWindow::Runes, [window = WeakPtr(this)](int index) -> std::optional<Rect> {
        const Node* slot = window ? window->GetCanUseRuneWithIndex(index) : nullptr;
        return slot ? std::optional(GuideUIRegistry::rectOfNode(slot)) : std::nullopt;
    });
    tutorial().ReciveMsgWithObjects(ConditionType_Enum::WindowsChanged, GuideResultManager::Audience::Guides);
    return true;
}

void RuneMainUI::close()
{
    tutorial().SetClickUIElement(GuideWindow::Runes, GuideElement::Close);
    removeFromParent();
}

RuneMainUI::~RuneMainUI()
{
    // A new window may register its model before this one is destroyed. Clearing the helper then
    // would take the model away from the new window, so only the registered owner signs off.
    if (RuneHelper::getInstance()->getModel() != &m_model) return;   // the next window has opened already
    RuneHelper::getInstance()->onRuneEnd();
    RuneControl::getInstance()->onExit();
}

void RuneMainUI::addSwitch()
{
    m_switch = UIRotateButton::create(
        Sprite::create("Rune/RuneRbNormal.png"), Sprite::create("Rune/RuneRbPress.png"), 0);

    const auto [width, height] = m_switch->getContentSize();
    put(this, m_switch)
        .at(getContentSize().width - 45 - width / 2, 80 - height / 2)
        ->setHandler(this, &RuneMainUI::onChangeBottom);
    caption(m_switch, text(RuneText::Switch), 18)->setOutline(2);
    tutorial().AddUIElement(this, m_switch, ElementKind::Button, GuideWindow::Runes, SwitchElement);
}

void RuneMainUI::addBottle()
{
    const std::string picture = "Star/starStoneBox.png";
    const Point place{getContentSize().width / 2, m_keeper->getContentSize().height - 10};
    // Place and size are copied, since the handler outlives this method. The tip starts half a
    // picture left of the middle and one picture height up; with the fallback size that is 85 to
    // the left and 30 up.
    auto explain = [place, size = pictureSize(picture, {170, 30})] {
        ShowRuneTip(place + Point{-size.width / 2, size.height}, text(RuneText::BottleHelp));
    };
    put(this, button(picture, picture, this, explain)).anchor(0.5f, 0).at(place);
    m_bottle = put(this, label("", 18, Yellow)).at(place + Point{0, 40});
    updateRuneExpLabel();
}

void RuneMainUI::createMoneyShow()
{
    // The amount is a function that reads the model, not a number fixed at this moment.
    const Money essence{"fuwen_icon.png", [this] { return m_model.m_nEssence; }};
    Line* amounts = put(this, Line::create({}, 10)).at(17, RowY);
    amounts->setColumns({0, 125, 250, 395});
    for (const Money& money : {Money::gold(), Money::boundGold(), Money::silver(), essence})
    {
        Sprite* icon = Sprite::create(money.icon);
        // Brings every icon to a width of 24, so one of 48 is scaled by 0.5. Without a picture
        // there is nothing to scale.
        if (icon) icon->setScale(24 / icon->getContentSize().width);
        // The icon already stands in the line, so the purse is made without one.
        amounts->append(Line::create({icon, AmountLabel::createPurse(money.withIcon(""))}, 6));
    }

    UIGButton* exchange =
        textButton(text(RuneText::Exchange), {this, &RuneMainUI::openExchangeFrame}, {20}, {124, 40});
    put(this, exchange).at(557, RowY - 10);
    tutorial().AddUIElement(this, exchange, ElementKind::Button, GuideWindow::Runes, ExchangeButtonElement);

    m_fight = label("", 20);
    put(this, Line::create({label(text(RuneText::Fight), 20), m_fight})).at(701, RowY);
}

void RuneMainUI::onInit()
{
    // m_fight also tells whether the row exists, so a further onInit refreshes the values without
    // adding a second row.
    if (!m_fight) createMoneyShow();
    refereshBagLock();
    refereshLoadItem();
    updateRuneExpLabel();
    updateRuneFight();
}

void RuneMainUI::refereshRuneKeeper()
{
    m_keeper->refereshRuneKeeper();
}

void RuneMainUI::refereshBagLock()
{
    refereshBagItem();
    // The keepers are refreshed too, because the price factor comes in the same packet as the
    // number of open bag slots.
    refereshRuneKeeper();
}

void RuneMainUI::refereshBagItem()
{
    m_bag->refereshBagItem(m_model);
}

void RuneMainUI::refereshLoadItem()
{
    m_worn->refereshLoadItem(m_model);
}

void RuneMainUI::updateRuneFight()
{
    // The value can arrive before the first onInit has made the label; createMoneyShow is followed
    // by another call that fills it.
    if (m_fight) m_fight->setText(std::to_string(m_model.getRuneFight()));
}

void RuneMainUI::updateRuneExpLabel()
{
    m_bottle->setText(text(RuneText::Bottle) + std::to_string(player().magicBottle));
}

void RuneMainUI::addRune()
{
    // Only the rune written last is announced, and one of an unknown kind not at all.
    if (m_model.m_writtenRunes.empty()) return;
    if (const RuneBaseProp* kind =
            RuneHelper::getInstance()->getRuneBaseProp(m_model.m_writtenRunes.back().amuletId))
        ShowTexttip(text(RuneText::Written) + kind->name, Green);
}

void RuneMainUI::retateTo()
{
    if (m_switch) m_switch->rotate(false);
}

// The worn runes slide over the keepers, and away again.
void RuneMainUI::onChangeBottom(Node*, bool keeperShown)
{
    m_keeper->closeDropMenu();
    // Both halves must be seen during the slide; changeComplete hides the one that is no longer
    // wanted.
    m_keeper->setVisible(true);
    m_worn->setVisible(true);
    m_shield->setVisible(true);
    // Stops a slide that is still running, together with its closing call, which would otherwise
    // hide the wrong half after a quick second turn.
    m_worn->stopAllActions();
    // The worn runes move to 0 to be shown, and down by their own height to leave: at a height of
    // 190 they end at -190.
    m_worn->runAction(act::sequence(
        {act::moveTo(0.5f, {0, keeperShown ? -m_worn->getContentSize().height : 0}),
         act::call(this, [=, this] { changeComplete(keeperShown); })}));
}

void RuneMainUI::changeComplete(bool keeperShown)
{
    m_keeper->setVisible(keeperShown);
    m_worn->setVisible(!keeperShown);
    m_shield->setVisible(false);
    tutorial().SetClickUIElement(GuideWindow::Runes, SwitchElement);
    // This element is registered only while the worn runes are in view, so the guide can tell
    // which half is showing.
    if (keeperShown)
        tutorial().RemoveUIElement(GuideWindow::Runes, WornShownElement);
    else
        tutorial().AddUIElement(this, this, ElementKind::Area, GuideWindow::Runes, WornShownElement);
}

void RuneMainUI::openExchangeFrame()
{
    // The weak pointer is empty once the frame is gone, and a frame without a parent is closed, so
    // a second click opens no second frame.
    if (m_exchange && m_exchange->getParent()) return;
    tutorial().SetClickUIElement(GuideWindow::Runes, ExchangeButtonElement);
    m_exchange = open(RuneExchange::create(m_model));
    tutorial().AddUIElement(this, m_exchange.get(), ElementKind::Marker, GuideWindow::Runes, ExchangeElement);
}

// The index counts wearable runes, not slots. With qualities 1, 3, 9, 2 in the first four slots,
// index 1 gives the fourth: fragments and experience runes are passed over, and the 3 uses up
// index 0. The decrement stands last in the condition so that unsuitable runes don't count.
Node* RuneMainUI::GetCanUseRuneWithIndex(int index) const
{
    for (int slot = 0; slot < RuneModel::BagSlots; ++slot)
        if (const PlayerAmulet* rune = m_bag->getRune(slot))
            if (rune->quality >= GreenRune && rune->quality <= GoldRune && index-- == 0)
                return m_bag->getRuneBoxByIndex(slot);
    return nullptr;
}
