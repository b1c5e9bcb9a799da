/*
 * Fills a siege page with its rules: a frame, and in it a scrolled column that createRules stacks
 * from the lowest row up. Each row function places its row and returns the row's height, which is
 * all the loop needs to find the place of the next one.
 */
#include "ui/Siege/CityFightRule.h"

#include "common/Texts.h"
#include "ui/Siege/SiegeTexts.h"
#include "ui/widgets/lists/Column.h"

namespace
{
constexpr Rect Frame{20, 25, 699, 452}, View{22, 27, 695, 448};
constexpr float Gap = 20, HeadingHeight = 60;

// Runs from the lowest row to the highest, so a heading comes after the rules it stands over.
constexpr struct
{
    int text;
    bool isHeading = false;
} FromTheBottom[] = {
    {SiegeText::RuleOfVictory}, {SiegeText::RuleOfRevival},          {SiegeText::RuleOfTowers},
    {SiegeText::RuleOfRoads},   {SiegeText::RulesOfBattle, true},    {SiegeText::RuleOfWinningBid},
    {SiegeText::RuleOfBidding}, {SiegeText::RulesOfDeclaring, true}, {SiegeText::RuleOfIncome},
    {SiegeText::RuleOfCities},  {SiegeText::RulesOfCities, true}};

// Each puts its row at the height `y`, and gives the row's own height.
float addHeading(Node* column, int heading, float y)
{
    Node* strip = putBox(column, {0, y, View.width, HeadingHeight}, "pageFrame.png");
    put(strip, label(text(heading), 18, Tangerine)).anchor(0, 0.5f).at(25, HeadingHeight / 2);
    return HeadingHeight;
}

float addParagraph(Node* column, int rule, float y)
{
    Label* words = paragraph(text(rule), Frame.width - 30, 18, Olive);
    return put(column, words).anchor(0, 0).at(15, y)->getContentSize().height;
}

Node* createRules()
{
    Node* column = Node::create();
    float top = 0;
    // A row starts Gap above the top of the last one: a first row 40 high stands at 20 and leaves
    // top at 60, so the next stands at 80.
    for (const auto& item : FromTheBottom)
        top += Gap + (item.isHeading ? addHeading : addParagraph)(column, item.text, top + Gap);
    column->setContentSize({Frame.width + 15, top + 4});
    // Added after the rows, so it needs z -1 to lie behind them.
    putBox(column, {0, 0, View.width, top + 4 - Gap}, "Athletics/TrialChampionBg.jpg").z(-1);
    return column;
}
}

CityFightRule* CityFightRule::create()
{
    return created(new CityFightRule);
}

bool CityFightRule::init()
{
    if (!SiegePage::init({754, 570}, SiegeText::Rules)) return false;
    putBox(this, Frame);
    putScrolling(this, View, createRules());
    return true;
}
