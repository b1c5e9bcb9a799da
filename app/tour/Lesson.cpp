#include "app/tour/Lesson.h"

#include "app/tour/Sight.h"
#include "game/guide/GuideBook.h"
#include "game/guide/GuideResultManager.h"

namespace
{
int nextGuide = 1'000'000;

Rect boxOf(const Node* node, Size size)
{
    return node->getWorldTransform().box({0, 0, size.width, size.height});
}

Rect boxOf(const Node* node)
{
    return boxOf(node, node->getContentSize());
}

// A dungeon on the map takes touches above its own box, too.
Rect targetOf(const ElementStructData& element)
{
    if (element.kind != ElementKind::MapEntry) return boxOf(element.node.get());
    return boxOf(element.node.get(), {element.rect.width, element.rect.height});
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
    tutorial().ReciveMsg(ConditionType_Enum::ElementsChanged);   // as long as the element isn't there
    for (const Node* node : nodesInSight())
    {
        if (!dynamic_cast<const ArrowTip*>(node->getParent())) continue;
        const ElementStructData* element = tutorial().GetUIElement(m_window, m_element);
        const bool isArea =
            !element || element->kind == ElementKind::Area || element->kind == ElementKind::Marker;
        const Rect frame = boxOf(node), target = isArea ? frame : targetOf(*element);
        if (target.width > 0 && !target.contains(frame.middle()))
            throw TourFailure("the frame lies beside element " + std::to_string(m_element));
        return frame.middle();
    }
    return {};
}
