#pragma once

#include "ui/Athletics/CountdownBox.h"

// Stands while the server looks for an opponent. The search ends with it, unless one is found.
class AthleticsMateTime : public CountdownBox
{
public:
    static constexpr int Seconds = 30;

    static AthleticsMateTime* create();
    bool init() override;

private:
    void cancel();
    void onTimeUp() override;
};

void stopArenaSearch();   // tells the server
