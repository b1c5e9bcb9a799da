/*
 * Shows the dungeons of one type, a chapter at a time, in a grid over the whole screen. init()
 * builds the frame and asks the server for the states; onStates() stores the answer and has
 * showChapter() rebuild the grid. The page buttons only change m_chapter and redraw from the
 * stored states, while the end of a sweep asks for new ones. A tap on a dungeon comes back as a
 * notice and enters it.
 */
#include "ui/Copy/maps/CopyChapter.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "game/Effect/Effect.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/Table.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerDrProto.pb.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyNotices.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/maps/CopyClick.h"
#include "ui/Copy/sweeps/ChapterSweep.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/frames/Backdrop.h"

namespace
{
constexpr int ChapterType = 100;
constexpr int Open = 0, Cleared = 2;   // states; any other is closed
constexpr int Columns = 5, Rows = 3;

bool isReached(const GameCopyData& dungeon)
{
    return dungeon.needLevel <= player().level;
}

// None for a hero who is too young for the first.
std::vector<const GameCopyData*> nightmares()
{
    // The pointers are borrowed: the table keeps the dungeons.
    std::vector<const GameCopyData*> all;
    for (const auto& [id, dungeon] : World::getGameCopyMap())
        if (dungeon->type == ChapterType) all.push_back(dungeon.get());
    // Only the first dungeon decides. If the table holds needed levels 30 and 50, a hero of level
    // 40 gets both, and one of level 29 gets none.
    if (!all.empty() && !isReached(*all.front())) all.clear();
    return all;
}
}

CopyChapter* CopyChapter::create()
{
    return created(new CopyChapter);
}

bool CopyChapter::init()
{
    const float width = getScreenWidth(), height = getScreenHeight();
    if (!GameWindow::init({width, height})) return false;
    announceEnd();
    putBackdrop(this);
    Sprite* map = putPicture(this, "Trialsland/map.png");
    // Each axis is stretched by itself to fill the screen, so the picture's proportions may
    // change: a picture 500 wide on a screen 1000 wide is scaled by 2.
    map->setScaleX(width / map->getContentSize().width);
    map->setScaleY(height / map->getContentSize().height);

    addHeading();
    addCloseButton({5, 5}, "Copy/copyCloseUp.png", "Copy/copyCloseDown.png");
    // The grid begins 150 above the bottom, for the buttons and the hint, and ends 70 below the
    // top, for the heading.
    m_dungeons = put(this, Node::create()).size(width, height - 220).at(0, 150);
    m_previous = Placed(addPageButton(CopyText::PreviousChapter, -1)).anchor(1, 1).at(width / 2 - 20, 130);
    m_next = Placed(addPageButton(CopyText::NextChapter, 1)).anchor(0, 1).at(width / 2 + 20, 130);
    put(this, outlined(text(CopyText::ChapterHint), 20, Pale, 2)).anchor(0.5f, 0).at(width / 2, 20);

    // The listeners stand before the request goes out, so that its answer finds them.
    listen(CopyNotice::DungeonChosen, &CopyChapter::onChosen);
    listen(UiNotice::Chapters, &CopyChapter::onStates);
    listen(UiNotice::StopSweep, &CopyChapter::renewStates);
    ask(MessageId::Chapters);
    tutorial().AddUI(this, GuideWindow::Chapters);
    return true;
}

void CopyChapter::addHeading()
{
    const Point middle{getScreenWidth() / 2, getScreenHeight() - 40};
    const Rect title = getNodeRect(put(this, outlined(text(CopyText::Chapters), 32, Orange, 3)).at(middle));
    m_chapterName = put(this, outlined("", 25, Pale, 2)).anchor(0, 0).at(title.right() + 30, title.y);

    UIGButton* sweep = put(this, textButton("", {this, &CopyChapter::sweep}, {}, buttonSize(0.7f)))
                           .anchor(0, 0.5f)
                           .at(middle.x - 350, middle.y);
    // The glow is widened by 1.8 * 0.7 = 1.26, where 0.7 is the scale of the button's own size.
    if (Node* glow = putEffect(sweep, CopyEffect::SweepButton, sweep->getContentSize().middle()))
        glow->setScaleX(1.8f * 0.7f);
    put(this, label(text(CopyText::SweepChapter), 20)).at(getNodeMidPoint(sweep));   // over the glow
}

UIGButton* CopyChapter::addPageButton(int captionText, int step)
{
    // There is no range check here. m_chapter stays within the chapters because showChapter()
    // disables a button when no reached dungeon lies on its side.
    const auto turn = [=, this] {
        m_chapter += step;
        showChapter();
    };
    UIGButton* button = put(this, textButton("", {this, turn}));
    put(button, outlined(text(captionText), 20, White, 2)).center();
    // Disabled until the states have arrived and showChapter() decides.
    button->setEnableTouch(false, true);
    return button;
}

void CopyChapter::renewStates()
{
    ask(MessageId::Chapters);
}

void CopyChapter::onStates(const CReadNetData& packet)
{
    // A dungeon that the new message leaves out must not keep its old state; without an entry it
    // counts as closed.
    m_states.clear();
    const auto message = packet.parse<proto::getPlayerDrProto::GetPlayerDrProto>();
    for (const auto& dungeon : message.dr()) m_states[dungeon.id()] = dungeon.scroe();
    showChapter();
}

void CopyChapter::showChapter()
{
    // The old nodes must go first, because the number of children serves below as the index of the
    // next dungeon. m_cleared is counted anew for the same chapter by addDungeon().
    m_dungeons->removeAllChildren();
    m_cleared = 0;
    bool hasEarlier = false, hasLater = false;
    for (const GameCopyData* dungeon : nightmares())
    {
        // Looks at all chapters, not just the shown one. With chapter 2 shown and only chapters 1
        // and 2 reached, the previous button works and the next one rests.
        hasEarlier |= isReached(*dungeon) && dungeon->chapter < m_chapter;
        hasLater |= isReached(*dungeon) && dungeon->chapter > m_chapter;
        // Each call adds one child to m_dungeons, so the count before it runs 0, 1, 2 and so on.
        if (dungeon->chapter == m_chapter) addDungeon(dungeon->id, m_dungeons->getChildrenCount());
    }
    m_previous->setEnableTouch(hasEarlier, true);
    m_next->setEnableTouch(hasLater, true);
    m_chapterName->setText(formatText(CopyText::Chapter, m_chapter));
}

// The node takes the taps on the mark above it too.
void CopyChapter::addDungeon(int copyId, int index)
{
    const auto state = m_states.find(copyId);
    const bool isOpen = state != m_states.end() && state->second == Open;
    // The condition adds 1 for a cleared dungeon and 0 otherwise, also when the state is missing.
    m_cleared += state != m_states.end() && state->second == Cleared;

    const Size area = m_dungeons->getContentSize();
    // Fills rows from the top left, though y grows upwards. Index 7 is column 7 % 5 = 2 and row 7
    // / 5 = 1, so x is two fifths of the width and y is height / 3 * (3 - 1 - 1), one third of the
    // height.
    CopyClick* node =
        put(m_dungeons, CopyClick::create(copyId, isOpen, false))
            .at(area.width / Columns * (index % Columns), area.height / Rows * (Rows - 1 - index / Columns));
    const auto [width, height] = node->getContentSize();
    const Node* mark = putPicture(node, isOpen ? "Copy/copyInSelect.png" : "Copy/copyInDisable.png", {80, 80})
                           .anchor(0.5f, 0)
                           .at(width / 2, height - 2)
                           .z(1);
    if (isOpen) putEffect(node, CopyEffect::NextDungeon, getNodeMidPoint(mark) + Point{-2, 2});
    // The grade shown is the uncleared one whatever the state, as the stored states are not
    // scores. The box is moved from the right end's middle to the bottom right corner.
    Placed(node->addGrade(CopyScore::NotCleared)).anchor(1, 0).at(width, 0);
}

void CopyChapter::onChosen(int copyId)
{
    enterDungeon(copyId, EntryWait::Scene);
}

void CopyChapter::sweep()
{
    // m_cleared is the count from the last showChapter(), so it belongs to the chapter in view.
    open(ChapterSweep::create(m_chapter, m_cleared));
}
