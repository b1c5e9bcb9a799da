#include "net/MessageIds.h"
#include "proto/GetFightNoticeProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"

// What the tips on getting stronger live on.
namespace
{
using namespace sample;

constexpr int Gift = 2060101, Experience = 2700, BindsWhenWorn = 3;

void sendSummary(Connection& client)
{
    proto::getFightNoticeProto::GetFightNotice summary;
    if (hero().isVeteran())
    {
        auto& rune = *summary.add_noticelist();
        rune.set_amuletlevel(3);
        rune.set_amuletquality(3);
        summary.add_star()->set_starlevel(9);
        summary.mutable_train()->set_strength(40);
    }
    client.send(MessageId::FightNotice, summary);
}

// A grade in ten thousands and a score of 1000 for each area; the army's is closed.
void rateStrength(Connection& client, const std::string&)
{
    client.send(MessageId::StrongerTips, typed(30720, 20450, 10180, 40960, 20510, -1));
}

// From level 3 it leads to level 5, and it has a better weapon that binds.
bool openGift(Connection& client, const std::string& body)
{
    int id;
    Item* gift = readTyped(body, id) ? findItem(id) : nullptr;
    if (!gift || gift->itemid() != Gift) return false;
    takeFrom(client, *gift, 1);
    gainExperience(client, Experience);
    Item weapon = makeItem(100102 + hero().base.occupation() * 10000);
    weapon.set_isbind(BindsWhenWorn);
    giveItem(client, weapon);
    client.send(MessageId::UseItem);
    return true;
}

const Outfit outfit([](Hero& hero) {
    if (!hero.isVeteran()) addItem(hero, makeItem(Gift));
});
const OnEnter summary(OnEnter::Data, sendSummary);
const Answers answers{{MessageId::StrongerTips, rateStrength}};
const Claims claims{{MessageId::UseItem, openGift}};
}
