#pragma once

class CReadNetData;

// Takes what the server sends to where it belongs; what nobody knows is dropped.
void routeReply(CReadNetData& packet);
