#include "app/tour/Overlaps.h"

#include "app/tour/Places.h"
#include "common/nodes/Screen.h"
#include "engine/scene/CoverLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/RenderTarget.h"
#include "engine/text/Label.h"
#include "engine/text/NumberLabel.h"
#include "engine/widgets/ScrollView.h"
#include "game/Effect/Effect.h"
#include "game/scene/Map.h"
#include "ui/widgets/lists/UIGPageView.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/numbers/NumRinglikeScroll.h"

#include <GLES2/gl2.h>

#include <span>

namespace
{
constexpr int Opaque = 192;           // of 255: a shade only dims
constexpr float HiddenPart = 0.05f;   // of a text: less is an edge that meets a letter
constexpr float MeetingPoints = 2;    // of two texts, both ways

struct Place
{
    const Node* window;                 // what lies over another window hides that one's texts on purpose
    Rect clip;                          // in the world
    float left, right;                  // edges that cut a text off for good, also those of its window
    const ScrollView* view = nullptr;   // in which it scrolls
};

struct Drawn
{
    Node* node;
    Place place;
    Rect whole, seen;   // in the world
};

// What a node itself draws within a rectangle: whether each point of it is covered.
class Stencil : public Node
{
public:
    Stencil(Node* node, const Rect& part) : m_node(node), m_part(part)
    {
        if (RefPtr<RenderTarget> target = RenderTarget::create(int(part.width), int(part.height)))
            target->draw(this);
    }

    void visit() override
    {
        Renderer::get().setWorldTransform({.tx = -m_part.x, .ty = -m_part.y});
        m_node->draw();
        Renderer::get().flush();
        const int width = int(m_part.width), height = int(m_part.height);
        std::vector<uint8_t> pixels(std::size_t(width) * height * 4);
        glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
        for (std::size_t i = 3; i < pixels.size(); i += 4) m_covered.push_back(pixels[i] >= Opaque);
    }

    // The part of what this stencil covers that the other one covers, too.
    float partUnder(const Stencil& other) const
    {
        int all = 0, under = 0;
        for (std::size_t i = 0; i < std::min(m_covered.size(), other.m_covered.size()); ++i)
            if (m_covered[i])
            {
                ++all;
                under += other.m_covered[i];
            }
        return all ? float(under) / all : 0;
    }

    // In the world, without the air around what is drawn.
    Rect getBounds() const
    {
        int left = int(m_part.width), right = 0, top = int(m_part.height), bottom = 0;
        for (std::size_t i = 0; i < m_covered.size(); ++i)
        {
            if (!m_covered[i]) continue;
            const int x = int(i) % int(m_part.width), y = int(i) / int(m_part.width);   // from the top
            left = std::min(left, x);
            right = std::max(right, x + 1);
            top = std::min(top, y);
            bottom = std::max(bottom, y + 1);
        }
        if (right == 0) return {};
        return {m_part.x + left, m_part.y + m_part.height - bottom, float(right - left), float(bottom - top)};
    }

private:
    Node* m_node;
    Rect m_part;
    std::vector<bool> m_covered;
};

std::string textOf(const Node* node)
{
    if (auto* label = dynamic_cast<const Label*>(node)) return label->getText();
    if (auto* digits = dynamic_cast<const NumberLabel*>(node)) return digits->getText();
    return "";
}

template <class... Kinds>
bool isOneOf(const Node* node)
{
    return (dynamic_cast<const Kinds*>(node) || ...);
}

bool scrollsAcross(const ScrollView* view)
{
    return view && view->getDirection() != ScrollView::Vertical && view->getMinOffset().x < 0;
}

// Whether scrolling brings the text out from under what lies over its view.
bool canScrollOut(const Drawn& text)
{
    const ScrollView* view = text.place.view;
    return scrollsAcross(view) || (view && -view->getContentOffset().y > text.seen.height);
}

// A layer that takes touches on the whole screen is a window, too.
bool isWindow(const Node* node)
{
    auto* layer = dynamic_cast<const Layer*>(node);
    return isOneOf<CoverLayer, MsgBox>(node) ||
           (layer && layer->isTouchEnabled() && layer->getContentSize() == getScreenSize());
}

// In the order of drawing.
void collect(Node* node, Place place, std::vector<Drawn>& found)
{
    if (!node->isVisible() || isOneOf<Map, Effect>(node)) return;
    auto* view = dynamic_cast<const ScrollView*>(node);
    const Size size = view ? view->getViewSize() : node->getContentSize();
    const Rect whole = node->getWorldTransform().box({0, 0, size.width, size.height});
    const Rect seen = place.clip.cutBy(whole);
    if (isWindow(node))
    {
        const Rect screen = getWholeScreen();
        const bool isNarrower = whole.width > 0 && whole.width < getScreenWidth();
        place.window = node;
        place.left = isNarrower ? whole.x : screen.x;
        place.right = isNarrower ? whole.right() : screen.right();
    }
    if (view || isOneOf<UIGPageView, NumRinglikeScroll>(node))
    {
        place.clip = seen;
        if (!scrollsAcross(view)) std::tie(place.left, place.right) = std::pair(seen.x, seen.right());
        if (view) place.view = view;
    }
    const auto children = node->getChildren();
    const auto firstInFront =
        std::ranges::find_if(children, [](const Node* child) { return child->getZOrder() >= 0; });
    for (auto child = children.begin(); child != firstInFront; ++child) collect(*child, place, found);
    if (seen.width >= 1 && seen.height >= 1 && !view) found.push_back({node, place, whole, seen});
    for (auto child = firstInFront; child != children.end(); ++child) collect(*child, place, found);
}

// What the node is called in a list of places: its text or picture.
std::string nameOf(Node* node)
{
    const std::string text = textOf(node);
    if (!text.empty()) return '"' + text + '"';
    const std::string picture = pictureOf(node);
    return picture.empty() ? "a plain node" : picture;
}

bool runsInto(const Rect& one, const Rect& other)
{
    const Rect shared = one.cutBy(other);
    return shared.width > MeetingPoints && shared.height > MeetingPoints;
}

Rect onWholePoints(const Rect& rect)
{
    const float x = std::floor(rect.x), y = std::floor(rect.y);
    return {x, y, std::ceil(rect.right()) - x, std::ceil(rect.top()) - y};
}

// Whether another text says the same at the same place, as the look of a chosen button over the plain one.
bool writesAgain(const Drawn& other, const Drawn& text)
{
    return textOf(other.node) == textOf(text.node) &&
           distance(other.seen.middle(), text.seen.middle()) < MeetingPoints;
}

void describe(const Drawn& text, std::span<const Drawn> later, std::string& lines)
{
    if (std::ranges::any_of(later, [&](const Drawn& other) { return writesAgain(other, text); })) return;
    const Place& limits = text.place;
    const Rect words = Stencil(text.node, onWholePoints(text.whole)).getBounds();
    const bool isCut = words.x < limits.left - MeetingPoints || words.right() > limits.right + MeetingPoints;
    if (words.width > 0 && isCut && !scrollsAcross(limits.view)) lines += nameOf(text.node) + " is cut off\n";

    const Rect place = onWholePoints(text.seen);
    const Stencil letters(text.node, place);
    const Rect bounds = letters.getBounds();
    for (const Drawn& other : later)
    {
        if (other.place.window != limits.window || !runsInto(bounds, other.seen)) continue;
        if (other.place.view != limits.view && canScrollOut(text)) continue;
        const char* fault = nullptr;
        if (!textOf(other.node).empty())
        {
            if (runsInto(bounds, Stencil(other.node, onWholePoints(other.seen)).getBounds()))
                fault = " runs into ";
        }
        else if (letters.partUnder(Stencil(other.node, place)) > HiddenPart)
            fault = " lies under ";
        if (fault) lines += nameOf(text.node) + fault + nameOf(other.node) + '\n';
    }
}
}

std::string describeOverlaps()
{
    std::vector<Drawn> drawn;
    const Rect screen = getWholeScreen();
    for (const auto& window : Director::get().getRunningScene()->getChildren())
        collect(window, {window, screen, screen.x, screen.right()}, drawn);
    std::string lines;
    for (std::size_t i = 0; i < drawn.size(); ++i)
        if (!textOf(drawn[i].node).empty()) describe(drawn[i], std::span(drawn).subspan(i + 1), lines);
    return lines;
}
