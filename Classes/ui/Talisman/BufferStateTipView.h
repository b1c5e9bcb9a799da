#pragma once

#include "engine/scene/Node.h"

class Label;

// Unused.
// A band through which some texts rise in turn. A single one stands still.
class BufferTipViewNode : public Node
{
public:
    static BufferTipViewNode* create(std::vector<std::string> texts, float width);   // null without a text
    bool init(std::vector<std::string> texts, float width);

private:
    void updateTipView();

    std::vector<std::string> m_texts;
    std::size_t m_next = 0;
    Label* m_label = nullptr;
};

// Unused.
// The buffs that a talisman gives at its quality.
class BufferStateTipView : public Node
{
public:
    static BufferStateTipView* create(int weaponId);   // null when it gives none
    bool init(int weaponId);
};
