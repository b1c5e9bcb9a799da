#pragma once

#include "ui/Athletics/ArenaRecords.h"
#include "ui/Copy/rooms/RoomView.h"

class CReadNetData;
class Countdown;

// The room in which a team gathers for the arena, and from which its captain starts the search for another.
class AthleticsRoom : public RoomView
{
public:
    // The player is alone in it until the server names the others. Seats beyond the limit look locked.
    static AthleticsRoom* create(const GetPlayerArena& room, PlayerArena self, int seatLimit = Seats);
    bool init(const GetPlayerArena& room, PlayerArena self, int seatLimit);

    void setIncomeTimes(int times);   // PlayerArena::Unknown shows none
    void showSearchBox();             // with the time left; until the search ends; unused

private:
    void addDetails(const Rect& panel, int secondsLeft);
    void addSearchBox(const Rect& map);
    Node* createVacancy(int seat) override;
    void seat(const PlayerArena& member);

    void onJoined(const CReadNetData& packet);
    void onStatus(const CReadNetData& packet);
    void onPutOut(const CReadNetData& packet);

    void start() override;
    void sayReady(bool ready) override;
    void kick(int playerId) override;
    void invite() override;
    void leave() override;
    void close() override;
    void warnOfNoIncome(const std::function<void()>& goOn);

    void onRoomState(const CReadNetData& packet);
    void beginSearch();
    void onSearchStopped(const CReadNetData& packet);
    void endSearch(bool staysReady);
    void exitAthleticsMate() { endSearch(true); }

    int m_roomId = 0, m_seatLimit = Seats;
    int m_incomeTimes = 0;
    Label* m_income = nullptr;
    Node* m_searchBox = nullptr;
    Countdown* m_search = nullptr;
    WeakPtr<Node> m_waitingWindow;
};
