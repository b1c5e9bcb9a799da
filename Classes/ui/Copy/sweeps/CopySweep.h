#pragma once

#include "proto/CopyClearProto.pb.h"
#include "ui/Copy/sweeps/SweepWindow.h"

class CReadNetData;
class CheckBox;
class CopySweepReward;
class CopySweepTip;

// Lets the server clear a dungeon again and again, or goes on with the sweep that it has reported at the
// login.
class CopySweep : public SweepWindow
{
public:
    static CopySweep* create(int copyId);
    ~CopySweep() override;
    bool init(int copyId);

    void setOfflinepArg(const CReadNetData& packet);   // the rounds that were done meanwhile
    void close() override;

private:
    bool askForQuestRounds();
    void onQuestRounds(const CReadNetData& packet);
    void initView();
    void addMonsters(float y);
    CheckBox* addOption(int captionText, float y);
    void onBoxOption();

    int getKind() const;
    void start() override;
    void resume();
    void onStarted();
    void stop() override;
    void showState(bool running);

    void askToFinish();
    void onFinished();

    int m_copyId = 0;
    int m_questRounds = 1;   // that a quest still needs
    int m_rounds = 1;        // as ordered: when the reply comes, their energy may be gone
    proto::CopyClear::CopyClear m_offline;

    Node* m_settings = nullptr;
    CopySweepTip* m_choice = nullptr;
    CheckBox *m_sell = nullptr, *m_allBoxes = nullptr;
    CopySweepReward* m_reward = nullptr;
    UIGButton* m_finish = nullptr;
};
