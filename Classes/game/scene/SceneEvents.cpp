#include "common/Texts.h"
#include "game/actors/Player.h"
#include "game/scene/OnMap.h"
#include "game/scene/SceneTexts.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "proto/InitSceneProto.pb.h"
#include "proto/statuInfo.pb.h"
#include "ui/Activities/small/SculptureModel.h"
#include "ui/Npc/Npc.h"
#include "ui/widgets/notices/MsgBox.h"

using namespace onMap;

// The world boss

void GameMediator::_onWorldBossEnterWaiting(int, void*)
{
    if (Map::getRunningInstance()) NOT_BUILT("the buttons and times of the world boss's hall");
}

void GameMediator::_onWorldBossUpdateHp(int, void*)
{
    if (!m_worldBosses.empty()) NOT_BUILT("a world boss whom everybody wounds");
}

void GameMediator::_onWorldBossEndTip(int, void* packet)
{
    std::string tip;
    if (packetOf(packet).read(tip)) ShowMsgBox(tip, text(SceneText::WorldBossOver), MsgBox::Ok);
}

// The siege

void GameMediator::_onCityWarEnterWaiting(int, void*)
{
    NOT_BUILT("the buttons and times of the siege's hall");
}

void GameMediator::_onCityWarGetLineList(int, void*)
{
    if (!Map::getRunningInstance() || isOfType(Map::Siege)) NOT_BUILT("the line of a siege's strongholds");
}

void GameMediator::_onCityWarHostChange()
{
    if (!m_towers.empty()) NOT_BUILT("towers that change sides");
}

void GameMediator::_onCityWarLoadFinish(int, void* packet)
{
    int id = 0;
    Player* player = packetOf(packet).read(id) ? findPlayer(id) : nullptr;
    if (!player) return;
    player->setVisible(true);
    player->setHurtable(true);
}

// The statue

void GameMediator::getSculptureData(int, void* packet)
{
    SculptureModelData statue;
    statue.parse(packetOf(packet).parse<proto::statue::StatueInfo>());
    if (SculptureModel* model = World::getInstance()->getSculptureModelDate())
        model->setSculptureModelData(statue);
}

void GameMediator::_onUpdateSculptureNpc(int, void* packet)
{
    SceneInit update;
    update.parser(packetOf(packet).parse<proto::InitScene::InitScene>());
    if (update.npcList.empty() || !leave(m_npcs, m_sculptureId)) return;
    createNpc(update.npcList.front(), false);
    tell(MessageId::Statue);
}
