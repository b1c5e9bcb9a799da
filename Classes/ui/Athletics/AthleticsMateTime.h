#pragma once

#include "ui/Athletics/CountdownBox.h"
#include "ui/widgets/notices/PendingReply.h"

// Stands while the server looks for an opponent. The search ends with it, unless one is found.
class AthleticsMateTime : public CountdownBox
{
public:
    static constexpr int Seconds = 30;

    static AthleticsMateTime* create();
    bool init() override;

private:
    void cancel();
    void onRefused(int error);
    void onTimeUp() override;

    PendingReply m_start;   // of the search
};

void stopArenaSearch();   // tells the server
