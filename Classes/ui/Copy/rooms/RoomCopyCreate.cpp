/*
 * Lets the player choose a dungeon on a map, then create a room for it or sweep it. showArea fills
 * the map with the open dungeons of one area, and choose marks a slot, renews the details and
 * entries beside the map and keeps the id in m_copyId, which both buttons use. init calls showArea
 * last, because it needs the nodes that are made before it. The guide is told of the dungeon
 * frames and the create button, and of taps on them.
 */
#include "ui/Copy/rooms/RoomCopyCreate.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/tables/DungeonTables.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/Copy/rooms/RoomCopyDetail.h"
#include "ui/Copy/rooms/RoomEntries.h"
#include "ui/Copy/rooms/RoomTexts.h"
#include "ui/Copy/sweeps/MultiCopySweep.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
// Two in a row, from below.
constexpr int Slots = 6, FirstChoice = 4;
// A 0 marks a slot without a dungeon. Even slots are on the left and rows count upward, so
// FirstChoice is the upper left one: 30101 in the first area, 30107 in the second.
constexpr int Areas[][Slots] = {{30105, 30106, 30103, 30104, 30101, 30102}, {0, 0, 0, 0, 30107, 30108}};

constexpr int FirstSlotElement = 802, CreateElement = 810;
constexpr int LevelsToSweep = 10;   // the player must be more than so many above the dungeon's level
constexpr Rect Frame{25, 30, 750, 394};
constexpr float DetailHeight = 184;

int heroLevel()
{
    return player().level;
}

const GameCopyData* findOpen(int copyId)
{
    const GameCopyData* dungeon = getGameCopy(copyId);
    // A hero exactly at needLevel may enter. Unknown and closed dungeons both give null, so
    // callers have one case to test.
    return dungeon && dungeon->needLevel <= heroLevel() ? dungeon : nullptr;
}
}

RoomCopyCreate* RoomCopyCreate::create(GameWindow* hub, HallRecord* hall)
{
    return created(new RoomCopyCreate, hub, hall);
}

bool RoomCopyCreate::init(GameWindow* hub, HallRecord* hall)
{
    if (!DialogFrame::init({800, 575}, text(RoomText::NewRoom), {35, Yellow}, {.titleDrop = 52}))
        return false;
    m_hub = hub;
    m_hall = hall;

    putBox(this, Frame, "RoomCopy/BoxFrame.png");
    m_map = getNodeRect(
        putPicture(this, "RoomCopy/createRoomBox.png", {473, 374}).at(Frame.x + 10, Frame.y + 10));
    put(this, label(text(RoomText::Hint), 18, Olive)).anchor(0, 0).at(m_map.x + 10, m_map.y);
    m_side = {m_map.right() + 5, m_map.y, 252, m_map.height};
    putBox(this, m_side);
    addTabs();

    // A node of its own, so that showArea can clear the dungeons without touching the chosen frame
    // or the side.
    m_dungeons = put(this, Node::create());
    m_chosenFrame = putPicture(this, "RoomCopy/mapIconBoxCHoose.png");
    // Hangs below the details, for which DetailHeight is kept free: the frame's top is 424, and
    // less 10, 184 and 10 the entries begin at 220.
    m_entries = put(this, RoomEntries::create(hall, hall->totalTimes))
                    .anchor(0, 1)
                    .at(m_side.x + 4, Frame.top() - 10 - DetailHeight - 10);
    addButtons();
    showArea(0);
    return true;
}

void RoomCopyCreate::addTabs()
{
    std::vector<std::string> names{text(RoomText::FirstArea)};
    // The second area gets its tab once its first choice is open. Until then there is one tab, and
    // onTab has no other area to show.
    if (findOpen(Areas[1][FirstChoice])) names.push_back(text(RoomText::SecondArea));
    put(this, TabRow::create(names, {.gap = 10}))
        .at(Frame.x + 20, Frame.top())
        .click(this, &RoomCopyCreate::onTab);
}

void RoomCopyCreate::addButtons()
{
    const Rect box = getNodeRect(putPicture(this, "RoomCopy/createBox.png", {246, 106})
                                     .anchor(0.5f, 0)
                                     .at(m_side.middle().x, m_side.y + 4));
    // The share tells where the button's middle goes across the box. In a box 246 wide, 0.25 is
    // 61.5 from the left, so a button 80 wide begins at 21.5.
    const auto addAt = [&](float share, UIGButton* button) -> Node* {
        const Size size = button ? button->getContentSize() : Size();
        return put(this, button)
            .at(box.x + box.width * share - size.width / 2, box.y + (box.height - size.height) / 2);
    };
    addAt(
        0.25f, button("RoomCopy/sweepNormal.png", "RoomCopy/sweepSelect.png", this, &RoomCopyCreate::sweep));
    Node* create = addAt(
        0.75f,
        button("RoomCopy/CreateNormal.png", "RoomCopy/CreateSelect.png", this, &RoomCopyCreate::createRoom));
    tutorial().AddUIElement(nullptr, create, ElementKind::Button, GuideWindow::DungeonRooms, CreateElement);
}

void RoomCopyCreate::onTab(int area)
{
    // A tap on the open tab keeps the dungeon that is chosen.
    if (area != m_area) showArea(area);
}

void RoomCopyCreate::showArea(int area)
{
    // Set before choose runs, which reads the id from this area.
    m_area = area;
    m_dungeons->removeAllChildren();
    for (int slot = 0; slot < Slots; ++slot)
        if (const GameCopyData* dungeon = findOpen(Areas[area][slot])) addDungeon(*dungeon, slot);
    // Comes after the loop, because choose finds the picture of the slot among those just added.
    choose(FirstChoice);
}

void RoomCopyCreate::addDungeon(const GameCopyData& dungeon, int slot)
{
    const auto onTap = [=, this] {
        tutorial().SetClickUIElement(GuideWindow::DungeonRooms, FirstSlotElement + slot);
        choose(slot);
    };
    UIGButton* frame = UIGButton::create(orRoom(Sprite::create("RoomCopy/mapIconBox.png"), {170, 94}));
    put(m_dungeons, frame).z(1).click(this, onTap)->setTouchScale(1);
    const auto [width, height] = frame->getContentSize();
    // Even slots keep 30 from the map's left edge and odd ones 30 from its right, and every two
    // slots begin a new row. With a frame 94 high, slot 3 is on the right in the second row, 15 +
    // 114 = 129 above the map's lower edge.
    frame->setPosition(
        slot % 2 == 0 ? m_map.x + 30 : m_map.right() - 30 - width, m_map.y + 15 + (height + 20) * (slot / 2));

    // choose finds the picture by this tag. It is added after the frame but lies beneath it, as
    // the frame has z 1.
    put(m_dungeons, orRoom(Sprite::create(formatText("RoomCopy/%d.jpg", dungeon.id)), {163, 84}))
        .at(getNodeMidPoint(frame))
        .tag(slot);
    put(frame, label(formatText("Lv.%d %s", dungeon.level, dungeon.name))).anchor(0.5f, 0).at(width / 2, 15);
    tutorial().AddUIElement(
        nullptr, frame, ElementKind::Button, GuideWindow::DungeonRooms, FirstSlotElement + slot);
}

void RoomCopyCreate::choose(int slot)
{
    m_copyId = Areas[m_area][slot];
    // Null for an empty or closed slot; the chosen frame is then hidden.
    const Node* picture = m_dungeons->getChildByTag(slot);
    const Rect rect = getNodeRect(picture);
    Placed(m_chosenFrame).at(rect.x - 10, rect.y - 7).visible(picture);

    // The old details go in any case, and a dungeon that isn't open gets no new ones.
    if (m_detail) m_detail->removeFromParent();
    m_detail = put(this, findOpen(m_copyId) ? RoomCopyDetail::create(m_copyId) : nullptr)
                   .anchor(0.5f, 1)
                   .at(m_side.middle().x, Frame.top() - 10);
    m_entries->setDungeon(m_copyId);
}

void RoomCopyCreate::createRoom()
{
    close();
    ask(MessageId::CreateRoom, m_copyId);
    tutorial().SetClickUIElement(GuideWindow::DungeonRooms, CreateElement);
}

void RoomCopyCreate::sweep()
{
    const GameCopyData* dungeon = getGameCopy(m_copyId);
    // The level has to be more than 10 above needLevel: for 30, a hero of 40 is turned away and
    // one of 41 may sweep. The 64-bit sum can't overflow.
    if (!dungeon || heroLevel() <= int64_t(dungeon->needLevel) + LevelsToSweep)
        return showNotice(text(RoomText::TooYoungToSweep));
    // The sweep window takes over this window's lower left corner, so the place is read before
    // closing. It opens in the hub, not in here, and so outlasts this window.
    const Rect place = boundingBox();
    Placed(m_hub->open(MultiCopySweep::create(m_hall, m_copyId))).anchor(0, 0).at(place.x, place.y);
    close();
}
