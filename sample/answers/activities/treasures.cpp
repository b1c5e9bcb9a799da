/*
 * Draws treasures for gold, holds them until they are taken, and exchanges the points won for
 * boxes. Gallery keeps it all in the hero's state: one message with draws left, prices, points and
 * waiting items, and another with the boxes. Since these are the very messages sent to the client,
 * a handler changes them in place and sends them as they are. Draw and take alternate, while buy
 * can come at any time and spends the points that draw adds.
 */
#include "net/MessageIds.h"
#include "proto/CimeliaBoxProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"

// The treasure draw and its exchange.
namespace
{
using namespace sample;
using namespace proto::cimeliabox;

constexpr Refusal NoGoldToDraw{MessageId::DrawTreasure, 1}, NoDrawsLeft{MessageId::DrawTreasure, 2},
    TakeFirst{MessageId::DrawTreasure, 4}, NothingToTake{MessageId::TakeTreasures, 1},
    NoRoomToTake{MessageId::TakeTreasures, 2};
constexpr Refusal NoSuchBox{MessageId::ExchangeTreasure, 1}, TooFewPoints{MessageId::ExchangeTreasure, 2},
    NoGoldToBuy{MessageId::ExchangeTreasure, 3}, NoRoomForBox{MessageId::ExchangeTreasure, 4},
    SoldOut{MessageId::ExchangeTreasure, 5};
constexpr int Once = 1, ManyAtOnce = 5, PointsADraw = 10, LuckyDraws = 100, Boxes = 50;
constexpr int Treasures[] = {2030103, 2050101, 2050191, 2030202, 2060102, 2050162, 2010302, 2050189, 2030302};

int treasureAt(int index)
{
    // Wraps round the nine kinds: index 9 is the first again. Of the indices 0 to 99, twelve lead
    // to the first kind and eleven to each of the others.
    return Treasures[index % std::size(Treasures)];
}

struct Gallery
{
    Gallery();

    CimeliaBox state;
    ExchangeItems boxes;
};

Gallery::Gallery()
{
    state.set_luckscore(120);
    state.set_single(10);
    state.set_singlecost(20);
    state.set_more(3);
    state.set_morecost(90);
    for (int index = 0; index < LuckyDraws; ++index)
    {
        LuckDesc& draw = *state.add_luckdesc();
        // Steps of seven give neighbouring lines different names where the number of players
        // allows, and the remainder keeps the index inside the list.
        draw.set_nickname(otherPlayers()[index * 7 % otherPlayers().size()].name);
        draw.set_itemid(treasureAt(index));
    }
    for (int index = 0; index < Boxes; ++index)
    {
        ExchangeItem& box = *boxes.add_exchanges();
        box.set_boxid(index + 1);
        box.set_itemid(treasureAt(index));
        box.set_integralcost(100 + 20 * index);
        box.set_moneycost(10 + 5 * index);
        // Here -1 stands for no limit, as buy doesn't count it down. Index 1 gives -1, while
        // indices 0 and 2 give stocks of 1 and 3.
        box.set_remaintime(index % 3 == 1 ? -1 : index + 1);
    }
}

void sendPreview(Connection& client, const std::string&)
{
    PreviewItem preview;
    preview.set_prompt("Every draw gives 10 points");
    for (int kind : Treasures) preview.add_itemid(kind);
    client.send(MessageId::TreasurePreview, preview);
}

void draw(Connection& client, const std::string& body)
{
    CimeliaBox& state = hero().state<Gallery>().state;
    int kind = 0;
    readTyped(body, kind);
    // A kind other than Once is handled as the draw of five.
    const bool isOnce = kind == Once;
    // One batch waits at a time. The points below rely on this, because they are reckoned from the
    // size of the whole list.
    if (state.itemids_size() > 0) return client.refuse(TakeFirst);
    if ((isOnce ? state.single() : state.more()) == 0) return client.refuse(NoDrawsLeft);
    if (!payAnyGold(client, isOnce ? state.singlecost() : state.morecost(), NoGoldToDraw)) return;
    isOnce ? state.set_single(state.single() - 1) : state.set_more(state.more() - 1);
    // Picks among the same hundred indices that filled the list of lucky draws, so a kind can come
    // up more than once in a batch.
    for (int count = isOnce ? 1 : ManyAtOnce; count > 0; --count) state.add_itemids(treasureAt(roll(0, 99)));
    // The list was empty before, so its size is the number just drawn: five items add 50 points.
    state.set_luckscore(state.luckscore() + PointsADraw * state.itemids_size());
    client.send(MessageId::DrawTreasure, state);
    client.send(MessageId::Gallery, state);
}

void take(Connection& client, const std::string&)
{
    CimeliaBox& state = hero().state<Gallery>().state;
    if (state.itemids_size() == 0) return client.refuse(NothingToTake);
    if (!freeCell(Bag)) return client.refuse(NoRoomToTake);
    for (int kind : state.itemids()) giveItem(client, kind);
    // Emptying the list is what lets draw run again.
    state.clear_itemids();
    client.send(MessageId::TakeTreasures);
}

void buy(Connection& client, const std::string& body)
{
    // The names refer to the stored messages, so the changes below last.
    auto& [state, boxes] = hero().state<Gallery>();
    int id = 0;
    if (!readTyped(body, id) || id < 1 || id > Boxes) return client.refuse(NoSuchBox);
    ExchangeItem& box = *boxes.mutable_exchanges(id - 1);
    // A stock of 0 is sold out, while -1 passes as unlimited.
    if (box.remaintime() == 0) return client.refuse(SoldOut);
    if (state.luckscore() < box.integralcost()) return client.refuse(TooFewPoints);
    if (!freeCell(Bag)) return client.refuse(NoRoomForBox);
    // Gold is asked for last, when nothing else can refuse, and points and stock change after it
    // is paid.
    if (!payAnyGold(client, box.moneycost(), NoGoldToBuy)) return;
    state.set_luckscore(state.luckscore() - box.integralcost());
    if (box.remaintime() > 0) box.set_remaintime(box.remaintime() - 1);
    giveItem(client, box.itemid());
    client.send(MessageId::ExchangeTreasure, typed(id));
}

// "boxes swapped": the list comes anew, with its first two rows the other way round.
void stageSwap(Connection& client, const Words&)
{
    // A copy is swapped, because buy finds a box at its number less one. Swapping the stored list
    // would make box 1 sell the goods of box 2.
    ExchangeItems boxes = hero().state<Gallery>().boxes;
    boxes.mutable_exchanges()->SwapElements(0, 1);
    client.send(MessageId::GalleryExchanges, boxes);
}

// "late purchase" BOX: the answer to one that the client has given up on.
void stageLatePurchase(Connection& client, const Words& words)
{
    // Runs the whole purchase, so it also costs points, gold and stock, and can be refused like
    // one the client asked for.
    buy(client, typed(words.number(0)));
}

const Stagings stagings{{"boxes swapped", stageSwap}, {"late purchase", stageLatePurchase}};
const Answers answers{
    {MessageId::Gallery,
     [](Connection& client, auto&) { client.send(MessageId::Gallery, hero().state<Gallery>().state); }},
    {MessageId::GalleryExchanges,
     [](Connection& client, auto&) {
         client.send(MessageId::GalleryExchanges, hero().state<Gallery>().boxes);
     }},
    {MessageId::TreasurePreview, sendPreview},
    {MessageId::DrawTreasure, draw},
    {MessageId::TakeTreasures, take},
    {MessageId::ExchangeTreasure, buy}};
}
