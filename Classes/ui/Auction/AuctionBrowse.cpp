/*
 * Gathers a search in m_filter and sends it to the server page by page. A category is searched at
 * once, a quality goes into the filter and waits for the next request, and a range of levels stays
 * in its chooser until Search reads it. Every request passes through requestSaleInfoByPage, which
 * adds the name as it stands in the field and also serves the list as its handler. The list draws
 * on a record that belongs to the panel, and updateAuctionBrowseList refreshes it.
 */
#include "ui/Auction/AuctionBrowse.h"

#include "net/requests/TradeRequests.h"
#include "ui/Auction/AuctionClassify.h"
#include "ui/Auction/AuctionNotices.h"
#include "ui/Auction/AuctionPanel.h"
#include "ui/Auction/AuctionPieces.h"
#include "ui/Auction/OfferList.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
using Choices = AuctionDropDownList;

float barHeight()
{
    return pictureSize("commonBG01.png").height + 10;
}
}

void AuctionFilter::request(EItemType kind, int page, const std::string& name) const
{
    // Both functions take the same arguments, so the kind decides only which one is called.
    // Anything but equipment is searched as a prop.
    const auto send = kind == EItemType::Equipment ? NET_RequestEquipSaleInfo : NET_RequestPropSaleInfo;
    send(page, type, quality, levelFrom, levelTo, detail, name);
}

AuctionBrowse* AuctionBrowse::create(AuctionPanel* panel, EItemType kind)
{
    return created(new AuctionBrowse, panel, kind);
}

bool AuctionBrowse::init(AuctionPanel* panel, EItemType kind)
{
    m_kind = kind;
    setContentSize(auction::PageSize);
    const auto [width, height] = getContentSize();
    const float top = height - 2;
    // Needed before the name field and the choosers are added, which place themselves by it.
    m_barMiddle = top - barHeight() / 2;
    putBox(this, {0, top - barHeight() - 2, width, barHeight() + 4});
    putBox(this, {2, top - barHeight(), width - 4, barHeight()}, "commonBG01.png");
    addNameField();
    addChooser(Choices::Levels, 241);
    addChooser(Choices::Qualities, 431);
    const Size narrow = buttonSize(0.6f);
    put(this,
        Line::create(
            {textButton(
                 text(AuctionText::Search), {this, &AuctionBrowse::onSearchButtonButton}, {18}, narrow),
             textButton(text(AuctionText::Reset), {this, &AuctionBrowse::onResetButtonButton}, {18}, narrow)},
            10))
        .anchor(0, 0.5f)
        .at(621, m_barMiddle);

    putBox(this, {0, 0, 270, 50});
    putBox(this, {2, 2, 266, 46}, "BottomBoard2.png");
    put(this, AmountLabel::createPurse(Money::gold(), {.fontSize = 18})).anchor(0, 0.5f).at(50, 25);
    put(putBox(this, {0, 60, 270, 360}), m_categories = AuctionClassify::create(kind));
    // Touches the name field, the categories and both choosers, so it can't run before they exist.
    // It also gives the choosers' captions, created empty, their first words.
    onResetButtonButton();

    // Must be a reference and not a copy: the list is given its address, which has to stay good
    // after init returns.
    const GetSaleInfo& found =
        kind == EItemType::Equipment ? panel->getGetSaleInfo() : panel->getGetSalePropInfo();
    m_list = AuctionBrowseList::create(panel, &found, {this, &AuctionBrowse::requestSaleInfoByPage});
    put(putBox(this, {280, 0, 600, 420}), m_list);

    listen(AuctionNotice::Chosen, &AuctionBrowse::__chosseIndex);
    listen(AuctionNotice::ChoiceClosed, &AuctionBrowse::__chosseExit);
    listen(AuctionNotice::CategoryChosen, &AuctionBrowse::searchCategory);
    return true;
}

void AuctionBrowse::addNameField()
{
    const float height = barHeight() - 8;
    const Rect box{6, m_barMiddle - height / 2, 225, height};
    putBox(this, box);
    m_name = InputTextField::textFieldWithPlaceHolder(text(AuctionText::NamePlaceholder), "Arial", 18);
    put(this, m_name).anchor(0, 0.5f).at(box.x + 4, m_barMiddle).color(Pale);
    m_name->setLimitNum(12);
    m_name->setInputLimitSize({box.width - 8, box.height - 8});
    const Rect field = m_name->boundingBox();
    m_name->setDefaultRect({field.x, field.y - 10, box.width, box.height});
}

void AuctionBrowse::addChooser(Kind kind, float x)
{
    const float height = pictureSize("Auction/BoxFrame.png").height + 4;
    const Rect box{x, m_barMiddle - height / 2, 180, height};
    const Point right{box.right() - 2, m_barMiddle};
    putBox(this, box, "Auction/BoxFrame.png");
    // Captures by value, as the button calls it long after this method has returned.
    auto open = [=, this] { openChoices(kind, {box.x, box.y + 2}); };
    put(this, button("Auction/ButtonNormal.png", "Auction/ButtonSelect.png", this, open))
        .anchor(1, 0.5f)
        .at(right);
    // The highlight lies over the button with the picture of its pressed state, so the button
    // looks held down while the list is open. It also serves as the mark by which __chosseIndex
    // finds the chooser.
    Chooser& chooser = m_choosers[kind];
    chooser.highlight = put(this, Node::create()).at(right);
    put(chooser.highlight, Sprite::create("Auction/ButtonSelect.png")).anchor(1, 0.5f);
    chooser.caption = put(this, label("")).anchor(0, 0.5f).at(x + 20, m_barMiddle);
}

void AuctionBrowse::openChoices(Kind kind, Point corner)
{
    Node* list = Choices::create(kind, m_choosers[kind].index);
    // Without a list the highlight must stay hidden, or a choice from the other list would be
    // taken for this kind too.
    if (!list) return;
    m_choosers[kind].highlight->setVisible(true);
    // Hangs the list down from the corner: with the corner at 380 and a list 200 high, its lower
    // edge is at 180.
    put(this, list).anchor(0, 0).at(corner.x, corner.y - list->getContentSize().height);
}

void AuctionBrowse::__chosseIndex(int index)
{
    for (Kind kind : {Choices::Levels, Choices::Qualities})
    {
        Chooser& chooser = m_choosers[kind];
        // The notice brings an index but not the kind it belongs to. The chooser whose highlight
        // is visible is the one with the open list; the other keeps its choice.
        if (!chooser.highlight->isVisible()) continue;
        chooser.index = index;
        const Choices::Choice& choice = Choices::choicesOf(kind)[chooser.index];
        chooser.caption->setText(text(choice.text));
        chooser.caption->setColor(choice.color);
        // Entry 0 stands for no limit and is sent as Any, while entry 3 is sent as quality 3.
        // Levels aren't put into the filter here.
        if (kind == Choices::Qualities) m_filter.quality = chooser.index ? chooser.index : AuctionFilter::Any;
    }
}

void AuctionBrowse::__chosseExit(int index)
{
    // Comes first, because it looks for a visible highlight and would find none after the loop
    // below.
    __chosseIndex(index);
    for (Chooser& chooser : m_choosers) chooser.highlight->setVisible(false);
}

void AuctionBrowse::onSearchButtonButton()
{
    // The only place where chosen levels reach the filter. Turning a page after a new choice
    // therefore keeps to the old range, and the pages of one search stay consistent.
    const Choices::Choice& levels = Choices::choicesOf(Choices::Levels)[m_choosers[Choices::Levels].index];
    m_filter.levelFrom = levels.levelFrom;
    m_filter.levelTo = levels.levelTo;
    requestSaleInfoByPage(1);
}

void AuctionBrowse::onResetButtonButton()
{
    m_name->clearContent();
    m_categories->clearChoice();
    // Back to any type, detail and quality, and levels 0 to 500. No request is sent, so the list
    // keeps what it shows.
    m_filter = {};
    for (auto [kind, name] :
         {std::pair{Choices::Levels, AuctionText::Level}, {Choices::Qualities, AuctionText::Quality}})
    {
        Chooser& chooser = m_choosers[kind];
        chooser.index = 0;
        // A reset chooser shows its own name, not the words of entry 0, although its index is 0.
        chooser.caption->setText(text(name));
        chooser.caption->setColor(Pale);
        chooser.highlight->setVisible(false);
    }
}

void AuctionBrowse::searchCategory(int type, int detail)
{
    // For equipment, a category that is already in the filter isn't requested again; for props it
    // is, from page 1. After a reset the filter holds Any, so the same category of equipment
    // counts as new.
    if (m_kind == EItemType::Equipment && type == m_filter.type && detail == m_filter.detail) return;
    m_filter.type = type;
    m_filter.detail = detail;
    requestSaleInfoByPage(1);
}

void AuctionBrowse::requestSaleInfoByPage(int page)
{
    m_filter.request(m_kind, page, m_name->getTextContent());
}

void AuctionBrowse::updateAuctionBrowseList()
{
    m_list->updateBrowseList();
    // A new page would otherwise open at the place to which the last one had been scrolled.
    m_list->scrollToTop();
}
