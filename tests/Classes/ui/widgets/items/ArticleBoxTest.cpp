/*
 * Checks a table in which two quick taps on the same row choose its article, and which has to bear
 * the removal of articles, even the selected one. The controller logs a chosen name with a space
 * behind it and an updated cell's name without one.
 */
#include "ui/widgets/items/ArticleBox.h"

#include "tests/WidgetStage.h"

namespace
{
struct ArticleBoxTest : WidgetStage
{
    struct Controller : Owner, IArticleBoxController
    {
        void touchAtContent(ArticleContent* article) override { log += article->name + " "; }
        void extCreateTableViewCell(ArticleBox*, TableCell*) override {}
        void extSetTableViewCell(ArticleBox*, TableCell*, ArticleContent*) override {}
        void updateCell(TableCell*, ArticleContent* article) override { log += article->name; }
    };

    ArticleBoxTest()
    {
        // called() reads the owner's log, so the controller has to be the owner for its entries to
        // be seen.
        owner = controller.get();
        box->setController(controller);
        for (const char* name : {"a", "b", "c"})
        {
            auto article = std::make_unique<ArticleContent>();
            article->itemId = name[0];
            article->name = name;
            box->AddItem(std::move(article));
        }
        box->updateTableView();
        step();
    }
    // Row 0 is tapped at y = 400 and each further row 94 lower, so row 1 at 306.
    void tapRow(int row) { tap(200, 400 - row * 94); }

    RefPtr<Controller> controller = created(new Controller);
    ArticleBox* box = put(scene, ArticleBox::create());
};
}

TEST_F(ArticleBoxTest, TwoQuickTapsChooseAnArticle)
{
    tapRow(0);
    tapRow(0);
    // The second tap has used up the pair, so the third doesn't choose again.
    tapRow(0);
    EXPECT_EQ(called(), "a ");
    wait(0.35f);
    tapRow(0);
    wait(0.2f);
    tapRow(1);
    wait(0.15f);
    // Only 0.15 s after the last tap, but 0.35 s after the one on row 0 that started the time, so
    // this tap begins a new pair.
    tapRow(1);
    EXPECT_EQ(called(), "");
    tapRow(1);
    EXPECT_EQ(called(), "b ");

    // The article that has moved up under the finger isn't tapped twice.
    tapRow(0);
    box->DelItem(box->getContentByItemId('a'));
    step();
    tapRow(0);
    EXPECT_EQ(called(), "");
}

TEST_F(ArticleBoxTest, BearsWhatLeaves)
{
    box->setReverse(true);
    box->updateTableView();
    step();
    tapRow(0);
    tapRow(0);
    EXPECT_EQ(called(), "c ");
    box->DelItem(box->getContentByItemId('c'));   // it is selected
    box->DelItem(nullptr);
    step();
    EXPECT_EQ(box->getContentByItemId('c'), nullptr);
    box->updateCells();
    // In reverse order without c, b comes before a.
    EXPECT_EQ(called(), "ba");
}
