/*
 * Lays out a card for each costume in a paged grid and keeps one of them selected. A tap goes from
 * the card's button to the cell, through its handler to the panel's select, and from there to
 * setSelect, which posts the costume's id for whoever listens. Each minute the cards rebuild their
 * contents from the costume records, while the selection stays as it is. initSelect makes the
 * first selection, which init leaves open.
 */
#include "ui/FashionDress/FashionDressScrollPanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/NodeEffects.h"
#include "game/costumes/FashionDressManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/items/ItemBox.h"
#include "ui/widgets/lists/PagedGrid.h"
#include "ui/widgets/texts/Fitted.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr Size Step{213, 99};   // from card to card
}

FashionDressCell* FashionDressCell::create(int dressId, Handler<FashionDressCell*> tapped)
{
    return created(new FashionDressCell, dressId, std::move(tapped));
}

bool FashionDressCell::init(int dressId, Handler<FashionDressCell*> tapped)
{
    m_dressId = dressId;
    m_tapped = std::move(tapped);
    Sprite* frame = orRoom(Sprite::create("FashionDress/selectFrame.png"), {175, 90});
    const auto [width, height] = frame->getContentSize();
    // The card is smaller than the frame, so that the frame shows round it: 171 by 84 for a frame
    // of 175 by 90.
    const Size cardSize{width - 4, height - 6};
    setContentSize({width, height});

    // On a `UIDragButton` a finger that moves still turns the pages.
    UIDragButton* card =
        put(this, UIDragButton::create(orRoom(gen9Sprite("FrameUnselect.png", cardSize), cardSize))).center();
    card->setDragEnable(false);
    card->setTapsAtOnce(true);
    card->setListener(this);

    m_content = put(this, Node::create());
    // Put in after the content, so the frame is drawn over it. It is no child of m_content, so a
    // refresh leaves it standing.
    m_selectFrame = put(this, frame).center().visible(false);
    selfReferesh();
    return true;
}

void FashionDressCell::selfReferesh()
{
    m_content->removeAllChildren();
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    // A costume without both records leaves the card empty.
    if (!dress || !costume) return;

    Node* slot = put(m_content, ItemBox::create()).anchor(0, 0.5f).at(5, getContentSize().height / 2);
    const int iconId = costume->getIcon(player().sex);
    Node* icon = put(slot, Sprite::create(formatText("ItemIcon/%d.png", iconId))).center();
    const Point name{slot->boundingBox().right() + 4, 44}, below = name - Point{0, 20};
    // A long name is fitted to end 5 short of the next card.
    put(m_content, fitted(label(costume->name, 18, Purple), Step.width - 5 - name.x)).anchor(0, 0).at(name);
    if (dress->isOwned())
    {
        captionedValue(
            m_content, below, text(CostumeText::Spirit), formatText("+%d", dress->spirit.level), 18, Green);
        return;
    }

    // The picture may be missing, and then there is nothing to turn gray.
    if (icon) setShader_Gray(icon);
    const float width = slot->getContentSize().width;
    put(slot, fitted(outlined(text(CostumeText::NotOwnedMark), 18, Red, 2), width))
        .anchor(0.5f, 0)
        .at(width / 2, 8);
    Label* price = label(text(CostumeText::Price) + std::to_string(costume->buyPrice));
    put(m_content, Line::create({price, Sprite::create("zijin_icon_small.png")}, 0, Line::AtFoot)).at(below);
}

void FashionDressCell::setSelect(bool selected)
{
    Placed(m_selectFrame).visible(selected);
    // Losing the selection posts nothing, so a change of card gives one notice, with the new id.
    if (selected) notify(CostumeNotice::Selected, m_dressId);
}

FashionDressScrollPanel* FashionDressScrollPanel::create()
{
    return created(new FashionDressScrollPanel);
}

bool FashionDressScrollPanel::init()
{
    m_pages = put(this, PagedGrid::create({{436, 192}, 2, 2, {0, 99}, Step}));
    // Cells and cards are added in the same order, so an index in m_cells is also the card's index
    // in the grid; initSelect relies on it.
    for (const FashionDressBaseInfo& dress : costumes().getFashionDressTotalInfo()->dresses)
        m_pages->addCard(m_cells.emplace_back(
            FashionDressCell::create(dress.equipId, {this, &FashionDressScrollPanel::select})));
    listen(CostumeNotice::MinutePassed, &FashionDressScrollPanel::refereshAllData);
    return true;
}

void FashionDressScrollPanel::initSelect()
{
    const int worn = costumes().getDressIdByCurrentModel();
    // With 0 worn the first cell is taken. A worn costume that has no card, or an empty list,
    // gives end() and selects nothing.
    const auto cell =
        worn ? std::ranges::find(m_cells, worn, &FashionDressCell::getDressId) : m_cells.begin();
    if (cell == m_cells.end()) return;
    select(*cell);
    m_pages->showCard(int(cell - m_cells.begin()));
}

void FashionDressScrollPanel::refereshAllData()
{
    for (FashionDressCell* cell : m_cells) cell->selfReferesh();
}

void FashionDressScrollPanel::select(FashionDressCell* cell)
{
    // A second tap on the selected card posts no new notice.
    if (cell == m_selected) return;
    if (m_selected) m_selected->setSelect(false);
    m_selected = cell;
    cell->setSelect(true);
}
