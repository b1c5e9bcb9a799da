#pragma once

#include "ui/widgets/items/ArticleBox.h"

class ShopPanel;

// Gives each row of a store's list a price and a button. Its handlers of drag buttons are unused: no row has
// one. Such a button would carry its article, or the sold item, as its user data.
class StoreRows : public Object, public IArticleBoxController, public IDragButtonListener
{
public:
    void setOwner(ShopPanel* owner) { m_owner = owner; }

    void onDragButtonDoubleClick(UIDragButton*) override {}
    void onDragButtonDragBegin(UIDragButton*) override {}
    void onDragButtonDragEnd(UIDragButton*) override {}

protected:
    static void decorate(ArticleBox* box, TableCell* cell, const std::string& currencyIcon, int buttonText);

    ShopPanel* m_owner = nullptr;   // of which it is a member
};

class TradeBoxController : public StoreRows
{
public:
    void touchAtContent(ArticleContent* article) override;
    void extCreateTableViewCell(ArticleBox* box, TableCell* cell) override;
    void extSetTableViewCell(ArticleBox* box, TableCell* cell, ArticleContent* article) override;
    void updateCell(TableCell* cell, ArticleContent* article) override;

    void onDragButtonClick(UIDragButton* button) override;
    void onDragButtonDoubleClick(UIDragButton* button) override;
    void onDragButtonDragEnd(UIDragButton* button) override;
};

class RepurchaseBoxController : public StoreRows
{
public:
    void touchAtContent(ArticleContent* article) override;
    void extCreateTableViewCell(ArticleBox* box, TableCell* cell) override;
    void extSetTableViewCell(ArticleBox* box, TableCell* cell, ArticleContent* article) override;
    void updateCell(TableCell*, ArticleContent*) override {}

    void onDragButtonClick(UIDragButton* button) override;
};

// Whether both are of the same kind.
bool compareByItemAttribut(const ArticleContent* article, const ITEM_ATTRIBUTE* item);   // unused
