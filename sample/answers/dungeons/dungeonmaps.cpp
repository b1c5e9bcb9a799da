#include "net/MessageIds.h"
#include "proto/GetPlayerDrProto.pb.h"
#include "proto/PlayerCopyProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Results.h"
#include "sample/world/Tables.h"

// The dungeons of the story and of the chapters: how far the hero has come, their boxes, and the way in.
namespace
{
using namespace sample;

constexpr int ChapterType = 100;
constexpr Refusal BoxTaken{MessageId::BossReward, 1}, NoBox{MessageId::BossReward, 2},
    Closed{MessageId::EnterDungeon, 1}, NeedsEnergy{MessageId::EnterDungeon, 2};

DungeonProgress& progress()
{
    return hero().state<DungeonProgress>();
}

bool isCleared(const Row* dungeon)
{
    return dungeon && progress().scores.contains(dungeon->number("id"));
}

bool isOpen(const Row& dungeon)
{
    const int prior = dungeon.number("priorCopy");
    return dungeon.number("needLevel") <= hero().level() && (prior == 0 || isCleared(rowOfDungeon(prior)));
}

// First comes the dungeon that opens this area, and lies in the one before. The client shows the area of the
// last record: so while nothing is cleared here, this area's last dungeon has a record, too, without a score.
// Its first dungeon can't have one, for a dungeon with a record doesn't tell its story.
void sendProgress(Connection& client, const std::string&)
{
    const int area = hero().state<Whereabouts>().town;
    proto::PlayerCopy::PlayerCopy message;
    message.set_areareward(progress().openedBoxes.contains(area));
    const auto add = [&](const Row* dungeon) {
        auto& record = *message.add_playercopylist();
        record.set_copyid(dungeon->number("id"));
        if (isCleared(dungeon)) record.set_score(progress().scores[record.copyid()]);
        record.set_extrareward(!isCleared(dungeon) || progress().openedBoxes.contains(record.copyid()));
    };
    const std::vector<const Row*> dungeons = dungeonsWith("areaid", area);
    if (const Row* before = rowOfDungeon(dungeons.front()->number("priorCopy")); isCleared(before))
    {
        add(before);
        if (!isCleared(dungeons.front())) add(dungeons.back());
    }
    for (const Row* dungeon : dungeons)
        if (isCleared(dungeon)) add(dungeon);
    client.send(MessageId::DungeonProgress, message);
}

// A chapter's dungeons open one after the other.
void sendChapters(Connection& client, const std::string&)
{
    constexpr int Open = 0, Locked = 1, Done = 2;
    proto::getPlayerDrProto::GetPlayerDrProto message;
    for (const int chapter : {1, 2})
    {
        bool isNext = true;
        for (const Row* dungeon : dungeonsWith("type", ChapterType))
        {
            if (!std::ranges::count(dungeonsWith("chapter", chapter), dungeon)) continue;
            auto& state = *message.add_dr();
            state.set_id(dungeon->number("id"));
            state.set_scroe(
                isCleared(dungeon)                                 ? Done
                : std::exchange(isNext, false) && isOpen(*dungeon) ? Open
                                                                   : Locked);
        }
    }
    client.send(MessageId::Chapters, message);
}

void openBox(Connection& client, const std::string& body)
{
    int id = 0, isArea = 0;
    readTyped(body, id, isArea);
    const Row* owner = isArea ? table("config/gameCopy").find(id) : rowOfDungeon(id);
    const bool isEarned =
        isArea ? std::ranges::all_of(dungeonsWith("areaid", id), isCleared) : isCleared(owner);
    if (!owner || !isEarned) return client.refuse(NoBox);
    if (!progress().openedBoxes.insert(id).second) return client.refuse(BoxTaken);

    giveOrMail(client, owner->text(isArea ? "goods" : "box"));
    client.send(MessageId::BossReward, typed(id));
}

void enter(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    const Row* dungeon = rowOfDungeon(id);
    if (!dungeon || !isOpen(*dungeon)) return client.refuse(Closed);
    if (!pay(client, Currency::Energy, dungeon->number("body"), NeedsEnergy)) return;

    const bool isChapter = std::ranges::count(dungeonsWith("type", ChapterType), dungeon);
    client.send(MessageId::EnterDungeon);
    startDungeon(client, id, {.type = isChapter ? Map::ChapterDungeon : Map::StoryDungeon});
}

const Answers answers{
    {MessageId::DungeonProgress, sendProgress},
    {MessageId::Chapters, sendChapters},
    {MessageId::BossReward, openBox},
    {MessageId::EnterDungeon, enter}};
}
