#pragma once

#include <string>

// The address of the publisher's account centre, with a slash at its end. It is a setting of the build, which
// the environment variable CLIENT_ACCOUNT_CENTRE overrides.
std::string getAccountCentre();

// The same for the developer's server, which has the update notes: CLIENT_DOWNLOAD_SERVER.
std::string getDownloadServer();

// The game servers' time zone, like "+07:00", which they don't tell; empty: the player's. CLIENT_SERVER_ZONE.
std::string getServerZone();
