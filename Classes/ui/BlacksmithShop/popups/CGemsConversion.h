#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

#include <map>

// Turns a gem into another one of the same level.
class CGemsConversion : public ScreenFrame
{
public:
    static CGemsConversion* createWithItemID(int itemId);   // with that kind chosen, if it is a gem
    bool init(int itemId);

private:
    struct GemsConversionData
    {
        int gold = 0;
        std::vector<int> gems;
    };

    void LoadXml();
    int GetLevelWithItemID(int itemId) const;
    void addLevels();

    void showLevel(int level);
    void showGems();
    void showSide(float left, int leftOut, int chosen, Handler<int> choose);
    void chooseSource(int itemId);
    void chooseTarget(int itemId);
    void onConvert();

    std::map<int, GemsConversionData> m_levels;
    int m_level = 1;
    int m_source = 0, m_target = 0;   // 0 when none is chosen
    Node* m_gems = nullptr;
    Label* m_price = nullptr;
};
