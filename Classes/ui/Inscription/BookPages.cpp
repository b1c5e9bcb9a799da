/*
 * Draws the inscription book, as an overview of the pages with their total bonuses and as a single
 * page with the inscriptions that fit on it. Both read the book held by the window and never
 * change it themselves. Placing and clearing are sent as requests; once the window has taken a
 * reply into the book it calls onPlaced, and the page redraws from there. A refusal arrives
 * through onRefused instead and leaves the drawing as it is.
 */
#include "ui/Inscription/BookPages.h"

#include "net/Requests.h"
#include "ui/Inscription/CInscription.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/notices/RefusalText.h"
#include "ui/widgets/texts/TextHelpers.h"

bool InscriptionMainPage::init()
{
    constexpr Point Frames[] = {{227, 255}, {233, 410}, {363, 324}, {371, 170},
                                {226, 103}, {79, 174},  {93, 331}};
    putPanels("framebg.jpg", "effectbg.jpg");
    for (int page = 1; page <= InscriptionBook::Pages; ++page)
    {
        auto turnTo = [window = m_window, page] { window->showDetail(page); };
        // Pages count from 1 and the points from 0, so page 1 stands at {227, 255}. The array
        // needs a point for each page of the book.
        putPageFrame(this, Frames[page - 1], page, {m_window, turnTo});
    }

    // The title may run from 551 to 5 before the close button and is fitted into that.
    put(this,
        FittedLine::create(m_window->getCloseX() - 5 - 551, {label(text(InscriptionText::Title), 25, Brass)}))
        .at(551, 576);
    put(this, label(text(InscriptionText::Totals), 18, Brass)).anchor(0, 0).at(656, 536);
    if (const auto totals = getBook().getTotals(); totals.empty())
        putNoBonus(this, {700, 324});
    else
        showBar(putBonuses(this, {562, 76, 292, 454}, totals, 8, 270));
    return true;
}

void InscriptionMainPage::onPlaced()
{
    // Building the overview anew also brings the totals up to date. It removes this page, so
    // nothing may use the page after the call.
    m_window->InitScene(CInscription::Main);
}

// One page

bool InscriptionDetailPage::init(int page)
{
    // Set before onPlaced is called below, which draws the page with this number.
    m_page = page;
    putPanels("zhuyeframebgleft.jpg", "zhuyeframebgright.jpg");
    for (Point corner : {Point{142, 467}, {577, 364}, {577, 213}})
        putPicture(this, "Inscription/tittleframe.png").at(corner);
    put(this, label(text(InscriptionText::Fitting), 18, Brass)).anchor(0.5f, 0).at(264, 493);
    put(this, label(text(InscriptionText::PageGives), 18, Brass)).anchor(0.5f, 0).at(699, 390);

    // Kept because a double click reports only a row, and onPlace looks up the level by it.
    m_levels = getTable().getLevelsThatFit(page);
    if (TableView* list = putLevels({80, 172, 352, 280}, m_levels))
        list->SetDoubleClickCallBack(0.5f, &InscriptionDetailPage::onPlace);
    putHint(this, InscriptionText::PlacingHint, {214, 179, 71}, {93, 135});
    // Bound to the window and not to this page, which InitScene removes while the click is being
    // handled.
    const Handler<UIGButton*> back{m_window, [window = m_window] { window->InitScene(CInscription::Main); }};
    put(this, pageButton(InscriptionText::Back, back)).at(177, 64);

    // Holds what depends on the book's contents; onPlaced empties it and leaves the list on the
    // left untouched.
    m_details = put(this, Node::create());
    onPlaced();
    return true;
}

void InscriptionDetailPage::onPlaced()
{
    m_details->removeAllChildren();
    putPageFrame(m_details, {660, 464}, m_page);
    showOwnBonuses();
    showSetBonuses();
    put(m_details, pageButton(InscriptionText::ClearPage, {this, &InscriptionDetailPage::onClear}))
        .at(612, 54)
        ->setEnableTouch(!getBook().getPage(m_page).empty(), true);
}

void InscriptionDetailPage::showOwnBonuses()
{
    constexpr float Top = 343, RowHeight = 32;
    float y = Top;
    for (const InscriptionBook::Entry& entry : getBook().getPage(m_page))
    {
        const InscriptionLevel* record = getTable().GetInscriptionLvDataWithLv(entry.level);
        // An unknown level takes up no line. Three known entries stand at 343, 311 and 279.
        if (!record) continue;
        put(m_details, label(record->name, 18, Green)).anchor(0, 0).at(585, y);
        // The attribute ends at 774 and its value starts there, so the two meet whatever their
        // lengths.
        put(m_details, label(GetAttributeName(record->bonus.type), 18, Green)).anchor(1, 0).at(774, y);
        put(m_details, label(formatText("+%d", record->bonus.value), 18, Green)).anchor(0, 0).at(774, y);
        y -= RowHeight;
    }
    // The height is unchanged only if no line was written, which covers an empty page and one with
    // unknown levels alike.
    if (y == Top) putNoBonus(m_details, {700, 324});
}

void InscriptionDetailPage::showSetBonuses()
{
    const InscriptionSet* set = getBook().findSet(m_page);
    // A set without bonuses is treated like no set, in the title as well as below it.
    const bool gives = set && !set->bonuses.empty();
    put(m_details, label(gives ? set->name : text(InscriptionText::NoSet), 18, Brass))
        .anchor(0.5f, 0)
        .at(699, 239);
    if (gives)
        putBonuses(m_details, {577, 124, 292, 96}, sumByType(set->bonuses), 8, 238);
    else
        putNoBonus(m_details, {700, 160});
}

void InscriptionDetailPage::onPlace(int row)
{
    // Position 0 means that the page is full. Owning the inscription is checked first, so a player
    // who lacks it on a full page is told just that.
    const int level = m_levels[row], position = getBook().findFreePosition(m_page);
    if (GetItemThingNumWithItemID(getTable().GetItemIDWithLv(level)) < 1)
        showBriefTip(text(InscriptionText::NotOwned));
    else if (!position)
        showBriefTip(text(InscriptionText::PageFull));
    else
        askWithin(CInscription::PatienceSeconds, MessageId::WearInscription, level, m_page, position);
}

void InscriptionDetailPage::onClear()
{
    askWithin(CInscription::PatienceSeconds, MessageId::ClearInscriptions, m_page);
}

void InscriptionDetailPage::onRefused(int code)
{
    // The same code means different things for different messages, so the pair is looked up; a
    // pair that is not listed shows no tip.
    constexpr RefusalText Refusals[] = {
        {{MessageId::WearInscription, 1}, InscriptionText::DoesNotFit},
        {{MessageId::WearInscription, 2}, InscriptionText::CannotPlace},
        {{MessageId::ClearInscriptions, 1}, InscriptionText::PageEmpty},
        {{MessageId::ClearInscriptions, 2}, InscriptionText::NoRoomToClear}};
    if (const auto reason = findRefusal(Refusals, code)) showBriefTip(*reason);
}
