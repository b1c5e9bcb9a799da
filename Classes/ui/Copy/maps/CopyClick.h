#pragma once

#include "ui/widgets/touch/UIObject.h"

class Label;

// A dungeon on a map: a box with its name, and perhaps its level. A tap on it, or on what stands above it,
// posts CopyNotice::DungeonChosen.
class CopyClick : public UIObject
{
public:
    static CopyClick* create(int copyId, bool enabled, bool showLevel);
    bool init(int copyId, bool enabled, bool showLevel);

    // Adds a box with the grade of a score at the right end, and gives that box.
    Node* addGrade(int score);
    void setOpacity(int opacity) override;   // of all but the level

    bool isTouchValidZoom(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;

private:
    int m_copyId = 0;
    Label* m_name = nullptr;
    std::vector<Node*> m_fading;
};
