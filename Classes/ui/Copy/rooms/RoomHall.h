#pragma once

#include "ui/widgets/lists/RecordList.h"

class InputTextField;
class UIGButton;

// A hall of rooms, for dungeons or the arena: their cards, three in a row, over a bar with which the player
// enters one by its number, joins any, or makes a new one. It is a page of a window on the whole screen.
class RoomHall : public Node
{
public:
    // Where the pictures of its cards lie, and which share of its height the enter button has.
    bool init(const std::string& cardFolder, float enterShare = 1);
    void setRooms(std::vector<int> roomIds);   // the scrolling and a typed number stay

protected:
    virtual void fillCard(Node* card, int roomId) = 0;
    virtual void enter(int roomId) = 0;
    virtual void joinAny() = 0;
    virtual void createRoom() = 0;

    static Node* createNumber(int roomId);   // for a card
    UIGButton* m_createButton = nullptr;
    float m_emptyShift = 0;   // of the empty cards, more with each column

private:
    void addBar(float width, float enterShare);
    void fillPlace(ListRow* place, int roomId);
    void enterTyped();

    std::string m_emptyCard;
    RecordList<int>* m_cards = nullptr;
    InputTextField* m_number = nullptr;
};
