/*
 * Runs the character window in two forms. The player's own has a tab row, through which showPage()
 * swaps four pages, with the bag beside the first two; another player's shows equipment and
 * attributes side by side, without tabs. Both start in initFrame(), which sets the type, registers
 * the window with the tutorial and asks for the skill list. The answer is filtered and kept for
 * the quick slots' page.
 */
#include "ui/Character/PlayerAttributePanel.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemAttribute.h"
#include "game/tables/SkillTable.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Backpack/BackpackNotices.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/Character/CharacterTexts.h"
#include "ui/Character/PlayerAttributeAttribute.h"
#include "ui/Character/PlayerAttributePlayer.h"
#include "ui/Character/PlayerAttributeView.h"
#include "ui/Character/PlayerSet.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Titles/CPlayerDesignation.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TabRow.h"

namespace
{
constexpr Point LeftPage{40, 40}, RightPage{498, 40};
constexpr int QuickSlotsElement = 899;
}

void ShowCharacterPanel(PlayerPanelTag page)
{
    open({}, [=] { return PlayerAttributePanel::create(page); });
}

PlayerAttributePanel* PlayerAttributePanel::create(PlayerPanelTag page)
{
    return created(new PlayerAttributePanel, page);
}

PlayerAttributePanel* PlayerAttributePanel::create(const PlayerData& other)
{
    return created(new PlayerAttributePanel, other);
}

bool PlayerAttributePanel::init(PlayerPanelTag page)
{
    if (!initFrame(Own)) return false;

    // The captions stand in the order of PlayerPanelTag, because tab index and tag are converted
    // into each other by plain casts.
    m_tabs = TabRow::create(
        {text(CharacterText::Hero), text(CharacterText::Attributes), text(CharacterText::QuickSlots),
         text(CharacterText::Titles)},
        {.gap = 0, .size = {159, 45}, .caption = {.drop = 7}, .sound = Sound::ItemSelected, .again = false});
    put(this, m_tabs).at(130, 561).click(this, &PlayerAttributePanel::onTab);
    // Nothing else in init() shows a page: the first one comes from onTab(), so the handler has to
    // be attached before this call.
    m_tabs->select(int(page));
    listen(BackpackNotice::ItemChosen, &PlayerAttributePanel::onBagItemChosen);
    return true;
}

bool PlayerAttributePanel::init(const PlayerData& other)
{
    // The window keeps its own copy, so the caller's record need not outlive this call. The copy
    // and the type set by initFrame() must both be in place before the pages are built, as the
    // equipment's page asks for them at once.
    m_other = other;
    if (!initFrame(Viewed)) return false;

    addEquipmentPage();
    put(this, PlayerAttributeView::create(m_other)).at(RightPage);
    return true;
}

bool PlayerAttributePanel::initFrame(Type type)
{
    const std::string& title = text(type == Own ? CharacterText::Hero : CharacterText::OtherPlayer);
    if (!ScreenFrame::init(title, {35, Yellow}, {0, 10})) return false;

    m_type = type;
    putBox(this, {30, 30, 900, 505});
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::Character,
        {getContentSize().width - 110, getContentSize().height - 51});

    announceEnd();
    tutorial().AddUI(this, GuideWindow::Character);
    tutorial().AddUIElement(
        this, getCloseButton(), ElementKind::Button, GuideWindow::Character, GuideElement::Close);
    // Listening starts before the request goes out, so the answer finds its handler.
    listen(UiNotice::SkillList, &PlayerAttributePanel::getNetSkillProtos);
    listen(CharacterNotice::ClosePanel, &PlayerAttributePanel::close);
    tell(MessageId::SkillList);
    return true;
}

// For the own player this is the shared live record, so a page that reads it again after a notice
// gets the new values. The copy of another player stays as it was at opening.
const PlayerData& PlayerAttributePanel::getPlayerData() const
{
    return m_type == Own ? player() : m_other;
}

// Removal may destroy the window, so nothing after it may touch a member.
void PlayerAttributePanel::close()
{
    removeFromParent();
    tutorial().SetClickUIElement(GuideWindow::Character, GuideElement::Close);
}

void PlayerAttributePanel::onTab(int index)
{
    const auto page = PlayerPanelTag(index);
    if (page == PlayerPanelTag::QuickSlots)
        tutorial().SetClickUIElement(GuideWindow::Character, QuickSlotsElement);
    showPage(page);
}

// Only opens the equipment's page, which then gets this same notice, too, and puts the item on.
void PlayerAttributePanel::onBagItemChosen()
{
    // The tabs need no null test, because only the own window's init(), which creates them,
    // listens for this notice.
    if (m_tabs->getIndex() == int(PlayerPanelTag::Attributes)) m_tabs->select(int(PlayerPanelTag::Equipment));
}

void PlayerAttributePanel::showPage(PlayerPanelTag page)
{
    // Each case below sets m_page anew, so the pointer to the removed page is not used again. A
    // further tag would have to do the same.
    if (m_page) m_page->removeFromParent();
    showBag(page == PlayerPanelTag::Equipment || page == PlayerPanelTag::Attributes);
    switch (page)
    {
    case PlayerPanelTag::Equipment:
        m_page = addEquipmentPage();
        // A new page starts with empty slots. They can be filled only after it is stored in
        // m_equipment, as setPlayerEquipment() drops the item without it.
        getPlayerEquipment();
        break;
    case PlayerPanelTag::Attributes:
        m_page = put(this, PlayerAttributeAttribute::create()).at(LeftPage);
        tutorial().AddUI(m_page, GuideWindow::CharacterPage);
        break;
    case PlayerPanelTag::QuickSlots:
        // Takes the skills known so far; if the list arrives while this page is open,
        // getNetSkillProtos() builds it again.
        m_page = put(this, PlayerSet::create(m_skills));
        break;
    case PlayerPanelTag::Titles:
        m_page = put(this, World::getInstance()->GetPlayerDesignation()->creatDrawNode()).at(32, 32);
        tutorial().AddUI(m_page, GuideWindow::CharacterPanel);
        break;
    }
}

void PlayerAttributePanel::showBag(bool shown)
{
    // Going from the equipment to the attributes or back leaves the same bag in place.
    if (shown == bool(m_bag)) return;
    if (m_bag) m_bag->removeFromParent();
    m_bag = shown ? BackpackView::create(BackpackView::InCharacterPanel) : nullptr;
    put(this, m_bag.get()).at(RightPage);
    // The callback holds a weak pointer of its own, so it finds nothing once its bag is gone. It
    // is registered again at each change, to search the present bag.
    tutorial().findRectsWith(GuideWindow::Character, [bag = m_bag](int itemId) {
        return bag ? bag->getItemRect(itemId) : std::nullopt;
    });
}

Node* PlayerAttributePanel::addEquipmentPage()
{
    m_equipment = PlayerAttributePlayer::create(this);
    return put(this, m_equipment.get()).at(LeftPage);
}

// Does nothing while another page is open; the equipment's page reads all worn items when it is
// next shown.
void PlayerAttributePanel::setPlayerEquipment(ITEM_ATTRIBUTE* item)
{
    if (m_equipment) m_equipment->setPlayerEquipment(item);
}

void PlayerAttributePanel::getPlayerEquipment()
{
    World::Items worn;
    World::getInstance()->getItemsByPlace(EItemPlace::Worn, worn);
    for (ITEM_ATTRIBUTE* item : worn) setPlayerEquipment(item);
}

void PlayerAttributePanel::getNetSkillProtos(const CReadNetData& packet)
{
    m_skills = readSkills(packet);
    // Drops skills of level 0 and those that are not of the damage type. The level is tested
    // first, so the table is not asked for a level 0.
    std::erase_if(m_skills, [](const SkillProtos& skill) {
        return !skill.skillLevel || getSkillProp(skill.skillId, skill.skillLevel).type != DamageSkill;
    });
    // Another player's window gets this notice too but has no tabs. An open quick slots' page was
    // built with the earlier list and is therefore replaced.
    if (m_tabs && m_tabs->getIndex() == int(PlayerPanelTag::QuickSlots)) showPage(PlayerPanelTag::QuickSlots);
}
