#pragma once

#include "ui/Friends/Friend.h"
#include "ui/Friends/PlayerSummary.h"
#include "ui/widgets/lists/RecordList.h"

class Label;

// A page of the friend window: a list of players, and beside it the details of the chosen one. It shows a
// copy of its list, so that nobody changes places under the player's finger.
class PlayerPage : public Node
{
public:
    bool init(FRIENDFLAG list);

    void afriendApplyButtonCallBack();   // opens the applications; no button leads there; unused

protected:
    virtual std::vector<PlayerSummary> getPlayers() const = 0;

    void addFriendButton();   // with the count
    void reload();

private:
    void addFrames();
    void fillRow(ListRow* row, const PlayerSummary& player);
    void onRow(const PlayerSummary& player);
    void chosseFriend(int index);
    void updateItem();
    float addPortrait(const PlayerSummary& player);   // gives its lower end
    void addButtonCallBack();
    void openOverWindow(Node* dialog);

    FRIENDFLAG m_flag = FRIENDFLAG_GOOD;
    RecordList<PlayerSummary>* m_list = nullptr;
    Node* m_details = nullptr;
    Label* m_count = nullptr;
};
