#pragma once

#include "ui/Army/ArmyRecords.h"
#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;
struct ArmyData;

// What the player can do with a member. An officer finds more here, for those below him.
class ArmyMemberBox : public GameWindow
{
public:
    static constexpr float RoomBelow = 100;   // for the posts of an appointment

    static ArmyMemberBox* create(const ArmyMemberData& member, const ArmyData& army, Handler<int> expelled);
    bool init(const ArmyMemberData& member, const ArmyData& army, Handler<int> expelled);

private:
    float addAction(int caption, const char* icon, Handler<UIGButton*> click);   // gives the icon's middle
    void chat();
    void challenge();
    void togglePosts();
    void mute();
    void expel();
    void onMuted();
    void onExpelled(const CReadNetData& packet);

    ArmyMemberData m_member;
    int m_ownPost = 0;
    Handler<int> m_expelled;
    int m_actions = 0;
    Point m_nextIcon;
    float m_postsX = 0;   // of the posts' middle
    Node* m_posts = nullptr;
};
