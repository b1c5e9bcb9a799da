#pragma once

#include "engine/scene/Node.h"

#include <deque>

class MultiFunctionalMessage;

// The newest lines of a channel or a conversation, the last one lowest. It is as high as they are, and no
// less than its view, from whose top a few of them hang.
class LineStack : public Node
{
public:
    static LineStack* create(Size view, std::size_t capacity);
    bool init(Size view, std::size_t capacity);

    void add(MultiFunctionalMessage* line);   // the oldest one may go for it

private:
    void stack();

    Size m_view;
    std::size_t m_capacity = 0;
    std::deque<MultiFunctionalMessage*> m_lines;   // from the oldest
};
