#pragma once

#include "ui/Army/Army.h"

class CReadNetData;

// Keeps the army up to date by the server's replies, whoever has asked for them, and tells the windows.
class ArmyMediator : public Object
{
public:
    static ArmyMediator* create();
    bool init();

    Army* getArmy() const { return m_army.get(); }
    bool hasRecord() const { return m_hasRecord; }   // the membership may come before it

    void createArmy(const std::string& name);
    void getArmyMember();   // unused
    void getArmyData();     // unused
    void getArmyEvent();
    void modifyArmyMsg(const std::string& description, const std::string& notice);   // unused
    void dissolutionArmy();                                                          // unused
    void expelMember(int playerBaseId);
    void addGaglist(int playerBaseId, int allMembers, int gag);   // unused

    // Counts a donation in, for a server that sends no new record after it.
    void onDonated(const CReadNetData& packet);   // unused

private:
    void onCreated(const CReadNetData& packet);
    void onMembers(const CReadNetData& packet);
    void onRecord(const CReadNetData& packet);
    void onEvents(const CReadNetData& packet);
    void onDissolved();
    void onExpelled();
    void onExpelWanted(int playerBaseId);
    void onWelfare();
    void onMembership(const CReadNetData& packet);

    RefPtr<Army> m_army;
    bool m_hasRecord = false;
};
