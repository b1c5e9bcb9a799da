/*
 * Shows the hot offers on the left, the props for gold on the right and a purchase bar. Both lists
 * hold mall ids and look the offer up when a cell is filled or clicked, so an id whose offer has
 * gone leaves just a frame. A choice in one list clears the other and goes to MallPanel as a
 * notice. The buy button sends a second notice without an id, as MallPanel has kept it.
 */
#include "ui/Mall/MallProp.h"

#include "common/Texts.h"
#include "ui/Mall/Mall.h"
#include "ui/Mall/MallCommodity.h"
#include "ui/Mall/MallNotices.h"
#include "ui/Mall/MallPanel.h"
#include "ui/Mall/MallTexts.h"
#include "ui/Mall/OfferPieces.h"
#include "ui/widgets/Pictures.h"

MallProp* MallProp::create()
{
    return created(new MallProp);
}

bool MallProp::init()
{
    const Mall* mall = MallPanel::getMall();
    const Size cell = MallCommodity::getCellSize();

    putBox(this, {42, 87, 285, 435});
    Node* heading = putPicture(this, "Mall/rankBox.png", {277, 52}).anchor(0, 1).at(46, 520);
    caption(heading, text(MallText::Ranking), 25);
    // Mall ranks three offers at most, so three cells' height holds them all.
    const Size column{cell.width, 3 * cell.height};
    const float top = heading->boundingBox().y - 2;
    m_ranking = addOffers({column, cell, 1, false}, mall->getMallRankVec(), {44, top - column.height});

    putBox(this, {337, 87, 566, 435});
    m_props = addOffers({{2 * cell.width, 431}, cell, 2}, mall->getMallPropVec(), {339, 89});

    putPurchaseBar(this, {this, &MallProp::buyMenuCallBack});
    return true;
}

MallProp::Offers* MallProp::addOffers(const ListLayout& layout, const std::vector<int>& mallIds, Point place)
{
    Offers* list = Offers::create(layout, {this, &MallProp::fillCell}, std::identity());
    put(this, list).at(place).click(this, [this, list](int mallId) { onChosen(list, mallId); });
    list->setRecords(mallIds);
    list->scrollToTop();
    return list;
}

void MallProp::fillCell(ListRow* cell, int mallId)
{
    cell->addFrame("Mall/propitemBoxUp.png", "Mall/propitemBoxDown.png");
    if (const MallData* offer = MallPanel::getMall()->getMallData(mallId))
        put(cell, MallCommodity::create(*offer));
}

// The other list loses its choice even when the offer has gone; only the notice is then left out.
void MallProp::onChosen(const Offers* list, int mallId)
{
    (list == m_props ? m_ranking : m_props)->clearChoice();
    if (MallPanel::getMall()->getMallData(mallId)) notify(MallNotice::OfferChosen, mallId);
}

void MallProp::clearChoice()
{
    m_ranking->clearChoice();
    m_props->clearChoice();
}

void MallProp::buyMenuCallBack()
{
    // onChosen leaves a choice in one list at most, so a press sends one notice, or none when
    // nothing is chosen.
    for (const Offers* list : {m_ranking, m_props})
        if (list->getChosen()) notify(MallNotice::BuyChosen);
}
