#pragma once

#include "engine/scene/Node.h"
#include "game/quests/PlayerTask.h"
#include "net/MessageIds.h"
#include "ui/widgets/notices/CheckChain.h"

class GameWindow;

// What a daily task asks and brings, with the buttons for its present status. A change makes a new one.
class DailyTaskDetail : public Node
{
public:
    // While some task is under way, no other can be taken.
    static DailyTaskDetail* create(GameWindow* panel, Size size, const PlayerTask& task, bool someIsUnderWay);
    bool init(GameWindow* panel, Size size, const PlayerTask& task, bool someIsUnderWay);

private:
    void addTexts();
    void addButtons(bool someIsUnderWay);
    void addFinishButton();
    float getButtonX(int fromRight) const;

    void onTaskButton();
    void proceed();
    void change(MessageId::Id request);
    void onAddStar();
    void onFinish();
    void onGiveUp();

    GameWindow* m_panel = nullptr;   // its parent
    PlayerTask m_task;
};

bool hasDailyTaskPrivileges();   // to finish one at once, and to ask for others
CheckChain whileDailyTasksAreLeft(Object* owner);
