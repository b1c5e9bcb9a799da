#pragma once

#include "engine/widgets/ScrollTable.h"
#include "ui/widgets/items/ItemFrame.h"

#include <memory>

class ArticleBox;

// Something to buy or to sell. Whoever makes one fills in what it needs.
struct ArticleContent
{
    int kind = 0;   // an EItemType
    int itemId = 0;
    std::string name, description;
    int count = 0;
    int buyPrice = 0, sellPrice = 0;
    int exchangeItemId = 0, exchangePrice = 0;   // for stores that take no money
    int exchangeExtra = 0;                       // unused
    int playerItemId = 0;                        // when it is an item of the player
    WeakPtr<ITEM_ATTRIBUTE> item;                // that item
};

// Decorates the rows of a box, and decides what becomes of an article.
class IArticleBoxController
{
public:
    virtual ~IArticleBoxController() = default;
    virtual void touchAtContent(ArticleContent* article) = 0;   // chosen by a double tap or its button
    virtual void extCreateTableViewCell(ArticleBox* box, TableCell* cell) = 0;   // once for each cell
    virtual void extSetTableViewCell(ArticleBox* box, TableCell* cell, ArticleContent* article) = 0;
    virtual void updateCell(TableCell* cell, ArticleContent* article) = 0;   // of the same article
};

// A list of articles, one of which is selected.
class ArticleBox : public Layer, public TableSource, public TableDelegate, public IItemFrameListener
{
public:
    enum CellTag   // of a row's children
    {
        ItemSlot,
        Name,
        ActionButton = 3,   // the controller's, if it has one: a layer
        SelectFrame,
    };

    static ArticleBox* create();
    bool init() override;
    void setController(IArticleBoxController* controller) { m_controller = controller; }

    void AddItem(std::unique_ptr<ArticleContent> article);   // seen after the next updateTableView
    void DelItem(const ArticleContent* article);
    void updateTableView() { m_table->reload(); }
    void updateCells();
    void setReverse(bool reverse) { m_reverse = reverse; }   // the last one comes first
    ArticleContent* getContentByPlayerItemId(int id) const;
    ArticleContent* getContentByItemId(int id) const;

    void setTouchFocusAtItem(const ArticleContent* article);
    void helperCallTouchAtCell(Node* button);   // for the click of a row's button
    void setTouchPriority(int priority) override;

    bool touchBegan(Touch* touch) override { return isShown() && touch->isOn(this); }
    int numberOfCellsInTableView(ScrollTable*) override { return int(m_articles.size()); }
    Size cellSizeForTable(ScrollTable*) override { return {425, 94}; }
    TableCell* tableCellAtIndex(ScrollTable* table, int row) override;
    void tableCellTouched(ScrollTable* table, TableCell* cell) override;
    void onClick(ItemFrame* frame) override;

private:
    TableCell* createCell();
    ArticleContent* getArticle(int row) const;   // null when there is none
    void choose(ArticleContent* article);
    void forgetTap() { m_tapped = nullptr; }

    std::vector<std::unique_ptr<ArticleContent>> m_articles;
    // Articles of the list, or null
    const ArticleContent* m_focus = nullptr;
    const ArticleContent* m_tapped = nullptr;   // waits for the second tap
    bool m_reverse = false;
    ScrollTable* m_table = nullptr;
    WeakPtr<IArticleBoxController> m_controller;
};
