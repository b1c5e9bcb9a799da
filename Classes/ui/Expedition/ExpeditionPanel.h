#pragma once

#include "ui/Expedition/PlayerExpedition.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CReadNetData;
class Column;
class ExpeditionRoute;
class ScrollView;
class UIPlayer;

// The expedition: the hero's figure passes the stages that he has cleared before, one request for each, and
// stops at the one that he has to fight for.
class ExpeditionPanel : public ScreenFrame
{
public:
    static ExpeditionPanel* create();
    bool init() override;

private:
    enum class Mode
    {
        Normal,
        Passing,
        Arrived,   // the goods of the passed stages are still shown
    };

    void onState(const CReadNetData& packet);
    void drawLevel();
    float addHeading();   // gives its lower edge
    void showDetails(float top);
    void showPassedGoods(float top);
    void dropPassedGoods();
    void addButtons(float y);
    Point getPlaceOfFigure(const ExpeditionRoute& route, int stop) const;

    void start();
    void askForStep();
    void onStepAnswered(int error);
    void playerMoveOver();
    void rest();

    PlayerExpedition m_state;
    Mode m_mode = Mode::Normal;
    bool m_isStepping = false;   // on the way to a stage that has been asked for
    Rect m_frame, m_trough, m_side;
    UIPlayer* m_figure = nullptr;
    Node* m_content = nullptr;   // what each state replaces
    WeakPtr<Label> m_passingNote;
    ScrollView* m_passedView = nullptr;
    Column* m_passed = nullptr;   // a block for each stage
};
