/*
 * Shows the hero's strength as a window with a colour legend, a table of rated areas and his
 * fighting power. init keeps the ratings and creates the table, which gets its rows from
 * MakeJueSeStrongTipsTableViewLayer by index. Each row decodes its number into a Rating, draws the
 * bar from it and offers a button that leads to the area's window.
 */
#include "ui/StrongTips/StrengthView.h"

#include "game/Effect/EffectIds.h"
#include "game/guide/CAddFunModuleButton.h"
#include "game/guide/Features.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/StrongTips/StrongTipsTexts.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/frames/CommonBackGround.h"
#include "ui/widgets/lists/TableView.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int Touches = -500, FullScore = 1000;
constexpr float TableWidth = 624;
const std::string Folder = "EffectPlayerGuide/strongtips/";

// In the order in which the server sends the ratings.
constexpr struct
{
    // The table's index reads both this array and m_ratings, so the two must keep the same order
    // and length.
    int name, feature;
} Areas[] = {{TipText::StarSignsArea, Feature::StarSigns}, {TipText::RunesArea, Feature::Runes},
             {TipText::CultureArea, Feature::Culture},     {TipText::EnhancementArea, Feature::Enhancement},
             {TipText::InlayArea, Feature::Inlaying},      {TipText::ArmyArea, Feature::Army}};

// Grades 0 and 1 share progress0.jpg, and grade 4 takes progress3.jpg. A score of 0 draws no bar.
void addBar(Node* row, Point place, const StrengthView::Rating& rating)
{
    if (rating.score <= 0) return;
    Sprite* bar =
        putPicture(row, formatText(Folder + "progress%d.jpg", std::max(rating.grade, 1) - 1)).at(place);
    const auto [width, height] = bar->getContentSize();
    // The picture is cropped, not squeezed: a score of 450 shows 135 of 300 pixels. At least one
    // pixel stays, so that a tiny score is still seen.
    bar->setTextureRect({0, 0, std::max(1.0f, std::floor(rating.score * width / FullScore)), height});
}
}

// The number holds the grade in its ten thousands and the score below them, and a minus sign
// closes the area: 30750 is grade 3 with 750 points, open. Division drops the fraction towards
// zero, so -750 gives grade 0 and -20300 grade 1, both closed.
StrengthView::Rating::Rating(int sent)
    : score(std::min(std::abs(sent % 10000), FullScore)),
      grade(sent / 10000 < 0 ? 1 : std::min(sent / 10000, 4)),
      open(sent >= 0)
{}

StrengthView* StrengthView::create(const Ratings& ratings)
{
    return created(new StrengthView, ratings);
}

bool StrengthView::init(const Ratings& ratings)
{
    // The rows read m_ratings, so it must be set before the table is created.
    m_ratings = ratings;
    CommonBackGround* frame =
        put(this, CommonBackGround::create("commonSmallBG.png", {134, 44, 691, 552}, true, Touches));
    frame->SetCloseCallBack(this, [this] { removeFromParent(); });
    put(frame, label(text(TipText::StrengthTitle), 28, Brass)).anchor(0, 0).at(406, 524);
    for (int i = 0; i < 4; ++i)
    {
        const Point place{196.0f + 139 * i, 452};
        putPicture(frame, formatText(Folder + "color%d.png", i)).at(place);
        // Adds to a text id, so the four names of the legend must have consecutive ids from Weak
        // on.
        put(frame, label(text(TipText::Weak + i), 18, Brass)).anchor(0, 0).at(place + Point{38, 8});
    }
    putBox(frame, {153, 123, 628, 319}, "Assistant/bgbox.png");
    TableView* table = TableView::create(
        std::size(Areas), TableWidth, 315, TableWidth, 105, TableView::Vertical, this,
        &StrengthView::MakeJueSeStrongTipsTableViewLayer);
    put(frame, table).at(155, 125).priority(Touches - 2)->SetShowScrollBar(true, 0, 0, Touches - 2);
    addPower(frame);
    return true;
}

void StrengthView::addPower(Node* frame)
{
    const Rect logo = putPicture(frame, Folder + "zhalilogo.png").at(330, 60)->boundingBox();
    putEffect(frame, EffectId::FightingCapacityFire, {logo.right() + 137, 62});
    const int power = player().playerAttribute.fight;
    put(frame, digitPictures(power, Folder + "x%d.png")).anchor(0.5f, 0).at(537, 62);
}

Node* StrengthView::MakeJueSeStrongTipsTableViewLayer(int index)
{
    const int feature = Areas[index].feature;
    const Rating rating(m_ratings[index]);
    const Point bar{92, 16};
    Node* row = Node::create();
    putPicture(row, Folder + "viewbg.jpg");
    putPicture(row, CAddFunModuleButton::GetIconName(feature)).at(11, 10);
    const Node* groove =
        put(row, orRoom(Sprite::create(Folder + "ProgressBarBg.png"), {396, 52})).anchor(0, 0).at(bar);
    put(row, label(text(Areas[index].name), 18, Brass)).anchor(0, 0).at(bar + Point{31, 48});
    addBar(row, bar + Point{32, 16}, rating);
    put(row, label(formatText("%d/1000 ", rating.score), 18, White)).anchor(1, 0).at(bar + Point{230, 17});

    auto look = [](const char* picture) { return stretched(picture, {126, 0}); };
    UIGButton* improve =
        UIGButton::create(look("ButtonSelect.png"), look("ButtonNormal.png"), look("ButtonDisable.png"));
    // Takes the feature by value, as the click comes long after this function has returned.
    auto open = [feature] {
        closeFeaturePanel();
        UIMediator::getInstance()->onIntoMenu(feature);
    };
    // The button follows the groove but is held inside the table: at a width of 126, its x is at
    // most 498.
    put(row, improve)
        .anchor(0, 0)
        .at(std::min(groove->boundingBox().right(), TableWidth - improve->getContentSize().width), bar.y)
        .priority(Touches - 1)
        .click(this, open);
    improve->setEnableTouch(rating.open, !rating.open);
    caption(improve, text(TipText::Improve), 18, Brass);
    return row;
}
