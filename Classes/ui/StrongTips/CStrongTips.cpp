/*
 * Keeps a queue of tips for the hero (better equipment, gift bags, titles, defeats and more) and
 * shows the front one in a window on the main screen. Events enter through RecvMsg and the
 * listeners, which add or drop tips; showOrHide then shows or hides the window. The window belongs
 * to the front tip, so the two must be removed together, as RemoveFirstTips does. The server's
 * figures on the hero's strength are also kept here, for advice on dungeons and for the strength
 * view.
 */
#include "ui/StrongTips/CStrongTips.h"

#include "common/files/XmlConfig.h"
#include "common/text/NumberText.h"
#include "game/guide/GuideResultManager.h"
#include "game/items/ItemInfo.h"
#include "game/records/FightingCapacity.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "game/world/WorldNotices.h"
#include "net/common/ReadNetData.h"
#include "net/requests/EquipmentRequests.h"
#include "net/requests/ItemRequests.h"
#include "proto/GetFightNoticeProto.pb.h"
#include "ui/BlacksmithShop/ShowBlacksmith.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/menus/MenuTags.h"
#include "ui/StrongTips/StrengthView.h"
#include "ui/StrongTips/StrongTipsTexts.h"
#include "ui/StrongTips/TipWindow.h"
#include "ui/Titles/CPlayerDesignation.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
using Event = ConditionType_Enum;
using Kind = EStrongTipsType;

constexpr int WindowTag = 2741984;
constexpr int AdviceFont = 18, AdviceGap = 5;

// Null both without a scene and when the scene has no tip window.
Node* findWindow()
{
    const Node* scene = World::getInstance()->getScene();
    return scene ? scene->getChildByTag(WindowTag) : nullptr;
}

World::Items itemsIn(EItemPlace place, EItemType type)
{
    World::Items items;
    World::getInstance()->getItemsByPlaceAndType(place, type, items);
    return items;
}

bool isInBag(const ITEM_ATTRIBUTE* item)
{
    return item && item->itemPlace == EItemPlace::Bag;
}

int wornIdAt(int slot)   // 0 when nothing is worn there
{
    for (const ITEM_ATTRIBUTE* worn : itemsIn(EItemPlace::Worn, EItemType::Equipment))
        if (worn->subclass == slot) return worn->playerItemId;
    return 0;
}

// Nothing when what the hero wears now is as good: by its make, or by a strength that he can't hand on.
std::optional<_OpenTipsData> adviceToWear(const ITEM_ATTRIBUTE* item)
{
    if (!isInBag(item) || item->itemType != EItemType::Equipment) return {};
    // isNeedEquipeItem gives a positive number when its second item is better than its first.
    const int id = item->playerItemId, worn = wornIdAt(item->subclass), gain = isNeedEquipeItem(worn, id);
    const _OpenTipsData tip{Kind::Equipment, id, item->itemId, item->subclass, gain, worn};
    // A better make isn't enough. If the worn item is so strengthened that its fighting capacity
    // is higher, the new one is advised only when that strength can be handed on.
    const bool helps = gain > 0 && (canInherit(tip) || compareEquipFightCapcity(id, worn) >= 0);
    return helps ? std::optional(tip) : std::nullopt;
}

XmlConfig::Complaints complaintsOf(const std::string& reader)
{
    const std::string start = reader + "::LoadXml ";
    return {start + "FileOpenError ", start + "FileIsEmpty ", start + "RootIsEmpty ", "Warring"};
}
}

CStrongTips* CStrongTips::GetInstence()
{
    // Made at the first call and not destroyed at exit. The constructor does the listening, so no
    // notice arrives before that call.
    static auto& instance = *new CStrongTips;
    return &instance;
}

CStrongTips::CStrongTips()
{
    LoadGifBagXml();
    LoadCheckMapXml();
    listen(TitleNotice::Gained, &CStrongTips::UiAddNewDesignation);
    listen(StrongTipsNotice::FightNotice, &CStrongTips::NetGetFightNoticeData);
    listen(StrengthNotice::Show, &CStrongTips::NetShowJueSeStrongTips);
    listen(StrongTipsNotice::StrongerTips, &CStrongTips::NetInitJueSeStrongData);
    listen(UiNotice::SkillPoints, &CStrongTips::NetSkillZhanHun);
    listen(WorldNotice::HeroLeft, &CStrongTips::forgetHero);
}

void CStrongTips::LoadGifBagXml()
{
    const XmlConfig file("config/giftbag.xml", "giftbag", complaintsOf("LoadGifBagXml"));
    for (const xmlNode* row : childrenOf(file.getRoot(), "item"))
    {
        // The three names refer to the fields of the row just added, so reading the attributes
        // fills it in place.
        auto& [lv, id, text] = m_vGifBagData.emplace_back();
        readAttributes(row, FIELDS(lv, id, text));
    }
}

void CStrongTips::LoadCheckMapXml()
{
    const XmlConfig file("config/copycheck.xml", "check", complaintsOf("LoadCheckMapXml"));
    std::vector<__CheckCopyMapData> rows;
    parseRows(file.getRoot(), "copy", rows);
    // Of several rows with the same id the last one counts.
    for (const __CheckCopyMapData& row : rows) m_mapCheckCopyData[row.id] = row;
}

void CStrongTips::ReSetData()
{
    // Must come before the queue is cleared: with an empty queue it returns at once and the window
    // would stay.
    RemoveFirstTips();
    m_vTipsQueue.clear();
    m_hasSearchedBag = false;
    m_nSkillPointMark = -1;
}

// What happens

void CStrongTips::RecvMsg(Event event)
{
    if (isPlayerPresent())
    {
        // The flag is touched only on LevelChanged, so other events before it don't use up the
        // first search. ReSetData makes the next LevelChanged count as the first again.
        const bool isFirst = event == Event::LevelChanged && !std::exchange(m_hasSearchedBag, true);
        if (isFirst || event == Event::StrongerByLevel) searchBag();
        RecvMsgForGifData(event);
        queueFor(event);
    }
    showOrHide();
}

void CStrongTips::searchBag()
{
    // A gift that isn't in the bag gives no item, which queueGiftBag ignores.
    for (const _GifBagData& gift : m_vGifBagData)
        queueGiftBag(gift, tutorial().GetBackPackItemWithID(gift.id));
    SetRoleMenuIconEffect(0);
    CheckEquipmentForTips();
}

void CStrongTips::queueFor(Event event)
{
    const ITEM_ATTRIBUTE* item = tutorial().GetBackPackItemUpdate();
    switch (event)
    {
    case Event::StrongerByLevel:
        // True at levels 11, 16, 21 and so on. Level 6 also leaves a remainder of 1, but is below
        // 11.
        if (player().level >= 11 && player().level % 5 == 1) queueOnce({Kind::Culture});
        break;
    case Event::ItemAdded:
        queueEquipment(item);
        break;
    case Event::ItemDeleted:   // further tips are looked at in their turn
        if (item && !m_vTipsQueue.empty() && m_vTipsQueue.front().nPlayerItemId == item->playerItemId)
            dropTipAbout(item->playerItemId);
        break;
    case Event::HeroDied:
        queueDefeat();
        break;
    case Event::PotionsUsedUp:
        if (player().propSettingMissing) queueOnce({Kind::NoPotions});
        break;
    default:
        break;
    }
}

void CStrongTips::queueOnce(const _OpenTipsData& tip)
{
    // Tips without a slot share the same default, so there is one of each type at a time.
    // Equipment gets one tip per slot, and the tip already waiting keeps its place.
    auto isTwin = [&](const _OpenTipsData& other) {
        return other.nType == tip.nType && other.nSlot == tip.nSlot;
    };
    if (std::ranges::none_of(m_vTipsQueue, isTwin)) m_vTipsQueue.push_back(tip);
}

void CStrongTips::queueDefeat()
{
    const Map* map = Map::getRunningInstance();
    const bool inDungeon = map && map->IsPVE();
    // The last digit of the scene's id is dropped: scene 1203 belongs to dungeon 120. 0 means that
    // the hero died outside a dungeon.
    const int dungeon = inDungeon ? map->GetSceneID() / 10 : 0;
    // In a dungeon the tip needs a row in the check table, since CheckForDeath has no advice
    // without one.
    if (player().level >= 3 && (!inDungeon || m_mapCheckCopyData.contains(dungeon)))
        queueOnce({.nType = Kind::Defeat, .nCopyId = dungeon});
}

void CStrongTips::UiAddNewDesignation(const DesignationData& title)
{
    // Goes past queueOnce, which would take two different titles for twins and drop the second.
    if (isPlayerPresent()) m_vTipsQueue.push_back({.nType = Kind::Title, .nDesignationId = title.id});
    showOrHide();
}

// The tip shows with the next event.
void CStrongTips::NetSkillZhanHun()
{
    if (!isPlayerPresent() || player().level <= 5) return;
    // Counts whole thousands and tips when that number rises. From the initial mark -1, 2500
    // points give 2 and a tip; 2900 still give 2 and none. After spending down to 900 the mark is
    // 0, so 1100 points bring a tip again.
    const int mark = player().techPoint / 1000;
    if (mark > std::max(0, std::exchange(m_nSkillPointMark, mark))) queueOnce({Kind::SkillPoints});
}

void CStrongTips::NetGetFightNoticeData(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getFightNoticeProto::GetFightNotice>();
    const auto& train = message.train();
    // Replaces the whole record with both lists empty, so runes and stars of an earlier packet
    // don't pile up.
    m_stFightNotice = {train.strength(), train.body(), train.clever(), train.sharp(), {}, {}};
    for (const auto& rune : message.noticelist())
        m_stFightNotice.vAmulet.push_back({rune.amuletlevel(), rune.amuletquality()});
    for (const auto& star : message.star()) m_stFightNotice.vStar.push_back(star.starlevel());
}

// Gift bags

void CStrongTips::RecvMsgForGifData(Event event)
{
    const ITEM_ATTRIBUTE* item = tutorial().GetBackPackItemUpdate();
    if (event == Event::ItemAdded && isInBag(item))
    {
        // One bag may match several rows of the gift table, and each match is queued.
        for (const _GifBagData& gift : m_vGifBagData) queueGiftBag(gift, item);
        SetRoleMenuIconEffect(0);
    }
    else if (event == Event::ItemDeleted && isInBag(item))
    {
        auto isAbout = [=](const _OpenTipsData& tip) {
            return tip.nType == Kind::GiftBag && tip.nPlayerItemId == item->playerItemId;
        };
        // Tips further back stay queued with their item number set to 0. Only the front one is
        // taken out at once, together with its window. isAbout compares the player's item id, so
        // it still matches after the change.
        for (_OpenTipsData& tip : m_vTipsQueue)
            if (isAbout(tip)) tip.nItemId = 0;
        if (!m_vTipsQueue.empty() && isAbout(m_vTipsQueue.front())) RemoveFirstTips();
        // The item may still be listed in the bag during this event, so it is left out by its id.
        SetRoleMenuIconEffect(item->playerItemId);
    }
}

void CStrongTips::queueGiftBag(const _GifBagData& gift, const ITEM_ATTRIBUTE* item)
{
    // A bag for a higher level is passed over; searchBag looks at it again when the level has
    // risen.
    if (!isInBag(item) || item->itemId != gift.id || gift.lv > player().level) return;
    m_vTipsQueue.push_back(
        {.nType = Kind::GiftBag,
         .nPlayerItemId = item->playerItemId,
         .nItemId = gift.id,
         .strText = gift.text,
         .strItemName = item->name});
}

// The character's button glows while a gift bag can be opened.
void CStrongTips::SetRoleMenuIconEffect(int exceptPlayerItemId) const
{
    bool glows = false;
    for (const ITEM_ATTRIBUTE* item : itemsIn(EItemPlace::Bag, EItemType::Property))
        for (const _GifBagData& gift : m_vGifBagData)
            glows |= gift.id == item->itemId && gift.lv <= player().level &&
                     item->playerItemId != exceptPlayerItemId;
    int button = BottomTag::Character;
    notify(ShellNotice::HighlightButton, glows, button);
}

// Equipment

void CStrongTips::CheckEquipmentForTips()
{
    std::map<int, const ITEM_ATTRIBUTE*> best;   // by slot
    for (const ITEM_ATTRIBUTE* item : itemsIn(EItemPlace::Bag, EItemType::Equipment))
    {
        const auto slot = EItemEquipSubclassType(item->subclass);
        // Only slots from Weapon to Waist are compared; items of other subclasses get no tip from
        // this search.
        if (slot < EItemEquipSubclassType::Weapon || slot > EItemEquipSubclassType::Waist) continue;
        if (!isEquipCanEquiped(item->itemId)) continue;
        // A slot's first item finds a null entry and takes it. A later one replaces it only when
        // it is better, so of two equal items the first one found stays.
        const ITEM_ATTRIBUTE*& rival = best[item->subclass];
        if (!rival || isNeedEquipeItem(rival->playerItemId, item->playerItemId) > 0) rival = item;
    }
    // The map is ordered, so the tips are queued by rising slot number. adviceToWear still
    // compares each winner with what the hero wears.
    for (const auto& [slot, item] : best) queueEquipment(item);
}

void CStrongTips::queueEquipment(const ITEM_ATTRIBUTE* item)
{
    if (const auto advice = adviceToWear(item)) queueOnce(*advice);
}

// Other tips may come first by the time that the player has answered.
void CStrongTips::WearEquipment()
{
    // Needs a queue that isn't empty. The tip is copied because the call below may remove it from
    // the queue before canInherit reads it.
    const _OpenTipsData tip = m_vTipsQueue.front();
    const int id = tip.nPlayerItemId;
    DisableFirstTips();
    auto wear = [this, id] {
        NET_EquipItem(id);
        dropTipAbout(id);
    };
    // For an item that needs no question, wear runs before this call returns. Declining drops the
    // tip as well, so the same advice doesn't come straight back.
    NewEquipmentBindingMsg(id, {this, wear}, {this, [this, id] { dropTipAbout(id); }});
    if (canInherit(tip)) Placed(ShowInherit(tip.nReplacedId, id)).z(1);
}

void CStrongTips::dropTipAbout(int playerItemId)
{
    auto isAbout = [=](const _OpenTipsData& tip) {
        return tip.nType == Kind::Equipment && tip.nPlayerItemId == playerItemId;
    };
    // The front tip has a window to remove and a successor to show; one further back can just be
    // erased.
    if (!m_vTipsQueue.empty() && isAbout(m_vTipsQueue.front())) return ShowNextTips();
    std::erase_if(m_vTipsQueue, isAbout);
}

void NewEquipmentBindingMsg(int playerItemId, Handler<Object*> ok, Handler<Object*> cancel)
{
    const ITEM_ATTRIBUTE* item = World::getInstance()->getItemById(playerItemId);
    const std::string& title = text(TipText::BindingTitle);
    // With the item gone, the only button runs the cancel handler, so the caller can tidy up as
    // after a refusal. An item that binds when used needs consent; any other goes to ok at once,
    // with a null sender.
    if (!item)
        ShowMsgBox(text(TipText::ItemGone), title, MsgBox::Ok, {.ok = cancel});
    else if (item->isBind == EBindStatus::WhenUsed)
        ShowMsgBox(text(TipText::BindingQuestion), title, MsgBox::OkCancel, {.ok = ok, .cancel = cancel});
    else
        ok(nullptr);
}

// The window. It is always found by its tag, so that a new scene simply gets it anew.

void CStrongTips::showOrHide()
{
    // Elsewhere the window is only hidden, so the same tip is back when the main screen is on top
    // again.
    if (tutorial().isOnTop(GuideWindow::MainScreen))
        ShowFirstTips();
    else
        DisableFirstTips();
}

// The hero may have changed his equipment since it was queued, or last shown.
bool CStrongTips::renewFirstTip()
{
    _OpenTipsData& tip = m_vTipsQueue.front();
    if (tip.nType != Kind::Equipment) return true;
    // Null for an item that no longer exists, and then there is no advice either.
    const auto advice = adviceToWear(World::getInstance()->getItemById(tip.nPlayerItemId));
    Node* window = findWindow();
    // No advice counts as different from the tip, so the window goes both when the tip has changed
    // and when it is obsolete. An unchanged tip keeps its window.
    if (window && advice != tip) window->removeFromParent();
    if (advice) tip = *advice;
    return advice.has_value();
}

void CStrongTips::ShowFirstTips()
{
    // Passes over tips that are out of date or for which no window can be made, and stops at the
    // first one shown. continue still runs pop_front, so a rejected tip leaves the queue.
    for (; !m_vTipsQueue.empty(); m_vTipsQueue.pop_front())
    {
        if (!renewFirstTip()) continue;
        if (Node* window = findWindow()) return window->setVisible(true);
        if (put(World::getInstance()->getScene(), TipWindow::create(m_vTipsQueue.front())).tag(WindowTag))
            return;
    }
}

void CStrongTips::DisableFirstTips()
{
    if (Node* window = findWindow()) window->setVisible(false);
}

void CStrongTips::RemoveFirstTips()
{
    if (m_vTipsQueue.empty()) return;
    // A tip may have no window yet, for instance when it was queued away from the main screen.
    if (Node* window = findWindow()) window->removeFromParent();
    m_vTipsQueue.pop_front();
}

void CStrongTips::ShowNextTips()
{
    RemoveFirstTips();
    ShowFirstTips();
}

// Dungeons, and the hero's strength

Node* CStrongTips::CheckForCopyMap(int copyId) const
{
    const auto wanted = m_mapCheckCopyData.find(copyId);
    if (wanted == m_mapCheckCopyData.end()) return nullptr;
    // Judged by the last fight notice received, so the summary is as current as that packet.
    return CreatColorLabeTTF(Readiness(wanted->second, m_stFightNotice).getSummary(), "Arial", AdviceFont);
}

Node* CStrongTips::CheckForDeath(int copyId, int* target, bool collect) const
{
    *target = 0;
    const auto wanted = m_mapCheckCopyData.find(copyId);
    if (wanted == m_mapCheckCopyData.end()) return nullptr;
    const std::vector<Advice> advices = Readiness(wanted->second, m_stFightNotice).getAdvices();
    // With collect a random advice is taken, otherwise the first. Four advices give indices from 0
    // to 3.
    const Advice& advice = advices[collect ? ComRandOm(0, int(advices.size()) - 1) : 0];
    *target = advice.feature;

    Column* lines = Column::create(AdviceGap);
    for (const LabeTTFColorData& line : advice.lines)
        lines->append(CreatColorLabeTTF(line, "Arial", AdviceFont));
    return lines;
}

void CStrongTips::NetInitJueSeStrongData(const CReadNetData& packet)
{
    m_ratings = {};
    // Unpacks the tuple and reads its members in one call, so their order and types must match the
    // packet. Rated is sent afterwards, so listeners find the new values.
    std::apply([=](auto&... ratings) { packet.read(ratings...); }, m_ratings);
    notify(StrengthNotice::Rated);
}

void CStrongTips::NetShowJueSeStrongTips(Node& parent)
{
    // Built from the ratings last received; before the first packet these are still the initial
    // ones.
    put(&parent, StrengthView::create(m_ratings)).z(100);
}
