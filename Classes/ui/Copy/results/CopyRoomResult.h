#pragma once

#include "ui/Copy/results/ResultScreen.h"

// The end of a room's dungeon. A while after the grade the score gives way to the boxes.
class CopyRoomResult : public ResultScreen
{
public:
    static CopyRoomResult* create();

private:
    CopyRoomResult();

    void addRewards() override { m_board->showGains(); }
    void stamp(Node* grade) override;
    void afterCounting() override;
    void shrinkGrade();

    Node* m_shrinking = nullptr;
    std::optional<int64_t> m_countedAt;
};
