#pragma once

#include "ui/widgets/lists/RecordList.h"

class InputTextField;
class UIGButton;

// A hall of rooms, for dungeons or the arena: their cards, three in a row, over a bar with which the player
// enters one by its number, joins any, or makes a new one. It is a page of a window on the whole screen.
class RoomHall : public Node
{
public:
    // Where the pictures of its cards lie, how far the empty ones overlap, and which share of its height the
    // enter button has.
    bool init(const std::string& cardFolder, float emptyOverlap, float enterShare = 1);
    void setRooms(std::vector<int> roomIds);   // the scrolling and a typed number stay

protected:
    virtual void fillCard(Node* card, int roomId) = 0;
    virtual void enter(int roomId) = 0;
    virtual void joinAny() = 0;
    virtual void createRoom() = 0;

    static constexpr Size UsualCard{294, 160};
    static Node* createNumber(int roomId);   // for a card
    UIGButton* m_createButton = nullptr;

private:
    void addBar(float width, float enterShare);
    void putEmptyCards(int rowsOfRooms);
    void enterTyped();

    std::string m_emptyCard;
    float m_emptyOverlap = 0;
    RecordList<int>* m_cards = nullptr;
    Node* m_emptyCards = nullptr;
    InputTextField* m_number = nullptr;
};
