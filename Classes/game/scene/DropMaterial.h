#pragma once

#include "engine/scene/Node.h"

class Player;
class Sprite;

std::string getDropIconFile(int itemId, int number);   // money looks like more when it is more

// Something that a monster has dropped. It flies out, lies on the ground until the hero walks over it, and
// flies to whom the server gives it.
class DropMaterial : public Node
{
public:
    static DropMaterial* create(int id, int itemId, int number, bool isPublic, Point from, Point to);
    bool init(int id, int itemId, int number, bool isPublic, Point from, Point to);

    int GetID() const { return m_id; }
    int GetItemID() const { return m_itemId; }
    int GetNum() const { return m_number; }       // unused
    bool IsPublic() const { return m_public; }    // every player may pick it up for himself
    bool IsDrop() const { return m_requested; }   // the server has been asked for it, even if it refused
    Point GetDropPos() const { return m_landing; }

    void SendMsgForPick();   // unless the answer is on its way
    void StartPick(const Player* picker);
    void PickFaildDelayTime();   // in a second it may be asked for again

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

private:
    void flyTo(Point target, Handler<Node*> onArrival);
    void bob(float seconds, float height);
    void DropEnd();
    void TouchEnd() { bob(0.3f, 20); }
    void PickEnd() { removeFromParent(); }
    void PickFaildDelayTimeCallBack() { m_landed = true; }

    int m_id = 0, m_itemId = 0, m_number = 0;
    bool m_public = false, m_landed = false, m_requested = false, m_awaited = false;
    Point m_landing;
    Sprite* m_icon = nullptr;
};
