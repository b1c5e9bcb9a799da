#pragma once

class CReadNetData;

// Tells the player, or the window that waits, why the server has refused a request.
void showError(CReadNetData& packet);
