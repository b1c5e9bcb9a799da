/*
 * Carries out the server's messages about the world boss, the siege and the town's statue. Some
 * open a window or refresh the one that is open, others change actors that already stand in the
 * scene. The handlers do not call each other; what they share are the mediator's collections of
 * actors and the World.
 */
#include "common/Texts.h"
#include "game/actors/CityWarTower.h"
#include "game/actors/Player.h"
#include "game/actors/WorldBoss.h"
#include "game/scene/Npc.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneTexts.h"
#include "game/scene/SculptureModel.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "proto/GetLinePointListProto.pb.h"
#include "proto/GetWorldBossInfoProto.pb.h"
#include "proto/InitSceneProto.pb.h"
#include "proto/statuInfo.pb.h"
#include "ui/CityWar/CityWarBattleUI.h"
#include "ui/CityWar/CityWarUI.h"
#include "ui/WorldBoss/WorldBossUI.h"
#include "ui/widgets/notices/MsgBox.h"

using namespace onMap;

// The world boss

void GameMediator::_onWorldBossEnterWaiting(const CReadNetData& packet)
{
    GetWorldBossInfo info;
    info.parser(packet.parse<proto::getWorldBossInfo::GetWorldBossInfo>());
    if (Map::getRunningInstance()) WorldBossUI::create(info)->showInScene();
}

void GameMediator::_onWorldBossUpdateHp(const CReadNetData& packet)
{
    // The packet brings a value but no id, so the first boss in the collection gets it. Without a
    // boss the packet is not even read.
    WorldBoss* boss = m_worldBosses.empty() ? nullptr : m_worldBosses.begin()->second.get();
    if (int hp = 0; boss && packet.read(hp)) boss->setHP(hp);
}

void GameMediator::_onWorldBossEndTip(const CReadNetData& packet)
{
    std::string tip;
    if (packet.read(tip)) ShowMsgBox(tip, text(SceneText::WorldBossOver), MsgBox::Ok);
}

// The siege

void GameMediator::_onCityWarEnterWaiting(const CReadNetData& packet)
{
    CityWarInfo info;
    info.parser(packet);
    CityWarUI::create(info)->showInScene();
}

void GameMediator::_onCityWarGetLineList(const CReadNetData& packet)
{
    Node* scene = World::getInstance()->getScene();
    // The list is welcome on the siege map and also while no map is running; on another map it is
    // dropped.
    if (!scene || (Map::getRunningInstance() && !isOnMap(Map::Siege))) return;
    GetLinePointList line;
    line.parser(packet.parse<proto::getLinePointList::GetLinePointList>());
    // The tag keeps the view single: the first list creates it, later ones update it.
    Node* shown = scene->getChildByTag(CityWarBattleUI::Tag);
    if (auto* view = dynamic_cast<CityWarBattleUI*>(shown)) view->updateLinePointList(line);
    if (!shown) put(scene, CityWarBattleUI::create(line)).tag(CityWarBattleUI::Tag);
}

void GameMediator::_onCityWarHostChange()
{
    // The message names no host. Each tower is passed the opposite of its present side: false if
    // it is friendly now, otherwise true.
    for (const auto& [id, tower] : m_towers)
        if (tower) tower->changeHost(!tower->isFriend());
}

void GameMediator::_onCityWarLoadFinish(const CReadNetData& packet)
{
    int id = 0;
    Player* player = packet.read(id) ? findPlayer(id) : nullptr;
    if (!player) return;
    player->setVisible(true);
    player->setHurtable(true);
}

// The statue

void GameMediator::getSculptureData(const CReadNetData& packet)
{
    SculptureModelData statue;
    statue.parse(packet.parse<proto::statue::StatueInfo>());
    if (SculptureModel* model = World::getInstance()->getSculptureModelDate())
        model->setSculptureModelData(statue);
}

void GameMediator::_onUpdateSculptureNpc(const CReadNetData& packet)
{
    SceneInit update;
    update.parser(packet.parse<proto::InitScene::InitScene>());
    // The order matters: an update without an NPC ends here before the old statue is removed. A
    // new one is created only if an old one has really left, so two never stand side by side.
    if (update.npcList.empty() || !leave(m_npcs, m_sculptureId)) return;
    createNpc(update.npcList.front(), false);
    tell(MessageId::Statue);
}
