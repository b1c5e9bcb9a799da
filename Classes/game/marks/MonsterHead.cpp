/*
 * Draws many bars of HP with just two sprites: the top bar shows the part left of the current one,
 * and the lower bar shows the whole next one beneath it. init picks a table of pictures and places
 * by the monster's type, builds the parts from it and loads one picture for each bar colour. After
 * that setHpRatio drives everything, including the blinking flag that ends with the head hidden.
 */
#include "game/marks/MonsterHead.h"

#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "engine/text/Label.h"
#include "ui/widgets/Looks.h"

namespace
{
struct Place   // from the right edge, or from the frame's left one
{
    float x, y;
    bool besideFrame = false;

    // The head extends to the left of its place, so places from the right edge are mostly
    // negative. With a frame 105 wide, an x of 20 beside the frame becomes -85, which is 20 right
    // of the frame's left edge.
    Point get(float frameWidth) const { return {besideFrame ? x - frameWidth : x, y}; }
};

// What differs between the three kinds of head; init reads its pictures, places and text sizes
// from here.
struct Look
{
    const char *frame, *deathFlag, *background, *bars;
    int barColors;
    Point deathFlagPlace;
    Place backgroundPlace, barPlace, namePlace;
    float nameOutline;
    Point countPlace;   // x counts from the head's place, less the background's width
    int countSize;
    float countOutline;
    Size frameSize = FingerSize, backgroundSize = {340, 26};   // without their pictures
};

constexpr Look GeneralLook{
    .frame = "HPBar/head_bg.png",
    .deathFlag = "HPBar/dead_flag.png",
    .background = "HPBar/general_hp_bg.png",
    .bars = "HPBar/general_hp.png",
    .barColors = 1,
    .deathFlagPlace = {-7, 7},
    .backgroundPlace = {-14, 12},
    .barPlace = {-50, 19},
    .namePlace = {-62, 35},
    .nameOutline = 0,
    .countPlace = {14, 17},
    .countSize = 20,
    .countOutline = 0};
constexpr Look EliteLook{
    .frame = "HPBar/head_bg.png",
    .deathFlag = "HPBar/dead_flag.png",
    .background = "HPBar/elite_hp_bg.png",
    .bars = "HPBar/elite_hp_%d.png",
    .barColors = 5,
    .deathFlagPlace = {-7, 7},
    .backgroundPlace = {58, 12, true},
    .barPlace = {10, 19, true},
    .namePlace = {-62, 35},
    .nameOutline = 1,
    .countPlace = {14, 17},
    .countSize = 16,
    .countOutline = 1};
constexpr Look BossLook{
    .frame = "HPBar/boss_head_bg.png",
    .deathFlag = "HPBar/boss_dead_flag.png",
    .background = "HPBar/boss_hp_bg.png",
    .bars = "HPBar/boss_hp_%d.png",
    .barColors = 5,
    .deathFlagPlace = {-11, 11},
    .backgroundPlace = {75, 20, true},
    .barPlace = {20, 33, true},
    .namePlace = {0, 75, true},
    .nameOutline = 1,
    .countPlace = {15, 40},
    .countSize = 23,
    .countOutline = 0,
    .frameSize = {105, 101},
    .backgroundSize = {440, 52}};
}

MonsterHead* MonsterHead::create(EBarType type, Sprite* portrait, const char* name, int barCount)
{
    return created(new MonsterHead, type, portrait, name, barCount);
}

bool MonsterHead::init(EBarType type, Sprite* portrait, const char* name, int barCount)
{
    // A type other than Boss and Elite gets the general look, but only General itself is held to
    // one bar.
    const Look& look = type == Boss ? BossLook : type == Elite ? EliteLook : GeneralLook;
    m_type = type;
    m_barCount = type == General ? 1 : barCount;

    // The frame is made first, as its width is needed for the places beside it.
    Node* frame = put(this, orRoom(Sprite::create(look.frame), look.frameSize)).anchor(1, 0).z(3);
    const float frameWidth = frame->getContentSize().width;
    Node* background = put(this, orRoom(Sprite::create(look.background), look.backgroundSize))
                           .anchor(1, 0)
                           .at(look.backgroundPlace.get(frameWidth));
    m_lowerBar = put(this, Sprite::create()).anchor(1, 0).at(look.barPlace.get(frameWidth)).z(1);
    m_topBar = put(this, Sprite::create()).anchor(1, 0).at(look.barPlace.get(frameWidth)).z(2);
    m_name = put(this, Label::create(name, "Arial", 20, {.outline = look.nameOutline}))
                 .anchor(1, 0)
                 .at(look.namePlace.get(frameWidth))
                 .z(3);
    // The count starts near the background's left end: with a background 440 wide and an x of 15
    // it is put at -425.
    m_count = put(this, Label::create("", "Arial", look.countSize, {.outline = look.countOutline}))
                  .anchor(0, 0)
                  .at(look.countPlace.x - background->getContentSize().width, look.countPlace.y)
                  .color(Red)
                  .z(3);
    put(this, portrait).anchor(1, 0).at(0, 0).z(4);
    m_deathFlag = put(this, orRoom(Sprite::create(look.deathFlag)))
                      .anchor(1, 0)
                      .at(look.deathFlagPlace)
                      .z(4)
                      .visible(false);

    // File numbers start at 1 and indices at 0. A picture that fails to load still takes its
    // entry, so the others keep their index.
    for (int color = 1; color <= look.barColors; ++color)
        m_barPictures.push_back(Sprite::create(formatText(look.bars, color)));
    // setHpRatio does nothing when there are no bars, so the first bar is drawn here to give such
    // a gauge a picture too.
    showBar(m_topBar, 0, 1);
    setHpRatio(1);
    return true;
}

void MonsterHead::setHpRatio(float ratio)
{
    if (m_barCount <= 0) return;
    setDeath(ratio <= 0);

    // A full gauge still lies within its top bar.
    const double bars = (ratio >= 1 ? 0.9999 : ratio > 0 ? ratio : 0) * m_barCount;
    // With 5 bars and a ratio of 0.5, bars is 2.5: the top bar shows half of index 2, the lower
    // one all of index 1, and the count says x3. A ratio of 1 gives 4.9995 and so x5, where an
    // even 5 would give an empty top bar and x6.
    const int fullBars = int(bars);
    showBar(m_topBar, fullBars, float(bars - fullBars));
    m_lowerBar->setVisible(fullBars > 0);
    if (fullBars > 0) showBar(m_lowerBar, fullBars - 1, 1);
    if (m_barCount > 1) m_count->setText("x" + std::to_string(fullBars + 1));
}

// A bar shortens from the left, towards the portrait.
void MonsterHead::showBar(Sprite* bar, int index, float part)
{
    // Colours repeat when there are more bars than pictures: with 5 pictures, index 7 takes
    // picture 2.
    const Sprite* picture = m_barPictures[index % m_barPictures.size()];
    if (!picture) return;
    const Rect whole = picture->getTextureRect();
    bar->setPictureOf(picture);
    // The cut is measured from the stored picture, which itself stays whole. A quarter of a bar
    // 200 wide starts at 150 and is 50 wide.
    bar->setTextureRect({whole.x + whole.width * (1 - part), whole.y, whole.width * part, whole.height});
}

void MonsterHead::setDeath(bool dead)
{
    m_deathFlag->setVisible(dead);
    // Ends an earlier blinking together with the hiding at its end, so a monster that has HP again
    // keeps its head.
    m_deathFlag->stopAllActions();
    if (!dead) return;
    // Three blinks of one second each, after which the head is hidden.
    Action* blinking = act::repeat(act::sequence({act::fadeOut(0.5f), act::fadeIn(0.5f)}), 3);
    m_deathFlag->runAction(act::sequence({blinking, act::call(this, &MonsterHead::hideSelf)}));
}

void MonsterHead::setScale(float scale)
{
    Node::setScale(scale);
    // Undoes the parent's scale: at 0.5 the name gets 2. Zero has no inverse, so the name then
    // keeps its last scale.
    if (scale != 0) m_name->setScale(1 / scale);
}
