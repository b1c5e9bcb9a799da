/*
 * Gives the tutorial a guide with a single arrow step for the life of a Lesson, and checks where
 * its frame is drawn. The constructor adds the step under a guide number of its own, `findFrame`
 * lets it begin and compares the frame with the element, and the destructor stops the step before
 * it marks the guide as finished.
 */
#include "app/tour/Lesson.h"

#include "app/tour/Sight.h"
#include "game/guide/GuideBook.h"
#include "game/guide/GuideResultManager.h"

namespace
{
// Goes up with each Lesson, so that no two share a guide.
int nextGuide = 1'000'000;

Rect boxOf(const Node* node, Size size)
{
    return node->getWorldTransform().box({0, 0, size.width, size.height});
}

// Where an element takes touches: some are larger than their node, as a dungeon on the map with the gate
// above it.
Rect targetOf(const ElementStructData& element)
{
    const bool isOnNode =
        element.kind == ElementKind::MapEntry || element.place == ElementStructData::Place::Follows;
    const Size own{element.rect.width, element.rect.height};
    return boxOf(element.node.get(), isOnNode ? own : element.node->getContentSize());
}
}

Lesson::Lesson(int window, int element)
    : m_window(window),
      m_element(element),
      m_guide(nextGuide++),
      m_step(new CArrowTips(true, window, {.value = element, .dir = 2, .animatype = 101}))
{
    m_step->release();
    m_step->startConditions.plain = {{ConditionType_Enum::WorldEnteredOrLeft}};
    tutorial().getGuides().AddGuideResult(m_guide, m_step.get());
}

Lesson::~Lesson()
{
    m_step->Stop();
    tutorial().getGuides().SetResultIsFinish(m_guide, true);
}

std::optional<Point> Lesson::findFrame() const
{
    tutorial().ReciveMsg(ConditionType_Enum::ElementsChanged);   // begins the step once its element is there
    for (const Node* node : nodesInSight())
    {
        if (!dynamic_cast<const ArrowTip*>(node->getParent())) continue;
        const ElementStructData* element = tutorial().GetUIElement(m_window, m_element);
        // For these there is no node to measure against: the frame is its own target, so it can't
        // lie beside it.
        const bool isArea =
            !element || element->kind == ElementKind::Area || element->kind == ElementKind::Marker;
        const Rect frame = boxOf(node, node->getContentSize()), target = isArea ? frame : targetOf(*element);
        const Point off = frame.middle() - target.middle();
        // The middles may differ by a quarter of the target's size: 20 to either side when it is
        // 80 wide.
        const bool isBeside = std::abs(off.x) > target.width / 4 || std::abs(off.y) > target.height / 4;
        if (target.width > 0 && isBeside)
            throw TourFailure("the frame lies beside element " + std::to_string(m_element));
        return frame.middle();
    }
    return {};
}
