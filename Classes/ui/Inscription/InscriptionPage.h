#pragma once

#include "net/MessageIds.h"
#include "ui/Inscription/InscriptionTable.h"
#include "ui/Inscription/InscriptionTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/texts/FittedLine.h"

class CInscription;
class TableView;

// What the inscription window shows beside its tabs: two panels, mostly a list and the details of its choice.
class InscriptionPage : public Node
{
public:
    explicit InscriptionPage(CInscription* window);

    virtual void onPlaced() {}   // or cleared
    virtual void onSetRefined() {}
    virtual void onRefused(int code) {}

    static constexpr float LeftPanelX = 67;

protected:
    using MakeRow = std::function<Node*(int row, bool selected)>;

    const InscriptionBook& getBook() const;
    const InscriptionTable& getTable() const { return getBook().table; }

    void putPanels(const std::string& left, const std::string& right);
    void putHint(Node* parent, int hint, Color3 color, Point place);   // up to its panel's edge
    TableView* putList(const Rect& view, int rows, MakeRow makeRow);   // null without rows
    TableView* putLevels(const Rect& view, const std::vector<int>& levels);
    void putListCaptions(int heading, int hint);   // the hint only under a list
    static Node* createListRow(const std::string& name, bool selected);

    // A row for each bonus: the attribute from `left`, and the value up to `right`.
    static TableView* putBonuses(
        Node* parent, const Rect& view, std::vector<InscriptionBonus> bonuses, float left, float right);
    static Placed<Label> putNoBonus(Node* parent, Point at);
    void putPageFrame(Node* parent, Point corner, int page, Handler<UIGButton*> click = {});

    virtual void recount();   // shows anew what the bag has

    static void showBar(TableView* list);
    static UIGButton* pageButton(int caption, Handler<UIGButton*> click);

    CInscription* const m_window;   // its parent

private:
    void recountSoon()   // at `ItemGone` the item is still in the bag
    {
        scheduleOnce(&InscriptionPage::recount, 0);
    }

    TableView* m_list = nullptr;
    Rect m_leftPanel, m_rightPanel;
};

std::string bonusText(const InscriptionBonus& bonus);   // "HP+120"

// The errors of RefineInscription and RefineInscriptionSet alike.
enum RefiningRefusal
{
    NothingToRefine = 1,
    FailedAndLost,
    FailedAndFell,
    Failed,
    NoRoom,
    NothingLeft,   // of the inscription, or to be done for the set
    NoInk,
    NoSilver,
    SetOwned
};
int reasonOf(int code, MessageId::Id request);   // 0 for the code of another request
void showRefiningRefusal(int reason);            // of those that both have in common
