#pragma once

#include "ui/widgets/notices/texttip.h"

// Lets plain tips begin one after another, and pushes those that fly out of the way of the next one.
class TextTipManager : public Object
{
public:
    static TextTipManager* GetInstance();
    void AddTextTip(texttip* tip);

private:
    void startNext();
    int getNeedRefereshOffsetY(Point point) const;

    std::vector<WeakPtr<texttip>> m_waiting, m_running;   // in the order in which they came
};
