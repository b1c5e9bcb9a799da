#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"

struct DropItemInfo
{
    std::string text;
    Color3 color;
    int value = -1;
};

enum DROPMENUTYPE
{
    DropDown = -1,
    DropUp = 1,
};

// A box that shows the chosen entry, and at a tap opens the list of all of them.
class UIDropMenuButton : public Layer
{
public:
    static UIDropMenuButton* create(DROPMENUTYPE type);
    bool init(DROPMENUTYPE type);

    void append(const std::string& text, Color3 color, int value = -1);   // negative: its index
    void setSelectIndex(int index);       // none is chosen where there is no such entry
    DropItemInfo getSelectItem() const;   // empty, with value -1, when none is chosen
    int getSelectIndex() const { return getSelectItem().value; }   // the chosen entry's value
    void closeDropItemsView();

    void setContentSize(Size size) override;
    void onExit() override;
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { showPressed(false); }

private:
    void showPressed(bool pressed);
    void openDropItemsView();
    void onItem(Object* item);

    DROPMENUTYPE m_type = DropUp;
    std::vector<DropItemInfo> m_entries;
    int m_selected = -1;
    Label* m_label = nullptr;
    Node *m_frame = nullptr, *m_arrow = nullptr, *m_pressedArrow = nullptr;
    RefPtr<Node> m_list;   // in the scene; null while it is closed
};
