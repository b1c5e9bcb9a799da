/*
 * Builds a dialog of tick boxes that edits a copy of the stored confirmations and sends it on
 * Save. Each box for a kind writes its state into editedConsumptionTips at its own tag, first from
 * the stored choices and then at each change. The box for all reaches the others through two
 * notices, and the server's answer comes back as UiNotice::ConsumptionTips.
 */
#include "ui/SystemSet/SystemSetConsume.h"

#include "common/Notices.h"
#include "common/Saturated.h"
#include "game/tables/ConsumptionTable.h"
#include "game/world/SystemSetData.h"
#include "game/world/World.h"
#include "net/requests/TradeRequests.h"
#include "ui/SystemSet/SystemSetPage.h"
#include "ui/SystemSet/SystemSetTexts.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr float Width = 645, RowHeight = 50;
constexpr Rect ListFrame{22, 73, Width - 44, 270};
constexpr UiNotice::Id AllTicked{441}, AllUnticked{442};

SystemSetData& settings()
{
    return World::getInstance()->getSystemSetData();
}

// The box of a consumption tag, which keeps its place in the edited text up to date; or the one for all.
class SystemSetCheckBox : public UIGButton
{
public:
    // As an unsigned number -1 is larger than any index, so setTicked writes nothing for this box.
    static constexpr int ForAll = -1;

    static SystemSetCheckBox* create(int tag) { return created(new SystemSetCheckBox, tag); }
    bool init(int tag);

    Label* addCaption(const std::string& words, TextStyle style);

private:
    void onClick();
    void tick() { setTicked(true); }
    void untick() { setTicked(false); }
    void setTicked(bool ticked);

    int m_consumptionTag = ForAll;
    bool m_isTicked = false;
    Node* m_tick = nullptr;
};

bool SystemSetCheckBox::init(int tag)
{
    const std::string folder = "PublicResource/CheckBox/";
    UIGButton::init(
        Sprite::create(folder + "CheckBoxOnUncheck.png"), Sprite::create(folder + "CheckBoxOnCheck.png"),
        nullptr);
    m_tick = put(this, Sprite::create(folder + "CheckTick.png")).center();
    m_consumptionTag = tag;
    // A stored "1" stands for all kinds at once, so it ticks each box whatever its tag.
    const bool storedForAll = std::string_view(settings().consumptionTips) == "1";
    // Also enters the starting state in the edited text, so a box that is never clicked is saved
    // too.
    setTicked(storedForAll || consumptionTipsIs(tag));

    setClick({this, &SystemSetCheckBox::onClick});
    listen(AllTicked, &SystemSetCheckBox::tick);
    listen(AllUnticked, &SystemSetCheckBox::untick);
    return true;
}

Label* SystemSetCheckBox::addCaption(const std::string& words, TextStyle style)
{
    const auto [width, height] = getContentSize();
    return put(this, label(words, style.fontSize, style.color)).anchor(0, 0.5f).at(width + 10, height / 2);
}

void SystemSetCheckBox::onClick()
{
    setTicked(!m_isTicked);
    // The box listens to its own notice as well; this makes no loop, since setTicked sends none.
    if (m_consumptionTag == ForAll) notify(m_isTicked ? AllTicked : AllUnticked);
}

void SystemSetCheckBox::setTicked(bool ticked)
{
    m_isTicked = ticked;
    Placed(m_tick).visible(ticked);
    auto& edited = settings().editedConsumptionTips;
    // The last place is left out, so the '\0' from init still ends the text.
    if (std::size_t(m_consumptionTag) < std::size(edited) - 1) edited[m_consumptionTag] = ticked ? '1' : '0';
}
}

SystemSetConsume* SystemSetConsume::create()
{
    return created(new SystemSetConsume);
}

bool SystemSetConsume::init()
{
    const TextStyle style{30, Cream};
    if (!DialogFrame::init({Width, 490}, text(SettingsText::ConfirmationsTitle), style, {.titleDrop = 48}))
        return false;
    // Must come before addList, since the boxes write their states while they are created.
    std::ranges::fill(settings().editedConsumptionTips, '\0');
    addList();
    addBoxForAll();
    put(this, textButton(text(SettingsText::Save), {this, &SystemSetConsume::save}, {25}))
        .anchor(0.5f, 0.5f)
        .at(Width / 2, 45);
    listen(UiNotice::ConsumptionTips, &SystemSetConsume::onSystemConsumeSetUpdate);
    return true;
}

void SystemSetConsume::addList()
{
    const std::vector<ConsumptionSet>& kinds = World::getConsumptionSetVec();
    // An odd count takes one more row: 5 kinds make 3 rows in a node 200 high, with boxes at 150,
    // 100 and 50.
    const int count = int(kinds.size()), rows = (count + 1) / 2;
    Node* entries = Placed(Node::create()).size(ListFrame.width, (rows + 1) * RowHeight);
    for (int index = 0; index < count; ++index)
    {
        // The tag is the id less one, reckoned in 64 bits so that the subtraction can't overflow.
        SystemSetCheckBox* box =
            put(entries, SystemSetCheckBox::create(saturated(int64_t(kinds[index].id) - 1)))
                .at(index % 2 == 0 ? 10 : Width / 2 + 10, (rows - index / 2) * RowHeight);
        // The room is reckoned for the right column: from 332.5 on, the box, the gap of 10 and the
        // caption may reach 596, within the list's 601.
        fitted(
            box->addCaption(kinds[index].name, {}),
            ListFrame.width - Width / 2 - 25 - box->getContentSize().width);
    }
    putBox(this, ListFrame);
    putScrolling(this, ListFrame, entries, false);
}

void SystemSetConsume::addBoxForAll()
{
    // Reads the place of the title, so the frame must be initialised first.
    const float y = getTitle()->boundingBox().y - 80;
    SystemSetCheckBox* box = put(this, SystemSetCheckBox::create(SystemSetCheckBox::ForAll)).at(30, y);
    box->addCaption(text(SettingsText::TickAll), {25, Cream});
    put(this, label(text(SettingsText::WhatATickMeans), 25, Cream))
        .anchor(1, 0.5f)
        .at(Width - 30, y + box->getContentSize().height / 2);
}

// Until the answer the list would open with the old ticks.
void SystemSetConsume::save()
{
    NET_SetConsumes(settings().editedConsumptionTips, true);
}

void SystemSetConsume::onSystemConsumeSetUpdate()
{
    ShowTexttip(text(SettingsText::Saved), Green);
}
