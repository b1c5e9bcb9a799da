/*
 * Shows the purchases held in the world's pay data, which must be there before the window is
 * created, since init() reads the groups. With several groups a tab chooses the key whose items
 * fill the list, otherwise the items under key 0 are shown. A row's button asks the player to
 * confirm and then sends the item's id to the server. close() also announces PayNotice::Closed,
 * even when a reward notice closes the window.
 */
#include "ui/Pay/PayListView.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Pay/PayNotices.h"
#include "ui/Pay/PayTexts.h"
#include "ui/Recharge/FirstChargeUI.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/texts/Line.h"

#include <ranges>

namespace
{
constexpr UiNotice::Id CloseNotice{584};
constexpr Point ListPlace{305, 63};

// The row is slightly larger than its picture, which leaves a gap between rows: a picture of 490
// by 90 gives 495 by 96.
Size rowSize()
{
    const auto [width, height] = pictureSize("Pay/itemBottom.jpg", {490, 90});
    return {width + 5, height + 6};
}

const std::map<int, PayList>& groups()
{
    return World::getInstance()->getPayDataList()->getGroups();
}
}

PayListView* PayListView::create()
{
    return created(new PayListView);
}

bool PayListView::init()
{
    if (!GameWindow::init({860, 540})) return false;
    putBox(this, {0, 0, 860, 540}, "commonSmallBG.png");
    const Node* panel = putPicture(this, "Pay/viewBottom.jpg", {830, 378}).at(15, 15);
    putPicture(this, "Pay/headtop.png").at(15, panel->boundingBox().top());
    put(this, label(text(PayText::Title), 32, Orange)).at(430, 490);
    put(this, outlined(text(PayText::Subtitle), 20, Orange, 2))
        .anchor(1, 0)
        .at(panel->boundingBox().right() - 10, 30);
    addCloseButton({2, 11});

    const ListLayout layout{.view = {500, 325}, .row = rowSize(), .barShift = 5};
    m_list = put(this, RecordList<PayData>::create(layout, {this, &PayListView::fillRow})).at(ListPlace);
    m_presentBanner = putPicture(this, "Pay/payPresentDesc.png").at(ListPlace + Point{0, 330});
    // Must be set before the list is first filled, because __initScrollList() reads it to decide
    // on the banner.
    m_hasTabs = groups().size() > 1;
    if (m_hasTabs)
        addTabs();
    else
        __initScrollList(0);

    tutorial().AddUI(this, GuideWindow::PayList);
    listen(CloseNotice, &PayListView::close);
    listen(ShellNotice::RechargeRewardReady, &PayListView::__onClosePayOpenGetHandler);
    return true;
}

void PayListView::addTabs()
{
    std::vector<std::string> names;
    std::vector<int> keys;
    // The map runs from the lowest key up, the tabs from the highest down. With keys 0 and 1, tab
    // 0 stands for key 1, and the vector of keys translates it back.
    for (const auto& [key, group] : groups() | std::views::reverse)
    {
        names.push_back(group.tab);
        keys.push_back(key);
    }
    TabRow* tabs = TabRow::create(names, {.gap = 0, .size = {140, 0}, .caption = {20, Pale, Pale, 0, 3}});
    put(this, tabs).at(ListPlace + Point{0, 328}).click(this, [=, this](int tab) {
        // The keys are captured by copy, since the local vector ends with addTabs().
        __initScrollList(keys[tab]);
    });
    // Comes after click(), so that the handler is in place when the first tab is chosen and its
    // list filled.
    tabs->select(0);
}

void PayListView::__initScrollList(int key)
{
    const auto group = groups().find(key);
    // An unknown key leaves the list and the banner as they are.
    if (group == groups().end()) return;
    m_list->setRecords(group->second.items);
    m_list->scrollToTop();

    // Summed in 64 bits, as several int rebates together may exceed an int. The banner needs a sum
    // above zero and a window without tabs.
    int64_t rebates = 0;
    for (const PayData& item : group->second.items) rebates += item.rebate;
    Placed(m_presentBanner).visible(!m_hasTabs && rebates > 0);
}

void PayListView::fillRow(ListRow* row, const PayData& item)
{
    // An item without gold keeps its place in the list, but its row stays blank.
    if (item.gold == 0) return;
    const auto [width, height] = rowSize();
    // The row's height also serves as the width kept for the icon: in a row 96 high the middle is
    // 48 and the text starts at 106.
    const float middle = height / 2, textX = height + 10;
    Node* cell = put(row, Node::create()).at(8, 0);
    putPicture(cell, "Pay/itemBottom.jpg");
    put(cell, Sprite::create(formatText("Pay/icon/%d.jpg", item.icon))).at(middle - 3, middle - 3);

    Line* amount = Line::create({outlined(formatText(PayText::Gold, item.gold), 20, Purple, 2)}, 2);
    put(cell, amount).at(textX, middle + 5);
    if (item.rebate > 0)
        amount->append(Line::create(
            {outlined(text(PayText::Bonus), 20, Yellow, 2),
             outlined(formatText(PayText::BonusGold, item.rebate), 20, Orange, 2)}));
    put(cell, outlined(formatText(PayText::Description, item.description), 20, Pale, 2))
        .anchor(0, 1)
        .at(textX, middle - 5);

    // The button keeps a copy of the item, so a click doesn't depend on the record behind the
    // reference still being there.
    auto onPay = [this, item] { __onButtonClick(item); };
    put(cell, button("Pay/paybutton_normal.png", "Pay/paybutton_select.png", this, onPay))
        .anchor(1, 0.5f)
        .at(width - 25, middle);
}

void PayListView::__onButtonClick(const PayData& item)
{
    // The question names the gold, while the request carries just the id and the area, which is
    // read at the moment of sending.
    CheckChain(this)
        .confirm(formatText(PayText::BuyQuestion, item.gold), {text(PayText::BoxTitle)})
        .then([id = item.id] { ask(MessageId::AreaPayment, id, GetVelmarAreaId()); });
}

void PayListView::__onClosePayOpenGetHandler(int kind)
{
    constexpr int Daily = 1;
    // This window closes before the reward panel opens, and nothing after this line uses its
    // fields.
    close();
    openInScene(FirstChargeUI::create(kind == Daily), SceneTag::FeaturePanel);
}

void PayListView::close()
{
    GameWindow::close();
    notify(PayNotice::Closed);
}
