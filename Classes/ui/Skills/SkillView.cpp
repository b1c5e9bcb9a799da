/*
 * Builds a row of skill boxes, six active or ten passive, and below it the description of the
 * chosen one. A box carries its index in the occupation's row of ids as its tag, and from that the
 * id and the level are looked up when it is chosen. A tab change or a skill notice throws the page
 * away and builds it again, and adding the boxes also makes the selection, so the selection mark
 * has to exist before the first box is added. An upgrade is merely asked for here; the levels
 * shown are read from the panel's map.
 */
#include "ui/Skills/SkillView.h"

#include "common/Texts.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/SkillTable.h"
#include "net/Requests.h"
#include "ui/Backpack/StorageWindows.h"
#include "ui/Skills/SkillDescription.h"
#include "ui/Skills/SkillPanel.h"
#include "ui/Skills/SkillTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int ActiveCount = 6, PassiveCount = 10;
// One row for each occupation, counted from 1: six active ids, then ten passive ones. The order is
// that of the boxes and not of the numbers: in the second row 10211 and 10212 come before 10209.
constexpr int OccupationSkillIds[][ActiveCount + PassiveCount] = {
    {10101, 10102, 10103, 10104, 10105, 10106, 10108, 10109, 10110, 10111, 10113, 10114, 10115, 10116, 10117,
     10118},
    {10201, 10202, 10203, 10204, 10205, 10206, 10207, 10211, 10212, 10209, 10210, 10214, 10215, 10216, 10217,
     10218},
    {10301, 10302, 10303, 10304, 10305, 10306, 10307, 10309, 10310, 10311, 10312, 10313, 10314, 10315, 10317,
     10318},
};

constexpr int SkillBook = 2050180, SkillStore = 4001;
constexpr int FirstBoxElement = 801, UpgradeElement = 904;

constexpr Color3 Fuchsia{218, 2, 167};
}

SkillView* SkillView::create(SkillPanel* panel, int occupation)
{
    return created(new SkillView, panel, occupation);
}

// The panel, the occupation and the sizes have to be set before addAmounts and updateSkillProtos,
// which read them.
bool SkillView::init(SkillPanel* panel, int occupation)
{
    if (!ScreenFrame::init(text(SkillText::Title))) return false;

    m_panel = panel;
    // Keeps the row index in getSkillId within the table: 0 becomes 1, and 7 becomes 3.
    m_nOccupation = std::clamp(occupation, 1, int(std::size(OccupationSkillIds)));
    m_frame = {40, 40, getContentSize().width - 80, 487};
    m_innerFrame = {50, 89, m_frame.width - 20, 270};
    m_boxSize = pictureSize("skillUi/skillBox.png", {130, 144});
    putBox(this, m_frame);
    putBox(this, m_innerFrame);

    TabRow* tabs = TabRow::create(
        {text(SkillText::Active), text(SkillText::Passive)},
        {.gap = 5, .caption = {.fontSize = 20, .outline = 2}});
    put(this, tabs).anchor(0, 0.5f).at(180, getTitleY()).click(this, &SkillView::onTab);
    put(this, textButton(text(SkillText::Shop), {this, &SkillView::setButtonCallBack}, {18, SkillGold}))
        .anchor(0, 0.5f)
        .at(tabs->boundingBox().right() + 20, getTitleY());
    const Rect closeButton = getNodeRect(getCloseButton());
    CommonHelpButton::create(
        this, CommonHelpButton::Square, CommonHelpButton::Skills, {closeButton.x - 30, closeButton.y + 40});
    tutorial().AddUIElement(
        nullptr, getCloseButton(), ElementKind::Button, GuideWindow::Skills, GuideElement::Close);

    addAmounts();
    updateSkillProtos();
    listen(SkillNotice::SkillsChanged, &SkillView::updateSkillProtos);
    return true;
}

// The panel does the closing; the view doesn't remove itself.
void SkillView::close()
{
    m_panel->exitButtonCallBack();
}

void SkillView::setButtonCallBack()
{
    // The view may be gone after this, so what follows uses a constant and no member.
    close();
    ShowShopWithBackpack(SkillStore);
}

void SkillView::addAmounts()
{
    Line* amounts =
        put(this, FittedLine::create(m_innerFrame.width, {}, 25)).anchor(0, 0.5f).at(m_innerFrame.x, 71.5f);
    auto add = [=](const Money& money, int caption, Color3 captionColor, Color3 color) {
        AmountLabel* amount = AmountLabel::createPurse(money.withIcon(""), {25, color});
        amounts->append(
            Line::create({optionalSprite(money.icon), label(text(caption), 25, captionColor), amount}, 5));
    };
    add(Money::skillPoints(), SkillText::Points, Fuchsia, Fuchsia);
    add(Money::silver(), SkillText::Silver, Fuchsia, {241, 255, 74});
    add(Money::items(SkillBook), SkillText::Books, Yellow, White);
    // Column starts are summed from icon widths plus room for caption and number: with icons 30
    // wide they are 0, 260 and 560.
    const float silver = pictureSize(Money::skillPoints().icon).width + 230;
    amounts->setColumns({0, silver, silver + pictureSize(Money::silver().icon).width + 270});
}

void SkillView::onTab(int tab)
{
    // Tapping the open tab again would otherwise rebuild the page and move the selection back to
    // its first box.
    if (m_showsPassive == (tab == 1)) return;
    m_showsPassive = tab == 1;
    updateSkillProtos();
}

// The old page takes its boxes and mark with it. The description hangs on the view itself and
// stays until select replaces it.
void SkillView::updateSkillProtos()
{
    if (m_page) m_page->removeFromParent();
    m_page = put(this, Node::create());
    m_showsPassive ? showPassivePage() : showActivePage();
}

void SkillView::showActivePage()
{
    m_pSelectMark = put(m_page, Sprite::create("skillUi/chosseSkillBox.png")).anchor(0.5f, 1).z(1);
    // Ten apart if there is room, else closer, so that the last box ends 10 before the inner
    // frame's edge. With an inner width of 800 and boxes 130 wide the step is min(140, 650 / 5) =
    // 130, and the sixth box spans 660 to 790.
    const float step =
        std::min(m_boxSize.width + 10, (m_innerFrame.width - 20 - m_boxSize.width) / (ActiveCount - 1));
    for (int i = 0; i < ActiveCount; ++i)
    {
        const Point place{m_innerFrame.x + 10 + step * i, m_frame.top() - m_boxSize.height - 10};
        UIGButton* box = addSkillBox(m_page, i, place);
        tutorial().AddUIElement(nullptr, box, ElementKind::Button, GuideWindow::Skills, FirstBoxElement + i);
    }
}

void SkillView::showPassivePage()
{
    Sprite* mark = Sprite::create("skillUi/chosseSkillBox.png");
    // Without the mark's picture the row is as high as a box.
    const float step = m_boxSize.width + 30, height = mark ? mark->getContentSize().height : m_boxSize.height;
    ScrollView* scroll = ScrollView::create({m_innerFrame.width, height + 10});
    put(m_page, scroll).at(m_innerFrame.x, m_frame.top() - height - 10).priority(-1);
    scroll->setDirection(ScrollView::Horizontal);
    scroll->setContentSize({step * PassiveCount, height});
    // Returns to where the row stood at the last upgrade request, or to 0 if there was none.
    scroll->setContentOffset({m_nScrollOffsetX, scroll->getMinOffset().y});
    m_pPassiveScroll = scroll;

    m_pSelectMark = put(scroll, mark).anchor(0.5f, 1).z(1);
    for (int i = 0; i < PassiveCount; ++i)
        addSkillBox(scroll, ActiveCount + i, {step * i + 10, height - m_boxSize.height - 10});
}

// The index runs over the whole row of ids, so passive boxes start at 6. Position and tag are set
// before select is called, which reads both.
UIGButton* SkillView::addSkillBox(Node* parent, int index, Point place)
{
    UIGButton* box = UIGButton::create(orRoom(Sprite::create("skillUi/skillBox.png"), m_boxSize));
    put(parent, box).anchor(0, 0).at(place).tag(index).click(this, &SkillView::onBoxButton);
    box->setTouchScale(1);

    // Name and icon are taken from level 1, whatever level the player has, so a skill not yet
    // learned has them too.
    const SkillProp skill = getSkillProp(getSkillId(index), 1);
    const std::string ring = "op_button.png";
    const float middle = m_boxSize.width / 2, ringHeight = pictureSize(ring, {88, 88}).height;
    put(box, getSkillSpriteIcon(skill.icon)).at(middle, m_boxSize.height - ringHeight / 2);
    // The ring is a sibling of the box, not its child, so that its z of 2 puts it above the
    // selection mark at 1.
    put(parent, Sprite::create(ring)).anchor(0.5f, 1).at(place + Point{middle, m_boxSize.height}).z(2);
    Column* texts = put(box, Column::create(5, Align::Center)).anchor(0.5f, 1);
    texts->append(fitted(label(skill.name, 18, Bright), m_boxSize.width));
    texts->append(label(formatText("Lv.%d", getLevel(index)), 18, Bright));
    texts->setPosition(middle, m_boxSize.height - ringHeight);

    // The first box of either page is chosen by default. If a later box is the one just upgraded,
    // its own select replaces that choice.
    if (index == 0 || index == ActiveCount) select(box);
    if (m_nReselectSkillId == getSkillId(index))
    {
        // Cleared once used, so later rebuilds start at the first box again. If the other tab is
        // open, no id matches and the request waits for its page.
        m_nReselectSkillId = 0;
        select(box);
    }
    return box;
}

int SkillView::getSkillId(int index) const
{
    return OccupationSkillIds[m_nOccupation - 1][index];
}

int SkillView::getLevel(int index) const
{
    const auto& skills = m_panel->getSkillProtosMap();
    const auto found = skills.find(getSkillId(index));
    // A skill missing from the map counts as level 0.
    return found == skills.end() ? 0 : found->second.skillLevel;
}

void SkillView::onBoxButton(UIGButton* box)
{
    select(box);
    tutorial().SetClickUIElement(GuideWindow::Skills, FirstBoxElement + box->getTag());
}

void SkillView::select(const Node* box)
{
    // Box and mark share a parent on both pages, so the box's position can be used as it is. The
    // mark's top ends up 8 above the box.
    Placed(m_pSelectMark).at(box->getPosition() + Point{m_boxSize.width / 2, m_boxSize.height + 8});

    // Both are copied into the upgrade handler, which thus asks for the level after the one on
    // display.
    const int skillId = getSkillId(box->getTag()), level = getLevel(box->getTag());
    if (m_description) m_description->removeFromParent();
    m_description =
        put(this, SkillDescription::create(
                      m_innerFrame, skillId, level, {this, [=, this] { onOkButton(skillId, level); }}))
            .at(m_innerFrame.x, m_innerFrame.y);
    if (UIGButton* upgrade = m_description->getUpgradeButton())
        tutorial().AddUIElement(nullptr, upgrade, ElementKind::Button, GuideWindow::Skills, UpgradeElement);
}

// Whatever is shown in red: it is the server who decides.
void SkillView::onOkButton(int skillId, int level)
{
    // Level 3 asks for 4, and 0 for 1. The sum is unsigned because a signed overflow would be
    // undefined.
    ask(MessageId::UpgradeSkill, skillId, int(unsigned(level) + 1));

    // Read by the rebuild that follows a skill notice. On the active page the weak scroll pointer
    // is null, and the stored offset stays as it was.
    m_nReselectSkillId = skillId;
    if (m_pPassiveScroll) m_nScrollOffsetX = std::trunc(m_pPassiveScroll->getContentOffset().x);
    tutorial().SetClickUIElement(GuideWindow::Skills, UpgradeElement);
}
