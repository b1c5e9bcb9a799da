/*
 * Holds the inscription window together: it owns the book, shows one page at a time beside the
 * tabs, and stands between the pages and the server. Replies arrive as notices; those about the
 * book's contents are written into it first, and then the page is told to redraw or is built anew.
 * Refining a whole set is a chain in which the stored order is sent, and sent again after a pause
 * when asked, until it is stopped. Changing the page always goes through show(), which keeps the
 * guide informed.
 */
#include "ui/Inscription/CInscription.h"

#include "common/Notices.h"
#include "common/nodes/Screen.h"
#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerInscribeArticleProto.pb.h"
#include "ui/Inscription/BookPages.h"
#include "ui/Inscription/RefiningPages.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/notices/BriefTip.h"

namespace
{
constexpr float PauseSeconds = 0.8f;

enum Element
{
    FirstTab = 801,
    FirstDetail = 804,
    // The areas of the two panels, 840 and 841; the numbers from FirstDetail on belong to single
    // pages of the book.
    LeftPanel = 840,
    RightPanel
};
}

void ShowInscriptionAuto()
{
    // The window shares its tag with other feature panels, so it does not open while one of them
    // stands.
    if (!isWindowOpen(SceneTag::FeaturePanel)) openInScene(CInscription::create(), SceneTag::FeaturePanel);
}

CInscription* CInscription::create()
{
    return created(new CInscription);
}

bool CInscription::init()
{
    const float width = getScreenWidth(), height = getScreenHeight();
    if (!GameWindow::init({width, height})) return false;
    announceEnd();
    putBackdrop(this);
    put(this, Sprite::create("Inscription/background.jpg")).center();
    m_tabs = put(this, Node::create());
    m_close = addCloseButton({}, "Inscription/closedown.jpg", "Inscription/closenormal.jpg");
    Placed(m_close).center().at(920, 599);

    tutorial().AddUI(this, GuideWindow::Inscriptions);
    const std::pair<int, Rect> areas[] = {
        {GuideElement::Close, {880, 560, 80, 80}},
        {LeftPanel, {67, 50, 420, 568}},
        {RightPanel, {493, 44, 420, 568}}};
    for (const auto& [element, rect] : areas)
        tutorial().AddUIElement(nullptr, this, rect, ElementKind::Area, GuideWindow::Inscriptions, element);

    // The listeners stand before the first request goes out, so that its reply finds them.
    listen(InscriptionNotice::Inscriptions, &CInscription::onInscriptions);
    listen(InscriptionNotice::WearInscription, &CInscription::onPlaced);
    listen(InscriptionNotice::ClearInscriptions, &CInscription::onCleared);
    listen(InscriptionNotice::RefineInscription, &CInscription::onRefined);
    listen(InscriptionNotice::RefineInscriptionSet, &CInscription::onSetRefined);
    listen(InscriptionNotice::Refused, &CInscription::onRefused);
    askWithin(PatienceSeconds, MessageId::Inscriptions);
    // Something has to stand until the reply comes, and later notices rely on m_page being set.
    InitScene(Main);
    return true;
}

// Pages

void CInscription::InitScene(MenuTag tag)
{
    // The return type must be written out, because the three branches give pointers to different
    // classes.
    show(tag, FirstTab + int(tag), [=, this]() -> InscriptionPage* {
        if (tag == Refining) return created(new InscriptionRefiningPage(this));
        if (tag == Sets) return created(new InscriptionSetPage(this));
        return created(new InscriptionMainPage(this));
    });
}

void CInscription::showDetail(int page)
{
    // The first tab stays lit, as a single page belongs to the book. Page 1 is guide element 804
    // and page 7 is 810.
    show(Main, FirstDetail + page - 1, [=, this] { return created(new InscriptionDetailPage(this), page); });
}

void CInscription::show(MenuTag tab, int guideElement, const std::function<InscriptionPage*()>& create)
{
    {
        // Holds the guide back until the end of this block, while the old page is gone and the new
        // one is not yet registered.
        const SuspendedGuide untilAllStands;
        if (m_page) m_page->removeFromParent();
        m_page = put(this, create());
        tutorial().AddUIElement(nullptr, m_page, ElementKind::Area, GuideWindow::Inscriptions, guideElement);
        addTabs(tab);
    }
    // Sent outside the block, when the guide is running again and can find the new page and tabs.
    tutorial().ReciveMsgWithObjects(ConditionType_Enum::WindowsChanged, GuideResultManager::Audience::Guides);
}

void CInscription::addTabs(MenuTag open)
{
    constexpr const char *Closed = "Inscription/tipsMenuNormal.png", *Open = "Inscription/tipsMenuDown.png";
    m_tabs->removeAllChildren();
    for (MenuTag tag : {Main, Refining, Sets})
    {
        UIGButton* tab = button(tag == open ? Open : Closed, Open, this, [=, this] { InitScene(tag); });
        // The open tab takes no touch, so a click cannot rebuild the page that is already shown.
        put(m_tabs, tab).anchor(0, 0).at(9, 480 - 118 * int(tag))->setEnableTouch(tag != open);
        // A tab's label is two texts in a row: tag 1 uses FirstTab + 2 and FirstTab + 3.
        const int firstLine = InscriptionText::FirstTab + 2 * int(tag);
        const Size size = tab->getContentSize();
        // The tab starts at 9 and its text must end before the left panel: if that began at 60, a
        // tab 80 wide would have 51 for it.
        const float room = std::min(size.width, InscriptionPage::LeftPanelX - 9);   // in sight
        auto write = [&](int line, float y, float anchor) {
            put(tab, FittedLine::create(room - 4, {label(text(line), 18, Bright)}))
                .anchor(0.5f, anchor)
                .at(room / 2, y);
        };
        // The first line stands upwards from 5 above the middle and the second hangs down from 5
        // below, which leaves 10 between them.
        write(firstLine, size.height / 2 + 5, 0);
        write(firstLine + 1, size.height / 2 - 5, 1);
    }
}

// Requests

void CInscription::beginRefiningSet(int setId, int mode)
{
    // The order is stored before the first send, because both that send and the later repeats read
    // it.
    m_setOrder = {setId, mode};
    AutoNextJingLianCallBack();
}

void CInscription::AutoNextJingLianCallBack()
{
    if (m_setOrder) tell(MessageId::RefineInscriptionSet, m_setOrder->setId, m_setOrder->mode);
}

void CInscription::StartToNextJingLian()
{
    // Without an order nothing is scheduled, so a reply that comes after the stop does not revive
    // the chain.
    if (m_setOrder) scheduleOnce(&CInscription::AutoNextJingLianCallBack, PauseSeconds);
}

void CInscription::StopNextJingLian()
{
    m_setOrder.reset();
    // Dropping the order alone is not enough: a new one begun within the 0.8 seconds would be sent
    // at once and again by the old timer.
    unschedule(&CInscription::AutoNextJingLianCallBack);
}

// Replies

void CInscription::readInscriptions(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::GetPlayerInscribeArtcle::GetPlayerInscribeArtcle>();
    // Adds to the book without clearing it, which lets the same reading serve the full list and a
    // single placement.
    for (const auto& entry : message.inscribelist())
        m_book.place(entry.page(), entry.position(), entry.level());
}

void CInscription::announce(int level) const
{
    if (const InscriptionLevel* record = m_book.table.GetInscriptionLvDataWithLv(level))
        showBriefTip(formatText(InscriptionText::Refined, record->name), Green);
}

void CInscription::onInscriptions(const CReadNetData& packet)
{
    // The reply is the full list, so positions it does not name must not survive from before.
    m_book.clear();
    readInscriptions(packet);
    InitScene(Main);
}

void CInscription::onPlaced(const CReadNetData& packet)
{
    readInscriptions(packet);
    // Comes after the reading, because the page draws from the book.
    m_page->onPlaced();
}

void CInscription::onCleared(const CReadNetData& packet)
{
    // If the number cannot be read nothing is cleared, but the page is redrawn all the same.
    if (int page; packet.read(page)) m_book.clear(page);
    m_page->onPlaced();
}

void CInscription::onRefined(const CReadNetData& packet)
{
    if (int level; packet.read(level)) announce(level);
}

void CInscription::onSetRefined(const CReadNetData& packet)
{
    // Announced only when the level rose: from 3 to 4 names level 4, while from 3 to 3 stays
    // silent. The levels are compared only after both were read.
    if (int before, after; packet.read(before, after) && after > before) announce(after);
    // Told whether or not the level rose, so that the page learns of an attempt without success
    // too.
    m_page->onSetRefined();
}

void CInscription::onRefused(const CReadNetData& packet)
{
    // The page knows which requests it makes, so the code is passed on to it unexplained.
    m_page->onRefused(packet.getErrCode());
}
