/*
 * Lists what a reward box holds and asks the server to open it. One id serves both kinds of box:
 * if it equals the map id in the player's progress the box is the area's, otherwise it belongs to
 * a dungeon's boss. The button only sends the request; the dialog closes and shows its message
 * when the BossReward notice arrives.
 */
#include "ui/Copy/maps/CopyBossReward.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/text/ParseBaseData.h"
#include "game/tables/DungeonTables.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/GameCopy.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
std::vector<_ComRewardInfo> contentsOf(const GameCopyData& dungeon)
{
    std::vector<int> items, counts;
    parseBaseData(items, counts, dungeon.box);
    // Brings both lists to the same length, so that counts[i] exists for each item: three items
    // with two counts give the third a count of 0.
    counts.resize(items.size());
    std::vector<_ComRewardInfo> contents;
    for (std::size_t i = 0; i < items.size(); ++i) contents.push_back({items[i], counts[i]});
    return contents;
}
}

CopyBossReward* CopyBossReward::create(int copyId)
{
    return created(new CopyBossReward, copyId);
}

bool CopyBossReward::init(int copyId)
{
    // Must be set before the next line, since isOfArea() reads it to choose the title.
    m_copyId = copyId;
    if (!RewardDialog::init(copyId, isOfArea() ? CopyText::AreaBoxHolds : CopyText::BossBoxHolds))
        return false;

    const auto contents = contentsOf(*getGameCopy(copyId));
    addRewards(contents, std::min(int(contents.size()), Slots), 65);
    const Color3 color = canOpen() ? Pale : Faded;
    put(this, textButton(text(CopyText::OpenBox), {this, &CopyBossReward::onOpen}, {20, color}))
        .anchor(0.5f, 0.5f)
        .at(Width / 2, 50)
        ->setEnableTouch(canOpen(), true);

    listen(UiNotice::BossReward, &CopyBossReward::onOpened);
    return true;
}

bool CopyBossReward::isOfArea() const
{
    return m_copyId == World::getInstance()->getGameCopy()->getCopyInfoMapMapId();
}

bool CopyBossReward::canOpen() const
{
    return !World::getInstance()->getGameCopy()->getExtraReward(m_copyId);
}

void CopyBossReward::onOpen()
{
    // Asked again at the tap, as the progress may have changed since the button was made. The last
    // argument is 1 for the area's box and 0 for a boss's.
    if (canOpen()) ask(MessageId::BossReward, m_copyId, int(isOfArea()));
}

void CopyBossReward::onOpened()
{
    close();
    ShowTexttip(text(CopyText::BoxOpened), Green);
}
