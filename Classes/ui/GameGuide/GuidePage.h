#pragma once

#include "engine/scene/Node.h"

class ListRow;

struct GuideTopic
{
    enum Kind
    {
        Advice,
        Resource
    };

    int caption, heading;   // texts
    const char* section;    // of the handbook
    Kind kind = Resource;
};

// What the handbook advises on a topic at the player's level: a card for each way, with a button that leads
// there.
class GuidePage : public Node
{
public:
    static GuidePage* create(const GuideTopic& topic, Size size);
    bool init(const GuideTopic& topic, Size size);

private:
    struct Card;

    std::vector<Card> findCards(const char* section) const;
    void fillCard(ListRow* row, const Card& card);

    GuideTopic::Kind m_kind = GuideTopic::Advice;
};
