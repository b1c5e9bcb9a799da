#pragma once

#include "engine/scene/Node.h"

#include <map>

class CReadNetData;
class GameWindow;
struct GameCopyData;

struct AreaSummary
{
    int cleared = 0, total = 0;
    std::vector<int> bossBoxes;   // the dungeons whose box waits to be opened
};

// The dungeons of an area along a dotted path, on pages side by side.
class CopyShowMap : public Node
{
public:
    // The bosses' boxes open over the panel.
    static CopyShowMap* create(GameWindow* panel, int areaId, Size page);
    bool init(GameWindow* panel, int areaId, Size page);

    Point getFocus() const { return m_focus; }   // the dungeon that the player should look at
    // The one that is swept, or else the last that was cleared, or else the first; -1 without any.
    int getCurrentCopyId() const { return m_currentCopyId; }
    const AreaSummary& getSummary() const { return m_summary; }

    void update(float seconds) override;

private:
    int addDungeons(int areaId, Size page);
    void addDungeon(const GameCopyData& dungeon, Point place);
    Node* addMark(const Rect& node, bool isCleared, bool isOpen);
    void addBoss(int copyId, const Rect& node, bool isCleared);
    void considerFocus(const GameCopyData& dungeon, Point place, bool isCleared, bool isQuest);
    void drawPath(Point from, Point to);
    void onBoxOpened(const CReadNetData& packet);

    GameWindow* m_panel = nullptr;
    Node* m_path = nullptr;
    Point m_focus;
    bool m_hasFocus = false;
    int m_currentCopyId = -1;
    AreaSummary m_summary;
    std::multimap<int, WeakPtr<Node>> m_bossBoxes;   // buttons and their glows, by dungeon

    std::vector<Node*> m_fading;   // the last dungeon that is not cleared
    float m_fadeOpacity = 0;
};
