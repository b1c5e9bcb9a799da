/*
 * Runs the two pages for refining: one makes a single attempt on a chosen inscription, with an
 * additive if wanted, and the other works on a whole set step by step. On both, the choice of a
 * row empties and refills m_details, while the list beside it stays. A tap on a button sends a
 * request or starts an order in the window, and the outcome comes back through onRefused or
 * onSetRefined. The choice of additive is kept by the window, not by the page.
 */
#include "ui/Inscription/RefiningPages.h"

#include "game/items/ItemInfo.h"
#include "net/Requests.h"
#include "ui/Inscription/CInscription.h"
#include "ui/widgets/buttons/CheckBox.h"
#include "ui/widgets/items/BagItemButton.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/notices/BriefTip.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
// The additives have neighbouring ids, so choice 0 is item 2050161 and choice 1 is 2050162.
constexpr int Ink = 2050160, FirstAdditive = 2050161;
// Sent in place of choice 0 or 1 when no additive is to be used.
constexpr int NoAdditive = 2;
constexpr int WorkingBoxTag = 108;
constexpr Rect ListView{81, 73, 352, 400};

// A check box with its tick in the corner.
CheckBox* createTick(const char* box, const char* tick)
{
    Sprite* mark = Sprite::create(tick);
    CheckBox* check = CheckBox::create(Sprite::create(box), mark);
    // Null when the box can't be made; the callers then leave it out.
    if (!check) return nullptr;
    Placed(mark).anchor(0, 0).at(0, 0);
    check->setSound(Sound::Click);
    return check;
}
}

bool InscriptionRefiningPage::init()
{
    putPanels("jinglianleft.jpg", "jinglianright.jpg");
    m_levels = getTable().getLevels();
    TableView* list = putLevels(ListView, m_levels);
    if (list) list->SetClickCallBack(&InscriptionRefiningPage::onLevel);
    putListCaptions(InscriptionText::Levels, InscriptionText::ChooseLevel);

    // showLevel empties and fills this node, so it has to exist first. If the table has no level
    // 1, the details stay empty.
    m_details = put(this, Node::create());
    showLevel(1);
    addAdditiveChoice();
    return true;
}

void InscriptionRefiningPage::addAdditiveChoice()
{
    CInscription::Additive& additive = m_window->getAdditive();
    CheckBox* use =
        createTick("PublicResource/CheckBox/CheckBoxDisable.png", "PublicResource/CheckBox/CheckTick.png");
    Label* words = put(this, label(text(InscriptionText::UseAdditive), 18, Brass)).anchor(0, 0).at(546, 373);
    // Without this box an additive can't be switched on, so the choice between the two is left out
    // as well.
    if (!use) return;
    put(this, use).anchor(0, 0).at(506, 359);
    // The words start at 546, or 3 after the box when that is further: a box that ends at 550
    // moves them to 553.
    words->setPositionX(std::max(546.0f, use->boundingBox().right() + 3));
    use->setCheck(additive.used, false);
    // The handlers run long after this call, but what they change is the window's own struct, to
    // which the reference leads.
    use->setTarget(
        this, [&] { additive.used = false; }, [&] { additive.used = true; });

    for (int which = 0; float y : {281, 162})
        if (CheckBox* box = createTick("RadioButton.png", "RadioButtonPoint.png"))
        {
            box->setCheck(which == additive.which, false);
            box->setTarget(this, &InscriptionRefiningPage::onAdditive, &InscriptionRefiningPage::onAdditive);
            m_additives.push_back(put(this, box).anchor(0, 0).at(502, y).tag(which++));
        }
}

void InscriptionRefiningPage::onAdditive(CheckBox* tapped)
{
    CInscription::Additive& additive = m_window->getAdditive();
    // While no additive is used, a tap changes nothing. The loop then sets every box from the
    // stored choice, which takes back the tap's own tick and also keeps the chosen box ticked when
    // it is tapped again.
    if (additive.used) additive.which = tapped->getTag();
    for (CheckBox* box : m_additives) box->setCheck(box->getTag() == additive.which, false);
}

void InscriptionRefiningPage::showLevel(int level)
{
    m_details->removeAllChildren();
    // The labels in here were children of the details and went with them, so the pointers must go
    // too before anything recounts.
    m_additiveCounts.clear();
    const InscriptionLevel* present = getTable().GetInscriptionLvDataWithLv(level);
    // An unknown level leaves the details empty and m_level as it was.
    if (!present) return;
    m_level = level;

    // The highest level has no next one: ink, silver and result are not shown, and the button
    // below stays disabled.
    const InscriptionLevel* next = getTable().GetInscriptionLvDataWithLv(level + 1);
    showItem(present->id, 523, present->name, bonusText(present->bonus));
    if (next)
    {
        showItem(Ink, 665, text(InscriptionText::Ink), formatText(InscriptionText::Silver, present->money));
        showItem(next->id, 806, next->name, bonusText(next->bonus));
    }
    showAdditives();
    put(m_details, pageButton(InscriptionText::Refine, {this, &InscriptionRefiningPage::onRefine}))
        .at(608, 47)
        ->setEnableTouch(next && GetItemThingNumWithItemID(present->id) > 0, true);
}

void InscriptionRefiningPage::showItem(int itemId, float x, const std::string& name, const std::string& note)
{
    putBagItem(m_details, {x, 490}, itemId);
    put(m_details, label(name, 18, Brass)).anchor(0.5f, 0).at(x + 40, 447);
    put(m_details, label(note, 18, Green)).anchor(0.5f, 0).at(x + 40, 427);
}

void InscriptionRefiningPage::showAdditives()
{
    constexpr struct
    {
        float y;
        int name, effect;
    } Rows[] = {
        {259, InscriptionText::FirstAdditive, InscriptionText::FirstAdditiveDoes},
        {140, InscriptionText::SecondAdditive, InscriptionText::SecondAdditiveDoes}};
    for (int itemId = FirstAdditive; const auto& [y, name, effect] : Rows)
    {
        putBagItem(m_details, {556, y}, itemId);
        // Left empty here, as recountAdditives writes the number owned into it at the end.
        Label* owned = put(m_details, label("", 18, Brass)).anchor(0, 0).at(651, y + 35);
        m_additiveCounts.push_back({owned, name, itemId++});
        put(m_details, label(text(effect), 18, Brass)).anchor(0, 0).at(651, y);
    }
    recountAdditives();
}

void InscriptionRefiningPage::recountAdditives()
{
    // Only the texts change, so a new count needs no rebuilding of the details.
    for (const auto& [label, caption, itemId] : m_additiveCounts)
        label->setText(formatText(caption, GetItemThingNumWithItemID(itemId)));
}

void InscriptionRefiningPage::onRefine(UIGButton* button)
{
    // The button exists only after showLevel has found the record of m_level, so this isn't null.
    const InscriptionLevel* record = getTable().GetInscriptionLvDataWithLv(m_level);
    // Asked again at the tap, because the bag may have changed since the button was enabled.
    if (GetItemThingNumWithItemID(record->id) < 1)
    {
        showBriefTip(formatText(InscriptionText::NoneToRefine, record->name));
        return button->setEnableTouch(false, true);
    }
    const auto [used, which] = m_window->getAdditive();
    const int additive = FirstAdditive + which;
    // The additive must be in the bag only if it is to be used. With choice 1 the request carries
    // 1 when the box is ticked, and 2 when it isn't.
    if (used && GetItemThingNumWithItemID(additive) < 1)
        return showBriefTip(formatText(InscriptionText::NoneToRefine, getItemNameById(additive)));
    askWithin(
        CInscription::PatienceSeconds, MessageId::RefineInscription, m_level, used ? which : NoAdditive);
}

void InscriptionRefiningPage::onRefused(int code)
{
    const int reason = reasonOf(code, MessageId::RefineInscription);
    showRefiningRefusal(reason);
    if (reason == NothingLeft) showBriefTip(text(InscriptionText::NotOwned));
    // A failed attempt may have changed what the bag holds, so the counts and the button are made
    // anew. Only a lack of room leaves the details as they are.
    if (reason != NoRoom) showLevel(m_level);
}

// Sets

bool InscriptionSetPage::init()
{
    putPanels("jinglianleft.jpg", "taozhuangright.jpg");
    const std::vector<InscriptionSet>& sets = getTable().getSets();
    // The rows read the table's own vector through the reference, so it is no matter that this
    // call ends before they are made.
    TableView* list = putList(ListView, int(sets.size()), [&](int row, bool selected) {
        return createListRow(sets[row].name, selected);
    });
    putListCaptions(InscriptionText::Sets, InscriptionText::ChooseSet);
    // Without sets there is nothing to choose, and m_details isn't created.
    if (!list) return true;

    list->SetClickCallBack(&InscriptionSetPage::showSet);
    m_details = put(this, Node::create());
    showSet(0);
    return true;
}

void InscriptionSetPage::showSet(int row)
{
    const InscriptionSet& set = getTable().getSets()[row];
    auto write = [this](const std::string& line, float x, float y) {
        return put(m_details, label(line, 18, Brass)).anchor(0, 0).at(x, y);
    };
    m_details->removeAllChildren();

    write(text(InscriptionText::SetGives), 532, 569);
    // putNoBonus centres its text; here it is set to start at 652 instead.
    if (set.bonuses.empty())
        putNoBonus(m_details, {652, 513}).anchor(0, 0);
    else
        putBonuses(m_details, {532, 463, 292, 96}, sumByType(set.bonuses), 0, 206);

    std::string pages;
    // The last page is known by its address, so this must be a reference to the element itself:
    // pages 2 and 5 give 2 with the comma text and 5 with the last one.
    for (const int& page : set.fitpositions)
        pages += formatText(
            &page == &set.fitpositions.back() ? InscriptionText::LastPage : InscriptionText::PageAndComma,
            page);
    write(text(InscriptionText::SetPages), 532, 433);
    write(pages, 532, 398);
    write(text(InscriptionText::SetNeeds), 532, 369);
    showParts(set);

    for (int mode : {0, 1})
    {
        const float y = 171 - 64.0f * mode;
        // Mode and id are copied, as the tap comes when this call and its loop are over.
        const Handler<UIGButton*> oneKey{this, [this, mode, id = set.id] { onOneKey(id, mode); }};
        UIGButton* button = put(m_details, pageButton(InscriptionText::OneKey, oneKey)).at(742, y);
        const auto [width, height] = button->getContentSize();
        // Brings the button to 130 by 40 whatever the size of its picture: one 104 wide is scaled
        // by 1.25.
        button->setScaleX(130 / width);
        button->setScaleY(40 / height);
        // The words end at 732, which is 10 before the button, and have 234 of width back to 498.
        put(m_details,
            FittedLine::create(732 - 498, {label(text(InscriptionText::FirstMode + mode), 18, Brass)}))
            .anchor(1, 0)
            .at(732, y + 12);
    }
    putHint(m_details, InscriptionText::OneKeyHint, Brass, {519, 74});
}

void InscriptionSetPage::showParts(const InscriptionSet& set)
{
    constexpr float Places[] = {529, 665, 796}, Y = 269;
    for (int part = 0; int level : set.levels)
    {
        // Three places are enough because the table keeps only sets of three levels. A level
        // without a record gets item id 0 and no name.
        const float x = Places[part++];
        putBagItem(m_details, {x, Y}, getTable().GetItemIDWithLv(level));
        if (const InscriptionLevel* record = getTable().GetInscriptionLvDataWithLv(level))
            put(m_details, label(record->name, 18, Brass)).anchor(0.5f, 0).at(x + 40, Y - 43);
    }
}

void InscriptionSetPage::onOneKey(int setId, int mode)
{
    // Closing the box by either of its buttons stops the order. The box bears a tag so that stop()
    // can find it among the children of this page.
    const Handler<Object*> stop{m_window, &CInscription::StopNextJingLian};
    ShowMsgBoxWithTagAndScene(
        text(InscriptionText::Refining), text(InscriptionText::OneKey), MsgBox::Ok, this, WorkingBoxTag,
        {.ok = stop, .cancel = stop, .okText = text(InscriptionText::Stop)});
    m_window->beginRefiningSet(setId, mode);
}

void InscriptionSetPage::onSetRefined()
{
    // A success leads to the next step just as bad luck does in onRefused.
    m_window->StartToNextJingLian();
}

void InscriptionSetPage::onRefused(int code)
{
    const int reason = reasonOf(code, MessageId::RefineInscriptionSet);
    // A refusal of another request must not touch the running order; further down, reason 0 would
    // count as an end and stop it.
    if (!reason) return;
    showRefiningRefusal(reason);
    if (reason == NothingLeft) showBriefTip(text(InscriptionText::SetComplete), Green);
    if (reason == SetOwned) showBriefTip(text(InscriptionText::SetOwned), Green);

    // Reasons 2 to 4 mean that an attempt was made and failed, so another one may succeed. After
    // the others, such as missing ink or a complete set, the order ends. The comparison relies on
    // the order of RefiningRefusal.
    const bool wasBadLuck = reason >= FailedAndLost && reason <= Failed;
    if (wasBadLuck)
        m_window->StartToNextJingLian();
    else
        stop();
}

void InscriptionSetPage::stop()
{
    m_window->StopNextJingLian();
    // The box may be gone already; the cast of null gives null, and nothing is closed.
    if (auto* box = dynamic_cast<MsgBox*>(getChildByTag(WorkingBoxTag))) box->close();
}
