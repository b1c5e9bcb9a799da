#pragma once

// What the platform's side asks of the player who is logged in.
extern "C" int GetVelmarAreaId();         // the game server
extern "C" int GetVelmarPlayerBaseId();   // the role
