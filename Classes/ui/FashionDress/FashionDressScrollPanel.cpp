#include "ui/FashionDress/FashionDressScrollPanel.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/NodeEffects.h"
#include "game/costumes/FashionDressManager.h"
#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "ui/FashionDress/CostumeTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/PagedGrid.h"
#include "ui/widgets/texts/FitWidth.h"
#include "ui/widgets/texts/Line.h"

FashionDressCell* FashionDressCell::create(int dressId, Handler<FashionDressCell*> tapped)
{
    return created(new FashionDressCell, dressId, std::move(tapped));
}

bool FashionDressCell::init(int dressId, Handler<FashionDressCell*> tapped)
{
    m_dressId = dressId;
    m_tapped = std::move(tapped);
    setContentSize({212, 94});

    // This kind of button leaves a finger that moves to the pages.
    UIDragButton* card = put(this, UIDragButton::create(gen9Sprite("FrameUnselect.png", {208, 88}))).center();
    card->setDragEnable(false);
    card->setListener(this);

    m_content = put(this, Node::create());
    m_selectFrame = put(this, Sprite::create("FashionDress/selectFrame.png")).center().visible(false);
    selfReferesh();
    return true;
}

void FashionDressCell::selfReferesh()
{
    m_content->removeAllChildren();
    const FashionDressBaseInfo* dress = costumes().getFashionBaseInfoByDressId(m_dressId);
    const shuxing_xml* costume = costumes().getShuxingXmlByDressId(m_dressId);
    if (!dress || !costume) return;

    Node* slot = putBox(m_content, {5, 5, 84, 84}, "PublicResource/ItemBox/ItemSlot.png");
    const int iconId = costume->getIcon(World::getInstance()->getPlayerData().sex);
    Node* icon = put(slot, Sprite::create(formatText("ItemIcon/%d.png", iconId))).center();
    fitWidth(put(m_content, label(costume->name, 18, {213, 0, 255})).anchor(0, 0).at(93, 48), 112);
    if (dress->isOwned())
    {
        captionedValue(
            m_content, {93, 22}, text(CostumeText::Spirit), formatText("+%d", dress->spirit.level), 18,
            Green);
        return;
    }

    if (icon) setShader_Gray(icon);
    put(slot, label(text(CostumeText::NotOwnedMark), 18, Red)).anchor(0.5f, 0).at(42, 8)->setOutline(2);
    Label* price = label(text(CostumeText::Price) + std::to_string(costume->buyPrice));
    put(m_content, Line::create({price, Sprite::create("zijin_icon_small.png")}, 2)).at(93, 22);
}

void FashionDressCell::setSelect(bool selected)
{
    Placed(m_selectFrame).visible(selected);
    if (selected) notify(CostumeNotice::Selected, m_dressId);
}

FashionDressScrollPanel* FashionDressScrollPanel::create()
{
    return created(new FashionDressScrollPanel);
}

bool FashionDressScrollPanel::init()
{
    m_pages = put(this, PagedGrid::create({{426, 192}, 2, 2, {0, 98}, {213, 96}}));
    for (const FashionDressBaseInfo& dress : costumes().getFashionDressTotalInfo()->dresses)
        m_pages->addCard(m_cells.emplace_back(
            FashionDressCell::create(dress.equipId, {this, &FashionDressScrollPanel::select})));
    listen(CostumeNotice::MinutePassed, &FashionDressScrollPanel::refereshAllData);
    return true;
}

void FashionDressScrollPanel::initSelect()
{
    const int worn = costumes().getDressIdByCurrentModel();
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
    if (cell == m_selected) return;
    if (m_selected) m_selected->setSelect(false);
    m_selected = cell;
    cell->setSelect(true);
}
