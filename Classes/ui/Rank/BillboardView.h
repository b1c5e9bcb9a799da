#pragma once

#include "ui/Rank/BillboardModel.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/lists/RecordList.h"

class Pager;
class TabRow;

// What the player wants of the rankings, beyond looking at them.
class BillboardViewDelegate
{
public:
    virtual void askForBoard(const Billboard& board) = 0;
    virtual void checkPlayer(const BillboardCell& player) = 0;
    virtual void addFriend(const BillboardCell& player) = 0;
    virtual void addArmy(const BillboardCell& army) = 0;
    virtual void close() = 0;

protected:
    ~BillboardViewDelegate() = default;
};

// Shows the model's board page by page, with the player's own rank beside it. A tab only asks for its board,
// and is marked when that has come. Model and delegate outlive it.
class BillboardView : public GameWindow
{
public:
    // Null without its layout.
    static BillboardView* createWithModel(const BillboardModel& model, BillboardViewDelegate& delegate);
    bool init() override;

    void resetView();   // the model has another board
    void close() override { m_delegate.close(); }

private:
    struct SideTab
    {
        UIGButton* button;
        Label* caption;
    };

    BillboardView(const BillboardModel& model, BillboardViewDelegate& delegate)
        : m_model(model),
          m_delegate(delegate)
    {}

    void write(int tag, int words);
    void addTabs();
    void addList();
    void switchGroup(BillboardTabType group);
    void markTabs();
    void showMyRank();
    void showPage(int page);

    void onGroupTab(int group);
    void onSideTab(int tab);
    void onView();
    void onAdd();
    void onMyRank();

    const BillboardModel& m_model;
    BillboardViewDelegate& m_delegate;
    BillboardTabType m_group = PlayerBoards;
    TabRow* m_groupTabs = nullptr;
    std::vector<SideTab> m_sideTabs;
    RecordList<BillboardCell>* m_list = nullptr;
    Pager* m_pager = nullptr;
    Node* m_myRank = nullptr;
};
