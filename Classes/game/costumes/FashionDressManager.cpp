/*
 * Joins the costume tables, read once, with what the server tells of the player's costumes. A
 * message passes through dataTrans to store, which turns it into plain records, and then a notice
 * tells the windows to look again. Until the server has sent training data of its own,
 * assumeTraining derives it from the costume totals and the table. A timer counts the costumes'
 * time down and asks the server about those that run out.
 */
#include "game/costumes/FashionDressManager.h"

#include "common/Notices.h"
#include "common/files/XmlFields.h"
#include "game/actors/Player.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "net/common/ReadNetData.h"
#include "net/requests/CostumeRequests.h"
#include "proto/GetFashionDressProto.pb.h"

namespace
{
namespace wire = proto::GetFashionDress;

// The values go in by position: the bonuses in the order of CostumeAttributes, then the two levels
// in the order of ChangeProperty's members.
ChangeProperty toRecord(const wire::ChangeProperty& from)
{
    return {
        {from.hp(), from.physicalattack(), from.magicattack(), from.physicaldefend(), from.magicdefend(),
         from.critical(), from.tenacity(), from.penetrate(), from.stem(), from.hit(), from.avoid()},
        from.trainlv(),
        from.forwardlv()};
}

FashionDressBaseInfo toRecord(const wire::FashionDress& from)
{
    const wire::TongLingInfo& spirit = from.tonglinginfo();
    return {
        from.equipid(),
        from.valid(),
        from.isin(),
        from.isforever(),
        {toRecord(spirit.currentchangeproperty()), toRecord(spirit.nextchangeproperty()), spirit.consume(),
         spirit.currentonglinglv(), spirit.maxtonglinglv()}};
}

FashionTrainData toRecord(const wire::Train& from)
{
    return {
        from.fosteritem(),
        from.silver(),
        from.currentexp(),
        from.totalexp(),
        from.price(),
        toRecord(from.addchangeproperty()),
        toRecord(from.currentchangeproperty()),
        from.jinjieitem(),
        from.jinjiesilver()};
}

FashionDressTotalInfo toRecord(const wire::GetFashionDressProto& from)
{
    FashionDressTotalInfo total{{}, toRecord(from.totalchange()), from.ishide()};
    for (const wire::FashionDress& dress : from.fashiondress()) total.dresses.push_back(toRecord(dress));
    return total;
}

// Answers the first record whose member has the value, or null. The pointer leads into the vector
// itself, so it is good only until that vector is refilled or replaced.
template <class Records, class Member>
auto* findBy(Records& records, Member member, int value)
{
    const auto found = std::ranges::find(records, value, member);
    return found == records.end() ? nullptr : &*found;
}
}

FashionDressManager* FashionDressManager::getInstance()
{
    // Made at the first call, which therefore also reads the tables and starts the listening and
    // the timer. It is never deleted.
    static FashionDressManager* const instance = new FashionDressManager;
    return instance;
}

FashionDressManager::FashionDressManager()
{
    const CParseData file("config/shizhuang.xml", "shizhuangs", "shizhuang xml file is empty");
    auto read = [&](const char* section, const char* row, auto& records) {
        for (const xmlNode* rows : childrenOf(file.root, section)) parseRows(rows, row, records);
    };
    read("shuxing", "equip", m_costumes);
    read("tonglings", "tongling", m_spiritLevels);
    read("peiyangs", "peiyang", m_trainingLevels);
    read("jinjies", "jinjie", m_advances);

    listen(UiNotice::Costumes, &FashionDressManager::dataTrans);
    listen(UiNotice::CostumesRefused, &FashionDressManager::errorTrans);
    // The 60 seconds have to match the minute that countDownMinute takes off at a time.
    Scheduler::get().schedule({this, &FashionDressManager::updateForMinute}, 60);
}

// The tables stay, as they don't depend on the player. m_knowsTraining has to fall with the rest,
// or assumeTraining would leave the next player's training empty until he trains.
void FashionDressManager::forgetPlayer()
{
    m_originParts = {0, 0};
    m_total = {};
    m_training = {};
    m_trainsWithGold = m_knowsTraining = false;
}

const FashionDressBaseInfo* FashionDressManager::getFashionBaseInfoByDressId(int equipId) const
{
    return findBy(m_total.dresses, &FashionDressBaseInfo::equipId, equipId);
}

bool FashionDressManager::isHaveDress() const
{
    return std::ranges::any_of(m_total.dresses, &FashionDressBaseInfo::isOwned);
}

int FashionDressManager::getDressIdByCurrentModel() const
{
    const Player* hero = Player::getLocalPlayer();
    if (!hero || hero->getPartList().empty()) return 0;

    // The first part is compared as the body's model. It may match the model of either sex, and
    // costumes that the table lacks are passed over.
    const int body = hero->getPartList().front();
    for (const FashionDressBaseInfo& dress : m_total.dresses)
        if (const shuxing_xml* costume = getShuxingXmlByDressId(dress.equipId))
            if (body == costume->maleActionModule || body == costume->femaleActionModule)
                return dress.equipId;
    return 0;
}

bool FashionDressManager::isNeedAdvanced() const
{
    const ChangeProperty& reached = m_training.currentChangeProperty;
    return std::ranges::any_of(m_advances, [&](const jinjie_xml& advance) {
        // Due when the training stands exactly at the advance's level and that advance is still to
        // come. With trainLv 10 and forWardLv 0, a row with peiyanglv 10 and lv 1 answers true;
        // once forWardLv is 1 it no longer does.
        return advance.peiyanglv == reached.trainLv && advance.lv > reached.forWardLv;
    });
}

const shuxing_xml* FashionDressManager::getShuxingXmlByDressId(int id) const
{
    return findBy(m_costumes, &shuxing_xml::id, id);
}

int FashionDressManager::getIconModuleByItemId(int itemId) const
{
    const shuxing_xml* costume = findBy(m_costumes, &shuxing_xml::itemID, itemId);
    return costume ? costume->getIcon(player().sex) : 0;
}

const peiyang_xml* FashionDressManager::getPieyangXmlByLevel(int level) const
{
    return findBy(m_trainingLevels, &peiyang_xml::lv, level);
}

const jinjie_xml* FashionDressManager::getJinjieXmlByLevel(int level) const
{
    return findBy(m_advances, &jinjie_xml::lv, level);
}

void FashionDressManager::store(int messageId, const CReadNetData& packet)
{
    switch (messageId)
    {
    case MessageId::Costumes:
        // Replaces the vector of dresses, so record pointers that were handed out before end here.
        m_total = toRecord(packet.parse<wire::GetFashionDressProto>());
        assumeTraining();
        break;
    case MessageId::TrainCostume:
    case MessageId::AdvanceCostume:
        m_training = toRecord(packet.parse<wire::Train>());
        // From now on the totals in other messages no longer overwrite the training.
        m_knowsTraining = true;
        break;
    case MessageId::CostumeAttributes:
        m_total.totalChange = toRecord(packet.parse<wire::ChangeProperty>());
        assumeTraining();
        break;
    case MessageId::OriginalParts:
        packet.read(m_originParts[0], m_originParts[1]);
        break;
    case MessageId::BuyCostume:
    case MessageId::LinkCostume:
    case MessageId::CostumeChanged:
    case MessageId::CostumeInfo:
        // This group has to stay last in the switch: a label behind it would jump past the
        // initialisation of this variable, which C++ doesn't allow.
        const FashionDressBaseInfo changed = toRecord(packet.parse<wire::FashionDress>());
        // The record is overwritten in place, so pointers to it stay good. A dress that isn't in
        // the list is ignored rather than added.
        if (auto* dress = findBy(m_total.dresses, &FashionDressBaseInfo::equipId, changed.equipId))
            *dress = changed;
    }
}

// The server may tell of the training only when the player trains. Until then the level comes with the
// costumes, and the prices from the table.
void FashionDressManager::assumeTraining()
{
    if (m_knowsTraining) return;
    // The level is taken over even when the table has no row for it; silver, price and totalExp
    // then keep their former values.
    m_training.currentChangeProperty = m_total.totalChange;
    const peiyang_xml* step = getPieyangXmlByLevel(m_total.totalChange.trainLv);
    if (!step) return;   // he has reached the highest
    m_training.silver = step->silver;
    m_training.price = step->price;
    m_training.totalExp = step->shizhuangexp;
}

void FashionDressManager::dataTrans(int messageId, const CReadNetData& packet)
{
    // Storing comes first, so that whoever hears the notice already finds the new records.
    store(messageId, packet);
    notify(CostumeNotice::Stored, messageId);
}

void FashionDressManager::errorTrans(int code)
{
    notify(CostumeNotice::Refused, code);
}

void FashionDressManager::updateForMinute()
{
    // The countdown stands first in the condition, so the time runs on outside the game too and
    // only the request is left out there.
    for (FashionDressBaseInfo& dress : m_total.dresses)
        if (dress.countDownMinute() && World::getInstance()->m_bInGame)
            NET_FashionRequestDressInfo(dress.equipId);
    notify(CostumeNotice::MinutePassed);
}
