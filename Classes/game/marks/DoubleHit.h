#pragma once

#include "engine/scene/Node.h"

class NumberLabel;

// Counts the local hero's hits for as long as each follows the last within three seconds.
class DoubleHit : public Node
{
public:
    static DoubleHit* create();
    bool init() override;

    void setHitCount(int count);
    int getHitCount() const { return m_count; }

private:
    void endCombo();

    int m_count = 0;
    NumberLabel* m_digits = nullptr;
    Node* m_word = nullptr;
};
