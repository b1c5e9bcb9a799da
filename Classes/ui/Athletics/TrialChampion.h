#pragma once

#include "ui/Athletics/ArenaFrame.h"

// The rules of the heroes' trial, and when it takes place.
class TrialChampion : public TrialFrame
{
public:
    static TrialChampion* create();
    bool init() override;

private:
    void onTrial(int, void* packet);
};
