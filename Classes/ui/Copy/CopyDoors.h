#pragma once

// The ways into a dungeon and out of it.

enum class EntryWait   // for what the player waits
{
    Reply,
    Scene,
    Both,
};

// The result screen can offer this dungeon again. Call forgetLastDungeon() before one that takes more than
// its id to enter.
void enterDungeon(int copyId, EntryWait wait = EntryWait::Reply);
void forgetLastDungeon();
void awaitDungeon();   // the player waits for its scene, or the refusal

void leaveDungeon();   // the player waits for the next scene
void leaveResult();    // the same, unless he is in a town by now: then the result only closes
