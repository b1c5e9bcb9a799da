/*
 * Turns the server's messages about sales into SaleInfo records, through one template for all the
 * lists, and works out the least bid.
 */
#include "ui/Auction/AuctionRecords.h"

#include "net/common/ReadNetData.h"
#include "proto/AddMySaleProto.pb.h"
#include "proto/GetAuctionProto.pb.h"
#include "proto/GetMySaleProto.pb.h"
#include "proto/GetSaleProto.pb.h"

namespace
{
// The message types do not all have the same fields. One that a type lacks is left out at compile
// time, and the record keeps its default.
SaleInfo readSale(const auto& message)
{
    SaleInfo sale;
    sale.saleId = message.saleid();
    sale.auctionPrice = message.auctionprice();
    // A negative price becomes 0, which stands for no buyout.
    sale.maxPrice = std::max(0, message.maxprice());
    sale.time = message.time();
    if constexpr (requires { message.name(); }) sale.name = message.name();
    if constexpr (requires { message.auctionid(); }) sale.auctionId = message.auctionid();
    if constexpr (requires { message.auctiontype(); }) sale.auctionType = message.auctiontype();
    sale.item = std::make_shared<ITEM_ATTRIBUTE>();
    parserItemAttribute(*sale.item, message.item());
    sale.itemId = sale.item->itemId;
    return sale;
}

Sales readSales(const auto& list)
{
    Sales sales;
    for (const auto& message : list) sales.push_back(readSale(message));
    return sales;
}
}

// Without a bid the start price itself is enough. After a bid of 500 it is 510, but 505 if that is
// the buyout price. The sum is made in 64 bits so that it cannot overflow before it is limited.
int SaleInfo::getLeastBid() const
{
    constexpr int64_t Step = 10;
    return auctionId ? int(std::min<int64_t>(auctionPrice + Step, maxPrice ? maxPrice : INT32_MAX))
                     : auctionPrice;
}

GetSaleInfo parseSalePage(const CReadNetData& packet)
{
    const auto page = packet.parse<proto::getSaleProto::GetSaleInfo>();
    // The values follow the order of GetSaleInfo's fields.
    return {
        readSales(page.infolist()), page.maxauction(), page.finishflag(), page.pageno(), page.pagecount()};
}

Sales parseMySales(const CReadNetData& packet)
{
    return readSales(packet.parse<proto::getMySaleProto::GetMySaleInfo>().mysalelist());
}

MySaleInfo parseNewSale(const CReadNetData& packet)
{
    return readSale(packet.parse<proto::addMySaleProto::AddMySale>().saleinfo());
}

Sales parseMyBids(const CReadNetData& packet)
{
    return readSales(packet.parse<proto::getAuctionProto::GetAuctionInfo>().infolist());
}
