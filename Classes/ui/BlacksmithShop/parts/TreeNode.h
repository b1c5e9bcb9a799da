#pragma once

#include "engine/scene/Node.h"

class ScrollView;

// A row of a tree that folds like an accordion: of the children of a node at most one is open. An open leaf
// is the chosen one.
class TreeNode : public Node
{
public:
    static TreeNode* createHeading(Size size, const std::string& title);
    static TreeNode* createGroup(Size size, const std::string& title);   // with a plus, or a minus while open
    static TreeNode* createLeaf(Size size, Handler<bool> chosen);        // which hears whether it is chosen

    TreeNode* addChildNode(TreeNode* child);   // gives the child
    const std::vector<RefPtr<TreeNode>>& getChildNodes() const { return m_branches; }

    bool isIsExpand() const { return m_open; }
    bool isLeaf() const { return m_isLeaf; }
    void expand();     // with all that it hangs on
    void collapse();   // with all that hangs on it

    void listShown(std::vector<TreeNode*>& rows) const;   // the rows under it, from the top

private:
    static TreeNode* create(Size size, const char* background);
    void setOpen(bool open);

    TreeNode* m_trunk = nullptr;
    std::vector<RefPtr<TreeNode>> m_branches;
    Node *m_highlight = nullptr, *m_plus = nullptr, *m_minus = nullptr;
    Handler<bool> m_chosen;
    bool m_open = false, m_isLeaf = false;
};

// Shows a tree, which scrolls, with its bar to the right. A tap folds or unfolds a row, or chooses a leaf.
class TreeNodeContainer : public Node
{
public:
    static TreeNodeContainer* create(Size view);   // unused
    bool init(Size view);

    TreeNode* getRootNode() const { return m_root; }   // which has no row
    void refereshContainer();                          // after nodes were added; the top edge stays
    void reveal(TreeNode* node);                       // expands it, and scrolls as far as it takes
    void resetNode();                                  // back to the first level

    void visit() override;

private:
    class View;
    void onTap(Point inWorld);

    ScrollView* m_view = nullptr;
    RefPtr<TreeNode> m_root;
    std::vector<TreeNode*> m_rows;
};
