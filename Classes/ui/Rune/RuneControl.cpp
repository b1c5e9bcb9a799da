/*
 * Connects the server's notices about runes with the model and the window. Most replies are rows
 * of a table that names how the model stores the packet and what the window then refreshes; those
 * that need a comparison or a tip have their own methods. setRuneView() registers a window and
 * requests its data, and until the notice UiNotice::Runes arrives getActiveView() is null, so
 * replies are stored but refresh nothing. Requests to put a rune on or take it off choose their
 * slot here, from the window's grids.
 */
#include "ui/Rune/RuneControl.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"
#include "net/requests/RuneRequests.h"
#include "ui/Rune/RuneGrid.h"
#include "ui/Rune/RuneHelper.h"
#include "ui/Rune/RuneMainUI.h"
#include "ui/Rune/RuneTexts.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"

namespace
{
// Without a `refresh` the reply is only stored.
struct Reply
{
    UiNotice::Reply notice;
    void (RuneModel::*store)(const CReadNetData&);
    void (RuneMainUI::*refresh)() = nullptr;
};

constexpr Reply Replies[] = {
    {UiNotice::RuneMasters, &RuneModel::get_rune_keeper_info, &RuneMainUI::refereshRuneKeeper},
    {UiNotice::WriteRune, &RuneModel::write_rune, &RuneMainUI::addRune},
    {UiNotice::UnlockRuneBag, &RuneModel::unlock_rune_bag, &RuneMainUI::refereshBagItem},
    {UiNotice::RuneShop, &RuneModel::get_rune_shop_info},
    {UiNotice::BagRune, &RuneModel::get_bag_rune, &RuneMainUI::refereshBagItem},
    {UiNotice::WornRune, &RuneModel::get_load_rune, &RuneMainUI::refereshLoadItem},
    {UiNotice::RuneBagSize, &RuneModel::get_rune_bag_num, &RuneMainUI::refereshBagLock},
    {UiNotice::WornRuneSlots, &RuneModel::get_rune_load_num, &RuneMainUI::refereshLoadItem},
    {UiNotice::RuneMasterInvitations, &RuneModel::get_rune_master_invite_times},
    {UiNotice::RuneFight, &RuneModel::get_rune_rune_fight_change, &RuneMainUI::updateRuneFight},
};

// May be null, which callers have to check.
RuneModel* model()
{
    return RuneHelper::getInstance()->getModel();
}

// The slot from 1, and whether it is empty; nothing when the grid is full, and the player is told so.
std::optional<std::pair<int, int>> findTarget(const RuneGrid* grid, int slot, int fullText)
{
    // getEmptyPosition() counts from 0 and gives -1 when nothing is free, so adding 1 makes both a
    // slot from 1 and the 0 that means full. Index 4 becomes slot 5. Without a grid a search also
    // ends as full, while a given slot is taken as it is and counts as empty.
    if (slot < 0) slot = grid ? grid->getEmptyPosition() + 1 : 0;
    if (slot > 0) return {{slot, !grid || !grid->getRune(slot - 1)}};
    showNotice(text(fullText));
    return {};
}
}

RuneControl* RuneControl::getInstance()
{
    // Created at the first call and not deleted, so it goes on listening when no window is open.
    static RuneControl* const instance = new RuneControl;
    return instance;
}

RuneControl::RuneControl()
{
    for (int row = 0; row < std::ssize(Replies); ++row)
        listen(Replies[row].notice, &RuneControl::onReply, row);
    listen(UiNotice::Runes, &RuneControl::onAllInfo);
    listen(UiNotice::SellRuneFragment, &RuneControl::onFragmentsSold);
    listen(UiNotice::SellRuneFragments, &RuneControl::onFragmentsSold);
    listen(UiNotice::RuneEssence, &RuneControl::onEssence);
    listen(UiNotice::RuneBottle, &RuneControl::onBottle);
    listen(UiNotice::FeedRune, &RuneControl::onFed);
}

// The flag is cleared before the request, so a new window is not refreshed until its own data have
// come.
void RuneControl::setRuneView(RuneMainUI* view)
{
    m_pView = view;
    m_bActive = false;
    NET_GetRuneAllInfo();
}

void RuneControl::onExit()
{
    m_pView = nullptr;
    m_bActive = false;
}

// A full grid ends the call before the window is touched or anything is sent.
void RuneControl::loadRune(int runeId, int slot)
{
    const auto target = findTarget(m_pView ? m_pView->getLoadGrid() : nullptr, slot, RuneText::NoFreeSlot);
    if (!target) return;
    if (m_pView) m_pView->retateTo();
    NET_LoadRune(runeId, target->first, target->second);
}

void RuneControl::unloadRune(int loadPos, int slot)
{
    if (const auto target =
            findTarget(m_pView ? m_pView->getBagGrid() : nullptr, slot, RuneText::NoRoomInBag))
        NET_UnloadRune(loadPos, target->first, target->second);
}

// The copy is taken before the request, as onFed() needs the old level and exp to compare with.
void RuneControl::premingSigleRune(const PlayerAmulet& rune)
{
    m_fed = rune;
    NET_premingSigleRune(rune.id);
}

void RuneControl::onReply(int row, const CReadNetData& packet)
{
    const Reply& reply = Replies[row];
    // The model comes first, so that the refresh shows the new data.
    if (model()) (model()->*reply.store)(packet);
    if (RuneMainUI* view = getActiveView(); view && reply.refresh) (view->*reply.refresh)();
}

// The old offers must go before the new ones are requested. Clearing them when a reply comes would
// lose the parts received before it.
void RuneControl::onAllInfo()
{
    m_bActive = true;
    if (m_pView) m_pView->onInit();
    if (model()) model()->m_shopRunes.clear();   // the offers may come in parts
    NET_GetRuneShopInfo();
}

void RuneControl::onFragmentsSold()
{
    ShowTexttip(text(RuneText::FragmentsSold), Green);
}

void RuneControl::onEssence(const CReadNetData& packet)
{
    if (!model()) return;
    // Must be read first, because the model overwrites it. A rise from 250 to 300 shows 50; a fall
    // shows nothing, and neither does a rise without an active window.
    const int64_t before = model()->m_nEssence;
    model()->get_rune_essence(packet);
    if (getActiveView() && model()->m_nEssence > before)
        ShowTexttip(text(RuneText::EssenceGained) + std::to_string(model()->m_nEssence - before), Green);
}

void RuneControl::onBottle(const CReadNetData& packet)
{
    // A reference into the player's record, so the read below changes that record at once and the
    // old amount has to be saved. The tips appear even without a window.
    int& bottle = player().magicBottle;
    const int64_t before = bottle;
    packet.read(bottle);
    if (bottle > before) ShowTexttip(formatText(RuneText::BottleGained, bottle - before), Green);
    if (bottle < before) ShowTexttip(formatText(RuneText::BottleLost, before - bottle), Red);
    if (RuneMainUI* view = getActiveView()) view->updateRuneExpLabel();
}

void RuneControl::onFed()
{
    // The remembered rune is used up even if no tip follows, so a second notice does not compare
    // with it again.
    const PlayerAmulet before = std::exchange(m_fed, {});
    const PlayerAmulet* now = getActiveView() && model() ? model()->findUnmoved(before) : nullptr;
    const RuneBaseProp* kind = now ? RuneHelper::getInstance()->getRuneBaseProp(now->amuletId) : nullptr;
    // The model must hold the new exp by now; if it is still the old one, no tip is shown.
    if (!kind || now->exp <= before.exp) return;

    // A new level is told instead of the gain. At the same level, going from 100 to 150 exp tells
    // 50.
    ShowTexttip(
        now->level > before.level ? formatText(RuneText::RoseToLevel, kind->name, now->level)
                                  : formatText(RuneText::Fed, kind->name, int64_t(now->exp) - before.exp),
        Green, ConfirmationTip);
}
