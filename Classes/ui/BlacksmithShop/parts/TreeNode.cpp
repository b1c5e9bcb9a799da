/*
 * Keeps a folding tree and lays out its open part as a flat, scrolling list. Nodes hold the
 * structure and the open state; the container asks the root for the rows that show, stacks them in
 * the scroll view and turns taps into expand and collapse. Those two change only the state, so
 * refereshContainer must follow wherever the set of shown rows may have changed.
 */
#include "ui/BlacksmithShop/parts/TreeNode.h"

#include "engine/widgets/ScrollView.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/UIScrollBar.h"
#include "ui/widgets/texts/Caption.h"

TreeNode* TreeNode::create(Size size, const char* background)
{
    TreeNode* node = created(new TreeNode);
    node->setContentSize(size);
    put(node, gen9Sprite(background, size)).center();
    return node;
}

TreeNode* TreeNode::createHeading(Size size, const std::string& title)
{
    TreeNode* node = create(size, "BottomBoard2.png");
    caption(node, title, 25, Yellow);
    return node;
}

TreeNode* TreeNode::createGroup(Size size, const std::string& title)
{
    TreeNode* node = create(size, "FrameUnselect.png");
    node->m_highlight = put(node, gen9Sprite("FrameSelect.png", size)).center().visible(false);
    node->m_minus = put(node, Sprite::create("BlacksmithShop/minus.png")).at(33, 33).visible(false);
    node->m_plus = put(node, Sprite::create("BlacksmithShop/plus.png")).at(33, 33);
    caption(node, title, 25);
    return node;
}

TreeNode* TreeNode::createLeaf(Size size, Handler<bool> chosen)
{
    TreeNode* node = create(size, "BoxFrame.png");
    node->m_highlight = put(node, gen9Sprite("BlacksmithShop/select.png", size)).center().z(2).visible(false);
    node->m_chosen = std::move(chosen);
    node->m_isLeaf = true;
    return node;
}

TreeNode* TreeNode::addChildNode(TreeNode* child)
{
    if (!child) return nullptr;
    child->m_trunk = this;
    return m_branches.emplace_back(child);
}

// An open node has an open trunk, so there is nothing to do for one that is open. Otherwise the
// trunk opens first, then the siblings close, then this node opens; a leaf chosen before thus
// hears false before the new one hears true.
void TreeNode::expand()
{
    if (m_open) return;
    if (m_trunk)
    {
        m_trunk->expand();
        for (TreeNode* sibling : m_trunk->m_branches) sibling->collapse();
    }
    setOpen(true);
}

void TreeNode::collapse()
{
    if (!m_open) return;
    // A closed node has no open branches, as they are closed here before it. That is why collapse
    // may return early.
    for (TreeNode* branch : m_branches) branch->collapse();
    setOpen(false);
}

void TreeNode::setOpen(bool open)
{
    m_open = open;
    // Which of these a node has depends on its kind: a leaf has no plus or minus, and the root has
    // none of the three.
    Placed(m_highlight).visible(open);
    Placed(m_minus).visible(open);
    Placed(m_plus).visible(!open);
    m_chosen(open);
}

void TreeNode::listShown(std::vector<TreeNode*>& rows) const
{
    // A closed node adds nothing; an open one adds each branch, followed at once by what shows
    // under that branch.
    if (!m_open) return;
    for (TreeNode* branch : m_branches)
    {
        rows.push_back(branch);
        branch->listShown(rows);
    }
}

// The container

class TreeNodeContainer::View : public ScrollView
{
public:
    explicit View(TreeNodeContainer* tree) : m_tap(tree, &TreeNodeContainer::onTap) {}

private:
    void tapped(const Touch* touch) override { m_tap(touch->getLocation()); }

    const Handler<Point> m_tap;
};

TreeNodeContainer* TreeNodeContainer::create(Size view)
{
    return created(new TreeNodeContainer, view);
}

bool TreeNodeContainer::init(Size view)
{
    setContentSize(view);
    m_view = put(this, created(new View(this), view, Node::create())).priority(-1);
    m_view->setDirection(ScrollView::Vertical);
    put(this, UIScrollBar::create(m_view));
    m_root = created(new TreeNode);
    resetNode();
    return true;
}

void TreeNodeContainer::refereshContainer()
{
    // The height of the content's top edge above the view's lower edge. At offset -200 with
    // content 500 high it is 300; should the content grow to 700, the new offset is -400, and the
    // same rows stay at the top.
    const float top = m_view->getContentOffset().y + m_view->getContentSize().height;
    Node* content = m_view->getContainer();
    // The branches hold references to the rows, so these outlive their removal, also while they
    // are folded away.
    content->removeAllChildren(false);
    m_rows.clear();
    m_root->listShown(m_rows);

    float height = 0;
    for (const TreeNode* row : m_rows) height += row->getContentSize().height;
    // Content is never lower than the view, so that few rows lie at its top: in a view 348 high,
    // two rows of 65 get y 283 and 218.
    height = std::max(height, getContentSize().height);
    float y = height;
    for (TreeNode* row : m_rows)
    {
        y -= row->getContentSize().height;
        put(content, row).at(0, y);
    }

    m_view->setContentSize({getContentSize().width, height});
    m_view->setContentOffset({0, std::clamp(top - height, m_view->getMinOffset().y, 0.0f)});
}

void TreeNodeContainer::reveal(TreeNode* node)
{
    if (!node) return;
    node->expand();
    // The node gets its place only here, and the scrolling below needs it.
    refereshContainer();
    // At offset -200 the view begins at 200. A node at y 100 lies below that and moves the offset
    // to -100; one at 250 leaves it alone.
    m_view->setContentOffset({0, std::max(m_view->getContentOffset().y, -node->getPosition().y)});
}

void TreeNodeContainer::resetNode()
{
    // Closing the root closes everything under it, and a chosen leaf hears of that; opening it
    // again shows the first level alone.
    m_root->collapse();
    m_root->expand();
    refereshContainer();
}

// Rows out of sight are not drawn.
void TreeNodeContainer::visit()
{
    // Offset -200 in a view 300 high shows 200 to 500. A row that reaches into this range only in
    // part stays visible.
    const float bottom = -m_view->getContentOffset().y, top = bottom + getContentSize().height;
    for (TreeNode* row : m_rows)
        row->setVisible(row->boundingBox().top() > bottom && row->getPosition().y < top);
    Node::visit();
}

void TreeNodeContainer::onTap(Point inWorld)
{
    const Point point = m_view->getContainer()->toNodeSpace(inWorld);
    const auto found =
        std::ranges::find_if(m_rows, [=](Node* row) { return row->boundingBox().contains(point); });
    if (found == m_rows.end()) return;

    TreeNode* row = *found;
    // Choosing among leaves folds nothing, so no new layout is needed. A tap on the chosen leaf
    // changes nothing, since it is already open.
    if (row->isLeaf()) return row->expand();
    if (row->isIsExpand())
        row->collapse();
    else
        row->expand();
    refereshContainer();
}
