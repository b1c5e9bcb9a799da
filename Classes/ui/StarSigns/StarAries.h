#pragma once

#include "engine/scene/Node.h"

#include <span>

class Label;
class UIGButton;
struct StarLvData;

namespace StarElement
{
enum : int
{
    Light = 851,
    Strip = 913,
};
}

// The page of one sign. Its ten stars are lit one after another, ten times over; each full cycle leaves a
// badge.
class StarAries : public Node
{
public:
    static StarAries* create(int type, int level, float width);   // null for an unknown type
    bool init(int type, int level, float width);

    void starUpgrade(int level);

private:
    std::span<const StarLvData> getSteps() const;   // one for each level, from 0
    int64_t getAddVal() const;
    std::optional<Point> getMarkPlace(int index) const;

    void showStars();
    void showNextStar();
    void markNextStar(const StarLvData& step);
    void addBadge(int cycle);
    void moveBall();
    void moveFinish(Node* balls, int cycle);

    void okButtonCallBack();
    void requestStar();

    int m_nStarType = 0, m_nStarLv = 0;
    int m_badges = 0;
    Label* m_pAddLabel = nullptr;
    Node *m_nextStar = nullptr, *m_pButtonCover = nullptr;
    UIGButton* m_button = nullptr;
};
