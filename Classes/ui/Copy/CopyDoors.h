#pragma once

// The ways into a dungeon and out of it.

enum class EntryWait   // for what the player waits
{
    Reply,
    Scene,
    Both,
};

// The result screen can offer such a dungeon again; not one that is entered by more than its id.
void enterDungeon(int copyId, EntryWait wait = EntryWait::Reply);
void forgetLastDungeon();
void awaitDungeon();   // the player waits for its scene, or the refusal

void leaveDungeon();   // the player waits for the next scene
void leaveResult();    // the same, unless he has left before it came: then it only closes
