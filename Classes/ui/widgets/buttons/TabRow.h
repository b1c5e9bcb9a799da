#pragma once

#include "game/world/Music.h"
#include "ui/widgets/texts/Caption.h"

class UIGButton;

struct TabCaption
{
    int fontSize = 25;
    Color3 open = Bright, closed = Khaki;
    float drop = 5;   // from the tab's middle
    int outline = 1;
};

struct TabStyle
{
    float gap = 20;
    Size size = {};   // of a tab; a side of 0 is the picture's
    TabCaption caption = {};
    std::string closed = "commonNormalTab.png", open = "commonSelectedTab.png";
    int sound = Sound::Click;
    bool again = true;   // the open tab can be tapped, too
};

// Tabs side by side, the open one marked; at first that is the first. The click handler gets the index of the
// tab that was tapped and shows its page:
//
//     m_tabs = put(this, TabRow::create({text(A), text(B)})).at(483, 560).click(this, &TaskView::showPage);
class TabRow : public Node
{
public:
    static TabRow* create(const std::vector<std::string>& captions, const TabStyle& style = {});
    bool init(const std::vector<std::string>& captions, const TabStyle& style);
    void setClick(Handler<int> click) { m_click = std::move(click); }

    void mark(int index);     // calls nobody
    void select(int index);   // as a tap does
    int getIndex() const { return m_index; }
    UIGButton* getTab(int index) const;    // null when there is none
    void raiseCaption(int index);          // over what has been put on its tab since
    void setTouchPriority(int priority);   // unused

private:
    struct Tab
    {
        UIGButton* button;
        Node* mark;
        Label* caption;
    };

    std::vector<Tab> m_tabs;
    TabStyle m_style;
    int m_index = 0;
    Handler<int> m_click;
};

Size tabSize(float widthShare, float heightShare = 1);   // shares of the usual tab's own size
