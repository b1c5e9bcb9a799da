/*
 * Shows the chosen entry in a box with an arrow, and keeps the list of entries as a separate node
 * in the window scene while it is open. A tap on the box opens the list or closes it again, and a
 * touch that begins elsewhere closes it. A row carries its place in m_entries as its tag, from
 * which onItem chooses the entry. Since the list is no child of the box, onExit has to take it
 * away.
 */
#include "ui/widgets/buttons/UIDropMenuButton.h"

#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/UITouchable.h"

namespace
{
constexpr float RowHeight = 40;
}

UIDropMenuButton* UIDropMenuButton::create(DROPMENUTYPE type)
{
    return created(new UIDropMenuButton, type);
}

bool UIDropMenuButton::init(DROPMENUTYPE type)
{
    m_type = type;
    m_frame = orRoom(NineSlice::create("BoxFrame.png"), {90, 48});
    m_arrow = orRoom(Sprite::create("nomralNextPage.png"), {44, 45});
    m_pressedArrow = orRoom(Sprite::create("selectedNextPage.png"), {44, 45});

    put(this, m_frame).anchor(0, 0);
    // The anchor changes with the rotation because setContentSize pins the arrow at the upper
    // right corner of the box in both cases.
    for (Node* arrow : {m_arrow, m_pressedArrow})
        put(this, arrow).rotation(type < 0 ? 90 : 270).anchor(type < 0 ? 0 : 1, type < 0 ? 1 : 0);
    put(this, m_label = outlined("", 20, White, 2));
    showPressed(false);
    setAnchorPoint({0, 0});
    // Must come after the label, the arrows and the frame have been made, as the override moves
    // them all.
    setContentSize(m_frame->getContentSize());
    takeTouches(-1);
    return true;
}

void UIDropMenuButton::setContentSize(Size size)
{
    Layer::setContentSize(size);
    // In a box of 90 by 48 with an arrow 44 wide, the label comes to (90 - 44) / 2 - 2 = 21 and
    // 24, in the middle of what the arrow leaves free.
    m_label->setPosition((size.width - m_arrow->getContentSize().width) / 2 - 2, size.height / 2);
    m_arrow->setPosition(size.width - 1, size.height + 1);
    m_pressedArrow->setPosition(m_arrow->getPosition());
    m_frame->setContentSize({size.width + 1, size.height + 2});
}

void UIDropMenuButton::append(const std::string& text, Color3 color, int value)
{
    // The size is read before the entry is added, so a third entry without a value of its own gets
    // 2.
    m_entries.push_back({text, color, value < 0 ? int(m_entries.size()) : value});
}

void UIDropMenuButton::setSelectIndex(int index)
{
    // Any index out of range becomes -1, which also empties the label.
    m_selected = index >= 0 && index < int(m_entries.size()) ? index : -1;
    DropItemInfo chosen = getSelectItem();
    m_label->setText(chosen.text);
    m_label->setColor(chosen.color);
}

DropItemInfo UIDropMenuButton::getSelectItem() const
{
    return m_selected < 0 ? DropItemInfo() : m_entries[m_selected];
}

void UIDropMenuButton::openDropItemsView()
{
    Size size = getContentSize();
    // Three entries make 120. Downwards their rows begin at -40, -80 and -120, so the first is on
    // top; upwards they begin at 0, 40 and 80, with the first at the bottom.
    float height = m_entries.size() * RowHeight;
    m_list = Node::create();
    put(m_list, Creat9Sprite("Auction/BoxFrame1.png", size.width, height + 1))
        .at(0, m_type < 0 ? -height - 1 : 0);
    Menu* menu = put(m_list, Menu::create()).at(1, 0).priority(getTouchPriority());
    for (int i = 0; i < int(m_entries.size()); ++i)
    {
        Size row{size.width - 2, RowHeight};
        MenuItem* item = MenuItem::create(
            gen9Sprite("Auction/BoxFrame.png", row), gen9Sprite("Auction/chosseBox.png", row),
            {this, &UIDropMenuButton::onItem});
        put(menu, item)
            .anchor(0, 0)
            .size(row.width, row.height)
            .at(1, RowHeight * (m_type < 0 ? -i - 1 : i))
            .tag(i);
        put(item, outlined(m_entries[i].text, 20, m_entries[i].color, 2)).center().z(1);
    }
    // The list gets the scene as its parent, so its corner is needed in world coordinates.
    Point corner = toWorldSpace({0, m_type < 0 ? 0 : m_arrow->getContentSize().height});
    put(windowScene(), m_list.get()).at(corner);
}

void UIDropMenuButton::closeDropItemsView()
{
    // m_list is null before the node goes, so closing a closed list does nothing.
    if (RefPtr<Node> list = std::exchange(m_list, nullptr)) list->removeFromParent();
}

void UIDropMenuButton::onItem(Object* item)
{
    // The item belongs to the list, so its tag is read before the list is closed.
    setSelectIndex(static_cast<Node*>(item)->getTag());
    closeDropItemsView();
}

void UIDropMenuButton::onExit()
{
    closeDropItemsView();
    Layer::onExit();
}

void UIDropMenuButton::showPressed(bool pressed)
{
    m_arrow->setVisible(!pressed);
    m_pressedArrow->setVisible(pressed);
}

bool UIDropMenuButton::touchBegan(Touch* touch)
{
    if (!isTapped(this, touch))
    {
        closeDropItemsView();
        return false;
    }
    showPressed(true);
    return true;
}

void UIDropMenuButton::touchEnded(Touch* touch)
{
    showPressed(false);
    // An open list closes wherever the finger is lifted; to open it, the finger must still be on
    // the box.
    if (m_list || !isTapped(this, touch))
        closeDropItemsView();
    else
        openDropItemsView();
}
