/*
 * Tears what a node shows into horizontal rows that slide apart. SplitRows gives its node a Rows
 * child for as long as the action lasts and passes it the progress; Rows draws the node's visible
 * children once for each row, shifted and clipped to it.
 */
#include "engine/actions/Actions.h"
#include "engine/render/Renderer.h"
#include "engine/scene/View.h"

namespace
{
// Hides the children of a node and draws them in their place, once for each row.
class Rows : public Node
{
public:
    Rows(Node* node, int count) : m_count(count)
    {
        // Collected before Rows becomes a child too, so it doesn't draw itself.
        for (auto& child : node->getChildren())
            if (child->isVisible()) m_torn.push_back(child);
        for (auto& child : m_torn) child->setVisible(false);
    }

    void draw() override
    {
        Renderer& renderer = Renderer::get();
        const Transform world = renderer.getWorldTransform();
        const View& view = View::get();
        Size frame = view.getFrameSize();
        float width = view.toWorld({frame.width, 0}).x - view.toWorld({0, 0}).x;
        for (int row = 0; row < m_count; ++row)
        {
            // Even rows go left and odd ones right, by the whole width at progress 1.
            float shift = width * progress * (row % 2 ? 1 : -1);
            // Neighbours share a rounded edge, so they neither gape nor overlap: 100 pixels in 3
            // rows are cut at 0, 33, 66 and 100.
            float bottom = std::floor(frame.height * row / m_count);
            float top = std::floor(frame.height * (row + 1) / m_count);
            renderer.setWorldTransform(world * Transform{1, 0, 0, 1, shift, 0});
            renderer.pushClip({0, bottom, frame.width, top - bottom});
            for (auto& child : m_torn)
            {
                // Visible just for this visit, as the node's own walk must find it hidden.
                child->setVisible(true);
                child->visit();
                child->setVisible(false);
            }
            renderer.popClip();
        }
        renderer.setWorldTransform(world);
    }

    float progress = 0;

private:
    int m_count;
    std::vector<RefPtr<Node>> m_torn;
};

class SplitRows : public TimedAction
{
public:
    SplitRows(float seconds, int rows) : TimedAction(seconds), m_count(rows) {}

private:
    void onStart() override
    {
        TimedAction::onStart();
        if (!getNode()) return;
        m_rows = new Rows(getNode(), m_count);
        // Gives up the reference that came with `new`; m_rows holds its own.
        m_rows->release();
        getNode()->addChild(m_rows);
    }
    void onProgress(Node*, float progress) override
    {
        m_rows->progress = progress;
        // Action::stop leaves out onStop once an action has ended, so the rows are removed here.
        if (progress == 1) onStop();
    }
    void onStop() override
    {
        if (m_rows) std::exchange(m_rows, nullptr)->removeFromParent();
    }

    int m_count;
    RefPtr<Rows> m_rows;
};
}

TimedAction* act::splitRows(float seconds, int rows)
{
    auto* action = new SplitRows(seconds, rows);
    action->autorelease();
    return action;
}
