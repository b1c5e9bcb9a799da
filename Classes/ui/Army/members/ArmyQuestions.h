#pragma once

#include "net/MessageIds.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/notices/PendingReply.h"

// Asks before a request that ends the membership. It stays after OK: a success closes the whole panel.
class ArmyQuestion : public DialogFrame
{
public:
    bool init(int title, const std::string& question, MessageId::Id request);
};

class ArmyQuit : public ArmyQuestion
{
public:
    static ArmyQuit* create(const std::string& armyName);
};

class DissolutionArmy : public ArmyQuestion
{
public:
    static DissolutionArmy* create();
};

// Unused.
// Tells what the army's next level needs and brings, and asks the server for it.
class ArmyUpgrade : public DialogFrame
{
public:
    static ArmyUpgrade* create(int develop, int level);
    bool init(int develop, int level);

private:
    void onOk(UIGButton* button);
    void onUpgraded();

    int m_nextLevel = 0;
    PendingReply m_upgrade;
};
