/*
 * Lists the buffs of a BufferIconLayer, each with picture, name, description and a running time.
 * build() makes the whole content from the strip's present list; reInitView() throws it away and
 * builds it again whenever the strip has rebuilt its icons. One timer a second drives all the time
 * labels, to which m_times points.
 */
#include "ui/Shell/buffs/BufferTipsView.h"

#include "common/Saturated.h"
#include "common/nodes/Screen.h"
#include "common/text/TimeText.h"
#include "game/buffs/BufferBase.h"
#include "game/tables/BuffTable.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/buffs/BufferIconLayer.h"
#include "ui/Shell/buffs/BufferTimeLabel.h"
#include "ui/widgets/Looks.h"

namespace
{
constexpr Size TipsSize{272, 97};
constexpr int Columns = 2;

BufferTimeLabel::Shown formatTime(int64_t milliseconds)
{
    // Divided before it is narrowed, so that a very long time still fits. Parts of a second are
    // dropped: 59999 milliseconds count as 59 seconds.
    return {hoursText(saturated(milliseconds / 1000)), Green};
}
}

BufferTipsView* BufferTipsView::create(BufferIconLayer* strip)
{
    return created(new BufferTipsView, strip);
}

bool BufferTipsView::init(BufferIconLayer* strip)
{
    m_strip = strip;
    // Subscribed here and not in build(), which runs again at each rebuild.
    listen(ShellNotice::BuffIconsRebuilt, &BufferTipsView::reInitView);
    return build();
}

bool BufferTipsView::build()
{
    if (!m_strip || m_strip->getBuffs().empty()) return false;
    // Rounded up for two columns: five buffs need (5 + 1) / 2 = 3 rows, and the window is then 574
    // wide and 316 high.
    const int rows = (int(m_strip->getBuffs().size()) + 1) / Columns;
    const Size size{Columns * TipsSize.width + 30, rows * TipsSize.height + 25};
    GameWindow::init(size, Beside::Closes);
    putBox(this, {0, 0, size.width, size.height}, "tips/9SpriteTIPS.png");
    setPosition((getScreenWidth() - size.width) / 2, (getScreenHeight() - size.height) / 2);

    int slot = 0;
    for (const BufferBase* buff : m_strip->getBuffs())
    {
        // Heights count from the bottom, so the first row has the most rows below it. With three
        // rows, slot 0 is at a height of 2 * 97 + 20 = 214 and slot 4, in the last row, at 20.
        const int column = slot % Columns, rowsBelow = rows - slot / Columns - 1;
        // A buff that can't be shown uses up no slot; the next one takes its place. The window
        // keeps the size reckoned for all.
        if (addItem(*buff, {column * TipsSize.width + 25, rowsBelow * TipsSize.height + 20})) ++slot;
    }
    schedule(&BufferTipsView::updateAllTime, 1);
    return true;
}

bool BufferTipsView::addItem(const BufferBase& buff, Point corner)
{
    Sprite* frame = orRoom(Sprite::createWithFrameName("buffViewRange.png"), TipsSize);
    Sprite* icon = createBuffPicture(buff);
    BufferTimeLabel* time = BufferTimeLabel::create(buff.GetLeftTime(), formatTime);
    // Tested before anything is added, so a failure leaves no half-filled entry in the window.
    if (!icon || !time) return false;

    const float height = frame->getContentSize().height, x = icon->getContentSize().width + 20;
    const Color3 nameColor = buff.GetBufferKind() == BuffData::Harmful ? Red : Gold;
    Node* entry = put(this, frame).anchor(0, 0).at(corner);
    put(entry, icon).anchor(0, 0).at(10, height / 2 - 5);
    put(icon, Sprite::createWithFrameName("buffIconRange.png")).center().z(-1);
    put(entry, label(buff.GetData()->name, 20, nameColor)).anchor(0, 1).at(x, height - 5);
    put(entry, label(buff.GetData()->description, 20)).anchor(0, 0.5f).at(x, height / 2);
    // Plain pointers to labels that are children of the entries: whoever removes the entries must
    // empty m_times too.
    m_times.push_back(put(entry, time).anchor(0, 0).at(x, 5));
    return true;
}

void BufferTipsView::reInitView()
{
    // build() schedules the timer again, so the old one has to go first, or the times would run at
    // double speed. The pointers are cleared because their labels go with the children. When the
    // strip or its last buff is gone, build() fails and the window closes.
    unscheduleAll();
    removeAllChildren();
    m_times.clear();
    if (!build()) removeFromParent();
}

void BufferTipsView::updateAllTime(float seconds)
{
    for (BufferTimeLabel* time : m_times) time->updateTime(seconds);
}
