/*
 * Holds the auction house's lists and is the one place where server replies change them. Opening a
 * tab removes the old page and asks for a list; the page is made when that list has arrived, and
 * it reads the list through the panel's getters. Replies to the player's requests alter the lists
 * and are then passed on as AuctionNotice messages, so that pages find the new state. While a buy
 * dialog is open, whole lists are put aside and taken over when it closes.
 */
#include "ui/Auction/AuctionPanel.h"

#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Auction/AuctionBrowse.h"
#include "ui/Auction/AuctionMySale.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/Auction/AuctionSell.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr Point PagePlace{40, 40};

// Tells whether there was such a sale, which the callers use to decide if anything needs
// announcing.
bool removeSale(Sales& sales, int saleId)
{
    return std::erase_if(sales, [=](const SaleInfo& sale) { return sale.saleId == saleId; }) > 0;
}

// The pointer is good only until the vector next grows, shrinks or is replaced.
SaleInfo* findSale(Sales& sales, int saleId)
{
    const auto found = std::ranges::find(sales, saleId, &SaleInfo::saleId);
    return found == sales.end() ? nullptr : &*found;
}
}

AuctionPanel* AuctionPanel::create()
{
    return created(new AuctionPanel);
}

bool AuctionPanel::init()
{
    using namespace AuctionText;
    if (!ScreenFrame::init(text(Title))) return false;
    m_frame = putBox(this, {PagePlace.x, PagePlace.y, auction::PageSize.width, auction::PageSize.height})
                  .visible(false);
    // In the order of the Tab values, since onTab casts the index of the caption to a Tab.
    const std::vector captions{text(EquipmentTab), text(PropsTab), text(SalesTab), text(BidsTab)};
    put(this, TabRow::create(
                  captions, {.gap = 0,
                             .size = {167, 45},
                             .caption = {.drop = 7},
                             .sound = Sound::ItemSelected,
                             .again = false}))
        .at(180, 561)
        .click(this, &AuctionPanel::onTab);

    // Before its pages do: at the same notices they read the lists that the panel has just taken over.
    listen(UiNotice::AuctionEquips, &AuctionPanel::onList, Equipment);
    listen(UiNotice::AuctionProps, &AuctionPanel::onList, Props);
    // The reply to a request and the server's later news carry the same kind of list, so both take
    // the same way.
    for (UiNotice::Reply list : {UiNotice::MySales, UiNotice::SalesChanged})
        listen(list, &AuctionPanel::onList, MySales);
    for (UiNotice::Reply list : {UiNotice::MyBids, UiNotice::BidsChanged})
        listen(list, &AuctionPanel::onList, MyBids);
    listen(UiNotice::CancelSale, &AuctionPanel::__auctionExitauction);
    listen(UiNotice::StartSale, &AuctionPanel::__sendAuction);
    listen(UiNotice::BuyOut, &AuctionPanel::__auctionBuy);
    listen(UiNotice::Bid, &AuctionPanel::__auctionAuction);
    listen(AuctionNotice::SellEquipment, &AuctionPanel::__auctionSellPanel, EItemType::Equipment);
    listen(AuctionNotice::SellProps, &AuctionPanel::__auctionSellPanel, EItemType::Property);
    listen(AuctionNotice::SellClosed, &AuctionPanel::__auctionSellPanelExit);
    listen(AuctionNotice::BuyOpened, &AuctionPanel::__intoBuypanel);
    listen(AuctionNotice::BuyClosed, &AuctionPanel::__exitBuypanel);
    tutorial().AddUI(this, GuideWindow::Auction);
    announceEnd();
    schedule(&AuctionPanel::__update, 60);
    askForList();
    return true;
}

// However the panel comes to its end, the server is told that the player has left.
AuctionPanel::~AuctionPanel()
{
    tell(MessageId::LeaveAuction);
}

// Tabs and pages

void AuctionPanel::onTab(int tab)
{
    m_tab = Tab(tab);
    if (m_sellDialog) m_sellDialog->removeFromParent();
    if (m_page) m_page->removeFromParent();
    // showPage makes a page only when there is none, so the pointer has to be empty before the
    // next list arrives.
    m_page = nullptr;
    // The panel's own box lies behind the player's sales and bids; it is hidden for the two
    // searches.
    m_frame->setVisible(m_tab == MySales || m_tab == MyBids);
    askForList();
}

void AuctionPanel::askForList()
{
    if (m_tab == MySales) return ask(MessageId::MySales);
    if (m_tab == MyBids) return ask(MessageId::MyBids);
    m_equipment.infoList.clear();
    AuctionFilter().request(m_tab == Equipment ? EItemType::Equipment : EItemType::Property, 1, "");
}

// A later list for the same tab replaces the one held back, so just the newest is read in the end.
void AuctionPanel::onList(Tab tab, const CReadNetData& packet)
{
    if (m_isBuying)
        m_heldBack[tab] = packet;
    else
        takeOver(tab, packet);
}

void AuctionPanel::__exitBuypanel()
{
    // The flag goes first, so that lists arriving from now on are taken over at once. The exchange
    // empties the store before the loop reads from it.
    m_isBuying = false;
    for (const auto& [tab, packet] : std::exchange(m_heldBack, {})) takeOver(tab, packet);
}

void AuctionPanel::takeOver(Tab tab, const CReadNetData& packet)
{
    // The list is read first, whatever tab is open, so that it is stored even if its page is not
    // shown.
    if (readList(tab, packet) && m_tab == tab) showPage(tab);
}

bool AuctionPanel::readList(Tab tab, const CReadNetData& packet)
{
    switch (tab)
    {
    case MySales:
        m_mySales = parseMySales(packet);
        return true;
    case MyBids:
        m_myBids = parseMyBids(packet);
        return true;
    default:
        GetSaleInfo& found = tab == Equipment ? m_equipment : m_props;
        // Stored even when the search is unfinished; the result then merely keeps the page from
        // being shown or refreshed.
        found = parseSalePage(packet);
        return found.finishFlag == 1;
    }
}

void AuctionPanel::showPage(Tab tab)
{
    // A search page that is already there is refreshed in place. The cast gives null for another
    // page or none; the player's own pages refresh themselves through notices.
    if (auto* search = dynamic_cast<AuctionBrowse*>(m_page.get())) search->updateAuctionBrowseList();
    if (m_page) return;
    if (tab == MySales) return addPage(AuctionMySale::create(this));
    if (tab == MyBids) return addPage(AuctionMyAuction::create(this));
    addPage(AuctionBrowse::create(this, tab == Equipment ? EItemType::Equipment : EItemType::Property));
}

void AuctionPanel::addPage(Node* page)
{
    put(this, page).at(PagePlace);
    m_page = page;
}

// The sales page is hidden, not removed, and comes back with SellClosed. The dialog gets the
// address of the sales list and so sees later changes to it.
void AuctionPanel::__auctionSellPanel(EItemType kind)
{
    showSales(false);
    const int maxSales = std::max(m_equipment.maxAuction, m_props.maxAuction);   // whichever search told it
    m_sellDialog = AuctionSell::create(this, &m_mySales, maxSales, kind);
    put(this, m_sellDialog.get()).at(PagePlace);
}

void AuctionPanel::showSales(bool shown)
{
    if (!m_page) return;
    m_page->setVisible(shown);
    m_frame->setVisible(shown);
}

void AuctionPanel::__update()
{
    // Takes off a minute without going below 0: 45 becomes 44, while 1 and 0 both become 0.
    for (SaleInfo& offer : m_equipment.infoList) offer.time = std::max(offer.time, 1) - 1;
}

// What has come of the player's requests. The lists change whatever the result is.

void AuctionPanel::__auctionExitauction(const CReadNetData& packet)
{
    int saleId = 0, result = 0;
    packet.read(saleId, result);
    // If the sale is not in the list, nothing is announced and no message appears.
    if (removeSale(m_mySales, saleId)) notify(AuctionNotice::Withdrawn, result);
}

void AuctionPanel::__sendAuction(const CReadNetData& packet)
{
    const MySaleInfo sale = parseNewSale(packet);
    if (!findSale(m_mySales, sale.saleId)) m_mySales.push_back(sale);   // a list may have had it already
    const auto kind = EItemType(getItemTypeById(sale.itemId));
    // Announced after the list has the sale, because the page reads the list as soon as it hears
    // of it.
    notify(AuctionNotice::SaleAdded);
    if (kind == EItemType::Equipment) showNotice(text(AuctionText::EquipmentOnSale));
    if (kind == EItemType::Property) showNotice(text(AuctionText::PropOnSale));
}

void AuctionPanel::__auctionBuy(const CReadNetData& packet)
{
    int saleId = 0, result = 0;
    packet.read(saleId, result);
    bool wasListed = false;
    // The same sale may stand in a search and among the bids. |= still calls removeSale when
    // wasListed is already true, so every list is gone through, yet one notice is sent at most.
    for (Sales* sales : {&m_equipment.infoList, &m_props.infoList, &m_myBids})
        wasListed |= removeSale(*sales, saleId);
    if (wasListed) notify(AuctionNotice::BoughtOut, result);
}

void AuctionPanel::__auctionAuction(const CReadNetData& packet)
{
    int saleId = 0, price = 0, minutes = 0, result = 0;
    packet.read(saleId, price, minutes, result);
    for (GetSaleInfo* page : {&m_equipment, &m_props})
    {
        SaleInfo* offer = findSale(page->infoList, saleId);
        if (!offer) continue;
        offer->auctionPrice = price;
        offer->time = minutes;
        // From now on the offer counts as having a bid, so getLeastBid adds its step to the new
        // price.
        offer->auctionId = player().playerBaseId;
        // A first bid on a found offer puts a copy of it at the head of the bids, without waiting
        // for the server's list.
        if (!findSale(m_myBids, saleId)) m_myBids.insert(m_myBids.begin(), *offer);
    }
    // Looked up after the insertion, which may have moved the elements. This also updates a bid
    // whose sale is in neither search page.
    SaleInfo* bid = findSale(m_myBids, saleId);
    if (!bid) return;
    bid->auctionPrice = price;
    bid->time = minutes;
    notify(AuctionNotice::BidPlaced, result);
}
