#pragma once

#include "engine/base/Object.h"
#include "engine/base/WeakPtr.h"
#include "ui/Rune/RuneModel.h"

class RuneMainUI;

// Takes the server's news of runes to the open window and its model, and makes the requests that depend on
// these. The others are plain, see net/requests/RuneRequests.h.
class RuneControl : public Object
{
public:
    static constexpr int AnySlot = -1;   // the first free one; the others count from 1

    static RuneControl* getInstance();

    void setRuneView(RuneMainUI* view);   // and asks for all that it shows
    void onExit();

    void loadRune(int runeId, int slot);
    void unloadRune(int loadPos, int slot);
    void premingSigleRune(const PlayerAmulet& rune);   // feeds it from the magic bottle

private:
    RuneControl();
    RuneMainUI* getActiveView() const { return m_bActive ? m_pView.get() : nullptr; }

    void onReply(int row, const CReadNetData& packet);
    void onAllInfo();
    void onFragmentsSold();
    void onEssence(const CReadNetData& packet);
    void onBottle(const CReadNetData& packet);
    void onFed();

    WeakPtr<RuneMainUI> m_pView;
    bool m_bActive = false;   // the window has got all that it shows
    PlayerAmulet m_fed;       // the rune that is fed, as it was before
};
