/*
 * Puts three tabs, two drop-down lists and four tip buttons on one page. Picking a tab or a level
 * calls back into one text line, m_told, which is made before the controls so that it exists
 * whenever a callback runs. The tip buttons leave that line alone and open a scrolling tip by the
 * tapped button instead. The constant at the end registers the page with the gallery during static
 * initialisation, and its lambda builds a fresh node each time the page is opened.
 */
#include "engine/scene/Sprite.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/buttons/CTabView.h"
#include "ui/widgets/lists/CommonMenuList.h"
#include "ui/widgets/lists/ScrollBox.h"
#include "ui/widgets/lists/UIScrollBar.h"
#include "ui/widgets/lists/UISimpleScrollBar.h"

namespace
{
class Choices : public Node
{
public:
    bool init() override
    {
        put(this, m_told = Label::create("Nothing chosen yet", "Arial", 20)).at(480, 30);

        CTabView* tabs = put(this, CTabView::create()).at(40, 290).priority(-3);
        for (const char* name : {"Goods", "Sold", "Closed"})
        {
            Node* page = Creat9Sprite("BoxFrame.png", 510, 200);
            caption(page, std::string(name) + " lie here");
            CTabItemSprite* tab = CTabItemSprite::create(
                Sprite::create("commonNormalTab.png"), Sprite::create("commonSelectedTab.png"), page,
                Sprite::create("commonDisableTab.png"));
            put(tabs, tab).click(this, &Choices::onTab);
            caption(tab, name);
            // The initial decides: "Closed" is disabled, while "Goods" and "Sold" stay enabled.
            // Any further name with a capital C in front would be disabled as well.
            tab->setEnabled(*name != 'C');
        }
        tabs->setTabContentSize({510, 200});
        tabs->alignItemsHorizontally();

        for (bool down : {true, false})
        {
            CommonMenuList* levels = put(this, CommonMenuList::create({178, 40}, down))
                                         .at(down ? 590 : 780, down ? 500 : 340)
                                         .click(this, &Choices::onLevel);
            // The number goes in beside the title as its tag, and the selection below goes by that
            // tag, so 2 picks "Level 2".
            for (int level = 1; level <= 4; ++level)
                levels->AddMenuListTittle("Level " + std::to_string(level), level);
            levels->SetSelectTittleWithTag(2);
            levels->SetAutoOpenCloseMode(true);
        }

        // The first element names std::pair and so fixes the type of the list; the bare braces
        // after it convert to that type.
        for (auto [x, y] : {std::pair{120, 230}, {840, 230}, {120, 100}, {840, 100}})
            put(this, CreateNormalButton("Tip")).at(x, y).click(this, &Choices::onTip);
        return true;
    }

    void onTab() { m_told->setText("A tab"); }
    void onLevel(int level) { m_told->setText("Level " + std::to_string(level)); }
    void onTip(Button* button)
    {
        std::string lines;
        // Twelve lines at font size 18 are more than 200 points high, which gives the tip
        // something to scroll.
        for (int i = 1; i <= 12; ++i) lines += "Line " + std::to_string(i) + " of the tip\n";
        Label* text = Label::create(lines, "Arial", 18, {.align = Align::Left});
        text->setColor(Pale);
        showScrollTip(button->getPosition(), text, -10, {12, 12}, {0, 150});
    }

private:
    Label* m_told = nullptr;
};

GalleryPage choices("pages, choices, tips", [](Node* page) { put(page, created(new Choices)); });
}
