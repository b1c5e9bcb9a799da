#pragma once

#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

class CReadNetData;

// The secret realm: 36 boxes, of which those with a sign lead into a dungeon. Until the player closes it, it
// comes back whenever he returns to a town.
class CFamHurt : public ScreenFrame
{
public:
    struct FamHurtData   // a box
    {
        int id = 0, copyid = 0;
        int status = 0;
    };

    static CFamHurt* create();
    bool init() override;

    void close() override;

private:
    void addFrames();
    void addLegend();
    void addExtraRewards();
    void addEntries();

    void onBoxes(const CReadNetData& packet);
    void onEntries(const CReadNetData& packet);
    void showGrid();
    void addBox(const FamHurtData& box, Point place);
    void showEntries();
    int getEntryPrice() const;
    void askToBuyEntry();

    std::vector<FamHurtData> m_boxes;   // all 36, or none before the server has told
    int m_remaining = 15, m_total = 15;

    Node *m_grid = nullptr, *m_entries = nullptr;
    Label *m_count = nullptr, *m_price = nullptr;
    RecordList<int>* m_preview = nullptr;
    std::map<int, Node*> m_earnedShades;   // by the entries that their reward takes
};

CFamHurt* ShowCFamHurtAuto();   // it is dropped when a panel is open
