#pragma once

#include "ui/widgets/frames/GameWindow.h"

class BufferBase;
class BufferIconLayer;
class BufferTimeLabel;

// All buffs of a strip of icons in two columns, with what they do and how long they last. A tap outside
// closes it.
class BufferTipsView : public GameWindow
{
public:
    static BufferTipsView* create(BufferIconLayer* strip);   // null without buffs
    bool init(BufferIconLayer* strip);

private:
    bool build();
    bool addItem(const BufferBase& buff, Point corner);
    void reInitView();
    void updateAllTime(float seconds);

    WeakPtr<BufferIconLayer> m_strip;
    std::vector<BufferTimeLabel*> m_times;
};
