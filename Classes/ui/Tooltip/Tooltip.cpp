/*
 * Stacks the sections of an item's description in a column, with an optional banner on top, and
 * makes the panel of buttons apart from it. Sections and banner both go through layOut(), which
 * keeps the size right as they are added. The fight value has to be added before it can be
 * compared. A pressed button reaches the handler with the same index as its slot, and then the
 * tooltip closes.
 */
#include "ui/Tooltip/Tooltip.h"

#include "common/Texts.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/Tooltip/TooltipButtons.h"
#include "ui/Tooltip/TooltipSections.h"
#include "ui/Tooltip/TooltipTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int ButtonColumns = 3;
constexpr Size ButtonSize{118, 40};

constexpr Color3 Mint{148, 255, 153};
struct Banner
{
    TOOLTIP_TITLE_TYPE title;
    const char* picture;
    int text;
    Color3 color;
    int warning = 0;
};
// A title without an entry here gets no banner, as showHeadTitle() returns when it finds none. A
// warning of 0 means that no red text follows.
constexpr Banner Banners[] = {
    {TOOLTIP_TITLE_EQUIPPED, "tips/EquipmentTIPS.png", TooltipText::Equipped, Mint},
    {TOOLTIP_TITLE_CURRENT, "tips/LookForTIPS.png", TooltipText::Current, Straw},
    {TOOLTIP_TITLE_PREVIEW, "tips/EquipmentTIPS.png", TooltipText::Preview, Mint},
    {TOOLTIP_TITLE_INHERIT_ERROR, "tips/LookForTIPS.png", TooltipText::Equipped, Straw,
     TooltipText::CannotInherit},
};
}

Tooltip* Tooltip::create(int itemId, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type)
{
    return created(new Tooltip, itemId, item, type);
}

bool Tooltip::init(int itemId, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type)
{
    m_itemId = itemId;
    m_item = item;
    m_type = type;
    put(this, m_sections = Column::create());
    return true;
}

// There is room for one copy: a second call overwrites what the first pointer shows.
ITEM_ATTRIBUTE* Tooltip::keep(const ITEM_ATTRIBUTE& shown)
{
    m_shown = shown;
    return &m_shown;
}

void Tooltip::addSection(Node* section)
{
    m_sections->append(section);
    layOut();
}

// The banner sits on the upper edge of the sections, so it has to move whenever they grow.
// Sections 200 high and a banner of 26 make 226.
void Tooltip::layOut()
{
    const float height = m_sections->getContentSize().height;
    Placed(m_banner).at(0, height);
    setContentSize({Width, height + (m_banner ? m_banner->getContentSize().height : 0)});
}

void Tooltip::showHeadTitle(TOOLTIP_TITLE_TYPE title)
{
    const Banner* banner = std::ranges::find(Banners, title, &Banner::title);
    if (m_banner || banner == std::end(Banners)) return;
    m_banner = putPicture(this, banner->picture, {Width, 26});

    Line* words = Line::create({label(text(banner->text), 20, banner->color)});
    if (banner->warning) words->append(label(text(banner->warning), 20, Red));
    put(m_banner, words).anchor(0.5f, 0).at(m_banner->getContentSize().width / 2, 0);
    layOut();
}

void Tooltip::addFightValue(int value)
{
    m_fightValue = value;
    m_fightLine = Line::create({label(text(TooltipText::Fight) + std::to_string(value), 20, Orange)}, 10);
    addSection(TooltipSection::separator());
    addSection(m_fightLine);
}

void Tooltip::compareToFightValue(int other)
{
    // Taken in 64 bits, since the difference of two ints may not fit into one. Own 500 against 450
    // gives +50, with the plus written by hand; 450 against 500 gives -50, where to_string()
    // brings the minus.
    const int64_t gain = int64_t(m_fightValue) - other;
    if (!m_fightLine || gain == 0) return;
    m_fightLine->append(
        gain > 0 ? label(text(TooltipText::Better) + "+" + std::to_string(gain), 20, Green)
                 : label(text(TooltipText::Worse) + std::to_string(gain), 20, Red));
}

Node* Tooltip::getExternButton()
{
    const std::vector<TOOLTIP_BUTTON_TYPE> slots = getTooltipButtons(m_itemId, m_type);
    if (slots.empty()) return nullptr;

    // Rounds up: 3 slots make one row, 4 make two. The check for empty slots above is needed, as
    // size() - 1 would wrap around at 0.
    const std::size_t rows = (slots.size() - 1) / ButtonColumns + 1;
    Node* panel = Node::create();
    panel->setContentSize({Width, rows * ButtonSize.height});
    for (std::size_t slot = 0; slot < slots.size(); ++slot)
    {
        const TOOLTIP_BUTTON_TYPE button = slots[slot];
        // An empty slot leaves a gap but keeps its number, so the buttons after it still match
        // their handlers.
        if (button == TOOLTIP_BUTTON_NONE) continue;
        const Handler<UIGButton*> click{this, [=, this] { onButton(slot, button); }};
        // Three columns of 124 fill the width of 372, with centres at 62, 186 and 310. Rows count
        // from the top while y grows upwards: of 5 slots, slot 0 lies at y 40 and slot 4 at x 186,
        // y 0.
        put(panel, textButton(getTooltipButtonCaption(button), click, {25}, ButtonSize))
            .anchor(0.5f, 0)
            .at(62 + slot % ButtonColumns * 124, (rows - 1 - slot / ButtonColumns) * ButtonSize.height)
            .priority(Touches - 1);
    }
    return panel;
}

void Tooltip::onButton(std::size_t slot, TOOLTIP_BUTTON_TYPE button)
{
    if (slot < m_handles.size())
    {
        // Set before the call, because the handler gets only the tooltip and asks it which button
        // was pressed.
        m_pressed = button;
        m_handles[slot](this);
    }
    // Closes after the handler, which still needs this tooltip. A slot without a handler just
    // closes it.
    CloseToolTip();
}
