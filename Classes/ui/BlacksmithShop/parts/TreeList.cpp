/*
 * Builds groups and rows on top of the folding tree, and turns each leaf's yes or no into a row or
 * null for one common handler.
 */
#include "ui/BlacksmithShop/parts/TreeList.h"

TreeList* TreeList::create(Handler<TreeNode*> select)
{
    TreeList* list = created(new TreeList, Size{402, 348});
    list->m_select = std::move(select);
    return list;
}

TreeNode* TreeList::appendItem(const std::string& title)
{
    TreeNode* group = getRootNode()->addChildNode(TreeNode::createGroup({401, 65}, title));
    refereshContainer();
    return group;
}

TreeNode* TreeList::appendNode(TreeNode* group, int tag)
{
    // The handler is made before its row exists, so it remembers the place the row is about to
    // take.
    const std::size_t place = group->getChildNodes().size();
    auto report = [=, this](bool selected) {
        m_select(selected ? group->getChildNodes()[place].get() : nullptr);
    };
    TreeNode* row = group->addChildNode(TreeNode::createLeaf({397, 61}, {this, report}));
    row->setTag(tag);
    if (group->isIsExpand()) refereshContainer();
    return row;
}
