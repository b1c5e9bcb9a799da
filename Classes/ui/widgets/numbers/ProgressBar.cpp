/*
 * Draws a value as the width of a bar on a background, with an optional head that moves along with
 * it. Changes of the value, the area or the head end in layoutValue, which works out the width
 * from the stored numbers. The labels are independent of that: they wait in a list until
 * layoutDesc centres them as one row.
 */
#include "ui/widgets/numbers/ProgressBar.h"

#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

ProgressBar* ProgressBar::create(
    const std::string& backgroundFile, const std::string& barFile, int max, int min, Point offset)
{
    const Size size = pictureSize(barFile);
    const Rect whole{0, 0, size.width, size.height};
    return create(Sprite::create(backgroundFile), gen9Sprite(barFile, whole, whole, size), max, min, offset);
}

ProgressBar* ProgressBar::create(Node* background, Node* bar, int max, int min, Point offset)
{
    return created(new ProgressBar, background, bar, max, min, offset);
}

bool ProgressBar::init(Node* background, Node* bar, int max, int min, Point offset)
{
    if (!bar) bar = Node::create();
    if (!background) background = orRoom(nullptr, bar->getContentSize());
    m_nMax = m_nValue = max;
    m_nMin = min;
    setAnchorPoint({0, 0});
    setContentSize(background->getContentSize());
    put(this, background).anchor(0, 0).at(0, 0);
    put(this, m_pBar = bar).anchor(0, 0).at(offset).z(1);
    // On a background 200 wide, an offset of 5 from below leaves a full width of 190.
    m_fFullWidth = getContentSize().width - 2 * offset.y;   // as far from the ends as from below
    m_fBarHeight = bar->getContentSize().height;
    return true;
}

void ProgressBar::setArea(int max, int min)
{
    m_nMax = max;
    m_nMin = min;
    layoutValue();
}

void ProgressBar::setValue(int value)
{
    m_nValue = value;
    layoutValue();
}

void ProgressBar::layoutValue()
{
    // Both become floats before the subtraction, which as integers could overflow.
    float range = float(m_nMax) - float(m_nMin);
    // An empty range can't be divided by: any value above 0 then fills the bar.
    float part = range == 0 ? m_nValue > 0 : m_nValue / range;
    float width = std::clamp(part, 0.0f, 1.0f) * m_fFullWidth;
    m_pBar->setContentSize({width, m_fBarHeight});
    m_pBar->setVisible(m_nValue > 0);
    if (!m_pHead) return;
    m_pHead->setPositionX(width);
    m_pHead->setVisible(m_nValue > 0);
}

void ProgressBar::addDesc(const std::string& text, int fontSize, Color3 color, bool layoutNow)
{
    Label* label = Label::create(text, "Arial", fontSize);
    label->setAnchorPoint({0, 0});
    label->setColor(color);
    // The list holds a reference, which keeps a label alive while it has no parent yet.
    m_descLabels.push_back(label);
    if (layoutNow) layoutDesc();
}

void ProgressBar::layoutDesc()
{
    float total = 0;
    for (Label* label : m_descLabels) total += label->getContentSize().width;
    // In a full width of 190, labels of 40 and 60 begin at 45 and 85.
    float x = (m_fFullWidth - total) / 2;
    for (Label* label : m_descLabels)
    {
        Size size = label->getContentSize();
        if (!label->getParent()) put(this, label).z(3);
        label->setPosition(x, (getContentSize().height - size.height) / 2);
        x += size.width;
    }
}

void ProgressBar::clearDesc()
{
    for (Label* label : m_descLabels) label->removeFromParent();
    m_descLabels.clear();
}

void ProgressBar::addHead(const std::string& fileName)
{
    removeHead();
    m_pHead = put(this, Sprite::create(fileName)).at(0, getContentSize().height / 2).z(2);
    // The new head stands at 0 until this moves it to the present value.
    if (m_pHead) layoutValue();
}

void ProgressBar::removeHead()
{
    if (m_pHead) m_pHead->removeFromParent();
    m_pHead = nullptr;
}
