#pragma once

class CReadNetData;

// The steps from the account centre's answer to the game server, for whichever screen takes them.

// Connects to the server of the login record, and leaves the one where the player may be.
void connectToGameServer();

// Shows the player's characters in a scene of their own. Value and packet are those of UiNotice::Login.
void showRoles(int value, const CReadNetData& packet);
