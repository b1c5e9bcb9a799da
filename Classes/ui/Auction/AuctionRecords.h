#pragma once

#include "game/items/ItemAttribute.h"

#include <memory>

class CReadNetData;

// Something on sale, as a search, the player's sales or his bids list it. Prices are gold.
struct SaleInfo
{
    static constexpr int MaxPrice = 9'999'999;

    int getLeastBid() const;

    int saleId = 0;
    std::string name;   // of the seller
    int itemId = 0;
    int auctionPrice = 0;                   // the highest bid, or the start price
    int maxPrice = 0;                       // buys it out; 0: there is none
    int time = 0;                           // minutes left
    int auctionId = 0;                      // who has bid most; 0: nobody
    int auctionType = 0;                    // the state of the bids, as the player's own lists have it
    std::shared_ptr<ITEM_ATTRIBUTE> item;   // stays in its place for the icons, whatever becomes of the list
};
using MySaleInfo = SaleInfo;
using AuctionInfo = SaleInfo;
using Sales = std::vector<SaleInfo>;

struct GetSaleInfo   // a page of a search
{
    Sales infoList;
    int maxAuction = 0;   // so many sales a player may have
    int finishFlag = 0;
    int pageNo = 0, pageCount = 0;
};

GetSaleInfo parseSalePage(const CReadNetData& packet);
Sales parseMySales(const CReadNetData& packet);
MySaleInfo parseNewSale(const CReadNetData& packet);
Sales parseMyBids(const CReadNetData& packet);
