/*
 * Opens two windows from one page and shows a table view on another. Armies keeps ten thousand
 * records in a RecordList, finds one through the Search dialog, and removes one after a
 * QuestionBox. Shop swaps two tab pages, one for buying and one with a grid of items to drag.
 * Tables builds cells on demand and reports clicks on them. The item tables and the player are
 * shared with the rest of the game.
 */
#include "common/text/Format.h"
#include "game/records/PlayerData.h"
#include "game/tables/GuideTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/frames/QuestionBox.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/items/ItemGrid.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/lists/Pager.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/notices/CheckChain.h"
#include "ui/widgets/notices/PendingReply.h"
#include "ui/widgets/numbers/AmountLabel.h"
#include "ui/widgets/numbers/Countdown.h"

namespace
{
constexpr int Potion = 2010101, GreatPotion = 2010103, Silver = 2990001, Sword = 110101;

void readTables()
{
    if (World::getBaseEquipMap().size() == 0) parseTables();
}

class Search : public NameDialog
{
public:
    bool init(Handler<const std::string&> search)
    {
        m_search = std::move(search);
        return NameDialog::init(
            {.title = "Search",
             .prompt = "Which army are you looking for?",
             .placeholder = "Its name",
             .hints = {"It has to be the whole name."},
             .whenEmpty = "Type a name first."});
    }

private:
    // The handler is a member of this dialog, so it is called before close, while the dialog is
    // certain to exist.
    void onName(const std::string& name) override
    {
        m_search(name);
        close();
    }

    Handler<const std::string&> m_search;
};

// A long list in a window, with dialogs over it.
class Armies : public ScreenFrame
{
public:
    bool init() override
    {
        if (!ScreenFrame::init("Armies")) return false;
        put(this, textButton("Find", {this, &Armies::onFind})).anchor(0, 0.5f).at(400, getTitleY());
        put(this, textButton("Turn over", {this, &Armies::turnOver})).anchor(0, 0.5f).at(570, getTitleY());
        putBox(this, {40, 90, 880, 437});
        putBox(this, {40, 36, 880, 50}, "BottomBoard2.png");
        m_chosen = captionedValue(this, {60, 50}, "Chosen: ", "nothing", 20, Gold);

        // The id is the key by which the list chooses, scrolls and finds its row, so ids have to
        // be unique, and they stay valid when the order changes.
        m_list = RecordList<Army>::create({{852, 429}, {852, 60}}, {this, &Armies::fillRow}, &Army::id);
        put(this, m_list).at(44, 94).click(this, &Armies::showChosen);
        std::vector<Army> armies;
        for (int id = 1; id <= 10000; ++id)
            armies.push_back({id, formatText("Legion %05d", id), 1 + id % 10});
        m_list->setRecords(armies);
        return true;
    }

private:
    struct Army
    {
        int id;
        std::string name;
        int level;
    };

    void fillRow(ListRow* row, const Army& army)
    {
        row->addFrame("FrameUnselect.png", "FrameSelect.png");
        put(row, label(army.name, 20)).anchor(0, 0.5f).at(30, 30);
        put(row, label(formatText("Level %d", army.level), 20)).anchor(0, 0.5f).at(400, 30);
        // The lambda takes its own copy of the army, so the button does not depend on the record
        // staying where it is in the list.
        put(row, textButton("Disband", {this, [=, this] { askToDisband(army); }}, {18}, {130, 48}))
            .at(710, 6);
    }

    // Has to be called after every change of the records or the choice, since the caption holds
    // both name and row. Rows count from 1, and with nothing chosen it says "nothing".
    void showChosen()
    {
        const Army* army = m_list->getChosen();
        m_chosen->setText(
            army ? formatText("%s in row %d", army->name, m_list->indexOf(army->id) + 1) : "nothing");
    }

    void turnOver()
    {
        // The reversed copy is complete before setRecords replaces the old records. The army of
        // row 1 is now in row 10000, so the caption is written anew.
        m_list->setRecords({m_list->getRecords().rbegin(), m_list->getRecords().rend()});
        showChosen();
    }

    void askToDisband(const Army& army)
    {
        // Only the id is kept until the answer comes. The records are read then, so a list turned
        // over in the meantime keeps its new order.
        auto disband = [this, id = army.id] {
            std::vector<Army> armies = m_list->getRecords();
            std::erase_if(armies, [=](const Army& other) { return other.id == id; });
            m_list->setRecords(armies);
            showChosen();
        };
        open(QuestionBox::create("Disband", "Is this the end of " + army.name + "?", {this, disband}));
    }

    void onFind() { open(created(new Search, Handler<const std::string&>(this, &Armies::find))); }
    void find(const std::string& name)
    {
        // Compares whole names, capitals included, and takes the first match. A name that is not
        // found leaves list and choice as they were.
        auto army = std::ranges::find(m_list->getRecords(), name, &Army::name);
        if (army == m_list->getRecords().end()) return;
        m_list->choose(army->id);
        m_list->scrollTo(army->id);
        showChosen();
    }

    RecordList<Army>* m_list = nullptr;
    Label* m_chosen = nullptr;
};

// The smaller pieces, on two tabs.
class Shop : public DialogFrame, public IItemFrameListener
{
public:
    bool init() override
    {
        if (!DialogFrame::init({900, 600}, "")) return false;
        readTables();
        player().gold = 100;
        player().level = 30;
        player().occupation = Warrior;
        put(this, TabRow::create({"Offer", "Bag"})).at(40, 524).click(this, &Shop::showPage);
        showPage(0);
        return true;
    }

    void onDragEnd(ItemFrame* frame) override
    {
        m_grid->move(m_grid->findFrame(frame), m_grid->getPositionAt(frame->getTouchPoint()));
    }
    void onDoubleClick(ItemFrame* frame) override { m_grid->setInUse(m_grid->findFrame(frame), true); }

private:
    static constexpr int PriceOfOne = 30, Offers = 5, NoSuchReply = 1999;

    void showPage(int index)
    {
        // Removing the page takes its pieces along, so m_total, m_pager, m_buy and m_grid are of
        // use only while the tab that set them is open.
        if (m_page) m_page->removeFromParent();
        m_page = putBox(this, {25, 25, 850, 485});
        index == 0 ? showOffer() : showBag();
    }

    void showOffer()
    {
        const std::vector<_ComRewardInfo> rewards{{Sword, 1}, {Potion, 20}, {GreatPotion, 5}, {Silver, 8000}};
        // Four rewards in six slots of three columns make two rows, the last two slots staying
        // empty.
        put(m_page, RewardGrid::create(rewards, {.columns = 3, .gap = {15, 15}, .slots = 6})).at(30, 270);
        put(m_page, Line::create({label("With a ", 20), itemNameLabel(Sword, 20), label(" in it", 20)}))
            .at(30, 220);
        put(m_page, AmountLabel::createPurse(Money::gold(), {.blink = Green})).at(400, 420);
        m_total = put(m_page, AmountLabel::createPrice(Money::gold(), PriceOfOne)).at(400, 370);
        Countdown::on(captionedValue(m_page, {400, 320}, "Ends in ", "", 20, Green))->start(3725);

        m_pager = put(m_page, Pager::create()).at(30, 40).click(this, &Shop::chooseCount);
        m_pager->setPage(1, Offers);
        m_buy = put(m_page, textButton("Buy", {this, &Shop::onBuy})).at(400, 36);
    }

    // The pager serves to choose a count: page 3 of 5 means three pieces, for 90. The page is set
    // here, together with the price, so that the two agree.
    void chooseCount(int count)
    {
        m_pager->setPage(count, Offers);
        m_total->setPrice(PriceOfOne, count);
    }

    void onBuy()
    {
        // Read once and copied into the steps below, so that the sum checked, the sum asked about
        // and the sum paid are the same. With 100 gold, three pieces for 90 pass, while four for
        // 120 end at "Too dear".
        const int total = int(m_total->getAmount());
        CheckChain(this)
            .need([=] { return Money::gold().isEnough(total); }, "Too dear")
            .confirm(formatText("Spend %d gold?", total))
            .then([=, this] {
                // The gold goes as soon as begin agrees, without waiting for a reply; if begin
                // refuses, nothing is paid.
                if (m_purchase.begin(NoSuchReply, m_buy, 1)) player().gold -= total;
            });
    }

    void showBag()
    {
        m_grid = put(m_page, ItemGrid::create(5, 5)).at(20, 20);
        m_grid->setListener(this);
        // Every third frame holds the great potion. The 32 frames are more than 5 by 5 places, so
        // the grid has more than one view to show.
        for (int i = 1; i <= 32; ++i) m_grid->add(ItemFrame::create(i % 3 ? Potion : GreatPotion, i));

        Column* hints = Column::create(12);
        for (int i = 1; i <= 12; ++i)
            hints->append(
                paragraph(formatText("%d. Hold an icon to drag it, tap it twice to use it.", i), 320));
        putScrolling(m_page, {480, 20, 330, 445}, hints);
    }

    Node* m_page = nullptr;
    AmountLabel* m_total = nullptr;
    Pager* m_pager = nullptr;
    UIGButton* m_buy = nullptr;
    ItemGrid* m_grid = nullptr;
    PendingReply m_purchase;
};

class Tables : public Node
{
public:
    bool init() override
    {
        put(this, m_told = label("Tap a cell", 20, Gold)).at(480, 30);
        TableView* table =
            TableView::create(10000, 300, 480, 300, 60, TableView::Vertical, this, &Tables::createCell);
        put(this, table).at(40, 80)->SetShowScrollBar(true);
        table->SetClickCallBack(&Tables::onClick);
        table->SetDoubleClickCallBack(-1, &Tables::onDoubleClick);

        readTables();
        // A reference into the shared table, so the new text replaces the stored one for the whole
        // game. The tables have to be read before this, and the text written before the help
        // button is made.
        std::string& help = getGamePrompt(CommonHelpButton::Runes)->substance;
        help.clear();
        // The doubled backslash puts a backslash and an n into the text, not a line break, so
        // whoever displays it has to turn the pair into one.
        for (int rule = 1; rule <= 30; ++rule) help += formatText("Rule %d is as short as this.\\n", rule);
        CommonHelpButton::create(this, CommonHelpButton::Round, CommonHelpButton::Runes, {880, 560});
        CommonHelpButton::create(this, CommonHelpButton::Square, CommonHelpButton::Skills, {420, 120});
        return true;
    }

private:
    // Builds a new cell for each call, with the selection passed in, so the cell itself keeps no
    // state. The frame is 58 high in a row of 60, which leaves a gap of 2.
    Node* createCell(int index, bool selected)
    {
        Node* cell = Node::create();
        caption(
            putBox(cell, {0, 0, 300, 58}, selected ? "FrameSelect.png" : "FrameUnselect.png"),
            formatText("Cell %d", index));
        return cell;
    }
    void onClick(int index) { m_told->setText(formatText("Selected: %d", index)); }
    void onDoubleClick(int index) { m_told->setText(formatText("Twice: %d", index)); }

    Label* m_told = nullptr;
};

GalleryPage windows("windows", [](Node* page) {
    put(page, textButton("Long list", {page, [] { openInScene(created(new Armies)); }})).at(300, 300);
    put(page, textButton("Pieces", {page, [] { openInScene(created(new Shop)); }})).at(510, 300);
});
GalleryPage tables("table view", [](Node* page) { put(page, created(new Tables)); });
}
