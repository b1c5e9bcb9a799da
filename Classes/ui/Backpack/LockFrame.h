#pragma once

#include "ui/widgets/buttons/UIDragButton.h"

class RadialProgress;

// The cover of a cell that is not open yet.
class LockFrame : public UIDragButton, public IDragButtonListener
{
public:
    enum LockStatus
    {
        LOCK_NONE,
        LOCK_CANT_USE,   // for ever
        LOCK_CLOSE,      // waits for its turn
        LOCK_OPEN,       // has waited long enough
        LOCK_OPENING,    // its time passes
    };

    static LockFrame* create();
    bool init() override;

    void setStatus(LockStatus status);
    LockStatus getStatus() const { return m_status; }
    // Isn't called for a cell that can't be used.
    void setClick(Handler<LockFrame*> click) { m_click = std::move(click); }
    // Fills an opening cell, in place of the progress that runs.
    void setPorgress(int seconds, int fromPercent, int toPercent, Handler<> over);

    void toAddBorder();
    void toDelBorder() { Placed(m_border).visible(false); }

    void onDragButtonClick(UIDragButton*) override;
    void onDragButtonDoubleClick(UIDragButton*) override {}
    void onDragButtonDragBegin(UIDragButton*) override {}
    void onDragButtonDragEnd(UIDragButton*) override {}

private:
    void onProgressOver();

    LockStatus m_status = LOCK_NONE;
    Node *m_look = nullptr, *m_border = nullptr;
    RadialProgress* m_progress = nullptr;
    Handler<LockFrame*> m_click;
    Handler<> m_over;
};
