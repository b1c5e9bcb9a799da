#pragma once

// From now on a request that a feature posts on "NET" is sent to the server.
void listenToBusRequests();
