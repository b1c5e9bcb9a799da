#pragma once

#include "ui/BlacksmithShop/parts/TreeNode.h"

// Unused.
// A tree of two levels: groups, and in them rows of which one can be selected. The handler gets that row, and
// null when it no longer is.
class TreeList : public TreeNodeContainer
{
public:
    static TreeList* create(Handler<TreeNode*> select);

    TreeNode* appendItem(const std::string& title);
    TreeNode* appendNode(TreeNode* group, int tag);   // an empty row, for the caller to fill

private:
    Handler<TreeNode*> m_select;
};
