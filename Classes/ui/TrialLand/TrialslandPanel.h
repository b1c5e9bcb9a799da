#pragma once

#include "ui/TrialLand/TrialLandRecords.h"
#include "ui/widgets/frames/MapWindow.h"

class CReadNetData;
class TrialBoard;

// The trial land: ten stages on a map, which the player may enter while a trial that he has started runs.
class TrialslandPanel : public MapWindow
{
public:
    static TrialslandPanel* create();
    bool init() override;
    void close() override;

private:
    Node* addRules();
    void showTrial(const CReadNetData& packet);
    void showStages();

    void offerStart();
    void offerStage(int copyId);

    void onTrial(const CReadNetData& packet);
    void onReload(const CReadNetData& packet);
    void onStarted(const CReadNetData& packet);

    GetPlayerTrialsLand m_trial;
    Node *m_map = nullptr, *m_stages = nullptr;
    TrialBoard* m_board = nullptr;
};
