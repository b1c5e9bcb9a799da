/*
 * Builds the parts that the pages of the inscription window share: the two panels, a list with its
 * captions, rows of bonuses and the framed picture of a book page. A page has to call putPanels
 * before putHint, which measures against the stored panels, and to make its list before
 * putListCaptions, which looks whether there is one. What it shows comes from the window's book
 * and the table inside that. Changes of the bag lead to a recount, and the free functions turn the
 * code of a refused request into a reason and a tip.
 */
#include "ui/Inscription/InscriptionPage.h"

#include "common/Notices.h"
#include "game/guide/GuideResultManager.h"
#include "net/common/PacketHead.h"
#include "ui/Activities/small/NotEnoughGuide.h"
#include "ui/Inscription/CInscription.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
// Page 1 gets the first number and page 7 the sixth after it, so the two runs are 820 to 826 and
// 830 to 836 and don't meet.
enum Element   // seven of each
{
    FirstFilledPage = 820,
    FirstPage = 830
};
}

std::string bonusText(const InscriptionBonus& bonus)
{
    return formatText("%s+%d", GetAttributeName(bonus.type), bonus.value);
}

int reasonOf(int code, MessageId::Id request)
{
    // All but the last two digits of a code name the request: for a request 1234 the codes 123400
    // to 123499 pass, and others give 0.
    return code / 100 == request ? errorOfCode(code) : 0;
}

void showRefiningRefusal(int reason)
{
    // Reasons 1 to 5 have their texts in the same order, so reason 3 shows text 1682 + 3 - 1 =
    // 1684. The other reasons without a line here, and 0, show nothing and are left to the caller.
    if (reason >= NothingToRefine && reason <= NoRoom)
        showBriefTip(text(InscriptionText::NothingToRefine + reason - RefiningRefusal::NothingToRefine));
    if (reason == NoInk) NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Mithril, text(InscriptionText::NeedsInk));
    if (reason == NoSilver)
        NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE::Silver, text(InscriptionText::NeedsSilver));
}

InscriptionPage::InscriptionPage(CInscription* window) : m_window(window)
{
    for (auto notice : {UiNotice::ItemAdded, UiNotice::ItemModified, UiNotice::ItemGone})
        listen(notice, &InscriptionPage::recountSoon);
}

const InscriptionBook& InscriptionPage::getBook() const
{
    return m_window->getBook();
}

void InscriptionPage::putPanels(const std::string& left, const std::string& right)
{
    m_leftPanel = getNodeRect(putPicture(this, "Inscription/" + left).at(LeftPanelX, 50));
    m_rightPanel = getNodeRect(putPicture(this, "Inscription/" + right).at(493, 44));
}

void InscriptionPage::putHint(Node* parent, int hint, Color3 color, Point place)
{
    // A place left of the right panel belongs to the left one. The line may then run to 5 short of
    // that panel's right edge.
    const Rect& panel = place.x < m_rightPanel.x ? m_leftPanel : m_rightPanel;
    put(parent, FittedLine::create(panel.right() - 5 - place.x, {label(text(hint), 18, color)})).at(place);
}

UIGButton* InscriptionPage::pageButton(int caption, Handler<UIGButton*> click)
{
    return textButton(text(caption), std::move(click), {18, Bright});
}

// Lists

TableView* InscriptionPage::putList(const Rect& view, int rows, MakeRow makeRow)
{
    if (rows == 0) return nullptr;
    m_list =
        TableView::create(rows, view.width, view.height, view.width, 40, TableView::Vertical, this, makeRow);
    put(this, m_list).at(view.x, view.y);
    showBar(m_list);
    return m_list;
}

void InscriptionPage::showBar(TableView* list)
{
    list->SetShowScrollBarEx(true, "Inscription/tableviewline.png", "Inscription/tableviewsel.png");
}

TableView* InscriptionPage::putLevels(const Rect& view, const std::vector<int>& levels)
{
    // The copy of the levels goes into the function, which makes rows after this call has ended.
    // Each level must have a record, as the row reads it unchecked.
    return putList(view, int(levels.size()), [=, this](int row, bool selected) {
        const InscriptionLevel* record = getTable().GetInscriptionLvDataWithLv(levels[row]);
        Node* cell = createListRow(record->name, selected);
        const int owned = GetItemThingNumWithItemID(record->id);
        put(cell, label(std::to_string(owned), 18, {255, 255, 172})).anchor(0, 0).at(252, 11);
        return cell;
    });
}

void InscriptionPage::putListCaptions(int heading, int hint)
{
    // Centred on 136 with 112 of width, the heading stays between 80 and 192.
    put(this, FittedLine::create(2 * (136 - 80), {label(text(heading), 22, Brass)}))
        .anchor(0.5f, 0)
        .at(136, 482);
    if (m_list) put(this, label(text(hint), 25, Brass)).at(257, 48);
}

Node* InscriptionPage::createListRow(const std::string& name, bool selected)
{
    Node* cell = Node::create();
    putPicture(cell, selected ? "Inscription/viewselect.png" : "Inscription/viewnormal.png");
    put(cell, label(name, 18, {255, 255, 172})).anchor(0, 0).at(10, 11);
    return cell;
}

void InscriptionPage::recount()
{
    if (m_list) m_list->UpdataCell();
}

TableView* InscriptionPage::putBonuses(
    Node* parent, const Rect& view, std::vector<InscriptionBonus> bonuses, float left, float right)
{
    // The bonuses are copied too, since rows may be made when the caller's vector is gone.
    auto makeRow = [=](int row) {
        Node* cell = Node::create();
        put(cell, label(GetAttributeName(bonuses[row].type), 18, Green)).anchor(0, 0).at(left, 6);
        put(cell, label(formatText("+%d", bonuses[row].value), 18, Green)).anchor(1, 0).at(right, 6);
        return cell;
    };
    const int rows = int(bonuses.size());
    TableView* table = TableView::create(
        rows, view.width, view.height, view.width, 32, TableView::Vertical, parent, makeRow);
    return put(parent, table).at(view.x, view.y);
}

Placed<Label> InscriptionPage::putNoBonus(Node* parent, Point at)
{
    return put(parent, label(text(InscriptionText::NoBonus), 18, Green)).anchor(0.5f, 0).at(at);
}

// The frame of a page is red for a set, and otherwise has a green segment for each inscription.
void InscriptionPage::putPageFrame(Node* parent, Point corner, int page, Handler<UIGButton*> click)
{
    Node* frame = put(parent, Node::create()).at(corner);
    auto addPicture = [=](const std::string& name) {
        return putPicture(frame, "Inscription/" + name + ".png");
    };
    addPicture("frameblack");
    // Red replaces the green segments: a complete set shows no single positions. Positions count
    // from 1 but the pictures from 0, so position 3 shows framegreen2.
    if (getBook().findSet(page))
        addPicture("frameRed");
    else
        for (int position = 1; position <= InscriptionBook::Positions; ++position)
            if (getBook().isTaken(page, position)) addPicture(formatText("framegreen%d", position - 1));
    addPicture("no").anchor(1, 0).at(55, -34);
    addPicture(std::to_string(page)).at(55, -34);
    // Without a handler the same frame is a mere picture, and the page can't be tapped.
    if (click)
        put(frame, createButton("Inscription/frame.png", "Inscription/frame.png", click)).anchor(0, 0);
    else
        addPicture("frame");

    auto showToGuide = [&](Element first) {
        tutorial().AddUIElement(
            nullptr, frame, Size{88, 88}, ElementKind::Slot, GuideWindow::Inscriptions, first + page - 1);
    };
    // Page 3 registers as 832, and also as 822 once it holds an inscription, so the guide can
    // point at either kind.
    showToGuide(FirstPage);
    if (!getBook().getPage(page).empty()) showToGuide(FirstFilledPage);
}
