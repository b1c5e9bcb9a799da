#pragma once

#include "engine/scene/Node.h"
#include "game/guide/GuideUIRegistry.h"

class Sprite;

// What an arrow of the tutorial points at, and how.
struct ArrowTipsData
{
    int value = 0;       // an element of the window, or the id of an item in the bag
    int dir = 0;         // the way it points, as on a numeric keypad: 2 down, 4 left, 6 right, 8 up
    int animatype = 0;   // the shape of its frame
    std::string text = {};
    std::optional<Rect> area = {};   // in place of the target's own rectangle
};

std::optional<Rect> parseArea(const std::string& text);          // its first four numbers
std::vector<ArrowTipsData> parseTerm(const std::string& term);   // "value,dir,animatype,text#..."

// A pulsing frame over a target, and a speech bubble that bobs beside it. It follows the target, and hides
// while that can't be seen. Its place is the bubble's corner.
class ArrowTip : public Node
{
public:
    // The target's rectangle counts in the space of the tip's future parent.
    static ArrowTip* create(const ArrowTipsData& data, TargetFinder target);
    bool init(const ArrowTipsData& data, TargetFinder target);
    void visit() override;

private:
    enum Direction
    {
        Down = 2,
        Left = 4,
        Right = 6,
        Up = 8
    };

    void addBubble(const std::string& text);
    Point addUprightSlices(Node* bubble, Size label);
    Point addSidewaysSlices(Node* bubble, Size label);
    Point getWayToTarget() const;
    void addFrame(int animatype);
    void follow();
    void pointAt(const Rect& target);

    TargetFinder m_target;
    int m_direction = 0;
    Size m_bubble;
    Sprite* m_frame = nullptr;
    Size m_frameSize;   // of its picture
};
