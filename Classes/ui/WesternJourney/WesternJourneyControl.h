#pragma once

#include "engine/scene/Node.h"
#include "ui/WesternJourney/JourneyRecords.h"

class WesternJourneyMainView;

// Keeps the western journey while its map is open, and tells the map what the server says of it.
class WesternJourneyControl : public Node
{
public:
    static WesternJourneyControl* create();
    bool init() override;
    void exit() { removeFromParent(); }

private:
    void showJourney(void* packet);

    void getWesterJourneyData(int, void* packet);
    void resetWesternJourneyData(int, void* packet);
    void getRewardSuccess(int, void* packet);
    void getActionErrorInfo(int, void* packet);

    PlayerValleysWarData m_journey;
    WesternJourneyMainView* m_view = nullptr;
};
