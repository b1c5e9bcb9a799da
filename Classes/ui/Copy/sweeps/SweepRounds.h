#pragma once

#include "engine/scene/Node.h"
#include "proto/CopyClearProto.fwd.h"

class ScrollView;
struct CopyClearInfo;

// What the rounds of a sweep have brought, in the left frame of its window. It follows the newest.
class SweepRounds : public Node
{
public:
    static SweepRounds* create(int headingText, bool withGains);
    bool init(int headingText, bool withGains);

    int append(const proto::CopyClear::CopyClear& message);   // gives the number of its rounds
    bool isEmpty() const { return m_rounds.empty(); }

    void visit() override;

private:
    Node* createRound(const CopyClearInfo& round) const;

    int m_headingText = 0;
    bool m_withGains = false;
    ScrollView* m_view = nullptr;
    Node* m_top = nullptr;   // of the content; the rounds hang from it
    std::vector<Node*> m_rounds;
};
