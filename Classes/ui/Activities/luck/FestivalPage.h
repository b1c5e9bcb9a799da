#pragma once

#include "common/text/NumberText.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;

struct FestivalLook
{
    const char* backdrop;
    Rect shopButton;
    TextStyle shopCaption;
    int pointsText;
    Point pointsAt;
    Color3 pointsCaption, points;
    float pointsGap = 0;   // after their caption
};

// What the holiday's lotteries have in common: boxes, six rewards, the points and the way to their shop.
class FestivalPage : public ScreenFrame
{
public:
    static constexpr int Tag = 145;   // in the scene

    bool init(const std::string& title, const FestivalLook& look);

protected:
    void showRewards(std::vector<_ComRewardInfo> rewards);
    void showPoints(int points);
    void onPoints(const CReadNetData& packet);

private:
    void openPointsShop();

    const HolidayWindow m_holiday;
    Node* m_rewards = nullptr;
    Label* m_points = nullptr;
};
