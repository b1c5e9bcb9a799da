#pragma once

#include "engine/scene/Node.h"

class NumberLabel;
struct CopyResultData;

// The numbers of a dungeon's result: hits, kills and time, their bonuses, which count up, and the gains.
class ScoreBoard : public Node
{
public:
    struct Style
    {
        const char* background;
        float margin;       // above it
        float scoreDepth;   // of the final score, from its top
        float gainsGap;     // under that
        int steps;          // in which a bonus counts up, though at least by 10
    };

    static ScoreBoard* create(const CopyResultData& result, const Style& style);
    bool init(const CopyResultData& result, const Style& style);

    bool count();   // one step; true when all is counted
    void showGains();
    const Rect& getBackground() const { return m_background; }

private:
    struct Bonus
    {
        NumberLabel* label;
        int target;
        int shown = 0;
    };

    void addFeats(const CopyResultData& result, float top);
    void addGains(const CopyResultData& result, Point corner);
    int addVipShare(int exp, Point corner);
    NumberLabel* addGain(int amount);

    Rect m_background;
    int m_steps = 1;
    std::vector<Bonus> m_bonuses;
    NumberLabel* m_score = nullptr;
    Node* m_gains = nullptr;
};
