/*
 * Declares the window and what it keeps between replies: the page last received, the labels and
 * buttons that a new state changes, and the two crews. The player's own state isn't kept here but
 * read from NewMineXmlData.
 */
#pragma once

#include "ui/Mining/MineRecords.h"
#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;
class Label;
class MinePlayerButton;
class Pager;

// The mines: a page of everybody's, and below it the player's own and the one that he helps at.
class NewMining : public GameWindow
{
public:
    static NewMining* create();
    bool init() override;
    ~NewMining() override;

private:
    struct Crew   // of one mine
    {
        // The owner's place comes first, then one for each possible helper.
        std::array<MinePlayerButton*, 1 + mining::MostHelpers> places{};
        Label* countdown = nullptr;
        // The id of the words before the time, not a number of seconds.
        int countdownText = 0;

        void show(const mining::MineInfo& mine, bool invites) const;
    };

    void addBackground();
    void __createMoneyShow();
    void addCounters();
    float addCornerButtons();
    void addButtons();
    Crew addCrew(int title, float titleX, float firstX, int countdownText, Color3 color);

    void __getNetData(int message, const CReadNetData& packet);
    void __refereshPageMine();
    void showState();
    void askAnew();
    void __updateCanHelpTimerEvent(int event, float remaining);
    void onCountdown(const Crew* crew, int event, float remaining);

    void __oreClick(std::size_t index, Point place);
    void __mineButton();
    void __invitPlayer();
    void __myInvitBUttonClick();

    // Clicks on ores find their mine here by index, so whoever changes it must rebuild m_ores too.
    mining::NMineList m_page;
    Node* m_ores = nullptr;
    Pager* m_pager = nullptr;
    Label *m_minesLeft = nullptr, *m_robberiesLeft = nullptr, *m_helpCaption = nullptr, *m_helpWait = nullptr;
    UIGButton *m_dig = nullptr, *m_inviteEverybody = nullptr;
    Crew m_own, m_helped;
};

void ShowNewMining(int touchPriority, int zOrder, int tag);
