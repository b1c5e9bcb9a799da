#pragma once

#include "engine/scene/Node.h"

class CChatModel;

// The banner over the scene, through which broadcast lines run one after another. A line that it hasn't
// finished is begun anew by the next banner.
class CChatBoardCastView : public Node
{
public:
    static CChatBoardCastView* create(CChatModel& model);
    bool init(CChatModel& model);

    void update(float) override;
    void visit() override;

private:
    void startCircleAtFirstIndex();
    void scrollDone();

    WeakPtr<CChatModel> m_model;
    Node* m_line = nullptr;   // on show
};
