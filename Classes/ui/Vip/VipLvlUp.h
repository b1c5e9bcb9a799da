#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/widgets/frames/GameWindow.h"

struct lineData;

// Unused.
// Tells what the player's VIP level brings and, on a second page, the next one. Some lines lead to a feature.
class VipLvlUp : public GameWindow
{
public:
    static VipLvlUp* create();
    bool init() override;

private:
    void __setMultiWord(Point place);
    void __setTurnPage(float y);
    void showPage(int page);
    Node* createLine(const lineData& line);

    void onLinkToOtherSystem(int linkId);
    void tabToVIPIntroduction();
    void tabToVIPView();

    const SheetInUse m_sheet{"vipLvlUp.plist"};
    int m_level = 0;   // as far as there are badges
    int m_page = 0;    // from 1
    Label *m_levelLabel = nullptr, *m_pageLabel = nullptr;
    Node* m_lines = nullptr;
    float m_listBottom = 0;
};
