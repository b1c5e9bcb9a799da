/*
 * Copies the server's protobuf messages into plain records that the mining windows can keep. The
 * two kinds of mine share parseBase, and each then adds what only its own message has. Parsing
 * replaces the old contents, so a record may be used again for the next message.
 */
#include "ui/Mining/MineRecords.h"

#include "proto/MineNMineProto.pb.h"
#include "proto/NMineListProto.pb.h"
#include "proto/NMineProto.pb.h"

namespace mining
{
namespace
{
template <class Record>
void parseAll(std::vector<Record>& records, const auto& messages)
{
    // Without this, the entries of the previous message would stay in front of the new ones.
    records.clear();
    for (const auto& message : messages) records.emplace_back().parse(message);
}

// A template because the messages are unrelated classes that merely share these field names.
void parseBase(MineBase& mine, const auto& message)
{
    mine.id = message.id();
    mine.oreLevel = message.orelevel();
    mine.secondsLeft = message.leftts();
    // Occupation and sex are left at 0, as not every message has them.
    mine.owner = {message.playerbaseid(), message.nickname()};
    mine.ownerLevel = message.level();
    mine.armyName = message.armyname();
    parseAll(mine.helpers, message.helpers());
}
}

void MineInfo::parse(const proto::mineNMine::NMine& message)
{
    parseBase(*this, message);
    // Overwrites the owner from parseBase, this time with occupation and sex.
    owner.parse(message);
    parseAll(robbers, message.robbers());
    broadcast = message.broadcast();
}

void NMine::parse(const proto::nMine::NMine& message)
{
    parseBase(*this, message);
    // These are bare ids, while MineInfo gets whole players.
    robbers.assign(message.robbers().begin(), message.robbers().end());
}

void Info::parse(const proto::mineNMine::Info& message)
{
    minesLeft = message.lastminenum();
    helpWait = message.lasthelpts();
    robberiesLeft = message.lastrobnum();
    // An absent submessage reads as protobuf's default instance, so a mine that is gone is reset
    // too.
    ownMine.parse(message.nmine());
    helpedMine.parse(message.helpnmine());
}

void MinePlayerBaseInfo::parse(const proto::nMineList::NMine& message)
{
    *this = {message.id(), message.playerbaseid(), message.nickname(), message.type()};
}

void NMineList::parse(const proto::nMineList::NMineList& message)
{
    parseAll(mines, message.nmine());
    page = message.page();
    total = message.total();
}
}
