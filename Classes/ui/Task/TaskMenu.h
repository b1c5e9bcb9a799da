#pragma once

#include "engine/scene/Node.h"
#include "game/quests/Task.h"

class Column;
class ScrollView;
class UIGButton;

// The quests of one state, in a section for each type, which a tap on its title opens and closes.
class TaskMenu : public Node
{
public:
    static TaskMenu* create(ETaskState state);
    bool init(ETaskState state);

    void reveal(const PlayerTask& task);   // opens its section, and selects it

private:
    struct Section
    {
        UIGButton* title = nullptr;
        Node* openMark = nullptr;
        Column* rows = nullptr;   // each with its quest's id as its tag
        bool isOpen = false;
    };

    void addSection(ETaskType type, int title);
    void toggle(ETaskType type);
    void fillRows(ETaskType type);
    UIGButton* createRow(int playerTaskId);
    void layOut();
    void updateTaskList();
    void select(int playerTaskId);
    void highlight(Color3 color);   // the name of the selected quest

    ETaskState m_eTaskState = ETaskState::Available;
    std::map<ETaskType, Section> m_sections;
    ScrollView* m_view = nullptr;
    int m_selected = 0;
};
