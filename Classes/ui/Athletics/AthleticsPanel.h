#pragma once

#include "ui/Athletics/ArenaFrame.h"
#include "ui/Athletics/ArenaRecords.h"
#include "ui/Shell/openers/Opener.h"

#include <optional>

class CReadNetData;
class AthleticsHall;
class AthleticsMate;
class AthleticsRoom;

// The way into the arena: its home page for one who fights alone, or the hall of the teams' rooms; and over
// either the room that the player is in. It keeps his arena record and the list of rooms.
class AthleticsPanel : public ArenaFrame
{
public:
    enum Mode
    {
        Single,
        ManyPeople
    };
    static constexpr Placement Where{Place::Origin, SceneTag::ArenaRoom};

    // It closes unless the record comes, whoever asks for that.
    static AthleticsPanel* create(bool requestRecord, Mode mode = Single);
    bool init(bool requestRecord, Mode mode);

    int getArenaRoomMaxNum(int roomId);   // 0 for one that isn't listed; unused

private:
    void addTeamHeading();
    void leave() override;
    void openShop();
    void openMall();

    void onRecord(const CReadNetData& packet);
    void onPoints();
    void showHome();
    void addStanding();
    void showPage(int tab);
    void showEntrance();
    void removeEntrance();
    void onMatched();

    void onRoomsAdded(const CReadNetData& packet);
    void onMemberCount(const CReadNetData& packet);
    void onRoomState(const CReadNetData& packet);
    void refreshHall();
    void showRoom(const CReadNetData& packet);
    void onRoomClosed();
    void onBackFromMall() { m_opensProps = true; }

    Mode m_mode = Single;
    std::optional<PlayerArena> m_record;
    GetArenaRoom m_rooms;
    bool m_opensProps = false;

    Node *m_home = nullptr, *m_page = nullptr;
    int m_pageTab = -1;
    AthleticsMate* m_mate = nullptr;   // one of these two, outside a room
    AthleticsHall* m_hall = nullptr;
    WeakPtr<AthleticsRoom> m_room;
    WeakPtr<Node> m_stakeChoice;
};

// Follow a link or an invitation into a room; nothing while the arena or the dungeons' rooms are open.
void addAthleticsRoom(int roomId);
void joinAthleticsRoom(int roomId, AthleticsPanel::Mode mode);   // whether or not the arena is open to him
