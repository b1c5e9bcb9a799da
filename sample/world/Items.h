#pragma once

#include "sample/world/Hero.h"

// The hero's items. A kind is an id of baseEquip.xml or baseProperty.xml. Whatever takes the client sends the
// notices that a real server would.
namespace sample
{
struct Row;

enum Place
{
    Bag = 1,
    Worn,
    Warehouse,
    BuyBack = 5
};

const Row* rowOfItem(int kind);            // null for an unknown one
int kindFor(const Hero& hero, int kind);   // of equipment, the piece of his class that is like it
// As the tables describe it, with an id of its own, and nowhere yet.
Item makeItem(int kind, int number = 1);
// For an Outfit: into the first free cell, without a word to the client.
Item& addItem(Hero& hero, Item item, Place place = Bag);

Item* findItem(int playerItemId);
Item* itemAt(Place place, int position);
int freeCell(Place place);   // 0 when the open cells are full
int freeCellsInBag();
int newCellsFor(int kind, int number);   // that they take in the bag once its stacks are full
int countInBag(int kind);
Item* smallestStack(int kind);   // in the bag; null when there is none

// Into the bag, onto the stacks that have room first; false, and nothing is given, when there isn't enough
// room. The kinds that stand for silver, gold, experience and so on go where they belong.
bool giveItem(Connection& client, int kind, int number = 1);
bool giveItem(Connection& client, Item item);   // into a cell of its own
// False, and nothing is taken, when there are fewer.
bool takeItem(Connection& client, int kind, int number = 1);
void takeFrom(Connection& client, Item& item, int number);   // the item may be gone afterwards
bool bindUsed(Item& item);   // worn or worked on; false when it wasn't waiting for that
void sendChanged(Connection& client, const Item& item);
void moveItem(Connection& client, Item& item, Place place, int position);   // swaps with what lies there
void tidy(Connection& client, Place place, int messageId);

void addFirstItems(Hero& hero);
void sendItems(Connection& client);
}
