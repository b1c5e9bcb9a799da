#pragma once

#include "ui/Copy/results/CopyResultData.h"
#include "ui/Copy/results/ScoreBoard.h"
#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;

// What the results of all dungeons have in common: it waits for the end of the slow motion and the story,
// dims the scene, counts the score up and shows the grade.
class ResultScreen : public GameWindow
{
public:
    bool init() override;

    void copyResult(const CReadNetData& packet);   // before it is added to the scene
    CopyResultData& getCopyResultData() { return m_result; }

    bool covers(const Touch* touch) const override;
    void update(float seconds) override;

protected:
    ResultScreen(const ScoreBoard::Style& style, float gradeX) : m_style(style), m_gradeX(gradeX) {}

    virtual void addRewards() = 0;   // once the board stands
    virtual void stamp(Node* grade) = 0;
    virtual void afterCounting() = 0;   // in every step from then on

    ScoreBoard* m_board = nullptr;

private:
    void start();
    void advance();
    void showGrade();

    const ScoreBoard::Style m_style;
    const float m_gradeX;
    CopyResultData m_result;
    bool m_received = false, m_counted = false;
    float m_steps = 0;       // of 1/60 s that are due
    WeakPtr<Node> m_glory;   // in which the grade lands
};
