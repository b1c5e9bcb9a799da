/*
 * Runs the menu that folds out of one main button. Buttons are made for the features that are
 * open, from the table Buttons, and lie hidden beneath the main one while folded. A press goes
 * through touchBegan() and touchEnded() to press(), which either calls the handler or starts a
 * move; m_state is Folding or Unfolding until onPopOrPushMenu() ends it. getUnfoldedPlaces()
 * reckons the layout for unfolding, for the end of a move and for a button added later. The guides
 * are told of the buttons and of each move, and highlights are kept in the player's record.
 */
#include "ui/Shell/menus/BottomMenu.h"

#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/scene/Sprite.h"
#include "engine/widgets/Menu.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/Features.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/menus/MenuGlow.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/Looks.h"

#include <ranges>

namespace
{
constexpr float MoveSeconds = 0.2f, Overlap = 2, RowHeight = 78;
constexpr int MailReminderTag = 33333;

// The values are indices into taken[] in getUnfoldedPlaces(), which has one entry for each and in
// this order.
enum Row
{
    FirstRow,
    SecondRow,
    ThirdRow,
    Column
};

// What is fixed about a button. A tag leads to its row here, and open is called on whichever
// handler is set. A guide element of 0 means none.
struct ButtonKind
{
    int tag;
    Row row;
    void (IBottomMenuHandler::*open)(Sprite*);
    int guideElements[2] = {};
};

using Menus = IBottomMenuHandler;
// The order here only decides which button gets a touch where two overlap. The places on the
// screen follow from the values of the tags.
constexpr ButtonKind Buttons[] = {
    {BottomTag::Character,
     FirstRow,
     &Menus::onCharacterMenu,
     {MainScreenElement::Character, MainScreenElement::Bag}},
    {BottomTag::Skills, FirstRow, &Menus::onSkillMenu, {MainScreenElement::Skills}},
    {BottomTag::Quests, FirstRow, &Menus::onTaskMenu},
    {BottomTag::Enhancement, FirstRow, &Menus::onBlacksmithMenu, {MainScreenElement::Enhancement}},
    {BottomTag::Blacksmith, FirstRow, &Menus::onBlacksmithMenu, {MainScreenElement::Blacksmith}},
    {BottomTag::Runes, FirstRow, &Menus::onRunesMenu, {MainScreenElement::Runes}},
    {BottomTag::StarSigns, FirstRow, &Menus::onConstellationMenu, {MainScreenElement::StarSigns}},
    {BottomTag::Inscriptions, FirstRow, &Menus::onMingWen, {MainScreenElement::Inscriptions}},
    {BottomTag::Auction, FirstRow, &Menus::onAuctionMenu},
    {BottomTag::Friends, FirstRow, &Menus::onSocialMenu},
    {BottomTag::Army, FirstRow, &Menus::onArmyMenu},
    {BottomTag::Talismans, FirstRow, &Menus::onTalismanMenu},
    {BottomTag::Territory, SecondRow, &Menus::onPersonalTerritoryMenu},
    {BottomTag::OnHook, SecondRow, &Menus::onHookMenu},
    {BottomTag::GameGuide, SecondRow, &Menus::onGuideMenu},
    {BottomTag::CustomerService, ThirdRow, &Menus::onCustomerServiceMenu},
    {BottomTag::Mail, Column, &Menus::onMailMenu},
    {BottomTag::Settings, Column, &Menus::onSettingMenu},
    {BottomTag::WorldMap, Column, &Menus::onMiniMapMenu},
    {BottomTag::Rankings, Column, &Menus::onRankMenu},
};

// Null for a tag without a row, such as that of the main button. Functions that use the result
// untested must be given a tag from m_buttons.
constexpr const ButtonKind* kindOf(int tag)
{
    const ButtonKind* found = std::ranges::find(Buttons, tag, &ButtonKind::tag);
    return found != std::end(Buttons) ? found : nullptr;
}
static_assert(
    std::ranges::all_of(
        allFeatures(),
        [](const FeatureInfo& feature) { return !feature.bottomTag || kindOf(feature.bottomTag); }),
    "a feature's bottom tag has no row above");
// addButtonByTag() looks up the feature of a tag and uses it without a test. With exactly one
// feature for each row, that search can't fail or be ambiguous.
static_assert(
    std::ranges::all_of(
        Buttons,
        [](const ButtonKind& kind) {
            return std::ranges::count(allFeatures(), kind.tag, &FeatureInfo::bottomTag) == 1;
        }),
    "a row above has the tag of no feature, or of two");

// These slide along the first row, and then rise.
bool rises(int tag)
{
    return kindOf(tag)->row == SecondRow || kindOf(tag)->row == ThirdRow;
}

// Two moves of MoveSeconds each, one after the other; startMoving() counts on that when it sets
// its timer.
Action* moveOver(Point corner, Point end)
{
    return act::sequence({act::moveTo(MoveSeconds, corner), act::moveTo(MoveSeconds, end)});
}

bool& isHighlighted(int tag)   // in the player's record, to outlast the scene
{
    return player().buttonMenuEffects[tag].isOn;
}
}

BottomMenu* BottomMenu::create()
{
    return created(new BottomMenu);
}

bool BottomMenu::init()
{
    // Drawn above the others, which lie at the same spot when the menu is folded.
    m_main = put(this, orRoom(Sprite::create("systemMenu/mainMenu.png"), {90, 90})).tag(BottomTag::Main).z(1);
    setContentSize({});

    for (const FeatureInfo& feature : allFeatures())
        if (feature.bottomTag && isFeatureOpen(feature.id)) addButtonByTag(feature.bottomTag);
    setAllButtonVisible(false);
    // After the buttons are made, since it reports each of them to the guides.
    joinGuide();
    listen(ShellNotice::HighlightButton, &BottomMenu::_UiSetMenuEffect);
    takeTouches(0);
    return true;
}

// A room has a menu of its own, above the town's. When it goes, the guides are about the town's again.
void BottomMenu::onExit()
{
    Layer::onExit();
    // Another menu may already have taken over the guides; then they are left alone.
    if (tutorial().getBottomMenu() != this) return;
    tutorial().TransferSettingButtonState(nullptr);
    BottomMenu* towns = UIMediator::getInstance()->GetBottomMenu();
    // The town's menu may be gone, or be this very one. It is asked after Layer::onExit(), so that
    // a menu that has just left doesn't join again.
    if (towns && towns->isRunning()) towns->joinGuide();
}

void BottomMenu::joinGuide()
{
    tutorial().TransferSettingButtonState(this);
    tutorial().AddUIElement(
        nullptr, m_main, ElementKind::MenuButton, GuideWindow::MainScreen, MainScreenElement::MainButton);
    // The main button isn't in m_buttons and was therefore reported by itself.
    for (int tag : std::views::keys(m_buttons)) addToGuide(tag);
}

void BottomMenu::addToGuide(int tag) const
{
    // The character's button stands for two elements, itself and the bag, and is reported once for
    // each. Buttons without elements are not reported.
    for (int element : kindOf(tag)->guideElements)
        if (element)
            tutorial().AddUIElement(
                nullptr, getButton(tag), ElementKind::MenuButton, GuideWindow::MainScreen, element);
}

void BottomMenu::setHandler(IBottomMenuHandler* handler)
{
    m_handler = handler;
}

// Must not be called for a tag that already has a button: the map would lose the first one, which
// would stay on the screen. A tag without a row adds nothing.
void BottomMenu::addButtonByTag(int tag)
{
    if (!kindOf(tag)) return;
    const int feature = std::ranges::find(allFeatures(), tag, &FeatureInfo::bottomTag)->id;
    Sprite* button =
        put(this, orRoom(Sprite::create(CAddFunModuleButton::GetIconName(feature)), {80, 80})).tag(tag);
    m_buttons[tag] = button;
    // Only now, since updateGlow() finds the button through m_buttons. This is how a highlight
    // that was recorded before the button existed comes to be shown.
    updateGlow(tag);
}

Sprite* BottomMenu::getButton(int tag) const
{
    if (tag == BottomTag::Main) return m_main;
    auto found = m_buttons.find(tag);
    return found != m_buttons.end() ? found->second : nullptr;
}

void BottomMenu::setAllButtonVisible(bool visible)
{
    for (Sprite* button : std::views::values(m_buttons)) button->setVisible(visible);
}

// The rows run to the left from their highest tag, the column upwards from its lowest.
std::map<int, Point> BottomMenu::getUnfoldedPlaces() const
{
    const Size main = m_main->getContentSize();
    std::map<int, Point> places;
    // How far each row already reaches from the centre of the main button: widths for the three
    // rows, a height for the column.
    float taken[] = {main.width / 2, main.width / 2, main.width / 2, main.height / 2};
    for (const auto& [tag, button] : std::views::reverse(m_buttons))
    {
        const Row row = kindOf(tag)->row;
        if (row == Column) continue;
        const Size size = button->getContentSize();
        const float y =
            row == FirstRow ? 0 : (main.height + size.height) / 2 + (row == ThirdRow ? RowHeight : 0);
        // With a main button of 90 and others of 80, the first centre is at -(45 + 40 - 2) = -83
        // and the next at -161, a step of 78. The second row is at a height of (90 + 80) / 2 = 85,
        // the third at 163.
        places[tag] = {-(taken[row] + size.width / 2 - Overlap), y};
        taken[row] += size.width - Overlap;
    }
    // The room is measured from this layer's place in the world to the screen's left edge, so the
    // menu must stand in its final place before this is called.
    const float radius = main.width / 2, room = toWorldSpace({}).x - getWholeScreen().x;
    for (auto& [tag, place] : places)   // a row that is too long for the screen moves together
        if (const float length = taken[kindOf(tag)->row]; length > room)
            place.x *= (room - radius) / (length - radius);
    // The column is added after the shrinking loop, because its entry in taken[] is a height and
    // must not be compared with the room to the left. With the same sizes its centres are at 85,
    // 165 and so on.
    for (const auto& [tag, button] : m_buttons)
    {
        if (kindOf(tag)->row != Column) continue;
        const Size size = button->getContentSize();
        places[tag] = {0, taken[Column] + size.height / 2};
        taken[Column] += (size.height + size.width) / 2;
    }
    return places;
}

Point BottomMenu::ReadyToAddNewButton(int tag)
{
    // Gives a place in the world for the new button to arrive at, or a zero point when the menu
    // isn't fully unfolded or the tag has no row. A button that exists already is left as it is.
    if (m_state != Unfolded) return {};
    if (const Sprite* button = getButton(tag)) return toWorldSpace(button->getPosition());

    addButtonByTag(tag);
    Sprite* added = getButton(tag);
    if (!added) return {};
    // Stays hidden in its final place until ShowNewButtonByTag(), while the others make room for
    // it.
    added->setVisible(false);
    for (const auto& [other, place] : getUnfoldedPlaces())
    {
        if (other == tag)
            added->setPosition(place);
        else if (getButton(other)->getPosition() != place)
            getButton(other)->runAction(act::moveTo(MoveSeconds, place));
    }
    addToGuide(tag);
    return toWorldSpace(added->getPosition());
}

void BottomMenu::ShowNewButtonByTag(int tag)
{
    if (Sprite* button = getButton(tag)) button->setVisible(true);
}

bool BottomMenu::touchBegan(Touch* touch)
{
    // Undoes a press that is still open, so that no button stays enlarged and m_pressed starts out
    // null.
    touchCancelled(touch);
    if (!isShown()) return false;

    const Point finger = toNodeSpace(touch);
    auto isHit = [finger](const Sprite* button) {
        // A button is hit within a circle half its width around its centre, not in its whole
        // square.
        return button && distance(finger, button->getPosition()) <= button->getContentSize().width / 2;
    };
    // The main button has to be asked first: hidden buttons are tested too, and when folded they
    // lie beneath it.
    if (isHit(m_main)) m_pressed = m_main;
    for (const ButtonKind& kind : Buttons)
        if (!m_pressed && isHit(getButton(kind.tag))) m_pressed = getButton(kind.tag);

    if (m_pressed) m_pressed->setScale(1.1f);
    return m_pressed;
}

void BottomMenu::touchEnded(Touch* touch)
{
    // Kept aside, because touchCancelled() clears m_pressed. The place where the finger lifts
    // isn't tested, so a touch that slid off the button still presses it.
    Sprite* button = m_pressed;
    touchCancelled(touch);
    if (button) press(button);
}

void BottomMenu::touchCancelled(Touch*)
{
    if (Sprite* button = std::exchange(m_pressed, nullptr)) button->setScale(1);
}

void BottomMenu::ChangeSettingButtonState()
{
    // Does the same as a touch on the main button, with the handler asked as well, but does
    // nothing while the menu moves.
    if (m_state == Folded || m_state == Unfolded) press(m_main);
}

void BottomMenu::press(Sprite* button)
{
    if (button != m_main) return call(m_handler, kindOf(button->getTag())->open, button);
    // The handler can refuse by returning false; without a handler the menu doesn't fold or unfold
    // at all.
    if (!m_handler || !m_handler->onMainMenu(button)) return;

    // During a move neither branch applies and the move goes on undisturbed, though the handler
    // has been asked and the guides are told.
    if (m_state == Folded)
        unfold();
    else if (m_state == Unfolded)
        fold();
    tutorial().ReciveMsg(ConditionType_Enum::MenuFolded);
}

void BottomMenu::unfold()
{
    // Shown before they set out, so that the player sees them slide from under the main button.
    setAllButtonVisible(true);
    for (const auto& [tag, place] : getUnfoldedPlaces())
        getButton(tag)->runAction(
            rises(tag) ? moveOver({place.x, 0}, place) : act::moveTo(MoveSeconds, place));
    startMoving(Unfolding, -45);
}

void BottomMenu::fold()
{
    // The way back of unfold(): buttons of the upper rows first sink to the height of the first
    // row and then slide home. They stay visible until the move has ended.
    for (const auto& [tag, button] : m_buttons)
        button->runAction(
            rises(tag) ? moveOver({button->getPositionX(), 0}, {}) : act::moveTo(MoveSeconds, {}));
    startMoving(Folding, 0);
}

void BottomMenu::startMoving(State state, float angle)
{
    m_main->runAction(act::rotateTo(MoveSeconds, angle));
    // Without buttons there is nothing to wait for, so the new state holds at once and no timer is
    // set.
    if (m_buttons.empty())
    {
        m_state = state == Folding ? Folded : Unfolded;
        return;
    }
    m_state = state;
    // One button of an upper row is enough to make the whole move last two steps, 0.4 seconds;
    // otherwise it is over after 0.2.
    const int moves = std::ranges::any_of(std::views::keys(m_buttons), rises) ? 2 : 1;
    scheduleOnce(&BottomMenu::onPopOrPushMenu, moves * MoveSeconds);
}

void BottomMenu::onPopOrPushMenu()
{
    // Must come first, as the places and the visibility below follow from the state that has been
    // reached.
    m_state = m_state == Folding ? Folded : Unfolded;
    for (const auto& [tag, place] : getUnfoldedPlaces())   // the guides are about to point at them
    {
        // The timer and the actions needn't end in the same frame. Stopping the actions and
        // setting the place puts each button exactly where it belongs.
        getButton(tag)->stopAllActions();
        getButton(tag)->setPosition(m_state == Unfolded ? place : Point{});
    }
    setAllButtonVisible(m_state == Unfolded);
    tutorial().ReciveMsg(ConditionType_Enum::MenuFolded);
    // A glow that was added during the move has been hidden until now.
    for (const WeakPtr<Node>& glow : std::views::values(m_glows))
        if (glow) glow->setVisible(m_state != Folded);
}

void BottomMenu::_UiSetMenuEffect(int on, int tag)
{
    // Recorded even when no such button exists yet; addButtonByTag() then catches up on it.
    isHighlighted(tag) = on != 0;
    updateGlow(tag);
}

void BottomMenu::updateGlow(int tag)
{
    Sprite* button = getButton(tag);
    WeakPtr<Node>& glow = m_glows[tag];
    // Nothing to do without a button, or when the glow already agrees with the record; a repeated
    // notice therefore adds no second glow.
    if (!button || isHighlighted(tag) == bool(glow)) return;

    // The entry is emptied before the glow is removed, so the next highlight starts from none.
    if (glow) return std::exchange(glow, nullptr)->removeFromParent();
    glow = addMenuGlow(button);
    if (glow) glow->setVisible(m_state == Unfolded);
}

void BottomMenu::showMailReminder()
{
    const Sprite* mail = getButton(BottomTag::Mail);
    // The reminder needs the mail button for its picture and place, and is found by its tag so
    // that it isn't added twice.
    if (!mail || getChildByTag(MailReminderTag)) return;

    Sprite* picture = orRoom(Sprite::createWithTexture(mail->getTexture()), mail->getContentSize());
    MenuItem* item = MenuItem::create(picture, picture, {this, &BottomMenu::openMail});
    // Directly above the main button: with sizes of 90 and 80 at a height of 85. There it can be
    // seen while the real mail button is folded away.
    item->setPosition(
        mail->getPositionX(), (m_main->getContentSize().height + item->getContentSize().height) / 2);
    addMenuGlow(item);
    put(this, Menu::create({item})).anchor(0, 0).at(0, 0).tag(MailReminderTag).z(1);
}

void BottomMenu::closeMailReminder()
{
    removeChildByTag(MailReminderTag);
}

void BottomMenu::openMail()
{
    // While a feature's panel is open the tap does nothing and the reminder stays for later.
    if (isWindowOpen(SceneTag::FeaturePanel)) return;
    closeMailReminder();
    // The handler is given no button, which its openers must accept.
    call(m_handler, &IBottomMenuHandler::onMailMenu, nullptr);
}
