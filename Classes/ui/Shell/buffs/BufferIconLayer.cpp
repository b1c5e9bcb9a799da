/*
 * Keeps the list of the hero's buffs and draws its first ten as icons. Each change of buffs leads
 * to resetBufferIcons(), which gathers the list anew, lays out the icons and then tells others
 * that they were rebuilt. The icons blink by themselves as notices of their buffs' time come in,
 * and the view that a tap opens reads the same list through getBuffs().
 */
#include "ui/Shell/buffs/BufferIconLayer.h"

#include "engine/scene/Sprite.h"
#include "game/actors/Player.h"
#include "game/buffs/BuffNotices.h"
#include "game/buffs/BufferManager.h"
#include "game/buffs/ItemBuffList.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/buffs/BufferTipsView.h"
#include "ui/Shell/openers/Opener.h"

namespace
{
constexpr int Columns = 5, MostIcons = 10;
constexpr float IconSize = 30, ColumnStep = IconSize + 8, RowStep = IconSize + 6;
// As wide as five icons: four steps of 38 and a last icon of 30 make 182. The height is likewise
// one row step of 36 and an icon of 30.
constexpr Rect TouchArea{0, -66, 182, 66};

class BufferIcon : public Node
{
public:
    bool init(const BufferBase& buff)
    {
        m_buffId = buff.GetID();
        setContentSize({IconSize, IconSize});
        m_picture = put(this, createBuffPicture(buff)).center();
        put(this, Sprite::createWithFrameName("buffIconRange.png")).center().z(-1);
        listen(BuffNotice::GoesOn, &BufferIcon::__setVisible);
        // A buff without a picture makes init() fail, so __setVisible() can use m_picture without
        // a test.
        return m_picture;
    }

private:
    // Buffs of other actors may have the same id.
    void __setVisible(int carrier, const BufferBase& buff)
    {
        const Player* hero = buff.GetID() == m_buffId ? Player::getLocalPlayer() : nullptr;
        if (!hero || hero->getId() != carrier) return;
        const int64_t left = buff.GetLeftTime();
        // In the last three seconds the picture is shown for 500 of every 700 milliseconds. With
        // 1300 left the remainder is 600 and it is hidden; with 1000 left it is 300 and it is
        // shown. Only the picture blinks, its frame stays.
        m_picture->setVisible(left > 3000 || left % 700 < 500);
    }

    int m_buffId = 0;
    Sprite* m_picture = nullptr;
};
}

Sprite* createBuffPicture(const BufferBase& buff)
{
    const int icon = buff.GetIconID();
    return icon ? Sprite::createWithFrameName(std::to_string(icon) + ".png") : nullptr;
}

BufferIconLayer* BufferIconLayer::create()
{
    return created(new BufferIconLayer);
}

BufferIconLayer::BufferIconLayer() : m_itemBuffs(BufferManager::getNewInstance(nullptr)) {}

BufferIconLayer::~BufferIconLayer() = default;

bool BufferIconLayer::init()
{
    setContentSize({});
    takeTouches(-1, false);
    listen(BuffNotice::Changed, &BufferIconLayer::resetBufferIcons);
    resetBufferIcons();
    return true;
}

void BufferIconLayer::insertToVector(BufferBase* buff, Buffs& buffs)
{
    // find_if stops at the first buff that must come after the new one, and with none it gives the
    // end. A buff of equal kind and time is passed over, so equals keep the order in which they
    // came.
    auto comesAfter = [buff](const BufferBase* other) {
        return buff->GetBufferKind() > other->GetBufferKind() || buff->GetLeftTime() < other->GetLeftTime();
    };
    buffs.insert(std::ranges::find_if(buffs, comesAfter), buff);
}

void BufferIconLayer::resetBufferIcons()
{
    m_buffs.clear();
    removeAllChildren();
    Player* hero = Player::getLocalPlayer();
    // Without a hero the strip stays empty.
    if (!hero) return;

    if (const BufferManager* own = hero->getBufferManager()) addBuffsOf(*own);
    // The hero's own buffs must be in m_buffs before those of the items come, since addBuffsOf()
    // compares with what is already there.
    if (const Map* map = Map::getRunningInstance(); map && map->isBattleMode())
    {
        m_itemBuffs->initBuffer(*World::getInstance()->getBufferServerList());
        addBuffsOf(*m_itemBuffs);
    }
    relayoutIcons();
    // Sent last, since the open list of buffs rebuilds itself from getBuffs() when it hears this.
    notify(ShellNotice::BuffIconsRebuilt);
}

// An item's buff that the hero carries himself is shown once.
void BufferIconLayer::addBuffsOf(const BufferManager& manager)
{
    // Sorted apart and then appended, so that the items' buffs follow the hero's whatever their
    // kind or time.
    Buffs sorted;
    for (const auto& [slot, buff] : manager.getBufferMap())
        if (!std::ranges::count(m_buffs, buff->GetData(), &BufferBase::GetData)) insertToVector(buff, sorted);
    m_buffs.insert(m_buffs.end(), sorted.begin(), sorted.end());
}

void BufferIconLayer::relayoutIcons()
{
    for (const BufferBase* buff : m_buffs)
    {
        // The children are counted, not the buffs, so a buff that adds no icon leaves no gap. Slot
        // 7 is in column 2 of the second row, at 76, -72. Buffs past the tenth icon stay in
        // m_buffs and so still appear in the list.
        const int slot = getChildrenCount();
        if (slot == MostIcons) break;
        put(this, created(new BufferIcon, *buff))
            .at(slot % Columns * ColumnStep, -(slot / Columns + 1) * RowStep);
    }
}

bool BufferIconLayer::touchBegan(Touch* touch)
{
    // Claims the touch only if it begins on the rows; it must also end there to open the list.
    return TouchArea.contains(toNodeSpace(touch));
}

void BufferIconLayer::touchEnded(Touch* touch)
{
    if (TouchArea.contains(toNodeSpace(touch))) showBuffTips();
}

void BufferIconLayer::showBuffTips()
{
    open({Opener::NoFeature, BehindPanel, {Place::AsMade}}, [this] { return BufferTipsView::create(this); });
}
