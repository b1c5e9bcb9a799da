#pragma once

#include "ui/Rank/BillboardView.h"

// The rankings as the scene sees them. It asks for the boards, and shows its view when the first has come.
class BillboardController : public Node, public BillboardViewDelegate
{
public:
    static BillboardController* create(BillboardKind wanted = BillboardKind::Level);
    bool init(BillboardKind wanted);
    ~BillboardController() override;

    void askForBoard(const Billboard& board) override;
    void checkPlayer(const BillboardCell& player) override;
    void addFriend(const BillboardCell& player) override;
    void addArmy(const BillboardCell& army) override;
    void close() override { removeFromParent(); }

private:
    void onReply(const Billboard* board, const CReadNetData& packet);
    void onOverTime();

    BillboardModel m_model;
    BillboardView* m_view = nullptr;
    BillboardKind m_wanted = BillboardKind::Level;   // at the opening
};
