/*
 * Works out what a piece of equipment carries and writes it into the item record: the base values
 * for its strengthening level, the extra properties and the jewel in a hole. These functions read
 * the tables through the piece's item id, so the item has to be made before they are called. They
 * change only the record; the client learns of it when the caller goes on to giveItem or workedOn.
 * The stagings and the veteran's outfit use the same functions, so their pieces follow the same
 * rules.
 */
#include "sample/world/Forge.h"

#include "common/text/ToFloat.h"
#include "game/records/Enumerations.h"
#include "sample/server/Stagings.h"
#include "sample/world/Growth.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

#include <cmath>
#include <sstream>

namespace sample
{
namespace
{
// The factors are percentages: 140 makes an extra worth 1.4 times what its type gives at the
// piece's level, class and quality.
void addExtras(Item& piece)
{
    addExtra(piece, 1, 140);
    addExtra(piece, 5, 250);
    addExtra(piece, 2, 190);
}

// "piece" KIND LEVEL BIND JEWEL: with extra properties, and an open hole
void stagePiece(Connection& client, const Words& words)
{
    Item piece = makeItem(words.number(0));
    setStrongLevel(piece, words.number(1));
    piece.set_isbind(words.number(2));
    addExtras(piece);
    auto& hole = *piece.mutable_playerequipprop()->add_inlaypropertylist();
    hole.set_position(1);
    hole.set_openflag(1);
    setJewel(hole, piece, words.number(3));
    giveItem(client, piece);
}

// "bound item" KIND N: a stack of its own
void stageBoundItem(Connection& client, const Words& words)
{
    Item stack = makeItem(words.number(0), words.number(1, 1));
    stack.set_isbind(int(EBindStatus::Bound));
    giveItem(client, stack);
}

// What the veteran wears is worth rolling.
const Outfit outfit([](Hero& hero) {
    // A piece that already has extra properties is left as it is, so this doesn't pile up more of
    // them.
    for (auto& [id, item] : hero.items)
        if (hero.isVeteran() && item.itemplace() == Worn) makeWorthRolling(item);
});

const Stagings stagings{{"piece", stagePiece}, {"bound item", stageBoundItem}};
}

int itemNumber(int kind, const std::string& attribute)
{
    const Row* row = rowOfItem(kind);
    return row ? row->number(attribute) : 0;
}

std::vector<std::pair<int, int>> kindsAndCounts(const std::string& list)
{
    std::vector<std::pair<int, int>> entries;
    std::istringstream text(list);
    for (std::string entry; std::getline(text, entry, '#');)
    {
        // Preset because sscanf leaves alone what it can't read: "5,3#7" gives 5 with 3 and 7 with
        // 1. An empty entry between two marks stays as 0 with 1, and an empty list gives no
        // entries.
        auto& [kind, count] = entries.emplace_back(0, 1);
        std::sscanf(entry.c_str(), "%d,%d", &kind, &count);
    }
    return entries;
}

// Counts from the base values in the tables and not from what the piece has now, so calling it
// twice, or going down a level, adds nothing up.
void setStrongLevel(Item& piece, int level)
{
    // A level without a row leaves the ratio at 1 and adds no fixed amount, which gives the plain
    // base values.
    const Row* row = table("config/strengthen").child("coefficient")->find(level, "lv");
    const float ratio = row ? ToFloat(row->text("promote")) + 1 : 1;
    auto raised = [&](const char* name) {
        const int base = itemNumber(piece.itemid(), name);
        // With a base of 101, "promote" 0.1 and a fixed 5, the ratio 1.1 gives 111.1, rounded up
        // to 112, and then 117. A base of 0 stays 0, so strengthening never gives a piece an
        // attribute that it lacks.
        return base ? int(std::ceil(base * ratio)) + (row ? row->number(name) : 0) : 0;
    };

    auto& values = *piece.mutable_playerequipprop();
    values.set_stronglevel(level);
    values.set_strongexp(0);
    values.set_strength(raised("strength"));
    values.set_body(raised("body"));
    values.set_clever(raised("clever"));
    values.set_sharp(raised("sharp"));
    values.set_hp(raised("hp"));
    values.set_mp(raised("mp"));
    values.set_physicalattack(raised("physicalAttack"));
    values.set_magicattack(raised("magicAttack"));
    values.set_physicaldefend(raised("physicalDefend"));
    values.set_magicdefend(raised("magicDefend"));
    // The strengthening level doesn't enter into the extras; they are only worked out again from
    // the type and factor stored in each.
    for (auto& extra : *values.mutable_vicepropertylist())
        extra.set_propertyvalue(valueOfExtra(piece, extra.propertytype(), extra.drillfactor()));
}

// The piece's class picks the table, its level the row and the type the column; quality and factor
// then scale that number. Class and quality serve as indexes after taking 1 off, so the piece must
// have a row with a class from 1 and a quality from 1 to 6.
int valueOfExtra(const Item& piece, int type, int factor)
{
    constexpr float Qualities[] = {0.8f, 1.0f, 1.2f, 1.5f, 2.0f, 2.0f};
    constexpr int LastOfAnyPiece = 6;   // the others are on weapons here
    const Row& classes = *table("config/equips").child("fujia");
    const Row* row = classes.children[itemNumber(piece.itemid(), "occupation") - 1].find(
        itemNumber(piece.itemid(), "level"), "level");
    const int whole = row ? row->number(nameOfAttribute(type)) : 0;
    const float share =
        Qualities[itemNumber(piece.itemid(), "quality") - 1] * (type <= LastOfAnyPiece ? 0.1f : 0.25f);
    // Rounded up twice, first for the share and then for the factor. A number of 333 at quality 3
    // and a type up to 6 gives 0.12 of it, 39.96, so 40; a factor of 250 makes that 100.
    return int(std::ceil(std::ceil(share * float(whole)) * (float(factor) / 100)));
}

// "physicalAttack(6);physicalDefend(4)": the second is for armour.
void setJewel(proto::getplayeritem::PlayerEquipInlay& hole, const Item& piece, int jewel)
{
    constexpr int Clothes = 2, Shoes = 7;
    const Row* row = rowOfItem(jewel);
    std::string effect = row ? row->text("fuction") : "";
    // Without a semicolon find gives npos, and adding 1 wraps it to 0, so nothing is erased and
    // armour gets the only effect there is.
    if (piece.subclass() >= Clothes && piece.subclass() <= Shoes) effect.erase(0, effect.find(';') + 1);
    const std::size_t open = effect.find('(');
    hole.set_inlayid(jewel);
    hole.set_propertytype(open == effect.npos ? 0 : attributeCalled(effect.substr(0, open)));
    // stoi stops at the closing bracket. An effect without an opening one, such as the empty text
    // of a jewel that has no row, sets type and value to 0, which adds nothing to the hero.
    hole.set_propertyvalue(open == effect.npos ? 0 : std::stoi(effect.substr(open + 1)));
}

void makeWorthRolling(Item& piece)
{
    constexpr int FirstRolled = 40;   // the client offers it for no piece of a lower level
    const Row* row = rowOfItem(piece.itemid());
    const bool canBeRolled = row && row->name == "BaseEquip" && row->number("levelFlag") >= FirstRolled;
    // Only a piece without any extras gets them, so calling this again can't double them.
    if (canBeRolled && piece.playerequipprop().vicepropertylist().empty()) addExtras(piece);
}

void addExtra(Item& piece, int type, int factor)
{
    auto& extra = *piece.mutable_playerequipprop()->add_vicepropertylist();
    extra.set_propertytype(type);
    extra.set_propertyvalue(valueOfExtra(piece, type, factor));
    // Kept beside the value because setStrongLevel needs the factor to work the value out again.
    extra.set_drillfactor(factor);
}

void countWork(Connection& client, int goalType)
{
    constexpr int Blacksmith = 112;
    countForQuests(client, goalType);
    countForAssistant(client, Blacksmith);
}

void workedOn(Connection& client, Item& piece)
{
    // Bound first, so that the item sent already shows it.
    bindUsed(piece);
    sendChanged(client, piece);
}
}
