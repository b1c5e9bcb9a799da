/*
 * Builds a blacksmith tab from a single model: the derived tab lays out its pieces in
 * initDisplayElements, and the control comes after them, so it is handed a tab whose pieces
 * already exist.
 */
#include "ui/BlacksmithShop/tabs/BlacksmithShopContent.h"

#include "ui/widgets/Pictures.h"

bool BlacksmithShopContent::init(BlacksmithShopMenu menu)
{
    const BlacksmithShopModel model(menu);
    initDisplayElements(model);
    m_control = std::make_unique<BlacksmithShopControl>(model, this);
    return true;
}

void BlacksmithShopContent::putEquipment(const BlacksmithShopModel& model, int rows, Point at)
{
    m_equipment = put(this, BlacksmithEquipScrollFrame::create(rows, 5)).at(at);
    m_equipment->addItems(model.getEquipment());
}

void BlacksmithShopContent::putBoards()
{
    putBox(this, {36, 83, 456, 446});
    putPicture(this, "BlacksmithShop/LeftBackground.jpg").at(48, 96);
    putBox(this, {501, 83, 425, 445});
}
