/*
 * Puts a tip into the window scene and moves it by a clock of its own: it stands, flies along its
 * offset and removes itself. setFlyState must come before doProcess, which builds the look and
 * starts the frame updates. Icon tips begin at once, while plain ones wait for TextTipManager,
 * which later makes room by moving their clock forward.
 */
#include "ui/widgets/notices/texttip.h"

#include "common/nodes/NodeGeometry.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/TextTipManager.h"

namespace
{
constexpr float FadeShare = 0.25f;     // of the flight, at its end
constexpr float IconSeconds = 0.5f;    // that icon tips stand, and then fly
constexpr float SlowestFrame = 0.1f;   // in a longer one nobody could read on

template <class Content>
void show(const Content& content, Color3 color, int kind, Point at, float stay, float flight, Point offset)
{
    Node* scene = windowScene();
    if (!scene) return;
    texttip* tip = put(scene, texttip::create()).at(at).z(SceneZ::TextTip);
    tip->setContent(content);
    tip->setFontColor(color);
    if (kind == PlainTip)
    {
        tip->setFlyState(stay, flight, offset, kind);
        TextTipManager::GetInstance()->AddTextTip(tip);
    }
    else
    {
        tip->setFlyState(IconSeconds, IconSeconds, offset, kind);
        tip->doProcess();
    }
}
}

void ShowTexttip(
    const std::string& text, Color3 color, int kind, Point at, float stay, float flight, float x, float y,
    const char*, int)
{
    show(text, color, kind, at, stay, flight, {x, y});
}

void ShowTexttip(Node* content, Color3 color, int kind, Point at, float stay, float flight, float x, float y)
{
    show(content, color, kind, at, stay, flight, {x, y});
}

texttip* texttip::create()
{
    return created(new texttip);
}

bool texttip::init()
{
    setContentSize({10, 10});
    setAnchorPoint({0.5f, 0.5f});
    return true;
}

void texttip::setFlyState(float stay, float flight, Point offset, int kind)
{
    const float end = stay + flight;
    m_stay = {0, stay};
    m_flight = {stay, end};
    // With a stay of 0.5 and a flight of 0.5 the fade runs from 0.875 to 1.
    m_fade = {end - flight * FadeShare, end};
    m_offset = offset;
    m_kind = kind;
}

void texttip::doProcess()
{
    // Later positions are counted from here, so the tip must have its place before it begins.
    m_start = getPosition();
    if (m_kind == PlainTip) m_label = put(this, createText({.outline = 2})).at(0.5f, 0.5f);
    if (m_kind == WarningTip) showWithIcon("WishTree/waring.png");
    if (m_kind == ConfirmationTip) showWithIcon("WishTree/right.png");
    schedule(&texttip::updatePosition);
}

Label* texttip::createText(const LabelStyle& style) const
{
    Label* label = Label::create(m_text, "Arial", 25, style);
    label->setColor(m_color);
    return label;
}

void texttip::showWithIcon(const std::string& iconName)
{
    constexpr float Edge = 30, Gap = 10;
    Sprite *background = orRoom(Sprite::create("WishTree/tipsbg.png"), {560, 96}),
           *icon = Sprite::create(iconName);
    const float width = getBoundingRect(background).width, iconWidth = getBoundingRect(icon).width;
    put(this, background).center();
    Node* row = put(this, Node::create()).center(Edge - width / 2);
    put(row, icon).anchor(0, 0.5f);
    // On a background 560 wide, with an icon of 60, the text wraps at 560 - 60 - 60 - 10 = 430.
    if (!m_node) m_node = createText({.box = {width - 2 * Edge - iconWidth - Gap, 0}});
    put(row, m_node.get()).anchor(0, 0.5f).at(iconWidth + Gap, 0);
}

void texttip::updatePosition(float seconds)
{
    m_elapsed += std::min(seconds, SlowestFrame);
    if (m_elapsed > m_flight.end) return flyDone();
    if (m_stay.isContainAtTime(m_elapsed)) return;
    setPosition(m_start + m_offset * m_flight.getDeltaTime(m_elapsed));
    // Only plain tips have m_label, so icon tips go without fading.
    if (m_label && m_fade.isContainAtTime(m_elapsed))
        m_label->setOpacity(255 * (1 - m_fade.getDeltaTime(m_elapsed)));
}

void texttip::refereshAddPosition(Point add)
{
    logLine("refereshing tip %d", getTag());
    const Point target = getPosition() + add, end = m_start + m_offset;
    // A tip that the push would carry past its end is finished instead, and the next update
    // removes it. For an upward push this also catches offsets that don't rise, so the divisor
    // below is positive.
    if (target.x > end.x || target.y > end.y)
    {
        logLine("out");
        m_elapsed = m_flight.end;
        return;
    }
    logLine("in");
    // The push is made in time, since the next update computes the position anew: 23 of a rise of
    // 200 in 2 seconds is 0.23 seconds. A tip that still stands skips to its flight.
    m_elapsed = std::max(m_elapsed, m_stay.end) + (m_flight.end - m_flight.start) * add.y / m_offset.y;
    logLine("time [%f]", m_elapsed);
}
