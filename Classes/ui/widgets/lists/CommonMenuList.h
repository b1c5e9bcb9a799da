#pragma once

#include "engine/scene/Layer.h"

// A box that shows the chosen title. A tap on it opens a list of the others. The click handler gets the tag
// of what the player chooses:
//
//     put(this, m_levels = CommonMenuList::create({178, 40})).at(181, 470).click(this, &GemPanel::onLevel);
//     m_levels->AddMenuListTittle("Level 3", 3);
class CommonMenuList : public Layer
{
public:
    static CommonMenuList* create(Size itemSize, bool dropDownward = true);
    bool init(Size itemSize, bool dropDownward);
    void setClick(Handler<int> click) { m_click = std::move(click); }

    void AddMenuListTittle(const std::string& title, int tag);   // nothing when there is one with this tag
    void RemoveMenuListTittle(const std::string& title);         // unused
    void RemoveMenuListTittleWithTag(int tag);                   // unused

    // These call nobody.
    void SetSelectTittle(const std::string& title);   // unused
    void SetSelectTittleWithTag(int tag);
    void SetOpenCloseState(bool open);
    void SetAutoOpenCloseMode(bool closes) { m_bAutoClose = closes; }   // after each choice

    // Unused.
    void SetButtonImage(const std::string& open, const std::string& highlight);
    void SetFrameImage(const std::string& title, const std::string& row, const std::string& highlight);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { highlight(0); }

private:
    struct MenuListData
    {
        std::string title;
        int tag;
    };
    using Choice = std::vector<MenuListData>::iterator;

    // Row 0 is the box. The list has the other titles in their order.
    int getIndexOf(int row) const { return row == 0 ? m_selected : row <= m_selected ? row - 1 : row; }
    int getRowCount() const;   // on screen
    Rect getPlaceOf(int row) const;
    int getRowAt(const Touch* touch) const;   // -1 when there is none
    void highlight(int row);                  // 0 for none
    void select(Choice choice);               // nothing when it is the end
    void remove(Choice choice);
    void UpdateLayer();

    bool m_bDropDownward = true, m_bOpen = false, m_bAutoClose = false;
    std::vector<MenuListData> m_choices;
    int m_selected = 0;
    Handler<int> m_click;

    std::string m_openButton = "Auction/ButtonNormal.png", m_closedButton = "Auction/ButtonSelect.png";
    std::string m_titleFrame = "Auction/BoxFrame.png", m_rowFrame = "Auction/BoxFrame1.png";
    std::string m_highlight = "Auction/chosseBox.png";
};
