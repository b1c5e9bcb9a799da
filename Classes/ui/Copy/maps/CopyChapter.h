#pragma once

#include "ui/widgets/frames/GameWindow.h"

#include <map>

class CReadNetData;
class Label;

// The nightmares, a chapter at a time: the player enters the next one, or sweeps them.
class CopyChapter : public GameWindow
{
public:
    static CopyChapter* create();
    bool init() override;

private:
    void addHeading();
    UIGButton* addPageButton(int captionText, int step);
    void renewStates();
    void onStates(const CReadNetData& packet);
    void showChapter();
    void addDungeon(int copyId, int index);
    void onChosen(int copyId);
    void sweep();

    std::map<int, int> m_states;   // by dungeon
    int m_chapter = 1;
    int m_cleared = 0;   // of its dungeons

    Node* m_dungeons = nullptr;
    Label* m_chapterName = nullptr;
    UIGButton *m_previous = nullptr, *m_next = nullptr;
};
