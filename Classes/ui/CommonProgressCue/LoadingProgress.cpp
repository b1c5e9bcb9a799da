/*
 * Covers the screen while the actors of a town, a dungeon or a duel are made, one per update, so
 * that the bar can move in between. Each create() turns a message into a queue of steps; update()
 * takes them from the front, and soon after the last one onDelayRemove() announces the scene and
 * removes the screen. The running map is hidden from onEnter() to onExit(). The stages are added
 * after init(), in the order in which they shall be made.
 */
#include "ui/CommonProgressCue/LoadingProgress.h"

#include "common/nodes/Screen.h"
#include "common/platform/DeviceChecks.h"
#include "engine/actions/Actions.h"
#include "engine/render/TextureCache.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/scene/SceneNotices.h"
#include "game/vip/VIPMediator.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Battle/AttributeAdditionUI.h"
#include "ui/CommonProgressCue/CommonProgressCue.h"
#include "ui/CommonProgressCue/LoadingTexts.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int Touches = -10000;
constexpr Size BarSize{643, 19};
constexpr int SparkEffect = 150, SparkTag = 100;   // rides the head of the bar
constexpr const char *Bar = "progress/progress1.jpg", *FullBar = "progress/progress2.jpg";

constexpr struct
{
    const char* background;
    float width;
    Point bar;
    float textX;
    int textId;
    GameNotice::Id notice;
} Loads[] = {
    // by ELoadType
    {"progress/ProgressGround.jpg", 960, {167, 107}, 481, LoadingText::Town, SceneNotice::TownLoaded},
    {"progress/ProgressGround.jpg", 960, {167, 107}, 481, LoadingText::Battle, SceneNotice::DungeonLoaded},
    {"Athletics/loadBG.jpg", 1250, {311, 106}, 625, LoadingText::Battle, SceneNotice::DuelLoaded},
};

GameMediator& mediator()
{
    return *GameMediator::getInstance();
}

// Makes the hero a record like those of the other players: his place, parts and effects come from
// the message, the rest from his own data.
ScenePlayer heroIn(const SceneInit& scene)
{
    const PlayerData& hero = player();
    return {
        .playerBaseId = hero.playerBaseId,
        .movex = scene.x,
        .movey = scene.y,
        .occupation = hero.occupation,
        .sex = hero.sex,
        .level = hero.level,
        .vip = getPlayerVipLevel(),
        .fight = hero.playerAttribute.fight,
        .rank = hero.militaryRank,
        .nickName = hero.nickName,
        .title = hero.titleName,
        .armyName = hero.armyName,
        .partList = scene.partList,
        .effectList = scene.effectList};
}

template <class Record>
void createPlayer(const Record& one)
{
    const bool isHero = one.playerBaseId == player().playerBaseId;
    // The second argument is true only for others, and only while memoryAllowLoadAvatar() says no.
    // That is asked anew for each player, so the answer may change during a load.
    mediator().createPlayer(one, !isHero && !memoryAllowLoadAvatar());
}

void createMonster(const BattleMonster& monster)
{
    mediator().createMonster(monster);
}
}

LoadingProgress* LoadingProgress::create(const SceneInit& scene)
{
    LoadingProgress* screen = created(new LoadingProgress, Town);
    std::vector<ScenePlayer> players = scene.scenePlayerList;
    // Put last so that he is made first, for a stage runs from its back.
    players.push_back(heroIn(scene));
    screen->addStage(players, createPlayer<ScenePlayer>);
    screen->addStage(
        scene.npcList, [](const NpcObject& npc) { mediator().createNpc(npc, !memoryAllowLoadAvatar()); });
    return screen;
}

LoadingProgress* LoadingProgress::create(const BattleInit& battle)
{
    LoadingProgress* screen = created(new LoadingProgress, Copy);
    screen->m_isUndoneCopy = battle.isUndoneCopy;
    screen->addStage(battle.battlePlayerList, createPlayer<BattlePlayer>);
    screen->addStage(battle.monsterList, createMonster);
    screen->addStage(battle.town, [](const BattleMonster& tower) { mediator().createTower(tower); });
    return screen;
}

LoadingProgress* LoadingProgress::create(const InitPK& fight)
{
    LoadingProgress* screen = created(new LoadingProgress, PK);
    screen->putFighters(fight);
    screen->addStage(fight.battlePlayerList, [](const PKPlayer& player) { mediator().createPlayer(player); });
    screen->addStage(fight.monsterList, createMonster);
    return screen;
}

// The last record is made first.
template <class Record, class Create>
void LoadingProgress::addStage(const std::vector<Record>& records, Create create)
{
    // Each step holds a copy of its record, since it runs in a later update, when the message may
    // be gone.
    for (auto record = records.rbegin(); record != records.rend(); ++record)
        m_steps.push_back(std::bind_front(create, *record));
    // An empty step ends each stage. Thanks to it the queue isn't empty even without any records,
    // and update() still gets to the point where the screen is removed.
    m_steps.emplace_back();
    // The empty steps aren't counted: 3 players and 2 NPCs make 7 steps but a total of 5, so the
    // ratio reaches 1 with the last record.
    m_nTotal += records.size();
}

LoadingProgress::~LoadingProgress()
{
    // Taken out of the cache with the screen, so that they don't hold memory until the next load.
    for (const char* picture : {Loads[m_eLoadType].background, Bar, FullBar})
        TextureCache::get().remove(picture);
}

bool LoadingProgress::init(ELoadType type)
{
    const Rect screen = getWholeScreen();
    ColorLayer::init(Black, {screen.width, screen.height});
    setPosition(screen.x, screen.y);
    m_eLoadType = type;
    s_last = this;
    takeTouches(Touches);

    const auto& load = Loads[type];
    m_pBackground = put(this, orRoom(Sprite::create(load.background), {load.width, 640})).center();
    putBar(load.bar);
    m_pRatioLabel = put(m_pBackground, outlined("", 22, Yellow)).at(load.textX, 90);
    m_pCueLabel = put(m_pBackground, outlined("", 22, Sky)).at(load.textX, 60);
    showCue();
    schedule(&LoadingProgress::showCue, 2.5f);

    // The fight may start while actors are still being made. The flag keeps this until announce()
    // chooses the entry.
    listen(NetNotice::FightStart, &LoadingProgress::onStartMulitCopy);
    return true;
}

void LoadingProgress::putBar(Point place)
{
    m_pBar = putPicture(m_pBackground, Bar).at(place);
    m_pFullBar = putPicture(m_pBackground, FullBar).at(place).visible(false);
    // A child of the bar, so it disappears with it when the full picture takes over. The effect
    // may be missing, which is why its tag is looked up and checked later.
    if (Node* spark = putEffect(m_pBar, SparkEffect, {0, 10})) spark->setTag(SparkTag);
}

// The first camp stands on the left, everybody else on the right.
void LoadingProgress::putFighters(const InitPK& fight)
{
    // One counter per side, the right one at index 0. The first line of a side stands at y = 545,
    // the second at 520. Lines on the left end at 525, those on the right begin at 720.
    int lines[2] = {};
    auto putLine = [&](bool left, int level, const std::string& name) {
        put(m_pBackground, outlined(formatText("Lv.%d %s", level, name), 20, White))
            .anchor(left ? 1 : 0, 0)
            .at(left ? 525 : 720, 545 - 25 * lines[left]++);
    };
    for (const PKPlayer& player : fight.battlePlayerList)
        putLine(player.camp == 1, player.battleAttribute.level, player.name);
    for (const BattleMonster& monster : fight.monsterList)
        putLine(false, monster.monsterAttribute.level, monster.name);
}

void LoadingProgress::showCue()
{
    m_pCueLabel->setText(CommonProgressCue::GetInstance()->GetCue());
}

void LoadingProgress::onEnter()
{
    ColorLayer::onEnter();
    ++s_loadingCount;
    m_map = Map::getRunningInstance();
    if (m_map) m_map->setVisible(false);
    // With nothing to make, the bar is full at once and the label shows 100% (0/0).
    setProgressRatio(m_nTotal > 0 ? 0 : 1);
    scheduleUpdate();
}

void LoadingProgress::onExit()
{
    // Undoes onEnter(), so that the map comes back also when the screen is removed before it has
    // finished.
    if (m_map) m_map->setVisible(true);
    --s_loadingCount;
    ColorLayer::onExit();
}

void LoadingProgress::update(float)
{
    // Updates go on during the short wait before the removal, when no step is left.
    if (m_steps.empty()) return;
    const std::function<void()> create = std::move(m_steps.front());
    m_steps.pop_front();
    if (create)
    {
        create();
        setProgressRatio(float(++m_nLoaded) / m_nTotal);
    }
    // The wait gives the full bar a moment on the screen.
    if (m_steps.empty()) scheduleOnce(&LoadingProgress::onDelayRemove, 0.1f);
}

void LoadingProgress::setProgressRatio(float ratio)
{
    m_pRatioLabel->setText(formatText(
        "%s  %d%%  (%d/%d)", text(Loads[m_eLoadType].textId), int(ratio * 100), m_nLoaded, m_nTotal));
    m_pFullBar->setVisible(ratio >= 1);
    m_pBar->setVisible(ratio < 1);
    m_pBar->setTextureRect({0, 0, ratio * BarSize.width, BarSize.height});
    if (Node* spark = m_pBar->getChildByTag(SparkTag)) spark->setPosition(ratio * BarSize.width, 8);
}

void LoadingProgress::onStartMulitCopy()
{
    m_fightHasStarted = true;
}

void LoadingProgress::onDelayRemove()
{
    if (m_map)
    {
        const Map::EMapType type = m_map->getMapType();
        // The story is asked for only in a story dungeon. When it plays, the announcement is left
        // out here.
        const bool playsStory = type == Map::StoryDungeon && mediator().LoadStartStory();
        const Player* hero = Player::getLocalPlayer();
        // The server hears that the hero is ready before the scene is announced.
        if (type == Map::Siege && hero) tell(MessageId::SiegeReady, hero->getId());
        if (!playsStory) announce(*m_map);
    }
    // Comes last; it leads to onExit(), which shows the map again.
    removeFromParent();
}

// The banner of a battle announces the scene itself, once the banner has passed.
void LoadingProgress::announce(const Map& map)
{
    const bool hasBanner = map.IsAddAttributeAdditionUI();
    // A fight that started during the load gives CountDown, otherwise it is Wait. In a room with
    // an undone copy Rejoin replaces either of them.
    int entry = m_fightHasStarted ? DungeonEntry::CountDown : DungeonEntry::Wait;
    if (map.getMapType() == Map::Room && m_isUndoneCopy) entry = DungeonEntry::Rejoin;
    if (hasBanner) put(World::getInstance()->getScene(), AttributeAdditionUI::create(entry));
    // The hero may already be dead when he arrives, so his death is handled here, after the banner
    // has been put up.
    if (Player* hero = Player::getLocalPlayer(); hero && hero->isDeath()) hero->onActorDeath(nullptr);
    // A town is announced at once, even with a banner; a dungeon or a duel only when there is
    // none.
    if (!hasBanner || m_eLoadType == Town) notify(Loads[m_eLoadType].notice, entry);
}
