#pragma once

#include "ui/Athletics/ArenaFrame.h"

class CReadNetData;

// The rules of the heroes' trial, and when it takes place.
class TrialChampion : public TrialFrame
{
public:
    static TrialChampion* create();
    bool init() override;

private:
    void onTrial(const CReadNetData& packet);
};
