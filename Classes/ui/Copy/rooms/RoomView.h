#pragma once

#include "ui/Copy/rooms/RoomRecords.h"
#include "ui/Shell/menus/BottomMenu.h"
#include "ui/widgets/frames/GameWindow.h"

class RoomSeat;

// A room in which up to three players gather, for a dungeon or the arena: their seats, and a panel with the
// buttons of the player's role, which makes room while the bottom menu is unfolded. It sends nothing itself:
// who derives from it asks the server, and tells it what that says.
class RoomView : public GameWindow
{
public:
    static constexpr int Seats = 3;

    void onEnter() override;
    void onExit() override;
    void update(float) override;

protected:
    struct Look
    {
        Rect panel;
        float nameRise, captainRise;   // of a seat
    };

    static Sprite* createBackground();   // as large as the room, with or without its picture
    bool init(int roomId, bool isCaptain, const Look& look);

    RoomSeat* addMember(const RoomPlayer& member);   // on the first free seat; null when he gets none
    void setStatus(int playerId, int status);        // 1: he is ready
    void onLeft(const CReadNetData& packet);         // a member has left, or the player was thrown out

    bool isCaptain() const { return m_isCaptain; }
    bool areAllReady() const;   // but for the player himself
    bool isSearching() const { return m_isSearching; }
    void setSearching(bool searching);   // for opponents; meanwhile nobody starts, cancels or invites
    void showReady(bool ready);          // which of his two buttons a member sees
    void closeAsKicked();

    virtual void start() = 0;
    virtual void sayReady(bool ready) = 0;
    virtual void kick(int playerId) = 0;
    virtual void invite() = 0;
    virtual void leave() = 0;   // by the close button
    virtual void onDetailsBack() {}
    virtual Node* createVacancy(int seat) { return nullptr; }   // what is seen while nobody sits there

    Node* m_details = nullptr;   // for the panel's middle, in the room's own space
    Rect m_buttonBox;
    UIGButton *m_start = nullptr, *m_ready = nullptr, *m_cancel = nullptr, *m_invite = nullptr;

private:
    struct Member
    {
        RoomPlayer record;
        RoomSeat* seat = nullptr;   // null when none was free
    };

    void addPanel(int roomId);
    void addButtons();
    void addSeparator();
    Member* findMember(int playerId);
    bool isTaken(int seat) const;
    void showRoles();
    void foldPanel(bool folded);

    Look m_look{};
    std::vector<Member> m_members;
    bool m_isCaptain = false, m_saidReady = false, m_isSearching = false;

    Node *m_panel = nullptr, *m_buttons = nullptr;
    Node* m_vacancies[Seats] = {};
    BottomMenu* m_menu = nullptr;
    std::optional<BottomMenu::State> m_menuState;   // the last in which it moved
};
