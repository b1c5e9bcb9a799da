#pragma once

#include "ui/Siege/SiegePage.h"

// The way into the siege, without a look of its own. It asks whether battlefields are open, holds their list
// or else the map of the cities, and goes when that page is closed.
class CityFightPanel : public GameWindow
{
public:
    static CityFightPanel* create();
    bool init() override;

private:
    void askFor(MessageId::Id message);
    void __cityfightInto(const CReadNetData& packet);
    void __cityfightList(const CReadNetData& packet);
    void __cityfightInquiry(const CReadNetData& packet);

    SiegeTimes m_times;
};
