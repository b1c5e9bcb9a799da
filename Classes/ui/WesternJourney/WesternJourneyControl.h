#pragma once

#include "engine/scene/Node.h"
#include "ui/WesternJourney/JourneyRecords.h"

class CReadNetData;
class WesternJourneyMainView;

// Keeps the western journey while its map is open, and tells the map what the server says of it.
class WesternJourneyControl : public Node
{
public:
    static WesternJourneyControl* create();
    bool init() override;
    void exit() { removeFromParent(); }

private:
    void showJourney(const CReadNetData& packet);

    void getWesterJourneyData(const CReadNetData& packet);
    void resetWesternJourneyData(const CReadNetData& packet);
    void getRewardSuccess(const CReadNetData& packet);
    void getActionErrorInfo(const CReadNetData& packet);

    PlayerValleysWarData m_journey;
    WesternJourneyMainView* m_view = nullptr;
};
